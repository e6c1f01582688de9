namespace Lamplight.Game.Buildings;

/// <summary>Where the work crews live.</summary>
public sealed class TrainingRoom : Building;
