using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Hud;

/// <summary>What the player sees over the bunker: money, supplies, buttons.</summary>
public sealed partial class MainUIPanel : Manager<MainUIPanel>
{
    [NotBuilt] public void CreatePopularityUnit(int type, int value) { }

    /// <summary>Somebody brings dirt in.</summary>
    [NotBuilt] public void ShowHygicDown() { }
}
