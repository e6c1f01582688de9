/*
 * Shows one line of one factory at a time. FlashData sets the factory and line, clears the choice
 * and draws every section; after that EachSecond renews only what changes by itself. Choosing
 * goods just fills curItemId and the large card, and nothing reaches the factory until OnProduce.
 * The section methods read building without a check, so they need FlashData to have run first.
 */
namespace Lamplight.Game.Buildings;

/// <summary>
/// The screen of one factory: what its line makes, who works there, and everything else it could make. The line takes
/// whatever the player chooses at once.
/// </summary>
public sealed partial class FactoryPanelB : RoomPanel<FactoryPanelB>
{
    public Label effctV = null!, effctTip = null!;
    public SectionTitle staffTitle = null!;
    public List<AdminUnitForBuilding> adminUnitList = [];
    public ProduceUnitWin processUnit = null!;
    public SceneObject noItemTip = null!, curProduceG = null!, otherItemG = null!;
    public ScrollView mScrollView = null!;
    public Grid uiUnitBG = null!; // the goods
    public Button upgradeBut = null!, demolishBut = null!, infoBut = null!, produceBut = null!, addSpeedBut = null!, atOnceBut = null!;
    public Label lastMulTime = null!;
    public ExtrasTabs extras = null!;

    /// <summary>
    /// preBuilding is the factory shown last, kept to tell whether the list should scroll back to
    /// its start.
    /// </summary>
    public Building? building, preBuilding;
    public int line; // whose goods are being chosen
    public int curItemId; // chosen in the list; 0 before any choice
    public List<int> itemList = [];

    protected override Building? Room => building;
    protected override bool KeepsPace => true;

    /// <summary>
    /// Both a locked line, 0, and an open but empty one, 1, give 0 here.
    /// </summary>
    int ItemOnLine => building!.data.lineProcessList.ElementAtOrDefault(line) is > 1 and var item ? item : 0;

    protected override void Start()
    {
        WireRoomButtons(infoBut, upgradeBut, demolishBut);
        (produceBut.Click, addSpeedBut.Click, atOnceBut.Click) = (OnProduce, OnMulSpeed, OnAtOnce);
        produceBut.Text = () => $"{(line == 0 ? Text("生产") : string.Format(Text("lines_on"), line + 1))}{Text("：")}{GUItool.NameOf(curItemId)}";
        // A change in any staff place renews the pace as well as the places.
        foreach (var place in adminUnitList) place.Changed = ShowStaff;
    }

    public override void FlashDataAdmin(Building building) => FlashData(building);

    public void FlashData(Building factory) => FlashData(factory, 0);

    /// <param name="line">Of the factory, from 0.</param>
    public void FlashData(Building factory, int line)
    {
        (building, this.line, curItemId) = (factory, line, 0);
        Open();
        FlashTopAttrG();
        FlashStrongType();
        FlashActor();
        FlashProduce();
        FlashMulSpeedBut();
        extras.Show(factory, FlashTopAttrG);
        // Coming back to the same factory, perhaps for another of its lines, keeps the place in
        // the list.
        if (factory != preBuilding) mScrollView.Reset();
        preBuilding = factory;
    }

    /// <summary>
    /// FlashProduce is left out on purpose: it would put the line's own goods back on the large
    /// card while the player is looking at others.
    /// </summary>
    protected override void EachSecond()
    {
        FlashTopAttrG();
        FlashMulSpeedBut();
        FlashActor();
    }

    public void FlashTopAttrG()
    {
        var room = building!;
        banner.Show(room);
        banner.facts.text = $"{Text("powerBurn")} {ADay(room.GetCurPower())}   {Text("经验")} {room.data.GetExpRate()}%";
        // The cast cuts off decimals, so the small addition keeps a product like 114.99999 from
        // showing as 114.
        effctV.text = $"{(int)(room.GetCurEffectV() * 100 + .1f)}%";
        effctTip.text = string.Join("  x  ", room.FactorsInWords);
    }

    public void FlashActor()
    {
        var people = building!.Staff;
        staffTitle.note.text = $"{people.Count}/{building.data.GetMaxActorNum()}";
        // Places beyond the number of staff get null.
        for (var place = 0; place < adminUnitList.Count; place++)
            adminUnitList[place].FlashData(people.ElementAtOrDefault(place), building, true);
    }

    void ShowStaff()
    {
        // Staff efficiency is one of the factors of the pace shown at the top.
        FlashTopAttrG();
        FlashActor();
    }
}
