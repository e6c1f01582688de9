using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// Where a person goes, and how it climbs ladders.
public partial class ActorBase
{
    const float NotWorthAWalk = 1;
    const float StrollInterval = 10;

    public ActorPathAI? aiPath;
    public float maxSpeed = 2; // drawn at set-up; effects come back to it
    public bool inClimb, beTrapped;
    public ClimbNode? curClimbNode;
    public bool showLog; // writes down each goal

    Vector3 wantedPlace;
    Vector3? targetAfterClimb;
    float refTime = -100;

    /// <summary>In these states nobody uses a ladder by its own choice.</summary>
    static readonly HashSet<ActionState> KeepsToTheFloor =
    [
        goTalkWithPlayer, talkWithPlayer, goWaitForEvent, waitForEvent, waitForOrder, waitForItem, waitForCommand,
        askForHelp, carryTo, carryBack, ActionState.DoDestroy, doRepair, doBuilding, doRepairBattery, doUpgrade, DoDemolish, doPlant,
        reachRockEnter, doDestroyStone, goFindActor, doFindActor, goProtestForWage, doProtestForWage, doSomthingAsAsylum,
        doFindEActorInAsylum, doFindAndKillActorInAsylum, follow, dizzy, trapped, bited, climbForDestroyRock, stay, death,
    ];

    public float PathSpeed => aiPath?.maxSpeed ?? 0;

    public void SetMaxSpeed(float speed)
    {
        if (aiPath != null) aiPath.maxSpeed = speed;
    }

    /// <summary>
    /// Sends the person to a place, or next to it where somebody else stands. Small corrections aren't worth a walk, and
    /// in a trap nobody listens. Who is on a ladder sets out from its end.
    /// </summary>
    public virtual void SetTarget(Vector3 target)
    {
        if (aiPath == null) return;
        var goes = actionState is leave or escape or randomRun;
        // Whoever stood beside this place in a crowd still has to go there before they are gone.
        var isNew = !aiPath.HasDestination || Vector3.Distance(target, goes ? aiPath.Destination : wantedPlace) > NotWorthAWalk;
        if (showLog) Log($"{Name} SetTarget {target}   {isNew}  {Vector3.Distance(Position, target)}");
        if (isDead || beTrapped || !isNew) return;
        if (inClimb)
        {
            targetAfterClimb = target;
            return;
        }
        wantedPlace = target;
        if (goes) Crowd.Here.Forget(aiPath); // nobody stays at the end of the road
        aiPath.Destination = goes ? target : Crowd.Here.Take(aiPath, target);
        WalkOn();
    }

    /// <summary>To the very place that is kept for this person in a queue, and not beside it.</summary>
    public void QueueAt(Vector3 place)
    {
        if (aiPath == null || isDead || beTrapped || inClimb || aiPath.HasDestination && aiPath.Destination == place) return;
        wantedPlace = place;
        aiPath.Destination = Crowd.Here.Take(aiPath, place, isKept: true);
        WalkOn();
    }

    /// <summary>The path follower stands still until the next goal.</summary>
    public void StandStill()
    {
        if (aiPath != null) aiPath.Enabled = false;
    }

    /// <summary>On towards the last goal.</summary>
    public void WalkOn()
    {
        if (aiPath != null && !isDead && !inClimb) aiPath.Enabled = show;
    }

    /// <summary>Who fights steps by hand, straight towards its goal.</summary>
    protected void MoveAction(float speed)
    {
        if (aiPath is not { HasDestination: true }) return;
        var way = (aiPath.Destination - Position) with { Y = 0 };
        if (way.Length() > 0.2f) aiPath.Step(Vector3.Normalize(way) * MathF.Min(speed, 12));
    }

    /// <summary>At the end of a path, and twice a second as long as it stands there with its path follower on.</summary>
    public virtual void OnReached() { }

    /// <summary>No way leads to the goal. Whoever was leaving is gone, the others wait for a new goal at home or leave.</summary>
    public virtual void OnNoWay()
    {
        Log($"{Name} finds no way from {Position} to {wantedPlace} ({actionState})");
        if (actionState is leave or escape) DoDestroy();
        else if (belongHouse.Exists()) Position = belongHouse.GetRandomPos();
        else TransState(leave, true);
    }

    /// <summary>Strolls from room to room, a new one every ten to fifteen seconds.</summary>
    public void GoRandomMove()
    {
        if (Now - refTime <= StrollInterval || inClimb) return;
        refTime = Now + Chance.Range(0f, 5);
        var rooms = HomeFieldManager.Instance.GetActivedBuildingList();
        if (rooms.Count == 0) return;
        var index = Chance.Range(0, rooms.Count - 1);
        if (index == 0) index = Chance.Range(0, rooms.Count - 1);
        var room = curBuilding.Exists() && Chance.Value <= 0.3f ? curBuilding : rooms[index];
        SetTarget(room.GetWaitForItemPos());
    }

    /// <summary>Whether a ladder may carry this person. Who was being carried or cried for help doesn't flee over ladders.</summary>
    public bool NeedClimb() => actionState is leave or escape
        ? preAtate is not (askForHelp or carryTo)
        : !KeepsToTheFloor.Contains(actionState);

    public void OnBeginClimbNode(ClimbNode node)
    {
        StandStill();
        if (charController.Exists()) charController.Enabled = false;
        (curClimbNode, inClimb) = (node, true);
    }

    public void OnReachedEndNode()
    {
        LetGoOfLadder();
        if (actionState == rest)
            SetTarget(curBuilding.Exists() ? curBuilding.GetRandomPos() : new Vector3(Chance.Range(-4f, 4), Position.Y, 0));
    }

    /// <summary>Stops climbing and stands on the nearest floor.</summary>
    public void LeaveLadder()
    {
        if (!inClimb) return;
        Position = Stage.WalkMap.Clamp(Position);
        LetGoOfLadder();
    }

    void LetGoOfLadder()
    {
        (inClimb, curClimbNode) = (false, null);
        if (charController.Exists()) charController.Enabled = show;
        WalkOn();
        if (targetAfterClimb is { } target) SetTarget(target);
        targetAfterClimb = null;
        aiPath?.PlanNow(); // the old way led up this ladder
    }
}
