namespace Lamplight.Game.Screens;

/// <summary>One part of a price: picture, amount and, where there is room, the stock before it. Red while that isn't enough.</summary>
public sealed class PriceLine : Script
{
    public Sprite icon = null!;
    public Label num = null!;
    public bool showStock = true;

    public Price.Part Part { get; private set; }

    protected override void Awake()
    {
        num.Text = Words;
        var widget = Get<Widget>()!;
        widget.Click = () => ItemInfoWin.InstanceOrNull?.FlashDataById(Part.Id);
        widget.Tip = () => GUItool.NameOf(Part.Id);
    }

    public void Show(int id, int amount) => Show(new Price.Part(id, amount));

    public void Show(Price.Part part)
    {
        Part = part;
        icon.sprite = part.Id.ToString();
    }

    string Words()
    {
        var amount = Short(Part.Num);
        if (!showStock) return Part.IsThere ? amount : Tones.InBad(amount);
        var stock = Short(Part.Stock);
        return $"{(Part.IsThere ? Tones.InDim(stock) : Tones.InBad(stock))}{Tones.InDim("/")}{amount}";
    }
}
