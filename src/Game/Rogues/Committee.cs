namespace Lamplight.Game.Rogues;

/// <summary>
/// Whoever left without their wages, and crews that were refused theirs. Each comes to ask for them; three or more elect a chairman
/// first. They get angrier with every refusal, and one day they bring their tools; crews have theirs with them anyway.
/// </summary>
public sealed class Committee : Gangs
{
    const char Between = 'α';
    const int EnoughForCrowd = 3, TooAngryToWait = 30, Fights = 40;
    const int Soothed = 20, HalfSoothed = 10, WorthATrip = 11;
    const float CrewsWait = .3f; // until they ask for so much more

    /// <summary>Who runs a factory has workers of some trade behind them; the numbers are those of the crews.</summary>
    static readonly Dictionary<int, int> TradeOfStaff = new() { [902] = 1, [903] = 2, [904] = 0, [905] = 2, [906] = 6 };
    const int NoTrade = 3, NoStaff = 4;
    const float DaysToRecover = 4;
    const int Oversights = 2;

    public List<ActorData> protestActorList = [];
    public bool inDemand;

    /// <summary>Everybody who isn't paid finds this one.</summary>
    public static Committee? Here => RandomSystem.InstanceOrNull?.gangsList.ElementAtOrDefault(1) as Committee;

    /// <summary>The workers of a trade, as they come up the road.</summary>
    static int WorkerOf(int trade) => trade switch { 1 => Ids.farmmerID, 2 => Ids.getGasWorkerID, 6 => Ids.repairWorkerID, _ => Ids.workerID };

    /// <summary>They ask for more the angrier they are; a crew only wants what is in its books.</summary>
    public float GetPayRate(ActorData creditor) => IsOfCrew(creditor) ? 1 : 1 + .01f * data.hateV;

    public int GetAllWages() => protestActorList.Sum(creditor => creditor.weekSalary);

    /// <summary>What they ask for together.</summary>
    public int Demand => protestActorList.Sum(Owed);

    int Owed(ActorData creditor) => (int)(GetPayRate(creditor) * creditor.weekSalary);

    static bool IsOfCrew(ActorData creditor) => creditor.teamType >= 0;

    /// <summary>The one whose wages somebody asks for; none for a person, and once it has left the bunker.</summary>
    public static ProjectTeamData? CrewOf(ActorData creditor) =>
        IsOfCrew(creditor) ? ProjectTeamManager.InstanceOrNull?.GetDebetProtesTeam(creditor.teamDateStamp) : null;

    public bool SpeaksFor(ProjectTeamData crew) => protestActorList.Exists(creditor => CrewOf(creditor) == crew);

    /// <summary>One of its trade asks for what a crew is owed.</summary>
    public void SpeakFor(ProjectTeamData crew) => OnAcceptDemandPay(crew.curExpense, new ActorData(WorkerOf(crew.type))
    {
        actorName = Text(crew.teamName), teamType = crew.type, teamDateStamp = crew.dateStamp,
    });

    public override void OnAcceptDemandPay(int payNum, ActorData actorData)
    {
        if (payNum <= 0) return;
        Log($"收到欠薪信息 {payNum} {actorData.ID}");
        if (IsOfCrew(actorData) && protestActorList.Find(other =>
            (other.teamType, other.teamDateStamp) == (actorData.teamType, actorData.teamDateStamp)) is { } known)
        {
            known.weekSalary += payNum;
            return;
        }
        actorData.weekSalary = payNum;
        if (actorData.actorName == "") actorData.actorName = ActorAttrManager.GetActorName(actorData.ID);
        if (!protestActorList.Contains(actorData)) protestActorList.Add(actorData);
    }

    protected override bool Act()
    {
        if (inAttackAction || inDemand || IsSettled()) return true;
        if (!Worries.HasRoomForMore) return false;
        Run(DoDemandPay());
        return true;
    }

    /// <summary>Nobody is owed anything any more. What crews were paid at home meanwhile, wholly or in part, nobody asks for again.</summary>
    public bool IsSettled()
    {
        foreach (var creditor in protestActorList)
            if (CrewOf(creditor) is { } crew) creditor.weekSalary = crew.curExpense;
        protestActorList.RemoveAll(creditor => creditor.weekSalary <= 0);
        return protestActorList.Count == 0;
    }

    /// <summary>Crews never come alone.</summary>
    bool ComesAsCrowd => protestActorList.Count >= EnoughForCrowd || data.hateV > TooAngryToWait || protestActorList.Exists(IsOfCrew);

    IEnumerable<Wait> DoDemandPay()
    {
        inDemand = true;
        if (ComesAsCrowd)
        {
            yield return Seconds(5);
            ShowEventInfo(Text("欠薪的人群自发成立了一个讨薪委员会。"), false, 12);
            yield return Seconds(10);
        }
        yield return Run(WaitForPeace());
        // One window lists them all, so one of them asks for everybody.
        if (!IsSettled())
        {
            var speaker = protestActorList[0];
            var visit = Visit.Begin<Unpaid>(visit => (visit.committee, visit.speaker, visit.isCrowd) = (this, speaker, ComesAsCrowd));
            yield return Until(() => !visit.Exists());
        }
        inDemand = false;
    }

    // ---- Paying

    /// <summary>Pays one after the other as far as the money goes; whoever got a part of it is at least calmer.</summary>
    public void OnAgreeProtestAll(int paytotalNum)
    {
        // At the rate that was asked for: nobody's calm makes the next one cheaper.
        foreach (var (creditor, owed) in protestActorList.Select(creditor => (creditor, Owed(creditor))).ToArray())
        {
            Pay(creditor, owed, paytotalNum);
            paytotalNum -= owed;
            if (paytotalNum <= 0) return;
        }
    }

    /// <summary>Pays one of them, wholly or in part.</summary>
    public void OnAgreeProtestByActor(int payNum, ActorData creditor)
    {
        if (protestActorList.Contains(creditor)) Pay(creditor, Owed(creditor), payNum);
    }

    void Pay(ActorData creditor, int owed, int coins)
    {
        data.unheard = 0;
        if (coins >= owed - 10)
        {
            Settle(creditor);
            return;
        }
        var part = (int)((long)creditor.weekSalary * coins / owed);
        creditor.weekSalary -= part;
        if (CrewOf(creditor) is { } crew) TimeSystem.Instance.DoAccountByTeam(crew, -part);
        if (coins >= WorthATrip) SetHaveV(data.hateV - HalfSoothed);
    }

    void Settle(ActorData creditor)
    {
        creditor.OnPay();
        creditor.weekSalary = 0;
        if (CrewOf(creditor) is { } crew) TimeSystem.Instance.CloseAccountOf(crew);
        protestActorList.Remove(creditor);
        SetHaveV(data.hateV - Soothed);
    }

    // ---- Refusing

    /// <summary>Who isn't answered comes again. Only the third time in a row they take it for a no.</summary>
    public bool ForgivesSilence() => ++data.unheard <= Oversights;

    /// <summary>Beyond a point a no is answered with tools. A crew that has missed its pay doesn't wait for that point.</summary>
    public void OnRefuseProtest(ActorData speaker)
    {
        data.unheard = 0;
        if (IsOfCrew(speaker))
        {
            var missed = CrewOf(speaker)?.GetBackPayRate() ?? 0;
            if (missed > CrewsWait || Chance.Roll(.5f)) Run(DemandPaymentWarAction((int)(missed + 2), speaker.teamType));
            return;
        }
        var isOver = FightsAfterNo(speaker);
        SetHaveV(data.hateV + Soothed);
        if (isOver) TakeUpTools(speaker);
    }

    /// <summary>The next refusal is answered with tools, or may be.</summary>
    public bool FightsAfterNo(ActorData speaker) => IsOfCrew(speaker) || data.hateV + Soothed > Fights;

    void TakeUpTools(ActorData speaker)
    {
        var strength = data.hateV / 20 + data.hateV switch { >= MostHate => 3, >= 80 => 1, _ => 0 };
        var kind = ActorData.KindOf(Chance.Pick(protestActorList.DefaultIfEmpty(speaker).ToList()).ID); // whoever knows most people
        Run(DemandPaymentWarAction(strength, TradeOfStaff.GetValueOrDefault(kind, ActorData.IsStaff(kind) ? NoTrade : NoStaff)));
    }

    IEnumerable<Wait> DemandPaymentWarAction(int level, int type)
    {
        if (inAttackAction) yield break;
        inAttackAction = data.isArming = true;
        (data.armedLevel, data.armedTrade) = (level, type);
        ShowEventInfo(Text(ActorAttrManager.GetTitForBattle(type)), false, 12);
        yield return Seconds(5);
        ShowEventInfo(Text(ActorAttrManager.GetEventInfoForArmy(type)), false, 15);
        if (Chance.Roll(.5f))
        {
            yield return Seconds(5);
            ShowEventInfo(Text(ActorAttrManager.GetEventInfoForBFBattle(type)), false, 12);
            // Business is business: they buy their arms here.
            if (Chance.Roll(.5f)) RandomSystem.Instance.SendBuyEventForBattle(WorkerOf(type));
            else Visit.Begin<BuyersForBattle>(buyers => buyers.workerId = WorkerOf(type));
            yield return Seconds(60);
        }
        var ally = Allies.Of(level);
        if (ally >= 0) ShowEventInfo(Text(ActorAttrManager.GetuniteInfoc(type, ally)), true, 15);
        yield return Seconds(20);
        if (!IsSettled()) yield return Run(March(level, type, ally));
        inAttackAction = data.isArming = false;
    }

    /// <summary>Whoever is paid on the way turns round.</summary>
    IEnumerable<Wait> March(int level, int type, int ally)
    {
        var (warning, arrival) = (Warn("讨薪队伍即将袭击地堡", Game.attackRepairInterval), Now + Game.attackRepairInterval);
        while (Now <= arrival && !IsSettled()) yield return Seconds(1);
        yield return Run(WaitForPeace());
        if (IsSettled())
        {
            if (warning.Exists()) warning.DoDestroy();
            Notices.ShowTip(Text("unpaid_turn_round"));
            yield break;
        }
        Notices.ShowTip(Text("讨薪大军临近。请做好战斗准备!"));
        yield return Seconds(6);
        HomeBattle.Instance.DemandPaymentAttack(level, this, type, ally);
        data.isArming = false; // whoever leaves the fight has them before him again
        yield return Run(WaitForPeace());
    }

    /// <summary>After a victory they have helped themselves. After a defeat they still want their wages, though not tomorrow.</summary>
    public override void OnBattleCleaning(bool isWin)
    {
        base.OnBattleCleaning(isWin);
        if (isWin) refTimeForAction = Now + DaysToRecover * TimeSystem.Instance.oneDayTime;
        else foreach (var creditor in protestActorList.ToArray()) Settle(creditor);
    }

    protected override void OnLoaded()
    {
        protestActorList = [.. data.protestActorListStr.Split(Between).Select(Json.Read<ActorData>).OfType<ActorData>()];
        data.isArming &= protestActorList.Count > 0;
        if (!data.isArming) return;
        if (data.armedTrade >= 0) Run(DemandPaymentWarAction(data.armedLevel, data.armedTrade));
        else TakeUpTools(protestActorList[0]); // saved by a game that didn't know yet who marches
    }

    protected override void OnSaving() =>
        data.protestActorListStr = string.Concat(protestActorList.Select(creditor => Json.Write(creditor) + Between));
}
