namespace Lamplight.Game.Gate;

/// <summary>
/// Which stories have come to the gate and how they ended. Nobody tells one twice before all others have had their turn, and
/// some only come because of what the player once answered.
/// </summary>
public sealed class StoryBook : Manager<StoryBook>, ISaved, IStartsWithGame
{
    const int DaysToFollow = 4; // before anything comes of an answer
    const int DaysToForget = 35; // until the same face may come again

    /// <summary>When it was told, and the answer.</summary>
    public sealed class Ending
    {
        public int ID, day;
        public bool isAgree;
        public bool hasSequel; // something will yet come to light
    }

    readonly Dictionary<int, Ending> told = [];
    List<GateStory>? stories;

    public IReadOnlyList<GateStory> Stories => stories ??= TableFile.Records<GateStory>("gateStories");

    public IReadOnlyDictionary<int, Ending> Told => told;

    public GateStory? Find(int id) => Stories.FirstOrDefault(story => story.ID == id);

    public bool EndedWith(int id, bool isAgree, float day) =>
        told.TryGetValue(id, out var ending) && ending.isAgree == isAgree && day - ending.day >= DaysToFollow;

    /// <summary>What might come next: first what follows from an answer, then what nobody has heard, then what was long ago.</summary>
    public GateStory? Next(infoType type = infoType.worldInfo)
    {
        var day = TimeSystem.Instance.curDay;
        var ready = Stories.Where(story =>
            (type == infoType.worldInfo || (int)type == story.type) && !IsPlanned(story) && story.IsReady(this, day) && story.HasItsThing).ToList();
        var fresh = ready.FindAll(story => !told.ContainsKey(story.ID));
        if (fresh.FindAll(story => story.after >= 0) is { Count: > 0 } sequels) return Chance.Pick(sequels);
        if (fresh.Count > 0) return Chance.Pick(fresh);
        return ready.Where(story => day - told[story.ID].day >= DaysToForget).MinBy(story => told[story.ID].day);
    }

    /// <summary>Somebody is on the way with it, or at the gate and hasn't been answered.</summary>
    static bool IsPlanned(GateStory story) =>
        RandomSystem.Instance.IsComing(StoryVisit.Kind, story.ID)
            || Visitors.Instance.allClientsList.Exists(guest => guest.Exists() && guest.eventData?.story == story);

    public void Remember(GateStory story, bool isAgree)
    {
        var ending = told[story.ID] = new Ending
        {
            ID = story.ID, day = (int)TimeSystem.Instance.curDay, isAgree = isAgree, hasSequel = isAgree && story.Later != null,
        };
        if ((isAgree ? story.fame : story.shame) is not 0 and var change) GameInfo.Instance.AddOrSubPopularity(change);
        if (ending.hasSequel) Run(TellLater(ending));
    }

    /// <summary>What comes to light when they have gone.</summary>
    IEnumerable<Wait> TellLater(Ending ending)
    {
        yield return Seconds(.2f * TimeSystem.Instance.oneDayTime);
        ending.hasSequel = false;
        if (Find(ending.ID)?.Later is not { } news) yield break;
        InfoTipManager.Tell(news, seconds: 20);
    }

    SaveStep ISaved.SaveStep => SaveStep.Events;
    StartStep IStartsWithGame.StartStep => StartStep.Tribes;

    static string Key(int slot) => "gateStories_" + slot;

    void ISaved.Save(int slot, bool whole) => Stage.Store.Set(Key(slot), SavedText.Records(told.Values));

    void IStartsWithGame.Init()
    {
        told.Clear();
        foreach (var ending in SavedText.ReadRecords<Ending>(Stage.Store.Text(Key(ArchiveInfo.Slot)))) told[ending.ID] = ending;
        foreach (var ending in told.Values.Where(ending => ending.hasSequel)) Run(TellLater(ending));
    }
}
