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

    const float demolishTime = 10; // from a crew's first blow on

    float demolishedAt;

    /// <summary>A crew comes with hammers. False when none is free that lives elsewhere, or when they are at it already: who asks twice can't wait.</summary>
    public bool CallDemolitionCrew()
    {
        if (!data.hasBuilded || data.inUpgrade || GetWorkingTeamListForSelf().Exists(team => team.misType == CrewMission.Demolition)) return false;
        if (ProjectTeamManager.InstanceOrNull is not { } crews) return false;
        if (crews.GetIdleTeamDataListByType().Find(team => team.belongBuilding != this) is not { } crew) return false;
        demolishedAt = 0;
        crews.SendTeamCrewAndWork(this, crew, CrewMission.Demolition);
        Notices.ShowTip(string.Format(Text("crew_tears_down"), Text(crew.teamName)));
        return true;
    }

    public bool BuildingIsDemolished() => demolishedAt > 0 && Now > demolishedAt;

    /// <summary>One blow of a crew member. The first one starts the clock, and whoever belongs here can't watch.</summary>
    public void OnDemolishing()
    {
        if (demolishedAt == 0)
        {
            demolishedAt = Now + demolishTime;
            DestroyBuildingMood();
            buildingMood = MakeBar();
            buildingMood?.ShowActionMood(Mood.repair, demolishTime);
        }
        var here = actorList.FindAll(person => person.Lives() && Vector3.Distance(person.Position, Position) < 8);
        if (here.Count == 0 || Chance.Roll(.5f)) return;
        var witness = Chance.Pick(here);
        if (Chance.Roll(.5f)) witness.ShowMood(Mood.cry);
        else witness.Say("好可惜！");
        witness.SetTarget(GetRandomPos());
        witness.SetMaxSpeed(6);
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
