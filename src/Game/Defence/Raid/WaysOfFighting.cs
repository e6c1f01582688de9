namespace Lamplight.Game.Defence;

/// <summary>What fired in which wave of a raid. Some missions ask for the same from the first wave to the last.</summary>
public sealed class WaysOfFighting
{
    /// <summary>The player's own orders; every other way is a kind of gun.</summary>
    public const int ByHand = -1;

    public const int Missiles = 2, Canisters = 5, Mines = 6, Drones = 9;

    static readonly int[] OtherCanisters = [15, 17, 18];

    readonly Dictionary<int, HashSet<int>> waves = [];

    public void Note(int way, int wave)
    {
        if (wave < 0) return;
        if (OtherCanisters.Contains(way)) way = Canisters;
        if (!waves.TryGetValue(way, out var known)) waves[way] = known = [];
        known.Add(wave);
    }

    /// <summary>Whatever fired in each of so many waves.</summary>
    public IEnumerable<int> In(int count) => waves.Where(way => way.Value.Count == count).Select(way => way.Key);

    public void Clear() => waves.Clear();
}
