namespace Lamplight.Game.People;

// What the members earn and are owed.
public sealed partial class ProjectTeamData
{
    public int GetTotalSalary() => TeamPay.Total(actorDateStampList);
    public void OnPayInHome() => TeamPay.Clear(actorDateStampList);

    public void OnPayOutSide() => curExpense = 0;

    /// <summary>What waiting for the pay adds to it.</summary>
    public float GetBackPayRate() => Math.Min(50 * debitNum, 200) * 0.01f;
}
