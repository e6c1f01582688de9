namespace Lamplight.Game.Tests.Balance;

// Caves, rooms, levels and research.
public sealed partial class Keeper
{
    const int FoodFactory = 102, EnergyFactory = 103, WeaponFactory = 104, DrugFactory = 105, EquipmentFactory = 106, Barracks = 107;

    /// <summary>Which room comes next; the same kind again when the plan says so. What isn't known yet is left for later.</summary>
    static readonly int[] Plan =
    [
        Ids.scrapFactoyID, FoodFactory, Ids.trainRoomID, Ids.trainRoomID, Ids.greenHouseID, Ids.reseachCenterID,
        Ids.wareHouseID,
        Ids.adminHouseID, Ids.trainRoomID, EnergyFactory, Ids.greenHouseID, DrugFactory, WeaponFactory, Ids.powerStationID, Ids.powerStationID,
        Ids.trainRoomID, Ids.scrapFactoyID, Ids.wareHouseID, Ids.scrapFactoyID, EquipmentFactory, Ids.campID, FoodFactory, Ids.greenHouseID, Barracks,
        Ids.scrapFactoyID, Ids.trainRoomID, EnergyFactory, Ids.scrapFactoyID, Ids.scrapFactoyID,
        Ids.smelterID, // with the next one it fills the last caves
        DrugFactory, // by then one of them mixes fuel day and night
    ];

    /// <summary>Rooms that have been ordered so far, in their order.</summary>
    public List<int> Ordered { get; } = [];

    void Build()
    {
        callsForCrew = false;
        var planned = new Dictionary<int, int>();
        foreach (var id in centreRuns && RoomAsked > 0 ? Plan.Prepend(RoomAsked) : Plan)
        {
            // Nothing more until the first light in the research centre: it needs all the power there is.
            if (id == Ids.reseachCenterID && !centreRuns) return;
            planned[id] = planned.GetValueOrDefault(id) + 1;
            var order = new NewRoomOrder(id);
            if (order.Standing >= planned[id] || order.Standing >= order.Allowed || !order.IsKnown) continue;
            if (Site(id) is { } cave) Place(order, id, cave);
            else Dig(id);
            return;
        }
    }

    /// <summary>An open cave in which such a room may stand.</summary>
    static Cave? Site(int id) => Home.allCaveList.Where(cave => cave.CanBuilind() && cave.IsForPower == (id == Ids.powerStationID))
        .FirstOrDefault(cave => cave.hasMine == (id == Ids.scrapFactoyID));

    /// <summary>Something could be begun at once if only a crew were free.</summary>
    bool callsForCrew;

    bool HasFreeCrew => Crews.GetIdleTeamDataListByType().Count > 0;

    void Place(NewRoomOrder order, int id, Cave cave)
    {
        if (!CanPay("room " + id, order.Price)) return;
        if (!HasFreeCrew) callsForCrew = true;
        else if (order.Place(cave)) Ordered.Add(id);
    }

    void Dig(int room)
    {
        var sites = Home.allCaveList.Where(cave => cave.CanShowMood() && cave.IsForPower == (room == Ids.powerStationID)).ToList();
        if (sites.Exists(cave => cave.inDrag)) return;
        // Only some caves have a mine; a sorting plant needs one of them.
        var site = room == Ids.scrapFactoyID ? sites.Find(cave => cave.hasMine) : sites.Find(cave => !cave.hasMine) ?? sites.FirstOrDefault();
        if (site == null) return;
        var window = BuildingChoiceWin.Instance.activeCaveWin;
        window.FlashData(site);
        if (CanPay("digging", window.price.Price))
        {
            if (HasFreeCrew) window.OnConfirm();
            else callsForCrew = true;
        }
        window.OnExit();
    }

    /// <summary>First what feeds all others, then the research centre, then whoever lags behind.</summary>
    void Raise()
    {
        if (!centreRuns) return;
        var rooms = Home.GetAllBuilding().FindAll(room => room.data.hasBuilded && room.ID != Ids.batteryID && !room.data.inUpgrade
            && room != Centre && room.data.level < Game.ResearchLevel);
        if (rooms.OfType<Greenhouse>().Where(room => room.data.curProduceMat != null && room.data.level < BedsFirst)
            .MinBy(room => room.data.level) is { } beds)
        {
            RaiseIfPossible(beds, reserve: 1);
        }
        // Beds for another crew, as soon as there is water to call one.
        if (Game.curdiamond >= WaterForCrew && rooms.Find(room => room.ID == Ids.trainRoomID && room.data.level < 1) is { } home)
            RaiseIfPossible(home, reserve: 1);
        if (Fullness > Crowded && rooms.Where(room => room.ID == Ids.wareHouseID).MinBy(room => room.data.level) is { } shelves)
            RaiseIfPossible(shelves, reserve: 1);
        if (rooms.Where(room => room.ID == RaiseAsked).MaxBy(room => room.data.level) is { } asked) RaiseIfPossible(asked, reserve: 1);
        if (!Centre.data.inUpgrade) RaiseIfPossible(Centre, reserve: 1);
        else RushCentre();
        if (Game.battery is { data: { inUpgrade: false } wall } turret && wall.level < Game.ResearchLevel - WallBehind)
            RaiseIfPossible(turret, reserve: 1);
        if (rooms.MinBy(room => room.data.level - (room.ID == Ids.powerStationID && WaitsForPower ? 9 : 0)) is { } next)
            RaiseIfPossible(next, reserve: 2);
    }

    /// <summary>What money and power are good for once everything urgent is paid: a quicker foreman, and stronger rooms.</summary>
    void Improve()
    {
        if (!centreRuns || Game.ResearchLevel < 5) return;
        var lesson = UpgradeLessons.PriceOf(Centre.ID);
        if (Centre.data is { inUpgrade: true, upgradeTimeCurCircle: 0 } && !UpgradeLessons.IsLast(Centre.ID)
            && Game.curCoinNum > 2 * lesson.Parts[0].Num + WagesAhead)
        {
            ResearchNotesPanel.Instance.FlashData();
            ResearchNotesPanel.Instance.centre.upgradeBut.Click!();
            ResearchNotesPanel.Instance.OnExit();
            Used.Add("foreman");
        }
        if (!Centre.ActiveBuilding(Ids.smelterID) || savedFor.Contains(Ids.alloyID) || savedFor.Contains(Ids.electricID)) return;
        var rooms = Home.GetAllBuilding()
            .Where(room => room.data.hasBuilded && room.Reinforcements.Any(way => way.StepOf(room) < way.MostSteps(room)));
        if (rooms.MinBy(room => room.data.strongTypeA + room.data.strongTypeB) is not { } weakest) return;
        if (SurpperBuildingPanel.PriceOf(weakest.data).Parts.Any(part => part.Stock < 2 * part.Num + AlloyForMore)) return;
        var panel = SurpperBuildingPanel.Instance;
        panel.FlashData(weakest);
        panel.OnChoiceUnit(panel.unitA.IsAtTop ? panel.unitB : panel.unitA);
        panel.OnConfirm();
        panel.OnExit();
        Used.Add("stronger " + weakest.ID);
    }

    /// <summary>
    /// Whoever can spare the money buys the extra that is back soonest, as long as that is within two weeks. Nobody who still saves for
    /// the research centre can: on hard that kept it at one level for ten weeks.
    /// </summary>
    void FitExtras()
    {
        if (savedFor.Contains(Ids.coinID)) return;
        var next = (from room in Home.GetAllBuilding()
            from extra in room.data.setDataList
            where room.data.hasBuilded && room.data.level >= extra.activeLevel && extra.curLv < SetData.TopLevel
            let more = extra.GetCurEffectV() + extra.stepV - (room.ExtraInUse is { } used ? used.GetCurEffectV() * WorthOf(used, room) / WorthOf(extra, room) : 0)
            let days = 100 * extra.GetUpgradeCost() / (more * WorthOf(extra, room))
            where days is > 0 and < SoonBack
            orderby days
            select (Room: room, Extra: extra)).FirstOrDefault();
        if (next.Room == null || Game.curCoinNum < 2 * next.Extra.GetUpgradeCost() + WagesAhead) return;
        RoomPanel panel = next.Room is Greenhouse ? GreenhousePanel.Instance : FactoryPanelB.Instance;
        panel.FlashDataAdmin(next.Room);
        var cards = panel.Object.GetBelow<ExtrasTabs>()!.rows.Cells.Select(cell => cell.Get<BuildingSetUnit>()!).ToList();
        var card = cards.Find(card => card.data == next.Extra)!;
        card.OnUpgrade();
        if (!next.Extra.isUsed)
        {
            cards.Find(other => other.data!.isUsed)?.OnSetUse();
            card.OnSetUse();
        }
        panel.OnExit();
        Used.Add("extra " + next.Extra.ID);
    }

    const float SoonBack = 14; // days

    /// <summary>Coins a day, if it doubled what it is about.</summary>
    float WorthOf(SetData extra, Building room) => extra.ID switch
    {
        SetData.Pace => room.Output.Where(made => IsOnShelf(made.Piece.ID)).Sum(made => made.ADay * (made.Piece.defPrice - made.Piece.GetMatPrice())),
        SetData.Thrift => room.Output.Sum(made => made.ADay * made.Piece.GetMatPrice()),
        SetData.Harvest => room.data.curProduceMat is { } crop ? crop.GetBatchNum(room) * crop.defPrice : 0,
        _ => 0,
    };

    static bool IsOnShelf(int goods) => Home.GetWarehouseList().Exists(shop => shop.data.saleItemList.Contains(goods));

    const int WideAwake = 2000; // stamina that is enough for any work
    const int WallBehind = 4, BedsFirst = 2; // from then on their levels are dearer than the next centre is useful
    const float Crowded = .7f;

    float Fullness => Game.GetHasedGoodsCapcity() / (float)Game.GetTotalStoreByWarehouseList();

    /// <summary>Water that no crew is called for buys time.</summary>
    void RushCentre()
    {
        var price = Price.Water(MyTool.GetAtonceCost(Centre.GetUpgradeInterval() - Centre.data.upgradeCircyle));
        if (Game.curdiamond < price.Parts[0].Num + WaterKept) return;
        price.Pay();
        Centre.UpgradeAtOnce();
    }

    const int WaterKept = 35; // for a lost night

    bool WaitsForPower => savedFor.Contains(Ids.electricID);

    /// <summary>As the display says it: nobody puts money aside on a Tuesday.</summary>
    static int WagesAhead => Payday.Bill;

    void RaiseIfPossible(Building room, int reserve)
    {
        var price = Price.Of(room.data.UpgradeCostDic()).And(Ids.electricID, room.data.GetUpgradePower());
        if (room == Centre && !CanPay("centre " + (room.data.level + 2), price)) return;
        if (room == Centre && Game.curCoinNum - price.Parts[0].Num < WagesAhead) savedFor.Add(Ids.coinID);
        if (reserve > 1 && price.Parts.Any(part => savedFor.Contains(part.Id))) return;
        if (price.Parts.Any(part => part.Stock < reserve * part.Num) || Game.curCoinNum - price.Parts[0].Num < WagesAhead) return;
        if (!HasFreeCrew)
        {
            callsForCrew |= room == Centre;
            return;
        }
        // Nobody who is half asleep begins with the work of days.
        var freshest = Crews.GetIdleTeamDataListByType().MaxBy(crew => crew.physicalV)!;
        if (room == Centre && freshest.physicalV < Math.Min(WideAwake, ProjectTeamData.GetCrewTireByWorkTime(room.GetUpgradeInterval())))
            Refresh(freshest, Game.curdiamond);
        BuildingUpgradeWin.Instance.FlashData(room, null);
        BuildingUpgradeWin.Instance.OnUpgrade();
        BuildingUpgradeWin.Instance.OnExit();
    }

    void Research()
    {
        if (!centreRuns)
        {
            SwitchCentreOn();
            return;
        }
        if (Centre.curScData != null) return;
        var open = Centre.data.scienceDataList.Where(research => research is { IsOpen: true, IsDone: false })
            .OrderBy(research => IsAskedFor(research) ? -1 : Worth(research)).ThenBy(research =>
                research.type == 150 && Game.itemDefData.TryGetValue(research.forItemId, out var good) ? -good.defPrice : research.matNum).ToList();
        if (open.Count == 0)
        {
            WaitsFor["research"] = "a higher centre";
            return;
        }
        // Power comes by itself; samples of the dead don't.
        var next = open.Find(research => research.matId == Ids.electricID || ResearchSign.PriceOf(research).CanPay()) ?? open[0];
        var price = ResearchSign.PriceOf(next);
        if (!next.IsBegun && !Pay("research " + next.ID, price)) return;
        if (!next.IsBegun) next.curScNum = 1;
        Centre.BeginActiveSC(next);
    }

    /// <summary>Shelves and rooms before goods, those before the rest.</summary>
    int Worth(ScienceData research) => research switch
    {
        { type: 104, maxStep: < 0 } => 0,
        { type: 104, forItemId: DrugFactory } => 1, // the Ember waits for fuel
        { type: 103 } or { forItemId: Ids.smelterID } => 1,
        { ID: 2 or 2611 or 30 or 31 } => 1,
        { ID: >= (int)scienceType.powerSteam and <= (int)scienceType.superProduce_106 } => 1, // a factory under steam does the work of two
        // Guns that fire what can be made here.
        { type: 100 or 101 } when TimeSystem.DrawsRaids() && GameInfo.Instance.weaponDefData.TryGetValue(research.forItemId, out var gun)
            && GameInfo.Instance.itemDefData[gun.bulletId] is { building: > 0 } rounds
            && rounds.GetMatDic().Keys.All(part => part == Ids.grenadeID || CanBeHad(part)) => 1,
        { type: 150 } => 2,
        { type: (int)scienceType.bulletCycle } when RocketTanks.Fuels.Contains(research.forItemId) => 2,
        { type: 104 } => 3,
        // What is new comes before what is known a little better. Only somebody with all the time there is drills soldiers that there are none of.
        { type: >= (int)scienceType.soldierHp and <= (int)scienceType.soldierInterval } =>
            (Stays || GameInfo.Instance.camp?.teamList.Exists(team => team.soldierId == research.forItemId + 1000) == true ? 4 : 8)
                + research.curStep,
        _ => 4 + research.curStep,
    };

    /// <summary>It has been switched on once; from then on it draws power only while it learns.</summary>
    bool centreRuns;

    void SwitchCentreOn()
    {
        if (Home.GetActivedBuildingListByID(Ids.greenHouseID).Count == 0) return;
        var window = Stage.Objects.Every<ActiveRCWin>().First();
        window.FlashData();
        if (!CanPay("research centre", window.price.Price)) return;
        window.OnActive();
        centreRuns = true;
    }
}
