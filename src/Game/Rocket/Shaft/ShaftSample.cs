namespace Lamplight.Game.Rocket;

/// <summary>Work in the shaft, as it is after some weeks: "./play --look shaft-work".</summary>
public sealed class ShaftSample : Script, IHasSample
{
    /// <summary>So many boulders are left, from the floor up.</summary>
    public int boulders = 150;
    /// <summary>Some that are gone before their turn.</summary>
    public List<int> gone = [];
    /// <summary>Nobody has blasted the exit yet.</summary>
    public bool isShut;
    /// <summary>Boulders that crews break, and in which way: "140 0" by hand, 1 with grenades, 2 with bombs. Or a component to fit: "20201".</summary>
    public List<string> jobs = [];
    /// <summary>Those crews stand at their boulders already.</summary>
    public bool areThere;
    /// <summary>What lies in the middle of the picture, and how far before it the camera stands.</summary>
    public Vector3 view;
    /// <summary>So many grenades and bombs are in the warehouse.</summary>
    public int charges;

    public void ShowSample() => Run(Fill());

    IEnumerable<Wait> Fill()
    {
        var ember = RocketManager.Instance;
        foreach (var (place, boulder) in ember.stoneManager.stoneList.Index()) boulder.Object.Active = place < boulders && !gone.Contains(place);
        if (!isShut) Stage.Store.Set(RocketManager.ExitIsOpen, 1);
        yield return Until(() => Stage.Objects.Every<BunkerSample>().All(bunker => bunker.IsReady));
        var crews = ProjectTeamManager.Instance.Crews.FindAll(crew => crew.misType != CrewMission.Planting);
        foreach (var (place, job) in jobs.Index())
        {
            var words = job.Split(' ').Select(int.Parse).ToArray();
            crews[place].OnIdle();
            ShaftJob work = words.Length > 1 ? new BoulderJob { boulder = ember.stoneManager.stoneList[words[0]], way = words[1] } : new PartJob { key = words[0] };
            if (words.Length == 1) GameInfo.Instance.AddObjToWareHouse(words[0], 1, true);
            ShaftJob.Begin(work, crews[place], areThere);
        }
        if (view != default) CamContrallor.Instance.SliderToPos(view, false);
        foreach (var charge in new[] { Ids.grenadeID, Ids.bombID }) GameInfo.Instance.AddObjToWareHouse(charge, charges, true);
        foreach (var crew in crews.Skip(jobs.Count)) ProjectTeamManager.Instance.GoBackHouse(crew);
    }
}
