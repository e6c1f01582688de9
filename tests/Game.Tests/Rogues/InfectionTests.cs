/*
 * Lets an infection run its course in a simulated bunker and checks who is cured, who turns and
 * who gets bitten. Tests start an illness with Infection.Begin or the two chance-based entry
 * points, pass time with play.Run, and then read action states and the objects on the stage. An
 * ill person shows inVariation first, when a tap with medicine in store heals, and doVariation
 * later, when eight taps put an end to them. The play, the kitchen and the customer ted are built
 * anew for each test case, and the play has to exist first because the other two are made through
 * its singletons.
 */
namespace Lamplight.Game.Tests.Rogues;

/// <summary>Somebody was bitten: medicine in time, a strong hand later, or an empty queue.</summary>
public sealed class InfectionTests : IDisposable
{
    readonly Play play = Play.InBunker();
    readonly Building kitchen;
    readonly Client ted;

    public InfectionTests()
    {
        kitchen = Play.Furnish(42, Ids.foodFactoryID);
        ted = Customer();
    }

    public void Dispose() => play.Dispose();

    /// <summary>
    /// Sets building and position before the state, so that the person rests in the kitchen from
    /// the start instead of having to walk there.
    /// </summary>
    Client Customer()
    {
        var person = Visitors.Instance.CreatClient(200, null)!;
        (person.curBuilding, person.Position) = (kitchen, kitchen.GetRandomPos());
        person.TransState(ActionState.rest);
        return person;
    }

    /// <summary>
    /// Every bite hits a different customer. On day 10 a hundred of them leave no illness, on day
    /// 40 they leave exactly one, counted over the whole stage.
    /// </summary>
    [Theory]
    [InlineData(10, 0)]
    [InlineData(40, 1)]
    public void Nobody_falls_ill_in_the_first_two_weeks_and_later_one_at_a_time(int day, int ill)
    {
        TimeSystem.Instance.curDay = day + .1f;
        for (var bite = 0; bite < 100; bite++) Infection.AfterBite(bite == 0 ? ted : Customer());
        Assert.Equal(ill, play.Stage.Objects.Every<Infection>().Count());
    }

    [Theory]
    [InlineData(10, 0)]
    [InlineData(40, 1)]
    public void Later_a_customer_may_have_been_bitten_on_the_way_here(int day, int ill)
    {
        TimeSystem.Instance.curDay = day + .1f;
        for (var roll = 0; roll < 100; roll++) Infection.PerhapsComesIn(day);
        // Created after the rolls, so the illness has to pass to somebody who arrives later. The
        // final count looks at this customer alone; an infected ted would not satisfy it.
        var late = Customer();
        for (var second = 0; second < 600 && !play.Stage.Objects.Every<Infection>().Any(); second++)
        {
            // Position and order are renewed before each second, so the customer never gets
            // indoors while the loop waits. On day 10 it runs through all 600 seconds.
            late.Position = late.Position with { Y = ActorBase.Surface }; // still on the road
            late.TransState(ActionState.goToBuilding, true);
            play.Run(1, .1f);
        }
        Assert.Equal(ill, play.Stage.Objects.Every<Infection>().Count(illness => illness.Object == late.Object));
    }

    [Fact]
    public void Medicine_in_time_heals()
    {
        play.Game.AddObjToWareHouse(Ids.drugId, 3, true);
        Infection.Begin(ted, after: 5);
        play.Run(50);
        Assert.Equal(ActionState.inVariation, ted.actionState);
        // One tap uses up the three that were stored. The cure costs 3, as the test with the cook
        // also shows: 9 - 3 = 6.
        ted.BeClickedByPlayer();
        Assert.Equal((0, ActionState.rest), (play.Game.GetObjStoredNum(Ids.drugId), ted.actionState));
        play.Run(1);
        Assert.DoesNotContain(InfoTipManager.Instance.infoList, notice => notice.actor == ted); // nobody asks for medicine any more
        // Long enough for an untreated person to turn, so an empty stage proves that the cure
        // lasts.
        play.Run(60);
        Assert.Empty(play.Stage.Objects.Every<Variation>());
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Who_is_left_alone_turns_bites_and_is_gone_in_the_end(bool isTapped)
    {
        var customers = Enumerable.Range(0, 4).Select(_ => Customer()).ToList();
        // Puts ted into waitPersonDic with an order for food; on turning he has to drop out of it,
        // or the kitchen would go on serving him.
        kitchen.AddWaitPerson(ted, play.Game.itemDefData[Ids.foodId]);
        Infection.Begin(ted, after: 5);
        play.Run(30);
        // The illness must not hang on the routines stopped here: 40 seconds later he has turned
        // all the same.
        ted.StopRoutines(); // as every order to a soldier does
        play.Run(40);
        Assert.Equal(ActionState.doVariation, ted.actionState);
        Assert.DoesNotContain(ted, kitchen.waitPersonDic.Keys);
        if (isTapped)
            for (var tap = 0; tap < 8; tap++) ted.BeClickedByPlayer();
        // Eight taps end it within 60 seconds. Untapped he gets 170, and by then at least one of
        // the four customers must be gone, fleeing or leaving.
        play.Run(isTapped ? 60 : 170);
        Assert.False(ted.Exists());
        Assert.Empty(play.Stage.Objects.Every<Variation>());
        if (!isTapped) Assert.Contains(customers, customer => !customer.Exists() || customer.actionState is ActionState.escape or ActionState.leave);
    }

    /// <summary>
    /// Works on a clone of definition 902, so that several cooks don't share one data object, and
    /// enters the cook in the kitchen's staff by hand.
    /// </summary>
    Administrator Cook()
    {
        var cook = MyTool.InsNewActor(play.Game.adminDefData[902].Clone())!.Get<Administrator>()!;
        (cook.mBuilding, cook.Position) = (kitchen, kitchen.GetRandomPos());
        kitchen.actorList.Add(cook);
        cook.TransState(ActionState.inAdmin);
        return cook;
    }

    [Fact]
    public void A_journey_costs_no_manager()
    {
        var cooks = Enumerable.Range(0, 4).Select(_ => Cook()).ToList();
        Infection.Begin(ted, after: 1);
        // Ted has to have turned before the player leaves, so that the danger is real during the
        // 600 seconds away.
        play.RunUntil(() => ted.actionState == ActionState.doVariation, most: 90);
        play.Game.InHome = false;
        play.Run(600);
        Assert.All(cooks, cook => Assert.True(cook.Exists() && cook.actionState != ActionState.leave));
        Assert.Single(play.Stage.Objects.Every<Infection>());
        play.Game.InHome = true;
        play.Run(2);
        // Back home, somebody is reported in the early state, which medicine can still cure.
        Assert.Contains(InfoTipManager.Instance.infoList, notice => notice.actor is { actionState: ActionState.inVariation });
    }

    /// <summary>Whoever leaves the game running comes back to a bunker with people.</summary>
    [Fact]
    public void An_outbreak_that_nobody_cares_for_ends_by_itself()
    {
        var cooks = Enumerable.Range(0, 6).Select(_ => Cook()).ToList();
        play.Game.AddObjToWareHouse(Ids.foodId, 500, true);
        play.Game.curDrugNum = 500;
        Infection.Begin(ted, after: 1);
        play.Run(900, 1 / 20f);
        // Nobody taps during the 900 seconds. Two of the six cooks are lost to work and exactly
        // four remain, so the illness neither dies out at once nor takes everybody.
        Assert.Equal(4, cooks.Count(cook => cook.Exists() && cook.InWork()));
    }

    [Fact]
    public void Of_the_staff_nobody_is_lost_who_is_cared_for()
    {
        var cook = Cook();
        play.Game.AddObjToWareHouse(Ids.drugId, 9, true);
        Infection.Begin(cook, after: 1);
        play.Run(30);
        Assert.Equal(ActionState.inVariation, cook.actionState);
        cook.BeClickedByPlayer();
        play.Run(60);
        Assert.True(cook.Exists());
        Assert.Equal(6, play.Game.GetObjStoredNum(Ids.drugId));
    }

    [Theory, InlineData(30, ActionState.inVariation), InlineData(70, ActionState.doVariation)]
    public void Leaving_the_game_heals_nobody(int seconds, ActionState state)
    {
        var house = Play.Furnish(43, Ids.adminHouseID);
        // Hired through the manager, unlike in Cook, because the second play is checked by
        // adminstorList. belongDataStamp ties the cook to the house.
        var cook = AdminstorManager.Instance.OnAddActor(new ActorData(902) { dateStamp = 7, belongDataStamp = house.data.dateStamp }, house, "")!;
        Infection.Begin(cook, after: 1);
        play.Run(seconds);
        Assert.Equal(state, cook.actionState);
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        using var next = Play.InBunker(play.Stage.Store);
        next.Run(10);
        var again = Assert.Single(AdminstorManager.Instance.adminstorList);
        // The progress is saved along with the state, and is expected only up to 60: after 30
        // seconds at least 30, after 70 at least 60.
        Assert.Equal((state, true), (again.actionState, again.data.ill >= Math.Min(seconds, 60)));
    }

    /// <summary>
    /// Saved means rescued here: ted is finished off while the cook is still being bitten, and 15
    /// seconds later the cook must be working.
    /// </summary>
    [Fact]
    public void Whoever_is_saved_in_the_middle_of_a_bite_goes_back_to_work()
    {
        var cook = Cook();
        Infection.Begin(ted, after: 1);
        play.RunUntil(() => cook.actionState == ActionState.bited, most: 120);
        Assert.Equal(ActionState.bited, cook.actionState);
        for (var tap = 0; tap < 8; tap++) ted.BeClickedByPlayer();
        play.Run(15);
        Assert.True(cook.InWork(), cook.actionState.ToString());
    }

    /// <summary>Nobody would find him in time.</summary>
    [Fact]
    public void Whoever_is_out_of_sight_is_not_bitten()
    {
        var cook = Cook();
        cook.ShowOrHide(false);
        Infection.Begin(ted, after: 1);
        for (var second = 0; second < 150; second++)
        {
            // Checked after each second, since being bitten is a passing state that a single look
            // at the end could miss.
            play.Run(1, .1f);
            Assert.NotEqual(ActionState.bited, cook.actionState);
        }
    }

    [Fact]
    public void A_crew_that_was_bitten_goes_on_with_its_work()
    {
        play.HireFirstCrew();
        play.Run(60);
        var crew = AdminstorManager.Instance.crewList;
        var shouts = 0;
        Infection.Begin(ted, after: 1);
        for (var second = 0; second < 240; second++)
        {
            play.Run(1, .1f);
            // Keeps ted beside the crew until he turns, so that they are within reach when he
            // starts to bite.
            if (ted.Exists() && ted.actionState != ActionState.doVariation) ted.Position = crew[0].Position;
            // Adds up members per second: one member bitten for three seconds counts 3. Only a sum
            // above zero matters.
            shouts += crew.Count(member => member.Exists() && member.actionState == ActionState.bited);
        }
        Assert.True(shouts > 0, "nobody was bitten");
        Assert.Equal(3, crew.Count(member => member.Exists() && member.actionState is not (ActionState.escape or ActionState.leave)));
    }

    /// <summary>Nobody could heal them: a tap on a hero asks for their story.</summary>
    [Fact]
    public void A_hero_who_was_bitten_goes_back_to_bed()
    {
        var cave = HomeFieldManager.Instance.GetCaveByIndex(41)!;
        cave.BuildingForceById(Ids.barracksID);
        cave.building!.FinishBuilding();
        var hero = play.Game.barracks!.AddNewHero(801)!;
        hero.Position = play.Game.barracks.GetRandomPos();
        Infection.Begin(ted, after: 1);
        var isBitten = false;
        for (var second = 0; second < 240; second++)
        {
            if (ted.Exists() && ted.actionState != ActionState.doVariation) ted.Position = hero.Position;
            play.Run(1, .1f);
            // Remembers a bite once seen, because the hero must have left that state again by the
            // end.
            isBitten |= hero.actionState == ActionState.bited;
            Assert.Null(hero.Get<Infection>());
        }
        Assert.True(isBitten, "nobody was bitten");
        Assert.NotEqual(ActionState.bited, hero.actionState);
    }
}
