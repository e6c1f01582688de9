namespace Lamplight.Game.Tests.Balance;

// What grows, what is made of it, and what is sold.
public sealed partial class Keeper
{
    const int Mountain = 600, PlentyOfCrop = 250, FewOfCrop = 40, FoodReserve = 70, EnoughToSell = 60, CustomersOfADay = 40;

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
        if (!Crews.GetIdleTeamDataListByType().Exists(crew => crew.physicalV > Rested)) FreeCrewForEmptyShelf(rooms);
        // Whoever is rested goes where the emptiest shelf is filled.
        foreach (var room in rooms.OrderBy(room => harvests.GetValueOrDefault(room.ID, []).Select(Lacking).DefaultIfEmpty().Min()))
        {
            var elsewhere = rooms.Where(other => other != room).Select(other => other.data.curProduceMat?.ID ?? 0).ToList();
            OnPanel(room, panel => WorkOn(room, panel, elsewhere));
        }
    }

    /// <summary>Three crews on one heap leave the kitchen cold: one of them goes where nobody works and something is missed.</summary>
    void FreeCrewForEmptyShelf(List<Greenhouse> rooms)
    {
        var worked = rooms.Select(room => room.data.curProduceMat?.ID ?? 0).ToList();
        var missed = rooms.Where(room => room.data.curProduceMat == null).SelectMany(room => harvests.GetValueOrDefault(room.ID, [])).Except(worked);
        if (!missed.Any(id => Lacking(id) < FewOfCrop / 2)) return;
        var heap = rooms.Where(room => room.data.curProduceMat is { } crop && Lacking(crop.ID) > FewOfCrop && IsSettled(room))
            .MaxBy(room => Lacking(room.data.curProduceMat!.ID));
        if (heap != null) OnPanel(heap, panel => panel.curPlant.OnStopProduce());
    }

    /// <summary>Each beginning tires a crew, so nobody changes his mind every minute.</summary>
    bool IsSettled(Building room, float seconds = Steady) => Stage.Clock.Now - begun.GetValueOrDefault(room) > seconds;

    /// <summary>What each kind of room has been seen to bring in.</summary>
    readonly Dictionary<int, List<int>> harvests = [];

    /// <summary>The lower, the more it is missed.</summary>
    int Lacking(int material) =>
        Stock(material) - (savedFor.Contains(material) ? EnoughToSell + FewOfCrop : neededOnLines.Contains(material) ? FewOfCrop : 0);

    bool isCalled; // a crew is on its way home to go somewhere else

    static bool OnPanel(Greenhouse room, Action<GrowingPanel> deed)
    {
        GrowingPanel panel = room switch
        {
            ScrapFactory => ScrapFactoryPanel.Instance,
            Smelter => SmelterPanel.Instance,
            _ => GreenhousePanel.Instance,
        };
        panel.FlashData(room);
        deed(panel);
        panel.OnExit();
        return true;
    }

    void WorkOn(Greenhouse room, GrowingPanel panel, List<int> elsewhere)
    {
        harvests[room.ID] = panel.canProduceMatList;
        if (room.AwaitedMaterial > 0) panel.curPlant.OnStopProduce();
        var possible = panel.canProduceMatList.FindAll(id => room.ChargeFor(id).CanPay());
        if (possible.Count == 0) return;
        var wanted = possible.OrderByDescending(savedFor.Contains).ThenByDescending(neededOnLines.Contains)
            .ThenBy(elsewhere.Contains).ThenBy(Stock).First();
        if (Stock(wanted) > Mountain && !savedFor.Contains(wanted)) return; // the crew has better things to do
        if (room.data.curProduceMat is { } crop)
        {
            if (IsMoreUrgent(wanted, crop.ID) && IsSettled(room)) panel.curPlant.OnStopProduce();
            else if (Missions.Instance.curMainMisData is { type: misType.plantAtOnce } && Hurry.FinishPrice(room).CanPay())
            {
                Hurry.Finish(room);
                WarringPanel.Instance.warringWin.confirmBut.Click?.Invoke();
            }
        }
        if (room.data.curProduceMat != null || !Crews.GetIdleTeamDataListByType().Exists(crew => crew.physicalV > Rested)) return;
        panel.OnFlashProcessUnitById(wanted);
        panel.OnBeiginPlant();
        begun[room] = Stage.Clock.Now;
    }

    readonly Dictionary<Building, float> begun = [];

    const float Rested = 400, Steady = 200, FewPieces = 59;

    /// <summary>Something waits for it, or there is nearly none of it left beside a mountain of the other.</summary>
    bool IsMoreUrgent(int material, int worked) => material != worked && (savedFor.Contains(material) && !savedFor.Contains(worked)
        || Stock(worked) > Mountain || Stock(material) < FewOfCrop
            && (Stock(worked) > PlentyOfCrop || neededOnLines.Contains(material) && !neededOnLines.Contains(worked)));

    /// <summary>Factories make food until there is enough, then whatever the bunker lacks, then what sells best.</summary>
    void Produce()
    {
        neededOnLines.Clear();
        foreach (var part in MarketSystem.Factories.SelectMany(MarketSystem.GoodsOf).Where(good => IsUntried(good.ID))
            .SelectMany(good => PartsOf(good.ID)).Where(part => !CanBeHad(part.Id)))
        {
            WishFor(part.Id, part.Num);
        }
        // What is wished for is made of goods that somebody has to make first.
        foreach (var good in wishedFor.Keys.Where(good => Lacks(good) && Game.itemDefData.ContainsKey(good)).ToList())
            foreach (var part in PartsOf(good).Where(part => part.Id >= Ids.foodId)) WishFor(part.Id, Handful * part.Num);
        foreach (var factory in Home.GetAllBuilding().Where(room => room.isFactory && room.data.hasBuilded))
        {
            var panel = FactoryPanelB.Instance;
            var onLine = factory.data.lineProcessList[0];
            panel.FlashData(factory);
            var possible = panel.itemList.FindAll(CanBeMade);
            var best = possible.Count > 0 ? possible.MaxBy(Wish) : onLine;
            // Whoever takes a piece off a line has worked on it for nothing.
            if (best > 1 && best != onLine && (onLine < 2 || !CanBeMade(onLine) || IsSettled(factory, FewPieces) && Wish(best) > 1.3f * Wish(onLine)))
            {
                begun[factory] = Stage.Clock.Now;
                panel.Choose(best);
                panel.OnProduce();
            }
            else panel.OnExit();
            if (factory.data.lineProcessList[0] is > 1 and var made)
                neededOnLines.AddRange(PartsOf(made).Where(part => Stock(part.Id) < 3 * part.Num).Select(part => part.Id));
            if (!factory.InProuce()) WaitsFor["goods of " + factory.ID] = "materials";
        }
    }

    /// <summary>Whatever could be made is made once: who knows what somebody pays for it.</summary>
    internal bool IsUntried(int good) => Centre.data.itemClipDataList.Find(known => known.ID == good) is not { conditionNum: > 0 };

    const int Handful = 20;

    readonly List<int> neededOnLines = []; // materials that stop a factory

    /// <summary>What breaks boulders. Bombs are made of grenades.</summary>
    static bool IsForShaft(int id) => id is Ids.grenadeID or Ids.bombID;

    /// <summary>There is a use for more of it.</summary>
    bool Lacks(int id) => Stock(id) < wishedFor.GetValueOrDefault(id);

    IEnumerable<(int Id, int Num)> PartsOf(int good) => Game.itemDefData[good].GetMatDic().Select(part => (part.Key, part.Value));

    /// <summary>Everything is there or can be had, and nothing more important waits for it.</summary>
    bool CanBeMade(int good) => PartsOf(good).All(part => (Stock(part.Id) >= part.Num || CanBeHad(part.Id))
        && (!savedFor.Contains(part.Id) || savedFor.Contains(good)) && (!Lacks(part.Id) || wishedFor.ContainsKey(good)));

    static bool CanBeHad(int material) => material is >= 1 and <= 3 or >= Ids.mineA and <= Ids.mineC
        || Smelter.Melts.Contains(material) && Home.GetActivedBuildingListByID(Ids.smelterID).Count > 0;

    /// <summary>The main mission asks for it.</summary>
    bool IsWanted(ItemData item) => Asked is { } mission
        && (GradeAsked > 0 && item.step == GradeAsked || mission.type == misType.createGood && mission.conditionId == item.ID
            || mission.type == misType.createBullet && item.ID == 1041 || mission.type == misType.melter && item.ID == Ids.alloyID);

    /// <summary>How much a second on the line is worth.</summary>
    float Wish(int id)
    {
        var item = Game.itemDefData[id];
        var needed = id switch
        {
            Ids.foodId => Math.Max(FoodReserve, MealsAsked),
            1080 => 40, 1140 => 40, 1150 => 20, 1130 => 20,
            _ => RoundsWanted(id) / (IsAfraid ? 1 : 2), // the other half when there is time
        };
        if (IsForShaft(id) && Lacks(id) && Stock(Ids.bulletID) >= RoundsWanted(Ids.bulletID) / 2) return 1001;
        if (Stock(id) < needed) return 1000 - 400f * Stock(id) / needed; // whatever is emptiest
        if (IsWanted(item)) return 700;
        if (savedFor.Contains(id)) return 600;
        if (IsUntried(id)) return 550;
        if (Stock(id) < RoundsWanted(id)) return 450;
        if (Lacks(id)) return RocketTanks.Fuels.ToList().IndexOf(id) is >= 0 and var tank
            ? 500 * (1 - 0.8f * (Readiness.Tanks.Held(tank) + Stock(id)) / RocketTanks.Sizes[tank]) // the emptiest tank holds the ship down
            : 500 - Stock(id) / 10f;
        var parts = PartsOf(id).Sum(part => part.Num * (part.Id < 1000 ? Game.matDefData[part.Id].defPrice : Game.itemDefData[part.Id].defPrice));
        // Few customers come in a day, so that the dearest goods earn most, as long as they aren't piling up.
        return (item.defPrice - parts) * (Stock(id) > EnoughToSell ? 0.1f : 1);
    }

    /// <summary>Shelves hold what the bunker can spare; the radio brings more buyers.</summary>
    void Sell()
    {
        foreach (var shop in Home.GetWarehouseList().OfType<WareHouse>())
        {
            shop.data.isAuto = true;
            if (!Centre.SaleUnitIsActived()) continue;
            GameBeginFlow.InstanceOrNull?.ActiveStepByOutside(flowStep.firstClientSale);
            var spare = Game.wareHouse.warehouseObjDic.Where(thing =>
                MarketSystem.IsMadeHere(thing.Key) && thing.Value > Math.Max(KeptBack(thing.Key), RoundsWanted(thing.Key)))
                .OrderByDescending(thing => Game.itemDefData[thing.Key].defPrice).Select(thing => thing.Key)
                .Take(shop.data.saleItemList.Count).ToList();
            // Only so many customers come in a day: they are to find nothing but the dearest.
            var enough = spare.TakeWhile((_, place) => spare.Take(place).Sum(Stock) < CustomersOfADay).ToList();
            if (enough.Count > 0) spare = enough;
            for (var shelf = 0; shelf < shop.data.saleItemList.Count; shelf++)
            {
                var lies = shop.data.saleItemList[shelf];
                if (lies > 0 && !spare.Contains(lies)) shop.SetSaleGoods(-1, false, shelf);
                if (shop.data.saleItemList[shelf] < 1 && spare.Find(id => !shop.data.saleItemList.Contains(id)) is > 0 and var id)
                    shop.SetSaleGoods(id, true, shelf);
            }
            if (spare.Count == 0) WaitsFor["shelves"] = "goods";
        }
        var canCall = Centre.ScienceIsActievd(scienceType.callClient) && Home.GetCanDealBuildingList().Count > 0
            && Customers.Instance.callLotsClientNum == 0;
        if (canCall && (MainUIPanel.Instance.freeAskNum > 0 || Game.curPopularity >= 50)) MainUIPanel.Instance.OnAskLostClient();
    }

    static int KeptBack(int id) =>
        id switch
        {
            Ids.foodId => FoodReserve / 2, 1080 => 30, 1140 => 40, 1150 => 20, 1130 => 20, Ids.grenadeID => 20, Ids.bombID =>
                20, >= 1400 and < 1410 or Ids.bedID or Ids.partsId => 10000, _ => 2,
        };
}
