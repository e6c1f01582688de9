/*
 * Lists the stock in a tab for materials and one for goods, beside a card about the chosen thing.
 * FlashData opens the current tab and selects its first cell; a tap selects another through
 * SetCurUnit, which fills the card. While the panel is open, Update rebuilds the sections about
 * once a second from the warehouse dictionary, so new things appear by themselves.
 */
namespace Lamplight.Game.Trade;

/// <summary>Everything that the bunker owns, in two tabs: materials and goods.</summary>
public sealed class WarehousePanel : PanelBase<WarehousePanel>
{
    const int LastWithInfo = 9999, LootCrate = 1111;

    /// <summary>Whatever these rooms make stands apart from the goods.</summary>
    static readonly HashSet<int> Arsenals = [104, 114, 120];

    public bool isMat = true;
    public Toggle matTab = null!, goodsTab = null!;
    public Grid sections = null!;
    public ScrollView list = null!;
    public MatInfoG matInfoG = null!;
    public Label stored = null!;
    public Bar storedBar = null!;
    public MatUnit? curUnit;

    Every second = new(1);

    static GameInfo Game => GameInfo.Instance;

    protected override void Start()
    {
        matTab.Click = () => OnShowUnit(true);
        goodsTab.Click = () => OnShowUnit(false);
        ShowStored(stored, storedBar);
    }

    /// <summary>How full all warehouses are together.</summary>
    internal static void ShowStored(Label figures, Bar bar)
    {
        figures.Text = () => $"{Game.GetHasedGoodsCapcity()} / {Game.GetTotalStoreByWarehouseList()}";
        bar.Value = () => (float)Game.GetHasedGoodsCapcity() / Game.GetTotalStoreByWarehouseList();
    }

    public override void FlashData()
    {
        base.FlashData();
        OnShowUnit(isMat);
        // The first cell exists only after OnShowUnit has filled the sections; with an empty tab
        // the card is left as it was.
        if (Cells.FirstOrDefault() is { } first) SetCurUnit(first);
    }

    IEnumerable<MatUnit> Cells => sections.Cells.SelectMany(section => section.All<MatUnit>(alsoHidden: false));

    public void OnShowUnit(bool isMat)
    {
        (this.isMat, matTab.on, goodsTab.on) = (isMat, isMat, !isMat);
        FlashScrollview();
        list.Reset();
    }

    protected override void Update()
    {
        // This refills the cells without OnShowUnit, whose list.Reset would disturb the scrolling
        // each time.
        if (IsOpen && second.Due()) FlashScrollview();
    }

    void FlashScrollview()
    {
        // Materials are ids 1 to 999, shown even at a stock of zero. Their lookup key is false
        // throughout, so that tab has one section at most, while goods split in two with the arms
        // last.
        var shown = Game.wareHouse.warehouseObjDic.Where(thing => isMat ? thing.Key is > 0 and <= 999 : IsGoods(thing.Key, thing.Value))
            .Select(thing => thing.Key).ToLookup(id => !isMat && IsArms(id));
        sections.Fill(new[] { false, true }.Where(shown.Contains),
            (StockSection section, bool arms) => section.Show("", [.. shown[arms]], OnTap));
    }

    /// <summary>
    /// Goods up to 9999 stay listed at zero if the item table has them; higher ids need at least
    /// one in stock. So 1000 with 0 can show, but 10201 with 0 can't.
    /// </summary>
    static bool IsGoods(int id, int num) => num >= 0 && (id > LastWithInfo ? num > 0 : Game.itemDefData.ContainsKey(id))
        && id is >= 1000 and not LootCrate and not (>= 1600 and <= 1799);

    static bool IsArms(int id) => Game.itemDefData.TryGetValue(id, out var item) && Arsenals.Contains(item.building);

    void OnTap(MatUnit cell)
    {
        SetCurUnit(cell);
        if (cell.id <= LastWithInfo) ItemInfoWin.InstanceOrNull?.FlashDataById(cell.id);
    }

    public void SetCurUnit(MatUnit unit)
    {
        // A refill may have removed the earlier cell, so it is checked before its shake is ended.
        if (curUnit.Exists()) curUnit.OnCancelClick();
        curUnit = unit;
        unit.OnClickSelf();
        matInfoG.FlashData(unit);
    }

    public override void OnExit()
    {
        // The next FlashData reads this, so the panel opens on the materials tab again.
        isMat = true;
        base.OnExit();
        MainUIPanel.InstanceOrNull?.ShowOrHide(true);
        if (ItemInfoWin.InstanceOrNull is { IsOpen: true } info) info.OnExit();
    }
}
