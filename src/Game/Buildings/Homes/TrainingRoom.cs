/*
 * Houses the crews and, after a load, puts them back to work. Init starts RestoreCrews, which
 * waits until the people are there, then clears out empty teams and people without a team. Only
 * after a load does it hand each team to SendBackToWork, which picks between the rocket, rest,
 * home, repair and the old workplace.
 */
namespace Lamplight.Game.Buildings;

/// <summary>Where the work crews live. After loading they go back to the work at which they were saved.</summary>
public sealed class TrainingRoom : Building
{
    public override unitClickType[] Menu => [unitClickType.upgrade, unitClickType.crew, unitClickType.callActor];

    public override bool IsHome => true;
    protected override IEnumerable<Gain> OwnGains => [MoreBeds];
    public override (string A, string B)? StrengthSigns => ("crew", "resetTire");
    public override IReadOnlyList<Reinforcement> Reinforcements => [Reinforcement.BetterSleep];

    public override void Init()
    {
        base.Init();
        Run(RestoreCrews(isMorning: !GameInfo.Instance.isInit));
    }

    public override void UpdateFunctionPreSec()
    {
        base.UpdateFunctionPreSec();
        ShowHideActor();
        TurnOnPower = teamList.Exists(team => !team.InWork);
    }

    /// <param name="isMorning">The game has just been loaded. Whoever is at work while the room moves stays there.</param>
    IEnumerable<Wait> RestoreCrews(bool isMorning)
    {
        yield return Seconds(0.5f);
        yield return Until(() => hasPeople);
        // FindAll returns a list of its own, so the loop below can take people out of actorList.
        var strangers = actorList.FindAll(person => !IsInTeam(person.data));
        teamList.RemoveAll(team => team.GetTeamActor().Count == 0);
        for (var i = 0; i < strangers.Count; i++)
        {
            Log($"{i} {strangers[i].data.actorName}");
            actorList.Remove(strangers[i]);
            AdminstorManager.Instance.OnSubActor(strangers[i]);
        }
        if (!isMorning) yield break;
        // A copy, so that teamList may change while teams are sent out.
        foreach (var team in teamList.ToArray()) SendBackToWork(team);
    }

    static void SendBackToWork(ProjectTeamData team)
    {
        // The rocket is asked first; a team it has work for needs no workplace here.
        if (RocketManager.InstanceOrNull?.HasWorkFor(team) == true) return;
        var crews = ProjectTeamManager.Instance;
        if (team.state is ActionState.idle or ActionState.goBackAndRest)
        {
            team.OnIdle();
            team.state = ActionState.idle; // everybody wakes up at home
            return;
        }
        var workplace = HomeFieldManager.Instance.GetBuildingByDateStamp(team.workBuildingDataStamp);
        var isPlanting = team.state is ActionState.goPlant or ActionState.doPlant;
        // A missing workplace sends any team home; a missing curProduceMat does so only for a
        // planting team, since line by line the rest would need it.
        if (workplace == null || isPlanting && workplace.data.curProduceMat == null)
        {
            crews.GoBackHouse(team);
            return;
        }
        // The planting job has to point to this team object before the crew sets out.
        if (isPlanting) workplace.data.curProduceMat!.curTeam = team;
        // Repairs go on through Fitters, except at the battery, where the crew is sent like any
        // other.
        if (team.misType == CrewMission.Repair && workplace != GameInfo.Instance.battery) Fitters.GoOn(workplace, team);
        else crews.SendTeamCrewAndWork(workplace, team, team.misType);
    }

    public override bool ShowOnSign(BuildingSignUnit sign)
    {
        ShowFreeTeams(sign, "crew");
        return true;
    }
}
