namespace Lamplight.Game.State;

/// <summary>Money, supplies and their settings of one saved game.</summary>
public sealed class GameData
{
    public float curPopularity = 2000;
    public int curCoinNum = 3000;
    public int comingCoinNum; // still on their way to the purse
    public int tableCoinNum; // taken along to a gambling table, and not lost yet
    public int curLuckyCoin;
    public float autoSetedDrugRateV = 0.7f;
    public float autoSetedFoodRateV = 0.7f;
    public float autoSetedOxygenRateV = 0.7f;
    public float CurOxygenV = 500000;
    public bool fillsTanks; // with air, up to what is set
    public int battleRank;
    public int curPowerId = 1020;
    public int curFoodId = 1000;
    public float curFoodNum = 30;
    public int curDrugId = 1080;
    public float curDrugNum = 50;
}
