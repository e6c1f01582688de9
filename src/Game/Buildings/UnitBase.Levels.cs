namespace Lamplight.Game.Buildings;

// Speed-ups and levels.
public abstract partial class UnitBase
{
    const int SpeedUpIsOver = 10000;

    static readonly Dictionary<int, misType> UpgradeMissions = new()
    {
        [101] = misType.upgradeBuilding_101, [108] = misType.upgradeBuilding_108, [109] = misType.upgradeBuilding_109,
        [111] = misType.upgradeBuilding_111, [112] = misType.upgradeBuilding_112, [125] = misType.upgradeBuilding_125,
    };

    /// <summary>Begins a speed-up, or begins the running one anew.</summary>
    /// <param name="isMulSpeed">Whether it counts for missions and achievements.</param>
    public virtual void SetMulSpeed(bool isMulSpeed)
    {
        (data.mulSpeedDate, data.isMulSpeed, needSave) = (0, true, true);
        if (!isMulSpeed) return;
        AnalyticsCount.InstanceOrNull?.MulSpeed(data.ID);
        TimeSystem.InstanceOrNull?.SetWeekEndAction("加速次数", 1);
        GameInfo.Instance.FlashAchievment(achievmentType.mulSpeedNum, 1, -1);
    }

    /// <summary>One second of the running speed-up has passed.</summary>
    public virtual void JudgeMulSpeedIsOver()
    {
        if (!HasData || !data.isMulSpeed) return;
        if (data.mulSpeedDate < GetMulSpeedTimeRange()) data.mulSpeedDate++;
        else EndSpeedUp();
    }

    protected void EndSpeedUp() => (data.isMulSpeed, data.mulSpeedDate, needSave) = (false, SpeedUpIsOver, true);

    /// <summary>Seconds that a speed-up lasts.</summary>
    public virtual int GetMulSpeedTimeRange() => 1200;

    /// <summary>The work of an upgrade is done.</summary>
    public void FlashDataByAfUpgrade()
    {
        (data.inUpgrade, data.upgradeCircyle, needSave) = (false, -1, true);
        data.level++;
        data.hp = data.GetDefHP();
        var game = GameInfo.Instance;
        game.FlashMissionData(misType.upgradeBuildingNum, 1, 0);
        if (UpgradeMissions.TryGetValue(data.ID, out var mission)) game.FlashMissionData(mission, data.level, ID);
        MainUIPanel.InstanceOrNull?.createLiveAreaMood?.FlashData();
    }
}
