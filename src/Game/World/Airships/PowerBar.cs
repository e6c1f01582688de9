namespace Lamplight.Game.World;

/// <summary>The bar that floats under an airship: how full its stores are. It shrinks towards the left.</summary>
static class PowerBar
{
    public static void Show(Billboard bar, float fullWidth, float part)
    {
        (bar.width, bar.colour) = (fullWidth * part, Tones.Stamina(part));
        bar.Object.Position = bar.Object.Position with { X = -fullWidth * (1 - part) / 2 };
    }
}
