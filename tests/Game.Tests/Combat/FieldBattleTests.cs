/*
 * Drives fights away from home along the path a player takes: SlotSetWin gets the data of a place
 * and a party through FlashData, EnterBattle starts the fight, BattleFieldManager then holds the
 * fighters, and BattlePanel the slot machine and the closing page. InField does all this with
 * three heroes, FightOn pulls the lever until the closing page is up, and Listen notes and closes
 * whatever is being said. The managers are static instances, so a test starts its game before it
 * touches them. Many tests write health, levels or counters directly, to reach a rare moment
 * quickly or to keep chance out of the result.
 */
namespace Lamplight.Game.Tests.Combat;

/// <summary>Fights outside: waves, rounds, the slot machine between them, and what is brought home.</summary>
public class FieldBattleTests
{
    /// <summary>
    /// Starts a game and goes straight into a fight on the given map with heroes 802, 803 and 800.
    /// The 100 lucky coins are the sum from which the tests of the slot machine count. With under
    /// set, the fight belongs to that party and reports its outcome to it.
    /// </summary>
    static Play InField(int map, out List<ActorData> party, int seed = 1, int level = 6, IFieldParty? under = null, int? owners = null)
    {
        var play = Play.InBunker(seed: seed);
        play.Game.researchCenter!.data.level = level;
        var home = (Barracks)Play.Furnish(33, Ids.barracksID);
        party = [.. new[] { 802, 803, 800 }.Select(kind => home.AddNewHero(kind)!.data)];
        play.Game.AddOrSubLuckCoin(100);
        // Must come before the data of the place is built and the fight begins, so that the grudge
        // can count for the opponents. Without owners the friendliness stays as the game has it.
        if (owners is { } friendliness) TribeSystem.Instance.GetTibeByTribeId(play.Game.mapDefData[map].trideId)!.data.friendliness = friendliness;
        SlotSetWin.Instance.FlashData(BattleMapData.GetExploreDataByRef(play.Game.mapDefData[map], -1), under, party);
        SlotSetWin.Instance.EnterBattle();
        return play;
    }

    /// <summary>
    /// Filled by Listen. xUnit creates a new instance of the class for each test, so it begins
    /// empty every time.
    /// </summary>
    readonly HashSet<string> heard = [];

    /// <summary>Pulls the lever whenever it may be pulled, until the page comes up.</summary>
    float FightOn(Play play, float atMost = 900)
    {
        // Both the limit and the result are measured on the clock of the stage, not in real time.
        // If the page isn't up after atMost, the loop ends and the assertion below fails.
        var (began, page) = (play.Stage.Clock.Now, BattlePanel.Instance.battleCleaningWin);
        while (!page.view.Active && play.Stage.Clock.Now - began < atMost)
        {
            // The pattern is false for null as well, so a moment without a machine is simply
            // passed over. The lever is held for a quarter of a second and let go below, where the
            // slot is looked up again because it may have changed during the run.
            if (BattlePanel.Instance.slot is { isLock: false, IsAtWork: false } machine) machine.spinBut.OnPress(true);
            play.Run(.25f);
            BattlePanel.Instance.slot?.spinBut.OnPress(false);
            Listen();
        }
        Assert.True(page.view.Active, "the fight never ends");
        return play.Stage.Clock.Now - began;
    }

    void Listen()
    {
        // The line has to be noted before OnExit closes the dialogue. Only the line that is up at
        // this moment is caught, which is why FightOn comes here after every quarter of a second.
        if (DialogPanel.SomebodyTalks) heard.Add(DialogPanel.Instance.curChat?.content ?? "");
        DialogPanel.Instance.OnExit();
    }

    [Fact]
    public void Heroes_fight_wave_after_wave_and_bring_home_what_they_find()
    {
        using var play = InField(1003, out var party);
        var field = BattleFieldManager.Instance;
        var (coins, things) = (play.Game.curCoinNum, play.Game.GetObjStoredNum(field.data!.matA));
        Assert.Equal((3, false), (field.heroList.Count, play.Game.InHome));
        Assert.All(party, hero => Assert.True(hero.inExplore));

        var lasted = FightOn(play);
        Assert.True(field.isWin);
        Assert.InRange(lasted, 40, 500);
        // Leaving is asked for twice, and home must still be in order afterwards: three heroes in
        // the barracks, nobody marked as exploring and no FieldStage left.
        field.OnExit();
        field.OnExit();
        play.Run(2);
        Assert.True(play.Game.InHome && !field.IsOpen);
        Assert.True(play.Game.curCoinNum >= coins + field.data.coin);
        Assert.True(play.Game.GetObjStoredNum(field.data.matA) > things);
        Assert.All(party, hero => Assert.True(!hero.inExplore && hero.exp + hero.level > 0));
        Assert.Equal(3, play.Game.barracks!.heroList.Count);
        Assert.Empty(play.Stage.Objects.Every<FieldStage>());
    }

    /// <summary>
    /// The rows fit half the grudge in percent, beginning at -30: 30 gives 15 and 100 gives 50,
    /// while -29 still gives nothing.
    /// </summary>
    [Theory, InlineData(-29, 0), InlineData(-30, 15), InlineData(-100, 50)]
    public void On_the_land_of_people_who_bear_a_grudge_it_takes_more_to_win(int friendliness, int percent)
    {
        using var play = InField(1002, out _, owners: friendliness);
        var first = BattleFieldManager.Instance.monList[0];
        // The level is changed on a clone so that the definition in the game keeps its own. It
        // yields the health this opponent would have without a grudge; at -30 the real one must
        // have 1.15 times as much, give or take 2.
        var usual = play.Game.monsterDefData[first.ID].Clone();
        usual.level = first.data.level;
        Assert.Equal(usual.GetDefHP() * (1 + percent * .01f), first.HP, 2f);
    }

    /// <summary>The last waves are the thin ones.</summary>
    [Theory, InlineData(8, 1013, 1), InlineData(9, 1013, 7), InlineData(9, 1102, 1)]
    public void Late_in_the_game_a_crowd_stands_where_the_map_warns(int research, int place, int inLateWave)
    {
        using var play = Play.InBunker();
        play.Game.researchCenter!.data.level = research;
        // The last grid but one is looked at. Research level and place must both fit: 1013 goes
        // from one opponent at level 8 to seven at level 9, while 1102 keeps a single one even at
        // level 9.
        Assert.Equal(inLateWave, BattleMapData.GetExploreDataByRef(play.Game.mapDefData[place], 5).gridList[^2].monList.Count);
    }

    [Fact]
    public void A_face_that_is_put_down_on_another_takes_its_place()
    {
        using var play = Play.InBunker();
        var hero = ((Barracks)Play.Furnish(33, Ids.barracksID)).AddNewHero(802)!.data;
        // Has to happen before the window is filled, since the test needs a face that is not in
        // play besides the four that are.
        foreach (var skill in play.Game.barracks!.allSkillList) skill.isActive = true;
        var window = SlotSetWin.Instance;
        window.FlashData(BattleMapData.GetExploreDataByRef(play.Game.mapDefData[1002], -1), null, [hero]);
        play.Run(.5f);
        // The lists are copied because the window changes its own while faces are carried about.
        var (before, other) = (window.playedDataList.ToList(), window.unPlayedDataList[0]);
        // A free face is put on the second place: from a, b, c, d and the free x come a, x, c, d,
        // and b takes the place of x among the free ones.
        Carry(play, IconOf(window.uiUnitBG, 0), IconOf(window.playedUnitList, 1));
        Assert.Equal([before[0], other, before[2], before[3]], window.playedDataList);
        Assert.Equal(before[1], window.unPlayedDataList[0]);
        // The other way round nothing is exchanged: the face goes out and the list in play shrinks
        // to three.
        Carry(play, IconOf(window.playedUnitList, 0), IconOf(window.uiUnitBG, 0));
        Assert.Equal([other, before[2], before[3]], window.playedDataList);
        Assert.False(window.dragged.Active);
        // This time the face is held over the other list but let go where it was picked up, so
        // nothing may change.
        Carry(play, IconOf(window.playedUnitList, 0), IconOf(window.uiUnitBG, 0), back: true);
        Assert.Equal([other, before[2], before[3]], window.playedDataList);

        static Widget IconOf(Grid list, int place) => list.Cells[place].Get<SlotSkillUnit>()!.icon;
    }

    [Fact]
    public void Whoever_leaves_for_good_while_the_window_is_open_stays_out_of_the_fight()
    {
        using var play = Play.InBunker();
        var home = (Barracks)Play.Furnish(33, Ids.barracksID);
        var (stays, leaves) = (home.AddNewHero(802)!.data, home.AddNewHero(804)!.data);
        var window = SlotSetWin.Instance;
        window.FlashData(BattleMapData.GetExploreDataByRef(play.Game.mapDefData[1002], -1), null, [leaves, stays]);
        // The window has already taken both heroes when one of them goes. The first EnterBattle
        // finds this out, drops him and stays open; the second starts the fight with the one who
        // is left.
        home.RemoveHero(leaves);
        window.EnterBattle();
        Assert.Equal((true, 1), (window.IsOpen, window.heroSkillUnitList.Cells.Count)); // the player sees who is left
        window.EnterBattle();
        Assert.Equal((false, true, false), (window.IsOpen, stays.inExplore, leaves.inExplore));
    }

    [Fact]
    public void Good_barracks_send_a_reserve_that_steps_in_and_makes_opponents_tougher()
    {
        using var play = Play.InBunker();
        var home = (Barracks)Play.Furnish(33, Ids.barracksID);
        foreach (var kind in new[] { 802, 803, 800, 806, 810, 805 }) home.AddNewHero(kind)!.data.hasUnpacked = true;
        var (window, field) = (SlotSetWin.Instance, BattleFieldManager.Instance);
        // Reads the barracks anew at each call, so a change of their level shows only after
        // Choose. Level 3 hides the reserve and level 4 shows it.
        void Choose() => window.FlashData(BattleMapData.GetExploreDataByRef(play.Game.mapDefData[1002], -1), null, [.. home.Rested().Take(3)]);
        home.data.level = 3;
        Choose();
        Assert.False(window.reserveGrid.Active);
        home.data.level = 4;
        Choose();
        for (var place = 0; place < 3; place++) window.reserveGrid.Cells[place].Get<Widget>()!.Click!(); // the third takes the second one's place
        window.EnterBattle();
        // All six are accounted for: three fight, two wait in reserve although three were clicked,
        // and one stays at home.
        Assert.Equal((3, 2, 1), (field.heroList.Count, field.reserveList.Count, home.heroList.Count));
        var opponent = field.monList[0];
        // With this reserve the opponents begin with 1.2 times their usual base health.
        Assert.Equal(play.Game.monsterDefData[opponent.ID].baseHp * 1.2f, opponent.data.baseHp, 1f);

        var (first, next, last) = (field.heroList[0].data, field.reserveList[0], field.reserveList[1]);
        play.Run(1);
        // Opponents this tough keep the fight from being won before the reserve has stepped in.
        foreach (var monster in field.monList) (monster.data.baseHp, monster.HP) = (1_000_000, 1_000_000);
        field.heroList[0].HP = 0;
        play.RunUntil(() => field.reserveList.Count < 2, most: 60);
        // Whoever was relieved is taken out of the played list first. Of the three heroes watched,
        // only the first of the reserve may then be left in the fight.
        Assert.Equal([next], field.playedDataList.Except(field.relievedList).Intersect([first, next, last]));
        field.OnExit();
        play.Run(1);
        // Rest in whole percent: the hero who fell and the one who stepped in have used up all of
        // theirs, while the one who only waited keeps half.
        Assert.Equal((6, 0, 0, 50), (home.heroList.Count, Rest(first), Rest(next), Rest(last)));
        static int Rest(ActorData hero) => (int)(100 * hero.curRestV / hero.restBaseCycle);
        play.HasNoFaults();
    }

    /// <summary>
    /// Drags one widget to another as a player's finger would. The game runs for a tenth of a
    /// second after each step so that press, move and release are each noticed. With back set, the
    /// finger goes to the target but lets go at the start.
    /// </summary>
    static void Carry(Play play, Widget from, Widget to, bool back = false)
    {
        var (input, screen, widgets) = (play.Stage.Input, play.Stage.Screen, play.Stage.Widgets);
        // Both places are worked out before the press, because the layout may change during the
        // drag. Both widgets must have a place on the screen, or Value throws.
        var (start, target) = (screen.ToPixels(widgets.PlaceOf(from)!.Value.Middle), screen.ToPixels(widgets.PlaceOf(to)!.Value.Middle));
        input.Press(start);
        play.Run(.1f);
        input.Move(target);
        play.Run(.1f);
        if (back) target = start;
        input.Release(target);
        play.Run(.1f);
    }

    [Fact]
    public void Whoever_is_put_in_front_stands_there_and_is_remembered_and_all_feel_each_blow_alike()
    {
        using var play = Play.InBunker();
        var home = (Barracks)Play.Furnish(33, Ids.barracksID);
        List<ActorData> party = [.. new[] { 802, 803, 800 }.Select(kind => home.AddNewHero(kind)!.data)];
        var (shooter, singer, cook) = (party[0], party[1], party[2]);
        var (window, field) = (SlotSetWin.Instance, BattleFieldManager.Instance);
        Open();
        play.Stage.Tap(CellOf(shooter));
        Carry(play, CellOf(cook), CellOf(shooter));
        Carry(play, CellOf(shooter), CellOf(singer));
        play.Stage.Tap(window.enterBut);
        Assert.Equal([cook, singer, shooter], field.heroList.Select(hero => hero.data));
        // The list of heroes runs from front to back, and the front is the side with the greater
        // X.
        Assert.Equal(field.heroList, field.heroList.OrderByDescending(hero => hero.Position.X));

        var whole = party.ToDictionary(hero => hero, hero => hero.curHp);
        // The blow goes to the last hero in the line, yet each of the three must lose 10 of the
        // 30.
        field.heroList[2].OnHurt(30);
        var lost = party.ConvertAll(hero => whole[hero] - hero.curHp);
        Assert.All(lost, part => Assert.Equal(10, part, .01f));
        Assert.True(LineUp.GetsThrough([cook, singer, shooter]) < 1 && LineUp.GetsThrough([singer, cook, shooter]) > 1); // nobody is as tough as the cook

        cook.curHp = 0; // and goes behind when the round is over
        // Waits for the end of the round, at most 60 seconds of game time. Talk is closed on the
        // way, and the loop stops as soon as somebody else stands first.
        for (var second = 0; second < 60 && field.heroList[0].data == cook; second++)
        {
            play.Run(1);
            Listen();
        }
        Assert.Equal([singer, shooter, cook], field.heroList.Select(hero => hero.data));
        field.OnExit();
        play.Run(1);
        // Everybody is well again before the window opens, so what it shows is the remembered
        // choice and not the state of their health.
        foreach (var hero in party) hero.curHp = hero.GetDefHP();
        Open();
        // The window lists them from back to front, so this is cook, singer, shooter read
        // backwards: the order the player chose, not the one in which the round left them.
        Assert.Equal([shooter, singer, cook], window.heroSkillUnitList.Cells.Select(cell => cell.Get<HeroFace>()!.hero));

        // Searched anew each time, because every drag may move the cells. Single also fails if a
        // hero is shown twice or not at all.
        Widget CellOf(ActorData hero) => window.heroSkillUnitList.Cells.Single(cell => cell.Get<HeroFace>()!.hero == hero).Get<Widget>()!;

        void Open()
        {
            window.FlashData(BattleMapData.GetExploreDataByRef(play.Game.mapDefData[1002], -1), null, party);
            play.Run(.5f);
        }
    }

    [Fact]
    public void Two_of_a_kind_change_places_and_nobody_stays_in_the_players_hand()
    {
        using var play = Play.InBunker();
        var home = (Barracks)Play.Furnish(33, Ids.barracksID);
        // Both heroes are of kind 800, so anything that told them apart by their kind would mix
        // them up.
        List<ActorData> party = [.. new[] { 800, 800 }.Select(kind => home.AddNewHero(kind)!.data)];
        var window = SlotSetWin.Instance;
        Open();
        play.Stage.Tap(CellOf(party[1]));
        Assert.True(CellOf(party[1]).Get<HeroFace>()!.front.Active);

        var at = play.Stage.Widgets.PlaceOf(CellOf(party[0]))!.Value.Middle;
        play.Stage.Input.Press(play.Stage.Screen.ToPixels(at));
        play.Run(.1f);
        // The offset is added in the units of the widgets and only then turned into pixels. It
        // takes the finger away from the cell, which starts the drag.
        play.Stage.Input.Move(play.Stage.Screen.ToPixels(at + new Vector2(0, 200)));
        play.Run(.1f);
        Assert.True(window.dragged.Active);
        // The window is closed while the finger is still down, and no release ever follows. When
        // it opens again, nothing may hang on the finger, and the front mark must still be on the
        // second hero.
        play.Stage.Input.GoBack();
        play.Run(.1f);
        Assert.False(window.IsOpen);
        Open();
        Assert.Equal((false, true), (window.dragged.Active, CellOf(party[1]).Get<HeroFace>()!.front.Active));

        void Open()
        {
            window.FlashData(BattleMapData.GetExploreDataByRef(play.Game.mapDefData[1002], -1), null, party);
            play.Run(.5f);
        }

        Widget CellOf(ActorData hero) => window.heroSkillUnitList.Cells.Single(cell => cell.Get<HeroFace>()!.hero == hero).Get<Widget>()!;
    }

    [Fact]
    public void A_neighbour_in_need_gets_the_heroes_who_are_awake()
    {
        using var play = Play.InBunker();
        Play.Furnish(33, Ids.barracksID);
        var home = play.Game.barracks!;
        // Both have unpacked, but the boxer gets no rest value below. He is the one who must be
        // missing from the party at the end.
        var (cook, boxer) = (home.AddNewHero(800)!.data, home.AddNewHero(810)!.data);
        (cook.hasUnpacked, boxer.hasUnpacked, boxer.curRestV) = (true, true, 0);
        var (place, asks) = HelpWanted.Somewhere()!.Value;
        Visit.Begin<HelpWanted>(visit => visit.coming = new RandomEvent { curType = (int)infoType.plotsMis, itemId = place, actorId = asks });
        play.Run(90);
        var visitor = HomeFieldManager.Instance.allClientsList.Single(client => client.eventData?.type == infoType.plotsMis);
        var (question, choice) = (EventShowPanel.Instance, SlotSetWin.Instance);
        question.ShowEvent(visitor.eventData!);
        play.Run(.5f);
        play.Stage.Tap(question.nomalEventG.agreeBut);
        Assert.Equal((true, false), (choice.IsOpen, question.IsOpen));
        play.Run(100); // whoever takes his time to choose is not too late
        // Closing the choice isn't a refusal: the question comes back and can be agreed to a
        // second time, even after the 100 seconds above.
        play.Stage.Tap(choice.closeBut!);
        Assert.Equal((false, true), (choice.IsOpen, question.IsOpen));
        play.Run(5);
        play.Stage.Tap(question.nomalEventG.agreeBut);
        play.Run(.5f);
        play.Stage.Tap(choice.enterBut);
        Assert.True(visitor.isHeard);
        Assert.Equal(cook, Assert.Single(BattleFieldManager.Instance.playedDataList));
        Assert.InRange(BattleFieldManager.Instance.data!.gridList.Count, 1, 4);
    }

    /// <summary>One that has waited for the heroes comes first; another one may cut the thanks short.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void No_raid_keeps_anybody_from_paying_for_a_fight_that_was_won(bool comesBeforeTheThanks)
    {
        using var play = Play.InBunker().FightAtOnce();
        Play.Furnish(33, Ids.barracksID);
        play.Game.barracks!.AddNewHero(800)!.data.hasUnpacked = true;
        var (task, paid) = (Errand.Next!, 0);
        // Adds up the coins that are announced as received; other things count as 0. The loop
        // below waits until this sum is no longer 0.
        play.Stage.Messages.Listen<int, int>(Notices.showGetObjTip, null, (thing, num) => paid += thing == Ids.coinID ? num : 0);
        Visit.Begin<Errand>(visit => visit.coming = new RandomEvent { curType = Errand.Kind, itemId = task.misId, actorId = task.actorId });
        play.Game.curPlotsMisActor.Add(play.WhoWaits("a task", visitor => visitor.eventData?.plots is { misId: > 0 }, most: 120));
        PlotsMis.TakeOn(task);
        SlotSetWin.Instance.EnterBattle();
        play.Run(1);

        if (comesBeforeTheThanks) Attack();
        // The victory is simply declared, because this test is about what happens after the fight.
        BattleFieldManager.Instance.isWin = true;
        BattleFieldManager.Instance.OnExit();
        play.Run(2);
        // If the raid was there first, nobody says thanks yet. Otherwise the talk has begun, and
        // the raid now breaks into it.
        Assert.Equal(!comesBeforeTheThanks, DialogPanel.SomebodyTalks);
        if (!comesBeforeTheThanks) Attack();
        for (var second = 0; second < 300 && paid == 0; second++)
        {
            play.Run(1);
            // A copy is walked through, since raiders who die may leave the list during the loop.
            // Those who are gone or dead are passed over.
            foreach (var raider in HomeBattle.Instance.baseMonsList.ToList())
                if (raider.Exists() && raider.IsAlive) raider.OnHurt(1_000_000);
            // Only thanks that come after the raid are tapped through. Where the raid cut them
            // short, the money has to arrive without a tap.
            if (comesBeforeTheThanks && DialogPanel.Instance.skipBut.Object.IsShown) play.Stage.Tap(DialogPanel.Instance.skipBut);
        }
        // Exactly 600 is paid in both cases. A raid that came first must be over by then, while
        // one that cut the thanks short is still being fought when the money comes.
        Assert.Equal((600, comesBeforeTheThanks), (paid, !HomeBattle.Instance.IsFought));
        play.HasNoFaults();

        static void Attack()
        {
            HomeBattle.Instance.monDicListList = [[new() { [500] = 1 }]];
            HomeBattle.Instance.SetMonAttackEvent(isZombie: true, -1);
        }
    }

    [Fact]
    public void Whoever_brings_a_task_waits_through_a_raid_until_it_is_done_and_pays()
    {
        using var play = Play.InBunker();
        Play.Furnish(33, Ids.barracksID);
        foreach (var kind in new[] { 800, 803, 810 }) play.Game.barracks!.AddNewHero(kind)!.data.hasUnpacked = true;
        var (first, window) = (Errand.Next!, DialogPanel.Instance);
        Visit.Begin<Errand>(visit => visit.coming = new RandomEvent { curType = Errand.Kind, itemId = first.misId, actorId = first.actorId });
        var giver = play.WhoWaits("a task", visitor => visitor.eventData?.plots is { misId: > 0 }, most: 120);

        // At the first hearing the story comes before the request. After a refusal only the
        // request is repeated, as the second call shows.
        Assert.Equal(["errand_1", "errand_1_ask"], Hear());
        SlotSetWin.Instance.OnExit(); // not yet
        for (var tap = 0; tap < 30; tap++) giver.BeClickedByPlayer(); // whoever is in a hurry means no harm
        // A wave of 0 means that a raid is on and -1 that there is none, so these five seconds are
        // a raid without any raiders.
        HomeBattle.Instance.curWave = 0;
        play.Run(5);
        HomeBattle.Instance.curWave = -1;
        play.Run(200);
        Assert.True(GateVisit.WaitsForAnswer(giver));

        Assert.Equal(["errand_1_ask"], Hear());
        SlotSetWin.Instance.EnterBattle();
        FightOn(play);
        BattlePanel.Instance.battleCleaningWin.OnBack();
        play.Run(5);
        Assert.Equal("errand_1_done", window.curChat?.content);
        // Counted while the thanks are still on the screen: the 600 come with the tap that ends
        // them.
        var coins = play.Game.curCoinNum;
        play.Stage.Tap(window.skipBut);
        Assert.Equal(coins + 600, play.Game.curCoinNum);
        play.Run(2);
        Assert.False(window.IsOpen || GateVisit.WaitsForAnswer(giver));
        play.HasNoFaults();

        List<string> Hear()
        {
            Matter.Of(giver.eventData).Open(giver, giver.eventData!);
            // The lines are collected before the dialogue is tapped through, and ConvertAll puts
            // them in a list of its own.
            var lines = window.chatList.ConvertAll(line => line.content);
            // The loop runs the game for two seconds before its first check and again after each
            // tap, and ends when the button to agree is shown.
            for (play.Run(2); !window.yesBut.Object.IsShown; play.Run(2)) play.Stage.Tap(window.skipBut);
            play.Stage.Tap(window.yesBut);
            Assert.True(SlotSetWin.Instance.IsOpen);
            return lines;
        }
    }

    /// <summary>One person waits at the beginning of that street and another sits in chains at its end.</summary>
    [Fact]
    public void A_captive_who_is_freed_comes_home_with_the_heroes()
    {
        const int street = 1009, captive = 809;
        using var play = Play.InBunker();
        Play.Furnish(33, Ids.barracksID);
        var home = play.Game.barracks!;
        foreach (var kind in new[] { 800, 803, 810 }) home.AddNewHero(kind)!.data.hasUnpacked = true;
        // Somewhere is asked 200 times because one answer proves nothing: the street only has to
        // be among the places it names.
        Assert.Contains(street, Enumerable.Range(0, 200).Select(_ => HelpWanted.Somewhere()!.Value.Place));
        var wish = new EventData { type = infoType.plotsMis, objId = street };
        // Agrees on behalf of a visitor who doesn't exist, so the test needn't wait for one. This
        // opens the choice of heroes, already filled, and EnterBattle can follow at once.
        Matter.Of(wish).TakesMore(null!, wish, () => { });
        SlotSetWin.Instance.EnterBattle();
        FightOn(play);
        Assert.Contains("battle_809_end", heard);
        BattlePanel.Instance.battleCleaningWin.OnBack();
        play.Run(5);
        var freed = Assert.Single(home.heroList, hero => hero.ID == captive);
        // Three heroes went out and four are at home, the freed one resting like anybody else.
        Assert.Equal((ActionState.rest, 4), (freed.actionState, home.heroDataList.Count));
        // Whoever was freed no longer counts as a captive.
        Assert.False(HelpWanted.IsCaptive(captive));
        play.HasNoFaults();
    }

    [Fact]
    public void Whoever_held_the_place_alone_has_a_last_word()
    {
        using var play = InField(1107, out _);
        for (var second = 0; second < 120 && !heard.Contains("battle_570_end"); second++)
        {
            // Kills everybody who stands there. The array is needed because the dead may leave the
            // list during the loop. Listen comes after the run, so that a last word spoken in that
            // second is caught.
            foreach (var enemy in BattleFieldManager.Instance.Enemies.ToArray()) enemy.OnHurt(1e6f);
            play.Run(1);
            Listen();
        }
        Assert.Contains("battle_570_end", heard);
        play.HasNoFaults();
    }

    [Fact]
    public void Soldiers_who_take_a_place_pay_for_it_with_soldiers()
    {
        using var play = Play.Ready();
        var (soldier, worth) = (1703, AreaBattle.WorthOf(1703));
        var troop = new Dictionary<int, int> { [soldier] = 3 };
        // Three soldiers are worth exactly as much as the place, and that isn't enough. The result
        // is null and the troop stays whole.
        Assert.Null(AreaBattle.Settle(troop, 3 * worth, 14));
        Assert.Equal(3, troop[soldier]); // they turned round in time
        // One soldier covers the worth and the 1 above it costs a second, so one of three is left.
        // The take lists the two who were spent and counts their price as coins.
        var take = AreaBattle.Settle(troop, worth + 1, 14)!;
        Assert.Equal((1, 2, 2 * play.Game.itemDefData[soldier].defPrice), (troop[soldier], take.subSoliderDic[soldier], take.AddedCoin));
        // Null again, but for another reason: the last soldier is used up by the victory. Only the
        // troop tells the two cases apart, as it is empty here.
        Assert.Null(AreaBattle.Settle(troop, worth - 1, 14)); // won, and nobody is left
        Assert.Empty(troop);
    }

    [Fact]
    public void Escape_opens_the_bag_and_the_fight_waits_and_then_goes_on_as_quickly_as_before()
    {
        using var play = InField(1003, out _);
        // What is said at the beginning is closed for eight seconds, so that going back later
        // reaches the bag and not a dialogue.
        for (var second = 0; second < 8; second++)
        {
            play.Run(1);
            DialogPanel.Instance.OnExit();
        }
        play.Run(.5f);
        play.Game.curdiamond = 5;
        play.Stage.Tap(BattlePanel.Instance.mulSpeedBut);
        // The first time back opens the bag and slows the clock to .01; the second closes it and
        // must bring back the double speed chosen above, not the usual one.
        foreach (var isOpen in (bool[])[true, false])
        {
            play.Stage.Input.GoBack();
            play.Run(.5f);
            Assert.Equal((isOpen, isOpen ? .01f : 2), (BattlePanel.Instance.bagShowWin.view.Active, play.Stage.Clock.Scale));
        }
        // The same with the offer of lucky coins: slow while it is open, and then double speed
        // again.
        foreach (var pace in (float[])[.01f, 2])
        {
            if (pace < 1) play.Find<AddLuckCoinBut>().Press();
            else WarringPanel.Instance.warringWin.OnClose();
            play.Run(.1f);
            Assert.Equal(pace, play.Stage.Clock.Scale);
        }
    }

    [Fact]
    public void Whoever_runs_keeps_nothing_and_a_lost_party_pays_three_times_the_fee()
    {
        using var play = InField(1003, out _, under: new Party());
        var field = BattleFieldManager.Instance;
        var party = (Party)field.curExplore!;
        play.Run(3);
        field.CollectItem(11, 40);
        field.OnBack();
        play.Run(1);
        // Three times the fee is taken from the 5000 the party carried. HasWon must be false and
        // not null, which proves that the outcome was reported. The 40 things collected above are
        // gone.
        Assert.Equal((5000 - 3 * ExploreEventData.GetRobCostV(), false), (party.Record.carrieddMoney, party.HasWon));
        Assert.Empty(party.Record.hasedObjDic);
        // The party goes on only when the closing page is left, not as soon as the fight is lost.
        Assert.False(party.HasGoneOn);
        Assert.False(BattlePanel.Instance.bagBut.Object.IsShown); // it has the way out, which would cost the fee again
        BattlePanel.Instance.battleCleaningWin.OnBack();
        play.Run(1);
        Assert.True(party.HasGoneOn && play.Game.InHome);
    }

    [Fact]
    public void Whoever_scratches_at_the_turret_meanwhile_reaches_no_hero()
    {
        using var play = Play.InBunker();
        var hero = ((Barracks)Play.Furnish(33, Ids.barracksID)).AddNewHero(800)!.data;
        // An attacker is put at home before the heroes go out, so that both places have fighters
        // at the same time.
        HomeBattle.Instance.CreateMon(500, isZombie: false, x: 2, Altitude.Field, z: 4);
        SlotSetWin.Instance.FlashData(BattleMapData.GetExploreDataByRef(play.Game.mapDefData[1002], -1), null, [hero]);
        SlotSetWin.Instance.EnterBattle();
        // With the field at a standstill, any health the hero lost would have to come from the
        // attacker at home.
        BattlePanel.Instance.slotInWorking = true; // nobody strikes on the field
        play.Run(10);
        Assert.Equal(hero.GetDefHP(), hero.curHp);
    }

    [Fact]
    public void Robbers_have_the_last_word()
    {
        using var play = InField(1003, out _, under: new Party());
        var field = BattleFieldManager.Instance;
        bool HaveLastWord() => DialogPanel.SomebodyTalks && DialogPanel.Instance.curChat?.content == "你们居然。。。比我们还野蛮。。。这不科学啊。。。";
        for (var second = 0; second < 120 && !HaveLastWord(); second++)
        {
            // Other talk is closed first. The condition of the loop is checked right after the
            // run, so the line it looks for is still open when the loop ends.
            DialogPanel.Instance.OnExit();
            foreach (var enemy in field.Enemies.ToArray()) enemy.OnHurt(1e6f);
            play.Run(1);
        }
        Assert.True(HaveLastWord());
        // The closing page waits for the dialogue: it isn't up while the robber speaks and comes
        // within eight seconds after he is dismissed.
        Assert.False(BattlePanel.Instance.battleCleaningWin.view.Active);
        DialogPanel.Instance.OnExit();
        play.Run(8);
        Assert.True(BattlePanel.Instance.battleCleaningWin.view.Active);
    }

    /// <summary>
    /// Stands for the party on whose behalf a fight takes place and only writes down what the fight
    /// tells it. HasWon stays null until an outcome is reported.
    /// </summary>
    sealed class Party : IFieldParty
    {
        public ExploreData Record { get; } = new() { carrieddMoney = 5000 };
        public ExploreEventData Event { get; } = new() { type = exploreEventType.rob };
        public bool? HasWon;
        public bool HasGoneOn;

        public void OnCleaningByBattle(bool isWin, FieldOutcome outcome) => HasWon = isWin;
        public void GoOnExplore() => HasGoneOn = true;
    }

    /// <summary>
    /// Faces are written as ID/level, and two alike needn't stand side by side. The levels fit the
    /// average of the matching faces rounded down: 1, 2 and 4 make 7/3 and so 2, and 2 with 3 also
    /// gives 2. Three times -1 is no win.
    /// </summary>
    [Theory]
    [InlineData("101/2 101/3 7/0", 101, 2, 1)]
    [InlineData("5/1 5/2 5/4", 5, 2, 3)]
    [InlineData("7/0 102/4 7/1", 7, 0, 1)]
    [InlineData("-1/0 -1/0 -1/0", -1, 0, 0)]
    [InlineData("100/0 101/0 102/0", -1, 0, 0)]
    public void Two_alike_strike_once_and_three_alike_three_times(string shown, int winner, int level, int times)
    {
        var faces = shown.Split(' ').Select(face => face.Split('/'))
            .Select(face => new SlotSkillData { ID = int.Parse(face[0]), level = int.Parse(face[1]) }).ToArray();
        var (face, strikes) = Slot.Result(faces);
        // Without a winner the face may be null, which is read as -1 and level 0 so that it can
        // stand in a row.
        Assert.Equal((winner, level, times), (face?.ID ?? -1, face?.level ?? 0, strikes));
    }

    [Fact]
    public void A_pull_costs_a_coin_and_the_fifth_miss_makes_the_machine_rage()
    {
        using var play = InField(1002, out _);
        var machine = BattlePanel.Instance.slot!;
        play.Run(1);
        machine.spinBut.OnPress(true);
        machine.spinBut.OnPress(false);
        Assert.Equal(100, play.Game.curLuckyCoin); // it is closed

        machine.FlashData([.. Enumerable.Range(0, Slot.Faces).Select(_ => new SlotSkillData { ID = -1 })]); // nobody can win
        // Four misses are already counted, so the next pull is the fifth.
        machine.nothingNum = 4;
        var coins = play.Game.curCoinNum;
        machine.InBattleInterval(true);
        machine.spinBut.OnPress(true);
        machine.spinBut.OnPress(false);
        Assert.Equal(99, play.Game.curLuckyCoin);
        play.Run(14);
        Assert.InRange(play.Game.curCoinNum - coins, 30, 87); // three free pulls, all of them misses
        // After the free pulls the count of misses begins again at 0, and the machine has come to
        // rest.
        Assert.Equal((0, false), (machine.nothingNum, machine.IsAtWork));
    }

    [Theory, InlineData(1, 3), InlineData(3, 1)]
    public void A_pull_brings_as_much_as_was_paid_whatever_is_chosen_meanwhile(int paid, int chosen)
    {
        using var play = InField(1002, out _);
        play.Game.barracks!.data.level = 10;
        var machine = BattlePanel.Instance.slot!;
        play.Run(1);
        machine.FlashData([.. Enumerable.Range(0, Slot.Faces).Select(_ => new SlotSkillData { ID = -1 })]); // nobody can win
        machine.SetMulLuckCoin(paid);
        machine.InBattleInterval(true);
        machine.OnSlotActive();
        machine.SetMulLuckCoin(chosen);
        play.RunUntil(() => !machine.IsAtWork, most: 30);
        // With 3 paid, 97 coins are left and the one miss counts as three. The 1 that was chosen
        // during the pull must change neither number.
        Assert.Equal((100 - paid, paid), (play.Game.curLuckyCoin, machine.nothingNum));

        var next = FieldStage.Raise(BattleFieldManager.Instance, 1).slot; // the one of the next fight forgets neither
        play.Run(.1f);
        Assert.Equal((paid, chosen), (next.nothingNum, next.mulLuckCoinNum));
    }

    /// <summary>Only barracks that are good enough teach it, and only if the player wants it.</summary>
    [Theory, InlineData(10, true, 99), InlineData(9, true, 100), InlineData(10, false, 100)]
    public void The_machine_pulls_its_own_lever_once_it_has_been_taught(int level, bool isWanted, int coinsLeft)
    {
        using var play = InField(1002, out _);
        play.Game.barracks!.data.level = level;
        SlotManagerPanel.PullsItself = isWanted;
        var machine = BattlePanel.Instance.slot!;
        play.Run(1);
        machine.InBattleInterval(true);
        play.Run(2);
        // Nobody touches the lever in this test, so a missing coin can only come from the machine
        // itself. Level 9, or a player who doesn't want it, leaves all 100.
        Assert.Equal(coinsLeft, play.Game.curLuckyCoin);
    }

    [Fact]
    public void What_fighters_say_can_be_read_over_their_heads()
    {
        using var play = InField(1002, out _);
        play.Run(3);
        var speaker = BattleFieldManager.Instance.heroList[0];
        speaker.Say("可恶！！！");
        play.Run(.2f);
        var bubble = speaker.moodUnit!.Object;
        Assert.True(bubble.IsShown && BubbleLayer.Here.Get<Widget>()!.alpha > 0);
        // Positions on the screen are measured from its middle, so half its size is the limit on
        // either side.
        Assert.InRange(MathF.Abs(bubble.WorldPosition.X), 0, play.Stage.Screen.Size.X / 2);
        Assert.InRange(MathF.Abs(bubble.WorldPosition.Y), 0, play.Stage.Screen.Size.Y / 2);
    }

    [Fact]
    public void Every_face_does_something_on_the_field()
    {
        using var play = InField(1002, out _);
        var field = BattleFieldManager.Instance;
        var idle = new List<int>();
        BattlePanel.Instance.slotInWorking = true; // nobody else strikes meanwhile
        // Raised so far that no opponent dies from a face and is missing when the next one is
        // tried.
        foreach (var monster in field.monList) monster.data.baseHp = 100_000;
        foreach (var skill in play.Game.skillDefData.Values)
        {
            foreach (var monster in field.monList) monster.HP = monster.data.GetDefHP();
            // A fixed and lower health leaves room for faces that heal as well as for those that
            // hurt.
            foreach (var hero in field.heroList) hero.HP = 300;
            var before = State();
            // Works on a new object made from the definition, so that the level set here doesn't
            // stay in the game's own data.
            field.SkillAction(new SlotSkillData(skill) { level = 1 });
            play.Run(3);
            if (State() == before) idle.Add(skill.ID);
        }
        // The idle faces are collected instead of failing at the first, so that a failure names
        // them all. State compares the health of both sides, what is stacked up and both kinds of
        // coins; a face that moved none of these would count as idle.
        Assert.Empty(idle);

        (float, float, int, int, int) State() => (field.Enemies.Sum(monster => monster.HP), field.heroList.Sum(hero => hero.HP), field.slotTopSkillDic.Values.Sum(),
            play.Game.curCoinNum, play.Game.curLuckyCoin);
    }

    /// <summary>Each blow costs a share of the full health, which they have back before the next one.</summary>
    [Theory, InlineData(0, false), InlineData(60, true)]
    public void A_whirlwind_carries_some_off_for_good_however_well_they_are(int strength, bool carriesOff)
    {
        using var play = InField(1002, out _);
        var field = BattleFieldManager.Instance;
        BattlePanel.Instance.slotInWorking = true; // nobody else strikes meanwhile
        var before = field.LastMonNum();
        var wind = new SlotSkillData(play.Game.skillDefData[103]) { level = 0, baseAttack = strength };
        for (var blow = 0; blow < 3; blow++)
        {
            // Full health before each of the three blows means that nobody dies of damage added
            // up. Whoever is missing afterwards was carried off.
            foreach (var monster in field.Enemies) monster.HP = monster.data.baseHp = 100_000;
            field.SkillAction(wind);
            play.Run(4);
        }
        Assert.Equal(carriesOff, field.LastMonNum() < before);
        Assert.All(field.Enemies, monster => Assert.Equal(0, monster.mAnimator!.Object.Position.Y)); // on their feet again
    }

    [Theory]
    [InlineData(BattleFieldManager.GoodSpirits, 2, 1)]
    [InlineData(BattleFieldManager.OldHands, 2, 1)]
    [InlineData(BattleFieldManager.BacksToTheWall, 1, .5f)]
    public void What_is_stacked_up_helps_in_its_own_way(int face, float strikes, float suffers)
    {
        var (dealt, taken) = FirstRounds(face, 0);
        var (dealtNow, takenNow) = FirstRounds(face, 100);
        // The stacked and the plain run are compared as a ratio with a tenth of room on either
        // side: double strikes may come out between 1.8 and 2.2, half the suffering between .45
        // and .55.
        Assert.InRange(dealtNow / dealt, .9f * strikes, 1.1f * strikes);
        Assert.InRange(takenNow / taken, .9f * suffers, 1.1f * suffers);
    }

    /// <summary>Of several fights: who strikes twice doesn't strike twice alike.</summary>
    static (float Dealt, float Taken) FirstRounds(int face, int stacked)
    {
        // Both calls use the same seeds from 1 to 4, and the sums are compared rather than single
        // fights, so that chance weighs less.
        var rounds = Enumerable.Range(1, 4).Select(seed => FirstRound(face, stacked, seed)).ToList();
        return (rounds.Sum(round => round.Dealt), rounds.Sum(round => round.Taken));
    }

    static (float Dealt, float Taken) FirstRound(int face, int stacked, int seed)
    {
        using var play = InField(1002, out _, seed);
        var field = BattleFieldManager.Instance;
        field.slotTopSkillDic[face] = stacked;
        foreach (var other in field.monList.Skip(1).ToArray()) other.DoDestroy(); // or a wide swing would meet now one, now three
        // Far more health than a round can cost, so that nobody drops out and the loss of health
        // measures every blow.
        foreach (var fighter in field.monList.Concat(field.heroList)) fighter.HP = fighter.data.baseHp = 100_000;
        var (enemies, heroes) = (Health(field.Enemies), Health(field.heroList));
        // The machine is locked while a round is being fought, so its opening marks the end of the
        // first one. At most 60 seconds are waited, and talk is closed on the way.
        for (var second = 0; second < 60 && BattlePanel.Instance.slot!.isLock; second++)
        {
            play.Run(1);
            DialogPanel.Instance.OnExit();
        }
        return (enemies - Health(field.Enemies), heroes - Health(field.heroList));

        static float Health(IEnumerable<ActorBase> fighters) => fighters.Sum(fighter => fighter.HP);
    }

    [Fact]
    public void The_big_one_comes_down_among_those_it_strikes()
    {
        using var play = InField(1002, out _);
        var field = BattleFieldManager.Instance;
        field.SkillAction(play.Game.skillDefData[8]);
        // Starts at the largest value, so that the test also fails if no bomb is ever seen.
        var nearest = float.MaxValue;
        // Looks twelve times, a tenth of a second apart, and keeps the smallest distance, since
        // the bomb is moving and may be gone at the end.
        for (var frame = 0; frame < 12; frame++)
        {
            play.Run(.1f);
            foreach (var bomb in play.Stage.Objects.Every<Doomsday>())
                nearest = MathF.Min(nearest, Vector3.Distance(bomb.Position, field.MonPost(1)));
        }
        Assert.InRange(nearest, 0, 5);
    }

    [Fact]
    public void Killed_in_the_middle_of_a_fight_the_game_comes_back_with_everybody_at_home()
    {
        // Outlives the first game: what is saved there in the middle of the fight is what the
        // second one starts from.
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            Play.Furnish(33, Ids.barracksID);
            var hero = play.Game.barracks!.AddNewHero(806)!.data;
            SlotSetWin.Instance.FlashData(BattleMapData.GetExploreDataByRef(play.Game.mapDefData[1003], 0), null, [hero]);
            SlotSetWin.Instance.EnterBattle();
            play.Run(12);
            ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        }
        using var again = Play.InBunker(store);
        Assert.True(again.Game.InHome);
        Assert.Single(again.Game.barracks!.heroList);
        // The hero was out on the field when the game was saved, so loading must clear this mark,
        // or he would count as away.
        Assert.False(again.Game.barracks.heroDataList[0].inExplore);
    }
}
