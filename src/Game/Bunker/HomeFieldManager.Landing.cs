using Lamplight.Game.Common;

namespace Lamplight.Game.Bunker;

// How the Keeper comes to the bunker.
public sealed partial class HomeFieldManager
{
    /// <summary>Leaves the bunker as the landing would have left it.</summary>
    [NotBuilt] public void SkipDropFromRoket() { }
}
