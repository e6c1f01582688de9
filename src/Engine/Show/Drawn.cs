namespace Lamplight.Engine.Show;

/// <summary>Something that can be seen. The stage keeps a list of those that are shown, so that a frame finds them at once.</summary>
public abstract class Drawn : Script
{
    internal int placeInList = -1;

    protected override void OnEnable() => Stage.Shown.Add(this);
    protected override void OnDisable() => Stage.Shown.Remove(this);
}

/// <summary>All visible things of a stage, by their kind and in no order.</summary>
public sealed class ShownThings
{
    readonly Dictionary<Type, List<Drawn>> kinds = [];
    readonly List<Drawn> eyes;

    public ShownThings() => eyes = ListOf(typeof(Eye));

    public IReadOnlyList<Drawn> Of<T>() where T : Drawn => ListOf(typeof(T));

    /// <summary>The eye through which the player looks: the highest of those that fill the screen.</summary>
    public Eye? MainEye
    {
        get
        {
            Eye? best = null;
            foreach (var thing in eyes)
                if (thing is Eye { IsInset: false } eye && (best == null || eye.depth > best.depth)) best = eye;
            return best;
        }
    }

    internal void Add(Drawn thing)
    {
        var list = ListOf(thing.GetType());
        thing.placeInList = list.Count;
        list.Add(thing);
    }

    /// <summary>The last one takes the place of the one that goes.</summary>
    internal void Remove(Drawn thing)
    {
        if (thing.placeInList < 0) return;
        var list = ListOf(thing.GetType());
        var last = list[^1];
        list[thing.placeInList] = last;
        last.placeInList = thing.placeInList;
        list.RemoveAt(list.Count - 1);
        thing.placeInList = -1;
    }

    List<Drawn> ListOf(Type kind)
    {
        if (!kinds.TryGetValue(kind, out var list)) kinds[kind] = list = [];
        return list;
    }
}
