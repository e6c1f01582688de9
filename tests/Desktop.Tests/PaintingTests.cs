/*
 * Paints a few widgets or signs at a time and checks the pixels that come out. Put places a widget
 * by hand, without any layout, and Paint draws all that were placed, in that order, and returns
 * the picture. The window's 540 x 960 pixels show 1080 x 1920 units, so a unit is half a pixel.
 * Places are measured in units from the middle with y upwards, pixels from the upper left corner.
 */
using System.Numerics;
using Lamplight.Desktop.Pictures;
using Lamplight.Desktop.Widgets;
using Lamplight.Engine.Input;
using Lamplight.Engine.Widgets;
using Lamplight.Engine;
using Lamplight.Engine.Loading;
using Lamplight.Engine.Show;
using SkiaSharp;

namespace Lamplight.Desktop.Tests;

[Collection("Screen")]
public sealed class PaintingTests(Screen screen) : IDisposable
{
    /// <summary>
    /// Opened once for the class, whereas xUnit makes a new instance, with its own stage and empty
    /// list, for each test.
    /// </summary>
    static readonly PictureLibrary Library = PictureLibrary.Open(ContentFolder.Root, Path.Combine(Path.GetTempPath(), "lamplight-test-pictures"));

    readonly Stage stage = new() { Screen = { Window = new Vector2(Screen.Width, Screen.Height) } };
    readonly List<PlacedWidget> widgets = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void What_lies_outside_a_clip_is_cut_off_and_later_widgets_cover_earlier_ones()
    {
        Put(White("FF0000"), new Vector2(0, 0), clip: Area.Around(Vector2.Zero, new Vector2(100, 200)));
        Put(White("00FF00"), new Vector2(0, 50), clip: Area.Around(Vector2.Zero, new Vector2(100, 100)));
        var picture = Paint();
        // 100 x 200 units are 50 x 100 pixels; the later one fills the upper half of that as far as its own clip.
        Assert.Equal(50 * 100, picture.Lit(0, 0, Screen.Width, Screen.Height));
        // The second clip reaches from row 455 to 505, so row 480 is green. Row 520 lies only in
        // the first clip, 430 to 530, and stays red.
        Assert.Equal((0, 255), (picture[270, 480].R, picture[270, 480].G));
        Assert.Equal((255, 0), (picture[270, 520].R, picture[270, 520].G));
    }

    /// <summary>
    /// The last four numbers say which quarters are lit. Radial filling runs clockwise from the
    /// top: .25 shows only the upper right quarter, .75 all but the upper left.
    /// </summary>
    [Theory]
    [InlineData(FillFrom.Left, .5f, 1, 0, 1, 0)]
    [InlineData(FillFrom.Right, .5f, 0, 1, 0, 1)]
    [InlineData(FillFrom.Top, .5f, 1, 1, 0, 0)]
    [InlineData(FillFrom.Bottom, .5f, 0, 0, 1, 1)]
    [InlineData(FillFrom.Radial, .25f, 0, 1, 0, 0)]
    [InlineData(FillFrom.Radial, .75f, 0, 1, 1, 1)]
    public void A_filled_sprite_shows_its_part(FillFrom from, float fill, int upperLeft, int upperRight, int lowerLeft, int lowerRight)
    {
        var sprite = White("FFFFFF");
        (sprite.mode, sprite.from, sprite.fill) = (SpriteMode.Filled, from, fill);
        Put(sprite, Vector2.Zero);
        var picture = Paint();
        // 400 units are 200 pixels, from 170 across and 380 down. The areas leave out two pixels
        // along the middle, and the whole-number division gives 1 only if at least 98 of an area's
        // 99 rows' worth is lit.
        int[] quarters = [picture.Lit(170, 380, 99, 99), picture.Lit(271, 380, 99, 99), picture.Lit(170, 481, 99, 99), picture.Lit(271, 481, 99, 99)];
        Assert.Equal([upperLeft, upperRight, lowerLeft, lowerRight], quarters.Select(lit => lit / (99 * 98)));
    }

    /// <summary>Otherwise the bunker is painted behind a map that hides it, or isn't where one sees it.</summary>
    [Theory]
    [InlineData(true, 1920, 1, true)]
    [InlineData(false, 1920, 1, false)]
    [InlineData(true, 1900, 1, false)]
    [InlineData(true, 1920, .9f, false)]
    public void Only_a_whole_photograph_hides_the_world(bool isPhotograph, float height, float alpha, bool hides)
    {
        // Library outlives the test, so the opaque picture and the other one get different names.
        // A height of 1900 leaves 5 pixels bare at top and bottom.
        var name = $"photo/test {isPhotograph}";
        var white = DrawingPainter.NewBitmap(2, 4);
        white.Erase(SKColors.White);
        Library.Add(name, white, isOpaque: isPhotograph);
        Put(new Sprite { sprite = name, size = new Vector2(1080, height), colour = Colour.White with { A = alpha } }, Vector2.Zero);
        Paint();
        Assert.Equal(hides, screen.Lettering.Batch.CoversAll);
    }

    [Fact]
    public void A_frame_keeps_its_corners_at_every_size()
    {
        Put(new Frame { style = "card", size = new Vector2(200, 200) }, new Vector2(-300, 300));
        Put(new Frame { style = "card", size = new Vector2(500, 400) }, new Vector2(-150, 0));
        var picture = Paint();
        // Compares the upper left corners along their diagonal. The small frame begins at column
        // 120 - 50 = 70 and row 330 - 50 = 280, the large one at 195 - 125 = 70 and 480 - 100 =
        // 380.
        for (var i = 0; i < 14; i++) Assert.Equal(picture[70 + i, 280 + i], picture[70 + i, 380 + i]);
    }

    [Fact]
    public void Text_is_drawn_in_both_languages_and_in_its_colours()
    {
        Put(new Label { text = "灯[FF0000]火[-]", fontSize = 100 }, new Vector2(0, 300));
        Put(new Label { text = "Lamp", fontSize = 100, outline = true, colour = Colour.Parse("00FF00") }, new Vector2(0, -300));
        // An emoji, a control character and a line break have only to be painted without an
        // exception; no pixel of them is checked.
        Put(new Label { text = "🙂\u0007 \n", fontSize = 30 }, Vector2.Zero);
        var picture = Paint();
        Assert.True(picture.Lit(220, 300, 50, 60) > 300);
        // Row 330 is the middle of the first label, and its second character, the red one, begins
        // at column 270.
        Assert.Contains(Enumerable.Range(0, 50), x => picture[270 + x, 330] is { R: > 200, G: < 40 });
        Assert.Contains(Enumerable.Range(0, 200), x => picture[170 + x, 630] is { R: < 40, G: > 200 });
    }

    [Fact]
    public void A_picture_nobody_has_drawn_leaves_a_gap_and_nothing_else()
    {
        Put(new Sprite { sprite = "no such thing", size = new Vector2(300) }, Vector2.Zero);
        Assert.Equal(0, Paint().Lit(0, 0, Screen.Width, Screen.Height));
    }

    [Fact]
    public void Signs_of_the_world_stand_where_the_eye_sees_them()
    {
        var eye = new SceneObject("eye") { Position = new Vector3(0, 0, -10) }.Add(new Eye { fieldOfView = 90 }) as Eye;
        Sign("far away", new Vector3(0, 0, 2000));
        Sign("behind", new Vector3(0, 0, -20));
        Sign("here", new Vector3(0, 5, 0));
        var textures = new PictureTextures();
        var lettering = screen.Lettering;
        var picture = screen.Draw(() =>
            new WorldSignPainter(lettering.Text, new PicturePainter(textures, lettering.Batch), Library).Draw(stage, eye!));
        screen.Do(textures.Dispose);
        // 10 units away 20 units fill the height; the sign is 2 high and 5 above the middle.
        Assert.Equal(96 * 96, picture.Lit(0, 0, Screen.Width, Screen.Height), 200f);
        // 960 pixels for 20 units make 48 a unit, so the sign is 96 pixels wide with its middle at
        // row 480 - 5 * 48 = 240. The count over the whole picture shows that the other two signs
        // add nothing beyond the tolerance.
        Assert.Equal(96 * 96, picture.Lit(270 - 48, 240 - 48, 96, 96), 200f);

        static void Sign(string name, Vector3 at) =>
            new SceneObject(name) { Position = at }.Add(new Billboard { picture = "white", size = 2 });
    }

    static Sprite White(string colour) =>
        new() { sprite = "white", mode = SpriteMode.Sliced, size = new Vector2(400), colour = Colour.Parse(colour) };

    void Put(Widget widget, Vector2 at, Area? clip = null)
    {
        new SceneObject("widget").Add(widget);
        widgets.Add(new PlacedWidget
        {
            Widget = widget, Middle = at, Size = widget.size, Scale = Vector2.One, Alpha = 1, Clip = clip ?? Area.Everything,
        });
    }

    /// <summary>
    /// The textures serve one painting and are released through screen.Do only after Draw has
    /// returned.
    /// </summary>
    Pixels Paint()
    {
        var textures = new PictureTextures();
        var lettering = screen.Lettering;
        var picture = screen.Draw(() =>
            new WidgetPainter(Library, new PicturePainter(textures, lettering.Batch), lettering.Text,
                lettering.Batch).Draw([.. widgets], stage.Screen));
        screen.Do(textures.Dispose);
        return picture;
    }
}
