using System.Collections.Concurrent;
using SkiaSharp;

namespace Lamplight.Desktop.Pictures;

/// <summary>Paints all drawings on all cores.</summary>
sealed class PictureWorkshop
{
    /// <summary>Larger scenes are seldom shrunk.</summary>
    const int LargestHalved = 512;
    static readonly int[] CopySizes = [32, 64];

    readonly ConcurrentQueue<string> problems = new();

    public Dictionary<string, Picture> Pictures { get; } = new(StringComparer.OrdinalIgnoreCase);
    public List<string> Problems => [.. problems.Order()];

    public PictureWorkshop(DrawingText text)
    {
        var painted = WithoutCopies(text.Drawings()).AsParallel().AsOrdered().Select(drawing => (drawing.Names, Picture: Paint(drawing))).ToList();
        foreach (var problem in text.Problems) problems.Enqueue(problem);
        foreach (var (names, picture) in painted)
            if (picture != null)
                foreach (var name in names) Pictures[name] = picture;
    }

    /// <param name="bitmap">From now on belongs to the picture, here and below.</param>
    public static Picture Plain(SKBitmap bitmap) => new(new Pixels(bitmap), bitmap.Width, bitmap.Height);

    /// <summary>With smaller copies: a large picture that is drawn small looks ragged.</summary>
    public static Picture Icon(SKBitmap bitmap)
    {
        Picture? smaller = null;
        foreach (var size in CopySizes) smaller = Plain(DrawingPainter.Shrink(bitmap, size)) with { Small = smaller };
        return Plain(bitmap) with { Small = smaller };
    }

    /// <summary>With a copy of half the size, for small ones such as playing cards.</summary>
    static Picture Scene(SKBitmap bitmap)
    {
        if (bitmap.Width > LargestHalved || bitmap.Height > LargestHalved) return Plain(bitmap);
        return Plain(bitmap) with { Small = Plain(DrawingPainter.Shrink(bitmap, bitmap.Width / 2, bitmap.Height / 2)) };
    }

    /// <summary>Icons that only repeat another one under a further name share its picture.</summary>
    static IEnumerable<Drawing> WithoutCopies(List<Drawing> drawings) => drawings
        .GroupBy(d => d.Kind == DrawingKind.Icon ? d.Svg : d.Names[0])
        .Select(same => same.First() with { Names = [.. same.SelectMany(d => d.Names)] });

    Picture? Paint(Drawing drawing)
    {
        try
        {
            var bitmap = DrawingPainter.Paint(drawing);
            return drawing.Kind switch
            {
                DrawingKind.Icon => Icon(bitmap),
                DrawingKind.Frame => Plain(bitmap) with { Borders = drawing.Borders },
                _ => Scene(bitmap),
            };
        }
        catch (Exception mistake) when (mistake is FormatException or System.Xml.XmlException)
        {
            problems.Enqueue($"{drawing.Names[0]}: {mistake.Message}");
            return null;
        }
    }
}
