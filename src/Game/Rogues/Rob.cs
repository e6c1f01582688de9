/*
 * Plays a robber who holds up one customer at a time. Intruder picks a room through FindTempting,
 * walks him there and runs WorkIn, which traps a victim and deals up to eleven blows, a second
 * apart. If he gets through them all, BeRobeddClientAction costs popularity and empties the queue.
 * The victim's state trapped holds this together: once anything changes it, the blows end.
 * getedObjNum, shared with Intruder, counts blows across victims.
 */
using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Rogues;

/// <summary>Stands in front of a customer and says a number. Takes nothing of the bunker's, but empties its queues.</summary>
public sealed class Rob : Intruder
{
    const int BlowsForOne = 11;
    const float ShyOnes = .2f;

    string[] demands = [];

    protected override int Pockets => isHigh ? 10 : 4;
    /// <summary>
    /// Still goes on at 50: four full hold-ups make 44 blows, the fifth makes 55 and sends him
    /// home, unless a tap has set the count back.
    /// </summary>
    protected override int Enough => 50;
    protected override int Nervous => 15;
    protected override string[] LooksRound =>
        HomeWeatherManager.Current == Disaster.fine ? RogueTalk.RobberLooksRound : RogueTalk.RobberInBadWeather;
    protected override string OverheadSign => "robbing";
    protected override int CoinsOfATap => 30 * L + 10;

    /// <summary>Where customers are; otherwise wherever something is made.</summary>
    protected override Predicate<Building> FindTempting()
    {
        var hasCustomers = HomeFieldManager.Instance.GetAllBuilding().Exists(room => Victims(room).Count > 0);
        return room => room.turnOnPower && (hasCustomers ? Victims(room).Count > 0 : room.isFactory);
    }

    public override void Init()
    {
        base.Init();
        demands = Chance.Roll(ShyOnes) ? RogueTalk.ShyRobberDemands : RogueTalk.RobberDemands;
    }

    protected override IEnumerable<Wait> WorkIn(Building room)
    {
        if (Victims(room) is not { Count: > 0 } crowd) yield break;
        var victim = Chance.Pick(crowd);
        Say(Chance.Pick(RogueTalk.RobberFindsVictim));
        SetMaxSpeed(Chance.Range(3f, 4));
        yield return ToEnd(Approach(victim));
        if (!IsAtWork || !victim.Exists() || Vector3.Distance(Position, victim.Position) > 2) yield break;
        TransState(robbing);
        ShowMood(Mood.robbing);
        MyTool.HearAt("stickUp", Position);
        BeSpotted();
        victim.TransState(trapped, true);
        // Run by the victim, so it does not end with the robber's work. It waits 22 seconds
        // against the 11 of a full hold-up, so it cannot cut one short.
        victim.Run(GetAwayLater(victim));
        var blow = 0;
        for (; blow < BlowsForOne && IsAtWork && victim.Exists() && victim.actionState == trapped; blow++)
        {
            Strike(victim);
            yield return Seconds(1);
        }
        if (victim.Exists() && victim.actionState == trapped) victim.TransState(leave, true);
        // Fewer than eleven blows have no aftermath: no popularity lost, no notice, and the queue
        // stays.
        if (blow < BlowsForOne) yield break;
        Run(BeRobeddClientAction(victim, room));
        yield return Seconds(3);
    }

    /// <summary>Whatever becomes of the robber, nobody stands there for ever.</summary>
    static IEnumerable<Wait> GetAwayLater(ActorBase victim)
    {
        yield return Seconds(2 * BlowsForOne);
        if (victim.actionState == trapped) victim.TransState(leave, true);
    }

    void Strike(ActorBase victim)
    {
        getedObjNum++;
        // With four pockets the sack shows from the fifth blow: .6 + .1 * (5 - 4) = .7, just above
        // the size that SizeSack hides.
        SizeSack(.6f + .1f * (getedObjNum - doropNum));
        CallPatrols();
        victim.Object.Scale = Vector3.One;
        victim.Object.ShakeScale(.6f, .3f);
        victim.mAnimator?.Play("hited");
        mAnimator?.Play("attack");
        MyTool.SetVFX(null, VFX.fx_hitAdmin, (Position + victim.Position) / 2 + .3f * Vector3.UnitY, false, 2);
        if (Chance.Roll(.5f)) victim.Say(Chance.Pick(RogueTalk.Victim));
        else Say(Chance.Pick(demands));
        // Two at the very same place have no direction, and normalizing a zero vector gives NaN;
        // the coin then flies along X.
        var way = victim.Position == Position ? Vector3.UnitX : Vector3.Normalize(Position - victim.Position);
        if (HomeFieldManager.Instance.GetMatObj(Ids.coinID, victim.Position + Vector3.UnitY) is { } coin)
        {
            coin.Get<Body>()?.Velocity = new Vector3(2 * way.X, 3, 0);
            coin.DoDestroyDelay(1);
        }
        StepTo(victim);
    }

    IEnumerable<Wait> BeRobeddClientAction(ActorBase victim, Building room)
    {
        if (victim.Exists()) victim.ShowMood(Mood.cry);
        GameInfo.Instance.AddOrSubPopularity(-5);
        InfoTipManager.Tell(Text("发生了劫掠！！！ 声望-5"), infoTipType.warning, 15, Position, Band);
        yield return Seconds(1);
        if (room.Exists()) SendAway(Queue(room), Mood.sick);
        SetMaxSpeed(Chance.Range(5f, 8));
    }

    /// <summary>A tap spoils the count.</summary>
    protected override void OnShaken()
    {
        // This also puts off going home and the point where one tap drives him off. WorkIn counts
        // the blows at this victim separately, so the hold-up itself goes on.
        getedObjNum = 0;
        Say(Chance.Pick(RogueTalk.RobberPoked));
    }

    protected override void OnDrivenOff()
    {
        Say("你招惹了错误的对手！");
        Notices.ShowLine(Text("赶走了一个强盗！"));
    }
}
