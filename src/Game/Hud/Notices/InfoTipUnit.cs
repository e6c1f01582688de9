namespace Lamplight.Game.Hud;

/// <summary>One notice: what happened, how long it stays, and where a tap on it leads.</summary>
public sealed partial class InfoTipUnit : Script
{
    const float BeforeWords = 52, BehindWords = 16;

    public InfoTipData? data;
    public Vector3 infoPos; // where a tap leads; zero leads nowhere
    public ActorBase? actor; // or whom it follows
    public Action? opens; // or a window in which something can be done about it
    public Func<bool>? holds; // what it says is still so
    public bool isTop, isSpecail;

    public Sprite? topTypeIcon, infoType, posSign, infoSign;
    public Widget? tipshowG, detialG, mainMisShowG, weekMisShowG;
    public Label? tipTypeLabel, infoContent;
    public MisUnit? misUnit;
    public Frame? bg;

    /// <summary>The monsters of a coming attack, wave by wave.</summary>
    public List<Dictionary<int, int>> zombieFloorList = [];

    internal bool reached, isLeaving;
    internal float cameAt;

    Every second = new(1);
    int preMisCurNum = -100;
    bool isReadOnce;
    float bannerEnds;
    bool followed;

    bool HasPlace => infoPos.LengthSquared() > 1e-10f;

    /// <summary>How each kind of notice looks.</summary>
    static readonly Dictionary<infoTipType, (string Icon, string Style)> Looks = new()
    {
        [infoTipType.warning] = ("warning", "note.bad"),
        [infoTipType.warWarning] = ("warning", "note.bad"),
        [infoTipType.warring] = ("warning", "note.bad"),
        [infoTipType.salaryTip] = ("coin", "note.bad"),
        [infoTipType.gather] = ("info", "note.good"),
    };

    protected override void Awake()
    {
        cameAt = Now;
        if (Get<Widget>() is { } widget) widget.Click = OnClick;
    }

    public void FlashData(InfoTipData info)
    {
        data = info;
        if (data.mis != null && misUnit != null) FlashMisInfoTip(data.mis);
        else FlashInfotip(data);
    }

    /// <summary>More of the same: the line stays, and says how things are now.</summary>
    internal void GoOn(InfoTipData info, Vector3 place)
    {
        (infoPos, actor, followed, opens) = (place, null, false, null);
        FlashData(info);
    }

    void FlashInfotip(InfoTipData info)
    {
        var (icon, style) = Looks.GetValueOrDefault(info.type, ("info", "note"));
        if (infoType != null) infoType.sprite = isSpecail || info.isSpecail ? "star" : icon;
        if (bg != null) bg.style = style;
        if (topTypeIcon != null) topTypeIcon.sprite = TopIcon(info) ?? topTypeIcon.sprite;
        if (infoContent != null) infoContent.text = info.infoContent;
        if (isTop) Get<Widget>()?.Tip = () => info.infoContent;
        FlashLastTime();
        if (posSign != null) posSign.Active = HasPlace || opens != null;
        if (infoSign != null) infoSign.Active = !HasPlace && opens == null && info.infoDitailContent != "";
        Fit();
    }

    /// <summary>A tap opens this, and the sign behind the words says that there is a way.</summary>
    public void ShowWayTo(Action opens, bool isReadOnce = true)
    {
        (this.opens, this.isReadOnce) = (opens, isReadOnce);
        if (posSign != null) posSign.Active = true;
        if (infoSign != null) infoSign.Active = false;
        Fit();
    }

    static string? TopIcon(InfoTipData info) => info.type switch
    {
        infoTipType.weatherTip => info.disaster.ToString(),
        infoTipType.warWarning => info.battleDay >= 29 && (info.battleDay + 1) % 28 == 0 ? "area_bigRober" : "area_rober",
        infoTipType.topTip => info.topTip,
        _ => null,
    };

    /// <summary>The plate is as wide as its words and the sign that a tap leads somewhere.</summary>
    void Fit()
    {
        if (bg == null || infoContent == null) return;
        var end = BeforeWords + infoContent.TextSize.X + BehindWords;
        if ((posSign is { Active: true } ? posSign : infoSign) is { Active: true } sign)
        {
            sign.At = sign.At with { X = end + sign.size.X / 2 };
            end += sign.size.X + BehindWords / 2;
        }
        PlateTo(end);
    }

    /// <summary>The notice's own place is its left edge.</summary>
    void PlateTo(float width)
    {
        if (bg == null) return;
        bg.size = bg.size with { X = width };
        bg.At = bg.At with { X = width / 2 };
        if (Get<Widget>() is { } self) self.size = new Vector2(width * 2, self.size.Y);
    }

    /// <summary>A notice about a place first shows in big letters what kind it is.</summary>
    public void ShowTipG(bool show)
    {
        if (tipshowG == null || detialG == null) return;
        (tipshowG.Active, detialG.Active) = (show, !show);
        if (!show) return;
        var isWarning = data!.type is infoTipType.warning or infoTipType.warWarning;
        tipTypeLabel!.text = Text(isWarning ? "warning" : "info");
        tipshowG.Object.Scale = new Vector3(.5f);
        tipshowG.Object.ScaleTo(1.2f, .2f);
        tipshowG.Object.ScaleTo(1, .2f).After(.3f);
        bannerEnds = Now + 2;
    }

    protected override void Update()
    {
        if (tipshowG is { Active: true } && (Now > bannerEnds || reached))
        {
            (tipshowG.Active, detialG!.Active) = (false, true);
            detialG.Object.ShakeScale(.3f, .3f);
        }
        if (data != null && !isLeaving && second.Due()) Tick(data);
    }

    void Tick(InfoTipData info)
    {
        if (info.mis != null && misUnit != null) FlashMisShow(info.mis);
        else if (info.battleDay < 1 && info.lastTime >= 0 && info.lastTime-- <= 1) DoDestroy();
        if (holds?.Invoke() == false) DoDestroy();
        if (info.showLastTime) FlashLastTime();
        if (info.type == infoTipType.salaryTip) FlashQueue(info);
        if (actor.Exists()) (infoPos, followed) = (actor.Position, true);
        else if (followed) DoDestroy();
    }

    void FlashQueue(InfoTipData info)
    {
        if (Payday.Notice is not { } words) DoDestroy();
        else if (words != info.infoContent)
        {
            info.infoContent = words;
            FlashData(info);
        }
    }

    void FlashLastTime()
    {
        if (infoContent == null || data == null || TimeSystem.InstanceOrNull is not { } clock) return;
        if (data.battleDay >= 1)
        {
            var days = data.DaysLeft;
            infoContent.text = days * clock.oneDayTime < 40 ? data.lastTime + Text("second") : Days(days);
            return;
        }
        if (data.lastTime < 1) return;
        if (!data.showLastTime) infoContent.text = data.infoContent;
        else if (!isTop) infoContent.text = $"{data.infoContent}  {GUItool.TimeDispley(data.lastTime, 1)}";
        else infoContent.text = data.lastTime < 30 ? data.lastTime + Text("second") : Days((data.lastTime + 30) / clock.oneDayTime);
        if (data.lastTime <= 59 && data.type == infoTipType.warWarning) Pulse(infoContent);
    }

    /// <summary>The last minute before an attack beats like a heart.</summary>
    static void Pulse(Label words)
    {
        (words.colour, words.alpha) = (Tones.Bad, 1);
        words.FadeTo(.3f, .4f);
        words.FadeTo(1, .4f).After(.5f);
    }

    /// <summary>Removes the notice; a finished mission is paid first.</summary>
    public void DoDestroy()
    {
        if (isLeaving || !this.Exists()) return;
        isLeaving = true;
        if (data?.mis is { hasGeted: false } && misUnit != null) misUnit.OnGetMisReward();
        if (!isTop && Object.IsShown) Run(Leave());
        else Go();
    }

    IEnumerable<Wait> Leave()
    {
        Object.ScaleTo(new Vector3(1.5f, .5f, 1), .3f);
        Get<Widget>()?.FadeTo(0, .3f);
        yield return Seconds(.3f);
        Go();
    }

    void Go()
    {
        Object.Destroy();
        InfoTipManager.InstanceOrNull?.DodestroyUnit(this);
    }
}
