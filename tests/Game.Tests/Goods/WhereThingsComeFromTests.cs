/*
 * Checks the way that leads from an item's window to the explore panel. Both tests start from the
 * save "week-12" with the same ore, which differs only in where the player is: on the country map
 * the way is taken, in a trade it isn't offered. xunit makes a new instance for each test, so
 * neither sees the other's open windows.
 */
namespace Lamplight.Game.Tests.Goods;

/// <summary>The window about a thing leads to where it comes from, from anywhere that can be left.</summary>
public sealed class WhereThingsComeFromTests : IDisposable
{
    const int TitaniumOre = 24;

    readonly Play play = Play.GoOnWith("week-12");

    public void Dispose() => play.Dispose();

    static ItemInfoWin Window => ItemInfoWin.Instance;

    [Fact]
    public void Whoever_goes_there_from_the_map_of_the_country_has_left_it()
    {
        MapWin.Instance.FlashData();
        play.Run(1);
        Window.FlashDataById(TitaniumOre);
        play.Run(.4f);
        play.Stage.Tap(Window.goExplore);
        play.Run(3);
        Assert.Equal((true, false, true), (play.Game.InHome, MapWin.Instance.IsOpen, ExplorePanel.Instance.IsOpen));
    }

    [Fact]
    public void Whoever_trades_on_the_way_isnt_led_away_from_the_caravan()
    {
        Ways.Take("DealPanel");
        play.Run(1);
        Window.FlashDataById(TitaniumOre);
        // With a trade open, releaseBuyMesBut is the one child of the ways that may be active.
        Assert.DoesNotContain(Window.ways.Object.Children, way => way.Active && way != Window.releaseBuyMesBut.Object);
        Window.ReleaseMessage(isBuy: true);
        play.Run(.4f);
        play.Stage.Tap(WarringPanel.Instance.warringWin.confirmBut);
        play.Run(.4f);
        Assert.Equal((false, true), (Window.IsOpen, DealPanel.Instance.IsOpen));
    }
}
