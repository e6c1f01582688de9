namespace Lamplight.Game.Tribes;

/// <summary>What is saved of a tribe: how it stands with the bunker, how strong it is, and what it has in store.</summary>
public sealed class TribeData : TribeStores
{
    public int ID;
    public string name = "";
    public Disaster disaster;
    public int friendliness; // -100 to 100
    public int military; // 0 to 5
    public int level;
    public int saleMatCost; // owed for the materials of its land
    public int helpInBattle; // 1: it has promised to come
    public string tribeInfo = "";

    const int FirstSpecial = 1205, ReachAlone = 50, ReachOfASoldier = 90;

    public TribeData() { }

    /// <summary>A tribe that nobody has met yet. Two of them have three specialities, the others two.</summary>
    public TribeData(int id)
    {
        ID = id;
        for (var i = 0; i < (id is 1 or 2 ? 3 : 2); i++) AddSpecial(FirstSpecial + 10 * id + i);
    }

    /// <summary>How far its people go from home.</summary>
    public float GetRange() => military * ReachOfASoldier + ReachAlone;
}
