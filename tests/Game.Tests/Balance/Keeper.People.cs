namespace Lamplight.Game.Tests.Balance;

// Who is hired, who works where, and who is paid.
public sealed partial class Keeper
{
    const int FirstApplicant = 933, WaterForAdmin = 5;
    const float Tired = 150, Fresh = 600;

    static int WaterForCrew => CallAdminWin.AfterLostNights(50);

    static AdminstorManager Roster => AdminstorManager.Instance;

    void Staff()
    {
        TakeApplicants();
        Refresh();
        HireCrews();
        HireAdministrators();
        foreach (var admin in Roster.adminstorList.Where(admin => admin.mBuilding.Exists() && admin.data.physicalV < Tired).ToList())
            admin.mBuilding!.OnAddOrSubAdminForFactory(admin, false);
        foreach (var room in Workplaces().Where(room => room.Staff.Count < Wanted(room)).OrderBy(room => room.Staff.Count).ToList())
            if (Roster.adminstorList.Where(admin => !admin.mBuilding.Exists() && admin.data.physicalV > Fresh)
                .MaxBy(admin => admin.data.physicalV) is { } free)
            {
                room.Employ(free);
            }
    }

    /// <summary>Once the factories earn well, a second researcher is worth his wage; a third isn't.</summary>
    int Wanted(Building room) => room == Centre && Game.ResearchLevel >= 5 ? Math.Min(Centre.OpenPlaces, 2) : 1;

    IEnumerable<Building> Workplaces() => Home.GetAllBuilding().Where(room => room.data.hasBuilded
        && (room.isFactory && room.data.lineProcessList[0] > 1 || room == Centre && Centre.curScData != null));

    /// <summary>Whoever has lost the last one needn't call: others ask for its work.</summary>
    void HireCrews()
    {
        if (BedsForCrew is { } home && Applicants.Count == 0 && (Crews.Crews.Count == 0 || Pay("crew", Price.Water(WaterForCrew))))
            Call([Ids.stoneAndSteamWorkerID], home);
    }

    /// <summary>Where another crew could sleep, while one is wanted.</summary>
    Building? BedsForCrew => Crews.Crews.Count() >= CrewsWanted ? null : Home.GetActivedBuildingListByID(Ids.trainRoomID)
        .Find(room => room.teamList.Count < room.data.GetMaxCrewNum() && room.actorList.Count + 3 <= room.data.GetMaxActorNum());

    /// <summary>Water for everything else: no drop of it does as much as another crew.</summary>
    int SpareWater => Game.curdiamond - (BedsForCrew == null ? 0 : WaterForCrew);

    void HireAdministrators()
    {
        if (Roster.adminstorDataList.Count == 0)
        {
            if (Home.GetActivedBuildingListByID(FoodFactory).Count > 0) HireFirst();
            return;
        }
        if (Home.GetActivedBuildingListByID(Ids.adminHouseID) is not [var house, ..] || Applicants.Count > 0) return;
        // A manager breathes and eats, and only helps where there is enough to work on.
        var wanted = Math.Min(Workplaces().Sum(Wanted), AdministratorsWanted);
        if (Roster.adminstorDataList.Count >= Math.Min(wanted, house.data.GetMaxActorNum())) return;
        if (Pay("administrator", Price.Water(WaterForAdmin))) Call(KindsLacked(), house);
    }

    /// <summary>Who runs a factory, and who comes with tools when they aren't paid.</summary>
    static readonly Dictionary<int, int> Trades = new() { [902] = 615, [903] = 635, [904] = 655, [905] = 635, [906] = 675 };

    /// <summary>Each factory has a trade of its own, and somebody who knows it. No trade that has fought for its wages works here again.</summary>
    List<int> KindsLacked()
    {
        var unknown = Trades.Keys.Except(Roster.adminstorDataList.Select(admin => ActorData.KindOf(admin.ID))).ToList();
        return unknown.FindAll(kind => !Met.Contains(Trades[kind])) is { Count: > 0 } willing ? willing : [.. Trades.Keys];
    }

    static List<Client> Applicants => Home.allClientsList.FindAll(visitor => visitor.Exists() && visitor.eventData?.type == infoType.askForJob);

    /// <summary>Whoever has paid for a call stays and waits for the answer.</summary>
    void Call(List<int> kinds, Building home)
    {
        RandomSystem.Instance.CallActorByBuilding(kinds, home, 1, byDimoand: true);
        for (var waited = 0; waited < 90 && (waited < 5 || Applicants.Count > 0); waited += 5)
        {
            Stage.Run(5, 0.1f);
            TakeApplicants();
        }
    }

    /// <summary>Everybody breathes, also those for whom there is nothing to do.</summary>
    bool IsNeeded(int kind, ActorData? person) => ActorData.IsHero(kind)
        ? Game.barracks is { } home && (person == null || NosesLacked.Any(find => Knows(person, find)) || home.heroDataList.Count < HeroesWanted
            && Findable.Any(find => Knows(person, find)))
        : kind >= 900 ? Roster.adminstorDataList.Count < AdministratorsWanted
        : kind >= 400 ? Crews.Crews.Count() < CrewsWanted
        : Roster.soldierDataList.Count < SoldiersWanted + Guests;

    /// <summary>Who can afford it likes a full house.</summary>
    public int Guests { get; set; }

    int AdministratorsWanted => Guests + (Game.ResearchLevel < 4 ? 2 : Game.ResearchLevel < 8 ? 4 : 6) + Wanted(Centre) - 1;
    int CrewsWanted => Math.Min(9, Game.ResearchLevel + 3);
    int SoldiersWanted => Math.Max(6, 2 * Game.ResearchLevel);

    /// <summary>Everybody who waits at the turret and can be used gets the job.</summary>
    void TakeApplicants()
    {
        foreach (var applicant in Applicants.Where(applicant => applicant.actionState == ActionState.waitForEvent).ToList())
            applicant.OnResPonseEvent(IsNeeded(ActorData.KindOf(applicant.eventData!.actorId), applicant.eventData.actorData)
                && Roster.FindHome(applicant.eventData));
    }

    /// <summary>She knocks by herself as soon as there is something to run.</summary>
    void HireFirst()
    {
        var record = Game.adminDefData[FirstApplicant].Clone();
        (record.dateStamp, record.pos, record.physicalV) = (MyTool.GetTimeStamp(3), Centre.GetRandomPos(), 400);
        record.InitActorName();
        Roster.OnAddActor(record, Centre, "");
    }

    /// <summary>Water for crews that are too tired to work, when there is enough of it; everybody else sleeps.</summary>
    void Refresh()
    {
        foreach (var crew in Crews.GetAllTeamDataList().Where(crew => !crew.InWork && crew.physicalV < Rested)) Refresh(crew, SpareWater - WaterKept);
    }

    void Refresh(ProjectTeamData crew, int most)
    {
        var price = Price.Water(MyTool.GetResetTireCost(crew.GetDefPhysicalV() - crew.physicalV, isFood: false));
        if (price.Parts[0].Num > most) return;
        price.Pay();
        crew.ChengePhysical(crew.GetDefPhysicalV());
    }

    /// <summary>
    /// Everybody in the queue, and whoever has begun to pack. Who would stay may do so. Then heroes and crews that went to work for a
    /// promise.
    /// </summary>
    void PayWages()
    {
        if (IsCrooked) return;
        var window = PayActorOrTeamWin.Instance;
        foreach (var admin in Payday.Waiting)
        {
            if (Game.curCoinNum < admin.data.weekSalary)
            {
                WaitsFor["wages"] = $"{admin.data.weekSalary - Game.curCoinNum} coins";
                return;
            }
            window.FlashData(admin);
            if (admin.data.weekSalary > 0) window.OnPay();
            if (window.IsOpen && window.actor == admin) window.OnContinueHire();
            window.OnExit();
        }
        foreach (var hero in Payday.UnpaidHeroes.Where(hero => hero.data.weekSalary <= Game.curCoinNum))
        {
            window.FlashData(hero);
            window.OnPay();
            window.OnExit();
        }
        foreach (var crew in Payday.Creditors.Where(crew => crew.curExpense < Game.curCoinNum / 2))
        {
            window.FlashData(crew);
            window.OnPay();
            window.OnExit();
        }
    }
}
