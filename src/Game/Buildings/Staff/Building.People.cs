/*
 * Ties people to their room through two stamps: belongDataStamp for the home and
 * curBuildingDateStamp for the workplace. InitAdminListE waits for the roster, then InitActorList
 * puts everybody whose stamp matches into actorList and restores their state. Residents and
 * workers share that list, so code that adds to it checks for duplicates first. ShowHideActor
 * later decides which of the resting ones are seen.
 */
namespace Lamplight.Game.Buildings;

// Who lives here and who works here. Both are known by the stamp of their room, so that they find it again after loading.
public partial class Building
{
    const float FirstSeconds = 5, SameStorey = 2;

    /// <summary>Those who belong here have been found.</summary>
    protected bool hasPeople;

    IEnumerable<Wait> InitAdminListE()
    {
        yield return Until(() => AdminstorManager.InstanceOrNull?.isInit == true);
        yield return NextFrame;
        InitActorList();
        // Set only after the list is filled, so whoever checks it doesn't take a room still
        // loading for an empty one.
        hasPeople = true;
    }

    public virtual void InitActorList()
    {
        var roster = AdminstorManager.Instance;
        // The three lists are joined into a copy, so a change to the roster during the loop can't
        // break it.
        foreach (var person in roster.adminstorList.Concat<ActorBase>(roster.crewList).Concat(roster.soldierList).ToList())
        {
            if (!person.Exists()) continue;
            foreach (var team in teamList)
                if (team.actorDateStampList.Contains(person.data.dateStamp)) person.team = team;
            if (person.data.belongDataStamp == data.dateStamp) TakeHome(person);
            // Has to follow TakeHome: for somebody who lives and works here, the work state and
            // work spot replace the idle stroll.
            if (person.data.curBuildingDateStamp == data.dateStamp) TakeBackToWork(person);
        }
    }

    void TakeHome(ActorBase person)
    {
        if (actorList.Contains(person)) return;
        actorList.Add(person);
        person.belongHouse = this;
        // Whoever is already at work or being checked keeps that state and place.
        if (person.actionState is ActionState.inAdmin or ActionState.inCheck) return;
        person.TransState(ActionState.idle);
        StrollHere(person);
    }

    void TakeBackToWork(ActorBase person)
    {
        if (adminBaseT.Exists()) person.Position = adminBaseT.WorldPosition;
        person.mBuilding = this;
        person.data.belong = ID;
        if (!actorList.Contains(person)) actorList.Add(person);
        person.TransState(ActionState.inAdmin);
        person.Position = WorkSpotOf(person);
        // The target is their own position, so they don't walk off to an earlier one.
        person.SetTarget(person.Position);
    }

    void StrollHere(ActorBase person)
    {
        person.Position = GetRandomPos();
        person.SetTarget(GetRandomPos());
    }

    public ActorBase? GetActorByDateStamp(int stamp) => actorList.Find(person => person.data.dateStamp == stamp);
    public ActorData? GetActorDataByDateStamp(int stamp) => GetActorByDateStamp(stamp)?.data;

    /// <summary>Somebody moves in, or is sent away from the bunker.</summary>
    public void OnHiringOrFiringOnActorByRoom(ActorBase actor, bool isHiring)
    {
        // A home stamp of -1 means homeless; ReleaseFromWork sends anybody with a stamp below 1
        // away instead of home to rest.
        if (!isHiring)
        {
            (actor.data.belongDataStamp, actor.belongHouse) = (-1, null);
            actor.TransState(ActionState.leave);
            actorList.Remove(actor);
            Log("Firing " + actor.data.actorName);
            return;
        }
        (actor.data.belongDataStamp, actor.belongHouse) = (data.dateStamp, this);
        actor.LeaveLadder();
        actor.TransState(ActionState.idle);
        StrollHere(actor);
        if (!actorList.Contains(actor)) actorList.Add(actor);
    }

    /// <summary>Experience is shared by all.</summary>
    public virtual void AddAdminExp(float exp)
    {
        // The rate is a percentage: 30 points at a rate of 100 among three people give 10 each. An
        // empty room never reaches the division.
        foreach (var person in actorList) person.data.exp += exp * data.GetExpRate() * 0.01f / actorList.Count;
    }

    /// <summary>Only a few of those who rest walk about; they take turns.</summary>
    public virtual void ShowHideActor()
    {
        // In the first seconds every call goes through, so that the room fills quickly; afterwards
        // about three in ten do.
        if (Now > FirstSeconds && !Chance.Roll(0.3f)) return;
        var resting = actorList.Where(person => person.Exists() && person.HasTime).ToList();
        var shown = resting.Where(person => person.IsBodyShown).ToList();
        var hidden = resting.Where(person => !person.IsBodyShown).ToList();
        // Nobody is dragged out of bed, and whoever is still on the way would never arrive.
        var standing = shown.FindAll(person => !person.IsSeated && MathF.Abs(person.Position.Y - FloorHeight) < SameStorey);
        var isCrowded = shown.Count > showActorNum;
        // With a limit of 3 and three shown, a quarter of the calls change nothing, a quarter
        // bring out a fourth person, and half keep the number, sometimes sending one to a new
        // spot. The limit is thus a level to hover around; a crowded room hides one person at a
        // time.
        if (Chance.Roll(0.5f))
        {
            if (Chance.Roll(0.5f))
            {
                if (isCrowded && standing.Count > 0) Chance.Pick(standing).ShowOrHide(false);
                return;
            }
        }
        else if (isCrowded)
        {
            if (standing.Count > 0) Chance.Pick(standing).ShowOrHide(false);
            return;
        }
        else if (shown.Count == showActorNum)
        {
            if (Chance.Roll(0.5f) && standing.Count > 0) Chance.Pick(standing).SetTarget(GetRandomPos());
            return;
        }
        if (hidden.Count == 0) return;
        var next = Chance.Pick(hidden);
        next.ShowOrHide(true);
        next.SetTarget(GetRandomPos());
    }
}
