namespace Lamplight.Game.Defence;

/// <summary>One place of the battle's selection.</summary>
public sealed class SetedUnit : Script, IHasSample
{
    public SceneObject addG = null!, objG = null!, choiced = null!;
    public Sprite objIcon = null!;
    public Button subBut = null!;
    public Label objNum = null!;
    public Bar numSlider = null!;

    /// <param name="full">How much of the ammunition's room is filled; below 0 for what needs none.</param>
    public void Show(string icon, string count, float full = -1, bool chosen = false)
    {
        addG.Active = icon.Length == 0;
        objG.Active = icon.Length > 0;
        choiced.Active = subBut.Active = chosen;
        (objIcon.sprite, objNum.text) = (icon, count);
        numSlider.Active = full >= 0;
        (numSlider.value, numSlider.colour) = (full, full < .25f ? Tones.Bad : Tones.Amber);
        objNum.colour = full is >= 0 and < .25f ? Tones.Bad : Colour.White;
    }

    void IHasSample.ShowSample() => Show("skillAtlas/0", "860", .72f);
}
