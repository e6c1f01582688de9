/*
 * Lets weather come over the bunker, by the weekly draw or straight through ShowCurWeather, and
 * compares prices, customers, visitors and the turret during it and afterwards. The second number
 * of a DisasterData is how long it lasts, and the running times in the tests are chosen to fall
 * inside or just beyond it. Reload replaces the play by a new one on the same store, so whatever
 * was fetched before it belongs to the old game. Weather and the other singletons must therefore
 * be asked again after each Reload.
 */
namespace Lamplight.Game.Tests.Weather;

/// <summary>Bad weather is announced, comes, changes what is wise, and passes.</summary>
public sealed class WeatherTests : IDisposable
{
    Play play = Play.InBunker();

    public void Dispose() => play.Dispose();

    static HomeWeatherManager Weather => HomeWeatherManager.Instance;

    /// <summary>
    /// Saves, ends the game and starts another on the same store. Store and calendar are fetched
    /// before Dispose, because they belong to the stage that ends. The clock is moved before
    /// LoadCurData, so that the weather is loaded at the later time; with 0 days no time is lost.
    /// </summary>
    void Reload(float awayForDays = 0)
    {
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        var (store, now) = (play.Stage.Store, play.Stage.Clock.Calendar);
        play.Dispose();
        play = Play.InBunker(store);
        play.Stage.Clock.SetCalendar(now.AddSeconds(awayForDays * TimeSystem.Instance.oneDayTime));
        Weather.LoadCurData();
    }

    [Fact]
    public void It_is_announced_days_before_outlives_loading_and_is_over_before_the_raid()
    {
        // At rate 1 the draw has to bring something, which the test relies on when it takes
        // nextDisasData as not null.
        play.Game.settingData.weatherRate = 1;
        Weather.OnSetSpecailWeatherByWeek();
        var coming = Weather.nextDisasData!;
        var day = TimeSystem.Instance.oneDayTime;
        // Waiting and lasting together may take six days: a storm that comes after 4 days and
        // lasts 2 just fits, one of 3 doesn't.
        Assert.InRange(coming.delayTime + coming.defCycle, 1, 6 * day);
        Weather.OnSetSpecailWeatherByWeek(); // one at a time
        Assert.Same(coming, Weather.nextDisasData);
        play.Run(10);
        Assert.Contains(InfoTipManager.Instance.topUnitList, notice => notice.data!.disaster == coming.disaster);

        Reload();
        play.Run(Weather.nextDisasData!.delayTime + 10);
        // Loading makes new objects, so the kind is compared here and not the instance as above.
        Assert.Equal((coming.disaster, null), (Weather.curDisaster.disaster, Weather.nextDisasData));
        Assert.NotEqual(1, Customers.Instance.createClientRate);

        Reload();
        Assert.Equal(coming.disaster, Weather.curDisaster.disaster);
        // The whole course was at most six days from the announcement, so six more days end it for
        // certain.
        Reload(awayForDays: 6); // nobody plays for so long
        Assert.Equal((Disaster.fine, 1), (Weather.curDisaster.disaster, Customers.Instance.createClientRate));
    }

    /// <summary>Also for whoever was quick and has a weapon factory in the first week.</summary>
    [Theory, InlineData(7, false), InlineData(14, false), InlineData(21, true)]
    public void It_stays_fine_until_the_first_raid_can_be_over(int monday, bool mayChange)
    {
        play.Game.settingData.weatherRate = 1;
        // With all research done, nothing but the day can be what keeps the weather fine.
        foreach (var research in play.Game.researchCenter!.data.scienceDataList) research.isActive = true;
        TimeSystem.Instance.curDay = monday;
        RandomSystem.Instance.TrigerEventByWeek();
        Assert.Equal(mayChange, Weather.nextDisasData != null);
    }

    [Fact]
    public void What_is_dear_in_a_storm_is_as_dear_after_loading_and_no_cheaper_than_before_when_it_is_over()
    {
        // A copy, since the storm changes the prices in the dictionary itself.
        var before = MarketSystem.Instance.matCurPriceDic.ToDictionary();
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        Weather.ShowCurWeather(new DisasterData(Disaster.inFog, 100, 0));
        play.Run(5);
        var dear = Weather.curDisaster.effectMatList[0];
        Reload();
        // A price of 10 must be 20 after loading: 10 would mean that the storm was forgotten, 40
        // that it was counted twice.
        Assert.Equal(2 * before[dear], MarketSystem.Instance.matCurPriceDic[dear], .2f);
        Weather.ResetWeather();
        Assert.Equal(before[dear], MarketSystem.Instance.matCurPriceDic[dear], .1f);
    }

    /// <summary>
    /// They stay when the sun is out again, also in a game that was left meanwhile. In a long storm the next crowd waits for their place.
    /// </summary>
    [Theory, InlineData(300), InlineData(900)]
    public void A_storm_drives_a_crowd_in_that_stays_until_it_has_rested(int lasts)
    {
        Weather.ShowCurWeather(new DisasterData(Disaster.inRain, lasts, 0));
        var leader = play.WhoWaits("for a roof", visitor => visitor.eventData?.type == infoType.askForAsylumByWeather, most: 200);
        leader.OnResPonseEvent(true);
        // Together with the wait for the leader this outlasts the storm of 300 in which he came,
        // while the one of 900 goes on and still drives people in.
        play.Run(200);
        var group = leader.mCrew.Count;
        Assert.InRange(group, 10, 19);
        Assert.All(leader.mCrew, guest => Assert.Equal(ActionState.doSomthingAsAsylum, guest.actionState));

        Assert.Equal(lasts > 300, Weather.Climate.DrivesPeopleIn);
        Reload();
        play.Run(60);
        // Counted in the new game, as the leader above belongs to the old one. The equal number
        // shows that nobody was lost in loading and, in the long storm, that no second crowd was
        // let in beside the first.
        Assert.Equal(group, Visitors.Instance.allClientsList.Count(guest => guest.Exists() && guest.leader.Exists() && guest.refugeesType == 1));
    }

    /// <summary>Their call may have been paid for.</summary>
    [Theory, InlineData(Disaster.inWind), InlineData(Disaster.inFlash)]
    public void Whoever_asks_for_work_weathers_the_storm(Disaster kind)
    {
        play.HireFirstCrew();
        RandomSystem.Instance.CallActorByBuilding([Ids.stoneAndSteamWorkerID], HomeFieldManager.Instance.GetCaveByIndex(41)!.building!, 3, true);
        Weather.ShowCurWeather(new DisasterData(kind, 80, 0));
        // The storm lasts 80, so the three applicants are counted while it still blows.
        play.Run(70);
        Assert.Equal(3, AskJobWin.Applicants().Count());
    }

    /// <summary>
    /// Brings a visitor with a task without waiting for chance: the first chat line that has a
    /// mission supplies mission and actor, and the visit gets them as its coming event. Returns the
    /// visitor as soon as his event has plots, so he stands there unanswered.
    /// </summary>
    Client BringErrand()
    {
        var task = play.Game.chatDefData.Values.First(line => line.misId > 0);
        Visit.Begin<Errand>(visit => visit.coming = new RandomEvent { curType = Errand.Kind, itemId = task.misId, actorId = task.actorId });
        return play.WhoWaits("a task", visitor => visitor.eventData?.plots != null);
    }

    [Fact]
    public void A_magnetic_storm_over_the_bunker_disturbs_the_view_of_it_and_not_the_map()
    {
        Weather.ShowCurWeather(new DisasterData(Disaster.inSGS, 300, 0));
        play.Run(8);
        CamContrallor.Instance.Object.Position += 60 * Vector3.UnitY;
        play.Run(.1f);
        Assert.True(play.Stage.Shown.MainEye!.grain > 0);
        MapWin.Instance.FlashData();
        play.Run(2);
        // The storm lasts 300 and is still on, so the clear picture is due to the map's own camera
        // and not to better weather.
        Assert.Equal((WorldCamContral.Instance.cam, 0), (play.Stage.Shown.MainEye, play.Stage.Shown.MainEye!.grain));
    }

    /// <summary>He stands there until they are back.</summary>
    [Theory, InlineData(Disaster.inWind), InlineData(Disaster.inFlash)]
    public void Whoever_waits_for_heroes_weathers_the_storm(Disaster kind)
    {
        var giver = BringErrand();
        play.Game.curPlotsMisActor.Add(giver);
        Weather.ShowCurWeather(new DisasterData(kind, 300, 0));
        // Still 100 short of the end of the storm, so he is looked at in the middle of it.
        play.Run(200);
        Assert.True(giver.Lives() && GateVisit.WaitsForAnswer(giver));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Whom_a_storm_takes_before_an_answer_somebody_else_comes_about_the_same(bool isGale)
    {
        var giver = BringErrand();
        // The blow is dealt directly, so no weather has to come and no chance decides whom it
        // strikes.
        if (isGale) giver.OnWindFly();
        else giver.OnFlashHurt();
        play.Run(8);
        Assert.False(giver.Lives());
        // The task must not vanish with its giver: an event of the same kind has to be waiting
        // again.
        Assert.True(RandomSystem.Instance.HasSameTypeEvent(Errand.Kind));
    }

    [Theory]
    [InlineData(Disaster.inWind)]
    [InlineData(Disaster.inRain)]
    [InlineData(Disaster.inFlash)]
    [InlineData(Disaster.inSGS)]
    [InlineData(Disaster.inFog)]
    [InlineData(Disaster.inDry)]
    public void Each_kind_passes_and_leaves_prices_and_customers_as_they_were(Disaster kind)
    {
        play.HireFirstCrew();
        var (things, turret) = (play.Game.itemDefData.Keys.Concat(play.Game.matDefData.Keys).ToList(), play.Game.battery!.data.hp);
        var market = MarketSystem.Instance;
        market.LoadData();
        // Both lists run parallel to things, so a position in one is the position in the others.
        // Things without a trend line are shown as 0.
        var (before, shown) = (things.ConvertAll(market.GetObjMatPrice), things.ConvertAll(LastShown));
        Weather.ShowCurWeather(new DisasterData(kind, 60, 0));
        // Six strangers in a row give the weather somebody to strike besides the crew.
        for (var i = 0; i < 6; i++) Visitors.Instance.CreatClient(200, null)!.Position = new Vector3(i, 31, 4);
        // At 50 of 60 the weather is in force, and after the 15 below it has been over for about
        // 5.
        play.Run(50);
        Assert.Equal(Climate.Of(kind).ClientRate, Customers.Instance.createClientRate);
        var dear = things.Where((thing, place) => market.GetObjMatPrice(thing) > before[place]).ToList();
        // What became dearer must be exactly what the weather names, no more and no less; both
        // sides are sorted because their order differs.
        Assert.Equal(Weather.curDisaster.effectMatList.Concat(Weather.curDisaster.effectGoodsList).Order(), dear.Order());
        // Without this, weather that names nothing and changes nothing would pass the comparison
        // above.
        Assert.NotEmpty(dear);
        // The last point of the trend line has to double as well, 10 to 20 for instance. Things
        // without a line are left out, as twice 0 proves nothing.
        Assert.All(dear.Where(thing => LastShown(thing) > 0), thing => Assert.Equal(2 * shown[things.IndexOf(thing)], LastShown(thing)));
        play.Run(15);
        Assert.Equal((Disaster.fine, 1), (Weather.curDisaster.disaster, Customers.Instance.createClientRate));
        Assert.Contains(play.Said, said => said.StartsWith("showTip " + Text(kind.ToString())));
        // Rain is the one kind that costs the turret health, and the other five must leave it
        // whole.
        Assert.Equal(kind == Disaster.inRain, play.Game.battery!.data.hp < turret);
        Assert.Equal(3, AdminstorManager.Instance.crewDataList.Count); // no weather takes the bunker's own people
        Assert.Equal(before, things.ConvertAll(market.GetObjMatPrice));
        Assert.Equal(shown, things.ConvertAll(LastShown));

        float LastShown(int thing) => market.GetPriceTrendlinered(thing).LastOrDefault();
    }
}
