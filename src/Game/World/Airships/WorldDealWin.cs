/*
 * Lets goods and soldiers change sides between an airship or army and a place or army beside it.
 * Each FlashData hands Open a function, lay, that builds a DealTable from the present state of
 * both sides; OnReset calls it and shows the result. The cells report moves to OnChenge, which
 * changes the table and has FlashWin draw everything again from it. OnConfirm settles the table
 * against a newly laid one and closes the window. Update closes it without confirming once one of
 * the sides no longer exists.
 */
namespace Lamplight.Game.World;

/// <summary>Two sides and what they would give each other: loading, unloading, buying and selling out on the map.</summary>
public sealed class WorldDealWin : PanelBase<WorldDealWin>
{
    public Label title_L = null!, title_R = null!, dorpOutLabel = null!, putInLabel = null!, totalCoinNumL = null!,
        dealTitle = null!, dealCoinNum = null!,
        capcityV_L = null!, capcityV_R = null!, friendliness = null!, talk = null!, nothingL = null!, nothingR = null!;
    public Bar capcitySlider_L = null!, capcitySlider_R = null!;
    public Sprite sign_L = null!, sign_R = null!;
    public SceneObject heart = null!, loadR = null!, balance = null!, talkG = null!, tabs = null!;
    public Toggle goodsBut = null!, soldierBut = null!;
    public Button confirmBut = null!, resetBut = null!;
    public Grid objBG_L = null!, objBG_R = null!;
    /// <summary>A tab for each army, where an outpost has several.</summary>
    public Grid armies = null!;
    public ScrollView listL = null!, listR = null!;
    /// <summary>What has changed sides, where there is room to say so.</summary>
    public Grid changes = null!;
    public Label nothingYet = null!;

    /// <summary>Makes the table anew: both sides as they are.</summary>
    Func<DealTable> lay = null!;
    /// <summary>
    /// Null until Open runs OnReset, and replaced whole at each reset. The buttons' Enabled
    /// functions therefore read the field when asked and don't hold on to one table.
    /// </summary>
    DealTable table = null!;
    string signOfLeft = "", signOfRight = "";
    Script[] sides = [];
    /// <summary>Whose soldiers stand beside the store of an outpost.</summary>
    WorldArmyUnit? garrison;

    /// <summary>
    /// Looks for an outpost among the sides, so it is empty for two armies, for an airship beside
    /// an army, and before the first Open.
    /// </summary>
    List<WorldArmyUnit> Garrisons => sides.OfType<WorldStrongpointUnit>().FirstOrDefault()?.GetGarrisonArmyList() ?? [];

    protected override void Start()
    {
        (goodsBut.Click, soldierBut.Click) = (FlashWin, FlashWin);
        (resetBut.Click, confirmBut.Click) = (OnReset, OnConfirm);
        resetBut.Enabled = () => table.HasChanged;
        confirmBut.Enabled = () => table.HasChanged;
        confirmBut.Why = () => Text("deal_nothing_yet");
    }

    /// <summary>An airship beside a place.</summary>
    public void FlashData(WorldFeitingUnit airship)
    {
        WorldCamContral.InstanceOrNull?.ComeDownTo(airship.Position);
        // With no place beside the airship the camera has moved, but nothing is opened.
        if (airship.PlaceBeside is { } place) Open("airship", airship, () => SideOf(airship), place);
    }

    /// <summary>An airship beside an army that waits for it.</summary>
    public void FlashData(WorldFeitingUnit airship, WorldArmyUnit army)
    {
        WorldCamContral.InstanceOrNull?.ComeDownTo(airship.Position);
        Open("airship", "soldier", () => new DealTable(SideOf(airship), SideOf(army)), airship, army);
    }

    /// <summary>An army sells from its own back.</summary>
    public void FlashData(WorldArmyUnit army)
    {
        WorldCamContral.InstanceOrNull?.ComeDownTo(army.Position);
        if (army.PlaceBeside is { } place) Open("soldier", army, () => SideOf(army), place);
    }

    /// <summary>Two armies in one place exchange soldiers and things.</summary>
    public void FlashData(WorldArmyUnit army, WorldArmyUnit other)
    {
        Open("soldier", "soldier", () => new DealTable(SideOf(army), SideOf(other)), army, other);
        // Open has chosen the goods tab and drawn that, so the soldiers' tab needs another
        // FlashWin.
        soldierBut.Choose();
        FlashWin();
    }

    static DealSide SideOf(WorldFeitingUnit airship) =>
        new(airship.NameOnMap, airship.data.GetAllCarried(), airship.data.GetDefCapcity(), airship.data.SetAllObj);

    /// <summary>
    /// An army's room depends on who is in it: the last function adds up the capcity of the
    /// soldiers among the things given, so moving soldiers on the table also moves the limit.
    /// </summary>
    static DealSide SideOf(WorldArmyUnit army) => new(army.NameOnMap, army.data.GetAllObjDic(), army.data.GetCapacity(), things =>
    {
        army.data.SetAllObj(things);
        // Asked only after the new things are written, since they decide it: with soldiers left
        // the unit is set up again from its record, with none it disbands.
        if (army.data.GetActorNum() > 0) army.Init(army.data);
        else army.Disband();
    }, things => (int)things.Where(thing => SoldierKinds.IsSoldier(thing.Key)).Sum(kind => kind.capcity));

    /// <summary>
    /// SideOf(place) stands inside the function, so each new table asks again which garrison is
    /// chosen. The sign on the right is the partner's tribe, or a camp where nobody trades.
    /// </summary>
    void Open(string sign, MapTraveller traveller, Func<DealSide> ours, IMapPlace place) =>
        Open(sign, place.DealPartner is { } partner ? "tribe_" + partner.Tribe.ID : "type_camp",
            () => new DealTable(ours(), SideOf(place), place.DealPartner), traveller, (Script)place);

    /// <summary>
    /// Falls back to the place's own side when no garrison is chosen, or when the chosen one has
    /// gone or no longer belongs to this outpost.
    /// </summary>
    DealSide SideOf(IMapPlace place) =>
        place is WorldStrongpointUnit post && garrison.Exists() && Garrisons.Contains(garrison) ? post.DealSideWith(garrison) : place.DealSide;

    void Open(string signOfLeft, string signOfRight, Func<DealTable> lay, params Script[] sides)
    {
        (this.signOfLeft, this.signOfRight, this.lay, this.sides) = (signOfLeft, signOfRight, lay, sides);
        // The order matters: Garrisons reads the sides set above, and OnReset lays a table that
        // reads this garrison.
        garrison = Garrisons.FirstOrDefault();
        goodsBut.Choose();
        OnReset();
        FlashData();
    }

    void OnReset()
    {
        table = lay();
        FlashWin();
        listL.Reset();
        listR.Reset();
    }

    void FlashWin()
    {
        var partner = table.Partner;
        (title_L.text, title_R.text, sign_L.sprite, sign_R.sprite) = (table.LeftSide.Name, table.RightSide.Name, signOfLeft, signOfRight);
        (dorpOutLabel.text, putInLabel.text) = table.IsDeal ? (Text("卖出"), Text("买入")) : (Text("卸下"), Text("载入"));
        tabs.Active = !table.IsDeal;
        heart.Active = balance.Active = talkG.Active = table.IsDeal;
        // The sign is always written except for zero: 5 reads +5, -3 reads -3 and 0 reads 0.
        if (partner != null) (friendliness.text, talk.text) = ($"{partner.Tribe.data.friendliness:+0;-0;0}", Text("deal_talk_" + partner.Tribe.ID));
        var earned = table.Earned;
        (dealTitle.text, dealCoinNum.text) = (Text(earned < 0 ? "花费" : "获得"), Short(Math.Abs(earned)));
        dealCoinNum.colour = earned < 0 ? Tones.Amber : Tones.Good;
        // Earned is negative when the left side pays: 1860 coins and -316 earned give 1544.
        // Exactly 0 counts as a gain in title and colour.
        totalCoinNumL.text = Short(table.Left.GetValueOrDefault(Ids.coinID) + earned);
        ShowLoad(table.LeftSide, table.Left, capcitySlider_L, capcityV_L);
        loadR.Active = table.RightSide.HasLimit;
        ShowLoad(table.RightSide, table.Right, capcitySlider_R, capcityV_R);
        // One army alone needs no tab; the row is filled only on the soldiers' tab and from two
        // armies on.
        armies.Fill(soldierBut.on && Garrisons is { Count: > 1 } several ? several : [], ShowTab);
        // Both columns must be filled before the lines for an empty side are set, because Nothing
        // looks at their cells. The list of changes and nothingYet follow the same order.
        Fill(objBG_L, table.LeftShown, isLeft: true);
        Fill(objBG_R, table.RightShown, isLeft: false);
        (nothingL.text, nothingR.text) =
            (Nothing(objBG_L, "deal_hold_empty"), Nothing(objBG_R, table.IsDeal ? "deal_shelves_empty" : "deal_store_empty"));
        changes.Fill(table.Changes, (CargoRow row, KeyValuePair<int, int> thing) => row.Show(thing.Key, $"{thing.Value:+0;-0}", undo: null));
        nothingYet.text = changes.Cells.Any() ? "" : Text("deal_how");
    }

    /// <summary>The next army can step up as soon as it is settled who leaves this one.</summary>
    void ShowTab(SceneObject cell, WorldArmyUnit army)
    {
        var tab = cell.Get<Toggle>()!;
        (tab.text, tab.on) = ($"{army.NameOnMap}  x{army.data.GetActorNum()}", army == garrison);
        (tab.Enabled, tab.Why) = (() => army == garrison || !table.HasChanged, () => Text("deal_settle_first"));
        // Another army means a new table, and the moves on the old one are dropped with it. That
        // is why the tab is enabled for another army only while nothing has changed.
        tab.Click = () =>
        {
            garrison = army;
            OnReset();
        };
    }

    static void ShowLoad(DealSide side, Dictionary<int, int> things, Bar bar, Label words)
    {
        // The capacity is worked out for the things now on the table. At 0 the bar stays empty
        // instead of dividing by zero; a load of 1240 in 2000 gives .62.
        var capacity = side.CapacityWith(things);
        (bar.value, words.text) = (capacity > 0 ? (float)side.Load(things) / capacity : 0, $"{side.Load(things)}/{capacity}");
    }

    /// <summary>
    /// In a deal goods and soldiers stand together; otherwise only the kind of the chosen tab is
    /// let through. Sorting by id keeps the rows in a steady order as amounts change.
    /// </summary>
    void Fill(Grid column, IEnumerable<KeyValuePair<int, int>> things, bool isLeft) =>
        column.Fill(things.Where(thing => SoldierKinds.IsSoldier(thing.Key) == soldierBut.on || table.IsDeal).OrderBy(thing => thing.Key).ToList(),
            (WorldGoodsUnit cell, KeyValuePair<int, int> thing) => cell.FlashData(thing.Key, thing.Value, isLeft, table, OnChenge));

    string Nothing(Grid column, string key) => column.Cells.Any() ? "" : Text(soldierBut.on && !table.IsDeal ? "deal_no_soldiers" : key);

    void OnChenge(int id, int num, bool toLeft)
    {
        // A warning doesn't end the step: the window is drawn again either way, so the cells match
        // the table.
        if (table.Move(id, num, toLeft) is { Length: > 0 } warning) Notices.ShowLine(warning);
        FlashWin();
    }

    /// <summary>Somebody has left, fallen from the sky or died out.</summary>
    protected override void Update()
    {
        if (IsOpen && !sides.All(side => side.Exists())) OnExit();
    }

    void OnConfirm()
    {
        // Laying once more gives Confirm both sides as they are now, not as they were when the
        // window was opened or last reset.
        table.Confirm(lay());
        Notices.ShowTip(Text(table.IsDeal ? "货物交易成功！" : "货物调整成功！"));
        OnExit();
    }
}
