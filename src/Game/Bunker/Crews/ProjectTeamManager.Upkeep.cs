namespace Lamplight.Game.Bunker;

// What a second does to each team: stamina, experience, time left.
public sealed partial class ProjectTeamManager
{
    const float UpgradeSignInterval = 10;
    const float LongestWay = 60; // seconds

    public float canUpgradeReftime = -UpgradeSignInterval;

    readonly Dictionary<ProjectTeamData, float> lastSeenAtWork = [];

    public void FlashTeam()
    {
        foreach (var team in GetAllTeamDataList())
        {
            MarkLeader(team);
            if (team.soldierId >= 1) UpdateSoldiers(team);
            else if (!GameInfo.BunkerRests) UpdateCrew(team);
        }
    }

    static void MarkLeader(ProjectTeamData team)
    {
        if (team.GetLeader() is not { } leader || leader.leaderMood.Exists()) return;
        leader.leaderMood = MainUIPanel.InstanceOrNull?.CreateMood(leader, Mood.leader);
        leader.leaderMood?.moodIcon?.Object.Scale = new Vector3(0.6f);
    }

    void UpdateCrew(ProjectTeamData team)
    {
        var change = team.InWork ? Work(team) : Rest(team);
        if (MathF.Abs(change) >= 1 && team.physicalV < team.GetDefPhysicalV() && Chance.Roll(0.5f))
            Run(ShowFellingChengeDelay(team, (int)change));
    }

    float Work(ProjectTeamData team)
    {
        var at = team.workBuilding;
        var change = -ProjectTeamData.WornBy(1) * (at.Exists() ? at.Effort : 1);
        team.ChengePhysical(change);
        // What grows or is sorted needs its crew to the end; all other work is finished also by a crew that is worn out.
        if (at.Exists() && team is { misType: CrewMission.Planting or CrewMission.Harvest, physicalV: <= 0 })
        {
            at.data.curProduceMat = null;
            GoBackHouse(team);
            Tell(team, Text(team.teamName) + Text("太疲劳而返回休息！"));
        }
        else if (!CanDoItsWork(team)) GiveUp(team);
        return change;
    }

    /// <summary>Somebody is there or was there a moment ago; the way from the farthest corner takes half a minute.</summary>
    bool CanDoItsWork(ProjectTeamData team)
    {
        var members = team.GetTeamActor();
        if (members.Count == 0 || !team.workBuilding.Exists()) return members.Count > 0;
        var place = team.workBuilding.Position;
        if (members.Exists(member => IsAt(member.Position, place)) || !lastSeenAtWork.ContainsKey(team)) lastSeenAtWork[team] = Now;
        return Now - lastSeenAtWork[team] < LongestWay;

        static bool IsAt(Vector3 person, Vector3 place) => MathF.Abs(person.X - place.X) < 12 && MathF.Abs(person.Y - place.Y) < 4;
    }

    static float Rest(ProjectTeamData team)
    {
        if (HomeFieldManager.Instance.GetBuildingByDateStamp(team.belongDataStamp) is not { } home) return 1;
        var comfort = home is Camp ? 0 : home.data.GetRestPhysicalRate(false); // a camp is reinforced for other things
        var gain = home.turnOnPower ? (1 + 0.01f * comfort) * (1 + 0.05f * home.data.level) : 0;
        team.ChengePhysical(gain);
        return gain;
    }

    /// <summary>Nobody is left who could do the work, or no way leads there. The player hears of it.</summary>
    void GiveUp(ProjectTeamData team)
    {
        GoBackHouse(team);
        Tell(team, Text(team.teamName) + Text("无法到达工作地点"));
    }

    static void Tell(ProjectTeamData team, string words)
    {
        var notice = InfoTipManager.Tell(words, infoTipType.warning);
        notice?.actor = team.GetLeader();
    }

    void UpdateSoldiers(ProjectTeamData team)
    {
        if (!team.InWork) Rest(team);
        // Errands keep their own time, and a battle lasts as long as it lasts.
        if (!team.InWork || team.misType == CrewMission.Errand || team.state == ActionState.fight) return;
        team.SpendInField(1);
        if (team.exp >= team.GetDefExp()) ShowUpgardeSign(team);
        if (team.workTime < 1 && team.actorDateStampList.Count > 0) ExploreArmyBack(team);
    }

    /// <summary>Patrols come home at once, all others not into the middle of a battle.</summary>
    public void ExploreArmyBack(ProjectTeamData team) => Run(SoliderTeamBackAction(team));

    IEnumerable<Wait> SoliderTeamBackAction(ProjectTeamData team)
    {
        while (team.misType != CrewMission.Patrol && HomeBattle.IsOn) yield return Seconds(5);
        GoBackHouse(team);
    }

    /// <summary>The leader shows that the team has learnt enough for the next level.</summary>
    public void ShowUpgardeSign(ProjectTeamData team)
    {
        if (Now - canUpgradeReftime < UpgradeSignInterval) return;
        canUpgradeReftime = Now;
        var leader = team.GetTeamActor().Find(member => member.mCrew.Count > 0);
        leader?.ShowMood(new EventData { type = infoType.upgrade });
    }
}
