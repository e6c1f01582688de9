namespace Lamplight.Game.Bunker;

/// <summary>
/// What a cave becomes. It leads to the window that digs it, works its mine or builds in it; while a room is being moved,
/// the cave that the player taps gets that room.
/// </summary>
public sealed class BuildingChoiceWin : PanelBase<BuildingChoiceWin>
{
    public ActiveCaveWin activeCaveWin = null!;
    public MineBuildingWin mineBuildingWin = null!;
    public FactoryBuildWin factoryBuildWin = null!;
    public SceneObject showInBuildingTip = null!;
    public Button canclBuildingBut = null!;
    public SceneObject signs = null!; // over the caves that could take the room, and under the words about it

    public Building? movedBuilding;

    Routine? marking;

    public override float Pace => activeCaveWin.Object.IsShown || mineBuildingWin.Object.IsShown ? ActiveCaveWin.Pace : 1;

    protected override void Start()
    {
        canclBuildingBut.Click = view.Get<Widget>()!.Back = OnCancelBuilding;
        showInBuildingTip.Active = false;
    }

    public void FlashData(Cave cave)
    {
        if (movedBuilding.Exists() && cave.isActive)
        {
            MoveInto(cave);
            return;
        }
        HideWindows();
        base.FlashData();
        if (!cave.isActive) activeCaveWin.FlashData(cave);
        else if (cave.hasMine) mineBuildingWin.FlashData(cave);
        else factoryBuildWin.FlashData(cave);
    }

    void HideWindows()
    {
        foreach (var window in new Script[] { activeCaveWin, mineBuildingWin, factoryBuildWin }) window.Object.Active = false;
    }

    /// <summary>Begins a new room in this cave. When no crew comes, nothing is built and nothing may be paid.</summary>
    public bool OnChoiceCave(Cave cave, int buildingId)
    {
        var hadMine = cave.hasMine;
        var record = GameInfo.Instance.buildingDefData[buildingId].Clone();
        (record.dateStamp, record.hasBuilded) = (MyTool.GetTimeStamp(), false);
        var isBegun = cave.CreateNewBuilding(record, true);
        if (!isBegun && hadMine) PutBackMine(cave);
        OnExit();
        return isBegun;
    }

    static void PutBackMine(Cave cave)
    {
        cave.hasMine = true;
        cave.SaveData();
        cave.FlashDirty();
    }

    /// <summary>The player has asked to move a room and now taps the cave where it shall stand.</summary>
    public void MoveBuilding(Building building)
    {
        if (NearestFreeTo(building) is not { } nearest) return;
        CamContrallor.InstanceOrNull?.SliderToPos(nearest.Position, true);
        movedBuilding = building;
        HideWindows();
        base.FlashData();
        marking?.Stop();
        marking = Run(MarkCaves());
    }

    IEnumerable<Wait> MarkCaves()
    {
        MainUIPanel.InstanceOrNull?.ShowOrHide(false);
        showInBuildingTip.Active = true;
        yield return Seconds(.3f);
        // Not in the layer of the display, which is hidden.
        foreach (var cave in HomeFieldManager.Instance.allCaveList.Where(TakesRooms)) MainUIPanel.InstanceOrNull?.CreateCaveBuildingMood(cave, signs);
        Clock.Scale = 1;
    }

    /// <summary>Where a room could move; none as long as no dug cave is empty.</summary>
    public static Cave? NearestFreeTo(Building room) =>
        HomeFieldManager.Instance.allCaveList.Where(TakesRooms).MinBy(cave => Vector3.Distance(cave.Position, room.Position));

    static bool TakesRooms(Cave cave) => cave.CanBuilind() && cave.IsOrdinary;

    /// <summary>The room goes there as it is, with its people, crews and goods in work.</summary>
    void MoveInto(Cave cave)
    {
        if (!TakesRooms(cave))
        {
            Notices.ShowLine("当前状态无法进行操作");
            return;
        }
        var (old, oldCave) = (movedBuilding!, movedBuilding!.cave);
        var staff = old.actorList.FindAll(person => person.mBuilding == old);
        old.SaveCurData(ArchiveInfo.Slot);
        var record = old.data.Clone();
        (record.dateStamp, record.hasBuilded, record.inUpgrade) = (MyTool.GetTimeStamp(), false, false);
        record.teamDataStrList = []; // they walk over themselves
        if (!cave.CreateNewBuilding(record, false)) return;
        var room = cave.building!;
        AdminstorManager.InstanceOrNull?.OnMoveBuilding(old, room);
        ProjectTeamManager.InstanceOrNull?.OnMoveBuilding(old, room);
        // It was built long ago: no mission counts it again, and it keeps its number and whether it sells.
        room.MarkBuilt();
        (room.data.xuhao, room.data.isSale) = (old.data.xuhao, old.data.isSale);
        room.Init();
        foreach (var person in staff) room.OnAddOrSubAdminForFactory(person, true);
        room.needSave = true;
        OnExit();
        if (oldCave.Exists()) oldCave.CleanBuildingData();
        Notices.ShowLine("迁移完成");
    }

    public void OnCancelBuilding() => OnExit();

    public override void OnExit()
    {
        if (movedBuilding != null) StopMoving();
        HideWindows();
        base.OnExit();
    }

    public override void CloseWithAll()
    {
        if (IsOpen) OnExit();
    }

    void StopMoving()
    {
        marking?.Stop();
        movedBuilding = null;
        MainUIPanel.InstanceOrNull?.ShowOrHide(true);
        showInBuildingTip.Active = false;
        foreach (var sign in signs.All<CaveMood>()) sign.Object.Destroy();
    }
}
