namespace Lamplight.Game.Buildings;

// Teams that live here, and teams from elsewhere that work on this room.
public partial class Building
{
    /// <summary>A new team of this room.</summary>
    public ProjectTeamData OnAddOneTeam(int buildingDataStamp)
    {
        var team = new ProjectTeamData { belongBuilding = this, belongDataStamp = buildingDataStamp, dateStamp = MyTool.GetTimeStamp() };
        teamList.Add(team);
        needSave = true;
        return team;
    }

    /// <summary>Takes in a team from another room.</summary>
    public void OnAddOneTeam(ProjectTeamData team)
    {
        if (teamList.Contains(team)) return;
        (team.belongBuilding, team.belongDataStamp) = (this, data.dateStamp);
        teamList.Add(team);
        needSave = true;
        if (!team.InWork) ProjectTeamManager.InstanceOrNull?.GoBackHouse(team);
    }

    /// <summary>Somebody who is in no team yet.</summary>
    public ActorData? GetOneIdleActorData()
    {
        var idle = actorList.Where(person => !IsInTeam(person.data)).Select(person => person.data).ToList();
        return idle.Count == 0 ? null : Chance.Pick(idle);
    }

    protected bool IsInTeam(ActorData person) => teamList.Exists(team => team.actorDateStampList.Contains(person.dateStamp));

    /// <summary>A team sets out to work here.</summary>
    public void OnAddWorkTeam(ProjectTeamData team)
    {
        ClearWorkTeam();
        if (!workTeamList.Contains(team)) workTeamList.Add(team);
    }

    /// <summary>Forgets the teams that have finished here, and those that have left the bunker.</summary>
    public void ClearWorkTeam() =>
        workTeamList.RemoveAll(team => !team.InWork || team.workBuilding != this || team.actorDateStampList.Count == 0);

    /// <summary>Sends home all teams of one mission.</summary>
    public void OnSubWorkTeam(int misType)
    {
        ClearWorkTeam();
        foreach (var team in workTeamList.FindAll(team => team.misType == misType))
        {
            workTeamList.Remove(team);
            ProjectTeamManager.InstanceOrNull?.GoBackHouse(team);
        }
    }

    /// <summary>The crews that work on this room now.</summary>
    public List<ProjectTeamData> GetWorkingTeamListForSelf() =>
    [
        .. HomeFieldManager.Instance.GetActivedBuildingListByID(Ids.trainRoomID)
            .SelectMany(home => home.teamList).Where(team => team.workBuildingDataStamp == data.dateStamp),
    ];
}
