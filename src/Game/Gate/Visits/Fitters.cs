namespace Lamplight.Game.Gate;

/// <summary>Hired hands with spanners who help one of the bunker's crews to fit a spare part into a broken room.</summary>
public sealed class Fitters : Visit
{
    const int StaminaOfCrew = 200, HpAtFirst = 100;
    const int Hand = 482, OtherHand = 483;

    public Building site = null!;
    public int partIndex;
    public ProjectTeamData crew = null!;

    /// <summary>Sends the freshest idle crew; none when nobody can come, and then the player hears why.</summary>
    public static ProjectTeamData? SendTo(Building site, int partIndex)
    {
        if (ProjectTeamManager.InstanceOrNull?.GetOneProjectTeam(CrewMission.Repair, site, StaminaOfCrew) is not { } crew) return null;
        Begin<Fitters>(visit => (visit.site, visit.partIndex, visit.crew) = (site, partIndex, crew));
        return crew;
    }

    protected override IEnumerable<Wait> Come()
    {
        site.hp = Math.Max(site.hp, HpAtFirst);
        crew.state = ActionState.goRepair;
        foreach (var member in crew.GetTeamActor().OfType<Client>()) SetToWork(member, site, partIndex);
        for (var hands = Chance.Range(18, 24); hands > 0 && site.Exists(); hands--)
        {
            CreateWorkerClient();
            yield return NextFrame;
        }
        yield return Seconds(2);
        InfoTipManager.Tell(Text("工程队-") + Text(crew.teamName) + Text("进入基地！"), infoTipType.info, seconds: 7, site.Exists() ? site.Position : Vector3.Zero);
        yield return Until(() => !site.Exists() || site.FactoryIsRePaired());
    }

    void CreateWorkerClient()
    {
        if (Bring(Chance.Roll(.7f) ? Hand : OtherHand, "worker") is not { } worker) return;
        ProjectTeamManager.Instance.InitTeam(crew, worker);
        SetToWork(worker, site, partIndex);
        worker.SetMaxSpeed(Chance.Range(6f, 8));
    }

    /// <summary>Whoever it is goes and fits this part.</summary>
    public static void SetToWork(Client worker, Building site, int partIndex)
    {
        (worker.curBuilding, worker.rePairedPartIndex) = (site, partIndex);
        worker.TransState(ActionState.goRepair, true);
        worker.SetShowByState(ActionState.goRepair);
    }
}
