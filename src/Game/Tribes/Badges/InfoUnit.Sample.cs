/*
 * Fills a log row with an invented wish; patience decides whether it looks open, with bar and
 * button, or expired.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class InfoUnit : IHasSample
{
    void IHasSample.ShowSample() => ShowSample(320, 2, "askForBuy", 30, .6f, "1:12");

    /// <summary>
    /// The rate is a difference to the full price: 30 shows as "130%", -12 as "88%", and 0 leaves
    /// the label empty.
    /// </summary>
    public void ShowSample(int visitor, int tribe, string kind, int rate, float patience, string left)
    {
        (actorIcon.sprite, actorName.text) = ("actor/" + visitor, Text("tribe_" + tribe));
        (infoContent.text, infoTime.text) = (Text(kind), patience > 0 ? Text("刚刚") : 5 + Text("小时前"));
        (priceRate.text, priceRate.colour) = (rate == 0 ? "" : $"{rate + 100}%", rate < 0 ? Tones.Bad : Tones.Good);
        (waiterSlider.Active, waiterSlider.value, waitTime.text) = (patience > 0, patience, left);
        (goToBut.Active, unActiveTip.Active) = (patience > 0, patience <= 0);
    }
}
