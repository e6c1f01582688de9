namespace Lamplight.Game.Buildings;

/// <summary>Shows the room it stands in, alone and without a bunker: "./play --look rooms" has one of each state.</summary>
public sealed class RoomSample : Script, IHasSample
{
    public float built = 1; // how far the crew has come
    public int level;
    public int making; // goods on the first line
    public int missing; // parts torn off
    public int growing; // the material in the beds
    public float grown; // how ripe it is, 0 to 1
    public bool isOff, lacksPower, isFast, isShut;

    public void ShowSample()
    {
        if (GameInfo.InstanceOrNull == null) MakeGame(Stage);
        Run(Show(Get<Building>()!));
    }

    /// <summary>The managers that a room asks, with a research centre and a full power station.</summary>
    static void MakeGame(Stage stage)
    {
        var game = new SceneObject("game", stage: stage);
        game.Add<TimeSystem>();
        var home = game.Add<HomeFieldManager>();
        game.Add<AdminstorManager>().isInit = true;
        var state = game.Add<GameInfo>();
        state.researchCenter = new SceneObject("centre", game).Add<ResearchCenter>();
        state.researchCenter.data = new BuildingData { ID = Ids.reseachCenterID, level = 9 };
        home.powerStation = new SceneObject("station", game).Add<PowerStation>();
        home.powerStation.ID = Ids.powerStationID;
        home.powerStation.data = new BuildingData { ID = Ids.powerStationID, baseHp = 20000, curCapacityV = 9000, basePower = 5000 };
        game.Add<PowerStationCenter>();
    }

    void Plant(Building room, MatData crop)
    {
        (crop.cycle, crop.curTeam) = (grown * crop.GetBatchCycle(room), new ProjectTeamData { actorDateStampList = [1] });
        room.data.curProduceMat = crop;
    }

    IEnumerable<Wait> Show(Building room)
    {
        var game = GameInfo.Instance;
        yield return Until(() => game.loadDefDataTable);
        yield return NextFrame;
        room.data = game.buildingDefData[room.ID].Clone();
        (room.data.level, room.data.hasBuilded, room.data.pos, room.data.isMulSpeed) = (level, built >= 1, room.Position, isFast);
        (room.data.strongTypeA, room.data.processRateStr) = (1, "40_");
        room.data.lineProcessList[0] = making > 0 ? making : 1;
        if (growing > 0) Plant(room, game.matDefData[growing].Clone());
        room.Init();
        room.testWorking = making > 0;
        for (var part = 0; part < missing; part++) room.partsIndexDic[part] = -1;
        room.ShowParts();
        if (built < 1)
        {
            room.OnBuildingUnit(null);
            room.buildingTime = 100000;
            room.workRefTime = Clock.Calendar.AddSeconds(-built * room.buildingTime);
        }
        if (isShut) room.DoorClose();
        if (lacksPower) room.display?.ShowLackPower();
        if (isOff) (room.turnOnPower, room.Enabled) = (false, false);
        else room.turnOnPower = true;
        room.SetBuilingByType();
        room.display?.FlashData();
    }
}
