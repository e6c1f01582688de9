namespace Lamplight.Game.Tutorial;

// What a lesson or a mission wants, and the way that the finger shows there.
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
        [misType.sortNum] = _ => LeadToCrop<ScrapFactoryPanel>(Idle(Ids.scrapFactoyID), ScrapIron),
        [misType.plantNum] = _ => LeadToCrop<GreenhousePanel>(Idle(Ids.greenHouseID), Potatoes),
        [misType.gather] = mission => mission.conditionId < ScrapIron ? LeadToCrop<GreenhousePanel>(Idle(Ids.greenHouseID), mission.conditionId)
            : LeadToCrop<ScrapFactoryPanel>(Idle(Ids.scrapFactoyID), mission.conditionId),
        [misType.plantAtOnce] = mission => LeadToHarvest(mission.conditionId),
        [misType.addCrew] = _ => LeadToNewCrew(),
        [misType.callBuildingTeam] = _ => LeadToNewCrew(),
        [misType.addAdmin] = _ => LeadToNewManager(),
        [misType.callAdmin] = _ => LeadToNewManager(),
        [misType.setAdminToWork] = mission =>
            Room(mission.conditionId) is { } room ? LeadToNewAdministrator(room) : LeadToBuilding(mission.conditionId),
        [misType.addSolider] = _ => LeadToNewStaff(Staff.soldierDataList, Ids.campID, 2, () => null),
        [misType.saleGood] = _ => LeadToSale(),
        [misType.saleNorGoodNum] = _ => LeadToSale(),
        [misType.upgradeBuildingNum] = _ => LeadToUpgrade(NextToUpgrade, () => false),
        [misType.saleHighClassGoodNum] = _ => LeadToSaleOf(grade: 1),
        [misType.saleLegendGoodNum] = _ => LeadToSaleOf(grade: 2),
        [misType.activeSCNum] = _ => Game.researchCenter is not { } centre ? []
            : centre.NextToLearn is { } research ? LeadToResearch(research)
            : centre.StepsToLearn == 0 ? LeadToUpgrade(centre, () => centre.StepsToLearn > 0)
            : [],
        [misType.weaponNum] = LeadToBetterGun,
        [misType.callHero] = LeadToHero,
        [misType.updateAdmin] = LeadToPromotion,
        [misType.soldierMis] = mission => LeadToSquad(mission.conditionId),
        [misType.gatherStoneNum] = _ => LeadToBoulder(),
        [misType.passengerNum] = _ => LeadToHotel(),
        [misType.testRunNum] = LeadToTest,
        [misType.gatherMat] = _ => LeadToAirship(), // what is asked for isn't found here
        [misType.explorerNum] = _ => LeadToJourney(),
        [misType.openBoxInField] = _ => LeadToJourney(),
        [misType.snakeKillNum] = _ => LeadToJourney(),
        [misType.winInGamble] = _ => LeadToJourney(),
        [misType.callClient] = _ => LeadToCall(),
        [misType.fMulSpeedNum] = _ => LeadToSpeed(Home.GetActivedFactroyList().Find(room => room is { turnOnPower: true, data.isMulSpeed: false })),
        [misType.addNorPipes] = _ => LeadToPipes(),
        [misType.activeSC] = mission => mission.conditionId == Ids.reseachCenterID ? LeadToCentre()
            : Game.researchCenter!.data.scienceDataList.Find(research => research.ID == mission.conditionId) is { } wanted
                ? LeadToKnowledge(wanted)
                : [],
    };

    /// <summary>Whom a mission is about, once they are there: before that the finger has nothing to show.</summary>
    static readonly Dictionary<misType, Func<SceneObject?>> Comers = new()
    {
        [misType.driveThief] = () => Intruder<Thief>()?.Object,
        [misType.dealToGameBusnessman] = () => Waiting(visitor => visitor.visit is TravellingMerchant),
        [misType.dealNum] = () => Waiting(visitor => visitor.eventData?.type is infoType.askForBuy or infoType.askForSale),
        [misType.helpBeger] = () => Waiting(visitor => visitor.eventData?.type == infoType.askForAHandout),
        [misType.keepingALowProfile] = () => Waiting(visitor => visitor.eventData?.type == infoType.protest),
    };

    /// <summary>The finger can show what this mission wants.</summary>
    public bool KnowsWay(MissionData mission) => WayTo(mission) != null;

    Func<MissionData, IEnumerable<Wait>>? WayTo(MissionData mission) =>
        mission.AsksForLevel ? LeadToLevel
        : Comers.TryGetValue(mission.type, out var comer) ? comer() == null ? null : _ => Lead(() => comer() == null || Panels.CoverGame, comer)
        : Ways.GetValueOrDefault(mission.type);

    /// <summary>Somebody asks what a mission wants: the finger shows it. False if there is nothing to point at.</summary>
    /// <param name="orElse">There is a way, but just now nothing to tap on it: all beds are planted, or nobody stands at the counter.</param>
    public bool ShowWay(MissionData mission, Action? orElse = null)
    {
        if (mission.IsFinished()) return false;
        if (WayTo(mission) is not { } way || mission.type == misType.createBuilind && IsUnderConstruction(mission.conditionId)) return false;
        Answer(mission, way(mission));
        if (orElse != null) Run(UnlessShown(orElse));
        return true;
    }

    IEnumerable<Wait> UnlessShown(Action orElse)
    {
        var (asked, since) = (answer, Clock.RealNow);
        yield return Until(() => goal != null || Panels.CoverGame || answer != asked || Clock.RealNow - since > 1);
        var isRaid = HomeBattle.InstanceOrNull is { IsFought: true }; // no explanation lies over the choice of guns
        if (goal == null && !Panels.CoverGame && answer == asked && !isRaid) orElse();
    }

    /// <summary>Somebody asks what is to be done in a room that stands idle: the finger shows it.</summary>
    public void ShowWork(Building room) => Answer(room, room switch
    {
        WareHouse shop => LeadToBetterSales(shop),
        Greenhouse => LeadToCrop<GreenhousePanel>(room, IdleRooms.CropWanted ?? Potatoes),
        ResearchCenter { NextToLearn: { } research } => LeadToResearch(research),
        { ID: Ids.foodFactoryID } when IdleRooms.WithoutManager(room) == null && IdleRooms.TreatFor(room) is { } treat => LeadToGoods(treat),
        { isFactory: true } => LeadToNewAdministrator(room),
        _ => [],
    });

    /// <summary>Somebody needs a room that isn't there yet.</summary>
    public void ShowHowToBuild(int id) => Answer(id, LeadToBuilding(id));

    /// <summary>Something lies under the boulders of the shaft.</summary>
    public void ShowNextBoulder() => Answer(nameof(ShowNextBoulder), LeadToBoulder());

    /// <summary>A supply runs low. In its window the finger stays until that is mended.</summary>
    public void ShowRemedy(int supply, Func<bool> isEnough) => Answer((nameof(ShowRemedy), supply), LeadToRemedy(isEnough));

    /// <summary>Somebody lacks goods that are made here.</summary>
    public void ShowHowToMake(int goods) => Answer((nameof(ShowHowToMake), goods), LeadToGoods(goods));

    /// <summary>Somebody lacks a thing: its window opens, and the finger leads on from there.</summary>
    public void ShowSource(int thing) => Answer((nameof(ShowSource), thing), LeadToSource(thing));

    /// <summary>Whoever closes that window has other plans.</summary>
    IEnumerable<Wait> LeadToRemedy(Func<bool> isEnough) => Lead(
        () => isEnough() || MainUIInfoShowWin.Instance.Remedy == null,
        () => In<MainUIInfoShowWin>(window => window.Remedy));

    /// <summary>To a window in which the player finds the rest of the way alone.</summary>
    IEnumerable<Wait> LeadInto(string panel, Func<SceneObject?> way) => Lead(() => Panels.IsOpen(panel), way);

    /// <summary>To the last button before a deed, until it has been counted.</summary>
    IEnumerable<Wait> LeadToDeed(MissionData mission, params Func<SceneObject?>[] ways)
    {
        var before = mission.curNum;
        return Lead(() => mission.curNum > before, ways);
    }
}
