using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Buildings;

/// <summary>
/// Where the soldiers live: those who were hired and are put together in teams, and those from the warehouse, who have a file
/// of their own. Whoever is on patrol is sent after intruders from here.
/// </summary>
public sealed partial class Camp : Building
{
    public const int Recruit = 700; // what somebody is in no team

    const int PlainSoldier = 1703;

    /// <summary>All that stand, to be told of whoever shouldn't be here.</summary>
    public static IEnumerable<Camp> All => HomeFieldManager.Instance.GetActivedBuildingListByID(Ids.campID).OfType<Camp>();

    public override unitClickType[] Menu => [unitClickType.upgrade, unitClickType.army, unitClickType.callActor];

    public override bool IsHome => true;
    protected override IEnumerable<Gain> OwnGains => [MoreBeds];
    public override (string A, string B)? StrengthSigns => ("crew", "misTime");
    public override IReadOnlyList<Reinforcement> Reinforcements => [Reinforcement.MoreSquads, Reinforcement.HomeSooner];

    protected override void PrepareTeam(ProjectTeamData team)
    {
        if (team.soldierId < 1) team.soldierId = PlainSoldier;
        team.InitBySoliderData();
    }

    public override bool ShowOnSign(BuildingSignUnit sign)
    {
        ShowFreeTeams(sign, "soldier");
        return true;
    }

    public override void Init()
    {
        base.Init();
        var game = GameInfo.Instance;
        if (!data.hasBuilded)
        {
            // Nobody sleeps on a building site, or in what is being torn down.
            if (game.camp == this) game.camp = null;
            return;
        }
        game.camp = this;
        Run(RestoreArmy(game.isInit ? 0 : TimeAway.Seconds(Stage)));
    }

    /// <summary>The lamps burn as long as somebody is at home.</summary>
    public override void UpdateFunctionPreSec()
    {
        GoOnTraining();
        base.UpdateFunctionPreSec();
        ShowHideActor();
        if (GameInfo.Instance.camp == this) InitShowShodierByData(); // some come as a gift
        TurnOnPower = actorList.Exists(person => !IsInTeam(person.data)) || teamList.Exists(team => !team.InWork);
    }

    /// <summary>Everybody goes on with what he was sent for.</summary>
    /// <param name="away">Seconds that the player was away, in which wounds have healed. Moving house heals nobody.</param>
    IEnumerable<Wait> RestoreArmy(int away)
    {
        yield return Seconds(0.5f);
        yield return Until(() => hasPeople);
        foreach (var team in teamList) team.actorDateStampList.RemoveAll(stamp => GetActorByDateStamp(stamp) == null);
        teamList.RemoveAll(team => team.actorDateStampList.Count == 0);
        foreach (var team in teamList.ToArray())
        {
            foreach (var member in team.GetTeamActor()) member.HP += away * Soldier.HealsIn(this);
            SendOutAgain(team);
        }
        InitShowShodierByData();
    }

    void SendOutAgain(ProjectTeamData team)
    {
        var teams = ProjectTeamManager.Instance;
        team.fightPosIndex = -1;
        var isOver = team.misType == CrewMission.Errand ? Errands.InstanceOrNull?.IsOut(team) != true : team.workTime < 1;
        if (team.misType < 0)
        {
            team.OnIdle();
            team.state = idle;
        }
        else if (isOver) teams.GoBackHouse(team);
        else if (team.misType == CrewMission.Patrol) teams.SendSoldierTeamToPatral(team, team.misType);
        else if (HomeFieldManager.Instance.GetBuildingByDateStamp(team.workBuildingDataStamp) is { } place)
            teams.SendTeamCrewAndWork(place, team, team.misType);
        else
        {
            Log($"战队没有获得目标建筑  workBuildingDataStamp  {team.workBuildingDataStamp}");
            teams.GoBackHouse(team);
        }
    }

    /// <summary>Somebody who lives here puts on what belongs to the kind that the record says now.</summary>
    public Soldier? OnShapshift(ActorData person)
    {
        if (actorList.Find(other => other.data == person) is not { } before) return null;
        if (!GameInfo.Instance.soldierDefData.TryGetValue(person.ID, out var row)) return null;
        person.InitActorData(row);
        person.pos = before.inClimb || !before.IsBodyShown ? GetRandomPos() : before.Position;
        if (MyTool.InsNewActor(person)?.Get<Soldier>() is not { } soldier) return null;
        soldier.belongHouse = this;
        soldier.InitSoldierDataByDef();
        soldier.TransState(before.actionState is goBackAndRest or rest ? before.actionState : idle, true);
        soldier.SetTarget(GetRandomPos());
        actorList[actorList.IndexOf(before)] = soldier;
        var roster = AdminstorManager.Instance.soldierList;
        roster.RemoveAll(other => other == before);
        roster.Add(soldier);
        before.DoDestroy();
        needSave = true;
        return soldier;
    }

    /// <summary>Somebody who came to steal or to bite has been seen.</summary>
    public void FindBadActor(ActorBase badActor) => Alarm(badActor);

    /// <summary>A stranger is ill and about to turn. Whoever lives here is nursed, not beaten out of the door.</summary>
    public void FindIllActor(ActorBase illActor)
    {
        if (illActor is Client { team: null }) Alarm(illActor);
    }

    void Alarm(ActorBase intruder)
    {
        if (HomeBattle.IsOn) return;
        // Whoever stands beside him strikes at once, and may be gone with the first blow.
        foreach (var member in actorList.ToArray())
            if (member is Soldier soldier && soldier.Exists()) OrderSoliderToAttack(soldier, intruder);
        foreach (var soldier in soldierList.ToArray())
            if (soldier.Exists() && soldier is { actionState: patrol, inFindIllActor: false }) soldier.FindAttckActor(intruder);
    }

    /// <summary>Who is on patrol and has nobody else to chase goes after him.</summary>
    public void OrderSoliderToAttack(Soldier soldier, ActorBase badActor)
    {
        if (soldier is { team.state: patrol, inFindIllActor: false }) soldier.FindAttckActor(badActor);
    }
}
