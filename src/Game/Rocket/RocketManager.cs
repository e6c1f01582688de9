using System.Numerics;
using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Rocket;

/// <summary>The Ember: its parts, its hold and its shaft.</summary>
public sealed partial class RocketManager : Manager<RocketManager>
{
    public int totalStoreV; // what its hold takes
    public RockResourceCenter? resourceCenter;

    public SceneObject? enterT; // where crews gather

    public Vector3 GetEnterRandomPos() => (enterT ?? Object).WorldPosition + new Vector3(Chance.Range(-3f, 3), 0.5f, 0);

    /// <summary>A component that the rocket still lacks; -1 when it is whole.</summary>
    [NotBuilt] public int GetLostPartId() => -1;

    [NotBuilt] public void ResetWeekProfit() { }
}
