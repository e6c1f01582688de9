/*
 * Shows one airship and passes the player's orders on to it. FlashData picks the airship and opens
 * the window; Fill copies its record into the widgets, again each second while the window is open,
 * and after an upgrade or a change of charging. WhyNotCharge and WhyNotSend decide whether their
 * buttons work, an empty reason meaning yes. Feiting's own routine does the charging, while an
 * upgrade changes the record here.
 */
namespace Lamplight.Game.World;

/// <summary>An airship at home: its power and what it can do, the next level, and the way to the one beside it.</summary>
public sealed class HomeFeitingPanel : PanelBase<HomeFeitingPanel>
{
    public Window window = null!;
    public Bar power = null!;
    public Label powerV = null!;
    public List<GainLine> facts = [];
    public PriceRow cost = null!;
    public Button leftBut = null!, rightBut = null!, upgradeBut = null!, congdianBut = null!, sendBut = null!;
    public SceneObject sides = null!, help = null!;
    public Toggle battleHelp = null!;

    public Feiting? feiting;

    Every second = new(1);

    protected override void Start()
    {
        (leftBut.Click, rightBut.Click) = (() => FlashData(GetFeiting(true)!), () => FlashData(GetFeiting(false)!));
        (leftBut.Enabled, rightBut.Enabled) = (() => GetFeiting(true) != feiting, () => GetFeiting(false) != feiting);
        upgradeBut.Click = OnUpgrade;
        upgradeBut.Enabled = () => cost.Price.CanPay();
        upgradeBut.Why = () => cost.Price.Why();
        upgradeBut.Lead = () => cost.Price.LeadToLacking();
        congdianBut.Click = DoCongdian;
        congdianBut.Text = () => Text(feiting?.data.inCongdian == true ? "airship_stop_charge" : "airship_charge");
        congdianBut.Enabled = () => WhyNotCharge == "";
        congdianBut.Why = () => WhyNotCharge;
        // Looking down on raids uses a quarter more power, so the days must be shown anew: at a
        // weather rate of 1, full stores last 2.5 days without it and 2 with it.
        battleHelp.Click = () =>
        {
            feiting!.data.helpsInBattle = battleHelp.on;
            Fill();
        };
        sendBut.Click = Send;
        (sendBut.Enabled, sendBut.Why) = (() => WhyNotSend == "", () => WhyNotSend);
    }

    public void FlashData(Feiting airship)
    {
        feiting = airship;
        Fill();
        base.FlashData();
    }

    protected override void Update()
    {
        if (IsOpen && second.Due()) Fill();
    }

    void Fill()
    {
        if (feiting is not { data: { } ship }) return;
        window.Title = ship.FeitingName() + (ship.isGoodsType ? "  " + GUItool.Level(ship.level) : "");
        window.Note = StateOf(feiting);
        power.value = ship.PowerPart;
        power.colour = Tones.Stamina(power.value);
        powerV.text = $"{Short((int)ship.curPower)}/{Short(ship.GetDefPower())}  ·  {Days(ship.PowerLasts)}";
        // Lines and gains are paired by position, so facts must keep the order of FactsOf.
        foreach (var (line, gain) in facts.Zip(FactsOf(ship, ship.Upgraded())))
        {
            line.Object.Active = ship.isGoodsType;
            line.Show(gain);
        }
        (help.Active, battleHelp.on) = (!ship.isGoodsType && Airships.KnowsFarSight, ship.helpsInBattle);
        sides.Active = Others.Count > 1;
        sendBut.Active = ship.isGoodsType;
        // Mirrors the send button about the middle; without that button it stands in the middle
        // itself.
        congdianBut.At = congdianBut.At with { X = ship.isGoodsType ? -sendBut.At.X : 0 };
        cost.Object.Active = upgradeBut.Active = ship.isGoodsType;
        upgradeBut.about = ship.level;
        cost.Show(Price.Coins(ship.GetUpgaradeCost()));
    }

    static Gain[] FactsOf(FeitingData ship, FeitingData next) =>
    [
        new(Text("airship_store"), $"{ship.GetDefPower()}", $"+{next.GetDefPower() - ship.GetDefPower()}"),
        new(Text("airship_hold"), $"{ship.GetDefCapcity()}", $"+{next.GetDefCapcity() - ship.GetDefCapcity()}"),
        new(Text("airship_speed"), PerDay(ship), $"+{PerDay(next, ship)}"),
    ];

    /// <summary>Squares of the map in a day.</summary>
    static string PerDay(FeitingData ship, FeitingData? than = null) =>
        $"{(ship.GetSpeed() - (than?.GetSpeed() ?? 0)) * TimeSystem.Instance.oneDayTime / 10:0.#}";

    /// <summary>
    /// The first match wins. Charging comes before WhyBlind, which reports it too but without the
    /// time left.
    /// </summary>
    static string StateOf(Feiting airship) => airship switch
    {
        { data.inCongdian: true } => $"{Text("airship_charges")} · {GUItool.TimeDispley((int)airship.congdianLastTime, 1)}",
        { WaitsForPower: true } => Text("airship_waits"),
        { IsArriving: true } => Text("airship_lands"),
        { isGoodsType: false } => Airships.Instance.WhyBlind is not "" and var why ? why : Text("airship_looks_out"),
        _ => Text("闲置中"),
    };

    /// <summary>
    /// One just bought counts already while it comes down, since its inFly is false.
    /// </summary>
    List<Feiting> Others => [.. Airships.Instance.goodsFeitingList.Where(other => other.data is { isActive: true, inFly: false })];

    /// <summary>The next one in service; at either end the present one.</summary>
    Feiting? GetFeiting(bool isLeft)
    {
        var others = Others;
        var place = feiting == null ? -1 : others.IndexOf(feiting);
        // Clamping keeps the ends in place: with two airships, right from place 1 gives 2, cut
        // back to 1, and the button goes dead. One not in the list has place -1 and is led to the
        // first.
        return others.Count < 2 ? feiting : others[Math.Clamp(place + (isLeft ? -1 : 1), 0, others.Count - 1)];
    }

    void OnUpgrade()
    {
        if (feiting == null || !cost.Price.Ask()) return;
        cost.Price.Pay();
        // Only the stores' size grows, not what is in them: 2000 of 2000 becomes 2000 of 2300 with
        // the default figures.
        feiting.data.level++;
        Notices.ShowLine(Notices.upgradeSucessed);
        Fill();
    }

    /// <summary>
    /// While charging there is no objection, even when nearly full, because the same button stops
    /// it. Without a power station the comparison with null fails, which gives lack of power.
    /// </summary>
    string WhyNotCharge =>
        feiting is not { IsArriving: false } ? Text("airship_lands")
        : feiting.data.inCongdian ? ""
        : feiting.data.curPower >= feiting.data.GetDefPower() ? Text("airship_full")
        : GameInfo.Instance.powerStation?.GetCurCapcity() >= 1 ? "" : Text(Notices.lackPower);

    void DoCongdian()
    {
        // Stopping only clears the flag; the charging routine sees it when it next wakes, and then
        // tidies up.
        if (feiting!.data.inCongdian) feiting.StopCongdian();
        else feiting.DoCongdian();
        Fill();
    }

    /// <summary>
    /// Goods airships leave only while the bunker's own one can see the country.
    /// </summary>
    string WhyNotSend => feiting is not { IsArriving: false } ? Text("airship_lands") : Airships.Instance.WhyBlind;

    /// <summary>Where it goes is chosen on the map, so it is loaded over it.</summary>
    void Send()
    {
        HideOrShow(false);
        MapWin.Instance.FlashData();
        WorldSetFetingWin.Instance.FlashData(feiting!.data);
    }
}
