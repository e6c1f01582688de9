namespace Lamplight.Game.Common;

// Durations, and how long ago something was, in the player's language.
public static partial class GUItool
{
    /// <summary>So many seconds as words ("1时02分", type 0) or like a clock ("01:02:05", any other type).</summary>
    /// <param name="isLong">All parts; else only the larger ones.</param>
    public static string TimeDispley(int time, int type = 0, bool isLong = true)
    {
        if (time < 0) return "--";
        var (days, hours, minutes, seconds) = (time / 86400, time / 3600 % 24, time / 60 % 60, time % 60);
        return type == 0 ? InWords(days, hours, minutes, seconds, isLong) : LikeAClock(days, hours, minutes, seconds, isLong);
    }

    /// <summary>"5 minutes ago", from a moment of the calendar; nothing if nobody noted when it was.</summary>
    public static string GetBeforeDataStr(DateTime dateData)
    {
        var passed = Stage.Current.Clock.Calendar - dateData;
        return dateData == default ? ""
            : passed.TotalSeconds < 120 ? LabeStrSet("刚刚")
            : passed.TotalHours < 1 ? Ago((int)passed.TotalMinutes, "分钟前")
            : passed.TotalDays < 1 ? Ago((int)passed.TotalHours, "小时前")
            : passed.TotalDays < 7 ? Ago((int)passed.TotalDays, "天前")
            : Ago((int)passed.TotalDays / 7, "周前");
    }

    static string Ago(int count, string unit) => count + LabeStrSet(unit);

    static string InWords(int days, int hours, int minutes, int seconds, bool isLong)
    {
        var hourPart = Part(hours, "时", after: days);
        var minutePart = Part(minutes, "分", after: hours);
        var secondPart = Part(seconds, "秒", after: minutes);
        if (days > 0) return days + LabeStrSet("天") + (isLong ? hourPart + minutePart : "");
        if (hours > 0) return hourPart + minutePart + (isLong ? secondPart : "");
        return minutes + seconds == 0 ? 0 + LabeStrSet("秒") : minutePart + secondPart;
    }

    /// <summary>Nothing for 0; two digits behind a larger part.</summary>
    static string Part(int value, string unit, int after) =>
        value == 0 ? "" : value.ToString(after > 0 ? "00" : "0") + LabeStrSet(unit);

    static string LikeAClock(int days, int hours, int minutes, int seconds, bool isLong) =>
        days > 0 ? isLong ? $"{days:00}:{hours:00}:{minutes:00}" : $"{days:00}"
        : hours == 0 ? $"{minutes:00}:{seconds:00}"
        : isLong ? $"{hours:00}:{minutes:00}:{seconds:00}" : $"{hours:00}:{minutes:00}";
}
