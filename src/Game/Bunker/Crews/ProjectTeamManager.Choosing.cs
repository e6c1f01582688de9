namespace Lamplight.Game.Bunker;

// Who is free, and who of them goes. When nobody can, the player hears why.
public sealed partial class ProjectTeamManager
{
    const float TiredOut = 0.2f; // of full stamina

    /// <summary>The one that would be sent now.</summary>
    public ProjectTeamData? NextTeam(int needPhysicV = 0) => First(Crews.Where(team => !team.InWork && team.physicalV >= needPhysicV));

    /// <summary>Most stamina goes first; whoever waits for pay goes last, and asks for more.</summary>
    public static ProjectTeamData? First(IEnumerable<ProjectTeamData> idle) =>
        idle.OrderBy(team => team.debitNum).ThenBy(team => team.curExpense > 0).ThenByDescending(team => team.physicalV).FirstOrDefault();

    /// <summary>Sends the idle crew with the most stamina; none when all are busy or tired.</summary>
    public ProjectTeamData? GetOneProjectTeam(int misType, Building building, int needPhysicV)
    {
        var crew = First(GetIdleTeamDataListByType(building, needPhysicV));
        if (crew == null)
        {
            Notices.ShowLine("无空闲或符合体力值要求的队伍！");
            return null;
        }
        crew.ChengePhysical(-needPhysicV);
        SendTeamCrewAndWork(building, crew, misType);
        return crew;
    }

    /// <summary>Some idle crew, not sent yet.</summary>
    public ProjectTeamData? GetOneIdleProjectTeam()
    {
        if (GetIdleTeamDataListByType() is { Count: > 0 } idle) return Chance.Pick(idle);
        Notices.ShowLine(GetIdleAndTireTeamList().Count == 0 ? "无空闲队伍应答召唤！(可停止某些不紧急的生产)" : "只有非常疲惫的工程队，无法被召唤！");
        return null;
    }

    public List<ProjectTeamData> GetIdleTeamDataListByType(Building building, int needPhysicV) =>
        GetIdleTeamDataListByType().FindAll(team => team.physicalV >= needPhysicV);

    public List<ProjectTeamData> GetIdleTeamDataListByType() => [.. TrainRooms.SelectMany(GetIdleTeamList)];

    /// <summary>In no order, so that not always the same ones are sent.</summary>
    public List<ProjectTeamData> GetIdleTeamList(Building trainRoom)
    {
        var idle = trainRoom.teamList.FindAll(team => team.actorDateStampList.Count > 0 && !team.InWork);
        Chance.Shuffle(idle);
        return idle;
    }

    /// <summary>From each training room one crew that could come if it weren't so tired.</summary>
    public List<ProjectTeamData> GetIdleAndTireTeamList()
    {
        var tired = TrainRooms.Select(home => home.teamList.Find(team => !team.InWork && team.physicalV < TiredOut * team.GetDefPhysicalV()))
            .OfType<ProjectTeamData>().ToList();
        if (tired.Count > 0) Deeds.Tell(Deed.TiredCrews);
        Chance.Shuffle(tired);
        return tired;
    }

    /// <summary>Why nobody would come who has this much stamina, as the key of a text; none when somebody would.</summary>
    public string? ObstacleForCrew(int needPhysicV = 0)
    {
        var crews = Crews;
        if (crews.Count == 0) return AskJobWin.Applicants().Any() ? "crew_at_gate" : "crew_none";
        var idle = crews.FindAll(team => !team.InWork);
        return idle.Count == 0 ? "当前暂无空闲的工程队"
            : idle.Exists(team => team.physicalV >= needPhysicV) ? null
            : "无空闲或符合体力值要求的队伍！";
    }

    /// <summary>Crews that have people, busy or not.</summary>
    public List<ProjectTeamData> Crews => [.. TrainRooms.SelectMany(home => home.teamList).Where(team => team.actorDateStampList.Count > 0)];

    /// <summary>To the people at the gate, or to what all crews are doing just now. False while somebody could go.</summary>
    public bool LeadToCrew(int needPhysicV = 0)
    {
        if (ObstacleForCrew(needPhysicV) == null) return false;
        if (Crews.Count > 0) CrewsAtWorkPanel.InstanceOrNull?.WaitForCrew(needPhysicV);
        else if (AskJobWin.Applicants().FirstOrDefault() is { } applicant)
        {
            UICameraManager.Instance.HidePanels();
            CamContrallor.InstanceOrNull?.SliderToPos(applicant.Position, true);
            if (applicant.moodUnit.Exists()) Notices.PointAt(applicant.moodUnit.Object);
        }
        else return false;
        return true;
    }

    public int GetIdleTeamCount() => TrainRooms.Sum(home => home.teamList.Count(team => !team.InWork));

    /// <summary>An idle squad that is big enough for an errand, and no bigger than it has to be.</summary>
    public ProjectTeamData? GetOneCampTeam(ExploreDataB errand) => Camps.SelectMany(camp => camp.teamList)
        .Where(team => !team.InWork && team.actorDateStampList.Count >= errand.soldierNum).MinBy(team => team.actorDateStampList.Count);
}
