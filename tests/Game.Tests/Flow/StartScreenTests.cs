/*
 * Walks from the agreement or the start screen into a running game, and checks what saved data
 * does on the way. These tests drive a Stage themselves, because the scenes in between matter;
 * Played uses a Play merely to prepare a store with two saved games. Open loads the first scene,
 * taps on the buttons lead on, and WaitFor runs the stage until the next scene stands. The coin
 * numbers 777 and 888 tell which saved game was taken up.
 */
namespace Lamplight.Game.Tests.Flow;

/// <summary>The way into a game, through the real scenes and by the buttons that a player taps.</summary>
public sealed class StartScreenTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new object for each test, so no stage is shared. Open puts
    /// another in its place when a test brings its own store.
    /// </summary>
    Stage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Looked up at each use, since loading the scene again brings a new panel; a kept reference
    /// would point to the old one.
    /// </summary>
    static StarGamePanel Screen => StarGamePanel.Instance;

    void Open(string scene, Store? store = null)
    {
        if (store != null) stage = new Stage(2, store);
        stage.Scenes.Load(scene);
        stage.Run(1);
    }

    /// <summary>
    /// Runs in tenths of a second until the scene stands and gives up after 20 seconds of stage
    /// time, so a scene that never comes fails the test with its name instead of hanging.
    /// </summary>
    void WaitFor(string scene)
    {
        for (var waited = 0f; stage.Scenes.Current != scene; waited += .1f)
        {
            Assert.True(waited < 20, $"{scene} didn't come; {stage.Scenes.Current} stands.");
            stage.Run(.1f);
        }
    }

    /// <summary>
    /// Leaves two games in the store: a kept one with 777 coins under 2000, and the running one
    /// with 888. The coins change between the two saves, which is what tells them apart.
    /// </summary>
    static Store Played()
    {
        var store = new Store();
        store.Set("beginFlow", nameof(flowStep.dropFromRocket));
        using var play = Play.Ready(store);
        play.Game.curCoinNum = 777;
        play.Archive.SaveCurArchive(2000);
        play.Game.curCoinNum = 888;
        play.Archive.SaveCurArchive(ArchiveInfo.Running);
        return store;
    }

    [Fact]
    public void The_first_start_leads_through_the_agreement_straight_to_a_new_game()
    {
        Open("agreement");
        stage.Tap(stage.Objects.Every<XieYePanel>().Single().agreeBut);
        WaitFor("starGame");
        stage.Run(.2f);
        // At the first start the choice of difficulty is open without a tap, and the way to a
        // larger Ember is hidden.
        Assert.Equal((true, false), (Screen.gameDiffWin.Object.IsShown, Screen.gameDiffWin.next.Active));
        // Saved before the difficulty is chosen: the new game has to take the length of its day
        // from the choice and still keep this volume.
        new GameSettingData { bgVolume = -12 }.SaveIn(stage.Store); // the music was too loud
        stage.Tap(Screen.gameDiffWin.diffUnitList[0].Get<Widget>()!);
        stage.Tap(Screen.gameDiffWin.diffUnitList[2].Get<Widget>()!);
        // The second tap must take the mark away from the first, so that one choice stays.
        Assert.Equal([false, false, true], Screen.gameDiffWin.diffUnitList.Select(unit => unit.mask.Active));
        stage.Tap(Screen.gameDiffWin.confirmBut);
        WaitFor("dusk");
        stage.Run(.1f);
        stage.Input.KeyDown(Key.Escape);
        WaitFor("cg");
        stage.Run(.1f);
        // The scene must ignore this: the skip button still has to be there after the 1.5 seconds.
        stage.Input.GoBack(); // once more in a hurry: that was no answer to the pod
        stage.Run(1.5f);
        stage.Tap(stage.Objects.Every<ShowCGLog>().Single().skipBut);
        WaitFor("game");
        stage.Run(2);
        Assert.Equal((Difficulty.Of(2)!.DayTime, -12f), ((int)TimeSystem.Instance.oneDayTime, stage.Mixer.Get("BGM_volume")));

        // What the player changes later outlasts a visit to the menu.
        GameInfo.Instance.settingData.oneDayTime = 777;
        stage.Scenes.Load("starGame");
        stage.Run(1);
        stage.Tap(Screen.goOnGameBut);
        WaitFor("game");
        stage.Run(2);
        // Going on reads the saved settings; applying the difficulty once more would bring its own
        // length of day back.
        Assert.Equal(777, (int)TimeSystem.Instance.oneDayTime);
    }

    [Fact]
    public void Refusing_ends_the_program_and_leaves_nothing()
    {
        Open("agreement");
        stage.Tap(stage.Objects.Every<XieYePanel>().Single().refuseBut);
        Assert.True(stage.Host.HasEnded);
        // Not even a note of the refusal may be stored, so the next start begins with the
        // agreement again.
        Assert.Empty(stage.Store.Keys);
    }

    [Fact]
    public void A_new_game_asks_before_it_wipes_the_old_ones_and_leaves_a_star_the_slate_and_the_way_to_a_larger_Ember()
    {
        var store = Played();
        store.Set(Launch.HasFlown, 1);
        // The own record lies alone under one key and the others as a list under a second one. The
        // slate has to join both after the wipe.
        store.Set("rank_survivalDay", Json.Write(new RankData("Ada", 93, 0) { isSelf = true }));
        store.Set("rank_survivalDay_before", SavedText.Records([new RankData("Bo", 120, 0), new RankData("Cy", 12, 1)]));
        Open("starGame", store);
        stage.Tap(Screen.newGameBut);
        Assert.False(Screen.gameDiffWin.Object.IsShown);
        // Cancelling must lead back to the start, from where the same question can be asked again.
        stage.Tap(Screen.newGameWin.cancelBut);
        stage.Tap(Screen.newGameBut);
        stage.Tap(Screen.newGameWin.newGameBut);
        stage.Run(.2f);
        // Saying yes has wiped nothing yet. The old game goes when the difficulty is confirmed,
        // and the checks below then find no current archive and an empty list.
        Assert.NotNull(ArchiveInfo.Instance.curArchive);
        stage.Tap(Screen.gameDiffWin.diffUnitList[0].Get<Widget>()!);
        stage.Tap(Screen.gameDiffWin.nextEmber);
        stage.Tap(Screen.gameDiffWin.confirmBut);
        WaitFor("cg");
        Assert.Equal(1, UserData.Load(stage.Store)!.periodNum);
        Assert.Equal((0, null, 0), (ArchiveInfo.Instance.gameDiffLv, ArchiveInfo.Instance.curArchive, ArchiveInfo.Instance.archiveList.Count));
        stage.Scenes.Load("starGame");
        stage.Run(.2f);
        Assert.True(Screen.star.Active);
        ILeaderboard slate = new HomeSlate();
        slate.Report("survivalDay", "Di", 40);
        // Places follow the value, 120, 93, 40, 12, and not the order of storing. The newest
        // report, Di, is now the player's own, although Ada was marked so before.
        Assert.Equal(["1 Bo 120", "2 Ada 93", "3 Di 40", "4 Cy 12"], slate.Top("survivalDay").Select(line => $"{line.order + 1} {line.actorName} {line.value}"));
        Assert.Equal("Di", slate.Own("survivalDay")!.actorName);
    }

    /// <summary>
    /// The limit is 6 times the pictures per second, which is six seconds of stage time at either
    /// speed. Progress that moved by a fixed amount per picture would take five times as long at 12
    /// as at 60.
    /// </summary>
    [Theory, InlineData(60), InlineData(12)]
    public void Going_on_shows_how_far_it_is_never_runs_backwards_and_is_as_quick_on_a_slow_machine(int picturesASecond)
    {
        Open("starGame", Played());
        stage.Tap(Screen.goOnGameBut);
        var shown = new List<int>();
        while (stage.Scenes.Current == "starGame" && shown.Count < 6 * picturesASecond)
        {
            shown.Add(Screen.preV);
            stage.Step(1f / picturesASecond);
        }
        Assert.Equal("game", stage.Scenes.Current);
        // A list that equals its sorted self never goes down, though it may stand still.
        Assert.Equal(shown.Order(), shown);
        Assert.True(shown.Max() > 90);
        stage.Run(2);
        Assert.Equal(888, GameInfo.Instance.curCoinNum);
    }

    [Fact]
    public void A_kept_game_can_be_taken_up_again()
    {
        Open("starGame", Played());
        stage.Tap(Screen.loadGameBut);
        stage.Run(.1f);
        stage.Tap(Screen.archivePanel.uiUnitBG.Cells.Single().Get<ArchievUnit>()!.GoCurArchive);
        // It would take the place of the running game.
        Assert.False(Screen.progressG.Active);
        stage.Tap(Screen.archivePanel.question.confirmBut);
        WaitFor("game");
        stage.Run(.5f);
        // 777 belongs to the kept game; 888 would mean that the running one was loaded.
        Assert.Equal(777, GameInfo.Instance.curCoinNum);
    }

    [Fact]
    public void The_start_screen_looks_into_the_players_own_bunker()
    {
        var store = Played();
        // The entry of cave 41 names a record, and the record holds the room. Cave 42 is dug but
        // empty, and cave 43 has no entry, so it shows as undug.
        store.Set("cave_41_-1", UnitBase.RecordKey(106, 41));
        store.Set(UnitBase.RecordKey(106, 41), Json.Write(new BuildingData { ID = 106, hasBuilded = true, isTurnOn = true }));
        store.Set("cave_42_-1", "activeCave");
        Open("starGame", store);
        // Cave and room add up to the number that the stored keys carry.
        var halls = stage.Objects.Every<SavedHall>().ToDictionary(hall => hall.cave + hall.room, hall => hall.hall.use);
        Assert.Equal(("room.106", "room.empty", "room.undug1"), (halls[41], halls[42], halls[43]));
    }

    [Fact]
    public void Without_a_saved_game_nothing_can_be_continued()
    {
        var store = new Store();
        // The flag claims a game, but no archive stands behind it, so neither button may open
        // anything.
        store.Set("hasGame", 1);
        Open("starGame", store);
        stage.Tap(Screen.goOnGameBut);
        stage.Tap(Screen.loadGameBut);
        stage.Run(.2f);
        Assert.False(Screen.progressG.Active || Screen.archivePanel.view.IsShown);
    }
}
