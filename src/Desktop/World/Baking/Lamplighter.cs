using System.Collections.Concurrent;
using Lamplight.Desktop.World.Models;

namespace Lamplight.Desktop.World.Baking;

/// <summary>
/// Gives each model its light. What was lit before lies in the cache. All else takes seconds, so for a player who waits it is
/// first lit coarsely, and in the background finely for the next start. There a scene to come is lit, too, while the player still
/// reads and chooses.
/// </summary>
/// <param name="isHurried">Somebody waits for the picture.</param>
sealed class Lamplighter(ModelText text, BakeCache cache, bool isHurried)
{
    readonly BlockingCollection<string> coarse = [];
    volatile bool isAside;

    /// <summary>The light of this model, now.</summary>
    public BakedLight LightOf(string name, BakePlan plan)
    {
        if (cache.Find(plan) is { } known) return known;
        if (isHurried)
        {
            coarse.Add(name);
            return Baker.Bake(plan, fineness: Fineness.Coarse);
        }
        var light = Baker.Bake(plan);
        cache.Keep(plan, light);
        return light;
    }

    /// <summary>Begins with the models of a scene to come; whatever else was lit coarsely follows.</summary>
    public void Begin(IReadOnlyCollection<string> models) =>
        new Thread(() => Work(models)) { Name = "lamplighter", IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();

    /// <summary>While the player waits for a scene, the work for later ones is content with one core.</summary>
    public bool StandsAside { set => isAside = value; }

    void Work(IReadOnlyCollection<string> models)
    {
        foreach (var name in models.Where(text.Has)) Light(name, isAside ? 1 : Math.Max(1, Environment.ProcessorCount / 2));
        foreach (var name in coarse.GetConsumingEnumerable()) Light(name, cores: 1);
    }

    void Light(string name, int cores)
    {
        try
        {
            var plan = new BakePlan(ShapeBuilder.Build(text, name));
            if (!cache.Has(plan)) cache.Keep(plan, Baker.Bake(plan, cores));
        }
        catch (FormatException) { } // told when somebody needs the model
    }
}
