/*
 * Checks scienceDefData first as a whole, where the order of rows decides which tabs and steps
 * come first, then level by level, then row by row. Power prices are measured against the power
 * station, room 109, so a change of its baseHp or stepHp can make research rows fail.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Tabs in the order the first lesson expects, something new on every level, and prices that fit the stores.</summary>
public sealed class ResearchTreeCanBeWalked : IDataCheck
{
    const int MostNewsOfALevel = 9;

    public IEnumerable<string> Problems(ContentFiles content)
    {
        var research = content["scienceDefData"].Rows;
        // Types count in the order of their first row; with fewer than four, ElementAtOrDefault
        // gives 0 and the check fails.
        var tabs = research.Where(row => row["activeLevel"] < 30).Select(row => row["type"]).Distinct().ToList();
        if (tabs.ElementAtOrDefault(3) != ResearchKind.NewRoom)
            yield return "scienceDefData.csv: the fourth tab must be 103 (rooms), the first lesson points at it";
        // Rows with activeLevel -2, -1, -1, 0 give the steps -2, -1, 0 and pass.
        var steps = research.Where(row => row["type"] == ResearchKind.NewRoom).Select(row => row["activeLevel"]).Distinct().ToList();
        if (steps.Count < 3 || steps[2] != 0)
            yield return "scienceDefData.csv: the third step of the rooms must begin on level 0, the first lesson researches its first room";

        var levels = Enumerable.Range(0, 21).ToDictionary(level => level, level => research.Count(row => row["activeLevel"] == level));
        var withRoom = string.Join(", ", levels.Where(level => level.Value < MostNewsOfALevel).Select(level => level.Key));
        foreach (var (level, news) in levels)
        {
            if (news is 0 or > MostNewsOfALevel)
                yield return $"scienceDefData.csv: {news} researches on level {level}, there should be 1 to {MostNewsOfALevel}; there is room on {withRoom}";
        }

        var station = content["buildingDefData"].Find(109)!;
        foreach (var row in research)
        {
            // Levels up to 1 use baseHp alone. With baseHp 15000 and stepHp 1000, level 3 gives
            // 17000, so a price of 34000 still passes.
            var store = station["baseHp"] + station["stepHp"] * Math.Max(row["activeLevel"] - 1, 0);
            // MoreRooms is priced for all its steps together; a maxStep of -1 counts as one.
            var price = row["matNum"] * (row["type"] == ResearchKind.MoreRooms ? Math.Max(row["maxStep"], 1) : 1);
            if (row["matId"] == ObjectIds.Power && price > 2 * store)
                yield return $"{row.At}: {price} power doesn't fit into the stores of that time ({store} a station)";
            // Four steps of 20 percent pass, five reach 100 and fail.
            if (row["type"] == ResearchKind.QuickerGood && row["maxStep"] * row["addedV"] >= 100)
                yield return $"{row.At}: {row["maxStep"]} steps of {row["addedV"]} percent leave no time at all";
            if (row.Id is >= 1000 and < 2000 && (row["type"] != ResearchKind.NewGood || row["forItemId"] != row.Id))
                yield return $"{row.At}: {row.Id} is a good; its factory would wait for this research";
        }
    }
}
