namespace Lamplight.Game.Events;

/// <summary>People who live off the bunker's mistakes.</summary>
public sealed partial class Gangs : Script
{
    public List<ActorBase> crewList = []; // who of them is here just now

    /// <summary>Somebody whom the player hasn't paid asks them for help.</summary>
    [NotBuilt] public void OnAcceptDemandPay(int payNum, ActorData actorData) { }

    /// <summary>A few of them come to see what isn't nailed down.</summary>
    [NotBuilt] public void SendSomeThiefOrRober(bool isFew, bool forceThief) { }
}
