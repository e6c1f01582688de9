using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Buildings;

/// <summary>The power of all stations together.</summary>
public sealed class PowerStationCenter : Script
{
    public float curUsedPowerPerDay;

    [NotBuilt] public List<PowerStation> GetPowerList() => [];
    [NotBuilt] public float GetCurCapcity() => 0;
    [NotBuilt] public float GetMaxCapcity() => 0;
    [NotBuilt] public float GetPorduceV() => 0;
    [NotBuilt] public bool IsLowPowerCapcity() => false;
    [NotBuilt] public void AddOrSubCapcity(float usedV) { }
}
