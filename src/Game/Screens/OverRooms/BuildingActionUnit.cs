namespace Lamplight.Game.Screens;

/// <summary>
/// The small bar over something that is being worked on: what, how long still, and for an upgrade the way to finish at once.
/// Whoever lets the work be done makes the bar and takes it away.
/// </summary>
public sealed class BuildingActionUnit : Script
{
    /// <summary>A room that stands has its name above, and what it makes at the right.</summary>
    static readonly Vector3 UnderName = new(-.4f, 3.4f, 0), OnTop = new(0, 5.1f, 0);

    /// <summary>As far down as the notices reach, and in a wide window, where they stand aside, the readouts.</summary>
    const float UnderNotices = 550, UnderReadouts = 190;

    /// <summary>What it hangs over.</summary>
    public SceneObject? target;
    /// <summary>Seen from there, if not where it usually hangs.</summary>
    public Vector3? place;

    public Widget actionG = null!;
    public Label stateTip = null!, timeLable = null!;
    public Sprite actionIcon = null!;
    public Bar timeSlider = null!;
    public Button atOnceBut = null!, offerBut = null!;

    float begun, timeRange;
    Action? askAgain; // what the offered work costs by now
    Every second = new(1);

    Building? Room => target?.Get<Building>();

    protected override void Awake()
    {
        atOnceBut.Active = false;
        atOnceBut.Click = OnAtOnce;
        timeSlider.Value = () => LeftPart;
    }

    protected override void OnEnable()
    {
        foreach (var part in (Widget[])[actionG, offerBut]) BubbleLayer.Here.KeepReadable(part);
    }

    protected override void OnDisable()
    {
        foreach (var part in (Widget[])[actionG, offerBut]) BubbleLayer.InstanceOrNull?.Forget(part);
    }

    protected override void Start()
    {
        this.StandOver(target, place ?? (Room is { data.hasBuilded: true } ? UnderName : OnTop));
    }

    /// <summary>For what hangs as high as the display: where that would cover half of the words, there are none.</summary>
    public void KeepUnderDisplay() =>
        Object.GetOrAdd<FollowWorld>().Ceiling = () => float.Lerp(UnderNotices, UnderReadouts, Stage.Screen.Breadth);

    protected override void Update()
    {
        if (!target.Exists()) Object.Destroy();
        else if (second.Due())
        {
            if (Get<Widget>() is { } self) self.alpha = HomeBattle.IsOn ? 0 : 1;
            if (timeRange > 0) ShowTime();
            askAgain?.Invoke();
        }
    }

    /// <summary>Plain words in place of a bar.</summary>
    public void ShowTip(string text)
    {
        (stateTip.Active, actionG.Active) = (true, false);
        stateTip.key = text;
    }

    /// <summary>A crew is coming. Neighbours that wait for theirs need room, so it is said without words.</summary>
    public void ShowAwaited()
    {
        (stateTip.Active, actionG.Active, timeSlider.Active) = (false, true, false);
        (actionIcon.sprite, timeLable.text) = ("crew", "");
    }

    /// <summary>Work for a crew that can be ordered right here, with what it asks; after a tap it is silent for a moment.</summary>
    public void ShowOffer(Func<string> words, Func<CrewFee> fee, Action order)
    {
        const float quiet = 2;
        (stateTip.Active, actionG.Active, offerBut.Active) = (false, false, true);
        var whyNot = "";
        askAgain = () =>
        {
            var asked = fee();
            (offerBut.text, whyNot) = ($"{words()}  {asked.Words}", asked.Why);
        };
        askAgain();
        (offerBut.Enabled, offerBut.Why, offerBut.Lead) = (() => whyNot.Length == 0, () => whyNot, () => fee().LeadOn());
        offerBut.Tip = () => fee().Tip;
        offerBut.Click = () =>
        {
            offerBut.Active = false;
            order();
            Run(Again(quiet));
        };
    }

    /// <summary>Something that can be ordered right here and costs no coins.</summary>
    /// <param name="isSmall">The picture says it, and the words explain it: whatever may be needed in ten rooms at once.</param>
    public void ShowOrder(string text, string icon, Action order, Func<bool> canObey, Func<string> whyNot, bool isSmall = false)
    {
        const float small = 84;
        (stateTip.Active, actionG.Active, offerBut.Active) = (false, false, true);
        offerBut.icon = icon;
        (offerBut.Enabled, offerBut.Why, offerBut.Click) = (canObey, whyNot, order);
        if (isSmall) (offerBut.size.X, offerBut.Tip) = (small, () => Text(text));
        else offerBut.Text = () => Text(text);
    }

    IEnumerable<Wait> Again(float after)
    {
        yield return Seconds(after);
        offerBut.Active = true;
    }

    /// <summary>An icon and a countdown of so many seconds.</summary>
    public void ShowActionMood(Mood mood, float timeRange)
    {
        (begun, this.timeRange) = (Now, timeRange);
        (stateTip.Active, actionG.Active, timeSlider.Active) = (false, true, true);
        actionIcon.sprite = mood == Mood.upgrade ? "buildingUpgrade" : mood.ToString();
        atOnceBut.Active = mood == Mood.upgrade;
        ShowTime();
    }

    /// <summary>Work on the rocket takes as long as it takes: blows count, not seconds.</summary>
    public void ShowRepairRocketPart(RocketPart part)
    {
        (stateTip.Active, actionG.Active) = (false, true);
        (actionIcon.sprite, timeSlider.Value) = (nameof(Mood.repair), () => part.WorkDone);
        timeLable.Text = () => $"{part.WorkDone * 100:0}%";
    }

    /// <summary>The room's own bubble tells what grows; only that it grows faster is worth a word.</summary>
    public void ShowMatGrown(Greenhouse house) => ShowTip(house.data.isMulSpeed ? "加速中" : "");

    public void DoDestroy() => Object.Destroy();

    /// <summary>An upgrade goes by its work, which waits when nobody is there; everything else goes by the clock.</summary>
    Building? Raised => atOnceBut.Active ? Room : null;

    float LeftPart => timeRange <= 0 ? 0
        : Raised is { } room ? (float)room.UpgradeLeft / room.upgradeInterval
        : Math.Clamp(1 - (Now - begun) / timeRange, 0, 1);

    int LeftSeconds => Raised?.UpgradeLeft ?? (int)(LeftPart * timeRange);

    public Price FinishPrice => Price.Water(MyTool.GetAtonceCost(LeftSeconds));

    void ShowTime()
    {
        timeLable.text = GUItool.TimeDispley((int)(LeftSeconds + .3f), isLong: false);
        if (!atOnceBut.Active) return;
        var price = FinishPrice;
        atOnceBut.text = price.Parts.Sum(part => part.Num).ToString();
        atOnceBut.Label.colour = price.CanPay() ? Colour.White : Tones.Bad;
    }

    void OnAtOnce() => FinishPrice.PayAfterQuestion("立即完成", () => Room is { data.inUpgrade: true }, () =>
    {
        Room!.UpgradeAtOnce();
        DoDestroy();
    });
}
