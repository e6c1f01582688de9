namespace Lamplight.Game.Buildings;

// Once a second: has the room power, and what does it do with it?
public partial class Building
{
    Every tick = new(1);

    static PowerStationCenter? Power => GameInfo.InstanceOrNull?.powerStation;

    static bool HasPower => Power is { } power && power.GetCurCapcity() > 0;

    protected override void Update()
    {
        RealTimeUpdate();
        WatchConstruction();
        if (!tick.Due() || GameInfo.BunkerRests) return;
        UpdateFunctionPreSec();
        if (!HasData) return;
        if (turnOnPower && DrawsPower && Power?.IsLowPowerCapcity() == true && Chance.Roll(0.1f)) ShowLackPower();
        if (ID == Ids.wareHouseID && GameInfo.Instance.IsOverWareHouse()) display?.ShowOverWareHouseCapcity();
    }

    public virtual void RealTimeUpdate() { }

    public virtual void UpdateFunctionPreSec()
    {
        if (!HasData) return;
        if (SwitchesItself) TurnOnPower = HasPower && HasWork && !isDown;
        if (isFactory) FactoryWorkProcess();
        else BuildingProcess();
        JudgeMulSpeedIsOver();
        SetBuilingByType();
        CallMissingCrew();
    }

    /// <summary>All other rooms are lit while somebody needs it, unless the player has switched them off.</summary>
    protected virtual bool SwitchesItself => isFactory;

    /// <summary>Whether it stays off when the player switches it off.</summary>
    public bool ObeysSwitch => !SwitchesItself;

    /// <summary>The player's word. A room that he has switched off rests, whatever there is to do.</summary>
    public void OrderPower(bool on)
    {
        data.isOffByOrder = !on && DrawsPower;
        TurnOnPower = on;
        needSave = true;
    }

    /// <summary>Whether a room that switches itself would do anything with power.</summary>
    protected virtual bool HasWork => data.lineProcessList.Exists(made => made > 999);

    /// <summary>The work of a second, for rooms that are no factory.</summary>
    public virtual void BuildingProcess() { }

    /// <summary>What the room draws in a day.</summary>
    public virtual int GetCurPower() =>
        turnOnPower ? data.GetCurDefPower(false) * (data.isMulSpeed ? 2 : 1) * (100 + (ExtraInUse?.GetPowerRate() ?? 0)) / 100 : 0;

    /// <summary>A tap on the room's sign may bring a second of extra work; whether it has.</summary>
    public bool OnClickBuf()
    {
        if (!(isFactory ? turnOnPower && HasWork : IsBusy)) return false;
        var helps = Chance.Roll(isFactory ? 0.2f : 0.3f);
        if (helps && isFactory) FactoryWorkProcess();
        else if (helps) BuildingProcess();
        MainUIPanel.InstanceOrNull?.ShowClickBuildingFVX(SignPlace, helps ? Text(isFactory ? "加速 +" : "加速  +") : "");
        return helps;
    }

    /// <summary>Where its round sign hangs, at the upper right.</summary>
    public Vector3 SignPlace => display?.signUnit is { } sign ? sign.Position : display?.Position ?? Position;
}
