/*
 * Checks repairs of the turret that are done on credit: what the promise costs, how it is paid
 * off, and how an unpaid crew or hero turns to the committee and at last to a raid. The
 * constructor leaves too few coins for the repair, MendOnCredit creates the debt, Begin brings a
 * payday and Answer taps a button in the payday window. From there a test pays, refuses or saves
 * and compares the purse, the debt and what the committee demands. xUnit builds a new instance for
 * each case, so each starts from the same state.
 */
namespace Lamplight.Game.Tests.Rogues;

/// <summary>A crew mends the turret for a promise, and what becomes of the promise.</summary>
public sealed class CreditTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the bunker is there when Committee.Here is
    /// read on the next line.
    /// </summary>
    readonly Play play = Play.InBunker();
    readonly Committee committee = Committee.Here!;
    readonly ProjectTeamData crew;

    public CreditTests()
    {
        crew = Play.HireCrew(Play.Furnish(41, Ids.trainRoomID));
        Game.researchCenter!.data.level = 4;
        (Game.curCoinNum, committee.refTimeForAction) = (900, 1e6f);
        // 1000 missing points cost 1000 coins to mend, and the purse holds 900, so the fee goes on
        // credit. The reference time of 1e6 above keeps the committee from acting until a test
        // lowers it.
        Turret.data.hp = Turret.data.GetDefHP() - 1000;
    }

    public void Dispose() => play.Dispose();

    static GameInfo Game => GameInfo.Instance;
    static Battery Turret => Game.battery!;
    static PayActorOrTeamWin Window => PayActorOrTeamWin.Instance;

    /// <summary>
    /// Takes a repair from order to debt without waiting for the work: the points are filled up by
    /// hand before FinishRepair books the fee. Taking 1000 off again keeps RepairFee at the same
    /// size for later checks.
    /// </summary>
    void MendOnCredit()
    {
        Turret.CallRepairOrder();
        Turret.data.hp = Turret.data.GetDefHP();
        Turret.FinishRepair(crew);
        Turret.data.hp -= 1000; // the next night
    }

    /// <summary>
    /// Days divisible by 7 are the Mondays here. The change of day is called directly, and the
    /// second that follows lets the notice appear.
    /// </summary>
    void Begin(int day)
    {
        (TimeSystem.Instance.curDay, TimeSystem.Instance.preDay) = (day, 0);
        TimeSystem.Instance.ChengeDay();
        TimeSystem.Instance.inFlash = false; // no window about the week
        play.Run(1);
    }

    /// <summary>
    /// Set the coins before calling this, because the answer acts on the purse as it is at the tap.
    /// The short run brings the window up so that its button can be hit.
    /// </summary>
    void Answer(Button button)
    {
        Payday.Open();
        play.Run(.1f);
        play.Stage.Tap(button);
    }

    /// <summary>Each Monday a no, until the crew has had enough of it.</summary>
    void RefuseUntilTheyTell()
    {
        // Starts with 28, the first payday after the repair, and goes on week by week. How many
        // refusals it takes is left to the committee.
        for (var monday = 28; !committee.SpeaksFor(crew); monday += 7)
        {
            Begin(monday);
            Answer(Window.refuseBut);
        }
    }

    [Fact]
    public void Who_lacks_the_coins_gets_one_job_of_each_crew_and_pays_half_as_much_again()
    {
        // 1000 coins' worth of damage becomes 1500 on credit. With 1000 or more in the purse it
        // would be 1000 at once, as the end of this test shows.
        Assert.Equal((true, 1500), (Turret.RepairFee.IsOnCredit, Turret.RepairFee.Coins));
        MendOnCredit();
        // The purse is untouched, and crew, salary and payday all name the same 1500.
        Assert.Equal((900, 1500, 1500, 1500), (Game.curCoinNum, crew.curExpense, crew.GetTotalSalary(), Payday.Bill));
        Turret.CallRepairOrder();
        Assert.Empty(Turret.repairTeams); // they want to see the first pay before

        Begin(28);
        Assert.True(InfoTipManager.Instance.Says(string.Format(Text("wages_due"), Text(crew.teamName), 1500)));
        Game.curCoinNum = 2600;
        Answer(Window.payBut);
        // 2600 - 1500 = 1100, which is again enough for a repair at 1000, so credit is no longer
        // offered.
        Assert.Equal((1100, 0, 0, null), (Game.curCoinNum, crew.curExpense, Payday.Bill, Payday.Notice));
        Assert.Equal((false, 1000), (Turret.RepairFee.IsOnCredit, Turret.RepairFee.Coins));
    }

    [Theory, InlineData(0), InlineData(1)]
    public void Who_gets_a_part_waits_for_the_rest_without_a_grudge(int lost)
    {
        MendOnCredit();
        // Copied with ToList before anybody is dismissed, so the removal can't disturb the walk
        // through the team. One hand fewer doesn't make the debt smaller.
        crew.GetTeamActor().Take(lost).ToList().ForEach(AdminstorManager.Instance.OnSubActor);
        Begin(28);
        Game.curCoinNum = 600;
        Answer(Window.payBut);
        // All 600 go to the crew and 1500 - 600 = 900 stay open. The notice disappears although
        // something is still owed.
        Assert.Equal((0, 900, 900, null), (Game.curCoinNum, crew.curExpense, Payday.Bill, Payday.Notice));
        Begin(35);
        Assert.Equal([crew], Payday.WaitingCrews);
        // The partial payment counts as an answer: the crew is waiting on the next payday, but no
        // missed payday is held against it.
        Assert.Equal(0, crew.debitNum);
    }

    [Fact]
    public void What_a_crew_got_at_home_nobody_asks_for_again_at_the_gate()
    {
        MendOnCredit();
        RefuseUntilTheyTell();
        Game.curCoinNum = 600;
        Answer(Window.payBut);
        // The 600 paid at home lower the committee's demand too, so both stand at 900 and the
        // matter isn't settled yet.
        Assert.Equal((0, 900, false, 900), (Game.curCoinNum, crew.curExpense, committee.IsSettled(), committee.Demand));
    }

    [Fact]
    public void Every_payday_without_pay_makes_them_dearer_also_when_nobody_answers()
    {
        MendOnCredit();
        // Rich enough that the fee is never put on credit here. The rise in price then comes from
        // the missed paydays alone.
        Game.curCoinNum = 10_000;
        List<int> prices = [Turret.RepairFee.Coins];
        for (var monday = 28; monday <= 63; monday += 7)
        {
            Begin(monday);
            prices.Add(Turret.RepairFee.Coins);
        }
        // The first price is from before any payday. Day 28 leaves it at 1000, then every Monday
        // without pay adds 500 until it stops at 3000. The old debt itself doesn't grow.
        Assert.Equal([1000, 1000, 1500, 2000, 2500, 3000, 3000], prices);
        Assert.Equal(1500, crew.curExpense);
    }

    [Theory, InlineData("paid at the gate"), InlineData("paid at home"), InlineData("refused")]
    public void Whoever_is_refused_comes_to_the_gate_and_after_another_no_with_tools(string answer)
    {
        MendOnCredit();
        RefuseUntilTheyTell();
        Game.curCoinNum = 2000;
        (committee.refTimeForAction, Game.attackRepairInterval) = (-1e6f, 10);
        var speaker = play.WhoWaits("the pay", visitor => visitor.eventData?.type == infoType.protestWages, most: 120);
        // Copied before the answer, because the speaker's crew may be dissolved when they go.
        var crowd = speaker.mCrew.ToList();
        if (answer == "paid at home")
        {
            Answer(Window.payBut);
        }
        else
        {
            // Opens the window for the matter the visitor came about, as a talk at the gate would.
            Matter.Of(speaker.eventData).Open(speaker, speaker.eventData!);
            play.Run(.1f);
            play.Stage.Tap(answer == "refused" ? CommitteeWin.Instance.refuseBut : CommitteeWin.Instance.payBut);
        }
        play.Run(10);
        // Paying at home has to send those at the gate away as well, without anybody having spoken
        // to them.
        Assert.All(crowd.Append(speaker), person => Assert.True(!person.Exists() || person.actionState == ActionState.leave));

        if (answer == "refused") play.RunUntil(() => HomeBattle.Instance.IsFought, most: 300);
        else play.Run(300);
        Assert.Equal(answer == "refused", HomeBattle.Instance.IsFought);
        // Refused, the purse keeps its 2000 and the debt its 1500. Paid in either place, it is
        // 2000 - 1500 = 500 and nothing is owed.
        Assert.Equal(answer == "refused" ? (2000, 1500) : (500, 0), (Game.curCoinNum, crew.curExpense));
    }

    [Fact]
    public void Whoever_is_paid_before_they_have_set_out_stays_at_home()
    {
        MendOnCredit();
        RefuseUntilTheyTell();
        Game.curCoinNum = 2000;
        committee.refTimeForAction = -1e6f;
        // inDemand means they have made up their mind but nobody stands at the gate yet. Payment
        // is made in exactly this gap.
        play.RunUntil(() => committee.inDemand, most: 60);
        Answer(Window.payBut);
        // Looked at every second, because somebody who came and went within the half minute would
        // escape one look at the end.
        for (var second = 0; second < 30; second++)
        {
            play.Run(1);
            Assert.DoesNotContain(Visitors.Instance.allClientsList, visitor => visitor.eventData?.type == infoType.protestWages);
        }
        Assert.False(committee.inDemand);
    }

    [Fact]
    public void Whoever_is_paid_on_the_march_turns_round()
    {
        MendOnCredit();
        RefuseUntilTheyTell();
        // Refused at home often enough and now by the committee too, they set out for a raid. The
        // warning about it is what IsAnnounced looks for.
        committee.OnRefuseProtest(committee.protestActorList[0]);
        bool IsAnnounced() => InfoTipManager.Instance.topUnitList.Exists(notice => notice.data?.type == infoTipType.warWarning);
        play.RunUntil(IsAnnounced, most: 200);
        Game.curCoinNum = 1500;
        Answer(Window.payBut);
        play.Run(5);
        // Exactly the 1500 owed were in the purse. Paying them has to withdraw both the warning
        // and the attack.
        Assert.Equal((false, false, 0), (IsAnnounced(), committee.inAttackAction, Game.curCoinNum));
    }

    [Theory, InlineData(0, 5000, 10), InlineData(1, 7500, 5), InlineData(4, 15_000, 1)]
    public void A_crew_that_waits_for_pay_lays_dearer_pipes_and_brings_fewer_hands_against_gas(int paydays, int pipes, int hands)
    {
        crew.debitNum = paydays;
        // Each missed payday adds half the basic price: 5000 x 1.5 = 7500 after one, 5000 x 3 =
        // 15,000 after four.
        Assert.Equal(pipes, SteamManager.Instance.Price.Parts[0].Num);
        GasCollectors.SendTo(Play.Furnish(42, Ids.foodFactoryID));
        play.Run(3);
        Assert.Equal(hands, ProjectTeamManager.Instance.workingTeamDic[crew].Count);
    }

    [Theory, InlineData(1500, 0, 30), InlineData(1000, 334, 40), InlineData(10, 994, 50)]
    public void A_hero_who_was_owed_a_thousand_and_is_angry_wants_half_as_much_again(int paid, int left, int hatred)
    {
        var hero = new ActorData(801);
        committee.OnAcceptDemandPay(1000, hero);
        committee.data.hateV = 50;
        Assert.Equal((1.5f, 1500), (committee.GetPayRate(hero), committee.Demand));
        committee.OnAgreeProtestByActor(paid, hero);
        // Payments are divided by the rate of 1.5 before they count: 1000 coins settle 666 and
        // leave 334, 10 coins settle 6 and leave 994. Hatred falls by 20 for the full sum, by 10
        // for the large part and not at all for the trifle.
        Assert.Equal((left, hatred), (committee.GetAllWages(), committee.data.hateV));
    }

    [Fact]
    public void A_debt_outlives_loading_and_the_crew()
    {
        MendOnCredit();
        Begin(28);
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        using var next = Play.InBunker(play.Stage.Store);
        next.Run(2);
        // Crew and committee are fetched anew, since the fields of this class still belong to the
        // first play.
        var same = Assert.Single(Payday.WaitingCrews);
        Assert.Equal((1500, 1500, 1500), (same.curExpense, same.GetTotalSalary(), TimeSystem.Instance.curExpenseDic[TimeSystem.Turret]));
        same.belongBuilding!.BuildingBeDemolish();
        next.Run(2);
        // With the building the crew goes, and its 1500 move from the payday to the committee
        // instead of vanishing.
        Assert.Equal((0, 1500), (Payday.Bill, Committee.Here!.Demand));
    }

    /// <summary>A part of the fee wouldn't keep him, so nobody takes it.</summary>
    [Theory, InlineData(1f), InlineData(.5f)]
    public void A_hero_who_went_on_the_players_word_sleeps_once_and_then_stays_only_if_he_is_paid(float purse)
    {
        var hero = ((Barracks)Play.Furnish(33, Ids.barracksID)).AddNewHero(803)!.data;
        Payday.Owe([hero]);
        Game.barracks!.GoExplore(hero);
        Barracks.ComeHome(hero);
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        using var next = Play.InBunker(play.Stage.Store);
        // The variable is given the loaded hero. The old one belongs to the play before and would
        // show none of what follows.
        hero = Assert.Single(Game.barracks!.heroDataList);
        var fee = hero.GetHeroAppearanceFee();
        Assert.Equal((fee, fee), (hero.weekSalary, Payday.Bill));

        Game.curCoinNum = (int)(purse * fee);
        Payday.Open();
        next.Run(.1f);
        next.Stage.Tap(Window.payBut);
        Window.OnExit();
        // Filling up his rest brings the moment at which he either stays or leaves.
        hero.curRestV = hero.restBaseCycle;
        next.Run(3);
        var isPaid = purse == 1;
        // Paid in full he stays and nothing is left over. With half the fee the purse keeps its
        // coins, he goes, and the committee claims the whole fee for him.
        Assert.Equal(isPaid ? (0, 1, 0) : (fee / 2, 0, fee), (Game.curCoinNum, Game.barracks.heroDataList.Count, Committee.Here!.GetAllWages()));
    }

    [Fact]
    public void A_hero_whose_fee_is_too_high_today_keeps_nobody_else_from_the_purse()
    {
        MendOnCredit();
        var hero = ((Barracks)Play.Furnish(33, Ids.barracksID)).AddNewHero(803)!.data;
        hero.curRestV = 0;
        Payday.Owe([hero]);
        Begin(28);
        Payday.Open();
        // The hero was entered before the crew's payday came, yet the crew is asked about first.
        // Only after its refusal does the window turn to him.
        Assert.Same(crew, Window.team);
        play.Run(.1f);
        play.Stage.Tap(Window.refuseBut);
        Payday.Open();
        Assert.Same(hero, Window.actor?.data);
    }

    [Fact]
    public void Nobody_owes_a_crew_for_work_that_it_never_began()
    {
        Turret.CallRepairOrder();
        play.Run(.1f);
        ProjectTeamManager.Instance.GoBackHouse(crew);
        play.Run(2);
        // An order alone creates no debt once the crew has been called back from it.
        Assert.Equal((900, 0, 0), (Game.curCoinNum, crew.curExpense, Payday.Bill));
    }
}
