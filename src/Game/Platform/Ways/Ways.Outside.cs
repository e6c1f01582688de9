/*
 * Leads to heroes' journeys, card games, the region panel and the country map. An action often
 * brings about the situation that a window needs before it opens the window: SetOut sends a party
 * off, Meet puts an event in its way, and OnRegion and OnMap open their panel first. Longer ways
 * are iterators, given to Run, that wait until the game is ready for the next step. Some entries
 * build on others through Take, so a change to SetOut reaches the battle too: BattlePanel takes
 * SlotSetWin, which calls Meet, which calls SetOut.
 */
namespace Lamplight.Game.Platform;

// Journeys, areas, and the map of the country.
public static partial class Ways
{
    /// <summary>
    /// One number for both the stakes given to EveningOut.Begin and the money added beforehand:
    /// with a capital of 100, AffordStakes adds 300.
    /// </summary>
    const int Stakes = 3;

    static WorldScenceManager World => WorldScenceManager.Instance;
    /// <summary>
    /// Searched anew at each use, so it follows what the action has changed; First throws if no
    /// area is seen and still unheld.
    /// </summary>
    static AreaUIUnit Free => Areas.Instance.All.First(area => area is { IsSeen: true, IsHeld: false });
    static AreaUIUnit Held => Areas.Instance.All.First(area => area.IsHeld);

    static Dictionary<string, Action> Outside => new()
    {
        ["journey"] = () =>
        {
            // Both values are set for the whole barracks, whatever the kept game held: rest at the
            // full cycle, and no salary for the week.
            foreach (var hero in Game.barracks!.heroList) (hero.data.curRestV, hero.data.weekSalary) = (hero.data.restBaseCycle, 0);
            LookAt(Ids.barracksID);
        },
        ["field"] = () => Run(Walk(new(1, 0), new(0, 1))),
        ["field-all"] = () =>
        {
            SetOut();
            ExploreFieldWin.Instance.ShowAll();
        },
        ["field-fight"] = () => Run(Help(with: 2)),
        ["field-winds"] = () => Run(Help(with: 103)),
        ["range-strike"] = () => Run(Shell(with: 2)),
        ["cards-revolver"] = () => Play(0),
        ["GunGameCleanning"] = () =>
        {
            // The game has to begin first, because BeHit works on the panel and presses its
            // buttons.
            Play(0);
            Run(BeHit());
        },
        ["cards-stud"] = () => Play(1),
        ["cards-twentyone"] = () => Play(2),
        ["cards-pairs"] = () => Play(3),
        ["cards-informant"] = () =>
        {
            SetHour(.5f);
            AffordStakes();
            // The expected event has to be set before anybody looks, and the hour and the money
            // come before it.
            RandomSystem.Instance.Expect(new RandomEvent { curType = GamblingParty.Kind });
            LookAt(Game.battery!.Position);
        },
        ["world-now"] = () => MapWin.Instance.FlashData(),
        ["world-now-meeting"] = () =>
            OnMap(() => WorldCamContral.Instance.LookAt(World.worldArmyList[^1].Position - World.Position, WorldCamContral.Near)),
        ["world-now-fight"] = () => OnMap(() =>
        {
            var (army, raiders) = (World.worldArmyList[^1], World.worldMonArymyUnitList[0]);
            // Position and data.pos get the same place, so that the unit and its data agree when
            // the fight begins: with the army at (10, 0, 5) the raiders stand at (14.4, 0, 3).
            raiders.Position = raiders.data.pos = army.Position + new Vector3(4.4f, 0, -2);
            // The camera counts from World, whose own position is therefore taken off.
            WorldCamContral.Instance.LookAt(army.Position - World.Position, WorldCamContral.Near);
            army.DoFight();
        }),
        ["world-now-cargo"] = () => OnMap(() =>
        {
            var post = World.worldStrongpointUnitList[0];
            post.JoinOneArmy(World.worldArmyList[^1]);
            WorldDealWin.Instance.FlashData(Flight(post.Position));
        }),
        ["world-now-neighbour"] = () => OnMap(() =>
        {
            var post = World.tribeStrongpointUnitList[0];
            WorldCamContral.Instance.LookAt(post.Position - World.Position, WorldCamContral.Near);
            WorldTribeWin.Instance.FlashData(post);
        }),
        ["world-now-raid"] = () => OnMap(() =>
        {
            RaidCalendar.Instance.Prepare();
            // The origin of the map, with 530 in the place where the other ways pass Near.
            WorldCamContral.Instance.LookAt(default, 530);
        }),

        ["ExplorePanel"] = () => ExplorePanel.Instance.FlashData(),
        ["MapInfoWin"] = () => OnRegion(() => ExplorePanel.Instance.ShowMapInfoWin(Free)),
        ["MapUnitsWin"] = () => OnRegion(() => MapUnitsWin.Instance.FlashData(Free)),
        ["MapInfoWinB"] = () => OnRegion(() => MapInfoWinB.Instance.FlashData(Held)),
        ["SpecialUsedObjUnit"] = () => OnRegion(() =>
        {
            Held.AskForSupplies();
            MapInfoWinB.Instance.FlashData(Held);
        }),
        ["SoldierSetWin"] = () => OnRegion(() =>
        {
            HaveSoldiersAtHome();
            ExplorePanel.Instance.ShowSoliderWin(Free);
        }),
        ["HeroSetWin"] = () => OnRegion(() =>
        {
            ExplorePanel.Instance.ShowHeroWin(BattleMapData.GetExploreDataByRef(Journey.pepleMapData, -1));
            // The two heroes are listed before the first choice, so that a choice may change
            // unPlayedDataList without breaking the loop. Only those for whom WhyNot has no
            // objection are taken.
            foreach (var hero in HeroSetWin.Instance.unPlayedDataList.Where(hero => PlayedUnit.WhyNot(hero) == null).Take(2).ToList()) HeroSetWin.Instance.OnChoice(hero);
        }),
        ["CarriedCoinSettingWin"] = () =>
        {
            Take("HeroSetWin");
            HeroSetWin.Instance.carrySetBut.Click!();
        },
        ["ChoiceTypeWinForGarrison"] = () =>
        {
            Take("MapInfoWinB");
            MapInfoWinB.Instance.supplies[0].switchBut.Click!();
        },
        ["ExploreFieldWin"] = SetOut,
        ["ExploreInfoShowPanel"] = () => Meet(exploreEventType.rob),
        ["DealCleaningAfRob"] = () => DealCleaningAfRob.Instance.FlashData(isWin: false,
            new FieldOutcome { caravan = new() { [11] = 40, [3] = 12 }, coins = 1300 }, tribe: 2, closed: () => { }),
        ["DealPanel"] = () =>
        {
            Meet(exploreEventType.deal);
            // Agreeing to the deal is what leads on to its panel, as refusing the robbers leads to
            // SlotSetWin further down.
            ExploreInfoShowPanel.Instance.agreeBut.Click!();
        },
        ["LackStepWin"] = () =>
        {
            SetOut();
            LackStepWin.Instance.FlashData(ExploreFieldWin.Instance);
        },
        ["ExploreFieldWin_AllHeroDie"] = () =>
        {
            SetOut();
            ExploreFieldWin.Instance.AllHeroDie();
        },
        ["ExploreLineWin"] = () => Run(ComeBack()),
        ["SlotSetWin"] = () =>
        {
            Meet(exploreEventType.rob);
            ExploreInfoShowPanel.Instance.refuseBut.Click!();
        },
        ["reserve"] = () => // good barracks send more heroes to a fight than can stand on the field
        {
            Game.barracks!.data.level = 8;
            // Rested is asked on the next line, so everybody has to be at full rest before it.
            foreach (var hero in Game.barracks.heroDataList) hero.curRestV = hero.restBaseCycle;
            var rested = Game.barracks.Rested();
            SlotSetWin.Instance.FlashData(BattleMapData.GetExploreDataByRef(Journey.pepleMapData, -1), null, [.. rested.Take(BattleFieldManager.MostPlayed)]);
            // The party already has MostPlayed heroes, so these two clicks add to the reserve. The
            // list is made first because a click may change the cells.
            foreach (var cell in SlotSetWin.Instance.reserveGrid.Cells.Take(2).ToList()) cell.Get<Widget>()!.Click!();
        },
        ["reserve-fights"] = () => // soon, for two of them are worn out
        {
            Take("reserve");
            SlotSetWin.Instance.EnterBattle();
            // HP is set after EnterBattle, since the heroes on the field are there only from then
            // on.
            foreach (var hero in BattleFieldManager.Instance.heroList.Take(2)) hero.HP = 1;
        },
        ["BattlePanel"] = () =>
        {
            Take("SlotSetWin");
            SlotSetWin.Instance.EnterBattle();
        },
        ["ExploreMiniGamePanel"] = () => Play(1),
        ["GunLoadAction"] = () => Play(0),

        ["WorldArmyWin"] = () => OnMap(() => WorldArmyWin.Instance.FlashData(World.worldArmyList[^1])),
        ["WorldStrongpointWin"] = () => OnMap(() => WorldStrongpointWin.Instance.FlashData(World.worldStrongpointUnitList[0])),
        ["WorldUpgradArmyWin"] = () => OnMap(() =>
        {
            var post = World.worldStrongpointUnitList[0];
            // The store is passed as a function, so StoreSide is read again whenever the window
            // asks for it.
            WorldUpgradArmyWin.Instance.FlashData(post.GetGarrisonArmyList()[0], () => post.StoreSide);
        }),
        ["WorldMonArmyWin"] = () => OnMap(() => WorldMonArmyWin.Instance.FlashData(World.worldMonArymyUnitList[0])),
        ["WorldTribeWin"] = () => OnMap(() => WorldTribeWin.Instance.FlashData(World.worldTribeList[2])),
        ["WorldMapInfoWin"] = () => OnMap(() =>
        {
            var deposit = World.worldGridUnitList.First(cell => cell.data.HasMaterial);
            WorldMapInfoWin.Instance.FlashData(deposit, deposit.Middle);
        }),
        ["WorldBatteryWin"] = () => OnMap(() =>
        {
            HaveSoldiersAtHome();
            WorldBatteryWin.Instance.FlashData();
        }),
        ["WorldSetSodierWin"] = () => OnMap(() =>
        {
            HaveSoldiersAtHome();
            WorldSetSodierWin.Instance.FlashData(null, null);
        }),
        ["SetArmyUnitNameWin"] = () => OnMap(() => SetArmyUnitNameWin.Instance.FlashData(_ => { }, () => { })),
        ["WorldSetFetingWin"] = () => OnMap(() => WorldSetFetingWin.Instance.FlashData(Airships.Instance.AtHome[0])),
        ["WorldFeitingWin"] = () => OnMap(() => WorldFeitingWin.Instance.FlashData(Flight())),
        ["WorldDealWin"] = () => OnMap(() => WorldDealWin.Instance.FlashData(Flight())),
    };

    /// <summary>
    /// The panel opens before the action runs, so Free and Held inside it are searched only
    /// afterwards.
    /// </summary>
    static void OnRegion(Action then)
    {
        ExplorePanel.Instance.FlashData();
        then();
    }

    /// <summary>
    /// As OnRegion, but for the map of the country: armies, posts and deposits are looked up once
    /// MapWin has been filled.
    /// </summary>
    static void OnMap(Action then)
    {
        MapWin.Instance.FlashData();
        then();
    }

    /// <summary>Often all of them are out.</summary>
    static void HaveSoldiersAtHome()
    {
        // Adds 24 soldiers of three kinds to whatever the warehouse has, so each call adds them
        // again.
        foreach (var (kind, num) in new[] { (1700, 14), (1703, 6), (1704, 4) }) Game.AddObjToWareHouse(kind, num, true);
    }

    /// <summary>Where most of the heroes know something that grows.</summary>
    static AreaUIUnit Journey => Areas.Instance.All.Where(area => area.IsSeen).MaxBy(area => HeroSetWin.WhoKnows(area.pepleMapData).Count())!;

    static void SetOut()
    {
        var home = Game.barracks!;
        // The party gets a clone of the area's map data to travel with. Journey is worked out at
        // each mention, and nothing between the two changes its answer.
        var party = new ExploreData { index = 2, areaId = Journey.index, carrieddMoney = 4000, curMap = Journey.pepleMapData.Clone() };
        party.actorDataList.AddRange(home.heroList.Take(3).Select(hero => hero.data));
        // Each hero is reported to the barracks as away before the party sets out. With fewer than
        // three heroes the party is just smaller.
        foreach (var hero in party.actorDataList) home.GoExplore(hero);
        ExplorePanel.Instance.SetOut(party);
    }

    /// <summary>
    /// As an iterator it does nothing when called; SetOut runs only once Run takes the first step.
    /// Each click then waits for CanWalk, so a step begins after the one before it has ended.
    /// </summary>
    static IEnumerable<Wait> Walk(params Vector2[] steps)
    {
        SetOut();
        foreach (var step in steps)
        {
            yield return Wait.Until(() => ExploreFieldWin.Instance.CanWalk);
            ExploreFieldWin.Instance.OnClick((int)step.X, (int)step.Y);
        }
    }

    static IEnumerable<Wait> ComeBack()
    {
        SetOut();
        yield return Wait.Until(() => ExploreFieldWin.Instance.CanWalk);
        var party = ExplorePanel.Instance.curExplore!.data;
        // Numbers below 100 bring 76 pieces and all others 4, so 1075, which is added to the
        // area's own materials, brings 4. The finds and the saved person have to be with the party
        // before CancelAddStep ends the way.
        foreach (var find in Journey.pepleMapData.Materials.Append(1075)) party.GetObj(find, find < 100 ? 76 : 4);
        party.savedActorList.Add(806);
        ExploreFieldWin.Instance.CancelAddStep();
    }

    /// <summary>Somebody stands in the way of the party.</summary>
    static void Meet(exploreEventType who)
    {
        SetOut();
        var party = ExploreFieldWin.Instance.curExploreUnit;
        // The event is stored in the party before the panel is filled from that party. It draws on
        // the stage's own Chance.
        party.curEventData = new FieldMaker(party.data, 0, isForced: false, Stage.Current.Chance).Make(who);
        ExploreInfoShowPanel.Instance.FlashData(party, isFarDown: true);
    }

    /// <summary>A fight in which the slot machine keeps stopping at the same face.</summary>
    static IEnumerable<Wait> Help(int with)
    {
        // The fight must be open before the loop. Twenty rounds of three seconds make a minute at
        // most, counted even when a round does nothing.
        Take("BattlePanel");
        for (var left = 20; left > 0; left--)
        {
            yield return Wait.Seconds(3);
            // A talk is closed first, and the skill is used only while monsters are left.
            if (DialogPanel.SomebodyTalks) DialogPanel.Instance.OnExit();
            if (BattleFieldManager.Instance.LastMonNum() > 0) BattleFieldManager.Instance.SkillAction(Game.skillDefData[with]);
        }
    }

    /// <summary>A gun of the turret strikes into a fight far away, again and again.</summary>
    static IEnumerable<Wait> Shell(int with)
    {
        Take("BattlePanel");
        for (var left = 20; left > 0; left--)
        {
            yield return Wait.Seconds(3);
            Game.battery!.fire.EFSS(with);
        }
    }

    static IEnumerable<Wait> BeHit()
    {
        // Each button is pressed only once it is shown, looked for again every frame, so the way
        // keeps pace with the panel however long its doors take.
        var host = ExploreMiniGamePanel.Instance;
        while (!host.starInfoWin.enterBut.Object.IsShown) yield return Wait.Frame;
        host.starInfoWin.enterBut.Click!();
        while (!host.actionWin.doors.beginGameBut.Object.IsShown) yield return Wait.Frame;
        host.actionWin.doors.beginGameBut.Click!();
        yield return Wait.Seconds(2);
        // Single wants exactly one GunGameCleanning on the stage. The way ends when its lost round
        // has played to the end.
        yield return Wait.ToEnd(Stage.Current.Objects.Every<GunGameCleanning>().Single().FlashData(playerIsWin: false, stake: 4200));
    }

    static void Play(int game)
    {
        // The money has to be there before the evening begins with these stakes.
        AffordStakes();
        EveningOut.Begin(game, [.. EveningOut.Travellers()], Stakes);
    }

    /// <summary>A large bunker plays high.</summary>
    static void AffordStakes() => Game.AddOrSubCoin(Stakes * Game.GetMiniGameCapital());

    /// <summary>An airship with goods for people who like them.</summary>
    static WorldFeitingUnit Flight() => Flight(World.worldTribeList[2].Position);

    /// <summary>
    /// Uses the first airship at home and needs at least one. Goods, place and inFly are set before
    /// World takes it in; for a goal at x = 10 it hangs at x = 4.
    /// </summary>
    static WorldFeitingUnit Flight(Vector3 to)
    {
        var airship = Airships.Instance.AtHome[0];
        airship.SetAllObj(new() { [Ids.coinID] = 1860, [1004] = 60, [28] = 16, [1020] = 24, [11] = 320, [26] = 9 });
        (airship.pos, airship.inFly) = (to - new Vector3(6, 0, 0), true);
        return World.InsetOneFeiting(airship);
    }
}
