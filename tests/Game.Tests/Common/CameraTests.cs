/*
 * Drives the home camera the way a player and the game do, through finger drags, the wheel,
 * overview zooms, slides to a place and the battle view, and checks where the rig comes to stand.
 * Each test gets its own instance from xUnit, so each starts with a new bunker, which Dispose
 * ends. Tests act through Stage.Input or the camera itself, let time pass with play.Run, and then
 * read Rig or project world points onto the UI with Stage.Screen. Limits are compared exactly, so
 * they rely on the camera having come to rest.
 */
namespace Lamplight.Game.Tests.Common;

/// <summary>The view over the bunker, moved by the hand and by the game.</summary>
public sealed class CameraTests : IDisposable
{
    readonly Play play = Play.InBunker();
    /// <summary>
    /// Field initialisers run from top to bottom, so the bunker stands before Instance is read.
    /// Keep this below play.
    /// </summary>
    readonly CamContrallor camera = CamContrallor.Instance;

    Stage Stage => play.Stage;
    Vector3 Rig => camera.Object.Position;

    public void Dispose() => play.Dispose();

    [Fact]
    public void The_bunker_stays_under_the_finger_and_glides_on()
    {
        var eye = Stage.Shown.MainEye!;
        var place = new Vector3(-7, 20, 0);
        var before = Stage.Screen.ToUi(place, eye);
        Drag(new Vector2(0, 300), letGo: false);
        var after = Stage.Screen.ToUi(place, eye);
        // A finger moving 300 up carries the same piece of rock 290 to 310 up, so the picture
        // sticks to the finger.
        Assert.InRange(after.Y - before.Y, 290, 310);
        var held = Rig.Y;
        Stage.Input.Release(Stage.Screen.ToPixels(new Vector2(0, -50)));
        play.Run(1);
        Assert.True(Rig.Y < held - 1);
    }

    [Fact]
    public void Nobody_drags_the_view_off_the_bunker()
    {
        // Dragging right and down sends the rig left and up. Twenty swings go far beyond the edge,
        // so the exact values show that the rig is held at its limits.
        for (var i = 0; i < 20; i++) Drag(new Vector2(600, -700));
        Assert.Equal((-78f, camera.topY), (Rig.X, Rig.Y));
        for (var i = 0; i < 20; i++) Drag(new Vector2(-600, 700));
        Assert.Equal((49f, camera.belowY), (Rig.X, Rig.Y));
    }

    [Fact]
    public void From_the_overview_the_player_comes_back_to_the_same_place()
    {
        Drag(new Vector2(200, 300));
        // The view glides on after a release, so the place is noted only once that has died down.
        play.Run(2);
        var before = Rig;
        camera.Zoom();
        play.Run(1);
        camera.Zoom();
        play.Run(1);
        Assert.Equal(before, Rig);
    }

    [Fact]
    public void The_wheel_comes_closer_and_leaves_the_overview()
    {
        camera.Zoom();
        play.Run(.5f);
        // Going by the values, isZoomIn is true in the overview at Z -200 and false close up at Z
        // 20.
        Assert.Equal((true, -200f), (camera.isZoomIn, Rig.Z));
        Stage.Input.PointAt(Stage.Screen.ToPixels(new Vector2(0, -100)));
        for (var i = 0; i < 30; i++)
        {
            Stage.Input.Wheel(1);
            play.Run(.05f);
        }
        play.Run(1);
        Assert.Equal((false, 20f, 1.5f), (camera.isZoomIn, Rig.Z, camera.GetUIUnitScaleRateByCamZ()));
    }

    [Fact]
    public void The_game_leads_the_view_and_jumps_while_it_stands_still()
    {
        camera.SliderToPos(new Vector3(10, 5, 3), true);
        play.Run(.2f);
        Assert.True(camera.inSlider);
        play.Run(.5f);
        // The rig keeps X, stands 10 above the wanted Y (5 becomes 15) and ignores the Z of 3.
        Assert.Equal(new Vector3(10, 15, 0), Rig);

        Stage.Clock.Scale = .01f;
        camera.SliderToBuildingPos(HomeFieldManager.Instance.powerStation, true);
        // No time passes between the call and this check, so at a scale of .01 the camera must
        // jump instead of sliding.
        Assert.Equal(new Vector3(7, 24.5f, 0), Rig); // a little above the middle
        // With the rig at X 7 the right edge lies 15 further on: 21.9 is seen, 22 is not.
        Assert.Equal((true, false), (camera.InMonitor(new Vector3(21.9f, 14.5f, 0)), camera.InMonitor(new Vector3(22, 14.5f, 0))));
    }

    [Fact]
    public void In_a_wide_picture_a_room_makes_way_for_its_window_and_comes_back()
    {
        Stage.Screen.Window = new Vector2(1920, 1080);
        var room = Play.Furnish(41, Ids.adminHouseID);
        AdminHousePanel.Instance.FlashData(room);
        play.Run(1);
        var whileOpen = Rig.Y;
        AdminHousePanel.Instance.OnExit();
        Assert.True(camera.inSlider);
        play.Run(1);
        Assert.Equal((2, 8), (whileOpen - room.Position.Y, Rig.Y - room.Position.Y));
    }

    [Fact]
    public void The_turrets_battle_is_watched_in_landscape_and_fills_an_upright_screen_that_cant_turn()
    {
        Stage.Screen.Window = new Vector2(1920, 1080);
        camera.SetHomeBattleCam(true);
        play.Run(1.2f);
        Assert.Equal((Orientation.Landscape, camera.batterCam), (Stage.Screen.Orientation, Stage.Shown.MainEye));
        Assert.True(Vector3.Distance(new Vector3(10, 110, -128), camera.batterCam!.Position) < 2);
        Stage.Screen.Window = new Vector2(1080, 1920);
        Assert.Equal(Stage.Screen.Window, Stage.Screen.PictureSize);
        camera.SetHomeBattleCam(false);
        Assert.Equal((Orientation.Any, camera.homeCam), (Stage.Screen.Orientation, Stage.Shown.MainEye));
    }

    [Theory, InlineData(1366, 768), InlineData(1440, 900), InlineData(3440, 1440)]
    public void A_wide_window_is_filled_with_all_columns_of_the_bunker(float width, float height)
    {
        Stage.Screen.Window = new Vector2(width, height);
        play.Run(.1f);
        Assert.Equal(Stage.Screen.Window, Stage.Screen.PictureSize);
        foreach (var cave in HomeFieldManager.Instance.allCaveList.Where(cave => cave.Position.Y > 3))
            foreach (var corner in new[] { -5.7f, 5.7f })
            {
                var seen = Stage.Screen.ToUi(cave.Position + new Vector3(corner, 0, 0), Stage.Shown.MainEye!);
                Assert.True(Stage.Screen.Area.Contains(new Vector2(seen.X, seen.Y)), $"{cave.Name} {seen}");
            }
        // What is far away goes on to the edges, too.
        camera.zoomV = -220;
        play.Run(1);
        for (var i = 0; i < 20; i++) Drag(new Vector2(600, 0));
        // Follows the sight line through the lower left corner to the plane Z = 0. From Z -200
        // with a way of Z 1, from.Z / way.Z is -200, so the point lies 200 ways ahead.
        var (from, way) = Stage.Screen.Ray(-Stage.Screen.Size / 2, Stage.Shown.MainEye!);
        Assert.True((from - way * (from.Z / way.Z)).X > -159);
    }

    /// <summary>A swing of the finger over free rock.</summary>
    void Drag(Vector2 way, bool letGo = true)
    {
        // The swing is centred on (0, -50): a way of (0, 300) runs from (0, -200) to (0, 100) in
        // eleven moves, each followed by a frame. With letGo false the finger stays down and the
        // caller has to release it.
        const int steps = 10;
        var from = new Vector2(0, -50) - way / 2;
        Stage.Input.Press(Stage.Screen.ToPixels(from));
        for (var step = 0; step <= steps; step++)
        {
            Stage.Input.Move(Stage.Screen.ToPixels(from + way * step / steps));
            Stage.Step(1 / 30f);
        }
        if (!letGo) return;
        Stage.Input.Release(Stage.Screen.ToPixels(from + way));
        play.Run(.05f);
    }
}
