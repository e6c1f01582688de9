namespace Lamplight.Engine.Widgets;

/// <summary>A line that the player types, in Chinese too.</summary>
public partial class TextInput : Frame
{
    public string text = "";
    /// <summary>Stands there while nothing is typed; a key of content/texts.</summary>
    public string prompt = "";
    public int limit = 20;
    public float fontSize = 30;

    public Action<string>? Changed;
    /// <summary>Enter was pressed.</summary>
    public Action<string>? Done;

    public TextInput() => style = "input";
}
