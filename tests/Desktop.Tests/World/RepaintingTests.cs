using System.Numerics;
using Lamplight.Desktop.Window;
using Lamplight.Desktop.World;
using Lamplight.Engine.Loading;
using Raylib_cs;

namespace Lamplight.Desktop.Tests.World;

[Collection("Screen")]
public class RepaintingTests(Screen screen)
{
    const int Width = 960, Height = 544;

    /// <summary>Somebody who hardly moves may stay as he is. Averages of so many pixels hide that, but nothing that was left behind.</summary>
    const int Patch = 16;
    const int Alike = 8, UntilGlowHasCome = 8;

    /// <summary>A processor paints only what has changed, for minutes on end: nothing may stay that has gone, nor be missing that has come.</summary>
    [Fact]
    public void Many_small_changes_make_the_same_picture_as_painting_all_of_it() => screen.Do(() =>
    {
        using var game = new PassingGame(screen, "grown");
        new Look(game.Session).Show("grown", wait: 5);
        var (stage, eye) = (game.Session.Stage, game.Session.Stage.Shown.MainEye!);
        using var world = new WorldRenderer(ContentFolder.Root, PlayerFolder.Cache);
        world.Prepare(stage);
        for (var look = 0; look < 3; look++)
        {
            for (var frame = 0; frame < 40; frame++)
            {
                stage.Step(1 / 20f);
                if (frame < 5 * look) eye.Object.Position += new Vector3(.04f, -.04f, 0);
                world.Draw(stage, eye, Width, Height);
            }
            var changed = Patches();
            world.Close(eye);
            Assert.All(Patches().Zip(changed), patch => Assert.InRange(patch.First - patch.Second, -Alike, Alike));
        }

        byte[] Patches()
        {
            for (var i = 0; i < UntilGlowHasCome; i++) world.Draw(stage, eye, Width, Height);
            var picture = Raylib.LoadImageFromTexture(world.Draw(stage, eye, Width, Height));
            Raylib.ImageColorGrayscale(ref picture);
            Raylib.ImageResize(ref picture, Width / Patch, Height / Patch);
            byte[] patches;
            unsafe
            {
                patches = new ReadOnlySpan<byte>(picture.Data, picture.Width * picture.Height).ToArray();
            }
            Raylib.UnloadImage(picture);
            return patches;
        }
    });
}
