namespace Lamplight.Game.Buildings;

/// <summary>Where the soldiers live.</summary>
public sealed class Camp : Building;
