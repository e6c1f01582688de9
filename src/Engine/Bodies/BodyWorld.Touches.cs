/*
 * Finds which pairs of colliders came together or parted since the last search, and tells the
 * scripts on both sides. Each collider keeps its present partners in Touching, always entered on
 * both sides, and the search only looks at pairs of which at least one has HasChanged set.
 * Partings are sought first, because the search for new touches clears that flag. Scripts are
 * called only once both searches are done, partings before beginnings.
 */
using System.Runtime.InteropServices;

namespace Lamplight.Engine.Bodies;

/// <summary>Who begins and who ceases to touch whom.</summary>
public sealed partial class BodyWorld
{
    /// <summary>
    /// The collider with the lower Number comes first in each pair.
    /// </summary>
    readonly List<(Collider, Collider)> begun = [], ended = [];
    /// <summary>
    /// An extent has the same index as its collider, so both lists must grow and shrink together.
    /// </summary>
    readonly List<Extent> extents = [], changed = []; // all in the order of the colliders, and those that have changed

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
        // Both sides list the pair, so the comparison of numbers takes it once. It ends only
        // beyond the full TouchGap, .06, though solid things begin at .03; a body trembling in
        // between doesn't flicker.
        foreach (var collider in colliders)
            foreach (var other in collider.Touching)
                if (collider.Number < other.Number && (collider.HasChanged || other.HasChanged)
                    && !collider.Shape.Meets(other.Shape, TouchGap)) ended.Add((collider, other));
        // Removed only now, since the loop above still walks through Touching.
        foreach (var (a, b) in ended)
        {
            a.Touching.Remove(b);
            b.Touching.Remove(a);
        }
    }

    /// <summary>What the search reads of a shape, close together in memory.</summary>
    readonly record struct Extent(Collider Of, float Left, float Right, float Bottom, float Top, uint Layer, uint Meets, bool IsHeard);

    /// <summary>Looks round everybody who wants to hear of touches. Between two that haven't changed, nothing begins.</summary>
    void FindBegun()
    {
        changed.Clear();
        for (var i = 0; i < colliders.Count; i++)
        {
            if (!colliders[i].HasChanged) continue;
            extents[i] = Measure(colliders[i]);
            changed.Add(extents[i]);
        }
        if (changed.Count == 0) return;
        foreach (ref readonly var one in CollectionsMarshal.AsSpan(extents))
            if (one.IsHeard) FindAround(one, CollectionsMarshal.AsSpan(one.Of.HasChanged ? extents : changed));
        // Not earlier: the flag decides above whether a listener is compared with all or only with
        // the changed.
        foreach (ref readonly var one in CollectionsMarshal.AsSpan(changed)) one.Of.HasChanged = false;
    }

    void FindAround(in Extent one, ReadOnlySpan<Extent> others)
    {
        foreach (ref readonly var other in others)
        {
            // Depth is left to Compare.
            if (one.Left > other.Right || other.Left > one.Right || one.Bottom > other.Top || other.Bottom > one.Top
                || (one.Meets & other.Layer) == 0) continue;
            // Of two that both listen, the older one has found the other already.
            if (other.Of.Number > one.Of.Number) Compare(one.Of, other.Of);
            else if (!other.IsHeard) Compare(other.Of, one.Of);
        }
    }

    Extent Measure(Collider collider)
    {
        ref readonly var shape = ref collider.Shape;
        // Widened on one side only, which suffices for a pair: a right edge at 1 counts as 1.06,
        // so a neighbour starting at 1.05 passes.
        return new Extent(collider, shape.Min.X, shape.Max.X + TouchGap, shape.Min.Y, shape.Max.Y + TouchGap,
            1u << collider.Layer, meets[collider.Layer], collider.IsHeard);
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

    /// <summary>
    /// Two solid colliders without bodies never touch, nor do two of the same body.
    /// </summary>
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
                foreach (var script in thing.Scripts)
                {
                    // Asked anew before each script, as an earlier one may have destroyed either
                    // collider.
                    if (script is not ITouched ear || !mine.Exists() || !other.Exists()) continue;
                    try { call(ear, other); }
                    catch (Exception exception) { stage.Log.Fault($"{thing.Path} ({script.GetType().Name}), touch", exception); }
                }
            }
        }
    }
}
