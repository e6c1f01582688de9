namespace Lamplight.Game.Buildings;

// Goods: which of them are unlocked, how complete their blueprints are, and what the factories have learnt by making them.
public sealed partial class ResearchCenter
{
    /// <summary>What is known of these goods; none for an id that no table knows.</summary>
    public ItemData? GetReasarchData(int id)
    {
        var item = data.itemClipDataList.Find(known => known.ID == id);
        if (item == null && Game.itemDefData.TryGetValue(id, out var definition)) data.itemClipDataList.Add(item = new ItemData(definition));
        item?.InitByDef();
        return item;
    }

    /// <summary>
    /// A recipe has been learnt. There are materials to begin with, also where the factory has yet to be built, and if
    /// nobody runs it, somebody hears of that.
    /// </summary>
    void UnLockItem(int id)
    {
        if (GetReasarchData(id) == null) return;
        if (Ids.IsOneOfTheFiveFactories(Game.itemDefData[id].building)) GiveFirstMaterials(Game.itemDefData[id]);
        Run(AskForSomebodyWhoMakesIt(id));
        Run(ShowUnlocked(id));
    }

    static void GiveFirstMaterials(ItemData recipe)
    {
        var pieces = recipe.building < Ids.drugFactoryID ? 10 : 3;
        var given = recipe.GetMatDic().Where(part => part.Key < 1000).Select(part => (Id: part.Key, Num: pieces * part.Value)).ToList();
        foreach (var (id, num) in given) Game.AddObjToWareHouse(id, num, true);
        if (given.Count > 0)
            InfoTipManager.Tell(Text("获得") + string.Join("  ", given.Select(part => GUItool.Amount(part.Id, part.Num))), infoTipType.gather);
    }

    IEnumerable<Wait> ShowUnlocked(int id)
    {
        Stage.Messages.Send(Notices.showUnLockTip, GUItool.NameOf(id), id, true);
        yield return Seconds(2);
        Deeds.Tell(Deed.LearntGoods, about: id);
    }

    IEnumerable<Wait> AskForSomebodyWhoMakesIt(int id)
    {
        yield return Until(() => !DialogPanel.SomebodyTalks);
        RandomSystem.InstanceOrNull?.ActiveAdminAskJobByObjId(id);
    }

    /// <summary>Pieces of a blueprint. The full set makes the goods better for good.</summary>
    public void AddItemClip(int objId, int clipNum)
    {
        var id = Math.Abs(objId);
        if (GetReasarchData(id) is not { } item || item.curClipNum >= item.defClipNum) return;
        item.curClipNum = Math.Min(item.curClipNum + clipNum, item.defClipNum);
        needSave = true;
        if (item.curClipNum == item.defClipNum) Notices.ShowTip(GUItool.NameOf(id) + Text("已达超级模式"));
    }

    /// <summary>Goods whose blueprint can still be found on expeditions.</summary>
    public List<int> GetDropedItemClipIdList() =>
        [.. data.itemClipDataList.Where(item => item.canProduce == 1 && item.activeLevel >= data.level && IsIncomplete(item))
            .Select(item => item.ID)];

    /// <summary>Any known blueprint that isn't complete; -1 when all are.</summary>
    public int GetLuckClipId() =>
        data.itemClipDataList.FindAll(item => item.activeLevel <= data.level && IsIncomplete(item)) is { Count: > 0 } open
            ? Chance.Pick(open).ID
            : -1;

    public const int PointsToRedraw = 1;

    /// <summary>A full blueprint either saves time or brings a better price. Drawing it anew for the other takes a research point.</summary>
    public void SwitchSuperState(int id)
    {
        if (data.techPoint < PointsToRedraw || GetReasarchData(id) is not { HasFullBlueprint: true } item) return;
        (item.isSuperCycle, data.techPoint, needSave) = (!item.isSuperCycle, data.techPoint - PointsToRedraw, true);
    }

    static bool IsIncomplete(ItemData item) => item.curClipNum < item.defClipNum;

    /// <summary>Finished pieces, for goods that want some practice first.</summary>
    public void SetObjConditonNum(int objId, int num)
    {
        if (GetReasarchData(objId) is not { } item) return;
        item.conditionNum += num;
        needSave = true;
    }

    /// <summary>What a kind of room has learnt by producing; it is spent to unlock goods.</summary>
    public int GetBuildingExp(int buildingId) => Math.Max(data.buildingExpList.ElementAtOrDefault(buildingId % 100), 0);

    public void SetBuildingExp(int buildingId, int exp)
    {
        var kind = buildingId % 100;
        while (data.buildingExpList.Count <= kind) data.buildingExpList.Add(0);
        data.buildingExpList[kind] = Math.Max(data.buildingExpList[kind] + exp, 0);
        needSave = true;
    }

    /// <summary>Something that can be made here needs this material.</summary>
    public bool CanProduceMat(int matId) => Game.itemDefData.Values.Any(item => (item.matA == matId || item.matB == matId) && CanBeMade(item));

    bool CanBeMade(ItemData item) =>
        IsUnlocked(item.ID) && (item.building < 1 || HomeFieldManager.Instance.GetBuildingNumById(item.building) > 0);

    /// <summary>Goods with a research of their own need it; ammunition needs its gun.</summary>
    public bool IsUnlocked(int itemId) => data.scienceDataList.Find(science => science.ID == itemId) is { } science
        ? science.isActive
        : Game.battery is not { } turret || turret.IsNotWeaponBulletOrWeaponActived(itemId);
}
