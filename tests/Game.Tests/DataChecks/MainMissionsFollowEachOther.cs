/*
 * Checks the chain of main missions as MainMissions gives it, in the order of its rows. It looks
 * at the start of the chain, at the names of the lessons, at lessons started twice, and at the
 * order in which lessons must come.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>A lesson hangs for good if it starts before the one it builds on.</summary>
public sealed class MainMissionsFollowEachOther : IDataCheck
{
    /// <summary>
    /// Each line is an order of its own, and other lessons may stand in between. A shared name such
    /// as addCrew ties two lines together.
    /// </summary>
    static readonly string[][] Lessons =
    [
        ["firstScrapFactoy", "firstMine", "atOnceProduce", "drageCave", "firstFactory", "firstProduct", "mulSpeedProduce", "addCrew"],
        ["addCrew", "firstGreenhouse", "firstPlant"],
        ["activeRC", "firstResearch"],
        ["activeRC", "addRCAdmin"],
        ["showZombie", "showZombieB", "showZombieC"],
        ["firstPowerFactory", "mulPowerStation"],
    ];

    public IEnumerable<string> Problems(ContentFiles content)
    {
        var chain = MainMissions.Of(content);
        if (chain[0].Id != 200) yield return $"{chain[0].At}: the chain begins with 200, which brings the first crew";
        foreach (var row in chain.Where(row => row.Text("flowStep") != "" && !Enum.TryParse<flowStep>(row.Text("flowStep"), out _)))
        {
            yield return $"{row.At}: there is no lesson \"{row.Text("flowStep")}\"";
        }

        // Missions without a lesson stay in as empty strings, so that a place in this list is also
        // the place in the chain.
        var lessons = chain.Select(row => row.Text("flowStep")).ToList();
        foreach (var twice in lessons.Where(lesson => lesson != "").GroupBy(lesson => lesson).Where(group => group.Count() > 1))
        {
            yield return $"misDefData.csv: lesson {twice.Key} is started twice";
        }
        foreach (var order in Lessons)
        {
            // Places 3, 7, 5 differ from their sorted order and are reported. Missing lessons need
            // the test for -1, because a missing first one would sort to the front and pass.
            var places = order.Select(lesson => lessons.IndexOf(lesson)).ToList();
            if (places.Contains(-1) || !places.SequenceEqual(places.Order()))
                yield return $"misDefData.csv: the lessons {string.Join(", ", order)} must all come, in this order";
        }

        // The lesson about the waves shows mission 231 and expects it to be the next one.
        var waves = lessons.IndexOf("showZombieC");
        // If the chain ends with showZombieC, the next row is null, which also differs from 231
        // and is reported.
        if (chain.ElementAtOrDefault(waves + 1)?.Id != 231) yield return "misDefData.csv: 231 must follow the mission that starts showZombieC";
    }
}
