namespace Lamplight.Game.Bunker;

/// <summary>The steam pipes through the bunker.</summary>
public sealed partial class SteamManager : Manager<SteamManager>
{
    public int steamLevel;
    public List<SteamPipeGround> steamPipeList = []; // from one end to the other
}
