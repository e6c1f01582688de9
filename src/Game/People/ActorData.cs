namespace Lamplight.Game.People;

/// <summary>
/// One person or creature: a row of the tables of people, and, copied from a row, the live state of somebody in the game.
/// Saved as JSON of its fields; the formulas stand in the other files of this class.
/// </summary>
public sealed partial class ActorData : ITires
{
    public int ID; // the kind: its row in the tables
    public int type; // sub-kind within the table
    public int motionType; // 0 on the ground, 1 flies
    public bool Flies => motionType == 1;
    public float exp;
    public int defExp = 100; // base of the experience for the next level
    public int dateStamp; // who this is; rosters, teams and rooms find people by it
    public int age = 25;
    public int curBuildingDateStamp = -1; // the room this person works in
    public int belongDataStamp = -1; // the room this person lives in
    public string actorName = "";

    public int salary; // pay owed to a member of a team; base of a hero's fee
    public int weekSalary; // owed for the running week
    public int salaryRate; // percent on top of the usual wage
    public int defWeekSalary; // the agreed wage
    public int curPeriod; // seconds served under the running contract
    public bool hasRockedTicket;
    public int inBateryTime; // seconds at the turret
    public int workedTime; // seconds at work
    public float foodUsedV;
    public float airUsedV; // cans
    public int periodOfValidity = 4; // weeks of the contract
    public int commissionRate = 10; // percent
    public bool hasShowSalaryTip; // told that wages are due this week

    public int speed = 400; // hundredths of a unit in a second
    public int attackRange = 200;
    public int neastRange; // reach in close combat
    public Vector3 pos;
    public float curHp;
    public int baseCarried = 100;
    public int defence; // the shield's points

    // What a soldier's upgrades cost, in coins and in material: at level 0 and for each level.
    public int baseCost, stepCost;
    public int baseBCost, stepBCost;

    // Level, value at level 0, gain for each level.
    public int attackLv, baseAttack, stepAttack;
    public int brokenShield, stepBrokenShield;
    public int bombRange, stepBombRange;
    public int hpLv, baseHp = 100, stepHp;
    public int killRate, stepKillRate;
    public int critRate, stepCritRate;
    public int bloodBack, stepBloodBack;

    public int interval = 100; // hundredths of a second
    public int attackInterval = 100; // hundredths of a second
    public int weaponId;
    public int level;
    public int skillID;
    public int step; // rarity 0, 1, 2; below 0 an ordinary person
    public int star;
    public int belong; // the kind of room this person works in
    public int teamType = -1, teamDateStamp = -1; // of the crew for which this person demands the wages

    public float physicalV = 1000; // stamina
    public int produceV; // the three attributes: production, endurance, research
    public int persistence;
    public int reseachV;
    public int produceStep, persistenceStep, reseachStep; // a newcomer's bonus where the talent is rare
    public List<int> superAttrList = [0, 0, 0]; // rank 0 to 2 of the three talents
    public int stepInterval;
    public int stepCarried;
    public int footStep; // appetite: -1 small, 0, 1 big
    public int oxygenStep; // breath: -1, 0, 1
    public int foodPoint; // use in hundredths of a point each second
    public int drugPoint;
    public int oxygenPoint = 10;
    public int capcity = 50; // what one soldier of a marching army carries
    public int addOneStepNeed, addHPNeed, gamble, eloquenceEff; // what the special skill is worth on an expedition
    public int maxWaitOrderNum = LineKeepers.UsualLine; // customers who wait at the counter while this manager works

    public int restBaseCycle = 360; // seconds
    public float curRestV; // rest still needed; above 0 while resting
    public float curWorkV;
    public int workCycle = 600;
    public float curTrainingV;
    public int trainingCycle = 300;

    public int active, activeLevel, activeDay; // appears at all, from which research level, from which day
    public bool inExplore;
    public int slotSkill; // the face that a hero brings to the slot machine
    public bool hasUnpacked; // a hero's trunk has been opened
    public int ill = -1; // seconds since one could see that somebody was bitten; below 0 nobody has been
    public int objA, objB, objC; // the goods this person is good at or gathers
    public int effRate; // percent more of them
    public int superAdminIndex;
    public List<attrType> attrList = [];

    // Tenths of the damage taken from each kind of turret weapon; from 20 on a weakness.
    public int effWeapon0 = 10, effWeapon1 = 10, effWeapon2 = 10, effWeapon3 = 10, effWeapon4 = 10,
        effWeapon5 = 10, effWeapon6 = 10, effWeapon7 = 10, effWeapon8 = 10, effWeapon9 = 10;

    public int outputNum; // pieces of loot
    public int matA, matB, matC;
    public int matARate, matBRate, matCRate;

    public float oxyenFelling, foodFelling, hygienceFelling; // how well this person breathes, eats and washes
    public int maxOxygenFellingV, maxFoodFellingV, maxHygienceFellingV;
    public bool beChoiced; // this special administrator has already been offered

    public ActorData() { }

    public ActorData(int id) => ID = id;

    /// <summary>A copy with lists of its own.</summary>
    public ActorData Clone()
    {
        var copy = (ActorData)MemberwiseClone();
        copy.superAttrList = [.. superAttrList];
        copy.attrList = [.. attrList];
        return copy;
    }

    /// <summary>Takes over what the table says today, so that old saves follow changed rows.</summary>
    public void InitActorData(ActorData defData)
    {
        defExp = 100;
        (type, motionType, speed) = (defData.type, defData.motionType, defData.speed);
        (attackRange, neastRange, defence) = (defData.attackRange, defData.neastRange, defData.defence);
        (baseAttack, stepAttack, baseHp, stepHp) = (defData.baseAttack, defData.stepAttack, defData.baseHp, defData.stepHp);
        (attackInterval, stepInterval, weaponId) = (defData.attackInterval, defData.stepInterval, defData.weaponId);
        (step, produceV, persistence, reseachV) = (defData.step, defData.produceV, defData.persistence, defData.reseachV);
        (produceStep, persistenceStep, reseachStep) = (defData.produceStep, defData.persistenceStep, defData.reseachStep);
        (footStep, oxygenStep, objA, effRate) = (defData.footStep, defData.oxygenStep, defData.objA, defData.effRate);
        (outputNum, matA, matB, matC) = (defData.outputNum, defData.matA, defData.matB, defData.matC);
        (matARate, matBRate, matCRate) = (defData.matARate, defData.matBRate, defData.matCRate);
        salaryRate = defData.salaryRate;
    }
}
