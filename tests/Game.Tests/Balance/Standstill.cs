using System.Globalization;

namespace Lamplight.Game.Tests.Balance;

/// <summary>How long the player is asked for one and the same thing: the main mission that took the longest.</summary>
sealed class Standstill
{
    int asked, longest;
    float since, most;

    public Standstill(Keeper keeper) => keeper.Looked += () =>
    {
        Note();
        var mission = Missions.Instance.curMainMisData?.ID ?? 0;
        if (mission != asked) (asked, since) = (mission, TimeSystem.Instance.curDay);
    };

    void Note()
    {
        var days = TimeSystem.Instance.curDay - since;
        if (asked > 0 && days > most) (longest, most) = (asked, days);
    }

    /// <summary>Since it was last told.</summary>
    public string Tell()
    {
        var told = string.Create(CultureInfo.InvariantCulture, $"{longest} for {most * 10:0} minutes");
        most = 0;
        return told;
    }
}
