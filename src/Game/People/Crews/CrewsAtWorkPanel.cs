namespace Lamplight.Game.People;

/// <summary>What keeps the crews busy, and how one of them gets free. Grey buttons that lack a crew lead here.</summary>
public sealed class CrewsAtWorkPanel : PanelBase<CrewsAtWorkPanel>
{
    public Grid rows = null!;

    Every refresh = new(1);

    protected override bool KeepsPace => true;

    public override void FlashData()
    {
        base.FlashData();
        Fill();
    }

    void Fill() => rows.Fill(ProjectTeamManager.Instance.Crews, (CrewAtWork row, ProjectTeamData crew) => row.Show(crew));

    protected override void Update()
    {
        if (!IsOpen || !refresh.Due()) return;
        Fill();
        if (ProjectTeamManager.Instance.ObstacleForCrew() == null) OnExit(); // the button that led here waits
    }
}
