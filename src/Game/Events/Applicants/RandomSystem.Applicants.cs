using static Lamplight.Game.People.ActorAttrManager;

namespace Lamplight.Game.Events;

// People who ask for work at the gate: managers, crews and adventurers.
public sealed partial class RandomSystem
{
    const int CrewMates = AdminstorManager.CrewSize - 1;
    const int FewManagers = 4;

    static GameInfo Game => GameInfo.Instance;

    /// <summary>
    /// Somebody answered a call for this room, or comes on their own. All of them are there at once, so that a call that was paid is
    /// saved whole.
    /// </summary>
    /// <param name="actorIdList">The kinds that may come.</param>
    /// <param name="byDimoand">Rare talents may come, as for pure water.</param>
    /// <param name="isPaidFor">The player has paid: they come again, whatever happens.</param>
    public void CallActorByBuilding(List<int> actorIdList, Building building, int calledNum, bool byDimoand, bool isPaidFor = false)
    {
        ForgetOffers();
        for (var i = 0; i < calledNum; i++)
            if (CreateActor(Chance.Pick(actorIdList), building, byDimoand) is { } applicant) Approach(applicant, place: i, isPaidFor);
    }

    /// <summary>They come up beside each other.</summary>
    void Approach(Client applicant, int place, bool isPaidFor = true)
    {
        applicant.eventData!.isPaidFor = isPaidFor;
        if (Game.battery is { } turret && turret.Exists()) applicant.Position = turret.GetRandomPos() + new Vector3(3 * place + 3, 0, 0);
        if (applicant.eventData?.building?.ID == Ids.trainRoomID) BringMates(applicant);
    }

    /// <summary>A crew comes with its leader, who speaks for all.</summary>
    void BringMates(Client leader)
    {
        for (var i = 0; i < CrewMates; i++)
        {
            if (HomeFieldManager.Instance.CreatClient(leader.eventData!.actorId, null) is not { } mate) continue;
            mate.Object.Name = $"crew_{leader.data.dateStamp}_{i}";
            mate.leader = leader;
            mate.Position = leader.Position + new Vector3(Chance.Range(-1f, 1), 0, 0);
            mate.TransState(ActionState.follow);
            mate.SetMaxSpeed(Chance.Range(5f, 7));
            leader.mCrew.Add(mate);
        }
    }

    /// <summary>One person who asks for work in this room; none of them minds where, if there is no room yet.</summary>
    public Client? CreateActor(int actorId, Building? building, bool byDimoand)
    {
        if (actorId < Ids.applicants && actorId / 100 % 10 == 9) actorId += Ids.applicants;
        Log($"创建人员  {actorId}");
        if (!Game.clientDefData.TryGetValue(actorId, out var kind)) return null;
        return SendToGate(actorId, RollPerson(kind.Clone(), building, byDimoand), building);
    }

    /// <param name="name">The person's or the crew's, where they have asked before.</param>
    static Client? SendToGate(int kind, ActorData person, Building? building, string name = "")
    {
        if (name == "") name = building?.ID == Ids.trainRoomID ? GetTeamName(TradeOf(kind)) : person.actorName;
        return Visitors.Instance.CreateRandomEventClient(new EventData
        {
            type = infoType.askForJob, isNormalInfo = false, building = building, actorId = kind, actorData = person, actorName = name,
            content = "askforJob_" + kind,
        }, null);
    }

    /// <summary>Somebody who knows this trade and didn't have to ask for work.</summary>
    public ActorData NewManager(int trade) => RollPerson(Game.clientDefData[trade + Ids.applicants].Clone(), null, byDimoand: false);

    /// <summary>The same for somebody who moves into this camp.</summary>
    public ActorData NewSoldier(Building camp) => RollPerson(Game.clientDefData[Ids.adventurerID].Clone(), camp, byDimoand: false);

    ActorData RollPerson(ActorData person, Building? building, bool byDimoand)
    {
        var isManager = building?.ID is not (Ids.campID or Ids.trainRoomID);
        person.actorName = GetActorName(person.ID);
        person.dateStamp = MyTool.GetTimeStamp(count: AdminstorManager.CrewSize);
        (person.baseHp, person.curHp, person.step) = (100, 100, -1);
        (person.age, person.periodOfValidity, person.commissionRate) = (Chance.Range(20, 79), Chance.Range(4, 8), Chance.Range(2, 4));
        if (isManager && !(LinesForm && Chance.Roll(Gifted))) person.skillID = 0;
        SetSkillID(person);
        if (isManager && Chance.Roll(.2f)) RollSpeciality(person);
        (person.oxygenStep, person.footStep) = (Chance.Range(-1, 1), Chance.Range(-1, 1));
        person.attrList = GetAttrList(isManager);
        person.physicalV = 1000;
        if (byDimoand && Chance.Roll(.3f)) RollTalents(person);
        RollAttributes(person);
        person.salaryRate = Chance.Range(-20, 29);
        person.oxygenPoint = Breath(person);
        person.foodPoint = Appetite(1.2f);
        if (building?.ID == Ids.campID) person.defWeekSalary = 2000 + 50 * Chance.Range(0, 9);
        return isManager ? RollManager(person, byDimoand) : person;
    }

    ActorData RollManager(ActorData person, bool byDimoand)
    {
        person = GetSuperAdimData(person) ?? person;
        person.oxygenPoint = Breath(person);
        person.foodPoint = Appetite((person.footStep + 2) * .2f + 1.2f + Chance.Range(-.2f, .5f));
        person.step = Math.Max(person.step, 0);
        person.defWeekSalary = person.GetAdminDefWeekSalary();
        person.weekSalary = 0; // nothing is owed before the first day's work
        person.physicalV = person.GetMaxPhysicalV();
        // Whoever comes unasked to a small bunker is worth taking, and doesn't know it.
        if (byDimoand || AdminstorManager.Instance.adminstorList.Count > FewManagers) return person;
        (person.step, person.superAttrList[0], person.superAttrList[1]) = (2, 2, 1);
        (person.produceV, person.reseachV) = (Chance.Range(10, 17), Chance.Range(5, 11));
        return person;
    }

    int Breath(ActorData person) => 30 - 10 * person.oxygenStep + Chance.Range(-2, 2);

    /// <summary>Hundredths of a point each second, from meals a day.</summary>
    internal static int Appetite(float meals) => (int)(meals * Game.itemDefData[Ids.foodId].foodPoint * 100 / TimeSystem.Instance.oneDayTime);

    /// <summary>Somebody asks to run a room that makes these goods and has nobody yet. Says who, or -1.</summary>
    /// <param name="objId">Goods, a kind of room or of manager; -1 for any room that stands.</param>
    public int ActiveAdminAskJobByObjId(int objId)
    {
        var kinds = KindsFor(objId).Where(Game.adminDefData.ContainsKey).ToList();
        if (kinds.Count == 0) return -1;
        var applicant = Chance.Pick(kinds) + Ids.applicants;
        CreateActor(applicant, null, true);
        return applicant;
    }

    static IEnumerable<int> KindsFor(int objId) => objId switch
    {
        -1 => HomeFieldManager.Instance.GetAllBuilding().Where(room => room.data.hasBuilded).Select(room => room.data.admin).Where(JobSeeker.Knows),
        >= 1000 => HomeFieldManager.Instance.GetActivedBuildingList()
            .Where(room => Game.itemDefData.TryGetValue(objId, out var item) && item.building == room.ID && room.actorList.Count == 0)
            .Select(room => room.data.admin).Take(1),
        >= 900 => [objId],
        >= 100 and < 200 => [900 + objId % 10],
        _ => [],
    };
}
