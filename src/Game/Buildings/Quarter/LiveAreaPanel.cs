namespace Lamplight.Game.Buildings;

/// <summary>The living area in four pages: its houses, its wishes, what honour coins buy, and tonight's game.</summary>
public sealed class LiveAreaPanel : PanelBase<LiveAreaPanel>
{
    public LiveAreaUpgradeWin upgradeWin = null!;
    public LiveAreaMisWin misWin = null!;
    public LiveDealWin dealWin = null!;
    public LiveAraaEventWin eventWin = null!;
    public List<Toggle> tabs = [];
    public Label people = null!, coins = null!, perDay = null!;

    static LiveArea Area => HomeFieldManager.Instance.liveArea!;
    Action[] Pages => [upgradeWin.FlashData, misWin.FlashData, dealWin.FlashData, eventWin.FlashData];

    protected override bool HidesDisplay => true;

    protected override void Start()
    {
        people.Text = () => $"{Area.data.populaceV:N0} / {Area.data.GetTotalActorNum():N0}";
        coins.Text = () => Short(Price.StockOf(Ids.honorID));
        perDay.Text = () => $"+{Area.data.populaceV}/{Text("day")}";
        for (var page = 0; page < tabs.Count; page++) tabs[page].Click = Pages[page];
    }

    /// <param name="type">0 houses, 1 wishes, 2 exchange, 3 games.</param>
    public void FlashData(int type)
    {
        if (type < 0 || type >= tabs.Count) return;
        FlashData();
        CamContrallor.InstanceOrNull?.LookBeside(Area.Position);
        for (var page = 0; page < tabs.Count; page++) tabs[page].on = page == type;
        Pages[type]();
    }

    /// <summary>Opens the exchange at a part of the rocket.</summary>
    public void OfferPart(int part)
    {
        dealWin.Choose(part);
        FlashData(2);
    }
}
