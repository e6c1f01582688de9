namespace Lamplight.Engine.Widgets;

/// <summary>A dark veil over the whole screen. It keeps taps from what lies behind; set <c>Click</c> to close by it.</summary>
public partial class Modal : Sprite
{
    public Modal()
    {
        (sprite, mode, catches) = ("white", SpriteMode.Sliced, true);
        colour = new Colour(.03f, .04f, .06f, .6f);
    }
}
