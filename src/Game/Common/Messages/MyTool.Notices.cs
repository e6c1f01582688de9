namespace Lamplight.Game.Common;

// Notices that come after some game seconds. Whoever asks for one runs it.
public static partial class MyTool
{
    public static IEnumerable<Wait> ShowInfoDelayE(string infoStr, float delay) => SendLater(Notices.waringLine, infoStr, delay);

    public static IEnumerable<Wait> ShowTipDelayE(string infoStr, float delay) => SendLater(Notices.showTip, infoStr, delay);

    static IEnumerable<Wait> SendLater(string message, string text, float delay)
    {
        yield return Wait.Seconds(delay);
        Stage.Current.Messages.Send(message, text);
    }
}
