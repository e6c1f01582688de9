namespace Lamplight.Game.Flow;

/// <summary>One of three parcels of pure water that stand along the score of the weeks' tasks.</summary>
public sealed class MisReward : Script
{
    public int step = 1; // which of them
    public Button getRewardBut = null!;
    public Label rewardNumLabel = null!;
    public Widget water = null!, opened = null!;

    int RewardNum => 5 * step + 5;
    bool IsOpened => Missions.Instance.HasOpened(step);

    protected override void Awake()
    {
        rewardNumLabel.text = RewardNum.ToString();
        getRewardBut.Enabled = () => !IsOpened && Missions.Instance.MissingFor(step) == 0;
        getRewardBut.Why = () => IsOpened ? Text("已领取") : string.Format(Text("score_more"), Missions.Instance.MissingFor(step));
        getRewardBut.Click = OnGetReward;
    }

    protected override void LateUpdate() => (water.Active, opened.Active) = (!IsOpened, IsOpened);

    void OnGetReward()
    {
        Missions.Instance.NoteOpened(step);
        MisUnit.Pay(Ids.diamondID, RewardNum, getRewardBut);
    }
}
