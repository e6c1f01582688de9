namespace Lamplight.Game.People;

/// <summary>Calls people who want to live and work in one room: who may come, how many, and what the call costs.</summary>
public sealed class CallAdminWin : PanelBase<CallAdminWin>
{
    const int MostAtOnce = 10;
    const float SoreThroat = 2; // seconds between two calls from one room
    const int FirstDays = 9; // the camera still shows where people arrive
    const string BedsKept = "staff_beds_kept";

    public Label callActorTip = null!, calledNum = null!, beds = null!, note = null!;
    public Grid faces = null!; // who may answer
    public SceneObject numG = null!;
    public Button addNumBut = null!, subNumBut = null!, callAdminBut = null!;
    public PriceLine callCost = null!;

    public Building? building, preBuilding;
    public int curNum = 1;
    public float callRefTime = -20; // of the last call

    /// <summary>Whom a room calls. Crews come one at a time.</summary>
    sealed record Call(string Title, string Note, int[] Kinds, Func<Building, int> Cost, int Coin = Ids.diamondID, int People = 1);

    static readonly Dictionary<int, Call> Calls = new()
    {
        [Ids.adminHouseID] = new("招募管理者", "staff_call_managers", [901, 902, 903, 904, 905, 906, 908], _ => 5),
        [Ids.trainRoomID] = new("招募工程队", "staff_call_crew", [480, 481, 482, 483, 484, 485, 486, 487],
            home => home.teamList.Count switch { 0 => 30, < 4 => 50, _ => 100 }, People: AdminstorManager.CrewSize),
        [Ids.campID] = new("招募冒险者", "staff_call_soldiers", [Ids.adventurerID], _ => 1000, Ids.coinID),
    };

    Call Shown => Calls[building!.ID];
    Price Cost => Price.Of(Shown.Coin, GetCallCost());

    /// <summary>Whoever was called before and still waits at the gate has a bed already.</summary>
    int Awaited => AskJobWin.Applicants().Count(applicant => applicant.eventData!.building == building);

    /// <summary>Nobody is called for whom there is no bed.</summary>
    int MostNow => building.Exists() ? Math.Clamp(building.data.GetMaxActorNum() - building.actorList.Count - Awaited, 1, MostAtOnce) : 1;

    public int GetCallCost() => AfterLostNights(Shown.Cost(building!)) * curNum;

    /// <summary>The weeks back have taken the water for a call, so people come for less then.</summary>
    public static int AfterLostNights(int cost) => (int)MathF.Ceiling(RaidCalendar.Mercy * cost);

    protected override void Start()
    {
        (addNumBut.Click, subNumBut.Click, callAdminBut.Click) = (() => OnAddOrSubNum(true), () => OnAddOrSubNum(false), OnCallActor);
        addNumBut.Enabled = () => curNum < MostNow;
        addNumBut.Why = () => curNum >= MostAtOnce ? "" : Text(Awaited > 0 ? BedsKept : "已达建筑最大人员数量！需要升级建筑！");
        subNumBut.Enabled = () => curNum > 1;
        callAdminBut.Enabled = () => building.Exists() && WhyFull() == null && Cost.CanPay();
        callAdminBut.Why = () => building.Exists() ? WhyFull() is { } full ? Text(full) : Cost.Why() : "";
        callAdminBut.Lead = () => building.Exists() && (WhyFull() != null ? LeadToBeds() : Cost.LeadToLacking());
    }

    public override void FlashDataAdmin(Building building) => FlashData(building);

    public void FlashData(Building building)
    {
        if (!Calls.ContainsKey(building.ID)) return;
        if (building == preBuilding && Now - callRefTime < SoreThroat)
        {
            Notices.ShowLine("召唤频次太高了，暂无人员应答");
            return;
        }
        if (IsFull(building))
        {
            Notices.ShowLine("已达建筑最大人员数量！需要强化建筑！");
            return;
        }
        building.homeClickUnit?.ShowOrHideDetail(false);
        (this.building, preBuilding, curNum) = (building, building, 1);
        FlashData();
        callActorTip.key = Shown.Title;
        note.key = Shown.Note;
        numG.Active = Shown.People == 1;
        faces.columns = Shown.Kinds.Length;
        faces.Fill(Shown.Kinds, (SceneObject face, int kind) => face.Find("who")!.Get<Sprite>()!.sprite = "actor/" + kind);
        FlashCost();
    }

    /// <summary>Crews may fill the last beds; then only the button says no.</summary>
    static bool IsFull(Building home) => home.ID == Ids.trainRoomID
        ? home.teamList.Count > home.data.GetMaxCrewNum()
        : home.actorList.Count >= home.data.GetMaxActorNum();

    /// <summary>A higher level has more of them.</summary>
    bool LeadToBeds()
    {
        var home = building!;
        OnExit();
        BuildingUpgradeWin.InstanceOrNull?.FlashData(home, null);
        return true;
    }

    /// <summary>Why nobody else could live here, or nothing.</summary>
    string? WhyFull() => WhyFull(waiting: 0) ?? (WhyFull(Awaited) == null ? null : BedsKept);

    string? WhyFull(int waiting)
    {
        var (home, most) = (building!, building!.data.GetMaxActorNum());
        var people = home.actorList.Count + waiting * Shown.People;
        if (people >= most) return "已达建筑最大人员数量！需要升级建筑！";
        if (Shown.People == 1) return null;
        return home.teamList.Count + waiting >= home.data.GetMaxCrewNum() ? "已达建筑最大队伍数量！"
            : people + Shown.People > most ? "新工程队添加后将超过建筑最大人员数量！"
            : null;
    }

    public void FlashCost()
    {
        calledNum.text = "x" + curNum;
        callCost.Show(Shown.Coin, GetCallCost());
        beds.text = $"{Text("screen_beds")} {building!.actorList.Count}/{building.data.GetMaxActorNum()}";
    }

    public void OnAddOrSubNum(bool isAdd)
    {
        curNum = Math.Clamp(curNum + (isAdd ? 1 : -1), 1, MostNow);
        FlashCost();
    }

    public void OnCallActor()
    {
        if (WhyFull() is { } full) Notices.ShowLine(full);
        else Cost.PayFor(building.Exists, SendCall);
    }

    void SendCall()
    {
        callRefTime = Now;
        RandomSystem.Instance.CallActorByBuilding([.. Shown.Kinds], building!, curNum, true, isPaidFor: true);
        Notices.ShowTip(Text("呼叫消息发送成功"));
        OnExit();
        if (TimeSystem.Instance.curDay < FirstDays) CamContrallor.InstanceOrNull?.SliderToBuildingPos(GameInfo.Instance.battery, true);
    }
}
