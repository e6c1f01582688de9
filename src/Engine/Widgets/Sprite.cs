using System.Numerics;

namespace Lamplight.Engine.Widgets;

/// <summary>A cropped picture keeps its shape; what is too much of it is cut off at the sides and at the top.</summary>
public enum SpriteMode { Simple, Sliced, Tiled, Filled, Cropped }

/// <summary>From where a filled sprite fills; radial ones run clockwise from the top.</summary>
public enum FillFrom { Left, Right, Bottom, Top, Radial }

/// <summary>A picture by its name; the number of a thing is the name of its icon.</summary>
public class Sprite : Widget
{
    public string sprite = "";
    public SpriteMode mode = SpriteMode.Simple;
    /// <summary>How much of a filled sprite shows, from 0 to 1.</summary>
    public float fill = 1;
    public FillFrom from = FillFrom.Left;
    public bool grey;

    public Sprite() => size = new Vector2(64);

    /// <summary>The name of what is drawn just now.</summary>
    public virtual string Shown => sprite;
}
