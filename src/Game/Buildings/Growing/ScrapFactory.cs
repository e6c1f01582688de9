namespace Lamplight.Game.Buildings;

/// <summary>Digs materials the way a greenhouse grows crops. A magnetic storm does half of the sorting.</summary>
public sealed class ScrapFactory : Greenhouse
{
    public override string? PanelOf(unitClickType button) => button == unitClickType.produce ? "ScrapFactoryPanel" : null;

    public override float GetDissterRate() => Weather == Disaster.inSGS ? 2 : 1;
}
