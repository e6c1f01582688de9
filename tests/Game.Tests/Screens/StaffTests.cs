/*
 * Follows managers through their working life: training, work, promotion, renewal, wages and
 * leaving. The constructor removes those the game starts with, so lists and bills hold just the
 * people a test hires. Most tests fill one of the shared windows with a person or a room, press
 * its buttons, and compare the person's data with the room's actorList. The wage tests move the
 * calendar on with Begin, which leads to Payday and its queue of people waiting for money. Hire
 * puts people into the house, and factory is the post they are sent to.
 */
namespace Lamplight.Game.Tests.Screens;

/// <summary>Managers are put to work, sent to rest, promoted, renamed and let go.</summary>
public sealed class StaffTests : IDisposable
{
    readonly Bunker bunker = new();
    readonly Building house, factory;

    public StaffTests()
    {
        house = HomeFieldManager.Instance.GetBuildingByID(Ids.adminHouseID) ?? bunker.Room(42, Ids.adminHouseID);
        factory = bunker.Room(43, Ids.foodFactoryID);
        // A copy is walked over, because OnSubActor takes people off the list.
        foreach (var old in AdminstorManager.Instance.adminstorList.ToList()) AdminstorManager.Instance.OnSubActor(old);
        bunker.Play.Run(1);
    }

    public void Dispose() => bunker.Dispose();

    static CharacterPanel Chooser => CharacterPanel.Instance;
    static CharacterInfoWin Sheet => CharacterInfoWin.Instance;

    /// <summary>
    /// Production serves as skill and as part of the date stamp. People hired in one test need
    /// different values to be told apart, as they share the name Jo.
    /// </summary>
    Administrator Hire(int production)
    {
        var record = new ActorData(902) { dateStamp = 7000 + production, actorName = "Jo", produceV = production };
        return (Administrator)AdminstorManager.Instance.OnAddActor(record, house, "")!;
    }

    [Fact]
    public void A_day_off_can_be_spent_on_learning_until_work_calls()
    {
        var (pupil, worker) = (Hire(1), Hire(2));
        foreach (var person in (Administrator[])[pupil, worker])
        {
            (person.data.trainingCycle, person.data.physicalV) = (30, 800);
            Sheet.FlashData(person);
            bunker.Play.Run(.1f);
            bunker.Play.Stage.Tap(Sheet.trainBut);
            Sheet.OnExit();
        }
        bunker.Play.Run(10);
        Assert.True(pupil.IsTraining);
        // Work breaks off the worker's lesson after about 10 of its 30 seconds. He keeps
        // experience for that part, near 17 of the full 50, while the pupil goes on and gets it
        // all.
        factory.OnAddOrSubAdminForFactory(worker, true);
        bunker.Play.Run(30);
        Assert.Equal((false, 50), (pupil.IsTraining, (int)MathF.Round(pupil.data.exp)));
        // The lesson has cost some strength, but very little of the 800.
        Assert.InRange(pupil.data.physicalV, 780, 799);
        Assert.False(worker.IsTraining);
        Assert.InRange(worker.data.exp, 1, 30);
        Sheet.FlashData(worker);
        Assert.Equal((true, false), (Sheet.idlebut.Active, Sheet.trainBut.Active));
    }

    /// <summary>What is left of the time is spent in bed.</summary>
    [Theory, InlineData(100, false), InlineData(5000, true)]
    public void A_lesson_goes_on_while_the_player_is_away(int seconds, bool isOver)
    {
        var pupil = Hire(1);
        (pupil.data.physicalV, pupil.data.curTrainingV) = (500, 300);
        AdminstorManager.Instance.LeaveOutputProduce(seconds);
        Assert.Equal(!isOver, pupil.IsTraining);
        Assert.Equal(isOver ? 50 : 50 / 3f, pupil.data.exp, .1f);
        Assert.Equal(isOver, pupil.data.physicalV > 500);
    }

    [Fact]
    public void Whoever_is_asked_in_the_last_week_stays_for_the_same_wage_and_heroes_can_be_let_go()
    {
        var (paid, unpaid, fresh) = (Hire(1).data, Hire(2).data, Hire(3).data);
        // Contracts are counted in weeks but curPeriod in units of game time, hence the
        // conversion.
        var week = 7 * TimeSystem.Instance.oneDayTime;
        // All contracts run for two weeks. One person has half a week left, one is past the end
        // and works for nothing, and the third has just begun and cannot be renewed yet.
        foreach (var person in (ActorData[])[paid, unpaid, fresh]) (person.periodOfValidity, person.defWeekSalary) = (2, 700);
        (paid.curPeriod, unpaid.curPeriod, unpaid.defWeekSalary) = ((int)(1.5f * week), (int)(2.1f * week), 0);
        // The hero needs barracks to join.
        bunker.Room(33, Ids.barracksID);
        bunker.Play.Run(1);
        var hero = bunker.Play.Game.barracks!.AddNewHero(802)!;
        CrewManagerWin.Instance.FlashData();
        bunker.Play.Run(.1f);
        var rows = CrewManagerWin.Instance.rows.Cells.Select(cell => cell.Get<SettlementActorUnit>()!).ToList();
        Assert.Equal([unpaid.actorName, paid.actorName, fresh.actorName, hero.data.actorName], rows.Select(row => row.actorName.text));
        Assert.Equal([true, true, false, false], rows.Select(row => row.renewBut.Active));
        Assert.False(rows[0].renewBut.CanBeUsed); // he wants wages at last
        rows[1].renewBut.Click!();
        // Renewal sets the full two weeks again instead of adding them to the half week left.
        Assert.Equal((2f, 700), (paid.WeeksLeft, paid.defWeekSalary));

        hero.data.weekSalary = 300;
        rows[3].fireBut.Click!();
        WarringPanel.Instance.warringWin.OnConfirm();
        Assert.Empty(bunker.Play.Game.barracks.heroDataList);
        // The 300 owed to the hero outlive his dismissal as a claim before the committee.
        Assert.Equal(300, Committee.Here!.GetAllWages()); // nobody forgets that
        Assert.Equal(ActionState.leave, hero.actionState);
    }

    [Fact]
    public void The_chooser_names_the_best_one_and_replaces_whoever_runs_the_room()
    {
        var (weak, busy, strong) = (Hire(1), Hire(9), Hire(8));
        factory.OnAddOrSubAdminForFactory(weak, true);
        bunker.Room(33, Ids.foodFactoryID).OnAddOrSubAdminForFactory(busy, true);
        Chooser.FlashData(factory);
        bunker.Play.Run(.3f);

        // Whoever is free comes first, then the one who runs this room. The strongest of the three
        // is last, since choosing him would leave another room without a manager.
        Assert.Equal([strong, weak, busy], Chooser.charUnitList.Select(card => card.actor));
        var card = Chooser.charUnitList.Single(card => card.bestSign.Active);
        // The gain is 3 + 3 × 8 = 27 percent, without taking off what the present manager brings.
        Assert.Equal((strong, "+27%"), (card.actor, card.gain.text));
        bunker.Tap(card.Get<Widget>()!);
        bunker.Tap(Chooser.choiceActorBut);

        Assert.Equal([strong], factory.actorList);
        Assert.Equal((null, factory, false), (weak.mBuilding, strong.mBuilding, Chooser.IsOpen));
    }

    /// <summary>The window of the factory still shows him for a moment.</summary>
    [Fact]
    public void Whoever_has_just_gone_home_to_sleep_is_not_sent_out_of_the_bunker()
    {
        var cook = Hire(5);
        factory.OnAddOrSubAdminForFactory(cook, true);
        FactoryPanelB.Instance.FlashData(factory);
        bunker.Play.Run(.3f);
        factory.OnAddOrSubAdminForFactory(cook, false);
        // The panel is not filled again after he left, so its button still points to him. Pressing
        // it must leave him on his way to bed.
        bunker.Stage.Tap(FactoryPanelB.Instance.adminUnitList[0].idleBut);
        Assert.Equal(ActionState.goBackAndRest, cook.actionState);
    }

    [Fact]
    public void Whoever_has_a_ticket_for_the_Ember_is_not_offered_another()
    {
        var (cook, smith) = (Hire(1), Hire(8));
        var deck = RocketManager.Instance.rockPartList.OfType<RockHotalOrDormancy>().Single();
        deck.OnAddOrSubActor(cook.data, true);
        Chooser.FlashData(deck);
        bunker.Play.Run(.3f);
        // The cook has work in no room, but his place on the deck is enough to keep him off the
        // cards.
        Assert.Equal([smith], Chooser.charUnitList.Select(card => card.actor));
        bunker.Tap(Chooser.charUnitList[0].Get<Widget>()!);
        bunker.Tap(Chooser.choiceActorBut);
        Assert.Equal([cook.data, smith.data], deck.actorDataList);
    }

    [Fact]
    public void Promotion_takes_experience_and_stops_at_what_the_talent_allows()
    {
        var person = Hire(8);
        person.data.exp = 150;
        Sheet.FlashData(person);
        bunker.Tap(Sheet.adminUpgradeUnit.upgradeButs[0]);
        // Going from 8 to 9 costs 100 of the 150 experience.
        Assert.Equal((9, 50f), (person.data.produceV, person.data.exp));

        person.data.exp = 5000;
        // Called directly and with plenty of experience, so the limit of the talent is what holds
        // the value at 9.
        Sheet.adminUpgradeUnit.OnUpgradeAttr(0);
        Assert.Equal(9, person.data.produceV);
    }

    [Theory]
    [InlineData("", "Jo")]
    [InlineData("a b", "Jo")]
    [InlineData("老[王]_2", "老.王..2")]
    public void A_name_that_would_spoil_the_saved_roster_is_not_taken(string typed, string name)
    {
        var person = Hire(1);
        Sheet.FlashData(person);
        bunker.Tap(Sheet.head.edit);
        Sheet.editNameWin.input.text = typed;
        bunker.Tap(Sheet.editNameWin.confirmBut);
        // An empty name or one with a space is refused as a whole. Brackets and the underscore are
        // replaced by one dot each, and the rest is kept.
        Assert.Equal(name, person.data.actorName);
    }

    [Theory]
    [InlineData(1299, false)]
    [InlineData(1300, true)]
    public void Letting_somebody_go_is_paid_and_empties_their_post(int coins, bool goes)
    {
        var person = Hire(1);
        factory.OnAddOrSubAdminForFactory(person, true);
        person.data.weekSalary = 300;
        // With 300 in unpaid wages the whole price is 1300. One coin less and nothing may change:
        // the coins, the post, the record and the open sheet all stay.
        bunker.Game.curCoinNum = coins;
        Sheet.FlashData(person);
        Sheet.OnFireAdmin();
        Sheet.fireWarringWin.DoFireAdmin();
        bunker.Play.Run(.5f);

        Assert.Equal((goes ? 0 : coins, !goes), (bunker.Game.curCoinNum, AdminstorManager.Instance.adminstorDataList.Contains(person.data)));
        Assert.Equal(!goes, factory.actorList.Contains(person));
        Assert.Equal(!goes, Sheet.IsOpen);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Who_gets_no_new_contract_is_gone(bool isAtWork)
    {
        var person = Hire(1);
        // Runs with and without a post, because leaving must clear the factory in the one case and
        // must not depend on it in the other.
        if (isAtWork) factory.OnAddOrSubAdminForFactory(person, true);
        PayActorOrTeamWin.Instance.FlashData(person);
        bunker.Tap(PayActorOrTeamWin.Instance.refuseContinuBut);
        bunker.Play.Run(1);
        Assert.Empty(AdminstorManager.Instance.adminstorDataList);
        Assert.Empty(factory.actorList);
        Assert.Equal(ActionState.leave, person.actionState);
    }

    [Fact]
    public void After_four_weeks_a_manager_who_is_paid_talks_about_a_new_contract()
    {
        var person = Hire(1);
        (person.data.defWeekSalary, person.data.weekSalary, person.data.periodOfValidity) = (700, 0, 4);
        bunker.Play.Game.curCoinNum = 10_000;
        var window = PayActorOrTeamWin.Instance;
        // In the first four weeks paying closes the window. In the fifth the contract is over, so
        // the wages are paid as before but the window stays open for the talk about a new one.
        for (var week = 1; week <= 5; week++)
        {
            for (var day = 0; day < 7; day++) TimeSystem.Instance.DoAccountSalaryEveryDay();
            window.FlashData(person);
            bunker.Tap(window.payBut);
            Assert.Equal((10_000 - 700 * week, week > 4), (bunker.Play.Game.curCoinNum, window.IsOpen));
        }
        bunker.Tap(window.continueBut);
        // The new weekly wage is the old one plus seven times the rate shown in the window, and
        // signing starts a new period.
        Assert.Equal((700 + 7 * window.rateV, false), (person.data.defWeekSalary, person.data.IsOverPeriod()));
    }

    [Fact]
    public void A_purse_that_holds_too_little_pays_a_part_and_the_rest_is_asked_for_tomorrow()
    {
        var (window, cook) = (PayActorOrTeamWin.Instance, Hire(1));
        cook.data.defWeekSalary = 700;
        // Seven changes of day add up to one full week, so 700 are due.
        for (var day = 22; day <= 28; day++) Begin(day);
        bunker.Play.Game.curCoinNum = 100;
        Payday.Open();
        bunker.Tap(window.payBut);
        Assert.Equal((100, true), (bunker.Play.Game.curCoinNum, window.IsOpen)); // nobody is put off with small change
        window.OnExit();
        bunker.Play.Game.curCoinNum = 300;
        Payday.Open();
        bunker.Tap(window.payBut);
        // 300 coins are enough for a part payment. They go completely, 400 stay on his account,
        // and he leaves the queue until the next day begins.
        Assert.Equal((0, 400, false), (bunker.Play.Game.curCoinNum, cook.data.weekSalary, window.IsOpen));
        Assert.Empty(Payday.Waiting);
        Begin(29);
        Assert.Equal([cook], Payday.Waiting);
    }

    [Fact]
    public void Whoever_holds_the_button_down_pays_one_after_the_other_but_never_empties_the_purse()
    {
        foreach (var trade in Enumerable.Range(1, 3)) Hire(trade).data.defWeekSalary = 700;
        for (var day = 22; day <= 28; day++) Begin(day);
        bunker.Play.Game.curCoinNum = 1_700;
        Payday.Open();
        bunker.Play.Run(.1f);
        var stage = bunker.Play.Stage;
        // The button is pressed through raw input and not let go, since a tap would end at once
        // and pay one person.
        stage.Input.Press(stage.Screen.ToPixels(stage.Widgets.PlaceOf(PayActorOrTeamWin.Instance.payBut)!.Value.Middle));
        bunker.Play.Run(3);
        // Two wages of 700 leave 300 of the 1700. A tap would hand those over as a part payment,
        // but holding the button stops before that.
        Assert.Equal((300, 1), (bunker.Play.Game.curCoinNum, Payday.Waiting.Count));
    }

    /// <summary>A cook since Tuesday, a smith since Friday, and somebody who once came for nothing but food and has learnt much since.</summary>
    [Fact]
    public void On_Monday_all_are_paid_in_a_row_and_who_is_put_off_asks_again()
    {
        var (window, cook) = (PayActorOrTeamWin.Instance, Hire(1));
        cook.data.defWeekSalary = 700;
        for (var day = 22; day <= 25; day++) Begin(day);
        // After four days the bill already shows the whole week's 700, and no notice is out yet.
        Assert.Equal((700, null), (Payday.Bill, Payday.Notice));

        var (smith, loyal) = (Hire(2), Hire(18));
        (smith.data.defWeekSalary, loyal.data.curPeriod) = (1400, 20_000);
        // The smith is there for three of the seven days and gets 3 / 7 of 1400 = 600. With the
        // cook's 700 that makes the 1300 of the notice, which counts the third person too,
        // although he has no wage.
        for (var day = 26; day <= 28; day++) Begin(day);
        Assert.True(InfoTipManager.Instance.Says(string.Format(Text("wages_due_all"), 3, 1300)));
        bunker.Play.Game.curCoinNum = 10_000;
        Payday.Open();
        Assert.Equal(cook, window.actor);
        bunker.Tap(window.payBut);
        Assert.Equal(smith, window.actor);
        bunker.Tap(window.refuseBut);
        Assert.Equal(loyal, window.actor);
        bunker.Tap(window.continueBut);
        // The cook alone has cost money: the smith was put off, and the third has agreed on a wage
        // that starts from now.
        Assert.Equal((false, 9300), (window.IsOpen, bunker.Play.Game.curCoinNum));
        Assert.InRange(loyal.data.defWeekSalary, 485, 520);

        Begin(29);
        Assert.Equal([smith], Payday.Waiting);
    }

    /// <summary>
    /// Jumps to a day and runs the change of day for it. preDay is set back to 0 so that it lies
    /// behind the new day, and a second of play lets the consequences happen.
    /// </summary>
    void Begin(int day)
    {
        (TimeSystem.Instance.curDay, TimeSystem.Instance.preDay) = (day, 0);
        TimeSystem.Instance.ChengeDay();
        bunker.Play.Run(1);
    }

    [Fact]
    public void Who_is_never_paid_packs_after_two_weeks_and_leaves_after_three_with_all_notices_about_it()
    {
        var person = Hire(1);
        person.data.defWeekSalary = 700;
        var warnedOn = new List<int>();
        for (var day = 1; day <= 21; day++)
        {
            Assert.Contains(person, AdminstorManager.Instance.adminstorList);
            // Old notices are removed before each new day, or a warning from yesterday would be
            // counted again today.
            foreach (var read in InfoTipManager.Instance.infoList.ToList()) read.DoDestroy();
            Begin(20 + day);
            if (InfoTipManager.Instance.Says(string.Format(Text("wages_packs"), "Jo"))) warnedOn.Add(day);
        }
        bunker.Play.Stage.Clock.Scale = 1; // the end of a week has opened
        bunker.Play.Run(3);
        // The warning comes on days 14 to 20. On day 21 the person goes, and the notice goes too.
        Assert.Equal(Enumerable.Range(14, 7), warnedOn);
        Assert.Empty(AdminstorManager.Instance.adminstorList);
        Assert.DoesNotContain(InfoTipManager.Instance.infoList, notice => notice.data?.type == infoTipType.salaryTip);
        // Three unpaid weeks of 700 remain as a claim of 2100 after the person has left the
        // roster.
        Assert.Equal([(person.data, 2100)], Committee.Here!.protestActorList.Select(creditor => (creditor, creditor.weekSalary)));
    }
}
