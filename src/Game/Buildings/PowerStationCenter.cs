using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Buildings;

/// <summary>The power of all stations together.</summary>
public sealed class PowerStationCenter : Script
{
    [NotBuilt] public void AddOrSubCapcity(float usedV) { }
}
