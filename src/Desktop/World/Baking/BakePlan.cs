using Lamplight.Desktop.World.Models;

namespace Lamplight.Desktop.World.Baking;

/// <summary>Gives each face of a model its patch on one light sheet. The same shape always gets the same plan.</summary>
public sealed class BakePlan
{
    public ModelShape Shape { get; }
    public LightPatch[] Patches { get; }
    public int Width { get; }
    public int Height { get; }

    public BakePlan(ModelShape shape)
    {
        Shape = shape;
        var texels = TexelsPerMetre(shape);
        Patches = [.. shape.Faces.Select(face => new LightPatch(face, Fineness(face) * texels))];
        var area = Patches.Sum(patch => patch.Width * patch.Height);
        Width = 64;
        while (Width < 2048 && Width * Width < area * 1.1f) Width *= 2;
        Height = FillRows();
    }

    /// <summary>Small things get finer light than a landscape that is only seen from afar.</summary>
    static float TexelsPerMetre(ModelShape shape)
    {
        var (low, high) = shape.Bounds();
        var size = MathF.Max(high.X - low.X, high.Y - low.Y);
        return size switch { < 9 => 14, < 14 => 10, < 30 => 7, < 90 => 5, < 200 => 4, _ => 1.3f };
    }

    /// <summary>Bevels and rear sides need hardly any light of their own.</summary>
    static float Fineness(Face face) =>
        ViewSide.IsTurnedAway(face) ? 0 : face.IsBevel ? .3f : 1;

    int FillRows()
    {
        int left = 0, top = 0, rowHeight = 0;
        foreach (var patch in Patches.OrderByDescending(patch => patch.Height).ThenByDescending(patch => patch.Width))
        {
            if (left + patch.Width > Width) (left, top, rowHeight) = (0, top + rowHeight, 0);
            (patch.Left, patch.Top) = (left, top);
            left += patch.Width;
            rowHeight = Math.Max(rowHeight, patch.Height);
        }
        return top + rowHeight;
    }
}
