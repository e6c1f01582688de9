namespace Lamplight.Game.Combat;

/// <summary>
/// One thing in which a weapon can be better: its level, how far that can rise, and how its value is written. Researches,
/// prices and the weapon cards all go by this table.
/// </summary>
/// <param name="Number">By which researches name it.</param>
/// <param name="Key">Of its name and its picture.</param>
public sealed record WeaponAttribute(int Number, string Key, WeaponAttribute.Field Level, WeaponAttribute.Field Cap,
    Func<WeaponData, float> Step, Func<WeaponData, string> Value)
{
    public delegate ref int Field(WeaponData weapon);

    /// <summary>One more gun of the kind: no level, but a place on the turret.</summary>
    public const int AnotherGun = 10;

    public static readonly WeaponAttribute[] All =
    [
        new(0, "attack", w => ref w.attackLv, w => ref w.attackMaxLv, w => w.stepAttack, w => $"{w.GetAttack():0.#}"),
        new(1, "brokenShield", w => ref w.brokenShieldLv, w => ref w.brokenShieldMaxLv, w => w.stepBrokenShield, w => $"{w.GetBrokenShieldV()}"),
        new(2, "bombRange", w => ref w.bombRangeLv, w => ref w.bombRangeMaxLv, w => w.stepBombRange, w => $"{w.GetBombRange():0.0}"),
        new(3, "shotNum", w => ref w.shotNumLv, w => ref w.maxShotNum, w => w.stepShotNum, w => $"{w.GetShowNumV()}"),
        new(4, "range", w => ref w.rangeLv, w => ref w.rangeMaxLv, w => w.stepRange, w => $"{w.GetRangeV():0}"),
        new(5, "cd", w => ref w.cdLv, w => ref w.cdMaxLv, w => w.stepCd, w => InSeconds(w.GetCDV())),
        new(6, "dizzy", w => ref w.dizzyLv, w => ref w.dizzyMaxLv, w => w.stepDizzy, w => InSeconds(w.GetDizzyV())),
        new(7, "through", w => ref w.throughLv, w => ref w.throughMaxLv, w => w.stepThrough, w => $"{w.GetThroughV()}"),
        new(8, "last", w => ref w.lastLv, w => ref w.lastMaxLv, w => w.stepLast, w => InSeconds(w.GetLastV())),
        new(9, "weaponHp", w => ref w.hpLv, w => ref w.hpMaxLv, w => w.stepHp, w => $"{w.GetHPV():0}"),
        new(11, "duration", w => ref w.durationLv, w => ref w.durationMaxLv, w => w.stepDuration, w => InSeconds(w.GetDurationV())),
        new(12, "killRate", w => ref w.killRateLv, w => ref w.killRateMaxLv, w => w.stepKillRate, w => $"{w.GetKillRateV():0}%"),
    ];

    public static WeaponAttribute? Of(int number) => Array.Find(All, attribute => attribute.Number == number);

    public bool CanRise(WeaponData weapon) => Step(weapon) > 0 && Level(weapon) < Cap(weapon);

    static string InSeconds(float seconds) => $"{seconds:0.0}{Text("second")}";
}
