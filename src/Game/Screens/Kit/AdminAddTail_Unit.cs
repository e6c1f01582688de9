namespace Lamplight.Game.Screens;

/// <summary>
/// Puts tired people back on their feet: something sweet for a part of it, pure water for all. Whoever has slept enough says so.
/// </summary>
public sealed class AdminAddTail_Unit : Script
{
    const int Refill = Ids.ChocolateID;
    const float Yawn = .05f; // nobody is sold rest for less
    const float Aside = 222; // one button alone stands in the middle

    public Label restedTip = null!, addFeelingCost = null!, addFeelingCostB = null!;
    public Button addFeelingBut = null!, addFeelingButB = null!;

    /// <summary>The bar over which the gain rises.</summary>
    public Bar? stamina;

    /// <summary>Somebody feels better; the panel round it shows that too.</summary>
    public Action? Changed;

    ITires? who;

    float Missing => who!.MostStamina - who.Stamina;
    static Price FoodPrice => Price.Of(Refill, 1);
    Price WaterPrice => Price.Water(MyTool.GetResetTireCost(Missing, isFood: false));

    protected override void Awake() =>
        (addFeelingBut.Hold, addFeelingButB.Click) = (() => OnAddPhysicalByPay(false), () => OnAddPhysicalByPay(true));

    public void FlashData(ITires who)
    {
        this.who = who;
        var isRested = Missing <= Yawn * who.MostStamina;
        restedTip.Active = isRested;
        addFeelingButB.Active = !isRested;
        addFeelingBut.Active = !isRested && GameInfo.Instance.researchCenter?.ItemIsActived(Refill) == true;
        addFeelingButB.At = new(addFeelingBut.Active ? Aside : 0, 0);
        ShowPrice(addFeelingCost, FoodPrice, Short(Price.StockOf(Refill)) + "/1");
        ShowPrice(addFeelingCostB, WaterPrice, MyTool.GetResetTireCost(Missing, isFood: false).ToString());
    }

    static void ShowPrice(Label label, Price price, string words) => (label.text, label.colour) = (words, price.CanPay() ? Tones.Text : Tones.Bad);

    public void OnAddPhysicalByPay(bool byDiamand)
    {
        if (who == null || Missing <= 0) return;
        var price = byDiamand ? WaterPrice : FoodPrice;
        if (!price.Ask()) return;
        var gain = byDiamand ? (int)Missing + 1 : MyTool.GetResetTireNumByPay(1, isFood: true);
        price.Pay();
        who.Rest(gain);
        FlashData(who);
        Changed?.Invoke();
        ShowAddFeeling(gain);
    }

    void ShowAddFeeling(int gain)
    {
        if (stamina == null) return;
        // At the end of the bar: in its middle stands how much there is, and over it who it is.
        var risen = new SceneObject("gain", stamina.Object).Add<Label>();
        (risen.text, risen.colour, risen.outline, risen.At) = ("+" + gain, Tones.Good, true, new(stamina.size.X / 2 - 60, 0));
        risen.Object.ScaleTo(1.4f, .3f).RealTime();
        risen.FadeTo(0, .5f).After(.3f).RealTime();
        risen.Object.Destroy(1);
        stamina.Object.StopTweens();
        stamina.Object.Scale = Vector3.One;
        stamina.Object.ShakeScale(.2f, .1f).RealTime();
    }
}
