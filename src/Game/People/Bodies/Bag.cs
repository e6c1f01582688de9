namespace Lamplight.Game.People;

/// <summary>A sack on somebody's back. Whoever hits it hits its carrier.</summary>
public sealed class Bag : Script
{
    public ActorBase? actor;
}
