namespace Lamplight.Game.World;

/// <summary>The wasteland round the bunker.</summary>
public sealed partial class WorldScenceManager : Manager<WorldScenceManager>
{
    [NotBuilt] public void FlashWorldByWeek() { }
}
