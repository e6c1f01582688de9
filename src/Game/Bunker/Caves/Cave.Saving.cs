namespace Lamplight.Game.Bunker;

// What the store knows: a key for each dug cave that names the record of its room, and a key for each mine.
public sealed partial class Cave
{
    const string Empty = "activeCave", BeingDug = "inDrag", IsLocked = "isLock";

    string Key => KeyOf(index);
    string MineKey => MineKeyOf(index);

    static string KeyOf(int cave) => $"cave_{cave}_{ArchiveInfo.Slot}";
    static string MineKeyOf(int cave) => $"caveMine_{cave}_{ArchiveInfo.Slot}";

    string RecordKey(BuildingData room) => UnitBase.RecordKey(room.ID, index);

    /// <summary>This game has written something about it.</summary>
    public bool IsKnown => Stage.Store.Has(Key) || Stage.Store.Has(MineKey);

    bool HasRecord => Stage.Store.Has(Stage.Store.Text(Key));

    SaveStep ISaved.SaveStep => SaveStep.Caves;
    void ISaved.Save(int slot, bool whole) => SaveData();

    /// <summary>Takes up what was saved: rock, mine or room.</summary>
    public void Init()
    {
        mainObj?.Active = true;
        var record = LoadData();
        if (record != null)
        {
            var finish = !record.hasBuilded && AdminstorManager.HasSavedCrews;
            CreateBuilding(record, finish);
            if (finish) Missions.Instance.WhenLoaded(() => Deeds.Tell(Deed.BuiltRoom, about: record.ID));
        }
        else if (building.Exists()) SaveData();
        FlashDirty();
        OnShowCanBuildingState(true);
    }

    BuildingData? LoadData()
    {
        // The crew was paid before the player left, and has long finished.
        if (Stage.Store.Text(Key) == BeingDug) Missions.Instance.WhenLoaded(() =>
        {
            Deeds.Tell(Deed.DugCave);
            ShowFind();
        });
        isActive = Stage.Store.Has(Key);
        isLock = Stage.Store.Text(Key) == IsLocked || Stage.Store.Text(Key) == BeingDug && Old != null;
        hasMine |= Stage.Store.Has(MineKey);
        var record = SavedRoom(index);
        record?.InitByDef();
        return record;
    }

    /// <summary>The room that the saved game has there, also while no bunker stands.</summary>
    public static BuildingData? SavedRoom(int cave) => Json.Read<BuildingData>(Stage.Current.Store.Text(Stage.Current.Store.Text(KeyOf(cave))));

    /// <summary>The model of what the saved game has there as long as there is no room.</summary>
    public static string SavedWalls(int cave, string rock) =>
        Stage.Current.Store.Text(KeyOf(cave)) != Empty ? rock : Stage.Current.Store.Has(MineKeyOf(cave)) ? "room.mine" : "room.empty";

    public void SaveData()
    {
        if (buildingData != null)
        {
            Stage.Store.Set(Key, RecordKey(buildingData));
            if (building.Exists()) building.SaveCurData(ArchiveInfo.Slot);
            else Stage.Store.Set(RecordKey(buildingData), Json.Write(buildingData));
        }
        else if (isActive || inDrag) Stage.Store.Set(Key, isLock ? IsLocked : isActive ? Empty : BeingDug);
        else Stage.Store.Delete(Key);

        if (hasMine) Stage.Store.Set(MineKey, 1);
        else Stage.Store.Delete(MineKey);
    }
}
