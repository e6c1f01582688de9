/*
 * Goes through four groups of tables: plotsDefData row by row, chatDefData grouped by mission,
 * misDefData against misEventDefData, and gameLogDefData against the names of mLogType. Renaming a
 * member of that enum therefore makes diary rows with the old name fail.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Stories, mission events and the diary: no empty first line, no question without answers, no kind that never comes.</summary>
public sealed class StoriesCanBeTold : IDataCheck
{
    const int MarchOnTheBunker = 100;
    static readonly string[] DiaryKinds = Enum.GetNames<mLogType>();

    public IEnumerable<string> Problems(ContentFiles content)
    {
        foreach (var row in content["plotsDefData"].Rows)
        {
            if (row.Text("contentA") == "") yield return $"{row.At}: contentA is the first thing said and can't be empty";
            if (row["misId"] != 0) yield return $"{row.At}: misId must be 0";
            // A negative answer marks a plot without a quiz, so its options may stay empty.
            if (row["answer"] >= 0 && (row.Text("optionA") == "" || row.Text("optionB") == "" || row.Text("optionC") == ""))
                yield return $"{row.At}: a quiz has three options";
            if (row.Id == MarchOnTheBunker && (row["answer"] >= 0 || row["yesNextId"] > 0))
                yield return $"{row.At}: nobody is asked whether the march may begin";
            // Only plot 100, the march, may share its number with a room.
            if (content["buildingDefData"].Has(row.Id) && row.Id != MarchOnTheBunker)
                yield return $"{row.At}: {row.Id} is a room, they would share a name";
        }

        foreach (var task in content["chatDefData"].Rows.Where(row => row["misId"] > 0).GroupBy(row => row["misId"]))
        {
            // A misStep of 1 may occur once per mission, as SingleOrDefault throws on a second; of
            // several rows with misStep 2 the last one counts.
            var (asks, thanks) = (task.SingleOrDefault(row => row["misStep"] == 1), task.LastOrDefault(row => row["misStep"] == 2));
            if (asks == null || asks["yesNextId"] <= 0 || !content["mapDefData"].Has(asks["mapId"]))
                yield return $"{task.First().At}: the player isn't asked to fight anywhere";
            // Reward number 0 is allowed and 99 is the highest; a mission without a thanking row
            // fails too.
            if (thanks == null || thanks["rewardNum"] <= 0 || thanks["rewardId"] is < 0 or > 99)
                yield return $"{task.First().At}: there is no reward in coins or material";
        }

        var events = content["misEventDefData"].Rows;
        foreach (var row in events.Where(row => row.Text("chatListStr") == "")) yield return $"{row.At}: nothing is said";
        foreach (var row in content["misDefData"].Rows.Where(row => row.Text("misEvent") != ""))
        {
            // One row with the same text is enough, and the comparison is exact, capitals
            // included.
            if (events.All(other => other.Text("misEvent") != row.Text("misEvent")))
                yield return $"{row.At}: misEventDefData.csv has no {row.Text("misEvent")}";
        }
        foreach (var row in content["gameLogDefData"].Rows.Where(row => !DiaryKinds.Contains(row.Text("typeStr"))))
            yield return $"{row.At}: the diary never writes about \"{row.Text("typeStr")}\"";
    }
}
