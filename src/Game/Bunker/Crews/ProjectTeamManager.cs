namespace Lamplight.Game.Bunker;

/// <summary>
/// Knows all teams: finds an idle one, sends it to its work and home again, and keeps up stamina and experience. Crews of
/// three live in training rooms, soldiers in camps. What a team does where it arrives is up to whoever sent for it.
/// </summary>
public sealed partial class ProjectTeamManager : Manager<ProjectTeamManager>
{
    /// <summary>Workers from outside who help a team.</summary>
    public Dictionary<ProjectTeamData, List<ActorBase>> workingTeamDic = [];

    Every second = new(1);

    protected override void Update()
    {
        if (second.Due() && GameInfo.InstanceOrNull is { isInit: true }) FlashTeam();
    }

    static List<Building> TrainRooms => HomeFieldManager.Instance.GetAllBuildingByType(Ids.trainRoomID);
    static List<Building> Camps => HomeFieldManager.Instance.GetActivedBuildingListByID(Ids.campID);

    public List<ProjectTeamData> GetAllTeamDataList() =>
        [.. HomeFieldManager.Instance.GetAllBuilding().SelectMany(home => home.teamList)];

    public ProjectTeamData? GetOneProjectTeamByDataStamp(int dataStamp) =>
        TrainRooms.SelectMany(home => home.teamList).FirstOrDefault(team => team.dateStamp == dataStamp);

    /// <summary>The crew for which somebody demands the wages.</summary>
    public ProjectTeamData? GetDebetProtesTeam(int dateStamp) => GetOneProjectTeamByDataStamp(dateStamp);

    /// <summary>One bill for each team that is owed something for this kind of work.</summary>
    public List<SettlementData> GetSettlementDataList(int type) =>
        [.. GetAllTeamDataList().Where(team => team.type == type).Select(team => new SettlementData(team)).Where(bill => bill.payNum > 0)];

    /// <summary>Somebody from outside joins the work of a team.</summary>
    public void InitTeam(ProjectTeamData? teamdata, ActorBase crew)
    {
        if (teamdata == null) return;
        if (!workingTeamDic.TryGetValue(teamdata, out var helpers)) workingTeamDic[teamdata] = helpers = [];
        helpers.Add(crew);
        crew.team = teamdata;
    }

    /// <summary>Who worked on the room goes home; who lived there leaves.</summary>
    public void OnBuildingDemolish(Building building)
    {
        var stamp = building.data.dateStamp;
        foreach (var team in GetAllTeamDataList().Where(team => team.workBuildingDataStamp == stamp)) GoBackHouse(team);
        foreach (var team in building.teamList.Where(team => team.belongDataStamp == stamp))
            foreach (var member in team.GetTeamActor()) member.TransState(ActionState.leave);
    }

    /// <summary>The teams of a room move with it.</summary>
    public void OnMoveBuilding(Building oriBuilding, Building newBuilding)
    {
        foreach (var team in oriBuilding.teamList.FindAll(team => team.belongDataStamp == oriBuilding.data.dateStamp))
            newBuilding.OnAddOneTeam(team);
        oriBuilding.data.teamDataStrList = [];
        oriBuilding.teamList.Clear();
    }

    public void OnRomveTeam(ProjectTeamData team)
    {
        foreach (var camp in Camps) camp.teamList.Remove(team);
    }
}
