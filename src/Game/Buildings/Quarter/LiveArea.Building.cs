namespace Lamplight.Game.Buildings;

// A crew builds it, blow by blow, from 0 to 100 percent.
public sealed partial class LiveArea
{
    const float BlowsForOne = 10;
    const float AsksAgain = 30, CallsAfterLoading = 2, LongestPause = 60; // seconds

    ProjectTeamData? team;
    Routine? building;
    int blows; // since the last percent
    float lastBlow;

    bool IsBeingBuilt => data.buildingRate is > 0 and < 100;
    /// <summary>It has people, and a moment ago they were on their way or at work.</summary>
    bool HasCrew => team is { state: ActionState.doBuilding, actorDateStampList.Count: > 0 } && Now - lastBlow < LongestPause;

    public static Price Cost
    {
        get
        {
            var row = Game.buildingDefData[Ids.liveAreaID];
            return Price.Coins(row.baseMatA).And(row.matB, row.baseMatB);
        }
    }

    /// <summary>It has been paid: the crew sets out, and the first stake is in the ground.</summary>
    public void BeginBuilding(ProjectTeamData crew)
    {
        data.buildingRate++;
        DoBuilding(crew);
    }

    void DoBuilding(ProjectTeamData crew)
    {
        (team, lastBlow) = (crew, Now);
        ProjectTeamManager.Instance.SendcrewTeamToLiveArea(crew);
        FlashMood();
        building?.Stop();
        building = Run(GoOnBuilding());
    }

    /// <summary>Crews are called away, frightened off or dismissed; then the next one comes.</summary>
    IEnumerable<Wait> GoOnBuilding()
    {
        yield return Seconds(CallsAfterLoading);
        while (IsBeingBuilt)
        {
            if (!HasCrew) LetGo();
            if (team == null && ProjectTeamManager.Instance.GetIdleTeamDataListByType() is { Count: > 0 } idle)
            {
                DoBuilding(Chance.Pick(idle));
                yield break;
            }
            yield return Seconds(AsksAgain);
        }
    }

    void LetGo()
    {
        if (team is { state: ActionState.doBuilding }) ProjectTeamManager.Instance.GoBackHouse(team);
        team = null;
    }

    /// <summary>One blow of the crew that builds it.</summary>
    public void OnBuilding(ProjectTeamData? crew)
    {
        if (IsBuilt) return;
        lastBlow = Now;
        if (++blows < BlowsForOne) return;
        blows = 0;
        data.buildingRate++;
        street.Show(data);
        if (!IsBuilt) return;
        FlashMood();
        InfoTipManager.Tell(Text("幸存者居住区建造完成！"));
        FlashNewMisList();
        if (crew != null) ProjectTeamManager.Instance.GoBackHouse(crew);
    }
}
