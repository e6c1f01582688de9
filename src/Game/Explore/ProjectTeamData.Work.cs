using Lamplight.Game.Common;
using Lamplight.Game.People;

namespace Lamplight.Game.Explore;

// At work, at rest, and what that does to a team's stamina.
public sealed partial class ProjectTeamData
{
    public bool InWork => workTime > 0 || workBuildingDataStamp > 0 || misType >= 0
        || state is not (ActionState.idle or ActionState.goBackAndRest or ActionState.rest);

    public void OnIdle()
    {
        workBuilding = null;
        state = ActionState.goBackAndRest;
        (workTime, exploreTime, inMove) = (0, 0, false);
        (workBuildingDataStamp, misType, outputId, outputNum, fightPosIndex) = (-1, -1, -1, 0, -1);
    }

    /// <summary>The members who are in the team's home.</summary>
    public List<ActorBase> GetTeamActor()
    {
        if (belongBuilding == null) return [];
        var members = belongBuilding.actorList.Where(actor => actorDateStampList.Contains(actor.data.dateStamp)).ToList();
        foreach (var member in members) member.team = this;
        return members;
    }

    public int GetDefPhysicalV() => maxPhysicalV = 2000 + 200 * level;

    /// <summary>Work tires a team and teaches it something.</summary>
    public void ChengePhysical(float chengedTireV)
    {
        physicalV = Math.Clamp(physicalV + chengedTireV, 0, GetDefPhysicalV());
        if (chengedTireV < 0) exp += MathF.Abs(chengedTireV * 0.05f);
    }

    /// <summary>Takes over what the table says about its kind of soldier.</summary>
    [NotBuilt] public void InitBySoliderData() { }
    [NotBuilt] public void GetOutput(int deltalTime) { }

    /// <summary>What its members are owed together.</summary>
    [NotBuilt] public int GetTotalSalary() => 0;

    /// <summary>The wages of all members are paid.</summary>
    [NotBuilt] public void OnPayInHome() { }
}
