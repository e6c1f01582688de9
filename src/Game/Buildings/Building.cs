using Lamplight.Game.Common;
using Lamplight.Game.Explore;
using Lamplight.Game.People;

namespace Lamplight.Game.Buildings;

/// <summary>A room of the bunker with its people, lines and teams.</summary>
public class Building : UnitBase
{
    public List<ActorBase> actorList = [];
    public List<ProjectTeamData> teamList = [];
    public float efficient = 1; // 1 works normally, 0 stands still

    [NotBuilt] public void OnHiringOrFiringOnActorByRoom(ActorBase actor, bool isHiring) { }
    [NotBuilt] public ProjectTeamData OnAddOneTeam(int buildingDataStamp) => new() { belongDataStamp = buildingDataStamp };
    [NotBuilt] public void OnAddOneTeam(ProjectTeamData team) { }
}
