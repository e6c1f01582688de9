namespace Lamplight.Game.Tribes;

// What the player has told the world by radio, and who may know something about it.
public sealed partial class TribeSystem
{
    const int MerchantLand = 2;
    const float HearsSomethingElse = .3f;

    /// <summary>Below 1000 what the bunker would buy, above it what it has for sale.</summary>
    public List<int> playerDemandObjList = [];

    /// <summary>People of the tribes come on their own account by now, so that somebody answers an offer.</summary>
    public static bool HasListeners => Game.ResearchLevel > Game.activeRandomSYLv;

    public void GetOnPlayerDemand(int objId)
    {
        if (playerDemandObjList.Contains(objId)) return;
        playerDemandObjList.Add(objId);
        TradeNews.InstanceOrNull?.ShowPlayerDemand(objId);
    }

    /// <summary>A material that the player looks for and these lands have; sometimes somebody misheard and brings another one. -1 for none.</summary>
    public int GetOneMatFromLacked(IReadOnlyList<int> areaMatList)
    {
        var wanted = playerDemandObjList.Where(id => !MarketSystem.IsGoods(id)).ToList();
        if (wanted.Find(areaMatList.Contains) is > 0 and var heard) return heard;
        return wanted.Count > 0 && Chance.Roll(HearsSomethingElse) ? wanted[0] : -1;
    }

    /// <summary>Some goods that the player has for sale; -1 for none.</summary>
    public int GetOneItemPlayerNeedSale() =>
        playerDemandObjList.Where(MarketSystem.IsForSale).ToList() is { Count: > 0 } offered ? Chance.Pick(offered) : -1;

    /// <summary>Somebody sets out because of what the player has said.</summary>
    internal void TakeUp(int objId, Tribe tribe, int actorId)
    {
        if (playerDemandObjList.Remove(objId)) TradeNews.InstanceOrNull?.AcceptPlayerDemand(objId, tribe.ID, actorId);
    }

    /// <summary>Whose traders have this material; what nobody has, the gangs can get.</summary>
    public Tribe? GetTribeByMat(int matId)
    {
        var land = Game.mapDefData.Values.FirstOrDefault(map => map.mapType == MerchantLand && map.Materials.Contains(matId));
        return land == null ? noMansLand : GetTibeByTribeId(land.trideId);
    }
}
