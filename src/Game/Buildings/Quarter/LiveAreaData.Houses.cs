namespace Lamplight.Game.Buildings;

// Ten houses, what they cost and how many people they hold.
public sealed partial class LiveAreaData
{
    const int HouseNum = 10, FreeHouses = 4, OpensNext = 4;

    public void Init()
    {
        if (houseLvList.Count < HouseNum) houseLvList.AddRange(Enumerable.Repeat(-1, HouseNum));
        SetStrToDataList();
    }

    public void SetStrToDataList() => misList = [.. misStrList.Select(Json.Read<MissionData>).OfType<MissionData>()];

    public void SetDataListToStr() => misStrList = [.. misList.Select(Json.Write)];

    /// <summary>The first four can be raised at once; each of the others waits for the one before it.</summary>
    public bool IsLocked(int index) => index >= FreeHouses && houseLvList[index - 1] < OpensNext;

    public void OnUpgradeHouse(int index) => houseLvList[index]++;

    public static int GetBaseActorNumByHouseIndex(int index) => 30 + 20 * index;

    /// <summary>How many more each level takes in.</summary>
    static int StepOf(int index) => 10 + 5 * index;

    public int GetStepActorNumByHouseIndex(int index) => Math.Max(houseLvList[index], 0) * StepOf(index);

    /// <summary>So many live in a house of this level; -1 is only a camp.</summary>
    public static int HoldsAt(int index, int level) => level < 0 ? 0 : GetBaseActorNumByHouseIndex(index) + level * StepOf(index);

    /// <summary>How many people can live here; some need no house.</summary>
    public int GetTotalActorNum() => 875 + houseLvList.Select((level, index) => HoldsAt(index, level)).Sum();

    public int GetUpgradeMatA(int index) => (int)(matARate * (30 + 20 * index));
    public int GetUpgradeMatB(int index) => 10 + 5 * index;
}
