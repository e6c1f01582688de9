namespace Lamplight.Game.Events;

// People who trade with the bunker when its store is full enough to be talked about.
public sealed partial class RandomSystem
{
    public List<int> askForMatList = [1044, 1, 2, 4, 6, 7, 8]; // what they may deal in
    public float refTime = -25; // of the last look

    const int LastTrader = 409;

    int rumourInWeek = -1;

    protected override void Update()
    {
        if (GameInfo.InstanceOrNull is not { researchCenter: { } centre } game || Now - refTime <= game.randomEventInterval) return;
        refTime = Now;
        if (!HasRoomForTraders || GameTestManager.InstanceOrNull is { closeRandomEvent: true }) return;
        if (!Chance.Roll(.7f)) CalculateAndSendTribeEvent();
        else if (centre.data.level > game.activeBuyAndSaleEventLv) CalculateAndSendDiscreteEvent();
    }

    static bool HasRoomForTraders =>
        !HomeBattle.IsOn && Game is { InHome: true, battery: { } turret } && turret.waitPersonDic.Count <= turret.maxWaitOrderNum;

    /// <summary>Somebody of a tribe, or of the gangs, comes on their own account.</summary>
    void CalculateAndSendTribeEvent()
    {
        if (TribeSystem.HasListeners && TribeSystem.InstanceOrNull is { HadVisitToday: false } tribes)
            Chance.Pick(tribes.Everybody.ToList()).SendPeople();
    }

    void CalculateAndSendDiscreteEvent()
    {
        if (!Chance.Roll(.3f))
        {
            SpreadRumour();
            return;
        }
        var plenty = askForMatList.FindAll(id => Game.GetObjStoredNum(id) > Game.GetMaxStoreNumByObjId(id, false) / 3);
        if (plenty.Count == 0) return;
        var trader = Chance.Pick(Game.clientDefData.Keys.Where(id => id <= LastTrader).ToList());
        var (buys, thing) = (Chance.Roll(.5f), Chance.Pick(plenty));
        var (num, rate) = buys
            ? TradersLedger.Instance.Fair(thing, GetBuyObjNum(thing), 4 * Chance.Range(-5, 5))
            : (GetSaleObjNum(thing, false), 5 * Chance.Range(-5, 5));
        SendOneRandomEvent(new RandomEvent
        {
            actorId = trader, actorName = MyTool.GetRandomName(trader), curType = (int)(buys ? infoType.askForBuy : infoType.askForSale),
            itemId = thing, itemNum = num, rate = rate,
        });
    }

    /// <summary>Gangs that have just robbed a tribe look for the next door; a siren a week is enough for everybody.</summary>
    void SpreadRumour()
    {
        var areBold = rumourInWeek != TimeSystem.Instance.WeekIndex && TribeSystem.InstanceOrNull is { noMansLand.disasterEffV: > 0 }
            && Game.ResearchLevel >= Game.activeGangsLv;
        if (!areBold || !Worries.HasRoomForMore || !Chance.Roll(.5f)) return;
        rumourInWeek = TimeSystem.Instance.WeekIndex;
        March.Warn(isCertain: false);
    }

    public void SendOneRandomEvent(RandomEvent randomeEvent) => Visitors.Instance.CreateRandomEventClient(new EventData(randomeEvent), randomeEvent);

    /// <summary>Whoever arms a crowd against the bunker sends somebody to its own shop, and pays twice the price to have it soon.</summary>
    public void SendBuyEventForBattle(int workerId)
    {
        if (HomeFieldManager.Instance.GetBuildingsByID(Ids.wareHouseID) is not { Count: > 0 } shops) return;
        if (Chance.Pick(shops).GetCanOrderItem() is not (> 0 and var goods)) return;
        var (num, rate) = TradersLedger.Instance.Fair(goods, GetBuyObjNum(goods), TwiceThePrice);
        SendOneRandomEvent(new RandomEvent
        {
            actorId = workerId, actorName = MyTool.GetRandomName(workerId), curType = (int)infoType.askForBuy, itemId = goods, itemNum = num, rate = rate,
        });
    }

    const int TwiceThePrice = 100; // percent on top

    /// <summary>How many of a thing a buyer asks for.</summary>
    public int GetBuyObjNum(int objId) => (int)(Game.GetObjStoredNum(objId) * Chance.Range(.1f, .4f)) is > 0 and var num ? num : Chance.Range(1, 4);

    /// <summary>How many of a thing a seller brings.</summary>
    public int GetSaleObjNum(int objId, bool isOffer)
    {
        var num = Game.GetObjStoredNum(objId) + Chance.Range(-1, 2);
        return Math.Min(num < 1 ? Chance.Range(1, 4) : num, Game.GetMaxStoreNumByObjId(objId, false));
    }
}
