namespace Lamplight.Game.Events;

/// <summary>The first page of the information centre: what came in over the wire, the newest on top.</summary>
public sealed class InfoShowWin : Script
{
    public ScrollView mScrollview = null!;
    public Grid uiUnitBG = null!;
    public Label empty = null!;

    public void FlashData(List<EventData> news)
    {
        (mScrollview.Active, empty.Active) = (news.Count > 0, news.Count == 0);
        uiUnitBG.Fill(Enumerable.Reverse(news), (InfoUnit row, EventData line) => row.FlashData(line));
        mScrollview.Reset();
    }
}
