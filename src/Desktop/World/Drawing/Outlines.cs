/*
 * Joins points into a closed SkiaSharp path, which Detach takes from the builder before that is
 * disposed.
 */
using SkiaSharp;

namespace Lamplight.Desktop.World.Drawing;

static class Outlines
{
    /// <summary>A closed shape through these points.</summary>
    public static SKPath Path(params ReadOnlySpan<SKPoint> points)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(points, close: true);
        return builder.Detach();
    }
}
