namespace Lamplight.Game.Defence;

/// <summary>The soldier teams that the player can send before the gate.</summary>
public static class Squads
{
    /// <summary>Their places in the battle's selection.</summary>
    public const int First = 10, Count = 4;

    static IEnumerable<ProjectTeamData> All => Camp.All.SelectMany(camp => camp.teamList);

    static List<int> Places => GameInfo.Instance.battery!.data.repairBattleList;

    /// <summary>Whoever has nothing else to do; patrols are called home for it.</summary>
    public static List<ProjectTeamData> AtHand()
    {
        foreach (var team in All.Where(team => team is { InWork: true, misType: CrewMission.Patrol }))
        {
            var left = team.workTime;
            ProjectTeamManager.Instance.GoBackHouse(team);
            team.patrolLeft = left;
        }
        return [.. All.Where(team => !team.InWork)];
    }

    /// <summary>Places that nobody has taken go to squads that have nothing else to do, the largest first.</summary>
    public static void FillPlaces()
    {
        var idle = new Queue<ProjectTeamData>(AtHand().Where(team => !Places.Contains(team.dateStamp))
            .OrderByDescending(team => team.actorDateStampList.Count));
        for (var place = First; place < First + Count && idle.Count > 0; place++)
            if (Find(Places[place]) is not { InWork: false }) Places[place] = idle.Dequeue().dateStamp;
    }

    /// <summary>After the battle patrols go on where they were called away.</summary>
    public static void ResumePatrols()
    {
        foreach (var team in All.Where(team => team.patrolLeft > 0))
        {
            (team.misType, team.workTime, team.patrolLeft) = (CrewMission.Patrol, team.patrolLeft, 0);
            ProjectTeamManager.Instance.SendSoldierTeamToPatral(team, CrewMission.Patrol);
        }
    }

    /// <summary>The team that bears this date stamp, whatever it does just now.</summary>
    public static ProjectTeamData? Find(int dateStamp) => dateStamp < 1 ? null : All.FirstOrDefault(team => team.dateStamp == dateStamp);

    /// <summary>Those that were chosen for this battle and are here.</summary>
    public static IEnumerable<ProjectTeamData> Chosen =>
        Places.Skip(First).Take(Count).Select(Find).OfType<ProjectTeamData>().Where(team => team is { InWork: false } or { state: ActionState.fight });

    /// <summary>Those of them that haven't been sent out yet, or were called back to the wall.</summary>
    public static IEnumerable<ProjectTeamData> Waiting => Chosen.Where(team => team.fightPosIndex < 0);
}
