namespace Lamplight.Game.Combat;

/// <summary>Somebody whom a blow, a shot or a burst has met, and the point where.</summary>
public readonly record struct Met<T>(T Who, Vector3 At)
{
    public static implicit operator T(Met<T> met) => met.Who;
}

/// <summary>
/// The one rule for hits: whoever is in reach is met once, the nearest first, however many colliders he has. Whoever is gone
/// before his turn comes is left out. Asking makes no garbage.
/// <code>foreach (Monster monster in Reach.Ball&lt;Monster&gt;(Stage, Position, 5, Reach.Monsters)) monster.OnHurt(10);</code>
/// </summary>
public static class Reach
{
    /// <summary>Layers to search.</summary>
    public const int Monsters = 1 << Layers.monLayer, People = 1 << Layers.actorLayer, Shots = 1 << Layers.bulletLay, Solid = 1 << Layers.ground,
        Bodies = 1 << Layers.deathLayer;

    public static Reached<T> Ball<T>(Stage stage, Vector3 middle, float radius, int layers) where T : Script
    {
        var found = Finds.Take();
        stage.Bodies.InBall(middle, radius, layers, found.Colliders);
        return found.Sort<T>(middle);
    }

    /// <summary>An upright box, given by its middle and half its size.</summary>
    public static Reached<T> Box<T>(Stage stage, Vector3 middle, Vector3 half, int layers) where T : Script
    {
        var found = Finds.Take();
        stage.Bodies.InBox(middle, half, layers, found.Colliders);
        return found.Sort<T>(middle);
    }

    /// <summary>Everybody on a straight way, in the order in which a shot comes to them.</summary>
    public static Reached<T> Line<T>(Stage stage, Vector3 from, Vector3 to, int layers) where T : Script
    {
        var found = Finds.Take();
        var way = to - from;
        if (way != Vector3.Zero) stage.Bodies.RayAll(from, way, way.Length(), layers, found.Hits);
        return found.Sort<T>(from);
    }
}

/// <summary>Those in reach, to be gone through once.</summary>
public readonly struct Reached<T> where T : Script
{
    readonly Finds found;

    internal Reached(Finds found) => this.found = found;

    public Enumerator GetEnumerator() => new(found);

    public struct Enumerator : IDisposable
    {
        readonly Finds found;
        int next;

        internal Enumerator(Finds found) => this.found = found;

        public Met<T> Current { get; private set; }

        public bool MoveNext()
        {
            while (next < found.Sorted.Count)
            {
                var (_, _, who, at) = found.Sorted[next++];
                if (!who.Exists()) continue;
                Current = new Met<T>((T)who, at);
                return true;
            }
            return false;
        }

        public readonly void Dispose() => found.GiveBack();
    }
}

/// <summary>What one question has found. Lists are used again; a hit may ask the next question while this one is gone through.</summary>
sealed class Finds
{
    [ThreadStatic] static Stack<Finds>? idle;

    public readonly List<Collider> Colliders = [];
    public readonly List<Hit> Hits = [];
    public readonly List<(float Distance, int Number, Script Who, Vector3 At)> Sorted = [];
    readonly HashSet<Script> known = [];

    public static Finds Take() => (idle ??= new()).TryPop(out var found) ? found : new Finds();

    public void GiveBack()
    {
        Sorted.Clear();
        (idle ??= new()).Push(this);
    }

    public Reached<T> Sort<T>(Vector3 from) where T : Script
    {
        foreach (var collider in Colliders)
            if (collider.Object.GetAbove<T>() is { } who && known.Add(who)) Add(Vector3.DistanceSquared(who.Position, from), who, who.Position);
        Hits.Sort(Nearer);
        foreach (var hit in Hits)
            if (hit.Object.GetAbove<T>() is { } who && known.Add(who)) Add(hit.Distance, who, hit.Point);
        Sorted.Sort(First);
        Colliders.Clear();
        Hits.Clear();
        known.Clear();
        return new Reached<T>(this);
    }

    static readonly Comparison<Hit> Nearer = (a, b) => a.Distance.CompareTo(b.Distance);

    /// <summary>Equally near ones keep the order in which they were made.</summary>
    static readonly Comparison<(float Distance, int Number, Script, Vector3)> First =
        (a, b) => a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : a.Number.CompareTo(b.Number);

    void Add(float distance, Script who, Vector3 at) => Sorted.Add((distance, Sorted.Count, who, at));
}
