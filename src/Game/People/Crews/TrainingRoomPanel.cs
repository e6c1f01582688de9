namespace Lamplight.Game.People;

/// <summary>The crews' quarters: who lives there, how many crews are free, and room for another one.</summary>
public sealed class TrainingRoomPanel : RoomPanel<TrainingRoomPanel>
{
    const string RecruitWindow = "CallAdminWin";

    public SectionTitle crewNum = null!;
    public ScrollView mScrollView = null!;
    public Grid uiUnitBG = null!; // the crews
    public SceneObject noCrew = null!;
    public Button callBut = null!, upgradeBut = null!, infoBut = null!, dismantleBut = null!;

    public Building? building;
    public List<TeamUIUnit> unitList = [];

    Every refresh = new(1);

    protected override Building? Room => building;

    bool HasRoom => building.Exists() && building.teamList.Count < building.data.GetMaxCrewNum();

    protected override void Start()
    {
        WireRoomButtons(infoBut, upgradeBut, dismantleBut);
        WireCallButton(callBut, OnCallCrew, () => HasRoom);
    }

    public override void FlashDataAdmin(Building building) => FlashData(building);

    public void FlashData(Building home)
    {
        building = home;
        if (!IsOpen) mScrollView.Reset();
        Open(hidesDisplay: false);
        callBut.Active = Panels.Stands(RecruitWindow);
        FlashStrongType();
        FlashTop();
        FlashScrollview();
    }

    void FlashTop()
    {
        var (room, teams) = (building!, building!.teamList);
        banner.Show(room);
        banner.facts.text = $"{Text("screen_beds")} {room.actorList.Count}/{room.data.GetMaxActorNum()}   "
            + $"{Text("powerBurn")} {ADay(room.GetCurPower())}";
        crewNum.note.text = $"{Text("screen_crews_free")} {teams.Count(team => !team.InWork)}/{teams.Count}   "
            + $"{Text("screen_crews_most")} {room.data.GetMaxCrewNum()}";
    }

    void FlashScrollview()
    {
        unitList.Clear();
        (noCrew.Active, mScrollView.Active) = (building!.teamList.Count == 0, building.teamList.Count > 0);
        uiUnitBG.Fill(building.teamList, (TeamUIUnit card, ProjectTeamData team) =>
        {
            (card.building, card.fold.isOpen) = (building, false);
            card.FlashData(team);
            unitList.Add(card);
        });
    }

    protected override void Update()
    {
        if (!IsOpen || !building.Exists() || !refresh.Due()) return;
        FlashTop();
        if (unitList.Count != building.teamList.Count) FlashScrollview();
    }

    public void OnCallCrew()
    {
        if (!HasRoom) return;
        var home = building!;
        OnExit();
        Panels.Open(RecruitWindow, home);
    }
}
