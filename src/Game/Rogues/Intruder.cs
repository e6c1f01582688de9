using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Rogues;

/// <summary>
/// One of a gang who comes among the customers and means no good. It chooses a room, does there what its kind does, and goes
/// home once it has enough. The player drives it off with taps, patrols with sticks.
/// </summary>
public abstract class Intruder : Client
{
    const float GivesUpAfter = 60, BetweenDrops = .5f, StaysAtMost = 240, ChasedFor = 1.2f;
    protected const int TapsToCatch = 5;
    const int FirstVisitor = 490; // from here on they want something else than goods

    /// <summary>One of the old hands, with more in the pockets. Comes with its prefab.</summary>
    public bool isHigh;
    public int getedObjNum; // loads taken, or blows dealt
    public int doropNum; // how often something can still be shaken out of it
    public int beClickedNum;
    public bool beDrived;

    float refDorpSomthTime = float.NegativeInfinity, hitAt = float.NegativeInfinity, patrolsCalledAt;
    Routine? work;
    CatchMark? mark;
    Tween? shake;

    /// <summary>What it does in a room.</summary>
    protected abstract IEnumerable<Wait> WorkIn(Building room);
    /// <summary>Which rooms are worth a visit, as things are now.</summary>
    protected abstract Predicate<Building> FindTempting();
    protected abstract int Pockets { get; }
    /// <summary>With more than this it goes home.</summary>
    protected abstract int Enough { get; }
    /// <summary>With more than this a single tap is one too many.</summary>
    protected abstract int Nervous { get; }
    protected abstract string[] LooksRound { get; }
    protected abstract string OverheadSign { get; }

    static readonly Conduct Ways = new Conduct<Intruder>(Outsiders)
        .In(goDoBadThing, intruder => intruder.OnGoDoBadThing());

    protected override Conduct Manners => Ways;

    /// <summary>Only came along with somebody who talks.</summary>
    public bool IsGuest => work == null;

    /// <summary>Nobody has sent it away or knocked it down.</summary>
    public bool IsAtWork => !isDead && actionState is goDoBadThing or stealing or robbing;

    /// <summary>What several of them do at the same time is one piece of news.</summary>
    protected object Band => mGangs.Exists() ? mGangs : this;

    protected static int L => GameInfo.Instance.ResearchLevel;

    public override void Init()
    {
        base.Init();
        (isBad, doropNum) = (true, Pockets);
    }

    void OnGoDoBadThing()
    {
        work?.Stop();
        work = Run(DoBadThings());
    }

    IEnumerable<Wait> DoBadThings()
    {
        // From the airship one sees who looks round too often.
        if (Airships.InstanceOrNull?.WhyBlind == "")
        {
            BeSpotted();
            CallPatrols();
        }
        for (var came = Now; IsAtWork && getedObjNum <= Enough && Now - came < StaysAtMost && !HomeBattle.IsOn;)
        {
            var isTempting = FindTempting();
            var rooms = HomeFieldManager.Instance.GetAllBuilding().FindAll(room => room.HasData && isTempting(room));
            if (rooms.Count == 0)
            {
                SetTarget(Chance.Pick(HomeFieldManager.Instance.GetAllBuilding()).GetRandomPos());
                yield return Seconds(5);
                continue;
            }
            curBuilding = Chance.Pick(rooms);
            SetMaxSpeed(Chance.Range(2f, 3));
            for (var began = Now; IsAtWork && curBuilding.Exists() && !IsIn(curBuilding) && Now - began < GivesUpAfter;)
            {
                SetTarget(curBuilding.GetRandomPos());
                // Whoever looks closely can tell him from a customer before anything is gone.
                if (Chance.Roll(.1f)) Say(Chance.Pick(LooksRound));
                else if (!moodUnit.Exists() && Chance.Roll(.1f)) ShowMood(Mood.point);
                yield return Seconds(3);
            }
            if (!IsAtWork || !curBuilding.Exists() || !IsIn(curBuilding)) continue;
            CallPatrols();
            yield return ToEnd(WorkIn(curBuilding));
            yield return Seconds(1);
        }
        if (IsAtWork) GoHome();
    }

    protected bool IsIn(Building room) => MathF.Abs(Position.Y - room.FloorHeight) < 2 && MathF.Abs(Position.X - room.Position.X) < 7;

    /// <summary>Next to somebody, a little in front, and nearer than good manners allow in a queue.</summary>
    protected void StepTo(ActorBase victim)
    {
        if (Vector3.Distance(Position, victim.Position) <= 1 || aiPath == null || inClimb)
        {
            Face(victim.Position);
            return;
        }
        Crowd.Here.Forget(aiPath);
        aiPath.Destination = victim.Position + new Vector3(Chance.Range(-.3f, .3f), 0, -Chance.Range(.5f, .9f));
        WalkOn();
    }

    protected IEnumerable<Wait> Approach(ActorBase victim)
    {
        for (var began = Now; IsAtWork && victim.Exists() && Vector3.Distance(Position, victim.Position) > 1.5f && Now - began < 10;)
        {
            StepTo(victim);
            yield return Seconds(.5f);
        }
    }

    /// <summary>Whoever stood behind the victim would rather be robbed elsewhere.</summary>
    protected void SendAway(IEnumerable<ActorBase> others, Mood mood)
    {
        foreach (var other in others)
        {
            other.ShowMood(mood);
            other.TransState(leave);
            other.SetMaxSpeed(Chance.Range(4f, 5));
        }
    }

    /// <summary>Who stands in the queue here.</summary>
    protected static List<ActorBase> Queue(Building room) =>
        [.. room.waitPersonDic.Keys.Where(person => person.Exists() && person.actionState == waitForOrder)];

    /// <summary>Whoever waits here; without a queue, whoever else has come to buy.</summary>
    protected static List<ActorBase> Victims(Building room) => Queue(room) is { Count: > 0 } queue
        ? queue
        : [.. Visitors.Instance.allClientsList.Where(person => person.Lives() && person.curBuilding == room
            && person.data.ID < FirstVisitor && person is { team: null, isBad: false, inClimb: false }
            && MathF.Abs(person.Position.Y - room.FloorHeight) < 1)];

    protected void CallPatrols()
    {
        foreach (var camp in Camp.All) camp.FindBadActor(this);
    }

    public override void UpdateFunction()
    {
        base.UpdateFunction();
        if (Now - patrolsCalledAt <= 1) return;
        patrolsCalledAt = Now;
        if (Chance.Roll(.1f)) CallPatrols();
    }

    /// <summary>What it carries grows with each load.</summary>
    protected void SizeSack(float size)
    {
        if (size <= .6f)
        {
            CleanBag();
            return;
        }
        FillBag(-1);
        if (bag.Exists()) bag.Scale = new Vector3(MathF.Min(size, 3));
    }

    protected virtual void GoHome()
    {
        FillBag(-1);
        TransState(leave);
        SetMaxSpeed(5);
        Run(SayFarewell());
    }

    IEnumerable<Wait> SayFarewell()
    {
        while (true)
        {
            if (beDrived && Chance.Roll(.7f)) Say(Chance.Pick(RogueTalk.DrivenOff));
            else if (beClickedNum == 0 && Chance.Roll(.3f)) Say(Chance.Pick(RogueTalk.GoesHomeRich));
            else if (beClickedNum == 0 && Chance.Roll(.4f)) ShowMood(Mood.happy);
            yield return Seconds(3);
        }
    }

    /// <summary>Everybody knows now; from afar a sign shows where.</summary>
    internal void BeSpotted()
    {
        if (!mark.Exists())
        {
            mark = BubbleLayer.Here.Make<CatchMark>();
            BubbleLayer.Here.Make<TroubleMark>().Show(Object, OverheadSign);
        }
        mark.Show(this, ID, Math.Min(beClickedNum, TapsToCatch));
    }

    // ---- The player's taps

    /// <summary>Whoever is after somebody so quick now and then clicks beside him, and means no room.</summary>
    public static bool IsChased => HomeFieldManager.Instance.allClientsList.Exists(visitor =>
        visitor is Intruder intruder && intruder.Exists() && Stage.Current.Clock.RealNow - intruder.hitAt < ChasedFor);

    public override void BeClickedByPlayer()
    {
        beClickedNum++;
        hitAt = Clock.RealNow;
        base.BeClickedByPlayer();
        shake?.Stop();
        Object.Scale = Vector3.One;
        shake = Object.ShakeScale(.5f, .3f);
        if (IsGuest)
        {
            Say("!!!");
            return;
        }
        BeSpotted();
        if (beClickedNum >= TapsToCatch || getedObjNum > Nervous) RunOff();
        else Dodge();
    }

    void RunOff()
    {
        var isFirst = !beDrived;
        (beDrived, beClickedNum) = (true, Math.Max(beClickedNum, TapsToCatch));
        if (mark.Exists()) mark.DoDestry();
        if (actionState != leave) TransState(leave);
        SetMaxSpeed(Chance.Range(5f, 7));
        if (!isFirst) return;
        if (mGangs.Exists()) mGangs.OnAcceptDrivedMes();
        OnDrivenOff();
        CleanBag();
        Run(SayFarewell());
    }

    /// <summary>For the first time, with whatever it still carries.</summary>
    protected abstract void OnDrivenOff();

    void Dodge()
    {
        if (Now - refDorpSomthTime < BetweenDrops) Say("!!!");
        else if (doropNum >= 0)
        {
            (refDorpSomthTime, doropNum) = (Now, doropNum - 1);
            DropCoins(CoinsOfATap);
            OnShaken();
        }
        else if (Chance.Roll(.5f)) Say("都空了！");
        if (inClimb) return;
        if (curBuilding.Exists()) SetTarget(curBuilding.GetRandomPos());
        Run(Sprint());
    }

    protected abstract int CoinsOfATap { get; }
    protected virtual void OnShaken() { }

    IEnumerable<Wait> Sprint()
    {
        SetMaxSpeed(Chance.Range(4f, 6));
        yield return Seconds(1.5f);
        if (IsAtWork) SetMaxSpeed(Chance.Range(1f, 3));
    }

    protected void DropCoins(int coins)
    {
        DropCoin(this, Math.Min(coins / 10, 30));
        MyTool.SetAudio(Audio.coin, Object, interval: 2, is3D: true);
        GameInfo.Instance.Earn(coins, this);
        ShowRising($"+{coins}", Tones.Amber, "coin");
    }
}
