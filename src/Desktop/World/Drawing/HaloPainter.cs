/*
 * Gathers light effects as sprites and leaves the painting to the SpriteBatch. Collect goes
 * through the placed models and, for those that are built and lit, adds a glow or cone for each
 * halo, its reflection when the road is wet, and dust in rooms seen closely enough. CollectLines
 * does the same job for the stage's lines, as strips or rows of dots. Nothing is remembered
 * between pictures: movement comes from the time alone.
 */
using System.Numerics;
using Lamplight.Engine;
using Lamplight.Engine.Show;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>The shine in the air around the lamps of the rooms, dust in their light, and glowing lines.</summary>
static class HaloPainter
{
    /// <summary>
    /// Only lamps from 30.1 up to 35.1 are mirrored.
    /// </summary>
    const float Road = 30.1f, HighestMirrored = 5;
    /// <summary>By a night light no dust is seen, and a room that rests needn't be painted again.</summary>
    const float NightLight = .3f;

    public static void Collect(List<PlacedModel> models, View view, Daylight daylight, SpriteBatch sprites)
    {
        // How well the road mirrors what shines over it, and how well a lamp shows where bad weather is bright.
        var strength = daylight.Weather == Weather.Fine ? 0 : daylight.Strength;
        // On tiles of different age a flicker would show their edges.
        var time = Tiles.AreSmall ? 0 : view.Time;
        // In fine weather strength is 0, so nothing is mirrored and lamps keep their full power.
        // At strength 1 by full daylight dark falls to .3, and in complete darkness it is back at
        // 1.
        var (wet, dark) = (daylight.Weather.Cover.Y * strength, 1 - .7f * strength * (1 - daylight.Darkness));
        foreach (var model in models)
        {
            // Bad weather dims only models whose lower edge is above 29.1; rooms further down keep
            // their light.
            var power = model.Model.power * model.Model.opacity * (model.Low.Y > Road - 1 ? dark : 1);
            if (power <= .02f || model.Model.built < 1) continue;
            var size = Model.ArtScale * model.Model.Object.WorldScale.X;
            foreach (var halo in model.Ready.Halos)
            {
                Add(halo, model.World, size, power, time, sprites);
                if (wet > 0) Mirror(halo, model.World, size, wet * power, time, sprites);
            }
            if (power > NightLight && model.Ready.Halos.Count > 0 && model.Ready.Rockiness < .5f && view.PixelsPerMetre > 20)
                AddDust(model, power, view.Time, sprites);
        }
    }

    static void Add(Models.Halo halo, Matrix4x4 world, float scale, float power, float time, SpriteBatch sprites)
    {
        var place = Vector3.Transform(halo.Place, world);
        // Squaring deepens the colour: 1 stays 1 while .5 drops to .25. The glow wavers by a
        // twentieth, and the lamp's X shifts the wave so that neighbours don't flicker in step.
        // With time held at 0 it stands still.
        var colour = new Vector4(halo.Colour * halo.Colour, (.34f + .017f * MathF.Sin(time * 9 + place.X * 3)) * power);
        var size = halo.Size * 1.7f * scale;
        sprites.Add(SpriteShape.Glow, place + new Vector3(0, .12f, -.3f) * scale, size, size, colour, isLight: true);
        if (halo.IsCone)
            sprites.Add(SpriteShape.Cone, place + new Vector3(0, -1.05f, -.2f) * scale, 3 * scale, 2.5f * scale,
                colour with { W = .5f * power }, isLight: true);
    }

    /// <summary>A long soft streak on the wet road before the lamp.</summary>
    static void Mirror(Models.Halo halo, Matrix4x4 world, float scale, float bright, float time, SpriteBatch sprites)
    {
        var lamp = Vector3.Transform(halo.Place, world);
        if (lamp.Y is < Road or > Road + HighestMirrored) return;
        // Takes only X from the lamp; height and depth are fixed, so all streaks lie in one row on
        // the road however far back their lamps are.
        var place = new Vector3(lamp.X, Road + .26f, 4.4f);
        var colour = new Vector4(halo.Colour * halo.Colour, bright * (1.1f + .08f * MathF.Sin(time * 5 + lamp.X)));
        sprites.AddFlat(SpriteShape.Glow, place, new Vector2(halo.Size * 1.5f * scale, 11), colour, isLight: true);
    }

    static void AddDust(PlacedModel model, float power, float time, SpriteBatch sprites)
    {
        const int Motes = 14;
        var size = model.High - model.Low;
        if (size.X is < 4 or > 16) return;
        // Comes from the model's corner, so each mote finds the same place again in the next
        // picture and only the sines move it, by up to .3 sideways and .24 up and down.
        var seed = (int)(model.Low.X * 10 + model.Low.Y * 7);
        sprites.IsFaint = true;
        for (var i = 0; i < Motes; i++)
        {
            var place = model.Low + new Vector3(
                size.X * (.08f + .84f * Models.Noise.At(i, seed)) + .3f * MathF.Sin(time * .5f + i),
                size.Y * (.14f + .7f * Models.Noise.At(seed, i)) + .24f * MathF.Sin(time * .3f + i * 2),
                size.Z * (.2f + .3f * Models.Noise.At(i, i + seed)));
            sprites.Add(SpriteShape.Glow, place, .08f, .08f, new Vector4(1, .8f, .55f, (.25f + .4f * Models.Noise.At(i, 3)) * power), isLight: true);
        }
        // The batch is shared, so the mark has to be taken off again or later sprites would carry
        // it too.
        sprites.IsFaint = false;
    }

    public static void CollectLines(Stage stage, SpriteBatch sprites)
    {
        foreach (var thing in stage.Shown.Of<Line>())
        {
            var line = (Line)thing;
            var colour = new Vector4(line.colour.R, line.colour.G, line.colour.B, line.colour.A);
            // A negative end width means the line is as wide at its end as at its start.
            var endWidth = line.endWidth < 0 ? line.width : line.endWidth;
            for (var i = 0; i + 1 < line.points.Count; i++)
            {
                // One width for each stretch between two points: with five points from .4 to .2
                // the four stretches get .4, .35, .3 and .25.
                var width = line.width + (endWidth - line.width) * i / MathF.Max(1, line.points.Count - 1);
                var (from, to) = (line.Object.ToWorld(line.points[i]), line.Object.ToWorld(line.points[i + 1]));
                // Dots start at the first point of a stretch and stop half a gap before its end,
                // where the next stretch sets its own. A length of 1 with dots every .3 gives them
                // at 0, .3 and .6. A stretch without length gets none, so there is no division by
                // zero.
                var length = Vector3.Distance(from, to);
                // Soft edges make a line and its dots look smaller than they are.
                for (var gone = 0f; line.dots > 0 && gone < length - line.dots / 2; gone += line.dots)
                    sprites.Add(SpriteShape.Dot, Vector3.Lerp(from, to, gone / length), width * 2.6f, width * 2.6f, colour, line.glows);
                if (line.dots <= 0) sprites.AddStrip(SpriteShape.Streak, from, to, width * 5, colour, line.glows);
            }
        }
    }
}
