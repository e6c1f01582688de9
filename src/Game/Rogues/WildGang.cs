namespace Lamplight.Game.Rogues;

/// <summary>
/// Those who live in the hills behind the road. They send thieves, later robbers; once they have lost enough people they send
/// somebody to talk, and whoever refuses him meets all of them.
/// </summary>
public sealed class WildGang : Gangs
{
    const int RobbersFrom = 10, BrokenAfter = 5, StaysBroken = 7;
    const int BetweenWars = 600, BetweenEnvoys = 3600, HomeTribe = 4, Mercenaries = 5;
    const int Resents = 50, StrongPatrol = 5;
    const int Collects = 2, TooLate = 4; // days of a week: nobody pays for a week that is nearly over

    /// <summary>Also old hands carry a sack now and then.</summary>
    const float OldHand = .2f;
    const int ToOldHand = 3; // from the number of a kind to that of its old hands

    float starWarRefTime, protestRefTime = float.NegativeInfinity; // whoever has just come back to the game isn't raided at once
    Routine? comingAgain;

    static readonly string[] HardProtests =
    [
        "我们的兄弟正常活动也被被你们驱赶，这严重挑战了我们的底线，希望你们能够收敛行为，否则一定会有不愉快的事情发生！！",
        "不要再影响我们兄弟们工作了，信不信我们会拆了你们的家，大家都不要好过了！！", "不要忽视我们的警告，你们会体会到什么叫生不如死的！",
    ];
    static readonly string[] SoftProtests =
    [
        "大家就不能和睦相处么，就不能给我们的兄弟一些生存空间么。我们真的不愿引发暴力冲突！！", "小孩门好久都没有吃东西了。大人也没有收入，可怜可怜我们吧！！",
        "我们也有问题，但是我们也没办法，我们只会这些手艺。要不睁一只眼闭一只眼吧！！",
    ];

    static TimeSystem Calendar => TimeSystem.Instance;

    /// <summary>Paid for this week.</summary>
    static bool IsPaidOff => Calendar.protectionWeek > 0 && Calendar.protectionWeek == Calendar.curWeek;

    protected override bool Act()
    {
        if (Calendar.curDay < Game.activeTroubleDay || data.envoy != Tone.none || inAttackAction || !Worries.HasRoomForMore) return false;
        if (data.isNone)
        {
            if (Calendar.curDay - data.isNoneDay > StaysBroken) data.isNone = false;
            return true;
        }
        if (IsPaidOff) return true;
        if (AsksForTribute()) Visit.BeginForSure<TributeCollector>();
        else if (data.hateV >= MostHate && Now - protestRefTime > BetweenEnvoys) Run(DoProtestAction(Tone.hard));
        else SendSomeThiefOrRober(!ComesInForce, false);
        return true;
    }

    /// <summary>Past a patrol two don't get far. Whoever is angry enough tries it with the whole family.</summary>
    bool ComesInForce => data.hateV >= Resents && Chance.Roll(.4f) && StrongPatrol
        <= Camp.All.SelectMany(camp => camp.teamList).Where(team => team.state == ActionState.patrol).Sum(team => team.actorDateStampList.Count);

    /// <summary>Every other week, so that nobody gets used to it.</summary>
    bool AsksForTribute()
    {
        if (Calendar.curWeek % 2 == 0 || Calendar.curWeek == data.askedInWeek || (int)Calendar.curDay % 7 is < Collects or >= TooLate) return false;
        data.askedInWeek = Calendar.curWeek;
        return true;
    }

    public override void SendSomeThiefOrRober(bool isFew, bool forceThief)
    {
        Log($"创建小偷或强盗 {Now}");
        Run(SendBand(isFew, forceThief || Game.ResearchLevel < RobbersFrom || Chance.Roll(.6f)));
    }

    IEnumerable<Wait> SendBand(bool isFew, bool areThieves)
    {
        Deeds.Tell(areThieves ? Deed.ThievesCame : Deed.RobbersCame);
        if (!isFew) ShowEventInfo(Text("gang_in_force"), true, 15);
        for (var i = isFew ? 2 : Chance.Range(5, 9); i > 0; i--)
        {
            Send(areThieves ? Ids.thiefID : Ids.robID);
            yield return Seconds(areThieves ? 2 : .5f);
        }
        if (isFew && Chance.Roll(OldHand)) Send(ToOldHand + (areThieves ? Ids.thiefID : Ids.robID));
    }

    void Send(int kind)
    {
        if (Visitors.Instance.CreatClient(kind, null) is not { } member) return;
        member.mGangs = this;
        crewList.Add(member);
        member.TransState(ActionState.goDoBadThing);
    }

    // ---- Talking

    /// <summary>Whoever is angrier than before helps nobody.</summary>
    public override void SetHaveV(int v)
    {
        if (v > data.hateV) TakeBackHelp();
        base.SetHaveV(v);
    }

    static void TakeBackHelp()
    {
        if (TribeSystem.InstanceOrNull?.noMansLand is not { data.helpInBattle: 1 } people) return;
        people.OnCancelHelpAttack();
        Notices.ShowTip(Text("匪帮拒绝了你的战争协助请求。"));
    }

    IEnumerable<Wait> DoProtestAction(Tone tone)
    {
        data.envoy = tone;
        yield return Seconds(tone == Tone.hard ? 20 : 10);
        yield return Run(WaitForPeace());
        yield return Seconds(2); // by then a raid that they have just lost is over for all of them
        if (!inAttackAction)
        {
            (protestRefTime, refTimeForAction) = (Now, Now);
            var envoy = Visit.Begin<Envoy>(envoy => (envoy.gangs, envoy.words) = (this, Chance.Pick(tone == Tone.hard ? HardProtests : SoftProtests)));
            yield return Until(() => !envoy.Exists());
            if (!envoy.isHeard) protestRefTime = float.NegativeInfinity; // he ran from a raid or a gale, and tries again soon
        }
        data.envoy = Tone.none;
    }

    public override void OnAcceptAfProtest(bool isAgree)
    {
        data.envoy = Tone.none;
        SetHaveV(data.hateV + (isAgree ? -10 : 20));
        if (!isAgree) Run(AnswerRefusal());
    }

    IEnumerable<Wait> AnswerRefusal()
    {
        data.isArming = true;
        refTimeForAction = Now + Game.feedBackInterval;
        yield return Seconds(Game.feedBackInterval);
        data.isArming = inAttackAction;
        SendWarWarring();
    }

    // ---- Fighting

    /// <summary>They have had enough. Twice in ten minutes is more than they can organise.</summary>
    public void SendWarWarring()
    {
        if (inAttackAction || HomeBattle.Instance.IsFought || Now - starWarRefTime < BetweenWars) return;
        starWarRefTime = Now;
        Run(StarAWarByPlots());
    }

    /// <summary>Nobody escapes them by leaving the game: they begin their preparations anew, and so does whoever wanted to talk.</summary>
    protected override void OnLoaded()
    {
        if (data.envoy != Tone.none) Run(DoProtestAction(data.envoy));
        if (data.atWork.Count > 0) comingAgain = Run(ComeAgain([.. data.atWork]));
        if (!data.isArming) return;
        if (data.robbedMerchant == "") Run(StarAWarByPlots());
        else RobBusinessBattle(data.robbedMerchant);
    }

    protected override void OnSaving()
    {
        if (comingAgain is { IsRunning: true }) return; // not all are back yet
        data.atWork = [.. crewList.Where(member => member is Intruder { IsAtWork: true } && member.Exists()).Select(member => member.data.ID)];
    }

    /// <summary>Whoever was among the customers when the game was left comes in once more.</summary>
    IEnumerable<Wait> ComeAgain(List<int> kinds)
    {
        yield return Until(() => Game.isInit);
        yield return Run(WaitForPeace());
        foreach (var kind in kinds)
        {
            Send(kind);
            yield return Seconds(1);
        }
    }

    IEnumerable<Wait> StarAWarByPlots()
    {
        inAttackAction = data.isArming = true;
        TakeBackHelp(); // nobody fights his own people
        foreach (var member in crewList)
        {
            if (!member.Exists()) continue;
            member.TransState(ActionState.leave);
            member.SetMaxSpeed(Chance.Range(5f, 7));
        }
        ShowEventInfo(Text("野外团伙在策划袭击家园。。。"), true, 12);
        yield return Seconds(10);
        Warn("匪帮入侵。请做好战斗准备!", Game.attackRepairInterval);
        yield return Seconds(Game.attackRepairInterval);
        yield return Run(WaitForPeace());
        HomeBattle.Instance.AttackPlayerHome(data.attackNum + 1, HomeTribe, isWildMon: true, this);
        data.isArming = false; // whoever leaves the fight has them before him again
        yield return Run(WaitForPeace());
        inAttackAction = data.isArming = false;
    }

    public override void OnBattleCleaning(bool isWin)
    {
        base.OnBattleCleaning(isWin);
        if (!isWin) SendSomeThiefOrRober(true, false);
        else if (data.attackNum >= BrokenAfter)
        {
            (data.isNone, data.isNoneDay, data.attackNum) = (true, (int)Calendar.curDay, 0);
            Notices.ShowTip(Text("盗抢团伙元气大伤，短时间内不会继续骚扰我们了"));
        }
        else if (Chance.Roll(.5f)) SetHaveV(MostHate);
        else Run(DoProtestAction(Tone.soft));
    }

    /// <summary>Merchants talk to each other, and some of them can pay.</summary>
    public override void RobBusinessBattle(string actorName)
    {
        if (!inAttackAction) Run(RobBusinessWarAction(actorName, Chance.Range(3, 7)));
    }

    IEnumerable<Wait> RobBusinessWarAction(string actorName, int level)
    {
        inAttackAction = data.isArming = true;
        data.robbedMerchant = actorName;
        yield return Seconds(5);
        ShowEventInfo($"{Text("云游商人")} {actorName}" + Text(ActorAttrManager.GetTitForBattle(Mercenaries)), false, 12);
        yield return Seconds(5);
        ShowEventInfo(Text("云游商人") + Text("组织了一队雇佣兵，准备报复。"), true, 7);
        yield return Seconds(10);
        var ally = Allies.Of(level);
        if (ally >= 0) ShowEventInfo(Text(ActorAttrManager.GetuniteInfoc(Mercenaries, ally)), true, 15);
        yield return Seconds(5);
        Warn("云游商人讨伐队伍已经出发！", 60);
        yield return Seconds(55);
        yield return Run(WaitForPeace());
        Notices.ShowTip(Text("未知人群临近。请做好战斗准备!"));
        yield return Seconds(3);
        HomeBattle.Instance.DemandPaymentAttack(level, this, Mercenaries, ally);
        (data.isArming, data.robbedMerchant) = (false, "");
        yield return Run(WaitForPeace());
        inAttackAction = data.isArming = false;
    }
}
