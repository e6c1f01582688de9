namespace Lamplight.Game.Bunker;

/// <summary>One stretch of the steam pipes, from its lower to its upper end.</summary>
public sealed partial class SteamPipeGround : Script
{
    public SceneObject? upT, downT;
    public SteamPipeGround? nextGround;
    public SceneObject? lowSteamSys, hightSteamSys; // the pipes at low and at high pressure; their children are laid in order

    public SteamPipeGround? GetNextSteamGround() => nextGround;

    /// <summary>One blow at it; some seconds after the first it is whole.</summary>
    [NotBuilt] public void OnRepairSteam() { }
    [NotBuilt] public bool IsRepairIsOver() => true;

    /// <summary>Where the pipe has grown to, seen from its lower or upper end.</summary>
    [NotBuilt] public Vector3 GetPipePos(bool isBeginBelow) => Position;
}
