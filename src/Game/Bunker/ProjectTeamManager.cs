using Lamplight.Engine;
using Lamplight.Game.Common;
using Lamplight.Game.Explore;

namespace Lamplight.Game.Bunker;

/// <summary>Sends crews and soldiers to their work and home again.</summary>
public sealed partial class ProjectTeamManager : Manager<ProjectTeamManager>
{
    [NotBuilt] public void GoBackHouse(ProjectTeamData team) { }
}
