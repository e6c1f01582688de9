namespace Lamplight.Game.Screens;

/// <summary>A whole price in one row, its parts side by side round the middle.</summary>
public sealed class PriceRow : Script
{
    public Grid lines = null!;
    public bool showStock = true;

    public Price Price { get; private set; } = Price.Nothing;

    public void Show(Price price)
    {
        Price = price;
        lines.Fill(price.Parts, (PriceLine line, Price.Part part) =>
        {
            line.showStock = showStock;
            line.Show(part);
        });
    }
}
