namespace Lamplight.Game.Explore;

/// <summary>
/// The expedition screen: a radar sweep, and under it the region, where the player looks for a place to send people to. While a
/// party walks its field, the screen waits for it. Who is out stands in a file of its own.
/// </summary>
public sealed partial class ExplorePanel : PanelBase<ExplorePanel>
{
    const float MapAppears = 1, SweepFades = 1.5f, TurnsPerSecond = 1;
    const int HomeMusic = 0;

    public Button worldBut = null!; // to the map of the whole country
    public Widget leidaG = null!, leidaScan = null!;

    /// <summary>A party walks its field. Nothing closes the way home now, and the bunker waits.</summary>
    public bool inExploreField;

    Routine? sweep;
    Every second = new(1);

    static GameInfo Game => GameInfo.Instance;

    protected override bool HidesDisplay => true;

    /// <summary>There is a home for those who could be sent.</summary>
    public static bool IsKnown => GameInfo.Instance.barracks.Exists();

    /// <summary>Why nobody sees where to go just now; empty while the lookout does.</summary>
    public static string Why => Airships.InstanceOrNull?.WhyBlind ?? "";

    protected override void Start()
    {
        leidaG.Active = false;
        worldBut.Click = () => Panels.Open("MapWin");
    }

    /// <summary>The way in from the display over the bunker.</summary>
    public void FlashByExploreBut()
    {
        if (!Game.InHome || IsBlind()) return;
        sweep?.Stop();
        sweep = Run(Sweep());
    }

    /// <summary>Then the player hears why.</summary>
    bool IsBlind()
    {
        if (Why.Length > 0) Notices.ShowLine(Why);
        return Why.Length > 0;
    }

    IEnumerable<Wait> Sweep()
    {
        (leidaG.Active, leidaG.alpha) = (true, 1);
        leidaScan.Object.Angles = new Vector3(0, 0, Chance.Range(0, 359));
        Stage.Widgets.PlaySound("radar");
        leidaG.FadeTo(0, .7f).After(SweepFades).RealTime();
        var (begun, isOpen) = (Clock.RealNow, false);
        while (Clock.RealNow - begun < SweepFades + .7f)
        {
            leidaScan.Object.Angles -= new Vector3(0, 0, 360 * TurnsPerSecond * Clock.RealDelta);
            if (!isOpen && Clock.RealNow - begun > MapAppears)
            {
                isOpen = true;
                FlashData();
            }
            yield return NextFrame;
        }
        leidaG.Active = false;
    }

    /// <summary>Whoever has gone somewhere else during the sweep stays there.</summary>
    public override void FlashData()
    {
        if (!Game.InHome || IsBlind()) return;
        UICameraManager.InstanceOrNull?.HidePanels();
        base.FlashData();
        Deeds.Tell(Deed.PlannedJourney);
    }

    public void HideWins()
    {
        foreach (var window in Stage.Objects.Every<IExploreWindow>()) window.HideOrShow(false);
    }

    /// <summary>Tells about a place; what nobody of ours has come near can't be seen.</summary>
    public void ShowMapInfoWin(AreaUIUnit area)
    {
        if (!area.IsSeen) Notices.ShowLine(Text("当前地图周围未驻军，不能探测！"));
        else OpenFor(area, "MapInfoWin");
    }

    /// <summary>Who shall hold the place?</summary>
    public void ShowSoliderWin(AreaUIUnit area) => OpenFor(area, "SoldierSetWin");

    void OpenFor(AreaUIUnit area, string window)
    {
        HideWins();
        (Panels.Find(window) as IAreaWindow)?.FlashData(area);
    }

    /// <summary>Who shall go there?</summary>
    public void ShowHeroWin(BattleMapData map)
    {
        HideWins();
        HeroSetWin.Instance.FlashData(map);
    }

    public override void OnExit()
    {
        if (inExploreField) return;
        HideWins();
        base.OnExit();
        if (HomeFieldManager.InstanceOrNull is { } home && home.curBgType != HomeMusic) home.PlayBgAudioByType(HomeMusic);
    }

    /// <summary>When the siren sounds, the player is needed at home.</summary>
    protected override void Update()
    {
        if (IsOpen && second.Due() && HomeBattle.IsOn) OnExit();
    }
}
