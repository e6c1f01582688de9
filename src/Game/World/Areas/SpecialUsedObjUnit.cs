namespace Lamplight.Game.World;

/// <summary>What a garrison needs at once, and how long it still holds out; not there while it needs nothing.</summary>
public sealed class SpecialUsedObjUnit : Script
{
    public Sprite objIcon = null!;
    public Label words = null!, countDown = null!;
    public Button fillSpecailBut = null!;

    public void FlashData(AreaUIUnit area)
    {
        Object.Active = area.Demand != null;
        if (area.Demand is not var (id, num, days)) return;
        (objIcon.sprite, words.text) = (id.ToString(), string.Format(Text("area_need"), GUItool.Amount(id, num)));
        countDown.text = string.Format(Text("area_need_until"), Days(days));
        var price = Price.Of(id, num);
        fillSpecailBut.Click = () =>
        {
            area.Send();
            FlashData(area);
        };
        (fillSpecailBut.Enabled, fillSpecailBut.Why, fillSpecailBut.Lead) = (price.CanPay, price.WhyInShort, price.LeadToLacking);
    }
}
