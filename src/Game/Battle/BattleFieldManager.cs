namespace Lamplight.Game.Battle;

/// <summary>The grounds outside, on which heroes and soldiers fight.</summary>
public sealed partial class BattleFieldManager : Manager<BattleFieldManager>
{
    // Everybody who fights, and everything that flies or falls there. Effects and sounds of the bunker lie here too.
    public SceneObject? actorG, ScenceG;
    public List<ActorBase> heroList = []; // who fights there now

    /// <summary>Somebody who lay on the field can stand up again.</summary>
    [NotBuilt] public void OnSaveNpc(ActorBase actor) { }

    /// <summary>Somebody met outside has asked whether it comes to a fight.</summary>
    [NotBuilt] public void OnChoiceYesOrNo(ActorBase actor, bool yes) { }

    /// <summary>A free place on the bunker's side.</summary>
    [NotBuilt] public Vector3 GetHeroPos() => new(-5, 30.1f, 0);
}
