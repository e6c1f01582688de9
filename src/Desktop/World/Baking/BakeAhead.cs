using Lamplight.Desktop.World.Models;

namespace Lamplight.Desktop.World.Baking;

/// <summary>
/// Bakes the light of a scene to come while the player still reads and chooses, on half of the cores. What is done by then
/// lies in the cache.
/// </summary>
sealed class BakeAhead(ModelText text, BakeCache cache)
{
    volatile bool isOver;

    public void Begin(IReadOnlyCollection<string> models) =>
        new Thread(() => Work(models)) { Name = "light ahead", IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();

    /// <summary>The scene is needed now, with all cores.</summary>
    public void End() => isOver = true;

    void Work(IReadOnlyCollection<string> models)
    {
        var cores = Math.Max(1, Environment.ProcessorCount / 2);
        foreach (var name in models.Where(text.Has))
        {
            if (isOver) return;
            try
            {
                var plan = new BakePlan(ShapeBuilder.Build(text, name));
                if (!cache.Has(plan)) cache.Keep(plan, Baker.Bake(plan, cores));
            }
            catch (FormatException) { } // told when somebody needs the model
        }
    }
}
