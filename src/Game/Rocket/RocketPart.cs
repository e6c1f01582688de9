using Lamplight.Game.Buildings;

namespace Lamplight.Game.Rocket;

/// <summary>A room of the Ember.</summary>
public partial class RocketPart : UnitBase;
