namespace Lamplight.Game.Bunker;

// The ways to work and home again.
public sealed partial class ProjectTeamManager
{
    const float HomeSpeed = 5, RestAfterWork = 60;

    /// <summary>What the members set out to do.</summary>
    static readonly Dictionary<int, ActionState> Missions = new()
    {
        [CrewMission.Demolition] = ActionState.goDemolish, [CrewMission.Harvest] = ActionState.goHaverest,
        [CrewMission.Construction] = ActionState.goBuildingUnit, [CrewMission.GasCleaning] = ActionState.goGetGas,
        [CrewMission.Repair] = ActionState.goRepairBattery, [CrewMission.Upgrade] = ActionState.goUpgrade,
        [CrewMission.Digging] = ActionState.goDestoyStone, [CrewMission.Planting] = ActionState.goPlant,
        [CrewMission.Destruction] = ActionState.goDestroy, [CrewMission.Patrol] = ActionState.patrol,
        [CrewMission.Expedition] = ActionState.goExplore, [CrewMission.HardExpedition] = ActionState.goExplore,
        [CrewMission.Errand] = ActionState.goExplore,
    };

    /// <summary>Under the arch of the turret: from here crews go to whatever stands above ground.</summary>
    static readonly Vector3 SurfacePoint = new(-3.5f, 30.5f, 6);

    public void SendTeamCrewAndWork(Building building, ProjectTeamData team, int misType)
    {
        building.InitWorkTime();
        (team.workBuilding, team.workBuildingDataStamp, team.misType) = (building, building.data.dateStamp, misType);
        team.state = Missions.GetValueOrDefault(misType, ActionState.goPlant);
        Send(team, misType == CrewMission.Repair ? () => SurfacePoint : building.GetRandomPos, building.GetRandomPos,
            member => (member.curBuilding, member.curCave) = (building, null), force: misType == CrewMission.Construction);
        lastSeenAtWork[team] = Now;
        building.OnAddWorkTeam(team);
    }

    public void SendTeamCrewToDragCave(Cave cave, ProjectTeamData team)
    {
        (team.misType, team.state) = (CrewMission.Digging, ActionState.goDemolish);
        Send(team, cave.GetRandomPos, cave.GetRandomPos, member => member.curCave = cave);
        cave.OnDrageByTeam(team);
    }

    public void SendcrewTeamToLiveArea(ProjectTeamData team)
    {
        if (HomeFieldManager.Instance.liveArea is not { } area) return;
        (team.misType, team.state) = (CrewMission.Repair, ActionState.doBuilding);
        Send(team, () => SurfacePoint, area.GetRandomPos, first: member => member.curBuilding = null);
    }

    public void SendcrewTeamToRocketArea(ProjectTeamData team, int misType)
    {
        if (RocketManager.InstanceOrNull is not { } rocket) return;
        (team.misType, team.state) = (misType, ActionState.goDestoyStone);
        // They walk all the way: the shaft is a place of the bunker.
        Send(team, null, rocket.GetEnterRandomPos, first: member => member.curBuilding = null);
        if (misType == CrewMission.Repair) team.state = ActionState.goRepair; // once the lift has taken them down
    }

    /// <summary>Soldiers walk their rounds behind their leader.</summary>
    public void SendSoldierTeamToPatral(ProjectTeamData team, int misType)
    {
        team.state = ActionState.patrol;
        var members = team.GetTeamActor();
        if (members.Count == 0) return;
        FollowTheFirst(members);
        foreach (var member in members) member.ShowOrHide(true);
        foreach (var member in members.Skip(1)) member.SetMaxSpeed(MarchingSpeed);
        foreach (var member in members.Skip(1).Append(members[0])) SetOut(member, ActionState.patrol);
    }

    float MarchingSpeed => Chance.Range(5.5f, 7);

    /// <summary>Puts every member down somewhere, or leaves it where it is, and lets it walk on from there.</summary>
    void Send(ProjectTeamData team, Func<Vector3>? from, Func<Vector3> to, Action<ActorBase>? first = null, bool force = false)
    {
        var members = team.GetTeamActor();
        foreach (var member in members)
        {
            member.StopRoutines();
            member.SetMaxSpeed(MarchingSpeed);
            member.ShowOrHide(true);
            first?.Invoke(member);
            PlaceAt(member, from?.Invoke() ?? member.Position, to());
            SetOut(member, team.state, force);
        }
        FollowTheFirst(members);
    }

    static void SetOut(ActorBase member, ActionState state, bool force = false)
    {
        member.TransState(state, force);
        member.SetShowByState(state);
    }

    static void FollowTheFirst(List<ActorBase> members)
    {
        foreach (var member in members)
        {
            member.mCrew.Clear();
            member.leader = member == members[0] ? null : members[0];
        }
        if (members.Count > 1) members[0].mCrew.AddRange(members.Skip(1));
    }

    /// <summary>Puts somebody down somewhere and sends them on from there.</summary>
    public static void PlaceAt(ActorBase person, Vector3 place, Vector3 target)
    {
        person.LeaveLadder();
        person.Position = place;
        person.SetTarget(target);
    }

    /// <summary>The work is done, or can't go on.</summary>
    public void GoBackHouse(ProjectTeamData team)
    {
        if (team.soldierId >= 1) Log(team.teamName + " team goback house ");
        if (team.workBuildingDataStamp > 0) team.workBuildingDataStamp = -1;
        if (team.state == ActionState.goBackAndRest) return;
        if (team is { soldierId: >= 1, outputId: > 0 }) BringHome(team);
        team.OnIdle();
        lastSeenAtWork.Remove(team);
        LetGoOfHelpers(team);
        foreach (var member in team.GetTeamActor())
        {
            member.curBuilding = null;
            member.LeaveLadder();
            member.ShowOrHide(true);
            member.SetMaxSpeed(HomeSpeed);
            member.TransState(ActionState.goBackAndRest);
        }
        Run(SetIldeAfRest(team));
    }

    /// <summary>They find their own way out. The last of them may notice only when the crew is at its next work already.</summary>
    void LetGoOfHelpers(ProjectTeamData team)
    {
        if (!workingTeamDic.Remove(team, out var helpers)) return;
        foreach (var helper in helpers) helper.team = null;
    }

    void BringHome(ProjectTeamData team)
    {
        team.outputNum += Chance.Range(-team.outputNum / 10, team.outputNum / 10);
        var load = (int)team.outputNum;
        if (load + team.sentHomeNum < 1) return;
        var words = $"{Text($"armyType_{team.soldierId}")}{Text("返回 ")}{Text("获得物资 ")}{GUItool.Amount(team.outputId, load + team.sentHomeNum)}";
        var notice = InfoTipManager.Tell(words, infoTipType.gather);
        notice?.actor = team.GetLeader();
        if (load > 0) GameInfo.Instance.AddObjToWareHouse(team.outputId, load, true);
    }

    /// <summary>Free again after a minute, or as soon as somebody of them is at home.</summary>
    IEnumerable<Wait> SetIldeAfRest(ProjectTeamData team)
    {
        var end = Now + RestAfterWork;
        yield return Until(() => team.state != ActionState.goBackAndRest || Now > end);
        if (team.state == ActionState.goBackAndRest) team.state = ActionState.idle;
    }
}
