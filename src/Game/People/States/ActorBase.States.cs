using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// What a person does just now, and what all kinds of people do alike.
public partial class ActorBase
{
    protected const float AtExit = 3.5f;
    const float BiteLasts = 10;

    float bitedRefTime;
    Routine? goLeaveAfBited;

    /// <summary>What everybody does who has nothing else in mind.</summary>
    public static readonly Conduct Basics = new Conduct<ActorBase>()
        .In(idle, person => person.OnIdle())
        .In(goTalkWithPlayer, person => person.OnGoTalkWithPlayer())
        .In(goBackAndRest, person => person.OnGoHomeAndRest())
        .In(leave, person => person.OnLeave())
        .In(fight, person => person.OnFight())
        .In(askForHelp, person => person.OnAskHelp())
        .In(goFindActor, person => person.OnGoFindActor())
        .In(follow, person => person.OnFollow())
        .In(escape, person => person.OnEscape())
        .In(trapped, person => person.OnTrapped())
        .In(bited, person => person.OnBited())
        .In(death, person => person.OnDeath());

    /// <summary>The conduct of this kind of person.</summary>
    protected virtual Conduct Manners => Basics;

    /// <summary>
    /// The one way to change what a person does. Nobody begins anew what it does already, and whoever was bitten does
    /// nothing else, unless forced.
    /// </summary>
    public virtual void TransState(ActionState state, bool force = false)
    {
        if (isDead && !(actionState == death && state == leave)) return;
        if (!force && (actionState == bited || actionState == state)) return;
        if (actionState is waitForEvent or waitForOrder && state != inVariation && curBuilding.Exists())
            curBuilding.RemoveWaitActor(this);
        actionState = preAtate = state;
        Manners.Enter(this, state);
    }

    public virtual bool InWork() => actionState is not (idle or goBackAndRest or rest);

    protected virtual void OnIdle() => StandStill();

    protected virtual void OnGoTalkWithPlayer()
    {
        if (GameInfo.Instance.battery is { } turret) SetTarget(turret.GetRandomPos());
    }

    protected virtual void OnGoHomeAndRest()
    {
        if (team is { workBuildingDataStamp: > 0 }) team.workBuildingDataStamp = 0;
        curBuilding = null;
        if (!belongHouse.Exists())
        {
            data.belongDataStamp = -1;
            AdminstorManager.Instance.OnSubActor(this);
            return;
        }
        SetTarget(belongHouse.GetRandomPos());
        SetMaxSpeed(Chance.Range(4f, 6));
    }

    /// <summary>Refugees stay with their leader instead of leaving alone.</summary>
    bool IsRefugeeFollower => leader.Exists() && refugeesType >= 1;

    bool StaysWithLeader()
    {
        if (!IsRefugeeFollower) return false;
        if (leader!.actionState == doSomthingAsAsylum) TransState(goAsylumPos);
        return true;
    }

    protected virtual void OnLeave()
    {
        if (isDead)
        {
            TakeOffDuty();
            return;
        }
        if (StaysWithLeader()) return;
        if (!show) ShowOrHide(true); // whoever is hidden doesn't walk
        if (HasLivedHere)
        {
            SetTarget(GetEscapePos());
            if (mBuilding.Exists()) mBuilding.LeaveAdmin(this);
        }
        else if (Vector3.Distance(Position, GetLeavePos()) < AtExit) DoDestroy();
        else SetTarget(GetLeavePos());
        if (this is Administrator && mBuilding.Exists()) mBuilding.OnAddOrSubAdminForFactory(this, false);
    }

    void TakeOffDuty()
    {
        if (curBuilding.Exists()) curBuilding.RemoveWaitActor(this);
        if (mBuilding.Exists()) mBuilding.LeaveAdmin(this);
        team?.actorDateStampList.Remove(data.dateStamp);
        team = null;
    }

    protected virtual void OnEscape()
    {
        if (StaysWithLeader()) return;
        if (!show && !isDead) ShowOrHide(true);
        SetMaxSpeed(4);
        SetTarget(GetEscapePos());
        if (curBuilding.Exists()) curBuilding.RemoveWaitActor(this);
    }

    /// <summary>Where visitors leave; nobody walks towards an attack.</summary>
    protected Vector3 GetLeavePos() => ExitAt(HomeBattle.IsOn ? 0 : 1);

    /// <summary>Where those leave who run, and those who lived here.</summary>
    protected Vector3 GetEscapePos() => ExitAt(0);

    /// <summary>Where there are no gates, people just walk away.</summary>
    Vector3 ExitAt(int index) => HomeFieldManager.InstanceOrNull?.enterOrleaveArea.ElementAtOrDefault(index) is { } exit
        ? exit.WorldPosition
        : Position + new Vector3(2 * AtExit, 0, 0);

    protected virtual void OnAskHelp() => ShowMood("helpMe", Mood.none);

    protected virtual void OnFight() { }

    protected virtual void OnGoFindActor() => WalkOn();

    protected virtual void OnTrapped() => StandStill();

    protected virtual void OnBited()
    {
        goLeaveAfBited?.Stop();
        goLeaveAfBited = Run(GoLeaveAfBited());
    }

    IEnumerable<Wait> GoLeaveAfBited()
    {
        bitedRefTime = Now;
        while (actionState == bited && (Now - bitedRefTime <= BiteLasts || MonsterIsNear())) yield return NextFrame;
        if (actionState == bited) TransState(leave, true);
    }

    bool MonsterIsNear() => HomeBattle.InstanceOrNull?.baseMonsList
        .Exists(monster => monster.Exists() && Vector3.Distance(monster.Position, Position) < 2) == true;

    protected virtual void OnFollow() => Run(FollowAction());

    IEnumerable<Wait> FollowAction()
    {
        yield return Seconds(Chance.Range(0, 0.5f));
        while (actionState == follow)
        {
            if (leader.Exists()) FollowLeader(leader);
            yield return Seconds(Chance.Range(1f, 3));
        }
    }

    void FollowLeader(ActorBase leader)
    {
        if (leader.actionState != waitForEvent)
        {
            SetTarget(leader.Position + Vector3.UnitX * Chance.Range(-4f, 4));
            SetMaxSpeed(leader.PathSpeed + 1);
            return;
        }
        var place = leader.Position + Vector3.UnitX * Chance.Range(-3f, 1);
        var isNear = Vector3.Distance(Position, leader.Position) < 2;
        // Who is there goes on to the place that is free for him, and strolls to another one now and then.
        if (!isNear || Chance.Value > 0.7f) SetTarget(place);
        SetMaxSpeed(isNear ? 1.2f : Chance.Range(5f, 7));
    }

    /// <summary>The dead neither walk nor work, and nobody counts on them any more.</summary>
    protected virtual void OnDeath()
    {
        (isDead, data.curHp) = (true, 0);
        StandStill();
        if (inClimb) Position = Stage.WalkMap.Clamp(Position);
        (inClimb, curClimbNode) = (false, null);
        if (charController.Exists()) charController.Enabled = false;
        if (mCollider.Exists()) mCollider.Enabled = false;
        mAnimator?.Die();
        AdminstorManager.InstanceOrNull?.OnSubActor(this);
    }
}
