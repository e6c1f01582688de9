using Lamplight.Game.Buildings;

namespace Lamplight.Game.Defence;

/// <summary>The turret over the bunker.</summary>
public sealed class Battery : Building;
