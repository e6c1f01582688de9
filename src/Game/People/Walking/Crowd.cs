namespace Lamplight.Game.People;

/// <summary>
/// Who stands where, or is about to: nobody takes a place that somebody else has taken. Places are looked up by cells,
/// so that hundreds may ask at once.
/// </summary>
public sealed class Crowd : Manager<Crowd>
{
    /// <summary>As wide as shoulders; places in a queue lie a little further apart.</summary>
    public const float ElbowRoom = 1.1f;
    /// <summary>The viewer looks from the front: who stands behind another has to stand well behind.</summary>
    const float Depth = 2;
    const int MostTries = 1000;

    readonly Dictionary<ActorPathAI, Vector3> places = [];
    (Vector3 Wanted, float Apart, int Try, int Frame) lastFound;
    readonly Dictionary<(int, int, int), List<ActorPathAI>> cells = [];

    /// <summary>The crowd of this stage, which gathers when the first person sets out.</summary>
    public static Crowd Here => InstanceOrNull ?? new SceneObject("crowd", stage: Stage.Current).Add<Crowd>();

    /// <summary>The free place nearest to the wanted one; from now on it belongs to this walker.</summary>
    /// <param name="isKept">It has been kept for this walker, whoever stands in the way.</param>
    public Vector3 Take(ActorPathAI walker, Vector3 wanted, bool isKept = false)
    {
        Forget(walker);
        var place = isKept ? wanted : Find(wanted);
        places[walker] = place;
        At(CellOf(place)).Add(walker);
        return place;
    }

    public void Forget(ActorPathAI walker)
    {
        if (places.Remove(walker, out var place)) cells[CellOf(place)].Remove(walker);
    }

    /// <summary>Where a room is full, people move closer together.</summary>
    Vector3 Find(Vector3 wanted) =>
        IsFree(wanted, ElbowRoom) ? wanted : Search(wanted, ElbowRoom) ?? Search(wanted, ElbowRoom / 2) ?? wanted;

    /// <summary>
    /// Looks along a spiral that is wider than deep, as rooms are. Many who want the same place at once go on where the
    /// last one found its own.
    /// </summary>
    Vector3? Search(Vector3 wanted, float apart)
    {
        var isSameCrowd = lastFound.Frame == Clock.Frame && lastFound.Apart == apart && Vector3.DistanceSquared(lastFound.Wanted, wanted) < 0.01f;
        for (var i = isSameCrowd ? lastFound.Try : 1; i <= MostTries; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var reach = apart * 0.6f * MathF.Sqrt(i);
            var place = wanted + new Vector3(cos * reach * 1.4f, 0, sin * reach);
            if (!IsFree(place, apart) || !Stage.WalkMap.IsOpen(place)) continue;
            lastFound = (wanted, apart, i, Clock.Frame);
            return place;
        }
        return null;
    }

    bool IsFree(Vector3 place, float apart)
    {
        var (x, y, z) = CellOf(place);
        for (var i = x - 1; i <= x + 1; i++)
            for (var j = z - 1; j <= z + 1; j++)
                if (cells.TryGetValue((i, y, j), out var there) && IsTaken(there, place, apart)) return false;
        return true;
    }

    bool IsTaken(List<ActorPathAI> there, Vector3 place, float apart)
    {
        foreach (var other in there)
            if (Apart(places[other], place) < apart) return true;
        return false;
    }

    /// <summary>How far apart two people look.</summary>
    public static float Apart(Vector3 a, Vector3 b) => ((a - b) / new Vector3(1, 1, Depth)).Length();

    List<ActorPathAI> At((int, int, int) cell) => cells.TryGetValue(cell, out var there) ? there : cells[cell] = [];

    /// <summary>Heights within a storey count as one.</summary>
    static (int, int, int) CellOf(Vector3 place) =>
        ((int)MathF.Floor(place.X / ElbowRoom), (int)MathF.Round(place.Y / 3.25f), (int)MathF.Floor(place.Z / (ElbowRoom * Depth)));
}
