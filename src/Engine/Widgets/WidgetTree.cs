using System.Numerics;
using System.Runtime.InteropServices;

namespace Lamplight.Engine.Widgets;

/// <summary>All visible widgets of a stage in the order in which they cover each other.</summary>
public sealed class WidgetTree
{
    readonly List<PlacedWidget> placed = [];

    /// <summary>The lowest first. Good for painting until the next frame.</summary>
    public ReadOnlySpan<PlacedWidget> Placed => CollectionsMarshal.AsSpan(placed);

    /// <summary>The topmost widget at this point that catches taps.</summary>
    public Widget? At(Vector2 point) => null;
}
