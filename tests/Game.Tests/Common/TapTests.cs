using System.Numerics;
using Lamplight.Engine;
using Lamplight.Game.Buildings;
using Lamplight.Game.Bunker;
using Lamplight.Game.Common;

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
        var (station, centre) = (home.powerStation!, home.researchCenter!);

        TapWorld(play, station.Position + new Vector3(-3, 2, 0));
        Assert.True(station.homeClickUnit!.show);
        TapWorld(play, station.Position + new Vector3(-3, 2, 0));
        Assert.True(station.homeClickUnit.show);

        TapWorld(play, new Vector3(-7.8f, 12, 0));
        Assert.False(station.homeClickUnit.show);
    }

    static void TapWorld(Play play, Vector3 place)
    {
        var seen = play.Stage.Screen.ToUi(place, play.Stage.Shown.MainEye!);
        play.Stage.Tap(new Vector2(seen.X, seen.Y));
        play.Run(.3f);
    }
}
