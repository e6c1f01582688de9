namespace Lamplight.Game.Defence;

/// <summary>One of the dead, or a creature that hunts with them.</summary>
public partial class Monster : ActorBase;
