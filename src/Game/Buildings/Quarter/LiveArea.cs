namespace Lamplight.Game.Buildings;

/// <summary>The quarter of the survivors: a street above the ground that a crew builds once and that then grows by itself.</summary>
public sealed partial class LiveArea : Script, ISaved
{
    public LiveAreaData data = new();
    public Street street = null!;

    /// <summary>Tonight's game at the table before The Hot Cup, 0 to 3; -1 for none.</summary>
    public int miniGameID = -1;

    float outputCoinV; // honour coins, before there is a whole one
    Every second = new(1);

    static GameInfo Game => GameInfo.Instance;
    static string Key(int slot) => "liveArea_" + slot;

    public bool IsBuilt => data.buildingRate >= 100;

    public void Init()
    {
        LoadCurData();
        FlashMood();
        street.Show(data);
        if (IsBeingBuilt) Run(GoOnBuilding());
        FlashNewEvent();
    }

    void LoadCurData()
    {
        data = Json.Read<LiveAreaData>(Stage.Store.Text(Key(ArchiveInfo.Slot))) ?? new LiveAreaData();
        data.Init();
        foreach (var wish in data.misList) wish.InitByDef();
    }

    SaveStep ISaved.SaveStep => SaveStep.LivingArea;
    void ISaved.Save(int slot, bool whole)
    {
        data.SetDataListToStr();
        Stage.Store.Set(Key(slot), Json.Write(data));
    }

    /// <summary>The bubble over the building site or over the street, whichever there is.</summary>
    public void FlashMood()
    {
        if (MainUIPanel.InstanceOrNull is not { } display) return;
        display.createLiveAreaMood?.FlashData();
        display.liveAreaMood?.FlashData();
    }

    /// <summary>Each neighbour pays one honour coin a day.</summary>
    protected override void Update()
    {
        if (!IsBuilt || GameInfo.BunkerRests) return;
        outputCoinV += Delta * data.populaceV / TimeSystem.Instance.oneDayTime;
        if (!second.Due() || outputCoinV <= 1) return;
        Game.AddObjToWareHouse(Ids.honorID, (int)outputCoinV, force: true);
        outputCoinV -= (int)outputCoinV;
    }

    public Vector3 GetRandomPos() => new(Position.X + Chance.Range(-5f, 5), Position.Y, Chance.Range(11f, 12));
}
