namespace Lamplight.Game.Bunker;

/// <summary>
/// A place in the rock for one room: closed until a crew digs it open. It remembers which room stands in it and whether
/// it carries a mine. How it is dug, furnished and saved stands in files of their own.
/// </summary>
public sealed partial class Cave : Script, ISaved
{
    public int index;
    public SceneObject? mainObj; // the empty hall
    public bool isActive; // dug open
    public BuildingData? buildingData;
    public SceneObject? ground; // where people stand
    public Building? building;
    public SceneObject? rocks, dirty; // what fills it before it is dug, and before a room is built
    public SceneObject? airG; // what every furnished hall has
    public bool hasMine;
    public SceneObject? mineG;
    public SceneObject? hall; // the bare walls of the empty hall; rock and mine bring their own
    public bool inDrag; // a crew is digging
    public CaveMood? caveMood;

    Every second = new(1);

    /// <summary>The last cave of a storey holds only a power station.</summary>
    public bool IsForPower => index % 10 == 9;
    public bool BearsOre => index % 10 is 7 or 8;

    /// <summary>Neither pipes nor ore are in the way of an ordinary room.</summary>
    public bool IsOrdinary => !IsForPower && !hasMine;

    /// <summary>
    /// Where a room of this kind may be built: power stations have caves of their own, and sorting plants stand where there
    /// is ore. An emptied mine still has enough in its walls for a plant, and room for anything else.
    /// </summary>
    public bool Suits(int roomId) => roomId switch
    {
        Ids.powerStationID => IsForPower,
        Ids.scrapFactoyID => BearsOre,
        _ => IsOrdinary,
    };

    /// <summary>A room may be chosen for it.</summary>
    public bool CanBuilind() => !building.Exists() && !inDrag && isActive && !isLock;

    /// <summary>Some place on its floor.</summary>
    public Vector3 GetRandomPos() => new(Position.X + Chance.Range(-5f, 5), Position.Y + 0.5f, Chance.Range(0f, 2));

    protected override void Start()
    {
        var caves = HomeFieldManager.Instance.allCaveList;
        if (!caves.Contains(this)) caves.Add(this);
    }

    protected override void Update()
    {
        if (second.Due()) OnShowCanBuildingState(true);
    }

    /// <summary>Rooms let their neighbours be dug: those beside them, above and below.</summary>
    public bool CanShowMood()
    {
        if (isActive || inDrag || HomeFieldManager.IsLanding) return false;
        foreach (var room in HomeFieldManager.Instance.GetAllBuilding())
        {
            if (room.cave == this) continue;
            var (aside, up) = (MathF.Abs(room.Position.X - Position.X), MathF.Abs(room.Position.Y - Position.Y));
            if ((up < 4 && aside < 25) || (aside < 5 && up < 12)) return true;
        }
        return false;
    }

    /// <summary>The sign over a cave that can be dug.</summary>
    public void OnShowCanBuildingState(bool show)
    {
        if (show && CanShowMood())
        {
            if (!caveMood.Exists()) caveMood = MainUIPanel.InstanceOrNull?.CreateCaveBuildingMood(this);
        }
        else if (caveMood.Exists())
        {
            caveMood.Object.Destroy();
            caveMood = null;
        }
    }

    /// <summary>Shows rock, mine, bare hall or furnished room.</summary>
    public void FlashDirty()
    {
        var isFurnished = building.Exists() ? building.data.hasBuilded : HasRecord;
        rocks?.Active = !isActive;
        dirty?.Active = !isActive;
        airG?.Active = isFurnished;
        mainObj?.Active = !isFurnished;
        ShowWalls();
    }

    void ShowWalls()
    {
        var isOpen = rocks is not { Active: true };
        mineG?.Active = hasMine && isOpen && !building.Exists();
        hall?.Active = isOpen && mineG is not { Active: true };
        ShowLockedDoor(isOpen && isLock);
    }
}
