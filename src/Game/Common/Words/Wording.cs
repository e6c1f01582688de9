namespace Lamplight.Game.Common;

/// <summary>The phrases of which all screens are made. Every file calls them by their name alone.</summary>
public static class Wording
{
    /// <summary>What a key reads in the player's language; a sentence that is no key stays as it is.</summary>
    public static string Text(string? key) => GUItool.LabeStrSet(key);

    /// <summary>A number as short as it can be said: 9999, 12.3K, 2.5M.</summary>
    public static string Short(int num) => MyTool.GetNumMathStr(num, 1);

    /// <summary>How long something lasts: "3.4d"; what lasts for months lasts for ever.</summary>
    public static string Days(float days) => (days < 100 ? $"{days:0.0}" : "99+") + Text("day");

    /// <summary>"120/d"</summary>
    public static string ADay<T>(T amount) => $"{amount}/{Text("day")}";
}
