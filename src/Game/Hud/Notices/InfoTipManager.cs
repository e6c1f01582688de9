namespace Lamplight.Game.Hud;

/// <summary>
/// Notices that stay for a while: a short feed beside the bunker, tasks first, and a row of important ones above it.
/// Everybody may hand in an <see cref="InfoTipData"/>; who keeps the entry can change or remove it later.
/// </summary>
public sealed partial class InfoTipManager : Manager<InfoTipManager>
{
    const int unitHight = 52;
    const float TopStep = 104;
    const float Day = 600;

    public Widget self = null!;
    public SceneObject infoG = null!, topBG = null!;
    /// <summary>What may cover the notices.</summary>
    public SceneObject frontG = null!;
    public Button showTopBut = null!;
    public SceneObject topInfoArrowSign = null!;
    public Label topUnitNum = null!;
    public InfoDetailShowWin infoDetailShowWin = null!;
    public int maxInfoNum = 4;
    /// <summary>More would cover the first room there.</summary>
    public int mostInWide = 3;

    public readonly List<InfoTipUnit> infoList = [], topUnitList = [];
    public bool ShowTopInfo = true;

    readonly Dictionary<string, float> toldAt = [];
    Every second = new(1), missionCheck = new(10);
    Routine? layout;

    protected override void Start()
    {
        infoDetailShowWin.Object.Active = false;
        showTopBut.Click = OnShowTopInfo;
        topUnitNum.Text = () => topUnitList.Count.ToString();
        tasks.Click = OnTasks;
        startedAt = Now;
        ShowTopRow();
        StartGifts();
    }

    protected override void Update()
    {
        if (MainUIPanel.InstanceOrNull is { } display) self.alpha = display.view.Active ? 1 : 0;
        if (missionCheck.Due()) FlashMainMis();
        if (!second.Due()) return;
        FoldTasks();
        showTopBut.Active = topUnitList.Count > 0;
        PlaceTopRow();
    }

    /// <summary>A few words in the feed, if there is one just now; with a place a tap on them leads there.</summary>
    /// <param name="about">Whoever tells more of the same goes on in the same line, as long as it stands there.</param>
    public static InfoTipUnit? Tell(string text, infoTipType type = infoTipType.info, int seconds = 7, Vector3 place = default, object? about = null)
    {
        // What is more than a passing remark can be read again later.
        if (type != infoTipType.info || seconds > 7) GUItool.SetInfoMessage(text, true);
        return InstanceOrNull?.InsetOneInfoTip(new InfoTipData(text, false, seconds) { type = type, about = about }, place);
    }

    /// <summary>A warning that leads to the window in which something can be done about it.</summary>
    public static void Warn(string text, Action opens, Func<bool>? holds = null)
    {
        GUItool.SetInfoMessage(text, true);
        Remind(text, opens, holds);
    }

    /// <summary>
    /// Something lacks, and a tap leads to where it comes from. That is said again while it lasts, so
    /// nobody looks it up among the news.
    /// </summary>
    /// <param name="holds">Once this isn't so any more the notice goes, before its time.</param>
    public static InfoTipUnit? Remind(string text, Action opens, Func<bool>? holds = null)
    {
        var notice = InstanceOrNull?.InsetOneInfoTip(new InfoTipData(text, false, 25) { type = infoTipType.warring });
        notice?.holds = holds;
        notice?.ShowWayTo(opens);
        return notice;
    }

    public InfoTipUnit? InsetOneInfoTip(InfoTipData data) => InsetOneInfoTip(data, Vector3.Zero);

    /// <summary>A notice about a place; a tap leads there.</summary>
    public InfoTipUnit? InsetOneInfoTip(InfoTipData data, Vector3 pos)
    {
        if (data.about != null && infoList.Find(told => !told.isLeaving && data.about.Equals(told.data?.about)) is { } before)
        {
            before.GoOn(data, pos);
            return before;
        }
        var unit = Create(data, pos);
        if (unit != null) Run(Arrive(unit));
        return unit;
    }

    /// <summary>A notice about somebody; a tap leads to where that person is by then.</summary>
    public InfoTipUnit? InsetOneInfoTip(InfoTipData data, ActorBase person)
    {
        var unit = InsetOneInfoTip(data, person.Position);
        if (unit != null) unit.actor = person;
        return unit;
    }

    /// <summary>One main mission at a time, unless it is a guide's or forced; missions of the week as many as there are.</summary>
    public void InsetMisInfoTip(InfoTipData data, bool isNextWeekMis, bool force)
    {
        if (data.mis!.isActiveOnce == 1)
        {
            var others = infoList.FindAll(unit => unit.data?.mis?.isActiveOnce == 1);
            if (data.mis.ID <= 799 && !force && others.Exists(unit => !unit.data!.mis!.hasGeted)) return;
            if (data.mis.ID > 799 || force)
                foreach (var other in others) other.DoDestroy();
        }
        if (Create(data, Vector3.Zero) is not { } unit) return;
        unit.misUnit!.isNextWeekMis = isNextWeekMis;
        Run(Arrive(unit));
    }

    /// <summary>An important notice for the row above.</summary>
    public InfoTipUnit? InsetTopInfoTip(InfoTipData data)
    {
        var unit = Stage.Resources.Make("Hud/Notices/TopNotice", topBG)?.Get<InfoTipUnit>();
        if (unit == null) return null;
        unit.FlashData(data);
        unit.Object.ShakeScale(.5f, .3f);
        topUnitList.Add(unit);
        PlaceTopRow();
        return unit;
    }

    /// <summary>These very words can be read in the feed just now.</summary>
    public bool Says(string text) => infoList.Exists(notice => !notice.isLeaving && notice.data?.infoContent == text);

    /// <summary>What many could say of themselves is told of one of them, and not again for a while. Whoever asks tells it.</summary>
    public static bool IsNewsThat(string happened, float quiet = Day)
    {
        if (InstanceOrNull is not { } feed || feed.toldAt.TryGetValue(happened, out var at) && feed.Now - at < quiet) return false;
        feed.toldAt[happened] = feed.Now;
        return true;
    }

    /// <summary>The first notice that shows this mission.</summary>
    public InfoTipUnit? FindMission(MissionData mission) =>
        infoList.Find(unit => unit.data?.mis is { } shown && shown.type == mission.type && shown.ID == mission.ID);

    public void Clear()
    {
        foreach (var unit in infoList) unit.Object.Destroy();
        infoList.Clear();
    }

    /// <summary>
    /// What was told in the other language is told in this one; a remark that nobody can translate any more goes. Missions change
    /// by themselves.
    /// </summary>
    public void TranslateNotices()
    {
        foreach (var unit in Others.Concat(topUnitList).Where(unit => unit.Exists() && !Translator.IsOurs(unit.data!.infoContent)).ToList())
        {
            if (Translator.Translate(unit.data!.infoContent) is { } ours)
            {
                unit.data.infoContent = ours;
                unit.FlashData(unit.data);
            }
            else if (infoList.Contains(unit) && Weight(unit) < 2) unit.DoDestroy();
        }
    }

    /// <summary>Takes the missions of the week off the feed.</summary>
    public void CleanWeekMis()
    {
        foreach (var unit in infoList.FindAll(unit => unit.misUnit is { isNextWeekMis: true })) unit.Object.Destroy();
        infoList.RemoveAll(unit => !unit.Exists());
    }

    public void OnShowInfoDetail(InfoTipUnit unit)
    {
        infoDetailShowWin.Object.Active = true;
        infoDetailShowWin.FlashData(unit);
    }

    public void OnShowInfoDetail(string title, string content)
    {
        infoDetailShowWin.Object.Active = true;
        infoDetailShowWin.FlashData(title, content);
    }

    /// <summary>An entry has gone.</summary>
    internal void DodestroyUnit(InfoTipUnit unit)
    {
        infoList.Remove(unit);
        if (topUnitList.Remove(unit)) PlaceTopRow();
        FlashUnitsPos();
    }

    /// <summary>Another notice drives nobody out. Missions always stay, and leave a place beside them.</summary>
    public bool HasRoom => (tasks.Active ? 1 : 0) + infoList.Count(unit => !unit.isLeaving && unit.Object.Active) < Most || !Passing.Any();

    int Most => Stage.Screen.Breadth >= 1 ? mostInWide : maxInfoNum;

    IEnumerable<InfoTipUnit> Others => infoList.Where(unit => unit.data?.mis == null && !unit.isLeaving);
    IEnumerable<InfoTipUnit> Passing => Others.Where(unit => unit.data is not { staysPut: true });

    InfoTipUnit? Create(InfoTipData data, Vector3 pos)
    {
        if (!HasRoom) MakeRoomFor(data);
        var layoutFile = data.mis != null ? "Hud/Notices/MissionNotice" : "Hud/Notices/Notice";
        var unit = Stage.Resources.Make(layoutFile, infoG)?.Get<InfoTipUnit>();
        if (unit == null) return null;
        unit.infoPos = pos;
        unit.FlashData(data);
        infoList.Insert(PlaceFor(data), unit);
        unit.Object.Position = new Vector3(0, -200 - infoList.Count * unitHight, 0);
        unit.ShowTipG(pos.LengthSquared() > 1e-10f);
        return unit;
    }

    /// <summary>Missions stay. Of the rest a passing remark goes first, and it drives out no warning.</summary>
    void MakeRoomFor(InfoTipData data)
    {
        var others = Passing.ToList();
        if (others.MinBy(Weight) is { } least && (Weight(least) == 0 || !IsRemark(data) || others.Count > 1)) least.DoDestroy();
    }

    /// <summary>A warning is repeated while it holds; an invitation is made only once.</summary>
    static int Weight(InfoTipUnit unit) => !IsRemark(unit.data) ? 1 : unit.opens != null ? 2 : 0;

    static bool IsRemark(InfoTipData? data) => data?.type is null or infoTipType.info;

    /// <summary>Main missions first, then those of the week, then everything else as it came.</summary>
    int PlaceFor(InfoTipData data)
    {
        if (data.mis == null) return infoList.Count;
        return data.mis.isActiveOnce == 1 ? 0 : Math.Max(0, infoList.FindIndex(unit => unit.data?.mis == null));
    }

    IEnumerable<Wait> Arrive(InfoTipUnit unit)
    {
        yield return Seconds(.3f);
        if (unit.Exists()) unit.Object.ShakeScale(.3f, .3f);
        MyTool.SetAudio("slip");
        yield return Seconds(.3f);
        FlashUnitsPos();
    }

    public void FlashUnitsPos()
    {
        layout?.Stop();
        layout = Run(Arrange());
    }

    IEnumerable<Wait> Arrange()
    {
        var line = tasks.Active ? 1 : 0;
        foreach (var unit in infoList.Where(unit => unit.Object.Active).ToList())
        {
            if (!unit.Exists()) continue;
            var target = new Vector3(0, -line++ * unitHight, 0);
            var distance = MathF.Abs(unit.Object.Position.Y - target.Y);
            var seconds = distance <= 10 ? 0 : MathF.Max(.1f, distance * .0005f);
            if (seconds == 0) unit.Object.Position = target;
            else unit.Object.MoveTo(target, seconds);
            unit.reached = true;
            if (seconds > 0) yield return Seconds(seconds);
        }
    }

    /// <summary>More than there is room for beside the purse of honour coins stand there smaller.</summary>
    void PlaceTopRow()
    {
        const float Purse = 146;
        var room = Stage.Screen.Width - showTopBut.Object.Parent!.Get<Anchor>()!.offset.X + TopStep / 2 - Purse;
        var scale = MathF.Min(1, room / (TopStep * Math.Max(1, topUnitList.Count)));
        (topBG.Scale, topBG.Position) = (new Vector3(scale), new Vector3((scale - 1) * TopStep / 2, 0, 0));
        for (var i = 0; i < topUnitList.Count; i++) topUnitList[i].Object.Position = new Vector3(i * TopStep, 0, 0);
    }

    void OnShowTopInfo()
    {
        ShowTopInfo = !ShowTopInfo;
        ShowTopRow();
    }

    void ShowTopRow()
    {
        topInfoArrowSign.Angles = new Vector3(0, 0, ShowTopInfo ? 0 : 180);
        topBG.Active = ShowTopInfo;
    }

    /// <summary>Without a main mission on the feed the next one is asked for.</summary>
    void FlashMainMis()
    {
        if (GameInfo.InstanceOrNull is { isInit: true } game && !infoList.Exists(unit => unit.misUnit is { isNextWeekMis: false }))
            Missions.Instance.OnGetRewardByMainMis(null);
    }
}
