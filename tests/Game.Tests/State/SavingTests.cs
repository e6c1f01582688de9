using Microsoft.Data.Sqlite;

namespace Lamplight.Game.Tests.State;

public class SavingTests
{
    const int SecondSlot = 2000;

    /// <summary>Everything saved under a slot, by the rest of its key.</summary>
    static Dictionary<string, string> Saved(Store store, int slot) => store.Keys
        .Where(key => key.EndsWith(slot.ToString()))
        .ToDictionary(
            key => key[..^slot.ToString().Length],
            key => $"{store.Text(key)} {store.Int(key)} {store.Float(key)}");

    static void Fill(Play play)
    {
        var game = play.Game;
        play.Build<ResearchCenter>(101).data.level = 7;
        game.AddOrSubCoin(-3);
        game.AddOrSubLuckCoin(5);
        game.AddObjToWareHouse(1001, 77, true);
        game.AddObjToRocket(1020, 9);
        game.GrowObjCapcity(1001);
        game.OnSetAutoAddFoodRate(0.25f);
        var staff = AdminstorManager.Instance;
        staff.adminstorDataList.Add(new ActorData(902)
        {
            actorName = "阿灯α_|\"γ", dateStamp = 41, superAttrList = [0, 2, 1], attrList = [People.attrType.exp_3],
        });
        staff.crewDataList.Add(new ActorData(484) { dateStamp = 42, physicalV = 0.1f + 0.2f });
        staff.soldierDataList.Add(new ActorData(650) { dateStamp = 43, pos = new(1, 2.5f, -3) });
    }

    [Fact]
    public void What_was_saved_is_loaded_and_stays_the_same()
    {
        var store = new Store();
        using (var play = Play.Ready(store))
        {
            Fill(play);
            play.Archive.SaveCurArchive(SecondSlot);
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
            Assert.Equal(ArchiveInfo.Running, play.Archive.curDay);
        }
        var first = Saved(store, SecondSlot);
        Assert.Contains("game_", first.Keys);
        Assert.Contains("adminList_", first.Keys);
        Assert.Equal(first, Saved(store, ArchiveInfo.Running));

        // The player's slot becomes the running game and is itself left alone.
        for (var time = 0; time < 2; time++)
        {
            using var play = Play.Begin(store, SecondSlot);
            while (!play.Game.isInit) play.Stage.Step(.01f);
            var (game, goods) = (play.Game, play.Game.wareHouse);
            Assert.Equal((77, 9, 1), (game.GetObjStoredNum(1001), goods.rocketWarehouseObjDic[1020], game.GetGrowLvByObjId(1001)));
            Assert.Equal("阿灯α_|\"γ", AdminstorManager.Instance.GetActorDataByDateStamp(41)!.actorName);
            Assert.Equal(0.1f + 0.2f, AdminstorManager.Instance.crewDataList[0].physicalV);
            play.Game.AddOrSubCoin(1);
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        Assert.Equal(first, Saved(store, SecondSlot));
        Assert.Contains("\"curCoinNum\":2998", store.Text("game_-1"));
    }

    [Fact]
    public void A_bunker_with_its_rooms_comes_back_whole()
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            foreach (var (cave, id) in HomeFieldManager.Instance.allCaveList.Zip([102, 111, 125, 126, 110, 108, 113])) cave.BuildingForceById(id);
            var food = HomeFieldManager.Instance.GetBuildingByID(102)!;
            food.MarkBuilt();
            (food.data.level, food.data.lineProcessList[0]) = (3, 1000);
            play.Archive.SaveCurArchive(SecondSlot);
        }
        var first = Saved(store, SecondSlot);
        Assert.True(first.Keys.Count(key => key.StartsWith("unit_")) >= 9);

        using (var play = Play.InBunker(store, SecondSlot))
        {
            var food = HomeFieldManager.Instance.GetBuildingByID(102)!;
            Assert.Equal((3, 1000), (food.data.level, food.data.lineProcessList[0]));
        }
        Assert.Equal(first, Saved(store, SecondSlot));
        Assert.Equal(first.Keys.Order(), Saved(store, ArchiveInfo.Running).Keys.Order());
    }

    [Fact]
    public void A_kept_game_goes_on_with_its_own_missions_and_lessons()
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            play.Run(3);
            Guides.Instance.MarkSeen(901);
            var first = Missions.Instance.mainActiveMisList[0].ID;
            play.Archive.SaveCurArchive(SecondSlot);
            Guides.Instance.MarkSeen(902);
            foreach (var mission in Missions.Instance.mainActiveMisList.Take(5).ToList()) Missions.Instance.OnGetRewardByMainMis(mission);
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
            Assert.NotEqual(first, Missions.Instance.mainActiveMisList[0].ID);
            store.Set("was first", first);
        }
        for (var time = 0; time < 2; time++) // the second time it is the running game
        {
            using var play = Play.InBunker(store, time == 0 ? SecondSlot : ArchiveInfo.Running);
            play.Run(3);
            Assert.Equal(store.Int("was first"), Missions.Instance.mainActiveMisList[0].ID);
            Assert.Equal([901], Guides.Instance.guidList.Where(id => id > 900));
        }
    }

    /// <summary>Its file may be damaged; when that is mended, the room has to be there.</summary>
    [Fact]
    public void A_room_that_cannot_be_shown_is_kept()
    {
        var store = new Store();
        using var play = Play.InBunker(store);
        var cave = HomeFieldManager.Instance.GetCaveByIndex(43)!;
        cave.ActiveCave();
        cave.CreateBuilding(new BuildingData { ID = 199, level = 4 });
        foreach (var slot in (int[])[ArchiveInfo.Running, SecondSlot])
        {
            play.Archive.SaveCurArchive(slot);
            Assert.Contains("\"level\":4", store.Text(store.Text($"cave_43_{slot}")));
        }
    }

    [Fact]
    public void Research_and_guns_that_a_damaged_table_has_lost_are_kept()
    {
        using var play = Play.InBunker();
        var (centre, turret) = (play.Game.researchCenter!, play.Game.battery!);
        centre.data.scicenceDataStrList.Add("""{"ID":98765,"isActive":true}""");
        centre.LoadCurData();
        turret.data.weaponDataStrList.Add("""{"ID":98764,"isActive":true}""");
        turret.data.weaponDataDic.Clear();
        turret.LoadCurData();
        play.Archive.SaveCurArchive(ArchiveInfo.Running);
        Assert.All(new[] { (centre.ID, 98765), (turret.ID, 98764) },
            lost => Assert.Contains($"{lost.Item2}", play.Stage.Store.Text(UnitBase.RecordKey(lost.ID, 0))));
    }

    [Fact]
    public void A_kill_takes_back_the_last_seconds_and_never_half_a_deed()
    {
        var folder = Directory.CreateTempSubdirectory("lamplight").FullName;
        var file = Path.Combine(folder, "games.db");
        using (var play = Play.InBunker(new Store(file)))
        {
            var (from, to) = (HomeFieldManager.Instance.GetCaveByIndex(41)!, HomeFieldManager.Instance.GetCaveByIndex(42)!);
            Play.Furnish(41, Ids.foodFactoryID);
            to.isActive = true;
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
            play.Stage.Store.Flush();

            BuildingChoiceWin.Instance.MoveBuilding(from.building!);
            BuildingChoiceWin.Instance.FlashData(to);
            play.Run(1);
            Assert.NotNull(to.building);
            Assert.Equal((true, false), Rooms());

            play.Game.AddOrSubCoin(77);
            var coins = play.Game.curCoinNum;
            play.Run(15);
            play.Stage.Store.Flush();
            Assert.Equal((false, true), Rooms());
            using (var left = Play.Killed(file)) Assert.Contains($"\"curCoinNum\":{coins}", left.Text("game_-1"));
        }
        Directory.Delete(folder, recursive: true);

        (bool, bool) Rooms()
        {
            using var left = Play.Killed(file);
            return (left.Has("unit_10200_41_-1"), left.Has("unit_10200_42_-1"));
        }
    }

    [Fact]
    public void After_a_defeat_the_last_whole_save_is_taken_up()
    {
        var store = new Store();
        using (var play = Play.Ready(store))
        {
            play.Game.curCoinNum = 500;
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
            play.Game.curCoinNum = 3;
            play.Game.settingData.bgVolume = -20; // it was loud enough
            play.Stage.Store.Set(TextTable.ChosenKey, "en");
            play.Game.isLost = true;
            play.Run(20);
        }
        using var again = Play.Ready(store);
        Assert.Equal((500, -20, "en"), (again.Game.curCoinNum, again.Game.settingData.bgVolume, store.Text(TextTable.ChosenKey)));
    }

    [Fact]
    public void Queues_and_finished_missions_are_there_again()
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            var room = Play.Furnish(41, Ids.wareHouseID);
            room.data.saleItemList[0] = 1000;
            room.turnOnPower = true;
            for (var i = 0; i < 3; i++) Customers.Instance.Run(Customers.Instance.CrateSysClientAgain(room, 1000, false));
            play.Run(5);
            Assert.Equal(3, Buyers());
            Missions.Instance.weekMissionList = [play.Game.misDefData[401].Clone(), play.Game.misDefData[402].Clone()];
            foreach (var mission in Missions.Instance.weekMissionList) mission.curNum = mission.defNum;
            Missions.Instance.weekMissionList[1].hasGeted = true;
            SettlementManager.Instance.needSave = true;
        }
        using var again = Play.InBunker(store);
        again.Run(1);
        Assert.Equal(3, Buyers());
        Assert.Equal([true, false], Missions.Instance.weekMissionList.Select(mission => InfoTipManager.Instance.FindMission(mission) != null));

        static int Buyers() => Visitors.Instance.allClientsList.Count(client => client.Exists() && client.curOrder?.itemId == 1000);
    }

    [Fact]
    public void No_hour_away_is_granted_twice()
    {
        using var play = Play.Begin();
        var (stage, noon) = (play.Stage, new DateTime(2027, 3, 1, 12, 0, 0));
        Assert.Equal(1800, Away(left: noon, back: noon.AddHours(1)));
        Assert.Equal(0, Away(left: noon.AddHours(1), back: noon)); // set back
        Assert.Equal(60, Away(left: noon.AddMinutes(1), back: noon.AddHours(1))); // and forward again
        Assert.Equal(600, Away(left: noon.AddYears(70), back: noon.AddYears(70).AddMinutes(10)));
        Assert.Equal(600, Away(left: noon.AddDays(1), back: noon.AddDays(1).AddMinutes(10)));

        int Away(DateTime left, DateTime back)
        {
            stage.Clock.SetCalendar(left);
            TimeAway.Note(stage, TimeAway.FreeMinutes);
            stage.Clock.SetCalendar(back);
            var seconds = TimeAway.Seconds(stage);
            TimeAway.Forget(stage);
            return seconds;
        }
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_part_that_is_lost_is_told_before_the_next_save_makes_it_final(bool leaves)
    {
        var folder = Directory.CreateTempSubdirectory("lamplight").FullName;
        var file = Path.Combine(folder, "games.db");
        using (var store = new Store(file)) store.Set("adminList_-1", """{"ID":902,"dateStamp":1}α{"ID":9α""");
        using (var play = Play.InBunker(new Store(file)))
        {
            play.Run(30);
            var question = WarringPanel.Instance.warringWin;
            Assert.True(question.IsOpen);
            Assert.Contains("{\"ID\":9α", play.Stage.Store.Text("adminList_-1"));
            play.Stage.Tap(leaves ? question.confirmBut : question.closeBut);
            play.Run(15);
            Assert.Equal(leaves ? "starGame" : "game", play.Stage.Scenes.Current);
        }
        using (var left = new Store(file)) Assert.Equal(leaves, left.Text("adminList_-1").Contains("{\"ID\":9α"));
        using (var kept = new Store(Directory.GetFiles(folder, "*.incomplete-*").Single(name => !name.EndsWith("-wal") && !name.EndsWith("-shm"))))
            Assert.Contains("{\"ID\":9α", kept.Text("adminList_-1"));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_game_of_a_later_version_is_refused_and_kept()
    {
        var folder = Directory.CreateTempSubdirectory("lamplight").FullName;
        var file = Path.Combine(folder, "games.db");
        using (var store = new Store(file))
            store.Set("curArchiveKey", $$"""{"dayIndex":-1,"version":{{ArchiveInfo.Version + 1}},"newField":5}""");
        using (var play = Play.Begin(new Store(file))) Assert.True(play.Archive.curArchive!.IsFromLater);
        using (var kept = new Store($"{file}.version-{ArchiveInfo.Version + 1}")) Assert.Contains("newField", kept.Text("curArchiveKey"));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Damage_costs_only_what_is_damaged()
    {
        var store = new Store();
        using (var play = Play.Ready(store)) Fill(play);
        store.Set("adminList_-1", """{"ID":902,"dateStamp":1}α{"ID":αα{"ID":3905,"dateStamp":2,"gone":[]}α[1]α""");
        store.Set("wareHouse_item_-1", "1000|30_0|99_abc_1001|5_1002|x_424242|6");
        store.Set("game_-1", "{\"curCoinNum\":");

        using var again = Play.Ready(store);
        Assert.Equal([(902, 1), (905, 2)], AdminstorManager.Instance.adminstorDataList.Select(admin => (admin.ID, admin.dateStamp)));
        int[] stock = [.. new[] { 1000, 1001, 1002, 424242 }.Select(again.Game.GetObjStoredNum)];
        Assert.Equal([30, 5, 0, 6], stock);
        Assert.False(again.Game.wareHouse.warehouseObjDic.ContainsKey(0));
        Assert.Equal(3000, again.Game.curCoinNum);
        Assert.Contains(again.Stage.Log.Lines, line => line.Contains("ActorData could not be read"));
    }

    [Fact]
    public void A_save_asked_for_too_early_waits_until_the_game_stands()
    {
        var store = new Store();
        using (var play = Play.Ready(store)) Fill(play);
        var before = Saved(store, ArchiveInfo.Running);

        using (var play = Play.Begin(store))
        {
            play.Run(0.5f);
            play.Archive.SaveCurArchive(3000);
            Assert.Empty(Saved(store, 3000));
            play.Run(2);
            Assert.Equal(before["adminList_"], Saved(store, 3000)["adminList_"]);
        }

        // Left before anything was loaded: the last save stays as it is.
        var last = store.Text("adminList_-1");
        using (var play = Play.Begin(store)) play.Run(0.5f);
        Assert.Equal(last, store.Text("adminList_-1"));
    }

    [Fact]
    public void A_payment_and_what_it_bought_are_saved_together()
    {
        var store = new Store();
        using var play = Play.Ready(store);
        play.Game.AddOrSubDiamond(9);
        play.Game.AddObjToWareHouse(1001, 4, true);
        Assert.DoesNotContain("\"curdiamond\":9", store.Text("userKey"));
        play.Stage.Step(.1f);
        Assert.Contains("\"curdiamond\":9", store.Text("userKey"));
        Assert.Contains("1001|4_", store.Text("wareHouse_item_-1"));
    }

    [Fact]
    public void Ten_saved_games_are_kept()
    {
        var store = new Store();
        using (var play = Play.Ready(store))
        {
            for (var slot = 1; slot <= 11; slot++) play.Archive.FlashOneArchive(new archiveData(slot * 1000), true);
            play.Archive.FlashOneArchive(new archiveData(5000) { coinNum = 55 }, true);
            Assert.Equal(Enumerable.Range(2, 10).Select(slot => slot * 1000), play.Archive.archiveList.Select(saved => saved.dayIndex));
            Assert.Equal(55, play.Archive.archiveList[3].coinNum);
        }
        store.Set("archiveKey", SavedText.Records(Enumerable.Range(1, 12).Select(slot => new archiveData { dayIndex = slot * 1000 })));
        using var again = Play.Begin(store);
        Assert.Equal(Enumerable.Range(3, 10).Select(slot => slot * 1000), again.Archive.archiveList.Select(saved => saved.dayIndex));

        again.Archive.ClearData();
        Assert.Empty(store.Keys);
        Assert.Empty(again.Archive.archiveList);
    }

    [Fact]
    public void There_is_one_archive_and_it_outlives_the_scene()
    {
        using var play = Play.Ready();
        var second = play.Make<ArchiveInfo>();
        play.Run(0.1f);
        Assert.False(second.Exists());
        Assert.Same(play.Archive, ArchiveInfo.Instance);
        Assert.True(play.Archive.Object.Survives);
    }

    [Fact]
    public void A_new_game_begins_with_its_stock_once()
    {
        var store = new Store();
        using (var play = Play.Ready(store))
        {
            play.Archive.ClearData();
            play.Game.InitNewGameData();
            play.Run(1);
            var game = play.Game;
            int[] stock = [.. new[] { 1, 11, 12, 1000, 1020, 1044, 1080 }.Select(game.GetObjStoredNum)];
            Assert.Equal([8, 20, 15, 5, 25, 30, 50], stock);
            Assert.Equal((0, 100f, 146), (game.curCoinNum, game.curPopularity, TimeSystem.Instance.zombieBattleDay));
            Assert.Equal(game.maxOxygenCapacity, game.curOxygenV);

            game.AddOrSubCoin(70);
            game.InitNewGameData();
            Assert.Equal(70, game.curCoinNum);
        }
        using var again = Play.Ready(store);
        Assert.Equal((70, 25), (again.Game.curCoinNum, again.Game.GetObjStoredNum(1020)));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(-1)]
    public void The_chosen_difficulty_makes_the_settings(int chosen)
    {
        var expected = Difficulty.Of(chosen) is { } level ? (level.DayTime, level.WaveStrength) : (333, 15000);
        var store = new Store();
        store.Set("gameSetting", """{"oneDayTime":333}""");
        using var play = Play.Begin(store);
        play.Archive.gameDiffLv = chosen;
        play.Run(2);
        Assert.Equal(expected, ((int)TimeSystem.Instance.oneDayTime, play.Game.settingData.preWaveZombieAttak));
    }

    [Fact]
    public void Who_plays_on_while_nothing_can_be_saved_hears_of_it_now_and_then()
    {
        var folder = Directory.CreateTempSubdirectory("lamplight");
        var file = Path.Combine(folder.FullName, "games.db");
        using (var play = Play.InBunker(new Store(file)))
        {
            int TimesWarned() => play.Said.Count(line => line == $"{Notices.waringLine} 存不下");
            var notice = play.Stage.Texts["没存下"];
            Disturb("ALTER TABLE entries RENAME TO others", isFailing: true);
            foreach (var warning in "abcdef") InfoTipManager.Tell(warning.ToString(), infoTipType.warning);
            play.Run(2);
            Assert.True(InfoTipManager.Instance.Says(notice));
            Disturb("ALTER TABLE others RENAME TO entries", isFailing: false);
            Assert.False(InfoTipManager.Instance.Says(notice));
            play.Said.Clear();
            play.Run(30);
            Disturb("DROP TABLE entries", isFailing: true);
            play.Run(40);
            Assert.Equal(2, TimesWarned());

            // Neither a tap on "save" nor a way out makes believe that all is well.
            MainUIPanel.Instance.SaveGame();
            play.Run(.5f);
            Assert.Equal((3, 0), (TimesWarned(), play.Said.Count(line => line.EndsWith("存档完成"))));
            foreach (var scene in new[] { "game", "starGame" })
            {
                if (play.Stage.Scenes.Current != scene) play.Stage.Scenes.Load(scene);
                play.Run(1);
                play.Stage.Host.Leave();
                Assert.False(play.Stage.Host.HasEnded);
                if (scene == "game") play.Find<WarringWin>().OnClose();
            }
            play.Stage.Host.Leave(); // whoever asks twice means it
            Assert.True(play.Stage.Host.HasEnded);
        }
        folder.Delete(recursive: true);

        void Disturb(string sql, bool isFailing)
        {
            using (var other = new SqliteConnection($"Data Source={file};Pooling=False"))
            {
                other.Open();
                new SqliteCommand(sql, other).ExecuteNonQuery();
            }
            var stage = Stage.Current;
            for (var tries = 0; tries < 1000 && stage.Store.IsFailing != isFailing; tries++)
            {
                ArchiveInfo.Instance.SaveSoon();
                stage.Step(.001f);
                Thread.Sleep(5);
            }
            stage.Step(.001f);
        }
    }
}
