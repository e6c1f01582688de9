namespace Lamplight.Game.Trade;

/// <summary>One of the goods on the market page.</summary>
public sealed partial class MarketUnit : Script
{
    public Sprite icon = null!, quotationIcon = null!;
    public Label objName = null!, price = null!, demandRate = null!, meaning = null!;
    public Bar demandSlider = null!;
    public Frame verdict = null!;
    public Trendlinered trendlinered = null!;
}
