namespace Lamplight.Game.Trade;

// From a thing to the room that makes it, and the lock that keeps it from sale.
public sealed partial class ItemInfoWin
{
    public Building? factory; // whose goods are shown
    public Toggle lockItemBut = null!;
    public Button goGreenHouseBut = null!, goFacteryBut = null!, goExplore = null!, outputBuildingPosBut = null!;

    void WireWays()
    {
        goGreenHouseBut.Click = GotoGreenHouse;
        goFacteryBut.Click = GoToFactory;
        goFacteryBut.Text = () => Text(Makers.Any() ? "生产" : "item_build_factory");
        goExplore.Click = GoExplore;
        outputBuildingPosBut.Click = OnShowOutputBuilding;
        lockItemBut.Click = OnLockItem;
    }

    void ShowWays()
    {
        // Nobody walks off from a fight, a journey or a card table. The map of the country can be left at any time.
        var isFree = HomeBattle.InstanceOrNull is not { IsFought: true } && (!GameInfo.BunkerRests || MapWin.InstanceOrNull is { IsOpen: true });
        outputBuildingPosBut.Active = isFree && Maker != null;
        goGreenHouseBut.Active = isFree && id <= 9;
        goFacteryBut.Active = isFree && (id > 999 ? Makers.Any() || LacksFactory : LacksSmelter || LacksPlant);
        goExplore.Active = isFree && id is >= 20 and < FirstFoundOnly && ExplorePanel.IsKnown;
        lockItemBut.Active = factory.Exists() && factory.KnownGoods.Contains(id)
            && ResearchCenter.Knows(scienceType.lockGoods);
        if (lockItemBut.Active) lockItemBut.on = factory!.data.lockItemList.Contains(id);
    }

    /// <summary>Opens for the goods of a factory, which can then be kept from sale.</summary>
    public void FlashItemUnit(ItemUnit unit)
    {
        HideOrShow(true);
        factory = unit.factory;
        FlashDataById(unit.id);
    }

    void OnLockItem()
    {
        if (!factory.Exists()) return;
        if (lockItemBut.on && factory.IsLastUnLockItem(id))
        {
            lockItemBut.on = false;
            lockItemBut.Object.ShakeScale(0.2f, 0.3f).RealTime();
            Notices.ShowLine(Text("不能全部锁定不卖，至少保证一个货物能生产"));
        }
        else factory.OnSetItemLock(id, lockItemBut.on);
    }

    /// <summary>Whoever goes somewhere else leaves nothing open behind, and is at home again.</summary>
    static void HidePanelAsJump()
    {
        MapWin.InstanceOrNull?.OnExit();
        UICameraManager.Instance.HidePanels();
    }

    int Factory => Smelter.Melts.Contains(id) ? Ids.smelterID : IsSorted ? Ids.scrapFactoyID : Game.itemDefData.GetValueOrDefault(id)?.building ?? 0;

    bool IsSorted => ScrapFactoryPanel.Heaps.Contains(id);

    IEnumerable<Building> Makers => HomeFieldManager.Instance.GetActivedFactroyList().Where(room => room.data.ID == Factory);

    /// <summary>The bunker could have one, and none is being built.</summary>
    bool LacksFactory =>
        Game.FindScience((int)scienceType.buildingActive, Factory) != null && HomeFieldManager.Instance.GetBuildingNumById(Factory) == 0;

    /// <summary>Somebody could light one at last.</summary>
    bool LacksSmelter => Factory == Ids.smelterID && HomeFieldManager.Instance.GetBuildingNumById(Factory) == 0
        && Game.FindScience((int)scienceType.buildingNum, Factory) is { IsOpen: true };

    /// <summary>There is no sorting plant, but what one is built of. Whoever has neither buys scrap, instead of being sent in a circle.</summary>
    bool LacksPlant => IsSorted && LacksFactory && new NewRoomOrder(Factory).Price.CanPay();

    /// <summary>An idle greenhouse comes first.</summary>
    public void GotoGreenHouse()
    {
        HidePanelAsJump();
        var houses = HomeFieldManager.Instance.GetBuildingsByID(Ids.greenHouseID);
        if ((houses.Find(house => !house.IsBusy) ?? houses.FirstOrDefault()) is { } best) Run(Visit(best));
        else GameBeginFlow.InstanceOrNull?.ShowHowToBuild(Ids.greenHouseID);
    }

    public void GoToFactory()
    {
        HidePanelAsJump();
        if (Makers.FirstOrDefault() is { } maker) FactoryPanelB.Instance.FlashData(maker);
        else GameBeginFlow.InstanceOrNull?.ShowHowToBuild(Factory);
    }

    public void GoExplore()
    {
        HidePanelAsJump();
        ExplorePanel.Instance.FlashByExploreBut();
    }

    /// <summary>The room that grows, sorts or makes this, if the bunker has one: first who does so already, then who has nothing to do.</summary>
    Building? Maker => HomeFieldManager.Instance.GetAllBuilding()
        .Where(room => id > 999 ? room.ID == Factory : room is Greenhouse beds && beds.Materials.Contains(id))
        .OrderByDescending(room => room.data.curProduceMat?.ID == id).ThenBy(room => room.data.curProduceMat != null).FirstOrDefault();

    /// <summary>Shows the room that makes this, then what it is doing. Whoever comes from there only goes back.</summary>
    public void OnShowOutputBuilding()
    {
        if (FactoryPanelB.InstanceOrNull is { IsOpen: true, building: { } shown } && shown.processDataDic.GetValueOrDefault(0)?.ID == id)
        {
            OnExit();
            return;
        }
        if (Maker is not { } room) return;
        HidePanelAsJump();
        Run(Visit(room));
    }

    IEnumerable<Wait> Visit(Building room)
    {
        CamContrallor.InstanceOrNull?.SliderToBuildingPos(room, true);
        yield return Seconds(0.1f);
        // Some things are made on the turret, which has no lines.
        var panel = room.PanelOf(unitClickType.produce) ?? (room.isFactory ? "FactoryPanelB" : room.PanelOf(unitClickType.manager));
        if (panel != null) Panels.Open(panel, room);
    }
}
