namespace Lamplight.Game.Buildings;

// Better goods foul the air. Crews collect the gas: when the player calls them, or by themselves above a threshold.
public partial class Building
{
    const float GasOfOnePercent = 18, MostGasInCleaning = 899, GasOfOneStroke = 10;
    const float CallInterval = 180;
    const int GasOfOneCan = 100;
    const float NotCleaning = int.MaxValue;

    public float overGetgasRefTime = NotCleaning; // when the running cleaning began
    public int cleanWasteTime = 30; // seconds
    int gasCollected; // by the running cleaning

    GasCloud? gas;

    /// <summary>From so many percent on a crew comes by itself, where the player wants it so.</summary>
    public const int TooMuchGas = 60;

    public float GasRate => data.wastesGasV / GasOfOnePercent;
    public int GasPercent => (int)GasRate;

    bool IsCleaning => overGetgasRefTime <= Now;
    public bool IsBeingCleaned => IsCleaning && !WasteIsClean();
    public bool CanCallGasCrew => Now - refCallGasGatherRefTime > CallInterval;

    /// <summary>The player calls a crew.</summary>
    public void CallGasGatherByAdmin()
    {
        if (!CanCallGasCrew) return;
        if (CallGasCrew()) Notices.ShowLine(Text("呼叫采气队消息发送成功"));
        else refCallGasGatherRefTime = -CallInterval - 1; // the player may try again at once
    }

    /// <summary>Calls a crew as soon as there is more gas than the player allows.</summary>
    public void CallGasGatherByAuto(int gasRate)
    {
        if (GasRate <= data.maxGasRateForAutoGather || !CanCallGasCrew) return;
        Log($"自动召唤采气队  {gasRate}  {data.maxGasRateForAutoGather}");
        if (CallGasCrew()) Tell(Text("呼叫采气队消息发送成功"));
    }

    /// <summary>False when no crew is free; the player has heard why.</summary>
    bool CallGasCrew()
    {
        refCallGasGatherRefTime = Now;
        return HomeFieldManager.InstanceOrNull?.ShowGoGetgas(this) != null;
    }

    public void SetAutoGather(bool isOn)
    {
        Log($"设置自动处理废气  {isOn}");
        (data.maxGasRateForAutoGather, needSave) = (isOn ? TooMuchGas : 0, true);
    }

    /// <summary>One stroke of one member of the crew. The first begins the cleaning.</summary>
    public void OnCleanWaste(ProjectTeamData? team)
    {
        if (team?.workBuildingDataStamp != data.dateStamp) return; // a last stroke after the work is done
        if (!IsCleaning) BeginCleaning();
        if (WasteIsClean())
        {
            overGetgasRefTime = NotCleaning;
            FinishCleanWaste(team);
            return;
        }
        data.wastesGasV = Math.Clamp(data.wastesGasV, GasOfOneStroke, MostGasInCleaning) - GasOfOneStroke;
    }

    void BeginCleaning()
    {
        (overGetgasRefTime, gasCollected) = (Now, (int)data.wastesGasV);
        DestroyBuildingMood();
        buildingMood = MakeBar();
        buildingMood?.ShowActionMood(Mood.wasteGas, cleanWasteTime);
    }

    public bool WasteIsClean() => Now - overGetgasRefTime > cleanWasteTime;

    /// <summary>The air is clean and the crew goes home; whoever has gone already changes nothing.</summary>
    public void FinishCleanWaste(ProjectTeamData team)
    {
        if (team.workBuildingDataStamp < 1) return;
        DestroyBuildingMood();
        ShowActionIsOverTip(Text("废气污染已经清理完毕"));
        ProjectTeamManager.InstanceOrNull?.GoBackHouse(team);
        BurnAgain();
        (data.wastesGasV, refCallGasGatherRefTime, needSave) = (0, -CallInterval - 1, true);
        overGetgasRefTime = NotCleaning;
    }

    /// <summary>Whoever has learnt it fills cans with what was collected.</summary>
    void BurnAgain()
    {
        var cans = gasCollected / GasOfOneCan;
        gasCollected = 0;
        if (cans < 1 || !ResearchCenter.Knows(scienceType.wasteGasUsed)) return;
        Game.AddObjToWareHouse(Ids.powerEngerIdA, cans, true);
        Stage.Messages.Send(Notices.getItem, Ids.powerEngerIdA, cans, "");
    }

    /// <summary>Tells that a crew has finished something here, not too often.</summary>
    public void ShowActionIsOverTip(string text)
    {
        if (IsTimeFor(ref showBuildingRefTime, 30)) Tell(text);
    }

    /// <summary>One blow of the harvest.</summary>
    public virtual void OnHavereest(ProjectTeamData team) { }
}
