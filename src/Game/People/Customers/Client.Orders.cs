using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// Where a customer buys, and what.
public partial class Client
{
    const int FirstGood = 1000;
    const int WantsMany = 2; // refugees who buy for their whole group

    /// <summary>Looks for a room with a place in its queue. Whoever has found none for half a day looks for somebody to complain to.</summary>
    public override void FindFactory()
    {
        curBuilding = null;
        var shops = HomeFieldManager.Instance.GetCanDealBuildingList();
        if (shops.Count > 0)
        {
            curBuilding = Chance.Pick(shops);
            GoFactory();
            return;
        }
        finedAdim = IsFedUp ? FindAdministrator() : null;
        TransState(finedAdim.Exists() ? askforAdmin : randomMove, true);
    }

    /// <summary>Sets out to its room and makes its order there.</summary>
    public virtual void GoFactory()
    {
        TransState(goToBuilding);
        SetOrderByFactory();
    }

    public void SetOrderByFactory()
    {
        if (!curBuilding.Exists()) return;
        var wanted = curBuilding.GetCanOrderItem();
        if (wanted < 1)
        {
            curOrder = null;
            Ask(curBuilding.Manager);
            return;
        }
        curOrder = new OrderData { itemId = wanted };
        if (BuysMany()) curOrder.WantMany();
        TakeDefinition(wanted);
    }

    /// <summary>Takes up an order that was made before.</summary>
    public void GoOnBuying(Building room, OrderData order)
    {
        (curBuilding, curOrder) = (room, order);
        TakeDefinition(order.itemId);
        TransState(goToBuilding);
    }

    bool BuysMany()
    {
        var game = GameInfo.Instance;
        if (game.ResearchLevel < 2) return false;
        var isHardTime = HomeWeatherManager.Current != Disaster.fine;
        return refugeesType == WantsMany || Chance.Roll(isHardTime ? 0.1f : game.settingData.richRate * 0.2f);
    }

    void TakeDefinition(int item)
    {
        if (item < FirstGood) itemData = new ItemData { ID = item };
        else if (GameInfo.Instance.itemDefData.TryGetValue(item, out var definition)) itemData = new ItemData(definition);
        else
        {
            Log("订单物件id错误 " + item);
            return;
        }
        if (curOrder is { num: > 1 } many) itemData.priceRate = many.priceRate * 0.01f;
    }

    /// <summary>What was ordered has been taken off the shelves since: it takes something else, or goes elsewhere.</summary>
    void ChengeOrderItem()
    {
        if (curOrder == null || curBuilding!.Offers(curOrder.itemId)) return;
        if (curBuilding.GetCanOrderItem() is > 0 and var other)
        {
            SettleFor(other);
            return;
        }
        curBuilding = null;
        FindFactory();
    }

    /// <summary>A few customers who want what is sold out would otherwise close the shop for everybody behind them.</summary>
    void SettleForOtherGoods()
    {
        if (curBuilding!.GetCanOrderItem() is > 0 and var other && GameInfo.Instance.GetObjStoredNum(other) > 0) SettleFor(other);
    }

    void SettleFor(int other)
    {
        curOrder = new OrderData { itemId = other };
        TakeDefinition(other);
        ShowMood(other);
    }

    /// <summary>The administrator of some factory, or of the kind of room it came for.</summary>
    Administrator? FindAdministrator()
    {
        var factories = HomeFieldManager.Instance.GetActivedFactroyList();
        if (factories.Count == 0) return null;
        return (targetType < 0 ? Chance.Pick(factories) : factories.FindLast(room => room.data.ID == targetType))?.Manager;
    }

    static bool SellsByItself(Building room) => room.data is { isAuto: true, isPauseAuto: false };

    bool StoreCoversOrder => curOrder != null && GameInfo.Instance.GetObjStoredNum(curOrder.itemId) >= curOrder.num;
}
