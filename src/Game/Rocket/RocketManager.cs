using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Rocket;

/// <summary>The Ember: its parts, its hold and its shaft.</summary>
public sealed partial class RocketManager : Manager<RocketManager>
{
    public int totalStoreV; // what its hold takes
    public RockResourceCenter? resourceCenter;

    [NotBuilt] public void ResetWeekProfit() { }
}
