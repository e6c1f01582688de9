namespace Lamplight.Game.Buildings;

/// <summary>Digs materials the way a greenhouse grows crops.</summary>
public sealed class ScrapFactory : Greenhouse;
