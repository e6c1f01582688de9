namespace Lamplight.Game.Bunker;

/// <summary>An order for a new room: what it costs, what stands in its way, and the crew that begins it.</summary>
public sealed class NewRoomOrder(int id)
{
    static GameInfo Game => GameInfo.Instance;
    static ProjectTeamManager Crews => ProjectTeamManager.Instance;

    BuildingData Row => Game.buildingDefData[id];

    public Price Price => Price.Of(Row.buildingMat, Row.buildingMatNum).And(Ids.electricID, Row.GetUpgradePower());

    public int Standing => HomeFieldManager.Instance.GetBuildingNumById(id);
    public int Allowed => Row.GetCurMaxBuildingNum() + Found;
    public int MostEver => Row.GetMaxBuildingNum() + Found;

    /// <summary>What stood here before the bunker comes on top of those that somebody has learnt to run.</summary>
    int Found => Cave.IsOpened(Ids.firstKey + id) ? 1 : 0;

    /// <summary>A research opens each kind of room; without one the kind stays closed. Of the smelter it only teaches the plans.</summary>
    public bool IsKnown => HasPlans && Allowed > 0;

    bool HasPlans => Plans is { } research && ResearchCenter.Knows(research.ID);

    ScienceData? Plans => Game.FindScience((int)scienceType.buildingActive, id);

    /// <summary>What must be learnt first: this kind of room, or how to run one more of them.</summary>
    public ScienceData? MissingResearch =>
        !HasPlans ? Plans
        : Standing >= Allowed && MostEver > Standing ? Game.FindScience((int)scienceType.buildingNum, id)
        : null;

    /// <summary>The first thing that is in the way, as the key of its text; none when the room can be built.</summary>
    public string? Obstacle()
    {
        if (Standing >= Allowed)
            return MostEver > Standing ? "解锁科技，以解锁更多建造数量！" : "此类建筑已达最大数量！";
        return Crews.ObstacleForCrew() ?? (Price.Lacking is { } part ? Price.WarningFor(part.Id) : null);
    }

    /// <summary>Opens what is known about the first thing that is in the way.</summary>
    public bool LeadOn()
    {
        if (MissingResearch is { } research && SciencePanel.InstanceOrNull is { } tree)
        {
            BuildingChoiceWin.InstanceOrNull?.OnExit();
            tree.ShowResearch(research);
            return true;
        }
        return Price.LeadToLacking() || Crews.LeadToCrew();
    }

    /// <summary>Calls out for a crew; why nobody answers, or none when somebody does.</summary>
    static string? CrewObstacle() =>
        Crews.GetIdleTeamDataListByType().Count > 0 ? null
        : Crews.GetIdleAndTireTeamList().Count == 0 ? "无空闲队伍应答召唤！"
        : "只有非常疲惫的工程队，无法被召唤！";

    /// <summary>Paid only when a crew has begun.</summary>
    public bool Place(Cave cave)
    {
        if ((Obstacle() ?? CrewObstacle()) is { } obstacle)
        {
            Notices.ShowLine(obstacle);
            return false;
        }
        var price = Price;
        if (!BuildingChoiceWin.Instance.OnChoiceCave(cave, id)) return false;
        price.Pay();
        return true;
    }
}
