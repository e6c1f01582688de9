namespace Lamplight.Game.Rocket;

// Who works in the shaft. What isn't finished is saved and goes on where it was.
public sealed partial class RocketManager
{
    const int StaminaOfCall = 200;

    /// <summary>Work of the last game, whose crews aren't back at it yet.</summary>
    readonly List<(ShaftJob Job, int Crew)> leftWork = [];

    IEnumerable<(ShaftJob Job, int Crew)> UnfinishedWork => Object.Children.Select(child => child.Get<ShaftJob>()).OfType<ShaftJob>()
        .Where(job => job.IsOwed).Select(job => (job, job.crew.dateStamp)).Concat(leftWork);

    /// <summary>
    /// Sends a crew that breaks a boulder in one of the <see cref="Breaking.Ways"/>. False when nobody
    /// can come; the player hears why.
    /// </summary>
    public bool CallWorkerToDesotyStone(StoneInRockCave stone, int type) => Call(new BoulderJob { boulder = stone, way = type });

    /// <summary>Sends a crew that fits a component, or refits a part. False when nobody can come; the player hears why.</summary>
    public bool CallWorkerToRepairRocket(int key) => PartJob.PartFor(key) != null && Call(new PartJob { key = key });

    static bool Call(ShaftJob job)
    {
        if (ProjectTeamManager.Instance.GetOneIdleProjectTeam() is not { } crew) return false;
        crew.ChengePhysical(-StaminaOfCall);
        ShaftJob.Begin(job, crew, isThere: false);
        return true;
    }

    /// <summary>The crew will be put back to its work in the shaft as soon as everybody stands.</summary>
    public bool HasWorkFor(ProjectTeamData crew) => leftWork.Exists(work => work.Crew == crew.dateStamp);

    void LoadCurData()
    {
        foreach (var (index, crew, way, left) in Saved("workerStoneKey_"))
            if (stoneManager.stoneList.ElementAtOrDefault(index) is { IsThere: true } boulder && Breaking.Ways.ElementAtOrDefault(way) != null)
                leftWork.Add((new BoulderJob { boulder = boulder, way = way, left = left }, crew));
        foreach (var (key, crew, _, _) in Saved("workerRepairKey_"))
            if (PartJob.PartFor(key) != null) leftWork.Add((new PartJob { key = key }, crew));
        if (leftWork.Count > 0) Run(CallTeamBuildingAction());
    }

    /// <summary>What is worked on, by which crew, in which way, and for how many seconds still. Older games knew only the first two.</summary>
    static IEnumerable<(int What, int Crew, int Way, int Left)> Saved(string key)
    {
        foreach (var piece in Stage.Current.Store.Text(key + ArchiveInfo.Slot).Split(','))
        {
            var numbers = piece.Split('_').Select(text => int.TryParse(text, out var number) ? number : -1).ToList();
            if (numbers.Count > 1) yield return (numbers[0], numbers[1], numbers.ElementAtOrDefault(2), numbers.Count > 3 ? numbers[3] : -1);
        }
    }

    IEnumerable<Wait> CallTeamBuildingAction()
    {
        yield return Until(() => GameInfo.Instance.isInit && AdminstorManager.Instance.isInit);
        yield return Seconds(1);
        foreach (var (job, stamp) in leftWork)
            if (ProjectTeamManager.Instance.GetOneProjectTeamByDataStamp(stamp) is { } crew && crew.GetTeamClint().Count > 0)
                ShaftJob.Begin(job, crew, isThere: true);
            else job.PayBack("shaft_crew_gone");
        leftWork.Clear();
    }

    void SaveCurData(int slot)
    {
        var (boulders, parts) = ("", "");
        foreach (var (job, crew) in UnfinishedWork)
            if (job is BoulderJob breaking) boulders += $"{stoneManager.IndexOf(breaking.boulder)}_{crew}_{breaking.way}_{breaking.left},";
            else if (job is PartJob fitting) parts += $"{fitting.key}_{crew},";
        Stage.Store.Set("workerStoneKey_" + slot, boulders);
        Stage.Store.Set("workerRepairKey_" + slot, parts);
    }
}
