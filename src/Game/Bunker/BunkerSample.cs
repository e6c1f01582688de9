/*
 * Turns a bunker into a well-advanced one in a single routine, Fill, which ShowSample starts once
 * the lessons are hidden. The order matters: rooms must stand before goods are made known to them,
 * before power and production are switched on, and before people are given a home in them. Staff
 * and crews must be hired before SendToWork can hand out jobs. Pauses between the stages let the
 * game run on, and IsReady tells when the filling is over.
 */
namespace Lamplight.Game.Bunker;

/// <summary>
/// Fills the bunker with finished rooms, staff who work and rest, crews who are sent about, and as many customers as the
/// shops can bear. "./play --look grown" shows it.
/// </summary>
public sealed class BunkerSample : Script, IHasSample
{
    /// <summary>What stands in the caves, in their order; 0 = nothing yet. Caves for mines and power stations are left out.</summary>
    public List<int> rooms = [];
    public int administrators = 20, crews = 10, customers = 30;
    /// <summary>Of each of the goods in the shops.</summary>
    public int stock = 1_000_000;

    /// <summary>Who has unpacked in the barracks.</summary>
    public List<int> heroes = [];

    /// <summary>Day and hour, such as 36.42 for an evening; 0 = as it is.</summary>
    public float day;
    /// <summary>
    /// With fine the weather is left as it is.
    /// </summary>
    public Disaster weather;
    /// <summary>Seen from afar.</summary>
    public bool overview;

    /// <summary>The window that is open, such as "InfoPanel".</summary>
    public string panel = "";
    /// <summary>With its own sample, for one that can't open by itself.</summary>
    public bool sampled;

    /// <summary>
    /// Turns true when the bunker is filled, just before a window named in panel is opened.
    /// </summary>
    public bool IsReady { get; private set; }

    static GameInfo Game => GameInfo.Instance;
    static HomeFieldManager Home => HomeFieldManager.Instance;

    public void ShowSample()
    {
        // Who has come this far needs no lessons.
        GameBeginFlow.InstanceOrNull?.Object.Active = false;
        Run(Fill());
    }

    IEnumerable<Wait> Fill()
    {
        // The routine works on the game's tables and its list of staff, so it waits until both
        // managers report that they are initialised.
        yield return Until(() => GameInfo.InstanceOrNull is { isInit: true } && AdminstorManager.Instance.isInit);
        yield return NextFrame;
        // Weeks of play have taught all lessons.
        foreach (var lesson in Enum.GetValues<flowStep>()) GameBeginFlow.InstanceOrNull?.ActiveStepByOutside(lesson);
        foreach (var guide in Game.guidDefData.Keys) Guides.Instance.MarkSeen(guide);
        SetSky();
        Furnish();
        yield return Seconds(1);
        // Learn tells each standing room about the good, so this has to follow Furnish and come
        // before SwitchOn picks a product.
        foreach (var good in Game.itemDefData.Values.Where(good => Ids.IsOneOfTheFiveFactories(good.building))) Learn(Game.researchCenter!, good);
        foreach (var room in Home.GetAllBuilding()) SwitchOn(room);
        Research(Game.researchCenter!);
        Stock();
        // The kinds take turns from 902 to 906: 20 administrators make four of each.
        for (var i = 0; i < administrators; i++) Hire(902 + i % 5, Ids.adminHouseID, Game.adminDefData);
        for (var i = 0; i < crews; i++) Hire(484, Ids.trainRoomID, Game.clientDefData);
        foreach (var hero in heroes) Game.barracks!.AddNewHero(hero)!.data.hasUnpacked = true;
        yield return Seconds(1);
        // Needs the staff and crews hired above; before that there would be nobody to send.
        SendToWork();
        for (var i = 0; i < customers; i++) CallCustomer();
        CamContrallor.InstanceOrNull?.SetInitPos(inHome: true);
        if (overview) CamContrallor.InstanceOrNull?.Zoom();
        IsReady = true;
        // A sampled window must already be found by its name and have a sample of its own; the
        // others are simply opened, and an empty name opens nothing.
        if (sampled) ((IHasSample)Panels.Find(panel)!).ShowSample();
        else if (panel != "") Panels.Open(panel);
    }

    void SetSky()
    {
        var clock = TimeSystem.Instance;
        if (day > 0) clock.curDay = day;
        clock.curDayStateIsNight = !clock.IsNight(); // so that it is announced
        if (weather != Disaster.fine) HomeWeatherManager.Instance.ShowCurWeather(new DisasterData(weather, 1500, 0));
    }

    void Furnish()
    {
        Game.researchCenter!.data.level = 6; // all buttons are there
        // Comes after the level is raised, so that the buttons are set up for the new level.
        MainUIPanel.InstanceOrNull?.InitMainUiUnits();
        // Zip pairs the remaining caves with the list in order and stops at the shorter of the
        // two. With rooms of [a, 0, b] the first cave gets a, the second stays empty and the third
        // gets b.
        foreach (var (cave, id) in Home.allCaveList.Where(cave => cave.index % 10 is not (7 or 8 or 9)).Zip(rooms))
        {
            if (id == 0) continue;
            cave.BuildingForceById(id);
            // Marked as built before Init, the same order in which a moved room is set up.
            cave.building!.MarkBuilt();
            cave.building.Init();
        }
    }

    /// <summary>Without the celebrations.</summary>
    static void Learn(ResearchCenter centre, ItemData good)
    {
        // A good the centre has no record of is skipped.
        if (centre.GetReasarchData(good.ID) is not { } known) return;
        known.hasActived = known.isActive = true;
        // The centre's saved list has an entry of its own for the good; it is switched on too, if
        // there is one.
        centre.data.scienceDataList.Find(science => science.ID == good.ID)?.isActive = true;
        foreach (var room in Home.GetAllBuilding()) room.SetCanUsedItemByResearchCenter(known);
    }

    /// <summary>
    /// Each room gets power and automatic mode, but only a factory with a matching good goes on to
    /// production. It makes the first good in the table that names its kind.
    /// </summary>
    void SwitchOn(Building room)
    {
        (room.data.isAuto, room.turnOnPower) = (true, true);
        if (!room.isFactory || Game.itemDefData.Values.FirstOrDefault(good => good.building == room.ID) is not { } good) return;
        // Part ids of zero or less mean an unused slot. Each factory adds its own supply, so two
        // that share a part bring in 10,000,000 of it at a stock of 1,000,000. A stock above
        // 429,496,729 would overflow the product.
        foreach (var part in new[] { good.matA, good.matB, good.matC })
            if (part > 0) Game.AddObjToWareHouse(part, stock * 5, true);
        room.SetProcess(good.ID, putOn: true, index: 0);
    }

    /// <summary>
    /// Switches on two finished sciences and the lookout, then leaves the first science of the
    /// table in progress. Whatever the centre or the bunker doesn't have is passed over.
    /// </summary>
    static void Research(ResearchCenter centre)
    {
        const int shelves = 4399;
        foreach (var known in new[] { shelves, (int)scienceType.scanArea }) centre.GetScienceData(known)?.isActive = true;
        if (Airships.InstanceOrNull?.feiting.data is { } lookout) (lookout.isActive, lookout.curPower) = (true, lookout.GetDefPower());
        if (centre.GetScienceData(Game.scienceDefData.Keys.First()) is not { } science) return;
        science.curScNum = 1;
        centre.BeginActiveSC(science);
    }

    void Stock()
    {
        var goods = Game.itemDefData.Values.Where(good => Ids.IsOneOfTheFiveFactories(good.building)).Select(good => good.ID).Take(8).ToArray();
        // Each shop gets a new list, so a later change to one shop's offer doesn't reach the
        // others.
        foreach (var shop in Home.GetWarehouseList()) shop.data.saleItemList = [.. goods.Take(5)];
        Game.AddOrSubCoin(9_480);
        Game.AddOrSubDiamond(286);
        Game.AddOrSubOxygen(3_000_000);
        foreach (var good in goods.Append(Ids.foodId)) Game.AddObjToWareHouse(good, stock, true);
    }

    /// <summary>
    /// The home with the fewest people is taken, which spreads newcomers evenly: 20 over two empty
    /// houses makes 10 in each. Without a home of that kind nobody is hired.
    /// </summary>
    static void Hire(int kind, int homeId, Dictionary<int, ActorData> table)
    {
        var home = Home.GetBuildingsByID(homeId).MinBy(room => room.actorList.Count);
        if (home == null) return;
        // Name, stamp and place are written to a clone, so the table's row can serve the next hire
        // of the same kind.
        var record = table[kind].Clone();
        (record.dateStamp, record.actorName, record.pos) = (MyTool.GetTimeStamp(3), ActorAttrManager.GetActorName(kind), home.GetRandomPos());
        AdminstorManager.Instance.OnAddActor(record, home, ActorAttrManager.GetTeamName(0));
    }

    /// <summary>Half of the staff works, and every idle crew gets something to do.</summary>
    public void SendToWork()
    {
        Game.powerStation!.AddOrSubCapcity(100_000);
        var factories = Home.GetAllBuilding().Where(room => room.isFactory && room.data.hasBuilded).ToList();
        // Takes only those without a workplace and with more than 300 physicalV, and at most half:
        // 21 administrators give 10. Each goes to the first factory that is still empty; once none
        // is left, the rest stay idle.
        foreach (var admin in AdminstorManager.Instance.adminstorList.Where(admin => admin.mBuilding == null && admin.data.physicalV > 300).Take(administrators / 2))
            if (factories.Find(room => room.actorList.Count < 1) is { } room) room.OnAddOrSubAdminForFactory(admin, true);
        // A factory is drawn for each team beforehand, even if GiveWork then prefers a greenhouse.
        foreach (var team in ProjectTeamManager.Instance.GetAllTeamDataList().Where(team => !team.InWork)) GiveWork(team, Chance.Pick(factories));
    }

    /// <summary>
    /// A greenhouse with nothing growing comes first. Only when there is none does the team go to
    /// the given site, with even odds for an upgrade or for cleaning gas. The site's data is set
    /// before the crew is sent, so that there is work waiting for it.
    /// </summary>
    void GiveWork(ProjectTeamData team, Building site)
    {
        team.physicalV = 2000;
        if (Home.GetActivedBuildingListByID(Ids.greenHouseID).Find(room => room.data.curProduceMat == null) is Greenhouse greenhouse)
        {
            greenhouse.BeginProduce(Game.matDefData[1].Clone(), team);
            ProjectTeamManager.Instance.SendTeamCrewAndWork(greenhouse, team, CrewMission.Planting);
        }
        else if (Chance.Roll(0.5f))
        {
            (site.data.upgradeCircyle, site.upgradeInterval) = (0, 60);
            ProjectTeamManager.Instance.SendTeamCrewAndWork(site, team, CrewMission.Upgrade);
        }
        else
        {
            site.data.wastesGasV = 800;
            ProjectTeamManager.Instance.SendTeamCrewAndWork(site, team, CrewMission.GasCleaning);
        }
    }

    public void CallCustomer()
    {
        // Without a shop that can deal no customer comes. The routine runs on Customers, so it
        // doesn't depend on this script.
        if (Home.GetCanDealBuildingList() is { Count: > 0 } shops) Customers.Instance.Run(Customers.Instance.CrateSysClientAgain(Chance.Pick(shops), -1, false));
    }
}
