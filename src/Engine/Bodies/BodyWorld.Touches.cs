namespace Lamplight.Engine.Bodies;

/// <summary>Who begins and who ceases to touch whom.</summary>
public sealed partial class BodyWorld
{
    readonly List<(Collider, Collider)> begun = [], ended = [];

    void ReportTouches(Stage stage)
    {
        FindEnded();
        FindBegun();
        foreach (var (a, b) in ended) Tell(stage, a, b, (ear, other) => ear.TouchEnds(other));
        foreach (var (a, b) in begun) Tell(stage, a, b, (ear, other) => ear.TouchBegins(other));
        ended.Clear();
        begun.Clear();
    }

    void FindEnded()
    {
        foreach (var collider in colliders)
            foreach (var other in collider.Touching)
                if (collider.Number < other.Number && (collider.HasChanged || other.HasChanged)
                    && !collider.Shape.Meets(other.Shape, TouchGap)) ended.Add((collider, other));
        foreach (var (a, b) in ended)
        {
            a.Touching.Remove(b);
            b.Touching.Remove(a);
        }
    }

    /// <summary>What the search reads of a shape, close together in memory.</summary>
    readonly record struct Extent(float Left, float Right, float Bottom, float Top, uint Layer, uint Meets, bool HasChanged, bool IsHeard);

    Extent[] extents = [];

    /// <summary>Looks round everybody who wants to hear of touches; where nothing has changed, nothing begins.</summary>
    void FindBegun()
    {
        if (extents.Length < colliders.Count) extents = new Extent[2 * colliders.Count];
        var all = extents.AsSpan(0, colliders.Count);
        for (var i = 0; i < all.Length; i++) all[i] = Measure(colliders[i]);
        for (var i = 0; i < all.Length; i++)
        {
            if (!all[i].IsHeard) continue;
            ref readonly var a = ref all[i];
            for (var j = 0; j < all.Length; j++)
            {
                ref readonly var b = ref all[j];
                if (a.Left > b.Right || b.Left > a.Right || a.Bottom > b.Top || b.Bottom > a.Top) continue;
                // Of two that both listen, the older one has found the other already.
                if ((a.HasChanged || b.HasChanged) && (a.Meets & b.Layer) != 0 && (j > i || !b.IsHeard)) Compare(colliders[Math.Min(i, j)], colliders[Math.Max(i, j)]);
            }
        }
        foreach (var collider in colliders) collider.HasChanged = false;
    }

    Extent Measure(Collider collider)
    {
        ref readonly var shape = ref collider.Shape;
        return new Extent(shape.Min.X, shape.Max.X + TouchGap, shape.Min.Y, shape.Max.Y + TouchGap,
            1u << collider.Layer, meets[collider.Layer], collider.HasChanged, collider.IsHeard);
    }

    void Compare(Collider a, Collider b)
    {
        if (!CanTouch(a, b) || a.Touching.Contains(b) || !a.Shape.Meets(b.Shape, Gap(a, b))) return;
        a.Touching.Add(b);
        b.Touching.Add(a);
        begun.Add((a, b));
    }

    /// <summary>Solid things rest a hair's breadth apart.</summary>
    static float Gap(Collider a, Collider b) => a.isTrigger || b.isTrigger ? 0 : TouchGap / 2;

    static bool CanTouch(Collider a, Collider b) =>
        (a.isTrigger || b.isTrigger || a.Body != null || b.Body != null)
        && a.Object != b.Object && (a.Body == null || a.Body != b.Body);

    static void Tell(Stage stage, Collider a, Collider b, Action<ITouched, Collider> call)
    {
        TellOne(a, b);
        TellOne(b, a);

        void TellOne(Collider mine, Collider other)
        {
            Ask(mine.Object);
            if (mine.Body is { } body && body.Object != mine.Object) Ask(body.Object);

            void Ask(SceneObject thing)
            {
                foreach (var script in thing.Scripts.ToArray())
                {
                    if (script is not ITouched ear || !mine.Exists() || !other.Exists()) continue;
                    try { call(ear, other); }
                    catch (Exception exception) { stage.Log.Fault($"{thing.Path} ({script.GetType().Name}), touch", exception); }
                }
            }
        }
    }
}
