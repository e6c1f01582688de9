namespace Lamplight.Game.Common;

// Numbers by which people, teams and rooms know each other.
public static partial class MyTool
{
    const string LastStamp = "lastTimeStamp";
    static readonly DateTime FirstSecond = new(2022, 3, 11, 12, 0, 0);

    /// <summary>
    /// A number that no other person or team bears: the seconds of the calendar, or the next free one when many are asked for
    /// at once or the calendar was set back. With a count, so many numbers in a row are taken.
    /// </summary>
    public static int GetTimeStamp(int count = 1)
    {
        var stage = Stage.Current;
        var stamp = Math.Max((int)(stage.Clock.Calendar - FirstSecond).TotalSeconds, stage.Store.Int(LastStamp) + 1);
        stage.Store.Set(LastStamp, stamp + count - 1);
        return stamp;
    }
}
