using Lamplight.Engine;
using Lamplight.Game.Buildings;
using Lamplight.Game.Common;
using Lamplight.Game.Explore;
using Lamplight.Game.Flow;

namespace Lamplight.Game.Bunker;

/// <summary>Sends crews and soldiers to their work and home again.</summary>
public sealed partial class ProjectTeamManager : Manager<ProjectTeamManager>
{
    [NotBuilt] public void GoBackHouse(ProjectTeamData team) { }
    [NotBuilt] public void SendTeamCrewAndWork(Building building, ProjectTeamData team, int misType) { }

    /// <summary>Sends the idle crew with the most stamina; none when all are busy or tired.</summary>
    [NotBuilt] public ProjectTeamData? GetOneProjectTeam(int misType, Building building, int needPhysicV) => null;
    [NotBuilt] public void OnBuildingDemolish(Building building) { }

    /// <summary>One bill for each team of this kind that is owed something.</summary>
    [NotBuilt] public List<SettlementData> GetSettlementDataList(int type) => [];
}
