namespace Lamplight.Game.Buildings;

// Tearing the room down gives back half of what its levels cost, and all of what was paid for work that nobody will finish.
public partial class Building
{
    public Dictionary<int, int> GetDemolishBackedMats()
    {
        var refund = new Dictionary<int, int>();
        for (var level = 0; level <= data.level; level++)
        {
            Add(data.matA, data.GetUpgradeMatCost(data.matA, level) / 2);
            if (data.matB > 0) Add(data.matB, data.GetUpgradeMatCost(data.matB, level) / 2);
        }
        if (data.inUpgrade)
            foreach (var (id, amount) in data.UpgradeCostDic()) Add(id, amount);
        return refund;

        void Add(int id, int amount) => refund[id] = refund.GetValueOrDefault(id) + amount;
    }

    /// <summary>The player has decided; people and teams find other homes first.</summary>
    public void BuildingBeDemolish()
    {
        var manager = actorList.Find(person => person is Administrator);
        AdminstorManager.InstanceOrNull?.OnBuildingDemolish(this);
        ProjectTeamManager.InstanceOrNull?.OnBuildingDemolish(this);
        BuildingBeDemolished();
        if (manager.Exists()) manager.Say("好可惜！");
    }

    void BuildingBeDemolished()
    {
        foreach (var (slot, value) in partsIndexDic)
            if (value >= 0) Run(CreatetDestroied(slot));
        CancalUpgrade();
        foreach (var (id, amount) in GetDemolishBackedMats()) GameInfo.Instance.AddObjToWareHouse(id, amount, true);
        if (isFactory)
            foreach (var line in processDataDic.Keys.ToArray()) BackProduceMat(line);
        DestroyBuildingMood();
        FinishBuildingDemolish();
    }

    void FinishBuildingDemolish()
    {
        (data.hasBuilded, data.level, needSave) = (false, 0, true);
        (data.upgradeCircyle, data.inUpgrade) = (-1, false);
        Init();
        CleanFactoryData();
        var text = Text("建筑被拆除！");
        Tell(text);
        Notices.ShowTip(text);
        if (cave.Exists()) cave.CleanBuildingData();
    }
}
