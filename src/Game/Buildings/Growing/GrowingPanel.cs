namespace Lamplight.Game.Buildings;

/// <summary>
/// The screen of a room where a crew works one material at a time: what comes in now, what else could, and how it is
/// hurried.
/// </summary>
public abstract class GrowingPanel : RoomPanel
{
    const int LoopsFromLevel = 2;

    public Label effctTip = null!, lastMulTime = null!, continueTip = null!;
    public PlayedPlantUnit curPlant = null!;
    public SceneObject mulSpeedButG = null!;
    public Button beginBut = null!, mulSpeedBut = null!, atOnceBut = null!, upgradeBut = null!, infoBut = null!;
    public Toggle continueBut = null!; // begins the same again after the harvest
    public SectionTitle listTitle = null!;
    public Grid uiUnitBG = null!;
    public ExtrasTabs extras = null!;

    public Greenhouse? building;
    public int curMatId; // chosen in the list; 0 before any choice
    public List<int> canProduceMatList = [];

    static GameInfo Game => GameInfo.Instance;

    /// <summary>Whether something else can be begun before the present work is taken out.</summary>
    protected abstract bool CanReplace { get; }

    protected override Building? Room => building;

    int Working => building!.data.curProduceMat?.ID ?? 0;

    protected override void Start()
    {
        WireRoomButtons(infoBut, upgradeBut);
        (beginBut.Click, mulSpeedBut.Click, atOnceBut.Click, continueBut.Click) = (OnBeiginPlant, OnMulSpeed, OnAtOnce, OnContinue);
        beginBut.Enabled = () => WhyNotBegin(curMatId) == "";
        beginBut.Why = () => WhyNotBegin(curMatId);
        beginBut.Lead = () => LeadOn(curMatId);
        beginBut.Text = () => $"{Text("screen_begin")}{Text("：")}{GUItool.NameOf(curMatId)}";
        curPlant.Stopped = ShowAll;
    }

    public override void FlashDataAdmin(Building building) => FlashData(building);

    public void FlashData(Building room)
    {
        (building, curMatId) = ((Greenhouse)room, 0);
        Open();
        ShowAll();
        extras.Show(building, ShowAll);
    }

    /// <summary>A harvest closes it too, whether it is open or not.</summary>
    public override void OnExit()
    {
        if (IsOpen) base.OnExit();
    }

    protected override void EachSecond()
    {
        FlashTopAttrG();
        ShowCurMat();
    }

    void ShowAll()
    {
        FlashTopAttrG();
        FlashStrongType();
        FlashBelow();
        ShowCurMat();
    }

    public void FlashTopAttrG()
    {
        var room = building!;
        room.efficient = room.GetCurEffectV();
        banner.Show(room);
        banner.facts.text = $"{Text("效率")} {Tones.InGood(Percent(room.efficient))}   {Text("powerBurn")} {ADay(room.GetCurPower())}";
        var factors = room.FactorsInWords;
        effctTip.text = factors.Count > 1 ? string.Join("  x  ", factors) : ""; // one alone is the efficiency itself
        continueBut.on = room.data.isAuto;
        continueBut.Active = room.data.level >= LoopsFromLevel;
        continueTip.text = Text(continueBut.Active ? "screen_again" : "建筑三级解锁循环作业！");
    }

    /// <summary>What isn't of use yet is there to look forward to.</summary>
    internal void FlashBelow()
    {
        canProduceMatList = [.. building!.Materials.Where(building.IsOfUse)];
        uiUnitBG.Fill(building.Materials.OrderBy(id => !canProduceMatList.Contains(id)), (CropCard card, int id) => card.Show(this, id));
    }

    /// <summary>The large card shows the player's choice, or else the present work.</summary>
    protected virtual void ShowCurMat()
    {
        var isOther = curMatId > 0 && curMatId != Working;
        if (isOther) curPlant.FlashByData(building!, Game.matDefData[curMatId].Clone());
        else curPlant.FlashData(building!);
        beginBut.Active = isOther;
        mulSpeedButG.Active = !isOther && Working > 0;
        if (mulSpeedButG.Active) FlashMulSpeedBut();
    }

    public void OnFlashProcessUnitById(int id)
    {
        curMatId = id;
        ShowCurMat();
    }

    public bool IsShown(int id) => building.Exists() && (curMatId > 0 ? curMatId : Working) == id;

    /// <summary>Why this can't be begun now; empty when it can.</summary>
    public string WhyNotBegin(int id) =>
        !building.Exists() || !canProduceMatList.Contains(id) ? Text("screen_no_use")
        : id == Working ? Text("正在生产")
        : Working > 0 && !CanReplace ? Text("当前作物未收割")
        : building.ChargeFor(id).Why() is { Length: > 0 } lacking ? lacking
        : ProjectTeamManager.Instance.ObstacleForCrew() is { } obstacle ? Text(obstacle) : "";

    /// <summary>To the button that sends the present crew home, or else to what it is made of or to the crews, if nothing else is missing.</summary>
    public bool LeadOn(int id)
    {
        if (!canProduceMatList.Contains(id) || id == Working) return false;
        if (Working == 0 || CanReplace) return building!.ChargeFor(id).LeadToLacking() || ProjectTeamManager.Instance.LeadToCrew();
        OnFlashProcessUnitById(0); // the large card may show what the player thinks about
        Notices.PointAt(curPlant.stopBut.Object);
        return true;
    }

    /// <summary>The old crew goes home only when another one has set out.</summary>
    public void OnBeiginPlant()
    {
        if (!building.Exists() || !canProduceMatList.Contains(curMatId) || Working > 0 && !CanReplace || !building.ChargeFor(curMatId).Ask()) return;
        if (ProjectTeamManager.Instance.GetOneProjectTeam(CrewMission.Planting, building, 0) is not { } crew) return;
        if (building.data.curProduceMat?.curTeam is { } before) ProjectTeamManager.Instance.GoBackHouse(before);
        building.BeginProduce(Game.matDefData[curMatId].Clone(), crew);
        OnExit();
    }

    void FlashMulSpeedBut()
    {
        var room = building!;
        mulSpeedBut.Active = !room.data.isMulSpeed;
        mulSpeedBut.Get<HurryButton>()!.ShowSpeedUp(room);
        lastMulTime.Active = room.data.isMulSpeed;
        lastMulTime.text = Hurry.FastUntil(room);
        atOnceBut.Active = Hurry.SecondsLeft(room) > 0;
        atOnceBut.Get<HurryButton>()!.ShowFinish(room);
    }

    void OnMulSpeed() => Hurry.SpeedUp(building!, ShowAll);

    void OnAtOnce() => Hurry.Finish(building!, OnExit);

    void OnContinue()
    {
        (building!.data.isAuto, building.needSave) = (continueBut.on, true);
        FlashBelow();
    }

    static string Percent(float part) => (int)(part * 100 + .1f) + "%";
}
