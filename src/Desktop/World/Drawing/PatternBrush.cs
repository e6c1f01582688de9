/*
 * Paints a grey pattern chosen by name and hands it out as an image. Draw lays a base of middle
 * grey, runs the drawing that the table holds for the name, and puts noise over it. Bars and dots
 * go through Wrapped, which repeats them over the edges, while the stripes of Hazard and the noise
 * see to their own seams. The steps share one canvas, one paint and one row of random numbers, so
 * their order decides the result. A brush is good for one Draw, which disposes of its surface and
 * paint.
 */
using SkiaSharp;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>Draws one surface pattern, 256 pixels wide, that can be set side by side without a seam.</summary>
sealed class PatternBrush(string name, int seed)
{
    const int Size = 256;

    /// <summary>
    /// The table is static, so each entry is handed the brush it shall paint with. Rock and dirt
    /// get the same dots and differ only later, in the strength of their wear.
    /// </summary>
    static readonly Dictionary<string, Action<PatternBrush>> Drawings = new()
    {
        ["brick"] = brush => brush.Bricks(),
        ["plank"] = brush => brush.Planks(),
        ["tile"] = brush => brush.Tiles(),
        ["plate"] = brush => brush.Plates(),
        ["corr"] = brush => brush.Corrugated(),
        ["concrete"] = brush => brush.Concrete(),
        ["panel"] = brush => brush.Panels(),
        ["crate"] = brush => brush.Crate(),
        ["grate"] = brush => brush.Grate(),
        ["hazard"] = brush => brush.Hazard(),
        ["rock"] = brush => brush.Dots(60, 1, 7, .35f, .62f, .55f),
        ["dirt"] = brush => brush.Dots(60, 1, 7, .35f, .62f, .55f),
        ["moss"] = brush => brush.Dots(150, 2, 9, .3f, .68f, .5f),
        ["road"] = brush => brush.Dots(300, .7f, 2, .35f, .65f, .6f),
        ["cloth"] = brush => brush.Cloth(),
    };

    /// <summary>
    /// The same seed and name give the same pattern. One more call of Between moves the later
    /// numbers on, and changes what is drawn after it.
    /// </summary>
    readonly Random chance = new(seed * 31 + 5);
    readonly SKSurface surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888));
    readonly SKPaint paint = new() { IsAntialias = true };

    SKCanvas Canvas => surface.Canvas;

    public SKImage Draw()
    {
        Canvas.Clear(Grey(.5f));
        if (Drawings.TryGetValue(name, out var draw)) draw(this);
        AddWear();
        // The picture must be taken before the surface goes; from here on it belongs to the
        // caller.
        var image = surface.Snapshot();
        paint.Dispose();
        surface.Dispose();
        return image;
    }

    void Bricks()
    {
        Canvas.Clear(Grey(.3f));
        // Odd rows are shifted by half a brick. Their last one starts at 3 * 64 + 32 + 2 = 226 and
        // ends at 286, so 30 pixels of it come in again at the left, 4 before the next brick at
        // 34.
        for (var row = 0; row < 8; row++)
            for (var i = 0; i < 4; i++) Raised(i * 64 + row % 2 * 32 + 2, row * 32 + 2, 60, 28, Between(.42f, .58f));
    }

    void Planks()
    {
        for (var row = 0; row < 8; row++)
        {
            Raised(0, row * 32, Size, 31, Between(.43f, .56f));
            for (var grain = 0; grain < 4; grain++)
                Bar(Between(0, 200), row * 32 + Between(5, 26), Between(30, 120), 1.5f, .36f, .6f);
            Bar(Between(0, Size), row * 32, 3, 32, .28f);
        }
    }

    void Tiles()
    {
        Canvas.Clear(Grey(.38f));
        for (var y = 0; y < 8; y++)
            for (var x = 0; x < 8; x++) Raised(x * 32 + 1, y * 32 + 1, 30, 30, Between(.48f, .55f));
    }

    void Plates()
    {
        for (var y = 0; y < Size; y += 128)
            for (var x = 0; x < Size; x += 128)
            {
                Raised(x, y, 128, 128, Between(.46f, .54f));
                foreach (var (rivetX, rivetY) in ((int, int)[])[(10, 10), (118, 10), (10, 118), (118, 118)])
                {
                    Dot(x + rivetX + 1, y + rivetY + 2, 4.5f, .3f);
                    Dot(x + rivetX, y + rivetY, 4, .62f);
                }
                for (var scratch = 0; scratch < 3; scratch++)
                    Bar(x + Between(10, 110), y + Between(20, 60), Between(2, 5), Between(20, 55), .36f, .35f);
            }
    }

    void Corrugated()
    {
        for (var x = 0; x < Size; x += 16)
        {
            Bar(x, 0, 5, Size, .62f);
            Bar(x + 5, 0, 5, Size, .5f);
            Bar(x + 10, 0, 6, Size, .34f);
        }
        Bar(0, 0, Size, 3, .3f);
    }

    void Concrete()
    {
        Dots(26, 1, 3, .4f, .4f, .6f);
        Bar(0, 0, Size, 2, .36f);
        Bar(0, 0, 2, Size, .38f);
        Bar(0, 2, Size, 2, .58f);
        foreach (var (x, y) in ((int, int)[])[(40, 60), (216, 60), (40, 196), (216, 196)])
        {
            Dot(x, y, 5, .35f);
            Dot(x, y + 1.5f, 4, .44f);
        }
    }

    void Panels()
    {
        for (var x = 0; x < Size; x += 64) Raised(x, 0, 64, Size, Between(.47f, .53f));
        Bar(0, 176, Size, 4, .36f);
        Bar(0, 180, Size, 3, .6f);
    }

    void Crate()
    {
        for (var y = 0; y < Size; y += 64) Raised(0, y, Size, 62, Between(.45f, .55f));
        Raised(0, 0, 28, Size, .58f);
        Raised(228, 0, 28, Size, .58f);
    }

    void Grate()
    {
        Canvas.Clear(Grey(.28f));
        for (var y = 0; y < Size; y += 16) Bar(0, y, Size, 7, .55f);
        for (var x = 0; x < Size; x += 32) Bar(x, 0, 5, Size, .6f);
    }

    void Hazard()
    {
        paint.Color = Grey(.16f);
        // Drawn without Wrapped, so the stripes must start outside: the one at -256 meets the
        // upper edge at 0 to 32. Each goes 256 sideways over the height, four whole steps of 64,
        // and therefore top and bottom fit together.
        for (var x = -Size; x < 2 * Size + 128; x += 64)
        {
            using var stripe = Outlines.Path(new(x, Size), new(x + 32, Size), new(x + 288, 0), new(x + 256, 0));
            Canvas.DrawPath(stripe, paint);
        }
    }

    void Cloth()
    {
        for (var i = 0; i < Size; i += 4) Bar(0, i, Size, 1.3f, .44f, .6f);
        for (var i = 0; i < Size; i += 4) Bar(i, 0, 1.3f, Size, .54f, .4f);
    }

    /// <summary>Soft clouds, streaks on metal and concrete, and coarse grain on everything that grew by itself.</summary>
    void AddWear()
    {
        Clouds(.012f, .012f, 3, seed == 0 ? .16f : .2f, seed + 3);
        if (name is "plate" or "corr" or "panel" or "concrete") Clouds(.05f, .008f, 2, .14f, seed + 40);
        if (name is "rock" or "dirt" or "moss" or "road") Clouds(.03f, .03f, 4, name == "rock" ? .13f : .24f, seed + 9);
    }

    void Clouds(float frequencyX, float frequencyY, int layers, float strength, int cloudSeed)
    {
        using var noise = SKShader.CreatePerlinNoiseFractalNoise(frequencyX, frequencyY, layers, cloudSeed, new SKSizeI(Size, Size));
        // Each colour becomes 1.6 * red - .3, which gives grey with more contrast: .5 stays .5,
        // .75 becomes .9. Alpha is the strength everywhere. With Overlay, middle grey changes
        // nothing below it.
        using var toGrey = SKColorFilter.CreateColorMatrix(
            [1.6f, 0, 0, 0, -.3f, 1.6f, 0, 0, 0, -.3f, 1.6f, 0, 0, 0, -.3f, 0, 0, 0, 0, strength]);
        using var clouds = new SKPaint { Shader = noise, ColorFilter = toGrey, BlendMode = SKBlendMode.Overlay };
        Canvas.DrawRect(0, 0, Size, Size, clouds);
    }

    void Dots(int count, float smallest, float largest, float darkest, float brightest, float alpha)
    {
        for (var i = 0; i < count; i++)
            Dot(Between(0, Size), Between(0, Size), Between(smallest, largest), Between(darkest, brightest), alpha);
    }

    /// <summary>A slab with light on its upper and left edge.</summary>
    void Raised(float x, float y, float width, float height, float grey)
    {
        // Later bars cover earlier ones at the corners, so the dark right edge wins over the light
        // upper one. A grey of .5 gets edges of .62, .55, .36 and .4.
        Bar(x, y, width, height, grey);
        Bar(x, y, width, 2.5f, grey + .12f);
        Bar(x, y, 2.5f, height, grey + .05f);
        Bar(x, y + height - 3, width, 3, grey - .14f);
        Bar(x + width - 3, y, 3, height, grey - .1f);
    }

    void Bar(float x, float y, float width, float height, float grey, float alpha = 1) =>
        Wrapped(grey, alpha, (dx, dy) => Canvas.DrawRect(x + dx, y + dy, width, height, paint));

    void Dot(float x, float y, float radius, float grey, float alpha = 1) =>
        Wrapped(grey, alpha, (dx, dy) => Canvas.DrawCircle(x + dx, y + dy, radius, paint));

    /// <summary>What reaches over an edge comes in again at the other side.</summary>
    void Wrapped(float grey, float alpha, Action<int, int> draw)
    {
        paint.Color = Grey(grey, alpha);
        // Nine copies, and the canvas cuts off what lies outside. No shape may be longer than
        // Size, or its copies overlap and a translucent one is painted twice there.
        for (var dx = -Size; dx <= Size; dx += Size)
            for (var dy = -Size; dy <= Size; dy += Size) draw(dx, dy);
    }

    float Between(float low, float high) => low + (float)chance.NextDouble() * (high - low);

    static SKColor Grey(float value, float alpha = 1)
    {
        // Cut off, not rounded: .5 gives 127. Only the grey is clamped; alpha has to come in
        // between 0 and 1.
        var part = (byte)Math.Clamp(value * 255, 0, 255);
        return new SKColor(part, part, part, (byte)(alpha * 255));
    }
}
