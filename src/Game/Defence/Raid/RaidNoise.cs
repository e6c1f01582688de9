namespace Lamplight.Game.Defence;

/// <summary>
/// What is heard of a raid besides guns and blows: the crowd, long before it can be seen; and a band whose players leave one
/// after the other while the turret falls apart.
/// </summary>
public sealed class RaidNoise : Script
{
    const float Crowd = 60; // so many are as loud as it gets
    const float FirstLeaves = .7f, LastLeaves = .3f; // of the turret's strength

    readonly Sound crowd = new() { use = "horde", loop = true, waits = true };
    Every listens = new(.5f);

    protected override void Awake() => new SceneObject("crowd", Object).Add(crowd);

    protected override void Update()
    {
        if (!listens.Due()) return;
        var isOn = HomeBattle.IsOn;
        crowd.volume = isOn ? MathF.Min(1, HomeBattle.Instance.Alive.Count() / Crowd) : 0;
        if (crowd.IsPlaying != isOn)
        {
            crowd.use = HomeBattle.Instance.isOfTheDead ? "horde" : "warband";
            if (isOn) crowd.Play();
            else crowd.Stop();
        }
        if (HomeFieldManager.InstanceOrNull?.choiceBg is not { } music) return;
        var strength = isOn && GameInfo.Instance.battery is { } turret ? turret.Strength : 1;
        music.fullness = Math.Clamp((strength - LastLeaves) / (FirstLeaves - LastLeaves), 0, 1);
    }
}
