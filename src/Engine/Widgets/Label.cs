using System.Numerics;
using Lamplight.Engine.Widgets.Text;

namespace Lamplight.Engine.Widgets;

public enum Align { Left, Centre, Right }

/// <summary>
/// What happens to text that is larger than its label. Wrap breaks lines and shrinks only what is still too high;
/// Clip ends with "…". Without a size nothing is too large.
/// </summary>
public enum Fit { Shrink, Wrap, Clip, Overflow }

/// <summary>Words. <c>[FFC45A]colour[-]</c> inside the text colours a part of it.</summary>
public class Label : Widget
{
    const float AskInterval = .15f;

    public string text = "";
    /// <summary>A key of content/texts, shown in the player's language while there is no other text.</summary>
    public string key = "";
    /// <summary>Asked several times a second; it goes before the others.</summary>
    public Func<string>? Text;

    public float fontSize = 26;
    public Align align = Align.Centre;
    public Fit fit = Fit.Shrink;
    /// <summary>Begins at the upper edge instead of standing in the middle.</summary>
    public bool top;
    public bool outline;
    /// <summary>Brackets are ordinary text, as in what players type.</summary>
    public bool plain;
    /// <summary>From line to line, in parts of the font size.</summary>
    public float lineHeight = 1.3f;
    /// <summary>How many characters show, for text that is typed out; below 0 all.</summary>
    public int shownCharacters = -1;

    string answer = "";
    Func<string>? asked;
    float askedAt;
    LaidText? laid;
    (string, TextStyle) laidFrom;

    public Label() => colour = new Colour(.957f, .914f, .812f);

    /// <summary>What stands there just now, with its colour tags.</summary>
    public string Shown
    {
        get
        {
            if (Text == null) return text.Length > 0 ? text : key.Length > 0 ? Stage.Texts[key] : "";
            if (asked != Text) Ask();
            return answer;
        }
    }

    /// <summary>The text broken, shrunk and placed; measured without a window too.</summary>
    public LaidText Laid
    {
        get
        {
            var from = (Shown, new TextStyle(size, fontSize, align, fit, lineHeight, top, plain));
            if (laid != null && laidFrom == from) return laid;
            laidFrom = from;
            return laid = TextLayout.Lay(from.Item1, from.Item2);
        }
    }

    /// <summary>The room that the text takes, in units of the interface.</summary>
    public Vector2 TextSize => Laid.Size;

    /// <summary>Stands behind the words of a label that begins at the left, however long these are.</summary>
    public void PutBehind(Label words, float gap) =>
        At = At with { X = words.At.X - words.size.X / 2 + words.TextSize.X + gap + size.X / 2 };

    protected override void OnEnable()
    {
        base.OnEnable();
        asked = null;
    }

    protected override void LateUpdate()
    {
        if (Text != null && (asked != Text || Clock.RealNow - askedAt >= AskInterval)) Ask();
    }

    void Ask()
    {
        (asked, askedAt) = (Text, Clock.RealNow);
        answer = Text!() ?? "";
    }
}
