/*
 * Drives the widget layer of a simulated screen and checks which widget answers to taps, holds,
 * drags, the mouse and keys. A test creates its Stage before anything else, because scene objects
 * are made without naming a stage and yet appear in it. Make builds the widgets, a step places
 * them, and then input goes in through stage.Tap or stage.Input while Step and Run move time on.
 * Widget positions are in interface units, with the origin in the middle of the screen and y
 * pointing up, whereas stage.Input takes pixels, hence the calls to ToPixels.
 */
using System.Numerics;
using Lamplight.Engine.Input;
using Lamplight.Engine.Show;
using Lamplight.Engine.Widgets;

namespace Lamplight.Engine.Tests;

public class PointingTests
{
    /// <summary>
    /// The order of calls matters: where two of these widgets overlap, the one made later lies on
    /// top. The position counts from the parent if there is one, and size is the edge of a square
    /// around that position.
    /// </summary>
    static T Make<T>(SceneObject? parent = null, float x = 0, float y = 0, float size = 100) where T : Widget, new()
    {
        var widget = new SceneObject(typeof(T).Name, parent) { Position = new(x, y, 0) }.Add<T>();
        widget.size = new Vector2(size);
        return widget;
    }

    [Fact]
    public void The_topmost_widget_gets_the_tap_and_the_world_what_is_left()
    {
        using var stage = new Stage();
        var taps = new List<string>();
        var low = Make<Button>(size: 300);
        low.Click = () => taps.Add("low");
        // Lies over the low button with the same size but takes no tap, so the tap at -100 still
        // reaches "low".
        Make<Label>(size: 300);
        var high = Make<Button>(x: 100);
        high.Click = () => taps.Add("high");
        stage.Step(.1f);

        // At x = 100 both buttons are hit, since high spans 50 to 150 and low -150 to 150; the
        // upper one wins alone.
        stage.Tap(new Vector2(100, 0));
        stage.Tap(new Vector2(-100, 0));
        Assert.Null(stage.Input.WorldTap);
        // 300 is outside every widget, so the tap falls through to the world.
        stage.Tap(new Vector2(300, 0));
        Assert.Equal(new Vector2(300, 0), stage.Input.WorldTap);

        // The modal is only 100 wide, yet it keeps the tap at 300 from the world: it blocks the
        // whole screen, not just its own area.
        Make<Modal>();
        stage.Step(.1f);
        stage.Tap(new Vector2(300, 0));
        Assert.Null(stage.Input.WorldTap);
        // Tapping by widget throws when something else would receive the tap, so a test can't
        // press a covered button unnoticed.
        Assert.Throws<InvalidOperationException>(() => stage.Tap(high));
        Assert.Equal(["high", "low"], taps);
    }

    /// <summary>But two buttons in a row at the same place can be pressed, also soon after each other.</summary>
    [Theory, InlineData(0, false), InlineData(.5f, true)]
    public void A_double_click_presses_nothing_behind_the_window_that_it_closes(float pause, bool isPressed)
    {
        using var stage = new Stage();
        // Behind is made first, so the window and its button cover it at the same spot until the
        // click hides the window.
        var (behind, window) = (Make<Button>(), Make<Widget>());
        var wasPressed = false;
        behind.Click = () => wasPressed = true;
        Make<Modal>(window.Object);
        Make<Button>(window.Object).Click = () => window.Active = false;
        stage.Step(.1f);
        stage.Tap(Vector2.Zero);
        Assert.False(window.Active);
        // Without a pause the second tap counts as the rest of a double click and is swallowed;
        // half a second later it is a press of its own.
        if (pause > 0) stage.Run(pause);
        stage.Tap(Vector2.Zero);
        Assert.Equal(isPressed, wasPressed);
    }

    [Fact]
    public void A_double_click_presses_nothing_that_has_moved_there()
    {
        using var stage = new Stage();
        var window = Make<Widget>();
        Make<Modal>(window.Object);
        var (row, next) = (Make<Button>(window.Object), Make<Button>(window.Object, y: -200));
        var pressed = new List<string>();
        // The click swaps the two buttons, so next lies under the finger when the second tap
        // comes.
        row.Click = () =>
        {
            pressed.Add("row");
            (row.At, next.At) = (next.At, row.At);
        };
        next.Click = () => pressed.Add("next");
        stage.Step(.1f);
        // Three taps give two presses: the first presses row, the second is dropped because
        // another button has moved there, and the third presses next.
        for (var tap = 0; tap < 3; tap++) stage.Tap(Vector2.Zero);
        Assert.Equal(["row", "next"], pressed);
    }

    /// <summary>Nor is it led to what is missing for a second one.</summary>
    [Fact]
    public void A_double_click_on_what_can_be_had_once_buys_it()
    {
        using var stage = new Stage();
        // The money is enough for one purchase. After it Enabled turns false, and a tap on a
        // disabled button calls Lead instead of Click.
        var (money, wasLed) = (1, false);
        var buy = Make<Button>();
        (buy.Enabled, buy.Click, buy.Lead) = (() => money > 0, () => money--, () => wasLed = true);
        stage.Step(.1f);
        stage.Tap(buy);
        // This tap finds the button already disabled, but as part of a double click it must not
        // lead the player away either.
        stage.Tap(buy);
        Assert.Equal((0, false), (money, wasLed));
        // Half a second ends the double click, so the next tap counts and leads.
        stage.Run(.5f);
        stage.Tap(buy);
        Assert.True(wasLed);

        (money, buy.Text) = (5, () => $"Raise to level {7 - money}");
        // The text reads "Raise to level 2" and becomes "Raise to level 3" with the first
        // purchase. The second tap would therefore buy something else than what was first tapped,
        // and it is dropped: 5 - 1 = 4.
        stage.Run(.5f);
        stage.Tap(buy);
        stage.Tap(buy);
        Assert.Equal(4, money);

        // Another one of the same, as often as its panel is shown anew.
        (buy.Text, buy.Click) = (() => "Buy one", () => (money, buy.about) = (money - 1, 7));
        // Now text and about are the same before and after a click, although the click assigns
        // about again. Both taps count, 4 - 2 = 2, so it is the value that is compared and not the
        // act of setting it.
        buy.about = 7;
        stage.Run(.5f);
        stage.Tap(buy);
        stage.Tap(buy);
        Assert.Equal(2, money);
    }

    [Fact]
    public void What_is_hidden_under_the_finger_hears_no_more_of_it()
    {
        using var stage = new Stage();
        var stick = Make<Frame>();
        var heard = 0;
        // PlaceOf gives null for a widget that has no place, and Value would then throw. A call
        // after hiding would thus show up as a higher count or as a fault.
        stick.Drag = touch => heard += stage.Widgets.PlaceOf(stick)!.Value.Covers(touch.At) ? 1 : 0;
        stage.Step(.1f);
        stage.Input.Press(stage.Screen.ToPixels(default));
        stage.Step(.1f);
        stick.Active = false;
        // The finger is still down when the stick is hidden, so this release has no listener left.
        stage.Input.Release(stage.Screen.ToPixels(new(10, 0)));
        stage.Step(.1f);
        Assert.Equal((1, 0), (heard, stage.Log.Faults));
    }

    [Fact]
    public void A_picture_that_is_taken_off_a_button_is_gone()
    {
        using var stage = new Stage();
        var button = Make<Button>();
        button.icon = "check";
        // The step between the two assignments matters: the picture must have reached the Icon
        // before its removal can be tested.
        stage.Step(.1f);
        button.icon = "";
        stage.Step(.1f);
        Assert.Equal("", button.Icon.sprite);
    }

    [Fact]
    public void A_button_that_cannot_be_used_says_why_and_does_nothing()
    {
        using var stage = new Stage();
        var scrap = 0;
        var clicks = 0;
        var button = Make<Button>(size: 300);
        button.text = "Build";
        (button.Enabled, button.Why, button.Click) = (() => scrap > 0, () => "No scrap", () => clicks++);
        // Enabled and Why are asked again as time passes, so the label changes from "Build" to the
        // reason and back without any call from here.
        stage.Run(.2f);
        Assert.Equal(("No scrap", "button.disabled"), (button.Label.Shown, button.Shown));
        stage.Tap(button);
        scrap = 1;
        // Besides updating the label, this wait keeps the next tap from being taken for the second
        // half of a double click.
        stage.Run(.5f);
        Assert.Equal(("Build", "button"), (button.Label.Shown, button.Shown));
        stage.Tap(button);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Resting_explains_a_widget_within_the_screen_and_a_finger_that_read_has_not_tapped()
    {
        using var stage = new Stage();
        var clicks = 0;
        var button = Make<Button>(x: 500);
        (button.tip, button.Click) = ("Opens the gate for everybody who looks friendly enough from up here", () => clicks++);
        // 0.2 seconds is short enough for a tap, so the release clicks and nothing is explained.
        Hold(button, .2f);
        Assert.Equal((1, null), (clicks, stage.Tips.Explained));
        // After a full second the tip is open, and the release closes it without a click, so
        // clicks stays at 1.
        Hold(button, 1, whileHeld: () =>
        {
            Assert.Equal(button, stage.Tips.Explained);
            // The tip is found as the last widget placed, which is also the topmost.
            var (tip, screen) = (stage.Widgets.Placed[^1], stage.Screen.Area);
            // Joining the tip's area to the screen's must leave the screen's area as it was, which
            // holds only if the tip sticks out nowhere.
            Assert.Equal(screen, screen.With(Area.Around(tip.Middle, tip.Size)));
        });
        Assert.Equal((1, null), (clicks, stage.Tips.Explained));

        // A mouse resting on the button explains it too, but unlike a held finger it doesn't use
        // up the click that follows.
        stage.Input.PointAt(stage.Screen.ToPixels(button.At));
        stage.Run(1);
        Assert.Equal(button, stage.Tips.Explained);
        stage.Tap(button);
        Assert.Equal((2, null), (clicks, stage.Tips.Explained));

        button.Enabled = () => false;
        button.Why = () => "Nobody is there";
        stage.Run(.5f);
        // On a disabled button a short tap is enough to bring up the explanation.
        stage.Tap(button);
        Assert.Equal(button, stage.Tips.Explained);

        void Hold(Widget widget, float seconds, Action? whileHeld = null)
        {
            stage.Input.Press(stage.Screen.ToPixels(widget.At));
            stage.Run(seconds);
            whileHeld?.Invoke();
            stage.Input.Release(stage.Screen.ToPixels(widget.At));
            stage.Run(.1f);
        }
    }

    [Fact]
    public void A_mouse_that_leaves_the_window_leaves_no_glow_and_no_words_behind()
    {
        using var stage = new Stage();
        var button = Make<Button>();
        button.tip = "Opens the gate";
        stage.Input.PointAt(stage.Screen.ToPixels(Vector2.Zero));
        stage.Run(1);
        Assert.Equal((button, "button.hover"), (stage.Tips.Explained, button.Shown));
        // Takes effect with the next step, which clears both the hover style and the tip.
        stage.Input.PointAway();
        stage.Step(.1f);
        Assert.Equal((null, "button"), (stage.Tips.Explained, button.Shown));
    }

    [Fact]
    public void A_button_that_comes_back_under_the_resting_mouse_glows_again()
    {
        using var stage = new Stage();
        var button = Make<Button>();
        Point();
        Assert.Equal("button.hover", button.Shown);
        // Hidden and shown again without a step in between, and the mouse returns to the very same
        // point. The glow must not depend on the pointer having moved.
        button.Active = false;
        button.Active = true;
        Point();
        Assert.Equal("button.hover", button.Shown);

        void Point()
        {
            stage.Input.PointAt(stage.Screen.ToPixels(Vector2.Zero));
            stage.Step(.1f);
        }
    }

    [Fact]
    public void Holding_repeats_in_real_time_and_a_tap_counts_once()
    {
        using var stage = new Stage();
        // Game time almost stands still: 0.7 real seconds are 0.00007 game seconds, so repeats
        // counted in game time would not come.
        stage.Clock.Scale = .0001f;
        var count = 0;
        var plus = Make<Button>();
        plus.Hold = () => count++;
        stage.Step(.1f);
        stage.Tap(plus);
        Assert.Equal(1, count);
        stage.Input.Press(stage.Screen.ToPixels(Vector2.Zero));
        // Small steps let the repeats fall due one by one; holding for 0.7 seconds adds three to
        // the one from the tap.
        stage.Run(.7f, .01f);
        Assert.Equal(4, count);
        // The release adds nothing, and the repeating ends with it.
        stage.Input.Release(stage.Screen.ToPixels(Vector2.Zero));
        stage.Run(1);
        Assert.Equal(4, count);
    }

    [Theory, InlineData(1080, 1920, false), InlineData(1920, 1080, true)]
    public void In_a_wide_picture_a_list_stands_beside_its_photograph_and_the_buttons_below_that(float width, float height, bool isFolded)
    {
        using var stage = new Stage { Screen = { Window = new Vector2(width, height) } };
        var all = Make<Grid>(size: 400);
        // The heights are chosen so that the columns differ: folded, the left one holds 200 + 100
        // and the right one 50 + 600, before any gaps.
        SceneObject[] parts = [Part(high: 200), Part(high: 50), Part(high: 600), Part(high: 100)];
        (all.beside, all.beneath) = (parts[1], parts[3]);
        all.FitHeight();
        // Folded, the parts from beside onwards go to the right, until beneath returns to the left
        // column. Unfolded, all are centred one below the other.
        Assert.Equal(isFolded ? [-1, 1, 1, -1] : [0, 0, 0, 0], parts.Select(part => MathF.Sign(part.Position.X)));
        // In the folded layout the last part is pushed down until it ends level with the taller
        // right column.
        Assert.Equal(isFolded, MathF.Abs(LowerEdge(parts[2]) - LowerEdge(parts[3])) < .1f);

        SceneObject Part(float high)
        {
            var part = new SceneObject("part", all.Object);
            part.Add<Widget>().size = new Vector2(400, high);
            return part;
        }

        // Positions are the middles of the parts, so half the height leads to the lower edge.
        static float LowerEdge(SceneObject part) => part.Position.Y - part.Get<Widget>()!.size.Y / 2;
    }

    [Fact]
    public void A_list_scrolls_by_drag_and_wheel_without_pressing_its_buttons()
    {
        using var stage = new Stage();
        var list = Make<ScrollView>(size: 300);
        var grid = new SceneObject("rows", list.Object).Add<Grid>();
        grid.template = new SceneObject("row", grid.Object);
        grid.template.Add<Button>().size = new Vector2(300, 90);
        var clicked = new List<int>();
        grid.Fill(Enumerable.Range(0, 10), (Button row, int number) => row.Click = () => clicked.Add(number));
        stage.Step(.1f);
        // Ten rows of 90 with nine gaps of 10 are 990 high; less the 300 of the view, 690 remain
        // to scroll.
        Assert.Equal(10 * 90 + 9 * 10 - 300, list.Range);
        // The first row hangs from the upper edge of the view at 150, with its middle half a row
        // lower at 105.
        Assert.Equal(150 - 45, grid.Cells[0].WorldPosition.Y, .1f);

        Drag(stage, new(0, 0), new(0, 200));
        stage.Run(.1f);
        // The finger moved 200, and the list may glide on a little after the release, hence a
        // range.
        Assert.InRange(list.Offset, 200, 400);
        Assert.Empty(clicked);
        // Gives the glide time to end before the wheel is tested.
        stage.Run(3);
        stage.Input.PointAt(stage.Screen.ToPixels(Vector2.Zero));
        stage.Input.Wheel(-100);
        stage.Run(.1f);
        // The wheel asks for far more than there is, and the offset stops at the end of the range.
        Assert.Equal(list.Range, list.Offset);

        // Row 1 is now far above the view, at about 5 + 690 = 695 against an upper edge of 150,
        // yet a tap by object still reaches it.
        stage.Tap(grid.Cells[1]);
        Assert.Equal([1], clicked);
        // Filling again with a single row leaves nothing to scroll, so the old offset of 690 must
        // fall back to 0.
        grid.Fill([7], (Button row, int number) => row.Click = () => clicked.Add(number));
        stage.Step(.1f);
        Assert.Single(grid.Cells);
        Assert.Equal(0, list.Offset);
    }

    /// <summary>
    /// Moves the finger in ten small steps over 0.2 seconds, as a real drag would arrive, so that
    /// widgets see a path and a speed instead of a jump. The last move lands exactly on the end
    /// point.
    /// </summary>
    static void Drag(Stage stage, Vector2 from, Vector2 to)
    {
        stage.Input.Press(stage.Screen.ToPixels(from));
        for (var i = 1; i <= 10; i++)
        {
            stage.Step(.02f);
            stage.Input.Move(stage.Screen.ToPixels(Vector2.Lerp(from, to, i / 10f)));
        }
        stage.Step(.02f);
        stage.Input.Release(stage.Screen.ToPixels(to));
        stage.Step(.02f);
    }

    [Fact]
    public void Toggles_of_a_group_and_sliders_tell_every_change_also_by_code()
    {
        using var stage = new Stage();
        var told = new List<string>();
        var tabs = Enumerable.Range(0, 2).Select(i =>
        {
            var tab = Make<Toggle>(x: i * 200);
            (tab.group, tab.on, tab.page) = ("tabs", i == 0, new SceneObject("page"));
            tab.Changed = on => told.Add($"{i} {on}");
            return tab;
        }).ToList();
        var slider = Make<Slider>(y: 300);
        (slider.size, slider.to, slider.step) = (new Vector2(456, 60), 10, 1);
        slider.Changed = value => told.Add($"slider {value}");
        stage.Step(.1f);
        // The state a toggle starts with is not a change, so nothing is told for it.
        Assert.Empty(told);
        Assert.False(tabs[1].page!.Active);

        stage.Tap(tabs[1]);
        // A second tap on the chosen tab neither turns it off nor tells anything.
        stage.Tap(tabs[1]);
        Assert.True(tabs[1].page!.Active && !tabs[0].page!.Active);
        tabs[0].on = true;
        // Lies beyond the upper end and is cut to 10, which is also the value told.
        slider.value = 20;
        stage.Step(.1f);
        Drag(stage, new(200, 300), new(-80, 300));
        // In a group the tab that goes off is told before the one that comes on. Only the first
        // five entries are compared, since the drag adds values on its way.
        Assert.Equal(["0 False", "1 True", "1 False", "0 True", "slider 10"], told.Take(5));
        // -80 is 148 units from the left end of the 456, about a third of the way, which in whole
        // steps from 0 to 10 gives 3.
        Assert.Equal("slider 3", told[^1]);
    }

    [Fact]
    public void A_window_that_was_never_seen_opens_with_the_tab_that_was_chosen_last()
    {
        using var stage = new Stage();
        // Inactive from the start, so the toggles are chosen before their scripts have ever run in
        // view. The group must keep to one chosen tab even then.
        var window = new SceneObject("window") { Active = false };
        var tabs = Enumerable.Range(0, 3).Select(_ => new SceneObject("tab", window).Add<Toggle>()).ToList();
        foreach (var tab in tabs) tab.group = "tabs";
        tabs[0].on = true;
        foreach (var tab in (Toggle[])[tabs[2], tabs[0], tabs[1]]) tab.Choose();
        window.Active = true;
        stage.Step(.1f);
        Assert.Equal(tabs[1], Assert.Single(tabs, tab => tab.on));
    }

    [Fact]
    public void The_way_back_closes_the_topmost_panel_and_stops_at_a_question()
    {
        using var stage = new Stage();
        var closed = new List<string>();
        var panel = Make<Widget>();
        Make<Modal>(panel.Object);
        panel.Back = () => { closed.Add("panel"); panel.Active = false; };
        // Made last and without a Back action, so it lies on top and holds the way back up.
        var question = Make<Modal>();
        stage.Step(.1f);

        Press(Key.Escape);
        Assert.Empty(closed);
        // A blocked press is not passed on to the game either.
        Assert.False(stage.Input.WasBackPressed);
        question.Active = false;
        // Takes the same path as the Escape key, for devices that report going back in another
        // way.
        stage.Input.GoBack();
        stage.Step(.1f);
        Assert.Equal(["panel"], closed);
        Press(Key.Escape);
        // With no panel left to close, the press is handed on through this flag.
        Assert.True(stage.Input.WasBackPressed);

        void Press(Key key)
        {
            stage.Input.KeyDown(key);
            stage.Step(.1f);
            // No step follows the release, so what the test reads afterwards is still the state of
            // the step that saw the key.
            stage.Input.KeyUp(key);
        }
    }

    [Fact]
    public void A_window_keeps_its_size_under_one_that_lies_over_it()
    {
        using var stage = new Stage();
        var window = Make<Widget>(size: 0);
        Make<Modal>(window.Object);
        Make<Frame>(window.Object, size: 900);
        // The upper window is a child of the lower one, yet its modal must not count towards how
        // the lower one is scaled.
        Make<Modal>(Make<Widget>(window.Object, size: 0).Object);
        stage.Run(1);
        Assert.Equal(1, window.Object.Scale.Y);
    }

    /// <summary>Styles of the buttons in the upper window, and which of them Enter presses; "" for none.</summary>
    [Theory]
    [InlineData("button button.main button.yes", "button.main")]
    [InlineData("button.yes", "button.yes")]
    [InlineData("button button.yes", "")]
    public void Enter_presses_what_the_topmost_window_is_for(string styles, string expected)
    {
        using var stage = new Stage();
        var pressed = new List<string>();
        // The lower window always has a main button. In the third case it would give "button.main"
        // instead of "" if Enter reached past the upper window.
        foreach (var window in new[] { "button.main", styles })
        {
            var panel = Make<Widget>();
            Make<Modal>(panel.Object);
            foreach (var style in window.Split(' '))
            {
                var button = Make<Button>(panel.Object);
                (button.style, button.Click) = (style, () => pressed.Add(style));
            }
        }
        stage.Step(.1f);
        stage.Input.KeyDown(Key.Enter);
        stage.Step(.1f);
        // The main button comes first, and a button that stands alone will do; several without a
        // main one leave Enter without effect.
        Assert.Equal(expected, string.Concat(pressed));
    }

    [Fact]
    public void Names_are_typed_in_any_language_up_to_their_limit()
    {
        using var stage = new Stage();
        var input = Make<TextInput>(size: 300);
        (input.limit, var done) = (4, "");
        input.Done = text => done = text;
        // Nothing has the focus yet, so this text is lost.
        stage.Input.Type("lost");
        stage.Step(.1f);
        stage.Tap(input);
        stage.Input.Type("灯火");
        // Only "AB" fits after the two characters already there, and Backspace then removes the B.
        // The limit counts characters and not bytes, of which those two alone take six in UTF-8.
        stage.Input.Type("ABC");
        stage.Input.KeyDown(Key.Backspace);
        stage.Input.KeyDown(Key.Enter);
        stage.Step(.1f);
        Assert.Equal("灯火A", done);
        Assert.False(input.HasFocus);

        // A proposal is replaced as a whole by the first text typed after the tap, and later text
        // is appended: "M", then "Ma".
        input.isProposal = true;
        stage.Tap(input);
        stage.Input.Type("M");
        stage.Input.Type("a");
        stage.Step(.1f);
        Assert.Equal("Ma", input.text);
    }

    /// <summary>
    /// The scale is the smaller ratio of window to base size, 1080 by 1920 upright or 1920 by 1080
    /// lying. For 1440 by 900 these are .75 and .83, so .75 is taken and the height becomes 900 /
    /// .75 = 1200. The spare side grows only to a limit: 3000 by 1000 would give 3240 units of
    /// width but stays at 2592.
    /// </summary>
    [Theory]
    [InlineData(Orientation.Portrait, 1080, 2160, 1080, 2160, 1)]
    [InlineData(Orientation.Portrait, 1920, 1080, 1080, 1920, .5625f)]
    [InlineData(Orientation.Landscape, 1920, 1080, 1920, 1080, 1)]
    [InlineData(Orientation.Landscape, 3000, 1000, 2592, 1080, .9259f)]
    [InlineData(Orientation.Any, 1080, 1920, 1080, 1920, 1)]
    [InlineData(Orientation.Any, 1440, 900, 1920, 1200, .75f)]
    [InlineData(Orientation.Any, 2560, 1080, 2560, 1080, 1)]
    public void The_picture_keeps_its_units_in_every_window(Orientation orientation, float width, float height,
        float uiWidth, float uiHeight, float scale)
    {
        var screen = new Screen { Orientation = orientation, Window = new Vector2(width, height) };
        Assert.Equal((uiWidth, uiHeight), (MathF.Round(screen.Width), MathF.Round(screen.Height)));
        Assert.Equal(scale, screen.UiScale, .001f);
        // The origin falls in the middle of the window even where the picture doesn't fill it.
        Assert.Equal(new Vector2(width, height) / 2, screen.ToPixels(Vector2.Zero));
        Assert.True(Vector2.Distance(new(100, -50), screen.ToUi(screen.ToPixels(new(100, -50)))) < .01f);
    }

    [Fact]
    public void A_bubble_stays_over_its_person_and_a_bar_at_its_edge()
    {
        using var stage = new Stage();
        new SceneObject("eye") { Position = new(0, 0, -90) }.Add<Eye>();
        var person = new SceneObject("person") { Position = new(3, 2, 0) };
        var bubble = Make<Sprite>();
        bubble.Object.Add<FollowWorld>().target = person;
        var bar = Make<Frame>();
        bar.Object.Add<Anchor>().side = Side.Top;
        bar.Get<Anchor>()!.offset = new(0, -50);
        stage.Step(.1f);
        var before = bubble.At;
        Assert.True(before is { X: > 20, Y: > 20 });
        // Half of the 1920 units of height less the offset of 50; in the taller window below it is
        // 1200 - 50.
        Assert.Equal(new Vector2(0, 910), bar.At);
        person.Position = new(6, 2, 0);
        stage.Screen.Window = new Vector2(1080, 2400);
        stage.Step(.1f);
        // The person's x has doubled; asking for 1.5 leaves room for the bubble's own distance
        // from its person.
        Assert.True(bubble.At.X > before.X * 1.5f);
        Assert.Equal(new Vector2(0, 1150), bar.At);
    }
}
