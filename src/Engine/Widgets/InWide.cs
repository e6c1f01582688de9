using System.Numerics;

namespace Lamplight.Engine.Widgets;

/// <summary>Gives its widget another place or size in a wide window, where a panel puts side by side what else stands in one column.</summary>
public sealed class InWide : Script
{
    public Vector2? at, size;
    /// <summary>Of a grid.</summary>
    public int? columns;

    (Vector2 At, Vector2 Size, int Columns) upright;
    bool isWide;

    protected override void OnEnable() => Place();
    protected override void LateUpdate() => Place();

    void Place()
    {
        var widget = Get<Widget>()!;
        if (isWide == Stage.Screen.Breadth >= 1) return;
        isWide = !isWide;
        var grid = widget as Grid;
        if (isWide) upright = (widget.At, widget.size, grid?.columns ?? 1);
        var now = isWide ? (At: at ?? upright.At, Size: size ?? upright.Size, Columns: columns ?? upright.Columns) : upright;
        (widget.At, widget.size) = (now.At, now.Size);
        grid?.columns = now.Columns;
    }
}
