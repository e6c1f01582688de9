namespace Lamplight.Game.Common;

// How numbers are written, and what haste and comfort cost.
public static partial class MyTool
{
    /// <summary>A number as short as it can be said: 9999, 12.3K, 2.5M.</summary>
    public static string GetNumMathStr(int num, int pointNum)
    {
        var pattern = pointNum == 1 ? "0.0" : "0.00";
        return num switch
        {
            < 10_000 => num.ToString(),
            < 1_000_000 => (num / 1000f).ToString(pattern) + "K",
            _ => (num / 1_000_000f).ToString(pattern) + "M",
        };
    }

    /// <summary>Pure water that ends work which would take so many seconds more.</summary>
    public static int GetAtonceCost(float lastTimeV) => Math.Max(1, (int)MathF.Ceiling(lastTimeV / 120));

    /// <summary>Pure water that makes such work faster.</summary>
    public static int GetMulSpeedCost(float lastTimeV) => Math.Max(1, (int)(lastTimeV / 240));

    const int TireForFood = 200, TireForWater = 500;

    /// <summary>What it costs to give back so much strength, in food or in pure water.</summary>
    public static int GetResetTireCost(float tireNum, bool isFood) => (int)MathF.Ceiling(tireNum / (isFood ? TireForFood : TireForWater));

    public static int GetResetTireNumByPay(int coinNum, bool isFood) => coinNum * (isFood ? TireForFood : TireForWater);

    /// <summary>What traders count a measure of pure water for; the shop gives about as much.</summary>
    public const int CoinsForWater = 150;

    /// <summary>Pure water worth so many coins.</summary>
    public static int GetDemaindNum(int coinNum) => (coinNum + CoinsForWater - 1) / CoinsForWater;

    /// <summary>What a super upgrade of this level adds.</summary>
    public static float GetStrongUpgradeStepRateByLv(int lv, bool addedMode) =>
        !addedMode ? 2 * lv + 2 : lv <= 0 ? 1 : 1 + lv * (lv - 1) / 2;

    /// <summary>The gift that counts in this kind of room: 2 for research, 0 for making things.</summary>
    public static int GetFactoryTypeIndex(int buildingId) => buildingId is 101 or 105 or 106 or 113 or 115 or 116 or >= 200 ? 2 : 0;

    public static string GetFactoryTypeName(int buildingId) => GetFactoryTypeIndex(buildingId) == 2 ? "reseach" : "produce";

    /// <summary>The key of the name that all people of a kind share.</summary>
    public static string GetRandomName(int actorId) => $"actor{actorId}";

    /// <summary>A label that counts up or down to its new value, also while the game stands still; whoever asks for it runs it.</summary>
    public static IEnumerable<Wait> JumpNumber(Label label, int start, int end, float interval, string format = "0")
    {
        var steps = (int)Math.Min(20, Math.Abs((long)end - start));
        for (var step = 1; step <= steps; step++)
        {
            var shown = step == steps ? end : start + (int)(((long)end - start) / steps) * step;
            label.text = shown.ToString(format);
            yield return interval > 0 ? Wait.RealSeconds(interval) : Wait.Frame;
        }
    }
}
