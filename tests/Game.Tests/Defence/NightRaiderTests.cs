/*
 * Puts a single night raider into a simulated bunker and checks what it does to visitors, to the
 * turret and to the player's purse. AtNight builds the scene for all tests but the one about the
 * last night of a week, which lets a whole event of raiders loose. The caller of AtNight owns the
 * returned Play and disposes of it through a using variable. Game state is reached through static
 * Instance members, so each test makes its Play before it touches them. Time is moved on with Run,
 * and Bite holds a raider to a chosen victim until the bite has begun.
 */
namespace Lamplight.Game.Tests.Defence;

public sealed class NightRaiderTests
{
    static readonly Vector3 BeforeTheGate = new(8, 30.1f, 3);

    /// <summary>One raider, nobody to bite, and no gun that looks after it.</summary>
    static (Play Play, Monster Raider) AtNight(int seed = 1)
    {
        var play = Play.InBunker(difficulty: 1, seed: seed);
        play.Game.battery!.data.isAuto = false;
        // DoDestroy may take the person out of allClientsList, and a list that changes under a
        // foreach throws, so the loop goes over a copy.
        foreach (var person in Visitors.Instance.allClientsList.ToArray()) person.DoDestroy();
        // The whole part of curDay counts the days and the fraction is the hour: 12.6 lies in the
        // night of day 12, and 13.05, used further down, in the light of day 13.
        TimeSystem.Instance.curDay = 12.6f;
        play.Game.researchCenter!.data.level = 4;
        var raider = NightWalkers.Instance.CreateScatterZombie()!;
        raider.Position = BeforeTheGate;
        raider.TransState(ActionState.doFindActor);
        play.Run(.1f);
        return (play, raider);
    }

    /// <summary>
    /// Moves the raider to the victim again before every tenth of a second, because both may walk
    /// on in between. A hundred rounds make ten seconds at most; if the bite hasn't begun by then,
    /// the final check on the victim's state fails.
    /// </summary>
    static void Bite(Play play, Monster raider, Client victim)
    {
        for (var i = 0; i < 100 && raider.raider!.bitedClient != victim; i++)
        {
            // The raider has to look at its victim from one step away. If it looks left, the
            // offset is -1 and is subtracted: with the victim at x = 8 the raider stands at 9. If
            // it looks right, it stands at 7.
            raider.Position = victim.Position - new Vector3(raider.Object.Forward.X < 0 ? -1 : 1, 0, 0);
            play.Run(.1f);
        }
        Assert.Equal(ActionState.bited, victim.actionState);
    }

    [Theory, InlineData(12.52f, false), InlineData(13.52f, true)]
    public void On_the_last_night_of_a_week_some_go_for_the_turret(float day, bool isLast)
    {
        // Both rows have the same hour, .52, and the same turret that doesn't fire by itself. They
        // differ in the day, 12 or 13, so a damaged turret can be put down to the day.
        using var play = Play.InBunker(difficulty: 1);
        play.Game.researchCenter!.data.level = 4;
        play.Game.battery!.data.isAuto = false;
        TimeSystem.Instance.curDay = day;
        NightWalkers.Instance.CreateNightZombieEvent();
        play.Run(200);
        Assert.Equal(isLast, play.Game.battery.data.hp < play.Game.battery.data.GetDefHP());
        // The damage has to come from raiders who wander about, without a battle having been
        // started.
        Assert.False(HomeBattle.Instance.IsFought);
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Two_taps_pay_and_the_third_only_makes_it_run(int seed)
    {
        var (play, raider) = AtNight(seed);
        using var _ = play;
        List<int> coins = [];
        for (var tap = 0; tap < 3; tap++)
        {
            // It walks on during the three seconds after each tap, so it is put back to give each
            // tap the same start. The three seconds also let coins that arrive late count for the
            // tap that earned them.
            raider.Position = BeforeTheGate;
            var before = play.Game.curCoinNum;
            play.Stage.Tap(raider.Object);
            play.Run(3);
            coins.Add(play.Game.curCoinNum - before);
        }
        Assert.True(coins[0] > 0 && coins[1] > 0 && coins[2] <= 0, string.Join(" ", coins));
        Assert.True(raider.IsAlive);
    }

    /// <summary>The player's setting, and what the difficulty makes of it.</summary>
    [Fact]
    public void A_raider_pays_as_much_as_the_loot_setting_says()
    {
        // Each call makes and disposes of a play of its own with the same default seed, so the
        // loot setting is what differs between the three payments.
        int Paid(float loot)
        {
            var (play, raider) = AtNight();
            using var _ = play;
            (play.Game.settingData.monOutputRate, raider.data.baseHp) = (loot, 100_000);
            var before = play.Game.curCoinNum;
            // The payment is asked for directly, so no fight has to be won first. The huge baseHp
            // makes the sum large enough for a loss of one coin by rounding not to matter.
            raider.CreateOuputAsDeath();
            return play.Game.curCoinNum - before;
        }
        var usual = Paid(.2f);
        Assert.True(usual > 1000, $"{usual}");
        // If the usual payment is 2000, a rate of .1 has to give 999 to 1001 and a rate of .3 has
        // to give 2999 to 3001.
        Assert.InRange(Paid(.1f), usual / 2 - 1, usual / 2 + 1);
        Assert.InRange(Paid(.3f), usual * 3 / 2 - 1, usual * 3 / 2 + 1);
    }

    /// <summary>Somebody stands in the dark: either the bite ends with a death, or a tap in the middle of it turns the tables.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_bite_kills_unless_the_player_taps(bool taps)
    {
        var (play, raider) = AtNight();
        using var _ = play;
        var victim = Visitors.Instance.CreatClient(200, null)!;
        // Here the victim is put in front of the raider, the reverse of Bite, so the offset is
        // added. It is repeated in the loop because the raider walks on; sixty rounds give it six
        // seconds to bite.
        victim.Position = raider.Position + new Vector3(raider.Object.Forward.X < 0 ? -1 : 1, 0, 0);
        victim.TransState(ActionState.stay);
        for (var i = 0; i < 60 && raider.raider!.bitedClient == null; i++)
        {
            victim.Position = raider.Position + new Vector3(raider.Object.Forward.X < 0 ? -1 : 1, 0, 0);
            play.Run(.1f);
        }
        Assert.Same(victim, raider.raider!.bitedClient);
        // One second brings the bite to its middle before the tap, and the four seconds after it
        // are enough for either ending.
        play.Run(1);
        if (taps) play.Stage.Tap(raider.Object);
        play.Run(4);
        Assert.Equal(taps, victim.Lives());
        // A tap has to cost the raider its life and save the victim; without a tap it is the other
        // way round. Exists is asked first, so a raider that is already gone is not asked whether
        // it lives.
        Assert.Equal(taps, !raider.Exists() || !raider.IsAlive);
        Assert.Equal(0, play.Stage.Log.Faults);
    }

    /// <summary>Whoever has sent heroes off wins; somebody else may fall, and then another one comes about the same.</summary>
    [Theory, InlineData(true, false), InlineData(true, true), InlineData(false, false)]
    public void A_task_at_the_gate_outlives_the_night(bool isTakenOn, bool isShot)
    {
        var (play, raider) = AtNight();
        using var _ = play;
        var task = play.Game.chatDefData.Values.First(line => line.misId > 0);
        Visit.Begin<Errand>(visit => visit.coming = new RandomEvent { curType = Errand.Kind, itemId = task.misId, actorId = task.actorId });
        // Sent far down the road, the raider can't reach the giver before he has arrived and
        // waits. Bite fetches it back.
        raider.Position = new Vector3(60, 30.1f, 3);
        var giver = play.WhoWaits("a task", visitor => visitor.eventData?.plots != null);
        // Being in curPlotsMisActor is what marks a giver whose task has been taken on, and it is
        // what has to save him here.
        if (isTakenOn) play.Game.curPlotsMisActor.Add(giver);
        Bite(play, raider, giver);
        if (isShot) raider.DoDestroy(); // by a gun that looks after the road
        play.Run(8);
        // The expected result depends on isTakenOn alone: shooting the raider in the middle of the
        // bite must make no difference to a giver who is protected.
        Assert.Equal(isTakenOn, giver.Lives() && giver.actionState == ActionState.waitForEvent);
        Assert.True(RandomSystem.Instance.IsComing(Errand.Kind, task.misId));
    }

    /// <summary>The window with his wish may still be open.</summary>
    [Fact]
    public void Whoever_is_answered_in_the_middle_of_a_bite_goes_home_after_it()
    {
        var (play, raider) = AtNight();
        using var _ = play;
        play.HireFirstCrew();
        raider.Position = new Vector3(60, 30.1f, 3);
        RandomSystem.Instance.CallActorByBuilding([902], HomeFieldManager.Instance.GetBuildingByID(Ids.adminHouseID)!, 1, true);
        var applicant = play.WhoWaits("work", visitor => visitor.AsksForWork);
        Bite(play, raider, applicant);
        // The refusal comes while he is still held by the raider. It has to be remembered through
        // the bite, so that he ends up leaving instead of waiting for an answer again.
        applicant.OnResPonseEvent(false);
        play.Run(8);
        Assert.Equal(ActionState.leave, applicant.actionState);
    }

    [Fact]
    public void Whoever_is_let_in_in_the_middle_of_a_bite_need_not_ask_again()
    {
        var (play, raider) = AtNight();
        using var _ = play;
        raider.Position = new Vector3(60, 30.1f, 3);
        var wish = new EventData { type = infoType.askForAsylumByChare, isNormalInfo = false, actorId = 200 };
        var guest = Visitors.Instance.CreateRandomEventClient(wish, null)!;
        guest.Position = BeforeTheGate;
        play.RunUntil(() => guest.actionState == ActionState.waitForEvent, most: 10);
        Bite(play, raider, guest);
        guest.OnResPonseEvent(true);
        play.Stage.Tap(raider.Object); // or he might fall
        play.Run(8);
        // Two states pass, because after eight seconds he may still be on his way or already be
        // there.
        Assert.True(guest.actionState is ActionState.goAsylumPos or ActionState.doSomthingAsAsylum, $"{guest.actionState}");
    }

    /// <summary>An attack sweeps the road clean of those who wander about; whoever lay under one of them gets up.</summary>
    [Fact]
    public void The_horn_frees_whoever_is_being_bitten()
    {
        var (play, raider) = AtNight();
        using var _ = play;
        var victim = Visitors.Instance.CreatClient(200, null)!;
        victim.TransState(ActionState.stay);
        for (var i = 0; i < 60 && raider.raider!.bitedClient == null; i++)
        {
            victim.Position = raider.Position + new Vector3(raider.Object.Forward.X < 0 ? -1 : 1, 0, 0);
            play.Run(.1f);
        }
        Assert.Equal(ActionState.bited, victim.actionState);
        // The outer list holds the waves, each wave holds groups, and a group maps a kind to a
        // number: this is one wave with one group of three. It is set before the attack is
        // started.
        HomeBattle.Instance.monDicListList = [[new() { [500] = 3 }]];
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        play.Run(1);
        Assert.False(raider.Exists());
        Assert.NotEqual(ActionState.bited, victim.actionState);
    }

    /// <summary>Between two meals they scratch at the wall, which doesn't mind; whoever taps then is paid three times as much.</summary>
    [Fact]
    public void The_wall_keeps_a_raider_busy_for_a_moment()
    {
        var (play, raider) = AtNight();
        using var _ = play;
        // Ninety seconds at most, with the raider put back before the turret at each step until it
        // begins to scratch.
        for (var i = 0; i < 900 && !raider.raider!.inAttackActor; i++)
        {
            raider.Position = play.Game.battery!.Position with { Y = 30.1f, Z = 3 };
            play.Run(.1f);
        }
        Assert.True(raider.raider!.inAttackActor);
        var before = play.Game.curCoinNum;
        play.Stage.Tap(raider.Object);
        play.Run(4);
        // The bounds come to 186 and 243 coins, three times 62 and three times 81. They differ in
        // the first term, which may be 10 to 29.
        Assert.InRange(play.Game.curCoinNum - before, 3 * (10 + 8 * 4 + 20), 3 * (29 + 8 * 4 + 20));
        Assert.Equal(play.Game.battery!.data.GetDefHP(), play.Game.battery.data.hp);
    }

    [Fact]
    public void Daylight_drives_them_away()
    {
        var (play, raider) = AtNight();
        using var _ = play;
        // Setting the clock past sunrise has to be enough; nobody shoots at the raider or taps it.
        TimeSystem.Instance.curDay = 13.05f;
        play.Run(10);
        Assert.False(raider.Exists());
    }
}
