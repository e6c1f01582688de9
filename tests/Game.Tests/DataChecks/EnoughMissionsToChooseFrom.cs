namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Each week offers five missions that the bunker can do by then, and the living area four of its own.</summary>
public sealed class EnoughMissionsToChooseFrom : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content)
    {
        var rows = content["misDefData"].Rows;
        var week = rows.Count(row => row["isActiveOnce"] != 1 && row["liveArea"] != 1 && row["lowLv"] == 0);
        if (week < 10) yield return $"misDefData.csv: {week} missions for the first weeks, fewer than 10 are soon known by heart";
        var area = rows.Count(row => row["liveArea"] == 1 && row["lowLv"] <= 5);
        if (area < 4) yield return $"misDefData.csv: {area} missions of the living area up to level 5, it offers four";
    }
}
