namespace Lamplight.Game.Common;

// Effects and sounds that play once and go away by themselves.
public static partial class MyTool
{
    /// <summary>Smoke, sparks and the like; see the form that takes a name.</summary>
    public static SceneObject? SetVFX(SceneObject? parent, VFX fxType, Vector3 vfxPos, bool isSub = false, float interval = 0, int id = 0) =>
        fxType == VFX.fx_null ? null : SetVFX(parent, fxType.ToString(), vfxPos, isSub, interval, id);

    /// <summary>An effect at a place of the world; none if nothing is called so.</summary>
    /// <param name="isSub">It moves with its parent.</param>
    /// <param name="interval">Game seconds; 0 = as long as it lasts by itself, -1 = until somebody takes it away.</param>
    /// <param name="id">Some effects look different for a thing of this number ("fx_hited_3"); the others stay as they are.</param>
    public static SceneObject? SetVFX(SceneObject? parent, string fxTypeStr, Vector3 vfxPos, bool isSub = false, float interval = 0, int id = 0)
    {
        if ((id > 0 ? MakeEffect($"{fxTypeStr}_{id}") : null) is not { } effect && (effect = MakeEffect(fxTypeStr)) == null) return null;
        effect.SetParent(isSub && parent.Exists() ? parent : BattleFieldManager.InstanceOrNull?.actorG);
        effect.WorldPosition = vfxPos;
        HearAt(fxTypeStr, vfxPos);
        if (interval > 0 || interval == -1) (effect.GetBelow<UiFx>() ?? effect.Add<UiFx>()).lifeTime = interval;
        return effect;
    }

    /// <summary>A sound; none if there is no such sound, or while the player wants silence.</summary>
    /// <param name="parent">From where it comes; it ends with this object.</param>
    /// <param name="interval">Game seconds after which it ends; 0 = when it is over.</param>
    public static SceneObject? SetAudio(Audio audioClip, SceneObject? parent = null, bool isLoop = false, float interval = 0,
        bool is3D = false, int objId = 0) =>
        (objId > 0 ? SetAudio($"{audioClip}_{objId}", parent, isLoop, interval, is3D) : null)
        ?? SetAudio(audioClip.ToString(), parent, isLoop, interval, is3D);

    public static SceneObject? SetAudio(string audioClipStr, SceneObject? parent = null, bool isLoop = false, float interval = 0, bool is3D = false)
    {
        if (!WrittenNames.Sounds.Contains(audioClipStr)) return null;
        var thing = new SceneObject(audioClipStr, parent.Exists() ? parent : BattleFieldManager.InstanceOrNull?.actorG);
        var sound = new Sound { use = audioClipStr, loop = isLoop, placed = is3D ? 1 : 0 };
        thing.Add(sound);
        if (interval > 0) thing.Destroy(interval);
        else if (!isLoop) thing.Add<AudioObj>();
        return thing;
    }

    /// <summary>A sound that comes from a place, if there is one of this name. An effect is heard by its own name.</summary>
    public static void HearAt(string name, Vector3 place) => SetAudio(name, is3D: true)?.WorldPosition = place;

    static SceneObject? MakeEffect(string name)
    {
        var stage = Stage.Current;
        if (stage.Resources.Has("Prefabs/VFX/" + name)) return stage.Resources.Make("Prefabs/VFX/" + name);
        if (!WrittenNames.Effects.TryGetValue(name, out var seconds)) return null;
        var thing = new SceneObject(name);
        thing.Add(new Effect { use = name });
        thing.Add(new UiFx { lifeTime = seconds > 0 ? seconds : 1 });
        return thing;
    }
}

/// <summary>Takes a sound's object away when the sound is over.</summary>
public sealed class AudioObj : Script
{
    protected override void Update()
    {
        if (Get<Sound>() is not { IsPlaying: true }) Object.Destroy();
    }
}
