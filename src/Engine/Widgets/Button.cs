namespace Lamplight.Engine.Widgets;

/// <summary>A plate to press. With a text, a key or an icon it makes its label and sprite itself.</summary>
public partial class Button : Frame
{
    public string text = "", key = "", icon = "";
    public float fontSize = 30;
    /// <summary>Played at each click; none if empty.</summary>
    public string sound = "click";

    /// <summary>Asked several times a second and before each click. When it says no, the button is dark and does nothing.</summary>
    public new Func<bool>? Enabled;
    /// <summary>Why it can't be used ("Not enough scrap"); stands on the button meanwhile.</summary>
    public Func<string>? Why;

    /// <summary>Called at once and then again and again while the button is held.</summary>
    public Action? Hold;
    public float holdInterval = .2f;

    /// <summary>The label it made; none without a text.</summary>
    public Label? Label { get; private set; }
    public Sprite? Icon { get; private set; }

    public Button() => style = "button";

    public bool CanBeUsed => Enabled?.Invoke() ?? true;
}
