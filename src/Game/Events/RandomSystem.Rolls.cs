namespace Lamplight.Game.Events;

// What the calendar rolls for, each day and each week.
public sealed partial class RandomSystem
{
    const int CrowdsVaryFrom = 56, GangsRunFrom = 15;
    const int Busy = 8; // from this day on others come to the gate, too
    const int FirstMonday = 7; // on which the wages are enough to think about
    const int WeatherFrom = 21; // whoever was quick has had his first raid by then
    const int StoriesFrom = 2, Parcel = 21, Help = (int)infoType.plotsMis;
    const int GamblersFrom = 5; // the level of the research centre at which the bunker looks as if it had money to lose

    /// <summary>Somebody who sets out on some days, unless one of his kind is on the way already.</summary>
    /// <param name="From">The first day on which he may. No later week has more such days than the second.</param>
    sealed record Guest(int Kind, int From, Predicate<int> IsHisDay, Action<RandomSystem> SetOut);

    static readonly Guest[] Guests =
    [
        new((int)infoType.askForSale, 1, day => (day % 3 == 1 && day % 7 != 6 || IsMerchantAwaited) && ResearchCenter.Knows(Ids.saleScID),
            system => system.CreateBusinessmanAction()),
        new(Curious.Kind, 2, day => day == 2, system => system.ExpectOne(Curious.Kind, .03f, .1f)),
        new(Parcel, 9, _ => true, system => system.CreateTimeGiftAction()),
        new((int)infoType.askForAHandout, 9, day => day % 7 == 5, system => system.ExpectOne((int)infoType.askForAHandout, .3f, 1)),
        new((int)infoType.askForJob, 13, day => day % 7 is 1 or 3, system => system.CreateAskJobActorAction()),
        new(Wanderer.Kind, 47, day => day % 14 == 5 && Wanderer.HasBunk, system => system.ExpectOne(Wanderer.Kind, .1f, .5f)),
        new(HandsForHire.Kind, 37, day => day % 14 == 9, system => system.ExpectOne(HandsForHire.Kind, .2f, .6f)),
        new(NoticeFromAbove.Kind, 24, day => day % 7 == 3 && TimeSystem.DrawsRaids() && NoticeFromAbove.IsDue,
            system => system.ExpectOne(NoticeFromAbove.Kind, .1f, .3f)),
        new(HungryCrowd.Kind, 31, day => day % 21 == 10, system => system.ExpectOne(HungryCrowd.Kind, .2f, .5f)),
        new(Errand.Kind, Errand.From, day => (day - Errand.From) % Errand.Every == 0, system => system.SendErrand()),
        new(Help, 1, day => day % 7 is 1 or 4, system => system.CallForHelp()),
    ];

    public void TrigerEventByDayTime(int curDay)
    {
        foreach (var guest in Guests)
            if (curDay >= guest.From && guest.IsHisDay(curDay) && !HasSameTypeEvent(guest.Kind)) guest.SetOut(this);
        Infection.PerhapsComesIn(curDay);
        if (curDay >= StoriesFrom && (curDay < Busy || curDay % 7 is 0 or 2 or 4)) TellStory();
        if (curDay is > StoriesFrom and < FirstMonday) TellStory();
    }

    void ExpectOne(int kind, float earliest, float latest, int what = 0, int who = 0) => Expect(kind, Chance.Range(earliest, latest), what, who);

    void SendErrand()
    {
        if (Errand.Next is { } errand) ExpectOne(Errand.Kind, .2f, .6f, errand.misId, errand.actorId);
    }

    /// <summary>Two who need heroes on one day would be one too many.</summary>
    void CallForHelp()
    {
        if (!HasSameTypeEvent(Errand.Kind) && HelpWanted.Somewhere() is var (place, asks)) ExpectOne(Help, .2f, .8f, place, asks);
    }

    /// <summary>Three days of a week bring somebody with a story, at first each day one or two.</summary>
    void TellStory()
    {
        if (StoryBook.InstanceOrNull?.Next() is { } story) Expect(StoryVisit.Kind, Chance.Range(.1f, .9f), story.ID, story.actorId);
    }

    public void TrigerEventByWeek()
    {
        Log("每周的事件刷新");
        if (Game.ResearchLevel >= GamblersFrom && Chance.Roll(.5f) && !HasSameTypeEvent(GamblingParty.Kind))
            Expect(GamblingParty.Kind, 5 + Chance.Value);
        // Who is only learning to earn a living and to defend the road has enough to do without weather.
        if (TimeSystem.Instance.curDay >= WeatherFrom && TimeSystem.DrawsRaids()) HomeWeatherManager.InstanceOrNull?.OnSetSpecailWeatherByWeek();
        if (ResearchCenter.Knows(Ids.saleScID) && (CrowdsVary || Chance.Roll(.5f))
            && !randomEventList.Exists(coming => coming.crewEventTypeIndex == 0))
            Run(WeekShowCrewEventAction(0));
    }

    static bool CrowdsVary => TimeSystem.Instance.curDay >= CrowdsVaryFrom;

    /// <summary>People pass the bunker on some day of this week: at first only those who flee, later others each week.</summary>
    public IEnumerable<Wait> WeekShowCrewEventAction(int crewEventTypeIndex)
    {
        var day = TimeSystem.Instance.oneDayTime;
        var coming = new RandomEvent
        {
            crewEventTypeIndex = TimeSystem.Instance.curDay switch
            {
                < GangsRunFrom => 0,
                _ when !CrowdsVary => Chance.Range(0, 1),
                _ => CrewEvents[TimeSystem.Instance.WeekIndex % CrewEvents.Length],
            },
            delayTime = (int)(Chance.Range(0, 6) * day + Chance.Range(.1f, day)),
        };
        randomEventList.Add(coming); // so that it is saved from now on
        yield return Seconds(Chance.Range(10, 29));
        if (randomEventList.Contains(coming)) Expect(coming);
    }

    /// <summary>The player can do nothing else for the main mission: he comes on any day then, and sooner.</summary>
    static bool IsMerchantAwaited => Missions.Wants(misType.dealToGameBusnessman, about: 0);

    /// <summary>Merchants like a road on which somebody was paid to look after it.</summary>
    public void CreateBusinessmanAction() =>
        Expect((int)infoType.askForSale, (IsMerchantAwaited ? 0 : 1) + Chance.Range(.1f, .7f), actorId: Ids.busnessManID);

    public void CreateAskJobActorAction()
    {
        if (JobSeeker.HousesWithBeds().Count > 0) Expect((int)infoType.askForJob, Chance.Range(.3f, 1));
    }

    /// <summary>Word of a free post gets round: soon somebody of the same trade asks for it, unless one is on the way already.</summary>
    public void SeekSuccessor(int trade)
    {
        if (!JobSeeker.Knows(trade) || HasSameTypeEvent((int)infoType.askForJob)) return;
        Expect((int)infoType.askForJob, Chance.Range(20f, 39) / TimeSystem.Instance.oneDayTime, actorId: trade);
    }

    public void CreateTimeGiftAction() => Expect(Parcel, 1 + Chance.Range(.1f, 1.7f));

    /// <summary>Whoever was helped has told others of it.</summary>
    public void CreateBegerBackChatAction() => Expect(BeggarsThanks.Kind, .1f);

    /// <summary>Who has heard the story of the march knows that it is on its way.</summary>
    public void SendWarWarringByPlots() => March.Warn(isCertain: true);
}
