/*
 * Plays the game in simulated time and checks the rocket shaft: crews break boulders, charges
 * clear several at once, components are fitted, and the work survives a saved game. A test gets a
 * running game from WithCrew, WithDesk or Play.InBunker, gives its orders through a manager or a
 * window, lets seconds pass with Run or RunUntil and compares boulders, crews, coins and stores.
 * Ember and Boulders read a static instance, so a Play has to be started before they are used.
 * Tests about leaving the game start two plays on one Store, the second of which loads what the
 * first has saved.
 */
namespace Lamplight.Game.Tests.Rocket;

public class ShaftTests
{
    /// <summary>
    /// Indices into Breaking.Ways, handed on as the way to CallWorkerToDesotyStone. The remaining
    /// way, 0, is written as a bare number below.
    /// </summary>
    const int Grenades = 1, Bombs = 2;
    const int Desk = 20101; // the control desk, a component of the Ember

    /// <summary>
    /// Read anew at each use, so after a second Play.InBunker these reach the current instance. A
    /// boulder kept in a local variable doesn't follow and has to be fetched again from stoneList
    /// by its index.
    /// </summary>
    static RocketManager Ember => RocketManager.Instance;
    static StoneInRockCaveManager Boulders => Ember.stoneManager;

    /// <summary>
    /// Pass a store when a second play is to load what this one saves. A minute goes by after the
    /// hiring, and the times in the tests count from its end.
    /// </summary>
    static Play WithCrew(Store? store = null)
    {
        var play = Play.InBunker(store);
        play.HireFirstCrew();
        play.Run(60);
        return play;
    }

    /// <summary>A component of the Ember has been found, and a crew can be paid to fit it.</summary>
    static Play WithDesk(Store? store = null)
    {
        var play = WithCrew(store);
        // Ten times the 5000 that fitting a component costs, so an order can't fail here for want
        // of coins.
        play.Game.AddOrSubCoin(50_000);
        play.Game.AddObjToWareHouse(Desk, 1, true);
        return play;
    }

    [Fact]
    public void A_crew_breaks_its_boulder_and_comes_home_with_the_gravel()
    {
        using var play = WithCrew();
        // Boulder 148 can be worked on while the exit is still shut, which is why several tests
        // send their crew there without calling DoBombDoor first.
        var boulder = Boulders.stoneList[148];
        Assert.True(Ember.CallWorkerToDesotyStone(boulder, 0));
        // Kept in a local, so that the crew can still be asked about once the boulder and its job
        // are done with.
        var crew = boulder.job!.crew;
        Assert.False(Ember.CallWorkerToDesotyStone(Boulders.stoneList[150], 0)); // nobody is left to go

        play.Run(400);
        // Two looks bound the duration from both sides: after 400 seconds all are still breaking,
        // after 700 the boulder is gone and the crew is free.
        Assert.Equal((true, true), (boulder.IsThere, crew.GetTeamClint().TrueForAll(member => member.actionState == ActionState.doDestroyStone)));
        Assert.Equal(3, crew.GetTeamClint().Count(HasLamp));
        play.Run(300);
        Assert.Equal((false, false), (boulder.IsThere, crew.InWork));
        // The shaft starts with 153 boulders, so a boulder broken in way 0 leaves 152 and its
        // neighbours stay.
        Assert.Equal(152, Boulders.Left.Count());
        Assert.DoesNotContain(crew.GetTeamClint(), member => Ember.IsInShaft(member) || HasLamp(member));
        Assert.Null(Ember.rockSlider.masterCrew);
        play.HasNoFaults();

        static bool HasLamp(Client member) => member.Object.Find("HeadLamp") != null;
    }

    [Theory]
    [InlineData(Grenades, 5)]
    [InlineData(Bombs, 8)]
    public void A_charge_takes_its_neighbours_along(int way, float reach)
    {
        using var play = WithCrew();
        var boulder = Boulders.stoneList[148];
        // ToList takes the neighbours down before the blast, so the checks below don't depend on
        // what Around finds once boulders are missing.
        var near = Boulders.Around(boulder, reach).ToList();
        Ember.CallWorkerToDesotyStone(boulder, way);
        play.Run(180);
        Assert.DoesNotContain(near.Append(boulder), stone => stone.IsThere);
        // 153 less the boulder itself less its neighbours: with 4 neighbours in reach 148 must be
        // left. Around therefore must not count the boulder it is asked about.
        Assert.Equal(152 - near.Count, Boulders.Left.Count());
    }

    [Fact]
    public void Whoever_blasts_beside_another_crew_was_warned_and_loses_somebody()
    {
        using var play = WithCrew();
        Balance.ShaftWeeksTests.Hire(play);
        play.Run(20);
        Ember.DoBombDoor();
        play.Run(5);
        var boulder = Boulders.stoneList[148];
        var (near, far) = (Boulders.Around(boulder, 5).First(), Boulders.stoneList[0]);
        // Nobody works nearby yet, so even grenades are harmless here. The same question is put
        // again after the order, and the crew at the boulder is what turns the answer.
        Assert.False(Boulders.IsDangerous(near, Breaking.Ways[Grenades]));
        Ember.CallWorkerToDesotyStone(boulder, 0);
        var people = boulder.job!.crew.GetTeamClint();
        // Danger needs both a charge and people within its reach: grenades beside the crew are
        // dangerous, way 0 at the same spot isn't, and bombs at the distant boulder aren't either.
        Assert.Equal((true, false, false), (Boulders.IsDangerous(near, Breaking.Ways[Grenades]), Boulders.IsDangerous(near, Breaking.Ways[0]),
            Boulders.IsDangerous(far, Breaking.Ways[Bombs])));
        play.Run(60);
        Ember.CallWorkerToDesotyStone(near, Grenades);
        // The second crew's grenades are what takes the first crew's boulder away. It was chosen
        // with the reach of 5 that grenades have, so the two lie within one blast.
        play.RunUntil(() => !boulder.IsThere, most: 200);
        play.Run(2);
        // Single wants exactly one match: a blast that killed nobody would fail here, and so would
        // one that killed the whole crew.
        Assert.Single(people, member => !member.Lives());
        Assert.Contains($"waringLine {play.Stage.Texts["采石队有人员伤亡"]}", play.Said);
        play.Run(90);
        // Exists is asked first, because the person who died may be gone from the game by now.
        Assert.DoesNotContain(people, member => member.Exists() && Ember.IsInShaft(member));
        Assert.Null(Ember.rockSlider.masterCrew);
        play.HasNoFaults();
    }

    [Fact]
    public void The_exit_is_blasted_once_and_then_every_boulder_offers_three_ways()
    {
        using var play = WithCrew();
        var (boulder, window) = (Boulders.stoneList[143], CallStoneWorkerWin.Instance);
        CamContrallor.Instance.SliderToPos(boulder.Position, false);
        // The camera has to arrive and a frame has to pass before the boulder can be tapped on the
        // screen.
        play.Run(.1f);
        play.Stage.Tap(boulder.Object);
        play.Run(.3f);
        // Without grenades the button for the exit is shown but can't be used.
        Assert.Equal((true, false), (window.openDoorBut.Object.IsShown, window.openDoorBut.CanBeUsed));

        play.Game.AddObjToWareHouse(Ids.grenadeID, 25, true);
        play.Stage.Tap(window.openDoorBut);
        play.Run(.1f);
        // 25 grenades came in and 5 are left right after the tap. The shaft already counts as
        // active, though its boulders have yet to burst.
        Assert.Equal((true, 5), (Ember.IsActive(), play.Game.GetObjStoredNum(Ids.grenadeID)));
        var next = Boulders.Next!; // whoever is in a hurry isn't led to a boulder that bursts at once
        play.Run(8);
        Assert.True(next.IsThere);
        // The blast at the exit takes three boulders, 153 - 3 = 150, and the one that Next named
        // during the blast must not be among them.
        Assert.Equal(150, Boulders.Left.Count());

        CamContrallor.Instance.SliderToPos(boulder.Position, false);
        play.Run(.1f);
        play.Stage.Tap(boulder.Object);
        play.Run(.3f);
        Assert.Equal((true, 3), (window.ways.Object.IsShown, window.ways.Object.All<BreakingUnit>(alsoHidden: false).Count()));
    }

    [Theory]
    [InlineData(0, 5)] // on the way
    [InlineData(0, 20)] // in the lift
    [InlineData(0, 300)] // at work
    [InlineData(Bombs, 20)]
    [InlineData(Grenades, 60)]
    public void Whoever_leaves_the_game_finds_the_work_going_on(int way, float leftAfter)
    {
        var store = new Store();
        int coins;
        using (var play = WithCrew(store))
        {
            // Boulder and job belong to this play. The second one looks boulder 148 up again, and
            // finding a job on it shows that the order was saved.
            Ember.CallWorkerToDesotyStone(Boulders.stoneList[148], way);
            play.Run(leftAfter);
            coins = play.Game.curCoinNum;
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using (var play = Play.InBunker(store))
        {
            play.Archive.SaveCurArchive(ArchiveInfo.Running); // before anybody is back at work
            play.Run(10);
            var boulder = Boulders.stoneList[148];
            // Ten seconds after loading they are at the boulder again, wherever they were when the
            // game was left, and still with the way they were sent in. A crew that was saved on
            // its way therefore doesn't walk the whole way again.
            Assert.Equal((way, ActorState()), (boulder.job!.way, ActionState.doDestroyStone));
            // Whoever left after 300 seconds had part of the work behind them, so 330 more must
            // do, while the others get 700. If progress were lost in saving, the first case would
            // run out of time.
            play.Run(leftAfter == 300 ? 330 : 700); // what was done by then is done
            Assert.Equal((false, false), (boulder.IsThere, ProjectTeamManager.Instance.Crews.Exists(crew => crew.InWork)));
            Assert.InRange(play.Game.curCoinNum, 0, coins + 4000); // nothing is paid back for work that is done
            play.HasNoFaults();

            // A local function, so the job is read when the assertion asks and not when the
            // boulder is fetched.
            ActionState ActorState() => boulder.job!.crew.GetTeamClint()[0].actionState;
        }
    }

    [Theory]
    [InlineData("dismissed")]
    [InlineData("called home")]
    [InlineData("dead")]
    public void Work_that_nobody_finishes_is_paid_back(string why)
    {
        using var play = WithCrew();
        play.Game.AddObjToWareHouse(Ids.bombID, 10, true);
        play.Game.AddOrSubCoin(50_000);
        // Counted after the 10 were added, so this is the stock that has to be reached again at
        // the end.
        var (boulder, bombs) = (Boulders.stoneList[148], play.Game.GetObjStoredNum(Ids.bombID));
        // The window has to be told its boulder first, because OnCallWorker gets nothing but the
        // way.
        CallStoneWorkerWin.Instance.FlashData(boulder);
        CallStoneWorkerWin.Instance.OnCallWorker(Breaking.Ways[Bombs]);
        // The bombs are taken with the order and not at the blast. That is why work that breaks
        // off has something to give back.
        Assert.Equal(bombs - 10, play.Game.GetObjStoredNum(Ids.bombID));
        play.Run(22);
        // Noted while there is a job: the boulder's job is null once the work has been given up.
        var (crew, people) = (boulder.job!.crew, boulder.job.crew.GetTeamClint());
        // Being called home concerns the crew as a whole, while death and dismissal strike its
        // people one by one. The last else belongs to the inner if and stands for "dismissed".
        if (why == "called home") ProjectTeamManager.Instance.GoBackHouse(crew);
        else foreach (var person in people) if (why == "dead") person.TransState(ActionState.death, true); else
            AdminstorManager.Instance.OnSubActor(person);
        play.Run(5);
        // The boulder stands, free for another order, and the stock is back at its old number.
        // With 10 bombs paid, a partial refund would show here.
        Assert.Equal((true, null, bombs), (boulder.IsThere, boulder.job, play.Game.GetObjStoredNum(Ids.bombID)));
        Assert.Null(Ember.rockSlider.masterCrew);
        Assert.DoesNotContain(people, Ember.IsInShaft);
        play.HasNoFaults();
    }

    [Fact]
    public void Whoever_is_called_away_from_a_part_in_the_middle_of_a_blow_goes_home()
    {
        using var play = WithDesk();
        // Ordered straight from the manager, which accepts it with all boulders in place. The
        // button of the window doesn't, as the next test shows.
        Assert.True(Ember.CallWorkerToRepairRocket(Desk));
        var crew = ProjectTeamManager.Instance.Crews.Single(crew => crew.InWork);
        play.RunUntil(() => crew.GetTeamClint().TrueForAll(member => member.actionState == ActionState.doRepair), most: 200);
        ProjectTeamManager.Instance.GoBackHouse(crew);
        play.Run(5);
        // Five seconds are too few to finish a blow and walk out at leisure, so being called away
        // has to cut the work short. Another 35 later they must all be idle.
        Assert.DoesNotContain(crew.GetTeamClint(), Ember.IsInShaft);
        play.Run(35);
        Assert.All(crew.GetTeamClint(), member => Assert.Equal(ActionState.idle, member.actionState));
        play.HasNoFaults();
    }

    [Fact]
    public void A_found_component_is_fitted_once_and_paid_once_also_over_a_break()
    {
        var store = new Store();
        using (var play = WithDesk(store))
        {
            var window = ShowGetBuildingPartWin.Instance;
            play.Game.GetObjByExploreOrEvent(Desk, 1);
            play.Run(2);
            play.Stage.Tap(play.Stage.Objects.Every<InfoTipUnit>().Single(notice => notice.opens != null).Get<Widget>()!);
            play.Run(.3f);
            Assert.Equal((true, Desk), (window.IsOpen, window.partId));
            Assert.False(window.callToRepairBut.CanBeUsed); // it still lies under boulders
            // Hiding the boulders stands for clearing the way and is enough for the window to
            // enable its button.
            foreach (var boulder in Boulders.stoneList) boulder.Object.Active = false;
            play.Run(.3f);
            var coins = play.Game.curCoinNum;
            play.Stage.Tap(window.callToRepairBut);
            play.Run(.3f);
            // The fee is 5000. Up to 100 coins may have come in from customers in the same moment.
            Assert.InRange(coins - play.Game.curCoinNum, 4900, 5000); // somebody may buy something meanwhile
            // The window is filled anew, because the button has to be judged again now that a crew
            // has been sent.
            window.FlashData(Desk);
            Assert.False(window.callToRepairBut.CanBeUsed); // somebody is on the way
            play.Run(30);
            // Saved with the fee paid and the component not yet fitted, so the second play has to
            // finish the job without charging or fitting again.
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using (var play = Play.InBunker(store))
        {
            // Component 20101 belongs to room 201, just as 20601 and 20602 belong to room 206
            // further down.
            var room = Ember.GetRockpartByID(201)!;
            play.Run(60);
            // One component fitted, one desk in store, nobody building. Taking a desk from the
            // store twice would change the middle number.
            Assert.Equal((1, 1, false), (room.FinishComponetNum(), play.Game.GetObjStoredNum(Desk), room.inBuilding));
            play.Run(90);
            Assert.DoesNotContain(ProjectTeamManager.Instance.Crews, crew => crew.InWork);
            play.HasNoFaults();
        }
    }

    [Fact]
    public void A_component_that_is_sold_before_the_crew_gets_to_it_is_not_fitted_and_nothing_is_charged()
    {
        using var play = WithDesk();
        foreach (var boulder in Boulders.stoneList) boulder.Object.Active = false;
        ShowGetBuildingPartWin.Instance.FlashData(Desk);
        ShowGetBuildingPartWin.Instance.OnCallRepair();
        play.Run(5);
        // Read after the order, so the fee is already gone from these coins. What comes back later
        // can then be seen as a gain.
        var (coins, room) = (play.Game.curCoinNum, Ember.GetRockpartByID(201)!);
        play.Game.SubObjFormWareHouse(Desk, 1);
        play.RunUntil(() => !room.inBuilding, most: 200);
        Assert.Equal((0, false), (room.FinishComponetNum(), room.inBuilding));
        // The gain must be at least 5000, which is the fee coming back in full. The remaining 4000
        // leave room for ordinary sales.
        Assert.InRange(play.Game.curCoinNum - coins, 5000, 9000); // customers buy something, too
    }

    [Theory]
    [InlineData(true, 5)]
    [InlineData(false, 0)] // lies about until it is swept away with the gravel
    public void What_a_watched_crew_picks_up_comes_into_the_warehouse(bool isWatched, int copper)
    {
        using var play = WithCrew();
        Ember.CallWorkerToDesotyStone(Boulders.stoneList[148], Grenades);
        var crew = Boulders.stoneList[148].job!.crew.GetTeamClint();
        play.RunUntil(() => crew.TrueForAll(member => member.actionState == ActionState.doGetLittleStone), most: 200);
        // The camera decides the outcome: it stands on the first of the crew or at the origin,
        // away from them.
        CamContrallor.Instance.SliderToPos(isWatched ? crew[0].Position : default, false);
        play.Run(2);
        // The crew may have brought some copper in already, so the difference is what counts.
        var before = play.Game.GetObjStoredNum(Ids.mineB);
        var piece = HomeFieldManager.Instance.GetMatObj(Ids.mineB, crew[0].Position)!;
        (piece.isDropedItem, piece.mulNum) = (true, 5);
        play.Run(1);
        Assert.Equal(copper, play.Game.GetObjStoredNum(Ids.mineB) - before);
    }

    [Fact]
    public void What_loses_its_hold_rolls_down_and_lies_there_after_a_break()
    {
        var store = new Store();
        List<Vector3> places;
        using (var play = Play.InBunker(store))
        {
            // Eleven boulders are taken out, which leaves 142 of 153 and robs those above them of
            // their support.
            foreach (var index in new[] { 36, 37, 38, 39, 45, 46, 47, 48, 54, 55, 56 }) Boulders.OnDesotryStone(Boulders.stoneList[index]);
            // Place is where a boulder belongs, Position where it is at the moment. Place changes
            // at once when a boulder loses its hold, and Position follows while it rolls.
            var before = Boulders.Left.ToDictionary(stone => stone, stone => stone.Place);
            play.Run(.1f);
            // Gone boulders are listed as well, so that the index still matches stoneList when the
            // two are zipped after loading.
            places = [.. Boulders.stoneList.Select(stone => stone.Place)];
            Assert.InRange(before.Count(known => known.Key.Place.Y < known.Value.Y - 1), 5, 40);
            Assert.Contains(Boulders.Left, stone => stone.Position != stone.Place); // still on its way when the game is saved
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
            play.Run(20);
            Assert.DoesNotContain(Boulders.Left, stone => Vector3.Distance(stone.Position, stone.Place) > .01f);
        }
        using (Play.InBunker(store))
        {
            Assert.Equal(142, Boulders.Left.Count());
            // The game was saved in mid-fall, yet after loading the boulders lie at their final
            // places without any time having passed.
            Assert.All(Boulders.stoneList.Zip(places), pair => Assert.True(Vector3.Distance(pair.First.Position, pair.Second) < .01f));
        }
    }

    [Fact]
    public void The_shaft_shows_a_little_more_each_week_until_it_is_open()
    {
        using var play = Play.InBunker();
        // Gives the total missing since the beginning, not what went in this step. The day is set
        // by hand, and 450 seconds are left for boulders to come down.
        int Gone(float day)
        {
            TimeSystem.Instance.curDay = day;
            play.Run(450);
            return 153 - Boulders.Left.Count();
        }
        Assert.Equal([0, 1, 2], [Gone(3), Gone(8), Gone(15)]);
        Ember.DoBombDoor();
        play.Run(5);
        // 2 had gone by themselves and the exit took 3, which makes 5. Day 30 would have brought
        // more down if the crumbling went on in an open shaft.
        Assert.Equal(5, Gone(30));
    }

    [Fact]
    public void Each_kept_game_has_a_shaft_of_its_own()
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            // One slot is written before the exit is blasted and one after, so the two must differ
            // in both the flag and the boulders.
            play.Archive.SaveCurArchive(1000);
            Ember.DoBombDoor();
            play.Archive.SaveCurArchive(2000);
        }
        // The order matters: loading a slot also makes it the running game, so Running is closed
        // after 1000 and open after 2000.
        foreach (var (slot, isOpen) in new[] { (1000, false), (ArchiveInfo.Running, false), (2000, true), (ArchiveInfo.Running, true) })
            using (Play.InBunker(store, slot)) Assert.Equal((isOpen, isOpen ? 150 : 153), (Ember.IsActive(), Boulders.Left.Count()));

        var old = new Store();
        old.Set("rockIsActive", 1); // as it was written when all games shared one shaft
        using (Play.InBunker(old)) Assert.True(Ember.IsActive());
    }

    [Fact]
    public void Whoever_follows_the_finger_opens_the_shaft_and_sends_a_crew()
    {
        using var play = WithCrew();
        play.Game.AddObjToWareHouse(Ids.grenadeID, 30, true);
        play.Game.AddOrSubCoin(10_000);
        GameBeginFlow.Instance.Object.Active = true;
        // The test taps nothing itself. With plays set, ShowWay has to do what the finger points
        // at, from the exit's button to the order for a crew.
        Newcomer.Instance.plays = true;
        var mission = new MissionData { type = misType.gatherStoneNum, defNum = 5 };
        // Asked once a second for at most 90 seconds and stopped as soon as a boulder has a job.
        // If time runs out, the assertions below fail.
        for (var second = 0; second < 90 && !Boulders.Left.Any(boulder => boulder.job.Exists()); second++)
        {
            GameBeginFlow.Instance.ShowWay(mission);
            play.Run(1);
        }
        Assert.True(Ember.IsActive());
        Assert.Contains(Boulders.Left, boulder => boulder.job.Exists());
        play.HasNoFaults();
    }

    [Fact]
    public void The_next_crew_may_begin_while_the_last_one_waits_for_the_lift()
    {
        using var play = WithCrew();
        Balance.ShaftWeeksTests.Hire(play);
        play.Run(20);
        foreach (var boulder in Boulders.stoneList) boulder.Object.Active = false;
        foreach (var component in new[] { 20601, 20602 }) play.Game.AddObjToWareHouse(component, 1, true);
        var engine = Ember.GetRockpartByID(206)!;
        Ember.CallWorkerToRepairRocket(20601);
        // The moment the first component is fitted its crew is still down there, and the order for
        // the second one must be accepted all the same.
        play.RunUntil(() => engine.FinishComponetNum() > 0, most: 200);
        Assert.True(Ember.CallWorkerToRepairRocket(20602));
        play.Run(150);
        Assert.Equal((2, false), (engine.FinishComponetNum(), engine.inBuilding));
    }
}
