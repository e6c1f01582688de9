using SkiaSharp;

namespace Lamplight.Desktop.Pictures;

/// <summary>Lays pictures side by side in rows and opens a new page when one is full.</summary>
sealed class PageFiller
{
    const int PageSize = 2048, Gap = 1;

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

    /// <summary>Also paints over a picture that was placed here before.</summary>
    public static void Write(Picture picture, SKBitmap bitmap)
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
