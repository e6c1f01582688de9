/*
 * Plays raids on the bunker and checks how they begin, how they are won or lost, and what they do
 * to the clock, the purse, the sky and a saved game. UnderAttack makes a play in which a raid has
 * been called, KillAll strikes down whoever is on the field, and a defeat is forced by setting the
 * turret's hp to 0. The raid itself lives in HomeBattle.Instance, whose monDicListList is filled
 * before SetMonAttackEvent is called. Tests about saved games hand one Store to two plays in turn
 * and dispose of the first before they make the second.
 */
namespace Lamplight.Game.Tests.Defence;

public sealed class RaidTests
{
    /// <summary>The night of a raid, with the dead on their way.</summary>
    static Play UnderAttack(int count, int waves = 1, bool isZombie = true, Store? store = null, int kind = 500, int seed = 1)
    {
        // The play comes first, then day and waves, and the call that starts the raid last, so
        // that the raid finds them in place. The caller disposes of the play.
        var play = Play.InBunker(store, seed: seed, difficulty: 1).FightAtOnce();
        play.Game.researchCenter!.data.level = 4;
        TimeSystem.Instance.curDay = 20.55f;
        // Each wave gets one group of a single kind: count 3 with waves 2 gives two waves of
        // three, six in all.
        HomeBattle.Instance.monDicListList = [.. Enumerable.Range(0, waves).Select(_ => new List<Dictionary<int, int>> { new() { [kind] = count } })];
        HomeBattle.Instance.SetMonAttackEvent(isZombie, -1);
        return play;
    }

    /// <summary>
    /// Works on a copy, since whoever falls may leave the list during the loop. Exists is asked
    /// right before each blow, because a monster may be gone by the time its turn comes. Those who
    /// haven't arrived yet are not touched.
    /// </summary>
    static void KillAll()
    {
        foreach (var monster in HomeBattle.Instance.baseMonsList.ToArray())
            if (monster.Exists()) monster.OnHurt(1_000_000);
    }

    /// <summary>Each way counts for itself; guns that fire by themselves are no work of the player's hands.</summary>
    [Theory, InlineData(2, 1), InlineData(1, 0)]
    public void A_night_is_held_by_hand_only_if_the_player_fires_in_every_wave(int wavesByHand, int counted)
    {
        using var play = UnderAttack(3, waves: 2);
        play.Game.AddObjToWareHouse(Ids.bulletID, 500, true);
        var mission = new MissionData { type = misType.manualDefence, defNum = 1, accumulated = 1, hasChoiced = true };
        // The week's missions are replaced by this one, and its curNum then shows whether the
        // night was counted.
        Missions.Instance.weekMissionList = [mission];
        var main = play.Game.battery!.data.weaponDataDic[GunRack.MainGun];
        var trigger = play.Stage.Resources.Make("Defence/Hud/WeaponUnitInBattle", BatterBattlePanel.Instance.Object)!.Get<WeaponUnitInBattle>()!;
        for (var wave = 0; wave < 2; wave++)
        {
            // The wave has to be the current one and have somebody on the field before the gun is
            // used, or the shot would not belong to it.
            play.RunUntil(() => HomeBattle.Instance.curWave == wave && HomeBattle.Instance.LastMonNum() > 0, 60);
            trigger.FlashData(main);
            // With wavesByHand = 1 the gun is chosen in wave 0 but not in wave 1, and the night
            // must not count. With 2 it is chosen in both, and it counts once, not once for each
            // wave.
            if (wave < wavesByHand) trigger.ChoiceAndActiveWeapon();
            play.Run(3);
            KillAll();
        }
        play.RunUntil(() => !HomeBattle.Instance.enterBattle, 60);
        Assert.Equal(counted, mission.curNum);
        play.HasNoFaults();
    }

    [Fact]
    public void A_turret_that_falls_on_an_ordinary_night_is_reported()
    {
        using var play = Play.InBunker();
        play.Run(1);
        // No raid has been called here, so the report has to come from the blow itself. The
        // expected words are looked up by their key.
        play.Game.battery!.OnHurt(1_000_000);
        Assert.True(InfoTipManager.Instance.Says(play.Stage.Texts["turret_is_down"]));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_ball_of_the_dead_takes_their_hits_until_it_bursts_and_then_they_fight(bool isShot)
    {
        using var play = UnderAttack(8);
        // All eight have to be on the field first, because the ball is rolled from a copy of the
        // list at this moment.
        play.RunUntil(() => HomeBattle.Instance.LastMonNum() == 8, 60);
        var inside = HomeBattle.Instance.baseMonsList.ToList();
        var ball = MonsterBall.Roll(60, inside);
        play.RunUntil(() => ball.Position.X < 22, 20);
        var turret = play.Game.battery!;
        // The finder gives one target, and that has to be one of the monsters inside: the guns
        // still aim at them while they roll.
        Assert.Contains(turret.Get<TargetFinder>()!.GetFreeTargetAroundWeapon(turret.guns.Main!), inside.Select(monster => monster.Object));
        if (isShot)
        {
            // Hits on different monsters add up in the ball. The first leaves it one point short
            // of half of Whole and it holds; two more points on somebody else take it past the
            // half and it bursts.
            inside[0].OnHurt(MonsterBall.Whole / 2 - 1);
            Assert.True(ball.Exists());
            inside[1].OnHurt(2);
        }
        else play.RunUntil(() => !ball.Exists(), 30); // at the wall
        Assert.False(ball.Exists());
        // What the ball has taken must not be taken from those inside, so all come out with full
        // hit points.
        Assert.All(inside, monster => Assert.Equal(monster.data.GetDefHP(), monster.data.curHp));
        // After bursting at the wall they get fifteen seconds to strike the turret. A ball that
        // was shot is still on the way, so one second is enough and the turret isn't checked.
        play.Run(isShot ? 1 : 15);
        if (!isShot) Assert.True(play.Game.battery!.data.hp < play.Game.battery.data.GetDefHP(), "nobody strikes the turret");
        // Once the ball is gone a hit counts for the monster itself again.
        inside[0].OnHurt(1_000_000);
        Assert.True(inside[0].isDead);
        play.HasNoFaults();
    }

    [Fact]
    public void A_ball_of_the_dead_bursts_at_a_barrier_and_leaves_nobody_behind_it()
    {
        using var play = UnderAttack(8);
        play.RunUntil(() => HomeBattle.Instance.LastMonNum() == 8, 60);
        // Without power the guns can't burst the ball before it gets to the barriers.
        play.Game.battery!.turnOnPower = false;
        foreach (var place in DefenceGround.Instance.defenceBaseSignList.Take(4))
        {
            var barrier = DefenceGround.Instance.CreateDefenceUnit(Barriers.FirstID);
            // A barrier has to know its place before OnSeted is called, which puts it into use.
            barrier.baseSign = place;
            barrier.OnSeted();
        }
        var inside = HomeBattle.Instance.baseMonsList.ToList();
        var ball = MonsterBall.Roll(30, inside);
        while (ball.Exists()) play.Run(.1f);
        var barriers = DefenceGround.Instance.defenceBaseSignList[0].Position.X;
        // Attackers come from the larger X, so anybody below the X of the barriers would have
        // slipped through. Up to eight units in front of them are allowed for the crowd that
        // spills out.
        Assert.All(inside, monster => Assert.InRange(monster.Position.X, barriers, barriers + 8));
    }

    /// <summary>A blood moon doesn't set on somebody who counts his rounds.</summary>
    [Fact]
    public void However_long_the_guns_are_loaded_it_stays_the_same_night()
    {
        using var play = Play.InBunker(difficulty: 1);
        var hour = TimeSystem.Instance.curDay = 27.95f;
        play.Run(7);
        // The clock has to run before the raid is called. If it stood still anyway, the comparison
        // at the end would prove nothing.
        Assert.True(TimeSystem.Instance.curDay > hour, "the clock stands still anyway");
        HomeBattle.Instance.monDicListList = [[new() { [500] = 3 }]];
        HomeBattle.Instance.SetMonAttackEvent(isZombie: true, -1);
        // The hour is read again here, because the seven seconds before have moved it.
        hour = TimeSystem.Instance.curDay;
        play.Run(120);
        // The two minutes have to pass in the time before the fight; if it had begun, this would
        // be a test of something else.
        Assert.False(HomeBattle.Instance.enterBattle);
        Assert.Equal(hour, TimeSystem.Instance.curDay);
    }

    /// <summary>
    /// One row for each entry of Formation.Shapes, passed as an index, so a shape that is added
    /// there is tested without a change here.
    /// </summary>
    public static IEnumerable<object[]> Shapes => Enumerable.Range(0, Formation.Shapes.Length).Select(shape => new object[] { shape });

    [Theory, MemberData(nameof(Shapes))]
    public void In_whatever_shape_they_march_all_of_them_reach_the_wall(int shape)
    {
        using var play = UnderAttack(1, seed: 5);
        play.Run(10);
        // The forty are sent in by hand while a raid of one is under way, so the crowd below may
        // be 40 or 41.
        HomeBattle.Instance.Run(Formation.Shapes[shape](HomeBattle.Instance).Come([.. Enumerable.Repeat(500, 40)], wave: -1));
        play.Run(60);
        var crowd = HomeBattle.Instance.Alive.ToList();
        Assert.True(crowd.Count >= 40);
        Assert.All(crowd, monster => Assert.True(monster.Position.X < 20, $"{monster.Position}"));
        play.HasNoFaults();
    }

    [Fact]
    public void The_dead_cross_the_field_side_by_side_and_hurt_the_turret()
    {
        using var play = UnderAttack(20);
        var whole = play.Game.battery!.data.hp;
        play.Run(90);
        Assert.Equal(20, HomeBattle.Instance.LastMonNum());
        Assert.True(play.Game.battery.data.hp < whole, "nobody reached the turret");
        var places = HomeBattle.Instance.baseMonsList.ConvertAll(monster => monster.Position);
        // Each place finds itself at distance 0, so exactly one match means that nobody else
        // stands closer than .6.
        Assert.All(places, place => Assert.Single(places, other => Vector3.Distance(place, other) < .6f));
        play.HasNoFaults();
    }

    /// <summary>Whoever the guns can reach is seen to fall, and so is the gun that fires.</summary>
    [Theory, InlineData(1920, 1080), InlineData(1080, 1920)]
    public void The_guns_and_whoever_they_reach_are_in_one_picture(float width, float height)
    {
        using var play = UnderAttack(12);
        // The same field has to fit a wide window and a tall one, so the camera must allow for the
        // shape of the window.
        play.Stage.Screen.Window = new Vector2(width, height);
        var main = play.Game.battery!.data.weaponDataDic[GunRack.MainGun];
        var foremost = float.MaxValue;
        // Waits until the foremost is in range, which is counted from the gun: with the gun at x =
        // 3 and a range of 20, that is x = 23 or less.
        while (foremost > main.GetRangeV() + play.Game.battery.guns.Main!.Position.X)
        {
            play.Run(1);
            // Before anybody has come there is no smallest X and Min would throw, so an empty
            // field counts as 99, far away.
            foremost = HomeBattle.Instance.Alive.Select(monster => monster.Position.X).DefaultIfEmpty(99).Min();
        }
        var (screen, eye) = (play.Stage.Screen, play.Stage.Shown.MainEye!);
        // The two ends of the picture: the muzzle on one side and the foremost attacker on the
        // other. Whatever lies between them on the road is then likely to be seen too.
        foreach (var place in new[] { play.Game.battery.guns.Main!.Muzzle, new Vector3(foremost, 31, 5) })
        {
            var seen = screen.ToUi(place, eye);
            Assert.True(screen.Area.Contains(new Vector2(seen.X, seen.Y)), $"{place} is at {seen}");
        }
    }

    [Fact]
    public void The_fallen_lie_on_the_field_until_the_fight_is_over()
    {
        using var play = UnderAttack(60);
        play.Run(100);
        KillAll();
        play.Run(4);
        // Sixty have fallen but not more than forty may still lie there, so the number of bodies
        // is kept within a limit while the fight lasts.
        Assert.InRange(Lying(), 30, 40);
        for (var second = 0; second < 60 && HomeBattle.Instance.IsFought; second++) play.Run(1);
        // The bodies go when the fight is over, not a fixed time after the fall.
        Assert.Equal(0, Lying());

        int Lying() => Remains.Here.Object.All<Figure>().Count();
    }

    /// <summary>The crowd murmurs, blows and falls are heard, and a turret that falls apart is left with drums and bass.</summary>
    [Fact]
    public void A_raid_can_be_heard()
    {
        using var play = UnderAttack(20);
        play.Run(30);
        Assert.Contains("horde", Heard());
        var music = HomeFieldManager.Instance.choiceBg!;
        Assert.Equal(1, music.fullness);
        // At a fifth of its hit points the turret counts as falling apart, and fullness has to go
        // from 1 to 0 within the next second or so.
        play.Game.battery!.data.hp *= .2f;
        // The spark is struck by hand, so the sound of a hit doesn't depend on a gun that happens
        // to fire.
        Surfaces.Spark(HomeBattle.Instance.Alive.First().Object, default);
        KillAll();
        // A tenth of a second and no more: Heard lists what is playing at this moment, and short
        // sounds would be over.
        play.Run(.1f);
        Assert.Contains("fx_bulletHit", Heard());
        Assert.Contains("monsterDeath", Heard());
        play.Run(1);
        Assert.Equal(0, music.fullness);

        IEnumerable<string> Heard() => play.Stage.Shown.Of<Sound>().OfType<Sound>().Where(sound => sound.IsPlaying).Select(sound => sound.use);
    }

    /// <summary>Nobody falls, and one alone gives up, or is strong enough to end the night soon: nobody watches a hammer for a quarter of an hour.</summary>
    [Fact]
    public void Whoever_hacks_at_the_wall_alone_gives_up()
    {
        foreach (var (kind, isStrong) in new[]
        {
            (500, false), (501, false), (502, false), (504, false), (506, false), (510, false), (511, false), (512, false), (516, false), (517, false), (519, false),
            (507, true), (508, true), (514, true), (515, true), (518, true),
        })
        {
            using var play = UnderAttack(1, kind: kind);
            // Null stands for a fight that hasn't ended. It lets the message below tell "still at
            // it" from a fight that ended the wrong way.
            bool? isWon = null;
            HomeBattle.Instance.Ended += won => isWon = won;
            play.RunUntil(() => isWon != null, most: 400);
            // A weak kind has to give up, which is a victory for the player. A strong one has to
            // bring the turret down, which is a defeat. Both must happen within 400 seconds.
            Assert.True(isWon == !isStrong, $"{kind}: {(isWon == null ? "still at it" : isWon)}");
            // Makes sure that a victory came from giving up and not from a gun that felled the
            // attacker.
            Assert.Empty(HomeBattle.Instance.felledBy);
        }
    }

    /// <summary>However thick the wall is: they stay while others join them, and while others take the place of the fallen.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Nobody_gives_up_in_the_middle_of_a_fight(bool isOneFallingEachTime)
    {
        using var play = UnderAttack(5);
        var battle = HomeBattle.Instance;
        // With so thick a wall the turret can't fall during the five minutes that follow, so the
        // battle can't end that way.
        play.Game.battery!.data.baseHp = 1_000_000;
        play.Run(60);
        for (var i = 0; i < 10; i++)
        {
            if (isOneFallingEachTime) battle.Alive.First().OnHurt(1_000_000);
            battle.CreateMon(500, true, HomeBattle.Anywhere);
            play.Run(30);
        }
        // Ten rounds add ten to the first five, which makes 15. If one falls in each round, 5 - 10
        // + 10 leaves 5. Anybody who gave up in between would be missing.
        Assert.Equal(isOneFallingEachTime ? 5 : 15, battle.LastMonNum());
        // Now nobody joins and nobody falls, so those who are left have to lose patience.
        play.RunUntil(() => !battle.InBattle(), most: 130);
        Assert.False(battle.InBattle());
    }

    [Fact]
    public void Who_carries_a_bomb_goes_off_at_the_turret_and_that_is_that()
    {
        using var play = UnderAttack(2, kind: 509);
        bool? isWon = null;
        HomeBattle.Instance.Ended += won => isWon = won;
        var whole = play.Game.battery!.data.hp;
        play.RunUntil(() => isWon != null, most: 120);
        // They blow themselves up and no gun has to fell them, yet the player has won.
        Assert.True(isWon);
        // Both bombs have to do their damage, at least twice the baseAttack of the kind, but
        // together they may not cost more than half of the turret.
        Assert.InRange(whole - play.Game.battery.data.hp, play.Game.monsterDefData[509].baseAttack * 2, whole / 2);
        play.HasNoFaults();
    }

    [Fact]
    public void What_attackers_shout_is_seen_though_the_display_is_hidden()
    {
        using var play = UnderAttack(1);
        play.Run(20);
        // The point of the test hangs on this: the words must show although the main display is
        // off.
        Assert.False(MainUIPanel.Instance.view.Active);
        var attacker = HomeBattle.Instance.Alive.First();
        attacker.Say("视死如归！");
        Assert.True(attacker.moodUnit!.Object.IsShown);
    }

    [Fact]
    public void The_alarm_drives_off_who_is_about_but_neither_queues_nor_stories()
    {
        using var play = Play.InBunker(difficulty: 1);
        var people = Enumerable.Range(0, 3).Select(_ => Visitors.Instance.CreatClient(200, null)!).ToArray();
        people[0].TransState(ActionState.goToBuilding, true);
        people[1].TransState(ActionState.waitForOrder, true);
        people[2].TransState(ActionState.goToBuilding, true);
        // The first and the third are in the same state. Being in curPlotsMisActor is what has to
        // keep the third from running away.
        play.Game.curPlotsMisActor.Add(people[2]);
        // The alarm is given directly, so no raid is needed and nothing else can change the three
        // states.
        Visitors.Instance.EffectClientByWarWarring();
        Assert.Equal([ActionState.escape, ActionState.waitForOrder, ActionState.goToBuilding], people.Select(person => person.actionState));
    }

    [Fact]
    public void A_raid_is_no_answer_to_the_gang()
    {
        using var play = Play.InBunker(difficulty: 1);
        var gang = RandomSystem.Instance.gangsList[0].data;
        Visit.BeginForSure<TributeCollector>();
        var collector = play.WhoWaits("for the fee", visitor => visitor.eventData?.type == infoType.protectionFee, most: 200);
        var hate = gang.hateV;
        // Setting the wave by hand is enough to make the collector believe in a raid, and -1
        // further down takes it back. No attacker has to be sent.
        HomeBattle.Instance.curWave = 0;
        play.Run(2);
        // He runs away, but the gang's hate stays as it was: being driven off by a raid must not
        // count as a refusal to pay.
        Assert.Equal((ActionState.escape, hate), (collector.actionState, gang.hateV));
        HomeBattle.Instance.curWave = -1;
        play.RunUntil(() => !collector.Exists(), most: 60);
        // The fee is still open, so a collector has to come again after the raid.
        play.WhoWaits("for the fee once more", visitor => visitor.eventData?.type == infoType.protectionFee);
    }

    /// <summary>The lamps flicker when the guns fall silent. Nobody who queued through the night is turned away for it.</summary>
    [Fact]
    public void Customers_who_waited_out_the_fight_are_still_served()
    {
        using var play = Play.InBunker(difficulty: 1);
        var shop = Play.Furnish(41, Ids.bulletFactoryID);
        shop.data.lineProcessList[0] = Ids.bulletID;
        shop.TurnOnPower = true;
        var customer = Visitors.Instance.CreatClient(200, null)!;
        // The customer is entered in the shop's queue before his state is set, so that he waits
        // for something the shop really makes.
        shop.AddWaitPerson(customer, play.Game.itemDefData[Ids.bulletID]);
        customer.TransState(ActionState.waitForOrder, true);
        // The end of a fight is called without a fight, since what matters is what the shop does
        // in the moment after it.
        play.Game.battery!.battle.OverBattle();
        play.Run(.9f);
        Assert.Equal(ActionState.waitForOrder, customer.actionState);
        Assert.DoesNotContain(play.Said, line => line.Contains("顾客抱怨"));
    }

    [Fact]
    public void A_held_gate_pays_once_and_the_player_is_back_where_he_was()
    {
        using var play = UnderAttack(12, waves: 2);
        // A place the camera must find again: Y is -3 now and has to be within 1 of it when the
        // page has been closed.
        CamContrallor.Instance.Object.Position = new Vector3(10, -3, 0);
        var coins = play.Game.curCoinNum;
        for (var i = 0; i < 120 && !play.Find<HomeBattleWin>().view.Active; i++)
        {
            play.Run(1);
            // Killing once a second catches whoever has arrived since the last time, through both
            // waves, until the page opens.
            KillAll();
        }
        var page = play.Find<HomeBattleWin>();
        Assert.True(page.view.Active, "no page after the last one");
        Assert.Contains(HomeFieldManager.Instance.choiceBg, HomeFieldManager.Instance.battleAudioList);
        // Two waves of twelve, each attacker counted once.
        Assert.Equal(24, HomeBattle.Instance.killed);
        Assert.True(play.Game.curCoinNum > coins);
        // The purse is read again after the reward. Closing the page may add up to 50 coins, but
        // the reward must not be paid a second time.
        coins = play.Game.curCoinNum;
        play.Stage.Tap(play.Stage.Widgets.PlaceOf(page.backBut)!.Value.Middle); // still meant for somebody on the field
        play.Stage.Input.GoBack(); // and this for a bomb that was picked up
        play.Run(1.5f);
        // Neither the early tap nor the way back may close the page in its first moments.
        Assert.True(page.view.Active);
        play.Stage.Tap(page.backBut);
        play.Run(3);
        Assert.False(HomeBattle.Instance.IsFought);
        Assert.False(CamContrallor.Instance.inBattle);
        Assert.Equal(0, HomeFieldManager.Instance.curBgType);
        Assert.Equal(-3, CamContrallor.Instance.Position.Y, 1f);
        Assert.InRange(play.Game.curCoinNum, coins, coins + 50);
        // A won night passes into the next day, from 20.55 to 21 or later.
        Assert.True(TimeSystem.Instance.curDay >= 21);
        play.HasNoFaults();
    }

    /// <summary>Whoever strikes down each group as it comes, still has to wait for the next one.</summary>
    [Fact]
    public void A_wave_is_beaten_when_all_of_it_has_come()
    {
        // The raid is called with an empty group, which is replaced before any time has passed,
        // because UnderAttack takes a single kind.
        using var play = UnderAttack(0);
        HomeBattle.Instance.monDicListList[0][0] = new() { [500] = 12, [501] = 8, [502] = 8, [504] = 6, [516] = 4 };
        play.RunUntil(() =>
        {
            // The blow is part of the condition, so whoever has come is struck down each time it
            // is asked. The field is often empty while others are still to come, and that must not
            // pass for a victory.
            KillAll();
            return play.Find<HomeBattleWin>().view.Active;
        }, most: 200);
        // 12 + 8 + 8 + 6 + 4 make 38. A page that opened too early would show a smaller number.
        Assert.Equal(38, HomeBattle.Instance.killed);
    }

    /// <summary>Stragglers had scratched it to pieces before the horn. Nobody has lost before anybody has come.</summary>
    [Fact]
    public void A_turret_in_ruins_stands_until_somebody_strikes_it()
    {
        using var play = Play.InBunker(difficulty: 1).FightAtOnce();
        // Zero hit points from before the horn must not count as a defeat, unlike the same value
        // set in the middle of a fight.
        play.Game.battery!.data.hp = 0;
        HomeBattle.Instance.monDicListList = [[new() { [500] = 5 }]];
        TimeSystem.Instance.curDay = 20.55f;
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        play.RunUntil(() => HomeBattle.Instance.Alive.Any(), most: 20);
        // Runs until somebody is close to the turret or the game is over, whichever comes first.
        // The check after it then tells the two apart.
        play.RunUntil(() => GameOverPanel.Instance.view.Active || HomeBattle.Instance.Alive.Any(monster => monster.Position.X < 5), most: 120);
        Assert.False(GameOverPanel.Instance.view.Active);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_fallen_turret_ends_the_game_only_where_the_dead_come_in(bool isZombie)
    {
        using var play = UnderAttack(20, isZombie: isZombie);
        play.Game.AddObjToWareHouse(Ids.bulletID, 500, true);
        play.Run(30);
        // Thirty seconds in, the fight has begun, so this zero is a real defeat.
        play.Game.battery!.data.hp = 0;
        play.Run(3);
        play.Game.battery.data.hp = 5000; // a crew goes on mending
        play.Run(5);
        // Only a raid of the dead ends the game when the turret falls. After a raid of the living
        // the battle is over as well, but the game goes on.
        Assert.Equal(isZombie, GameOverPanel.Instance.view.Active);
        Assert.False(HomeBattle.IsOn);
        play.HasNoFaults();
    }

    /// <summary>Most of a crowd still waited behind the hill when the turret fell.</summary>
    [Fact]
    public void Nobody_comes_late_to_a_raid_that_is_over()
    {
        using var play = UnderAttack(700, waves: 2);
        // The first wave is cut down to one, so that the second with its 700 begins soon.
        HomeBattle.Instance.monDicListList[0][0] = new() { [500] = 1 };
        play.RunUntil(() =>
        {
            KillAll();
            return HomeBattle.Instance.curWave == 1;
        }, most: 60);
        // Five seconds bring in a part of the 700, and the rest is still to come when the turret
        // falls.
        play.Run(5);
        play.Game.battery!.data.hp = 0;
        play.RunUntil(() => play.Game.isLost, most: 20);
        // Enough in hand for the way back into the game, which OnSetBack takes.
        play.Game.curdiamond = 1000;
        GameOverPanel.Instance.OnSetBack();
        play.Run(20);
        Assert.Empty(HomeBattle.Instance.Alive);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Only_the_raid_itself_ends_the_night_of_a_raid(bool isZombie)
    {
        using var play = UnderAttack(3, isZombie: isZombie);
        // Day 20 is entered as the day of the great raid, so the calendar has something that can
        // be settled or stay due.
        TimeSystem.Instance.zombieBattleDay = 20;
        play.Run(25);
        KillAll();
        play.Run(15);
        play.Find<HomeBattleWin>().OnBackAsWin();
        play.Run(1);
        // Beating the dead settles the raid and the day goes on to 21. Beating the living leaves
        // the clock on day 20, with the raid still due that night.
        Assert.Equal(isZombie ? 21 : 20, (int)TimeSystem.Instance.curDay);
        Assert.Equal(!isZombie, RaidCalendar.IsDueTonight);
    }

    /// <summary>A gang that is beaten in the middle of a week: whoever has seen the sun rise over the page is home by day, also if the page closes by itself.</summary>
    [Fact]
    public void After_the_sunrise_it_is_day()
    {
        using var play = UnderAttack(3, isZombie: false);
        // Moves the night away from day 20 to the middle of a week, before any time has passed.
        TimeSystem.Instance.curDay = 17.6f;
        play.Run(25);
        KillAll();
        play.RunUntil(() => play.Find<HomeBattleWin>().view.Active, most: 30);
        Assert.NotNull(HomeWeatherManager.Instance.shownHour);
        // Nobody taps the page here, so it has to close by itself within a minute.
        play.RunUntil(() => !HomeBattle.Instance.IsFought, most: 60);
        // The sky over the page has shown a sunrise, so the clock has to follow it from 17.6 to
        // day 18 and not fall back into the night.
        Assert.Equal(18, (int)TimeSystem.Instance.curDay);
        Assert.False(TimeSystem.Instance.IsNight());
    }

    [Fact]
    public void The_sky_goes_on_while_the_gate_is_held_and_is_back_afterwards()
    {
        using var play = UnderAttack(3, waves: 2, isZombie: false);
        play.Run(60);
        // The sky runs ahead of the clock. A comparison with null is false in C#, so this also
        // shows that an hour of its own is being shown.
        Assert.True(HomeWeatherManager.Instance.shownHour > TimeSystem.Instance.GetDayRate());
        play.Game.battery!.data.hp = 0;
        play.RunUntil(() => !HomeBattle.Instance.IsFought, most: 30);
        play.Run(1);
        // Null gives the sky back to the clock, after a defeat as well.
        Assert.Null(HomeWeatherManager.Instance.shownHour);
    }

    /// <summary>Searchlights call the raid of the week before its hour: at dusk, or while they are still fighting, the calendar would send it again.</summary>
    [Theory, InlineData(20.3f), InlineData(20.51f)]
    public void Whoever_has_beaten_the_raid_of_the_week_early_is_left_alone(float hour)
    {
        using var play = Play.InBunker(difficulty: 1).FightAtOnce();
        play.Game.researchCenter!.data.level = 4;
        (TimeSystem.Instance.curDay, TimeSystem.Instance.zombieBattleDay) = (hour, 20);
        RaidCalendar.Instance.Prepare();
        // Set after Prepare, so that three of one kind come, whatever Prepare has drawn up.
        RaidCalendar.Instance.zombieFloorList = [[new() { [500] = 3 }]];
        HomeBattle.Instance.ZombieFloorAttackByLightShow(1);
        play.Run(45);
        var page = play.Find<HomeBattleWin>();
        play.RunUntil(() =>
        {
            KillAll();
            return page.view.Active;
        }, most: 120);
        Assert.True(page.view.Active);
        page.OnBackAsWin();
        // Puts the clock back into the night of the raid, the moment when the calendar could send
        // it again.
        TimeSystem.Instance.curDay = 20.55f;
        // Here it is good if the minute runs out: a raid that starts within it makes the check
        // below fail.
        play.RunUntil(() => HomeBattle.Instance.IsFought, most: 60);
        Assert.False(HomeBattle.Instance.IsFought);
    }

    /// <summary>With or without water for a week: there is a next time, with fewer of them, and one knows what was missing.</summary>
    [Theory, InlineData(31), InlineData(0)]
    public void A_lost_night_says_what_would_have_held_it(int water)
    {
        var store = new Store();
        using (var play = UnderAttack(20, store: store))
        {
            // Without a single round in store the defeat has a clear reason, and the first lesson
            // has to show the picture of the missing rounds.
            play.Game.SubObjFormWareHouse(Ids.bulletID, play.Game.GetObjStoredNum(Ids.bulletID));
            play.Game.curdiamond = water;
            play.Run(30);
            play.Game.battery!.data.hp = 0;
            play.Run(8);
            var page = GameOverPanel.Instance;
            var lesson = page.lessons.Cells.First().Get<CounselLine>()!;
            Assert.Equal($"{Ids.bulletID}", lesson.icon.sprite);
            // With water the player can buy his way back into the same game; without it the way
            // leads to the main menu. Both ways have to lower the next raid.
            play.Stage.Tap(water > 0 ? page.goBackBut : page.backMainBut);
            play.Run(3);
            if (water > 0) Assert.Contains(InfoTipManager.Instance.infoList, notice => notice.data!.infoContent == lesson.words.text);
        }
        using var again = Play.InBunker(store);
        // Read in a second play made from the same store, so the milder raid has to have been
        // saved.
        Assert.Equal(.8f, RaidCalendar.Mercy);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Whoever_never_fired_the_main_gun_reads_afterwards_how_it_fires_by_itself(bool isAuto)
    {
        using var play = UnderAttack(20);
        play.Game.AddObjToWareHouse(Ids.bulletID, 500, true);
        play.Run(20);
        // Both rows have fought for twenty seconds alike; from here on they differ in this switch
        // alone.
        play.Game.battery!.data.weaponDataDic[GunRack.MainGun].isAuto = isAuto;
        play.Run(10);
        play.Game.battery!.data.hp = 0;
        play.Run(8);
        var words = string.Format(Text("counsel_silence"), Text("weapon_0"));
        // The lesson has to be there if the gun was left to the player's hand and stayed silent,
        // and must be missing if it fired by itself.
        Assert.Equal(!isAuto, GameOverPanel.Instance.lessons.Cells.Any(cell => cell.Get<CounselLine>()!.words.text == words));
    }

    /// <summary>Whoever closes the window in the middle of a fight, or after a defeat, stands before it again, and it comes again.</summary>
    [Theory, InlineData(17), InlineData(0)]
    public void A_fight_that_is_left_begins_anew(int wall)
    {
        var store = new Store();
        new UserData { curdiamond = 50 }.Save(store);
        using (var play = UnderAttack(20, store: store))
        {
            TimeSystem.Instance.zombieBattleDay = 20;
            // This is the state to go back to: saved during the raid, but before anything has been
            // spent or lost.
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
            play.Run(60);
            play.Game.AddOrSubCoin(-play.Game.curCoinNum);
            play.Game.AddOrSubDiamond(-2); // for rounds, which are gone as well
            play.Game.battery!.data.hp = wall;
            if (wall == 0) play.RunUntil(() => play.Game.isLost, most: 20);
            Assert.Equal(wall == 0, play.Game.isLost);
            // Saved again with an empty purse and a wall of 17 or 0. This must not replace the
            // earlier state, or the raid would begin again with no chance to win it.
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
            play.Game.OnLeaveGame();
        }
        using var again = Play.InBunker(store);
        // After leaving in the middle it has to be exactly 50, so the two that were spent come
        // back. After a defeat up to five more may stay.
        Assert.InRange(again.Game.curdiamond, 50, wall == 0 ? 55 : 50); // who has lost keeps what was found
        // More than 100 rules out both 17 and 0, so the wall is the one from before the fight.
        Assert.True(again.Game.battery!.data.hp > 100);
        Assert.True(again.Game.curCoinNum > 0);
    }

    [Fact]
    public void Whoever_goes_on_with_a_game_after_dark_sees_that_the_raid_is_close()
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            (TimeSystem.Instance.curDay, TimeSystem.Instance.zombieBattleDay, TimeSystem.Instance.needSave) = (20.55f, 20, true);
            // The game is saved after dark on the very day of the raid. The second play reads this
            // state and has to warn within three seconds.
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using var again = Play.InBunker(store);
        again.Run(3);
        Assert.Contains(InfoTipManager.Instance.topUnitList, notice => notice.data!.type == infoTipType.warWarning);
    }

    [Fact]
    public void Every_kind_reaches_the_turret_and_hurts_it()
    {
        using var play = Play.InBunker(difficulty: 1).FightAtOnce();
        play.Game.battery!.turnOnPower = false;
        foreach (var kind in play.Game.monsterDefData.Values.Where(kind => kind.active == 1))
        {
            // Each kind may take up to 45 seconds, so the clock is put back every time to keep day
            // from breaking in the middle of the list.
            TimeSystem.Instance.curDay = 20.6f;
            play.Game.battery.data.hp = 1_000_000;
            // Kinds below 550 are created as the dead, the others as the living. They start at x =
            // 12, close to the turret, to save the long walk.
            var one = HomeBattle.Instance.CreateMon(kind.ID, kind.ID < 550, 12, 30.1f, 4)!;
            play.RunUntil(() => play.Game.battery.data.hp < 1_000_000, most: 45);
            Assert.True(play.Game.battery.data.hp < 1_000_000, $"{kind.ID} stands at {one.Position} and does nothing");
            // Takes the last one away before the next is created, so the damage can be put down to
            // one kind. Some may be gone already, such as those who blow themselves up.
            if (one.Exists()) one.OnHurt(1_000_000);
            play.Run(1);
        }
        play.HasNoFaults();
    }

    /// <summary>The raid isn't forgotten because a gang comes in the middle of it, and whoever beats the gang is talked about.</summary>
    [Fact]
    public void Who_comes_in_the_middle_of_a_fight_waits_for_its_end()
    {
        using var play = UnderAttack(5);
        var (battle, page) = (HomeBattle.Instance, play.Find<HomeBattleWin>());
        play.Run(20);
        battle.AttackPlayerHome(waves: 1, tribe: 4, isWildMon: true, RandomSystem.Instance.gangsList[0]);
        // The gang has to wait its turn: the waves of the raid that is going on still hold nothing
        // but kind 500.
        Assert.All(battle.monDicListList.SelectMany(wave => wave).SelectMany(group => group.Keys), id => Assert.Equal(500, id));
        Win();
        page.OnBackAsWin();
        play.Run(20);
        // Closing the first page has to bring on the gang, this time as a fight against the
        // living.
        Assert.True(battle is { IsFought: true, isOfTheDead: false });
        play.Game.curPopularity = 100;
        Win();
        // Beating the gang has to raise the popularity from 100 by about 200. The margin of ten
        // leaves room for other small changes meanwhile.
        Assert.InRange(play.Game.curPopularity, 290, 310);
        play.HasNoFaults();

        void Win()
        {
            for (var i = 0; i < 120 && !page.view.Active; i++)
            {
                play.Run(1);
                KillAll();
            }
            Assert.True(page.view.Active);
        }
    }

    [Theory, InlineData(20.8f, true), InlineData(21.01f, false)]
    public void The_dead_wait_for_the_end_of_a_fight_but_not_for_the_sun(float hour, bool come)
    {
        using var play = UnderAttack(3);
        // A second raid of the dead is asked for while the first is still on, so it has to wait.
        HomeBattle.Instance.ZombieFloorAttackByLightShow(1);
        // Ends the first fight, which makes way for the one that waits.
        HomeBattle.Instance.GoHome();
        TimeSystem.Instance.curDay = hour;
        play.Run(1);
        // At 20.8 it is still night and the second raid begins at once. At 21.01 the sun is up and
        // it is dropped.
        Assert.Equal(come, HomeBattle.Instance.IsFought);
    }

    [Fact]
    public void Two_who_find_the_player_out_come_one_after_the_other()
    {
        using var play = Play.InBunker(difficulty: 1).FightAtOnce();
        var (battle, gang) = (HomeBattle.Instance, RandomSystem.Instance.gangsList[0]);
        // While the player is out neither attack can begin, so both have to be kept, in the order
        // in which they were called.
        play.Game.InHome = false;
        battle.AttackPlayerHome(waves: 1, tribe: 4, isWildMon: true, gang);
        battle.ZombieFloorAttack(false);
        play.Game.InHome = true;
        play.Run(1);
        // The gang was called first and so comes first. The dead follow when it has gone home.
        Assert.Equal((true, false, gang), (battle.IsFought, battle.isOfTheDead, battle.curGangs));
        battle.GoHome();
        play.Run(1);
        Assert.Equal((true, true), (battle.IsFought, battle.isOfTheDead));
    }

    [Fact]
    public void Whoever_opens_the_map_after_the_horn_misses_nothing_of_the_fight()
    {
        using var play = Play.InBunker(difficulty: 1).FightAtOnce();
        HomeBattle.Instance.AttackPlayerHome(waves: 1, tribe: 2, isWildMon: false, gangs: null);
        play.Run(2);
        // The map is opened two seconds after the horn, before anybody is on the field. The fight
        // has to wait as long as it is open.
        MapWin.Instance.FlashData();
        play.Run(20);
        Assert.Equal((false, 0), (HomeBattle.Instance.enterBattle, HomeBattle.Instance.Alive.Count()));
        MapWin.Instance.OnExit();
        play.Run(5);
        Assert.NotEmpty(HomeBattle.Instance.Alive);
    }

    [Fact]
    public void A_neighbour_makes_war_under_his_own_banner()
    {
        using var play = Play.InBunker(difficulty: 1).FightAtOnce();
        HomeBattle.Instance.AttackPlayerHome(waves: 1, tribe: 2, isWildMon: false, gangs: null);
        play.Run(1);
        Assert.Equal(Text("war_words_2"), WarWarringWin.Instance.words.text);
        play.Run(9);
        // Exactly one of them carries the banner, neither nobody nor the whole troop.
        Assert.Single(HomeBattle.Instance.Alive, fighter => fighter.mAnimator!.Object.Find("WarBanner") != null);
        play.HasNoFaults();
    }

    [Fact]
    public void Raiders_carry_what_they_have_bought_here()
    {
        const int rifle = 1066;
        using var play = UnderAttack(60, isZombie: false, kind: 590);
        HomeFieldManager.Instance.OnSaleGoods(rifle, 45);
        play.Run(70);
        // Of the 45 sold, 40 are used up by the two raiders who carry one, which makes 20 for
        // each. The five that are left are too few for a third.
        Assert.Equal(5, HomeFieldManager.Instance.saleWeaponDic[rifle]);
        Assert.Equal(2, HomeBattle.Instance.baseMonsList.Count(raider => raider.mAnimator!.figure.held == $"held.{rifle}"));
    }

    [Fact]
    public void Who_has_bought_a_jet_pack_here_comes_by_air()
    {
        using var play = UnderAttack(60, isZombie: false, kind: 590);
        HomeFieldManager.Instance.OnSaleGoods(Ids.jetpackID, 45);
        play.Run(70);
        var flyers = HomeBattle.Instance.baseMonsList.FindAll(raider => raider.motionType == 1);
        // The same sum as for the rifle: 45 packs are enough for two.
        Assert.Equal(2, flyers.Count);
        Assert.All(flyers, raider => Assert.InRange(raider.Position.Y, 32, 60));
        // For each flyer a weapon of range type 1 has to reach him and one of type 0 must not, so
        // guns made for the ground can't hit him.
        Assert.All(flyers, raider => Assert.Equal((true, false), (Reaches(1, raider), Reaches(0, raider))));
        play.HasNoFaults();

        static bool Reaches(int range, Monster raider) => TargetFinder.CanHit(new WeaponData { attackRangeType = range }, raider);
    }

    [Fact]
    public void A_march_from_the_wasteland_is_a_raid_of_the_living_and_comes_again_to_whoever_leaves_it()
    {
        var store = new Store();
        using (var play = Play.InBunker(store, difficulty: 1).FightAtOnce())
        {
            play.Game.researchCenter!.data.level = 5;
            (TimeSystem.Instance.curDay, TimeSystem.Instance.preDay) = (30.2f, 30);
            March.Warn(isCertain: true);
            TheyCome(play);
            // Leaves in the middle of the march. The second play is made from the same store and
            // has to find the march again without another warning.
            play.Game.OnLeaveGame();
        }
        using var again = Play.InBunker(store).FightAtOnce();
        TheyCome(again);

        static void TheyCome(Play play)
        {
            play.Run(30);
            Assert.True(HomeBattle.IsOn);
            // The living have IDs from 550 on and are not marked as zombies. Both are checked,
            // because either could be wrong by itself.
            Assert.All(HomeBattle.Instance.baseMonsList, raider => Assert.True(raider.ID >= 550 && !raider.isZombie));
            play.HasNoFaults();
        }
    }
}
