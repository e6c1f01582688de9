namespace Lamplight.Game.Defence;

/// <summary>
/// Starts a light show: pretty, seen for miles, and the dead come to look. Each kind draws stronger ones than the kind before,
/// and needs a day to cool down.
/// </summary>
public sealed class LightShowBut : Script
{
    public const int Kinds = 4;
    const int OpensFrom = 6; // level of the research centre, counted from 0
    const float NearlyDawn = 0.9f;

    public Button but = null!;
    public Sprite ring = null!, icon = null!;
    public Label title = null!, lastTime = null!;
    public int type;

    static readonly string[] Icons = ["night", "eye", "star", "day"];

    static TimeSystem Calendar => TimeSystem.Instance;

    protected override void Awake()
    {
        but.Click = OnSetLightShow;
        but.Enabled = () => Obstacle == null;
        but.Why = () => Obstacle == null ? "" : Text(Obstacle);
        lastTime.Text = () => LastTimeV > 0 ? GUItool.TimeDispley((int)LastTimeV) : "";
    }

    static string Key(int kind) => $"lightShow_{kind}_{ArchiveInfo.Slot}";

    /// <summary>From now on the lamps of this kind have to cool down for a day.</summary>
    public static void Heat(int kind) => Stage.Current.Store.Set(Key(kind), (Calendar.curDay + 1) * Calendar.oneDayTime);

    /// <summary>Seconds until the lamps are cold.</summary>
    float LastTimeV
    {
        get
        {
            if (!Stage.Store.Has(Key(type))) return 0;
            var left = Stage.Store.Float(Key(type)) - Calendar.curDay * Calendar.oneDayTime;
            // More than a day: the player has gone back in time, or to an older game, in which they were never lit.
            var wasLit = left < Calendar.oneDayTime + 1;
            return wasLit ? MathF.Max(0, left) : 0;
        }
    }

    string? Obstacle =>
        GameInfo.Instance.ResearchLevel < OpensFrom ? "需要科研中心达到7级"
        : LastTimeV > Calendar.oneDayTime / 2 ? "下一个夜晚再尝试"
        : LastTimeV > 0 ? "夜晚再尝试"
        : !Calendar.IsNight() ? "晚上才能触发灯光秀"
        : Calendar.GetDayRate() > NearlyDawn ? "即将天亮，灯光秀无法触发夜袭者袭击"
        : HomeBattle.Instance.IsTaken || HomeFieldManager.Instance.InLightShow ? "当前状态无法进行操作"
        : null;

    public void FlashData(int kind)
    {
        type = kind;
        (title.text, icon.sprite) = (Text("turret_show_" + kind), Icons[kind]);
    }

    protected override void Update() => ring.fill = 1 - LastTimeV / Calendar.oneDayTime;

    public void OnSetLightShow()
    {
        if (Obstacle != null) return;
        HomeFieldManager.Instance.OnLightShow(type);
        BatteryManagerPanel.InstanceOrNull?.OnExit();
    }
}
