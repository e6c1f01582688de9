namespace Lamplight.Game.Rocket;

/// <summary>The hold of the Ember, in three pages: materials, goods and ammunition.</summary>
public sealed class RockSpaceWarehouse_Panel : RocketPanel<RockSpaceWarehouse_Panel>
{
    const int Materials = 0, FirstItem = 1000, FirstPart = 10000;

    /// <summary>The kinds of goods on each page, in their order: the factory that makes them.</summary>
    static readonly int[][] Pages = [[Materials], [102, 103, 106, 105], [104, 120, 130, 114]];

    static readonly Dictionary<int, int> SameKind = new() { [115] = 114, [116] = 114, [-1] = 130 };

    public List<Toggle> tabs = [];
    public Bar storeSlider = null!;
    public Label storeV = null!, storeRateV = null!;
    public ScrollView mScrollView = null!;
    public Grid uiUnitBG = null!;
    public LoggingUnit loggingUnit = null!;

    int showType = 1;

    static GameInfo Game => GameInfo.Instance;

    internal RockSpaceWarehouse Hold => (RockSpaceWarehouse)Room!;

    protected override void Start()
    {
        storeSlider.Value = () => Hold.GetSupplyRate();
        storeV.Text = () => $"{Game.GetRocketHasedGoodsCapcity():N0}/{Game.GetTotalStoreByRocket():N0}";
        storeRateV.Text = () => $"{Hold.GetSupplyRate() * 100:0}%";
        foreach (var (page, tab) in tabs.Index()) tab.Click = () => OnShowUnit(page);
    }

    protected override void Update()
    {
        if (IsOpen) loggingUnit.Flash(Hold.LoginingList.FirstOrDefault());
    }

    void OnShowUnit(int page)
    {
        showType = page;
        Fill();
    }

    protected override void Fill()
    {
        foreach (var (page, tab) in tabs.Index()) tab.on = page == showType;
        var goods = Game.wareHouse.rocketWarehouseObjDic.Keys.ToLookup(KindOf);
        uiUnitBG.Fill(Pages[showType].Where(kind => goods.Contains(kind)), (SpaceGoodsSection section, int kind) =>
            // What neither the bunker nor the hold has comes last.
            section.Show(kind, [.. goods[kind].OrderBy(id => Hold.GetGoodsNum(id) + Game.GetObjStoredNum(id) > 0 ? 0 : 1)]));
        mScrollView.Reset();
    }

    /// <summary>None for what can't be taken along, such as people, research and parts of rooms that aren't there.</summary>
    static int? KindOf(int id) => id switch
    {
        < FirstItem => Game.matDefData.GetValueOrDefault(id) is { baseMaxNum: > 0 } ? Materials : null,
        >= 1600 and < 1800 or >= 2000 and < 3000 => null,
        >= FirstPart when Game.wareHouse.rocketWarehouseObjDic[id] < 1 => null,
        _ => Game.itemDefData.GetValueOrDefault(id) is { } item ? SameKind.GetValueOrDefault(item.building, item.building) : null,
    };
}
