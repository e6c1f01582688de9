/*
 * Tests the developer's tools: the console that changes a running game, the log on the screen and
 * the scene with soft bodies. The tests tap the buttons as a person would and then read the state
 * of the game or the stage.
 */
namespace Lamplight.Game.Tests.Platform;

public sealed class WorkshopTests
{
    [Fact]
    public void A_player_has_no_console_and_a_developer_changes_the_running_game_with_it()
    {
        using var play = Play.InBunker();
        Assert.Empty(play.Stage.Objects.Every<GameContrallerWin>());

        // Set before the workshop is made, since the test has just shown that a game without it
        // has no console.
        play.Stage.Host.IsWorkshop = true;
        var console = play.Stage.Resources.Make("Platform/Workshop/Workshop")!.Get<Workshop>()!.console;
        console.Object.Active = true;
        play.Run(.5f);
        var (coins, centre) = (play.Game.curCoinNum, play.Game.researchCenter!.data);
        // Begins at 2, so that the tap on rooms[1] with upOrDown off has a level to take away; 0
        // is expected after it.
        centre.level = 2;
        play.Stage.Tap(console.addCoin);
        console.upOrDown.on = false;
        play.Stage.Tap(console.rooms[1]);
        play.Stage.Tap(console.subDay);
        // Words in place of a number must not break the console, so the tap that follows has to
        // pass without an exception.
        console.objIDInput.text = "no number";
        play.Stage.Tap(console.addObj);
        Assert.Equal((coins + 10_000, 0, 1), (play.Game.curCoinNum, centre.level, (int)TimeSystem.Instance.curDay));

        (console.monAIDInput.text, console.monANumInput.text, console.monBIDInput.text, console.monBNumInput.text) = ("500", "2", "500", "3");
        (console.strengthInput.text, console.paceInput.text) = ("300", "50");
        play.FightAtOnce();
        play.Stage.Tap(console.monBattle);
        // Both sides were given kind 500, so 2 and 3 must be added up in one entry and not
        // overwrite each other.
        Assert.Equal(5, HomeBattle.Instance.monDicListList.Single().Single()[500]);
        Assert.False(console.Object.Active);
        play.RunUntil(() => HomeBattle.Instance.Alive.Any(), most: 20);
        var (comes, row) = (HomeBattle.Instance.Alive.First(), play.Game.monsterDefData[500]);
        // Strength and pace are percentages of the table row: 300 makes health and attack three
        // times as large, and 50 halves the speed.
        Assert.Equal((3 * row.baseHp, 3 * row.baseAttack, row.speed / 2), (comes.HP, comes.data.GetDefAttack(), comes.data.speed));
    }

    [Fact]
    public void The_log_shows_two_faults_and_begins_anew_with_the_third()
    {
        using var stage = new Stage();
        var log = stage.Resources.Make("Platform/Workshop/ShowLog")!.Get<ShowLog>()!;
        stage.Log.Write("Nightfall");
        // An ordinary line stays off the screen; only faults are shown.
        Assert.Equal("", log.txt.text);
        // lamp and oil fill the display and wick, the third, clears it first, so oil must be gone.
        foreach (var name in new[] { "lamp", "oil", "wick" }) stage.Log.Fault(name, new InvalidOperationException("broken"));
        Assert.Contains("wick", log.txt.text);
        Assert.DoesNotContain("oil", log.txt.text);
    }

    [Fact]
    public void What_is_soft_falls_holds_together_and_jumps()
    {
        using var stage = new Stage();
        stage.Scenes.Load("workshop");
        // Gives the ball time to fall and settle, because its height now is what the jump is
        // measured against.
        stage.Run(4);
        var ball = stage.Objects.Every<DistrbutedPointsOnSphere>().Single();
        var (rest, size) = (ball.centerPos.Y, Size());
        // Size is the distance from the centre to the farthest point. Below .8 the ball would have
        // collapsed, above 4 it would have come apart.
        Assert.InRange(size, .8f, 4);
        stage.Tap(ball.jump);
        stage.Run(.5f);
        Assert.True(ball.centerPos.Y > rest + .2f, $"{rest} > {ball.centerPos.Y}");

        var stone = stage.Objects.Every<ForceToSB>().Single();
        var lay = stone.Position.X;
        stage.Tap(stone.push);
        stage.Tap(stage.Objects.Every<DropSB>().Single().drop);
        stage.Run(1);
        Assert.True(stone.Position.X > lay + .5f, $"{lay} > {stone.Position.X}");
        // The tap on drop must leave two cubes in the scene.
        Assert.Equal(2, stage.Objects.Every<SBCube>().Count());
        Assert.Equal(0, stage.Log.Faults);

        float Size() => ball.Object.Children.Max(point => Vector3.Distance(point.WorldPosition, ball.centerPos));
    }
}
