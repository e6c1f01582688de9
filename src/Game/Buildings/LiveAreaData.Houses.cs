/*
 * Holds a level for each house, with -1 for one that doesn't count yet, and works out capacity and
 * upgrade costs from level and index. The date and the missions live twice, as objects and as
 * text: Init reads the text, and SetDataListToStr must run before saving or later changes are
 * lost.
 */
namespace Lamplight.Game.Buildings;

// Ten houses, what they cost and how many people they hold.
public sealed partial class LiveAreaData
{
    const int HouseNum = 10;

    public void Init()
    {
        if (houseLvList.Count < HouseNum) houseLvList.AddRange(Enumerable.Repeat(-1, HouseNum));
        SetStrToDataList();
    }

    public void SetStrToDataList()
    {
        mulSpeedDate = SavedText.Date(mulSpeedDataStr);
        // Texts that read as null are dropped.
        misList = [.. misStrList.Select(Json.Read<MissionData>).OfType<MissionData>()];
    }

    public void SetDataListToStr()
    {
        mulSpeedDataStr = SavedText.Date(mulSpeedDate);
        misStrList = [.. misList.Select(Json.Write)];
    }

    public void OnUpgradeHouse(int index) => houseLvList[index]++;

    public int GetBaseActorNumByHouseIndex(int index) => 30 + 20 * index;

    public int GetStepActorNumByHouseIndex(int index) => Math.Max(houseLvList[index], 0) * (10 + 5 * index);

    /// <summary>
    /// House 2 at level 3 holds 70 + 3 * 20 = 130; at level -1 or 0 it is just 70.
    /// </summary>
    public int GetHouseActorNum(int index) => GetBaseActorNumByHouseIndex(index) + GetStepActorNumByHouseIndex(index);

    /// <summary>How many people can live here; some need no house.</summary>
    public int GetTotalActorNum() =>
        875 + Enumerable.Range(0, HouseNum).Where(index => houseLvList[index] >= 0).Sum(GetHouseActorNum);

    public int GetUpgradeMatA(int index) => (int)(matARate * (30 + 20 * index));
    public int GetUpgradeMatB(int index) => 10 + 5 * index;
}
