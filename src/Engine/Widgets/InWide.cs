using System.Numerics;

namespace Lamplight.Engine.Widgets;

/// <summary>Gives its widget another place or size in a wide window, where a panel puts side by side what else stands in one column.</summary>
public sealed class InWide : Script
{
    public Vector2? at, size;
    /// <summary>So wide is the screen from which on it holds; 0 = where two lines of an upright picture fit into one.</summary>
    public float least;
    /// <summary>How much larger or smaller it is there.</summary>
    public float? scale;
    /// <summary>Of a grid.</summary>
    public int? columns;
    /// <summary>Of a label.</summary>
    public Align? align;
    /// <summary>Of a label or a button.</summary>
    public float? fontSize;

    (Vector2 At, Vector2 Size, float Scale, int Columns, Align Align, float FontSize) upright;
    bool isWide;

    protected override void OnEnable() => Place();
    protected override void LateUpdate() => Place();

    void Place()
    {
        var widget = Get<Widget>()!;
        if (isWide == (least > 0 ? Stage.Screen.Width >= least : Stage.Screen.Breadth >= 1)) return;
        isWide = !isWide;
        var (grid, label, button) = (widget as Grid, widget as Label, widget as Button);
        if (isWide) upright = (widget.At, widget.size, Object.Scale.X, grid?.columns ?? 1, label?.align ?? Align.Centre,
            label?.fontSize ?? button?.fontSize ?? 0);
        var now = upright;
        if (isWide) now = (at ?? now.At, size ?? now.Size, scale ?? now.Scale, columns ?? now.Columns, align ?? now.Align, fontSize ?? now.FontSize);
        (widget.At, widget.size) = (now.At, now.Size);
        if (scale != null) Object.Scale = new Vector3(now.Scale);
        grid?.columns = now.Columns;
        if (label != null) (label.align, label.fontSize) = (now.Align, now.FontSize);
        button?.fontSize = now.FontSize;
    }
}
