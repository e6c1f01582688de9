/*
 * Shows one warehouse and lets the player steer its selling. Start wires the buttons and prepares
 * the shelves; FlashData binds building and data and refills the top, the shelves and the list,
 * and FlashDataAdmin leads there from a plain Building. The toggles write straight into data and
 * mark the building for saving, so FlashData has to bind a warehouse before they can be used.
 */
namespace Lamplight.Game.Trade;

/// <summary>A warehouse as a shop: its five shelves, whether it sells and serves by itself, and all that could be sold.</summary>
public sealed partial class WarehousePanelB : RoomPanel<WarehousePanelB>
{
    public WareHouse building = null!;
    public BuildingData data = new();
    public int showType = 1; // 0 materials, 1 goods, 2 ammunition

    public Widget saleG = null!;
    public List<SaleObjUnit> saleUnitList = [];
    public Toggle saleBut = null!, autoBut = null!;
    public Label saleTip = null!, stored = null!;
    public Bar storedBar = null!;
    public List<Toggle> typeButs = [];
    public ScrollView list = null!;
    public Grid sections = null!;
    public HurryButton callBut = null!;
    public Button upgradeBut = null!, infoBut = null!, demolishBut = null!;
    public Sprite dragged = null!;

    bool isTaller;

    static GameInfo Game => GameInfo.Instance;
    protected override Building? Room => building;

    protected override void Start()
    {
        saleBut.Click = () => SetSale(saleBut.on);
        autoBut.Click = OnAuto;
        callBut.Button.Click = OnAskLostClient;
        WireRoomButtons(infoBut, upgradeBut, demolishBut);
        for (var type = 0; type < typeButs.Count; type++)
        {
            // The handlers need a copy of their own: a for loop has one type variable for all
            // rounds, and by the time of a click it would equal typeButs.Count.
            var shown = type;
            typeButs[type].Click = () => OnShowUnit(shown);
        }
        for (var shelf = 0; shelf < saleUnitList.Count; shelf++) PrepareShelf(saleUnitList[shelf], shelf);
        WarehousePanel.ShowStored(stored, storedBar);
    }

    public override void FlashDataAdmin(Building building)
    {
        // A building of another kind is ignored, and the panel keeps what it showed.
        if (building is WareHouse warehouse) FlashData(warehouse);
    }

    public void FlashData(WareHouse warehouse)
    {
        (building, data) = (warehouse, warehouse.data);
        Open();
        FlashTopAttrG();
        // Without a research centre the comparison is null == true, which is false, so the shelves
        // stay hidden.
        ShowSaleArea(Game.researchCenter?.SaleUnitIsActived() == true);
        OnShowUnit(showType);
    }

    void FlashTopAttrG()
    {
        banner.Show(building);
        banner.facts.text = $"{Text("powerBurn")} {ADay(building.GetCurPower())}";
        callBut.Show(Text("呼客"), Price.Power(building.GetCallCost()));
        (saleBut.on, autoBut.on) = (data.isSale, data.isAuto);
        ShowWhetherItSells();
        // Shelf and entry are matched by index, so saleItemList needs at least as many entries as
        // there are shelves.
        for (var shelf = 0; shelf < saleUnitList.Count; shelf++) saleUnitList[shelf].FlashData(data.saleItemList[shelf]);
    }

    /// <summary>Without shelves there is more room for the list, unless it stands beside them.</summary>
    void ShowSaleArea(bool isShown)
    {
        const float shelves = 300;
        saleG.Active = isShown;
        // The layout is moved by differences, so a second call with the same state must stop here
        // or the list would grow by another 300.
        if (isTaller == !isShown || Stage.Screen.Breadth >= 1) return;
        isTaller = !isShown;
        var higher = isTaller ? shelves : -shelves;
        list.size.Y += higher;
        // Half the growth, 150 of 300, goes into the position, so one edge of the list stays where
        // it was while the tabs move the full 300.
        list.At += new Vector2(0, higher / 2);
        foreach (var tab in typeButs) tab.At += new Vector2(0, higher);
    }

    void SetSale(bool isOn)
    {
        (data.isSale, building.needSave) = (isOn, true);
        ShowWhetherItSells();
    }

    void ShowWhetherItSells() => (saleTip.text, saleTip.colour) = data.isSale ? (Text("可售货物"), Tones.Good) : (Text("停止出售"), Tones.Amber);

    void OnAuto()
    {
        Deeds.Tell(Deed.SwitchedSelling);
        (data.isAuto, building.needSave) = (autoBut.on, true);
    }

    public void OnAskLostClient() => UnitTypeClickUnit.CallCustomers(building);
}
