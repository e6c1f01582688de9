using SkiaSharp;

namespace Lamplight.Desktop.Pictures;

/// <summary>Lays pictures side by side in rows and opens a new page when one is full.</summary>
sealed class PageFiller
{
    const int PageSize = 2048, Gap = 1;
    static readonly int[] CopySizes = [32, 64];

    readonly List<PicturePage> pages = [];
    PicturePage? open;
    int left, top, rowHeight;

    public IReadOnlyList<PicturePage> Pages => pages;

    public Picture Add(SKBitmap bitmap, Borders borders = default)
    {
        var picture = Place(bitmap.Width, bitmap.Height, borders);
        Write(picture, bitmap);
        return picture;
    }

    /// <summary>Smaller copies of an icon, the largest first: a large picture that is drawn small looks ragged.</summary>
    public Picture AddCopies(SKBitmap icon)
    {
        Picture? smaller = null;
        foreach (var size in CopySizes)
        {
            using var copy = DrawingPainter.Shrink(icon, size);
            smaller = Add(copy) with { Small = smaller };
        }
        return smaller!;
    }

    /// <summary>A copy of half the size, for small scenes such as playing cards; large ones are seldom shrunk.</summary>
    public Picture? AddHalf(SKBitmap scene)
    {
        if (scene.Width > PageSize / 4 || scene.Height > PageSize / 4) return null;
        using var half = DrawingPainter.Shrink(scene, scene.Width / 2, scene.Height / 2);
        return Add(half);
    }

    /// <summary>Paints over a picture that was added here before, and over its copies.</summary>
    public static void Repaint(Picture picture, SKBitmap bitmap)
    {
        Write(picture, bitmap);
        for (var copy = picture.Small; copy != null; copy = copy.Small)
        {
            using var shrunk = DrawingPainter.Shrink(bitmap, copy.Width);
            Write(copy, shrunk);
        }
    }

    static void Write(Picture picture, SKBitmap bitmap)
    {
        var from = bitmap.GetPixelSpan();
        var to = picture.Page.ReadPixels();
        var length = picture.Width * 4;
        for (var row = 0; row < picture.Height; row++)
            from.Slice(row * length, length).CopyTo(to.AsSpan(((picture.Y + row) * picture.Page.Width + picture.X) * 4));
        picture.Page.Version++;
    }

    Picture Place(int width, int height, Borders borders)
    {
        // A large scene gets a page of its own: it is seldom seen together with others.
        if (width > PageSize / 4 || height > PageSize / 4) return new Picture(NewPage(width, height), 0, 0, width, height, borders);
        if (left + width + Gap > PageSize) (left, top, rowHeight) = (Gap, top + rowHeight + Gap, 0);
        if (open == null || top + height + Gap > PageSize)
        {
            open = NewPage(PageSize, PageSize);
            (left, top, rowHeight) = (Gap, Gap, 0);
        }
        var picture = new Picture(open, left, top, width, height, borders);
        left += width + Gap;
        rowHeight = Math.Max(rowHeight, height);
        return picture;
    }

    PicturePage NewPage(int width, int height)
    {
        var pixels = new byte[width * height * 4];
        var page = new PicturePage(width, height, () => pixels);
        pages.Add(page);
        return page;
    }
}
