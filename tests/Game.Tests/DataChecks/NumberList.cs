/*
 * Splits at spaces, then at the dash; a part without one is both first and last, so "1 7-9" gives
 * 1, 7, 8, 9.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Numbers written the short way: "1 3 7-9".</summary>
public static class NumberList
{
    public static IEnumerable<int> Parse(string text)
    {
        foreach (var part in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var ends = part.Split('-');
            var last = int.Parse(ends[^1]);
            for (var number = int.Parse(ends[0]); number <= last; number++) yield return number;
        }
    }
}
