namespace Lamplight.Game.Platform;

/// <summary>Somebody who wants to know what players do.</summary>
public interface IAnalytics
{
    void BeginPage(string page);
    void EndPage(string page);

    /// <param name="details">Whole numbers and texts by their names.</param>
    void Count(string what, double value, IReadOnlyDictionary<string, object> details);
}

/// <summary>Nobody does: nothing is kept and nothing leaves this machine.</summary>
sealed class NoAnalytics : IAnalytics
{
    public void BeginPage(string page) { }
    public void EndPage(string page) { }
    public void Count(string what, double value, IReadOnlyDictionary<string, object> details) { }
}
