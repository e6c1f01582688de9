/*
 * Pays a finished mission once and starts what comes after it. OnGetMisReward marks the mission,
 * notes it for the chain or for the score of the weeks, pays, redraws the row and lets GoOnFrom
 * lead on to lesson and scene. Pay knows nothing of missions, so the parcels and the rows of the
 * living area use it too.
 */
namespace Lamplight.Game.Flow;

// What a finished mission pays, and what follows it.
public sealed partial class MisUnit
{
    static GameInfo Game => GameInfo.Instance;

    public void OnGetMisReward()
    {
        if (mis is not { hasGeted: false } mission || !mission.IsFinished()) return;
        // Marked before paying, so a second click is stopped by the test above.
        mission.hasGeted = true;
        // Guide missions, 800 to 899 with isActiveOnce 1, take neither branch: they don't become
        // curMisId and bring no point.
        if (mission.IsMain) Game.UserData.curMisId = mission.ID;
        else if (mission.isActiveOnce != 1) Missions.Instance.CountKeptTask();
        Pay(mission.rewardA, mission.rewardANum, getBut);
        FlashData(mission);
        Object.GetAbove<InfoTipUnit>()?.DoDestroy();
        if (!isNextWeekMis && mission.isActiveOnce == 1) GoOnFrom(mission);
    }

    /// <param name="from">The widget out of which it comes.</param>
    internal static void Pay(int id, int num, Widget from)
    {
        // Negative numbers don't enter the store; -1005 ends in the default case as pieces of
        // 1005.
        if (id >= 0) Game.AddObjToWareHouse(id, num, force: true);
        switch (id)
        {
            case Ids.coinID:
                Tell("获得氧气罐", num);
                MainUIPanel.InstanceOrNull?.GetCoinAction(num, from);
                Play("coin");
                break;
            case Ids.diamondID:
                Tell("获得纯净水", num);
                MainUIPanel.InstanceOrNull?.GetDiamondAction(num, from);
                Play("diamond");
                break;
            case Ids.honorID:
                Notices.ShowTip(Text("获得") + GUItool.Amount(id, num));
                Play("diamond");
                break;
            case > 0:
                MainUIPanel.InstanceOrNull?.AddMatToWarehouse(id, num, from);
                Play("throwClip");
                break;
            default:
                // A number below 0 stands for pieces of a blueprint.
                if (id < -1000) Game.researchCenter?.AddItemClip(-id, num);
                // For -1 no notice is sent, only the sound plays.
                if (id != -1 && num > 0) Stage.Current.Messages.Send(Notices.showGetObjTip, id, num);
                Play("getClips");
                break;
        }
    }

    static void GoOnFrom(MissionData mission)
    {
        // Comes before the test for the tutorial, so it happens without one too. A flowStep that
        // names no step starts no lesson.
        Missions.Instance.OnGetRewardByMainMis(mission);
        if (GameBeginFlow.InstanceOrNull is not { } tutorial) return;
        if (Enum.TryParse<flowStep>(mission.flowStep, ignoreCase: true, out var step)) tutorial.ActiveGuildByFinishMis(step);
        if (mission.misEvent.Length > 0) tutorial.ActiveMisEvent(mission.misEvent);
    }

    static void Tell(string key, int num) => Notices.ShowTip($"{Text(key)}x{num}");

    static void Play(string sound) => Stage.Current.Widgets.PlaySound(sound);
}
