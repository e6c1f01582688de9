namespace Lamplight.Game.Bunker;

// The room that stands in the cave.
public sealed partial class Cave
{
    /// <summary>
    /// Puts a room into the cave: a new one, which a crew begins to build, or one that moves here. Without an idle crew
    /// nothing is built and the answer is false; paying is up to the caller.
    /// </summary>
    public bool CreateNewBuilding(BuildingData data, bool createNew)
    {
        Deeds.Tell(Deed.PlacedRoom, about: data.ID);
        CleanBuildingData();
        if (Place(data) is not { } room) return false;
        room.Init();
        if (!createNew) room.TurnOnPower = true;
        else if (!SendBuilders(room))
        {
            CleanBuildingData();
            return false;
        }
        FlashDirty();
        return true;
    }

    public bool SendBuilders(Building room)
    {
        if (ProjectTeamManager.InstanceOrNull?.GetOneProjectTeam(CrewMission.Construction, room, 0) is not { } crew) return false;
        Notices.ShowTip(crew.teamName + Text("赶来建造"));
        room.BuildingSelf();
        room.DoorOpen();
        Log(crew.teamName + " 赶来建造");
        return true;
    }

    /// <summary>
    /// Makes the room of a record that was saved or is given. One whose construction was interrupted by leaving the game
    /// is finished by now.
    /// </summary>
    public void CreateBuilding(BuildingData data, bool finish = false)
    {
        if (Place(data) is not { } room) return;
        if (finish) room.MarkBuilt();
        room.Init();
        if (data.ID == Ids.scrapFactoyID) CancelMine();
    }

    Building? Place(BuildingData data)
    {
        var room = Stage.Resources.Make($"Prefabs/Scence/Building/{data.ID}", Object)?.Get<Building>();
        if (room == null)
        {
            // Its file is damaged. The record stays, so that the room comes back with the file.
            Log($"Cave {index}: nobody knows how to build a room {data.ID}");
            buildingData = data;
            return null;
        }
        data.pos = Position;
        // A room keeps its number; only whoever comes as a second "Warehouse 2" gets the next one.
        var others = HomeFieldManager.Instance.GetActivedBuildingListByID(data.ID);
        if (others.Exists(other => other.data.xuhao == data.xuhao)) data.xuhao = HomeFieldManager.Instance.GetBuildingXuhao(data.ID);
        (room.data, room.cave, room.index) = (data, this, index);
        room.Object.Position = default;
        (building, buildingData) = (room, data);
        return room;
    }

    /// <summary>The room goes and leaves nothing in the store; the cave stays dug.</summary>
    public void CleanBuildingData()
    {
        if (buildingData != null) Stage.Store.Delete(RecordKey(buildingData));
        buildingData = null;
        if (building.Exists()) building.DoDestroy();
        building = null;
        hasMine = false;
        SaveData();
        Init();
    }

    /// <summary>Back to untouched rock, for a new game.</summary>
    public void CleanData()
    {
        isActive = isLock = false;
        CleanBuildingData();
    }

    /// <summary>Puts up a room without asking; its crew may still have to build it.</summary>
    public void BuildingForceById(int buildingId)
    {
        isActive = true;
        CleanBuildingData();
        var data = GameInfo.Instance.buildingDefData[buildingId].Clone();
        (data.hasBuilded, data.dateStamp) = (false, MyTool.GetTimeStamp());
        CreateBuilding(data);
        SaveData();
        FlashDirty();
    }

    /// <summary>How a new game finds it: closed; where the number ends in 7 or 8 with a mine, and the first mine is open.</summary>
    public void Reset()
    {
        const int firstMine = 48;
        CleanData();
        hasMine = BearsOre;
        if (index == firstMine) Open();
        SaveData();
        FlashDirty();
    }
}
