/*
 * Leads one mission from acceptance through work or delivery to its reward, with the progress kept
 * in misData. FlashData chooses the visible buttons from hasChoiced, hasGeted and IsFinished, so
 * each click handler changes the mission first and redraws afterwards. The window, if there is
 * one, is refreshed after delivery and after payment. The punishment is only shown here, not
 * charged.
 */
namespace Lamplight.Game.Flow;

/// <summary>A mission of the living area as a row: accepted, done or handed in, and paid. Broken promises cost something.</summary>
public sealed class MisUnit_LiveArea : Script
{
    public LiveAreaMisWin? pWin;
    public MissionData misData = new();
    public Label misContent = null!, misTip = null!, rewardNum = null!, punishmentNum = null!, misRate = null!, doingTip = null!, hasGeted = null!;
    public Sprite rewardIcon = null!, punishmentIcon = null!;
    public Widget punishment = null!;
    public Button submitBut = null!, acceptBut = null!, getBut = null!;

    /// <summary>
    /// Reckoned anew at each use, so the submit button follows misData when FlashData puts another
    /// mission into the row.
    /// </summary>
    Price Wanted => Price.Of(misData.conditionId, misData.defNum);
    bool IsHandedIn => misData.type == misType.supllyGoods;

    /// <summary>What lies ready to be handed in, or what has been done so far.</summary>
    public int Have => IsHandedIn && !misData.IsFinished() ? Price.StockOf(misData.conditionId) : misData.curNum;

    protected override void Awake()
    {
        acceptBut.Click = OnChengeChoice;
        submitBut.Enabled = () => Wanted.CanPay();
        submitBut.Why = () => Wanted.WhyInShort();
        submitBut.Lead = () => Wanted.LeadToLacking();
        submitBut.Click = OnSubmitMis;
        getBut.Click = OnGetMisReward;
    }

    public void FlashData(MissionData mission, LiveAreaMisWin? window)
    {
        (misData, pWin) = (mission, window);
        (misContent.text, misTip.text) = (Text(mission.misContent), Text(mission.misInfo));
        (rewardIcon.sprite, rewardNum.text) = (mission.rewardA.ToString(), Short(mission.rewardANum));
        (punishmentIcon.sprite, punishmentNum.text) = (mission.punishmentId.ToString(), $"-{mission.punishmentNum}");
        // With 7 of 10 goods in store this reads 7/10; after delivery it takes curNum, so 10/10,
        // whatever is left in store.
        misRate.text = mission.Rate(Have);

        var isFinished = mission.IsFinished();
        acceptBut.Active = !mission.hasChoiced;
        submitBut.Active = mission.hasChoiced && !isFinished && IsHandedIn;
        doingTip.Active = mission.hasChoiced && !isFinished && !IsHandedIn;
        hasGeted.Active = mission.hasGeted;
        getBut.Active = !mission.hasGeted && isFinished;
        // Visible before acceptance too, and gone as soon as the goal is reached.
        punishment.Active = mission.punishmentNum > 0 && !mission.hasGeted && !isFinished;
    }

    void OnChengeChoice()
    {
        misData.Accept();
        // Accept counts a level that was reached earlier, so the reward button can appear at once.
        FlashData(misData, pWin);
    }

    void OnSubmitMis()
    {
        // After a no nothing is paid and the mission stays as it is.
        if (!Wanted.Ask()) return;
        Wanted.Pay();
        // Makes IsFinished true, so the redraw swaps the submit button for the reward button and
        // Have stops reading the stock.
        misData.curNum = misData.defNum;
        FlashData(misData, pWin);
        pWin?.FlashData();
        Notices.ShowLine(Text("提交成功"));
    }

    void OnGetMisReward()
    {
        if (misData.hasGeted) return;
        misData.hasGeted = true;
        MisUnit.Pay(misData.rewardA, misData.rewardANum, getBut);
        FlashData(misData, pWin);
        pWin?.FlashData();
    }
}
