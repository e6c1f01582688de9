namespace Lamplight.Game.Bunker;

// What comes from above, and the first six who want to buy something.
public sealed partial class HomeFieldManager
{
    const float HurryAfter = 30;

    /// <summary>Somebody up there sends what a mission has promised.</summary>
    public void CreateDropUnitFromBase(MisEventData misEventData) => Parcel.Drop(misEventData.giftId);

    /// <summary>Six people have seen the lamp. Five of them are hungry.</summary>
    public void CreateFirstClient()
    {
        if (GetBuildingByID(Ids.wareHouseID) is not { } shop) return;
        var visitors = new List<Client>();
        for (var i = 0; i < 6; i++)
        {
            if (CreatClient(Visitors.Instance.GetSysClientClientId(Chance.Range(0, 3)), null) is not { } visitor) continue;
            visitor.Position = new Vector3(Chance.Range(15, 39), Altitude.Road, 1);
            visitor.TransState(ActionState.randomMove);
            visitor.SetTarget(shop.GetRandomPos());
            visitor.SetMaxSpeed(i == 0 ? 8 : Chance.Range(1f, 8));
            visitors.Add(visitor);
        }
        Run(firstClientAction(visitors, shop));
    }

    IEnumerable<Wait> firstClientAction(List<Client> visitors, Building shop)
    {
        yield return ToEnd(WaitForShop(visitors, shop));
        foreach (var (place, visitor) in visitors.Index())
        {
            if (!visitor.Exists()) continue;
            if (place < 5) SendToBuyFood(visitor, shop);
            else
            {
                visitor.TransState(ActionState.leave);
                visitor.SetMaxSpeed(Chance.Range(5f, 8));
            }
            yield return Seconds(.3f);
        }
        yield return ToEnd(Grumble(visitors));
    }

    /// <summary>They look round until it opens, or until they can't wait any longer.</summary>
    IEnumerable<Wait> WaitForShop(List<Client> visitors, Building shop)
    {
        var start = Now;
        yield return NextFrame;
        do
        {
            foreach (var visitor in visitors.Where(visitor => visitor.Exists()))
            {
                if (!Chance.Roll(.2f)) visitor.SetTarget(shop.GetRandomPos());
                else
                {
                    visitor.Say(Chance.Roll(.5f) ? "有火药么" : "烧死这帮怪物");
                    yield return Seconds(.5f);
                }
            }
            if (!shop.TurnOnPower) yield return Seconds(1);
        }
        while (!shop.TurnOnPower && Now - start <= HurryAfter);
    }

    /// <summary>Whoever isn't in the queue has something to say, until the last of them has gone.</summary>
    IEnumerable<Wait> Grumble(List<Client> visitors)
    {
        while (visitors.Exists(visitor => visitor.Exists()))
        {
            foreach (var visitor in visitors.Where(visitor => visitor.Exists() && visitor.actionState != ActionState.waitForOrder))
            {
                if (!Chance.Roll(.1f) || !BubbleLayer.Here.IsQuietAround(visitor.Position)) continue;
                visitor.Say(Chance.Pick([.. Barks.ToRooms[Ids.wareHouseID], "等下再过来", "再去其他地方看看"]));
                yield return Seconds(.1f);
            }
            yield return Seconds(1);
        }
    }

    static void SendToBuyFood(Client visitor, Building shop)
    {
        visitor.curBuilding = shop;
        visitor.GoFactory();
        visitor.curOrder ??= new OrderData { num = 1 };
        visitor.curOrder.itemId = Ids.foodId;
    }
}
