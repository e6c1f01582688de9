/*
 * Shows a room's ways of reinforcement as one or two cards and sells the next step of the chosen
 * one. FlashData fills the cards and the price, OnChoiceUnit keeps the choice in choied, and the
 * button's delegates read choice and price anew whenever they are asked. OnConfirm pays, raises
 * the count in the room's data and closes the panel.
 */
namespace Lamplight.Game.Buildings;

/// <summary>Reinforces a room along one or two ways, step by step. Each step costs alloy and power, and lasts.</summary>
public sealed class SurpperBuildingPanel : PanelBase<SurpperBuildingPanel>
{
    public RoomBanner banner = null!;
    public SurperBuildingUnit unitA = null!, unitB = null!;
    public PriceRow price = null!;
    public Button confirmBut = null!;

    public SurperBuildingUnit? choied;
    public Building? building;

    protected override void Start()
    {
        confirmBut.Click = OnConfirm;
        // The pattern also fails for null, so the button stays off until a card is chosen.
        confirmBut.Enabled = () => choied is { IsAtTop: false } && price.Price.CanPay();
        confirmBut.Why = () => choied == null ? Text("screen_choose_way")
            : choied.IsAtTop ? Text("已达最大等级")
            : price.Price.Why();
        confirmBut.Lead = () => choied is { IsAtTop: false } && price.Price.LeadToLacking();
        foreach (var card in new[] { unitA, unitB }) card.Get<Widget>()!.Click = () => OnChoiceUnit(card);
    }

    public override void FlashDataAdmin(Building building) => FlashData(building);

    public void FlashData(Building building)
    {
        this.building = building;
        var ways = building.Reinforcements;
        // A room without ways leaves here, before any card is touched or base.FlashData is
        // reached.
        if (ways.Count == 0) return;
        banner.Show(building);
        banner.facts.text = "";
        unitB.Object.Active = ways.Count > 1;
        unitA.FlashData(building, ways[0]);
        if (ways.Count > 1) unitB.FlashData(building, ways[1]);
        price.Show(PriceOf(building.data));
        // A single way is chosen at once; of two, the player must pick one, even if only one can
        // still be raised.
        OnChoiceUnit(ways.Count > 1 ? null : unitA);
        base.FlashData();
    }

    /// <summary>The next step of either way costs the same: the further of the two counts.</summary>
    public static Price PriceOf(BuildingData room)
    {
        // With counts of 3 and 1 both ways are priced at level 3, so catching up on the weaker one
        // is no cheaper. The casts below cut off fractions: 37.5 becomes 37.
        var level = Math.Max(room.strongTypeA, room.strongTypeB);
        return Price.Of(Ids.alloyID, (int)(MyTool.GetStrongUpgradeStepRateByLv(level, false) * room.superMatNum))
            .And(Ids.electricID, (int)(MyTool.GetStrongUpgradeStepRateByLv(level, true) * room.superEleNum));
    }

    public void OnChoiceUnit(SurperBuildingUnit? card)
    {
        choied = card;
        // With null neither frame matches, which clears the selection.
        foreach (var other in new[] { unitA, unitB }) other.Get<Frame>()!.selected = other == card;
    }

    public void OnConfirm()
    {
        // Ask comes last, so it is reached only if the room still exists and the chosen way has a
        // step left.
        if (!building.Exists() || choied is not { IsAtTop: false, way: { } way } || !price.Price.Ask()) return;
        price.Price.Pay();
        if (way.IsTypeA) building.data.strongTypeA++;
        else building.data.strongTypeB++;
        // The counts were changed directly in the data, so the room has to be marked for saving
        // here.
        building.needSave = true;
        building.display?.superSetSign?.FlashData(building);
        if (way.IsTypeA) Deeds.Tell(Deed.StrengthenedRoom, about: building.ID);
        OnExit();
        Notices.ShowTip(Text("强化成功"));
    }

    public override void OnExit()
    {
        base.OnExit();
        if (building.Exists()) building.homeClickUnit?.ShowOrHideDetail(false);
    }
}
