namespace Lamplight.Game.World;

/// <summary>One layer of an area of the wasteland: who owns it, what it yields and who holds it.</summary>
public sealed partial class MapData
{
    public int ID;
    public int mapType; // 0 people, 1 robbers, 2 traders
    public int trideId; // the tribe that owns it; 4 is no man's land
    public int areaId;
    public int matA, matB, matC;
    public int matABase, matBBase, matCBase;
    public int matATotalNum;
    public int matAStep, matBStep, matCStep; // hundredths more for each research level
    public int matOuputRate = 100; // percent
    public int monA, monB, monC;
    public int crewNum = 3;
    public int soldierA, soldierB, soldierC; // the garrison: kinds, as items, and how many
    public int soldierANum, soldierBNum, soldierCNum;
    public int foodId;
    public float foodNum;
    public int waterId;
    public float waterNum;
    public float oxygenNum;
    public int soldierSpecailObjId, soldierSpecailObjNum; // what the garrison needs at once
    public int soldierSpecailCountDown; // minutes until somebody pays for the lack of it
    public int admin;
    public int beginNpc, endNpc; // who stands at the first and at the last wave
    public int interacteNpcTypeA, interacteNpcTypeB;
    public int endMon; // holds the last wave alone
    public int enengyBase, enengyStep;
    public int coin;
    public Vector2 pos;
    public int diffLevel; // 0 to 5
    public int activeLevel;
    public int activeStep; // 0 hidden, 1 can be scanned, 2 held by the bunker
    public float specalItemRate;
    public bool isUnpacking; // soldiers have just moved in, and the player hasn't yet said what they live on
    public int preDay; // on which the garrison last sent home what the place yields
    public int specialObjId, areaFieldType; // what an informant has told: a thing that lies there, or who is met
    public float newsUntil; // the day until which that holds
    public Dictionary<int, int> goodsDic = []; // what its traders offer
    public string goodsStr = ""; // the same while it is saved

    /// <summary>In the lower half of the map: a window about it stands in the upper one.</summary>
    public bool IsInTheSouth => pos.Y < 0;

    /// <summary>What grows or lies there, the most common first.</summary>
    public IEnumerable<int> Materials => new[] { matA, matB, matC }.Where(id => id > 0);

    /// <summary>
    /// A copy with goods of its own; what nobody owns is no man's land. It keeps the coins and crystals of the area: whoever is beaten on
    /// the road there pays with them, and journeys are priced for that.
    /// </summary>
    public MapData Clone()
    {
        var copy = new MapData();
        Records.Copy(this, copy);
        Records.GiveOwnLists(copy);
        if (copy.trideId < 0) copy.trideId = Tribe.Gangs;
        return copy;
    }
}
