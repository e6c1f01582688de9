using Lamplight.Desktop.Pictures;
using Lamplight.Desktop.World;
using Lamplight.Engine.Loading;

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
        Assert.Equal(["room/nowhere"], library.Missing);
        var pixels = photo.Page.ReadPixels();
        var row = Enumerable.Range(0, photo.Width).Select(x => BitConverter.ToInt32(pixels, ((photo.Y + photo.Height / 2) * photo.Page.Width + photo.X + x) * 4));
        Assert.True(row.Distinct().Count() > 100, "there is a furnished room");
        Directory.Delete(cache, recursive: true);
    }
}
