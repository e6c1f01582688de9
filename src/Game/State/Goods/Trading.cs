namespace Lamplight.Game.State;

static class Trading
{
    /// <summary>How many of a thing traders handle; it grows ever faster with the research centre.</summary>
    public static int DealNum(int baseNum, int stepNum)
    {
        var level = GameInfo.Instance.ResearchLevel;
        return level < 1 ? baseNum : baseNum + stepNum * level * (level - 1) / 2;
    }
}
