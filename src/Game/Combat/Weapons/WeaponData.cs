namespace Lamplight.Game.Combat;

/// <summary>
/// One kind of weapon: a row of its table, and, copied, the turret's live state of that kind or the weapon in somebody's
/// hand. Times and ranges are in hundredths; each attribute has its base, its step, its level and the level's cap.
/// </summary>
public sealed partial class WeaponData
{
    public int ID; // 0 to 19 on the turret; else the item that somebody carries
    public int defPrice;
    public int attackRangeType; // aims at 0 walkers, 1 flyers, 2 both
    public int effectType = -1; // its blast lights (0) or electrifies (1) other shells
    public int canEffectType = -1; // 0: can be lit by them
    public float baseAttack, stepAttack;
    public int attackLv, attackMaxLv = 10;
    public int basePower, stepPower; // for each shot
    public int bombRange, stepBombRange, bombRangeLv, bombRangeMaxLv = 10;
    public int cd = 100, stepCd, cdLv;
    public float interval = 10; // between two shots of a volley
    public int cdMaxLv = 10;
    public int shotNum, stepShotNum, shotNumLv;
    public int maxShotNum; // the cap of shotNumLv
    public int brokenShield, stepBrokenShield, brokenShieldLv, brokenShieldMaxLv = 10;
    public int dizzy, stepDizzy, dizzyLv, dizzyMaxLv = 10;
    public int range = 20, stepRange, rangeLv, rangeMaxLv = 10;
    public int nearRange = 5; // nearer targets are out of reach
    public int through, stepThrough, throughLv, throughMaxLv = 5;
    public int last = 5, stepLast, lastLv, lastMaxLv = 10; // lasting damage
    public int defHp, stepHp, hpLv, hpMaxLv = 10; // of what stays on the field
    public int duration, stepDuration, durationLv, durationMaxLv = 10;
    public int killRate, stepKillRate, killRateLv, killRateMaxLv; // percent that a hit kills outright
    public int baseCost, stepCost;
    public int upgradeMat;
    public int baseBCost, stepBCost; // the price that isn't paid in coins
    public int activeLevel;
    public int curWeaponNum, maxWeaponNum = 1;
    public int downNum; // of them, shot off the turret and not yet put back up
    public int addNumMatId, addNumCost; // what one more of them costs
    public int dropRange = 5; // above 0 it is thrown into a zone
    public int dorpXRange, dropLv;
    public int dropType; // zone: 0 round, 1 along the field, else across
    public bool isActive;
    public bool isAuto;
    public int bulletId;
    public float attackMulByOutSide = 1;

    public WeaponData Clone() => (WeaponData)MemberwiseClone();

    /// <summary>Takes over the numbers of the attributes, not the levels reached.</summary>
    public void InitAttackByDef(WeaponData obj)
    {
        (baseAttack, stepAttack) = (obj.baseAttack, obj.stepAttack);
        (brokenShield, stepBrokenShield) = (obj.brokenShield, obj.stepBrokenShield);
        (bombRange, stepBombRange) = (obj.bombRange, obj.stepBombRange);
        (shotNum, stepShotNum) = (obj.shotNum, obj.stepShotNum);
        (range, stepRange) = (obj.range, obj.stepRange);
        (cd, stepCd) = (obj.cd, obj.stepCd);
        (dizzy, stepDizzy) = (obj.dizzy, obj.stepDizzy);
        (through, stepThrough) = (obj.through, obj.stepThrough);
        (last, stepLast) = (obj.last, obj.stepLast);
        (defHp, stepHp) = (obj.defHp, obj.stepHp);
        (duration, stepDuration) = (obj.duration, obj.stepDuration);
        (killRate, stepKillRate) = (obj.killRate, obj.stepKillRate);
        (nearRange, interval) = (obj.nearRange, obj.interval);
    }

    /// <summary>Takes over what the table says today; levels, caps and the guns that stand are the player's.</summary>
    public void Init()
    {
        if (!GameInfo.Instance.weaponDefData.TryGetValue(ID, out var row)) return;
        InitAttackByDef(row);
        (basePower, stepPower, baseCost, stepCost, activeLevel) = (row.basePower, row.stepPower, row.baseCost, row.stepCost, row.activeLevel);
        (attackRangeType, effectType, canEffectType, bulletId) = (row.attackRangeType, row.effectType, row.canEffectType, row.bulletId);
        (dropType, dropRange, dorpXRange, addNumMatId, addNumCost) = (row.dropType, row.dropRange, row.dorpXRange, row.addNumMatId, row.addNumCost);
    }
}
