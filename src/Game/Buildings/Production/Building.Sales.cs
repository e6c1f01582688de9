namespace Lamplight.Game.Buildings;

// A sale: the goods leave the store, the customer takes them, and coins fly to the purse.
public partial class Building
{
    /// <summary>Nobody has to tap the customers.</summary>
    protected bool ServesItself => data.isAuto && !data.isPauseAuto;

    const float EagerFor = 1.2f; // seconds

    static readonly Vector3 BehindCounter = new(4, -1, 0); // low, so that the wishes of those who wait stay in view

    float servedAt = -EagerFor;
    MoodUnit? answer; // from behind the counter

    /// <summary>Whoever sells as fast as they can click now and then clicks beside the next customer, and means no room.</summary>
    public bool IsEagerlyServed => Clock.RealNow - servedAt < EagerFor;

    /// <summary>The player has clicked on this customer.</summary>
    public void Serve(ActorBase customer)
    {
        servedAt = Clock.RealNow;
        if (customer.curOrder is { } order && Game.GetObjStoredNum(order.itemId) < order.num && Chance.Roll(.5f)) Answer();
        ReceiveOrderByManual(customer);
    }

    /// <summary>Whoever looks for the goods can't be seen, but has something to say.</summary>
    void Answer()
    {
        if (answer.Exists()) return;
        answer = MainUIPanel.InstanceOrNull?.Speak(this, BehindCounter, waitPersonDic.Count > 1 && Chance.Roll(.5f) ? "needWaitTip" : "货物暂时还未生产好！");
    }

    /// <summary>One customer is served: the player has clicked on him, or the room sells by itself.</summary>
    public void ReceiveOrderByManual(ActorBase customer)
    {
        if (!CanBeServed(customer) || customer.curOrder is not { num: > 0 } order || Game.GetObjStoredNum(order.itemId) < order.num) return;
        Game.SubObjFormWareHouse(order.itemId, order.num);
        SaleGoods(customer);
        Deeds.Tell(Deed.Served, about: order.itemId);
    }

    public void ReceiveOrderByAuto()
    {
        foreach (var customer in waitPersonDic.Keys.ToList())
            if (customer.Exists() && customer.actionState == ActionState.waitForOrder) ReceiveOrderByManual(customer);
    }

    /// <summary>Whoever has been served, leaves or lies dead buys nothing more.</summary>
    static bool CanBeServed(ActorBase customer) => customer is { curOrder: not null } && customer.Exists() && customer.actionState
        is not (ActionState.talkWithPlayer or ActionState.waitForCommand or ActionState.leave or ActionState.escape or ActionState.death);

    /// <summary>The goods are out of the store already; now the customer gets them and pays.</summary>
    public virtual void SaleGoods(ActorBase finishOrderActor)
    {
        finishOrderActor.ClearMood();
        finishOrderActor.TransState(ActionState.talkWithPlayer);
        var order = finishOrderActor.curOrder!;
        finishOrderActor.GetItemAndFinishOrder(order.itemId);
        MarketSystem.InstanceOrNull?.DoDeal(order.itemId, 1);
        var coins = PriceOf(order);
        Game.Earn(coins, finishOrderActor);
        ShowAddedCoinDelay(finishOrderActor, coins);
        CountSale(order, coins);
        foreach (var waiting in waitPersonDic.Keys)
            if (waiting.Exists() && waiting.moodUnit.Exists()) waiting.moodUnit.FlashIsCanDeal();
    }

    /// <summary>Whoever orders many at once pays double.</summary>
    static int PriceOf(OrderData order)
    {
        long price = MarketSystem.GetObjCurPrice(order.itemId);
        return order.num > 1 ? (int)Math.Min(price * order.num * (order.priceRate / 100 + 1), int.MaxValue) : (int)price;
    }

    internal static void CountSale(OrderData order, int coins)
    {
        Deeds.Tell(Deed.TookIn, coins);
        Deeds.Tell(Deed.Sold, order.num, order.itemId);
    }

    /// <summary>The coins float up over whoever paid them.</summary>
    public void ShowAddedCoinDelay(ActorBase customer, int coins)
    {
        MyTool.SetAudio(Audio.coin, Object, is3D: true);
        customer.ShowRising($"+{coins}", Tones.Amber, "coin");
    }

    /// <summary>A hint for players who still wait for their customers.</summary>
    public IEnumerable<Wait> ShowClickClient()
    {
        yield return Seconds(30);
        if (HomeBattle.InstanceOrNull is { IsFought: true }) yield break; // nobody looks for customers now
        if (Game.battery is { } turret && turret.Exists()) CamContrallor.InstanceOrNull?.SliderToBuildingPos(turret, false);
        Notices.ShowTip(Text("点击路上的顾客，会加快他们的行走速度。"));
    }
}
