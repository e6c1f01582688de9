/*
 * Builds a small world in a temporary folder, lets a renderer paint it, and judges the result by
 * the green channel of pixels read back. The constructor writes the model and effect texts, puts a
 * lit room and an eye on a stage, and prepares the renderer; each test then changes the scene,
 * steps the stage and draws again. Middle reads one pixel and Paint a whole picture, and several
 * tests compare an eye that has been painted for many frames with a new eye at the same place.
 * Renderer calls run inside screen.Do, and tests that bring in another model call Prepare again
 * before drawing.
 */
using System.Numerics;
using Lamplight.Desktop.Pictures;
using Lamplight.Desktop.Widgets;
using Lamplight.Desktop.Window;
using Lamplight.Desktop.World;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Engine;
using Lamplight.Engine.Loading;
using Lamplight.Engine.Show;
using Raylib_cs;
using Model = Lamplight.Engine.Show.Model;

namespace Lamplight.Desktop.Tests.World;

[Collection("Screen")]
public sealed class RendererTests : IDisposable
{
    const int Width = 120, Height = 120;

    /// <summary>Enough frames for a thing to count as standing still.</summary>
    const int Settled = 12;

    /// <summary>Glow comes a little late.</summary>
    const int UntilGlowHasGone = 6;

    readonly Screen screen;
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("lamplight");
    readonly Stage stage = new();
    readonly Model model;
    readonly Eye eye;
    /// <summary>
    /// Assigned inside the action given to screen.Do, where the compiler can't see it, hence the
    /// null! here.
    /// </summary>
    WorldRenderer renderer = null!;

    public RendererTests(Screen screen)
    {
        this.screen = screen;
        Directory.CreateDirectory(Path.Combine(folder.FullName, "models"));
        File.WriteAllText(Path.Combine(folder.FullName, "models", "palette.txt"), "white #D0D0D0\n");
        // The lamps of room and land carry noglow=1 and that of the lantern does not, so tests
        // about glow bring in a lantern or the gate, whose box has e=1.
        File.WriteAllText(Path.Combine(folder.FullName, "models", "room.txt"), """
            model room
            box 0 -2 2 4 4 .2 white b=0
            lamp 0 0 0 white 6 noglow=1
            model land
            box 0 -20 2 40 40 9 white b=0
            lamp 0 0 0 white 6 noglow=1
            model gate
            node leaf 0 0 0 slide=9 axis=x time=2
            box 0 -2 2 4 4 .2 white b=0 e=1
            model lantern
            box 0 0 0 .1 .1 .1 white b=0
            lamp 0 0 0 white 3
            """);
        Directory.CreateDirectory(Path.Combine(folder.FullName, "effects"));
        File.WriteAllText(Path.Combine(folder.FullName, "effects", "fog.txt"),
            "effect fog\ncloud rate=2 life=10..13 speed=.02..0.06 spread=1 box=2,2,2 size=2..3 spin=2\n"
            + "effect searchlight\ncone steady=1 turn=-12 sway=24 size=1.5 long=3 colour=white alpha=.3 glow=1");
        model = (Model)new SceneObject("room", stage: stage).Add(new Model { use = "room" });
        eye = (Eye)new SceneObject("eye", stage: stage) { Position = new(0, 0, -10) }.Add(new Eye());
        screen.Do(() =>
        {
            renderer = new WorldRenderer(folder.FullName, folder.FullName);
            renderer.Prepare(stage);
        });
    }

    public void Dispose()
    {
        // The renderer goes first and inside screen.Do, as it was made there; only then is the
        // folder it was given deleted.
        screen.Do(renderer.Dispose);
        stage.Dispose();
        folder.Delete(recursive: true);
    }

    /// <summary>How bright the middle of the picture is after some frames, from 0 to 255.</summary>
    int Middle(int frames = 1)
    {
        var bright = 0;
        screen.Do(() =>
        {
            // Each round moves the stage by a thirtieth of a second and draws, so 12 frames are .4
            // seconds. The draw after the loop takes no step: it shows the same moment again and
            // hands over the texture to read, which makes two draws even for a single frame.
            for (var i = 0; i < frames; i++)
            {
                stage.Step(1 / 30f);
                renderer.Draw(stage, eye, Width, Height);
            }
            var picture = Raylib.LoadImageFromTexture(renderer.Draw(stage, eye, Width, Height));
            bright = Raylib.GetImageColor(picture, Width / 2, Height / 2).G;
            // The image lies in memory the garbage collector doesn't know, so it has to be given
            // back by hand after the pixel is read.
            Raylib.UnloadImage(picture);
        });
        return bright;
    }

    [Fact]
    public void A_land_that_has_gone_makes_room_and_comes_back_as_it_was()
    {
        model.use = "land";
        screen.Do(() => renderer.Prepare(stage));
        var lit = Middle(Settled);
        model.Object.Active = false;
        var madeAgain = 0;
        screen.Do(() =>
        {
            // The land is inactive for 30 seconds of stage time, with Tidy called after every ten,
            // so that the renderer has cause and time to drop what it made for it.
            for (var look = 0; look < 3; look++)
            {
                stage.Run(10);
                renderer.Tidy(stage);
            }
            model.Object.Active = true;
            // The callback keeps the last total it is told. A total of 1 proves that the land had
            // been dropped and is made again; if nothing needed making, madeAgain would stay 0 and
            // the test would fail.
            renderer.Prepare(stage, (_, all) => madeAgain = all);
        });
        Assert.Equal(1, madeAgain);
        Assert.InRange(Middle(Settled), lit - 3, lit + 3);
    }

    [Fact]
    public void A_room_that_stood_still_for_long_shows_every_change()
    {
        var lit = Middle(Settled);
        // After the room has stood still, one frame has to be enough to show a change. The factor
        // makes sure the lamp matters at all: with dark at 60, lit must be above 102. The longer
        // look that follows must agree with the first dark frame, so no remainder of the old light
        // may fade out slowly.
        model.power = 0;
        var dark = Middle();
        Assert.True(lit > dark * 1.7f, $"lit {lit}, dark {dark}");
        Assert.InRange(Middle(Settled), dark - 3, dark + 3);

        model.power = 1;
        Assert.InRange(Middle(), lit - 3, lit + 3);
        model.Object.Active = false;
        Assert.True(Middle() < dark, "gone");
        model.Object.Active = true;
        // The object is active again here, so only built = 0 can keep the wall out of the picture.
        // It must be darker than the unlit wall, not merely as dark.
        model.built = 0;
        Assert.True(Middle() < dark, "not built yet");
    }

    [Fact]
    public void Parts_move_only_while_the_thing_works()
    {
        model.use = "gate";
        screen.Do(() => renderer.Prepare(stage));
        var shut = Middle(Settled);
        // Twenty more steps pass on the clock while working is still false, and the leaf must stay
        // where it is.
        Assert.InRange(Middle(20), shut - 3, shut + 3);
        model.working = true;
        // In the middle of every other second the leaf is farthest away.
        stage.Run((3 - stage.Clock.Now % 2) % 2);
        // The run before this ends where the clock is at 1 within its two seconds: from .4 it
        // lasts 2.6 % 2 = .6 seconds, from 1.5 it lasts 1.5 and ends at 3. Middle adds one step of
        // its own, which leaves the leaf still close to its farthest point.
        Assert.True(Middle() < shut / 2);
    }

    [Fact]
    public void Nobody_waits_for_a_photograph_of_what_is_written_wrongly()
    {
        File.WriteAllText(Path.Combine(folder.FullName, "models", "wrong.txt"), "model p.odd\nbowl 1 1 1 white\nmodel room.odd\nbowl 1 1 1 white");
        var library = PictureLibrary.Open(ContentFolder.Root, Path.Combine(Path.GetTempPath(), "lamplight-test-pictures"));
        screen.Do(() =>
        {
            // Whatever the renderer passes to this callback is dropped, since the faulty texts are
            // intended here.
            using var world = new WorldRenderer(folder.FullName, folder.FullName, _ => { });
            var portraits = new Portraits(library, world.Studio, world.Knows);
            using var rooms = new RoomPhotos(library, world);
            library.Find("actor/odd");
            library.Find("room/odd");
            Assert.True(portraits.AreWanted && rooms.AreWanted);
            // Asking the library for both pictures made them wanted; now both queues must empty
            // although neither model can be read. SpinUntil runs its condition on the calling
            // thread, so TakeNext stays inside screen.Do, and after ten seconds it returns false
            // and fails the test.
            Assert.True(SpinWait.SpinUntil(() =>
            {
                portraits.TakeNext();
                rooms.TakeNext();
                return !portraits.AreWanted && !rooms.AreWanted;
            }, 10_000));
        });
    }

    /// <summary>Without a graphics card only those parts of a picture are painted that have changed, which nobody may see.</summary>
    [Fact]
    public void A_picture_painted_bit_by_bit_is_the_same_as_one_painted_at_once()
    {
        var walker = new SceneObject("walker", stage: stage) { Position = new(-3, 0, 0), Scale = new(.2f) }.Add(new Model { use = "room" });
        // Its shine would grow brighter wherever it is painted twice.
        new SceneObject("lantern", stage: stage).Add(new Model { use = "lantern" });
        // One lantern is carried upwards and the other loses its power at frame 30, so light has
        // to vanish both along a path and on the spot.
        var (carried, putOut) = (Lantern(-1), Lantern(1));
        new SceneObject("beam", stage: stage) { Position = new(0, -2, 0) }.Add(new Effect { use = "searchlight" });
        screen.Do(() =>
        {
            renderer.Prepare(stage);
            // Movement lasts from frame 13 to 29, which is 17 steps: the walker gets from x = -3
            // to about .4, across the lantern in the middle, and the carried lantern rises by 1.7.
            // The six frames from 30 on give the glow time to go before the comparison.
            for (var frame = 0; frame < 30 + UntilGlowHasGone; frame++)
            {
                if (frame is > Settled and < 30) walker.Object.Position += new Vector3(.2f, .03f, 0);
                if (frame is > Settled and < 30) carried.Object.Position += new Vector3(0, .1f, 0);
                if (frame == 30) putOut.power = 0;
                stage.Step(1 / 30f);
                Paint(eye);
            }
            AssertLooksAsPaintedAtOnce();
        });

        Model Lantern(float x) => (Model)new SceneObject("lantern", stage: stage) { Position = new(x, -1, 0) }.Add(new Model { use = "lantern" });
    }

    [Fact]
    public void Night_falls_as_deep_into_the_ground_as_daylight_did()
    {
        const float Ground = 30;
        // A tall wall, of which half stands in the rock.
        (model.Object.Position, model.Object.Scale, model.power) = (new(0, Ground, 0), new(1, 3, 1), 0);
        eye.Object.Position = new(0, Ground - 1.5f, -10);
        var sky = (Sky)new SceneObject("sky", stage: stage).Add(new Sky { hour = .25f });
        screen.Do(() =>
        {
            // Twelve frames are painted at hour .25 and six at .75, so daylight left over below
            // the ground would show against an eye that has only seen the later hour.
            for (var frame = 0; frame < Settled + UntilGlowHasGone; frame++)
            {
                if (frame == Settled) sky.hour = .75f;
                stage.Step(1 / 30f);
                Paint(eye);
            }
            AssertLooksAsPaintedAtOnce();
        });
    }

    /// <summary>
    /// Paints for the used eye and then for a new one without a step in between, so both show the
    /// same moment. Fewer than 40 of the 360 x 360 = 129,600 pixels may differ by more than 5. Only
    /// the position is carried over to the new eye, so a test that sets other fields of its eye
    /// can't rely on this.
    /// </summary>
    void AssertLooksAsPaintedAtOnce()
    {
        var anew = (Eye)new SceneObject("eye", stage: stage) { Position = eye.Position }.Add(new Eye());
        var different = Paint(eye).Zip(Paint(anew)).Count(pair => Math.Abs(pair.First.G - pair.Second.G) > 5);
        // Clouds and stars drift too slowly to be painted anew.
        Assert.True(different < 40, $"{different} pixels differ");
    }

    [Fact]
    public void A_small_picture_in_the_window_leaves_nothing_behind()
    {
        stage.Screen.Window = new(Width, Height);
        // On a window of 120 pixels this part starts at 60 and is 30 wide, so the box from 70 to
        // 80 asked about below lies inside it.
        var inset = (Eye)new SceneObject("inset", stage: stage) { Position = eye.Position }.Add(new Eye { part = new(.5f, .5f, .25f, .25f) });
        screen.Do(() =>
        {
            using var world = new WorldPicture(renderer);
            var window = new Tiles(Width, Height);
            for (var frame = 0; frame < 2 * Settled; frame++)
            {
                inset.Object.Active = frame < Settled;
                stage.Step(1 / 30f);
                world.Paint(stage, eye, window);
                window.Begin(0);
                window.End();
                // This is the first frame without the inset. The window must report a change where
                // it was, or its last picture would stay there. The question comes after End, when
                // the frame's tiles are complete.
                if (frame == Settled) Assert.True(window.HaveChangedAt(new Box(new(70), new(80))));
            }
        });
    }

    /// <summary>
    /// Returns a copy of the pixels of a picture three times as wide and high as Middle's. The span
    /// reads four bytes for each pixel, so the texture has to be in that format, and ToArray must
    /// come before UnloadImage frees the memory.
    /// </summary>
    unsafe Color[] Paint(Eye eye)
    {
        var picture = Raylib.LoadImageFromTexture(renderer.Draw(stage, eye, Width * 3, Height * 3));
        var pixels = new Span<Color>(picture.Data, picture.Width * picture.Height).ToArray();
        Raylib.UnloadImage(picture);
        return pixels;
    }

    /// <summary>A lamp as well as a bolt of lightning.</summary>
    [Theory, InlineData(.1f), InlineData(.8f)]
    public void What_glowed_takes_its_glow_along(float size)
    {
        // The room would light the picture too, so it is switched off and the gate alone can make
        // the difference.
        model.Object.Active = false;
        var gate = new SceneObject("gate", stage: stage) { Scale = new(size) }.Add(new Model { use = "gate" });
        screen.Do(() =>
        {
            renderer.Prepare(stage);
            for (var frame = 0; frame < 60; frame++) Next();
            var lit = Paint(eye);
            gate.Object.Destroy();
            for (var frame = 0; frame < UntilGlowHasGone; frame++) Next();
            var after = Paint(eye);
            // This eye is new and has never seen the gate, so its picture shows what the scene
            // looks like without any glow left over.
            var dark = Paint((Eye)new SceneObject("eye", stage: stage) { Position = eye.Position }.Add(new Eye()));
            Assert.True(Brighter(lit, dark) > 1000);
            Assert.Equal(0, Brighter(after, dark));
        });

        void Next()
        {
            stage.Step(1 / 30f);
            Paint(eye);
        }

        // Counts in one direction only: pixels where the first picture is brighter by more than 5.
        // Darker ones don't count, as the difference of two bytes is an int and may be negative.
        static int Brighter(Color[] picture, Color[] other) => picture.Zip(other).Count(pair => pair.First.G - pair.Second.G > 5);
    }

    /// <summary>Without a graphics card a wide land under fog would otherwise be painted anew in each frame.</summary>
    [Fact]
    public void Slow_fog_drifts_everywhere_but_never_everywhere_at_once()
    {
        const int Size = 640, Glow = 16; // the shine of lamps is renewed in strips lower than that
        eye.flatSize = 60;
        // Sets out 21 x 11 = 231 clouds of fog, 3 apart across and 6 apart upwards.
        for (var x = -30; x <= 30; x += 3)
            for (var y = -30; y <= 30; y += 6) new SceneObject("fog", stage: stage) { Position = new(x, y, 0) }.Add(new Effect { use = "fog" });
        // Fifteen seconds exceed the longest life in the fog's text, 13, so the fog is in its
        // steady state when painting starts.
        stage.Run(15);
        var (most, drifted) = (0f, new HashSet<int>());
        screen.Do(() =>
        {
            for (var frame = 0; frame < 40; frame++)
            {
                stage.Step(1 / 30f);
                renderer.Paint(stage, eye, Size, Size, out var renewed);
                if (frame < Settled) continue;
                var parts = renewed.Where(part => part.High.Y - part.Low.Y > Glow).ToArray();
                // The share of the picture renewed in one frame, at its highest over the 28 frames
                // that count. Parts that overlap are counted twice, so it can come out too high
                // but not too low.
                most = MathF.Max(most, parts.Sum(part => (part.High.X - part.Low.X) * (part.High.Y - part.Low.Y)) / Size / Size);
                foreach (var (low, high) in parts)
                    for (var x = low.X; x < high.X; x += Size / 20) drifted.Add((int)x * 20 / Size);
            }
        });
        Assert.True(most < .6f, $"{most:P0} of the picture at once");
        Assert.Equal(20, drifted.Count);
    }

    [Fact]
    public void A_blurred_eye_sees_no_edges()
    {
        // Moves the wall sideways so that the middle pixel lies just beside it. Blurring then has
        // to carry the wall's brightness into that pixel.
        model.Object.Position = new(3.26f, 0, 0);
        var sharp = Middle(2);
        eye.blurred = true;
        Assert.True(Middle(2) > sharp + 10, "the wall beside the middle runs into it");
    }

    [Fact]
    public void A_moving_light_shows_on_the_wall()
    {
        model.power = 0;
        var dark = Middle(Settled);
        var lamp = new SceneObject("muzzle", stage: stage) { Position = new(0, 0, 1) }.Add(new Lamp { range = 8, power = 4 });
        // The room's own lamp is out, so the gain of 30 within one frame can only come from the
        // new lamp. Once it is destroyed, two frames must bring the old darkness back.
        Assert.True(Middle() > dark + 30);
        lamp.Object.Destroy();
        Assert.InRange(Middle(2), dark - 3, dark + 3);
    }
}
