namespace Lamplight.Game.People;

/// <summary>What keeps the crews busy, and how one of them gets free. Grey buttons that lack a crew lead here.</summary>
public sealed class CrewsAtWorkPanel : PanelBase<CrewsAtWorkPanel>
{
    public Grid rows = null!;

    Every refresh = new(1);
    int? needed; // stamina, for the work whose button led here

    protected override bool KeepsPace => true;

    public override void FlashData()
    {
        base.FlashData();
        needed = null;
        Fill();
    }

    /// <summary>Stays open until a crew with so much stamina is free.</summary>
    public void WaitForCrew(int stamina)
    {
        FlashData();
        needed = stamina;
    }

    void Fill() => rows.Fill(ProjectTeamManager.Instance.Crews, (CrewAtWork row, ProjectTeamData crew) => row.Show(crew));

    protected override void Update()
    {
        if (!IsOpen || !refresh.Due()) return;
        Fill();
        if (needed is { } stamina && ProjectTeamManager.Instance.ObstacleForCrew(stamina) == null) OnExit();
    }
}
