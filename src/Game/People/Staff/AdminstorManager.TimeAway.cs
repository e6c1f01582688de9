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

    void RestResidents(int seconds)
    {
        var rest = 150 / TimeSystem.Instance.oneDayTime * seconds;
        var total = 0f;
        foreach (var admin in adminstorList.Where(admin => !admin.InWork()))
        {
            admin.ChengeTire(rest);
            total += rest;
        }
        if (total > 10) Tell("管理员体力离线恢复", $"{Text("体力")} +{total:0}");
    }

    void RestCrews(int seconds)
    {
        var total = 0f;
        foreach (var team in TeamsOf(crewList).Where(team => !team.InWork))
        {
            var home = HomeFieldManager.Instance.GetBuildingByDateStamp(team.belongDataStamp);
            var rest = (1 + (home?.data.GetRestPhysicalRate(false) ?? 0) * 0.01f) * seconds;
            team.ChengePhysical(rest);
            total += rest;
        }
        if (total > 100) Tell("工程队体力离线恢复", $"{Text("体力")} +{total:0}");
    }

    void AdvanceSoldiers(int seconds)
    {
        var total = 0;
        foreach (var team in TeamsOf(soldierList).Where(team => team.InWork))
        {
            team.workTime = Math.Max(team.workTime - seconds, 0);
            team.GetOutput(seconds);
            total += seconds;
        }
        if (total > 100) Tell("战队离线任务完成时间", "-" + GUItool.TimeDispley(total));
    }

    static List<ProjectTeamData> TeamsOf(IEnumerable<ActorBase> people) =>
        [.. people.Select(person => person.team).OfType<ProjectTeamData>().Distinct()];

    static void Tell(string key, string amount) =>
        InfoTipManager.Tell(GUItool.News(Text(key), amount), infoTipType.gather);
}
