namespace Lamplight.Game.Defence;

// The player's soldiers who fight for it, before the gate and on it.
public sealed partial class Battery
{
    public List<Soldier> soliderList = [];

    /// <summary>Walks out of the bunker and fights at this place.</summary>
    [NotBuilt] public void OnSendSodierB(ActorBase member, Vector3 place) { }

    /// <summary>Twenty people of a friendly tribe join the fight.</summary>
    [NotBuilt] public void OnSendHelpSoldier(int tribeId) { }
}
