using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Flow;

/// <summary>The start screen.</summary>
public sealed partial class StarGamePanel : Manager<StarGamePanel>
{
    /// <summary>Goes on with the game of the slot in force.</summary>
    [NotBuilt] public void OnStarGame() { }
}
