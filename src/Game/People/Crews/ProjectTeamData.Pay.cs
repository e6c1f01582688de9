namespace Lamplight.Game.People;

// What a team is owed. Each member keeps its share in mind, the leader the bill.
public sealed partial class ProjectTeamData
{
    const int More = 50, Most = 200; // percent, for each payday without pay and altogether

    IEnumerable<ActorData> Members =>
        actorDateStampList.Select(stamp => AdminstorManager.Instance.GetActorDataByDateStamp(stamp)).OfType<ActorData>();

    public void OnGetReward(int reward)
    {
        foreach (var member in Members) member.salary += reward / actorDateStampList.Count;
    }

    /// <summary>Somebody is gone, but not what he worked for: another one asks for it.</summary>
    public void TakeOverPay(ActorData lost)
    {
        if (Members.FirstOrDefault() is { } mate) mate.salary += lost.salary;
    }

    public int GetTotalSalary() => Members.Sum(member => member.salary);

    /// <summary>It goes to work and is paid later.</summary>
    public void OnLeave() => curExpense = GetTotalSalary();

    public void OnPayInHome()
    {
        foreach (var member in Members) member.salary = 0;
    }

    public void OnPayOutSide() => curExpense = 0;

    /// <summary>Everything is settled, and no longer held against anybody.</summary>
    public void OnPay()
    {
        OnPayInHome();
        OnPayOutSide();
        (debitNum, asksForPay) = (0, false);
    }

    /// <summary>What waiting for the pay adds to the next price.</summary>
    public float GetBackPayRate() => BackPayRate(debitNum);

    static float BackPayRate(int paydays) => Math.Min(More * paydays, Most) * .01f;

    /// <summary>What it asks for work that is worth so much, if it is paid so many paydays from now.</summary>
    public int Ask(int coins, int paydays = 0) => (int)(coins * (1 + BackPayRate(debitNum + paydays)));
}
