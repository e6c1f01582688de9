namespace Lamplight.Desktop.Pictures;

/// <summary>A large sheet of pixels (RGBA, premultiplied) that holds many pictures; read only when something on it is drawn.</summary>
public sealed class PicturePage(int width, int height, Func<byte[]> read)
{
    public int Width => width;
    public int Height => height;

    /// <summary>Grows with every change, so that whoever holds a copy sees that it is old.</summary>
    public int Version { get; internal set; }

    public byte[] ReadPixels() => read();
}

/// <summary>Where a picture stands on its page, and for frames what must not be stretched.</summary>
public sealed record Picture(PicturePage Page, int X, int Y, int Width, int Height, Borders Borders = default)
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
}
