/*
 * Pays out what a line of talk carries. A mission's reward is booked here as coins or warehouse
 * goods; a story's goes to settleOnTheWay if one is set, otherwise to GameInfo. Either way the
 * notices follow the booking and repeat the id and number of the line.
 */
namespace Lamplight.Game.Events;

// What people give the player for listening, answering or helping.
public sealed partial class DialogPanel
{
    const int FirstGood = 100, LastShown = 1999, FirstFragment = -1000, LastFragment = -2000;

    /// <summary>A mission pays in coins or in materials.</summary>
    void SetRewardByMisNPC(ChatData chat, bool receive)
    {
        var game = GameInfo.Instance;
        // The mission ends whatever the answer is, so this comes before the check of receive;
        // curActor must be set.
        game.curPlotsMisActor.Remove(curActor!);
        curActor!.OnResPonseEvent(receive);
        if (!receive) return;
        if (chat.rewardId == 0) game.AddOrSubCoin(chat.rewardNum);
        else if (chat.rewardId is > 0 and < FirstGood) game.AddObjToWareHouse(chat.rewardId, chat.rewardNum, force: true);
        Stage.Messages.Send(Notices.getItem, chat.rewardId, chat.rewardNum, "");
        Stage.Messages.Send(Notices.showGetObjTip, chat.rewardId, chat.rewardNum);
    }

    void SetRewardByPlotNpc(ChatData chat)
    {
        var (id, num) = (chat.rewardId, chat.rewardNum);
        if (settleOnTheWay != null) settleOnTheWay(id, num);
        else if (id >= LastFragment) GameInfo.Instance.GetObjByExploreOrEvent(id, num);
        // Fragments have ids below -1000: -1005 is announced as 1005 with the fragment text, while
        // the tip gets -1005 itself.
        Stage.Messages.Send(Notices.getItem, Math.Abs(id), num, id < FirstFragment ? "获得货物碎片" : "");
        if (id <= LastShown) Stage.Messages.Send(Notices.showGetObjTip, id, num);
    }
}
