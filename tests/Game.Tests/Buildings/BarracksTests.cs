/*
 * Checks what becomes of heroes as their barracks are built, moved, torn down and loaded again.
 * Each test starts a bunker of its own, furnishes the barracks through Build and lets simulated
 * time pass with Run wherever the game needs it. Two lists are compared throughout: heroDataList
 * holds everyone who belongs to the barracks, even those away, while heroList holds the bodies
 * that are at home. Tests that load again hand the same Store to a second game after the first has
 * been disposed of.
 */
namespace Lamplight.Game.Tests.Buildings;

/// <summary>Heroes at home: hired, asleep, away, back again, and still there after the game was left.</summary>
public class BarracksTests
{
    const int Cave = 33;

    /// <summary>
    /// Tests that need new barracks after the old ones are gone pass 34, the cave next door.
    /// </summary>
    static Barracks Build(int cave = Cave) => (Barracks)Play.Furnish(cave, Ids.barracksID);

    [Fact]
    public void A_hero_who_was_hired_at_the_gate_moves_in_and_unpacks()
    {
        using var play = Play.InBunker();
        var applicant = RandomSystem.Instance.CreateHero(3802, [21])!;
        // Asked before and after building: an applicant can be taken in only once there are
        // barracks.
        Assert.False(AdminstorManager.CanTakeIn(applicant.eventData!));
        var home = Build();
        Assert.True(AdminstorManager.CanTakeIn(applicant.eventData!));
        applicant.OnResPonseEvent(true);
        play.Run(1);

        var hero = Assert.Single(home.heroDataList);
        // The applicant was created as 3802 and lives here as 802; the 21 comes along in objA.
        // Somebody new arrives rested.
        Assert.Equal((802, 21, 1, true), (hero.ID, hero.objA, hero.type, Barracks.IsRested(hero)));
        Assert.True(hero.GetDefAttack() >= 100 && hero.GetHeroAppearanceFee() > 0 && hero.GetDefHP() > 500);
        play.Run(60);
        // The trunk stands there until its owner's card has been opened and closed again; Find
        // relies on it having appeared within the minute before.
        var trunk = play.Find<HeroTrunk>();
        ((ITapped)trunk).OnTapped();
        play.Run(2);
        Assert.True(HeroCard.Instance.IsOpen && hero.hasUnpacked);
        HeroCard.Instance.OnExit();
        play.Run(2);
        Assert.False(trunk.Exists());
        Assert.Equal(ActionState.rest, Assert.Single(home.heroList).actionState);
    }

    [Fact]
    public void A_tired_hero_can_be_woken_from_the_sheet()
    {
        using var play = Play.InBunker();
        var home = Build();
        var hero = home.AddNewHero(800)!;
        // Coming home from a journey sets the rest to zero, which is the quickest way to a tired
        // hero, even without a departure.
        home.FinishExplore(hero.data);
        play.Game.AddOrSubDiamond(500);
        HeroCard.Instance.FlashData(hero);
        play.Run(1);
        // The button only asks; the diamonds are spent when the warning is confirmed, and the
        // button then disappears.
        play.Stage.Tap(HeroCard.Instance.wakeBut);
        play.Run(1);
        play.Stage.Tap(WarringPanel.Instance.warringWin.confirmBut);
        Assert.Equal((true, false), (Barracks.IsRested(hero.data), HeroCard.Instance.wakeBut.Active));
    }

    [Fact]
    public void A_double_click_buys_one_set_of_mattresses()
    {
        using var play = Play.InBunker();
        var home = Build();
        home.FinishExplore(home.AddNewHero(800)!.data); // tired
        play.Game.curCoinNum = 1000;
        BarracksPanel.Instance.FlashData(home);
        play.Run(1);
        // No time passes between the taps, so the second comes before the panel could have been
        // redrawn. One set costs 300 of the 1000 coins; a second would leave 400.
        play.Stage.Tap(BarracksPanel.Instance.addSpeedBut);
        play.Stage.Tap(BarracksPanel.Instance.addSpeedBut);
        Assert.Equal((700, true), (play.Game.curCoinNum, home.data.isMulSpeed));
    }

    [Fact]
    public void Where_only_unpaid_heroes_sleep_the_grey_button_leads_to_the_purse()
    {
        using var play = Play.InBunker();
        var home = Build();
        var hero = home.AddNewHero(800)!.data;
        // Unpaid wages must be owed before the panel is drawn. The button for finishing at once
        // then opens the pay window for this very hero instead of waking anybody.
        Payday.Owe([hero]);
        home.FinishExplore(hero);
        BarracksPanel.Instance.FlashData(home);
        play.Run(1);
        play.Stage.Tap(BarracksPanel.Instance.finishAtonceBut);
        Assert.Same(hero, PayActorOrTeamWin.Instance.actor?.data);
    }

    [Fact]
    public void Heroes_rest_leave_and_come_back_tired()
    {
        using var play = Play.InBunker();
        var home = Build();
        var (first, second) = (home.AddNewHero(800)!.data, home.AddNewHero(806)!.data);
        // The stamp tells heroes apart, and copies of a hero share it, so two alike would be mixed
        // up on their return.
        Assert.NotEqual(first.dateStamp, second.dateStamp);
        home.GoExplore(first);
        // Whoever is away loses the body but keeps the entry: one at home, two in the list.
        Assert.Equal((true, 1, 2), (first.inExplore, home.heroList.Count, home.heroDataList.Count));

        // The clone is another object, yet the hero in the list must change: home again, rest at
        // zero, full health, and no third entry.
        home.FinishExplore(first.Clone()); // whoever carried a copy along
        Assert.Equal((false, 0f, first.GetDefHP()), (first.inExplore, first.curRestV, first.curHp));
        Assert.Equal([first, second], home.heroDataList);
        // Reporting the same return twice must not put a second body into the room.
        home.FinishExplore(first);
        Assert.Equal(2, home.heroList.Count);

        // Rest grows by about one a second: roughly 10 now. After SetMulSpeed it grows about twice
        // as fast, so ten more seconds lead to about 30.
        play.Run(10.5f);
        Assert.InRange(first.curRestV, 9, 11);
        home.SetMulSpeed(false);
        play.Run(10);
        Assert.InRange(first.curRestV, 27, 33);
        Assert.Equal(1, Barracks.WakeCost(30));
        // Waking somebody who lacks no rest is free. The price doesn't grow in step with the rest:
        // 30 costs 1, and 120.5, four times as much, costs 2.
        Assert.Equal((0, 2), (Barracks.WakeCost(0), Barracks.WakeCost(120.5f)));

        // While the player sleeps, they sleep, too, but no longer than they need.
        var (slept, pace) = (first.curRestV, home.GetCurEffectV());
        // Time away counts at the current pace, so sixty seconds add sixty times GetCurEffectV.
        // The very long absence after it stops at restBaseCycle.
        home.LeaveOutputProduce(60);
        Assert.Equal(slept + 60 * pace, first.curRestV, 0.1f);
        home.LeaveOutputProduce(100_000);
        Assert.Equal(first.restBaseCycle, first.curRestV, 0.1f);
    }

    [Fact]
    public void Heroes_and_what_they_learnt_outlast_the_game_and_the_room()
    {
        var store = new Store();
        int stamp;
        using (var play = Play.InBunker(store))
        {
            var home = Build();
            (stamp, home.allSkillList.Find(skill => skill.ID == 105)!.level) = (home.AddNewHero(804)!.data.dateStamp, 3);
            home.AddNewHero(805);
            // The second hero is away without an expedition when the game is saved; after loading,
            // both must have a body at home again.
            home.GoExplore(home.heroDataList[1]);
            ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        }
        using var again = Play.InBunker(store);
        var barracks = again.Game.barracks!;
        Assert.Equal((2, 2, stamp), (barracks.heroDataList.Count, barracks.heroList.Count, barracks.heroDataList[0].dateStamp));
        Assert.Equal(3, barracks.allSkillList.Find(skill => skill.ID == 105)!.level);

        // Tearing down removes room and bodies but not the heroes: the next barracks take over
        // both of them and the skill's level 3.
        barracks.BuildingBeDemolish();
        again.Run(1);
        Assert.Null(again.Game.barracks);
        Assert.DoesNotContain(again.Stage.Objects.Every<Hero>(), hero => hero.Exists());
        var next = Build(34);
        Assert.Equal((2, 2, 3), (next.heroDataList.Count, next.heroList.Count, next.allSkillList.Find(skill => skill.ID == 105)!.level));
    }

    /// <summary>One of three dies out there, one comes home to nobody, one finds new barracks.</summary>
    [Fact]
    public void Heroes_whose_barracks_are_torn_down_meanwhile_are_neither_lost_nor_doubled()
    {
        using var play = Play.InBunker();
        var home = Build();
        // 804 is lost, 805 returns while there are no barracks, and 807 returns only after new
        // ones stand.
        var heroes = new[] { 804, 805, 807 }.Select(kind => home.AddNewHero(kind)!.data).ToList();
        var parties = heroes.Select(hero => new ExploreData { actorDataList = [hero] }).ToList();
        heroes.ForEach(home.GoExplore);
        parties.ForEach(ExplorePanel.Instance.AddOneExpedition);
        home.BuildingBeDemolish();
        play.Run(1);

        // The lost hero is struck off before the expedition is deleted, and must not turn up in
        // the new barracks.
        Barracks.Lose(heroes[0]);
        ExplorePanel.Instance.DelExploreLine(parties[0]);
        heroes[1].level = 5; // learnt on the way
        ExplorePanel.Instance.FinishExpedition(parties[1]);
        var next = Build(34);
        // Both survivors have an entry, in their old order, but 807 is still on the way, so only
        // 805 has a body. The level learnt on the journey is kept.
        Assert.Equal([heroes[1].dateStamp, heroes[2].dateStamp], next.heroDataList.Select(hero => hero.dateStamp));
        Assert.Equal((5, false), (next.heroDataList[0].level, Barracks.IsRested(next.heroDataList[0])));
        Assert.Equal(805, Assert.Single(next.heroList).data.ID);
        // The late return adds the missing body and leaves the entries alone.
        ExplorePanel.Instance.FinishExpedition(parties[2]);
        Assert.Equal([805, 807], next.heroList.Select(hero => hero.data.ID));
        play.HasNoFaults();
    }

    [Fact]
    public void Heroes_without_barracks_belong_to_the_game_in_which_they_were_saved()
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            var home = Build();
            var hero = home.AddNewHero(804)!.data;
            home.BuildingBeDemolish();
            play.Run(1);
            // Slot 1000 is written while the homeless hero still exists, the running game after he
            // is lost. Loading one must not bring in the heroes of the other.
            play.Archive.SaveCurArchive(1000);
            Barracks.Lose(hero);
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using (Play.InBunker(store)) Assert.Empty(Barracks.AllHeroes);
        using (var play = Play.InBunker(store, slot: 1000))
        {
            play.Archive.SaveCurArchive(ArchiveInfo.Running); // from here on it is the running game
            Assert.Equal(804, Assert.Single(Build().heroDataList).ID);
        }
    }

    [Fact]
    public void Heroes_move_with_their_room()
    {
        using var play = Play.InBunker();
        var home = Build();
        var hero = home.AddNewHero(807)!.data;
        var to = HomeFieldManager.Instance.GetCaveByIndex(34)!;
        to.isActive = true;
        // Moving takes two steps: first the room to be moved is chosen, then the cave it goes to,
        // which has to be active.
        BuildingChoiceWin.Instance.MoveBuilding(home);
        BuildingChoiceWin.Instance.FlashData(to);
        play.Run(2);
        Assert.Equal(to.building, play.Game.barracks);
        Assert.False(home.Exists());
        // Moving puts another building in the new cave, so the hero must be handed over: same
        // stamp, and only one body left in the whole game.
        Assert.Equal(hero.dateStamp, Assert.Single(play.Game.barracks!.heroDataList).dateStamp);
        Assert.True(Assert.Single(play.Game.barracks.heroList).Exists());
        Assert.Single(play.Stage.Objects.Every<Hero>(), body => body.Exists());
    }

    [Fact]
    public void Higher_barracks_teach_the_machine_new_faces_and_shards_make_them_better()
    {
        using var play = Play.InBunker();
        var home = Build();
        var storm = home.allSkillList.Find(skill => skill.ID == 104)!;
        Assert.False(storm.isActive);
        // The level alone changes nothing in this test; the skill becomes active through the
        // routine that follows an upgrade, which is run to its end here.
        home.data.level = storm.activeLevel;
        home.Run(home.ShowUpGrapeTip());
        Assert.True(storm.isActive);

        SlotManagerPanel.Instance.FlashData();
        play.Run(.5f);
        var row = play.Stage.Objects.Every<SlotSkillUIUnit>().First(row => row.data == storm);
        // The shards pay for exactly one step, so the second attempt must change neither the level
        // nor the stock.
        play.Game.AddObjToWareHouse(Ids.skillClipID, storm.GetCost(), true);
        row.OnUpgrade();
        row.OnUpgrade();
        Assert.Equal((1, 0), (storm.level, play.Game.GetObjStoredNum(Ids.skillClipID)));
    }
}
