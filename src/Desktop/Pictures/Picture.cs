namespace Lamplight.Desktop.Pictures;

/// <summary>Something drawn or photographed, and for frames what must not be stretched. Its pixels are read only when it is shown.</summary>
public sealed record Picture(Pixels Pixels, int Width, int Height, Borders Borders = default)
{
    /// <summary>A copy may be enlarged this much before the next larger one looks sharper.</summary>
    const float Enlarged = 1.1f;

    /// <summary>The next smaller copy of an icon.</summary>
    public Picture? Small { get; init; }

    /// <summary>False for the blank that stands in for a name nobody has drawn.</summary>
    public bool IsDrawn { get; init; } = true;

    /// <summary>Nothing shows through it anywhere, as with a photograph.</summary>
    public bool IsOpaque { get; init; }

    /// <summary>The copy to draw at this many pixels of the screen.</summary>
    public Picture At(float pixels) => Small != null && pixels <= Math.Max(Small.Width, Small.Height) * Enlarged ? Small.At(pixels) : this;

    /// <summary>The picture itself and its smaller copies.</summary>
    public IEnumerable<Picture> Copies()
    {
        for (var copy = this; copy != null; copy = copy.Small) yield return copy;
    }
}
