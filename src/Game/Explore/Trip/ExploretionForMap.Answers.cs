namespace Lamplight.Game.Explore;

// What yes and no lead to. An answer either settles the matter, or opens a trade, a card table or a fight, which ends it later.
public sealed partial class ExploretionForMap
{
    public const int StepsInBox = 10;
    const int Agree = 1, Discretion = 3;

    /// <param name="OwnYes">How often people say yes when nobody tells them what to do.</param>
    /// <param name="Alone">What their own yes is, if it's another one than the player's.</param>
    /// <param name="Keen">Somebody among them who always says yes.</param>
    sealed record Ways(Action<ExploretionForMap> Yes, Action<ExploretionForMap> No, float OwnYes,
        bool YesIsOnlyABegin = false, bool NoIsOnlyABegin = false,
        Action<ExploretionForMap>? Alone = null, Func<ExploretionForMap, ActorData?>? Keen = null);

    static readonly Action<ExploretionForMap> Nothing = _ => { };

    static readonly Dictionary<exploreEventType, Ways> Answers = new()
    {
        [exploreEventType.beg] = new(party => party.Give(), party => party.land.OnResPoneAsRefusePepole(), OwnYes: .5f),
        [exploreEventType.expedition] = new(party => party.SearchRuin(), Nothing, OwnYes: .5f),
        [exploreEventType.scatteredDeal] = new(party => party.BuyOddGoods(), Nothing, OwnYes: .5f),
        [exploreEventType.pepleAskforHelp] = new(party => party.Give(), Nothing, OwnYes: 0),
        [exploreEventType.tellFindHold] = new(party => party.Take(party.Event.objId, party.Event.objNum), Nothing, OwnYes: 0),
        [exploreEventType.deal] = new(party => party.Trade(), Nothing, OwnYes: 1, YesIsOnlyABegin: true, Alone: party => party.BuyForTheBunker()),
        [exploreEventType.game] = new(party => party.Gamble(), Nothing, OwnYes: .5f, YesIsOnlyABegin: true,
            Alone: party => party.BetQuickly(), Keen: party => party.Gambler),
        [exploreEventType.mission] = new(party => party.OnBattle(), Nothing, OwnYes: 0, YesIsOnlyABegin: true),
        [exploreEventType.assisting] = new(party => party.OnBattle(), Nothing, OwnYes: 0, YesIsOnlyABegin: true),
        [exploreEventType.rob] = new(party => party.PayFee(), party => party.OnBattle(), OwnYes: 1, NoIsOnlyABegin: true),
        [exploreEventType.pepleRob] = new(party => party.Pay(), party => party.OnBattle(), OwnYes: 1, NoIsOnlyABegin: true),
        [exploreEventType.robAFExplore] = new(party => party.HandOver(), party => party.OnBattle(), OwnYes: 1, NoIsOnlyABegin: true),
    };

    /// <summary>Answers what the party has met: 0 no, 1 yes, 3 as they think best.</summary>
    public void OnGetReceiveMes(int receiveType)
    {
        if (curEventData is not { hasDeal: false } met || !Answers.TryGetValue(met.type, out var ways)) return;
        var isOwn = receiveType == Discretion;
        if (isOwn && met.IsRobbery && TalkThemRound())
        {
            met.hasDeal = true;
            GoOnExplore();
            return;
        }
        var agrees = isOwn ? WhyNot == null && (ways.Keen?.Invoke(this) != null || Stage.Chance.Roll(ways.OwnYes)) : receiveType == Agree;
        met.hasDeal = true;
        if (isOwn) Notices.ShowLine(agrees ? "探险队自行做了决定，同意了对方请求!!!" : "探险队自行做了决定，拒绝了对方请求!!!");
        // Whoever decides alone doesn't start a fight; robbers are always paid then.
        var opensSomething = !isOwn && (agrees ? ways.YesIsOnlyABegin : ways.NoIsOnlyABegin);
        if (!opensSomething) ShowEventInfo(agrees);
        (agrees ? isOwn ? ways.Alone ?? ways.Yes : ways.Yes : ways.No)(this);
        if (!opensSomething) GoOnExplore();
    }

    /// <summary>What they say about the answer, and what their people think of it.</summary>
    void ShowEventInfo(bool isAgree)
    {
        if ((isAgree ? Event.yesResultInfo : Event.noResultInfo).Length > 0) land.OnShowExploreEventResultInfo(Event, isAgree);
        ChengeFriendliness(isAgree);
    }

    void ChengeFriendliness(bool isAgree) => TellTheirPeople(isAgree ? Goodwill : -Goodwill, "deed_journey");

    void TellTheirPeople(int change, string why)
    {
        if (change != 0 && HasPeople) JourneyNews.InstanceOrNull?.OnShowExploreEventFriendLinessChenge(Event.tribe, change, why);
    }

    /// <summary>Gangs think nothing of anybody, and strangers nothing of us.</summary>
    bool HasPeople => Event.tribe is >= 0 and < Tribe.Gangs && Tribe.AreKnown;

    /// <summary>How much better or worse the people of the land think of us afterwards.</summary>
    public int Goodwill => HasPeople ? 2 * Math.Max(0, Event.friendliness) : 0;

    /// <summary>Coins that a yes costs now.</summary>
    public int Cost => Event.type switch
    {
        exploreEventType.beg or exploreEventType.pepleAskforHelp or exploreEventType.pepleRob => Event.objNum,
        exploreEventType.rob => Event.IsToll ? 2 * ExploreEventData.GetRobCostV() : ExploreEventData.GetRobCostV(),
        exploreEventType.robAFExplore => HasWhatTheyWant ? 0 : ExploreEventData.GetRobCostV(),
        exploreEventType.scatteredDeal => OddGoods * PriceOfOne,
        _ => 0,
    };

    int PriceOfOne => Math.Max(1, MarketSystem.GetObjCurPrice(Event.objId));

    /// <summary>As much of what somebody sells by the road as the purse pays for, but at least one.</summary>
    public int OddGoods => Math.Clamp(data.Purse / PriceOfOne, 1, Math.Max(1, Event.objNum));

    /// <summary>The purse doesn't cover it; those who ask find a way.</summary>
    public bool IsShort => Cost > data.carrieddMoney;

    /// <summary>The key of what keeps the party from saying yes; none if it can.</summary>
    public string? WhyNot => Event.type switch
    {
        exploreEventType.beg when data.carrieddMoney < Cost => Notices.lackCoin,
        exploreEventType.scatteredDeal when IsShort => Notices.lackCoin,
        exploreEventType.game when data.carrieddMoney < Game.GetMiniGameCapital() => Notices.lackCoin,
        _ => null,
    };

    /// <summary>They take it although the purse is too light: the rest is paid at home.</summary>
    void Pay() => data.carrieddMoney -= Cost;

    /// <summary>Takes no more than there is.</summary>
    void Lose(int coins) => data.carrieddMoney -= Math.Min(coins, data.Purse);

    /// <summary>Whoever is helped can point at something in return.</summary>
    public bool IsWorthHelping => land.HasHiddenSpot;

    void Give()
    {
        if (WhyNot != null)
        {
            land.OnResPoneAsRefusePepole();
            return;
        }
        Pay();
        if (Event.type == exploreEventType.beg) HomeFieldManager.InstanceOrNull?.HearMoreOfWorld(1);
        land.ShowBoxByHelpOther(Event);
    }

    void Take(int id, int num)
    {
        if (id == Ids.coinID) data.carrieddMoney += num;
        else if (ExploreData.IsPerson(id)) data.savedActorList.Add(id);
        else data.GetObj(id, num);
        Areas.InstanceOrNull?.Get(data.areaId).OnFound(id);
    }

    /// <summary>What a story ends with: a present, or a price that the purse may be too light for.</summary>
    public bool Settle(int id, int num)
    {
        if (num < 0 && data.carrieddMoney < -num) return false;
        Take(id, num);
        return true;
    }

    const float HoldsPlan = .15f; // of all ruins

    void SearchRuin()
    {
        Take(Event.objId, Event.objNum);
        FindPlan();
        land.OnResPoneAsAgreeExpedition();
    }

    /// <summary>Under a fallen wall lies now and then what somebody had meant to build.</summary>
    void FindPlan()
    {
        if (data.roomPlan > 0 || Game.researchCenter is not { } centre || !Stage.Chance.Roll(HoldsPlan)) return;
        var unknown = ResearchCenter.Planned.Where(room => !centre.HasAtlas(room)).ToList();
        if (unknown.Count == 0) return;
        data.roomPlan = Stage.Chance.Pick(unknown);
        Notices.ShowLine(string.Format(Text("field_plan_found"), GUItool.NameOf(data.roomPlan)));
    }

    void BuyOddGoods()
    {
        if (WhyNot != null) return;
        var (bought, price) = (OddGoods, PriceOfOne);
        data.carrieddMoney -= bought * price;
        data.GetObj(Event.objId, bought);
        TradersLedger.Instance.Bought(Event.objId, bought, price);
        Stage.Messages.Send(Notices.showGetObjTip, Event.objId, bought);
    }

    void Trade() => DealPanel.Instance.FlashData(data, DangerOfLand, GoOnExplore, OnBattle);

    /// <summary>Three heroes who have never fought see red.</summary>
    const float Respect = 1.3f;

    /// <summary>How much stronger the caravan's guards are than the party.</summary>
    float DangerOfLand => Opponents().GetTotalMonAttackV() * Respect / Math.Max(1, data.actorDataList.Sum(hero => hero.GetDefAttack()));

    void BuyForTheBunker()
    {
        var coins = data.carrieddMoney;
        data.GetAndBuyMapDefMat(1);
        if (data.carrieddMoney == coins) return; // nothing that they could pay or have room for
        data.hasTrading = true;
        Notices.ShowLine("expeditionGetLotsRes");
    }

    void Gamble() => ExploreMiniGamePanel.Instance.FlashData(this, Math.Max(0, Event.objId));

    void BetQuickly()
    {
        var stake = Stage.Chance.Range(1, 2) * (Game.GetMiniGameCapital() / 2);
        var wins = Stage.Chance.Roll(ChanceToWin * .01f);
        if (!wins) stake = Math.Min(stake, data.carrieddMoney);
        data.carrieddMoney += wins ? stake : -stake;
        Notices.ShowLine($"{Text(wins ? "expeditionMinigameIsWin" : "expeditionMinigameIsFailed")}   {Text(wins ? "getMoney" : "lossMoney")}{stake}");
    }

    /// <summary>Who hasn't enough coins pays in goods: of each kind as often all as the fee is worth it, but at least one piece.</summary>
    void PayFee()
    {
        var fee = Cost;
        var canPay = data.carrieddMoney >= fee;
        Lose(fee);
        if (canPay)
        {
            Notices.ShowLine(Event.IsToll ? Text("探险队不得不上缴了过路费！") : $"{Text("expeditionHaveToPayFees")} {fee:N0} {Text("coin")}");
            return;
        }
        var worth = data.hasedObjDic.Sum(find => (float)find.Value * MarketSystem.GetObjCurPrice(Math.Abs(find.Key)));
        var part = worth > 0 ? (int)(fee / worth) : 0;
        foreach (var (id, num) in data.hasedObjDic.ToList()) data.LostObj(id, Math.Max(1, part * num));
        Notices.ShowLine(Event.IsToll ? "势力士兵夺走了你的部分货物，作为过路费！" : "强盗们夺走了你的部分货物，作为保护费！");
    }

    /// <summary>They have watched the party dig, and want what it found.</summary>
    public bool HasWhatTheyWant => Event.befEffectEvent is { objNum: > 0 } find && data.hasedObjDic.ContainsKey(find.objId);

    void HandOver()
    {
        if (HasWhatTheyWant)
        {
            data.LostObj(Event.befEffectEvent!.objId, Event.befEffectEvent.objNum);
            Notices.ShowLine("探险队不得不交出了之前探索获得物资");
            return;
        }
        Lose(Cost);
        Notices.ShowLine("强盗们没有发现任何东西，搜刮了一些钱财悻悻然走了。");
    }

    /// <summary>What just happens to a party, without anybody asking.</summary>
    public void DoNoInteractEvent()
    {
        var (id, num) = (Event.objId, Event.objNum);
        switch (Event.type)
        {
            case exploreEventType.get:
                Take(id, num);
                Stage.Messages.Send(Notices.showGetObjTip, id, num);
                break;
            case exploreEventType.lost when id == Ids.coinID: Lose(num); break;
            case exploreEventType.lost: data.LostObj(id, num); break;
            case exploreEventType.box:
                land.AddStepOrHP(StepsInBox, true);
                data.AddHpByBox();
                Notices.ShowTip(Text("获得一些补给，体力+10！"));
                Deeds.Tell(Deed.OpenedBox);
                break;
        }
    }
}
