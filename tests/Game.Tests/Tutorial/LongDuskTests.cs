/*
 * Plays the scene "dusk" to its end in two ways, once with the pointer held on the enemies and
 * then skipped, once with no input at all. The constructor runs before each test, fills the store,
 * loads the scene and chooses the difficulty after four seconds of play. Both tests have to arrive
 * in the scene "cg".
 */
namespace Lamplight.Game.Tests.Tutorial;

/// <summary>The evening before the game, on a stage where somebody has just chosen how hard it shall be.</summary>
public sealed class LongDuskTests : IDisposable
{
    readonly Stage stage = new();

    public LongDuskTests()
    {
        stage.Store.Set("hasGame", 1);
        new GameSettingData { bgVolume = -12 }.SaveIn(stage.Store);
        stage.Scenes.Load("dusk");
        stage.Run(4);
        ArchiveInfo.Instance.gameDiffLv = 2;
    }

    public void Dispose() => stage.Dispose();

    static GameInfo Game => GameInfo.Instance;
    LongDusk Story => stage.Objects.Every<LongDusk>().Single();

    /// <summary>
    /// Reads each key as text, as whole number and as fraction, because the kind of an entry isn't
    /// known here. Sorted keys make two snapshots comparable as plain strings.
    /// </summary>
    string Saved() => string.Join('\n', stage.Store.Keys.Order().Select(key => $"{key} {stage.Store.Text(key)} {stage.Store.Int(key)} {stage.Store.Float(key)}"));

    [Fact]
    public void Everything_fires_where_the_player_points_and_nothing_of_it_is_kept()
    {
        stage.Store.TakeBack();
        var before = Saved();
        var guns = Game.battery!.guns.activedWeaponList.GroupBy(gun => gun.ID).ToDictionary(kind => kind.Key, kind => kind.Count());
        Assert.Equal(new() { [0] = 3, [1] = 4, [2] = 2, [3] = 2, [5] = 2, [6] = 2 }, guns);

        var crowd = HomeBattle.Instance.Alive.MinBy(monster => MathF.Abs(monster.Position.X - 40))!.Position;
        stage.Input.Press(stage.Screen.ToPixels(Flat(stage.Screen.ToUi(crowd, Story.eye.eye))));
        stage.Run(2);
        Assert.InRange(HomeBattle.Instance.killed, 8, 200);
        stage.Input.Release(stage.Input.Pointer);
        // Saves on purpose in the middle of the scene; the store must still equal the snapshot
        // taken before the shooting.
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);

        stage.Tap(Story.skipBut);
        stage.Run(1);
        Assert.Equal("cg", stage.Scenes.Current);
        Assert.Equal(before, Saved());
        Assert.Equal((2, null), (ArchiveInfo.Instance.gameDiffLv, ArchiveInfo.Instance.curArchive));
    }

    [Fact]
    public void Whoever_only_watches_sees_all_lamps_but_one_go_out_within_two_minutes()
    {
        var story = Story;
        // At most 100 seconds pass here and 20 more below, which makes the two minutes.
        for (var seconds = 0; story.lastLight.Exists() && !story.lastLight.Active; seconds++)
        {
            Assert.True(seconds < 100);
            Assert.True(Game.battery!.data.hp > 0);
            stage.Run(1);
        }
        Assert.Equal([0], story.lamps.Index().Where(lamp => lamp.Item.use != "dusk.lamp.out").Select(lamp => lamp.Index));
        Assert.Equal(GunRack.MainGun, Game.battery!.guns.activedWeaponList.Single(gun => gun.Object.IsShown).ID);
        stage.Run(20);
        Assert.Equal("cg", stage.Scenes.Current);
    }

    static Vector2 Flat(Vector3 place) => new(place.X, place.Y);
}
