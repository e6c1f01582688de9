/*
 * Checks the feed of notices, the short lines over the bunker and the news panel: what they show,
 * merge, drop and keep. The tests put entries in through InfoTipManager, the message bus or
 * InfoPanel, let game time run, and then read the lists or the shown objects. Many start a game of
 * their own beside the field's, and the static instances are then used for that one, so it has to
 * be started before they are touched. The seconds that run between steps matter, since lines come,
 * move and expire by them.
 */
namespace Lamplight.Game.Tests.Display;

public sealed class NoticeTests : IDisposable
{
    readonly Play play = Play.Ready();

    static InfoTipManager Feed => InfoTipManager.Instance;

    public void Dispose() => play.Dispose();

    [Fact]
    public void The_oldest_news_make_room_and_missions_stay_on_top()
    {
        // The game begins with notices of its own. They are removed first, objects as well as list
        // entries, so that the order below holds exactly what the test puts in.
        Feed.CleanWeekMis();
        foreach (var entry in Feed.infoList.ToArray()) entry.Object.Destroy();
        Feed.infoList.Clear();
        Feed.InsetMisInfoTip(new InfoTipData(Mission(1, once: true)), false, false);
        foreach (var news in "abcd") Feed.InsetOneInfoTip(new InfoTipData(news.ToString(), false, 60));
        // Mission 2 comes last but must stand right behind mission 1. Of the six entries four
        // remain: a and b, the oldest news, give way, and c and d stay below the missions.
        Feed.InsetMisInfoTip(new InfoTipData(Mission(2, once: false)), true, false);
        play.Run(2);
        Assert.Equal(["1", "2", "c", "d"], Feed.infoList.Select(entry => entry.data!.mis?.ID.ToString() ?? entry.data.infoContent));

        Feed.InsetMisInfoTip(new InfoTipData(Mission(3, once: true)), false, false); // the first one still waits
        play.Run(1);
        Assert.DoesNotContain(Feed.infoList, entry => entry.data!.mis?.ID == 3);

        // A week full of missions leaves a place for what runs beside them.
        foreach (var id in new[] { 4, 5 }) Feed.InsetMisInfoTip(new InfoTipData(Mission(id, once: false)), true, false);
        // Missions 1, 2, 4 and 5 are left once the news are gone, and there must still be room for
        // one more. The line "e" takes it, and then the feed is full.
        foreach (var entry in Feed.infoList.Where(entry => entry.data!.mis == null).ToList()) entry.DoDestroy();
        Assert.True(Feed.HasRoom);
        Feed.InsetOneInfoTip(new InfoTipData("e", false, 60));
        Assert.False(Feed.HasRoom);
    }

    [Fact]
    public void Tasks_share_one_line_that_opens_at_a_tap_and_one_that_is_done_comes_out()
    {
        using var bunker = Play.GoOnWith("week-12");
        bunker.Run(2);
        // The list is taken once and kept, so the same notices can be followed while they are
        // folded, opened and finished. At first the shared line is there and none of them is
        // shown.
        var running = Feed.infoList.FindAll(notice => notice.data!.mis is { } task && !task.IsFinished());
        Assert.Equal((true, false), (Feed.tasks.Active, running.Exists(notice => notice.Object.IsShown)));
        // The first tap opens the line and shows all running tasks, the second folds them away
        // again.
        foreach (var isOpen in new[] { true, false })
        {
            bunker.Stage.Tap(Feed.tasks);
            bunker.Run(2);
            Assert.All(running, notice => Assert.Equal(isOpen, notice.Object.IsShown));
        }
        var done = running[0].data!.mis!;
        // Reaching defNum finishes the first task. The shared line is folded at this moment, so
        // this notice alone must come out of it.
        done.curNum = done.defNum;
        bunker.Run(2);
        Assert.Equal(running[..1], running.FindAll(notice => notice.Object.IsShown));
    }

    [Fact]
    public void Warnings_and_news_leave_each_other_their_place()
    {
        using var bunker = Play.InBunker();
        bunker.Run(5);
        var messages = bunker.Stage.Messages;
        // Two tips, one gain and two warnings make the five lines that must be visible together
        // after 1.7 seconds.
        foreach (var text in new[] { "强化成功", "招募成功" }) messages.Send(Notices.showTip, text);
        messages.Send(Notices.showGetObjTip, Ids.foodId, 5);
        foreach (var text in new[] { Notices.lackCoin, Notices.lackMat }) messages.Send(Notices.waringLine, text);
        bunker.Run(1.7f);
        var shown = bunker.Stage.Objects.All.Where(thing => thing.IsShown && (thing.Get<HomePopup>() ?? (Script?)thing.Get<TipLine>()).Exists())
            .Select(thing => thing.WorldPosition.Y).Order().ToArray();
        Assert.Equal(5, shown.Length);
        // The heights are sorted, so comparing neighbours is enough: if each pair is 50 apart, no
        // two of the five overlap.
        for (var i = 1; i < shown.Length; i++) Assert.True(shown[i] - shown[i - 1] >= 50, string.Join(", ", shown));
    }

    [Fact]
    public void What_goes_on_with_one_and_the_same_matter_stands_in_one_line()
    {
        object thieves = new();
        // The object given as "about" decides whether a line is used again, not its words: other
        // words about the thieves land in the same line, while the weather gets its own.
        var line = InfoTipManager.Tell("They are here", about: thieves)!;
        line.ShowWayTo(() => { });
        Assert.NotSame(line, InfoTipManager.Tell("It rains", about: "weather"));
        play.Run(5);
        Assert.Same(line, InfoTipManager.Tell("They are gone", seconds: 20, place: new Vector3(0, 30, 0), about: thieves));
        play.Run(10); // longer than the first words would have stayed
        Assert.Equal(("They are gone", true), (line.infoContent!.text, line.Exists()));
        Assert.Equal((null, 30), (line.opens, line.infoPos.Y)); // the way led to where they were before
        // By now 22 seconds have passed since the second telling, which was to last 20. The line
        // has run out, so the same matter gets a new one.
        play.Run(12);
        Assert.NotSame(line, InfoTipManager.Tell("They are here again", about: thieves));
    }

    [Fact]
    public void Whoever_has_gone_to_see_what_it_is_reads_how_it_goes_on()
    {
        using var bunker = Play.InBunker();
        bunker.Run(5);
        var line = InfoTipManager.Tell("They are here", seconds: 20, place: new Vector3(0, 30, 0), about: "thieves")!;
        bunker.Run(2);
        // A tapped line soon goes away by itself. The matter goes on 1 second after the tap, and
        // the new words must still be in the feed 4 seconds later, not vanish along with the line
        // that was tapped.
        bunker.Stage.Tap(line.Get<Widget>()!);
        bunker.Run(1);
        InfoTipManager.Tell("They have the soup", seconds: 20, about: "thieves");
        bunker.Run(4);
        Assert.True(Feed.Says("They have the soup"));
    }

    /// <summary>Somebody ill turns when the time is over, and not because the player looks for him.</summary>
    [Fact]
    public void A_countdown_that_was_tapped_shows_no_wrong_time()
    {
        using var bunker = Play.InBunker();
        bunker.Run(5);
        var line = InfoTipManager.Instance.InsetOneInfoTip(new InfoTipData("Ill", true, 100), new Vector3(0, 30, 0))!;
        bunker.Run(2);
        // The words from just before the tap must still stand 1.2 seconds after it, so the
        // countdown neither runs on nor jumps to its end while the line leaves. After 4.2 seconds
        // the line is gone, though its 100 seconds are far from over.
        var before = line.infoContent!.text;
        bunker.Stage.Tap(line.Get<Widget>()!);
        bunker.Run(1.2f);
        Assert.Equal(before, line.infoContent.text);
        bunker.Run(3);
        Assert.False(line.Exists());
    }

    [Fact]
    public void What_the_feed_says_is_not_said_again_over_the_bunker()
    {
        using var bunker = Play.InBunker();
        bunker.Run(5);
        InfoTipManager.Tell("told");
        InfoTipManager.Tell("something else is new");
        // Both words are sent by both messages, four in all. "told" stands in the feed word for
        // word and is left out twice. "new" is only a part of a longer line there, which doesn't
        // count as said, so it appears twice.
        foreach (var message in new[] { Notices.showTip, Notices.waringLine })
            foreach (var text in new[] { "told", "new" }) bunker.Stage.Messages.Send(message, text);
        bunker.Run(1);
        var lines = bunker.Stage.Objects.All.Where(thing => thing.IsShown && (thing.Get<HomePopup>() ?? (Script?)thing.Get<TipLine>()).Exists());
        Assert.Equal(["new", "new"], lines.Select(line => line.GetBelow<Label>()!.Shown));
    }

    /// <summary>All rooms tell at once what they have done, among the warnings of the day.</summary>
    [Fact]
    public void What_went_on_while_the_player_was_away_can_be_read()
    {
        InfoTipManager.GainedWhileAway("获得离线电能", 20000);
        // Two gains of the same thing are added up in the report, 30 + 12 = 42, and the 20000 is
        // written as "20.0K". All three calls must end in a single notice.
        InfoTipManager.GainedWhileAway("获得离线产出", Ids.potatoId, 30);
        InfoTipManager.GainedWhileAway("获得离线产出", Ids.potatoId, 12);
        play.Run(2);
        // Six warnings crowd the feed after the report. It must still be found 20 seconds later,
        // because it can be read nowhere else in this test.
        foreach (var warning in "abcdef") InfoTipManager.Tell(warning.ToString(), infoTipType.warring);
        play.Run(20);
        var notice = Assert.Single(Feed.infoList, notice => notice.data!.infoContent == play.Stage.Texts["time_away"]);
        notice.opens!();
        var report = Feed.infoDetailShowWin.infoDetailContent.text;
        Assert.Contains("20.0K", report);
        Assert.Contains(GUItool.Amount(Ids.potatoId, 42), report);
    }

    [Fact]
    public void What_many_have_learned_is_told_of_one_of_them()
    {
        using var bunker = Play.InBunker();
        bunker.Run(5);
        var staff = Enumerable.Range(0, 3).Select(_ => (Administrator)Play.Employ(bunker.Game.researchCenter!)).ToList();
        // The values are worked out from left to right, so the waits add up: the three look at
        // once, after 20 and after 620 seconds. Three people speak as one the first time, are
        // silent soon after, and are heard again when enough time has passed.
        Assert.Equal((1, 0, 1), (Told(), Told(after: 20), Told(after: 600)));

        int Told(float after = 0)
        {
            bunker.Run(after);
            // The feed is emptied before anybody speaks, so the count holds only what this round
            // has added.
            Feed.Clear();
            foreach (var person in staff) person.OnShowUpgrade();
            return Feed.infoList.Count(notice => notice.data!.infoContent.EndsWith(Text("可以升级了！")));
        }
    }

    [Fact]
    public void Hungry_factories_and_empty_shelves_speak_with_one_voice_each()
    {
        using var bunker = Play.InBunker();
        bunker.Run(5);
        var (game, home) = (bunker.Game, HomeFieldManager.Instance);
        game.wareHouse.warehouseObjDic.Clear();
        // Of the four free caves the first three become food factories and the last a shop. The
        // first factory makes 1003 and the other two make food, so they lack different materials,
        // and with the warehouse empty the shop has nothing to sell either.
        foreach (var cave in home.allCaveList.Where(cave => cave is { building: null, IsForPower: false }).Take(4).Index())
        {
            cave.Item.BuildingForceById(cave.Index < 3 ? Ids.foodFactoryID : Ids.wareHouseID);
            cave.Item.building!.MarkBuilt();
            cave.Item.building.Init();
            if (cave.Item.building is WareHouse shop) shop.SetSaleGoods(Ids.foodId, true, 0);
            else cave.Item.building.SetProcess(cave.Index == 0 ? 1003 : Ids.foodId, true, 0);
        }
        var (potatoes, herbs, cakes) = (GUItool.NameOf(1), GUItool.NameOf(3), GUItool.NameOf(Ids.foodId));
        // One line has to count all three factories and name both missing materials, instead of
        // one line for each factory or material.
        var factories = string.Format(Text("factories_lack"), 3, $"{potatoes}{Text("，")}{herbs}");
        var shops = Text("售卖货物存量不足！") + cakes;
        var told = new List<string>();
        // The feed is read every 2 seconds for 120 seconds, so a line that stands only for a while
        // is caught too.
        for (var look = 0; look < 60; look++)
        {
            bunker.Run(2);
            // Except reads the whole of "told" before it yields its first entry, so adding to the
            // same list here works. Each wording is kept once, and a line with another count or
            // another list of materials would show up as an extra entry below.
            told.AddRange(Feed.infoList.Select(notice => notice.data!.infoContent).Except(told));
        }
        Assert.Equal([factories, shops], told.Where(words => words.Contains(potatoes) || words.Contains(cakes)).Order());

        // Once there is food again the shops' warning must leave by itself within 6 seconds.
        game.AddObjToWareHouse(Ids.foodId, 50, true);
        bunker.Run(6);
        Assert.False(Feed.Says(shops));
    }

    [Fact]
    public void A_tap_opens_what_there_is_to_see_and_puts_a_mere_remark_away()
    {
        var window = Feed.infoDetailShowWin.Object;
        var opened = 0;
        var done = Mission(901, once: false);
        (done.type, done.curNum) = (misType.dealNum, done.defNum);
        (InfoTipUnit Notice, bool Opens, bool Stays)[] notices =
        [
            (Feed.InsetOneInfoTip(new InfoTipData("remark", false, 60))!, false, false),
            (Feed.InsetOneInfoTip(new InfoTipData("storm", false, 60) { infoDitailContent = "Stay in" })!, true, true),
            (Feed.InsetTopInfoTip(new InfoTipData("gang", true, 60))!, true, true),
            (Feed.InsetOneInfoTip(new InfoTipData(done))!, false, false), // is paid
            (Feed.InsetOneInfoTip(new InfoTipData("away", true, 60))!, false, true),
        ];
        // With isReadOnce false the notice stays after its way was taken. The way replaces the
        // detail window, so "opened" counts the tap instead.
        notices[^1].Notice.ShowWayTo(() => opened++, isReadOnce: false);
        foreach (var (notice, opens, stays) in notices)
        {
            window.Active = false;
            notice.Get<Widget>()!.Click!();
            Assert.Equal(opens, window.Active);
            play.Run(2);
            Assert.Equal(stays, notice.Exists());
        }
        // The finished mission went without a window because the tap paid its reward, which
        // hasGeted shows.
        Assert.Equal((1, true), (opened, done.hasGeted));
    }

    [Fact]
    public void News_that_were_saved_say_when_they_came()
    {
        using var before = Play.InBunker();
        // One entry is dated 3 hours back and one has no date. After saving and loading, the first
        // must give "3 h ago" and the second no text at all, not an age counted from the default
        // date.
        InfoPanel.Instance.SetInfoMessage(new EventData("dated") { date = before.Stage.Clock.Calendar.AddHours(-3) });
        InfoPanel.Instance.SetInfoMessage(new EventData("undated") { date = default });
        before.Archive.SaveCurArchive(ArchiveInfo.Running);
        using var after = Play.InBunker(before.Stage.Store);
        after.Stage.Texts.Language = Language.English;
        var told = InfoPanel.Instance.infoList.ToDictionary(line => line.content, line => GUItool.GetBeforeDataStr(line.date));
        Assert.Equal(("3 h ago", ""), (told["dated"], told["undated"]));
    }

    [Fact]
    public void Only_the_last_of_many_who_asked_for_the_same_stands_among_the_news()
    {
        using var bunker = Play.InBunker();
        for (var i = 0; i < 3; i++)
        {
            // The three ask with the same words, but each line belongs to its visitor. The line of
            // the one who is destroyed goes, and those of the two who are still about both stay,
            // so equal words alone don't merge lines that have somebody behind them.
            var visitor = Visitors.Instance.CreatClient(200, null)!;
            InfoPanel.Instance.SetInfoMessage(new EventData(visitor, "askforJob_3902"));
            if (i == 0) visitor.Object.Destroy();
            bunker.Run(.1f);
        }
        Assert.Equal(2, InfoPanel.Instance.infoList.Count(line => line.content == "askforJob_3902")); // two of them are still there
    }

    [Fact]
    public void What_is_said_every_day_stands_once_among_the_news_as_the_latest()
    {
        using var bunker = Play.InBunker();
        InfoPanel.Instance.infoList.Clear();
        // Lines without a visitor are merged by their words: the second "no power" removes the
        // first and goes to the end, behind the delivery.
        foreach (var line in new[] { "no power", "a delivery", "no power" }) InfoPanel.Instance.SetInfoMessage(new EventData(line));
        Assert.Equal(["a delivery", "no power"], InfoPanel.Instance.infoList.Select(line => line.content));
    }

    [Fact]
    public void Whoever_asked_for_work_is_named_in_the_news()
    {
        using var play = Play.InBunker();
        InfoPanel.Instance.infoList.Clear();
        // The panel is filled once while the list is empty. The rows must be built anew by the
        // later call, or the applicant wouldn't appear in them.
        InfoPanel.Instance.FlashData(); // when there was nothing to read yet
        RandomSystem.Instance.CreateActor(902, null, false);
        play.RunUntil(() => InfoPanel.Instance.infoList.Exists(news => news.type == infoType.askForJob), most: 90);
        InfoPanel.Instance.FlashData();
        play.Run(.1f);
        var row = InfoPanel.Instance.infoShowWin.uiUnitBG.Cells.Select(cell => cell.Get<InfoUnit>()!).First(row => row.actorName.text == GUItool.NameOf(902));
        Assert.True(row.infoContent.TextSize.X <= row.infoContent.size.X, "the words run over the strip");
    }

    [Fact]
    public void Whoever_is_on_the_way_home_waits_for_no_answer_in_the_news()
    {
        using var play = Play.InBunker();
        RandomSystem.Instance.CreateActor(902, null, false);
        var applicant = play.WhoWaits("work", visitor => visitor.AsksForWork);
        // The first round looks while the applicant waits, the second after he was sent into the
        // leave state at the end of the first. The active row in the news and his remaining time
        // must both change with that.
        foreach (var waits in new[] { true, false })
        {
            InfoPanel.Instance.FlashData();
            Assert.Equal(waits, InfoPanel.Instance.infoShowWin.uiUnitBG.Cells.Any(row => row.Active && row.Get<InfoUnit>()!.isActive));
            Assert.Equal(waits, applicant.GetWaitTimeForEvent() > 0);
            applicant.TransState(ActionState.leave);
        }
    }

    [Fact]
    public void News_from_before_a_change_of_language_are_there_again_when_it_is_changed_back()
    {
        using var before = Play.InBunker();
        before.Stage.Texts.Language = Language.Chinese;
        InfoPanel.Instance.SetInfoMessage(new EventData("天亮了，没人被咬"));
        before.Archive.SaveCurArchive(ArchiveInfo.Running);
        using var after = Play.InBunker(before.Stage.Store);
        // English comes first: the line has no row then, but it must stay in the list, because the
        // change back to Chinese has to show it again without loading.
        foreach (var language in new[] { Language.English, Language.Chinese })
        {
            after.Stage.Texts.Language = language;
            InfoPanel.Instance.FlashData();
            Assert.Equal(language == Language.Chinese, InfoPanel.Instance.infoShowWin.uiUnitBG.Cells
                .Any(row => row.Active && row.Get<InfoUnit>()!.infoContent.text == "天亮了，没人被咬"));
        }
    }

    /// <summary>
    /// Builds a mission that is finished at a count of 1. Those with "once" wait for each other in
    /// the feed, the others can stand there side by side.
    /// </summary>
    static MissionData Mission(int id, bool once) => new()
    {
        ID = id, type = misType.createBuilind, misContent = "mis_201", defNum = 1, rewardA = 1, rewardANum = 5, isActiveOnce = once ? 1 : 0,
    };

    [Theory, InlineData(Language.Chinese), InlineData(Language.English)]
    public void Every_mission_shows_its_words_its_reward_and_its_button_side_by_side(Language language)
    {
        play.Stage.Texts.Language = language;
        Assert.NotEmpty(play.Game.misDefData);
        foreach (var mission in play.Game.misDefData.Values)
        {
            // The copy is finished in place of the definition, which belongs to the game. At
            // curNum = defNum the row is laid out as it is when the reward can be fetched.
            var shown = mission.Clone();
            shown.curNum = shown.defNum;
            var notice = play.Stage.Resources.Make("Hud/Notices/MissionNotice")!.Get<InfoTipUnit>()!;
            notice.FlashData(new InfoTipData(shown));
            var row = notice.misUnit!;
            var end = 0f;
            foreach (var part in new Widget[] { row.misContent, row.misRate, row.rewardIcon!, row.rewardANum, row.getBut }.Where(part => part.Active))
            {
                // At.X is the middle of a part. One at 100 that is 40 wide begins at 80 and ends
                // at 120, so the next may not begin before 120. For a label the drawn words count
                // instead of its box, so words that run over are noticed.
                var left = part.At.X - part.size.X / 2;
                Assert.True(left >= end, $"{mission.ID}: {part.Name} begins at {left} before {end}");
                end = left + (part is Label words ? words.TextSize.X : part.size.X);
            }
            // The lower bound of 1 fails a row in which no part was active, since "end" would
            // still be 0.
            Assert.InRange(end, 1, 1080 - 24);
            notice.Object.Destroy();
        }
    }
}
