namespace Lamplight.Game.Explore;

/// <summary>A mission for soldiers outside.</summary>
public sealed partial class ExploreDataB
{
    public int ID;
    public bool isStar; // under way
    public bool isFinished;
    public string name = "";
    public int type;
    public int soldierId, soldierNum = 10;
    public int exploreCycle = 600; // seconds
    public int curCycle;
    public int getObjId, getObjNum;
    public int costNum; // crystals
    public int deathRate; // percent lost on the way
    public int tribeId = -1;
    public int otherId, otherNum; // a second reward
    public int teamDataStamp;
    public bool hasSoldierDie;
}
