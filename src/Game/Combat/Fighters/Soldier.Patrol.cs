/*
 * Leads a patrol from room to room. Whoever has no leader picks curBuilding in DoPatrol, and
 * CallCrew sends the mates after it; on arrival StandWatch holds them there for a while, then
 * calls DoPatrol again. Followers turn back early in DoPatrol and only KeepNear when they arrive.
 * inFindIllActor suspends the round, and a battle at home sends arrivals to the research centre
 * instead.
 */
using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

// Rounds through the bunker behind a leader, from room to room, and a look round in each.
public partial class Soldier
{
    const float FarFromLeader = 5;

    public bool inIdle; // the leader stands watch

    Routine? watch, orders;

    void WearArmband(bool isOn)
    {
        // With a jet pack the back of the figure is left as it is, both on and off.
        if (mAnimator.Exists() && !Flies) mAnimator.figure.back = isOn ? "armband" : "";
    }

    /// <summary>The leader chooses the next room; the others come after.</summary>
    public virtual void DoPatrol()
    {
        animalContralBySpeed = true;
        WearArmband(true);
        if (leader.Exists() || inFindIllActor) return;
        // On its way to a room it mostly keeps to it; one call in five chooses anew.
        if (curBuilding.Exists() && !inIdle && aiPath is { HasDestination: true, IsAtEnd: false } && Chance.Roll(0.8f)) return;
        var home = HomeFieldManager.Instance;
        var rooms = home.GetActivedBuildingList().FindAll(room => room != curBuilding && !(room is Battery && HomeBattle.IsOn));
        if (rooms.Count == 0) rooms = home.GetAllBuilding();
        if (rooms.Count == 0) return;
        curBuilding = Chance.Pick(rooms);
        SetMaxSpeed(Chance.Range(3, 5));
        SetTarget(curBuilding.GetRandomPos() with { X = curBuilding.Position.X });
        orders?.Stop();
        orders = Run(CallCrew());
    }

    IEnumerable<Wait> CallCrew()
    {
        yield return Seconds(0.1f);
        // The copy lets the crew change during the waits without breaking the loop. For the same
        // reason mate and room are checked again at each turn.
        foreach (var mate in mCrew.OfType<Soldier>().ToList())
        {
            if (!mate.Lives() || mate.inFindIllActor || !curBuilding.Exists()) continue;
            mate.curBuilding = curBuilding;
            mate.SetMaxSpeed(PathSpeed);
            mate.SetTarget(curBuilding.GetRandomPos());
            yield return NextFrame;
        }
    }

    public void OnReachBuildingOnpatral()
    {
        if (inFindIllActor) return;
        if (HomeBattle.IsOn)
        {
            if (GameInfo.Instance.researchCenter is { } centre) SetTarget(centre.GetRandomPos());
        }
        else if (leader.Exists()) KeepNear(leader);
        else if (!inIdle)
        {
            watch?.Stop();
            watch = Run(StandWatch());
        }
    }

    void KeepNear(ActorBase ahead)
    {
        var isOnOtherFloor = MathF.Abs(ahead.Position.Y - Position.Y) > 2;
        // While the leader is on a ladder his floor isn't settled yet, so the follower waits. On
        // the same floor it moves only when more than 5 away.
        if (isOnOtherFloor && ahead.inClimb) return;
        if (isOnOtherFloor || Vector3.Distance(ahead.Position, Position) > FarFromLeader)
            SetTarget(ahead.Position + Vector3.UnitX * (isOnOtherFloor ? Chance.Range(-3f, 3) : Chance.Range(-5f, 5)));
    }

    IEnumerable<Wait> StandWatch()
    {
        inIdle = true;
        Say(Chance.Roll(0.5f) ? "好好看看" : "似乎没有状况");
        // Three mates make 1.9 seconds, 6.9 in a room unbuilt or without power. Time is checked
        // between waits of a second, so 1.9 gives two turns.
        var lasts = 1 + 0.3f * mCrew.Count;
        if (curBuilding.Exists())
        {
            SetTarget(curBuilding.GetRandomPos());
            if (!curBuilding.data.hasBuilded || !curBuilding.turnOnPower) lasts += 5;
        }
        for (var began = Now; Now - began <= lasts && actionState == patrol && !inFindIllActor;)
        {
            yield return Seconds(1);
            foreach (var mate in mCrew)
            {
                if (!mate.Exists() || mate is Soldier { inFindIllActor: true }) continue;
                if (Chance.Roll(0.1f)) mate.ShowMood(Mood.patrol);
                if (curBuilding.Exists() && Chance.Roll(0.3f)) mate.SetTarget(curBuilding.GetRandomPos());
            }
        }
        inIdle = false;
        if (actionState != patrol || inFindIllActor) yield break;
        if (Chance.Roll(0.3f)) Say("继续巡逻");
        // Its last stroll may still be under way; without a room DoPatrol can't take that for a
        // journey to be continued.
        curBuilding = null;
        DoPatrol();
    }
}
