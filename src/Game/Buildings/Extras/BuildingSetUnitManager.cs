namespace Lamplight.Game.Buildings;

/// <summary>The emblems that hang in a room: one for each extra in use.</summary>
public sealed class BuildingSetUnitManager : Script
{
    public List<SceneObject> setGList = [];
    public List<Billboard> setSignList = []; // what is painted on them

    public void FlashData(Building building)
    {
        var inUse = building.data.setDataList.FindAll(extra => extra.isUsed);
        for (var place = 0; place < setGList.Count; place++)
        {
            setGList[place].Active = place < inUse.Count;
            if (place < inUse.Count) setSignList[place].picture = "skillTexture/sc_" + inUse[place].ID;
        }
    }
}
