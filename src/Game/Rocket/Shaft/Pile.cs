namespace Lamplight.Game.Rocket;

/// <summary>Where a boulder comes to lie when nothing holds it: it falls, slides off whatever is in its way, and stops in a hollow.</summary>
static class Pile
{
    public const float Step = .1f;
    const float Apart = 2.9f;
    const float Away = .01f;
    const float Lowest = Shaft.Floor + 1.5f;

    /// <summary>Steps; less is a boulder that only sits a little better.</summary>
    public const int WorthAFall = 12;

    /// <summary>Straight down first, then down and aside.</summary>
    static readonly Vector3[] Ways = [new(0, -Step, 0), new(-Step, -Step, 0), new(Step, -Step, 0)];

    /// <summary>Each place on its way, beginning where it lies.</summary>
    public static List<Vector3> WayDown(StoneInRockCave stone, IEnumerable<StoneInRockCave> all)
    {
        var others = all.Where(other => other != stone && MathF.Abs(other.Place.X - stone.Place.X) < 3 * Apart).Select(other => other.Place).ToList();
        List<Vector3> way = [stone.Place];
        while (Array.FindIndex(Ways, step => IsFree(way[^1], way[^1] + step, others)) is >= 0 and var free) way.Add(way[^1] + Ways[free]);
        return way;
    }

    /// <summary>Nothing is there, or at least it clearly comes away from what it touches already.</summary>
    static bool IsFree(Vector3 from, Vector3 to, List<Vector3> others)
    {
        if (to.Y < Lowest || to.X < MathF.Min(Shaft.Left, from.X) || to.X > MathF.Max(Shaft.Right, from.X)) return false;
        foreach (var other in others)
            if (Gap(to, other) is var gap && gap < Apart && gap < Gap(from, other) + Away) return false;
        return true;
    }

    static float Gap(Vector3 a, Vector3 b) => new Vector2(a.X - b.X, a.Y - b.Y).Length();
}
