namespace Lamplight.Game.State;

// Coins, pure water, lucky coins and popularity. Callers ask first whether enough is there; here nothing falls below 0.
public sealed partial class GameInfo
{
    public int curCoinNum;
    public int curdiamond;
    public int curLuckyCoin;
    public float curPopularity;

    Every coinSaving = new(3);

    public int CurCoinNum
    {
        get => curCoinNum;
        set => curCoinNum = data.curCoinNum = value;
    }

    public float CurPopularity
    {
        get => curPopularity;
        set => curPopularity = data.curPopularity = MathF.Min(value, 2000);
    }

    public void AddOrSubCoin(int value)
    {
        CurCoinNum = Sum(curCoinNum, value);
        if (coinSaving.Due()) needSave = true;
        if (value < 0) TimeSystem.Instance.SetWeekEndAction("金币消耗", -value);
    }

    public void AddOrSubDiamond(int value)
    {
        if (value == 0) return;
        curdiamond = Sum(curdiamond, value);
        needSave = true;
        if (value < 0)
        {
            if (ResearchLevel > 0) InfoTipManager.Tell(Text("消耗纯净水") + "x" + -value);
            TimeSystem.Instance.SetWeekEndAction("钻石消耗", -value);
        }
        // The payment and what it bought are saved together at the end of this frame.
        ArchiveInfo.InstanceOrNull?.SaveSoon();
    }

    public void AddOrSubLuckCoin(int value)
    {
        curLuckyCoin = data.curLuckyCoin = Sum(curLuckyCoin, value);
        needSave = true;
    }

    public void AddOrSubPopularity(float value)
    {
        if (MathF.Abs(value) >= 1) MainUIPanel.InstanceOrNull?.CreatePopularityUnit(0, (int)value);
        CurPopularity = MathF.Max(curPopularity + value, 0);
        if (MathF.Abs(value) > 10) needSave = true;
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

    /// <summary>A purse neither falls below 0 nor runs over.</summary>
    static int Sum(int held, int value) => (int)Math.Clamp((long)held + value, 0, int.MaxValue);
}
