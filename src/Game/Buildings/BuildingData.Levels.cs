namespace Lamplight.Game.Buildings;

// What a room's level and enhancements are worth.
public sealed partial class BuildingData
{
    public int GetDefHP() =>
        ID == Ids.batteryID ? baseHp + level * level * stepHp + defenceLv * stepHp : baseHp + level * stepHp;

    public int GetCurDefPower(bool isNext)
    {
        if (!isNext) return basePower + stepPower * level;
        return level < GameInfo.Instance.gameMaxLv ? basePower + stepPower * (level + 1) : 0;
    }

    public int GetUpgradePower() => baseUpgradePower + level * stepUpgradePower;

    /// <summary>Percent of effect.</summary>
    public int GetLevelEffectRate(bool isNext) => 100 + levelRate * level * (isNext ? 2 : 1);
    public int GetExpRate() => 100 + 5 * level;

    /// <summary>What a warehouse holds; each level adds more than the one before.</summary>
    public int GetStoreV(bool isNext)
    {
        var levels = isNext ? level + 1 : level;
        var store = storeV + levels * storeStepV;
        for (var k = 0; k < levels; k++) store += k * storeStepV / 2;
        return store;
    }

    // The two kinds of enhancement: A makes more, B saves time or fuel.
    int StrongA(bool isNext) => strongTypeA + (isNext ? 1 : 0);
    int StrongB(bool isNext) => strongTypeB + (isNext ? 1 : 0);

    public int GetFactoryEffRate(bool isNext) => StrongA(isNext) * 20;
    public int BatchNumAddedRate(bool isNext) => StrongA(isNext) * 20;
    public float AddedPowerRate(bool isNext) => StrongA(isNext) * 20 * 0.01f;
    public int GetRestPhysicalRate(bool isNext) => StrongB(isNext) * 30;
    public float GetSubMisTimeRate(bool isNext) => Math.Min(StrongB(isNext) * 20, 90) * 0.01f; // some of the way is always left
    public float SubPowerMatUsedRate(bool isNext) => StrongB(isNext) * 20 * 0.01f;

    /// <summary>The highest level of an enhancement; 0 for rooms without any, -1 where this kind is not offered.</summary>
    public int GetMaxStrongLV(bool isTypeA) => isTypeA ? strongA : strongB;

    public int GetMaxActorNum() => beds + stepBeds * level;

    public int GetMaxCrewNum() => ID switch
    {
        Ids.campID => strongTypeA + 1,
        Ids.trainRoomID => (level + 5) / 3,
        _ => 3,
    };

    /// <summary>How much people buy of what the five factories make, from meals (all) to equipment (six tenths).</summary>
    public static float GetFactoryRate(int factoryId) => 1 - (factoryId - Ids.foodFactoryID) / 10f;
}
