namespace Lamplight.Game.Buildings;

/// <summary>Digs materials the way a greenhouse grows crops. A magnetic storm does half of the sorting.</summary>
public sealed class ScrapFactory : Greenhouse
{
    public override string? PanelOf(unitClickType button) => button == unitClickType.produce ? "ScrapFactoryPanel" : null;

    public override bool ShowsLines => false;
    public override string? FreeFinishKey => "freeAtOnce_scrapFactroy";
    public override string LevelGain() => $"{Text("生产效率")} +{data.levelRate}%";
    protected override int HarvestLasts => -1;
    protected override int ExtrasFor => 0;

    public override float GetDissterRate() => Weather == Disaster.inSGS ? 2 : 1;
}
