/*
 * Moves a worker along the rocket or the steam pipes by shifting its object directly while it
 * repairs. OnDoRepairBuilding chooses the job and starts its coroutine. The rocket's ends with its
 * part repaired; the pipes' goes from section to section until none follows, then by way of the
 * power station, if there is one, home or away.
 */
using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// Repairs where nobody can stand: along the steam pipes and on the rocket. Workers climb there without the path follower.
public partial class Client
{
    const float PipesTurnAt = -12.5f; // left of it they are climbed from above

    internal void OnDoRepairBuilding()
    {
        // The order decides: as long as curBuilding exists, a rocket part or pipe that is also set
        // is passed over.
        if (curBuilding.Exists()) BeginWork(CrewJobs.Repair);
        else if (rocketPart.Exists()) Run(OnDoRepairRocketAction());
        else if (steamGround.Exists()) Run(OnDoRepairStaemPipesAction());
        else GoHomeWithTeam();
    }

    IEnumerable<Wait> OnDoRepairRocketAction()
    {
        StandStill();
        while (!isDead && rocketPart.Exists() && !rocketPart.IsRePaired())
        {
            if (Chance.Roll(0.1f)) ShowMood(Mood.cool);
            mAnimator?.Play("attackAdmin");
            Object.Rotation = Quaternion.Identity;
            yield return Seconds(0.3f);
            if (!rocketPart.Exists()) break; // called away in the middle of a blow
            Sparks();
            rocketPart.OnReapairRockpart(rePairedPartIndex);
            Object.MoveToWorld(rocketPart.GetRepairPos(rePairedPartIndex), 0.5f);
            yield return Seconds(0.5f);
        }
        // Gives up the place on the rocket, also when the part is gone; it has to stay valid until
        // the loop is over.
        rePairedPartIndex = -1;
        if (actionState == doRepair) TransState(stay);
    }

    IEnumerable<Wait> OnDoRepairStaemPipesAction()
    {
        StandStill();
        var fromBelow = true;
        yield return ClimbTo(EndOf(steamGround!, atTop: false), 1);
        while (steamGround.Exists() && !isDead)
        {
            while (!steamGround.IsRepairIsOver())
            {
                if (Chance.Roll(0.7f)) mAnimator?.Play("attackAdmin");
                Object.Rotation = Quaternion.Identity;
                yield return Seconds(0.3f);
                Sparks();
                steamGround.OnRepairSteam();
                yield return Seconds(0.5f);
                yield return ClimbTo(steamGround.GetPipePos(fromBelow), Chance.Range(0.5f, 1));
            }
            // The last section leads on to the power station.
            if (steamGround.GetNextSteamGround() is not { } next || !next.Exists()) break;
            // Leaves by the end opposite to the one it came in by: entered from below, a section
            // is left at its top.
            yield return ClimbTo(EndOf(steamGround, fromBelow), 1);
            // Changed after leaving the old section and before choosing the end of the next. A
            // next one at -13 is thus entered at its top and left at its bottom, and so are those
            // after it.
            if (next.Position.X < PipesTurnAt) fromBelow = false;
            var to = EndOf(next, atTop: !fromBelow);
            var hops = Chance.Range(5, 6);
            // Equal hops of half a second: 10 units in 5 hops make 2 units each and take 2.5
            // seconds.
            var step = (to - Position) / hops;
            for (var i = 0; i < hops; i++)
            {
                yield return ClimbTo(Position + step, 0.5f);
                Sparks();
            }
            steamGround = next;
        }
        if (HomeFieldManager.Instance.powerStation is { } station)
        {
            yield return ClimbTo(station.GetRandomPos(), 2);
            SetTarget(station.GetRandomPos());
            yield return Seconds(1);
        }
        if (belongHouse.Exists()) GoHomeWithTeam();
        else TransState(leave);
    }

    /// <summary>
    /// The move starts at once; the caller has to yield the returned wait, or its next step begins
    /// before the worker has arrived.
    /// </summary>
    Wait ClimbTo(Vector3 place, float seconds)
    {
        Object.MoveToWorld(place, seconds);
        return Seconds(seconds);
    }

    Vector3 EndOf(SteamPipeGround pipe, bool atTop)
    {
        // A pipe without that end marked is climbed at its own position.
        var end = (atTop ? pipe.upT : pipe.downT)?.WorldPosition ?? pipe.Position;
        return end + new Vector3(Chance.Range(-2f, 2), Chance.Range(-1f, 1), -1);
    }

    void Sparks() => MyTool.SetVFX(Object, VFX.fx_repaireBuilding, Position + Object.Forward + 0.8f * Vector3.UnitY, false, 2);
}
