namespace Lamplight.Game.Rocket;

/// <summary>Every few days somebody at home has a story to tell. The archive of the Ember knows which ones have been heard.</summary>
public sealed class StoryTeller : Script, IStartsWithGame, ISaved
{
    const int Waits = 60; // seconds, for somebody to listen
    const int FirstStaff = 900, Trades = 10; // the last digit of a manager's kind is the trade
    const float FirstDay = 4, Longest = 4; // days

    float nextDay;
    Every look = new(5);

    static GameInfo Game => GameInfo.Instance;
    static TimeSystem Calendar => TimeSystem.Instance;
    static RockResourceCenter? Archive => RocketManager.Instance.resourceCenter;

    static bool IsQuiet =>
        Game is { isInit: true, InHome: true } && !Calendar.IsNight() && !HomeBattle.Instance.IsFought && !DialogPanel.SomebodyTalks;

    protected override void Update()
    {
        if (!look.Due() || GameInfo.InstanceOrNull is not { isInit: true }) return;
        Archive?.KeepStoriesOfKeys();
        nextDay = MathF.Min(nextDay, Calendar.curDay + Longest); // a week that was bought back may lie between
        if (Calendar.curDay < nextDay || !IsQuiet) return;
        nextDay = Calendar.curDay + Chance.Range(2, Longest);
        foreach (var story in Archive?.GetUnActivePlotList(true) ?? [])
            if (story.rewardNum > 0 && TellerOf(story) is { } teller)
            {
                Offer(story, teller);
                return;
            }
    }

    /// <summary>
    /// Somebody of that trade who lives here, or whoever runs such a room; or a stranger. None when such
    /// a manager has still to move in.
    /// </summary>
    static ActorData? TellerOf(PlotsData story) => story.actorId < FirstStaff
        ? new ActorData { ID = story.actorId, actorName = ActorAttrManager.GetActorName(story.actorId) }
        : AdminstorManager.Instance.adminstorDataList.Find(person => person.ID % Trades == story.actorId % Trades)
            ?? HomeFieldManager.Instance.GetAllBuilding()
                .Find(room => room.data.admin == story.actorId && room.actorList.Count > 0)?.actorList[0].data;

    void Offer(PlotsData story, ActorData teller)
    {
        var notice = InfoTipManager.Tell(string.Format(Text("story_waits"), teller.actorName), seconds: Waits);
        notice?.ShowWayTo(() =>
        {
            if (HomeBattle.Instance.IsFought || DialogPanel.SomebodyTalks) return;
            notice.DoDestroy();
            Run(Hear(story, teller));
        }, isReadOnce: false); // whoever has no time just now may come back
    }

    /// <summary>It counts as heard at its end, when what it brings is in the warehouse.</summary>
    static IEnumerable<Wait> Hear(PlotsData story, ActorData teller)
    {
        DialogSystem.Instance.ShowPlots(story, teller);
        yield return Until(() => !DialogPanel.SomebodyTalks);
        Archive?.ActiveOnePlots(story);
    }

    StartStep IStartsWithGame.StartStep => StartStep.Rocket;

    void IStartsWithGame.Init() => nextDay = MathF.Max(FirstDay, Stage.Store.Float("storyDay_" + ArchiveInfo.Slot));

    SaveStep ISaved.SaveStep => SaveStep.Boulders;

    void ISaved.Save(int slot, bool whole) => Stage.Store.Set("storyDay_" + slot, nextDay);
}
