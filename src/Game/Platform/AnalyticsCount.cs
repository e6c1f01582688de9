using Lamplight.Game.Common;

namespace Lamplight.Game.Platform;

/// <summary>Counts what players do.</summary>
public static partial class AnalyticsCount
{
    [NotBuilt] public static void MulSpeed(int actionObjId) { }
    [NotBuilt] public static void AtOnce(int actionID) { }
    [NotBuilt] public static void OverDay(int day) { }
    [NotBuilt] public static void WeekEndStatis(Dictionary<string, int> actions) { }
}
