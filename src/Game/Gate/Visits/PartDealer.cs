namespace Lamplight.Game.Gate;

/// <summary>
/// Twenty people with a heavy sack who happen to have the very part that is missing here. Where they found it is their
/// business; they fit it for the same price.
/// </summary>
public sealed class PartDealer : Visit
{
    const int Porters = 20, FirstPart = 10001, FirstRocketPart = 20000;

    public int part;

    public static void Come(int missedPartId)
    {
        var isHere = Visitors.allClientsList.Exists(visitor => visitor.Exists() && visitor.eventData?.objId / 100 == missedPartId / 100);
        if (!isHere) Begin<PartDealer>(dealer => dealer.part = missedPartId);
    }

    protected override IEnumerable<Wait> Come()
    {
        yield return Until(() => !HomeBattle.Instance.IsFought);
        var kind = GetCivilianID();
        var offer = new EventData
        {
            actorId = kind, actorName = MyTool.GetRandomName(kind), type = infoType.askForSale, objId = part, objNum = 1,
            content = Text("你们一定需要这些部件吧，我们废了很大的工夫才配齐了这些。价格不贵还包安装呢！"),
        };
        if (Bring(kind, "client", offer) is not { } dealer) yield break;
        dealer.FillBag(-1);
        dealer.GoEventPos();
        dealer.SetMaxSpeed(Chance.Range(3f, 4));
        for (var i = 0; i < Porters && dealer.Exists(); i++)
        {
            Follow(dealer, GetCivilianID(), 5, 6)?.FillBag(-1);
            yield return NextFrame;
        }
        yield return Until(() => !dealer.Exists());
    }

    /// <summary>There is only one of each.</summary>
    public static bool Sells(int objId) => objId >= FirstPart;

    /// <summary>A spare part for a room is fitted by those who bring it; everything else is delivered.</summary>
    public static bool FitsIt(Client dealer, EventData offer)
    {
        if (offer.objId is < FirstPart or >= FirstRocketPart) return false;
        // Until it is in its place it lies in the warehouse, and stays there if the work is never finished.
        Game.AddObjToWareHouse(offer.objId, 1, true);
        if (Home.GetBuildingsByID(offer.objId / 100).Find(room => !room.HasPart(offer.objId % 10)) is not { } site) return false;
        site.BeginRepair(1);
        foreach (var fitter in dealer.mCrew.OfType<Client>().Where(porter => porter.Exists()).Append(dealer))
        {
            fitter.leader = null;
            fitter.CleanBag();
            Fitters.SetToWork(fitter, site, offer.objId % 10);
            fitter.SetMaxSpeed(Stage.Current.Chance.Range(6f, 8));
        }
        dealer.Say("呵呵，我们来了！！");
        return true;
    }
}
