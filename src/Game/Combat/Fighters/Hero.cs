using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

/// <summary>
/// Somebody who goes outside and comes back, mostly. At home a hero sleeps, plays cards and is in nobody's way; how one fights
/// stands in its own file.
/// </summary>
public sealed partial class Hero : ActorBase, ITapped
{
    Every second = new(1);

    static readonly Conduct Ways = new Conduct<Hero>(Basics)
        .In(idle, _ => { })
        .In(goToBuilding, eachSecond: hero => hero.GoTo(hero.curBuilding))
        .In(waitForCommand, eachSecond: hero => hero.ShiftFeet())
        .In(rest, eachSecond: hero => hero.BeAtHome())
        .In(leave, arrive: hero => hero.DoDestroy());

    protected override Conduct Manners => Ways;
    protected override string[] SmallTalk => Barks.OfHeroes;

    public override void Init()
    {
        base.Init();
        Object.Name = $"{data.actorName}-{data.ID}";
        TakeUpArms();
    }

    /// <summary>A hero brings food of their own, and eats when nobody looks.</summary>
    public override void UpdateFunction()
    {
        if (!MyTool.InHome) MoveInField();
        FlashMoodAction();
        if (!second.Due()) return;
        WaitAction();
    }

    public override void WaitAction() => Manners.PassSecond(this);

    public override void OnReached() => Manners.Arrive(this);

    void GoTo(Building? room)
    {
        if (room.Exists()) SetTarget(room.GetWaitPos());
    }

    void ShiftFeet()
    {
        if (Chance.Roll(.2f)) SetTarget(Position + new Vector3(Chance.Range(-1f, 1), 0, 0));
    }

    void BeAtHome()
    {
        if (belongHouse.Exists()) SpendFreeTime(belongHouse);
    }

    /// <summary>Everybody likes to tell who they are.</summary>
    void ITapped.OnTapped()
    {
        Hop();
        HeroCard.InstanceOrNull?.FlashData(this);
    }

    /// <summary>Has slept enough and still isn't paid: nobody stays for that.</summary>
    public override void ChengeTire(float value)
    {
        base.ChengeTire(value);
        if (data.physicalV < data.GetMaxPhysicalV()) return;
        Log($"{data.actorName}  {data.physicalV}");
        if (data.weekSalary <= 0) return;
        ShowMood("太伤心了，居然拖欠工资！！！", Mood.none);
        Quit();
        InfoTipManager.Tell(data.actorName + Text("因为欠薪离开。"), seconds: 10);
    }

    /// <summary>Goes for good, and tells others if something is still owed.</summary>
    public void Quit()
    {
        Committee.Here?.OnAcceptDemandPay(data.weekSalary, data);
        Barracks.Lose(data);
        TransState(leave);
        SetMaxSpeed(Chance.Range(5f, 6));
    }
}
