/*
 * Plays night raids against the bunker on a simulated stage and checks what the battle and
 * preparation panels show and do. BeforeTheFight builds a bunker with a fixed wave and sounds the
 * alarm; InTheFight goes on from there and taps the button that begins the battle. A few tests
 * start from a plain bunker instead. The tests then tap, aim or call the panels directly, let time
 * pass with Run or RunUntil, and compare stock, clock speed and panel state. Panels and managers
 * are reached through static Instance properties, while the Play that a test holds is disposed at
 * its end.
 */
using Lamplight.Game.Tests.Army;

namespace Lamplight.Game.Tests.Defence;

/// <summary>A raid as it is played: chosen for, fired, thrown and bought with real taps.</summary>
public sealed class BattleDisplayTests
{
    /// <summary>
    /// In the units of the interface, not in pixels or in the world: the throwing test turns the
    /// landing place back with ToUi to compare it.
    /// </summary>
    static readonly Vector2 Field = new(120, -40);

    static BatterBattlePanel Display => BatterBattlePanel.Instance;
    static RepairBattlePanel Preparation => RepairBattlePanel.Instance;

    /// <summary>The horn has sounded and the picture has turned; the player hasn't begun yet.</summary>
    static Play BeforeTheFight(Action<Play>? prepare = null, int attackers = 30)
    {
        var play = Play.InBunker(difficulty: 1);
        play.Stage.Screen.Window = new Vector2(1600, 900);
        // Kinds 500 and 501 count as already introduced, so the window that explains new monsters
        // doesn't open over the fight.
        play.Stage.Store.Set("hasShowedMonInfo", "500_501_");
        play.Game.researchCenter!.data.level = 4;
        play.Game.battery!.turnOnPower = true;
        play.Game.AddObjToWareHouse(Ids.bulletID, 500, true);
        TimeSystem.Instance.curDay = 20.55f;
        RaidCalendar.Instance.firstWeek = 1; // nobody helps any more
        // Runs after the defaults, so a test can overwrite them, but before the wave is set and
        // the alarm given. A wave put in by prepare would be lost; tests that want another one
        // replace monDicListList on the Play they get back.
        prepare?.Invoke(play);
        // The outer list holds the waves, the dictionary the kind and its number, here 30 of kind
        // 500 unless the test says otherwise.
        HomeBattle.Instance.monDicListList = [[new() { [500] = attackers }]];
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        play.Run(7);
        return play;
    }

    static Play InTheFight(Action<Play>? prepare = null, int attackers = 30)
    {
        var play = BeforeTheFight(prepare, attackers);
        // The preparation page may or may not be open by now; the battle is begun from whichever
        // panel offers the button.
        play.Stage.Tap(Preparation.IsOpen ? Preparation.begianBattleBut : Display.atOnceBattleBut);
        play.Run(1);
        Assert.True(Display.enterBattle);
        return play;
    }

    [Fact]
    public void An_empty_road_passes_quickly_and_the_fight_at_the_usual_pace()
    {
        using var play = InTheFight();
        Assert.Equal(1, play.Stage.Clock.Scale);
        play.Run(2.5f);
        Assert.InRange(play.Stage.Clock.Scale, 1.2f, 3);
        // While nobody is near, the clock has sped up to between 1.2 and 3; once the foremost
        // attacker is closer than 45 it must be back at 1.
        play.RunUntil(() => HomeBattle.Instance.Foremost < 45, 30);
        Assert.Equal(1, play.Stage.Clock.Scale);
    }

    [Fact]
    public void Nobody_comes_before_the_player_has_chosen_and_what_he_chose_is_remembered()
    {
        using var play = BeforeTheFight(play => play.Game.battery!.guns.DoActiveWeapon(4));
        // The second gun took a place by itself, so there are five seconds to look again.
        play.Stage.Tap(Display.repairBattleBut);
        // Far longer than the five seconds: an open page holds the attack back until the player
        // begins it.
        play.Run(60);
        Assert.True(Preparation.IsOpen);
        Assert.Empty(HomeBattle.Instance.baseMonsList);

        var chosen = play.Game.battery!.data.repairBattleList;
        play.Stage.Tap(Preparation.weaponAList[1].Get<Button>()!);
        play.Stage.Tap(Preparation.weaponAList[1].subBut);
        // -1 marks an empty place. Gun 4 has been taken out of place 1 and is free for place 2,
        // while gun 0 still holds place 0. That is why the loop below expects 0 to be refused,
        // leaving -1, and 4 to be set.
        Assert.Equal([0, -1], chosen.Take(2));
        Preparation.OnClickSetUnit(Preparation.weaponAList[2]);
        foreach (var (kind, now) in new[] { (0, -1), (4, 4) }) // the main gun stands already
        {
            Preparation.OnConfirmChoicedOneUnit(BattleChoice.Candidates(0).Find(choice => choice.Id == kind));
            Assert.Equal(now, chosen[2]);
        }
        Assert.Contains("waringLine 同类单元已经设置", play.Said);
        play.Stage.Tap(Preparation.begianBattleBut);
        play.Run(20);
        Assert.NotEmpty(HomeBattle.Instance.baseMonsList);
        Assert.Equal([0, 4], Display.weaponUnitList.Where(gun => gun.data != null).Select(gun => gun.data!.ID));
        play.HasNoFaults();
    }

    [Fact]
    public void Everything_that_can_be_chosen_for_the_night_is_explained()
    {
        // The prepared gun, squad and barrier science give the four kinds of choice something to
        // offer; a kind with an empty list would fail the first assertion.
        using var play = BeforeTheFight(play =>
        {
            play.Game.battery!.guns.DoActiveWeapon(1);
            play.Squad(play.BuildCamp(), 1704, 2);
            play.Game.researchCenter!.data.scienceDataList.Find(science => science.forItemId == Barriers.FirstID)!.isActive = true;
        });
        foreach (var kind in Enumerable.Range(0, 4))
        {
            Assert.NotEmpty(BattleChoice.Candidates(kind));
            // Text keys such as weapon_5 carry an underscore, so one in a story shows that a key
            // stands where words should.
            Assert.All(BattleChoice.Candidates(kind),
                choice => Assert.True(choice.Story.Length > 0 && !choice.Story.Contains('_'), $"{choice.Id}: \"{choice.Story}\""));
        }
    }

    [Fact]
    public void Who_comes_is_looked_up_in_the_handbook_and_not_among_the_goods()
    {
        using var play = BeforeTheFight();
        if (!Preparation.IsOpen) play.Stage.Tap(Display.repairBattleBut);
        play.Run(1);
        play.Stage.Tap(Preparation.comers.Cells[0].Get<ComerCard>()!.face);
        play.Run(1);
        Assert.Equal((true, false), (HandBookInfoWin.Instance.IsOpen, ItemInfoWin.Instance.IsOpen));
        Assert.Equal(GUItool.NameOf(500), HandBookInfoWin.Instance.unitName.text);
        // Closing the handbook must lead back to the preparation page, not to the bunker's main
        // panel.
        HandBookInfoWin.Instance.OnExit();
        Assert.Equal((true, false), (Preparation.IsOpen, MainUIPanel.Instance.IsOpen));
    }

    [Fact]
    public void A_gun_that_somebody_fears_is_found_from_beside_his_face()
    {
        const int Spitter = 516, Canisters = 5;
        using var play = BeforeTheFight(play => play.Game.battery!.data.weaponDataDic[Canisters].isActive = true);
        if (!Preparation.IsOpen) play.Stage.Tap(Display.repairBattleBut);
        // Set only now, because BeforeTheFight writes its own wave after prepare; FlashData then
        // brings the new comer onto the page.
        HomeBattle.Instance.monDicListList = [[new() { [Spitter] = 1 }]];
        Preparation.FlashData();
        play.Run(1);
        play.Stage.Tap(Preparation.comers.Cells[0].Get<ComerCard>()!.guns.Cells[1].Get<Button>()!);
        Assert.Equal(play.Stage.Texts["weapon_" + Canisters], Preparation.objName.text);
        play.Stage.Tap(Preparation.confirmBut);
        play.Run(.2f);
        Assert.True(Preparation.comers.Cells[0].Get<ComerCard>()!.guns.Cells[1].Get<Button>()!.selected);
    }

    [Fact]
    public void Space_begins_the_fight_and_only_the_next_stroke_pauses_it()
    {
        using var play = BeforeTheFight();
        if (!Preparation.IsOpen) play.Stage.Tap(Display.repairBattleBut);
        play.Run(.1f);
        // The first stroke starts the fight at pace 1, the second stops the clock at 0. The key
        // stays down for 40 steps of .05, two seconds, so a held key that counted as several
        // strokes could give the wrong pace.
        foreach (var pace in new[] { 1f, 0f })
        {
            play.Stage.Input.KeyDown(Key.Space);
            for (var frame = 0; frame < 40; frame++) play.Stage.Step(.05f);
            play.Stage.Input.KeyUp(Key.Space);
            play.Stage.Step(.05f);
            Assert.Equal((true, pace), (Display.enterBattle, play.Stage.Clock.Scale));
        }
    }

    [Fact]
    public void A_gun_fired_by_hand_shoots_where_the_player_aims()
    {
        using var play = InTheFight();
        play.Run(12);
        var (fire, gun) = (play.Game.battery!.fire, play.Game.battery.guns.Main!);
        Display.OnAimTarget(.2f, .9f);
        // Noted after aiming and before the shot, to show that firing neither moves the mark nor
        // turns the gun to another target.
        var aim = fire.aimRef.WorldPosition;
        Display.weaponUnitList[0].ChoiceAndActiveWeapon();
        play.Run(.3f);
        Assert.Equal((aim, fire.aimRef), (fire.aimRef.WorldPosition, gun.target));
    }

    /// <summary>Who looks chooses better than the sentries, and sees the difference.</summary>
    [Fact]
    public void A_click_into_the_crowd_turns_the_guns_there_for_a_moment()
    {
        using var play = InTheFight();
        Display.weaponUnitList[0].OnSwith();
        var (fire, gun) = (play.Game.battery!.fire, play.Game.battery.guns.Main!);
        play.RunUntil(() => HomeBattle.Instance.Alive.Any(monster => monster.Position.X < 25), most: 60);
        // The gun's strength while it chooses for itself, read before the tap. Being led must
        // raise it by more than a fifth, and after the run of 8 it has to be exactly this value
        // again.
        var alone = gun.Attack;
        play.Stage.Tap(HomeBattle.Instance.Alive.MinBy(monster => monster.Position.X)!.Object);
        play.Run(.1f);
        Assert.True(gun.Attack > 1.2f * alone);
        Assert.InRange(Vector3.Distance(gun.target!.WorldPosition, fire.aimRef.WorldPosition), 0, 6);
        play.Run(8);
        Assert.Equal((false, alone), (fire.IsLed, gun.Attack));
    }

    [Fact]
    public void A_free_place_can_be_chosen_though_somebody_comes_near_it()
    {
        using var play = InTheFight(play =>
        {
            play.Game.battery!.data.repairBattleList[Barriers.FirstPlace] = 1300;
            play.Game.AddObjToWareHouse(1300, 4, true);
        });
        play.RunUntil(() => HomeBattle.Instance.Alive.Any(), most: 60);
        var place = DefenceGround.Instance.defenceBaseSignList.First(place => place.IsFree);
        // Puts an attacker 3 beside the free place, where he could compete for the tap, which must
        // still go to the place.
        HomeBattle.Instance.Alive.First().Position = place.Position + new Vector3(3, 0, 0);
        play.Stage.Tap(place.Object);
        play.Run(.1f);
        Assert.True(DefenceGround.Instance.IsChoosing);
    }

    [Theory, InlineData(500, "advice_point"), InlineData(15, "advice_bullets")]
    public void Whoever_never_points_still_hears_that_the_rounds_run_out(int rounds, string advice)
    {
        using var play = InTheFight(attackers: 90);
        Display.weaponUnitList[0].OnSwith();
        play.RunUntil(() => HomeBattle.Instance.Alive.Count(monster => monster.Position.X < 30) > 3, most: 60);
        // Adds the difference between the wanted and the held rounds, which is negative if more
        // are held: with 400 held and 15 wanted it is -385. It is worked out after the wait,
        // because the automatic gun uses up rounds meanwhile.
        play.Game.AddObjToWareHouse(Ids.bulletID, rounds - play.Game.GetObjStoredNum(Ids.bulletID), true);
        var words = play.Find<BattleAdvice>().words;
        play.RunUntil(() => words.text == Text(advice), most: 20);
        Assert.Equal(Text(advice), words.text);
    }

    /// <summary>
    /// Science, airship and power are prepared alike in both runs; only helpsInBattle differs, so
    /// whether the mark shows hangs on the player's wish alone.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void The_airship_marks_a_crowd_for_whoever_has_asked_it_to_help(bool isAsked)
    {
        using var play = InTheFight(play =>
        {
            play.Game.researchCenter!.GetScienceData((int)scienceType.scanArea)!.isActive = true;
            var lookout = Airships.Instance.feiting.data;
            (lookout.isActive, lookout.curPower, lookout.helpsInBattle) = (true, lookout.GetDefPower(), isAsked);
        }, attackers: 90);
        play.RunUntil(() => HomeBattle.Instance.Alive.Count(monster => monster.Position.X < 30) > 8, most: 60);
        play.Run(1);
        Assert.Equal(isAsked, play.Find<LookoutMark>().frame.Object.IsShown);
    }

    [Fact]
    public void Who_buys_ammunition_keeps_automatic_fire()
    {
        using var play = InTheFight(play => play.Game.AddOrSubDiamond(500));
        var gun = Display.weaponUnitList[0];
        gun.OnSwith();
        Assert.True(gun.data!.isAuto);
        Display.lackBulletWin.FlashData();
        // Tells the window which ammunition is meant, for OnBuyBullet takes no argument.
        Display.lackBulletWin.FlashOnClick(gun.data.bulletId);
        var before = play.Game.GetObjStoredNum(gun.data.bulletId);
        Display.lackBulletWin.OnBuyBullet();
        play.Run(.1f);
        Assert.True(play.Game.GetObjStoredNum(gun.data.bulletId) > before);
        Assert.True(gun.data.isAuto);
    }

    [Fact]
    public void The_bunkers_display_stays_away_whatever_is_closed_in_the_fight()
    {
        using var play = InTheFight();
        foreach (var panel in (PanelBase[])[SciencePanel.Instance, IllustratedHandbookPanel.Instance])
        {
            panel.FlashData();
            // Closing a panel must not bring back the main panel while the fight goes on. The type
            // name in the assertion tells which panel did.
            panel.OnExit();
            Assert.False(MainUIPanel.Instance.IsOpen, panel.GetType().Name);
        }
        // What was won can be looked at, but leads nowhere.
        foreach (var id in new[] { 1, 22, Ids.foodId })
        {
            ItemInfoWin.Instance.FlashDataById(id);
            var window = ItemInfoWin.Instance;
            Assert.DoesNotContain([window.goGreenHouseBut, window.goFacteryBut, window.goExplore, window.outputBuildingPosBut], way => way.Active);
        }
    }

    [Fact]
    public void A_volley_is_paid_when_it_is_fired_and_needs_ammunition_power_and_a_loaded_gun()
    {
        // With curWeaponNum at 3 a volley costs 3 rounds. The second tap comes while the gun is
        // still loading and must cost nothing, so the stock is down by 3 and not by 6.
        using var play = InTheFight(play => play.Game.battery!.data.weaponDataDic[0].curWeaponNum = 3);
        var (gun, stock) = (Display.weaponUnitList[0], play.Game.GetObjStoredNum(Ids.bulletID));
        play.Stage.Tap(gun.Get<Button>()!);
        play.Run(.3f);
        play.Stage.Tap(gun.Get<Button>()!); // still loading
        play.Run(.2f);
        Assert.Equal(stock - 3, play.Game.GetObjStoredNum(Ids.bulletID));
        play.Run(2);
        // Asks for the whole former stock, 3 more than is left, so that the next tap meets an
        // empty store.
        play.Game.SubObjFormWareHouse(Ids.bulletID, stock);
        play.Stage.Tap(gun.Get<Button>()!);
        Assert.Contains("waringLine 没有足够的弹药", play.Said);
        play.HasNoFaults();
    }

    [Fact]
    public void A_gun_that_was_shot_off_says_so_and_neither_fires_nor_asks_for_rounds()
    {
        using var play = InTheFight(play =>
        {
            play.Game.battery!.guns.DoActiveWeapon(3);
            play.Game.SubObjFormWareHouse(1027, play.Game.GetObjStoredNum(1027));
        });
        var mortar = Display.weaponUnitListB[0];
        // Gun 3 fires 1027 and the store of it was emptied, so the kind counts as lacking while
        // the gun is up. Without this check the later one, that a downed gun asks for nothing,
        // would prove little.
        Assert.Contains(1027, BatterBattlePanel.LackedBullets());
        play.Game.battery!.guns.TakeDown();
        play.Run(.1f);
        play.Stage.Tap(mortar.Get<Button>()!);
        Assert.True(mortar.downG.IsShown);
        Assert.Contains("waringLine turret_gun_is_down", play.Said);
        Assert.DoesNotContain(1027, BatterBattlePanel.LackedBullets());
        play.Game.battery.guns.PutUp();
        play.Game.AddObjToWareHouse(1027, 10, true);
        play.Run(.1f);
        Assert.True(mortar.CanShot() && !mortar.downG.IsShown);
        play.HasNoFaults();
    }

    [Fact]
    public void What_is_thrown_lands_where_the_finger_let_go_unless_it_is_put_back()
    {
        using var play = InTheFight(play =>
        {
            play.Game.battery!.guns.DoActiveWeapon(3);
            play.Game.AddObjToWareHouse(1027, 10, true);
        });
        var mortar = Display.weaponUnitListB[0];
        play.Stage.Tap(mortar.Get<Button>()!);
        // Time slows to a tenth while the player looks for a place, and picking the gun costs
        // nothing yet: after cancelling, the 10 rounds are still there.
        Assert.Equal(.1f, play.Stage.Clock.Scale, .01f);
        play.Stage.Tap(Display.cancelSetBut);
        Assert.Null(Display.clickieWeaponUnit);
        Assert.Equal(10, play.Game.GetObjStoredNum(1027));

        play.Stage.Tap(mortar.Get<Button>()!);
        play.Stage.Tap(Field);
        Assert.Equal(1, play.Stage.Clock.Scale);
        // Read right after the tap, since curDorpPos goes back to zero once the throw is over, as
        // the last assertion on it checks. Only X is compared, within 10 units of the interface.
        var place = play.Game.battery!.guns.GetWeapnListByWeaponId(3)[0].curDorpPos;
        Assert.Equal(Field.X, play.Stage.Screen.ToUi(place, play.Stage.Shown.MainEye!).X, 10f);
        play.Run(2);
        Assert.Equal(9, play.Game.GetObjStoredNum(1027));
        play.Run(10);
        Assert.Equal(Vector3.Zero, play.Game.battery.guns.GetWeapnListByWeaponId(3)[0].curDorpPos);
        play.HasNoFaults();
    }

    /// <summary>What was paid for is on the field, also for players who never look at the page of the evening.</summary>
    [Fact]
    public void The_first_barrier_of_a_kind_stands_ready_for_the_night()
    {
        using var play = Play.InBunker(difficulty: 1);
        // Material for two barriers, and both are built: the kind must still stand only once in
        // AtHand.
        foreach (var (material, count) in play.Game.itemDefData[1301].GetMatDic()) play.Game.AddObjToWareHouse(material, 2 * count, true);
        var card = play.Stage.Resources.Make("Defence/Ground/DefenceBuildingUnit")!.Get<DefenceBuildingUnit>()!;
        card.FlashData(1301);
        card.OnBuildUnit();
        card.OnBuildUnit();
        Assert.Equal([1301], Barriers.AtHand);
    }

    /// <summary>A tap on its card takes the next free place, the hand any; once all are set the card is gone.</summary>
    [Fact]
    public void A_barrier_goes_from_its_card_onto_the_field()
    {
        using var play = InTheFight(play =>
        {
            play.Game.battery!.data.repairBattleList[Barriers.FirstPlace] = 1300;
            play.Game.AddObjToWareHouse(1300, 2, true);
        });
        play.RunUntil(() => Display.barriers.Cells.Count > 0, most: 5);
        var (input, screen) = (play.Stage.Input, play.Stage.Screen);
        var places = DefenceGround.Instance.defenceBaseSignList;
        // Two barriers are in store. This tap uses one on places[0], the drag below the other on
        // the wanted place, after which stock and cards are both 0.
        play.Stage.Tap(Display.barriers.Cells[0]);
        play.Run(.1f);
        Assert.Equal([places[0]], places.Where(place => !place.IsFree));

        var wanted = places.Where(place => place.IsFree).MinBy(place => MathF.Abs(Seen(place).X))!; // far from the edges, where the eye moves
        // Time passes between press, move and release, so that they fall into different frames as
        // in a real drag. The place is projected anew for the release, as the eye may have moved
        // meanwhile.
        input.Press(screen.ToPixels(play.Stage.Widgets.PlaceOf(Display.barriers.Cells[0].Get<Widget>()!)!.Value.Middle));
        play.Run(.1f);
        input.Move(screen.ToPixels(Seen(wanted)));
        play.Run(.1f);
        input.Release(screen.ToPixels(Seen(wanted)));
        play.Run(.2f);
        Assert.Equal([places[0], wanted], places.Where(place => !place.IsFree));
        Assert.Equal((0, 0), (play.Game.GetObjStoredNum(1300), Display.barriers.Cells.Count));

        Vector2 Seen(DefenceBaseSign place) => play.Stage.Screen.ToUi(place.Position, play.Stage.Shown.MainEye!) is var at ? new(at.X, at.Y) : default;
    }

    /// <summary>A barrier is set with two taps, holds walkers back until it breaks, and goes home if it doesn't.</summary>
    [Fact]
    public void A_barrier_stops_them_until_it_breaks()
    {
        using var play = InTheFight(play =>
        {
            play.Game.battery!.data.repairBattleList[Barriers.FirstPlace] = 1300;
            play.Game.AddObjToWareHouse(1300, 4, true);
        });
        // Two taps for a place: the first opens its sign, which gets a moment to appear, the
        // second hits the sign's first child and sets the barrier. Four places use up the four in
        // store.
        foreach (var place in DefenceGround.Instance.defenceBaseSignList.Take(4))
        {
            play.Stage.Tap(place.Object);
            play.Run(.3f);
            play.Stage.Tap(place.defenceSignMood!.Object.Children[0]);
        }
        Assert.Equal(0, play.Game.GetObjStoredNum(1300));
        Assert.Equal(1, play.Stage.Clock.Scale);
        var whole = play.Game.battery!.data.hp;
        var held = 0;
        // The barriers are tested before the walkers are looked at, so a breach in the last step
        // ends the loop first, and somebody behind the line by then is no failure.
        while (held < 250 && DefenceGround.Instance.defenceBaseSignList.Take(4).All(place => place.curDefence.Exists()))
        {
            var walkers = HomeBattle.Instance.baseMonsList.FindAll(monster => monster.Exists() && monster.IsAlive);
            Assert.DoesNotContain(walkers, monster => monster.Position.X < 11);
            // Counting starts when a walker is between 11 and 13. A count stands for a run of .2,
            // so the required more than 25 are over five seconds of holding, and 250 ends the wait
            // after fifty.
            if (held > 0 || walkers.Exists(monster => monster.Position.X is > 11 and < 13)) held++;
            play.Run(.2f);
        }
        Assert.True(held > 25, "nobody was held back");
        Assert.Equal(whole, play.Game.battery.data.hp);
        play.RunUntil(() => play.Game.battery.data.hp < whole, most: 200);
        Assert.True(play.Game.battery.data.hp < whole, "nobody came through");
        var standing = DefenceGround.Instance.defenceBaseSignList.Count(place => place.curDefence.Exists());
        Assert.InRange(standing, 0, 3);
        HomeBattle.Instance.CleanMonAsOverBattle();
        play.Run(20);
        // What still stands comes back into the store, what broke doesn't: with three left
        // standing the stock goes from 0 to 3.
        Assert.Equal(standing, play.Game.GetObjStoredNum(1300));
        play.HasNoFaults();
    }

    /// <summary>
    /// The pairs stand on both sides of the steps: room for 49 rounds gives a pack of 5, for 50 a
    /// pack of 10; 199 gives 20 and 200 gives 40.
    /// </summary>
    [Theory]
    [InlineData(10, 2)]
    [InlineData(49, 5)]
    [InlineData(50, 10)]
    [InlineData(199, 20)]
    [InlineData(200, 40)]
    [InlineData(1200, 150)]
    [InlineData(9, 1)] // never nothing for something
    public void Ammunition_comes_in_packs_for_the_gun_that_needs_it(int room, int pack)
    {
        using var play = Play.InBunker(difficulty: 1);
        var gun = play.Game.battery!.data.weaponDataDic[0];
        (gun.curWeaponNum, gun.interval, gun.shotNum, gun.stepShotNum, gun.cd) = (1, 1, 1, 0, (int)MathF.Floor(120000f / (room + .5f)));
        // The cd above is worked back from the wanted room: for 49 rounds 120000 / 49.5 is 2424.2,
        // cut to 2424. This makes sure the gun really comes to that room before the pack is
        // judged.
        Assert.Equal(room, gun.GetMaxBulletCapcity());
        Assert.Equal(pack, BulletPack.Size(Ids.bulletID));
        (play.Game.curdiamond, var stock) = (BulletPack.Cost(Ids.bulletID), play.Game.GetObjStoredNum(Ids.bulletID));
        for (var click = 0; click < 2; click++) // for the second one nothing is left to pay with
        {
            BulletPack.Buy(Ids.bulletID, () => { });
            // The diamonds were exactly the price of one pack, so the first click leaves 0 and the
            // second changes nothing; both turns expect the same pair.
            Assert.Equal((0, stock + pack), (play.Game.curdiamond, play.Game.GetObjStoredNum(Ids.bulletID)));
        }
    }

    [Fact]
    public void The_power_store_is_filled_by_as_much_as_can_be_paid()
    {
        using var play = InTheFight();
        var (power, window) = (play.Game.powerStation!, Display.lackPowerWin);
        var (room, price) = (power.GetMaxCapcity(), LackPowerInBattleWin.GetCostV());
        // Nothing, one too few and two too many. With price - 1 the store fills to (price - 1) /
        // price of its room and the diamonds are gone; with price + 2 it is full and 2 are left.
        foreach (var held in new[] { 0, price - 1, price + 2 })
        {
            // Emptied anew, or what was bought in the turn before would count.
            power.AddOrSubCapcity(-power.GetCurCapcity());
            play.Game.curdiamond = held;
            window.FlashData();
            play.Stage.Step(.01f);
            Assert.Equal(.01f, play.Stage.Clock.Scale);
            play.Stage.Tap(window.confirmbut);
            Assert.Equal(MathF.Min(1, (float)held / price) * room, power.GetCurCapcity(), room * .01f);
            Assert.Equal(held >= price ? held - price : 0, play.Game.curdiamond);
            window.OnClose();
        }
        play.HasNoFaults();
    }

    /// <summary>Each kind is introduced once on this machine, and all of a night on one page, also those of later waves.</summary>
    [Fact]
    public void New_kinds_are_explained_once_and_together()
    {
        // Replaces the default entry, for prepare runs after it: 501 is known and 500 is not,
        // while x is no number and must do no harm.
        using var play = BeforeTheFight(play => play.Stage.Store.Set("hasShowedMonInfo", "501_x_"));
        HomeBattle.Instance.monDicListList = [[new() { [500] = 8, [501] = 8 }], [new() { [504] = 8 }]];
        play.Stage.Tap(Preparation.IsOpen ? Preparation.begianBattleBut : Display.atOnceBattleBut);
        play.Run(6);
        Assert.True(Display.monInfoWin.IsOpen);
        // 504 comes only in the second wave, yet counts as seen after this one page.
        Assert.Equal([500, 501, 504], SeenMonsters.All.Order());
        play.Stage.Tap(Display.monInfoWin.closeBut);
        Assert.False(Display.monInfoWin.IsOpen);
        // Asked for a second time, a known kind must neither open the window nor leave the clock
        // slowed.
        Display.monInfoWin.ShowMonInfo(500);
        play.Run(5);
        Assert.False(Display.monInfoWin.IsOpen);
        Assert.Equal(1, play.Stage.Clock.Scale);
    }

    /// <summary>The first raid is a lesson: who only watches it wins it, with scars.</summary>
    [Theory, InlineData(1), InlineData(2)]
    public void Nobody_loses_the_first_raid(int difficulty)
    {
        using var play = Play.InBunker(difficulty: difficulty).FightAtOnce();
        (TimeSystem.Instance.curDay, TimeSystem.Instance.curWeek, RaidCalendar.Instance.firstWeek) = (20.55f, 2, -1);
        play.Game.researchCenter!.data.level = 4;
        play.Game.AddObjToWareHouse(Ids.bulletID, 300, true);
        // Null until the raid is decided; the handler is attached before the attack, so that the
        // end can't be missed.
        bool? isWon = null;
        HomeBattle.Instance.Ended += won => isWon = won;
        HomeBattle.Instance.ZombieFloorAttack(false);
        play.RunUntil(() => isWon != null, most: 900);
        Assert.True(isWon);
        // Some damage is required as well: the battery keeps at least a fifth of its strength, but
        // no more than 99 percent.
        Assert.InRange(play.Game.battery!.data.hp / play.Game.battery.data.GetDefHP(), .2f, .99f);
    }
}
