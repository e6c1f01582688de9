/*
 * Checks how power stations produce, store and share power, and how rooms lose their supply when
 * it runs out. Stations sets up stations with known stores and no output, so that payments can be
 * followed exactly; other tests build a single station and choose its output. Production is driven
 * by a direct call for one second, by the running clock, or by the time a player was away. Gains
 * over absent time are turned back into seconds of plain output, so they can be compared with the
 * clock.
 */
namespace Lamplight.Game.Tests.Buildings;

public class PowerTests
{
    /// <summary>
    /// Builds one station for each number, with room for 1000 each, then makes the centre that
    /// manages them and registers it with the game.
    /// </summary>
    static PowerStationCenter Stations(Play play, params float[] stored)
    {
        play.Build<ResearchCenter>(101);
        foreach (var power in stored)
        {
            var station = play.Build<PowerStation>(109);
            // No output of its own, so that sums can be checked.
            (station.data.basePower, station.data.stepPower, station.data.baseHp, station.data.curCapacityV) = (0, 0, 1000, power);
        }
        return play.Game.powerStation = play.Make<PowerStationCenter>();
    }

    static float[] Stored(PowerStationCenter centre) => [.. centre.GetPowerList().Select(station => station.data.curCapacityV)];

    [Theory]
    [InlineData(new float[] { 10, 0 }, -4, new float[] { 6, 0 })] // an empty station pays nothing, the other pays all
    [InlineData(new float[] { 10, 0 }, 4, new float[] { 12, 2 })]
    [InlineData(new float[] { 0, 0 }, 8, new float[] { 4, 4 })] // bought power arrives in empty stores
    [InlineData(new float[] { 3, 5 }, -7, new float[] { 0, 1 })]
    [InlineData(new float[] { 3, 5 }, -10, new float[] { 0, 0 })]
    [InlineData(new float[0], 5, new float[0])]
    public void Prices_are_paid_in_full_by_whoever_has_power(float[] stored, float change, float[] left)
    {
        using var play = Play.Ready();
        var centre = Stations(play, stored);
        // The change is split evenly, and what one station can't pay falls to the others: 7 from 3
        // and 5 asks 3.5 of each, the first gives 3, the second 3.5 and the missing 0.5, which
        // leaves 0 and 1. A price above the whole stock just empties it.
        centre.AddOrSubCapcity(change);
        Assert.Equal(left, Stored(centre).Select(power => MathF.Round(power, 3)));
    }

    [Theory]
    [InlineData(false, 1024, 0, 100)]
    [InlineData(true, 1020, 0, 150)]
    [InlineData(true, 1023, 0, 200)]
    [InlineData(true, 1024, 1, 360)]
    public void Fuel_and_enhancement_raise_the_output(bool isFast, int fuel, int enhancement, int output)
    {
        using var play = Play.Ready();
        var station = play.Build<PowerStation>(109);
        (station.data.basePower, station.data.isMulSpeed, station.data.curPowerItem, station.data.strongTypeA) = (100, isFast, fuel, enhancement);
        // Fuel counts only while isMulSpeed is set: the first case has fuel 1024 and still gives
        // the plain 100.
        Assert.Equal(output, station.GetCurPower());

        play.Make<HomeWeatherManager>().curDisaster = new DisasterData { disaster = Disaster.inFlash };
        station.UpdateFunctionPreSec();
        // This weather doubles what is produced, on top of fuel and enhancement: 360 becomes 720.
        Assert.Equal(2 * output, station.produceV);
    }

    [Theory]
    [InlineData(900, 1800)] // three times as fast all the while
    [InlineData(300, 1200)] // and only for the first half of it
    public void Paid_fuel_drives_a_station_also_while_the_player_is_away(int lasts, int worth)
    {
        using var play = Play.Ready();
        var station = play.Build<PowerStation>(109);
        (station.data.basePower, station.data.baseHp, station.data.curPowerItem) = (60_000, 1_000_000, Ids.powerEngerIdC);
        station.SetMulSpeed(false);
        // Sets the time already used, so that exactly the wanted number of seconds of fuel is
        // left.
        station.data.mulSpeedDate = station.GetMulSpeedTimeRange() - lasts;
        var before = station.data.curCapacityV;
        station.Run(station.DoLevaeOutputProduce(600));
        play.Run(.5f);
        // Divides the gain by a day's plain output and multiplies by the length of a day. Of 600
        // seconds away, 300 with fuel count threefold and 300 once: 900 + 300 = 1200.
        var seconds = (station.data.curCapacityV - before) / station.data.GetCurDefPower(false) * TimeSystem.Instance.oneDayTime;
        Assert.InRange(seconds, worth - 1, worth + 3); // a second of play may be among them
    }

    /// <summary>The first station stands in no cave, and is woken in a way of its own.</summary>
    [Fact]
    public void Ten_minutes_away_are_worth_ten_minutes_at_every_station()
    {
        const int away = 600;
        using var before = Play.GoOnWith("week-2");
        // The game is saved with a clock 600 seconds before the given noon, so the play that loads
        // it finds ten minutes gone by.
        before.Stage.Clock.SetCalendar(new DateTime(2027, 3, 1, 12, 0, 0).AddSeconds(-away));
        before.Archive.SaveCurArchive(ArchiveInfo.Running);
        before.Stage.Store.Delete("leaveGranted"); // the clock was set back, and nothing is granted twice
        // Keyed by dateStamp, because the loaded game has station objects of its own.
        var stored = before.Game.powerStation!.GetPowerList().ToDictionary(station => station.data.dateStamp, station => station.data.curCapacityV);
        using var play = Play.InBunker(before.Stage.Store);
        play.Run(1);
        Assert.All(play.Game.powerStation!.GetPowerList(), station => Assert.Equal(away,
            (station.data.curCapacityV - stored[station.data.dateStamp]) / station.data.GetCurDefPower(false) * TimeSystem.Instance.oneDayTime, 10f));
    }

    [Fact]
    public void Output_fills_the_store_to_its_brim_and_never_spills_what_was_bought()
    {
        using var play = Play.Ready();
        var station = play.Build<PowerStation>(109);
        (station.data.basePower, station.data.baseHp, station.data.curCapacityV) = (600000, 5000, 4500);
        station.UpdateFunctionPreSec();
        station.UpdateFunctionPreSec();
        // Two seconds of output are far more than the missing 500, so the store stops at 5000.
        Assert.Equal(5000, station.data.curCapacityV);
        station.data.curCapacityV = 9000;
        station.UpdateFunctionPreSec();
        // Bought power may stand above the brim. Output then adds nothing, but it must not cut the
        // store back to 5000 either.
        Assert.Equal(9000, station.data.curCapacityV);
    }

    [Fact]
    public void A_station_makes_and_stores_nothing_before_it_is_finished()
    {
        using var play = Play.Ready();
        var centre = Stations(play, 10);
        var site = play.Build<PowerStation>(109);
        (site.data.hasBuilded, site.data.basePower) = (false, 600_000);
        play.Run(3);
        centre.AddOrSubCapcity(5);
        // The five go entirely to the finished station, 10 + 5 = 15, and the site's capacity isn't
        // counted yet.
        Assert.Equal((0, 15, 1000), (site.data.curCapacityV, centre.GetCurCapcity(), centre.GetMaxCapcity()));
        site.data.hasBuilded = true;
        play.Run(1.1f);
        // More than the first station can hold, so the site must be producing and storing by now.
        Assert.True(centre.GetCurCapcity() > 1000);
    }

    [Fact]
    public void When_power_runs_out_rooms_go_dark_one_by_one_and_the_last_is_spared()
    {
        using var play = Play.Ready();
        var homes = Enumerable.Range(0, 4).Select(_ => play.Build<Building>(107)).ToList();
        // A factory without a task goes dark by itself, which would be mistaken for a lack of
        // power.
        foreach (var home in homes) home.isFactory = false;
        var centre = Stations(play, 0.01f);
        play.Run(6);
        Assert.Contains(homes, home => !home.turnOnPower);
        play.Run(60);
        Assert.Equal(0, centre.GetCurCapcity());
        // The station is counted along with the homes: one of the five rooms keeps its light
        // although no power is left.
        Assert.Single(homes.Cast<Building>().Concat(centre.GetPowerList()), room => room.turnOnPower);
    }

    [Fact]
    public void A_factory_needs_power_and_something_to_make()
    {
        using var play = Play.Ready();
        Stations(play, 500);
        var factory = play.Build<Building>(102);
        play.Run(1.2f);
        // There is plenty of power, so it is the missing task that keeps the factory dark.
        Assert.False(factory.turnOnPower);
        play.Game.AddObjToWareHouse(1, 100, true);
        factory.SetProcess(Ids.foodId, true, 0);
        var hungry = play.Game.GetObjStoredNum(Ids.foodId);
        play.Run(15);
        Assert.True(factory.turnOnPower);
        // More than the 500 in store, so nothing is left to run on.
        play.Game.powerStation!.AddOrSubCapcity(-600);
        play.Run(1.2f);
        Assert.Equal((false, 0), (factory.turnOnPower, factory.GetCurPower()));
        // Read once the factory is dark, so the same number half a minute later proves that work
        // has stopped.
        var made = play.Game.GetObjStoredNum(Ids.foodId);
        play.Run(30);
        Assert.True(made > hungry);
        Assert.Equal(made, play.Game.GetObjStoredNum(Ids.foodId));
    }
}
