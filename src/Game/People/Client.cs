namespace Lamplight.Game.People;

/// <summary>Somebody from outside, or a member of a work crew.</summary>
public class Client : ActorBase;
