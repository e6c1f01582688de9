namespace Lamplight.Game.Defence;

/// <summary>
/// What the player sees and does while the gate is defended. How a battle opens, how it stands and what the hand does have
/// files of their own.
/// </summary>
public sealed partial class BatterBattlePanel : Manager<BatterBattlePanel>
{
    const int Usual = 1;
    static readonly (float Scale, string Label)[] Speeds = [(.6f, "x0.5"), (1, "x1"), (2, "x2")];

    public Widget view = null!, topLine = null!, downG = null!, weaponG = null!;
    public Button timeScaleBut = null!, pauseBut = null!, settingBut = null!;
    public Label timeRate = null!;

    /// <summary>The display is set up and the fight is on.</summary>
    public bool enterBattle;
    /// <summary>The pace that the player chose; it holds for the next battle, too.</summary>
    public int timeScaleType = Usual;

    bool isPaused, isChoosing;
    float choseAt; // in real time

    static GameInfo Game => GameInfo.Instance;
    static Battery? Turret => GameInfo.InstanceOrNull?.battery;
    static HomeBattle Battle => HomeBattle.Instance;

    /// <summary>Ten kinds of guns, four squads and four barriers that the player has chosen.</summary>
    static List<int> repairBattleList => Turret?.data.repairBattleList ?? [];

    protected override void Start()
    {
        view.Active = false;
        Battle.Opened += EnterBattle;
        Battle.WaveBegan += () => FlashTotalMon(Battle.curWave);
        Battle.Fell += FlashKillMon;
        Battle.Ended += _ => OverBattle();
        timeScaleBut.Click = SetTimeScale;
        pauseBut.Click = Pause;
        settingBut.Click = () => GameSettingPanel.InstanceOrNull?.FlashData();
        PrepareOpening();
        PrepareStatus();
        PrepareHand();
        PrepareHelp();
    }

    protected override void Update()
    {
        if (!view.Active) return;
        KeepPace();
        FlashHomeBattleInfo();
        if (enterBattle) FollowHand();
    }

    // The pace

    public void SetTimeScale()
    {
        timeScaleType = (timeScaleType + 1) % Speeds.Length;
        BackToNormalTimeScale(true);
    }

    /// <summary>The game all but stands still while the player chooses (false), and goes on at the pace he likes.</summary>
    public void BackToNormalTimeScale(bool back)
    {
        (isChoosing, isPaused, choseAt) = (!back, false, Clock.RealNow);
        KeepPace();
    }

    void Pause()
    {
        isPaused = !isPaused;
        KeepPace();
    }

    /// <summary>Windows set a pace of their own when they open and close; in a battle this one holds.</summary>
    void KeepPace()
    {
        if (!Battle.IsFought || GameInfo.Instance.isLost) return;
        (timeRate.text, pauseBut.icon) = (Speeds[timeScaleType].Label, isPaused ? "play" : "pause");
        Clock.Scale = isPaused || GameSettingPanel.InstanceOrNull is { IsOpen: true } ? 0
            : HasWindow ? .01f
            : isChoosing ? .1f : Pace;
    }

    const float Reach = 46, RoadBegins = 64, Hastiest = 2.6f, Watches = 3; // on the road, times the usual pace, and real seconds

    /// <summary>
    /// Nobody has to look at an empty road: time runs faster until the first of them come within reach of the guns, and the fight itself is
    /// the same. Whoever likes it slow, has just chosen something or still has barriers to set, keeps his time.
    /// </summary>
    float Pace
    {
        get
        {
            var chosen = Speeds[timeScaleType].Scale;
            if (chosen < 1 || !enterBattle || Clock.RealNow < choseAt + Watches || CamContrallor.InstanceOrNull is { ShowsPlaces: true }
                || Battle.Foremost is not { } first) return chosen;
            return MathF.Max(chosen, float.Lerp(1, Hastiest, Math.Clamp((first - Reach) / (RoadBegins - Reach), 0, 1)));
        }
    }

    bool HasWindow => lackPowerWin.IsOpen || lackBulletWin.IsOpen || monInfoWin.IsOpen || WarringPanel.InstanceOrNull is { IsOpen: true };
}
