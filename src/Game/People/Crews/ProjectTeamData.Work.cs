namespace Lamplight.Game.People;

// At work, at rest, and what that does to a team's stamina.
public sealed partial class ProjectTeamData : ITires
{
    public bool InWork => workTime > 0 || workBuildingDataStamp > 0 || misType >= 0
        || state is not (ActionState.idle or ActionState.goBackAndRest or ActionState.rest);

    public void OnIdle()
    {
        workBuilding = null;
        state = ActionState.goBackAndRest;
        (workTime, exploreTime, sentHomeNum, inMove) = (0, 0, 0, false);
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

    public ActorBase? GetLeader() => GetTeamActor().FirstOrDefault();

    /// <summary>A photograph of the leader, while there is one.</summary>
    public string Face => GetLeader() is { } leader ? "actor/" + ActorData.KindOf(leader.data.ID) : "crew";

    /// <summary>The crew's members, wherever they are.</summary>
    public List<Client> GetTeamClint()
    {
        var members = actorDateStampList.Select(AdminstorManager.Instance.GetCrewActorByDateStamp).OfType<Client>().ToList();
        foreach (var member in members) member.team = this;
        return members;
    }

    public int GetDefPhysicalV() => 2000 + 200 * level;

    float ITires.Stamina => physicalV;
    int ITires.MostStamina => GetDefPhysicalV();
    void ITires.Rest(int gain) => ChengePhysical(gain);

    /// <summary>Work tires a team and teaches it something. Soldiers learn by what they do, not by how tired they are.</summary>
    public void ChengePhysical(float chengedTireV)
    {
        physicalV = Math.Clamp(physicalV + chengedTireV, 0, GetDefPhysicalV());
        if (chengedTireV < 0 && soldierId < 1) exp += MathF.Abs(chengedTireV * 0.05f);
    }

    /// <summary>What so many seconds of work cost: a new team lasts for six days.</summary>
    public static float WornBy(int seconds) => 2000 * seconds / (6 * TimeSystem.Instance.oneDayTime);

    /// <summary>Enough for another day outside.</summary>
    public bool CanMarch => physicalV >= WornBy((int)TimeSystem.Instance.oneDayTime);

    public Colour GetTireLableColor() => Tones.Stamina(physicalV / (float)Math.Max(1, GetDefPhysicalV()));

    /// <summary>Stamina that a crew's job of so many seconds costs.</summary>
    public static int GetCrewTireByWorkTime(int interval)
    {
        var minutes = (interval + 1) / 60;
        return Math.Clamp(50 * ((minutes + 5) / 5), 100, 2000);
    }

    public float GetProduceEff() => 1 + 0.1f * produceLV;

    /// <summary>Percent. Whoever waits for its pay grumbles, but works as well as ever.</summary>
    public int GetEffectV() => 100 + 10 * produceLV;
}
