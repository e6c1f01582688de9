namespace Lamplight.Game.Buildings;

/// <summary>Where the heroes live.</summary>
public sealed class Barracks : Building
{
    [NotBuilt] public ActorBase? AddNewHero(ActorData actorData) => null;
}
