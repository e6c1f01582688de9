using System.Numerics;
using System.Runtime.CompilerServices;
using Lamplight.Desktop.World.Models;
using Lamplight.Engine;
using Lamplight.Engine.Show;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>
/// Shows effects. Where a particle is follows from the effect's age alone, so nothing has to be simulated; only a
/// moving effect remembers where it has been, so that its smoke stays behind.
/// </summary>
public sealed class EffectPainter(Dictionary<string, EffectRecipe> recipes)
{
    sealed class Memory
    {
        public float StoppedAt = float.MaxValue;
        public readonly List<(float Age, Vector3 Place)> Way = [];
    }

    /// <summary>What particles take from the effect that sends them out.</summary>
    readonly record struct Source(float Age, float Scale, Quaternion Turn, Vector4 Tint);

    const float Scale = Model.ArtScale, Remembered = 4;
    /// <summary>Pixels a metre below which steam over a pot can't be seen.</summary>
    const float FarBelow = 14;

    readonly ConditionalWeakTable<Effect, Memory> memories = [];
    readonly Memory onePlace = new();

    public void Collect(Stage stage, View view, Daylight daylight, SpriteBatch sprites, MovingLights lights)
    {
        foreach (var thing in stage.Shown.Of<Effect>())
        {
            var effect = (Effect)thing;
            if (!recipes.TryGetValue(effect.use, out var recipe)) continue;
            var memory = memories.GetOrCreateValue(effect);
            Remember(memory, effect);
            var place = effect.Position;
            if (!view.Sees(Matrix4x4.Identity, place - new Vector3(8 * effect.size), place + new Vector3(10 * effect.size))) continue;
            foreach (var light in recipe.Lights)
            {
                var left = light.Life > 0 ? Math.Clamp(1 - effect.age / light.Life, 0, 1) : memory.StoppedAt < float.MaxValue ? 0 : 1;
                var flicker = .8f + .2f * Noise.At((int)(effect.age * 20), 7);
                lights.Add(view, place + new Vector3(0, .5f, -.6f), light.Range * Scale * effect.size, light.Colour * light.Colour * (light.Power * left * flicker));
            }
            for (var kind = 0; kind < recipe.Particles.Count; kind++)
                if (!recipe.Particles[kind].IsSteady) Show(SourceOf(effect), memory, recipe.Particles[kind], kind, sprites);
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
                if (!view.Sees(Matrix4x4.Identity, place - new Vector3(6), place + new Vector3(9))) continue;
                onePlace.Way.Clear();
                onePlace.Way.Add((0, place));
                // Two pots don't boil in step.
                var age = view.Time + 20 + 9 * Noise.At((int)place.X, (int)place.Y);
                var source = new Source(age, scale * puff.Size, model.Object.WorldRotation, new Vector4(1, 1, 1, model.opacity));
                for (var kind = 0; kind < recipe.Particles.Count; kind++) Show(source, onePlace, recipe.Particles[kind], kind, sprites);
            }
        }
    }

    static Source SourceOf(Effect effect) =>
        new(effect.age, Scale * effect.size, effect.Object.WorldRotation, new Vector4(effect.tint.R, effect.tint.G, effect.tint.B, effect.tint.A));

    static void Remember(Memory memory, Effect effect)
    {
        if (effect.stopped && memory.StoppedAt == float.MaxValue) memory.StoppedAt = effect.age;
        else if (!effect.stopped) memory.StoppedAt = float.MaxValue;
        var way = memory.Way;
        // Taken from a pool again, it begins anew.
        if (way.Count > 0 && effect.age < way[^1].Age) way.Clear();
        if (way.Count > 0 && way[^1].Place == effect.Position) return;
        way.Add((effect.age, effect.Position));
        if (way.Count > 60 || effect.age - way[0].Age > Remembered) way.RemoveAt(0);
    }

    static Vector3 PlaceAt(Memory memory, float age)
    {
        for (var i = memory.Way.Count - 1; i > 0; i--)
            if (memory.Way[i].Age <= age) return memory.Way[i].Place;
        return memory.Way[0].Place;
    }

    static void Show(in Source source, Memory memory, ParticleKind kind, int seed, SpriteBatch sprites)
    {
        int first = 0, last = kind.Count - 1;
        if (kind.Rate > 0)
        {
            first = Math.Max(0, (int)((source.Age - kind.Life.Y) * kind.Rate));
            last = (int)(MathF.Min(source.Age, memory.StoppedAt) * kind.Rate);
        }
        for (var number = first; number <= last; number++)
        {
            var born = kind.After + (kind.Rate > 0 ? number / kind.Rate : kind.Over * number / MathF.Max(1, kind.Count));
            var chance = new ParticleChance(number, seed);
            var life = chance.Between(kind.Life);
            var age = source.Age - born;
            if (age < 0 || age >= life) continue;
            Show(source, PlaceAt(memory, born), kind, ref chance, age, age / life, sprites);
        }
    }

    /// <summary>A beam begins at its place and turns round it; by day hardly anybody sees it.</summary>
    static void ShowBeam(Effect effect, ParticleKind kind, Daylight daylight, SpriteBatch sprites)
    {
        var scale = Scale * effect.size;
        var angle = (kind.Turn + kind.Sway * MathF.Sin(effect.age * .35f)) * MathF.PI / 180;
        var turn = effect.Object.WorldRotation;
        var way = Vector3.Transform(new Vector3(-MathF.Sin(angle), MathF.Cos(angle), 0), turn);
        angle = MathF.Atan2(-way.X, way.Y);
        var (width, length) = (kind.Size.X * scale, kind.Size.X * kind.Long * scale);
        var place = effect.Position + Vector3.Transform(kind.At, turn) * scale + way * (length / 2);
        sprites.Add(kind.Shape, place, width, length, new Vector4(kind.Colours[0], kind.Alpha * effect.tint.A * daylight.Darkness), kind.IsLight, angle + MathF.PI);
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
        // In quickly, out slowly.
        var shown = new Vector4(colour, kind.Alpha * tint.W * MathF.Min(1, part * 10) * (1 - part * part));
        if (kind.IsFlat)
        {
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
