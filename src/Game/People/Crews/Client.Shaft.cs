/*
 * Guides a worker through the shaft, from the way to the boulder to sorting its pieces. CrewJobs
 * ties the states to these methods: the routines for breaking and sorting run while actionState
 * keeps their state. The climb and the fall come as interruptions, which clear the stone, stop the
 * running routines and start one of their own. The climb ends by entering doGetLittleStone, which
 * starts the sorting.
 */
using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// Crews in the rocket shaft: they wait for the lift, break their boulder, climb down over the others and sort the pieces.
public partial class Client
{
    const float ClimbStep = .8f, BelowReach = 7, ShaftIsDeep = 7;

    public StoneInRockCave? stone; // what it is breaking

    bool isFalling;

    static RocketManager Ember => RocketManager.Instance;

    internal void OnGoDestoyStone()
    {
        Hold("pick");
        SetTarget(Ember.GetEnterRandomPos());
    }

    internal void CallForLift()
    {
        if (team != null && Chance.Roll(0.1f)) Say("吊车吊车！"); // guests walk past it
    }

    /// <summary>
    /// Ends when the state changes or the boulder is gone, and chooses no next state itself.
    /// </summary>
    internal IEnumerable<Wait> OnDoDestroyStoneAction()
    {
        StandStill();
        Hold("pick");
        yield return Seconds(0.5f);
        while (actionState == doDestroyStone && stone.Exists())
        {
            if (Chance.Roll(0.6f)) stone.DorpedOnLittleStone();
            // With the worker's own Z in the target he turns along X and does not look into the
            // depth.
            Face(stone.Position with { Z = Position.Z });
            mAnimator?.Play("attackAdmin");
            Object.MoveToWorld(stone.GetFooting(PlaceInTeam), 0.3f);
            if (Chance.Roll(0.5f)) MyTool.SetVFX(null, VFX.fx_hitStone, Position + new Vector3(0, 1, -.5f));
            yield return Seconds(Chance.Range(0.7f, 1.2f));
        }
    }

    /// <summary>
    /// IndexOf gives -1 for somebody the team does not list, and no team gives 0. Both end as place
    /// 0, so GetFooting gets no negative number.
    /// </summary>
    int PlaceInTeam => Math.Max(0, team?.actorDateStampList.IndexOf(data.dateStamp) ?? 0);

    /// <summary>The boulder is about to burst: everybody steps over to one further down, and then climbs to the floor.</summary>
    public void GoAroundStoneOrPlane(Vector3 stonePos)
    {
        // The old routines have to stop before Run starts the climb, or StopRoutines would end the
        // climb as well.
        stone = null;
        StopRoutines();
        TransState(climbForDestroyRock, true);
        Run(GoRockBelowAction(stonePos));
    }

    /// <summary>Boulders on which one can step down from here.</summary>
    static List<StoneInRockCave> GetAroundBelowRockList(Vector3 from) =>
        [.. Ember.stoneManager.Left.Where(other => other.Place.Y < from.Y - 1 && Vector3.Distance(other.Place, from) < BelowReach)];

    /// <summary>From boulder to boulder, and where there is none, down a rope.</summary>
    List<Vector3> WayToFloor()
    {
        // A boulder adds a step, while the rope only lowers the point by 2 and adds none, so a gap
        // is crossed in one move. From 5 above the floor with no boulder near, the point sinks to
        // 3, 1 and -1, and the way holds just the last point, on the floor.
        List<Vector3> way = [];
        var at = Position;
        while (at.Y > Shaft.Floor)
        {
            if (GetAroundBelowRockList(at) is { Count: > 0 } below) way.Add(at = Chance.Pick(below).GetRandomPos());
            else at.Y -= 2;
        }
        way.Add(new Vector3(at.X, Shaft.Floor, Shaft.BeforeRock));
        return way;
    }

    IEnumerable<Wait> GoRockBelowAction(Vector3 boulder)
    {
        // The worker's own surroundings come first, then those of the bursting boulder. With
        // nothing near either, he stays where he is for these two seconds.
        var below = GetAroundBelowRockList(Position) is { Count: > 0 } near ? near : GetAroundBelowRockList(boulder);
        if (below.Count > 0) Object.MoveToWorld(Chance.Pick(below).GetRandomPos(), 1);
        yield return Seconds(2);
        // The way is worked out only now, after the first step, so it starts from the new
        // Position.
        foreach (var step in WayToFloor())
        {
            // The pace is 12 units a second, but a step takes at least 0.7 * 0.8 = 0.56 seconds:
            // 24 units take 2 seconds, 3 units take 0.56 and not 0.25.
            var seconds = MathF.Max(0.7f * ClimbStep, Vector3.Distance(Position, step) / 12);
            Object.MoveToWorld(step, seconds);
            yield return Seconds(seconds);
            if (Chance.Roll(0.5f)) MyTool.SetVFX(null, VFX.fx_climbDirty, Position + Vector3.UnitY);
            yield return Seconds(0.3f * ClimbStep);
        }
        TransState(doGetLittleStone);
    }

    /// <summary>Somebody else's charge has caught this worker.</summary>
    public void BeBombedAroundStone()
    {
        Notices.ShowLine(Text("采石队有人员伤亡"));
        (stone, isFalling) = (null, true);
        StopRoutines();
        TransState(death, true);
        Run(FallToFloor());
    }

    IEnumerable<Wait> FallToFloor()
    {
        const float gravity = 14;
        // Speed grows by 14 a second, after each frame's move. The clamp puts the last frame
        // exactly on the floor, which ends the loop; somebody already there gets only the effect.
        for (var speed = 0f; Position.Y > Shaft.Floor; speed += gravity * Delta)
        {
            Position = Position with { Y = MathF.Max(Shaft.Floor, Position.Y - speed * Delta) };
            yield return NextFrame;
        }
        MyTool.SetVFX(null, VFX.fx_hitStone, Position);
    }

    internal IEnumerable<Wait> OnDoGetLittleStoneAction()
    {
        Hold("held.chanzi");
        while (actionState == doGetLittleStone)
        {
            // The second roll happens only when the first fails, so about one pass in four fills
            // the bag.
            if (Chance.Roll(0.5f)) ShowMood(Mood.cool);
            else if (Chance.Roll(0.5f)) FillBag(Ids.littleStoneId);
            mAnimator?.Play("attackAdmin");
            SetTarget(Ember.GetBelowRandomPos());
            yield return Seconds(Chance.Range(1.5f, 3));
        }
    }
}
