namespace Lamplight.Game.Events;

// Whoever waits at the gate while the player leaves is there again on the next visit: their call may have been paid for.
public sealed partial class RandomSystem : ISaved, IStartsWithGame
{
    const string WaitingKey = "applicants_";

    readonly List<EventData> scaredOff = [];

    /// <summary>An applicant as saved.</summary>
    public sealed class Application
    {
        public int kind;
        public int home; // the stamp of the room they came for
        public string actorDataStr = "";
        public string crew = "";
    }

    SaveStep ISaved.SaveStep => SaveStep.Events;
    StartStep IStartsWithGame.StartStep => StartStep.Tribes;

    void ISaved.Save(int slot, bool whole)
    {
        SaveComing(slot);
        SaveApplicants(slot);
    }

    /// <summary>A raid, a gang or a death drives them away from the turret, but not for good: their call may have been paid for.</summary>
    public void ComeAgain(EventData application)
    {
        if (ComesByItself(application)) return;
        scaredOff.Add(application);
        if (scaredOff.Count == 1) Run(ComeAgainAfterRaid());
    }

    IEnumerable<Wait> ComeAgainAfterRaid()
    {
        yield return Until(() => !HomeBattle.IsOn && !HomeBattle.Instance.IsFought);
        yield return Seconds(5);
        foreach (var (place, again) in scaredOff.Index())
            if (SendToGate(again.actorId, again.actorData!, again.building, again.actorName) is { } applicant) Approach(applicant, place);
        scaredOff.Clear();
    }

    void SaveApplicants(int slot)
    {
        var called = AskJobWin.Applicants().Select(visitor => visitor.eventData!).Concat(scaredOff).Where(application => !ComesByItself(application));
        Stage.Store.Set(WaitingKey + slot, SavedText.Records(called.Select(application => new Application
        {
            kind = application.actorId, home = application.building?.data.dateStamp ?? 0, actorDataStr = Json.Write(application.actorData!),
            crew = application.actorName,
        })));
    }

    /// <summary>The first ones are called by their lessons, as often as it takes.</summary>
    static bool ComesByItself(EventData application)
    {
        if (application.isPaidFor) return false;
        var staff = AdminstorManager.Instance;
        return (application.building?.ID == Ids.trainRoomID ? staff.crewDataList : staff.adminstorDataList).Count == 0;
    }

    void IStartsWithGame.Init()
    {
        LoadCurData();
        foreach (var (place, application) in SavedText.ReadRecords<Application>(Stage.Store.Text(WaitingKey + ArchiveInfo.Slot)).Index())
            if (Json.Read<ActorData>(application.actorDataStr) is { } person
                && SendToGate(application.kind, person, HomeFieldManager.Instance.GetBuildingByDateStamp(application.home), application.crew) is { } applicant)
                Approach(applicant, place);
    }
}
