namespace Lamplight.Game.Buildings;

// Speed-ups and levels.
public abstract partial class UnitBase
{
    const int SpeedUpIsOver = 10000;

    /// <summary>Begins a speed-up, or begins the running one anew.</summary>
    /// <param name="isMulSpeed">Whether it counts for missions and achievements.</param>
    public virtual void SetMulSpeed(bool isMulSpeed)
    {
        (data.mulSpeedDate, data.isMulSpeed, needSave) = (0, true, true);
        if (!isMulSpeed) return;
        AnalyticsCount.InstanceOrNull?.MulSpeed(data.ID);
        Deeds.Tell(Deed.SpedUp, about: data.ID);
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
        Deeds.Tell(Deed.RaisedRoom, data.level, ID);
    }
}
