/*
 * Runs three passes: speed and baseHp for five tables of people and monsters, then rest, attack
 * and gathered material for heroes, then the fixed 100 hit points for staff and visitors. One row
 * can be reported in more than one pass.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Values that would freeze a person, or make a hero rest for ever.</summary>
public sealed class PeopleCanWalkAndLive : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content)
    {
        foreach (var table in new[] { "adminDefData", "clientDefData", "heroDefData", "soldierDefData", "monsterDefData" })
        {
            foreach (var row in content[table].Rows)
            {
                if (row["speed"] < 100) yield return $"{row.At}: speed {row["speed"]} is a standstill (100 = one metre and a half a second)";
                if (row["baseHp"] < 1) yield return $"{row.At}: baseHp must be above 0";
            }
        }
        foreach (var hero in content["heroDefData"].Rows)
        {
            if (hero["restBaseCycle"] < 1 || hero["baseAttack"] < 1) yield return $"{hero.At}: restBaseCycle and baseAttack must be above 0";
            if (hero["objA"] is < 11 or > 25) yield return $"{hero.At}: objA {hero["objA"]} is none of the materials that heroes gather (11 to 25)";
        }
        // Ids 3800 to 3899 may have another baseHp here, though the first pass still wants it
        // above 0.
        foreach (var person in content["adminDefData"].Rows.Concat(content["clientDefData"].Rows).Where(row => row["baseHp"] != 100))
        {
            if (person.Id is < 3800 or > 3899) yield return $"{person.At}: people of the bunker and visitors have 100 hit points";
        }
    }
}
