namespace Lamplight.Game.Army;

/// <summary>Puts squads together: who may join, what his kit costs, and who goes back to bed.</summary>
public static class Muster
{
    static GameInfo Game => GameInfo.Instance;

    static int KindOf(int soldierId) => soldierId % 1000;

    /// <summary>Those who live there and are in no squad.</summary>
    public static int Idle(Building camp) =>
        camp.actorList.Count(person => !camp.teamList.Exists(team => team.actorDateStampList.Contains(person.data.dateStamp)));

    /// <summary>"Idle: 4/23"</summary>
    public static string IdleOf(Building camp) => string.Format(Text("army_idle"), Idle(camp), camp.actorList.Count);

    /// <summary>The kit of a first soldier of this kind.</summary>
    public static Price Kit(int soldierId) => Game.itemDefData.TryGetValue(soldierId, out var good)
        ? Price.Of(good.matA, good.matANum).And(good.matB, good.matBNum)
        : Price.Nothing;

    /// <summary>The kit of one more. A squad that has learnt a lot shares it round; a famous one wants more again.</summary>
    public static Price Kit(ProjectTeamData team)
    {
        if (!Game.itemDefData.TryGetValue(team.soldierId, out var good)) return Price.Nothing;
        var level = team.level + 1;
        return Price.Of(good.matA, good.matANum).And(good.matB, level < 10 ? good.matBNum : Math.Min(level / 10, 10));
    }

    /// <summary>As many squads as it holds, until it is reinforced.</summary>
    public static bool IsFull(Building camp) => camp.teamList.Count >= camp.data.GetMaxCrewNum();

    /// <summary>Why the camp can't have another squad, as the key of a text; none when it can.</summary>
    public static string? WhyNoNew(Building camp) =>
        IsFull(camp) ? "强化-强化队伍数量可增加队伍数量"
        : Idle(camp) == 0 ? "暂无闲置人员，需要招募人员，才能创建战队"
        : null;

    /// <summary>A new squad of one, who puts on the kit of this kind.</summary>
    public static ProjectTeamData? Found(Camp camp, int soldierId)
    {
        if (WhyNoNew(camp) is { } why)
        {
            Notices.ShowLine(why);
            return null;
        }
        var kit = Kit(soldierId);
        if (!kit.Ask()) return null;
        var team = camp.OnAddOneTeam(camp.data.dateStamp);
        (team.soldierId, team.teamName) = (soldierId, Text("armyType_" + soldierId));
        team.InitBySoliderData();
        kit.Pay();
        Join(camp, team);
        return team;
    }

    /// <summary>Why nobody can join, as the key of a text; none when somebody can.</summary>
    public static string? WhyNoMore(ProjectTeamData team, Building camp) =>
        team.InWork ? "队伍在执行任务中，无法调整人员"
        : team.actorDateStampList.Count >= team.maxCrewNum ? "已达最大人数"
        : Idle(camp) == 0 ? "暂无闲置人员，无法创建战队"
        : null;

    public static bool Add(ProjectTeamData team, Camp camp)
    {
        if (WhyNoMore(team, camp) is { } why)
        {
            Notices.ShowLine(why);
            return false;
        }
        var kit = Kit(team);
        if (!kit.Ask()) return false;
        kit.Pay();
        Join(camp, team);
        return true;
    }

    static void Join(Camp camp, ProjectTeamData team)
    {
        if (camp.GetOneIdleActorData() is not { } person) return;
        team.actorDateStampList.Add(person.dateStamp);
        Dress(camp, person, KindOf(team.soldierId), team);
    }

    static void Dress(Camp camp, ActorData person, int kind, ProjectTeamData? team)
    {
        person.ID = kind;
        if (camp.OnShapshift(person) is not { } soldier) return;
        soldier.team = team;
        soldier.HP = person.GetDefHP(team);
    }

    /// <summary>One of them goes back to bed; without anybody there is no squad.</summary>
    public static bool Remove(ProjectTeamData team, Camp camp)
    {
        if (team.InWork)
        {
            Notices.ShowLine("队伍在执行任务中，无法调整人员");
            return false;
        }
        if (team.actorDateStampList.Count > 0)
        {
            var stamp = Stage.Current.Chance.Pick(team.actorDateStampList);
            team.actorDateStampList.Remove(stamp);
            if (camp.GetActorDataByDateStamp(stamp) is { } person) Dress(camp, person, Camp.Recruit, null);
        }
        if (team.actorDateStampList.Count == 0) Forget(team);
        return true;
    }

    public static void Disband(ProjectTeamData team, Camp camp)
    {
        while (team.actorDateStampList.Count > 0 && Remove(team, camp)) { }
    }

    /// <summary>The player has sent a squad out. Whoever only goes on with an old order isn't counted again.</summary>
    /// <param name="what">What they shall bring, or <see cref="CrewMission.Patrol"/>.</param>
    public static void ReportSending(int what)
    {
        Deeds.Tell(Deed.SentSquad, about: what);
    }

    static void Forget(ProjectTeamData team)
    {
        ProjectTeamManager.Instance.OnRomveTeam(team);
        Notices.ShowLine("战队解散");
    }
}
