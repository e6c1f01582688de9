/*
 * Asks for consent before a room goes: FlashData fills the window with the farewell and the
 * refund, and OnConfirm leaves the room to a crew or removes it at once. There are two ways out.
 * Leaving without consent runs OnExit, which refreshes the room's panel held in mPanel, while a
 * confirmed demolition closes that panel too.
 */
namespace Lamplight.Game.Buildings;

/// <summary>What tearing a room down gives back, and the last chance to think again.</summary>
public sealed class DemolishWin : PanelBase<DemolishWin>
{
    public RoomBanner banner = null!;
    public Label delActorTip = null!; // people live here, and leave with the room
    public Grid unitG = null!;
    public Button confirmBut = null!;

    public PanelBase? mPanel; // the room's own panel
    public Building? building;

    protected override void Start() => confirmBut.Click = OnConfirm;

    public override void FlashDataAdmin(Building building) => FlashData(building);

    public void FlashData(Building building)
    {
        this.building = building;
        banner.Show(building);
        banner.facts.text = "";
        delActorTip.text = building.IsHome ? building.Farewell : "";
        delActorTip.Active = delActorTip.text.Length > 0;
        // Materials with a count of zero or less are dropped, so the grid shows no empty refunds.
        var refund = building.GetDemolishBackedMats().Where(part => part.Value > 0).ToList();
        unitG.Fill(refund, (ObjUnit cell, KeyValuePair<int, int> part) => cell.FlashData(part.Key, part.Value));
        base.FlashData();
    }

    public void OnConfirm()
    {
        if (!building.Exists())
        {
            base.OnExit(); // somebody was quicker
            return;
        }
        CamContrallor.InstanceOrNull?.SliderToBuildingPos(building, false);
        // On false no crew takes the job, so the room is demolished here and now.
        if (!building.CallDemolitionCrew())
        {
            building.BuildingBeDemolish();
            Notices.ShowLine("建筑拆除");
        }
        building = null;
        // The base version is called because this class's own OnExit would refresh the panel of a
        // room that is on its way out.
        base.OnExit();
        if (mPanel.Exists()) mPanel.OnExit();
    }

    public override void OnExit()
    {
        base.OnExit();
        if (mPanel.Exists()) mPanel.FlashData();
    }
}
