namespace Lamplight.Game.Combat;

// What base, step and level come to in a fight.
public sealed partial class WeaponData
{
    /// <summary>Ammunition that a loaded turret should have in store: what a kind fires in this many seconds.</summary>
    const float StockLasts = 1200;

    public float GetAttack() => attackMulByOutSide * (baseAttack + stepAttack * attackLv);
    public int GetBrokenShieldV() => brokenShield + stepBrokenShield * brokenShieldLv;

    /// <summary>Shots of one volley.</summary>
    public int GetShowNumV() => Math.Max(1, shotNum + stepShotNum * shotNumLv);

    /// <summary>How far its burst reaches.</summary>
    public float GetBombRange() => MathF.Max(0, (bombRange + stepBombRange * bombRangeLv) * 0.01f);

    public float GetRangeV() => range + stepRange * rangeLv;

    /// <summary>Seconds from one volley to the next: never less than one, nor than the volley takes.</summary>
    public float GetCDV() => MathF.Max(interval * GetShowNumV() * 0.01f, MathF.Max(1, Hundredths(cd, -stepCd, cdLv)));

    /// <summary>Seconds for which it stuns, if it does.</summary>
    public float GetDizzyV() => MathF.Max(1, Hundredths(dizzy, stepDizzy, dizzyLv));

    /// <summary>How many bodies a shot goes through.</summary>
    public int GetThroughV() => Math.Max(1, through + stepThrough * throughLv);

    /// <summary>Seconds for which a hit goes on hurting.</summary>
    public float GetLastV() => MathF.Max(0, Hundredths(last, stepLast, lastLv));

    /// <summary>How much more such a hit does in all since it lasts longer. Each moment of it hurts as before.</summary>
    public float GetLastMul() => last > 0 ? 1 + (float)stepLast * lastLv / last : 1;

    /// <summary>What its shots can stand that stay on the field.</summary>
    public float GetHPV() => Math.Max(10, defHp + stepHp * hpLv);

    /// <summary>Seconds for which its shots stay at work.</summary>
    public float GetDurationV() => MathF.Max(0, Hundredths(duration, stepDuration, durationLv));

    /// <summary>Percent of the hits that kill outright.</summary>
    public float GetKillRateV() => Math.Max(0, killRate + stepKillRate * killRateLv);

    /// <summary>Power for each volley.</summary>
    public int GetPowerV() => basePower < 1 ? 0 : basePower + stepPower * attackLv;

    /// <summary>Guns of this kind that haven't been shot off.</summary>
    public int Standing => curWeaponNum - downNum;

    /// <summary>"x2", or "x1/2" while one of them is down.</summary>
    public string Number => downNum > 0 ? Tones.InBad($"x{Standing}/{curWeaponNum}") : $"x{curWeaponNum}";

    /// <summary>The turret has such guns, but all of them have been shot off.</summary>
    public bool IsDown => downNum > 0 && Standing < 1;

    public int GetMaxBulletCapcity() => (int)(curWeaponNum * StockLasts / GetCDV());

    static float Hundredths(int start, int step, int level) => start * 0.01f + level * (step * 0.01f);

    // The zone in which it lands

    /// <summary>Its shots fall into a zone that the player marks.</summary>
    public bool IsDropWeapon() => dropRange > 0;

    public float GetNearRange() => 0;
    public float GetFarRange() => 70;
    public float GetDorpRange() => bombRangeLv * 0.5f + dropRange;
    public float GetDropXRange() => dorpXRange + dropLv;

    /// <summary>Half the length of the zone along the field, or across it.</summary>
    public float GetDorpRange(bool isX) => (dorpXRange, dropType, isX) switch
    {
        ( >= 1, _, _) => isX ? GetDropXRange() : 7,
        (_, 0, _) => GetDorpRange(),
        (_, 1, true) or (_, not 1, false) => 8,
        _ => 3,
    };
}
