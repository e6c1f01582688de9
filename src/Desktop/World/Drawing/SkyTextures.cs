/*
 * Paints two pictures in memory and sends each to the graphics card as a texture whose channels
 * hold separate things. LoadTown has DrawRow fill one channel for each row of houses, house by
 * house through DrawHouse; LoadClouds paints its channels on a single canvas. Both end in Upload
 * and return a texture id that the caller has to unload. Fixed seeds make the pictures come out
 * alike at each start.
 */
using Raylib_cs;
using SkiaSharp;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>The skyline and the clouds, drawn when the game starts.</summary>
static unsafe class SkyTextures
{
    const int TownWidth = 2048, TownHeight = 512, CloudWidth = 1024, CloudHeight = 512;

    /// <summary>Four rows of ruined houses, one in each colour channel. Bright spots are windows.</summary>
    public static uint LoadTown()
    {
        var pixels = new byte[TownWidth * TownHeight * 4];
        // Each row writes only the bytes whose index leaves its number when divided by 4, so the
        // threads can fill one array without a lock.
        Parallel.For(0, 4, row => DrawRow(row, pixels));
        return Upload(pixels, TownWidth, TownHeight);
    }

    static void DrawRow(int row, byte[] pixels)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(TownWidth, TownHeight, SKColorType.Gray8));
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { IsAntialias = true };
        // One call to it more or less changes everything that follows in the row.
        var chance = new Random(11 + row);
        canvas.Clear(SKColors.Black);
        // What stands near is lower, so that the towers behind it show.
        var size = 1 + row * .1f;
        var left = 0f;
        while (left < TownWidth)
        {
            var width = (34 + chance.Next(52)) * size;
            // The power makes low houses common: in row 0 heights run from 26 to 296, yet about
            // half stay below 104. In row 3 they end at (26 + 96) * 1.3, about 159.
            var height = (26 + (float)Math.Pow(chance.NextDouble(), 1.8) * (270 - row * 58)) * size;
            DrawHouse(canvas, paint, chance, left, width, height, size);
            left += width + (chance.Next(3) == 0 ? chance.Next(60 + row * 40) : 0);
        }
        var greys = bitmap.GetPixelSpan();
        for (var y = 0; y < TownHeight; y++)
            for (var x = 0; x < TownWidth; x++) pixels[(y * TownWidth + x) * 4 + row] = greys[y * bitmap.RowBytes + x];
    }

    static void DrawHouse(SKCanvas canvas, SKPaint paint, Random chance, float left, float width, float height, float size)
    {
        // Heights count downwards here: a house 100 high has its roof at 412, and adding to it
        // lowers a corner.
        var roof = TownHeight - height;
        // The picture goes round: a house at the right end comes in again at the left.
        foreach (var shift in (int[])[0, -TownWidth])
        {
            var x = left + shift;
            SKPoint[] outline = chance.Next(5) switch
            {
                // Broken open, half fallen, slanted, stepped, or whole.
                0 => [new(x, roof), new(x + width * .3f, roof - 9), new(x + width * .45f, roof + 26),
                    new(x + width * .7f, roof + 12), new(x + width, roof + 48)],
                1 => [new(x, roof + 6), new(x + width * .5f, roof), new(x + width * .52f, roof + 34), new(x + width, roof + 40)],
                2 => [new(x, roof + 16), new(x + width, roof)],
                3 => [new(x, roof + 30), new(x + width * .25f, roof + 30), new(x + width * .25f, roof), new(x + width * .75f, roof),
                    new(x + width * .75f, roof + 22), new(x + width, roof + 22)],
                _ => [new(x, roof), new(x + width, roof)],
            };
            using var house = Outlines.Path([new(x, TownHeight), .. outline, new(x + width, TownHeight)]);
            paint.Color = Grey(190);
            canvas.DrawPath(house, paint);
            // Half of the mast stands below the roof line, so that it meets the wall where the
            // outline dips.
            if (chance.Next(3) == 0) canvas.DrawRect(x + width * .4f, roof - 30 * size, 2.5f, 60 * size, paint);
            if (chance.Next(14) == 0) DrawCrane(canvas, paint, x + width / 2, roof, size);
            paint.Color = Grey(255);
            // A house 60 wide in row 0 has places for windows at 7, 20, 33 and 46 from its left
            // side, each lit with a chance of 22 in 100. One no higher than 54 has none, since the
            // first line would lie too near its foot.
            for (var y = roof + 34; y < TownHeight - 20; y += 17 * size)
                for (var window = x + 7; window < x + width - 10; window += 13 * size)
                    if (chance.Next(100) < 22) canvas.DrawRect(window, y, 6 * size, 8 * size, paint);
        }
    }

    static void DrawCrane(SKCanvas canvas, SKPaint paint, float x, float roof, float size)
    {
        canvas.DrawRect(x, roof - 70 * size, 3, 80 * size, paint);
        canvas.DrawRect(x - 22 * size, roof - 66 * size, 84 * size, 3, paint);
        canvas.DrawRect(x + 50 * size, roof - 66 * size, 1.5f, 30 * size, paint);
    }

    /// <summary>Red: flat clouds. Green: their edges lit from below. Blue: stars.</summary>
    public static uint LoadClouds()
    {
        using var bitmap = new SKBitmap(new SKImageInfo(CloudWidth, CloudHeight, SKColorType.Rgba8888));
        using var canvas = new SKCanvas(bitmap);
        // Plus adds up each channel by itself, so stars, clouds and edges don't wipe each other
        // out, and overlapping puffs grow denser, up to 255.
        using var paint = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.Plus };
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2.2f);
        var chance = new Random(21);
        canvas.Clear(SKColors.Black);
        for (var star = 0; star < 420; star++)
        {
            paint.Color = new SKColor(0, 0, (byte)chance.Next(50, 255));
            canvas.DrawCircle(chance.Next(CloudWidth), chance.Next(CloudHeight), (float)chance.NextDouble() * .6f + .35f, paint);
        }
        // Set only now, so that the stars stay sharp.
        paint.MaskFilter = soft;
        for (var cloud = 0; cloud < 74; cloud++)
        {
            // The root crowds the clouds towards the lower end of the picture: about half lie
            // below y = 351.
            float middle = chance.Next(CloudWidth),
                y = CloudHeight * (.05f + .9f * MathF.Sqrt((float)chance.NextDouble())), length = 50 + chance.Next(130);
            for (var puff = 0; puff < 12; puff++)
            {
                // Drawn by lot before the copies are made, so that all three match where the
                // picture goes round. Puff 6 is the thickest; puff 0 gets a quarter of its factor.
                var radius = (7 + chance.Next(9)) * (1 - MathF.Abs(puff - 6) / 8f) * (1.15f - y / CloudHeight * .6f);
                foreach (var shift in (int[])[-CloudWidth, 0, CloudWidth])
                {
                    var x = middle + (puff - 6) * length / 8 + shift;
                    paint.Color = new SKColor(62, 0, 0);
                    canvas.DrawOval(x, y - radius * .2f, radius * 2.4f, radius * .55f, paint);
                    paint.Color = new SKColor(0, 52, 0);
                    canvas.DrawOval(x, y + radius * .2f, radius * 2.1f, radius * .22f, paint);
                }
            }
        }
        return Upload(bitmap.GetPixelSpan(), CloudWidth, CloudHeight);
    }

    static uint Upload(ReadOnlySpan<byte> pixels, int width, int height)
    {
        fixed (byte* first = pixels)
        {
            // The image only points at the caller's pixels, four bytes each without gaps between
            // rows, so they must stay pinned until the texture is loaded.
            var image = new Image { Data = first, Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
            var texture = Raylib.LoadTextureFromImage(image);
            Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
            return texture.Id;
        }
    }

    static SKColor Grey(byte part) => new(part, part, part);
}
