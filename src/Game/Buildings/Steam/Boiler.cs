namespace Lamplight.Game.Buildings;

/// <summary>
/// The steam of the power station. It builds up by itself and drives the factories that have learnt to use it. Above the red
/// line some pipe begins to leak: whoever taps the leak lets off a little and keeps the rest; else the pipe bursts in the end,
/// and everything has to warm up again.
/// </summary>
public sealed class Boiler : Script
{
    const int maxPressure = 100, Hot = 70, AfterTap = 75, AfterBurst = 20, defOvervoltageV = 180;
    const float steamPreSec = 100, factoryCapcity = 100, FasterWhenHot = 2;
    const int Usual = 1, InAHurry = 5, AboveTheFlame = 200; // times as much steam

    public float curPressure; // percent
    public int overvoltage; // seconds above the red line

    SteamLeak? leak;
    InfoTipUnit? warning;

    public static Boiler? Here => HomeFieldManager.InstanceOrNull?.powerStation is { } station && station.Exists() ? station.boiler : null;

    PowerStation Station => Get<PowerStation>()!;

    public bool IsHot => curPressure >= Hot;
    public float Rate => MathF.Min(curPressure / maxPressure, 1);
    public int SecondsToBurst => defOvervoltageV - overvoltage;

    /// <summary>How much faster a room works that knows what to do with steam.</summary>
    public static float HelpFor(Building room) => Here is { IsHot: true } && room.CanSuperProduce() ? FasterWhenHot : 1;

    public const string NoPipes = "steam_needs_pipes";

    /// <summary>The key of why goods that are pressed by steam can't be made now; none where nothing stands in the way.</summary>
    public static string? WhyNot(int goods) => GameInfo.Instance.itemDefData.GetValueOrDefault(goods) is not { steam: > 0 } ? null
        : SteamManager.InstanceOrNull?.steamLevel != SteamManager.HighPressure ? NoPipes
        : Here is { IsHot: true } ? null : "蒸汽不足";

    static bool HasPipes => SteamManager.InstanceOrNull is { steamLevel: > 0 };

    static float GettotalSteamCapcity() => (SteamManager.Instance.steamLevel == SteamManager.HighPressure ? 10_000 : 2_000)
        + factoryCapcity * HomeFieldManager.Instance.GetAllBuilding().Count(room => room.isFactory && room.HasData);

    /// <summary>One second. Without pipes the steam just leaves through the chimney.</summary>
    public void FlashSteamSys()
    {
        if (!HasPipes || HomeBattle.IsOn) return;
        Station.pressureGauge?.Object.Active = true;
        var heat = (Station.data.isMulSpeed ? InAHurry : Usual) + (RocketEnginie.IsLit ? AboveTheFlame : 0);
        if (Station.turnOnPower) Station.data.totalSteam += steamPreSec * heat;
        SetPressure(MathF.Min(maxPressure, Station.data.totalSteam / GettotalSteamCapcity()));
        if (curPressure < maxPressure) return;
        if (overvoltage++ == 0) SpringLeak();
        Station.display?.ShowOvervoltageWarring();
        if (Chance.Roll(.05f)) Station.adminActor?.Say("过压警告，及时放气，不然会引发电厂工作不稳定！");
        if (overvoltage >= defOvervoltageV) Burst();
    }

    void SetPressure(float percent)
    {
        curPressure = percent;
        Station.data.totalSteam = percent * GettotalSteamCapcity();
    }

    void SpringLeak()
    {
        var pipe = Chance.Pick(SteamManager.Instance.steamPipeList);
        leak = Stage.Resources.Make("Prefabs/Scence/SteamLeak", pipe.Object)?.Get<SteamLeak>();
        warning = InfoTipManager.InstanceOrNull?.InsetOneInfoTip(new InfoTipData(Text("能源中心蒸汽已满！"), true, defOvervoltageV)
            { type = infoTipType.warning });
        warning?.ShowWayTo(ShowLeak, isReadOnce: false);
    }

    void ShowLeak()
    {
        if (!leak.Exists()) return;
        CamContrallor.Instance.SliderToPos(leak.Position, true);
        Notices.PointAt(leak.Object, hold: true);
    }

    /// <summary>Somebody has turned the right wheel.</summary>
    public void LetOff()
    {
        if (overvoltage == 0) return;
        Calm(AfterTap);
        MyTool.SetAudio(Audio.haoshi);
        InfoTipManager.Tell(OwnWords.Anew("steam_let_off"), infoTipType.gather, place: Station.Position);
    }

    void Burst()
    {
        leak?.Burst();
        leak = null;
        Calm(AfterBurst);
        Station.deflateVfx?.Object.Active = true;
        Run(StartAgain());
        InfoTipManager.Tell(Text("能源中心过压放气停车了！"), infoTipType.warning, seconds: 15, Station.Position);
    }

    void Calm(float percent)
    {
        SetPressure(percent);
        overvoltage = 0;
        if (leak.Exists()) leak.Object.Destroy();
        leak = null;
        if (warning.Exists()) warning.DoDestroy();
    }

    /// <summary>The station stands still until the wheels have stopped glowing.</summary>
    IEnumerable<Wait> StartAgain()
    {
        Station.TurnOnPower = false;
        yield return Seconds(15);
        Station.TurnOnPower = true;
        Station.deflateVfx?.Object.Active = false;
        InfoTipManager.Tell(Text("能源中心压力正常，重新启动！"));
    }
}
