using System.Numerics;
using Lamplight.Engine.Show;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>
/// Keeps a battle readable: where many effects of one kind stand close together, one larger one stands for them. How close
/// that is follows from how much there was to draw in the last picture; as long as there is little, nothing is merged.
/// </summary>
sealed class EffectCrowd
{
    /// <summary>Sprites in a picture up to which nothing merges, and from which on it merges more each time.</summary>
    const int Few = 2200, Many = 3600;
    const float Widest = 4, Narrowest = .6f, Largest = 1.9f;
    /// <summary>Only bursts that began together look alike.</summary>
    const float SameMoment = .12f;

    readonly record struct Spot(EffectRecipe Recipe, int X, int Y, int Z, int Moment);

    readonly List<(Effect Effect, EffectRecipe Recipe, Vector3 Place)> seen = [];
    readonly Dictionary<Spot, (int First, int Count)> spots = [];
    float cell, now;
    int before;

    public void Begin(int sprites, float time)
    {
        (before, now) = (sprites, time);
        seen.Clear();
    }

    public void Add(Effect effect, EffectRecipe recipe, Vector3 place) => seen.Add((effect, recipe, place));

    /// <summary>What is left to draw, and by how much larger than alone.</summary>
    public IEnumerable<(Effect Effect, EffectRecipe Recipe, Vector3 Place, float Size)> Merged()
    {
        if (cell == 0)
        {
            foreach (var (effect, recipe, place) in seen) yield return (effect, recipe, place, 1);
            yield break;
        }
        spots.Clear();
        for (var i = 0; i < seen.Count; i++)
        {
            var spot = SpotOf(seen[i]);
            var (first, count) = spots.GetValueOrDefault(spot, (i, 0));
            // The one that has been there longest stays, so that flames don't jump from one to the other.
            spots[spot] = (seen[i].Effect.age > seen[first].Effect.age ? i : first, count + 1);
        }
        foreach (var (first, count) in spots.Values)
        {
            var (effect, recipe, place) = seen[first];
            yield return (effect, recipe, place, MathF.Min(Largest, MathF.Cbrt(count)));
        }
    }

    public void End(int sprites)
    {
        var drawn = sprites - before;
        if (drawn > Many) cell = Math.Clamp(cell * 1.25f, Narrowest, Widest);
        else if (drawn < Few) cell = cell < Narrowest * 1.05f ? 0 : cell * .97f;
    }

    Spot SpotOf((Effect Effect, EffectRecipe Recipe, Vector3 Place) one)
    {
        var place = one.Place / cell;
        return new Spot(one.Recipe, (int)MathF.Floor(place.X), (int)MathF.Floor(place.Y), (int)MathF.Floor(place.Z),
            one.Recipe.IsEndless ? 0 : (int)((now - one.Effect.age) / SameMoment));
    }
}
