namespace Lamplight.Game.Screens;

/// <summary>
/// The sign over rock that could be dug: a tap asks what digging costs. While a room is being moved, it hangs over each cave that
/// could take it.
/// </summary>
public sealed class CaveMood : Script
{
    static readonly Vector3 Above = new(0, 2.6f, 0);
    static readonly Colour Ore = Colour.Parse("D9A8E8"), Power = Colour.Parse("FFE08A");

    public Cave? cave;
    public Frame plate = null!;

    /// <summary>Mines and power caves have a colour of their own.</summary>
    public void ShowMood()
    {
        plate.colour = cave!.BearsOre ? Ore : cave.IsForPower ? Power : Colour.White;
        this.StandOver(cave.Object, Above);
        plate.Click = OnClick;
    }

    protected override void Update()
    {
        if (!cave.Exists() || cave.building.Exists()) Object.Destroy();
    }

    public void OnClick()
    {
        if (cave.Exists() && !cave.building.Exists()) BuildingChoiceWin.InstanceOrNull?.FlashData(cave);
    }
}
