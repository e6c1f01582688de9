namespace Lamplight.Game.Gate;

/// <summary>Hired hands who climb along the steam pipes with one of the bunker's crews and lay them.</summary>
public sealed class PipeFitters : RepairVisit
{
    const int OtherEnd = 9;
    const int Hand = Ids.stoneAndSteamWorkerID, OtherHand = 485;

    /// <summary>Sends the freshest idle crew; none when nobody can come, and then the player hears why.</summary>
    public static ProjectTeamData? Send()
    {
        if (Home.powerStation is not { } station
            || ProjectTeamManager.InstanceOrNull?.GetOneProjectTeam(CrewMission.Repair, station, StaminaOfCrew) is not { } crew) return null;
        Begin<PipeFitters>(visit => visit.crew = crew);
        return crew;
    }

    protected override IEnumerable<Wait> Come()
    {
        yield return ToEnd(GoToWork(Hand, OtherHand, 5.3f, 5.4f));
        yield return Seconds(2);
        InfoTipManager.Tell(Text("维修蒸汽管道-") + Text(crew.teamName) + Text("进入基地！"));
    }

    protected override void SetToWork(Client worker)
    {
        var pipes = SteamManager.Instance.steamPipeList;
        (worker.curBuilding, worker.steamGround) = (null, pipes[Chance.Roll(.5f) ? 0 : Math.Min(OtherEnd, pipes.Count - 1)]);
        worker.TransState(ActionState.goRepair, true);
        worker.SetShowByState(ActionState.goRepair);
    }
}
