/*
 * Reads every row of monsterDefData and yields one message for each value out of range, so a
 * single row can bring several. A last count over the whole table looks at the kinds for the
 * start.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Monsters: values that make them invulnerable or harmless, and enough kinds for the first areas.</summary>
public sealed class MonstersCanBeFought : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content)
    {
        var monsters = content["monsterDefData"].Rows;
        foreach (var row in monsters)
        {
            for (var gun = 0; gun < 10; gun++)
            {
                if (row[$"effWeapon{gun}"] < 1) yield return $"{row.At}: effWeapon{gun} below 1 makes {row.Id} invulnerable";
            }
            if (row.Id < 600 && row["step"] is not (1 or 2)) yield return $"{row.At}: step must be 1 or 2";
            if (row["type"] is not (0 or 1)) yield return $"{row.At}: type {row["type"]} never attacks";
            if (row["motionType"] is not (0 or 1)) yield return $"{row.At}: motionType {row["motionType"]} is neither on foot nor in the air";
        }

        // Counts only Ids 500 to 549 with active 1 and activeLevel exactly 0; a kind with
        // activeLevel 1 or -1 adds nothing.
        var early = monsters.Count(row => row.Id is >= 500 and < 550 && row["active"] == 1 && row["activeLevel"] == 0);
        if (early < 3) yield return $"monsterDefData.csv: {early} kinds from 500 to 549 are there from the start; the areas need three";
    }
}
