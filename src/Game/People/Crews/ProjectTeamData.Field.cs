namespace Lamplight.Game.People;

// Soldiers in the field: what they gather, what they use up, and when they come home.
public sealed partial class ProjectTeamData
{
    const float PartOfDay = 0.3f; // between two deliveries

    // For each thing that can be gathered: what each member brings in a day, what that takes and how much of it.
    static readonly Dictionary<int, (int Output, int Supply, float Used)> FieldWork = new()
    {
        [-1] = (0, 1000, 3), [21] = (8, 1001, 1), [22] = (6, 1083, 1.5f), [23] = (7, 1066, 1), [94] = (2, 1067, 0.5f),
    };

    /// <summary>What the team gathers in a day; -1 asks about its present task.</summary>
    public float GetOutputForExplore(int outputId)
    {
        if (outputId == -1) outputId = this.outputId;
        if (outputId < 1 || !FieldWork.TryGetValue(outputId, out var work)) return 0;
        return Pace * GetGatherRate() * actorDateStampList.Count * work.Output / 100;
    }

    /// <summary>A camp that has them home sooner loses nothing by it: they do the same in less time.</summary>
    float Pace => belongBuilding is Camp camp ? 1 / (1 - camp.data.GetSubMisTimeRate(false)) : 1;

    /// <summary>What they take along for it.</summary>
    public static int SupplyFor(int outputId) => FieldWork.GetValueOrDefault(outputId).Supply;

    /// <summary>The goods that a day in the field takes.</summary>
    public int GetUsedNum(int outputId)
    {
        var work = FieldWork.GetValueOrDefault(outputId == -1 ? this.outputId : outputId);
        return Math.Max((int)(work.Used * actorDateStampList.Count), 1);
    }

    /// <summary>They learn, gather and grow tired, until their time is up. Answers how many of the seconds they were out.</summary>
    public int SpendInField(int seconds)
    {
        seconds = Math.Min(seconds, workTime);
        workTime -= seconds;
        ChengePhysical(-WornBy(seconds));
        exp = Math.Min(exp + seconds * GetAddedExpVByArmyMis(misType), GetDefExp());
        GetOutput(seconds);
        return seconds;
    }

    /// <summary>So many seconds of gathering. By day, now and then, what was found comes home and supplies go out.</summary>
    public void GetOutput(int deltalTime)
    {
        var (game, clock) = (GameInfo.Instance, TimeSystem.Instance);
        outputNum += GetOutputForExplore(-1) * deltalTime / clock.oneDayTime;
        exploreTime += deltalTime;
        if (clock.IsNight() || exploreTime <= PartOfDay * clock.oneDayTime) return;

        var found = (int)outputNum;
        Deliver(found);
        exploreTime = clock.Stage.Chance.Range(0, 99);
        var supply = SupplyFor(outputId);
        var need = (int)(PartOfDay * GetUsedNum(-1));
        if (game.GetObjStoredNum(supply) < need)
        {
            InfoTipManager.Tell(Text(teamName) + Text("补给不足") + Text("，") + Text("缺失") + GUItool.NameOf(supply), infoTipType.warning);
            ProjectTeamManager.InstanceOrNull?.ExploreArmyBack(this);
        }
        else if (physicalV <= 0)
        {
            // Whoever gathers tells at home what it was. Of a patrol nobody would hear that the streets are empty.
            if (outputId < 1) InfoTipManager.Tell(Text(teamName) + Text("过于疲惫，结束探险"), infoTipType.warning);
            ProjectTeamManager.InstanceOrNull?.ExploreArmyBack(this);
        }
        else
        {
            game.SubObjFormWareHouse(supply, need);
            if (misType != CrewMission.Patrol && found > 0) ProjectTeamManager.InstanceOrNull?.ShowExploreArmyCarryObj(this, found);
        }
    }

    /// <summary>They are seen throwing it down before the turret. What it was in all is told when they are home.</summary>
    void Deliver(int found)
    {
        if (outputId < 1 || found < 1) return;
        GameInfo.Instance.AddObjToWareHouse(outputId, found, true);
        (outputNum, sentHomeNum) = (outputNum - found, sentHomeNum + found);
    }
}
