/*
 * Turns a team's data into a list of named values with their levels, leaving out what the team
 * lacks.
 */
namespace Lamplight.Game.People;

/// <summary>What a team of soldiers is good at: attack always, the others where its kind has them.</summary>
static class SoldierAttrs
{
    public readonly record struct Attr(string Name, float Value, int Level);

    /// <summary>
    /// Attack is listed when its level is above zero, each other attribute when its step is. Attack
    /// is cut to a whole number, so 12.9 becomes 12.
    /// </summary>
    public static IEnumerable<Attr> Of(ProjectTeamData team)
    {
        (bool Has, string Name, float Value, int Level)[] all =
        [
            (team.attackLv > 0, "attack", (int)team.GetAttack(), team.attackLv),
            (team.stepBrokenShield > 0, "brokenShield", team.GetBrokenShieldV(), team.brokenShieldLv),
            (team.stepBombRange > 0, "bombRange", team.GetBombRange(), team.bombRangeLv),
            (team.stepHp > 0, "weaponHp", team.GetHPV(), team.hpLv),
            (team.stepKillRate > 0, "killRate", team.GetKillRateV(), team.killRateLv),
            (team.stepCritRate > 0, "critRate", team.GetCritRateV(), team.critRateLv),
            (team.stepBloodBack > 0, "bloodBack", team.GetBloodBackV(), team.bloodBackLv),
        ];
        // The filter runs when the result is enumerated, but the values were already read at the
        // call, so later changes to the team need a new call.
        return all.Where(attr => attr.Has).Select(attr => new Attr(attr.Name, attr.Value, attr.Level));
    }
}
