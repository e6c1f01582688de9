using System.Collections;

namespace Lamplight.Game.Flow;

/// <summary>What deeds mean to somebody who listens: a row for each thing that he counts, teaches or writes down.</summary>
public sealed class DeedTable<T> : IEnumerable
{
    readonly Dictionary<Deed, List<(Predicate<int> Fits, T Meaning)>> rows = [];

    public void Add(Deed deed, T meaning) => Add(deed, meaning, _ => true);

    public void Add(Deed deed, T meaning, int about) => Add(deed, meaning, it => it == about);

    public void Add(Deed deed, T meaning, Predicate<int> about)
    {
        if (!rows.TryGetValue(deed, out var known)) rows[deed] = known = [];
        known.Add((about, meaning));
    }

    public IEnumerable<T> Read(Deed deed, int about = 0) =>
        rows.TryGetValue(deed, out var known) ? known.Where(row => row.Fits(about)).Select(row => row.Meaning) : [];

    public IEnumerator GetEnumerator() => rows.GetEnumerator();
}
