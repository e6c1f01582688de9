/*
 * Tries out single shots and guns against monsters that stand still in a raid. Crowd sets up the
 * battle and its targets, Gun builds a weapon outside the turret, and Shoot puts a bullet into the
 * world without the gun firing it. A test then changes levels or places, lets time run, and reads
 * the harm as the gap between HP and GetDefHP. That works because Crowd fills up HP after it has
 * set the base value. The caller owns the Play and has to dispose it.
 */
namespace Lamplight.Game.Tests.Combat;

public sealed class ShotTests
{
    /// <summary>A raid at night, with so many of the dead in a crowd before the turret who only stand there.</summary>
    internal static (Play Play, List<Monster> Crowd) Crowd(int count, float x = 26, int id = 500)
    {
        var play = Play.InBunker(difficulty: 1);
        TimeSystem.Instance.curDay = 20.95f;
        var battle = HomeBattle.Instance;
        battle.curWave = 0;
        battle.enterBattle = true;
        // ToList at the end creates the monsters here and once; a lazy query would put new ones
        // into the battle at each pass.
        var crowd = Enumerable.Range(0, count).Select(i =>
        {
            var monster = battle.CreateMon(id, false, 5)!;
            // Rows of five: i % 5 goes along x, the whole part of i / 5 along z. With x 26, number
            // 7 stands at x 28.6 and z 4.3.
            monster.Position = new Vector3(x + i % 5 * 1.3f, 30.2f, 3 + i / 5 * 1.3f);
            (monster.data.baseHp, monster.doAttack) = (100000, false);
            // The base value has just been raised to 100000, so HP must follow, or an unhurt
            // monster would already look wounded. The large number also lets it outlive most hits,
            // so that harm can be measured.
            monster.HP = monster.data.GetDefHP();
            monster.StandStill();
            return monster;
        }).ToList();
        return (play, crowd);
    }

    internal static Weapon Gun(Play play, int kind)
    {
        var gun = play.Stage.Resources.Make($"Prefabs/Gun/{kind}")!.Get<Weapon>()!;
        gun.Position = new Vector3(-2, 36, 5.5f);
        // The gun gets a clone of the table's row, since tests go on to change levels in gun.data.
        gun.Init(play.Game.weaponDefData[kind].Clone());
        gun.SetDorpPos(new Vector3(28, 30.2f, 5));
        return gun;
    }

    /// <summary>
    /// Each gun with the shots of its kind, at a crowd: how many are hurt by one volley, at least. What is
    /// thrown also arrives at the far end.
    /// </summary>
    [Theory]
    [InlineData(1, 3), InlineData(3, 6), InlineData(5, 5), InlineData(10, 1, 12), InlineData(11, 3), InlineData(12, 2), InlineData(13, 8),
     InlineData(14, 1), InlineData(16, 6), InlineData(18, 5), InlineData(9, 1)]
    [InlineData(3, 6, 62), InlineData(5, 2, 62), InlineData(11, 3, 62), InlineData(13, 8, 62), InlineData(16, 6, 62), InlineData(18, 2, 62)]
    public void A_volley_hurts_those_whom_it_is_meant_for(int kind, int atLeast, float away = 26)
    {
        var (play, crowd) = Crowd(20, away);
        using var _ = play;
        crowd.ForEach(monster => monster.SetMaxSpeed(0)); // what is thrown far takes a while
        CamContrallor.Instance.Position = new Vector3(26, 30, 0);
        var gun = Gun(play, kind);
        // The mark lies two behind the crowd's front, but not nearer than 28: a crowd at 12 gives
        // 28, one at 62 gives 64.
        gun.SetDorpPos(new Vector3(MathF.Max(away, 26) + 2, 30.2f, 5));
        gun.InitBefShot();
        // 25 seconds in steps of a sixtieth. Fire is called in the first 120 steps, two seconds,
        // and the rest is left for shots to arrive and take effect.
        for (var i = 0; i < 25 * 60; i++)
        {
            if (i < 120) gun.Fire(crowd[7].Object);
            play.Stage.Step(1 / 60f);
        }
        // Whoever is gone counts as hurt, and is asked about first, so HP is read just from those
        // who still exist.
        var hurt = crowd.Count(monster => !monster.Exists() || monster.HP < monster.data.GetDefHP());
        Assert.True(hurt >= atLeast, $"only {hurt} hurt");
        // Comes before the count of faults so that a failure shows the text of up to three
        // exceptions and not a bare number.
        Assert.Equal("", string.Join('\n', play.Stage.Log.Lines.Where(line => line.Contains("Exception")).Take(3)));
        Assert.Equal(0, play.Stage.Log.Faults);
    }

    static Bullet Shoot(Play play, Weapon gun, Vector3 at, Vector3 speed = default, string kind = "")
    {
        // Without a kind the prefab is the one named after the gun's ID; a name such as "any"
        // picks another shot, which still carries this gun's data.
        var shot = play.Stage.Resources.Make($"Prefabs/Shot/{(kind == "" ? gun.ID : kind)}")!.Get<Bullet>()!;
        shot.Position = at;
        shot.FlashData(gun.data.GetAttack(), gun);
        // Set last, so the shot starts with the speed the caller asked for, which is zero by
        // default.
        shot.Body.Velocity = speed;
        return shot;
    }

    [Fact]
    public void A_mine_waits_in_the_ground_until_somebody_steps_on_it()
    {
        var (play, crowd) = Crowd(1);
        using var _ = play;
        var monster = crowd[0];
        var mine = Shoot(play, Gun(play, 6), new Vector3(20, 33, 5));
        // Right below the falling mine, to show that meeting a body on the way down does not set
        // it off. Afterwards the monster is moved ten away while the mine settles.
        monster.Position = new Vector3(20, 32, 5);
        play.Run(0.3f);
        Assert.True(mine.IsFlying, "it went off in the air");
        monster.Position = new Vector3(30, 30.2f, 5);
        play.Run(2);
        Assert.True(mine.IsFlying && monster.HP == monster.data.GetDefHP());
        monster.Position = mine.Position;
        play.Run(0.1f);
        Assert.True(!mine.IsFlying && monster.HP < monster.data.GetDefHP());
    }

    [Theory, InlineData(5), InlineData(4)]
    public void Fire_and_beams_light_the_oil_and_it_burns_for_ten_seconds_at_most(int lighter)
    {
        var (play, crowd) = Crowd(10);
        using var _ = play;
        var oil = Shoot(play, Gun(play, 15), new Vector3(28, 32, 4));
        play.Run(3);
        Assert.True(oil.IsFlying && !oil.infire);
        Assert.All(crowd, monster => Assert.Equal(monster.data.GetDefHP(), monster.HP));
        // The firebomb is dropped beside the oil, whereas gun 4 has to be fired at a monster;
        // number 2 stands at x 28.6 and z 3, close to the oil.
        if (lighter == 5) Shoot(play, Gun(play, lighter), new Vector3(27, 32, 4));
        else Gun(play, lighter).Fire(crowd[2].Object);
        play.Run(3);
        Assert.True(oil.infire);
        Assert.Contains(crowd, monster => monster.HP < monster.data.GetDefHP());
        // With the three seconds before, eleven have passed since the lighter was used, more than
        // the oil may burn.
        play.Run(8);
        Assert.False(oil.IsFlying);
    }

    /// <summary>Also for whoever walks through it in a moment.</summary>
    [Fact]
    public void Fire_that_lasts_longer_burns_no_less()
    {
        var (play, crowd) = Crowd(2);
        using var _ = play;
        foreach (var (monster, level) in crowd.Zip([0, 10]))
        {
            var gun = Gun(play, 5);
            gun.data.lastLv = level;
            // The hit is dealt directly, so flight and aim play no part and the two monsters
            // differ just in the level of lastLv.
            monster.OnHurtByBullet(Shoot(play, gun, new Vector3(0, 40, 5)));
        }
        // Taken before any time runs, so this is the harm of the hit alone. It must be the same at
        // both levels; the longer fire shows only after the eight seconds below.
        var harm = crowd.ConvertAll(monster => monster.data.GetDefHP() - monster.HP);
        Assert.Equal(harm[0], harm[1], 1f);
        play.Run(8);
        Assert.True(crowd[1].HP < crowd[0].HP - 5 * harm[0]);
    }

    [Fact]
    public void Burning_oil_sticks_to_the_feet_for_a_while_also_in_the_rain()
    {
        var (play, crowd) = Crowd(1);
        using var _ = play;
        var (monster, gulp) = (crowd[0], Shoot(play, Gun(play, 10), new Vector3(0, 40, 5)));
        monster.SetMaxSpeed(monster.maxSpeed = 2); // less than on a dry road
        // Two hits must slow down no more than one: 2 × 0.7 gives the expected 1.4, while slowing
        // twice would give 0.98.
        for (var hit = 0; hit < 2; hit++) monster.OnHurtByBullet(gulp);
        Assert.Equal(1.4f, monster.PathSpeed, .01f);
        play.Run(3.5f);
        Assert.Equal(2, monster.PathSpeed, .01f);
    }

    [Fact]
    public void Who_hangs_on_gas_and_catches_fire_counts_as_fallen_to_that_gun()
    {
        const int Balloonist = 517, Firebombs = 5;
        var (play, crowd) = Crowd(1, id: Balloonist);
        using var _ = play;
        var fell = new List<int>();
        HomeBattle.Instance.Fell += monster => fell.Add(monster.ID);
        var gun = Gun(play, Firebombs);
        gun.isBatteryWeapon = true;
        crowd[0].OnHurtByBullet(Shoot(play, gun, new Vector3(10, 40, 4)));
        // The hit itself must not kill. It is the fire in the next five seconds that does, and the
        // fall still has to be reported once and credited to gun 5.
        Assert.True(crowd[0].IsAlive);
        play.Run(5);
        Assert.False(crowd[0].Exists());
        Assert.Equal([Balloonist], fell);
        Assert.Equal(1, HomeBattle.Instance.felledBy[Firebombs]);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_needle_pins_whom_it_hits_and_current_runs_through_the_needles(bool isSung)
    {
        var (play, crowd) = Crowd(2);
        using var _ = play;
        var gun = Gun(play, 13);
        var needles = Enumerable.Range(0, 3).Select(i =>
        {
            var needle = ShotPool.Here.Take("needle");
            // The needles come down at x 18, 22 and 26. The first monster is placed under the last
            // of them, the second at 40, away from all three.
            needle.Position = new Vector3(18 + 4 * i, 33, 3);
            needle.FlashData(50, gun);
            needle.Body.Velocity = new Vector3(0, -30, 0);
            return needle;
        }).ToList();
        crowd[0].Position = new Vector3(26, 30.2f, 3);
        crowd[1].Position = new Vector3(40, 30.2f, 3);
        play.Run(0.5f);
        Assert.True(crowd[0].HP < crowd[0].data.GetDefHP() && crowd[0].actionState == ActionState.dizzy);
        // Read after the needle has struck, so that a further loss can be put down to the current.
        var before = crowd[0].HP;
        // Either gun 7 sets off the current, or the first needle alone is charged and has to pass
        // it on to the other two. Just in the latter case is the distant monster required to stay
        // unhurt.
        if (isSung) Gun(play, 7).DoShot();
        else needles[0].OnGetFlash(new TransFlashData());
        play.Run(1.9f);
        Assert.All(needles, needle => Assert.True(needle.Get<Needle>()!.IsElectrified));
        Assert.True(crowd[0].HP < before);
        if (!isSung) Assert.Equal(crowd[1].data.GetDefHP(), crowd[1].HP);
    }

    [Fact]
    public void A_hunting_needle_goes_through_one_after_the_other()
    {
        var (play, crowd) = Crowd(8);
        using var _ = play;
        var needle = ShotPool.Here.Take("dart");
        needle.Position = new Vector3(22, 34, 4);
        needle.FlashData(50, Gun(play, 13));
        play.Run(9.5f);
        Assert.InRange(crowd.Count(monster => monster.HP < monster.data.GetDefHP()), 3, 8);
        Assert.False(needle.IsFlying);
        Assert.Equal(0, play.Stage.Log.Faults);
    }

    [Fact]
    public void Out_of_a_thrown_pod_climbs_a_small_one_that_does_not_last()
    {
        var (play, crowd) = Crowd(1);
        using var _ = play;
        var pod = ShotPool.Here.Take("pod");
        pod.belongPlayer = false;
        pod.Position = new Vector3(15, 36, 4);
        pod.FlashData(50, null);
        play.Run(3);
        // The one monster besides the crowd's must have come out of the pod. It has less than half
        // the health its table row gives, and stands near x 15, where the pod was dropped.
        var small = Assert.Single(HomeBattle.Instance.baseMonsList, monster => monster.Exists() && monster != crowd[0]);
        Assert.True(small.HP * 2 < play.Game.monsterDefData[small.ID].GetDefHP() && small.Position.X is > 0 and < 17,
            $"{small.ID} {small.HP} {small.Position}");
        play.Run(13);
        Assert.False(small.Exists());
        Assert.Equal(0, play.Stage.Log.Faults);
    }

    [Fact]
    public void The_ball_carries_off_whom_it_meets_and_they_die_with_it()
    {
        var (play, crowd) = Crowd(12);
        using var _ = play;
        // Lowers the 100000 from Crowd to 200, base value included, so that the ball is able to
        // kill those it carries.
        foreach (var monster in crowd) monster.HP = monster.data.baseHp = 200;
        Shoot(play, Gun(play, 19), new Vector3(25, 33, 4), new Vector3(3, 0, 0));
        play.Run(4);
        Assert.InRange(crowd.Count(monster => monster.beDrag), 4, 12);
        play.Run(30);
        // Whoever was carried must be dead or released by now; nobody may remain in the world
        // still marked as dragged.
        Assert.DoesNotContain(crowd, monster => monster.Exists() && monster.beDrag);
        Assert.True(crowd.Count(monster => !monster.Lives()) > 3);
    }

    [Fact]
    public void What_hovers_stays_where_it_was_thrown_when_the_mark_is_gone()
    {
        using var play = Crowd(0).Play;
        var gun = Gun(play, 12);
        gun.SetDorpPos(new Vector3(65, 30.2f, 5));
        gun.InitBefShot();
        gun.Fire(null);
        play.Run(5);
        // The mark is cleared while the thing is in the air or hovering. If it followed the mark
        // it would drift towards x 0 and leave the range around 65.
        gun.SetDorpPos(Vector3.Zero);
        play.Run(7);
        Assert.InRange(play.Find<Loiters>().Position.X, 50, 80);
    }

    [Fact]
    public void Nobody_is_left_after_the_big_one()
    {
        var (play, crowd) = Crowd(15);
        using var _ = play;
        // Neither who dodges nor who stands under a leader's shield.
        (crowd[0].buffType, crowd[0].buffValue) = (0, 1_000_000_000);
        // All but the first both dodge and stand under the first one's shield, so neither way out
        // may help when the blast comes, between six and nine seconds after firing.
        foreach (var monster in crowd.Skip(1)) (monster.inRandomMove, monster.monLeader) = (true, crowd[0]);
        var gun = Gun(play, 8);
        gun.InitBefShot();
        gun.Fire(null);
        play.Run(6);
        Assert.All(crowd, monster => Assert.False(monster.isDead));
        play.Run(3);
        Assert.All(crowd, monster => Assert.True(!monster.Lives()));
    }

    [Fact]
    public void Nobody_dodges_a_deadly_hit()
    {
        var (play, crowd) = Crowd(20);
        using var _ = play;
        var gun = Gun(play, 0);
        gun.data.killRate = 100;
        var shot = Shoot(play, gun, new Vector3(0, 40, 5), kind: "any");
        foreach (var monster in crowd) monster.inRandomMove = true;
        // Eight of the twenty are rolled into a ball first, so the deadly hit is tried on those
        // inside it as well as on those who walk freely.
        MonsterBall.Roll(30, crowd[..8]);
        foreach (var monster in crowd) monster.OnHurtByBullet(shot);
        Assert.All(crowd, monster => Assert.False(monster.IsAlive));
    }

    [Fact]
    public void A_missile_rack_that_was_put_away_while_it_loaded_is_filled_up()
    {
        using var play = Crowd(0).Play;
        var rack = Gun(play, 2);
        play.Run(.4f);
        // Switched off and on again after .4 seconds, while loading is under way; loading has to
        // resume and end with three missiles, neither fewer nor more.
        rack.Object.Active = false;
        rack.Object.Active = true;
        play.Run(2);
        Assert.Equal(3, play.Stage.Objects.Every<Missile>().Count());
    }

    /// <summary>There are three rails; the others slide on meanwhile.</summary>
    [Theory, InlineData(0, 3), InlineData(2, 5), InlineData(5, 8)]
    public void A_missile_rack_sends_as_many_as_its_card_says(int level, int missiles)
    {
        var (play, crowd) = Crowd(5);
        using var _ = play;
        var rack = Gun(play, 2);
        rack.data.shotNumLv = level;
        play.Run(2);
        var sent = new HashSet<Missile>();
        rack.InitBefShot();
        rack.Fire(crowd[0].Object);
        // Missiles may vanish before the last one leaves, so the active ones are gathered every
        // .05 seconds for 4.5 seconds. The set counts each once. Level 2 must give 5, and three
        // inactive ones must be back on the rails at the end.
        for (var i = 0; i < 90; i++, play.Run(.05f)) sent.UnionWith(play.Stage.Objects.Every<Missile>().Where(missile => missile.IsActive));
        Assert.Equal(missiles, sent.Count);
        Assert.Equal(3, play.Stage.Objects.Every<Missile>().Count(missile => !missile.IsActive));
    }

    [Fact]
    public void A_missile_finds_another_when_its_target_has_fallen()
    {
        var (play, crowd) = Crowd(6);
        using var _ = play;
        var shot = Shoot(play, Gun(play, 2), new Vector3(0, 36, 5));
        play.Run(5);
        Assert.True(shot.IsFlying, "it left its rail by itself");
        shot.Get<Missile>()!.DoShot(crowd[0].Object);
        play.Run(0.6f);
        // Far more than the target's health, so it falls while the missile is under way. The harm
        // looked for at the end must be on somebody who still lives.
        crowd[0].OnHurt(1e6f);
        play.Run(7);
        Assert.False(shot.IsFlying);
        Assert.Contains(crowd, monster => monster.Lives() && monster.HP < monster.data.GetDefHP());
    }

    /// <summary>One bullet that goes through two bodies; the third one it meets stops it.</summary>
    [Fact]
    public void A_bullet_hurts_as_many_as_it_can_go_through_each_of_them_once()
    {
        var (play, crowd) = Crowd(5);
        using var _ = play;
        for (var i = 0; i < 5; i++) crowd[i].Position = new Vector3(20 + 3 * i, 30.2f, 5);
        var gun = Gun(play, 0);
        (gun.data.through, gun.data.last) = (3, 0);
        Shoot(play, gun, new Vector3(15, 31.4f, 5), new Vector3(40, 0, 0), "any");
        play.Run(1);
        // Dividing the loss by this rate and by the gun's attack turns it into a number of hits: 1
        // is one hit, 2 would mean that a body was struck twice.
        var weakness = crowd[0].GetEffRate(gun);
        Assert.Equal([1f, 1, 1, 0, 0],
            crowd.Select(monster => MathF.Round((monster.data.GetDefHP() - monster.HP) / weakness / gun.data.GetAttack(), 3)));
    }
}
