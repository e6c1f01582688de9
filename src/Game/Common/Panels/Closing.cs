namespace Lamplight.Game.Common;

/// <summary>Pages that nobody has to close.</summary>
public static class Closing
{
    /// <summary>Counts the seconds down on a label, also while the game is slowed, and then closes the page if nobody has.</summary>
    public static IEnumerable<Wait> After(int seconds, Label countDown, Func<bool> isOpen, Action close)
    {
        for (var left = seconds; left > 0 && isOpen(); left--)
        {
            countDown.text = left.ToString();
            yield return Wait.RealSeconds(1);
        }
        if (isOpen()) close();
    }
}
