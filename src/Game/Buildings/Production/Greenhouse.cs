namespace Lamplight.Game.Buildings;

/// <summary>Grows one crop at a time, from planting to harvest.</summary>
public class Greenhouse : Building;
