/*
 * Keeps the pay in each member's salary: rewards add to it, OnPayInHome clears it, and OnLeave
 * copies the sum into curExpense, which OnPayOutSide clears.
 */
using Lamplight.Game.State;

namespace Lamplight.Game.Explore;

// What the members earn and are owed.
public sealed partial class ProjectTeamData
{
    IEnumerable<ActorData> Members =>
        actorDateStampList.Select(stamp => AdminstorManager.Instance.GetActorDataByDateStamp(stamp)).OfType<ActorData>();

    public void OnGetReward(int reward)
    {
        if (actorDateStampList.Count == 0) return;
        // Whole numbers only: 100 among three gives 33 each, and the last 1 is credited to nobody.
        var share = reward / actorDateStampList.Count;
        foreach (var member in Members) member.salary += share;
    }

    public int GetTotalSalary() => Members.Sum(member => member.salary);

    public void OnPayInHome()
    {
        foreach (var member in Members) member.salary = 0;
    }

    public void OnPayOutSide() => curExpense = 0;

    public void OnLeave() => curExpense = GetTotalSalary();

    /// <summary>What waiting for the pay adds to it.</summary>
    public float GetBackPayRate() => Math.Min(50 * debitNum, 200) * 0.01f;
}
