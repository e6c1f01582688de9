using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Buildings;

/// <summary>Where the heroes live.</summary>
public sealed class Barracks : Building
{
    [NotBuilt] public People.ActorBase? AddNewHero(ActorData actorData) => null;
}
