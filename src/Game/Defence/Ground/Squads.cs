namespace Lamplight.Game.Defence;

/// <summary>The soldier teams that the player can send before the gate.</summary>
public static class Squads
{
    /// <summary>Their places in the battle's selection.</summary>
    public const int First = 10, Count = 4;
    const int CampID = 110, Patrol = 15;

    static IEnumerable<ProjectTeamData> All => HomeFieldManager.Instance.GetActivedBuildingListByID(CampID).SelectMany(camp => camp.teamList);

    /// <summary>Whoever has nothing else to do; patrols are called home for it.</summary>
    public static List<ProjectTeamData> AtHand()
    {
        foreach (var team in All)
            if (team is { InWork: true, misType: Patrol }) ProjectTeamManager.Instance.GoBackHouse(team);
        return [.. All.Where(team => !team.InWork)];
    }

    /// <summary>The team that bears this date stamp, whatever it does just now.</summary>
    public static ProjectTeamData? Find(int dateStamp) => dateStamp < 1 ? null : All.FirstOrDefault(team => team.dateStamp == dateStamp);

    /// <summary>Those that were chosen for this battle and haven't been sent out yet.</summary>
    public static IEnumerable<ProjectTeamData> Waiting =>
        GameInfo.Instance.battery!.data.repairBattleList.Skip(First).Take(Count).Select(Find).OfType<ProjectTeamData>().Where(team => team is { InWork: false, fightPosIndex: < 0 });
}
