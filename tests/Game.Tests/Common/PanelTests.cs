/*
 * Opens and closes windows in a running bunker and compares the clock's scale after each step,
 * because windows and the pause set the pace of the game. The steps within a test build on each
 * other: the scale one window leaves behind is the starting point for the next check.
 */
namespace Lamplight.Game.Tests.Common;

/// <summary>Windows open and close alike, and the game runs at the pace it should have.</summary>
public class PanelTests
{
    [Fact]
    public void A_panel_closes_by_its_button_and_by_Escape_and_sets_the_pace()
    {
        using var play = Play.InBunker();
        var panel = HandBookInfoWin.Instance;
        panel.FlashData(101);
        play.Run(.3f);
        Assert.True(panel.IsOpen);
        play.Stage.Tap(panel.closeBut!);
        Assert.False(panel.IsOpen);

        panel.FlashData(102);
        play.Stage.Input.KeyDown(Key.Escape);
        play.Run(.1f);
        Assert.False(panel.IsOpen);

        play.Stage.Clock.Scale = .5f;
        panel.FlashData(102);
        panel.OnExit();
        Assert.Equal(.5f, play.Stage.Clock.Scale); // whoever lies over others leaves it to them
        CallHeroWin.Instance.FlashData();
        // Unlike the window before, this one sets a pace of its own: the .5 left over becomes 1.
        Assert.Equal(1, play.Stage.Clock.Scale);
        UICameraManager.Instance.HidePanels();
        Assert.Equal((false, true), (CallHeroWin.Instance.IsOpen, MainUIPanel.Instance.view.Active));

        var house = AdminHousePanel.Instance;
        house.FlashData(Play.Furnish(41, Ids.adminHouseID));
        WarringPanel.Instance.warringWin.FlashData("拆除？", () => { });
        WarringPanel.Instance.warringWin.OnClose();
        // Closing the question must give back the pace of the house beneath it, not the normal 1,
        // which returns only when the house closes.
        Assert.Equal(house.Pace, play.Stage.Clock.Scale); // the game still holds its breath
        house.OnExit();
        Assert.Equal(1, play.Stage.Clock.Scale);
    }

    [Fact]
    public void A_pause_all_but_stops_the_game_until_the_player_or_something_else_ends_it()
    {
        using var play = Play.InBunker();
        var pause = PlayerOrPauseBut.Instance;
        play.Stage.Tap(pause.but);
        play.Run(.2f);
        Assert.Equal((.0001f, false), (play.Stage.Clock.Scale, MainUIPanel.Instance.view.Active));
        play.Stage.Tap(pause.playBut);
        play.Run(.2f);
        Assert.Equal((1f, true), (play.Stage.Clock.Scale, MainUIPanel.Instance.view.Active));

        pause.OnSwith();
        // Something else sets the pace while the pause is on. Within .1 seconds the pause has to
        // notice, end itself and hide its window.
        play.Stage.Clock.Scale = 1;
        play.Run(.1f);
        Assert.Equal((false, false), (pause.isPause, pause.pauseWin.Active));
    }
}
