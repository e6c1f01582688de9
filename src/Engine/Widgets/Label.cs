namespace Lamplight.Engine.Widgets;

public enum Align { Left, Centre, Right }

/// <summary>What happens to text that is wider than its label. Without a size nothing is too wide.</summary>
public enum Fit { Shrink, Wrap, Clip, Overflow }

/// <summary>Words. <c>[FFC45A]colour[-]</c> inside the text colours a part of it.</summary>
public partial class Label : Widget
{
    public string text = "";
    /// <summary>A key of content/texts, shown in the player's language; it goes before <see cref="text"/>.</summary>
    public string key = "";
    /// <summary>Asked several times a second; it goes before the others.</summary>
    public Func<string>? Text;

    public float fontSize = 26;
    public Align align = Align.Centre;
    public Fit fit = Fit.Shrink;
    public bool outline;
    /// <summary>Room between lines, in parts of the font size.</summary>
    public float lineHeight = 1.3f;
    /// <summary>How many characters show, for text that is typed out; below 0 all.</summary>
    public int shownCharacters = -1;
}
