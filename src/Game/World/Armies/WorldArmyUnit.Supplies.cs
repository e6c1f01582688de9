namespace Lamplight.Game.World;

// An army breathes what it has coins for, eats and heals, each second, and more of it in a storm. Without any of it people begin to die.
public sealed partial class WorldArmyUnit
{
    const int PatientFor = 30;
    const float CansForOne = 100;

    int refInterval;

    /// <summary>What one soldier of this kind uses of a supply in a second.</summary>
    public static float UsedBy(ActorData soldier, int supply)
    {
        if (supply == Ids.coinID) return soldier.oxygenPoint / CansForOne;
        if (!GameInfo.Instance.itemDefData.TryGetValue(supply, out var item)) return 0;
        return item.drugPoint >= 1 ? (float)soldier.drugPoint / item.drugPoint : item.foodPoint >= 1 ? (float)soldier.foodPoint / item.foodPoint : 0;
    }

    /// <summary>What all of them use in a day.</summary>
    public static float UsedInADay(IEnumerable<KeyValuePair<int, int>> soldiers, int supply) => soldiers.Sum(kind => UsedBy(kind, supply)) * Day;

    /// <summary>And in the weather that they are in.</summary>
    public float UsedInADay(int supply) => StormNeeds.Rate(curDisaster, supply) * UsedInADay(data.GetSoldierDic(), supply);

    void FlashUsed()
    {
        data.ChooseSupplies();
        var carried = data.GetCarriedDic();
        foreach (var supply in data.GetSupplyDic().Keys) carried.Change(supply, -UsedInADay(supply) / Day);
        data.SetCarriedList(carried);
        var isLacking = data.GetSupplyDic().Count == 0;
        lackSupplyTip.Active = isLacking;
        if (!isLacking) return;
        data.inWalk = false;
        DieOneSoldierRandom();
    }

    /// <summary>Out in the open nobody marches with nothing to live on. Only an airship can help them then.</summary>
    string WhyStays => data.inGarrison || data.GetSupplyDic().Count > 0 ? "" : Text("map_stranded");

    public void AddOrSubResObj(int objId, float amount)
    {
        var carried = data.GetCarriedDic();
        carried.Change(objId, amount);
        data.SetCarriedList(carried);
    }

    public void AddOrSubSoldier(int soldierId, int count)
    {
        var soldiers = data.GetSoldierDic();
        soldiers.Change(soldierId, count);
        data.SetSoldierList(soldiers);
    }

    /// <summary>Asked each second without supplies. They bear it for half a minute, then one after another dies.</summary>
    public void DieOneSoldierRandom()
    {
        if (data.GetActorNum() == 0 || refInterval++ <= PatientFor) return; // the last one may just have fallen in a fight
        refInterval = Chance.Range(0, 7);
        AddOrSubSoldier(Chance.Pick(data.GetSoldierDic().Keys.ToList()), -1);
        var news = Text("发生了严重的生存危机，有士兵死亡！");
        if (InfoTipManager.IsNewsThat(NameOnMap + news)) Tell(news); // the others follow within minutes
        Init(data);
    }

    public bool CanUpgradeSoldier() => data.GetSoldierDic().Keys.Any(kind => WorldSolderUpgradeUnit.HasLearnt(kind, data.exp));
}
