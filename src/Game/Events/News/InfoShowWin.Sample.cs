namespace Lamplight.Game.Events;

public sealed partial class InfoShowWin : IHasSample
{
    void IHasSample.ShowSample() =>
        uiUnitBG.Fill(Enumerable.Range(0, 7), (InfoUnit row, int i) => Show(row, i));

    void Show(InfoUnit row, int i)
    {
        var words = Text("news_sample_" + i);
        var time = string.Format(Text("news_ago"), new[] { 1, 4, 12, 26, 41, 58, 73 }[i]);
        if (i == 0) row.ShowSample(words, time, 220, 30, .7f);
        else if (i == 2) row.ShowSample(words, time, 370, -20);
        else if (i == 5) row.ShowSample(words, time, 495);
        else row.ShowSample(words, time);
    }
}
