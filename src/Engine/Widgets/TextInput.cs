using Lamplight.Engine.Input;

namespace Lamplight.Engine.Widgets;

/// <summary>A line that the player types, in Chinese too.</summary>
public class TextInput : Frame
{
    const float Margin = 20;

    public string text = "";
    /// <summary>Stands there while nothing is typed; a key of content/texts.</summary>
    public string prompt = "";
    /// <summary>The most characters.</summary>
    public int limit = 20;
    public float fontSize = 30;
    /// <summary>What stands there is only proposed: the first letter takes its place.</summary>
    public bool isProposal;

    public Action<string>? Changed;
    /// <summary>Enter was pressed.</summary>
    public Action<string>? Done;

    Label? label;
    bool isReplaced; // by whatever is typed next

    public TextInput() => style = "input";

    public bool HasFocus => Stage.Widgets.Focus == this;

    public override bool CatchesTaps => true;
    private protected override string? State => HasFocus ? "selected" : IsHovered ? "hover" : null;

    protected override void LateUpdate()
    {
        label ??= Part<Label>("label");
        label.plain = true;
        var isEmpty = text.Length == 0;
        var blinks = HasFocus && Clock.RealNow % 1 < .6f;
        label.text = (isEmpty && !HasFocus ? Stage.Texts[prompt] : text) + (blinks ? "|" : "");
        label.colour = Colour.Parse(isEmpty && !HasFocus ? "9FB0C4" : HasFocus && isReplaced ? "FFC45A" : "F4E9CF");
        (label.align, label.fontSize, label.size) = (Align.Left, fontSize, size with { X = size.X - 2 * Margin });
    }

    internal override void Clicked()
    {
        isReplaced = isProposal && !HasFocus;
        Stage.Widgets.Focus = this;
        base.Clicked();
    }

    internal void Type(string typed)
    {
        var runes = (TakeProposal() + typed).EnumerateRunes().Where(rune => !System.Text.Rune.IsControl(rune)).Take(limit);
        Set(string.Concat(runes));
    }

    internal void TakeKey(Key key)
    {
        if (key == Key.Backspace && isReplaced) Set(TakeProposal());
        else if (key == Key.Backspace && text.Length > 0)
            Set(text[..^(text.Length > 1 && char.IsLowSurrogate(text[^1]) ? 2 : 1)]);
        if (key != Key.Enter) return;
        Stage.Widgets.Focus = null;
        Done?.Invoke(text);
    }

    /// <summary>What is kept of the text when the player begins to write.</summary>
    string TakeProposal()
    {
        var kept = isReplaced ? "" : text;
        isReplaced = false;
        return kept;
    }

    void Set(string value)
    {
        if (text == value) return;
        text = value;
        Changed?.Invoke(text);
    }
}
