/*
 * Stages raids on the turret and the windows that belong to them. A scene first prepares guns,
 * squads or known attackers, then calls a raid, either from the calendar through ComeInNumbers or
 * with its own list in monDicListList and SetMonAttackEvent. Begin then plays the part of the
 * player: it leaves the preparation screen, starts the fight and sets the guns to fire by
 * themselves. Scenes without Begin stop at the preparation. Handlers for WaveBegan are added
 * before the raid is called, so that they are there for its first wave.
 */
namespace Lamplight.Game.Platform;

// Nights on which somebody comes.
public static partial class Ways
{
    const float AfterDark = .56f;

    static Dictionary<string, Action> FirstRaid => new()
    {
        ["raid-first"] = ComeInNumbers,
        ["raid"] = () =>
        {
            ComeInNumbers();
            Run(Begin());
        },
    };

    static Dictionary<string, Action> SecondWeek => new()
    {
        ["shaft-found"] = () =>
        {
            Game.AddObjToWareHouse(Ids.grenadeID, Plenty, true);
            ComeNear(Shaft);
        },
        ["raid-walkers"] = () =>
        {
            SetHour(AfterDark);
            LookAt(Game.battery!.Position);
            for (var i = 0; i < 14; i++) NightWalkers.Instance.CreateScatterZombie();
        },
    };

    static Dictionary<string, Action> LateRaid => new()
    {
        ["raid-late"] = () =>
        {
            Enlist();
            ComeInNumbers();
            Run(Begin());
        },
        ["turret-shot-up"] = () =>
        {
            var turret = Game.battery!;
            for (var layer = 0; layer < 2; layer++) PlateTheTurret();
            // Set after plating, as 4 percent of what GetDefHP gives with the two layers on.
            turret.data.hp = .04f * turret.data.GetDefHP();
            for (var gun = 0; gun < 5; gun++) turret.guns.TakeDown();
            Panels.Open(nameof(BatteryManagerPanel), turret);
        },
        // The turret can't take much more, and its guns begin to fall.
        ["raid-guns-fall"] = () =>
        {
            for (var layer = 0; layer < 4; layer++) PlateTheTurret();
            ComeInNumbers();
            // Batter is a sequence of its own and is started from Begin's last step, so the blows
            // fall only once the fight is on.
            Run(Begin(() => Run(Batter(Game.battery!))));
        },
        ["raid-soldiers"] = () =>
        {
            Enlist();
            HomeBattle.Instance.WaveBegan += () =>
            {
                // ToArray fixes the choice of teams without a fighting position before the first
                // is sent, so changes made by sending can't disturb the loop.
                foreach (var team in Camp.teamList.Where(team => team.fightPosIndex < 0).ToArray()) Game.battery!.SendBeforeTheGate(team);
            };
            ComeInNumbers();
            Run(Begin());
        },
        ["raid-ball"] = () =>
        {
            // OfType drops nulls and whatever is not a Monster, so the ball may hold fewer than
            // twelve.
            HomeBattle.Instance.WaveBegan += () => MonsterBall.Roll(34,
                [.. Enumerable.Range(0, 12).Select(_ => HomeBattle.Instance.CreateMon(500, true, 5)).OfType<Monster>()]);
            ComeInNumbers();
            Run(Begin());
        },
        ["raid-ranks"] = () => MarchAs(battle => new Ranks(battle)),
        ["raid-swarm"] = () => MarchAs(battle => new Swarm(battle)),
        // All kinds of guns, ten at a time, against a crowd that takes a while to fall.
        ["range"] = () => Try([0, 1, 2, 3, 4, 5, 6, 7, 9]),
        ["range-2"] = () => Try([10, 11, 12, 13, 14, 15, 16, 17, 18, 19]),
    };

    static Dictionary<string, Action> InBattle => new()
    {
        ["raid-short"] = () => Attack(),
        ["raid-living"] = () =>
        {
            KnowAll();
            Mount([0], toughness: 12);
            // Seven kinds of three and three kinds of five make 36 attackers.
            HomeBattle.Instance.monDicListList = [[new()
                { [550] = 3, [560] = 3, [570] = 3, [580] = 3, [590] = 3, [600] = 3, [680] = 3, [615] = 5, [655] = 5, [695] = 5 }]];
            HomeBattle.Instance.SetMonAttackEvent(false, -1);
            Run(Begin());
        },
        ["raid-tribe"] = () =>
        {
            KnowAll();
            HomeBattle.Instance.AttackPlayerHome(waves: 1, tribe: 0, isWildMon: false, gangs: null);
            Run(Begin());
        },
        ["raid-poor"] = () =>
        {
            // Stocks above 30 are cut to 30 by adding a negative number: 200 gets -170. The filter
            // runs as the loop goes, so a second gun with the same bullet finds 30 and is passed
            // over.
            foreach (var gun in Game.battery!.data.weaponDataDic.Values.Where(gun => Game.GetObjStoredNum(gun.bulletId) > 30))
                Game.AddObjToWareHouse(gun.bulletId, 30 - Game.GetObjStoredNum(gun.bulletId), true);
            ComeInNumbers();
        },

        ["WarWarringWin"] = Attack,
        ["RepairBattlePanel"] = () => Run(Prepare()),
        ["BatterBattlePanel"] = () => Run(Fight()),
        ["HomeBattleWin"] = () =>
        {
            // With the known kinds filled in first, Attack finds no newcomers and its first group
            // is just the eight of kind 500.
            KnowAll();
            Run(Fight());
        },
        ["LackBulletWin"] = () => Run(Fight(() => First<LackBulletWin>().FlashData())),
        ["LackPowerInBattleWin"] = () => Run(Fight(() => First<LackPowerInBattleWin>().FlashData())),
        ["Reparations"] = () => Reparations.Instance.FlashData(TribeSystem.Instance.tribeList[1], isNewPeace: true),
        ["countdown-is-over"] = () => GameOverPanel.Instance.FlashData(Text("时间到了，任务失败！")),
        ["GameOverPanel"] = () => GameOverPanel.Instance.FlashData(Text("非常遗憾，夜袭者入侵地堡，全员被感染了！！"), Counsel.AfterTheFight()),
    };

    /// <summary>The raid of this week, tonight.</summary>
    static void ComeInNumbers()
    {
        KnowAll();
        SetHour(AfterDark);
        // The calendar decides who comes. This only calls the raid; a caller that wants it fought
        // adds Run(Begin()).
        RaidCalendar.Instance.ZombieFloorAction();
    }

    /// <summary>A crowd in this shape, and no gun that would spoil it.</summary>
    static void MarchAs(Func<HomeBattle, Formation> shape)
    {
        KnowAll();
        Mount([], toughness: 1);
        SetHour(AfterDark);
        // The one attacker listed gives the raid a wave to begin; the eighty in formation are made
        // by the handler below when it does.
        HomeBattle.Instance.monDicListList = [[new() { [500] = 1 }]];
        HomeBattle.Instance.WaveBegan += () => HomeBattle.Instance.Run(shape(HomeBattle.Instance).Come([.. Enumerable.Repeat(500, 80)], wave: 0));
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        Run(Begin());
    }

    /// <summary>Nobody is there to close the cards that introduce new attackers.</summary>
    static void KnowAll()
    {
        foreach (var kind in Game.monsterDefData.Keys) SeenMonsters.Add(kind);
    }

    /// <summary>Night falls, and a few of the dead come up the road, two of whom nobody has seen yet.</summary>
    static void Attack()
    {
        SetHour(AfterDark);
        SeenMonsters.Add(500);
        // Up to two unseen kinds from 501 to 599, one of each, in the order of Keys. If 501 is
        // known and 502 and 504 are not, this can give { 502: 1, 504: 1 }; with none unseen it is
        // empty.
        var newcomers = Game.monsterDefData.Keys.Where(kind => kind is > 500 and < 600 && !SeenMonsters.All.Contains(kind)).Take(2)
            .ToDictionary(kind => kind, _ => 1);
        HomeBattle.Instance.monDicListList = [[new() { [500] = 8 }, newcomers], [new() { [500] = 12 }]];
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
    }

    static BatterBattlePanel Display => BatterBattlePanel.Instance;

    /// <summary>The player wants to choose anew what stands on the turret.</summary>
    static IEnumerable<Wait> Prepare()
    {
        Attack();
        yield return Wait.Until(() => Display.reapairG.Active);
        Display.repairBattleBut.Click!();
    }

    static IEnumerable<Wait> Fight(Action? then = null)
    {
        // There is no yield here, so Attack runs as soon as Fight is called, and only Begin's
        // steps are left to Run. In Prepare, Attack waits for the first step.
        Attack();
        return Begin(then);
    }

    /// <summary>The player is ready, and leaves the guns to themselves.</summary>
    static IEnumerable<Wait> Begin(Action? then = null)
    {
        // Needs a raid already called, or this waits on. Either screen will do, and OnExit is
        // called in both cases.
        yield return Wait.Until(() => Display.reapairG.Active || RepairBattlePanel.Instance.IsOpen);
        RepairBattlePanel.Instance.OnExit();
        Display.atOnceBattleBut.Click!();
        yield return Wait.Until(() => Display.enterBattle);
        yield return Wait.Seconds(1);
        // Empty slots, whose data is null, and guns already on automatic are skipped, so the
        // switch is used only on guns still fired by hand.
        foreach (var gun in Display.weaponUnitList.Concat(Display.weaponUnitListB))
            if (gun.data is { isAuto: false }) gun.OnSwith();
        then?.Invoke();
    }

    /// <summary>It holds with its last strength, and is hit again and again until somebody comes to mend it.</summary>
    static IEnumerable<Wait> Batter(Battery turret)
    {
        const float piece = .025f;
        turret.data.hp = Battery.GunsHold * turret.data.GetDefHP();
        // Each blow is a fortieth of GetDefHP, the first at once and the rest four seconds apart,
        // until Strength is .075 or less. Only then are the four repair orders given.
        while (turret.Strength > 3 * piece)
        {
            turret.OnHurt(piece * turret.data.GetDefHP());
            yield return Wait.Seconds(4);
        }
        for (var crew = 0; crew < 4; crew++) turret.CallRepairOrder();
    }

    static void PlateTheTurret()
    {
        // With no layer left this does nothing, so callers may ask for more layers than remain.
        // The price goes into store before BoltOn is called.
        if (Game.battery!.armour.Next is not { } layer) return;
        foreach (var (id, num) in layer.Price.Parts) Game.AddObjToWareHouse(id, num, true);
        Game.battery.armour.BoltOn();
    }

    static void Enlist()
    {
        foreach (var (place, team) in Camp.teamList.Take(Squads.Count).Index())
        {
            ProjectTeamManager.Instance.GoBackHouse(team); // wherever the kept game has sent it
            // Guns, squads and barriers share this one list, by ranges of places: the third team
            // goes to Squads.First + 2. Assigning by index doesn't lengthen it, so it must already
            // reach the last place.
            Game.battery!.data.repairBattleList[Squads.First + place] = team.dateStamp;
        }
        foreach (var (place, barrier) in Barriers.Known.Take(Barriers.Places).Index())
        {
            Game.battery!.data.repairBattleList[Barriers.FirstPlace + place] = barrier;
            Game.AddObjToWareHouse(barrier, 4, true);
        }
    }

    /// <summary>Puts these kinds of guns on the turret, with plenty to fire. The dead are so many times harder to kill.</summary>
    public static void Mount(int[] guns, int toughness)
    {
        const int rounds = 5000;
        var turret = Game.battery!;
        // This changes the shared definitions in place, so calls multiply: 12 twice gives 144
        // times the health.
        foreach (var kind in Game.monsterDefData.Values) kind.baseHp *= toughness;
        foreach (var gun in guns.Select(kind => turret.data.weaponDataDic[kind]))
        {
            (gun.isActive, gun.curWeaponNum) = (true, gun.maxWeaponNum);
            Game.AddObjToWareHouse(gun.bulletId, rounds, true);
        }
        // The list keeps its length, with -1 in the places left over: 9 guns in 20 places leave
        // 11. This also clears squads and barriers entered before, and more guns than places
        // throws. InitWeapons comes after, to work from the new list.
        turret.data.repairBattleList = [.. guns, .. Enumerable.Repeat(-1, turret.data.repairBattleList.Count - guns.Length)];
        turret.guns.InitWeapons();
    }

    static void Try(int[] guns)
    {
        KnowAll();
        Mount(guns, toughness: 12);
        SetHour(AfterDark);
        // Three groups of 244, 732 attackers in all, each with its own dictionary so that changing
        // one leaves the others whole.
        HomeBattle.Instance.monDicListList = [.. Enumerable.Range(0, 3)
            .Select(_ => new List<Dictionary<int, int>> { new() { [500] = 90, [501] = 60, [504] = 40, [502] = 30, [511] = 20, [506] = 4 } })];
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        Run(Begin());
    }
}
