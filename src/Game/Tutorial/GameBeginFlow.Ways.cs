namespace Lamplight.Game.Tutorial;

// Ways to what a lesson or a mission wants. Each names its taps from the last to the first.
public sealed partial class GameBeginFlow
{
    const float WellRested = 500;

    /// <summary>The first storey at the stairs: a bunker grows from there.</summary>
    static readonly Vector3 Middle = new(0, 23, 0);

    Dictionary<misType, Func<MissionData, IEnumerable<Wait>>>? ways;

    Dictionary<misType, Func<MissionData, IEnumerable<Wait>>> Ways => ways ??= new()
    {
        [misType.createBuilind] = mission => LeadToBuilding(mission.conditionId),
        [misType.drageCave] = _ => LeadToDigging(),
        [misType.createGood] = mission => LeadToGoods(mission.conditionId),
        [misType.createGoods] = _ => LeadToGoods(PotatoCake),
        [misType.createFood] = _ => LeadToGoods(PotatoCake),
        [misType.foodNum] = _ => LeadToGoods(PotatoCake),
        [misType.melter] = _ => LeadToGoods(SteamManager.Alloy),
        [misType.createBullet] = _ => LeadToGoods(Ids.bulletID),
        [misType.sortNum] = _ => LeadToCrop<ScrapFactoryPanel>(Room(Ids.scrapFactoyID), ScrapIron),
        [misType.plantNum] = _ => LeadToCrop<GreenhousePanel>(Room(Ids.greenHouseID), Potatoes),
        [misType.gather] = mission => mission.conditionId < ScrapIron ? LeadToCrop<GreenhousePanel>(Room(Ids.greenHouseID), mission.conditionId)
            : LeadToCrop<ScrapFactoryPanel>(Room(Ids.scrapFactoyID), mission.conditionId),
        [misType.plantAtOnce] = mission => LeadToHarvest(mission.conditionId),
        [misType.addCrew] = _ => LeadToNewCrew(HomeForCrew()),
        [misType.callBuildingTeam] = _ => LeadToNewCrew(HomeForCrew()),
        [misType.addAdmin] = _ => LeadToNewManager(),
        [misType.callAdmin] = _ => LeadToNewManager(),
        [misType.setAdminToWork] = mission => LeadToNewAdministrator(Room(mission.conditionId)),
        [misType.addSolider] = _ => LeadToNewStaff(Staff.soldierDataList, Room(Ids.campID), 2, () => null),
        [misType.saleGood] = _ => LeadToSale(),
        [misType.saleNorGoodNum] = _ => LeadToSale(),
        [misType.upgradeBuildingNum] = _ => LeadToUpgrade(NextToUpgrade, () => false),
        [misType.saleHighClassGoodNum] = _ => LeadToSaleOf(grade: 1),
        [misType.saleLegendGoodNum] = _ => LeadToSaleOf(grade: 2),
        [misType.activeSCNum] = _ => Game.researchCenter?.NextToLearn is { } research ? LeadToResearch(research) : [],
        [misType.weaponNum] = _ => LeadInto("BatteryPanel", () => ButtonOf(Game.battery, 1)),
        [misType.callHero] = _ => LeadInto("BarracksPanel", () => ButtonOf(Room(Ids.barracksID), 1)),
        [misType.updateAdmin] = _ => LeadInto("CharacterPanel", () => MainUIPanel.InstanceOrNull?.characterBut.Object),
        [misType.soldierMis] = mission => LeadToSquad(mission.conditionId),
        [misType.gatherStoneNum] = _ => LeadToBoulder(),
        [misType.passengerNum] = _ => LeadToHotel(),
        [misType.testRunNum] = _ => LeadToPart(RocketPart.Engine),
        [misType.explorerNum] = _ => LeadToJourney(),
        [misType.openBoxInField] = _ => LeadToJourney(),
        [misType.snakeKillNum] = _ => LeadToJourney(),
        [misType.winInGamble] = _ => LeadToJourney(),
        [misType.callClient] = _ => LeadToCall(),
        [misType.fMulSpeedNum] = _ => LeadToSpeed(Home.GetActivedFactroyList().Find(room => room is { turnOnPower: true, data.isMulSpeed: false })),
        [misType.addNorPipes] = _ => LeadToPipes(),
        [misType.activeSC] = mission => mission.conditionId == Ids.reseachCenterID ? LeadToCentre()
            : Game.researchCenter!.data.scienceDataList.Find(research => research.ID == mission.conditionId) is { } wanted
                ? LeadToResearch(wanted)
                : [],
    };

    /// <summary>Whom a mission is about, once they are there: before that the finger has nothing to show.</summary>
    static readonly Dictionary<misType, Func<SceneObject?>> Comers = new()
    {
        [misType.driveThief] = () => Intruder<Thief>()?.Object,
        [misType.dealToGameBusnessman] = () => Waiting(visitor => visitor.visit is TravellingMerchant),
        [misType.dealNum] = () => Waiting(visitor => visitor.eventData?.type is infoType.askForBuy or infoType.askForSale),
        [misType.helpBeger] = () => Waiting(visitor => visitor.eventData?.type == infoType.askForAHandout),
    };

    /// <summary>The bubble of somebody who stands at the gate and waits for an answer.</summary>
    static SceneObject? Waiting(Predicate<Client> isMeant) => Home.allClientsList.Find(visitor =>
        visitor.Exists() && visitor.actionState == ActionState.waitForEvent && visitor.moodUnit.Exists() && isMeant(visitor))?.moodUnit!.Object;

    /// <summary>The finger can show what this mission wants.</summary>
    public bool KnowsWay(MissionData mission) => WayTo(mission) != null;

    Func<MissionData, IEnumerable<Wait>>? WayTo(MissionData mission) =>
        mission.AsksForLevel ? LeadToLevel
        : Comers.TryGetValue(mission.type, out var comer) ? comer() == null ? null : _ => Lead(() => comer() == null || Panels.CoverGame, comer)
        : Ways.GetValueOrDefault(mission.type);

    /// <summary>Somebody asks what a mission wants: the finger shows it. False if there is nothing to point at.</summary>
    public bool ShowWay(MissionData mission)
    {
        if (mission.IsFinished()) return false;
        if (WayTo(mission) is not { } way || mission.type == misType.createBuilind && IsUnderConstruction(mission.conditionId)) return false;
        Answer(mission, way(mission));
        return true;
    }

    /// <summary>To the card of a room, in a cave that may have to be dug first. What nobody knows how to build is researched.</summary>
    IEnumerable<Wait> LeadToBuilding(int id)
    {
        if (new NewRoomOrder(id).MissingResearch is { } research) return LeadToKnowledge(research);
        var standing = Home.GetBuildingNumById(id);
        var needsMine = id == Ids.scrapFactoyID;
        return Lead(() => Home.GetBuildingNumById(id) > standing || IsUnderConstruction(id),
            () => In<BuildingChoiceWin>(choice => needsMine ? choice.mineBuildingWin.builildingBut : null),
            () => In<BuildingChoiceWin>(choice => choice.factoryBuildWin.choicedSCId == id ? choice.factoryBuildWin.confirmBut : null),
            () => In<BuildingChoiceWin>(choice =>
                choice.factoryBuildWin.uiUnitBG.Cells.FirstOrDefault(cell => cell.Get<BuildBuilingUnit>()?.id == id)?.Get<Widget>()),
            () => Home.allCaveList.Find(cave => cave.CanBuilind() && cave.hasMine == needsMine && !cave.IsForPower)?.Object,
            WayToDig);
    }

    /// <summary>Somebody asks what is to be done in a room that stands idle: the finger shows it.</summary>
    public void ShowWork(Building room) => Answer(room, room switch
    {
        WareHouse => LeadToSale(),
        Greenhouse => LeadToCrop<GreenhousePanel>(room, Potatoes),
        ResearchCenter { NextToLearn: { } research } => LeadToResearch(research),
        { isFactory: true } => LeadToNewAdministrator(room),
        _ => [],
    });

    /// <summary>Somebody needs a room that isn't there yet.</summary>
    public void ShowHowToBuild(int id) => Answer(id, LeadToBuilding(id));

    static bool IsUnderConstruction(int id) => Home.GetBuildingsByID(id).Exists(room => !room.data.hasBuilded);

    IEnumerable<Wait> LeadToDigging()
    {
        var open = Home.allCaveList.Count(IsDug);
        return Lead(() => Home.allCaveList.Count(IsDug) > open, WayToDig);

        static bool IsDug(Cave cave) => cave.isActive || cave.inDrag;
    }

    static SceneObject? WayToDig()
    {
        if (In<BuildingChoiceWin>(choice => choice.activeCaveWin.confirmBut) is { IsShown: true } button) return button;
        if (Home.allCaveList.Exists(cave => cave.inDrag)) return null; // soon there will be room
        return Home.allCaveList.Where(cave => cave.caveMood.Exists()).OrderBy(cave => cave.hasMine || cave.IsForPower)
            .ThenBy(cave => Vector3.Distance(cave.Position, Middle)).FirstOrDefault()?.caveMood!.Object;
    }

    /// <summary>Into a greenhouse or a sorting plant, to the card of what shall be worked there.</summary>
    IEnumerable<Wait> LeadToCrop<T>(Building? room, int material) where T : GrowingPanel => Lead(
        () => room is not { data.curProduceMat: null },
        () => CardOf<T>(material),
        () => ButtonOf(room, 1));

    /// <summary>Where a crew is sent to grow or sort this, while such a room is open.</summary>
    static SceneObject? CardOf<T>(int material) where T : GrowingPanel =>
        In<T>(panel => panel.uiUnitBG.Cells.Select(cell => cell.Get<CropCard>()).FirstOrDefault(card => card?.obj.id == material)?.beginBut);

    IEnumerable<Wait> LeadToHarvest(int roomId) => Lead(
        () => Room(roomId)?.data.curProduceMat == null,
        () => roomId == Ids.scrapFactoyID ? In<ScrapFactoryPanel>(panel => panel.atOnceBut) : In<GreenhousePanel>(panel => panel.atOnceBut),
        () => ButtonOf(Room(roomId), 1));

    /// <summary>To the card of goods in the factory that can make them, as soon as somebody knows how.</summary>
    IEnumerable<Wait> LeadToGoods(int goods)
    {
        if (Unlearnt(goods) is { } research) return LeadToKnowledge(research);
        var maker = Game.itemDefData[goods].building;
        if (Room(maker) is { } busy && Makes(busy)) return LeadToWaiting(busy, goods);
        return Lead(() => Room(maker) is not { } factory || Makes(factory),
            () => CardOfGoods(goods),
            () => ButtonOf(Room(maker), 2));

        bool Makes(Building factory) => factory.data.lineProcessList.Contains(goods);
    }

    /// <summary>Where a factory is told to make this, while it is open and doesn't yet.</summary>
    static SceneObject? CardOfGoods(int goods) => In<FactoryPanelB>(panel => panel.building!.data.lineProcessList.Contains(goods) ? null
        : panel.uiUnitBG.Cells.Select(cell => cell.Get<FactoryGoods>()).FirstOrDefault(card => card?.item.id == goods)?.makeBut);

    /// <summary>What is on the line already waits for a material, or only for time.</summary>
    IEnumerable<Wait> LeadToWaiting(Building factory, int goods)
    {
        SlideTo(factory);
        var lacking = ItemUnit.RecipeOf(Game.itemDefData[goods]).FirstOrDefault(part => Price.StockOf(part.Key) < part.Value).Key;
        if (lacking == 0) yield break;
        yield return Until(() => !isLeading);
        var mine = TakeTurn();
        ItemInfoWin.Instance.FlashDataById(lacking);
        foreach (var wait in FollowWindows()) yield return wait;
        EndTurn(mine);
    }

    /// <summary>The best way to get what the open window tells about: from a room of one's own, from outside, or for water.</summary>
    static SceneObject? WayToThing() => In<ItemInfoWin>(info =>
        Array.Find([info.goGreenHouseBut, info.goFacteryBut, info.outputBuildingPosBut, info.goExplore, info.releaseBuyMesBut], way => way.Active));

    static ScienceData? Unlearnt(int goods) => Game.FindScience(ResearchCenter.UnlocksItem, goods) is { IsDone: false } research ? research : null;

    /// <summary>To a research, or to a higher centre as long as that one is closed.</summary>
    IEnumerable<Wait> LeadToKnowledge(ScienceData research) =>
        research.IsOpen ? LeadToResearch(research) : LeadToUpgrade(Game.researchCenter, () => research.IsOpen);

    /// <summary>To what the hotel of the Ember lacks: a way down, a name, a bed.</summary>
    IEnumerable<Wait> LeadToHotel()
    {
        var deck = (RockHotalOrDormancy)RocketManager.Instance.GetRockpartByID(RocketPart.PassengerDeck)!;
        return !deck.CanShowUI() ? LeadToBoulder()
            : Unlearnt(Ids.hotelKnown) is { } research ? LeadToKnowledge(research)
            : deck is { IsHotel: true, Usable: 0 } ? LeadToGoods(Ids.bedID)
            : LeadToPart(deck.ID);
    }

    /// <summary>Into a part of the Ember, or to the next boulder that buries it.</summary>
    IEnumerable<Wait> LeadToPart(int id)
    {
        var part = RocketManager.Instance.GetRockpartByID(id)!;
        return part.CanShowUI() ? Lead(() => RocketPanel.Of(id) is { IsOpen: true }, () => part.Object) : LeadToBoulder();
    }

    /// <summary>Into the shaft, and to the first way to break a boulder that can be paid.</summary>
    IEnumerable<Wait> LeadToBoulder()
    {
        var boulder = RocketManager.Instance.stoneManager.Next;
        return Lead(() => !boulder.Exists() || boulder.job.Exists() || !boulder.IsThere,
            () => In<CallStoneWorkerWin>(window => window.openDoorBut.Active ? window.openDoorBut
                : window.ways.Cells.Select(cell => cell.Get<BreakingUnit>()!.callBut).OrderBy(call => !call.CanBeUsed).FirstOrDefault()),
            () => boulder?.Object);
    }

    /// <summary>To an idle squad and where it shall go, or to a new one.</summary>
    /// <param name="what">What they shall bring, or <see cref="CrewMission.Patrol"/>.</param>
    IEnumerable<Wait> LeadToSquad(int what)
    {
        if (!IsBuilt(Ids.campID)) return LeadToBuilding(Ids.campID);
        var away = SquadsAway();
        return Lead(() => SquadsAway() > away,
            () => In<SoldierTypeChoiceWin>(kinds => kinds.confirmBut),
            () => In<CampPanelB>(camp => camp.uiUnitBG.Object.All<CampTeamActionDetailUnit>()
                .FirstOrDefault(trip => trip.Object.IsShown && what == (trip.type == CrewMission.Patrol ? trip.type : trip.outputId))?.starBut),
            () => In<CampPanelB>(camp => camp.unitList.Find(card => card.showMisBut.Object.IsShown)?.showMisBut),
            () => In<CampPanelB>(camp => camp.unitList.Find(card => card.data == null)?.addBut),
            () => ButtonOf(Room(Ids.campID), 1));

        static int SquadsAway() => Home.GetBuildingsByID(Ids.campID).Sum(camp => camp.teamList.Count(team => team.InWork));
    }

    /// <summary>The lowest room that may rise, first of those that can be paid; where all stand as high as the research centre, that one.</summary>
    static Building? NextToUpgrade => Home.GetAllBuilding()
        .Where(room => room != Game.battery && room.data is { hasBuilded: true, inUpgrade: false }
            && room.UpgradeObstacle() != Notices.cantOverRCLevel)
        .MinBy(room => (!room.CanUpGrade(false), room.data.level)) ?? Game.researchCenter;

    IEnumerable<Wait> LeadToLevel(MissionData mission) => LeadToUpgrade(Room(mission.conditionId), mission.IsFinished);

    IEnumerable<Wait> LeadToUpgrade(Building? room, Func<bool> isHighEnough)
    {
        if (room is { data.inUpgrade: true }) SlideTo(room); // it is on its way
        return Lead(() => isHighEnough() || room is not { data.inUpgrade: false },
            () => In<BuildingUpgradeWin>(window => window.upgradeBut),
            () => ButtonOf(room, 0));
    }

    IEnumerable<Wait> LeadToSpeed(Building? factory) => Lead(
        () => factory is not { data.isMulSpeed: false },
        () => In<FactoryPanelB>(panel => panel.addSpeedBut),
        () => ButtonOf(factory, 2));

    /// <summary>To the button under the research about steam.</summary>
    IEnumerable<Wait> LeadToPipes()
    {
        var pipes = SteamManager.Instance;
        var research = Game.researchCenter!.data.scienceDataList.Find(known => known.ID == (int)scienceType.powerSteam)!;
        return !research.IsDone ? LeadToKnowledge(research)
            : LeadTo(research, () => pipes.inBuilding || pipes.steamLevel > 0, info => info.steamBuildingG.callWorkerBut);
    }

    IEnumerable<Wait> LeadToResearcher() => LeadInto("CharacterPanel", () => ButtonOf(Game.researchCenter, 1));

    /// <summary>To a window in which the player finds the rest of the way alone.</summary>
    IEnumerable<Wait> LeadInto(string panel, Func<SceneObject?> way) => Lead(() => Panels.IsOpen(panel), way);

    /// <summary>A tap on the dark centre asks for what it takes to light it.</summary>
    IEnumerable<Wait> LeadToCentre() => Lead(() => !ResearchCenter.IsDark,
        () => In<ResearchCenterPanel>(panel => panel.activeRCWin.activeBut),
        () => ButtonOf(Game.researchCenter, 0));

    IEnumerable<Wait> LeadToResearch(ScienceData wanted) =>
        LeadTo(wanted, () => wanted.IsDone || Game.researchCenter!.curScData == wanted, info => info.activeBut);

    /// <summary>To a button beside a research.</summary>
    IEnumerable<Wait> LeadTo(ScienceData wanted, Func<bool> done, Func<TechinfoWinB, Button> button) => Lead(
        done,
        () => In<SciencePanel>(tree => button(tree.techeInfoWinB)),
        () => In<SciencePanel>(tree => tree.stepUnitList.SelectMany(row => row.unitList).FirstOrDefault(node => node.ID == wanted.ID)?.Get<Widget>()),
        () => In<SciencePanel>(tree => tree.typeList.Find(tab => tab.scType == wanted.type)?.Get<Widget>()),
        () => ButtonOf(Game.researchCenter, 2));

    /// <summary>Potato cakes onto a shelf of the warehouse, if all are empty.</summary>
    IEnumerable<Wait> LeadToShelf() => LeadToShelf(PotatoCake, shelved => shelved > 0);

    IEnumerable<Wait> LeadToShelf(int goods, Predicate<int> isEnough) => Lead(
        () => Room(Ids.wareHouseID) is not { } shop || shop.data.saleItemList.Exists(isEnough),
        () => In<WarehousePanelB>(panel => panel.sections.Object.All<MatUnit>().FirstOrDefault(cell => cell.id == goods)?.saleBut),
        () => ButtonOf(Room(Ids.wareHouseID), 1));

    /// <summary>Better goods onto a shelf; when none is left that doesn't lie on one, to where the simplest of them are made.</summary>
    IEnumerable<Wait> LeadToSaleOf(int grade)
    {
        var kinds = Game.itemDefData.Values.Where(item => item.step == grade && item.canProduce == 1).OrderBy(item => item.activeLevel).ToList();
        return kinds.Find(item =>
            Game.GetObjStoredNum(item.ID) > 0 && Room(Ids.wareHouseID)?.data.saleItemList.Contains(item.ID) == false) is { } stored
            ? LeadToShelf(stored.ID, shelved => shelved == stored.ID)
            : LeadToGoods(kinds[0].ID);
    }

    /// <summary>To whoever waits at the counter, one after the other; before that, something has to be on a shelf.</summary>
    IEnumerable<Wait> LeadToSale()
    {
        yield return Run(LeadToShelf());
        var shop = Room(Ids.wareHouseID);
        if (FirstInLine(shop) == null) yield break;
        ClearView();
        SlideTo(shop);
        yield return Run(Lead(() => FirstInLine(shop) == null, () => FirstInLine(shop)));
    }

    /// <summary>Into a room that nobody runs, and to whoever is most awake.</summary>
    IEnumerable<Wait> LeadToNewAdministrator(Building? room)
    {
        if (!room.Exists()) yield break;
        SlideTo(room);
        yield return Run(Lead(() => room.actorList.Count > 0,
            () => In<CharacterPanel>(panel => panel.choiceActorBut),
            () => In<CharacterPanel>(panel => MostAwake(panel.charUnitList)),
            () => In<FactoryPanelB>(panel => panel.adminUnitList.Find(place => !place.actor.Exists())?.addBut.Get<Widget>()),
            () => ButtonOf(room, 1)));
    }

    static Widget? MostAwake(List<AdminUIUnit> cards)
    {
        var rested = cards.Where(card => card.actor?.data.physicalV > WellRested).MaxBy(card => card.actor!.data.physicalV);
        return (rested ?? cards.ElementAtOrDefault(1) ?? cards.FirstOrDefault())?.Get<Widget>();
    }

    IEnumerable<Wait> LeadToNewManager() =>
        LeadToNewStaff(Staff.adminstorDataList, Room(Ids.adminHouseID), 1, () => In<AdminHousePanel>(panel => panel.callBut));

    /// <summary>The newest quarters have the most beds.</summary>
    static Building? HomeForCrew()
    {
        var homes = Home.GetActivedBuildingListByID(Ids.trainRoomID);
        return homes.Find(home => home.index != FirstHome) ?? homes.LastOrDefault();
    }

    IEnumerable<Wait> LeadToNewCrew(Building? home) =>
        LeadToNewStaff(Staff.crewDataList, home, 2, () => In<TrainingRoomPanel>(panel => panel.callBut));

    /// <summary>To the call for somebody new, and then to whoever answers it.</summary>
    IEnumerable<Wait> LeadToNewStaff(List<ActorData> staff, Building? home, int button, Func<SceneObject?> call)
    {
        if (!home.Exists()) yield break;
        SlideTo(home);
        var known = staff.Count;
        yield return Run(Lead(() => Applicant(home.ID) != null || staff.Count > known,
            () => In<CallAdminWin>(window => window.callAdminBut),
            call,
            () => ButtonOf(home, button)));
        if (Applicant(home.ID) == null) yield break;
        SlideTo(Game.battery);
        yield return Run(LeadToApplicant(() => staff.Count > known, home.ID));
    }

    IEnumerable<Wait> LeadToApplicant(Func<bool> done, int room = 0) => Lead(done,
        () => In<EventShowPanel>(panel => panel.askJobWin.agreeBut),
        () => Applicant(room)?.moodUnit?.Object);
}
