/*
 * Checks that asking the library for a person's face is enough to have it photographed. The first
 * Find gives a blank, TakeNext is then repeated until no portrait is wanted, and a later Find
 * gives the photograph.
 */
using Lamplight.Desktop.Pictures;
using Lamplight.Desktop.World;
using Lamplight.Engine.Loading;

namespace Lamplight.Desktop.Tests;

[Collection("Screen")]
public class PortraitTests(Screen screen)
{
    [Fact]
    public void A_face_that_is_wanted_is_photographed()
    {
        var library = PictureLibrary.Open(ContentFolder.Root, Path.Combine(Path.GetTempPath(), "lamplight-test-pictures"));
        var cache = Directory.CreateTempSubdirectory("lamplight").FullName;
        screen.Do(() =>
        {
            using var world = new WorldRenderer(ContentFolder.Root, cache);
            var portraits = new Portraits(library, world.Studio, world.Knows);
            Assert.False(library.Find("actor/906").IsDrawn);
            Assert.False(library.Find("nobody").IsDrawn);
            Assert.True(SpinWait.SpinUntil(() =>
            {
                portraits.TakeNext();
                return !portraits.AreWanted;
            }, 20_000));
        });
        var face = library.Find("actor/906");
        Assert.True(face.IsDrawn);
        // A name that belongs to no person must not keep the portraits waiting for ever; it ends
        // up among the missing ones.
        Assert.Equal(["nobody"], library.Missing);
        var pixels = face.Pixels.Read().Bytes;
        // Reads the middle row, one whole pixel of four bytes as one number, so that different
        // colours can be counted.
        var row = Enumerable.Range(0, face.Width)
            .Select(x => BitConverter.ToInt32(pixels, (face.Height / 2 * face.Width + x) * 4));
        Assert.True(row.Distinct().Count() > 10, "there is more than the wall behind the person");
        Directory.Delete(cache, recursive: true);
    }
}
