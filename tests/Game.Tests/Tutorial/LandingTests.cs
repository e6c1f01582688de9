/*
 * Plays the opening of a new game and reloads of saved ones, and checks the state that each leaves
 * behind. A Play advances the game through Run and taps through its Stage, while the checks read
 * the game's singletons. Where a game is continued, two Plays use one Store in turn: the first
 * saves with SaveCurArchive and is disposed before the second is made on that Store.
 */
namespace Lamplight.Game.Tests.Tutorial;

public sealed class LandingTests
{
    /// <summary>Skipped at the first word, or watched to the end: the same bunker.</summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void However_the_Keeper_lands_the_bunker_begins_alike(bool skips, int day)
    {
        using var play = Play.InBunker(isNew: true);
        var window = DialogPanel.Instance;
        // Ends as soon as dropFromRocket counts as activated; after 300 rounds the assertion fails
        // instead of letting the loop hang.
        for (var waited = 0; !GameBeginFlow.Instance.hasActivedStep(flowStep.dropFromRocket); waited++)
        {
            Assert.True(waited < 300, "nobody has landed");
            play.Run(1);
            if (!window.IsOpen) continue;
            // One case taps skipGuildBut as soon as the window is open, the other taps skipBut
            // only in a round in which it is shown.
            if (skips) play.Stage.Tap(window.skipGuildBut);
            else if (window.skipBut.Object.IsShown) play.Stage.Tap(window.skipBut);
        }

        var (game, home) = (play.Game, HomeFieldManager.Instance);
        // Only the day may differ between the two ways: 1 after skipping, 0 after watching. The
        // cast drops the part of the day that has passed.
        Assert.Equal((0, 100, day), (game.curCoinNum, game.curPopularity, (int)TimeSystem.Instance.curDay));
        Assert.Equal((5, 20), (game.GetObjStoredNum(Ids.foodId), game.GetObjStoredNum(Ids.mineA)));
        Assert.InRange(game.powerStation!.GetCurCapcity(), 15000, 15500);
        Assert.True(home.powerStation!.TurnOnPower && game.battery!.TurnOnPower);
        Assert.False(CamContrallor.Instance.frezeX);
        Assert.Contains("initGameData", play.Stage.Store.Keys);
    }

    /// <summary>Before anything has fallen, in the middle of the blast, and while the hatch is stuck.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(11.5f)]
    [InlineData(18)]
    public void Whoever_skips_the_show_leaves_nothing_of_it_behind(float after)
    {
        using var play = Play.InBunker(isNew: true);
        while (!play.Stage.Objects.Every<Landing>().Any()) play.Run(.1f);
        // The time counts from the appearance of the Landing, which was looked for in steps of .1,
        // so it is exact to about that much.
        play.Run(after);
        play.Stage.Tap(play.Find<Landing>().skipBut);
        play.Run(5);
        Assert.True(GameBeginFlow.Instance.hasActivedStep(flowStep.dropFromRocket));
        Assert.Empty(play.Stage.Objects.Every<Landing>());
        Assert.Empty(play.Stage.Objects.Every<Monster>());
        Assert.DoesNotContain(play.Stage.Objects.Every<Client>(), person => person.data.ID is 499 or 3900);
        // The show may change the clock's speed and the camera, so a skip has to put back both,
        // not just remove the figures.
        Assert.Equal((1, CamContrallor.Instance.homeCam), (play.Stage.Clock.Scale, play.Stage.Shown.MainEye));
        Assert.False(WarringPanel.Instance.mask.Active || MoveMask.Instance.inShow);
        Assert.True(play.Game.battery!.TurnOnPower);
    }

    /// <summary>Nobody falls from the sky again where people have lived for weeks.</summary>
    [Fact]
    public void A_bunker_older_than_the_lessons_goes_on_as_it_was()
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            play.HireFirstCrew();
            TimeSystem.Instance.curDay = 20.3f;
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        // Only the record of the lessons goes; the saved day 20.3 and the crew stay, so the next
        // Play meets an old bunker without that record.
        store.Delete("beginFlow");

        using var again = Play.InBunker(store, isNew: true);
        again.Run(5);
        Assert.Empty(again.Stage.Objects.Every<Landing>());
        Assert.Equal(20, (int)TimeSystem.Instance.curDay);
        Assert.NotNull(Missions.Instance.curMainMisData);
    }

    /// <summary>Whoever leaves before the first crew has been taken in finds the site as it was; a crew would have finished meanwhile.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void The_first_beds_stand_only_where_a_crew_builds_them(bool hasCrew)
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            if (hasCrew) play.HireFirstCrew();
            else HomeFieldManager.Instance.GetCaveByIndex(41)!.BuildingForceById(Ids.trainRoomID);
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using var again = Play.InBunker(store);
        var cave = HomeFieldManager.Instance.GetCaveByIndex(41)!;
        // With a crew the pair must be (true, false), without one (false, true). A missing mainObj
        // gives null, which equals neither value and fails the test.
        Assert.Equal((hasCrew, !hasCrew), (cave.building!.data.hasBuilded, cave.mainObj?.Active));
    }
}
