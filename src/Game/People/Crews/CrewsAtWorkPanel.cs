namespace Lamplight.Game.People;

/// <summary>What keeps the crews busy, and how one of them gets free. Grey buttons that lack a crew lead here.</summary>
public sealed class CrewsAtWorkPanel : PanelBase<CrewsAtWorkPanel>, IHasSample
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
        if (IsOpen && refresh.Due()) Fill();
    }

    void IHasSample.ShowSample() => SampleRoom.Show(this, Ids.greenHouseID, room =>
    {
        (Enabled, room.data.inUpgrade, room.data.upgradeCircyle) = (false, true, 0);
        HideOrShow(true);
        int[] missions = [CrewMission.Planting, CrewMission.Upgrade, CrewMission.Digging];
        rows.Fill(missions, (CrewAtWork row, int mission) => row.Show(new ProjectTeamData
        {
            teamName = ActorAttrManager.GetTeamName(0), physicalV = 900, state = ActionState.doPlant, misType = mission, workBuilding = room,
        }));
    });
}
