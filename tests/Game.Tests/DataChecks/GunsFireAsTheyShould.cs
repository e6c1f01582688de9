/*
 * Checks the numbers of each weapon row, first with rules for all guns, then with rules for three
 * guns that have limits of their own. The id decides which rules apply: from 50 on it is a weapon
 * in the hand, below 20 a gun that either aims itself or needs a drop zone.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Guns that aim themselves have no drop zone, the others do; some kinds can't work below certain values.</summary>
public sealed class GunsFireAsTheyShould : IDataCheck
{
    static readonly int[] AimThemselves = [0, 4, 7, 8, 9, 10, 14, 17, 18, 19];

    public IEnumerable<string> Problems(ContentFiles content)
    {
        foreach (var gun in content["weaponDefData"].Rows)
        {
            if (gun["interval"] < 1) yield return $"{gun.At}: interval must be above 0";
            // Zero passes, as a gun that doesn't stun; only 1 to 99 is reported.
            if (gun["dizzy"] > 0 && gun["dizzy"] < 100)
                yield return $"{gun.At}: who is stunned is so for a second at least; below dizzy 100 the first levels change nothing";
            if (gun.Id >= 50 && gun["dropRange"] != 0) yield return $"{gun.At}: nobody picks a drop zone for a weapon in the hand";
            // Reports both mismatches: gun 4 with a dropRange above 0, and gun 5 with dropRange 0.
            if (gun.Id < 20 && AimThemselves.Contains(gun.Id) != (gun["dropRange"] == 0))
                yield return $"{gun.At}: dropRange {gun["dropRange"]} doesn't fit gun {gun.Id}";
        }

        var guns = content["weaponDefData"];
        // If the row is missing, the comparison with null is false and nothing is reported here.
        if (guns.Find(8)?["duration"] < 800) yield return $"{guns.Find(8)!.At}: the big bomb needs 8 seconds to come down (duration 800)";
        if (guns.Find(14)?["shotNum"] < 2) yield return $"{guns.Find(14)!.At}: the saws come at least in pairs";
        if (guns.Find(15) is { } oil && (oil["effectType"] != 0 || oil["canEffectType"] != 0))
            yield return $"{oil.At}: oil must catch fire and pass it on (both effect types 0)";
    }
}
