using Lamplight.Game.Buildings;
using Lamplight.Game.Bunker;
using Lamplight.Game.Common;
using Lamplight.Game.Flow;
using Lamplight.Game.Hud;
using Lamplight.Game.Screens;
using Lamplight.Game.State;
using Lamplight.Game.Tutorial;

namespace Lamplight.Game.Tests.Balance;

// What grows, what is made of it, and what is sold.
public sealed partial class Keeper
{
    const int PlentyOfCrop = 250, FewOfCrop = 40, FoodReserve = 80;

    /// <summary>Beds and sorting plants work on whatever there is least of. When a site needs a crew, one leaves the fullest heap.</summary>
    void Grow()
    {
        var rooms = Home.GetAllBuilding().OfType<Greenhouse>().Where(room => room.data.hasBuilded).ToList();
        if (callsForCrew)
        {
            if (rooms.Where(room => room.data.curProduceMat != null).MaxBy(room => Stock(room.data.curProduceMat!.ID)) is { } fullest && !isCalled)
                (isCalled, _) = (true, OnPanel(fullest, panel => panel.curPlant.OnStopProduce()));
            return;
        }
        isCalled = false;
        foreach (var room in rooms) OnPanel(room, panel => WorkOn(room, panel, [.. rooms.Where(other => other != room).Select(other => other.data.curProduceMat?.ID ?? 0)]));
    }

    bool isCalled; // a crew is on its way home to go somewhere else

    static bool OnPanel(Greenhouse room, Action<GrowingPanel> deed)
    {
        GrowingPanel panel = room.ID == GameInfo.greenHouseID ? GreenhousePanel.Instance : ScrapFactoryPanel.Instance;
        panel.FlashData(room);
        deed(panel);
        panel.OnExit();
        return true;
    }

    void WorkOn(Greenhouse room, GrowingPanel panel, List<int> elsewhere)
    {
        var wanted = panel.canProduceMatList.OrderByDescending(savedFor.Contains).ThenBy(elsewhere.Contains).ThenBy(Stock).First();
        if (room.data.curProduceMat is { } crop)
        {
            if (crop.ID != wanted && Stock(wanted) < FewOfCrop && (Stock(crop.ID) > PlentyOfCrop || savedFor.Contains(wanted))) panel.curPlant.OnStopProduce();
            else if (Game.curMainMisData is { type: misType.plantAtOnce } && Hurry.FinishPrice(room).CanPay())
            {
                Hurry.Finish(room, 0);
                WarringPanel.Instance.warringWin.confirmBut.Click?.Invoke();
            }
        }
        if (room.data.curProduceMat != null || !Crews.GetIdleTeamDataListByType().Exists(crew => crew.physicalV > Rested)) return;
        panel.OnFlashProcessUnitById(wanted);
        panel.OnBeiginPlant();
    }

    const float Rested = 400;

    /// <summary>Factories make food until there is enough, then whatever the bunker lacks, then what sells best.</summary>
    void Produce()
    {
        foreach (var factory in Home.GetAllBuilding().Where(room => room.isFactory && room.data.hasBuilded))
        {
            var panel = FactoryPanelB.Instance;
            var onLine = factory.data.lineProcessList[0];
            panel.FlashData(factory);
            var possible = panel.itemList.Where(id => CanBeMade(Game.itemDefData[id])).ToList();
            var best = possible.Count == 0 ? onLine : possible.MaxBy(Wish);
            if (best > 1 && best != onLine && (onLine < 2 || !CanBeMade(Game.itemDefData[onLine]) || Wish(best) > 1.3f * Wish(onLine)))
            {
                panel.Choose(best);
                panel.OnProduce();
            }
            else panel.OnExit();
            if (possible.Count == 0) WaitsFor["goods of " + factory.ID] = "materials";
        }
    }

    bool CanBeMade(ItemData item) => Has(item.matA, item.matANum) && Has(item.matB, item.matBNum) && Has(item.matC, item.matCNum);
    bool Has(int material, int num) => material < 1 || Stock(material) >= 3 * num && !savedFor.Contains(material);

    /// <summary>How much a second on the line is worth.</summary>
    float Wish(int id)
    {
        var item = Game.itemDefData[id];
        var needed = id switch
        {
            GameInfo.foodId => FoodReserve + 15 * Roster.adminstorDataList.Count,
            1080 => 60, 1140 => 100, 1150 => 60, 1130 => 40, 1020 => 40, 1041 => 150,
            _ => 0,
        };
        if (Stock(id) < needed) return 1000 - Stock(id);
        var parts = new[] { (item.matA, item.matANum), (item.matB, item.matBNum), (item.matC, item.matCNum) }
            .Sum(part => part.Item1 < 1 ? 0 : part.Item2 * (part.Item1 < 1000 ? Game.matDefData[part.Item1].defPrice : Game.itemDefData[part.Item1].defPrice));
        return (item.defPrice * item.mulNum - parts) / MathF.Max(item.defCycle, 3) * (Stock(id) > 300 ? 0.3f : 1);
    }

    /// <summary>Shelves hold what the bunker can spare; the radio brings more buyers.</summary>
    void Sell()
    {
        foreach (var shop in Home.GetWarehouseList().OfType<WareHouse>())
        {
            shop.data.isAuto = true;
            if (!Centre.SaleUnitIsActived()) continue;
            GameBeginFlow.InstanceOrNull?.ActiveStepByOutside(flowStep.firstClientSale);
            var spare = Game.wareHouse.warehouseObjDic.Where(thing => thing.Key >= 1000 && Game.itemDefData.TryGetValue(thing.Key, out var item)
                && item.building > 0 && Home.GetBuildingByID(item.building) != null && thing.Value > Reserve(thing.Key))
                .OrderByDescending(thing => thing.Value * Game.itemDefData[thing.Key].defPrice).Select(thing => thing.Key).Take(shop.data.saleItemList.Count).ToList();
            for (var shelf = 0; shelf < shop.data.saleItemList.Count; shelf++)
            {
                var lies = shop.data.saleItemList[shelf];
                if (lies > 0 && !spare.Contains(lies)) shop.SetSaleGoods(-1, false, shelf);
                if (shop.data.saleItemList[shelf] < 1 && spare.Find(id => !shop.data.saleItemList.Contains(id)) is > 0 and var id) shop.SetSaleGoods(id, true, shelf);
            }
            if (spare.Count == 0) WaitsFor["shelves"] = "goods";
        }
        var canCall = Centre.ScienceIsActievd(scienceType.callClient) && Home.GetCanDealBuildingList().Count > 0 && Home.callLotsClientNum == 0;
        if (canCall && (MainUIPanel.Instance.freeAskNum > 0 || Game.curPopularity > 100)) MainUIPanel.Instance.OnAskLostClient();
    }

    static int Reserve(int id) => id switch { GameInfo.foodId => FoodReserve / 2, 1080 => 40, 1140 => 60, 1150 => 40, 1130 => 30, 1020 => 30, 1041 => 100, _ => 3 };
}
