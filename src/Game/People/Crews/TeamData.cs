namespace Lamplight.Game.People;

/// <summary>People who work together without a home of their own.</summary>
public sealed class TeamData
{
    public string teamName = ActorAttrManager.GetTeamName(0);
    public List<int> actorDateStampList = [];
    public int leaderId;
    public ActionState state;
    public int belongDataStamp;
    public int debitNum; // pay days missed

    /// <summary>Percent; people who aren't paid take their time.</summary>
    public int GetEffectV() => Math.Max(20, 100 - 20 * debitNum);
    public void OnPay() => debitNum = 0;

    public int GetTotalSalary() => TeamPay.Total(actorDateStampList);
    public void OnGetReward(int reward) => TeamPay.Share(actorDateStampList, reward);
    public void PayAllSalary() => TeamPay.Clear(actorDateStampList);
}
