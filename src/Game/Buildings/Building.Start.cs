/*
 * Connects a room to its scene objects and then puts those objects into the state that its data
 * describes. Awake runs before Init and fills the references and lists still empty, so that Init
 * can work on them. Init settles the room's stamp and its floor, then hands over to
 * InitBuildingUnit, which sets up display, queue places, model, power and door. The ring of
 * buttons comes a little later from a routine of its own. DoDestroy clears away the ring and the
 * work bars before the base class does its part.
 */
namespace Lamplight.Game.Buildings;

// How a room begins to live: when it is placed, loaded, finished or torn down.
public partial class Building
{
    /// <summary>Finds by name what its prefab didn't connect.</summary>
    protected override void Awake()
    {
        display ??= Object.GetBelow<BuilingDisplay>();
        door ??= Object.GetBelow<Door>();
        pressureGauge ??= Object.GetBelow<PressureGauge>();
        buildingG ??= Part("buildingG");
        adminBaseT ??= Part("adminBaseT");
        goodT ??= Part("goodT");
        stateLight ??= Part("stateLight")?.Get<Lamp>();
        deflateVfx ??= Part("deflateVfx")?.Get<Effect>();
        processDisplayG ??= Part("processDisplayG");
        // Lists that are already filled stay as they are. These read buildingG and
        // processDisplayG, so they must follow the searches above; a part that isn't found leaves
        // its list empty.
        if (buildingModelG.Count == 0 && buildingG != null) buildingModelG = [.. buildingG.Children];
        if (partsList.Count == 0) partsList = [.. Part("parts")?.Children ?? []];
        if (processDisplayList.Count == 0) processDisplayList = [.. processDisplayG?.All<ProcessDisplay>() ?? []];
        if (buildingWorkingList.Count == 0) buildingWorkingList = [.. Object.All<BuildingWorking>()];

        SceneObject? Part(string name) => Object.FindBelow(thing => thing.Name == name);
    }

    public override void Init()
    {
        base.Init();
        // New data starts at -1, so only a room without a number draws one; a stamp already in the
        // data stays, and with it the link to people and teams.
        if (data.dateStamp < 1) data.dateStamp = NewStamp();
        // This must come before InitBuildingUnit: the queue places are reckoned from the floor,
        // which is the room's own position while ground is unset.
        if (cave.Exists() && cave.ground.Exists()) ground = cave.ground;
        InieBuilingClickUnit();
        InitBuildingUnit();
        Run(InitAdminListE());
    }

    /// <summary>The number by which people and teams know their room. The fixed rooms keep theirs for ever.</summary>
    int NewStamp()
    {
        // The cave test applies to all three kinds: one of them that does stand in a cave draws a
        // random number like any other room.
        if (ID is Ids.batteryID or Ids.reseachCenterID or Ids.powerStationID && !cave.Exists()) return ID;
        int stamp;
        // Draws again while the number is the expedition gate's, which lies inside this range, or
        // belongs to a room that HomeFieldManager knows. Without a manager only the gate's number
        // is ruled out.
        do stamp = Chance.Range(1000, 149999);
        while (stamp == ExpeditionStamp || HomeFieldManager.InstanceOrNull?.GetBuildingByDateStamp(stamp) != null);
        return stamp;
    }

    const int ExpeditionStamp = 10000;

    /// <summary>The gate of expeditions counts as a room of its own.</summary>
    public void InitExploreBuilding() => data = new BuildingData { ID = 300, dateStamp = ExpeditionStamp };

    void InitBuildingUnit()
    {
        display?.Object.Active = data.hasBuilded;
        display?.Init(this);
        InitLineDisplays();
        InitWatePos();
        if (buildingG != null) buildingG.Active = data.hasBuilded;
        ShowParts();
        TurnOnPower = !isDown;
        if (door != null)
        {
            door.Object.Active = true;
            door.DoOpenDoor();
        }
        SetBuilingByType();
        if (deflateVfx != null) deflateVfx.Object.Active = false;
        buildingClick = Object.GetBelow<BuildingClick>();
        // Zero counts too: an upgrade that has begun but has no second of work behind it is
        // resumed; -1 means none is running.
        if (data.upgradeCircyle >= 0) Run(DoUpgradeAsInit());
    }

    void InitLineDisplays()
    {
        if (!isFactory || processDisplayG == null) return;
        processDisplayG.Active = false;
        // The position in the list becomes the line number, so the order of the displays must
        // match the keys of processDataDic.
        for (var line = 0; line < processDisplayList.Count; line++)
            (processDisplayList[line].index, processDisplayList[line].mBuilding) = (line, this);
    }

    /// <summary>The ring of buttons round this room, made anew.</summary>
    public void InieBuilingClickUnit() => Run(MakeClickUnit());

    IEnumerable<Wait> MakeClickUnit()
    {
        if (homeClickUnit.Exists()) homeClickUnit.Object.Destroy();
        yield return NextFrame;
        yield return NextFrame;
        homeClickUnit = MainUIPanel.InstanceOrNull?.InitBuilingClickUnit(this);
    }

    public override void DoDestroy()
    {
        DestroyBuildingMood();
        if (homeClickUnit.Exists()) homeClickUnit.Object.Destroy();
        base.DoDestroy();
    }

    /// <summary>Takes away the bars of all work on this room.</summary>
    public void DestroyBuildingMood()
    {
        // Both references end as null, so a second call finds nothing to destroy.
        if (buildingMood.Exists()) buildingMood.DoDestroy();
        if (upgardeMood.Exists()) upgardeMood.DoDestroy();
        (buildingMood, upgardeMood) = (null, null);
    }

    public void DoorOpen() => door?.DoOpen();
    public void DoorClose() => door?.DoClose();
}
