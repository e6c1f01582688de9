namespace Lamplight.Game.World;

/// <summary>An outpost of a tribe, with a store of its own.</summary>
public sealed class TribeStrongpointData : TribeStores
{
    public int belong = -1;
    /// <summary>How far round it they dig.</summary>
    public int range = 30;
    public Vector3 pos;

    /// <summary>Who guards it, by kind.</summary>
    public List<int> monIdList = [], monNumList = [];

    public Dictionary<int, int> GetMonDic() => Counts.Read(monIdList, monNumList);

    /// <summary>As many as march with this army live here, too.</summary>
    public void JoinOneArmy(WorldMonArmyData army)
    {
        var guards = GetMonDic();
        foreach (var (kind, num) in army.GetMonDic()) guards.Change(kind, num);
        Counts.Write(guards, monIdList, monNumList, count => count >= 1);
    }

    public TribeStrongpointData() { }

    /// <param name="speciality">What they make here.</param>
    public TribeStrongpointData(int belong, Vector3 pos, int speciality)
    {
        (this.belong, this.pos) = (belong, pos);
        if (speciality > 0) AddSpecial(speciality);
    }
}
