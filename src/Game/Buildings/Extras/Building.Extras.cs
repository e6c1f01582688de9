namespace Lamplight.Game.Buildings;

// Extras: what factories and greenhouses can be fitted with. One at a time is in use, and changes what the room draws and brings.
public partial class Building
{
    /// <summary>Whose extras fit in here: 2 those of factories, 1 those of greenhouses, 0 none.</summary>
    protected virtual int ExtrasFor => isFactory ? 2 : 0;

    IEnumerable<SetData> FittingExtras => GameInfo.Instance.setDefData.Values.Where(extra => extra.buildingType == ExtrasFor);

    /// <summary>Those of the record, or all that the table knows.</summary>
    public void InitSetList() =>
        data.setDataList = data.setDataStrList.Count > 0
            ? [.. data.setDataStrList.Select(Json.Read<SetData>).OfType<SetData>()]
            : [.. FittingExtras.Select(extra => new SetData(extra))];

    /// <summary>What the table has learnt since the game was saved, or what was lost with a damaged text.</summary>
    void AddNewExtras() =>
        data.setDataList.AddRange(FittingExtras.Where(extra => GetSetData(extra.ID) == null).Select(extra => new SetData(extra)).ToList());

    public SetData? GetSetData(int id) => data.setDataList.Find(extra => extra.ID == id);
    public bool SetIsActived(int id) => data.setDataList.Exists(extra => extra.ID == id && extra.isUsed);

    /// <summary>The first of its extras could be bought.</summary>
    public bool KnowsExtras => data.setDataList.Exists(extra => data.level >= extra.activeLevel);

    /// <summary>What can be bought from this level on, as one of its gains.</summary>
    IEnumerable<Gain> NewExtras(int level)
    {
        if (data.setDataList.Count(extra => extra.activeLevel == level) is > 0 and var more)
            yield return new(Text("extras_tab"), data.setDataList.Count(extra => extra.activeLevel < level).ToString(), Plus(more));
    }

    public SetData? ExtraInUse => data.setDataList.Find(extra => extra.isUsed);

    /// <summary>Percent that this extra adds just now.</summary>
    public int GainFrom(int extra) => SetIsActived(extra) ? GetSetData(extra)!.GetCurEffectV() : 0;

    /// <summary>How much work here takes out of a crew.</summary>
    public float Effort => (data.isMulSpeed ? 2 : 1) * (1 - GainFrom(SetData.Ease) * .01f);

    /// <summary>Who looks twice before he throws something away has now and then enough for one more piece.</summary>
    void KeepLeftovers(ItemData made)
    {
        if (GainFrom(SetData.Thrift) is not (> 0 and var percent) || !Chance.Roll(percent * .01f)) return;
        foreach (var (material, num) in made.GetMatDic()) Game.AddObjToWareHouse(material, num, true);
    }
}
