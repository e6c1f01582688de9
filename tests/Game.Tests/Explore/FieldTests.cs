/*
 * Plays expeditions from setting out to coming home: the making of fields, steps, robbers,
 * meetings, trade, fights and the ways an expedition can end. The constructor fills the shared
 * party, SetOut opens the field with it, Put places a single event and Walk clicks the party
 * along, after which the tests look at Field, Question and the party's luggage and purse. SetOut
 * has to come before Put, because it cleans the cells. A party starts at 0,0, and up raises y.
 * Luggage and money stay in the party's record until it is home; only then do they show up in the
 * stores of the game.
 */
namespace Lamplight.Game.Tests.Explore;

/// <summary>A party on its fogged field. Most tests clear the field first and put down only what they are about.</summary>
public sealed class FieldTests : GameOnDisk
{
    /// <summary>
    /// What the party carries is apart from the stores at home. xUnit makes a new instance of the
    /// class for each case, so no test sees the luggage of another.
    /// </summary>
    readonly ExploreData party = new() { index = 2, areaId = 2, carrieddMoney = 4000, takenCoinNum = 4000 };

    /// <summary>
    /// Three heroes are hired and sent off before the field opens, so the barracks know them as
    /// away. The map is a clone, since some tests put other goods on it. The 100 diamonds are what
    /// later prices are measured against, such as 95 after buying steps or 40 after a rescue.
    /// </summary>
    public FieldTests()
    {
        Play.Furnish(41, Ids.barracksID);
        foreach (var id in new[] { 800, 804, 805 }) party.actorDataList.Add(play.Game.barracks!.AddNewHero(id)!.data);
        foreach (var hero in party.actorDataList) play.Game.barracks!.GoExplore(hero);
        party.curMap = Areas.Instance.Get(2).pepleMapData.Clone();
        play.Game.curdiamond = 100;
    }

    static ExploreFieldWin Field => ExploreFieldWin.Instance;
    static ExploreInfoShowPanel Question => ExploreInfoShowPanel.Instance;

    /// <summary>
    /// Opens the field for the party and, unless told otherwise, takes away whatever the maker has
    /// put on it, so that nothing but the events of the test can stop a step. The short run lets
    /// the field start before the first click.
    /// </summary>
    void SetOut(bool isEmpty = true)
    {
        ExplorePanel.Instance.SetOut(party);
        if (isEmpty)
            foreach (var cell in Field.ground.unitList) cell.Clean();
        play.Run(.1f);
    }

    /// <summary>
    /// Overwrites whatever the cell held. The defaults serve several kinds of events at once, and a
    /// test changes what matters to it on the returned cell, such as objId for a story or tribe for
    /// a caravan.
    /// </summary>
    ExploreFieldUnit Put(int x, int y, exploreEventType type, Dir dir = Dir.up, int robType = 1, bool canMove = false)
    {
        var cell = Field.ground.At(x, y)!;
        (cell.eventData, cell.dir, cell.isActive, cell.canMove) =
            (new ExploreEventData(type) { robType = robType, objId = 14, objNum = 1, contentA = "field_47" }, dir, true, canMove);
        return cell;
    }

    /// <summary>l, r, u and d for a step each.</summary>
    void Walk(string way)
    {
        foreach (var step in way)
        {
            // OnClick gets a direction relative to the party, not a cell: 'r' is 1,0 and 'd' is
            // 0,-1.
            Field.OnClick(step == 'r' ? 1 : step == 'l' ? -1 : 0, step == 'u' ? 1 : step == 'd' ? -1 : 0);
            // Long enough for the step and what it sets off; without it the next click would come
            // while the party is still on its way.
            play.Run(2);
        }
    }

    [Fact]
    public void Every_field_can_be_crossed_and_holds_what_its_kind_promises()
    {
        var walled = new FieldGround();
        // A zigzag of rocks, in row 5 for even columns and row 6 for odd ones. They touch only at
        // their corners, so the wall holds only if slanting steps don't count as a way.
        for (var x = 0; x < FieldGround.Columns; x++) walled.At(x, 5 + x % 2)!.eventData = new ExploreEventData(exploreEventType.rock);
        Assert.False(walled.CanBeCrossed(), "nobody climbs round a corner");
        for (var seed = 0; seed < 3000; seed++)
        {
            // 5 and 7 have no common factor, so each of the 35 pairs of kind and force turns up
            // about 85 times in 3000 seeds.
            var (kind, isForced) = (seed % 5, seed % 7 == 0);
            var ground = new FieldMaker(party, kind, isForced, new Chance(seed)).Make();
            Assert.True(ground.CanBeCrossed(), $"seed {seed}");
            // The entrance, the exit and the cells near the exit have to be free, or an event
            // could bar the way in or out.
            Assert.All(ground.unitList.Where(cell => cell.nearExit || cell.isEnter || cell.isExit), cell => Assert.Null(cell.eventData));
            int Count(exploreEventType type) => ground.unitList.Count(cell => cell.type == type);
            // A forced field has 6 to 8 gangs, another one 2 to 6. The ranges below depend on the
            // kind alone: ruins abound in kind 1, games are found in kind 3 only, and things to
            // gather in kinds 0 and 2.
            Assert.InRange(Count(exploreEventType.rob), isForced ? 6 : 2, isForced ? 8 : 6);
            Assert.InRange(Count(exploreEventType.box), 1, 3);
            Assert.InRange(Count(exploreEventType.expedition), kind == 1 ? 7 : 0, kind == 1 ? 12 : 4);
            var ruins = ground.unitList.Where(cell => cell.type == exploreEventType.expedition).Select(cell => cell.eventData!).ToList();
            var people = ruins.Where(ruin => ruin.IsAboutSomebody).Select(ruin => ruin.objId).ToList();
            // Distinct keeps the order, so the two lists are equal only if nobody is named twice.
            Assert.Equal(people.Distinct(), people); // nobody lies in two ruins
            Assert.All(ruins, ruin => Assert.Equal(play.Game.exploreEventData[ruin.ID].IsAboutSomebody, ruin.IsAboutSomebody)); // as its story says
            Assert.InRange(Count(exploreEventType.game), kind == 3 ? 5 : 0, kind == 3 ? 9 : 0);
            Assert.InRange(Count(exploreEventType.outputObj), kind switch { 0 => 8, 2 => 1, _ => 0 }, kind switch { 0 => 11, 2 => 3, _ => 0 });
        }
    }

    [Fact]
    public void The_same_seed_gives_the_same_field()
    {
        Assert.Equal(Field(5), Field(5));
        Assert.NotEqual(Field(5), Field(6));

        // Hides the property of the same name. It starts a game of its own for each call, so the
        // seed is all that two calls share, and it writes type, event, object and direction of
        // each cell into one string.
        static string Field(int seed)
        {
            using var play = Play.Ready(seed: seed);
            var record = new ExploreData { curMap = play.Game.mapDefData[1002] };
            return string.Join(' ', new FieldMaker(record, 0, false,
                play.Stage.Chance).Make().unitList.Select(cell => $"{(int)cell.type}.{cell.eventData?.ID}.{cell.eventData?.objId}.{cell.dir}"));
        }
    }

    /// <summary>The party steps from 3,3 to 4,3; the robbers at x,y look somewhere.</summary>
    [Theory]
    [InlineData("see the party and come", 6, 3, Dir.left, 5, 3)]
    [InlineData("look the other way and stroll off", 6, 3, Dir.right, null, null)]
    [InlineData("are too far away to see", 7, 5, Dir.left, null, null)]
    [InlineData("have only just been seen", 6, 3, Dir.left, 6, 3, false)]
    [InlineData("stand between rocks", 6, 3, Dir.left, 6, 3, true, true)]
    public void Robbers_move_when_the_party_does(string what, int x, int y, Dir dir, int? toX, int? toY, bool canMove = true, bool isWalledIn = false)
    {
        SetOut();
        Walk("uuurrr");
        // Put down only after the walk to 3,3, so the robbers have not yet reacted to any earlier
        // step.
        var gang = Put(x, y, exploreEventType.rob, dir, canMove: canMove).eventData;
        if (isWalledIn)
            foreach (var cell in Field.ground.Around(Field.ground.At(x, y)!)) cell.eventData = new ExploreEventData(exploreEventType.rock);
        Walk("r");
        // Robbers take their event data with them when they move, so the object itself tells where
        // they are now.
        var at = Field.ground.unitList.Single(cell => cell.eventData == gang);
        // Where a target is given they must be exactly there. Otherwise one step in any direction
        // will do except to x - 1, the cell on the party's side: from 6,3 they may go to 7,3, 6,2
        // or 6,4, but not to 5,3.
        if (toX != null) Assert.True((at.x, at.y) == (toX, toY), what);
        else Assert.True(at.DistanceTo(Field.ground.At(x, y)!) == 1 && (at.x, at.y) != (x - 1, y), what);
        Assert.False(Question.view.Active);
    }

    [Fact]
    public void Whoever_hides_is_lost_and_may_wait_until_they_have_gone()
    {
        SetOut();
        Put(1, 0, exploreEventType.hideArea);
        var gang = Put(3, 0, exploreEventType.rob, Dir.left, canMove: true);
        // The gang is already on the party's heels, so the test doesn't depend on whether it would
        // notice anybody.
        gang.findSomthing = true;
        Walk("ur"); // 1,1, and they come to 2,0 or 3,1
        Assert.Contains(Field.ground.unitList, cell => cell is { IsRobber: true, findSomthing: true });
        Walk("d");
        Assert.False(Field.curExploreUnit.isShow);
        // Entering the hiding place at 1,0 takes the party out of sight, and every gang gives up
        // the chase at once.
        Assert.DoesNotContain(Field.ground.unitList, cell => cell.findSomthing);
        var (steps, way) = (Field.stepNum, Field.curExploreUnit.dir);
        // Waiting costs a step like walking, but neither the cell nor the direction changes and
        // the party stays hidden.
        Field.OnStayOneStep();
        play.Run(2);
        Assert.Equal((steps - 1, exploreEventType.hideArea, false, way),
            (Field.stepNum, Field.here.type, Field.curExploreUnit.isShow, Field.curExploreUnit.dir));
    }

    [Theory]
    [InlineData(Dir.up, true)]
    [InlineData(Dir.right, true)]
    [InlineData(Dir.down, false)]
    public void Robbers_who_look_elsewhere_are_no_match(Dir dir, bool isSurprised)
    {
        SetOut();
        Walk("u");
        // The party comes from below, so robbers who look down face it. Those who look up or to
        // the right are surprised.
        Put(0, 2, exploreEventType.rob, dir, robType: 2);
        Walk("u");
        // A surprise is won without a question and leaves loot in the luggage at once; otherwise
        // the question opens and nothing is gained yet.
        Assert.Equal(isSurprised, party.hasedObjDic.Count > 0);
        Assert.Equal(!isSurprised, Question.view.Active);
        if (isSurprised) return;
        Assert.Equal(2, Field.curExploreUnit.Danger);
        // The party already stands on the robbers' cell, 0,2, and must not get to 0,3 before it
        // has answered.
        Walk("u");
        Assert.Equal((0, 2), (Field.here.x, Field.here.y)); // nobody walks away from a question
        // Answer 1 buys the party off: the price leaves its purse and the cell becomes empty.
        Question.OnFeedBack(1);
        play.Run(2);
        Assert.Equal((4000 - ExploreEventData.GetRobCostV(), exploreEventType.none), (party.carrieddMoney, Field.here.type));
    }

    /// <summary>
    /// Taps the robbery in the trade window and confirms the warning. The choice of fighters is
    /// open afterwards, and the caller decides whether to close it or to enter the fight.
    /// </summary>
    void Rob()
    {
        play.Stage.Tap(DealPanel.Instance.robBut);
        WarringPanel.Instance.warringWin.OnConfirm();
        play.Run(1);
    }

    [Fact]
    public void The_way_out_keeps_everything_and_turning_back_keeps_half()
    {
        SetOut();
        party.hasedObjDic[14] = 41;
        Put(0, 2, exploreEventType.box);
        Walk("u");
        // Without steps the box above can't be reached, and the offer to buy some comes before the
        // question about the box.
        Field.stepNum = 0;
        Walk("u");
        Assert.True(LackStepWin.Instance.IsOpen && !Question.view.Active);
        play.Stage.Tap(LackStepWin.Instance.addStepBut);
        play.Run(2);
        // the box is opened with the first of the steps that were bought
        Assert.Equal((95, 9, true), (play.Game.curdiamond, Field.stepNum, Question.view.Active));
        // Leaving the box brings ten steps: 9 become 19.
        Question.OnExit();
        play.Run(2);
        Assert.Equal(19, Field.stepNum);

        Field.stepNum = 0;
        Walk("u");
        play.Stage.Tap(LackStepWin.Instance.cancalAddStepBut);
        play.Run(2);
        // Turning back for want of steps keeps half, rounded down: 20 of 41. All three heroes are
        // home again.
        Assert.Equal((false, true, 20, 3), (Field.IsOut, play.Game.InHome, play.Game.GetObjStoredNum(14), play.Game.barracks!.heroList.Count));

        ExploreLineWin.Instance.OnExit();
        // The same party sets out once more with 41, so the store must grow from 20 to 61 if
        // nothing is lost this time.
        party.hasedObjDic[14] = 41;
        SetOut();
        (Field.here, Field.stepNum) = (Field.ground.At(7, 10)!, 0);
        // The step up from 7,10 leads out of the field and is possible even with no steps left.
        Walk("u");
        Assert.Equal((false, 20 + 41), (Field.IsOut, play.Game.GetObjStoredNum(14)));
        play.HasNoFaults();
    }

    [Fact]
    public void A_story_is_told_once_to_its_end_and_the_party_waits_meanwhile()
    {
        SetOut();
        var archive = RocketManager.Instance.resourceCenter!;
        // Taken from the stories not yet told, since the test has to see this one vanish from that
        // list.
        var story = archive.GetUnActivePlotList(false)[0];
        Put(0, 1, exploreEventType.plots).eventData!.objId = story.ID;
        Walk("u");
        Assert.True(DialogPanel.SomebodyTalks && !Field.CanWalk);
        // The number of lines depends on the story; after 20 taps the loop gives up, and the
        // assertion below fails instead of the test hanging.
        for (var taps = 0; DialogPanel.SomebodyTalks && taps < 20; taps++)
        {
            play.Stage.Tap(new Vector2(0, 300));
            play.Run(1.5f);
        }
        Assert.Equal((false, true, exploreEventType.none), (DialogPanel.SomebodyTalks, Field.CanWalk, Field.here.type));
        Assert.DoesNotContain(story, archive.GetUnActivePlotList(false));
        // The reward goes into the party's luggage, not into the stores at home.
        Assert.Equal(story.rewardNum, party.hasedObjDic[story.rewardId]);
        Assert.False(MainUIPanel.Instance.IsOpen);
        play.HasNoFaults();
    }

    [Theory, InlineData(500, 0, "plot_162_end"), InlineData(499, 499, "plot_162_b")]
    public void News_on_the_way_are_paid_from_the_partys_purse(int purse, int left, string lastWords)
    {
        SetOut();
        (party.carrieddMoney, play.Game.curCoinNum) = (purse, 9000);
        // Story 162 costs 500. The 9000 coins at home would be enough in both cases, so a payment
        // from the wrong purse would show.
        Put(0, 1, exploreEventType.plots).eventData!.objId = 162;
        Walk("u");
        var window = DialogPanel.Instance;
        play.Run(1);
        play.Stage.Tap(window.skipBut);
        play.Run(1);
        play.Stage.Tap(window.yesBut);
        Assert.Equal((left, 9000, lastWords), (party.carrieddMoney, play.Game.curCoinNum, window.chatList[window.curIndex].content));
    }

    [Theory]
    [InlineData(14, 1)] // rubber
    [InlineData(25, 5)] // uranium
    public void Dear_things_are_found_in_smaller_pieces(int material, int part)
    {
        SetOut();
        Put(0, 1, exploreEventType.outputObj).eventData!.objId = material;
        Walk("u");
        // Each hero gathers as much as his effRate allows, and the sum is divided by the part: the
        // whole of it for rubber, a fifth for uranium.
        Assert.Equal(party.actorDataList.Sum(hero => hero.effRate) / part, party.hasedObjDic[material]);
    }

    [Fact]
    public void A_game_of_cards_on_the_way_is_played_from_the_partys_purse()
    {
        SetOut();
        Put(0, 1, exploreEventType.game).eventData!.objId = 2;
        Walk("u");
        play.Stage.Tap(Question.agreeBut);
        play.Run(3);
        var cards = ExploreMiniGamePanel.Instance;
        // The field is hidden but not left while the cards are on the table, and the purse shown
        // there is the party's 4000.
        Assert.Equal((true, false, 4000), (cards.IsOpen, Field.view.IsShown, cards.Purse));
        Assert.True(cards.EnterTable());
        cards.OnLeave();
        play.Run(3);
        // After the game the party is back on its cell, not at home, and the event is used up.
        Assert.Equal((false, true, true, exploreEventType.none), (cards.IsOpen, Field.view.IsShown, Field.CanWalk, Field.here.type));
        Assert.False(play.Game.InHome || MainUIPanel.Instance.IsOpen);
        Assert.InRange(party.carrieddMoney, 0, 4000);
        play.HasNoFaults();
    }

    [Fact]
    public void Whoever_turns_back_in_time_keeps_half()
    {
        SetOut();
        party.hasedObjDic[14] = 9;
        Walk("ur");
        play.Stage.Tap(Field.line.backBut);
        WarringPanel.Instance.warringWin.OnConfirm();
        play.Run(1);
        // Half of 9, rounded down, is 4.
        Assert.Equal((false, 4), (Field.IsOut, play.Game.GetObjStoredNum(14)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_is_down_is_fetched_or_never_seen_again(bool isSaved)
    {
        SetOut();
        party.hasedObjDic[14] = 10;
        // Enough damage to bring the whole party down; the run gives the window about it time to
        // open.
        Field.curExploreUnit.ChengeHP(-5);
        play.Run(6);
        Assert.True(ExploreFieldWin_AllHeroDie.Instance.IsOpen);
        if (isSaved)
        {
            // The rescue costs 60 of the 100 diamonds and brings back the three heroes with all 10
            // pieces, not just half of them.
            play.Stage.Tap(ExploreFieldWin_AllHeroDie.Instance.saveBut);
            WarringPanel.Instance.warringWin.OnConfirm();
            play.Run(1);
        }
        else
        {
            play.Stage.Tap(ExploreFieldWin_AllHeroDie.Instance.saveBut);
            // The countdown must stand still while the question is open. Only after it is closed
            // do the next 8 end the expedition, and then heroes and luggage are gone and no
            // diamond is spent.
            play.Run(200); // nobody dies while the question is read
            Assert.True(Field.IsOut);
            WarringPanel.Instance.warringWin.OnClose();
            play.Run(8);
        }
        Assert.Equal((isSaved ? 40 : 100, isSaved ? 3 : 0, isSaved ? 10 : 0, true),
            (play.Game.curdiamond, play.Game.barracks!.heroDataList.Count, play.Game.GetObjStoredNum(14), play.Game.InHome));
        Assert.False(Field.IsOut);
    }

    [Fact]
    public void Whoever_means_to_rob_a_caravan_may_think_again_and_pays_double_if_it_goes_wrong()
    {
        play.Game.researchCenter!.data.level = 12;
        foreach (var science in play.Game.researchCenter.data.scienceDataList) science.isActive = true; // the tribes are known
        SetOut();
        Put(0, 1, exploreEventType.deal).eventData!.tribe = 1;
        party.curMap.goodsDic = new() { [13] = 10, [3] = 10, [4] = 10 };
        var goodwill = TribeSystem.Instance.tribeList[1].data.friendliness;
        Walk("u");
        play.Stage.Tap(Question.agreeBut);
        play.Run(1);
        Assert.Equal("photo/tribe." + party.curMap.trideId, DealPanel.Instance.window.photo.sprite); // of these people, also the first time
        Rob();
        // Closing the choice of fighters leads back to the trade, and the caravan has to be
        // remembered as the unit met, or the second attempt would have no opponent.
        play.Stage.Tap(SlotSetWin.Instance.closeBut!);
        play.Run(1);
        Assert.True(DealPanel.Instance.IsOpen && Field.curMetUnit != null);

        Rob();
        play.Stage.Tap(SlotSetWin.Instance.enterBut);
        play.Run(3);
        Assert.False(Field.view.IsShown);
        // Read before the fight is given up, so that the gain can be worked out from the first
        // wave alone.
        var (leader, met) = (party.actorDataList[0],
            BattleFieldManager.Instance.data!.gridList[0].monList.Sum(kind => play.Game.monsterDefData[kind].baseHp));
        var learnt = leader.exp;
        BattleFieldManager.Instance.OnBack();
        play.Run(1);
        // The base health of the first wave, divided by 20 and then by 4, with whole numbers each
        // time.
        Assert.Equal(learnt + met / 20 / 4, leader.exp); // nothing of those who were still to come
        BattlePanel.Instance.battleCleaningWin.OnBack();
        play.Run(1);
        var paid = 4000 - party.carrieddMoney;
        Assert.Equal((true, 10, 10, false),
            (DealCleaningAfRob.Instance.IsOpen, party.hasedObjDic[13], party.hasedObjDic[3], party.hasedObjDic.ContainsKey(4)));
        // Ten pieces each of 13 and 3 at twice their price make the factor 20. Nothing of 4 is
        // handed over or paid for.
        Assert.Equal(20 * (MarketSystem.GetObjCurPrice(13) + MarketSystem.GetObjCurPrice(3)), paid);
        Assert.Equal(goodwill, TribeSystem.Instance.tribeList[1].data.friendliness);
        play.Run(12); // nobody has to close it
        Assert.Equal((exploreEventType.none, true, 4), (Field.here.type, Field.CanWalk, Field.curExploreUnit.totalHP));

        Field.curExploreUnit.curEventData = new ExploreEventData(exploreEventType.deal) { tribe = 1 };
        // Settles a won robbery without playing it: only victory costs goodwill, exactly
        // DealPanel.Grudge, whereas the lost one above left it as it was.
        FieldOutcome.Settle(new BattleMapData(), new MapCleaningData(), Field.curExploreUnit, [], waves: 1, won: true);
        Assert.Equal(goodwill - DealPanel.Grudge, TribeSystem.Instance.tribeList[1].data.friendliness);
        play.HasNoFaults();
    }

    [Theory]
    [InlineData("walks", "")]
    [InlineData("is asked something", "")]
    [InlineData("trades", "agree")]
    [InlineData("is about to fight", "agree rob")]
    [InlineData("fights", "agree rob enter")]
    [InlineData("has lost", "agree rob enter run")]
    [InlineData("can't walk any farther", "")]
    public void Whoever_ends_the_game_while_the_party_finds_everything_at_home(string when, string taps)
    {
        // Each case goes one tap farther along the same way, from a mere step to the lost fight,
        // and the game is then saved and ended at that point.
        play.Game.researchCenter!.data.level = 12;
        SetOut();
        (party.hasedObjDic[26], party.curMap.goodsDic) = (7, new() { [13] = 10 });
        if (taps != "" || when == "is asked something") Put(0, 1, exploreEventType.deal);
        // With no steps left, the walk ends at the offer to buy some, so the game is saved while
        // that window is open.
        if (when == "can't walk any farther") Field.stepNum = 0;
        Walk("u");
        foreach (var tap in taps.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (tap == "run") BattleFieldManager.Instance.OnBack();
            else if (tap == "rob") Rob();
            else play.Stage.Tap(tap == "agree" ? Question.agreeBut : SlotSetWin.Instance.enterBut);
            play.Run(1);
        }
        // Counted before saving, home and party together. In the last stage of the robbery the
        // party has already paid and may carry 13, so both are read from the record instead of
        // being fixed numbers.
        var coins = play.Game.purse.AllCoins + party.carrieddMoney;
        var bones = party.hasedObjDic.GetValueOrDefault(13);
        ArchiveInfo.Instance.SaveSoon();
        play.Run(.2f);

        // A second game starts from the store that Killed hands over, without the party having
        // been brought home in the first one.
        using var later = Play.InBunker(Killed());
        // The interrupted party loses nothing: all 7 pieces of 26 arrive, not half as after
        // turning back.
        Assert.Equal((coins, 7, bones), (later.Game.purse.AllCoins, later.Game.GetObjStoredNum(26), later.Game.GetObjStoredNum(13)));
        Assert.Equal((3, true, false), (later.Game.barracks!.heroList.Count, later.Game.InHome, Field.IsOut));
        Assert.All(later.Game.barracks.heroDataList, hero => Assert.True(!hero.inExplore && hero.curHp > 0));
        later.HasNoFaults();
    }

    [Theory]
    [InlineData(1080, 1920)]
    [InlineData(1920, 1080)]
    [InlineData(1280, 960)]
    public void A_tap_on_a_cell_leads_one_step_towards_it(int width, int height)
    {
        // The shape of the window is set before the field opens; tall, wide and nearly square ones
        // must all lead a tap to the right cell.
        play.Stage.Screen.Window = new Vector2(width, height);
        SetOut();
        Walk("rru");
        // Each tap starts where the last one ended, first from 2,1. The step goes along the longer
        // distance: 5,2 is three to the right and one up, hence 3,1; from there 4,9 is mostly up,
        // hence 3,2.
        foreach (var (x, y, toX, toY) in new[] { (5, 2, 3, 1), (4, 9, 3, 2), (0, 3, 2, 2), (2, 0, 2, 1) })
        {
            var eye = play.Stage.Shown.MainEye!;
            // The cell's place on the land is turned into a point on the screen through the main
            // camera, so the tap takes the way back from the screen to the cell.
            var seen = play.Stage.Screen.ToUi(play.Find<FieldLand>().Object.ToWorld(FieldLand.PlaceOf(x, y)), eye);
            play.Stage.Tap(new Vector2(seen.X, seen.Y));
            play.Run(1.5f);
            Assert.Equal((toX, toY), (Field.here.x, Field.here.y));
        }
    }
}
