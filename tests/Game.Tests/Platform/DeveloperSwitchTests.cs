/*
 * Sets fields of GameTestManager, by name through LiveFields or directly, and checks what the game
 * makes of them in the steps that follow. The board is shared and acts only when the stage steps.
 */
namespace Lamplight.Game.Tests.Platform;

public class DeveloperSwitchTests
{
    [Fact]
    public void A_switch_acts_once_and_leaves_the_pace_to_others()
    {
        using var play = Play.InBunker();
        var board = GameTestManager.Instance;
        Assert.Equal((false, false, false), (board.closeRandomEvent, board.closeTribeEvent, board.cancelExploerEvent));
        LiveFields.Set(play.Stage, "GameTestManager.timeScale", "5");
        LiveFields.Set(play.Stage, "GameTestManager.buyedObj", "diamond");
        LiveFields.Set(play.Stage, "GameTestManager.buyGoods______", "true");
        (board.matA, board.getMat________) = (new Vector2(21, 30), true);
        var (water, wood) = (play.Game.curdiamond, play.Game.GetObjStoredNum(21));
        play.Stage.Step(.01f);
        // A second step, so that a switch which stayed on would show as 200 and 60 and not as 100
        // and 30.
        play.Stage.Step(.01f);
        Assert.Equal((water + 100, wood + 30, 5f), (play.Game.curdiamond, play.Game.GetObjStoredNum(21), play.Stage.Clock.Scale));
        // Somebody else changes the pace. The board must not put its 5 back, and acts again only
        // when its own timeScale gets a new value.
        play.Stage.Clock.Scale = .5f;
        play.Stage.Step(.01f);
        Assert.Equal(.5f, play.Stage.Clock.Scale);
        board.timeScale = 1;
        play.Stage.Step(.01f);
        Assert.Equal(1, play.Stage.Clock.Scale);
    }

    [Fact]
    public void A_level_never_falls_below_the_first()
    {
        using var play = Play.InBunker();
        var board = GameTestManager.Instance;
        var centre = play.Game.researchCenter!;
        centre.data.level = 1;
        (board.buildingId, board.isAdd, board.chengeV, board.upgreadeBuilding_________) = (101, false, 3, true);
        play.Stage.Step(.01f);
        // 1 less 3 would be -2; the level stops at 0, the lowest one kept.
        Assert.Equal(0, centre.data.level);
    }
}
