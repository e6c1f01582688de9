/*
 * Draws the power panel in two modes that share the fields building and isTotal. FlashDataAdmin
 * picks one station; FlashData without one falls back on a station from HomeFieldManager and turns
 * on the total mode, which lasts until FlashDataAdmin or OnExit resets it. FlashData redraws
 * everything, while Update repeats only the banner, the figures and the offers. A click on an
 * offer ends in OnMulSpeed for a fuel, or in OnAtOnce for water.
 */
namespace Lamplight.Game.Buildings;

/// <summary>
/// One power station with the fuels that drive it harder; or, opened from the main display, all stations together against
/// everything that draws from them, with power to buy.
/// </summary>
public sealed class PowerStationPanel : RoomPanel<PowerStationPanel>
{
    /// <summary>
    /// Card, price and notice all read these two, so what is shown and what is charged change
    /// together.
    /// </summary>
    const int BoughtPower = 5000, WaterForPower = 10;

    public Label heading = null!, output = null!, stored = null!, lastMulTime = null!;
    public Bar capacity = null!;
    public Toggle powerTab = null!, useTab = null!;
    public PowerUsedObjUnit fuelStore = null!;
    public Grid offers = null!, unitG = null!;
    public ScrollView mScrollView = null!;
    public Button infoBut = null!;

    /// <summary>
    /// Set in the total mode too, where it is just one of the stations; test isTotal, not null, to
    /// tell the modes apart.
    /// </summary>
    public PowerStation? building;
    public bool isTotal; // all stations together
    /// <summary>
    /// OnExit leaves this alone, so the panel opens again on the tab used last.
    /// </summary>
    public bool isPowerContral = true; // the tab that is open

    Every refresh = new(.1f);

    static GameInfo Game => GameInfo.Instance;
    protected override Building? Room => building;

    static PowerStationCenter Network => Game.powerStation!;

    protected override void Start()
    {
        WireRoomButtons(infoBut);
        powerTab.Click = () => isPowerContral = true;
        useTab.Click = () => isPowerContral = false;
    }

    /// <summary>
    /// The cast throws for a building that is no PowerStation.
    /// </summary>
    public override void FlashDataAdmin(Building building)
    {
        (this.building, isTotal) = ((PowerStation)building, false);
        FlashData();
    }

    /// <summary>Without a station it shows all of them.</summary>
    public override void FlashData()
    {
        if (!building.Exists()) (building, isTotal) = (HomeFieldManager.Instance.powerStation, true);
        if (!building.Exists()) return;
        Open();
        FlashTopAttrG();
        FlashScrollview();
        fuelStore.FlashData(building);
        FlashStrongType();
        if (isTotal) strongTypeUnit.Object.Active = false;
        FlashPowerCapacityAndEfficient();
        FlashMulSpeedBut();
        (powerTab.on, useTab.on) = (isPowerContral, !isPowerContral);
    }

    public override void OnExit()
    {
        // Room reads building, so the base call comes before the field is cleared.
        base.OnExit();
        (building, isTotal) = (null, false);
    }

    protected override void Update()
    {
        base.Update();
        // Due is asked last, so a closed panel doesn't use up a turn of the timer.
        if (!IsOpen || !building.Exists() || !refresh.Due()) return;
        FlashTopAttrG();
        FlashPowerCapacityAndEfficient();
        FlashMulSpeedBut();
    }

    void FlashTopAttrG()
    {
        banner.Show(building!);
        banner.facts.text = isTotal ? "" : $"{Text("效率")} {Tones.InGood($"{building!.GetCurEffectV() * 100:0}%")}";
        if (!isTotal) return;
        // Replaces what Show has just written for the single station, so it has to follow that
        // call.
        banner.title.text = GUItool.NameOf(Ids.powerStationID);
        banner.level.text = $"x{Network.GetPowerList().Count}";
    }

    /// <summary>What all make should be more than what all use.</summary>
    void FlashPowerCapacityAndEfficient()
    {
        var station = building!;
        var (made, used) = isTotal ? (Network.GetPorduceV(), Network.curUsedPowerPerDay) : (station.produceV, 0);
        var (now, most) = isTotal ? (Network.GetCurCapcity(), Network.GetMaxCapcity()) : (station.data.curCapacityV, station.maxCapacity);
        heading.text = Text(isTotal ? "总产出/总消耗" : "当前产出 ");
        output.text = (isTotal ? $"{Whole(made)}/{Whole(used)}" : Whole(made)) + $"/{Text("day")}";
        // In the total mode a mere balance counts as bad: 300 made against 300 used gets the
        // warning colour.
        output.colour = made > used || !isTotal ? Tones.Text : Tones.Bad;
        stored.text = $"{Whole(now)}/{Whole(most)}";
        capacity.value = most > 0 ? now / most : 0;
    }

    /// <summary>Fuels for one station, while none drives it already; power itself for all together.</summary>
    void FlashMulSpeedBut()
    {
        var room = building!;
        var isFast = !isTotal && room.data.isMulSpeed;
        // A station that is already driven gets an empty list, which leaves the label with the
        // running fuel and its end.
        var shown = isTotal ? [PowerForWater()] : isFast ? [] : PowerStation.Fuels.Keys.Where(IsKnown).Select(Boost).ToList();
        offers.Fill(shown, (PowerOffer card, PowerOffer.Terms terms) => card.Show(terms));
        lastMulTime.Active = isFast;
        lastMulTime.text = $"x{Effect(room.data.curPowerItem)}\n{Hurry.FastUntil(room)}";
    }

    /// <summary>
    /// Without a research centre the comparison with true gives false, and only powerEngerIdA is
    /// offered.
    /// </summary>
    static bool IsKnown(int fuel) => fuel == Ids.powerEngerIdA || Game.researchCenter?.ItemIsActived(fuel) == true;

    PowerOffer.Terms Boost(int fuel) => new(fuel.ToString(), $"x{Effect(fuel)}",
        Hurry.FastFor(building!),
        Price.Of(fuel, building!.GetMulSpeedUsedNum(fuel)), () => OnMulSpeed(fuel));

    PowerOffer.Terms PowerForWater() => new(Ids.electricID.ToString(), $"+{BoughtPower}",
        Text("电能储存"), Price.Water(WaterForPower), OnAtOnce);

    static string Effect(int fuel) => PowerStation.Fuels[fuel].Effect.ToString("0.#");

    public void OnMulSpeed(int fuel)
    {
        // Worked out again at the click, because the card may show an older amount.
        var price = Price.Of(fuel, building!.GetMulSpeedUsedNum(fuel));
        if (building.data.isMulSpeed || !price.Ask()) return;
        building.data.curPowerItem = fuel;
        building.SetMulSpeed(true);
        price.Pay();
        // Clears building, so nothing after this may use it.
        OnExit();
        Notices.ShowLine(Text("电场加速运行成功！"));
    }

    /// <summary>
    /// Condition and action are handed over as callbacks; the panel may have been closed by the
    /// time they run, hence the check of building inside.
    /// </summary>
    public void OnAtOnce() => Price.Water(WaterForPower).PayAfterQuestion("95", () => Network.GetPowerList().Count > 0, () =>
    {
        Network.AddOrSubCapcity(BoughtPower);
        Notices.ShowLine($"{Text("获得电能：")}+{BoughtPower}");
        if (!building.Exists()) return;
        building.needSave = true;
        FlashData();
    });

    /// <summary>Everything that draws power now, and what the player has switched off.</summary>
    void FlashScrollview()
    {
        unitG.Fill(HomeFieldManager.Instance.GetAllBuilding().Where(IsListed).Concat<UnitBase>(RocketManager.InstanceOrNull?.Lit ?? []),
            (BuildingUnit row, UnitBase unit) =>
            {
                // Whatever is no RocketPart is cast to Building, so a third kind of unit in the
                // list needs its own branch.
                if (unit is RocketPart part) row.FlashData(part);
                else row.FlashData((Building)unit);
            });
        mScrollView.Reset();
    }

    /// <summary>
    /// A room that is off is listed only if isOffByOrder is set; one that is dark for another
    /// reason is left out.
    /// </summary>
    static bool IsListed(Building room) => room.data.hasBuilded && room.DrawsPower && (room.turnOnPower || room.data.isOffByOrder);

    static string Whole(float value) => value.ToString("0");
}
