/*
 * Measures how long play and saving take and hands the figures to Figures, with no assertion of
 * its own. One test runs a day of the saved game "week-12" with a lesson open. The other builds a
 * bunker, closes it, opens it again from the same file and times the start, a save in memory and a
 * save followed by a flush. The file must be closed by GrownBunker before the second Store opens
 * it.
 */
using Lamplight.Tests;

namespace Lamplight.Game.Tests.State;

[Trait("Category", "Speed")]
public class SpeedTests
{
    /// <summary>The figure to compare: whatever slows the rules down can be seen here. The lesson stays, since nobody reads it.</summary>
    [Fact]
    public void A_day_of_a_late_bunker() =>
        Figures.Cost("a day of a bunker in its twelfth week, with a lesson on the screen", Lesson, play => play.Run(TimeSystem.Instance.oneDayTime));

    /// <summary>
    /// The lesson is opened here, before the measured part begins, so the figure holds the cost of
    /// having it open but not of opening it.
    /// </summary>
    static Play Lesson()
    {
        var play = Play.GoOnWith("week-12");
        GuidPanel.Instance.FlashData(play.Game.guidDefData[5]);
        return play;
    }

    // A grown bunker: twenty rooms and eighty people.
    static readonly int[] Rooms = [102, 103, 104, 105, 106, 108, 109, 110, 111, 111, 112, 125, 125, 126, 126, 111, 102];

    static Store GrownBunker(string file)
    {
        var store = new Store(file);
        // Disposed when the method returns, so the play has ended before the caller measures the
        // file or opens it again.
        using var play = Play.InBunker(store);
        // Zip pairs caves with ids in order and stops at the shorter of the two lists.
        foreach (var (cave, id) in HomeFieldManager.Instance.allCaveList.Zip(Rooms))
        {
            cave.BuildingForceById(id);
            cave.building!.MarkBuilt();
        }
        Settle(AdminstorManager.Instance.adminstorDataList, 126, 902, 20);
        Settle(AdminstorManager.Instance.crewDataList, 125, 484, 30);
        Settle(AdminstorManager.Instance.soldierDataList, 110, 700, 30);
        return store;
    }

    static void Settle(List<ActorData> roster, int home, int kind, int num)
    {
        // The room must already stand: 126, 125 and 110 are all in Rooms, so Settle has to come
        // after the building.
        var house = HomeFieldManager.Instance.GetBuildingByID(home)!;
        // Stamps stay distinct for up to a hundred people of a kind: kind 902 gets 90200 to 90219,
        // kind 484 gets 48400 to 48429.
        for (var i = 0; i < num; i++)
            roster.Add(new ActorData(kind) { actorName = $"somebody {i}", dateStamp = kind * 100 + i, belongDataStamp = house.data.dateStamp });
    }

    [Fact]
    public void Starting_and_saving_a_grown_bunker()
    {
        var file = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName(), "games.db");
        GrownBunker(file);
        // Read before the second play begins, so the saves measured below add nothing to it.
        var size = new FileInfo(file).Length / 1024d;

        var start = System.Diagnostics.Stopwatch.StartNew();
        using (var play = Play.InBunker(new Store(file)))
        {
            Figures.Say($"start of a saved bunker, from the store to the first second of play ({play.Stage.Clock.Frame} frames)",
                start.Elapsed.TotalMilliseconds);
            Figures.Say("one save of everything, in memory", Figures.Measure(() =>
            {
                // One more coin each time, so that no save finds the game just as the last one
                // left it.
                play.Game.AddOrSubCoin(1);
                play.Archive.SaveCurArchive(ArchiveInfo.Running);
            }, times: 30, warmUp: 5));
            Figures.Say("the same, until it is on the disk", Figures.Measure(() =>
            {
                play.Game.AddOrSubCoin(1);
                play.Archive.SaveCurArchive(ArchiveInfo.Running);
                play.Stage.Store.Flush();
            }, times: 30, warmUp: 5));
        }
        Figures.Say("its store on the disk", size, "KB");
        Directory.Delete(Path.GetDirectoryName(file)!, true);
    }
}
