namespace Lamplight.Game.Tribes;

/// <summary>
/// A tribe at home: what it thinks of the bunker and why, what it pays and asks and why, what has befallen it, and which treaties
/// about its land can be had.
/// </summary>
public sealed class TribeWin : PanelBase<TribeWin>
{
    const int MostDeeds = 4;

    /// <summary>What one hears at their homes: rails, the bell and its committee, bees, a choir.</summary>
    static readonly string[] Songs = ["songRails", "songBells", "songBees", "songChoir"];

    public Window window = null!;
    public Label friendliness = null!, military = null!, news = null!, pays = null!, asks = null!, noDeeds = null!;
    public Frame paysCard = null!, asksCard = null!;
    public Grid deeds = null!, lands = null!;
    public Button payBut = null!;
    public Sound song = null!;

    protected override bool KeepsPace => true;

    Tribe? tribe;

    protected override void Start()
    {
        payBut.Click = () =>
        {
            tribe?.PayBill();
            Show();
        };
        (payBut.Enabled, payBut.Why) = (() => tribe?.Bill.CanPay() == true, () => tribe?.Bill.WhyInShort() ?? "");
    }

    public void FlashData(Tribe tribe)
    {
        this.tribe = tribe;
        HideOrShow(true);
        song.use = Songs[tribe.ID];
        song.Play();
        Show();
    }

    void Show()
    {
        if (tribe is not { } people) return;
        window.photo.sprite = "photo/tribe." + people.ID;
        (window.Title, window.Note) = (people.People, Text("tribe_head_" + people.ID));
        (friendliness.text, friendliness.colour) = ($"{people.Friendliness:+0;-0;0}", people.Friendliness < 0 ? Tones.Amber : Tones.Good);
        military.text = $"{people.Military}/{Tribe.maxMilitary}";
        news.text = people.News;
        ShowPrices(people, pays, paysCard, infoType.askForBuy);
        ShowPrices(people, asks, asksCard, infoType.askForSale);

        var remembered = people.deeds.AsEnumerable().Reverse().Take(MostDeeds).ToList();
        noDeeds.Active = remembered.Count == 0;
        deeds.Fill(remembered, (DeedLine line, TribeDeed deed) => line.FlashData(deed));
        lands.Fill(LandLine.Of(people), (LandLine line, int area) => line.FlashData(people, area, Show));
        payBut.Active = people.data.saleMatCost > 0;
        payBut.text = string.Format(Text("tribe_pay_bill"), people.data.saleMatCost);
    }

    static void ShowPrices(Tribe tribe, Label label, Frame card, infoType deal)
    {
        label.text = $"{tribe.GetPriceRate(deal):+0;-0;+0}%";
        card.Tip = () => tribe.WhyPrice(deal);
    }
}
