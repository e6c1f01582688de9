namespace Lamplight.Game.Bunker;

// When a factory lacks a part, word gets round where one can be found.
public sealed partial class HomeFieldManager
{
    const int MostWanted = 4, FromNewsToNews = 90;

    public List<int> buildingPartIdList = []; // what is being looked for

    Routine? lookingForParts;

    public void FlashBuildingPartInfo()
    {
        if (lookingForParts is not { IsRunning: true }) lookingForParts = Run(FlashBuildingPartInfoAction());
    }

    IEnumerable<Wait> FlashBuildingPartInfoAction()
    {
        yield return Seconds(1);
        var missing = GetActivedFactroyList().ConvertAll(room => room.GetMissedPartId()).FindAll(part => part > 0);
        buildingPartIdList.RemoveAll(part => !missing.Contains(part));
        foreach (var part in missing.Except(buildingPartIdList).Where(part => Game.GetObjStoredNum(part) == 0).ToList())
            if (buildingPartIdList.Count <= MostWanted) buildingPartIdList.Add(part);
        if (buildingPartIdList.Count > 0) Announce(Chance.Pick(buildingPartIdList));

        yield return Seconds(2 * FromNewsToNews);
        if (RocketManager.InstanceOrNull?.GetLostPartId() is > 0 and var lost) CreateWorldSpecailObjInfo(lost);
    }

    /// <summary>Once the neighbourhood is known, half of the sellers find the way by themselves.</summary>
    void Announce(int part)
    {
        var isKnown = researchCenter.Exists() && researchCenter.ScienceIsActievd(scienceType.scanArea);
        if (isKnown && part / 100 != Ids.equipFactoryID && Chance.Roll(0.5f)) CreateSaleBuildingPartClient(part);
        else CreateWorldSpecailObjInfo(part);
    }

    /// <summary>The news say where this can be found.</summary>
    [NotBuilt] public void CreateWorldSpecailObjInfo(int objId) { }

    /// <summary>Somebody comes to sell this part.</summary>
    [NotBuilt] public void CreateSaleBuildingPartClient(int partId) { }
}
