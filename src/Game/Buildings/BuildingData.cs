namespace Lamplight.Game.Buildings;

/// <summary>
/// One room or rocket part: a row of the table of buildings, and, copied from a row, the live state of a placed one.
/// Records inside it are saved as texts in the list of the same name ending in Str or StrList.
/// </summary>
public sealed partial class BuildingData
{
    public int ID; // the kind
    public int xuhao; // "Warehouse 2": which one of its kind
    public int admin = 902; // the kind of administrator who runs it
    public Vector3 pos;
    public int maxNum = 1;
    public int activeOrder; // place in the chain of rooms that become known one after another
    public int cost = 1000;
    public int baseCoin = 20, stepCoin = 50;
    public int basePower = 100, stepPower = 20; // drawn, or made by a power station, at level 0 and for each level
    public int levelRate = 50; // percent of effect for each level
    public int buildingMat, buildingMatNum;
    public int matA, matB; // what an upgrade costs; 0 is coins
    public int baseMatA, stepMatANum;
    public int baseMatB, stepMatBNum;
    public int baseUpgradePower, stepUpgradePower;
    public int baseHp, stepHp; // a power station's are the power it can store
    public int defenceLv; // the turret's armour
    public int superMatNum, superEleNum; // alloy and power of one enhancement
    public int strongA, strongB; // the highest level of either; -1 where this kind isn't offered
    public int beds = 1, stepBeds; // people it takes in at level 0, and for each level
    public int freeNum = 1; // as many may stand without research
    public string sound = ""; // what one hears of it while it works

    public int level;
    public bool inUpgrade;
    public bool isOffByOrder; // the player has switched it off, and nothing else lights it
    public int dateStamp = -1; // which one this is; its people keep this number
    public int order;
    public float hp;

    public List<int> lineProcessList = [1]; // for each line the item made on it; 1 open and empty, 0 closed
    public List<int> linePlanList = [-1, -1, -1, -1, -1]; // pieces still to make on each line; -1 without end
    public List<int> lockItemList = []; // items kept from sale
    public string processRateStr = ""; // progress of each line in percent: "40_-1_"
    public float efficient = 1; // how fast it worked then
    public int upgradeCircyle = -1; // seconds of upgrade work done
    public bool isAuto;
    public bool isPauseAuto;
    public bool isMulSpeed;
    public int mulSpeedDate; // seconds of the running speed-up; 10000 when it is over
    public float wastesGasV;
    public int maxGasRateForAutoGather; // percent at which a crew comes by itself
    public bool hasBuilded;
    public bool isTurnOn;
    public int curMode = -1;
    public bool isSale;
    public bool isDown; // robbers have broken this factory, and nobody has fitted a part yet
    public List<int> lostPartList = []; // places of the parts that are still missing since

    public List<string> setDataStrList = [];
    public List<SetData> setDataList = []; // the extras it can be fitted with
    public int strongTypeA, strongTypeB; // levels of its two enhancements
    public List<int> modeALineProcessList = [0, 0, 0, 0, 0]; // what the lines made in each mode
    public List<int> modeBLineProcessList = [0, 0, 0, 0, 0];
    public List<int> modeCLineProcessList = [0, 0, 0, 0, 0];
    public List<int> modeDLineProcessList = [0, 0, 0, 0, 0];
    public List<int> modeELineProcessList = [0, 0, 0, 0, 0];

    // Greenhouse and scrap factory
    public MatData? curProduceMat;
    public string curProduceMatStr = "";
    public List<int> planList = []; // materials that a crew may begin by itself; none is all

    // Warehouse
    public int storeV = 3000, storeStepV = 2500;
    public List<int> saleItemList = [-1, -1, -1, -1, -1];

    // Research centre
    public int curScID;
    public List<ScienceData> scienceDataList = [];
    public List<string> scicenceDataStrList = [];
    public List<ItemData> itemClipDataList = [];
    public List<string> itemClipDataStrList = [];
    public int techPoint;
    public List<int> buildingAtlas = []; // rooms whose old plans were found
    public List<int> buildingExpList = [];
    public List<int> buildingUpgradeTimeLvList = []; // steps learnt for upgrades of each kind of room, from 100
    public int upgradeTimeCurCircle; // seconds of the step being learnt; 0 none

    // Turret and camp
    public Dictionary<int, WeaponData> weaponDataDic = [];
    public List<string> weaponDataStrList = [];
    public List<int> repairBattleList = [.. Enumerable.Repeat(-1, 18)]; // what stands on the eighteen places outside
    public List<int> patrolTypeList = [];
    public List<int> fallenList = []; // kinds of the soldiers whose photographs hang there, the latest last
    public List<string> teamDataStrList = [];

    // Power station
    public float curCapacityV; // stored power
    public float oxygenSpeedRate;
    public int curPowerItem = 1020;
    public float totalSteam;

    // Rocket parts
    public List<int> partNumList = [0, 0, 0]; // components found
    public bool inBedMode = true; // the passenger deck is a hotel, not a room full of sleepers
    public string bedDataStrList = "";
    public string dormancyStrDataList = "";
    public int weekProfitV;
    public List<int> livedActorDatestampList = [];
    public int trainNum, trainTime; // recruits that the camp trains, and the seconds until the last one is ready
    public string logoedDataStr = ""; // what the hold is marking
    public string geneListStr = "";
    public string logListStr = "";
    public List<int> activedActorIdList = [];
    public List<int> activedPlotsIdList = [];
    public List<string> achievmentStrList = [];
    public List<AchievementData> achievmentList = [];
    public List<int> fuelCapcityList = [];
    public int fireTestNum;
    public int calledGuests; // paid for, and still to be served
    public int toldRate; // percent of readiness that the diary knows of
}
