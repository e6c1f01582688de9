namespace Lamplight.Game.State;

// Harvests and their price.
public sealed partial class MatData
{
    public void InitByDef()
    {
        if (!GameInfo.Instance.matDefData.TryGetValue(ID, out var def)) return;
        (baseMaxNum, stepMaxNum, batchNum, defCycle) = (def.baseMaxNum, def.stepMaxNum, def.batchNum, def.defCycle);
    }

    const int BestSeeds = 9;
    const float BetterSeeds = 0.1f; // more of it for each step

    int SeedLevel => GameInfo.Instance.matDefData.GetValueOrDefault(ID)?.level ?? 0;

    public bool CanUpgrade => level < BestSeeds;

    public void Upgrade() => level++;

    /// <summary>Coins for a bigger harvest.</summary>
    public int GetUpgradeCost() => 2 * ((10 + 2 * level) * batchNum * defPrice / 10) + (int)(1000 * Math.Pow(2, level));

    public float GetBatchNum(Building building) =>
        building.efficient * batchNum * (curTeam?.GetProduceEff() ?? 1) * (1 + 0.1f * GetCurLv()) * (1 + BetterSeeds * SeedLevel);

    /// <summary>Seconds until the harvest.</summary>
    public float GetBatchCycle(Building building) => defCycle * batchNum;

    /// <summary>How far research has come with it.</summary>
    public int GetCurLv() => GameInfo.Instance.FindScience((int)scienceType.batchNum, ID)?.curStep ?? 0;

    public int GetDealNum() => Trading.DealNum(dealBaseNum, dealStepNum);
}
