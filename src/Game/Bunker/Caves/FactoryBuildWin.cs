/*
 * Lists the kinds of room that suit one dug cave and orders the chosen one for it. FlashData takes
 * the cave, fills the list and picks a first kind; each pick goes through OnChoiceBuilding, which
 * keeps the id in choicedSCId and redraws the details. Buttons and price ask a NewRoomOrder made
 * from that id, and OnConfirm hands the cave to its Place. OnExit clears the id again.
 */
namespace Lamplight.Game.Bunker;

/// <summary>Everything that can be built in a dug cave: what it makes, what it costs and what is still in the way.</summary>
public sealed class FactoryBuildWin : Script
{
    const int None = -1, FirstInSpace = 200;

    static readonly Dictionary<int, int[]> MaterialsOf = new()
    {
        [Ids.greenHouseID] = GreenhousePanel.Crops, [Ids.scrapFactoyID] = ScrapFactoryPanel.Heaps, [Ids.smelterID] = Smelter.Melts,
    };

    public ScrollView scrollview = null!;
    public Grid uiUnitBG = null!, outputIcon = null!;
    /// <summary>What it will look like, where there is room for that beside the list.</summary>
    public Sprite picture = null!;
    public PriceRow price = null!;
    public Label buildingName = null!, buildingInfo = null!, unActiveSign = null!;
    public Button confirmBut = null!, researchBut = null!, infoBut = null!, closeBut = null!;

    public Cave? cave;
    public int choicedSCId = None;

    static GameInfo Game => GameInfo.Instance;

    /// <summary>
    /// Made anew at each read, so it follows the choice. Its members look the id up in the building
    /// table, so None has to be ruled out first.
    /// </summary>
    NewRoomOrder Order => new(choicedSCId);

    protected override void Awake()
    {
        (confirmBut.Click, infoBut.Click, closeBut.Click, Get<Widget>()!.Back) = (OnConfirm, OnShowBuilding, OnExit, OnExit);
        researchBut.Click = OnResearch;
        confirmBut.Enabled = () => choicedSCId > 0 && Order.Obstacle() == null;
        // A lacking material is named before a full count or a missing crew, though Obstacle
        // checks those two first.
        confirmBut.Why = () => choicedSCId < 0 ? "" : Order.Price.Why() is { Length: > 0 } lacking ? lacking : Text(Order.Obstacle());
        confirmBut.Lead = () => choicedSCId > 0 && Order.LeadOn();
    }

    protected override void Update() => picture.Active = Stage.Screen.Breadth >= 1;

    public void FlashData(Cave cave)
    {
        this.cave = cave;
        Object.Active = true;
        Show(KindsFor(cave));
        scrollview.Reset();
        if (uiUnitBG.Cells.FirstOrDefault(cell => cell.Get<Frame>()!.selected) is { } chosen) scrollview.Reveal(chosen);
    }

    void Show(List<int> kinds)
    {
        uiUnitBG.Fill(kinds, (BuildBuilingUnit row, int id) =>
        {
            row.FlashData(id);
            row.Get<Widget>()!.Click = () => OnChoiceBuilding(id);
        });
        // Something is always chosen, so that there is something to read: what a mission asks for, or what is new.
        var canBeBuilt = kinds.FindAll(id => new NewRoomOrder(id) is { IsKnown: true } order && order.Standing < order.Allowed);
        // False sorts before true: a kind that a mission wants leads even if one stands already,
        // (false, true) before (true, false). Ties keep the order of the list.
        var byInterest = canBeBuilt.OrderBy(id => (!Missions.Wants(misType.createBuilind, id), new NewRoomOrder(id).Standing > 0));
        OnChoiceBuilding(byInterest.FirstOrDefault(kinds[0]));
    }

    /// <summary>
    /// Power stations and sorting plants are let in whatever their activeOrder. Cave 19 can get
    /// only a power station; cave 17 only a sorting plant while it has its mine, and ordinary rooms
    /// too once that is gone.
    /// </summary>
    static List<int> KindsFor(Cave cave) => [.. Game.buildingDefData.Values
        .Where(row => row.ID < FirstInSpace && (row.activeOrder >= 0 || row.ID is Ids.powerStationID or Ids.scrapFactoyID) && cave.Suits(row.ID))
        .OrderBy(row => row.activeOrder).Select(row => row.ID)];

    public void OnChoiceBuilding(int id)
    {
        choicedSCId = id;
        foreach (var cell in uiUnitBG.Cells) cell.Get<Frame>()!.selected = cell.Get<BuildBuilingUnit>()!.id == id;
        var order = Order;
        var number = id.ToString();
        (buildingName.text, buildingInfo.text) = (Text(number), Text("buildingInfo_" + number));
        picture.sprite = "room/" + number;
        // With 2 standing, 2 allowed and 3 possible, research takes the place of the confirm
        // button; with 3 of 3 the confirm button stays, but disabled.
        researchBut.Active = order.MissingResearch != null;
        confirmBut.Active = order.IsKnown && !researchBut.Active;
        unActiveSign.text = !order.IsKnown ? $"{Text("解锁条件")} {Text("科研中心研究")}"
            : order.MostEver > 1 && order.Allowed < order.MostEver ? Text("科研中心研究可解锁更多建造数量")
            : "";
        price.Show(order.Price);
        outputIcon.Fill(ProductsOf(id), (ObjUnit cell, int product) => cell.FlashData(product));
    }

    static IEnumerable<int> ProductsOf(int id) =>
        MaterialsOf.TryGetValue(id, out var materials)
            ? materials
            : Game.itemDefData.Values.Where(item => item.building == id).Select(item => item.ID);

    public void OnConfirm()
    {
        if (choicedSCId > 0 && cave.Exists() && cave.CanBuilind()) Order.Place(cave);
    }

    void OnResearch()
    {
        // The research is held here because OnExit resets the choice, and Order would then look
        // for id -1.
        if (Order.MissingResearch is not { } research) return;
        OnExit();
        SciencePanel.InstanceOrNull?.ShowResearch(research);
    }

    public void OnShowBuilding()
    {
        if (choicedSCId > 0) ItemInfoWin.InstanceOrNull?.ShowBuildingInfo(choicedSCId);
    }

    public void OnExit()
    {
        choicedSCId = None;
        BuildingChoiceWin.InstanceOrNull?.OnExit();
    }
}
