namespace Lamplight.Game.Buildings;

// What rooms cost and how many of a kind there may be.
public sealed partial class BuildingData
{
    /// <summary>A copy with lists of its own; the records inside stay the same.</summary>
    public BuildingData Clone()
    {
        var copy = (BuildingData)MemberwiseClone();
        Records.GiveOwnLists(copy);
        return copy;
    }

    /// <summary>Takes over what the table says today, so that old saves follow changed rows.</summary>
    public void InitByDef()
    {
        if (!GameInfo.Instance.buildingDefData.TryGetValue(ID, out var def)) return;
        (levelRate, maxNum, activeOrder) = (def.levelRate, def.maxNum, def.activeOrder);
        (baseCoin, stepCoin, basePower, stepPower) = (def.baseCoin, def.stepCoin, def.basePower, def.stepPower);
        (baseHp, stepHp, matA, matB) = (def.baseHp, def.stepHp, def.matA, def.matB);
        (baseMatA, stepMatANum, baseMatB, stepMatBNum) = (def.baseMatA, def.stepMatANum, def.baseMatB, def.stepMatBNum);
        (superMatNum, superEleNum) = (def.superMatNum, def.superEleNum);
        (beds, stepBeds, strongA, strongB) = (def.beds, def.stepBeds, def.strongA, def.strongB);
        (freeNum, sound) = (def.freeNum, def.sound);
        (baseUpgradePower, stepUpgradePower) = (def.baseUpgradePower, def.stepUpgradePower);
    }

    public Dictionary<int, int> UpgradeCostDic()
    {
        var costs = new Dictionary<int, int> { [matA] = GetUpgradeMatCost(matA, level) };
        costs[matB] = GetUpgradeMatCost(matB, level);
        return costs;
    }

    public int GetUpgradeMatCost(int matId, int level)
    {
        var share = GameInfo.Instance.k3;
        if (matId == matB) return (int)((1 - share) * 2 * Grown(baseMatB, stepMatBNum, level));
        if (matId == matA) return (int)((int)((1 + 0.3 * level) * Grown(baseMatA, stepMatANum, level)) * 2 * share);
        return 0;
    }

    static int Grown(int start, int step, int level) => level < 0 ? start : start + step * level * (level + 1) / 2;

    public int GetMaxBuildingNum() => NumberResearch is { } research ? Math.Max(research.maxStep, 1) : 1;

    /// <summary>How many may stand now. The first few of the common kinds need no research.</summary>
    public int GetCurMaxBuildingNum()
    {
        if (NumberResearch is not { } research) return 1;
        var free = RoomsWithoutResearch(ID);
        if (free == 1) return Math.Max(research.curStep, 1);
        return research.curStep = Math.Max(research.curStep, free);
    }

    public static int RoomsWithoutResearch(int id) => GameInfo.Instance.buildingDefData.GetValueOrDefault(id)?.freeNum ?? 1;

    ScienceData? NumberResearch => GameInfo.Instance.FindScience((int)scienceType.buildingNum, ID);
}
