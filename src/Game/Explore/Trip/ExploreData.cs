namespace Lamplight.Game.Explore;

/// <summary>A party on its way, and what it carries.</summary>
public sealed partial class ExploreData
{
    public int index; // which party it is
    public MapData curMap = new(); // the land that it crosses
    public int carrieddMoney;
    [NotSaved] public List<ActorData> actorDataList = []; // who goes
    public Dictionary<int, int> carredObjDic = []; // taken along from home
    public Dictionary<int, int> hasedObjDic = []; // found or bought on the way
    public bool hasTrading;

    public void GetObj(int id, int num) => hasedObjDic[id] = hasedObjDic.GetValueOrDefault(id) + num;
}
