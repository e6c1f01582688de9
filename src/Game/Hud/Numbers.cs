namespace Lamplight.Game.Hud;

/// <summary>Numbers as the display writes them, the same in every country.</summary>
public static class Numbers
{
    public static string OneDecimal(float number) => number.ToString("0.0");
}
