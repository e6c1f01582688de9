using System.Numerics;

namespace Lamplight.Engine.Widgets;

/// <summary>
/// A dark veil over the whole screen. It keeps taps and the way back from what lies behind; set <c>Click</c> to close
/// by it. The panel that it belongs to lies on top as soon as it opens.
/// </summary>
public sealed class Modal : Sprite
{
    /// <summary>Larger than the screen, so that a panel may move and grow with it.</summary>
    const float Overlap = 1.3f;

    public Modal()
    {
        (sprite, mode, catches) = ("white", SpriteMode.Sliced, true);
        colour = new Colour(.03f, .04f, .06f, .6f);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Cover();
        var panel = Object;
        while (panel.Parent != null) panel = panel.Parent;
        if (panel != Object) panel.Order = int.MaxValue;
    }

    protected override void LateUpdate() => Cover();

    void Cover()
    {
        size = Stage.Screen.Size * Overlap;
        if (Object.WorldPosition is { X: not 0 } or { Y: not 0 }) Object.WorldPosition = Vector3.Zero;
    }
}
