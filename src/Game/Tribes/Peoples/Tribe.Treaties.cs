namespace Lamplight.Game.Tribes;

// What treaties about its land bring each week: buyers one day, materials on another, and a bill.
public sealed partial class Tribe
{
    const int PayKind = 5;

    /// <summary>They come for a lot of one thing, as agreed. Whoever has nothing for them breaks the treaty a little.</summary>
    public void DoBuyGoodsByAgreement()
    {
        var factories = MarketSystem.Factories.ToList();
        if (factories.Count == 0) return;
        var goods = factories.Select(GetRandomItemForTribeBuy).Where(id => id > 0).ToList();
        if (goods.Count == 0)
        {
            Resent(-5, "deed_nothing_there", " 部落交易未完成。对方很失望！！ ");
            return;
        }
        var thing = Chance.Pick(goods);
        var (num, rate) = Fair(thing, GetBuyObjNum(thing, true));
        Notices.ShowTip(People + Text("根据地块协议，将要采购一批货物") + GUItool.NameOf(thing));
        PickUp.Send(new EventData
        {
            type = infoType.askForBuy, objId = thing, objNum = num, priceRate = rate, actorId = KindOf(Porters), tribe = this,
        }, isTreaty: true);
    }

    const int Porters = 30;

    /// <summary>The weekly load from this land goes on the bill. While the last one isn't paid, the cart stays at home.</summary>
    public void DoSaleMatByAgreement(int areaId)
    {
        if (data.saleMatCost > 0)
        {
            ChengeFriendLinss(-5, "deed_unpaid");
            InfoTipManager.Warn(People + Text("treaty_unpaid"), ShowBill);
            return;
        }
        var (mat, num) = (GetMatFromSelfAreaID(areaId), GetOfferObjNum());
        if (mat < 1 || num < 1) return;
        Notices.ShowTip(People + Text("将要送材料") + GUItool.NameOf(mat));
        Delivery.Send(new EventData { type = infoType.askForSale, objId = mat, actorId = KindOf(Porters), tribe = this }, num, isTreaty: true);
    }

    /// <summary>All of a delivery has arrived, or been fetched.</summary>
    public void OnDealDone(int objId, int num, bool isSupply)
    {
        ChengeMilitary(1);
        if (!isSupply) return;
        var cost = MarketSystem.Instance.GetObjMatPrice(objId) * num;
        data.saleMatCost += cost;
        TimeSystem.Instance.DoAccountByType(PayKind, cost);
        Notices.ShowTip(People + Text("专供材料完成"));
        InfoTipManager.Tell($"{People} · {string.Format(Text("tribe_pay_bill"), data.saleMatCost)}", seconds: 20)?.ShowWayTo(ShowBill);
    }

    internal void ShowBill() => TribeWin.InstanceOrNull?.FlashData(this);

    public Price Bill => Price.Coins(data.saleMatCost);

    public void PayBill()
    {
        if (!Bill.Ask()) return;
        Bill.Pay();
        TimeSystem.Instance.DoAccountByType(PayKind, -data.saleMatCost);
        data.saleMatCost = 0;
        ChengeFriendLinss(2, "deed_paid");
    }
}
