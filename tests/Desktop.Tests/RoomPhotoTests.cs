/*
 * Checks that rooms and small scenes are photographed once somebody has asked the library for
 * them. Both tests ask by name, repeat TakeNext until nothing is wanted, and look at the library
 * again. The work runs inside screen.Do, where the world renderer is also made and disposed of;
 * the finished pictures are read after it.
 */
using Lamplight.Desktop.Pictures;
using Lamplight.Desktop.World;
using Lamplight.Engine.Loading;
using Lamplight.Engine;

namespace Lamplight.Desktop.Tests;

[Collection("Screen")]
public class RoomPhotoTests(Screen screen)
{
    [Fact]
    public void A_room_that_a_panel_wants_is_photographed()
    {
        var library = PictureLibrary.Open(ContentFolder.Root, Path.Combine(Path.GetTempPath(), "lamplight-test-pictures"));
        var cache = Directory.CreateTempSubdirectory("lamplight").FullName;
        screen.Do(() =>
        {
            using var world = new WorldRenderer(ContentFolder.Root, cache);
            using var rooms = new RoomPhotos(library, world);
            Assert.False(library.Find("room/102").IsDrawn);
            Assert.False(library.Find("room/nowhere").IsDrawn);
            Assert.True(SpinWait.SpinUntil(() =>
            {
                rooms.TakeNext();
                return !rooms.AreWanted;
            }, 60_000));
        });
        var photo = library.Find("room/102");
        // The unknown room no longer counts as wanted, or the loop above would run into its time
        // limit. It is listed as missing instead.
        Assert.Equal(["room/nowhere"], library.Missing);
        var pixels = photo.Pixels.Read().Bytes;
        var row = Enumerable.Range(0, photo.Width)
            .Select(x => BitConverter.ToInt32(pixels, (photo.Height / 2 * photo.Width + x) * 4));
        // An empty or evenly filled picture has few colours in its middle row; more than 100 speak
        // for a room with things in it.
        Assert.True(row.Distinct().Count() > 100, "there is a furnished room");
        Directory.Delete(cache, recursive: true);
    }

    [Fact]
    public void Every_small_scene_is_photographed_while_the_game_goes_on()
    {
        var library = PictureLibrary.Open(ContentFolder.Root, Path.Combine(Path.GetTempPath(), "lamplight-test-pictures"));
        var cache = Directory.CreateTempSubdirectory("lamplight").FullName;
        var folder = Path.Combine(ContentFolder.Root, "prefabs", "Photos");
        // A file a/b.xml below Photos becomes "photo/a/b". Windows separates folders with
        // backslashes, so they are turned into the slashes that picture names use.
        var names = ContentFolder.Files("prefabs/Photos", ".xml")
            .Select(file => "photo/" + Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/')).ToList();
        screen.Do(() =>
        {
            using var game = new Stage();
            using var world = new WorldRenderer(ContentFolder.Root, cache);
            using var photos = new ScenePhotos(library, world);
            // The blank results are of no interest here: asking is what makes the photographs
            // wanted.
            foreach (var name in names) library.Find(name);
            Assert.True(SpinWait.SpinUntil(() =>
            {
                photos.TakeNext();
                // Photographing must leave the stage of the running game as the current one,
                // checked after each step and not just at the end.
                Assert.Same(game, Stage.Current);
                return !photos.AreWanted;
            }, 240_000));
        });
        Assert.All(names, name => Assert.True(library.Find(name).IsDrawn));
        Directory.Delete(cache, recursive: true);
    }
}
