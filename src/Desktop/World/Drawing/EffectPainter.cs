using System.Numerics;
using Lamplight.Desktop.World.Models;
using Lamplight.Engine;
using Lamplight.Engine.Show;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>
/// Shows effects. Where a particle is follows from the effect's age and the way it has come, so nothing has to be simulated.
/// </summary>
public sealed class EffectPainter(Dictionary<string, EffectRecipe> recipes)
{
    /// <summary>What particles take from the effect that sends them out.</summary>
    /// <param name="Moving">None if it never leaves its place.</param>
    /// <param name="View">The same for all of them.</param>
    readonly record struct Source(Effect? Moving, Vector3 Place, float Age, View View, float Scale, Quaternion Turn, Vector4 Tint);

    const float Scale = Model.ArtScale;
    /// <summary>Height of the ground where they fight, and from how far above it marks fall down.</summary>
    const float Road = 30.24f, Reach = 6;
    /// <summary>Pixels a metre below which steam over a pot can't be seen.</summary>
    const float FarBelow = 14;

    readonly EffectCrowd crowd = new();

    public void Collect(Stage stage, View view, Daylight daylight, SpriteBatch sprites, MovingLights lights)
    {
        crowd.Begin();
        foreach (var thing in stage.Shown.Of<Effect>())
        {
            var effect = (Effect)thing;
            if (!recipes.TryGetValue(effect.use, out var recipe)) continue;
            var place = effect.Position;
            if (IsSeen(view, place, 8 * effect.size, 10 * effect.size)) crowd.Add(effect, recipe, place);
        }
        foreach (var (effect, recipe, place, size) in crowd.Merged(view.Time))
        {
            foreach (var light in recipe.Lights)
            {
                var left = light.Life > 0 ? Math.Clamp(1 - effect.age / light.Life, 0, 1) : effect.stopped ? 0 : 1;
                var flicker = .8f + .2f * Noise.At((int)(effect.age * 20), 7);
                lights.AddFlash(view, place + new Vector3(0, .5f, -.6f), light.Range * Scale * effect.size,
                    light.Colour * light.Colour * (light.Power * left * flicker), sprites);
            }
            var source = new Source(effect, place, effect.age, view, Scale * effect.size * size, effect.Object.WorldRotation,
                new Vector4(effect.tint.R, effect.tint.G, effect.tint.B, effect.tint.A));
            for (var kind = 0; kind < recipe.Particles.Count; kind++)
                if (!recipe.Particles[kind].IsSteady) Show(source, recipe.Particles[kind], kind, sprites);
                else if (!effect.stopped) ShowBeam(effect, recipe.Particles[kind], daylight, sprites);
        }
    }

    /// <summary>The steam, sparks and flames that are written in the models themselves.</summary>
    public void Collect(List<PlacedModel> models, View view, SpriteBatch sprites)
    {
        if (view.PixelsPerMetre < FarBelow) return;
        foreach (var placed in models)
        {
            var model = placed.Model;
            if (placed.Ready.Puffs.Count == 0 || model.power < .3f || model.built < 1) continue;
            var scale = Scale * model.Object.WorldScale.X;
            foreach (var puff in placed.Ready.Puffs)
            {
                if (!(puff.IsAlwaysThere || model.working) || !recipes.TryGetValue(puff.Effect, out var recipe)) continue;
                var place = Vector3.Transform(puff.Place, placed.World);
                if (!IsSeen(view, place, 6, 9)) continue;
                // Two pots don't boil in step, and no two clouds of a land under fog look alike.
                var age = view.Time + 20 + 90 * Noise.At((int)place.X + 61 * (int)place.Z, (int)place.Y);
                var source = new Source(null, place, age, view, scale * puff.Size, model.Object.WorldRotation,
                    new Vector4(1, 1, 1, model.opacity));
                for (var kind = 0; kind < recipe.Particles.Count; kind++) Show(source, recipe.Particles[kind], kind, sprites);
            }
        }
    }

    /// <param name="down">How far its particles come down, and to the left and forwards.</param>
    /// <param name="up">The same the other way.</param>
    static bool IsSeen(View view, Vector3 place, float down, float up) =>
        place.Y >= view.Eye.lowest && view.Sees(Matrix4x4.Identity, place - new Vector3(down), place + new Vector3(up));

    static void Show(in Source source, ParticleKind kind, int seed, SpriteBatch sprites)
    {
        int first = 0, last = kind.Count - 1;
        var now = source.Age - (Tiles.AreSmall ? Pause(source, kind) : 0);
        if (kind.Rate > 0)
        {
            first = Math.Max(0, (int)((now - kind.Life.Y) * kind.Rate));
            last = (int)(MathF.Min(now, source.Moving?.StoppedAt ?? float.MaxValue) * kind.Rate);
        }
        for (var number = first; number <= last; number++)
        {
            var born = kind.After + (kind.Rate > 0 ? number / kind.Rate : kind.Over * number / MathF.Max(1, kind.Count));
            var chance = new ParticleChance(number, seed);
            var life = chance.Between(kind.Life);
            var age = now - born;
            if (age < 0 || age >= life) continue;
            Show(source, source.Moving?.PlaceAt(born) ?? source.Place, kind, ref chance, age, age / life, sprites);
        }
    }

    /// <summary>
    /// For how long these clouds have rested. The slowest move on one strip of the land after the other: otherwise a processor
    /// would have to paint all of a land under fog at once.
    /// </summary>
    static float Pause(in Source source, ParticleKind kind)
    {
        var now = source.View.Time;
        if (!kind.HardlyMoves) return source.View.MayLeap && kind.Leap > 0 ? now % kind.Leap : 0;
        const float PartOfLife = 1 / 30f, Strip = 12;
        const int Strips = 6;
        var turns = now / (kind.Life.X * PartOfLife) + MathF.Floor(source.Place.X / Strip) / Strips;
        return (turns - MathF.Floor(turns)) * kind.Life.X * PartOfLife;
    }

    /// <summary>
    /// A beam begins at its place and turns round it; by day hardly anybody sees it. A processor paints it anew in small leaps, but then
    /// all of it: tiles on which it stood at different angles would show their edges in the sky.
    /// </summary>
    static void ShowBeam(Effect effect, ParticleKind kind, Daylight daylight, SpriteBatch sprites)
    {
        const float Leap = 1; // degrees
        var scale = Scale * effect.size;
        var sway = kind.Sway * MathF.Sin(effect.age * .35f);
        var angle = (kind.Turn + (Tiles.AreSmall ? MathF.Round(sway / Leap) * Leap : sway)) * MathF.PI / 180;
        var turn = effect.Object.WorldRotation;
        var way = Vector3.Transform(new Vector3(-MathF.Sin(angle), MathF.Cos(angle), 0), turn);
        angle = MathF.Atan2(-way.X, way.Y);
        var (width, length) = (kind.Size.X * scale, kind.Size.X * kind.Long * scale);
        var place = effect.Position + Vector3.Transform(kind.At, turn) * scale + way * (length / 2);
        sprites.Add(kind.Shape, place, width, length,
            new Vector4(kind.Colours[0], kind.Alpha * effect.tint.A * daylight.Darkness), kind.IsLight, angle + MathF.PI);
    }

    static void Show(in Source source, Vector3 from, ParticleKind kind, ref ParticleChance chance, float age, float part, SpriteBatch sprites)
    {
        var (scale, turn, tint) = (source.Scale, source.Turn, source.Tint);
        var way = Vector3.Normalize(Vector3.Lerp(Vector3.Normalize(kind.Way), chance.Direction(), kind.Spread) + new Vector3(1e-5f));
        var speed = way * chance.Between(kind.Speed);
        var path = kind.Drag > 0 ? (1 - MathF.Exp(-kind.Drag * age)) / kind.Drag : age;
        var start = kind.At + kind.Box * chance.Direction() * .5f;
        var place = from + Vector3.Transform(start + speed * path, turn) * scale;
        place.Y -= kind.Fall * age * age / 2 * scale;
        var size = (kind.Size.X + (kind.Size.Y - kind.Size.X) * part) * scale;
        var colour = ColourAt(kind, part) * new Vector3(tint.X, tint.Y, tint.Z);
        // In quickly, out slowly. What lies on the ground for long is there at once all the same.
        var begun = MathF.Min(1, kind.IsFlat ? MathF.Max(part * 10, age * 8) : part * 10);
        var shown = new Vector4(colour, kind.Alpha * tint.W * begun * (1 - part * part));
        if (kind.IsFlat)
        {
            if (kind.LiesOnRoad && place.Y is > Road and < Road + Reach) place.Y = Road;
            sprites.AddFlat(kind.Shape, place, size, shown, kind.IsLight);
            return;
        }
        if (kind.Long > 1 && speed != default)
        {
            var flight = Vector3.Transform(speed, turn) - new Vector3(0, kind.Fall * age, 0);
            if (flight.LengthSquared() < 1e-6f) return;
            var half = Vector3.Normalize(flight) * (size * kind.Long / 2);
            sprites.AddStrip(kind.Shape, place - half, place + half, size, shown, kind.IsLight);
            return;
        }
        var angle = kind.IsUpright ? 0 : chance.Next() * MathF.Tau + kind.Spin * age * MathF.PI / 180;
        sprites.Add(kind.Shape, place, size, size * (kind.IsUpright ? kind.Long : 1), shown, kind.IsLight, angle);
    }

    static Vector3 ColourAt(ParticleKind kind, float part)
    {
        var at = part * (kind.Colours.Length - 1);
        var index = (int)at;
        return index + 1 >= kind.Colours.Length ? kind.Colours[^1] : Vector3.Lerp(kind.Colours[index], kind.Colours[index + 1], at - index);
    }

    /// <summary>The same numbers for the same particle in each frame.</summary>
    struct ParticleChance(int number, int seed)
    {
        int drawn;

        public float Next() => Noise.At(number * 17 + ++drawn, seed * 131 + drawn * 7);
        public float Between(Vector2 range) => range.X + (range.Y - range.X) * Next();
        public Vector3 Direction() => new(Next() * 2 - 1, Next() * 2 - 1, Next() * 2 - 1);
    }
}
