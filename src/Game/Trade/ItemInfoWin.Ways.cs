using Lamplight.Engine;
using Lamplight.Engine.Tweens;
using Lamplight.Engine.Widgets;
using Lamplight.Game.Buildings;
using Lamplight.Game.Bunker;
using Lamplight.Game.Common;
using Lamplight.Game.Screens;
using Lamplight.Game.State;

namespace Lamplight.Game.Trade;

// From a thing to the room that makes it, and the lock that keeps it from sale.
public sealed partial class ItemInfoWin
{
    static readonly string[] LeftBehind = ["FactoryPanelB", "ResearchCenterPanel", "SciencePanel", "WarehousePanel", "ExplorePanel", "InfoPanel"];

    public Building? factory; // whose goods are shown
    public Toggle lockItemBut = null!;
    public Button goGreenHouseBut = null!, goFacteryBut = null!, goExplore = null!, outputBuildingPosBut = null!;

    void WireWays()
    {
        goGreenHouseBut.Click = GotoGreenHouse;
        goFacteryBut.Click = GoToFactory;
        goExplore.Click = GoExplore;
        outputBuildingPosBut.Click = OnShowOutputBuilding;
        lockItemBut.Click = OnLockItem;
    }

    void ShowWays()
    {
        goGreenHouseBut.Active = id <= 9;
        goFacteryBut.Active = id > 999 && MakersOf(id).Any();
        goExplore.Active = id is >= 20 and < FirstFoundOnly && Panels.Stands("ExplorePanel");
        lockItemBut.Active = factory.Exists() && factory.data.unShelvedItemList.Contains(id);
        if (lockItemBut.Active) lockItemBut.on = factory!.data.lockItemList.Contains(id);
    }

    /// <summary>Opens for the goods of a factory, which can then be kept from sale.</summary>
    public void FlashItemUnit(ItemUnit unit)
    {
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
            Stage.Messages.Send(GameInfo.waringLine, Text("不能全部锁定不卖，至少保证一个货物能生产"));
        }
        else factory.OnSetItemLock(id, lockItemBut.on);
    }

    void HidePanelAsJump()
    {
        OnExit();
        foreach (var panel in LeftBehind.Where(Panels.IsOpen)) Panels.Find(panel)!.OnExit();
    }

    static IEnumerable<Building> MakersOf(int id) => HomeFieldManager.Instance.GetActivedFactroyList()
        .Where(room => room.data.ID == Game.itemDefData.GetValueOrDefault(id)?.building);

    /// <summary>An idle greenhouse comes first.</summary>
    public void GotoGreenHouse()
    {
        HidePanelAsJump();
        var houses = HomeFieldManager.Instance.GetBuildingsByID(GameInfo.greenHouseID);
        if ((houses.Find(house => !house.IsBusy) ?? houses.FirstOrDefault()) is { } best) CamContrallor.InstanceOrNull?.SliderToBuildingPos(best, true);
    }

    public void GoToFactory()
    {
        HidePanelAsJump();
        if (MakersOf(id).FirstOrDefault() is not { } maker) return;
        UICameraManager.InstanceOrNull?.HidePanels();
        Panels.Open("FactoryPanelB", maker);
    }

    public void GoExplore()
    {
        HidePanelAsJump();
        Panels.Open("ExplorePanel");
    }

    /// <summary>Shows the room that makes this, then what it is doing. Whoever comes from there only goes back.</summary>
    public void OnShowOutputBuilding()
    {
        if (FactoryPanelB.InstanceOrNull is { IsOpen: true, building: { } shown } && shown.processDataDic.GetValueOrDefault(0)?.ID == id)
        {
            OnExit();
            return;
        }
        var maker = id switch { < 10 => 108, < 20 => 112, < 30 => 113, < 1000 => 108, _ => Game.itemDefData.GetValueOrDefault(id)?.building ?? 0 };
        if (HomeFieldManager.Instance.GetBuildingByID(maker) is not { } room) return;
        OnExit();
        Run(Visit(room));
    }

    IEnumerable<Wait> Visit(Building room)
    {
        if (Panels.IsOpen("FactoryPanelB")) Panels.Find("FactoryPanelB")!.OnExit();
        CamContrallor.InstanceOrNull?.SliderToBuildingPos(room, true);
        yield return Seconds(0.1f);
        Panels.Open(room.data.ID switch { 112 or 113 => "ScrapFactoryPanel", 108 => "GreenhousePanel", _ => "FactoryPanelB" }, room);
    }
}
