namespace Lamplight.Game.Battle;

/// <summary>A fight outside, made from a layer of the wasteland: waves in their order, and what can be won.</summary>
public sealed partial class BattleMapData
{
    public MapData refMap = new();
    public int misId; // the story that asks for it
    public int addedMatRate; // percent more to find, with the owners' blessing
    public int addedMonRate; // percent more health of whoever stands there, where the owners bear a grudge
    public int crowdRate; // percent that opponents hit harder, because so many heroes come
    public int diffLevel, mapLevel;
    public int depth; // of the place, as far as the player has chosen it
    public int matA, matB, matC, matANum, matBNum, matCNum; // in each chest, before the owners have their say
    public int enengyNum, coin;
    public int itemClip, itemClipNum = 1; // of which good, -1 none
    public List<BattleGrid> gridList = [];

    static GameInfo Game => GameInfo.Instance;
    static Chance Chance => Stage.Current.Chance;

    /// <summary>The player's heroes go there.</summary>
    /// <param name="forceDiffLevel">Below 0: as hard as the place is.</param>
    public static BattleMapData GetExploreDataByRef(MapData layer, int forceDiffLevel)
    {
        var (level, research) = (forceDiffLevel >= 0 ? forceDiffLevel : layer.diffLevel, Game.ResearchLevel);
        var map = new BattleMapData
        {
            refMap = layer, diffLevel = level, mapLevel = research,
            matA = layer.matA, matB = layer.matB, matC = layer.matC,
            enengyNum = layer.enengyBase + 20 * level + research * layer.enengyStep,
            coin = layer.coin + level * research * Chance.Range(20, 99),
        };
        map.matANum = Amount(layer.matA, layer.matABase, layer.matAStep);
        map.matBNum = Amount(layer.matB, layer.matBBase, layer.matBStep);
        map.matCNum = Amount(layer.matC, layer.matCBase, layer.matCStep);
        map.SetGridList(2 * level + 4);
        map.SetBattleNpcData();
        map.RollClip();
        return map;

        // Hard places have half as much again to find, harder ones twice as much.
        int Amount(int id, int start, int step)
        {
            if (id < 1) return 0;
            var amount = start + step * research / 100;
            amount += level switch { 0 => 0, 1 => amount / 2, _ => amount };
            return (int)(amount * layer.matOuputRate * .01f);
        }
    }

    void RollClip()
    {
        var known = Game.researchCenter?.GetDropedItemClipIdList() is { Count: > 0 } clips ? clips[0] : -1;
        if (diffLevel > 0 || Chance.Roll(.5f)) itemClip = known;
        if (diffLevel == 2 && Chance.Roll(.5f)) itemClipNum = 2;
    }

    /// <summary>What one of this kind can bear here.</summary>
    public float HealthOf(int kind) =>
        Game.monsterDefData.TryGetValue(kind, out var row) ? (row.baseHp + mapLevel * row.stepHp) * (100 + addedMonRate) * .01f : 0;

    /// <summary>What all of them together can do, for whoever wonders whether to go.</summary>
    public int GetTotalMonAttackV() => (100 + addedMonRate) * gridList.SelectMany(grid => grid.monList)
        .Sum(kind => Game.monsterDefData.TryGetValue(kind, out var row) ? row.baseAttack + mapLevel * row.stepAttack : 0) / 100;
}
