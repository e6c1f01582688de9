namespace Lamplight.Game.Events;

// What is coming, and how it begins.
public sealed partial class RandomSystem
{
    const string ComingKey = "randomeEvent", KnownPeopleKey = "superAdmin_";

    public List<RandomEvent> randomEventList = [];

    static Visit? KindOf(RandomEvent coming) => Kinds<Visit>.All.FirstOrDefault(kind =>
        coming.crewEventTypeIndex >= 0 ? kind.CrewEvent == coming.crewEventTypeIndex : coming.curType >= 0 && kind.CurType == coming.curType);

    static readonly int[] CrewEvents = [.. Kinds<Visit>.All.Select(kind => kind.CrewEvent).Where(number => number >= 0).Order()];

    public bool HasSameTypeEvent(int eventType) => randomEventList.Exists(coming => coming.curType == eventType);

    /// <summary>Whoever is under way or planned. After loading they come in this order: nobody takes the place of those who were here.</summary>
    public IEnumerable<RandomEvent> AllComing => Visit.UnderWay.Concat(randomEventList);

    public bool IsComing(int eventType, int itemId) =>
        AllComing.Any(coming => coming.curType == eventType && coming.itemId == itemId);

    /// <summary>
    /// Announces a visit, waits for its time, for peace, for the player and for a free place, and lets it begin. Whoever should be here
    /// already, and was kept away by a raid or a journey, isn't announced again.
    /// </summary>
    public IEnumerable<Wait> ActiveEventAction(RandomEvent randomEvent)
    {
        if (!randomEventList.Contains(randomEvent)) randomEventList.Add(randomEvent);
        var kind = KindOf(randomEvent);
        if (randomEvent.delayTime >= 1 && kind?.Announce(randomEvent) is { } notice) InfoTipManager.InstanceOrNull?.InsetTopInfoTip(notice);
        for (; randomEvent.delayTime >= 1 || !CanBegin(kind, randomEvent); randomEvent.delayTime--) yield return Seconds(1);
        randomEventList.Remove(randomEvent);
        kind?.BeginAnother(randomEvent);
    }

    /// <summary>Nobody is told no, and nothing is missed, because the player is on a journey.</summary>
    static bool CanBegin(Visit? kind, RandomEvent coming) => !HomeBattle.Instance.IsFought && Game.InHome && kind?.CanCome(coming) != false;

    /// <summary>They will come, as soon as everything is right for it.</summary>
    public void Expect(RandomEvent coming) => Run(ActiveEventAction(coming));

    void Expect(int curType, float days, int itemId = 0, int actorId = 0) => Expect(new RandomEvent
    {
        curType = curType, itemId = itemId, actorId = actorId, delayTime = (int)(days * TimeSystem.Instance.oneDayTime),
    });

    /// <summary>The player has answered: those who fetch or bring the goods set out.</summary>
    public void FlashRandomEvent(EventData eventData, RandomEvent randomEvent)
    {
        if (randomEvent.curFeedBack) Matter.Of(eventData).Settle(eventData);
    }

    /// <summary>Whoever is on the way or waits at the gate comes again after loading.</summary>
    void SaveComing(int slot)
    {
        Stage.Store.Set(ComingKey + slot, SavedText.Records(AllComing));
        Stage.Store.Set(KnownPeopleKey + slot, string.Concat(activedSuperAdminList.Select(id => $"α{id}")));
    }

    public void LoadCurData()
    {
        activedSuperAdminList.Clear();
        foreach (var piece in Stage.Store.Text(KnownPeopleKey + ArchiveInfo.Slot).Split('α'))
            if (int.TryParse(piece, out var id) && !activedSuperAdminList.Contains(id)) activedSuperAdminList.Add(id);
        randomEventList = SavedText.ReadRecords<RandomEvent>(Stage.Store.Text(ComingKey + ArchiveInfo.Slot));
        Run(ActiveEventAsLoad([.. randomEventList]));
    }

    IEnumerable<Wait> ActiveEventAsLoad(List<RandomEvent> saved)
    {
        yield return Until(() => GameInfo.Instance.isInit);
        foreach (var coming in saved)
        {
            Expect(coming);
            yield return Seconds(1);
        }
    }
}
