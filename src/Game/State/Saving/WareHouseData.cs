/*
 * Keeps the counts of goods in two stores and the capacity levels, all by id, and moves them to
 * and from the game's store as text. LoadData first makes a place for each thing in the definition
 * tables, then reads the saved text over it, so the tables must be there before. Seed levels are
 * saved alongside, but live in the definitions of the crops.
 */
namespace Lamplight.Game.State;

/// <summary>The goods of the bunker and of the rocket's hold, and how much room each kind has been given.</summary>
public sealed class WareHouseData
{
    public Dictionary<int, int> warehouseObjDic = [];
    public Dictionary<int, int> rocketWarehouseObjDic = [];
    public Dictionary<int, int> objCacityLevelDic = [];

    /// <summary>Every known thing has its place, even when none is there; then comes what was saved.</summary>
    public void LoadData()
    {
        warehouseObjDic.Clear();
        rocketWarehouseObjDic.Clear();
        objCacityLevelDic.Clear();
        var game = GameInfo.Instance;
        foreach (var mat in game.matDefData.Values.Where(mat => mat.ID != 0)) MakePlace(mat.ID, mat.baseMaxNum >= 1);
        foreach (var item in game.itemDefData.Values.Where(item => item.ID != 0)) MakePlace(item.ID, true);

        var (store, slot) = (game.Stage.Store, ArchiveInfo.Slot);
        SavedText.ReadPairs(store.Text("wareHouse_item_" + slot), warehouseObjDic);
        SavedText.ReadPairs(store.Text("capcityLvel_" + slot), objCacityLevelDic);
        SavedText.ReadPairs(store.Text("wareHouse_roketItem_" + slot), rocketWarehouseObjDic);
        LoadSeeds(store.Text("seedLevel_" + slot));
        // Coins go last, because the tables or the saved text may have brought them in; their
        // number is kept with the player's data instead.
        warehouseObjDic.Remove(Ids.coinID);
        rocketWarehouseObjDic.Remove(Ids.coinID);
    }

    static void LoadSeeds(string saved)
    {
        var levels = new Dictionary<int, int>();
        SavedText.ReadPairs(saved, levels);
        // A crop missing from the saved text falls back to 0, so no level from a game loaded
        // earlier stays in the shared table.
        foreach (var crop in GameInfo.Instance.matDefData.Values) crop.level = levels.GetValueOrDefault(crop.ID);
    }

    void MakePlace(int id, bool isStored)
    {
        objCacityLevelDic[id] = 0;
        if (isStored) warehouseObjDic[id] = rocketWarehouseObjDic[id] = 0;
    }

    public void SaveData(int curDay)
    {
        var store = Stage.Current.Store;
        store.Set("wareHouse_item_" + curDay, SavedText.Pairs(warehouseObjDic));
        store.Set("capcityLvel_" + curDay, SavedText.Pairs(objCacityLevelDic));
        store.Set("wareHouse_roketItem_" + curDay, SavedText.Pairs(rocketWarehouseObjDic));
        var seeds = GameInfo.Instance.matDefData.Values.Where(crop => crop.level > 0).ToDictionary(crop => crop.ID, crop => crop.level);
        store.Set("seedLevel_" + curDay, SavedText.Pairs(seeds));
    }

    /// <summary>Something that a thief would take; 0 when nothing is worth it.</summary>
    public int GetStolenItem()
    {
        // Ids 1000 to 1299, at least 11 in stock: 10 pieces of 1140 tempt nobody, 11 do.
        var tempting = warehouseObjDic.Where(entry => entry is { Key: >= 1000 and <= 1299, Value: > 10 }).ToList();
        return tempting.Count == 0 ? 0 : Stage.Current.Chance.Pick(tempting).Key;
    }
}
