namespace Lamplight.Game.Flow;

// How far the missions about something come, and what happens when one is finished.
public sealed partial class Missions
{
    public void Count(misType type, int addedNum, int conditionId)
    {
        CountForMainMissions(type, addedNum, conditionId);
        foreach (var mission in weekMissionList)
        {
            if (!mission.IsAbout(type, conditionId)) continue;
            var isNews = mission.curNum < mission.defNum;
            if (!isNews && mission.accumulated < 1) continue; // what has been reached was reached
            mission.Count(addedNum);
            if (mission.curNum >= mission.defNum) OnMissionIsFinished(mission, isNews);
            if (SettlementManager.InstanceOrNull is { } week) week.needSave = true;
        }
        if (HomeFieldManager.InstanceOrNull?.liveArea is { } quarter) quarter.UpdateMisList(type, addedNum, conditionId);
    }

    void CountForMainMissions(misType type, int addedNum, int conditionId)
    {
        var hasCounted = false;
        foreach (var mission in RunningMainMissions())
        {
            if (mission.hasGeted || !mission.IsAbout(type, conditionId)) continue;
            hasCounted = true;
            var isNews = mission.curNum < mission.defNum;
            if (!Advance(mission, addedNum)) continue;
            OnMissionIsFinished(mission, isNews);
            // One harvest finishes one such mission, not the next one too.
            if (mission.type == misType.plantNum) break;
        }
        if (hasCounted) SaveOnceMisData();
    }

    /// <summary>Those of the chain, and the lesson that stands in its place.</summary>
    IEnumerable<MissionData> RunningMainMissions()
    {
        foreach (var mission in mainActiveMisList) yield return mission;
        if (curMainMisData is { IsGuide: true } lesson) yield return lesson;
    }

    /// <summary>Whether that finishes it. What has once been reached stays reached.</summary>
    static bool Advance(MissionData mission, int addedNum)
    {
        if (mission.accumulated > 0) mission.curNum += addedNum;
        else if (mission.curNum < addedNum)
        {
            mission.curNum = addedNum;
            mission.Flash();
        }
        return mission.curNum >= mission.defNum;
    }

    static void OnMissionIsFinished(MissionData mission, bool isNews)
    {
        if (isNews) MyTool.SetAudio("missionDone");
        ShowFinished(mission);
    }

    /// <summary>On the notice that shows it; the reward of the others waits on the tab of the information centre.</summary>
    internal static void ShowFinished(MissionData mission)
    {
        mission.curNum = mission.defNum;
        if (!mission.hasGeted && !Instance.RunningMainMissions().Contains(mission)) InfoPanel.InstanceOrNull?.OnSignNewInfo(InfoPanel.Tasks);
        if (InfoTipManager.InstanceOrNull?.FindMission(mission)?.data?.mis is { } shown) shown.curNum = shown.defNum;
    }
}
