/*
 * Hangs marks over the leader of a crew. ShowLeadMood picks one for the new state, and while it
 * exists FlashTeam adds or removes the stamina bar and calls OnShowUpgrade once the crew has
 * enough experience.
 */
using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// The leader of a crew shows what the crew does, how tired it is, and that it could learn something.
public partial class Client
{
    const float MarkLasts = 5;

    public MoodUnit_Admin? phyciaclMood;

    /// <summary>
    /// Starts five seconds in the past, so that the first notice passes even when Now is 0.
    /// </summary>
    float canUpgradeReftime = -MarkLasts;

    void ShowLeadMood(ActionState state)
    {
        var mark = state switch
        {
            goToBuilding or goUpgrade or goPlant or goProtestForWage => Mood.leader,
            goBackAndRest => Mood.happy,
            doPlant => curBuilding is { ID: Ids.greenHouseID } ? Mood.plant : Mood.work,
            doGetGas => Mood.wasteGas,
            doBuilding or doUpgrade => Mood.repair,
            doHaverest => Mood.haverest,
            _ => Mood.none,
        };
        // A state without a mark leaves the previous one hanging until its time is over.
        if (mark == Mood.none || MainUIPanel.InstanceOrNull is not { } hud) return;
        leaderMood?.DoDestry();
        leaderMood = hud.CreateMood(this, mark);
        leaderMood.Object.Destroy(after: MarkLasts);
    }

    /// <summary>Each second, as long as the mark is there.</summary>
    void FlashTeam()
    {
        if (!leaderMood.Exists() || team == null) return;
        if (team.exp >= team.GetDefExp()) OnShowUpgrade();
        var isTired = team.physicalV < team.GetDefPhysicalV();
        if (isTired && !phyciaclMood.Exists()) phyciaclMood = MainUIPanel.InstanceOrNull?.CreateMood(this);
        else if (!isTired && phyciaclMood.Exists()) phyciaclMood.DoDestry();
    }

    public void OnShowUpgrade()
    {
        // FlashTeam calls again as long as the experience suffices; this lets one call through in
        // five seconds.
        if (Now - canUpgradeReftime < MarkLasts) return;
        canUpgradeReftime = Now;
        if (BubbleLayer.Here.IsNewsThat(Mood.upgrade)) ShowMood(new EventData { type = infoType.upgrade });
        // Bubble and message are filtered separately, so either can appear without the other.
        if (!InfoTipManager.IsNewsThat(Text("可以升级了！"))) return;
        Tell(Text(team!.teamName) + Text("可以升级了！"));
        MyTool.SetAudio(Audio.haoshi, Object);
    }
}
