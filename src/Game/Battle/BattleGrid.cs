namespace Lamplight.Game.Battle;

/// <summary>One wave of a fight outside: who stands there, who is met, and what lies in the chest.</summary>
public sealed class BattleGrid
{
    public const int Nobody = -1;

    public List<int> monList = [];
    public int matA, matB, matC, matANum, matBNum, matCNum;
    public int npc; // somebody who isn't for fighting; 0 nobody
    public int interacteNpcType = Nobody; // 1 and 2: a captive
    public int endMon; // it holds the last wave alone

    public bool HoldsCaptive => npc > 0 && interacteNpcType is 1 or 2;
}

// The waves, first to last.
public sealed partial class BattleMapData
{
    const int Wanderer = 540, MostInWave = 5, LargestCrowd = 6;
    const int Calm = 8; // the last research level at which it doesn't matter where heroes go

    public bool IsEarly => mapLevel <= Calm;

    /// <summary>What the region's map warns of. Later in the game it is true, but not where soldiers of ours stand.</summary>
    int Threat => !IsEarly && refMap.diffLevel >= AreaMark.Warns && !refMap.HasSoldier() ? refMap.diffLevel : 0;

    /// <summary>What heroes have to fear, on the same scale. Each step farther in counts for two.</summary>
    public int Danger => Threat + 2 * depth;

    /// <summary>The first waves are the thick ones; nobody waits for nothing.</summary>
    void SetGridList(int waves)
    {
        var kinds = SetMonListByTribe();
        if (Friendliness / 10 is >= 2 and var friends) addedMatRate = 5 * friends;
        if (Friendliness / 10 is <= -3 and var foes) addedMonRate = -5 * foes;
        var more = 1 + addedMatRate * .01f;
        for (var i = 0; i < waves; i++)
        {
            var count = Math.Max(1, Chance.Range(1, MostInWave) - i) + Math.Min(2 * Threat, LargestCrowd);
            gridList.Add(new BattleGrid
            {
                monList = [.. Enumerable.Range(0, count).Select(_ => Chance.Pick(kinds))],
                matA = matA, matB = matB, matC = matC,
                matANum = (int)(more * matANum), matBNum = (int)(more * matBNum), matCNum = (int)(more * matCNum),
            });
        }
    }

    /// <summary>More heroes come than can stand on the field: opponents are prepared, and more can be carried home.</summary>
    public void Expect(int percentMore)
    {
        (addedMonRate, crowdRate) = (addedMonRate + percentMore, percentMore);
        foreach (var grid in gridList) (grid.matANum, grid.matBNum, grid.matCNum) = (More(grid.matANum), More(grid.matBNum), More(grid.matCNum));

        int More(int num) => num * (100 + percentMore) / 100;
    }

    int Friendliness => TribeSystem.InstanceOrNull?.GetTibeByTribeId(refMap.trideId)?.Friendliness ?? 0;

    /// <summary>Who walks about there.</summary>
    List<int> SetMonListByTribe() =>
        [.. new[] { refMap.monA, refMap.monB, refMap.monC }.Where(Game.monsterDefData.ContainsKey).DefaultIfEmpty(Wanderer)];

    /// <summary>Whoever is met stands alone; so does the one who holds the place.</summary>
    void SetBattleNpcData()
    {
        if (refMap.beginNpc > 0) Meet(gridList[0], refMap.beginNpc, refMap.interacteNpcTypeA);
        if (refMap.endNpc > 0) Meet(gridList[^1], refMap.endNpc, refMap.interacteNpcTypeB);
        if (refMap.endMon > 0) (gridList[^1].endMon, gridList[^1].monList) = (refMap.endMon, [refMap.endMon]);
    }

    static void Meet(BattleGrid grid, int person, int kind) => (grid.npc, grid.interacteNpcType, grid.monList) = (person, kind, []);
}
