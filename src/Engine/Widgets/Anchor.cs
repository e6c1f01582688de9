using System.Numerics;

namespace Lamplight.Engine.Widgets;

public enum Side { Centre, Top, Bottom, Left, Right, TopLeft, TopRight, BottomLeft, BottomRight }

/// <summary>Keeps its widget at an edge of the screen, or of another widget, whatever shape the window has.</summary>
public partial class Anchor : Script
{
    public Side side = Side.Centre;
    /// <summary>From that edge (or corner) to the widget's middle.</summary>
    public Vector2 offset;
    /// <summary>The widget whose edge counts; the screen if there is none.</summary>
    public Widget? to;
    /// <summary>As wide or high as what it is anchored to, less a margin on both sides.</summary>
    public bool wide, high;
    public Vector2 margin;
}
