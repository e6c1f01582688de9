namespace Lamplight.Game.Defence;

// How a wave comes onto the field: in groups from the right edge, the largest ones in formation.
public sealed partial class HomeBattle
{
    const int Large = 5, EnoughToMarch = 25, EnoughForFormation = 31;
    const int Room = 300; // on the field
    const float Edge = 99, DropsFrom = 31.5f;
    /// <summary>A random place across the road.</summary>
    public const float Anywhere = -100;

    static GameInfo Game => GameInfo.Instance;

    /// <summary>So many are on the field that the others wait behind the hill.</summary>
    public bool IsFull => InBattle() && LastMonNum() >= Room;

    readonly List<Routine> arriving = []; // crowds of which not everybody is on the field yet

    /// <summary>Starts a wave and answers how many it has.</summary>
    int Spawn(List<Dictionary<int, int>> wave, int index, bool isZombie)
    {
        arriving.RemoveAll(crowd => !crowd.IsRunning);
        List<int> large = [], small = [];
        var flies = false;
        foreach (var (id, count) in wave.SelectMany(group => group))
        {
            (count >= Large ? large : small).AddRange(Enumerable.Repeat(id, Math.Max(count, 0)));
            flies |= Game.monsterDefData.TryGetValue(id, out var kind) && kind.Flies;
        }
        var size = large.Count + small.Count;
        var marching = isZombie && !flies && large.Count >= EnoughForFormation ? (int)(large.Count * (float)index / maxWave) : 0;
        if (marching >= EnoughToMarch)
        {
            arriving.Add(Run(Chance.Pick(Formation.Shapes)(this).Come(large[..marching], index)));
            large.RemoveRange(0, marching);
        }
        large.AddRange(small);
        if (large.Count > 0) arriving.Add(Run(RandomeListAction(large, isZombie)));
        return size;
    }

    /// <summary>Kind after kind, in an order of their own.</summary>
    IEnumerable<Wait> RandomeListAction(List<int> monIdList, bool isZombie)
    {
        Chance.Shuffle(monIdList);
        yield return NextFrame;
        var interval = MathF.Min(120f / monIdList.Count, 1.5f);
        foreach (var group in monIdList.GroupBy(id => id).ToArray())
        {
            Sighted?.Invoke(group.Key);
            yield return ToEnd(ComeAsGroup(group.Key, group.Count(), isZombie, interval));
            yield return Seconds(3);
            if (!InBattle()) yield break;
        }
    }

    /// <summary>The first of a kind in this wave comes into view.</summary>
    public event Action<int>? Sighted;

    /// <summary>On a wavy line or all over the road, now and then a dozen in one heap.</summary>
    IEnumerable<Wait> ComeAsGroup(int id, int count, bool isZombie, float interval)
    {
        var (depth, waves, width, isLine) = ((float)Chance.Range(-1, 10), Chance.Range(.1f, 1), Chance.Range(1f, 3), Chance.Roll(.5f));
        var (heap, heapEnds) = (default(Vector3), -1);
        for (var i = 0; i < count; i++)
        {
            depth = Math.Clamp(isLine ? depth + MathF.Sin((waves + Chance.Range(-.2f, .2f)) * i) * width : Chance.Range(-1f, 11), -1, 11);
            while (IsFull) yield return Seconds(1);
            if (CreateMon(id, isZombie, depth) is not { } monster) yield break;
            if (count > Large && order == null) Hurry(monster);
            if (WaveMakeup.IsDemandPayMon(id) && Chance.Roll(.2f)) monster.CarrySlogan();
            else if (LeadsPeople(monster, i, isZombie)) monster.CarrySlogan(isBattleCry: true);
            var usual = GetCrateInterval(monster);
            if (interval < usual && interval > usual / 2) interval = usual;
            if (i <= heapEnds)
            {
                var aside = Chance.InSphere() * 5;
                monster.Position = heap + aside with { Y = 0 };
                yield return NextFrame;
                continue;
            }
            if (Chance.Roll(.3f)) (heap, heapEnds) = (new Vector3(Edge, DropsFrom, Chance.Range(2, 7)), i + Chance.Range(10, 13));
            yield return Seconds(interval * Chance.Range(.7f, 1.3f) / (order?.Density ?? 1));
            if (!InBattle()) yield break;
        }
    }

    /// <summary>
    /// One in eight of the living leads the others, on a board with a battle cry, if no gun needs his hands. The very first has the banner.
    /// </summary>
    static bool LeadsPeople(Monster monster, int place, bool isZombie) =>
        !isZombie && place % 8 == 2 && monster is { type: 0, motionType: 0 } && !WaveMakeup.IsDemandPayMon(monster.data.ID);

    /// <summary>As the weeks pass more of them run, most of all in the last wave.</summary>
    void Hurry(Monster monster)
    {
        var likely = MathF.Min(.05f * TimeSystem.Instance.curWeek - .2f, .3f);
        if (curWave == maxWave - 1)
        {
            if (Chance.Roll(likely < 0 ? .2f : 2 * likely)) monster.SetMaxSpeed(Chance.Range(8f, 12));
        }
        else if (Chance.Roll(likely)) monster.SetMaxSpeed(Chance.Range(7f, 9));
        if (TimeSystem.Instance.curDay < 4) monster.SetMaxSpeed(Chance.Range(8f, 12));
        if (monster.PathSpeed > 6 && Chance.Roll(.4f)) monster.DoRandomMove(20);
    }

    /// <summary>Seconds between two of a kind.</summary>
    float GetCrateInterval(Monster monster) => monster.data.interval * .01f * (curWave + 1 == maxWave ? .7f : 1);

    /// <summary>One more at the right edge, at this depth or <see cref="Anywhere"/>.</summary>
    public Monster? CreateMon(int monId, bool isZombie, float posZ, bool isScatter = false) =>
        CreateMon(monId, isZombie, Edge, DropsFrom, posZ == Anywhere ? Chance.Range(0f, 10) : posZ + Chance.Range(-.5f, .5f), isScatter);

    /// <summary>One more of this kind, which fights at once; none if there is no such kind.</summary>
    public Monster? CreateMon(int monId, bool isZombie, float x, float y, float z, bool isScatter = false)
    {
        if (Make(monId, new Vector3(x, y, z), isScatter ? OnlyWhoWasReady : lightShowType) is not { } monster) return null;
        (monster.isZombie, monster.isScatter) = (isZombie, isScatter);
        monster.InitMonsByOutsideData();
        Enlist(monster);
        monster.TransState(ActionState.fight);
        monster.DoAttackByHomefieldManager();
        return monster;
    }

    /// <summary>A single one beside the gate; what it is and does is up to the caller.</summary>
    public Monster? CreateOnlyMon(int monId)
    {
        var gate = HomeFieldManager.Instance.enterOrleaveArea.ElementAtOrDefault(1)?.WorldPosition ?? new Vector3(62, Altitude.Road, 2);
        if (Make(monId, new Vector3(gate.X - 20, gate.Y, Chance.Range(4.5f, 5.5f)), -1) is not { } monster) return null;
        Enlist(monster);
        return monster;
    }

    Monster? Make(int monId, Vector3 place, int light)
    {
        if (!Game.monsterDefData.TryGetValue(monId, out var kind)) return null;
        var record = kind.Clone();
        record.pos = place;
        if (MyTool.InsNewActor(record)?.Get<Monster>() is not { } monster)
        {
            Log("createMon null " + monId);
            return null;
        }
        monster.SetMonLevel(light);
        order?.Prepare(monster);
        return monster;
    }

    void Enlist(Monster monster)
    {
        monster.Object.WorldRotation = Turn.Towards(-Vector3.UnitX);
        baseMonsList.Add(monster);
    }
}
