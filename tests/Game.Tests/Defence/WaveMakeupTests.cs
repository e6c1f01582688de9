namespace Lamplight.Game.Tests.Defence;

public sealed class WaveMakeupTests
{
    /// <param name="firstWeek">In which the first raid came; -1 if none has.</param>
    static Play OnDay(float day, int level, int difficulty = 1, int firstWeek = -1)
    {
        var play = Play.InBunker(difficulty: difficulty);
        RaidCalendar.Instance.firstWeek = firstWeek;
        play.Game.researchCenter!.data.level = level;
        TimeSystem.Instance.curDay = day;
        return play;
    }

    static IEnumerable<int> Kinds(List<List<Dictionary<int, int>>> waves) => waves.SelectMany(wave => wave).SelectMany(group => group.Keys);

    [Theory]
    [InlineData(0, 20, 4, 25_000, 45_000)] // the first raid
    [InlineData(1, 20, 4, 90_000, 140_000)]
    [InlineData(2, 20, 4, 115_000, 165_000)]
    [InlineData(1, 55, 8, 600_000, 800_000)] // four waves; a blood moon has six
    public void A_raid_is_as_strong_as_its_week_and_difficulty_say(int difficulty, float day, int level, int from, int to)
    {
        using var play = OnDay(day, level, difficulty, firstWeek: 1);
        var strengths = Enumerable.Range(0, 40).Select(_ => RaidCalendar.GetMonTotalAttack(WaveMakeup.CountMonDicIDList(4, true, 4))).ToArray();
        Assert.InRange(strengths.Average(), from, to);
    }

    /// <summary>Whoever raises the research centre in the middle of a week still knows the raid at its end.</summary>
    [Fact]
    public void No_level_of_the_centre_brings_a_raid_twice_as_strong()
    {
        using var play = OnDay(48, 4, firstWeek: 1);
        var before = WaveMakeup.GetTotalAttackPreWave();
        for (var level = 5; level <= 12; level++)
        {
            play.Game.researchCenter!.data.level = level;
            var strength = WaveMakeup.GetTotalAttackPreWave();
            Assert.InRange(strength / before, 1, 2);
            before = strength;
        }
    }

    /// <summary>
    /// Nobody stands before the same wall for ever, nor before another one as high once he is over it: whoever has lost everything needs more
    /// than one quiet week. The unpaid and the dead with them would be too much for him just as well. But nobody is left alone for half a year.
    /// </summary>
    [Fact]
    public void Lost_nights_make_all_attackers_weaker_until_enough_are_won()
    {
        using var play = OnDay(55, 9, firstWeek: 1);
        var whole = Strengths();
        Pass(6, isWin: false);
        AssertParts(.2, .4);
        Pass(1, isWin: true);
        AssertParts(.3, .55);
        Pass(4, isWin: true);
        AssertParts(.85, 1.15);
        Pass(30, isWin: false);
        Pass(5, isWin: true);
        AssertParts(.2, .4);

        static void Pass(int nights, bool isWin)
        {
            for (; nights > 0; nights--) RaidCalendar.Instance.OnRaidOver(isWin);
        }

        void AssertParts(double from, double to) =>
            Assert.All(Strengths().Zip(whole), strength => Assert.InRange(strength.First / strength.Second, from, to));

        static double[] Strengths() =>
        [
            Average(() => WaveMakeup.CountMonDicIDList(4, true, WaveMakeup.WildTribe)),
            Average(() => WaveMakeup.CountMonDicIDList(4, false, WaveMakeup.WildTribe)),
            Average(() => WaveMakeup.CountDemandPayMonDicIDList(8, 1, 100)),
        ];

        static double Average(Func<List<List<Dictionary<int, int>>>> waves) => Enumerable.Range(0, 60).Average(_ => RaidCalendar.GetMonTotalAttack(waves()));
    }

    /// <summary>What soldiers risk their necks for on errands round the bunker.</summary>
    [Fact]
    public void Swept_streets_keep_a_part_of_the_raid_away()
    {
        using var play = OnDay(20.55f, 4);
        RaidCalendar.Instance.zombieFloorList = [[new() { [500] = 100 }, new() { [504] = 1 }]];
        HomeBattle.Instance.SetWeekSaveV(30);
        HomeBattle.Instance.ZombieFloorAttack(false);
        Assert.Equal([90, 1], HomeBattle.Instance.monDicListList[0].SelectMany(group => group.Values));
        Assert.Equal(100, RaidCalendar.Instance.zombieFloorList[0][0][500]);
    }

    [Fact]
    public void Only_those_come_who_may()
    {
        using var play = OnDay(20, 4);
        var dead = WaveMakeup.CountMonDicIDList(6, true, 4);
        Assert.Equal(6, dead.Count);
        Assert.All(Kinds(dead), id => Assert.True(id is >= 500 and <= 549 && play.Game.monsterDefData[id].activeLevel <= 4));
        Assert.All(Kinds(WaveMakeup.CountMonDicIDList(2, false, 1)), id => Assert.True(id is >= 560 and <= 569 or >= 620 and <= 634));
        Assert.All(Kinds(WaveMakeup.CountDemandPayMonDicIDList(3, 1, 0)),
            id => Assert.True(id is >= 615 and <= 619 && WaveMakeup.IsDemandPayMon(id)));
        Assert.Contains(Kinds(WaveMakeup.CountDemandPayMonDicIDList(3, 1, 100)), id => id < 550);
    }

    /// <summary>Raids that grow leave the weaker kinds behind; but each of them has had its week by then.</summary>
    [Fact]
    public void Everybody_who_may_come_in_a_normal_game_comes_some_night()
    {
        using var play = OnDay(20, 4, firstWeek: 1);
        var met = new HashSet<int>();
        foreach (var (day, level) in new[] { (20, 4), (27, 5), (34, 7), (41, 8), (48, 8), (55, 9), (62, 9), (69, 10), (76, 11), (83, 12) })
        {
            (TimeSystem.Instance.curDay, play.Game.researchCenter!.data.level) = (day + .5f, level);
            for (var night = 0; night < 60; night++) met.UnionWith(Kinds(WaveMakeup.CountMonDicIDList(4, true, 4)));
        }
        Assert.Empty(play.Game.monsterDefData.Values.Where(kind => kind is { ID: >= 500 and < 550, active: 1 }).Select(kind => kind.ID).Except(met));
    }

    [Theory, InlineData(6.9f, false), InlineData(13.9f, true)]
    public void However_quick_somebody_is_nobody_is_raided_before_the_third_week(float day, bool isPlanned)
    {
        using var play = OnDay(day, 4);
        play.Game.researchCenter!.data.scienceDataList.Find(science =>
            science is { type: (int)scienceType.buildingActive, forItemId: Ids.bulletFactoryID })!.isActive = true;
        while (TimeSystem.Instance.curDay < day + .2f) play.Run(1);
        Assert.Equal(isPlanned, RaidCalendar.Instance.inZombieFloorEnvent);
    }

    /// <summary>Seven days after the loud factory the first raid comes by itself; whoever was late doesn't meet a later week's horde.</summary>
    [Fact]
    public void The_weeks_last_night_brings_a_raid_that_was_announced()
    {
        using var play = OnDay(41.9f, 4);
        play.Game.researchCenter!.data.scienceDataList.Find(science =>
            science is { type: (int)scienceType.buildingActive, forItemId: Ids.bulletFactoryID })!.isActive = true;
        while (TimeSystem.Instance.curDay < 42.1f) play.Run(1);
        Assert.Equal(48, TimeSystem.Instance.zombieBattleDay);
        Assert.Equal(2, RaidCalendar.WeeksOfRaids);
        Assert.NotEmpty(RaidCalendar.Instance.zombieFloorList);
        Assert.DoesNotContain(InfoTipManager.Instance.topUnitList, notice => notice.data!.type == infoTipType.warWarning);
        SettlementManager.Instance.OnOverSettlement();
        play.Stage.Clock.Scale = 1;
        TimeSystem.Instance.curDay = 43.1f;
        play.Run(12);
        Assert.Contains(InfoTipManager.Instance.topUnitList, notice => notice.data!.type == infoTipType.warWarning);
        TimeSystem.Instance.curDay = 48.51f;
        play.FightAtOnce().Run(60);
        Assert.True(HomeBattle.IsOn, "nobody came");
        Assert.Equal(0, play.Stage.Log.Faults);
    }

    [Fact]
    public void A_loaded_game_brings_the_raid_that_was_announced()
    {
        using var before = Play.GoOnWith("week-6");
        before.Run(3);
        var announced = Json.Write(RaidCalendar.Instance.zombieFloorList);
        before.Archive.SaveCurArchive(1000);
        using var play = Play.InBunker(before.Stage.Store, slot: 1000, seed: 2);
        play.Run(3);
        Assert.Equal((true, announced), (RaidCalendar.Instance.inZombieFloorEnvent, Json.Write(RaidCalendar.Instance.zombieFloorList)));
    }

    /// <summary>Chance makes one raid up to half as strong again as another, so only several together say something.</summary>
    [Fact]
    public void Each_week_has_a_raid_of_its_own_and_a_weaker_one_after_defeats()
    {
        using var play = Play.GoOnWith("week-6");
        play.Run(3);
        var (calendar, clock) = (RaidCalendar.Instance, TimeSystem.Instance);
        var lastWeek = Json.Write(calendar.zombieFloorList);
        var now = clock.curDay;
        var full = NextWeeks();
        play.Game.UserData.raidsLost = 4;
        Assert.InRange(NextWeeks(), .2f * full, .6f * full);

        int NextWeeks()
        {
            var strength = 0;
            for (var week = 1; week <= 5; week++)
            {
                clock.curDay = now + 7 * week;
                clock.zombieBattleDay = clock.WeekIndex * 7 + 6;
                calendar.Prepare();
                play.Run(1);
                Assert.NotEqual(lastWeek, lastWeek = Json.Write(calendar.zombieFloorList));
                strength += RaidCalendar.GetMonTotalAttack(calendar.zombieFloorList);
            }
            return strength;
        }
    }

    /// <summary>Searchlights draw the dead on other nights, too.</summary>
    [Fact]
    public void Whoever_wins_in_the_middle_of_the_week_still_meets_those_for_whom_he_has_prepared()
    {
        using var play = OnDay(15.1f, 6, firstWeek: 1);
        (play.Game.UserData.raidsLost, TimeSystem.Instance.zombieBattleDay) = (2, 20);
        var announced = Announced();
        RaidCalendar.Instance.OnRaidOver(isWin: true);
        Assert.Equal(announced, Announced());

        string Announced() // also after loading
        {
            RaidCalendar.Instance.Prepare();
            play.Run(1);
            return Json.Write(RaidCalendar.Instance.zombieFloorList);
        }
    }

    /// <summary>A saved game on the morning of the first blood moon: the caretaker explains it, once.</summary>
    [Fact]
    public void The_first_blood_moon_is_explained_on_its_day()
    {
        using var play = OnDay(27.1f, 6, firstWeek: 2);
        GameBeginFlow.Instance.hasActivedStepList.Remove(flowStep.bloodMoon);
        TimeSystem.Instance.zombieBattleDay = 27;
        RaidCalendar.Instance.Prepare();
        play.Run(3);
        Assert.True(DialogPanel.SomebodyTalks);
        Assert.True(GameBeginFlow.Instance.hasActivedStep(flowStep.bloodMoon));
        Assert.Equal(0, play.Stage.Log.Faults);
    }
}
