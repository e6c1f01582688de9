using Lamplight.Engine;

namespace Lamplight.Game.Common;

public static partial class MyTool
{
    /// <summary>A number as short as it can be said: 9999, 10.0K, 1.2M.</summary>
    [NotBuilt] public static string GetNumMathStr(int num, int pointNum) => num.ToString();

    /// <summary>A notice that comes after some seconds.</summary>
    [NotBuilt] public static IEnumerable<Wait> ShowTipDelayE(string infoStr, float delay) => [];
}
