using Lamplight.Game.Buildings;
using Lamplight.Game.Common;
using Lamplight.Game.Flow;

namespace Lamplight.Game.Rocket;

/// <summary>The part of the rocket where the diary and the list of achievements are kept.</summary>
public sealed partial class RockResourceCenter : UnitBase
{
    /// <summary>Keeps a page of the diary.</summary>
    [NotBuilt] public void ActiveOnLog(LogData log) { }

    /// <summary>Keeps whom the bunker has met.</summary>
    [NotBuilt] public void ActiveOneActor(State.ActorData actor) { }
}
