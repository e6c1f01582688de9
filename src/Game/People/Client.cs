using Lamplight.Game.Buildings;
using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.People;

/// <summary>Somebody from outside, or a member of a work crew.</summary>
public partial class Client : ActorBase
{
    public int targetType = -1; // the kind of room it came for
    public int carryGoodNum = 1;
    public float eventWaitRefTime;

    /// <summary>Sets out to its room and makes its order there.</summary>
    [NotBuilt] public virtual void GoFactory() { }

    /// <summary>Looks for a room that sells something.</summary>
    [NotBuilt] public virtual void FindFactory() { }
    [NotBuilt] public void SetOrderByFactory() { }
    [NotBuilt] public void GoRocket() { }

    /// <summary>Waits at the turret for the player's answer.</summary>
    [NotBuilt] public void GoEventPos() { }

    /// <summary>A leader of refugees sends some of its people shopping, and says how many.</summary>
    [NotBuilt] public int GoSendCrewToBuy(Building building) => 0;

    /// <summary>Goes to the place where the survivors' quarter is being built, and gets to work.</summary>
    [NotBuilt] public void OnDoBuildingLiveArea() { }
}
