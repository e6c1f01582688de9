namespace Lamplight.Game.People;

/// <summary>The managers' house: who lives there and what each of them can do. The game holds its breath meanwhile.</summary>
public sealed class AdminHousePanel : RoomPanel<AdminHousePanel>
{
    const float Pace = .01f;

    public SectionTitle adminNum = null!;
    public StaffOrder order = null!;
    public ScrollView mScrollView = null!;
    public Grid uiUnitBG = null!; // the residents
    public SceneObject noAdmin = null!;
    public Button callBut = null!, upgradeBut = null!, infoBut = null!, dismantleBut = null!;

    public Building? building;

    protected override Building? Room => building;

    protected override void Start()
    {
        WireRoomButtons(infoBut, upgradeBut, dismantleBut);
        WireCallButton(callBut, OnCallAdim, () => building.Exists() && building.actorList.Count < building.data.GetMaxActorNum());
        order.Changed = FlashScrollview;
    }

    public override void FlashDataAdmin(Building building) => FlashData(building);

    public void FlashData(Building house)
    {
        building = house;
        if (!IsOpen) mScrollView.Reset();
        Open(hidesDisplay: false);
        Clock.Scale = Pace;
        FlashStrongType();
        FlashTop();
        FlashScrollview();
    }

    void FlashTop()
    {
        var (house, people) = (building!, building!.actorList);
        var eaten = people.Sum(person => person.GetFoodNumPreDay());
        banner.Show(house);
        banner.facts.text = $"{Text("powerBurn")} {ADay(house.GetCurPower())}   {Text("staff_meals")} {ADay($"{eaten:0.0}")}";
        adminNum.note.text = $"{Text("screen_crews_free")} {people.Count(person => !person.mBuilding.Exists())}   "
            + $"{Text("screen_beds")} {people.Count}/{house.data.GetMaxActorNum()}";
    }

    void FlashScrollview()
    {
        var residents = order.Sort(building!.actorList.OfType<Administrator>());
        (noAdmin.Active, mScrollView.Active) = (residents.Count == 0, residents.Count > 0);
        order.Object.Active = residents.Count > 1;
        uiUnitBG.Fill(residents, (AdminUIUnit card, Administrator person) =>
        {
            card.fold.isOpen = false;
            card.FlashData(person);
        });
    }

    public void OnCallAdim()
    {
        var house = building!;
        OnExit();
        CallAdminWin.Instance.FlashData(house);
    }
}
