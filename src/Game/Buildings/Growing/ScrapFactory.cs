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
    public override int[] Materials => ScrapFactoryPanel.Heaps;
    public override bool HasPlan => true;

    const int RareAmong = 10;
    int sorted; // since the last thing of another kind was found

    /// <summary>Among scrap iron there is copper now and then, and among copper a bone.</summary>
    protected override void Store(MatData crop, int pieces)
    {
        base.Store(crop, pieces);
        if (crop.scrapId < 1) return;
        sorted += pieces;
        var found = sorted / RareAmong * crop.scrapNum;
        sorted %= RareAmong;
        if (found > 0) Game.AddObjToWareHouse(crop.scrapId, found, true);
    }

    public override float GetDissterRate() => Weather == Disaster.inSGS ? 2 : 1;
}
