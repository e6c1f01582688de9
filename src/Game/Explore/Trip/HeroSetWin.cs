namespace Lamplight.Game.Explore;

/// <summary>Who goes, and with what.</summary>
public sealed class HeroSetWin : PanelBase<HeroSetWin>, IExploreWindow
{
    [NotBuilt] public void FlashData(BattleMapData map) { }
}
