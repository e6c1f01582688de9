namespace Lamplight.Game.Screens;

/// <summary>The few colours in which all screens say enough, too little, rising and unimportant.</summary>
public static class Tones
{
    public static readonly Colour Text = Colour.Parse("F4E9CF"), Dim = Colour.Parse("9FB0C4"), Amber = Colour.Parse("FFC45A");
    public static readonly Colour Good = Colour.Parse("A8E05A"), Bad = Colour.Parse("FF6B4F");

    static readonly Colour Some = new(.5f, 1, 1);
    public static readonly Colour Closed = Colour.Parse("4A5564"); // not reached yet

    /// <summary>From common goods and people to legendary ones.</summary>
    static readonly Colour[] Rarities = [.. new[] { "9FB0C4", "6FB8FF", "C08BFF", "FFC45A", "FF6B4F" }.Select(Colour.Parse)];

    public static Colour Rarity(int step) => Rarities[Math.Clamp(step, 0, Rarities.Length - 1)];

    /// <summary>Red below three tenths, amber below seven.</summary>
    public static Colour Stamina(float part) => part < .3f ? Bad : part < .7f ? Amber : Good;

    /// <summary>Green when a shelf is nearly full, red when little is left on it.</summary>
    public static Colour Shelf(int stock, int little, int room) => stock >= 4 * room / 5 ? Good : stock > little ? Some : Bad;

    /// <summary>For figures inside a sentence.</summary>
    public static string InGood(string text) => $"[A8E05A]{text}[-]";
    public static string InBad(string text) => $"[FF6B4F]{text}[-]";
    public static string InAmber(string text) => $"[FFC45A]{text}[-]";
    public static string InDim(string text) => $"[9FB0C4]{text}[-]";
}
