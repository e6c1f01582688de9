namespace Lamplight.Game.World;

/// <summary>One kind of thing that goes along, or has changed sides. The small cross undoes it.</summary>
public sealed class CargoRow : Script
{
    public Sprite icon = null!;
    public Label thing = null!, num = null!;
    public Button leave = null!;

    const float Margin = 8;

    float beside; // the cross

    protected override void Awake() => beside = num.At.X;

    /// <param name="undo">None for what has to come along.</param>
    public void Show(int id, string amount, Action? undo)
    {
        (icon.sprite, thing.text, num.text) = (PictureOf(id), NameOf(id), amount);
        (leave.Active, leave.Click) = (undo != null, undo);
        num.At = num.At with { X = undo != null ? beside : leave.At.X + (leave.size.X - num.size.X) / 2 - Margin };
    }

    public static string PictureOf(int id) => id == Ids.coinID ? "coin" : ChoiceItemForGarrisonUnit.PictureOf(id);
    public static string NameOf(int id) => id == Ids.coinID ? Text("coin") : GUItool.NameOf(id);
}
