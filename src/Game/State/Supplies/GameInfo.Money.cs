namespace Lamplight.Game.State;

// Money, of which the purse keeps the books, and popularity.
public sealed partial class GameInfo
{
    public readonly Purse purse;

    public GameInfo() => purse = new Purse(this);

    public int curCoinNum { get => data.curCoinNum; set => data.curCoinNum = value; }
    public int curdiamond { get => UserData.curdiamond; set => UserData.curdiamond = value; }
    public int curLuckyCoin { get => data.curLuckyCoin; set => data.curLuckyCoin = value; }
    public float curPopularity { get => data.curPopularity; set => data.curPopularity = Math.Clamp(value, 0, 2000); }

    /// <summary>Earned somewhere in the bunker: the coins count as soon as they have come home from there.</summary>
    public void Earn(int coins, Script at)
    {
        purse.AddCoinsSoon(coins);
        Deeds.Tell(Deed.Earned, coins, at: at);
    }

    public void AddOrSubCoin(int value) => purse.AddCoins(value);
    public void AddOrSubDiamond(int value) => purse.AddWater(value);
    public void AddOrSubLuckCoin(int value) => purse.AddLuckyCoins(value);

    public void AddOrSubPopularity(float value)
    {
        if (MathF.Abs(value) >= 1) Deeds.Tell(Deed.WonFame, (int)value);
        curPopularity += value;
    }

    /// <summary>How much bigger everything has become since the first day.</summary>
    public float R()
    {
        if (!researchCenter.Exists()) return 1;
        var level = ResearchLevel;
        return (level * (level + 127) + 3200) / 3200f;
    }

    public int GetMiniGameCapital()
    {
        var level = ResearchLevel;
        var stake = Math.Max(miniGameCapital + level / 5 * 500, 1000);
        return level >= 10 ? stake + 2 * miniGameCapital * (level - 9) : stake;
    }
}
