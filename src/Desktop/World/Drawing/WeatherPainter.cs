using System.Numerics;
using Lamplight.Desktop.World.Models;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>Rain, snow, sand and leaves in the part of the sky that is in view.</summary>
public static class WeatherPainter
{
    const float Ground = 30.1f, Deepest = 26;

    /// <summary>What falls or flies: how many, how fast, how large, and its look.</summary>
    readonly record struct Fall(SpriteShape Shape, int Count, Vector2 Speed, Vector2 Size, Vector4 Colour, bool IsLight, float Sway = 0, float Turn = 0);

    static readonly Vector4 Water = new(.62f, .78f, 1, .58f), Flake = new(.95f, .97f, 1, .75f);
    static readonly Vector4 Sand = new(.86f, .62f, .36f, .34f), Dust = new(.72f, .6f, .5f, .22f);

    static readonly Dictionary<string, Fall[]> Falls = new()
    {
        ["rain"] = [new(SpriteShape.Rain, 420, new(3, -34), new(1.7f, 1.9f), Water, true, Turn: .09f)],
        ["flash"] = [new(SpriteShape.Rain, 560, new(6, -38), new(1.8f, 2.1f), Water, true, Turn: .16f)],
        ["snow"] = [new(SpriteShape.Dot, 420, new(1.2f, -2.6f), new(.36f, .36f), Flake, false, Sway: 1.1f)],
        ["sand"] =
        [
            new(SpriteShape.Streak, 240, new(46, -2), new(3.4f, .5f), Sand, false),
            new(SpriteShape.Cloud, 26, new(17, 0), new(22, 9), Sand with { W = .2f }, false),
        ],
        ["wind"] =
        [
            new(SpriteShape.Leaf, 44, new(15, -.8f), new(.42f, .3f), new(.62f, .42f, .24f, .95f), false, Sway: 2.2f),
            new(SpriteShape.Streak, 50, new(40, 0), new(6, .3f), Dust, true),
        ],
        ["fog"] = [new(SpriteShape.Cloud, 22, new(1.3f, 0), new(30, 8), new(.74f, .77f, .8f, .2f), false)],
        ["dry"] = [new(SpriteShape.Cloud, 10, new(3, 0), new(16, 3), new(.9f, .66f, .4f, .12f), false)],
    };

    public static void Collect(View view, Daylight daylight, SpriteBatch sprites)
    {
        if (daylight.Strength <= 0 || !Falls.TryGetValue(daylight.Weather.Name, out var falls)) return;
        var (low, high) = (At(view, 0, 0), At(view, 1, 1));
        if (high.Y < Ground) return;
        // What flies near the ground in the distance needs some room at the sides.
        var left = low.X - 6;
        Vector2 size = new(high.X - left + 6, MathF.Min(60, high.Y - Ground + 2));
        var night = 1 - .45f * daylight.Night;
        foreach (var fall in falls)
            for (var i = 0; i < fall.Count * daylight.Strength; i++) Add(fall, i, left, size, view.Time, night, sprites);
        if (daylight.Weather.Name is "rain" or "flash") Splash(left, size.X, view.Time, daylight.Strength, sprites);
    }

    static void Add(Fall fall, int number, float left, Vector2 size, float time, float bright, SpriteBatch sprites)
    {
        var isCloud = fall.Shape == SpriteShape.Cloud;
        // Each falls in a lane of its own through the whole world, so that moving the camera doesn't carry it along.
        float x = Noise.At(number, 1) * size.X + time * fall.Speed.X, y = Noise.At(number, 2) * size.Y + time * fall.Speed.Y;
        x = left + Wrap(x - left, size.X) + fall.Sway * MathF.Sin(time * 1.3f + number);
        var height = isCloud ? Noise.At(number, 2) * MathF.Min(14, size.Y) : Wrap(y, size.Y);
        var place = new Vector3(x, Ground + height, -1 + Noise.At(number, 3) * Deepest);
        var colour = fall.Colour;
        (colour.X, colour.Y, colour.Z) = (colour.X * bright, colour.Y * bright, colour.Z * bright);
        var turn = fall.Shape == SpriteShape.Leaf ? number + time * 5 : fall.Turn;
        sprites.Add(fall.Shape, place, fall.Size.X, fall.Size.Y, colour, fall.IsLight, turn);
    }

    static void Splash(float left, float width, float time, float strength, SpriteBatch sprites)
    {
        for (var i = 0; i < 70 * strength; i++)
        {
            var round = time * 3 + Noise.At(i, 4);
            var part = round - MathF.Floor(round);
            var spot = (int)round * 71 + i;
            var place = new Vector3(left + Noise.At(spot, 5) * width, Ground + .06f, Noise.At(spot, 6) * 6 - .5f);
            sprites.AddFlat(SpriteShape.Ring, place, .2f + part * .7f, Water with { W = .6f * (1 - part) }, isLight: true);
        }
    }

    static Vector3 At(View view, float x, float y)
    {
        var (from, way) = view.Eye.Ray(new Vector2(x, y), view.Aspect);
        return way.Z < .05f ? from : from + way * ((4 - from.Z) / way.Z);
    }

    static float Wrap(float value, float size) => value - MathF.Floor(value / size) * size;
}
