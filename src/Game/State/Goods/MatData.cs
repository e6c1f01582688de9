namespace Lamplight.Game.State;

/// <summary>One kind of material (ids below 1000): a row of its table, and, copied, a crop that grows.</summary>
public sealed partial class MatData
{
    public int ID;
    public int defPrice;
    public int baseMaxNum, stepMaxNum; // above 0 the store lists it
    public int mulNum = 1; // pieces in one pickup
    public int timePrice = 100;
    public int batchNum = 50; // one harvest
    public float defCycle; // seconds for one to grow
    public float cycle = -1; // seconds grown; -1 nothing grows
    public bool isActive;
    public int tribe = -1; // who brings it to market
    public int canProduce;
    public int level; // of its seeds; the one in matDefData holds for every bed
    public int mass = 1;
    public int scrapId, scrapNum; // what else is found where this is sorted
    public bool inHavest, hasHavest;
    public int canDeal;
    public int dealBaseNum, dealStepNum; // how many traders handle
    public int curTeamDataStamp;
    public ProjectTeamData? curTeam;

    public MatData Clone() => (MatData)MemberwiseClone();
}
