using System.Numerics;

namespace Lamplight.Engine.Widgets;

/// <summary>
/// A dark veil over the whole screen. It keeps taps and the way back from what lies behind; set <c>Click</c> to close
/// by it. The panel that it belongs to lies on top as soon as it opens, and shrinks where the screen is too low for it.
/// </summary>
public sealed class Modal : Sprite
{
    /// <summary>Larger than the screen, so that a panel may move and grow with it.</summary>
    const float Overlap = 1.3f;

    /// <summary>What a panel leaves free above and below, and the part of a wide screen that it may fill.</summary>
    const float Margin = 16, Part = .84f;
    /// <summary>In a wide window much of the bunker stays in sight beside the panel, and shall be worth looking at.</summary>
    const float Dark = .6f, DarkInWide = .25f;

    /// <summary>How much of the game behind it goes dark, from 0 to 1.</summary>
    public float dark = Dark;

    public Modal()
    {
        (sprite, mode, catches) = ("white", SpriteMode.Sliced, true);
        colour = new Colour(.03f, .04f, .06f, Dark);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Stage.Screen.Veils++;
        Cover();
        var panel = Object;
        while (panel.Parent != null) panel = panel.Parent;
        if (panel != Object) panel.Order = int.MaxValue;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Stage.Screen.Veils--;
    }

    protected override void LateUpdate() => Cover();

    void Cover()
    {
        Fit();
        colour = colour with { A = float.Lerp(dark, MathF.Min(dark, DarkInWide), Stage.Screen.Breadth) };
        size = Stage.Screen.Size * Overlap / Object.WorldScale.Y;
        if (Object.WorldPosition is { X: not 0 } or { Y: not 0 }) Object.WorldPosition = Vector3.Zero;
    }

    void Fit()
    {
        if (Object.Parent is not { } panel || Extent.Below(panel, except: Object) is not { } area) return;
        // Its size alone counts: what keeps to an edge of the screen would move away as the panel shrinks.
        var room = new Vector2(MathF.Max(1080, Stage.Screen.Width * Part), Stage.Screen.Height - 2 * Margin);
        var scale = MathF.Min(1, MathF.Min(room.X / area.Size.X, room.Y / area.Size.Y)) / (panel.Parent?.WorldScale.Y ?? 1);
        if (MathF.Abs(panel.Scale.Y - scale) > .001f) panel.Scale = new Vector3(scale);
    }
}
