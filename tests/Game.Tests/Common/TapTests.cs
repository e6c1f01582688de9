/*
 * Taps places in the bunker and checks what answers: a room's buttons, a power switch, the
 * turret's notice or the camera. Every tap goes through TapWorld, which projects the place with
 * the current main eye, so the same world point is hit wherever the camera has moved.
 */
namespace Lamplight.Game.Tests.Common;

/// <summary>Taps on the bunker itself, as the player sees it.</summary>
public class TapTests
{
    [Fact]
    public void A_room_shows_its_buttons_until_something_else_is_tapped()
    {
        using var play = Play.InBunker();
        play.Run(3);
        var home = HomeFieldManager.Instance;
        var station = home.powerStation!;
        var overPeople = station.Position + new Vector3(-3, 4, 0);

        TapWorld(play, overPeople);
        Assert.True(station.homeClickUnit!.show);
        // A second tap on the same spot must leave the buttons open, so a tap does not simply
        // toggle them.
        TapWorld(play, overPeople);
        Assert.True(station.homeClickUnit.show);
        // Button centres stay within 480 of the middle, 60 short of an edge at 540.
        foreach (var button in station.homeClickUnit.typeList) Assert.True(MathF.Abs(button.Object.WorldPosition.X) < 540 - 60);

        TapWorld(play, new Vector3(-7.8f, 12, 0));
        Assert.False(station.homeClickUnit.show);
    }

    [Fact]
    public void Whoever_chases_a_thief_and_clicks_beside_him_opens_no_room()
    {
        using var play = Play.InBunker();
        play.Run(3);
        var station = HomeFieldManager.Instance.powerStation!;
        Visitors.Instance.CreatClient(490, null)!.BeClickedByPlayer();
        // The first tap after clicking the thief opens nothing. The same tap opens the room once
        // two seconds have passed, so the run at the end of the loop is part of the test.
        foreach (var opens in new[] { false, true })
        {
            TapWorld(play, station.Position + new Vector3(-3, 4, 0));
            Assert.Equal(opens, station.homeClickUnit!.show);
            play.Run(2);
        }
    }

    [Fact]
    public void The_turret_says_from_when_on_it_takes_orders()
    {
        using var play = Play.InBunker();
        play.Run(3);
        TapWorld(play, play.Game.battery!.Position + new Vector3(-5, 5, 4));
        Assert.Contains(play.Said, line => line.Contains(play.Stage.Texts["炮台操作开启需要科研中心升级到6级！"]));
    }

    [Fact]
    public void A_switch_turns_a_room_off_and_on()
    {
        using var play = Play.InBunker();
        play.Run(3);
        var station = HomeFieldManager.Instance.powerStation!;
        var power = station.Object.GetBelow<BuildingSwitch>()!;
        TapWorld(play, power.Position);
        Assert.False(station.turnOnPower);
        TapWorld(play, power.Position);
        Assert.True(station.turnOnPower);
    }

    [Fact]
    public void From_afar_a_tap_comes_closer()
    {
        using var play = Play.InBunker();
        var camera = CamContrallor.Instance;
        camera.Zoom();
        play.Run(1);
        // The tap lands on a room, but from the overview it only ends the overview and moves the
        // camera to X 25, Z 0. The room's buttons stay hidden.
        TapWorld(play, HomeFieldManager.Instance.researchCenter!.Position + new Vector3(5.2f, 2, 4.5f));
        play.Run(1);
        Assert.Equal((false, 25f, 0f), (camera.isZoomIn, camera.Object.Position.X, camera.Object.Position.Z));
        Assert.False(HomeFieldManager.Instance.researchCenter!.homeClickUnit!.show);
    }

    /// <summary>
    /// The place must be in view and not covered by a window, since the tap is an ordinary one on
    /// the screen. The .3 seconds give the game time to react.
    /// </summary>
    static void TapWorld(Play play, Vector3 place)
    {
        var seen = play.Stage.Screen.ToUi(place, play.Stage.Shown.MainEye!);
        play.Stage.Tap(new Vector2(seen.X, seen.Y));
        play.Run(.3f);
    }
}
