namespace Lamplight.Game.Buildings;

/// <summary>Burns fuel, makes power and stores it.</summary>
public sealed class PowerStation : Building;
