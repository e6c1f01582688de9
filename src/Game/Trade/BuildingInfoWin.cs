namespace Lamplight.Game.Trade;

/// <summary>A picture of a kind of room and what it is good for.</summary>
public sealed class BuildingInfoWin : Script
{
    public Widget view = null!;
    public Sprite buildingInfoT = null!;
    public Label title = null!, info = null!;
    public Button closeBut = null!;

    protected override void Awake() => closeBut.Click = view.Back = OnClose;

    public void FlashData(int buildingId)
    {
        view.Active = true;
        buildingInfoT.sprite = $"guidance/buildingInfo/{buildingId}";
        title.text = GUItool.NameOf(buildingId);
        info.text = Text("buildingInfo_" + buildingId);
    }

    public void OnClose() => view.Active = false;
}
