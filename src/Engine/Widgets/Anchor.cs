using System.Numerics;
using Lamplight.Engine.Input;

namespace Lamplight.Engine.Widgets;

public enum Side { Centre, Top, Bottom, Left, Right, TopLeft, TopRight, BottomLeft, BottomRight }

/// <summary>Keeps its widget at an edge of the screen, or of another widget, whatever shape the window has.</summary>
public sealed class Anchor : Script
{
    public Side side = Side.Centre;
    /// <summary>From that edge (or corner) to the widget's middle.</summary>
    public Vector2 offset;
    /// <summary>The same in a wide window, if it stands elsewhere there; perhaps at another edge, too.</summary>
    public Vector2? inWide;
    public Side? sideInWide;
    /// <summary>The widget whose edge counts; the screen if there is none.</summary>
    public Widget? to;
    /// <summary>As wide or high as what it is anchored to, less a margin on both sides.</summary>
    public bool wide, high;
    public Vector2 margin;

    protected override void OnEnable() => Place();
    protected override void LateUpdate() => Place();

    void Place()
    {
        var area = to.Exists() ? AreaOf(to) : Stage.Screen.Area;
        if ((wide || high) && Get<Widget>() is { } widget)
        {
            var room = area.Size - 2 * margin;
            widget.size = new Vector2(wide ? room.X : widget.size.X, high ? room.Y : widget.size.Y);
        }
        var from = Vector2.Lerp(offset, inWide ?? offset, Stage.Screen.Breadth);
        var way = Vector2.Lerp(WayTo(side), WayTo(sideInWide ?? side), Stage.Screen.Breadth);
        // In a panel that has shrunk, everything moves closer together.
        if (to.Exists()) from *= to.Object.WorldScale.Y;
        var at = area.Middle + area.Size / 2 * way + from;
        var place = new Vector3(at, Object.WorldPosition.Z);
        if (Vector3.DistanceSquared(place, Object.WorldPosition) > 1e-4f) Object.WorldPosition = place;
    }

    static Area AreaOf(Widget widget)
    {
        var (middle, scale) = (widget.Object.WorldPosition, widget.Object.WorldScale);
        return Area.Around(new Vector2(middle.X, middle.Y), widget.size * new Vector2(scale.X, scale.Y));
    }

    static Vector2 WayTo(Side side) => side switch
    {
        Side.Top => new(0, 1),
        Side.Bottom => new(0, -1),
        Side.Left => new(-1, 0),
        Side.Right => new(1, 0),
        Side.TopLeft => new(-1, 1),
        Side.TopRight => new(1, 1),
        Side.BottomLeft => new(-1, -1),
        Side.BottomRight => new(1, -1),
        _ => Vector2.Zero,
    };
}
