namespace Lamplight.Game.World;

/// <summary>A group that nobody has invited: night raiders on the loose, or a tribe's army.</summary>
public sealed class WorldMonArmyData
{
    public int belong = -1; // a tribe; -1 for night raiders
    public int lv; // 0 near the lamp to 2 far out
    public Vector3 pos;
    public List<int> actorIdList = [], actorNumList = [];
    public int rowIndex, lineIndex;
    /// <summary>What they carry, from the first time somebody asks.</summary>
    public List<int> outputIdList = [], outputNumList = [];

    public int GetActorNum() => actorNumList.Sum();

    public Dictionary<int, int> GetMonDic() => Counts.Read(actorIdList, actorNumList);
    public void SetMonDic(Dictionary<int, int> monsters) => Counts.Write(monsters, actorIdList, actorNumList, count => count >= 1);

    public Dictionary<int, int> GetOutputDic() => Counts.Read(outputIdList, outputNumList);
    public void SetOutputDic(Dictionary<int, int> loot) => Counts.Write(loot, outputIdList, outputNumList, count => count >= 1);
}
