namespace Lamplight.Game.Events;

public sealed partial class EventShowPanel
{
    /// <summary>Which visit "./play --look" shows: 0 somebody looks for work, then a buyer, a seller, a beggar, a collector, and people in the rain.</summary>
    public int sampleVisit;

    void IHasSample.ShowSample()
    {
        if (sampleVisit == 0) AskJobWin.WithSample(this, ShowEvent);
        else ShowVisit();
    }

    void ShowVisit()
    {
        HideOrShow(true);
        (askJobWin.Object.Active, showEventG.Active) = (false, true);
        var (kind, name, type, words, patience) = sampleVisit switch
        {
            1 => (310, "gate_sample_buyer", infoType.askForBuy, "askForBuy_Content@310", .8f),
            2 => (290, "gate_sample_seller", infoType.askForSale, "askForSale_Content@290", .55f),
            3 => (300, "gate_sample_beggar", infoType.askForAHandout, "askForAHandout_Content~2", .34f),
            4 => (420, "gate_sample_collector", infoType.protectionFee, "protectionFee_Content~2", .9f),
            _ => (361, "gate_sample_refugee", infoType.askForAsylumByWeather, "天气太糟糕了，已经没有可以躲避的地方，能在你们这里避过这可恶的天气么。~2", .62f),
        };
        actorIcon.sprite = $"photo/guest/p.{kind}";
        actorName.text = Text(name);
        infoContent.text = Text(words);
        nomalEventG.eventType.text = Text(type.ToString());
        (waiterSlider.value, waitTime.text) = (patience, GUItool.TimeDispley((int)(patience * 90)));
        (nomalEventG.Object.Active, saleGoodsWin.Object.Active) = (sampleVisit != 2, sampleVisit == 2);
        if (sampleVisit == 2) saleGoodsWin.ShowOffer();
        else nomalEventG.ShowMatter(type);
    }
}
