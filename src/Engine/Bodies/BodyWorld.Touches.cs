namespace Lamplight.Engine.Bodies;

/// <summary>Who begins and who ceases to touch whom.</summary>
public sealed partial class BodyWorld
{
    readonly List<(Collider, Collider)> begun = [], ended = [];
    readonly List<Collider> sorted = [];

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
                if (collider.Number < other.Number && !collider.Shape.Meets(other.Shape, TouchGap)) ended.Add((collider, other));
        foreach (var (a, b) in ended)
        {
            a.Touching.Remove(b);
            b.Touching.Remove(a);
        }
    }

    /// <summary>Walks the shapes from left to right, so that only neighbours are compared.</summary>
    void FindBegun()
    {
        sorted.Clear();
        sorted.AddRange(colliders);
        sorted.Sort((a, b) => a.Shape.Min.X.CompareTo(b.Shape.Min.X));
        for (var i = 0; i < sorted.Count; i++)
        {
            var a = sorted[i];
            var end = a.Shape.Max.X + TouchGap;
            for (var j = i + 1; j < sorted.Count && sorted[j].Shape.Min.X <= end; j++)
            {
                var b = sorted[j];
                if (!CanTouch(a, b) || !a.Shape.Meets(b.Shape, Gap(a, b)) || a.Touching.Contains(b)) continue;
                a.Touching.Add(b);
                b.Touching.Add(a);
                begun.Add((a, b));
            }
        }
    }

    /// <summary>Solid things rest a hair's breadth apart.</summary>
    static float Gap(Collider a, Collider b) => a.isTrigger || b.isTrigger ? 0 : TouchGap / 2;

    bool CanTouch(Collider a, Collider b) =>
        (a.isTrigger || b.isTrigger || a.Body != null || b.Body != null)
        && (meets[a.Layer] & 1u << b.Layer) != 0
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
