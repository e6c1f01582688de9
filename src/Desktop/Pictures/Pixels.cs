using SkiaSharp;

namespace Lamplight.Desktop.Pictures;

/// <summary>What a picture consists of (RGBA, premultiplied): packed on the disk, or plain while it is new.</summary>
public sealed class Pixels
{
    readonly SKImageInfo shape;
    readonly Lock only = new();
    Func<byte[]>? packed;
    SKBitmap? plain;

    public Pixels(int width, int height, Func<byte[]> packed) => (shape, this.packed) = (DrawingPainter.ShapeOf(width, height), packed);

    /// <param name="plain">From now on belongs to the picture.</param>
    public Pixels(SKBitmap plain) => (shape, this.plain) = (plain.Info, plain);

    /// <summary>Grows with every change, so that whoever holds a copy sees that it is old.</summary>
    public int Version { get; private set; }

    /// <summary>A copy for whoever asks.</summary>
    public SKBitmap Read()
    {
        var copy = new SKBitmap(shape);
        lock (only)
        {
            if (plain != null) plain.GetPixelSpan().CopyTo(copy.GetPixelSpan());
            else Packed.Unpack(packed!(), copy.GetPixelSpan());
        }
        return copy;
    }

    public byte[] Pack()
    {
        lock (only) return plain != null ? Packed.Pack(plain.GetPixelSpan()) : packed!();
    }

    /// <summary>Takes over what another picture of the same size shows.</summary>
    public void Replace(Pixels other)
    {
        lock (only) (packed, plain) = (other.packed, other.plain);
        Version++;
    }

    /// <summary>Beside the game: once the graphics card has a copy, hardly anybody asks for them again.</summary>
    public void PackSoon()
    {
        if (plain is not { } before) return;
        Task.Run(() =>
        {
            var after = Attic.Store(Packed.Pack(before.GetPixelSpan()));
            lock (only)
            {
                if (plain == before) (packed, plain) = (after, null);
            }
            before.Dispose();
        });
    }
}
