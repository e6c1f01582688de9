namespace Lamplight.Game.People;

// Who joins the bunker and who leaves it.
public sealed partial class AdminstorManager
{
    public const int CrewSize = 3;

    /// <summary>A bed for an applicant. Where the room they came for is full or gone, another one of its kind takes them.</summary>
    public bool FindHome(EventData applicant)
    {
        if (IsHero(applicant))
        {
            if (!CanTakeIn(applicant)) Notices.ShowLine(WhyNoHome(applicant));
            return CanTakeIn(applicant);
        }
        var home = HomeFor(applicant);
        if (home == null) Notices.ShowLine(WhyNoHome(applicant));
        else if (applicant.building.Exists() && home != applicant.building) Notices.ShowLine("现有房间已满，人员招募到其他房间！");
        applicant.building = home ?? applicant.building;
        return home != null;
    }

    public const string NoBed = "已达建筑最大人员数量！需要强化建筑！";

    public static bool CanTakeIn(EventData applicant) =>
        IsHero(applicant) ? GameInfo.Instance.barracks is { heroDataList.Count: < Barracks.MostHeroes } : HomeFor(applicant) != null;

    /// <summary>What to build or to raise first.</summary>
    public static string WhyNoHome(EventData applicant) =>
        IsHero(applicant) && GameInfo.Instance.barracks == null ? "army_no_barracks"
        : ActorData.IsCrew(ActorData.KindOf(applicant.actorId)) ? "staff_beds_for_crew" : NoBed;

    internal static bool IsHero(EventData applicant) => ActorData.IsHero(ActorData.KindOf(applicant.actorId));

    /// <summary>A room with a free bed. Heroes need none: they live in the barracks.</summary>
    internal static Building? HomeFor(EventData applicant) => IsHero(applicant) ? null
        : HasBed(applicant.building) ? applicant.building
        : HomeFieldManager.Instance.GetActivedBuildingListByID(applicant.building?.ID ?? HomeOf(ActorData.KindOf(applicant.actorId))).Find(HasBed);

    /// <summary>A crew needs a bed for each of its people, and a shelf for its tools.</summary>
    internal static bool HasBed(Building? home)
    {
        if (!home.Exists()) return false;
        var free = home.data.GetMaxActorNum() - home.actorList.Count;
        return home.ID == Ids.trainRoomID ? free >= CrewSize && home.teamList.Count < home.data.GetMaxCrewNum() : free > 0;
    }

    static int HomeOf(int kind) => kind switch
    {
        >= 900 => Ids.adminHouseID,
        >= 400 => Ids.trainRoomID,
        _ => Ids.campID,
    };

    public ActorBase? OnAddActor(EventData eventData) =>
        OnAddActor(eventData.actorData!, eventData.building, eventData.actorName);

    /// <summary>Takes a person in. The kind of room decides what becomes of them; heroes need none.</summary>
    public ActorBase? OnAddActor(ActorData actorData, Building? building, string teamName)
    {
        BecomeResident(actorData);
        if (ActorData.IsHero(actorData.ID)) return AddHero(actorData);
        if (building == null) return null;
        if (building.ID == Ids.campID) actorData.ID = 700;
        var person = Spawn(actorData);
        if (person == null) return null;

        building.OnHiringOrFiringOnActorByRoom(person, true);
        switch (building.ID)
        {
            case Ids.adminHouseID or Ids.reseachCenterID: AddAdministrator(actorData, person); break;
            case Ids.campID: AddSoldier(actorData, person); break;
            case Ids.trainRoomID: AddCrew(actorData, person, building, teamName); break;
        }
        Welcome(person);
        return person;
    }

    ActorBase? AddHero(ActorData hero)
    {
        if (GameInfo.Instance.barracks is not { } barracks)
        {
            Notices.ShowLine("army_no_barracks");
            return null;
        }
        var person = barracks.AddNewHero(hero);
        Welcome(person);
        return person;
    }

    void AddAdministrator(ActorData record, ActorBase person)
    {
        adminstorDataList.Add(record);
        if (person is Administrator admin) adminstorList.Add(admin);
        Deeds.Tell(Deed.HiredManager);
        if (RandomSystem.InstanceOrNull?.activedSuperAdminList is { } known && !known.Contains(record.superAdminIndex))
            known.Add(record.superAdminIndex);
    }

    void AddSoldier(ActorData record, ActorBase person)
    {
        Deeds.Tell(Deed.HiredSoldier);
        soldierDataList.Add(record);
        if (person is not Soldier soldier) return;
        soldier.InitSoldierDataByDef();
        soldierList.Add(soldier);
    }

    /// <summary>The one who was hired brings the others along.</summary>
    void AddCrew(ActorData leader, ActorBase person, Building home, string teamName)
    {
        Deeds.Tell(Deed.HiredCrew);
        var team = home.OnAddOneTeam(home.data.dateStamp);
        team.teamName = teamName;
        JoinCrew(leader, person, team);
        foreach (var mate in MatesOf(leader))
        {
            mate.belongDataStamp = leader.belongDataStamp;
            mate.actorName = ActorAttrManager.GetActorName(mate.ID);
            mate.foodPoint += Chance.Range(-200, 199);
            if (Spawn(mate) is not { } matePerson) continue;
            JoinCrew(mate, matePerson, team);
            home.OnHiringOrFiringOnActorByRoom(matePerson, true);
        }
    }

    /// <summary>Who comes along with the leader of a crew: they eat what he eats, and breathe less.</summary>
    internal static IEnumerable<ActorData> MatesOf(ActorData leader)
    {
        if (!GameInfo.Instance.clientDefData.TryGetValue(ActorData.KindOf(leader.ID), out var kind)) yield break;
        for (var i = 1; i < CrewSize; i++)
        {
            var mate = kind.Clone();
            (mate.dateStamp, mate.foodPoint) = (leader.dateStamp + i, leader.foodPoint);
            yield return mate;
        }
    }

    void JoinCrew(ActorData record, ActorBase person, ProjectTeamData team)
    {
        crewDataList.Add(record);
        if (person is Client member) crewList.Add(member);
        person.team = team;
        team.actorDateStampList.Add(record.dateStamp);
    }

    /// <summary>Whoever has a name of his own is introduced; crews and soldiers are many.</summary>
    void Welcome(ActorBase? newcomer)
    {
        Deeds.Tell(Deed.Staffed, adminstorList.Count + soldierDataList.Count + crewDataList.Count);
        if (newcomer is Administrator or Hero) Stage.Messages.Send(Notices.showUpgradeBuildingTip, newcomer.Object);
        else Notices.ShowTip(Text(newcomer?.team == null ? "招募成功" : "hired_crew"));
        ArchiveInfo.InstanceOrNull?.SaveCurArchive(ArchiveInfo.Running);
    }

    /// <summary>Somebody leaves the staff, whatever the reason.</summary>
    public void OnSubActor(ActorBase person)
    {
        person.data.hasShowSalaryTip = false; // the notice that asks for the wages goes too
        LeaveTeam(person);
        person.belongHouse?.OnHiringOrFiringOnActorByRoom(person, false);
        adminstorList.RemoveAll(other => other == person);
        crewList.RemoveAll(other => other == person);
        soldierList.RemoveAll(other => other == person);
        if (person is Administrator lost && adminstorDataList.Contains(lost.data)) Miss(lost);
        DelActorData(person.data);
        // Whoever is known by name may ask for work again some day, whatever made them go.
        if (person.Lives()) RandomSystem.InstanceOrNull?.activedSuperAdminList.Remove(person.data.superAdminIndex);
        person.TransState(ActionState.leave);
    }

    static void Miss(Administrator lost)
    {
        var trade = ActorData.KindOf(lost.data.ID);
        Deeds.Tell(Deed.LeftStaff, about: trade);
        if (!lost.wasDismissed) RandomSystem.InstanceOrNull?.SeekSuccessor(trade);
    }

    /// <summary>A team without people takes no orders and no money, and leaves its place to the next one.</summary>
    static void LeaveTeam(ActorBase person)
    {
        if (person.team is not { } team || !team.actorDateStampList.Remove(person.data.dateStamp)) return;
        team.TakeOverPay(person.data);
        if (team.actorDateStampList.Count > 0) return;
        if (person.Lives()) Payday.LeaveUnpaid(team);
        team.belongBuilding?.teamList.Remove(team);
    }

    public void DelActorData(ActorData data)
    {
        adminstorDataList.Remove(data);
        crewDataList.Remove(data);
        soldierDataList.Remove(data);
    }
}
