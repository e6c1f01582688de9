/*
 * Fills a sprite batch with the weather of one frame. Collect measures how much of the world the
 * view shows, looks up the kinds of particles by the weather's name and lets Add place each one;
 * Strike and Splash put in lightning and the rings of drops on the ground. No particle is stored
 * between frames: its place is worked out anew from its number, the view's time and Noise, so
 * changing how a number is formed moves everything that depends on it. Places are in world units,
 * with y up and z away from the viewer.
 */
using System.Numerics;
using Lamplight.Desktop.World.Models;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>Rain, snow, sand and leaves in the part of the sky that is in view.</summary>
public static class WeatherPainter
{
    const float Ground = 30.1f, Deepest = 26;
    /// <summary>Clouds that drift at less than this may do so in leaps of so many seconds, which spares a processor the sky in between.</summary>
    const float Slow = 4, Leap = .25f;

    /// <summary>What falls or flies: how many, how fast, how large, and its look.</summary>
    readonly record struct Fall(SpriteShape Shape, int Count, Vector2 Speed, Vector2 Size, Vector4 Colour,
        bool IsLight, float Sway = 0, float Turn = 0);

    static readonly Vector4 Water = new(.62f, .78f, 1, .58f), Flake = new(.95f, .97f, 1, .75f);
    static readonly Vector4 Sand = new(.86f, .62f, .36f, .34f), Dust = new(.72f, .6f, .5f, .22f);

    /// <summary>
    /// Keyed by the weather's name; a name without an entry draws nothing. Counts hold for strength
    /// 1, and a negative Speed.Y falls. A cloud's Speed.Y has no effect, as Add takes its height
    /// from noise alone.
    /// </summary>
    static readonly Dictionary<string, Fall[]> Falls = new()
    {
        ["rain"] =
        [
            new(SpriteShape.Rain, 620, new(3, -34), new(1.7f, 1.9f), Water, true, Turn: .09f),
            new(SpriteShape.Rain, 160, new(4, -44), new(2.6f, 3.6f), Water with { W = .8f }, true, Turn: .09f),
            new(SpriteShape.Cloud, 10, new(.8f, 0), new(20, 4), new(.55f, .6f, .72f, .10f), false),
        ],
        ["flash"] =
        [
            new(SpriteShape.Rain, 700, new(9, -38), new(1.8f, 2.1f), Water, true, Turn: .22f),
            new(SpriteShape.Rain, 200, new(12, -48), new(2.8f, 3.8f), Water with { W = .8f }, true, Turn: .22f),
        ],
        ["snow"] =
        [
            new(SpriteShape.Dot, 620, new(1.2f, -2.6f), new(.3f, .3f), Flake, false, Sway: 1.1f),
            new(SpriteShape.Dot, 220, new(1.8f, -3.6f), new(.62f, .62f), Flake, false, Sway: 1.6f),
            new(SpriteShape.Dot, 40, new(2.6f, -5), new(1.1f, 1.1f), Flake with { W = .5f }, false, Sway: 2.2f),
            new(SpriteShape.Cloud, 8, new(1.6f, 0), new(22, 4), new(.86f, .9f, 1, .12f), false),
        ],
        ["sand"] =
        [
            new(SpriteShape.Cloud, 20, new(15, 0), new(26, 11), new(.36f, .2f, .1f, .26f), false),
            new(SpriteShape.Cloud, 22, new(21, 0), new(18, 6), Sand with { W = .22f }, false),
            new(SpriteShape.Streak, 300, new(46, -2), new(3.4f, .5f), Sand, false),
            new(SpriteShape.Streak, 70, new(64, -3), new(9, .4f), new(1, .84f, .58f, .3f), false),
        ],
        ["wind"] =
        [
            new(SpriteShape.Leaf, 90, new(17, -.8f), new(.56f, .38f), new(.62f, .42f, .24f, .95f), false, Sway: 2.2f),
            new(SpriteShape.Streak, 90, new(44, 0), new(9, .4f), Dust with { W = .34f }, true),
        ],
        ["fog"] = [new(SpriteShape.Cloud, 22, new(1.3f, 0), new(30, 8), new(.74f, .77f, .8f, .2f), false)],
        ["dry"] = [new(SpriteShape.Cloud, 10, new(3, 0), new(16, 3), new(.9f, .66f, .4f, .12f), false)],
    };

    public static void Collect(View view, Daylight daylight, SpriteBatch sprites)
    {
        if (daylight.Strength <= 0 || !Falls.TryGetValue(daylight.Weather.Name, out var falls)) return;
        var (low, high) = (At(view, 0, 0), At(view, 1, 1));
        // The view ends below the ground on which weather falls. Past this check the height is at
        // least 2, so Wrap has something to divide by.
        if (high.Y < Ground) return;
        // What flies near the ground in the distance needs some room at the sides.
        var left = low.X - 6;
        Vector2 size = new(high.X - left + 6, MathF.Min(60, high.Y - Ground + 2));
        // Scales red, green and blue only, down to .55 when Night is 1; opacity stays as it is.
        var night = 1 - .45f * daylight.Night;
        // Strength cuts the count, not the numbering: of 620 drops, strength .5 draws numbers 0 to
        // 309, and these keep their lanes when more join them.
        foreach (var fall in falls)
            for (var i = 0; i < fall.Count * daylight.Strength; i++) Add(fall, i, left, size, view, night, sprites);
        if (daylight.Flash > .04f) Strike(left, size.X, view.Time, daylight.Flash, sprites);
        if (daylight.Weather.Name is "rain" or "flash") Splash(left, size.X, view.Time, daylight.Strength, sprites);
    }

    static void Add(Fall fall, int number, float left, Vector2 size, View view, float bright, SpriteBatch sprites)
    {
        var (isCloud, time) = (fall.Shape == SpriteShape.Cloud, view.Time);
        // Time 10.6 becomes 10.5, so a slow cloud holds still for a quarter of a second. Sand at
        // speed 15 would jump by 3.75 units and is left smooth.
        if (isCloud && view.MayLeap && fall.Speed.X < Slow) time -= time % Leap;
        // Each falls in a lane of its own through the whole world, so that moving the camera doesn't carry it along.
        float x = Noise.At(number, 1) * size.X + time * fall.Speed.X, y = Noise.At(number, 2) * size.Y + time * fall.Speed.Y;
        // Wrapping relative to left brings a lane into view without tying it to the camera: with
        // width 40, x 250 lands on 130 whether left is 100 or 101. Sway comes afterwards and may
        // carry a piece a little past the edge.
        x = left + Wrap(x - left, size.X) + fall.Sway * MathF.Sin(time * 1.3f + number);
        var height = isCloud ? Noise.At(number, 2) * MathF.Min(14, size.Y) : Wrap(y, size.Y);
        var place = new Vector3(x, Ground + height, -1 + Noise.At(number, 3) * Deepest);
        var colour = fall.Colour;
        (colour.X, colour.Y, colour.Z) = (colour.X * bright, colour.Y * bright, colour.Z * bright);
        var turn = fall.Shape == SpriteShape.Leaf ? number + time * 5 : fall.Turn;
        sprites.Add(fall.Shape, place, fall.Size.X, fall.Size.Y, colour, fall.IsLight, turn);
    }

    /// <summary>Lightning over the town: somewhere else each time, and two fainter ones farther away.</summary>
    static void Strike(float left, float width, float time, float bright, SpriteBatch sprites)
    {
        const float Height = 44, Distance = 70;
        for (var i = 0; i < 3; i++)
        {
            // Changes every 3.7 seconds, and the factor 3 keeps the bolts' numbers apart: 6, 7 and
            // 8 at time 10, then 9, 10 and 11 at 11.2.
            var spot = (int)(time / 3.7f) * 3 + i;
            var size = i == 0 ? 1 : .55f;
            var place = new Vector3(left + (.1f + .8f * Noise.At(spot, 8)) * width, Ground + 6 + Height * size / 2, Distance + i);
            var colour = new Vector4(.8f, .9f, 1, bright * (i == 0 ? 1 : .6f));
            sprites.Add(SpriteShape.Bolt, place, Height * .5f * size, Height * size, colour, isLight: true, turn: .3f * Noise.At(spot, 9) - .15f);
            sprites.Add(SpriteShape.Glow, place + new Vector3(0, Height * size * .3f, 1), Height * size, Height * .7f * size,
                colour with { W = .35f * bright }, isLight: true);
        }
    }

    static void Splash(float left, float width, float time, float strength, SpriteBatch sprites)
    {
        for (var i = 0; i < 70 * strength; i++)
        {
            // A ring lives a third of a second. At time 2 with noise .25, round is 6.25 and part
            // .25, which gives size .375 and opacity .45. Opacity reaches zero just as the whole
            // number changes and the ring jumps to a new spot, so the jump doesn't show.
            var round = time * 3 + Noise.At(i, 4);
            var part = round - MathF.Floor(round);
            var spot = (int)round * 71 + i;
            var place = new Vector3(left + Noise.At(spot, 5) * width, Ground + .06f, Noise.At(spot, 6) * 6 - .5f);
            sprites.AddFlat(SpriteShape.Ring, place, .2f + part * .7f, Water with { W = .6f * (1 - part) }, isLight: true);
        }
    }

    /// <summary>
    /// Where the ray through this part of the picture meets the plane z 4. One that hardly leads
    /// away from the viewer would meet it very far off, or behind, so its starting point is taken
    /// instead.
    /// </summary>
    static Vector3 At(View view, float x, float y)
    {
        var (from, way) = view.Eye.Ray(new Vector2(x, y), view.Aspect);
        return way.Z < .05f ? from : from + way * ((4 - from.Z) / way.Z);
    }

    /// <summary>
    /// Floor, unlike %, also brings negative values into the range from 0 to size: -34 in a size of
    /// 30 gives 26.
    /// </summary>
    static float Wrap(float value, float size) => value - MathF.Floor(value / size) * size;
}
