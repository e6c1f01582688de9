/*
 * Plays a chase as one routine, Come. It brings the prey, then the pack, and then repeats short
 * cycles: wait until a pursuer is close, strike, give the prey a new goal, send the pack after it.
 * A tap breaks in from outside: React changes the prey's state, IsRunning turns false and the
 * cycles stop. Come then ends in DemandHim if the prey is sheltered, else in Disperse. The steps
 * share prey, pursuers and the inherited destination.
 */
namespace Lamplight.Game.Gate;

/// <summary>
/// Somebody runs, and a pack is at his heels. Whoever taps him lets him shelter in the bunker; then the pack stands at the gate
/// and wants him back.
/// </summary>
public sealed class Chase : RoadCrowd
{
    const int Cycles = 100;
    const float Caught = 2.5f;

    readonly List<Client> pursuers = [];
    Client? prey;

    public override int CrewEvent => 4;

    public override InfoTipData Announce(RandomEvent coming) => RunAroundEvent.UnknownPeople(coming);

    bool IsRunning => prey.Lives() && prey.actionState == ActionState.waitForCommand;

    protected override IEnumerable<Wait> Come()
    {
        CreateEventInfo("有人在被追杀", 20);
        ChooseWay();
        prey = Join(GetCivilianID(), showType.beChared, 5, 7);
        if (prey == null) yield break;
        prey.TransState(ActionState.waitForCommand); // else it would leave wherever it arrives
        for (var left = Chance.Range(20, 29); left > 0; left--)
        {
            if (Join(GetCivilianID(), showType.none, 7, 10) is { } pursuer)
            {
                crowd.Remove(pursuer); // only the hunted can be helped
                pursuer.isBad = true;
                pursuer.TransState(ActionState.waitForCommand);
                // The second roll is only made for the fifth that failed the first, so one in ten
                // gets neither.
                if (Chance.Roll(.8f)) pursuer.InitAdditons(ActorAttrManager.GetAdditionByType(1));
                else if (Chance.Roll(.5f)) pursuer.FillBag(-1);
                SayLater(pursuer, ActorAttrManager.GetChareChat(), Chance.Range(5, 39));
                pursuers.Add(pursuer);
            }
            yield return NextFrame;
        }
        for (var cycle = 0; cycle < Cycles && IsRunning; cycle++)
        {
            var began = Now;
            var length = Chance.Range(.7f, 1.2f);
            Client? first;
            // Waits at least one frame, then until a pursuer is within 2.5 of the prey, the prey
            // stops running, or the 0.7 to 1.2 seconds are over.
            do yield return NextFrame;
            while ((first = pursuers.Find(pursuer => Fists.AreClose(pursuer, prey, Caught))) == null && IsRunning && Now - began < length);
            if (first != null && IsRunning)
                yield return ToEnd(Strike(first));
            // Within 8 of his goal along X he always turns; farther off, one time in ten.
            if (IsRunning && (MathF.Abs(prey.Position.X - destination.X) < 8 || !Chance.Roll(.9f))) RunElsewhere();
            CloseIn();
        }
        // Also reached with the prey still running, once the 100 cycles are used up.
        yield return ToEnd(GateVisit.IsSheltered(prey) ? DemandHim() : Disperse());
    }

    IEnumerable<Wait> Strike(Client pursuer)
    {
        Fists.Exchange(pursuer, prey!);
        prey!.Hop();
        if (Chance.Roll(.3f)) pursuer.OnAttAckedAndFly(prey.Position);
        prey.Say("跑");
        prey.SetMaxSpeed(12);
        RunElsewhere();
        yield return Seconds(Chance.Roll(.5f) ? .5f : 1);
        // He may be gone after the wait. The sprint at 12 ends in 8, not in the 5 to 7 he came
        // with.
        if (prey.Exists()) prey.SetMaxSpeed(8);
        foreach (var other in Visitors.allClientsList.ToList())
        {
            if (!other.Lives() || other == prey || pursuers.Contains(other) || other.eventData != null || other.team != null) continue;
            if (other.Position.Y is not (> 30 and < 31)) continue;
            var away = Vector3.Distance(other.Position, pursuer.Position);
            // At a distance of 10 a bad one speaks and stays, while a peaceful one takes no
            // notice; at 5 the peaceful one flees.
            if (other.isBad && away < 15) other.Say("!"); // thieves have seen worse
            if (other.isBad || away > 7) continue;
            other.TransState(ActionState.escape);
            other.Say("好可怕！");
        }
    }

    /// <summary>Back and forth before the turret: somebody up there might be looking.</summary>
    void RunElsewhere()
    {
        // From X = 5 the goal lies between -28 and -12, from X = -5 between 12 and 28, so each new
        // goal is across the middle.
        destination = new Vector3(Chance.Range(12f, 28) * (prey!.Position.X > 0 ? -1 : 1), ActorBase.Surface, Chance.Range(0f, 3));
        prey.SetTarget(destination);
    }

    void CloseIn()
    {
        if (!prey.Exists()) return;
        // Against his direction along X: each pursuer aims up to 5 behind him, so the pack trails
        // him.
        var behind = prey.curVelocity.X > 0 ? -1 : 1;
        foreach (var pursuer in pursuers)
            if (pursuer.Exists() && !pursuer.inFlyAndFall) pursuer.SetTarget(prey.Position + new Vector3(behind * Chance.Range(0f, 5), 0, 0));
    }

    IEnumerable<Wait> Disperse()
    {
        foreach (var runner in pursuers.Prepend(prey!))
        {
            if (!runner.Exists()) continue;
            runner.TransState(Chance.Roll(.5f) ? ActionState.leave : ActionState.escape);
            runner.SetMaxSpeed(11);
            yield return Seconds(.1f);
        }
    }

    /// <summary>The player opens the door for him.</summary>
    protected override void React(Client member)
    {
        member.eventData = new EventData { type = infoType.askForAsylumByChare, actor = member };
        member.TransState(ActionState.goAsylumPos, true);
    }

    IEnumerable<Wait> DemandHim()
    {
        coming = null; // a game that is loaded goes on with him inside
        var guest = AskForAsylumByChareEvent.TakeIn(prey!);
        // The dead and the gone are dropped first, because whoever is then at the front of the
        // list becomes the leader.
        pursuers.RemoveAll(pursuer => !pursuer.Lives());
        guest.isHunted = pursuers.Count > 0;
        if (!guest.isHunted) yield break;
        var leader = pursuers[0];
        leader.eventData = new EventData(leader, "我们的敌人就躲在你们这里，让我们进去消灭他们吧!") { type = infoType.goFindAndKillActorInAsylum };
        leader.enemy = prey;
        leader.GoEventPos();
        leader.SetMaxSpeed(4);
        foreach (var follower in pursuers.Skip(1))
        {
            follower.leader = leader;
            leader.mCrew.Add(follower);
            follower.TransState(ActionState.follow);
        }
        SayLater(pursuers[^1], "这家伙去下面了", Chance.Range(2f, 6));
        // The guest counts as hunted while the leader waits for an answer, so the routine has to
        // last until then.
        yield return Until(() => !GateVisit.WaitsForAnswer(leader));
        guest.isHunted = false;
    }
}
