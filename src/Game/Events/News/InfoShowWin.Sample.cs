/*
 * Fills the news list with fixed rows, one for each entry of Samples. The position of an entry
 * also picks its text, so the first one shows news_sample_0, and a new entry needs a text with the
 * next number.
 */
namespace Lamplight.Game.Events;

public sealed partial class InfoShowWin : IHasSample
{
    /// <summary>
    /// Rate is what is added to 100: 30 shows as 130%, -20 as 80%, and 0 leaves the label empty.
    /// </summary>
    static readonly (int Minutes, int Visitor, int Rate, float Patience)[] Samples =
        [(1, 220, 30, .7f), (4, 0, 0, 0), (12, 370, -20, 0), (26, 0, 0, 0), (41, 0, 0, 0), (58, 495, 0, 0), (73, 0, 0, 0)];

    void IHasSample.ShowSample() => uiUnitBG.Fill(Samples.Index(), (InfoUnit row, (int Index, (int Minutes, int Visitor, int Rate, float Patience) Line) one) =>
    {
        var (minutes, visitor, rate, patience) = one.Line;
        // Patience above 0 makes a row a request still waiting, with bar and button; a visitor
        // without it gets unActiveTip instead.
        row.isActive = patience > 0;
        (row.infoContent.text, row.infoTime.text) = (Text("news_sample_" + one.Index), string.Format(Text("news_ago"), minutes));
        (row.actorIcon.sprite, row.actorName.text) = (visitor.ToString(), visitor > 0 ? Text(visitor.ToString()) : "");
        (row.priceRate.text, row.priceRate.colour) = (rate == 0 ? "" : $"{100 + rate}%", rate > 0 ? InfoUnit.Gain : InfoUnit.Loss);
        (row.waiterSlider.value, row.waitTime.text) = (patience, "42s");
        row.waiterSlider.Active = row.goToBut.Active = row.Get<Frame>()!.selected = row.isActive;
        row.actorIcon.Active = visitor > 0;
        row.unActiveTip.Active = visitor > 0 && !row.isActive;
        if (visitor == 0) (row.infoContent.At, row.infoContent.size) = (new(-40, -4), new(670, 120));
    });
}
