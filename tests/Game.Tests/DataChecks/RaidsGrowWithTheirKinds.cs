namespace Lamplight.Game.Tests.DataChecks;

/// <summary>
/// A raid is filled mostly with the first three kinds of its band that count as weak that week. So the plain kinds
/// stand on top, the toughest of them first: a strong week brings tougher monsters, not a thousand weak ones.
/// </summary>
public sealed class RaidsGrowWithTheirKinds : IDataCheck
{
    // Strength of the first wave on the normal level of difficulty by week, and the crowd that is still fun to fight.
    static readonly (int Week, int Strength)[] Weeks = [(4, 18000), (8, 50000), (12, 70000), (20, 110000)];
    const int BiggestCrowd = 220;

    public IEnumerable<string> Problems(ContentFiles content)
    {
        var dead = content["monsterDefData"].Rows.Where(row => row.Id is >= 500 and < 550 && row["active"] == 1).ToList();
        foreach (var (week, strength) in Weeks)
        {
            var weak = dead.Where(row => row["activeDay"] <= week * 7 && row["baseHp"] * 60 < strength).Take(3).ToList();
            if (weak.Count == 0) continue;
            var crowd = (int)(0.8 * strength / weak.Average(row => row["baseHp"]));
            if (crowd > BiggestCrowd) yield return $"{weak[0].At}: a wave of week {week} brings about {crowd} monsters; put a tougher kind first";
        }
    }
}
