/*
 * Fills a news row from plain arguments instead of an EventData, so that its layout can be looked
 * at with or without a face, a rate and a waiting visitor.
 */
namespace Lamplight.Game.Events;

public sealed partial class InfoUnit : IHasSample
{
    static readonly Colour Gain = new(.16f, .45f, .2f), Loss = new(.7f, .2f, .13f);

    void IHasSample.ShowSample() => ShowSample(Text("diary_9_GCStar"), "3m");

    public void ShowSample(string words, string time, int actor = 0, int rate = 0, float wait = 0)
    {
        (infoContent.text, infoTime.text, isActive) = (words, time, wait > 0);
        actorIcon.Active = actorName.Active = actor > 0;
        (actorIcon.sprite, actorName.text) = (actor.ToString(), actor > 0 ? Text(actor.ToString()) : "");
        // A rate of 0 hides the label; 15 shows 115% in Gain, -15 shows 85% in Loss.
        priceRate.Active = rate != 0;
        (priceRate.text, priceRate.colour) = ($"{100 + rate}%", rate > 0 ? Gain : Loss);
        (waiterSlider.value, waitTime.text) = (wait, "42s");
        waiterSlider.Active = waitTime.Active = goToBut.Active = isActive;
        unActiveTip.Active = actor > 0 && !isActive;
        Get<Frame>()!.selected = isActive;
        // Only a row without an actor gets this place and size; otherwise the words stay where
        // they were.
        if (actor == 0) (infoContent.At, infoContent.size) = (new(-40, -4), new(670, 120));
    }
}
