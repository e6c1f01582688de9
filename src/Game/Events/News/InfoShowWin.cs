namespace Lamplight.Game.Events;

/// <summary>The first page of the information centre: what came in over the wire, the newest on top.</summary>
public sealed partial class InfoShowWin : Script
{
    public ScrollView mScrollview = null!;
    public Grid uiUnitBG = null!;
}
