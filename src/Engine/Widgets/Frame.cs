using System.Numerics;

namespace Lamplight.Engine.Widgets;

/// <summary>A window, card or plate that stretches: "window", "card", "slot", "chip" … of content/pictures/frames.txt.</summary>
public class Frame : Sprite
{
    public string style = "card";
    public bool selected;

    public Frame()
    {
        (mode, catches, size) = (SpriteMode.Sliced, true, new Vector2(100));
    }

    /// <summary>A frame that can be clicked shows it.</summary>
    public override string Shown => State is { } state ? $"{style}.{state}" : style;

    private protected virtual string? State =>
        selected ? "selected" : Click == null ? null : IsPressed ? "pressed" : IsHovered ? "hover" : null;
}
