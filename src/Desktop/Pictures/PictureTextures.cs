using System.Numerics;
using Raylib_cs;

namespace Lamplight.Desktop.Pictures;

/// <summary>Where a picture lies on a texture, from 0 to 1.</summary>
public readonly record struct TexturePart(uint Texture, Vector2 Corner, Vector2 Size);

/// <summary>
/// Brings pictures to the graphics card when they are first drawn, side by side on a few textures. What nobody has looked at for a
/// while makes room.
/// </summary>
public sealed unsafe class PictureTextures : IDisposable
{
    const int SheetSize = 512, Gap = 1;
    /// <summary>A larger picture has its own texture: in a row of its height, hardly anything would lie beside it.</summary>
    const int LargestOfMany = 256;
    /// <summary>Milliseconds. A window that is opened again and again finds its pictures there.</summary>
    const int KeptUnseen = 10_000, BetweenLooks = 1000;
    const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;

    /// <summary>A texture for many small pictures, or for a single large one.</summary>
    sealed class Sheet(Texture2D texture)
    {
        public Texture2D Texture => texture;
        public int Pictures;
        /// <summary>Where the next row begins.</summary>
        public required int Top;
    }

    /// <summary>Pictures of about the same height.</summary>
    sealed class Row(Sheet sheet, int top, int height)
    {
        public Sheet Sheet => sheet;
        public int Top => top;
        public int Height => height;
        public int Left = Gap;
    }

    sealed record Spot(Sheet Sheet, int X, int Y, int Width, int Height)
    {
        public int Version = -1;
        public long SeenAt;
        public TexturePart Part { get; } = new(Sheet.Texture.Id, new Vector2(X, Y) / SizeOf(Sheet), new Vector2(Width, Height) / SizeOf(Sheet));

        static Vector2 SizeOf(Sheet sheet) => new(sheet.Texture.Width, sheet.Texture.Height);
    }

    readonly Dictionary<Pixels, Spot> spots = [];
    readonly List<Spot> free = [];
    readonly List<Row> rows = [];
    readonly List<Sheet> sheets = [];
    long nextLook;

    public TexturePart Of(Picture picture)
    {
        var pixels = picture.Pixels;
        if (!spots.TryGetValue(pixels, out var spot))
        {
            spots[pixels] = spot = FindRoom(picture.Width, picture.Height);
            spot.Sheet.Pictures++;
        }
        if (spot.Version != pixels.Version)
        {
            using var bitmap = pixels.Read();
            Rlgl.UpdateTexture(spot.Sheet.Texture.Id, spot.X, spot.Y, spot.Width, spot.Height, Format, (void*)bitmap.GetPixels());
            spot.Version = pixels.Version;
        }
        spot.SeenAt = Environment.TickCount64;
        return spot.Part;
    }

    /// <summary>Between two frames: forgets what hasn't been drawn for a while.</summary>
    public void Tidy()
    {
        var now = Environment.TickCount64;
        if (now < nextLook) return;
        nextLook = now + BetweenLooks;
        foreach (var (pixels, spot) in spots)
        {
            if (now - spot.SeenAt < KeptUnseen) continue;
            spots.Remove(pixels);
            spot.Version = -1;
            free.Add(spot);
            spot.Sheet.Pictures--;
        }
        foreach (var sheet in sheets.FindAll(sheet => sheet.Pictures == 0)) Forget(sheet);
    }

    public void Dispose()
    {
        foreach (var sheet in sheets) Raylib.UnloadTexture(sheet.Texture);
    }

    void Forget(Sheet sheet)
    {
        free.RemoveAll(spot => spot.Sheet == sheet);
        rows.RemoveAll(row => row.Sheet == sheet);
        sheets.Remove(sheet);
        Raylib.UnloadTexture(sheet.Texture);
        NativeMemory.GiveBackSoon();
    }

    Spot FindRoom(int width, int height)
    {
        if (width > LargestOfMany || height > LargestOfMany) return new Spot(NewSheet(width, height, top: SheetSize), 0, 0, width, height);
        // Most pictures have one of a few sizes.
        if (free.FindIndex(spot => spot.Width == width && spot.Height == height) is >= 0 and var index)
        {
            var spot = free[index];
            free.RemoveAt(index);
            return spot;
        }
        var row = rows.Find(row => height <= row.Height && height > row.Height * 3 / 4 && row.Left + width + Gap <= SheetSize) ?? NewRow(height);
        row.Left += width + Gap;
        return new Spot(row.Sheet, row.Left - width - Gap, row.Top, width, height);
    }

    Row NewRow(int height)
    {
        var sheet = sheets.Find(sheet => sheet.Top + height + Gap <= SheetSize) ?? NewSheet(SheetSize, SheetSize, top: Gap);
        var row = new Row(sheet, sheet.Top, height);
        sheet.Top += height + Gap;
        rows.Add(row);
        return row;
    }

    /// <summary>Empty, so that nothing shines through the gaps.</summary>
    Sheet NewSheet(int width, int height, int top)
    {
        var empty = Raylib.GenImageColor(width, height, Color.Blank);
        var texture = Raylib.LoadTextureFromImage(empty);
        Raylib.UnloadImage(empty);
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        // The lower edge of a picture must not show at its upper one.
        Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
        sheets.Add(new Sheet(texture) { Top = top });
        return sheets[^1];
    }
}
