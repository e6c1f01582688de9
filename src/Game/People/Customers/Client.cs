/*
 * Drives an outsider through a table of states. UpdateFunction handles fighting, mood and supplies
 * in each call, and lets PassSecond through about once a second; from there WaitAction runs the
 * table's step for the present state. OnReached runs its arrival step in the same way, and many of
 * these steps end in TransState, which picks the next state. Both ways of removal, at once or
 * delayed, first go through BeForgotten, so that no queue keeps somebody who is gone.
 */
using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

/// <summary>
/// Everybody who is no staff: customers, visitors with a wish, refugees, and the members of work crews. What they do in
/// each state stands in <see cref="Outsiders"/>, one line a state.
/// </summary>
public partial class Client : ActorBase
{
    const float Abyss = -100;
    const int GiftBox = 498;

    public int targetType = -1; // the kind of room it came for
    public int carryGoodNum = 1;
    public Visit? visit; // with whom it has come
    public Client? enemy; // whom it is after
    /// <summary>
    /// Holds up only the steps of PassSecond; fighting, mood and supplies go on. The next step
    /// comes more than a second after this time: set to Now + 4, it comes after a little over 5
    /// seconds.
    /// </summary>
    public float waitRefTime; // set ahead, the person pauses until then
    public int waitSecend; // 0 to 59
    public Sound? scoldAudio, happyAudio;

    /// <summary>
    /// One table serves all clients, so a step must work on the client it is handed and keep
    /// nothing of its own. A state may lack steps: rest names only one for each second.
    /// </summary>
    public static readonly Conduct Outsiders = new Conduct<Client>(Basics)
        .In(goToBuilding, client => client.OnGobuiding(), client => client.ReachBuilding(), client => client.MoveUp())
        .In(randomMove, client => client.OnRandomMove(), client => client.LookAgain())
        .In(waitForOrder, client => client.OnWaitForOrder(), eachSecond: client => client.Queue())
        .In(waitForItem, client => client.OnWaitForItem(), eachSecond: client => client.WaitAtCounter())
        .In(askforAdmin, eachSecond: client => client.LookForAdministrator())
        .In(leave, arrive: client => client.PassExit(client.GetLeavePos()), eachSecond: client => client.KeepLeaving())
        .In(escape, arrive: client => client.PassExit(client.GetEscapePos()), eachSecond: client => client.KeepRunning())
        .In(follow, eachSecond: client => client.LookForLeader())
        .In(rest, eachSecond: client => client.StrollIn(client.curBuilding, 0.2f))
        .In(randomRun, arrive: client => client.TransState(client.Chance.Roll(0.5f) ? escape : leave))
        .In(goTalkWithPlayer, arrive: client => client.StandBeforeTurret())
        .In(goWaitForEvent, client => client.OnGoEventPos(), client => client.ReachEventPos(), client => client.KeepGoingToGate())
        .In(waitForEvent, client => client.OnWaitForEvent(), eachSecond: client => client.WaitForAnswer())
        .In(goAsylumPos, client => client.OnGoAsylumPos(), client => client.ReachShelter())
        .In(doSomthingAsAsylum, client => client.OnDoSomthingAsAsylum(), eachSecond: client => client.GoWithoutLeader())
        .In(carryTo, client => client.OnCarryTo())
        .In(carryBack, client => client.OncarryBack())
        .In(goProtestForWage, arrive: client => client.TransState(doProtestForWage), eachSecond: client => client.FleeFromBattle())
        .In(doProtestForWage, eachSecond: client => client.GoOnceItIsPaid())
        .WithCrewJobs();

    protected override Conduct Manners => Outsiders;

    public override void Init()
    {
        base.Init();
        CleanBag();
        Object.Name = $"{data.actorName}-{data.ID}";
    }

    public override void UpdateFunction()
    {
        if (Now - waitRefTime > 1)
        {
            waitRefTime = Now;
            PassSecond();
        }
        // Without a battle panel the fighter moves as well; only a panel whose slotInWorking is
        // true holds it still.
        if (actionState == fight && BattlePanel.InstanceOrNull is not { slotInWorking: true }) MoveAction(5);
        FlashMoodAction();
        UseRes();
    }

    void PassSecond()
    {
        WaitAction();
        // Whoever has fallen out of the world is removed, and its team is not refreshed in that
        // second.
        if (Position.Y < Abyss) DoDestroy();
        else if (team != null) FlashTeam();
    }

    /// <summary>The second of the present state.</summary>
    public override void WaitAction()
    {
        waitSecend = (waitSecend + 1) % 60;
        Manners.PassSecond(this);
    }

    /// <summary>Who waits in a queue stays where the queue has put it.</summary>
    public override void OnReached()
    {
        // These two states never get to Manners.Arrive, so an arrival step added for them in
        // Outsiders would not run from here.
        if (actionState is waitForEvent or waitForOrder) StandStill();
        else Manners.Arrive(this);
    }

    public override void TransState(ActionState state, bool force = false)
    {
        // Comes before the base call, while actionState still holds the old state and the new one
        // is only in the parameter.
        if (mCrew.Count > 0) ShowLeadMood(state);
        base.TransState(state, force);
        // Asks actionState, not the parameter, so what counts is the state the person is in after
        // the base call.
        if (AsksForWork && !isHeard && actionState is leave or escape or death) ComeAgain();
    }

    internal void StrollIn(Building? room, float likelihood)
    {
        // Rolled anew at each call: with 0.2 once a second, somebody at rest sets out about every
        // five seconds.
        if (room.Exists() && Chance.Roll(likelihood)) SetTarget(room.GetRandomPos());
    }

    void StandBeforeTurret()
    {
        if (GameInfo.Instance.battery is { } turret) SetTarget(turret.GetRandomPos());
        SetMaxSpeed(Chance.Roll(0.2f) ? 1.5f : 0);
        TransState(idle);
    }

    protected override void OnFight()
    {
        if (BattleFieldManager.InstanceOrNull is { } field) SetTarget(field.GetHeroPos() + new Vector3(Chance.Range(-1f, 1), 0, 0));
    }

    protected override void OnDeath()
    {
        base.OnDeath();
        DoDestroyDelay(isFalling ? ShaftIsDeep : 1);
    }

    public override void DoDestroy()
    {
        if (team != null) Log(Name + " 角色消失了  ");
        BeForgotten();
        base.DoDestroy();
    }

    public override void DoDestroyDelay(float delayTime)
    {
        // Leaves the queues now, not when the delay is over, so a body still lying there holds up
        // nobody.
        BeForgotten();
        base.DoDestroyDelay(delayTime);
    }

    void BeForgotten()
    {
        Visitors.InstanceOrNull?.DestroyClient(this);
        if (curBuilding.Exists()) curBuilding.RemoveWaitActor(this);
        // Only somebody with eventData is taken off the turret's list; the turret may already be
        // gone when a scene closes.
        if (eventData != null && GameInfo.InstanceOrNull?.battery is { } turret && turret.Exists()) turret.RemoveWaitActor(this);
    }

    /// <summary>Nobody catches breath on the way out.</summary>
    public override void FlashOxygenFeeling()
    {
        // The base call also books the air used, so somebody in leave uses none. In escape it
        // still breathes and is counted.
        if (actionState != leave && !isDead) base.FlashOxygenFeeling();
    }
}
