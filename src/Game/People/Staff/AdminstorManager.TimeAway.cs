/*
 * Applies the player's absence to the staff in one step: those not at work train or rest, and
 * squads in the field use up the time. InitAction calls GrantTimeAway last, after the saved people
 * are spawned, since the work here goes through the lists of live people.
 */
namespace Lamplight.Game.People;

// What the staff gains while the player is away.
public sealed partial class AdminstorManager
{
    const int LongestAway = 12 * 60 * 60;

    void GrantTimeAway()
    {
        var away = TimeAway.Seconds(Stage);
        if (away > 1) LeaveOutputProduce(away);
    }

    public void LeaveOutputProduce(int seconds)
    {
        seconds = Math.Min(seconds, LongestAway);
        RestResidents(seconds);
        RestCrews(seconds);
        AdvanceSoldiers(seconds);
    }

    /// <summary>Whoever was learning something comes to the end of it first.</summary>
    void RestResidents(int seconds)
    {
        var rest = 150 / TimeSystem.Instance.oneDayTime;
        var total = 0f;
        foreach (var admin in adminstorList.Where(admin => !admin.InWork()))
        {
            // After 600 seconds away with 200 of a lesson left, they learn for 200 and rest for
            // 400. What the lesson costs falls before the first reading, so total holds only the
            // rest.
            var left = admin.Train(seconds);
            total -= admin.data.physicalV;
            admin.ChengeTire(rest * left);
            total += admin.data.physicalV;
        }
        if (total > 10) InfoTipManager.GainedWhileAway("管理员体力离线恢复", total);
    }

    void RestCrews(int seconds)
    {
        var total = 0f;
        foreach (var team in TeamsOf(crewList).Where(team => !team.InWork))
        {
            var home = HomeFieldManager.Instance.GetBuildingByDateStamp(team.belongDataStamp);
            // A rate of 50 gives 1.5 a second; without a home it is 1.
            var rest = (1 + (home?.data.GetRestPhysicalRate(false) ?? 0) * 0.01f) * seconds;
            total -= team.physicalV;
            team.ChengePhysical(rest);
            total += team.physicalV;
        }
        if (total > 100) InfoTipManager.GainedWhileAway("工程队体力离线恢复", total);
    }

    /// <summary>Errands keep their own time.</summary>
    void AdvanceSoldiers(int seconds)
    {
        foreach (var team in TeamsOf(soldierList).Where(team => !team.InWork)) team.ChengePhysical(seconds);
        var squads = TeamsOf(soldierList).FindAll(team => team.InWork && team.misType != CrewMission.Errand);
        // Max is what makes each squad spend its time; without squads it gives 0.
        var longest = squads.Select(team => team.SpendInField(seconds)).DefaultIfEmpty().Max();
        if (longest > 100) InfoTipManager.GainedWhileAway("战队离线任务完成时间", longest / 60);
    }

    /// <summary>
    /// Members share a team, so Distinct keeps it from being rested once for each of them.
    /// </summary>
    static List<ProjectTeamData> TeamsOf(IEnumerable<ActorBase> people) =>
        [.. people.Select(person => person.team).OfType<ProjectTeamData>().Distinct()];
}
