namespace Lamplight.Game.Defence;

/// <summary>
/// Who comes in a raid: how strong a wave is on this day, which kinds may come, and how many of each. The wars of the unpaid
/// have a file of their own.
/// </summary>
public static partial class WaveMakeup
{
    /// <summary>Whom nobody has sent: the gangs of the wasteland and the dead.</summary>
    public const int WildTribe = 4;

    const int FirstOfTheDead = 500, LastOfTheDead = 549, FirstBoss = 504, BigOne = 518;
    const int QuietUntil = 4, HeardFrom = 10, BossesFrom = 9; // levels of the research centre
    const int LastWaves = 2;
    /// <summary>The first raid is a lesson that any gun can win, also for those who have chosen a siege.</summary>
    const float Lesson = 20000;
    /// <summary>Nor may the first blood moon be too much for somebody who has done as he was told.</summary>
    const float Beginners = .8f;

    static readonly List<int> leaderMonIdList = [506, 507, 508, 510, 511, 512, 514, 515];

    /// <summary>Whom the last waves bring along, by the month.</summary>
    static readonly (int Id, int Count)[][] bossMonDicList =
    [
        [], [(504, 10), (507, 1)], [(507, 2), (514, 5)], [(507, 5), (512, 10)], [(507, 20)], [(507, 20)],
        [(508, 1)], [(508, 2)], [(508, 3), (518, 5)], [(508, 4), (518, 10)], [(508, 5), (518, 15)],
    ];

    static GameInfo Game => GameInfo.Instance;
    static TimeSystem Clock => TimeSystem.Instance;
    static Chance Chance => Stage.Current.Chance;

    /// <summary>
    /// Hit points of a wave before its place in the raid counts. A small centre draws those who happen to pass by; each level
    /// is heard farther away, until everybody comes.
    /// </summary>
    public static float GetTotalAttackPreWave()
    {
        float strength = Game.settingData.preWaveZombieAttak;
        if (RaidCalendar.IsFirstRaid) strength = MathF.Min(strength, Lesson);
        var growth = strength * RaidCalendar.WeeksOfRaids;
        var (few, all) = (strength - 14000 + growth * .15f, strength - 10000 + growth * Game.settingData.monGrownRate);
        var heard = RaidCalendar.IsFirstRaid ? 0 : Math.Clamp((Game.ResearchLevel - QuietUntil) / (float)(HeardFrom - QuietUntil), 0, 1);
        return float.Lerp(few, all, heard) * RaidCalendar.Mercy
            * (RaidCalendar.IsFirstRaid ? HeardOfTheGun : RaidCalendar.IsFirstBloodMoon ? Beginners : 1);
    }

    /// <summary>
    /// Also those who have saved for better guns shall have something to do in their first raid. Whoever has only the gun that was there
    /// meets those whom it can hold.
    /// </summary>
    static float HeardOfTheGun => Game.battery?.data.weaponDataDic.GetValueOrDefault(GunRack.MainGun) is { baseAttack: > 0 } main
        ? Math.Clamp(1 + .25f * (main.curWeaponNum * main.GetAttack() / main.baseAttack - 1), 1, 3)
        : 1;

    /// <summary>The strongest of those who lead others in this wave; 0 for none.</summary>
    public static int LeaderOf(List<Dictionary<int, int>> wave) =>
        wave.SelectMany(group => group.Keys).Where(id => leaderMonIdList.Contains(id) || id == BigOne).DefaultIfEmpty()
            .MaxBy(id => Game.monsterDefData.GetValueOrDefault(id)?.GetDefHP() ?? 0);

    public static int GetLeaderMonId()
    {
        // Nobody leads before its kind may come at all.
        var known = leaderMonIdList.FindAll(id => Game.monsterDefData.TryGetValue(id, out var kind) && MayCome(kind));
        return known.Count > 0 ? Chance.Pick(known) : FirstBoss;
    }

    /// <summary>The waves of a raid: of the dead, or of a tribe's people.</summary>
    public static List<List<Dictionary<int, int>>> CountMonDicIDList(int maxWave, bool isZombie, int tribeId)
    {
        var strength = (int)GetTotalAttackPreWave();
        var ranks = Ranks.Of(Game.monsterDefData.Values.Where(kind => MayCome(kind) && IsOf(kind.ID, isZombie, tribeId)), strength / 2,
            isZombie ? FirstOfTheDead : 600 + 20 * tribeId);
        return [.. Enumerable.Range(0, maxWave).Select(wave => MakeWave(ranks, strength, wave, maxWave, isZombie))];
    }

    static bool MayCome(ActorData kind) =>
        kind.active == 1 && Game.researchCenter.Exists() && kind.activeLevel <= Game.ResearchLevel && Clock.curDay >= kind.activeDay;

    static bool IsOf(int id, bool isZombie, int tribe) => isZombie
        ? id is >= FirstOfTheDead and <= LastOfTheDead
        : id >= 550 + 10 * tribe && id <= 559 + 10 * tribe || id >= 600 + 20 * tribe && id <= Math.Min(614 + 20 * tribe, 694);

    static List<Dictionary<int, int>> MakeWave(Ranks ranks, int strength, int wave, int maxWave, bool isZombie)
    {
        var budget = (int)(.8f * strength);
        budget += wave * (budget / 4);
        if (!isZombie) budget = budget / 10 * maxWave;
        var (high, mid) = (MathF.Min(.1f * wave, .5f), MathF.Min(.05f * wave, .2f));
        var isLast = wave >= maxWave - LastWaves;
        var (nLow, nMid) = isLast ? (1, 1) : (2, 3);
        var (highB, midB) = ((int)(high * budget), (int)(mid * budget));
        var groups = new List<Dictionary<int, int>>();

        AddLow((int)((1 - high - mid) * budget));
        if (ranks.Mid.Count == 0) AddLow(midB);
        else
            for (var i = 0; i < nMid; i++)
            {
                var kind = Chance.Pick(ranks.Mid);
                Add(kind.ID, (int)(Chance.Range(.5f, 1.2f) * (midB / nMid / kind.GetDefHP() + 1)));
            }
        if (ranks.High.Count == 0) AddLow(highB);
        else
        {
            var kind = Chance.Pick(ranks.High);
            Add(kind.ID, Math.Max(1, highB / kind.GetDefHP()));
        }
        if (isZombie && isLast && Game.ResearchLevel >= BossesFrom && Clock.MonIndex < bossMonDicList.Length)
            foreach (var (id, count) in bossMonDicList[Clock.MonIndex])
                Add(id, Chance.Range(1, Math.Max((int)(RaidCalendar.Mercy * count) + wave - maxWave + 1, 2) - 1));
        Chance.Shuffle(groups);
        return groups;

        void AddLow(int points)
        {
            for (var i = 0; i < nLow; i++)
            {
                var kind = Chance.Pick(ranks.Low);
                Add(kind.ID, points / nLow / kind.GetDefHP() + 1);
            }
        }

        void Add(int id, int count) => groups.Add(new Dictionary<int, int> { [id] = count });
    }

    /// <summary>The kinds that may come, by how much of a wave one of them takes.</summary>
    sealed record Ranks(List<ActorData> Low, List<ActorData> Mid, List<ActorData> High)
    {
        const int MostLow = 3;

        /// <param name="instead">Who comes when nobody is weak enough.</param>
        public static Ranks Of(IEnumerable<ActorData> kinds, int half, int instead, int mostLow = MostLow)
        {
            var ranks = new Ranks([], [], []);
            foreach (var kind in kinds)
                (30 * kind.GetDefHP() < half ? ranks.Low : 15 * kind.GetDefHP() < half ? ranks.Mid : ranks.High).Add(kind);
            if (ranks.Low.Count == 0) ranks.Low.Add(Game.monsterDefData[instead]);
            if (ranks.Low.Count > mostLow) ranks.Low.RemoveRange(mostLow, ranks.Low.Count - mostLow);
            return ranks;
        }
    }
}
