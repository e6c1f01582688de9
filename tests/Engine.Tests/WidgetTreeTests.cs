/*
 * Checks in which order widgets are drawn, and where they end up on the screen. Make puts a square
 * widget on a new scene object, and Order steps the stage once and then reads the names of the
 * placed widgets from back to front. The remaining test asks for the place of a nested widget and
 * for what lies under a point. The tests change one tree again and again, so an expectation builds
 * on the changes before it.
 */
using System.Numerics;
using Lamplight.Engine.Widgets;

namespace Lamplight.Engine.Tests;

public class WidgetTreeTests
{
    static T Make<T>(string name, SceneObject? parent = null, float x = 0, float y = 0, float size = 100) where T : Widget, new()
    {
        var widget = new SceneObject(name, parent) { Position = new(x, y, 0) }.Add<T>();
        widget.size = new Vector2(size);
        return widget;
    }

    static string Order(Stage stage)
    {
        stage.Step(.1f);
        return string.Join(" ", stage.Widgets.Placed.ToArray().Select(p => p.Widget.Name));
    }

    [Fact]
    public void Later_ones_cover_earlier_ones_unless_their_depth_says_otherwise()
    {
        using var stage = new Stage();
        var back = Make<Widget>("back");
        var glow = Make<Widget>("glow", back.Object);
        var icon = Make<Widget>("icon", back.Object);
        var group = new SceneObject("no widget itself");
        Make<Widget>("front", group);
        Assert.Equal("back glow icon front", Order(stage));

        // Depth counts against the parent too, so -1 puts glow behind back, though it is its
        // child. With 5 it passes its neighbour icon, but not front, which hangs under another top
        // object.
        glow.depth = -1;
        Assert.Equal("glow back icon front", Order(stage));
        glow.depth = 5;
        Assert.Equal("back icon glow front", Order(stage));
        group.Order = 0;
        Assert.Equal("front back icon glow", Order(stage));
        icon.Object.SetParent(group);
        Assert.Equal("front icon back glow", Order(stage));
        back.Active = false;
        Assert.Equal("front icon", Order(stage));
        group.Destroy();
        Assert.Equal("", Order(stage));
        // Only glow comes back with it: icon had moved to the group and was destroyed there.
        back.Active = true;
        Assert.Equal("back glow", Order(stage));
    }

    [Fact]
    public void The_panel_opened_last_lies_on_top_and_notices_above_all()
    {
        using var stage = new Stage();
        var notices = Make<Widget>("notices", new SceneObject("Notices"));
        notices.depth = 10;
        var panels = new[] { "a", "b" }.Select(name =>
        {
            var view = Make<Widget>(name, new SceneObject("Panel"));
            Make<Modal>(name + "-veil", view.Object);
            return view;
        }).ToList();
        Assert.Equal("a a-veil b b-veil notices", Order(stage));
        panels[0].Active = false;
        panels[0].Active = true;
        Assert.Equal("b b-veil a a-veil notices", Order(stage));
    }

    [Fact]
    public void Opacity_scale_turn_and_clipping_come_down_from_the_parents()
    {
        using var stage = new Stage();
        var list = Make<Widget>("list", x: 100, size: 200);
        (list.alpha, list.clips) = (.5f, true);
        list.Object.Scale = new(2);
        var row = Make<Widget>("row", new SceneObject("rows", list.Object), x: 90, size: 50);
        row.alpha = .5f;
        row.catches = true;

        var place = stage.Widgets.PlaceOf(row)!.Value;
        // The list stands at 100 with scale 2, so the row lies at 100 + 2 * 90 = 280 and is 2 * 50
        // = 100 wide. Opacity is multiplied: .5 * .5.
        Assert.Equal(new Vector2(280, 0), place.Middle);
        Assert.Equal(new Vector2(100, 100), place.Size);
        Assert.Equal(.25f, place.Alpha);
        // The row reaches from 230 to 330, but the list ends at 100 + 200 = 300. So 290 hits the
        // row and 310 is cut off.
        Assert.Equal(row, stage.Widgets.At(new(290, 10)));
        Assert.Null(stage.Widgets.At(new(310, 10)));

        list.clips = false;
        list.Object.Angles = new(0, 0, 90);
        stage.Step(.1f);
        // A quarter turn moves the row from 180 beside the list's middle to 180 along Y. It now
        // covers Y from 130 to 230 around X 100, and 220 would have been clipped at 200.
        Assert.Equal(row, stage.Widgets.At(new(100, 220)));
    }
}
