namespace Lamplight.Game.Gate;

/// <summary>Hired hands with spanners who help one of the bunker's crews to fit a spare part into a broken room.</summary>
public sealed class Fitters : RepairVisit
{
    const int HpAtFirst = 100;
    const int Hand = Ids.workerID, OtherHand = 483;

    public Building site = null!;
    public int partIndex;

    /// <summary>Sends the freshest idle crew; none when nobody can come, and then the player hears why.</summary>
    public static ProjectTeamData? SendTo(Building site, int partIndex)
    {
        if (ProjectTeamManager.InstanceOrNull?.GetOneProjectTeam(CrewMission.Repair, site, StaminaOfCrew) is not { } crew) return null;
        Begin(site, partIndex, crew);
        return crew;
    }

    /// <summary>A crew that was saved at this work takes it up again, or goes home if the store has no part for it.</summary>
    public static void GoOn(Building site, ProjectTeamData crew)
    {
        ProjectTeamManager.Instance.SendTeamCrewAndWork(site, crew, CrewMission.Repair);
        if (site.SparePart is > 0 and var spare) Begin(site, spare % 10, crew);
        else ProjectTeamManager.Instance.GoBackHouse(crew);
    }

    static void Begin(Building site, int partIndex, ProjectTeamData crew) =>
        Begin<Fitters>(visit => (visit.site, visit.partIndex, visit.crew) = (site, partIndex, crew));

    protected override IEnumerable<Wait> Come()
    {
        site.BeginRepair(HpAtFirst);
        yield return ToEnd(GoToWork(Hand, OtherHand, 6, 8));
        yield return Seconds(2);
        InfoTipManager.Tell(Text("工程队-") + Text(crew.teamName) + Text("进入基地！"), infoTipType.info, seconds: 7,
            site.Exists() ? site.Position : Vector3.Zero);
        yield return Until(() => !site.Exists() || site.FactoryIsRePaired());
    }

    protected override bool IsNeeded => site.Exists();

    protected override void SetToWork(Client worker) => SetToWork(worker, site, partIndex);

    /// <summary>Whoever it is goes and fits this part.</summary>
    public static void SetToWork(Client worker, Building site, int partIndex)
    {
        (worker.curBuilding, worker.rePairedPartIndex) = (site, partIndex);
        worker.TransState(ActionState.goRepair, true);
        worker.SetShowByState(ActionState.goRepair);
    }
}
