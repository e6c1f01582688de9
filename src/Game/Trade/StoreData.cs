namespace Lamplight.Game.Trade;

/// <summary>One offer of the shop, or what a gift box holds.</summary>
public sealed partial class StoreData
{
    public int ID;
    public int type; // 0 small, else a wide card
    public int itemID, num;
    public int money, diamond; // the price
    public int defLimitNum = -1; // how often a day
    public int limitNum = -1; // how often today still
    public int buyDay = -1;

    // What a gift box holds.
    public int outputA, outputANum, outputB, outputBNum, outputC, outputCNum, outputD, outputDNum;
    public int outputE, outputENum, outputF, outputFNum, outputG, outputGNum, outputH, outputHNum;
    public int outputI, outputINum, outputJ, outputJNum, outputK, outputKNum, outputL, outputLNum;

    public int isActive = 1;

    public StoreData Clone() => (StoreData)MemberwiseClone();
}
