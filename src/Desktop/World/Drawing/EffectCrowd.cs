using System.Numerics;
using Lamplight.Engine.Show;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>
/// Keeps a battle readable, and quick to draw: as soon as there is too much to show, one larger effect stands for all of
/// its kind that are close together. Nothing is left out before everything near it has been merged.
/// </summary>
public sealed class EffectCrowd
{
    /// <summary>Sprites from which on more is merged, and below which less is again.</summary>
    const int Many = 3000, Few = 2200;
    const float Largest = 1.8f;
    /// <summary>Only bursts that began together look alike.</summary>
    const float SameMoment = .12f;
    /// <summary>How far apart effects may be that merge, from step to step.</summary>
    static readonly float[] Reaches = [0, .8f, 1.2f, 1.8f, 2.7f, 4];

    readonly record struct Spot(EffectRecipe Recipe, int X, int Y, int Z, int Moment);

    readonly List<(Effect Effect, EffectRecipe Recipe, Vector3 Place)> seen = [];
    readonly Dictionary<Spot, (int First, int Count)> spots = [];
    int step;

    public void Begin() => seen.Clear();

    public void Add(Effect effect, EffectRecipe recipe, Vector3 place) => seen.Add((effect, recipe, place));

    /// <summary>What is left to draw, and by how much larger than alone.</summary>
    public IEnumerable<(Effect Effect, EffectRecipe Recipe, Vector3 Place, float Size)> Merged(float now)
    {
        while (step > 0 && Merge(step - 1, now) < Few) step--;
        while (Merge(step, now) > Many && step < Reaches.Length - 1) step++;
        foreach (var (first, count) in spots.Values)
        {
            var (effect, recipe, place) = seen[first];
            yield return (effect, recipe, place, MathF.Min(Largest, MathF.Cbrt(count)));
        }
    }

    /// <summary>Finds out who stands for whom, and how many sprites that makes.</summary>
    int Merge(int atStep, float now)
    {
        spots.Clear();
        var sprites = 0f;
        for (var i = 0; i < seen.Count; i++)
        {
            var (effect, recipe, place) = seen[i];
            var cell = place / Reaches[atStep];
            var spot = atStep == 0 ? new Spot(recipe, i, 0, 0, 0)
                : new Spot(recipe, (int)MathF.Floor(cell.X), (int)MathF.Floor(cell.Y), (int)MathF.Floor(cell.Z),
                    recipe.IsEndless ? 0 : (int)((now - effect.age) / SameMoment));
            if (!spots.TryGetValue(spot, out var group))
            {
                group = (i, 0);
                sprites += recipe.SpritesAt(effect.age);
            }
            // The one that has been there longest stays, so that flames don't jump from one to the other.
            spots[spot] = (effect.age > seen[group.First].Effect.age ? i : group.First, group.Count + 1);
        }
        return (int)sprites;
    }
}
