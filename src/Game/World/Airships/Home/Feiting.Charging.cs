namespace Lamplight.Game.World;

// It comes to the turret for power, and gets it from the bunker's stores when the player says so.
public sealed partial class Feiting
{
    static readonly Vector3 WaitingPlace = new(-7, 43, 4), Dock = new(-7, 41, 4), AsideInWind = new(5, 0, 0);

    const float BobsBy = .1f, FlightToDock = 5;

    Routine? charging;
    InfoTipUnit? infoTip;
    BuildingActionUnit? mood;

    /// <summary>It is on its way to be charged, or hangs there and asks.</summary>
    public bool WaitsForPower { get; private set; }

    /// <summary>Seconds until it is full.</summary>
    public float congdianLastTime;

    static bool IsWindy => HomeWeatherManager.Current == Disaster.inWind;

    /// <summary>Comes to the turret and asks for power; nothing new while it already does.</summary>
    public void GoCongdian()
    {
        if (WaitsForPower || data.inCongdian) return;
        WaitsForPower = true;
        StopFlying();
        charging = Run(ComeForPower());
    }

    IEnumerable<Wait> ComeForPower()
    {
        yield return Until(() => mainActiveObj.Active);
        if (!isGoodsType) yield return FlyTo(IsWindy ? WaitingPlace + AsideInWind : WaitingPlace, FlightToDock);
        infoTip = InfoTipManager.Tell(OwnWords.Anew(isGoodsType ? "货运飞艇等待充电！" : "遥感飞艇急需充电！"), infoTipType.warning, seconds: 1800, Position);
        ShowMood("充电", DoCongdian, () => Game.powerStation?.GetCurCapcity() >= 1);
        var (place, since) = (Object.Position, Now);
        while (true)
        {
            Object.Position = place + new Vector3(IsWindy ? MathF.Sin((Now - since) * 15) * BobsBy : 0, MathF.Sin(Now - since) * BobsBy, 0);
            yield return NextFrame;
        }
    }

    void ShowMood(string order, Action obey, Func<bool> canObey)
    {
        mood?.DoDestroy();
        mood = MainUIPanel.InstanceOrNull?.CrateFeitingCongdianMood(Object);
        mood?.ShowOrder(order, "power", obey, canObey, () => Text(Notices.lackPower));
    }

    void StopAsking()
    {
        WaitsForPower = false;
        if (mood.Exists()) mood.DoDestroy();
        infoTip?.DoDestroy();
        (mood, infoTip) = (null, null);
    }

    /// <summary>Takes power from the bunker's stores until it is full, the player says stop, or somebody attacks.</summary>
    public void DoCongdian()
    {
        if (data.inCongdian) return;
        charging?.Stop();
        StopAsking();
        StopFlying();
        data.inCongdian = true;
        charging = Run(Charge());
    }

    public void StopCongdian() => data.inCongdian = false;

    IEnumerable<Wait> Charge()
    {
        if (!isGoodsType) yield return FlyTo(Dock, 1);
        ShowMood("停止", StopCongdian, () => true);
        eVfx.Active = true;
        var (full, rate) = (data.GetDefPower(), (float)data.GetDefPower() / data.GetDefCongdianTime());
        while (data.inCongdian && data.curPower < full && !HomeBattle.IsOn)
        {
            if (GameInfo.BunkerRests) yield return Until(() => !GameInfo.BunkerRests);
            congdianLastTime = (full - data.curPower) / rate;
            var drawn = MathF.Min(MathF.Min(rate, full - data.curPower), Game.powerStation?.GetCurCapcity() ?? 0);
            if (drawn <= 0) break;
            Game.powerStation!.AddOrSubCapcity(-drawn);
            data.curPower += drawn;
            yield return Seconds(1);
        }
        (eVfx.Active, data.inCongdian, congdianLastTime) = (false, false, 0);
        StopAsking();
        if (data.curPower <= 0) GoCongdian();
        else if (!isGoodsType) DoFreeFly();
    }
}
