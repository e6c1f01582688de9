using Lamplight.Engine;

namespace Lamplight.Game.Rocket;

/// <summary>The Ember: its parts, its hold and its shaft.</summary>
public sealed partial class RocketManager : Manager<RocketManager>
{
    public int totalStoreV; // what its hold takes
}
