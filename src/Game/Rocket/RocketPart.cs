using Lamplight.Game.Buildings;
using Lamplight.Game.Common;
using Lamplight.Game.People;

namespace Lamplight.Game.Rocket;

/// <summary>A room of the Ember.</summary>
public partial class RocketPart : UnitBase
{
    /// <summary>A guest has come in.</summary>
    [NotBuilt] public virtual void OnActorReched(Client actor) { }

    [NotBuilt] public bool IsRePaired() => true;

    /// <summary>One blow of the crew that builds or repairs it.</summary>
    [NotBuilt] public void OnReapairRockpart(int partId) { }

    /// <summary>Where the next blow falls.</summary>
    [NotBuilt] public Vector3 GetRepairPos(int partId) => GetRandomPos();
}
