namespace Lamplight.Game.People;

/// <summary>The wages of people who are known by their date stamps. Whoever isn't there any more is passed over.</summary>
static class TeamPay
{
    public static int Total(List<int> stamps) => Members(stamps).Sum(member => member.salary);

    public static void Clear(List<int> stamps)
    {
        foreach (var member in Members(stamps)) member.salary = 0;
    }

    static IEnumerable<ActorData> Members(List<int> stamps) =>
        stamps.Select(stamp => AdminstorManager.Instance.GetActorDataByDateStamp(stamp)).OfType<ActorData>();
}
