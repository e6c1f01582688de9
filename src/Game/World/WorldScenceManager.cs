namespace Lamplight.Game.World;

/// <summary>
/// The wasteland round the bunker. It lives on while nobody looks: once a second everything on it takes a step. Each subject has its
/// own file of this class; this one knows where things are.
/// </summary>
public sealed partial class WorldScenceManager : Manager<WorldScenceManager>, IStartsWithGame, ISaved
{
    public int maxIndex = 50, maxRange = 40, gridWight = 10, nearDis = 100, midDis = 150;

    /// <summary>The bunker on the map, from which everything is measured.</summary>
    public SceneObject? battery;

    /// <summary>Outposts, tribes and theirs: everything that travellers can go to.</summary>
    public List<IMapPlace> Places = [];

    bool isReady;

    /// <summary>Its own, so that the bunker's luck doesn't hang on who prowls about where.</summary>
    new Chance Chance { get; set; } = new(1);
    Every second = new(1);

    StartStep IStartsWithGame.StartStep => StartStep.World;
    SaveStep ISaved.SaveStep => SaveStep.World;

    public void Init()
    {
        var slot = ArchiveInfo.Slot;
        Chance = new Chance(Stage.Chance.Range(1, int.MaxValue));
        worldDisaster = Json.Read<DisasterData>(Stage.Store.Text("worldDisasterKey_" + slot)) ?? Calm;
        LoadCells(slot);
        LoadTravellers(slot);
        LoadPlaces(slot);
        // A new country is roamed from its first day on.
        if (worldMonArmyDataList.Count == 0) FlashWorldMon();
        SetDisaster(worldDisaster);
        isReady = true;
    }

    void ISaved.Save(int slot, bool whole)
    {
        if (!isReady) return;
        Stage.Store.Set("worldDisasterKey_" + slot, Json.Write(worldDisaster));
        Stage.Store.Set("worldGridKey_" + slot, SavedText.Records(worldGrideDataList));
        SaveTravellers(slot);
        SavePlaces(slot);
    }

    protected override void Update()
    {
        if (isReady && second.Due()) FlashData();
    }

    /// <summary>A second passes out there.</summary>
    public void FlashData()
    {
        UpdateWeather();
        foreach (var post in worldStrongpointUnitList.ToArray()) post.UpdataPreSec();
        UpdateTravellers();
        MoveStrangers();
        foreach (var post in tribeStrongpointUnitList) post.OutputAction();
        foreach (var tribe in worldTribeList) tribe.OutputAction();
    }

    /// <summary>Whatever was dug up, beaten or blown away: each week the country renews itself.</summary>
    public void FlashWorldByWeek()
    {
        if (!isReady) return;
        RenewCells();
        foreach (var tribe in worldTribeList) tribe.UpdataByWeek();
        FlashWorldMon();
        FlashDisaster();
    }

    public Vector3 Home => battery.Exists() ? battery.WorldPosition : Position;

    public Vector3 GetAreaLocalPos(int rowIndex, int lineIndex) =>
        new((rowIndex - maxRange / 2 + 1) * gridWight, 0, (lineIndex - maxRange / 2 + 1) * gridWight);

    public Vector3 GetAreaPos(int rowIndex, int lineIndex) => Position + GetAreaLocalPos(rowIndex, lineIndex);

    /// <summary>The row or line in which a place of the map lies.</summary>
    public int GetIndexByLocalPos(float posV) => (int)MathF.Round(posV / gridWight - 1 + maxRange / 2, MidpointRounding.ToEven);

    /// <summary>With the address of its square behind it: "Railway Brotherhood · (12,30)".</summary>
    public string WithAddress(string note, Vector3 place)
    {
        var (row, line) = CellAt(place);
        return $"{note}{(note.Length > 0 ? "  ·  " : "")}({row},{line})";
    }

    public (int Row, int Line) CellAt(Vector3 place) => (GetIndexByLocalPos(place.X - Position.X), GetIndexByLocalPos(place.Z - Position.Z));

    /// <summary>News from out there: beside the bunker for a while, over the map in passing.</summary>
    public InfoTipUnit? SentInfoTip(string infoStr, int seconds = 10)
    {
        if (MapWin.InstanceOrNull is not { IsOpen: true } map) return InfoTipManager.Tell(infoStr, seconds: seconds);
        map.Tell(infoStr);
        return null;
    }
}
