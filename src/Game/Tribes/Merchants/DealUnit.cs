namespace Lamplight.Game.Tribes;

/// <summary>One kind of goods that somebody offers or would take, and what one costs.</summary>
/// <param name="Why">What has made the price what it is.</param>
public sealed record TradeLine(int Id, int Offered, int Price, string Why, bool IsRare = false)
{
    /// <summary>Percent above or below what it usually costs.</summary>
    public int Rate => MarketSystem.GetObjCurPrice(Id) is > 0 and var usual ? 100 * Price / usual - 100 : 0;
}

/// <summary>
/// A row of a trade: how many of a thing shall change hands. A tap is one piece; whoever holds the button gets more and more.
/// </summary>
public sealed class DealUnit : Script
{
    public TradeLine line = null!;
    public int curNum;

    public Sprite icon = null!;
    public Label objName = null!, maxNumLabel = null!, unitPrice = null!, rateLabel = null!, curNumLabel = null!,
        totalPrice = null!, hasdLabel = null!;
    public Widget overTip = null!, rare = null!;
    public Slider numSlider = null!;
    public Button addBut = null!, subBut = null!;

    Func<DealUnit, int> most = _ => 0;
    Action<DealUnit> changed = _ => { };
    bool comesIn;
    Handful handful = new();

    protected override void Awake()
    {
        (addBut.Hold, subBut.Hold) = (() => Choose(curNum + handful.Next(line.Offered)), () => Choose(curNum - handful.Next(line.Offered)));
        numSlider.Changed = part => Choose((int)MathF.Round(part * line.Offered));
    }

    /// <param name="comesIn">The bunker buys; otherwise it sells.</param>
    /// <param name="most">How many can be paid for, or are there.</param>
    /// <param name="changed">Hears of every new count.</param>
    public void FlashData(TradeLine line, bool comesIn, Func<DealUnit, int> most, Action<DealUnit> changed)
    {
        (this.line, this.comesIn, this.most, this.changed) = (line, comesIn, most, changed);
        (icon.sprite, objName.text, maxNumLabel.text) = (line.Id.ToString(), GUItool.NameOf(line.Id), $"x{line.Offered}");
        unitPrice.text = line.Price.ToString();
        (rateLabel.text, rateLabel.colour) = line.Rate == 0
            ? ("-", Tones.Dim)
            : ($"{line.Rate:+0;-0}%", line.Rate > 0 != comesIn ? Tones.Good : Tones.Bad);
        rateLabel.Tip = () => line.Why;
        rare.Active = line.IsRare;
        ShowCount(0);
    }

    void Choose(int num)
    {
        ShowCount(Math.Clamp(num, 0, Math.Max(0, Math.Min(line.Offered, most(this)))));
        changed(this);
    }

    public void ShowCount(int num)
    {
        curNum = num;
        (curNumLabel.text, totalPrice.text) = (num.ToString(), Short(num * line.Price));
        numSlider.Show(line.Offered > 0 ? (float)num / line.Offered : 0);
        Get<Frame>()!.selected = num > 0;
        var (stock, room) = (GameInfo.Instance.GetObjStoredNum(line.Id), GameInfo.Instance.GetMaxStoreNumByObjId(line.Id, false));
        overTip.Active = comesIn && stock + num > room;
        hasdLabel.Active = !overTip.Active;
        hasdLabel.text = $"{Text("库存")} {stock}/{room}";
    }
}
