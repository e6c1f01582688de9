using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// The way out.
public partial class Client
{
    const float NoMoreWaiting = 60000;

    protected override void OnLeave()
    {
        if (!isDead)
        {
            eventWaitRefTime = Now + NoMoreWaiting;
            WalkOn();
            if (curBuilding.Exists()) curBuilding.RemoveWaitActor(this);
        }
        base.OnLeave();
    }

    /// <summary>Each second on the way out.</summary>
    void KeepLeaving()
    {
        if (isDead || inClimb || !Chance.Roll(0.3f)) return;
        WalkOn();
        SetTarget(HasLivedHere ? GetEscapePos() : GetLeavePos());
        if (isBad) SetMaxSpeed(5);
        else if (PathSpeed < 1 && showType != showType.hurt) SetMaxSpeed(Chance.Range(2f, 3));
    }

    /// <summary>Beyond the exit nobody can be seen any more.</summary>
    void PassExit(Vector3 exit)
    {
        if (Vector3.Distance(Position, exit) < 2 * AtExit) DoDestroy();
    }

    void KeepRunning()
    {
        if (!Chance.Roll(0.2f)) return;
        WalkOn();
        SetTarget(GetEscapePos());
    }

    void LookForLeader()
    {
        if (!leader.Exists()) TransState(escape);
    }

    /// <summary>Who came behind somebody that is dead or has run away has no business here any more.</summary>
    void GoWithoutLeader()
    {
        if (leader != null && (!leader.Exists() || leader.actionState == escape)) TransState(escape);
    }

    /// <summary>A group leaves together, its leader last.</summary>
    public IEnumerable<Wait> LeaveDelay()
    {
        yield return Seconds(0.5f);
        yield return Until(() => actionState != bited); // nobody gets away from under a night raider
        foreach (var follower in mCrew)
        {
            if (!follower.Exists()) continue;
            follower.SetMaxSpeed(PathSpeed + Chance.Range(-0.5f, 0.5f));
            follower.TransState(leave);
        }
        yield return Seconds(0.2f);
        TransState(leave);
    }

    /// <summary>Has been teased too often.</summary>
    void BeDrivenOff()
    {
        if (actionState == waitForEvent) OnResPonseEvent(Matter.Of(eventData).IsContent(this));
        TransState(leave);
        ShowMood(Mood.shocked);
        SetMaxSpeed(5.5f);
        GameInfo.Instance.AddOrSubPopularity(-1);
        Tell(Text(data.actorName) + Text("被驱离！ 声望-1"));
    }
}
