using System.Collections.Concurrent;
using SkiaSharp;

namespace Lamplight.Desktop.Pictures;

/// <summary>Paints all drawings on all cores and lays them out on pages.</summary>
sealed class PictureWorkshop
{
    readonly PageFiller filler = new();
    readonly ConcurrentQueue<string> problems = new();

    public Dictionary<string, Picture> Pictures { get; } = new(StringComparer.OrdinalIgnoreCase);
    public IReadOnlyList<PicturePage> Pages => filler.Pages;
    public List<string> Problems => [.. problems.Order()];

    public PictureWorkshop(DrawingText text)
    {
        var painted = WithoutCopies(text.Drawings()).AsParallel().AsOrdered()
            .Select(drawing => (Drawing: drawing, Bitmap: Paint(drawing)))
            .Where(p => p.Bitmap != null).ToList();
        foreach (var problem in text.Problems) problems.Enqueue(problem);

        // Frames and small icons first: together on few pages, they are what a window is drawn from.
        foreach (var (frame, bitmap) in painted.Where(p => p.Drawing.Kind == DrawingKind.Frame))
            Name(frame, filler.Add(bitmap!, frame.Borders));
        var icons = painted.Where(p => p.Drawing.Kind == DrawingKind.Icon).ToList();
        var small = icons.ConvertAll(icon => filler.AddCopies(icon.Bitmap!));
        for (var i = 0; i < icons.Count; i++)
            Name(icons[i].Drawing, filler.Add(icons[i].Bitmap!) with { Small = small[i] });
        foreach (var (scene, bitmap) in painted.Where(p => p.Drawing.Kind == DrawingKind.Scene))
            Name(scene, filler.Add(bitmap!) with { Small = filler.AddHalf(bitmap!) });
        foreach (var (_, bitmap) in painted) bitmap!.Dispose();
    }

    /// <summary>Icons that only repeat another one under a further name share its picture.</summary>
    static IEnumerable<Drawing> WithoutCopies(List<Drawing> drawings) => drawings
        .GroupBy(d => d.Kind == DrawingKind.Icon ? d.Svg : d.Names[0])
        .Select(same => same.First() with { Names = [.. same.SelectMany(d => d.Names)] });

    void Name(Drawing drawing, Picture picture)
    {
        foreach (var name in drawing.Names) Pictures[name] = picture;
    }

    SKBitmap? Paint(Drawing drawing)
    {
        try
        {
            return DrawingPainter.Paint(drawing);
        }
        catch (Exception mistake) when (mistake is FormatException or System.Xml.XmlException)
        {
            problems.Enqueue($"{drawing.Names[0]}: {mistake.Message}");
            return null;
        }
    }
}
