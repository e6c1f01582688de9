namespace Lamplight.Game.Buildings;

// Administrators come to work here, rest, and sometimes leave for good.
public partial class Building
{
    const int FewWorkDays = 301;

    /// <summary>Who runs this room, and hears what customers think of it.</summary>
    public Administrator? Manager => actorList.Find(person => person.mBuilding == this) as Administrator;

    /// <summary>Puts somebody to work here, or gives them the rest of the day off.</summary>
    public virtual void OnAddOrSubAdminForFactory(ActorBase actor, bool isAdd)
    {
        actor.OnSwithWorkState(isAdd ? 1 : 0);
        if (isAdd) PutToWork(actor);
        else ReleaseFromWork(actor);
        needSave = true;
    }

    void PutToWork(ActorBase person)
    {
        Deeds.Tell(Deed.GaveWork, about: ID);
        if (person.mBuilding == this) return;
        if (!actorList.Contains(person)) actorList.Add(person);
        person.mBuilding = this;
        (person.data.curBuildingDateStamp, person.data.belong) = (data.dateStamp, ID);
        person.ShowOrHide(true);
        person.LeaveLadder();
        person.Position = GetRandomPos();
        person.TransState(ActionState.goToBuilding);
        person.SetMaxSpeed(5);
        person.SetTarget(WorkSpotOf(person));
    }

    void ReleaseFromWork(ActorBase person)
    {
        if (OnlyStaffBelongsHere) actorList.Remove(person);
        if (isFactory && actorList.Count == 0) TurnOnPower = false;
        if (data.inUpgrade && person.team?.misType == CrewMission.Upgrade) CancalUpgrade();
        MoveOutOfResearchCentre(person);
        person.data.curBuildingDateStamp = -1;
        person.TransState(person.data.belongDataStamp < 1 ? ActionState.leave : ActionState.goBackAndRest);
        person.SetMaxSpeed(Chance.Range(5f, 7));
        person.mBuilding = null;
        Log($"{Name} 取消管理员 {person.data.actorName} mBuilding  ");
    }

    /// <summary>Nobody lives here, so that whoever stops working doesn't belong here any more.</summary>
    protected virtual bool OnlyStaffBelongsHere => isFactory;

    /// <summary>The first administrators sleep among the test tubes until there is a house for them.</summary>
    static void MoveOutOfResearchCentre(ActorBase person)
    {
        if (GameInfo.Instance.researchCenter is not { } centre || person.data.belongDataStamp != centre.data.dateStamp) return;
        if (HomeFieldManager.Instance.GetBuildingByID(Ids.adminHouseID) is not { } house) return;
        (person.data.belongDataStamp, person.belongHouse) = (house.data.dateStamp, house);
        if (!house.actorList.Contains(person)) house.actorList.Add(person);
    }

    /// <summary>The room gets its administrator and opens.</summary>
    public virtual void AddAdmin()
    {
        DoorOpen();
        InitAdminActor();
        (needSave, showType) = (true, -2);
    }

    public virtual void InitAdminActor() { }

    /// <summary>Somebody of the staff quits, is dismissed or has died. Whoever knows why also tells it, by name.</summary>
    public void LeaveAdmin(ActorBase actor)
    {
        OnAddOrSubAdminForFactory(actor, false);
        Run(LeaveAdminE(actor));
    }

    /// <summary>Only whoever has been paid dreams of other places at the end of a contract.</summary>
    static string PartingWords(ActorData person) =>
        person.weekSalary < 1 && person.IsOverPeriod() ? "追求诗和远方了！"
        : person.workCycle < FewWorkDays ? "受不了了，走了！"
        : "这个地方全年无休啊，走了！";

    IEnumerable<Wait> LeaveAdminE(ActorBase person)
    {
        CamContrallor.InstanceOrNull?.SliderToPos(person.Position, true);
        yield return Seconds(0.5f);
        if (person.Exists()) person.ShowMood(Text(PartingWords(person.data)), Mood.none);
        yield return Seconds(1);
        if (person.Exists())
        {
            person.ShowMood("", Mood.cry);
            person.TransState(ActionState.leave);
            person.SetMaxSpeed(5);
        }
        needSave = true;
    }
}
