namespace Lamplight.Game.People;

/// <summary>
/// A team that the bunker sends to work: a crew of three, or soldiers of the camp when it has a kind of soldier.
/// Its home room keeps and saves it; its members are known by their date stamps.
/// </summary>
public sealed partial class ProjectTeamData
{
    public int type; // what it is paid for: 0 builds and repairs, 1 harvests, 2 collects gas, 6 mends the turret
    public int index;
    public string teamName = ActorAttrManager.GetTeamName(0);
    public int dateStamp;
    public int soldierId = -1; // the kind of soldier, as an item
    public int level;
    public int belongDataStamp; // the room where it lives
    public int workBuildingDataStamp; // the room where it works
    public Building? workBuilding;
    public Building? belongBuilding;
    public int workTime; // seconds of the mission left
    [NotSaved] public int patrolLeft; // seconds of a patrol that the present battle interrupts
    public bool inMove;
    public float exploreTime; // seconds since it last sent something home
    public int outputId = -1; // what it gathers
    public float outputNum;
    public int sentHomeNum; // of that, on this outing
    public int misType = -1;
    public ActionState state;
    public List<int> actorDateStampList = [];
    public float physicalV = 2000; // stamina
    public int physicalLv;
    public int produceLV;
    public int intervalLv;
    public float exp;
    public int defExp = 200;
    public int baseCost, stepCost; // coins of an upgrade
    public int baseBCost, stepBCost; // material of an upgrade
    public int stepGatherRate = 30, gatherLV;

    // Level, value at level 0, gain for each level.
    public int attackLv, baseAttack, stepAttack;
    public int brokenShieldLv, brokenShield, stepBrokenShield;
    public int bombRangeLv, bombRange, stepBombRange;
    public int hpLv, defHp, stepHp;
    public int killRateLv, killRate, stepKillRate;
    public int critRateLv, critRate, stepCritRate;
    public int bloodBackLv, bloodBack, stepBloodBack;

    public int maxCrewNum = 10;
    public int fightPosIndex = -1; // its place in the bunker's defence
    public int debitNum; // paydays without pay
    public int curExpense; // coins that it is owed
    public bool asksForPay; // stands in the queue on payday
}
