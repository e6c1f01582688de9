namespace Lamplight.Game.World;

// Who roams the country uninvited: bands of night raiders that every week fills up again, and the armies of the tribes on patrol.
public sealed partial class WorldScenceManager
{
    const int KindsInABand = 3, LeastOfAKind = 10, MoreFartherOut = 25;
    const float Prowls = .03f, Patrols = .08f, Stray = 14, Arrived = 3;

    /// <summary>
    /// How many bands each ring has after a week: near the lamp, farther out, and beyond. With more of
    /// them nobody would see the country.
    /// </summary>
    static readonly int[] Bands = [6, 8, 10];

    /// <summary>0 near the lamp, 1 farther out, 2 beyond.</summary>
    public int RingOf(Vector3 place) => Vector3.Distance(place, Home) is var distance && distance < nearDis ? 0 : distance < midDis ? 1 : 2;

    void FlashWorldMon()
    {
        foreach (var beaten in worldMonArymyUnitList.FindAll(band => band.data.GetActorNum() == 0)) DelOneMon(beaten); // whose victor has fallen, too
        var free = areaList.Select(cell => GetAreaPos(cell.Row, cell.Line)).ToLookup(RingOf);
        for (var ring = 0; ring < Bands.Length; ring++)
        {
            var missing = Bands[ring] - worldMonArmyDataList.Count(band => RingOf(band.pos) == ring);
            // One after another, so that those who come together leave each other room, too.
            foreach (var place in free[ring].Where(HasRoomForBand).Take(Math.Max(0, missing))) CreateMonDataAndMon(place, ring);
        }
    }

    /// <summary>Whoever stands in another's way can't be told apart from above. Some are still on their way to their den.</summary>
    bool HasRoomForBand(Vector3 place) =>
        worldMonArmyDataList.TrueForAll(band => Vector3.Distance(band.pos, place) > BetweenPosts && Vector3.Distance(DenOf(band), place) > BetweenPosts)
            && Places.TrueForAll(post => Vector3.Distance(post.Position, place) > BetweenPosts);

    Vector3 DenOf(WorldMonArmyData band) => GetAreaPos(band.rowIndex, band.lineIndex);

    public void CreateMonDataAndMon(Vector3 pos, int lv) =>
        InsertOneMon(NewBand(new WorldMonArmyData { lv = lv, pos = pos }, GameInfo.Instance.worldMonIDList));

    internal WorldMonArmyData NewTribeArmy(Tribe tribe, Vector3 pos)
    {
        var known = GameInfo.Instance.monsterDefData.Keys;
        var kinds = known.Where(id => id >= 550 + 10 * tribe.ID && id < 560 + 10 * tribe.ID).ToList();
        if (kinds.Count == 0) kinds.Add(600 + 20 * tribe.ID);
        Chance.Shuffle(kinds);
        return NewBand(new WorldMonArmyData { belong = tribe.ID, lv = Math.Min(tribe.data.military / 2, 2), pos = pos },
            [.. kinds.Take(KindsInABand)]);
    }

    WorldMonArmyData NewBand(WorldMonArmyData band, List<int> kinds)
    {
        var members = new Dictionary<int, int>();
        for (var i = 0; i < KindsInABand; i++)
            members.Change(Chance.Pick(kinds), Chance.Range(1, 9) + band.lv * MoreFartherOut + LeastOfAKind);
        band.SetMonDic(members);
        (band.rowIndex, band.lineIndex) = CellAt(band.pos);
        return band;
    }

    /// <summary>Raiders prowl round the place where they appeared, tribes walk from one of their outposts to the next.</summary>
    void MoveStrangers()
    {
        foreach (var band in worldMonArymyUnitList) Lead(band, Prowls, () => DenFor(band.data) + Chance.OnSphere() * Stray);
        foreach (var army in worldTribeArymyUnitList) Lead(army, Patrols, () => NextPost(army));
    }

    /// <summary>The place round which they prowl. When somebody settles beside it, or others prowl there, too, they look for another.</summary>
    Vector3 DenFor(WorldMonArmyData band)
    {
        var den = DenOf(band);
        if (!Places.Exists(post => Vector3.Distance(post.Position, den) < BetweenPosts)
            && !worldMonArmyDataList.Exists(other => other != band && Vector3.Distance(DenOf(other), den) < BetweenPosts)) return den;
        var others = areaList.Where(cell => HasRoomForBand(GetAreaPos(cell.Row, cell.Line))).ToList();
        if (others.Count == 0) return den;
        (band.rowIndex, band.lineIndex) = others.MinBy(cell => Vector3.Distance(GetAreaPos(cell.Row, cell.Line), band.pos));
        return DenOf(band);
    }

    Vector3 NextPost(WorldMonArymyUnit army)
    {
        var posts = tribeStrongpointUnitList.FindAll(post => post.data.belong == army.data.belong);
        return posts.Count == 0 ? army.Position : Chance.Pick(posts).Position + Chance.OnSphere() * Stray;
    }

    void Lead(WorldMonArymyUnit band, float speed, Func<Vector3> next)
    {
        if (worldArmyList.Exists(army => army.IsFighting && Vector3.Distance(army.Position, band.Position) < gridWight)) return;
        if (SoughtAt(band) is { } square) band.Heading = square with { Y = band.Position.Y };
        else if (band.Heading is not { } target || Vector3.Distance(target, band.Position) < Arrived)
            band.Heading = next() with { Y = band.Position.Y };
        var way = band.Heading.Value - band.Position;
        if (way.Length() > speed) band.Position = band.data.pos = band.Position + Vector3.Normalize(way) * speed;
    }

    /// <summary>
    /// Enemies stay where an army is sent against them: it may march for a quarter of an hour, and shall not find the place empty. Whoever
    /// only comes home means none of those who pass there.
    /// </summary>
    Vector3? SoughtAt(WorldMonArymyUnit band)
    {
        const float near = 8; // who was at the edge of that square may have left it while the army was given its name
        return !band.IsHostile ? null : worldArmyList.Find(army =>
            army is { Target: { } square, IsExpected: false } && Vector3.Distance(square, band.Position) < near)?.Target;
    }
}
