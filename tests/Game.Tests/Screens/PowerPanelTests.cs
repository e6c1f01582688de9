/*
 * Checks two uses of one panel: fuelling a single station and buying power for all of them. xUnit
 * makes a new instance for each test case, so a fresh Bunker is set up and disposed of around it.
 * The tests put stock or rooms in place, open the panel, let game time run and press what it
 * shows. Whether a station is handed to Panels.Open decides which of the two modes appears.
 */
namespace Lamplight.Game.Tests.Screens;

/// <summary>Fuel for one power station, and power for all of them.</summary>
public sealed class PowerPanelTests : IDisposable
{
    readonly Bunker bunker = new();
    /// <summary>
    /// Looked up again at each use, because a value kept in a static field would outlive the bunker
    /// of one test.
    /// </summary>
    static PowerStation Station => HomeFieldManager.Instance.powerStation!;
    static PowerStationPanel Panel => PowerStationPanel.Instance;

    public void Dispose() => bunker.Dispose();

    PowerOffer Offer(int place) => Panel.offers.Cells[place].Get<PowerOffer>()!;

    [Theory, InlineData(0, 50, 40, 30), InlineData(1, 40, 32, 24), InlineData(2, 30, 24, 18)]
    public void A_reinforced_station_burns_less_fuel(int step, int cans, int refined, int cells)
    {
        // Each step takes a fifth of the basic amount off: at step 2, 50, 40 and 30 become 30, 24
        // and 18. The expected numbers follow the order of the keys in Fuels.
        Station.data.strongTypeB = step;
        Assert.Equal([cans, refined, cells], PowerStation.Fuels.Keys.Select(Station.GetMulSpeedUsedNum));
    }

    [Fact]
    public void Fuel_drives_one_station_and_nothing_happens_without_it()
    {
        // One short of the 40 that an unreinforced station burns, while the 30 of the other fuel
        // are just enough and go down to 0.
        bunker.Game.wareHouse.warehouseObjDic[Ids.powerEngerIdB] = 39;
        bunker.Game.wareHouse.warehouseObjDic[Ids.powerEngerIdC] = 30;
        Panels.Open(nameof(PowerStationPanel), Station);
        bunker.Play.Run(.3f);
        Assert.Equal(3, Panel.offers.Cells.Count);
        Assert.False(Offer(1).buyBut.CanBeUsed);
        // Called past the disabled button, to show that the method itself also refuses when the
        // stock is too small.
        Panel.OnMulSpeed(Ids.powerEngerIdB);
        Assert.False(Station.data.isMulSpeed);

        bunker.Tap(Offer(2).buyBut);
        Assert.Equal((true, 3, 0, false), (Station.data.isMulSpeed, Station.GetCurEffectV(), bunker.Stored(Ids.powerEngerIdC), Panel.IsOpen));
        Panels.Open(nameof(PowerStationPanel), Station);
        Assert.Empty(Panel.offers.Cells);
        // Moves the boost to the end of its time range, so that a short run is enough for the
        // notice that names the fuel.
        Station.data.mulSpeedDate = Station.GetMulSpeedTimeRange();
        bunker.Play.Run(1.5f);
        Assert.Contains(InfoTipManager.Instance.infoList, notice => notice.data!.infoContent.Contains(GUItool.NameOf(Ids.powerEngerIdC)));
    }

    [Fact]
    public void Opened_from_the_display_it_sells_power_for_all_and_lists_who_draws_it()
    {
        Station.data.curCapacityV = 0;
        var dark = bunker.Room(42, Ids.adminHouseID);
        var lit = bunker.Room(43, Ids.adminHouseID);
        (dark.turnOnPower, lit.turnOnPower) = (false, true);
        Panels.Open(nameof(PowerStationPanel));
        bunker.Play.Run(.3f);
        var rows = Panel.unitG.Cells.Select(row => row.Get<BuildingUnit>()!).ToList();
        Assert.Contains(rows, row => row.building == lit);
        Assert.DoesNotContain(rows, row => row.building == dark || row.building == Station);

        var water = bunker.Game.curdiamond;
        bunker.Tap(Offer(0).buyBut);
        // The tap merely asks. The 10 water go when the question is answered with yes.
        Assert.Equal(water, bunker.Game.curdiamond);
        bunker.SayYes();
        Assert.Equal(water - 10, bunker.Game.curdiamond);
        Assert.InRange(Station.data.curCapacityV, 4900, 5200);
        Assert.True(Panel.isTotal);

        Panel.OnExit();
        // The panel is one shared instance, so opening it for a station has to clear the total
        // mode left by the last visit.
        Panels.Open(nameof(PowerStationPanel), Station);
        Assert.False(Panel.isTotal);
    }

    /// <summary>In a shortage the player says himself who goes dark.</summary>
    [Fact]
    public void A_room_that_is_switched_off_rests_until_it_is_switched_on_again()
    {
        var bed = (Greenhouse)bunker.Room(43, Ids.greenHouseID);
        bed.BeginProduce(bunker.Game.matDefData[1].Clone(), HomeFieldManager.Instance.GetBuildingByID(Ids.trainRoomID)!.teamList[0]);
        Flip(bed);
        // Store and bed are added up, so moving a harvest from one to the other does not look like
        // growth.
        var grown = bunker.Stored(1) + bed.produceV;
        bunker.Play.Run(5);
        Assert.Equal((false, grown), (bed.turnOnPower, bunker.Stored(1) + bed.produceV));
        Flip(bed);
        bunker.Play.Run(5);
        Assert.True(bed.turnOnPower);
        Assert.True(bunker.Stored(1) + bed.produceV > grown);
    }

    void Flip(Building room)
    {
        Panels.Open(nameof(PowerStationPanel));
        // The list shown first leaves out rooms without power, so the second Flip finds its room
        // through this tab.
        bunker.Tap(Panel.useTab);
        bunker.Tap(Panel.unitG.Cells.Select(row => row.Get<BuildingUnit>()!).Single(row => row.building == room).buildingSwitch);
        Panel.OnExit();
    }
}
