using Lamplight.Engine;
using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Events;

/// <summary>People who live off the bunker's mistakes.</summary>
public sealed partial class Gangs : Script
{
    /// <summary>Somebody whom the player hasn't paid asks them for help.</summary>
    [NotBuilt] public void OnAcceptDemandPay(int payNum, ActorData actorData) { }
}
