namespace Lamplight.Game.Gate;

/// <summary>Hired hands with hoses who help one of the bunker's crews to clear the gas from a room. Unpaid crews find few.</summary>
public sealed class GasCollectors : Visit
{
    const int StaminaOfCrew = 100, MostHands = 10;
    const int Hand = Ids.getGasWorkerID, OtherHand = 489;

    public Building site = null!;
    public ProjectTeamData crew = null!;

    /// <summary>Sends the freshest idle crew; none when nobody can come, and then the player hears why.</summary>
    public static ProjectTeamData? SendTo(Building site)
    {
        if (ProjectTeamManager.InstanceOrNull?.GetOneProjectTeam(CrewMission.GasCleaning, site, StaminaOfCrew) is not { } crew) return null;
        Begin<GasCollectors>(visit => (visit.site, visit.crew) = (site, crew));
        return crew;
    }

    protected override IEnumerable<Wait> Come()
    {
        var hands = Math.Max((int)((1 - crew.GetBackPayRate()) * MostHands), 1);
        for (var i = 0; i < hands && site.Exists(); i++)
        {
            CreateGetGasWorker(site);
            yield return Seconds(.2f);
        }
        yield return Seconds(4);
        InfoTipManager.Tell(Text("采气队-") + Text(crew.teamName) + Text("进入基地！"), infoTipType.info, seconds: 7,
            site.Exists() ? site.Position : Vector3.Zero);
    }

    void CreateGetGasWorker(Building factory)
    {
        if (Visitors.CreatClient(Chance.Roll(.7f) ? Hand : OtherHand, null) is not { } worker) return;
        worker.Object.Name = $"gasWorker_{worker.data.ID} {Visitors.index++}";
        worker.curBuilding = factory;
        ProjectTeamManager.Instance.InitTeam(crew, worker);
        worker.TransState(ActionState.goGetGas);
        worker.SetShowByState(ActionState.goGetGas);
        worker.SetMaxSpeed(Chance.Range(5.5f, 7));
    }
}
