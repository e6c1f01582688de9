namespace Lamplight.Game.Buildings;

// The record in the store.
public abstract partial class UnitBase
{
    /// <summary>Kind, place and slot of the saved game: what all keys of this unit end with.</summary>
    protected string UnitKey => KeyOf(ID, index);

    static string KeyOf(int id, int index) => $"{id * 100}_{index}_{ArchiveInfo.Slot}";

    /// <summary>Where the record of a unit lies that may not stand yet.</summary>
    public static string RecordKey(int id, int index) => "unit_" + KeyOf(id, index);

    public virtual void LoadCurData()
    {
        if (!HasData) data = ReadRecord();
        else ID = data.ID;
    }

    BuildingData ReadRecord()
    {
        var text = Stage.Store.Text("unit_" + UnitKey);
        var definition = GameInfo.Instance.buildingDefData[ID];
        if (text == "")
        {
            needSave = true;
            var fresh = definition.Clone();
            fresh.hp = fresh.GetDefHP();
            return fresh;
        }
        var saved = Json.Read<BuildingData>(text);
        if (saved == null) Log(Name + "  单元数据有误");
        saved ??= definition.Clone();
        saved.InitByDef();
        return saved;
    }

    public virtual void SaveCurData(int curWeek)
    {
        needSave = false;
        if (!HasData) return;
        data.isTurnOn = turnOnPower; // also of what has burned since it was built
        Stage.Store.Set("unit_" + UnitKey, Json.Write(data));
    }

    /// <summary>The unit is torn down and leaves nothing in the store.</summary>
    public virtual void CleanFactoryData()
    {
        foreach (var key in (string[])["unit_", "mulSpeedDate_", "autoDate_"]) Stage.Store.Delete(key + UnitKey);
        Stage.Store.Delete($"adimKey_{UnitKey}_{data.admin}");
    }
}
