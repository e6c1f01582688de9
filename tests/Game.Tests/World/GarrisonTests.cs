/*
 * Checks how soldiers hold an area: what they eat and send home, how hunger, raids and unanswered
 * demands thin them out, and how they move in and leave through the windows. Many tests man an
 * area with Held and then let time pass, either with play.Run for the whole game or with
 * UpdateFunction for this one area. The clock, the areas and the windows are singletons of the
 * running game, so an area has to be fetched again after loading. Held sets the clock itself;
 * whoever needs another hour must set it afterwards.
 */
using Lamplight.Game.Tests.Army;

namespace Lamplight.Game.Tests.World;

/// <summary>Soldiers who hold an area of the wasteland for the bunker.</summary>
public sealed class GarrisonTests
{
    /// <summary>
    /// Day is the length of a day as Play.Run counts it: .3f * Day takes the clock from 10.01 to
    /// about 10.31.
    /// </summary>
    const int Recruit = 1700, Shock = 1703, Day = 600;

    /// <summary>
    /// Mans the area shortly after the start of day 10, well before the night. ConfirmSoldier comes
    /// last, when soldiers and stock are in place; without it the garrison would still be spared
    /// from hunger. Air is counted in hundreds, so a stock of 14 means 1400 of it.
    /// </summary>
    static AreaUIUnit Held(Play play, int index, int soldiers, float stock)
    {
        TimeSystem.Instance.curDay = 10.01f;
        var area = Areas.Instance.Get(index);
        area.SetSoldier(new() { [Recruit] = soldiers });
        (area.pepleMapData.foodNum, area.pepleMapData.waterNum, area.pepleMapData.oxygenNum) = (stock, stock, 100 * stock);
        area.ConfirmSoldier();
        return area;
    }

    /// <summary>
    /// Hunger takes half of a kind, rounded down, but at least one: 1 of 1, 2 of 5, 3 of 7. A raid
    /// takes two of a kind, or the one that is there.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 5, 0 }, 3, 1 + 2)]
    [InlineData(new[] { 2, 7, 1 }, 1 + 3 + 1, 2 + 2 + 1)]
    public void Hunger_takes_half_of_each_kind_and_a_raid_two_but_never_more_than_there_are(int[] garrison, int byHunger, int byRaid)
    {
        // Made anew for each of the two losses, because both methods lower the numbers in the
        // MapData they are called on. A third kind without soldiers gets the id 0, which marks a
        // free place.
        MapData Land() => new()
        {
            soldierA = Recruit, soldierANum = garrison[0], soldierB = Shock, soldierBNum = garrison[1],
            soldierC = garrison[2] > 0 ? 1710 : 0, soldierCNum = garrison[2],
        };
        var (hungry, raided) = (Land(), Land());
        Assert.Equal((byHunger, byRaid), (hungry.SubSolidersAsLuckItem(), raided.SubSolidersAsEvent()));
        Assert.Equal(garrison.Sum() - byHunger, hungry.GetSoldierDic().Values.Sum());
        Assert.DoesNotContain(hungry.GetSoldierDic(), kind => kind.Value < 1); // whose last one goes leaves the place free
    }

    /// <summary>Also after the game has been left: nothing is delivered twice for one day.</summary>
    [Fact]
    public void A_garrison_eats_and_sends_home_each_day_what_the_place_yields()
    {
        // Outlives the first game, so that the second one can load what was saved there.
        var store = new Store();
        int ore, sent;
        float food;
        using (var play = Play.InBunker(store))
        {
            var area = Held(play, 8, soldiers: 12, stock: 14);
            (ore, sent) = (area.pepleMapData.matA, area.OutputPerDay);
            var before = play.Game.GetObjStoredNum(ore);
            play.Run(.3f * Day); // before the night
            Assert.Equal(before + sent, play.Game.GetObjStoredNum(ore));
            food = area.pepleMapData.foodNum;
            // Twelve soldiers eat between .1 and .5 of the 14 in three tenths of a day.
            Assert.InRange(food, 13.5f, 13.9f);
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using var again = Play.InBunker(store);
        // Held must not be used here: the soldiers and their food have to come out of the save.
        var held = Areas.Instance.Get(8);
        var stock = again.Game.GetObjStoredNum(ore);
        // This ends at about 10.43, still on the day whose load was sent before saving. So the ore
        // stays the same while the food goes on falling.
        again.Run(.12f * Day);
        Assert.True(held.IsHeld);
        Assert.Equal(12, held.pepleMapData.soldierANum);
        Assert.Equal(stock, again.Game.GetObjStoredNum(ore));
        Assert.True(held.pepleMapData.foodNum < food);
        again.HasNoFaults();
    }

    [Fact]
    public void A_place_that_is_dug_out_goes_on_with_half_of_its_usual_output_and_recovers_while_nobody_digs()
    {
        using var play = Play.InBunker();
        var area = Held(play, 8, soldiers: 1000, stock: 1000);
        var (ore, usual, whole) = (area.pepleMapData.matA, area.pepleMapData.matABase, area.Stock);
        var first = SentIn(30);
        // A thousand soldiers bring twice the base output on the first day, while the ground is
        // still full.
        Assert.Equal(2 * usual, first[0]);
        Assert.All(SentIn(60)[^10..], load => Assert.Equal(usual / 2, load));
        area.Withdraw();
        // As many days as the whole stock takes at half the usual output, and two more to spare.
        // With a stock of 100 and a usual output of 10 that is 2 + 100 / 5 = 22 days.
        TimeSystem.Instance.curDay += 2 + whole / (usual / 2);
        // No update runs after the withdrawal, so Stock has to follow from the clock when it is
        // read, and it must stop at the full amount.
        Assert.Equal(whole, area.Stock);
        play.HasNoFaults();

        // Gives the ore that reached home on each day. A day is one update and a jump of the
        // clock, so the garrison eats for one interval a day. The spread runs through the sequence
        // at once, which matters because every step changes the game.
        List<int> SentIn(int days) => [.. Enumerable.Range(0, days).Select(_ =>
        {
            var before = play.Game.GetObjStoredNum(ore);
            area.UpdateFunction(AreaUIUnit.flashInterval);
            TimeSystem.Instance.curDay++;
            return play.Game.GetObjStoredNum(ore) - before;
        })];
    }

    [Theory]
    [InlineData(true, 12)]
    [InlineData(false, 6)]
    public void Whoever_is_sent_what_is_urgently_needed_stays_and_half_of_those_who_wait_in_vain_are_gone(bool isSent, int left)
    {
        using var play = Play.InBunker();
        var area = Held(play, 8, soldiers: 12, stock: 60);
        play.Game.AddObjToWareHouse(Ids.foodId, 40, true);
        area.AskForSupplies();
        // Kept before the button is pressed, since a demand that has been met is no longer shown.
        var need = area.Demand!.Value;
        var window = MapInfoWinB.Instance;
        window.FlashData(area);
        var stock = play.Game.GetObjStoredNum(need.Id);
        if (isSent) window.demand.fillSpecailBut.Click!();
        Assert.Equal(isSent ? stock - need.Num : stock, play.Game.GetObjStoredNum(need.Id));
        Assert.Equal(!isSent, window.demand.Object.Active);
        window.OnExit();
        // Fifteen intervals go by for this area alone. Waiting in vain costs half just once: 12
        // become 6, and not 3.
        for (var minute = 0; minute < 15; minute++) area.UpdateFunction(AreaUIUnit.flashInterval);
        Assert.Equal(left, area.pepleMapData.soldierANum);
        play.HasNoFaults();
    }

    [Fact]
    public void A_garrison_without_supplies_melts_away_and_the_place_is_lost()
    {
        using var play = Play.InBunker();
        var area = Held(play, 8, soldiers: 6, stock: 14);
        area.pepleMapData.waterNum = 0;
        var far = Areas.Instance.Get(7);
        Assert.True(far.IsSeen); // from there one looks farther
        // The two extra seconds make sure that the interval has really ended. Without water half
        // of the 6 are gone.
        play.Run(AreaUIUnit.flashInterval + 2);
        Assert.Equal(3, area.pepleMapData.soldierANum);
        // Three more intervals are just enough, as hunger takes at least one: 3, 2, 1, 0.
        play.Run(3 * AreaUIUnit.flashInterval);
        Assert.False(area.IsHeld);
        Assert.True(area.IsSeen);
        play.HasNoFaults();
    }

    /// <summary>In twelve weeks of nights: whoever is as strong as the place keeps watch, a lonely recruit sleeps.</summary>
    [Fact]
    public void A_strong_garrison_is_rarely_surprised_at_night()
    {
        using var play = Play.InBunker();
        Areas.Instance.Get(8).pepleMapData.diffLevel = 5;
        // Every night starts with a fresh garrison and plenty of supplies, so losses don't add up
        // and a missing soldier means a raid. The result depends on chance, which is why ranges
        // are checked.
        int Raids(int soldiers) => Enumerable.Range(0, 420).Count(_ =>
        {
            var area = Held(play, 8, soldiers, stock: 1000);
            // Has to follow Held, which turns the clock back to the morning.
            TimeSystem.Instance.curDay = 10.7f;
            area.UpdateFunction(AreaUIUnit.flashInterval);
            return area.pepleMapData.soldierANum < soldiers;
        });
        // Of 420 nights that is about 4 to 11 in a hundred.
        Assert.InRange(Raids(1), 16, 45);
        // One recruit more than the division gives makes the garrison stronger than the place:
        // with a strength of 100 and a worth of 30 it is 1 + 3 = 4 recruits, worth 120.
        Assert.InRange(Raids(1 + Areas.Instance.Get(8).Strength / AreaBattle.WorthOf(Recruit)), 0, 14);
    }

    [Fact]
    public void Whoever_moves_in_while_the_game_ends_waits_for_supplies()
    {
        using var first = Play.InBunker();
        // ConfirmSoldier is left out on purpose: they are in the area when the game is saved, but
        // nobody has settled their supplies yet.
        Areas.Instance.Get(8).SetSoldier(new() { [Shock] = 6 });
        first.Archive.SaveCurArchive(ArchiveInfo.Running);
        using var play = Play.InBunker(first.Stage.Store);
        // Two intervals without supplies cost nobody, because the garrison is still unconfirmed.
        play.Run(2 * AreaUIUnit.flashInterval);
        TimeSystem.Instance.curDay = 10.01f; // at night somebody else could take them
        var land = Areas.Instance.Get(8).pepleMapData;
        Assert.Equal(6, land.soldierANum);
        MapInfoWinB.Instance.FlashData(Areas.Instance.Get(8));
        play.Run(.5f);
        // Closing the window settles the supplies as they are, and from then on hunger counts: the
        // next interval turns 6 into 3.
        MapInfoWinB.Instance.OnExit(); // without a bandage
        play.Run(AreaUIUnit.flashInterval + 2);
        Assert.Equal(3, land.soldierANum);
    }

    [Fact]
    public void Who_takes_the_place_of_other_soldiers_comes_in_safe_numbers_too()
    {
        using var play = Play.InBunker();
        play.BuildCamp();
        // So many that the stock at home doesn't limit the number proposed.
        foreach (var kind in new[] { Recruit, Shock }) play.Game.AddObjToWareHouse(kind, 500, true);
        var (area, troop) = (Areas.Instance.Get(9), SoldierSetWin.Instance);
        troop.FlashData(area);
        foreach (var kind in new[] { Recruit, Shock })
        {
            // The second kind replaces the first in the same row, and the number must be worked
            // out again for it.
            troop.playedUnitList[0].Picked!(kind);
            var (num, worth, safe) = (int.Parse(troop.playedUnitList[0].numLabel.text), AreaBattle.WorthOf(kind), 1.2f * area.Strength);
            // The number must reach 1.2 times the strength without wasting more than one soldier.
            // With a strength of 100 and a worth of 30 the safe value is 120, so 4 or 5 fit.
            Assert.InRange(num * worth, safe, safe + worth);
        }
    }

    /// <summary>The map may be open meanwhile.</summary>
    [Fact]
    public void Who_holds_a_place_sees_the_ways_to_the_next_ones_clearly()
    {
        using var play = Play.InBunker();
        var map = play.Stage.Resources.Make("World/Areas/RegionMap")!.Get<RegionMap>()!;
        play.Run(.5f);
        var before = ClearDots();
        Areas.Instance.Get(5).SetSoldier(new() { [Recruit] = 5 });
        // The map isn't opened again; it has to notice the new garrison by itself.
        play.Run(.5f);
        Assert.True(ClearDots() > before);

        int ClearDots() => map.ways.Children.Count(dot => dot.Get<Sprite>()!.colour == Tones.Amber);
    }

    /// <summary>From the map to the garrison, as a player would do it. Every soldier is in one place at any moment.</summary>
    [Fact]
    public void Soldiers_take_a_place_stay_there_and_come_home_again()
    {
        using var play = Play.InBunker(difficulty: 1);
        play.BuildCamp();
        play.Game.AddObjToWareHouse(Shock, 12, true);
        play.Game.AddObjToWareHouse(1081, 5, true);
        var area = Areas.Instance.Get(9);
        int AtHome() => play.Game.GetObjStoredNum(Shock);

        // The way begins on the map, so far sight is learnt and the lookout gets its full power
        // first.
        play.Game.researchCenter!.data.scienceDataList.Find(known => known.ID == (int)scienceType.scanArea)!.isActive = true;
        var lookout = Airships.Instance.feiting.data;
        (lookout.isActive, lookout.curPower) = (true, lookout.GetDefPower());
        ExplorePanel.Instance.FlashData();
        play.Run(1);
        play.Stage.Tap(play.Stage.Objects.Every<AreaMark>().Single(mark => mark.Area == area).Get<Widget>()!);
        play.Run(.5f);
        play.Stage.Tap(MapInfoWin.Instance.soldierBut);
        play.Run(.5f);
        var troop = SoldierSetWin.Instance;
        play.Stage.Tap(troop.playedUnitList[0].addBut);
        play.Run(.5f);
        play.Stage.Tap(ChoiceTypeWinForGarrison.Instance.objList.Cells[0].Get<Widget>()!);
        play.Stage.Tap(ChoiceTypeWinForGarrison.Instance.confirmBut);
        play.Run(.5f);
        while (troop.playedUnitList[0].addNumBut.CanBeUsed) play.Stage.Tap(troop.playedUnitList[0].addNumBut);
        Assert.Equal(12, AtHome()); // nobody has left yet
        // Read before the attack, to be compared with the losses that really follow.
        var foretold = troop.losses.text;
        play.Stage.Tap(troop.enterBut);
        // The fight is decided as soon as the button is tapped. The fallen are taken from the
        // stock at once, while the survivors still count as being at home until they are told to
        // stay: with 9 left, the text must have said 3.
        var left = AtHome();
        Assert.Equal(string.Format(Text("area_foretold"), 12 - left), foretold);
        Assert.InRange(left, 1, 11);
        play.Run(3);
        play.Stage.Tap(FieldBattleWin.Instance.garrisonBut);
        play.Run(1);
        Assert.Equal((0, left), (AtHome(), area.pepleMapData.soldierANum));

        var held = MapInfoWinB.Instance;
        Assert.True(held.IsOpen);
        play.Stage.Tap(held.supplies[1].addNumBut);
        // One of the five water items has gone from home to the garrison.
        Assert.Equal((4, 1), (play.Game.GetObjStoredNum(1081), area.pepleMapData.waterNum));
        var (cans, air) = (play.Game.GetObjStoredNum(Ids.coinID), held.supplies[2]);
        play.Stage.Tap(air.addNumBut);
        Assert.True(area.pepleMapData.oxygenNum > 0);
        play.Stage.Tap(air.switchBut);
        // Switching the air off gives back what was paid for it, so the coins are as before and no
        // air is left.
        Assert.Equal((cans, 0), (play.Game.GetObjStoredNum(Ids.coinID), area.pepleMapData.oxygenNum));
        play.Stage.Tap(held.garrison[0].subNumBut);
        Assert.Equal((1, left - 1), (AtHome(), area.pepleMapData.soldierANum));
        play.Stage.Tap(held.backBut);
        // Withdrawing everybody asks first; the soldiers come home when the question is confirmed.
        play.Run(.5f);
        play.Stage.Tap(WarringPanel.Instance.warringWin.confirmBut);
        Assert.Equal((left, false), (AtHome(), area.IsHeld));
        play.HasNoFaults();
    }
}
