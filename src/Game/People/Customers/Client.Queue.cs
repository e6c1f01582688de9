using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// The customer's road: to the room, into the queue, and away with the goods.
public partial class Client
{
    const float SameStorey = 2;

    public float eventWaitRefTime; // when the present wait began

    /// <summary>Guests of the rocket walk to their part of it.</summary>
    public void GoRocket() => TransState(goToBuilding);

    void OnGobuiding()
    {
        if (curBuilding.Exists()) SetTarget(curBuilding.GetWaitPos());
        else if (rocketPart.Exists()) SetTarget(rocketPart.GetWaitPos());
        Run(GoBuildingAction());
    }

    IEnumerable<Wait> GoBuildingAction()
    {
        while (actionState == goToBuilding)
        {
            if (curOrder is { num: > 1 } many && Chance.Roll(0.2f)) ShowMood(many.itemId);
            else if (Chance.Roll(0.05f) && BubbleLayer.Here.IsQuietAround(Position))
                Say(ActorAttrManager.GetGobuildingChat(OnItsMind()));
            yield return Seconds(0.2f);
        }
    }

    /// <summary>The kind of room it thinks of: the shop, or where the goods are made; -1 for none.</summary>
    int OnItsMind() => !curBuilding.Exists() ? -1 : itemData is { building: > 0 } goods && Chance.Roll(.5f) ? goods.building : curBuilding.data.ID;

    /// <summary>Each second on the way: the queue may have moved up.</summary>
    void MoveUp()
    {
        if (curBuilding.Exists())
        {
            if (curBuilding.CanWaitForOrder()) SetTarget(curBuilding.GetWaitPos());
        }
        else if (!rocketPart.Exists() && Chance.Roll(0.05f)) FindFactory();
    }

    void ReachBuilding()
    {
        if (curOrder == null) ArriveWithoutOrder();
        else if (!curBuilding.Exists())
        {
            if (rocketPart.Exists()) rocketPart.OnActorReched(this);
            else FindFactory();
        }
        else if (MathF.Abs(Position.Y - curBuilding.FloorHeight) > SameStorey) SetTarget(curBuilding.GetWaitPos());
        else if (curBuilding.data.isSale && curBuilding.CanWaitForOrder()) TransState(waitForOrder);
        else if (curBuilding.data.isSale && StoreCoversOrder && SellsByItself(curBuilding)) curBuilding.ReceiveOrderByManual(this);
        else Complain();
    }

    void ArriveWithoutOrder()
    {
        targetType = -1;
        Log(Name + "  没有订单 ");
        if (!curBuilding.Exists() || Chance.Roll(0.5f)) TransState(randomMove);
        else Ask(curBuilding.Manager);
    }

    void OnWaitForOrder()
    {
        if (rocketPart.Exists() || !curBuilding.Exists())
        {
            StandStill();
            return;
        }
        if (!curBuilding.HasPlaceFor(this))
        {
            TransState(randomMove);
            return;
        }
        ChengeOrderItem();
        if (actionState != waitForOrder || curOrder == null) return;
        eventWaitRefTime = Now;
        ShowMood(curOrder.itemId);
        StandStill();
        // At once, before somebody else takes the last place.
        if (itemData != null) curBuilding.AddWaitPerson(this, itemData);
        Deeds.Tell(Deed.StoodInLine, about: curOrder.itemId);
    }

    /// <summary>Each second in the queue. It waits a whole day, but not all of it for the same thing.</summary>
    void Queue()
    {
        if (rocketPart.Exists() || curOrder == null) return;
        if (curBuilding is not { turnOnPower: true } || !curBuilding.Exists())
        {
            TransState(leave);
            return;
        }
        ChengeOrderItem();
        if (actionState != waitForOrder || curOrder == null) return;
        if (Chance.Roll(0.005f)) ShowOtherChat("好慢啊。。。 ");
        else if (Chance.Roll(0.03f)) mAnimator?.Play(Chance.Roll(0.5f) ? "wave" : "talk");
        if (!StoreCoversOrder && Now - eventWaitRefTime > GameInfo.Instance.maxWaitTimeForClient) SettleForOtherGoods();
        // Others may want what there is; a queue of the disappointed would keep them away for ever.
        if (!StoreCoversOrder && GivesUpAfterADay(eventWaitRefTime)) return;
        if (!moodUnit.Exists()) ShowMood(curOrder.itemId);
    }

    /// <summary>Whoever has waited for so long goes, without a grudge.</summary>
    bool GivesUpAfterADay(float since)
    {
        if (Now - since <= TimeSystem.Instance.oneDayTime) return false;
        Say("waited_a_day");
        TransState(leave);
        return true;
    }

    void OnWaitForItem()
    {
        if (curBuilding.Exists()) SetTarget(curBuilding.GetRandomPos());
    }

    void WaitAtCounter()
    {
        if (curBuilding is not { turnOnPower: true } || !curBuilding.Exists()) TransState(leave);
        else if (Chance.Roll(0.3f)) SetTarget(curBuilding.GetWaitForItemPos());
    }

    /// <summary>Takes what was ordered from the counter and leaves, content.</summary>
    public override void GetItemAndFinishOrder(int itemId)
    {
        // At once, like the goods and the coins: the game may be saved before the customer has packed up.
        if (!isBad) GameInfo.Instance.AddOrSubPopularity((curOrder?.num ?? 1) * GameInfo.Instance.GetpRateByDrug());
        Run(GetItemAndLeave(itemId));
    }

    IEnumerable<Wait> GetItemAndLeave(int itemId)
    {
        if (curBuilding.Exists() && ThrowGoods(itemId, curBuilding.GetItemPos())) yield return Seconds(0.6f);
        TransState(waitForCommand);
        StandStill();
        if (Chance.Roll(0.1f)) Thank();
        FillBag(-1);
        yield return Seconds(0.3f);
        if (leader is Client group && group.Exists()) group.CallBack(this);
        else TransState(leave);
    }

    bool ThrowGoods(int itemId, Vector3 counter)
    {
        SetTarget(counter);
        if (HomeFieldManager.Instance.GetItemObj(itemId, counter + Chance.InSphere() + Vector3.UnitY) is not { } goods) return false;
        goods.Leap(5 * Chance.InSphere());
        goods.FlyToClient(this);
        return true;
    }

    void Thank()
    {
        if (Chance.Roll(0.5f)) Say("太棒了，多谢！");
        else ShowMood(Mood.happy);
        mAnimator?.Play("cheer");
        Voice(happyAudio);
    }
}
