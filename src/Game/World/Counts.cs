namespace Lamplight.Game.World;

/// <summary>How many there are of what, as records keep it: a list of ids and one of numbers beside it.</summary>
public static class Counts
{
    /// <summary>A new dictionary in the lists' order; an id that stands there twice is summed.</summary>
    public static Dictionary<int, T> Read<T>(List<int> ids, List<T> numbers) where T : INumber<T>
    {
        var counts = new Dictionary<int, T>(ids.Count);
        for (var i = 0; i < Math.Min(ids.Count, numbers.Count); i++) counts[ids[i]] = counts.GetValueOrDefault(ids[i], T.Zero) + numbers[i];
        return counts;
    }

    /// <summary>Replaces both lists by what the dictionary holds of the wanted things.</summary>
    public static void Write<T>(IEnumerable<KeyValuePair<int, T>> counts, List<int> ids, List<T> numbers, Predicate<T>? isWanted = null)
    {
        var all = counts.Where(thing => isWanted?.Invoke(thing.Value) != false).ToList(); // it may be read from these very lists
        ids.Clear();
        numbers.Clear();
        ids.AddRange(all.Select(thing => thing.Key));
        numbers.AddRange(all.Select(thing => thing.Value));
    }

    /// <summary>Adds or takes away; what reaches nothing is gone, and nothing can't become less.</summary>
    public static void Change<T>(this Dictionary<int, T> counts, int id, T by) where T : INumber<T>
    {
        if (!counts.ContainsKey(id) && by <= T.Zero) return;
        counts[id] = counts.GetValueOrDefault(id, T.Zero) + by;
        if (counts[id] <= T.Zero) counts.Remove(id);
    }

    /// <summary>The same in the record's own lists.</summary>
    public static void Change<T>(List<int> ids, List<T> numbers, int id, T by) where T : INumber<T>
    {
        var place = ids.IndexOf(id);
        if (place < 0)
        {
            if (by <= T.Zero) return;
            ids.Add(id);
            numbers.Add(by);
            return;
        }
        numbers[place] += by;
        if (numbers[place] > T.Zero) return;
        ids.RemoveAt(place);
        numbers.RemoveAt(place);
    }

    /// <summary>Only the whole pieces of each thing.</summary>
    public static Dictionary<int, int> Whole(this IEnumerable<KeyValuePair<int, float>> amounts) =>
        amounts.ToDictionary(thing => thing.Key, thing => (int)thing.Value);
}
