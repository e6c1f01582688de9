namespace Lamplight.Game.Rocket;

/// <summary>The hold of the Ember. Whatever is in it was taken from the bunker's warehouse, and can go back there.</summary>
public sealed class RockSpaceWarehouse : RocketPart
{
    const float Marks = 20; // percent a second

    /// <summary>What is being marked as the Ember's own, the present kind first. The last one stays in its place.</summary>
    public List<MarkedGoods> LoginingList = [];

    static GameInfo Game => GameInfo.Instance;
    static Dictionary<int, int> Goods => Game.wareHouse.rocketWarehouseObjDic;

    static int Room => Math.Max(0, Game.GetTotalStoreByRocket() - Game.GetRocketHasedGoodsCapcity());

    public int GetGoodsNum(int id) => Goods.GetValueOrDefault(id);

    public float GetSupplyRate() => MathF.Min(1, Game.GetRocketHasedGoodsCapcity() / (float)Game.GetTotalStoreByRocket());

    /// <summary>Loads some of it; what doesn't fit stays in the bunker.</summary>
    public int OnAddObj(int id, int num = 1)
    {
        num = Math.Min(num, Math.Min(Room, Game.GetObjStoredNum(id)));
        if (num <= 0) return 0;
        Game.SubObjFormWareHouse(id, num);
        Game.AddObjToRocket(id, num);
        Mark(id);
        return num;
    }

    void Mark(int id)
    {
        LoginingList.RemoveAll(goods => goods.curCycle >= MarkedGoods.Done);
        if (!LoginingList.Exists(goods => goods.ID == id)) LoginingList.Add(new MarkedGoods { ID = id });
        needSave = true;
    }

    public override void UpdateFunction()
    {
        base.UpdateFunction();
        if (LoginingList is not [{ curCycle: < MarkedGoods.Done } first, ..]) return;
        first.curCycle += Marks;
        if (first.curCycle >= MarkedGoods.Done && LoginingList.Count > 1) LoginingList.RemoveAt(0);
        needSave = true;
    }

    public override void LoadCurData()
    {
        base.LoadCurData();
        LoginingList = SavedText.ReadInnerRecords<MarkedGoods>(data.logoedDataStr);
    }

    public override void SaveCurData(int curWeek)
    {
        data.logoedDataStr = SavedText.InnerRecords(LoginingList);
        base.SaveCurData(curWeek);
    }

    /// <summary>Unloads some of it.</summary>
    public int OnSubdObj(int id, int num = 1)
    {
        num = Math.Min(num, GetGoodsNum(id));
        if (num <= 0) return 0;
        Game.AddObjToRocket(id, -num);
        Game.AddObjToWareHouse(id, num, true);
        return num;
    }

    /// <summary>What keeps more of it from being loaded, as the key of a warning.</summary>
    public string? WhyNotAdd(int id) => Room == 0 ? "已达最大储量" : Game.GetObjStoredNum(id) <= 0 ? "工厂里暂无货物" : null;

    public string? WhyNotSub(int id) => GetGoodsNum(id) <= 0 ? "暂无物资" : Game.IsOverWareHouse() ? "地堡仓储空间已满" : null;
}
