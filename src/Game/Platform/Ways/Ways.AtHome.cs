/*
 * Sets up scenes of the base by name: each dictionary entry is an action that brings the running
 * game into a certain state and then opens a panel or turns the view to a place. An entry may
 * first Take another by its name and go on from there, so a renamed key has to be changed in those
 * calls too. The helpers between the tables move staff, customers, wages and caves about, and
 * several scenes share them. The actions work on the live game and don't put back what they
 * change. Many take the first thing that fits or index into a list, so they fail in a game that
 * has no such thing.
 */
namespace Lamplight.Game.Platform;

// Rooms, people, and what they make.
public static partial class Ways
{
    /// <summary>Somebody at work who costs something, so that payday has something to talk about.</summary>
    static ActorBase Manager =>
        AdminstorManager.Instance.adminstorList.Where(person => person.mBuilding.Exists()).MaxBy(person => person.data.defWeekSalary)!;

    /// <summary>From now on customers like to wait for this manager.</summary>
    static void TeachToTalk(ActorData person, int skill)
    {
        // The skill has to be set first, because Practise is handed only the person.
        person.skillID = skill;
        RandomSystem.Practise(person);
    }

    /// <summary>They leave whatever they do.</summary>
    static void CallResearchers(int most)
    {
        // Tops the centre up to the number asked for: with 3 at work there and 5 wanted, two are
        // called. If enough are there already, Take gets zero or less and nobody moves.
        var centre = Game.researchCenter!;
        // ToList settles who goes before the first one moves, because the filter reads the very
        // buildings that the loop changes.
        foreach (var person in AdminstorManager.Instance.adminstorList.Where(person => person.mBuilding != centre).Take(most - centre.Staff.Count).ToList())
        {
            // Whoever has a room is taken off it before the centre employs them, so that nobody is
            // on the staff of two places. Somebody without a room goes straight over.
            if (person.mBuilding.Exists()) person.mBuilding.OnAddOrSubAdminForFactory(person, false);
            centre.Employ(person);
        }
    }

    /// <summary>
    /// Meant for Run, step by step: each turn waits half a second, then asks for one customer of
    /// the kinds 0 to 3 in rotation. A turn in which nobody is created is lost, so the line can end
    /// up shorter than the number asked for.
    /// </summary>
    static IEnumerable<Wait> FillLine(Building shop, int customers)
    {
        for (var i = 0; i < customers; i++)
        {
            yield return Wait.Seconds(.5f);
            if (Visitors.Instance.CreateCustomer(i % 4, "client") is not { } customer) continue;
            // Put down at the shop before being told to buy, so that the line forms there without
            // a walk.
            customer.Position = shop.GetRandomPos();
            customer.GoOnBuying(shop, new OrderData { itemId = shop.GetCanOrderItem() });
        }
    }

    static Camp Camp => (Camp)Room(Ids.campID);

    /// <summary>
    /// Like the other tables, it is built anew on each read. Nothing in an action runs until it is
    /// called, so its lookups see the game as it is then.
    /// </summary>
    static Dictionary<string, Action> BeforeAll => new()
    {
        ["SavesDamagedWin"] = () =>
            First<SavesDamagedWin>().Show(new Rescue("", "lamplight.db.damaged-20310512-090000", CopyFrom: new(2031, 5, 11, 22, 40, 0), Saved: 300)),
    };

    static Dictionary<string, Action> AtTheTitle => new()
    {
        ["ArchivePanel"] = () => First<ArchivePanel>().FlashData(),
        ["GameDiffSettingWin"] = () =>
        {
            Stage.Current.Store.Set(Launch.HasFlown, 1);
            StarGamePanel.Instance.OnDoNewGame();
        },
    };

    static Dictionary<string, Action> FirstDays => new()
    {
        ["young"] = () => LookAt(Ids.foodFactoryID),
        ["street-week-1"] = () => ComeNear(Street),
        ["FactoryBuildWin"] = () => Build(onMine: false),
    };

    /// <summary>
    /// These reckon with a game that has come far: the entries use a research centre, barracks, a
    /// battery, a camp with at least one squad, and a second airship in the goods list.
    /// </summary>
    static Dictionary<string, Action> GrownUp => new()
    {
        ["grown"] = () => LookAt(Ids.foodFactoryID),
        ["wide-noon"] = () => LookAt(Ids.foodFactoryID),
        ["wide-dusk"] = () => SetHour(.475f),
        ["heroes"] = () => LookAt(Ids.barracksID),
        ["smelter"] = () => ComeNear(Furnace.Position),
        ["smelter-beside"] = () => LookAt(Furnace.Position),
        ["SmelterPanel"] = () => Panels.Open("SmelterPanel", Furnace),
        ["smelter-steel"] = () => ItemInfoWin.Instance.FlashDataById(Furnace.data.curProduceMat!.ID),
        ["smelter-night"] = () =>
        {
            SetHour(.9f);
            ComeNear(Furnace.Position);
        },
        ["researchers"] = () =>
        {
            CallResearchers(5);
            ComeNear(Ids.reseachCenterID);
        },
        ["long-line"] = () =>
        {
            var shop = Room(Ids.wareHouseID);
            TeachToTalk(Manager.data, 908);
            shop.data.isAuto = false;
            ComeNear(shop.Position);
            // Only begins the line: fifteen turns of half a second take about 7.5 seconds, long
            // after this action has returned.
            Run(FillLine(shop, 15));
        },
        ["reapers"] = () =>
        {
            ComeNear(Ids.greenHouseID);
            Reapers.SendTo((Greenhouse)Room(Ids.greenHouseID));
        },
        ["GeneJar"] = () =>
        {
            // Replaces the whole list with seven made-up samples: i from 1 to 7 gives days 31 to
            // 37, hours 3 to 21 and qualities 56 to 92. This comes before the panel is filled, so
            // that it draws these.
            RocketManager.Instance.resourceCenter!.geneList =
                [.. Enumerable.Range(1, 7).Select(i => new GeneData { getDay = 30 + i, getHour = 3 * i, quality = 50 + 6 * i, special = 60 })];
            RocketPanel.Of(RocketPart.Archive)!.FlashData();
            RockResourceCenter_Panel.Instance.samples.Choose();
        },
        ["PlanCard"] = () =>
        {
            // ToList picks the seven rooms before the first is activated, so that Planned isn't
            // still being walked while the plans change.
            foreach (var room in ResearchCenter.Planned.Take(7).ToList()) Game.researchCenter!.ActiveBuildingAtlas(room);
            RocketPanel.Of(RocketPart.Archive)!.FlashData();
            RockResourceCenter_Panel.Instance.plans.Choose();
        },
        ["pages-achievements"] = () => RocketPanel.Of(RocketPart.Archive)!.FlashData(),
        ["pages-diary"] = () =>
        {
            RocketPanel.Of(RocketPart.Archive)!.FlashData();
            RockResourceCenter_Panel.Instance.diary.Choose();
        },
        ["LogShowWin"] = () =>
        {
            // The order counts: the entries are logged first, then the settlement is shown and
            // closed, and only then is the diary opened. Its first cell is clicked at the end,
            // which fails if there is no page.
            SettlementManager.Instance.TrigerLog(mLogType.SC, 1043);
            SettlementManager.Instance.TrigerLog(mLogType.rocketRate, 57);
            SettlementManager.Instance.TrigerLog(mLogType.defence, 1);
            SettlementManager.Instance.FlashData(isSettlement: true);
            SettlementManager.Instance.OnOverSettlement();
            Take("pages-diary");
            RockResourceCenter_Panel.Instance.pages.Cells[0].Get<Widget>()!.Click!();
        },

        ["camp-panel-out"] = () => Unfold(card => card.showMis = true),
        ["camp-panel-squad"] = () => Unfold(card => card.showDeitail = true),
        ["camp-leader"] = () => CharacterInfoWin.Instance.FlashData(Camp.teamList[0].GetLeader()!),
        ["camp-favours"] = () =>
        {
            ExplorePanelB.Instance.FlashData();
            ExplorePanelB.Instance.tribeBut.Choose();
        },
        ["camp-life"] = () =>
        {
            SetHour(.5f);
            ComeNear(Ids.campID);
        },
        ["patrol"] = () =>
        {
            SetHour(.5f);
            // Each squad comes home before its mission is overwritten, so GoBackHouse still sees
            // what it was doing. The new mission and its time are set before it is sent out again.
            foreach (var team in Camp.teamList)
            {
                ProjectTeamManager.Instance.GoBackHouse(team); // wherever the kept game has sent it
                (team.misType, team.workTime) = (CrewMission.Patrol, 1800);
                ProjectTeamManager.Instance.SendSoldierTeamToPatral(team, CrewMission.Patrol);
            }
            LookAt(Ids.campID);
        },
        ["SoldierTypeChoiceWin"] = () =>
        {
            CampPanelB.Instance.FlashData(Camp);
            SoldierTypeChoiceWin.Instance.FlashData();
        },
        ["SoliderChengeNumWin"] = () => SoliderChengeNumWin.Instance.FlashData(Camp.teamList[0], Camp),
        ["CampPanelB"] = () => CampPanelB.Instance.FlashData(Camp),
        ["squad-calls"] = () =>
        {
            // The tie is written on both sides: the errand keeps the squad's dateStamp, and the
            // squad gets the mission Errand.
            var errand = Errands.Instance.exploreTipDic.Keys.First();
            (errand.isStar, errand.teamDataStamp, Camp.teamList[0].misType) = (true, Camp.teamList[0].dateStamp, CrewMission.Errand);
            // One short of a third of the whole: an exploreCycle of 30 gives 30 / 3 - 1 = 9, so
            // one more cycle brings it to the third.
            errand.curCycle = Game.exploreMisDefData[errand.ID].exploreCycle / 3 - 1;
        },
        ["camp-reserve"] = () =>
        {
            Game.camp!.TakeIn(1700, 12);
            Game.camp.TakeIn(1703, 4);
            Game.camp.OnOrderSolderPatralOrRest(1703, true);
            // Filled last, so that the panel shows the newcomers and the order just given to 1703.
            CampPanelB.Instance.FlashData(Camp);
        },

        ["MarketWin"] = () => Page(InfoPanel.Instance.marketBut),
        ["AgreementShowWin"] = () => Page(InfoPanel.Instance.agreementBut),
        ["airships"] = () => ComeNear(Game.battery!.Position),
        ["lookout"] = () => HomeFeitingPanel.Instance.FlashData(Airships.Instance.feiting),
        ["airships-panel"] = () => HomeFeitingPanel.Instance.FlashData(Airships.Instance.goodsFeitingList[1]),
    };

    /// <summary>A smelter at work on steel. Somebody has given up a warehouse and a heap for it.</summary>
    static Smelter Furnace
    {
        get
        {
            // Once a smelter stands, it is handed out as it is. Scenes may therefore read this
            // property several times, and only a read that finds none rebuilds anything.
            if (Rooms.OfType<Smelter>().FirstOrDefault() is { } standing) return standing;
            // The warehouse in this cave is lost to the smelter. Last fails if the base has no
            // warehouse.
            var cave = Home.allCaveList.Last(cave => cave.building is WareHouse);
            cave.BuildingForceById(Ids.smelterID);
            var furnace = (Smelter)cave.building!;
            // Finished at once, so that the smelter can be given work a few lines below.
            furnace.FinishBuilding();
            var heap = Rooms.OfType<ScrapFactory>().First(plant => plant.data.curProduceMat?.curTeam != null).data;
            // The crew is remembered before the heap's order is cleared, because only that order
            // leads to it here. It is sent home before the smelter gets it, so that it doesn't
            // work in two places.
            var crew = heap.curProduceMat!.curTeam!;
            heap.curProduceMat = null;
            ProjectTeamManager.Instance.GoBackHouse(crew);
            // Takes the last entry of Melts. The clone gives the smelter an order of its own, so
            // that the crew and the progress aren't written into the definition that others read.
            furnace.BeginProduce(Game.matDefData[Smelter.Melts[^1]].Clone(), crew);
            return furnace;
        }
    }

    static Dictionary<string, Action> AtHome => new()
    {
        ["pages-days"] = () =>
        {
            // FlashData has to come before the click: it fetches the rows of both boards, while
            // the click only shows what is already known and would find no entry for its board.
            RankPanel.Instance.FlashData();
            RankPanel.Instance.survivalDayBut.Click!();
        },
        ["pages-battles"] = () =>
        {
            RankPanel.Instance.FlashData();
            RankPanel.Instance.battleRankBut.Click!();
        },
        ["CallAdminWin"] = () =>
        {
            var home = Room(Ids.adminHouseID);
            home.data.level++; // new beds: all others are taken
            Panels.Open("CallAdminWin", home);
        },
        ["CharacterInfoWin"] = () => CharacterInfoWin.Instance.FlashData(Manager),
        ["staff-talker"] = () =>
        {
            // Taught before the window opens, so that it shows the new skill. The entry taken next
            // looks up Manager again and finds the same person as long as nobody at work costs
            // more.
            TeachToTalk(Manager.data, 908);
            Take("CharacterInfoWin");
        },
        ["staff-day-off"] = () => CharacterInfoWin.Instance.FlashData(AdminstorManager.Instance.adminstorList.First(person => !person.mBuilding.Exists())),
        ["CharacterPanel"] = () => CharacterPanel.Instance.FlashData(Room(Ids.foodFactoryID)),
        ["ResearchCenterPanel"] = () =>
        {
            CallResearchers(2);
            ResearchCenterPanel.Instance.FlashData();
        },
        ["staff-all"] = () =>
        {
            TeachToTalk(Manager.data, 908);
            CharacterPanel.Instance.FlashData();
        },
        ["EditNameWin"] = () =>
        {
            Take("CharacterInfoWin");
            CharacterInfoWin.Instance.OnEditName();
        },
        ["FireWin"] = () =>
        {
            Take("CharacterInfoWin");
            CharacterInfoWin.Instance.firebut.Click!();
        },
        ["payday"] = OweAWeek,
        ["wages-hero"] = () =>
        {
            var hero = GameInfo.Instance.barracks!.heroList[0].data;
            // The debt is entered first, so that PayHero has something to pay.
            Payday.Owe([hero]);
            Payday.PayHero(hero);
        },
        ["room-torn-down"] = () =>
        {
            var room = Room(Ids.foodFactoryID);
            room.CallDemolitionCrew();
            ComeNear(room.Position);
        },
        ["PayActorOrTeamWin"] = () =>
        {
            OweAWeek();
            Payday.Open();
        },
        ["DemolishWin"] = () => Panels.Open("DemolishWin", Room(Ids.trainRoomID)),
        ["WasteGasWin"] = () => Panels.Open("WasteGasWin", Rooms.MaxBy(room => room.data.wastesGasV)!),
        ["SurpperBuildingPanel"] = () => Panels.Open("SurpperBuildingPanel", Room(Ids.powerStationID)),
        ["ProcessDisplayPanel"] = () => ProcessDisplayPanel.Instance.FlashData(Room(Ids.foodFactoryID)),
        ["SetItemNumWin"] = () =>
        {
            Take("ProcessDisplayPanel");
            ProcessDisplayPanel.Instance.planWin.Flash(Room(Ids.foodFactoryID), 0);
        },
        ["UnitHomeClickUnit"] = () => UICameraManager.Instance.OnClick(Room(Ids.foodFactoryID)),
        ["CreatedMatShow"] = () => LookAt(Ids.greenHouseID),
        ["ExplosionCapcityWin"] = () =>
        {
            // First takes whichever ItemUnit it meets, so the factory's panel is opened beforehand
            // to provide one.
            Take("FactoryPanelB");
            First<ItemUnit>().OnShowGrowCapcity();
        },
        ["ItemInfoWin"] = () => ItemInfoWin.Instance.FlashDataById(1002),
        ["new-face"] = () => Stage.Current.Messages.Send(Notices.showUpgradeBuildingTip, AdminstorManager.Instance.adminstorList[0].Object),
        ["turret-obeys"] = () =>
        {
            Game.battery!.data.level = 0;
            Game.battery.Run(Game.battery.ShowActiveTip());
        },
        ["research-begins"] = () => Stage.Current.Messages.Send(Notices.showActiveGMTip, "SC"),
        ["buried-research"] = () =>
        {
            Take("SciencePanel");
            SciencePanel.Instance.techeInfoWinB.FlashData(Game.FindScience(ResearchCenter.UnlocksItem, Ids.hotelKnown));
        },
        ["full-blueprint"] = () =>
        {
            // Added before the window opens, so that it counts these ten clips too.
            Game.researchCenter!.AddItemClip(1001, 10);
            ItemInfoWin.Instance.FlashDataById(1001);
        },
        ["BuildingInfoWin"] = () =>
        {
            Take("ItemInfoWin");
            ItemInfoWin.Instance.ShowBuildingInfo(Ids.foodFactoryID);
        },
        ["MainUIInfoShowWin"] = () => MainUIPanel.Instance.OnShowMainUnitInfo(MainUIInfoShowWin.Drugs),
        ["InfoDetailShowWin"] = () => MainUIPanel.Instance.manualClickBut.Click!(),
        ["time-away"] = () =>
        {
            // Managers and rooms make up for the absence separately, so both are given the same
            // 7200. Different values would let them have been away for different times.
            AdminstorManager.Instance.LeaveOutputProduce(7200);
            foreach (var room in Home.GetAllBuilding()) room.LeaveOutputProduce(7200);
        },
        ["TechInfoWin"] = () => TechInfoWin.Instance.FlashData(Game.researchCenter!.data.scienceDataList.First(research => !research.IsDone)),
        ["HandBookInfoWin"] = () => HandBookInfoWin.Instance.FlashData(500),
        ["GuidPanel"] = () => GuidPanel.Instance.FlashData(Game.guidDefData.Values.First()),
        ["WarringWin"] = () => WarringPanel.Instance.warringWin.AskForWater(3, () => { }, "招募"),
        ["ShowGiftWin"] = () => ShowGiftWin.Instance.FlashData(Game.storeDefData.Values.First(offer => offer.IsBox).GetOutputDic()),
        ["SevenDayGifWin"] = () => InfoTipManager.Instance.dayGiftBut.Click!(),
        ["LogAndMisWin"] = () =>
        {
            SettlementManager.Instance.FlashData(isSettlement: true);
            SettlementManager.Instance.ShowLogAndMisWin(isSettlement: true);
        },

        ["ActiveCaveWin"] = () => BuildingChoiceWin.Instance.FlashData(Home.allCaveList.First(cave => cave.CanShowMood())),
        ["MineBuildingWin"] = () => Build(onMine: true),
        ["room-moves"] = () =>
        {
            // Build sees to it that an empty cave is open, which gives the room somewhere to go.
            // Its window is closed again before the move begins.
            Build(onMine: false);
            BuildingChoiceWin.Instance.OnExit();
            BuildingChoiceWin.Instance.MoveBuilding(Game.researchCenter!);
        },
        ["cave-locked"] = () => OldDoor(Greenhouse),
        ["cave-unlocked"] = () =>
        {
            // The door is locked anew first, so that the key finds something to open even if this
            // cave was unlocked before.
            OldDoor(Greenhouse);
            Home.GetKey(Ids.oldKeyID);
        },
        ["cave-chemist-unlocked"] = () =>
        {
            OldDoor(Chemist);
            Home.GetKey(Ids.chemistKeyID);
        },

        ["MisShowWin"] = () =>
        {
            // The score and the note are written before the page opens, so that it is drawn with
            // them.
            Stage.Current.Store.Set(Missions.ScoreKey, 11);
            Missions.Instance.NoteOpened(1);
            Page(InfoPanel.Instance.misBut);
        },

        ["HeroCard"] = () => HeroCard.Instance.FlashData(Game.barracks!.heroList[0]),
        ["HomeFeitingPanel"] = () => HomeFeitingPanel.Instance.FlashData(Airships.Instance.feiting),
    };

    /// <summary>
    /// Runs the daily reckoning seven times, so that each day's wages are added as usual, and calls
    /// payday only when the whole week is owed.
    /// </summary>
    static void OweAWeek()
    {
        for (var day = 0; day < 7; day++) TimeSystem.Instance.DoAccountSalaryEveryDay();
        Payday.Call();
    }

    /// <summary>
    /// FlashData fills the list of cards, so it has to come before card 0 is touched. The action
    /// given then sets one switch on that card, showMis or showDeitail, and OnShowDetail unfolds it
    /// accordingly. The camp needs at least one squad.
    /// </summary>
    static void Unfold(Action<CampTeamUIUnit> how)
    {
        CampPanelB.Instance.FlashData(Camp);
        how(CampPanelB.Instance.unitList[0]);
        CampPanelB.Instance.OnShowDetail(CampPanelB.Instance.unitList[0]);
    }

    /// <summary>
    /// Takes the first cave without a building that has a mine or has none, as asked, and opens it
    /// if it isn't active yet, so that the window gets a cave that can be built in. First fails
    /// when no such cave is left.
    /// </summary>
    static void Build(bool onMine)
    {
        var cave = Home.allCaveList.First(cave => !cave.building.Exists() && cave.hasMine == onMine);
        if (!cave.isActive) cave.ActiveCave();
        BuildingChoiceWin.Instance.FlashData(cave);
    }

    const int Greenhouse = 53, Chemist = 54; // that stand behind a locked door

    /// <summary>
    /// The lock is set before ActiveCave, so that the cave is opened up with its door still shut.
    /// An index without a cave fails on the next line.
    /// </summary>
    static void OldDoor(int index)
    {
        var cave = Home.GetCaveByIndex(index)!;
        cave.isLock = true;
        cave.ActiveCave();
        ComeNear(cave.Position);
    }

    /// <summary>
    /// The panel is filled before the tab is clicked, so that the chosen page isn't replaced by the
    /// one FlashData shows. The tab must already have its Click.
    /// </summary>
    static void Page(Toggle tab)
    {
        InfoPanel.Instance.FlashData();
        tab.Click!();
    }
}
