namespace Lamplight.Game.Rocket;

/// <summary>
/// One crew's errand into the shaft: to the ledge with its tools, down with the lift, to work, and home again. When the crew
/// is called away, dismissed or dies, or no lift comes, the errand ends, and what was paid for work that isn't done comes back.
/// </summary>
public abstract class ShaftJob : Script
{
    const float LongestWay = 60, Patience = 120; // seconds on the way, and for a lift
    const float Step = .5f;

    public ProjectTeamData crew = null!;

    /// <summary>Who is still with it. The lift knows the crew by this very list.</summary>
    protected readonly List<Client> members = [];

    protected static RocketManager Ember => RocketManager.Instance;
    protected static RockSlider Lift => Ember.rockSlider;

    protected abstract int Mission { get; }
    protected abstract ActionState Work { get; }

    public abstract Price Price { get; }

    /// <summary>Not done yet: until then it is saved, and the price can come back.</summary>
    public bool IsOwed { get; protected set; } = true;

    /// <summary>From the ledge, or from the work itself if the crew was there already, until everybody is on the ledge again.</summary>
    protected abstract IEnumerable<Wait> Story(bool isThere);

    /// <summary>Sends a crew. One that was there when the game was saved goes on where it was.</summary>
    public static void Begin(ShaftJob job, ProjectTeamData crew, bool isThere)
    {
        job.crew = crew;
        job.members.AddRange(crew.GetTeamClint());
        ProjectTeamManager.Instance.SendcrewTeamToRocketArea(crew, job.Mission);
        new SceneObject(job.GetType().Name, Ember.Object).Add(job);
        job.Run(job.FromFirstToLast(isThere));
    }

    IEnumerable<Wait> FromFirstToLast(bool isThere)
    {
        yield return ToEnd(Story(isThere));
        End();
    }

    protected override void Update()
    {
        foreach (var member in members.Where(HasLeft).ToArray())
        {
            members.Remove(member);
            BringToLedge(member);
        }
        if (members.Count > 0 && crew.misType == Mission) return;
        PayBack("shaft_crew_gone");
        End();
    }

    bool HasLeft(Client member) => !member.Lives() || !crew.actorDateStampList.Contains(member.data.dateStamp);

    /// <summary>No stairs lead out of the shaft. Whoever is called away down there is not forgotten.</summary>
    static void BringToLedge(Client member)
    {
        member.rocketPart = null; // or the next repair, wherever it is, would lead back there
        if (member.Exists()) TakeOffLamp(member);
        if (!member.Lives() || !Ember.IsInShaft(member)) return;
        member.Object.StopTweens(); // of the step to its next blow
        member.Position = Ember.GetEnterRandomPos();
        member.aiPath?.PlanNow(); // the old way began down there
    }

    /// <summary>It is always dark down there.</summary>
    void PutOnLamp(Client member)
    {
        TakeOffLamp(member);
        member.Hold("wear.headLamp", onBack: true);
        Stage.Resources.Make("Prefabs/Scence/HeadLamp", member.Object);
    }

    static void TakeOffLamp(Client member)
    {
        if (member.Object.Find("HeadLamp") is not { } light) return;
        light.Destroy();
        member.Hold("", onBack: true);
    }

    /// <summary>The work can't be done any more.</summary>
    internal void PayBack(string why)
    {
        if (!IsOwed) return;
        IsOwed = false;
        Price.GiveBack();
        InfoTipManager.Tell(Text(why) + (Price.Parts.Count > 0 ? Text("shaft_money_back") : ""), infoTipType.warning);
    }

    void End()
    {
        Lift.Release(members);
        OnEnd();
        members.ForEach(BringToLedge);
        if (crew.misType == Mission) ProjectTeamManager.Instance.GoBackHouse(crew);
        Object.Destroy();
    }

    protected abstract void OnEnd();

    /// <summary>Down to a place, once everybody stands on the ledge and the lift has time.</summary>
    protected IEnumerable<Wait> RideDown(Func<Vector3> place)
    {
        yield return UntilAll(ActionState.reachRockEnter);
        foreach (var member in members.Where(member => member.actionState != ActionState.reachRockEnter))
        {
            ProjectTeamManager.PlaceAt(member, Ember.GetEnterRandomPos(), Ember.GetEnterRandomPos());
            member.TransState(ActionState.reachRockEnter, true);
        }
        members.ForEach(PutOnLamp);
        var latest = Now + Patience;
        yield return Until(() => Now > latest || Lift.GoToEnter(members));
        if (!Lift.Serves(members))
        {
            PayBack("shaft_no_lift");
            End();
            yield return Until(() => false);
        }
        yield return Until(() => Lift.Waits(members));
        yield return ToEnd(Board());
        Lift.GoToPos(place());
        yield return Until(() => Lift.Waits(members));
    }

    /// <summary>Everybody has come this far, or somebody has been held up for too long.</summary>
    protected Wait UntilAll(ActionState state)
    {
        var latest = Now + LongestWay;
        return Until(() => Now > latest || members.TrueForAll(member => member.actionState == state));
    }

    IEnumerable<Wait> Board()
    {
        foreach (var member in members.ToArray())
        {
            Run(Lift.TakeIn(member));
            yield return Seconds(.2f);
        }
        yield return Seconds(1.8f);
    }

    /// <summary>Everybody goes to their place at the work, and the lift is free for others.</summary>
    protected IEnumerable<Wait> GetOff(Func<Vector3> place, Action<Client> begin)
    {
        foreach (var member in members.ToArray())
        {
            Lift.LetOut(member);
            member.Object.MoveToWorld(place(), Step);
            yield return Seconds(Step);
            if (member.Exists()) SetToWork(member, begin);
        }
        Lift.Release(members);
    }

    /// <summary>As after a ride, for those who were here when the game was saved.</summary>
    protected void StandAt(Func<Vector3> place, Action<Client> begin)
    {
        foreach (var member in members)
        {
            member.StopRoutines();
            member.LeaveLadder();
            member.Position = place();
            PutOnLamp(member);
            SetToWork(member, begin);
        }
    }

    protected void SetToWork(Client member, Action<Client> begin)
    {
        begin(member);
        member.StandStill();
        member.TransState(Work, true);
    }

    /// <summary>From a place in the shaft, where the lift has come for this crew, back to the ledge.</summary>
    protected IEnumerable<Wait> RideUp()
    {
        yield return ToEnd(Board());
        yield return ToEnd(ReturnToLedge());
    }

    protected IEnumerable<Wait> ReturnToLedge()
    {
        Lift.GoToPos(Lift.enterPos);
        yield return Until(() => Lift.Waits(members));
        foreach (var member in members.ToArray())
        {
            Lift.LetOut(member);
            if (Lift.HasGravel) member.FillBag(Ids.littleStoneId);
            member.Object.MoveToWorld(Ember.GetEnterRandomPos(), 1);
            yield return Seconds(.3f);
        }
        yield return Seconds(1);
    }
}
