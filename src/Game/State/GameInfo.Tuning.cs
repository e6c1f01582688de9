namespace Lamplight.Game.State;

// Numbers that set the pace of the game. A scene may give other values.
public sealed partial class GameInfo
{
    public float bloodCoinRate = 0.03f; // coins of a monster's loot for each of its hit points
    public int gameMaxLv = 80; // highest level of a room
    public float k3 = 0.5f; // how an upgrade's cost is split between its two materials
    public int randomEventInterval = 160; // on most days somebody comes to trade
    public int exploreTripTime = 1800;
    public float arondMatRate = 0.5f;
    public int maxWaitTimeForClient = 90;
    public int attackRepairInterval = 300;
    public int feedBackInterval = 60;
    public int canHelpInBattle = 9;
    public float maxPriceRate = 2, minPriceRate = 0.2f;
    public int marketFlashInterval = 60;
    public float ItemMarketCapacityRate = 2, MatMarketCapacityRate = 2;
    public float matOuputMul = 1;
    public float robBusinessmenRate = 0.3f;
    // What guests of the rocket really pay of the full price of a bed, a pod and a visit; at 1 a day brings ten times the shop.
    public float rocketBedRate = .05f, rocketPodRate = .02f, rocketVisitRate = .01f;
    // Who comes in bad weather and fills a sack at double the price. At .7 one storm pays more than a fair week, and even at
    // .12 hard, with all its storms, is the richest game of all.
    public float stormBuyerRate = .03f;
    // Coins of a customer who wants five or ten of something. Without a bottom to it a single one paid 14,000 for rocket
    // launchers, and nothing else that a late bunker did was worth the trouble.
    public int fullPurse = 2500;
    public int tribePurse = 6000; // and of the envoys of a people: a good day's sales, not a month's
    public int miniGameCapital = 1000; // base stake of the gamblers
    public int capitalMulRate = 1; // how many times the stake, 1 to 10
    public int gunTurnAgainCost = 10;
    public int treatCost = 20;

    // Levels of the research centre from which something begins.
    public int activeBuyAndSaleEventLv = 6;
    public int activeGangsLv = 4;
    public int activeTroubleDay = 8; // and of the first night raiders and thieves, however quick somebody is
    public int activeMarketLv = 8;
    public int activeRandomSYLv = 7;
    public int activeTribeEventLv = 8;

    public int attackHomePlotsId = 100; // the story told before a march on the bunker
    public List<int> specalMatList = [26, 27, 28, 29, 99];
    public List<int> worldMonIDList = [500, 501, 502, 510];
    public List<int> matOutputListA = [21, 22, 23];

    public Dictionary<int, string> weekStrDic = new()
    {
        [0] = "周一", [1] = "周二", [2] = "周三", [3] = "周四", [4] = "周五", [5] = "周六", [6] = "周日",
    };

    // Rooms and the level at which their upgrade is worth a notice.
    public Dictionary<int, int> keyActiveDic = new()
    {
        [Ids.energyFactoryID] = 2, [Ids.foodFactoryID] = 4, [Ids.campID] = 7, [Ids.drugFactoryID] = 8,
        [Ids.equipFactoryID] = 14, [Ids.barracksID] = 35,
    };
}
