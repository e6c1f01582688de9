using System.Numerics;
using Lamplight.Engine;
using Lamplight.Game.Buildings;
using Lamplight.Game.Common;
using Lamplight.Game.Explore;
using Lamplight.Game.Flow;
using Lamplight.Game.People;

namespace Lamplight.Game.Bunker;

/// <summary>Sends crews and soldiers to their work and home again.</summary>
public sealed partial class ProjectTeamManager : Manager<ProjectTeamManager>
{
    [NotBuilt] public void GoBackHouse(ProjectTeamData team) { }
    [NotBuilt] public void ExploreArmyBack(ProjectTeamData team) { }
    [NotBuilt] public void ShowExploreArmyCarryObj(ProjectTeamData team, int totlalOutput) { }
    [NotBuilt] public void SendTeamCrewAndWork(Building building, ProjectTeamData team, int misType) { }

    /// <summary>Sends the idle crew with the most stamina; none when all are busy or tired.</summary>
    [NotBuilt] public ProjectTeamData? GetOneProjectTeam(int misType, Building building, int needPhysicV) => null;
    [NotBuilt] public void OnBuildingDemolish(Building building) { }

    /// <summary>One bill for each team of this kind that is owed something.</summary>
    [NotBuilt] public List<SettlementData> GetSettlementDataList(int type) => [];

    /// <summary>Puts somebody down somewhere and sends them on from there.</summary>
    public static void PlaceAt(ActorBase person, Vector3 place, Vector3 target)
    {
        person.LeaveLadder();
        person.Position = place;
        person.SetTarget(target);
    }
}
