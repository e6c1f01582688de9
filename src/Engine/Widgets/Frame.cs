namespace Lamplight.Engine.Widgets;

/// <summary>A window, card or plate that stretches: "window", "card", "slot", "chip" … of content/pictures/frames.txt.</summary>
public class Frame : Sprite
{
    public string style = "card";
    public bool selected;

    public Frame()
    {
        mode = SpriteMode.Sliced;
        catches = true;
    }

    public override string Shown => selected ? style + ".selected" : style;
}
