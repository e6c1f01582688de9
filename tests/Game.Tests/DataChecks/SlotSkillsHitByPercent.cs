namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Whirlwind and thunder take a share of the full health; applicants must not find skills that do nothing.</summary>
public sealed class SlotSkillsHitByPercent : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content)
    {
        foreach (var row in content["skillDefData"].Rows)
        {
            if (row.Id is 103 or 104 && row["baseAttack"] is < 1 or > 100) yield return $"{row.At}: baseAttack is a percentage";
            if (row.Id is >= 3800 and < 3950) yield return $"{row.At}: people who ask for work would draw this skill, and it does nothing";
        }
    }
}
