/*
 * Runs the common course of a crew job for one person, while a CrewJob row supplies the
 * differences. GoToWork sets the target, ReachWork checks the place on arrival and enters the
 * working state, and BeginWork starts the Work routine, which strikes until IsOver answers yes and
 * then calls Finish. From goBackAndRest, ReachHome leads to idle, where BeReady sends the person
 * back if the team still has work. The site may vanish between two steps, so its place is asked
 * for again along the way.
 */
using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// Members of a crew go to their site, strike blow after blow until it is done, and go home.
public partial class Client
{
    const float OnSite = 3, AtHome = 5;

    public int rePairedPartIndex = -1;
    public SteamPipeGround? steamGround;

    /// <summary>
    /// Set anew by each BeginWork. WorkedFor measures from it, which lets RepairTurret give up
    /// after a time.
    /// </summary>
    float workBegan;

    internal float WorkedFor => Now - workBegan;
    internal int Dice(int from, int to) => Chance.Range(from, to);
    /// <summary>
    /// Null means that the building is gone, and Work takes that as the end of the job.
    /// </summary>
    internal Vector3? WorkSpot() => curBuilding.Exists() ? curBuilding.GetCheckRandomPos() : null;

    internal void GoToWork(CrewJob job)
    {
        SetShowByState(job.Go);
        // Without a place, a repair of steam pipes leads to the power station. A rocket part
        // leaves the target as it is, and whoever has none of these goes home.
        if (job.Place(this) is { } place) SetTarget(place);
        else if (job == CrewJobs.Repair && steamGround.Exists() && HomeFieldManager.Instance.powerStation is { } station)
            SetTarget(station.GetRandomPos());
        else if (!rocketPart.Exists()) GoHomeWithTeam();
    }

    internal void ReachWork(CrewJob job)
    {
        if (job == CrewJobs.Construct && curBuilding is { data.hasBuilded: true }) GoHomeWithTeam();
        else if (job.Place(this) is { } place)
        {
            // Whoever arrives at the wrong height or too far off gets a new target and is checked
            // again on the next arrival.
            if (IsOnSite() && job.IsThere(this)) TransState(job.Do);
            else SetTarget(place);
        }
        else if (job == CrewJobs.Repair && (steamGround.Exists() || rocketPart.Exists())) TransState(doRepair);
        else GoHomeWithTeam();
    }

    bool IsOnSite()
    {
        // Only height is compared, so nobody begins from another floor. Without cave and building
        // the person's own position is the measure and the answer is yes, which leaves the
        // decision to IsThere.
        var site = curCave.Exists() && actionState == goDemolish ? curCave.Position : curBuilding?.Position ?? Position;
        return MathF.Abs(Position.Y - site.Y) < OnSite;
    }

    /// <summary>
    /// Only the distance along X counts, and a missing site is never near.
    /// </summary>
    internal bool IsNear(Script? site, float within) => site.Exists() && MathF.Abs(Position.X - site.Position.X) < within;

    internal void BeginWork(CrewJob job)
    {
        workBegan = Now;
        LeaveLadder();
        Run(Work(job));
    }

    /// <summary>Each pass is one blow and a step to the next place.</summary>
    IEnumerable<Wait> Work(CrewJob job)
    {
        // A stubborn job ignores a change of state, so this loop ends only with death, a vanished
        // site or IsOver.
        while (!isDead && (job.IsStubborn || actionState == job.Do))
        {
            if (job.Place(this) is not { } place)
            {
                // A stubborn worker who has meanwhile been given another state is left in it.
                if (actionState == job.Do) GoHomeWithTeam(); // the site is gone
                yield break;
            }
            if (!job.IsThere(this))
            {
                SetTarget(place);
                yield return Seconds(1);
                continue;
            }
            if (job.IsOver(this))
            {
                BeProud(job);
                job.Finish(this);
                yield break;
            }
            Remark(job);
            mAnimator?.Play(job.Blow);
            HopAtWork(job.Hop);
            yield return Seconds(0.4f);
            // The site can vanish during the 0.4 seconds, and job.Work relies on it. The next pass
            // then finds no place and ends the routine.
            if (job.Place(this) == null) continue;
            MyTool.SetVFX(Object, job.Effect, Position + 0.8f * Object.Forward + 0.8f * Vector3.UnitY, false, 2);
            if (!GameInfo.BunkerRests) job.Work(this);
            yield return Seconds(job.Pause);
            SetTarget(place);
            // The lower bound turns a rest of (0, 0) into 0.1 seconds. With the default values a
            // pass takes 0.4 + 1 + 0.5 to 2, so 1.9 to 3.4 seconds.
            yield return Seconds(MathF.Max(0.1f, Chance.Range(job.Rest.Least, job.Rest.Most)));
        }
    }

    void Remark(CrewJob job)
    {
        // A remark needs its roll and a quiet spot. Failing either, the mood gets a fifth of its
        // likelihood: 0.5 becomes 0.1.
        if (Chance.Roll(job.Remark.Likelihood) && BubbleLayer.Here.IsQuietAround(Position)) Say(job.Remark.Text);
        else if (Chance.Roll(0.2f * job.Pride.Likelihood)) ShowMood(job.Pride.Mood);
    }

    void BeProud(CrewJob job)
    {
        // The Finish delegate serves as the mark of Wreck, whose people run off with their loot
        // and do not cheer.
        if (job.Finish == CrewJobs.Wreck.Finish) return;
        mAnimator?.Play("cheer");
        if (Chance.Roll(0.1f)) ShowMood(Mood.happy);
    }

    /// <summary>A little jump with the blow; the feet keep their place.</summary>
    void HopAtWork(float height)
    {
        if (!mAnimator.Exists()) return;
        mAnimator.Object.MoveTo(new Vector3(0, Chance.Range(0, height), 0), 0.3f);
        mAnimator.Object.MoveTo(Vector3.Zero, 0.3f).After(0.4f);
    }

    /// <summary>The whole crew goes home; whoever belongs to none goes alone.</summary>
    internal void GoHomeWithTeam()
    {
        if (team != null) ProjectTeamManager.Instance.GoBackHouse(team);
        TransState(goBackAndRest);
    }

    internal void EscapeWithLoot()
    {
        FillBuildingPart();
        // Read before the state changes, so that the doubling builds on the speed from before the
        // escape.
        var speed = PathSpeed;
        TransState(escape);
        if (Chance.Roll(0.1f)) Say("呵呵，发财了！！！！");
        SetMaxSpeed(2 * speed);
    }

    internal void FinishRepair()
    {
        GoHomeWithTeam();
        SetMaxSpeed(5);
        rePairedPartIndex = -1;
    }

    /// <summary>Nobody goes home with empty hands.</summary>
    internal void FinishDemolition()
    {
        // Asked for before the building goes, because that sends the crew home. Somebody without a
        // team counts as a crew of one.
        var crew = team?.GetTeamActor() ?? [this];
        curBuilding!.BuildingBeDemolish(); // sends them home
        foreach (var member in crew) member.FillBuildingPart();
    }

    internal void FinishConstruction()
    {
        // Each member gets here from a routine of his own, and the check keeps a building that is
        // already complete from being finished again.
        if (!curBuilding!.data.hasBuilded) curBuilding.FinishBuilding();
        SayGoodbye();
        GoHomeWithTeam();
    }

    internal void FinishUpgrade()
    {
        SayGoodbye();
        GoHomeWithTeam();
    }

    void SayGoodbye()
    {
        if (Chance.Roll(0.05f)) Say("有需求记得呼叫我们哦！");
    }

    internal void FinishTurret()
    {
        if (team != null) GameInfo.Instance.battery?.FinishRepair(team);
        GoHomeWithTeam();
    }

    /// <summary>
    /// Sends only this person home and not the team, which may already have other work.
    /// </summary>
    internal void FinishGas()
    {
        FillBag(-1);
        // Whoever comes late finds the air clean, and perhaps the crew at its next work already.
        if (team != null && team.workBuilding == curBuilding) curBuilding!.FinishCleanWaste(team);
        TransState(goBackAndRest);
    }

    internal void ReachHome()
    {
        if (!belongHouse.Exists()) return;
        // Either test is enough: somebody 5.5 to the side on the same floor is more than 5 away,
        // but still inside.
        if (Vector3.Distance(Position, belongHouse.Position) > AtHome && !IsInside(belongHouse))
        {
            SetTarget(belongHouse.GetRandomPos());
            return;
        }
        TransState(idle);
        SetShowByState(idle);
        CleanBag();
        if (team != null) team.state = idle;
    }

    bool IsInside(Building room) =>
        MathF.Abs(Position.Y - room.Position.Y) < 1.5f && MathF.Abs(Position.X - room.Position.X) < 6;

    /// <summary>Each second at home: a stroll, or back to work that waits for the crew.</summary>
    internal void BeReady()
    {
        if (belongHouse.Exists()) SpendFreeTime(belongHouse);
        if (team is not { InWork: true, workBuilding: { } site } || !site.Exists()) return;
        // The person's own building is kept while it exists; the team's site only fills a gap.
        if (!curBuilding.Exists()) curBuilding = site;
        TransState(team.state);
    }

    public override void SetShowByState(ActionState state)
    {
        // ToolFor knows the states of setting out. For a working state it answers null, and the
        // tool already in hand stays there.
        if (CrewJobs.ToolFor(state) is { } tool) Hold(tool);
        else if (state is idle or randomMove or goBackAndRest) Hold("");
        base.SetShowByState(state);
    }
}
