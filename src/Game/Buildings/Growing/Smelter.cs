namespace Lamplight.Game.Buildings;

/// <summary>Makes coke, pitch and steel of what the bunker grows and digs up. Its crew feeds it piece by piece.</summary>
public sealed class Smelter : Greenhouse
{
    public override string? PanelOf(unitClickType button) => button == unitClickType.produce ? "SmelterPanel" : null;

    public override bool ShowsLines => false;
    public override (string A, string B)? StrengthSigns => null;
    public override string? FreeFinishKey => null;
    public override string LevelGain() => $"{Text("生产效率")} +{data.levelRate}%";
    protected override int HarvestLasts => -1;
    protected override int ExtrasFor => 0;

    public static readonly int[] Melts = [.. Melt.All.Select(melt => melt.ID)];

    public override int[] Materials => Melts;
    public override bool HasPlan => true;
    public override bool IsOfUse(int material) => true;

    public override Price ChargeFor(int material) => Melt.All.First(melt => melt.ID == material).Charge;

    /// <summary>It takes more out of the store than it brings in, unless the charge had a taller shelf to itself.</summary>
    public override bool HasRoomFor(int material) =>
        ChargeFor(material).Parts.All(part => Game.GetGrowLvByObjId(part.Id) == 0) || base.HasRoomFor(material);

    protected override void Store(MatData melt, int pieces)
    {
        foreach (var part in ChargeFor(melt.ID).Parts) Game.SubObjFormWareHouse(part.Id, pieces * part.Num);
        base.Store(melt, pieces);
    }

    /// <summary>No weather comes down here, and the furnace makes its own.</summary>
    public override float GetDissterRate() => 1;

    public override int AwaitedMaterial => Crop is { } melt ? ChargeFor(melt.ID).Lacking?.Id ?? 0 : 0;

    /// <summary>Without a charge the fire is out, though the crew stays.</summary>
    public override bool IsBusy => base.IsBusy && AwaitedMaterial == 0;

    public override void BuildingProcess()
    {
        base.BuildingProcess();
        if (AwaitedMaterial > 0 && turnOnPower) display?.ShowLackOfMaterials();
    }
}
