using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// People who bring goods into the bunker, or take some away.
public partial class Client
{
    const float LongestWalk = 20; // whoever takes longer throws the goods the rest of the way

    void OnCarryTo()
    {
        FillBag(-1);
        SetTarget(new Vector3(Chance.Range(-.6f, 3) - 4, Surface, Chance.Range(3f, 4)));
        Run(OnCarryAction());
    }

    void OncarryBack()
    {
        CleanBag();
        SetTarget(new Vector3(-5, Surface, 1));
        Run(OnCarryAction());
    }

    IEnumerable<Wait> OnCarryAction()
    {
        var (set, reach) = (Now, Chance.Range(.5f, 2));
        while (Now - set <= LongestWalk && WayLeft > reach && actionState is carryTo or carryBack) yield return NextFrame;
        if (actionState is not (carryTo or carryBack)) yield break;
        HandOver();
        yield return Seconds(.7f);
        TransState(leave);
    }

    float WayLeft => aiPath is { HasDestination: true } path ? ((path.Destination - Position) with { Y = 0 }).Length() : 0;

    /// <summary>The load changes hands: out of the sack into the warehouse, or the other way.</summary>
    public void HandOver()
    {
        if (eventData is not { objId: > 0 } deal) return;
        var game = GameInfo.Instance;
        var comesIn = deal.type is infoType.askForSale or infoType.freeOffer;
        if (!comesIn && game.GetObjStoredNum(deal.objId) < carryGoodNum)
        {
            Say(deal.type == infoType.askForBuy ? deal.content : "没有了啊，白跑一趟");
            deal.refusedNum += carryGoodNum;
            deal.tribe?.GetDealFailed(deal, carryGoodNum);
            return;
        }
        if (comesIn) game.AddObjToWareHouse(deal.objId, carryGoodNum, true);
        else game.SubObjFormWareHouse(deal.objId, carryGoodNum);
        if (deal.type == infoType.askForBuy) PayFor(deal);
        if (comesIn) CleanBag();
        else FillBag(-1);
        if (visit.Exists()) visit.OnHandedOver(this, carryGoodNum);
        Object.ShakeScale(1, .3f);
        Throw(deal.objId, comesIn);
    }

    /// <summary>As agreed with whoever sent them: all loads together bring what was shown, to the last coin.</summary>
    void PayFor(EventData deal)
    {
        var before = GatePrice.Of(deal.objId, deal.paidNum, deal.priceRate);
        deal.paidNum += carryGoodNum;
        var coins = GatePrice.Of(deal.objId, deal.paidNum, deal.priceRate) - before;
        GameInfo.Instance.Earn(coins, this);
        Building.CountSale(new OrderData { itemId = deal.objId, num = carryGoodNum }, coins);
    }

    /// <summary>One sees it fly, from the one to the other.</summary>
    void Throw(int goods, bool comesIn)
    {
        var from = Position + 2 * Vector3.UnitY - (comesIn ? Vector3.Zero : Chance.Range(3f, 5) * Vector3.UnitX);
        if (HomeFieldManager.Instance.GetThing(goods, from) is not { } thing) return;
        thing.Get<Body>()?.Velocity = Chance.Range(3f, 5) * Vector3.UnitY + (comesIn ? -1 : 1) * Chance.Range(1f, 2) * Vector3.UnitX;
        Run(PutAway(thing));
    }

    static IEnumerable<Wait> PutAway(Pickup thing)
    {
        yield return Seconds(.9f);
        if (thing.Exists()) HomeFieldManager.Instance.ReturnPickup(thing);
    }
}
