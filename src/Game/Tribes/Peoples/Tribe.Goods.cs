namespace Lamplight.Game.Tribes;

// What it asks for and offers, and how much.
public sealed partial class Tribe
{
    const int KindsFrom = 200, KindsInATribe = 50, Civilians = 20;
    const int OfficerKind = 20, Beggar = 0;
    const float ShareOfStore = .4f, FullShelf = 1 / 3f;

    static HomeFieldManager Home => HomeFieldManager.Instance;

    static int KindOf(int tribe, int place) => KindsFrom + KindsInATribe * tribe + place;
    int KindOf(int place) => KindOf(ID, place);

    /// <summary>Who speaks for this tribe, as a kind.</summary>
    public static int EnvoyOf(int tribe) => KindOf(tribe, OfficerKind);

    /// <summary>Somebody who lives there and speaks for nobody else.</summary>
    public static bool IsOrdinary(int kind) => (kind - KindsFrom) % KindsInATribe < Civilians;

    /// <summary>
    /// What helps in its trouble: weapons against neighbours, medicine against wounds and plague, food
    /// against hunger. -1 for nothing.
    /// </summary>
    /// <param name="isOffer">Somebody who comes with an offer asks for arms only when there is no gear.</param>
    public int GetBuyOrAskItemInDisaster(bool isOffer)
    {
        var item = -1;
        if (warState == 1)
        {
            item = GetRandomItemForTribeBuy(Ids.equipFactoryID);
            if (item < 1 || !isOffer && Chance.Roll(.5f)) item = GetRandomItemForTribeBuy(Ids.energyFactoryID);
        }
        if (warState == 2) item = GetRandomItemForTribeBuy(Ids.drugFactoryID);
        return curDisaster switch
        {
            Disaster.inCivilStrife =>
                (Chance.Roll(.5f) ? GetRandomItemForTribeBuy(Ids.equipFactoryID) : -1) is > 0 and var gear
                    ? gear
                    : GetRandomItemForTribeBuy(Ids.energyFactoryID),
            Disaster.inFamine => GetRandomItemForTribeBuy(Ids.foodFactoryID),
            Disaster.inPlague => GetRandomItemForTribeBuy(Ids.drugFactoryID),
            _ => item,
        };
    }

    /// <summary>Goods of this kind of factory that lie on its shelves, rather those of which there are many; -1 for none.</summary>
    public int GetRandomItemForTribeBuy(int factoryId)
    {
        var goods = Home.GetActivedBuildingList().Where(room => room.isFactory && room.data.ID == factoryId).SelectMany(GoodsOf)
            .Where(id => Game.GetObjStoredNum(id) > 0).Distinct().ToList();
        var plenty = goods.FindAll(HasPlenty);
        return plenty.Count > 0 ? Chance.Pick(plenty) : goods.Count > 0 ? Chance.Pick(goods) : -1;
    }

    static IEnumerable<int> GoodsOf(Building factory) =>
        factory.KnownGoods.Where(id => !factory.data.lockItemList.Contains(id));

    static bool HasPlenty(int id) => Game.GetObjStoredNum(id) > FullShelf * Game.GetMaxStoreNumByObjId(id, false);

    public Building? GetFactoryByItemId(int itemId) => Home.GetActivedBuildingList().Find(room => room.isFactory && GoodsOf(room).Contains(itemId));

    /// <summary>Something from its land, rather what the player has asked for; -1 for nothing.</summary>
    public int GetMatFromSelfAreas()
    {
        var mats = Game.mapDefData.Values.Where(map => map.trideId == ID).SelectMany(map => map.Materials).ToList();
        return System.GetOneMatFromLacked(mats) is > 0 and var wanted ? wanted : mats.Count > 0 ? Chance.Pick(mats) : -1;
    }

    public static int GetMatFromSelfAreaID(int areaId) => Game.mapDefData.Values.FirstOrDefault(map => map.areaId == areaId)?.matA ?? -1;

    /// <summary>Some ordinary person of this tribe, as a kind.</summary>
    public int GetPepleClient() =>
        Chance.Pick(Game.clientDefData.Keys.Where(id => id >= KindOf(0) && id < KindOf(Civilians)).DefaultIfEmpty(KindOf(0)).ToList());

    /// <summary>
    /// Two fifths of a full store, and more from strong tribes, as far as their purse goes. But they have seen the shelves, and leave at
    /// least half of what is there.
    /// </summary>
    public int GetBuyObjNum(int objId, bool isOffer)
    {
        var num = (int)(ShareOfStore * Game.GetMaxStoreNumByObjId(objId, false)) + Chance.Range(-1, 2);
        if (isOffer) num = (int)((Chance.Range(0, Math.Max(0, data.military - 1)) / 5f + 1) * num);
        num = Math.Min(num, Game.tribePurse / Math.Max(1, MarketSystem.GetObjCurPrice(objId)));
        return Math.Clamp(num, 1, Math.Max(Chance.Range(1, 4), Game.GetObjStoredNum(objId) / 2));
    }

    static TribeEventData? Customs => Game.tribeEventDefData.GetValueOrDefault(Game.ResearchLevel);

    static int GetHandoutObjNum() => Customs is { } row ? row.baseHandoutNum + Game.ResearchLevel * row.stepHandoutNum : 0;
    static int GetOfferObjNum() => Customs is { } row ? row.baseOfferNum + Game.ResearchLevel * row.stepOfferNum : 0;
    int GetSaleObjNum() => Game.ResearchLevel + Chance.Range(3, 9);
}
