/*
 * Follows people who ask for work from the call to the player's answer. Tests call them through
 * RandomSystem, let the play run until they wait as clients with an askForJob event, and then
 * answer by the buttons of AskJobWin, by OnAgree or by OnResPonseEvent. The event carries the
 * ActorData of the person to be hired, while the waiting client is only a visitor who disappears
 * after the answer. Results are read from the staff lists of the buildings and from
 * AskJobWin.Applicants(), which names those still waiting. The bunker is shared by the helpers of
 * one test; the test about saving opens further plays over a store of its own.
 */
namespace Lamplight.Game.Tests.Screens;

/// <summary>The road of an applicant: they arrive at the turret, the player taps the bubble and answers.</summary>
public sealed class ApplicantTests : IDisposable
{
    readonly Bunker bunker = new();

    static AskJobWin Application => EventShowPanel.Instance.askJobWin;

    /// <summary>
    /// Returns the first active building of this kind and furnishes place 42 only if there is none.
    /// Repeated calls therefore give the same house, and a second one has to be built with
    /// bunker.Room at another place.
    /// </summary>
    Building Home(int id) => HomeFieldManager.Instance.GetActivedBuildingListByID(id) is [var home, ..] ? home : bunker.Room(42, id);

    /// <summary>
    /// Single allows exactly one client with a job event, so this can only be used while nobody
    /// else is waiting. A crew passes too, as only its leader carries the event.
    /// </summary>
    Client Arrives(int kind, Building home)
    {
        bunker.Play.Find<RandomSystem>().CallActorByBuilding([kind], home, 1, true);
        bunker.Play.Run(30);
        return HomeFieldManager.Instance.allClientsList.Single(visitor => visitor.eventData?.type == infoType.askForJob);
    }

    [Theory]
    [InlineData(Ids.stoneAndSteamWorkerID, Ids.trainRoomID, 3)]
    [InlineData(902, Ids.adminHouseID, 1)]
    [InlineData(Ids.researcherID, Ids.adminHouseID, 1)]
    [InlineData(212, Ids.campID, 1)]
    public void Whoever_asks_for_work_waits_at_the_turret_and_moves_in(int kind, int homeId, int people)
    {
        var home = Home(homeId);
        home.data.level = 4; // with beds for a second crew
        // Counted before the arrival, so that the newcomers can later be told from those who
        // already lived there.
        var residents = home.actorList.Count;
        var applicant = Arrives(kind, home);
        Assert.Equal(ActionState.waitForEvent, applicant.actionState);
        Assert.Equal(applicant.eventData!.actorData!.actorName, applicant.data.actorName); // also where he introduces himself

        applicant.InteractMood();
        // Read before the tap, while the window still shows this applicant, but checked only
        // afterwards, when the newcomers are in actorList and their daily use can be summed.
        var breath = Application.facts.oxygenUsedV.text;
        bunker.Tap(Application.agreeBut);

        Assert.Equal(residents + people, home.actorList.Count);
        // Whoever is hired last stands last in the list. Kind 212 joins the camp as 700; the
        // others keep their kind.
        Assert.Equal(homeId == Ids.campID ? 700 : kind, home.actorList[^1].data.ID);
        Assert.StartsWith($"{home.actorList.Skip(residents).Sum(person => GameInfo.Instance.CansADay(person.data)):0}/", breath);
        Assert.False(applicant.Exists());
        Assert.False(EventShowPanel.Instance.IsOpen);
    }

    /// <summary>One in six, and somebody customers would wait for all day is a find.</summary>
    [Fact]
    public void From_the_third_week_on_a_few_managers_have_a_way_with_people_who_wait()
    {
        Assert.Equal(0, Ask(day: 13).Count(places => places > LineKeepers.UsualLine));
        var lines = Ask(day: 30);
        // Of 300 applicants, one in six would be 50; the range allows 30 to 75 for chance. The
        // rare 15 places may turn up at most 9 times, or not at all.
        Assert.InRange(lines.Count(places => places > LineKeepers.UsualLine), .1f * lines.Count, .25f * lines.Count);
        Assert.InRange(lines.Count(places => places == 15), 0, .03f * lines.Count);

        List<int> Ask(int day)
        {
            TimeSystem.Instance.curDay = day;
            var house = Home(Ids.adminHouseID);
            return [.. Enumerable.Range(0, 300).Select(place =>
            {
                RandomSystem.Instance.excludedIDList.Clear(); // each of them answers a call of their own
                // Goes round the five kinds 902 to 906. The applicant is removed at once so that
                // 300 don't crowd the stage; the event data is still readable after that.
                var applicant = RandomSystem.Instance.CreateActor(902 + place % 5, house, true)!;
                applicant.DoDestroy();
                return applicant.eventData!.actorData!.maxWaitOrderNum;
            })];
        }
    }

    /// <summary>And nobody at what no factory makes.</summary>
    [Theory, InlineData(Ids.researcherID), InlineData(902), InlineData(906)]
    public void Managers_are_best_at_what_the_room_of_their_trade_makes(int kind)
    {
        var house = Home(Ids.adminHouseID);
        var rooms = Enumerable.Range(0, 200).Select(_ => RandomSystem.Instance.CreateActor(kind, house, true)!.eventData!.actorData!)
            .Where(person => person is { superAdminIndex: 0, objA: > 0 }).Select(person => bunker.Game.itemDefData[person.objA].building).Distinct().ToList();
        // A researcher may favour items from any of the five factories. For the other kinds the
        // list must hold just the one room of their trade, so an empty list fails as well.
        if (kind == Ids.researcherID) Assert.All(rooms, room => Assert.True(Ids.IsOneOfTheFiveFactories(room)));
        else Assert.Equal([ActorData.RoomOfTrade(kind)], rooms);
    }

    [Fact]
    public void Those_who_were_always_here_never_ask_for_work()
    {
        // Draws sixty times, as the choice is random, and reduces each id to its kind before
        // comparing.
        var kinds = Enumerable.Range(0, 60).Select(_ => ActorData.KindOf(RandomSystem.Instance.ActiveAdminAskJobByObjId(-1))).Distinct().ToList();
        Assert.NotEmpty(kinds);
        // InRange includes both ends, so the upper limit is one less than the caretaker, who must
        // not appear.
        Assert.All(kinds, kind => Assert.InRange(kind, Ids.researcherID, Ids.caretakerID - 1));
    }

    [Fact]
    public void A_full_house_keeps_the_applicant_waiting_and_a_refused_one_leaves()
    {
        var home = Home(Ids.adminHouseID);
        // Has to arrive before the house is filled. The same person is then entered again and
        // again, since only the length of the list decides whether a bed is free.
        var applicant = Arrives(902, home);
        while (home.actorList.Count < home.data.GetMaxActorNum()) home.actorList.Add(applicant);
        var staff = AdminstorManager.Instance.adminstorDataList.Count;

        EventShowPanel.Instance.ShowEvent(applicant.eventData!);
        // Agreeing without a free bed changes nothing: the applicant goes on waiting and the
        // window can still take the refusal below.
        Application.OnAgree(true);
        Assert.Equal(ActionState.waitForEvent, applicant.actionState);

        // Impatient tapping must neither drive the applicant away nor let them in.
        for (var tap = 0; tap < 40; tap++) applicant.BeClickedByPlayer();
        Assert.Equal(ActionState.waitForEvent, applicant.actionState);

        Application.OnAgree(false);
        bunker.Play.Run(2);
        Assert.Equal(ActionState.leave, applicant.actionState);
        Assert.Equal(staff, AdminstorManager.Instance.adminstorDataList.Count);
    }

    [Fact]
    public void Who_is_known_for_it_comes_first_when_a_cook_is_called()
    {
        var known = new List<ActorData>();
        while (known.Count < 8)
        {
            // Set before each draw, so that the chance of somebody known doesn't depend on what
            // the draw before left behind. The loop ends only with eight of them.
            RandomSystem.Instance.askHighAdminNum = 99;
            if (RandomSystem.Instance.CreateActor(Ids.cookID, null, true)!.eventData!.actorData! is { superAdminIndex: > 0 } person) known.Add(person);
        }
        Assert.All(known, person => Assert.Equal(Ids.cookID, ActorData.KindOf(person.ID)));
        Assert.Equal(Ids.cookID, ActorData.TradeOf(known[0].superAdminIndex));
        // All eight apply as cooks, but by their own trade only the first must be one. When those
        // run out, people known for another trade take the call, and at least one of the eight has
        // to be such a person.
        Assert.Contains(known, person => ActorData.TradeOf(person.superAdminIndex) != Ids.cookID);
    }

    [Fact]
    public void Somebody_known_by_name_can_be_told_not_to_come_back()
    {
        var random = bunker.Play.Find<RandomSystem>();
        random.askHighAdminNum = 99; // somebody known is sure to come
        var applicant = Arrives(902, Home(Ids.adminHouseID));
        var known = applicant.eventData!.actorData!.superAdminIndex;
        // Index 0 stands for an ordinary applicant, for whom there would be nothing to remember.
        Assert.True(known > 0);
        applicant.InteractMood();
        bunker.Tap(Application.neverMetBut);
        bunker.Play.Run(2);
        Assert.Equal(ActionState.leave, applicant.actionState);
        // The index goes into the list of those already used, which keeps this person from being
        // drawn again.
        Assert.Contains(known, random.activedSuperAdminList);
    }

    [Fact]
    public void The_window_names_the_beds_that_are_free_not_the_full_house_that_called()
    {
        var home = Home(Ids.adminHouseID);
        var applicant = Arrives(902, home);
        while (home.actorList.Count < home.data.GetMaxActorNum()) home.actorList.Add(applicant);
        // Built only after the applicant was called, so the event still belongs to the full house,
        // while the text must name this one with 0 of its beds taken.
        var nextDoor = bunker.Room(43, Ids.adminHouseID);
        EventShowPanel.Instance.ShowEvent(applicant.eventData!);
        Assert.Equal(string.Format(bunker.Stage.Texts["staff_beds"], GUItool.NameOf(nextDoor.ID), 0, nextDoor.data.GetMaxActorNum()), Application.home.text);
        // One free bed in any fitting house is enough to agree.
        Assert.True(Application.agreeBut.CanBeUsed);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_hero_comes_without_a_call_only_where_there_are_bunks(bool hasBunks)
    {
        if (hasBunks) bunker.Room(43, Ids.barracksID);
        // Starts the visit directly, without a call by the player. Without barracks there may be
        // applicants, but none who could be taken in.
        Visit.Begin<Wanderer>();
        bunker.Play.Run(1);
        Assert.Equal(hasBunks, AskJobWin.Applicants().Any(applicant => AdminstorManager.CanTakeIn(applicant.eventData!)));
    }

    [Fact]
    public void A_hero_is_to_live_in_the_barracks_however_many_beds_the_crews_have()
    {
        // Gives the crews spare beds, so that the window could name the wrong house if it looked
        // only for free places.
        Home(Ids.trainRoomID).data.level = 4;
        bunker.Room(43, Ids.barracksID);
        EventShowPanel.Instance.ShowEvent(bunker.Play.Find<RandomSystem>().CreateHero(3801, null)!.eventData!);
        Assert.Equal(bunker.Stage.Texts["staff_in_barracks"], Application.home.text);
    }

    [Fact]
    public void A_crew_of_three_needs_three_beds()
    {
        var home = Home(Ids.trainRoomID);
        home.data.level = 4; // room for three crews
        var leader = Arrives(Ids.stoneAndSteamWorkerID, home);
        while (home.actorList.Count < home.data.GetMaxActorNum() - 2) home.actorList.Add(leader);
        // Two beds are free, one too few for a crew. Removing a single entry makes it three, and
        // the answer turns.
        Assert.False(AdminstorManager.CanTakeIn(leader.eventData!));
        home.actorList.Remove(leader);
        Assert.True(AdminstorManager.CanTakeIn(leader.eventData!));
    }

    [Fact]
    public void Nobody_at_the_gate_is_called_like_another()
    {
        var home = Home(Ids.trainRoomID);
        for (var i = 0; i < 25; i++) bunker.Play.Find<RandomSystem>().CreateActor(Ids.stoneAndSteamWorkerID, home, false);
        // An application has two names: actorData.actorName is the leader's own, actorName that of
        // the crew. The first must differ among all 25, the second only among the first 12.
        var applications = AskJobWin.Applicants().Select(applicant => applicant.eventData!).ToList();
        Assert.Equal(25, applications.DistinctBy(application => application.actorData!.actorName).Count());
        Assert.Equal(12, applications.Take(12).DistinctBy(application => application.actorName).Count()); // there are fewer names for crews
    }

    [Fact]
    public void Whoever_clicks_twice_has_answered_one_of_them()
    {
        bunker.Play.Find<RandomSystem>().CallActorByBuilding([902], Home(Ids.adminHouseID), 3, true);
        bunker.Play.Run(40);
        EventShowPanel.Instance.ShowEvent(AskJobWin.Applicants().First().eventData!);
        bunker.Play.Run(1);
        // Both taps reach the same button. If the second were passed on to the next applicant, one
        // of the three would be left instead of two.
        for (var click = 0; click < 2; click++) bunker.Play.Stage.Tap(Application.refuseBut);
        Assert.Equal(2, AskJobWin.Applicants().Count());
    }

    [Fact]
    public void A_whole_crowd_can_be_sent_home_at_once()
    {
        bunker.Play.Find<RandomSystem>().CallActorByBuilding([902], Home(Ids.adminHouseID), 4, true);
        bunker.Play.Run(40);
        EventShowPanel.Instance.ShowEvent(AskJobWin.Applicants().First().eventData!);
        // The last tab that is shown sends everybody away; hidden ones have to be skipped to find
        // it.
        bunker.Tap(Application.tabs.Object.All<Button>().Last(tab => tab.Object.IsShown));
        Assert.Equal(4, AskJobWin.Applicants().Count()); // a question first
        bunker.SayYes();
        bunker.Play.Run(2);
        Assert.Empty(AskJobWin.Applicants());
        Assert.False(EventShowPanel.Instance.IsOpen);
    }

    /// <summary>
    /// Each text holds a list of names separated by commas, and the crew must bear one from the
    /// list of its leader's trade: a crew led by 480 takes its name from teamNameDic_1.
    /// </summary>
    [Theory]
    [InlineData(480, "teamNameDic_1")]
    [InlineData(485, "teamNameDic_2")]
    [InlineData(487, "teamNameDic_6")]
    [InlineData(483, "teamNameDic_0")]
    public void A_crew_is_called_after_the_trade_of_its_leader(int leader, string names) =>
        Assert.Contains(Arrives(leader, Home(Ids.trainRoomID)).eventData!.actorName, bunker.Stage.Texts[names].Split(','));

    /// <summary>Whoever was dismissed isn't missed.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_manager_who_walks_out_is_followed_by_somebody_of_the_same_trade(bool isDismissed)
    {
        var home = Home(Ids.adminHouseID);
        AdminstorManager.Instance.adminstorDataList.Add(new ActorData(902) { dateStamp = 7 }); // the very first come by themselves
        // Id 3904 is somebody known by name whose kind is 904; that is the kind the successor must
        // have.
        var cook = (Administrator)AdminstorManager.Instance.OnAddActor(new ActorData(3904) { dateStamp = 8, actorName = "Ada" }, home, "")!;
        bunker.Play.Run(2);
        Assert.Contains(bunker.Stage.Objects.Every<ShowTipForHero>(), card => card.heroName.text == "Ada");
        // A hidden manager must become visible again to walk out, or be gone altogether, which is
        // checked after the 60 seconds.
        cook.ShowOrHide(false); // one of many who rest
        if (isDismissed) cook.BeFired();
        else cook.Quit();
        bunker.Play.Run(60);
        Assert.True(!cook.Exists() || cook.IsBodyShown);
        // After a dismissal nobody applies. After quitting exactly one does, compared by kind,
        // because the successor may have a different id.
        Assert.Equal(isDismissed ? [] : [904],
            AskJobWin.Applicants().Select(applicant => ActorData.KindOf(applicant.eventData!.actorId)));
    }

    [Fact]
    public void Whoever_runs_from_a_raid_asks_again_after_it_but_not_who_was_refused()
    {
        // Refused before the raid, so only the second applicant may come back. Single, further
        // down, also makes sure that the first has gone by then.
        Arrives(Ids.stoneAndSteamWorkerID, Home(Ids.trainRoomID)).OnResPonseEvent(false);
        bunker.Play.Run(1);
        bunker.Play.Find<RandomSystem>().CallActorByBuilding([Ids.stoneAndSteamWorkerID], Home(Ids.trainRoomID), 1, true);
        bunker.Play.Run(1);
        // Remembered by name, because the raid clears the list of applicants and the visitor who
        // returns has to be the same person.
        var name = AskJobWin.Applicants().Single().eventData!.actorData!.actorName;
        HomeBattle.Instance.monDicListList = [[new() { [500] = 1 }]];
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        bunker.Play.Run(20);
        // During the raid nobody counts as an applicant, not even somebody who is still running.
        Assert.Empty(AskJobWin.Applicants());
        HomeBattle.Instance.GoHome();
        bunker.Play.Run(30);
        Assert.Equal(name, Assert.Single(AskJobWin.Applicants()).eventData!.actorData!.actorName);
    }

    /// <summary>They were called for pure water, and the program may be killed a moment later.</summary>
    [Fact]
    public void Whoever_waits_while_the_player_leaves_is_there_again()
    {
        var store = new Store();
        string waiting;
        using (var play = Play.InBunker(store))
        {
            play.HireFirstCrew();
            HomeFieldManager.Instance.GetCaveByIndex(42)!.BuildingForceById(Ids.adminHouseID);
            var home = HomeFieldManager.Instance.GetCaveByIndex(41)!.building!;
            // Makes room for a second crew beside the first, without which the acceptance in the
            // second play would fail.
            home.data.level = 4;
            play.Find<RandomSystem>().CallActorByBuilding([Ids.stoneAndSteamWorkerID], home, 1, true);
            play.Find<RandomSystem>().CallActorByBuilding([903], HomeFieldManager.Instance.GetCaveByIndex(42)!.building!, 1, true, isPaidFor: true);
            play.Find<RandomSystem>().CallHeroAskJobByPlayer([11]);
            // Taken right before saving, with no time passing in between, so that it describes
            // exactly what the archive holds.
            waiting = Names();
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using (var play = Play.InBunker(store))
        {
            play.Run(30);
            Assert.Equal(waiting, Names());
            Assert.Equal(5, AskJobWin.Applicants().Count());
            // The crew's leader is one applicant, and the two companions must find their leader
            // again after loading.
            Assert.Equal(2, HomeFieldManager.Instance.allClientsList.Count(visitor => visitor.leader.Exists()));
            // The crew was called first and so stands first. Accepting it adds three to the three
            // already hired, which makes 6.
            AskJobWin.Applicants().First().OnResPonseEvent(true);
            Assert.Equal(6, AdminstorManager.Instance.crewDataList.Count);
        }

        using (var play = Play.Begin(store)) // with names that can be read in the language of the day
        {
            // The language has to be set before loading, which is why this play is begun without
            // its archive.
            play.Stage.Texts.Language = Language.English;
            play.Load().Run(3);
            // This sign opens the main block of Chinese characters, so no letter at or above it
            // means that no Chinese name is left.
            Assert.DoesNotContain(Names(), letter => letter >= '一');
            play.Stage.Texts.Language = Language.Chinese;
            Translator.TranslateNames();
            // Needed before the next check, because Assert.All is satisfied by an empty list.
            Assert.NotEmpty(AskJobWin.Applicants());
            Assert.All(AskJobWin.Applicants(), visitor => Assert.Contains(visitor.eventData!.actorData!.actorName, waiting));
        }

        // Joins crew name, own name and building id of each applicant in order, so one comparison
        // covers who waits, in which order and for which house. Without a building the id stays
        // blank.
        static string Names() => string.Join(", ",
            AskJobWin.Applicants().Select(visitor => $"{visitor.eventData!.actorName}, {visitor.eventData.actorData!.actorName} for {visitor.eventData.building?.ID}"));
    }

    public void Dispose() => bunker.Dispose();
}
