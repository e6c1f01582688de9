namespace Lamplight.Game.Tribes;

/// <summary>The peoples of the wasteland.</summary>
public sealed partial class TribeSystem : Manager<TribeSystem>
{
    public List<Tribe> tribeList = [];
    public List<int> playerDemandObjList = []; // goods that the player offers to the world

    /// <summary>The player offers these goods to the world.</summary>
    [NotBuilt] public void GetOnPlayerDemand(int objId) => playerDemandObjList.Add(objId);

    /// <summary>The tribe that supplies a material.</summary>
    [NotBuilt] public Tribe? GetTribeByMat(int matId) => null;
}
