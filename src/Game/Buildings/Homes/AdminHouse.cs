namespace Lamplight.Game.Buildings;

/// <summary>Where the administrators live.</summary>
public sealed class AdminHouse : Building;
