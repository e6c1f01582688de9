namespace Lamplight.Game.People;

/// <summary>A resident who runs a room.</summary>
public class Administrator : ActorBase;
