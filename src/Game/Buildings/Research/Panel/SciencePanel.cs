namespace Lamplight.Game.Buildings;

/// <summary>
/// The research tree: a tab for each kind of research, a branch for each level of the research centre. Above it stand the
/// research that is under way and what the centre's next level brings.
/// </summary>
public sealed class SciencePanel : PanelBase<SciencePanel>
{
    const int LevelsAhead = 30; // kinds of research further away have no tab yet

    public RoomBanner banner = null!;
    public Label matANum = null!, powerNum = null!;
    public ResearchUnderWay curNode = null!;
    public NextCentreLevel nextLevel = null!;
    public Grid leftSideBG = null!, uiUnitBG = null!; // the tabs, the branches
    public ScrollView mScrollView = null!;
    public TechinfoWinB techeInfoWinB = null!;

    public int curType; // the kind of research that is shown
    public List<ScTypeTitle> typeList = [];
    public List<SCStepLevelUnit> stepUnitList = [];

    Every refresh = new(1);
    ScienceData? underWay;

    static GameInfo Game => GameInfo.Instance;

    /// <summary>What could be begun now, if it can be paid.</summary>
    public static IEnumerable<ScienceData> OpenResearches(int type) =>
        Game.researchCenter!.data.scienceDataList.Where(research => research.type == type && research is { IsOpen: true, IsDone: false });

    protected override void Start()
    {
        matANum.Text = () => Short(Price.StockOf(Ids.zombieClipID));
        powerNum.Text = () => Short(Price.StockOf(Ids.electricID));
    }

    protected override bool HidesDisplay => true;

    /// <summary>Opens on the page that the main mission is about, else on the last one.</summary>
    public override void FlashData()
    {
        if (Game.researchCenter is { curScData: null, Wanted: { } wanted }) curType = wanted.type;
        Open();
    }

    void Open()
    {
        if (!Game.researchCenter.Exists() || !Game.isInit) return;
        if (ResearchCenter.IsDark)
        {
            ResearchCenterPanel.InstanceOrNull?.ShowActiveWin();
            return;
        }
        base.FlashData();
        var types = Game.scienceDefData.Values.Where(research => research.activeLevel < Game.ResearchLevel + LevelsAhead)
            .Select(research => research.type).Distinct().ToList();
        if (!types.Contains(curType)) curType = types.Find(type => OpenResearches(type).Any()) is > 0 and var useful ? useful : types[0];
        FlashScTypeTitle(types);
        FlashRearcheUnitByType(curType);
    }

    /// <summary>Opens the tree where this research stands, for whoever needs it.</summary>
    public void ShowResearch(ScienceData research)
    {
        curType = research.type;
        Open();
        if (IsOpen) techeInfoWinB.FlashData(research);
    }

    public override void OnExit()
    {
        base.OnExit();
        techeInfoWinB.OnExit();
        if (Game.researchCenter is { } centre && centre.Exists()) centre.homeClickUnit?.ShowOrHideDetail(false);
    }

    void FlashScTypeTitle(List<int> types)
    {
        typeList.Clear();
        leftSideBG.Fill(types, (ScTypeTitle tab, int type) =>
        {
            tab.FlashData(type);
            tab.Tab.on = type == curType;
            typeList.Add(tab);
        });
    }

    /// <summary>Shows one kind of research, beginning where there is still something to learn.</summary>
    public void FlashRearcheUnitByType(int type)
    {
        curType = type;
        techeInfoWinB.OnExit();
        FlashCurScNode();
        stepUnitList.Clear();
        var levels = Game.scienceDefData.Values.Where(research => research.type == type)
            .GroupBy(research => research.activeLevel).OrderBy(level => level.Key);
        uiUnitBG.Fill(levels, (SCStepLevelUnit branch, IGrouping<int, ScienceData> level) =>
        {
            branch.FlashData(type, level.Key, [.. level.Select(research => research.ID)]);
            stepUnitList.Add(branch);
        });
        mScrollView.Reset();
        var first = stepUnitList.Find(branch => branch.unitList.Exists(node => node.data is { IsDone: false }));
        if (first == null) return;
        // Coming from the end, the branch stops at the upper edge.
        mScrollView.Reveal(stepUnitList[^1].Object);
        mScrollView.Reveal(first.Object);
    }

    public void FlashCurScNode()
    {
        if (Game.researchCenter is not { } centre || !centre.Exists()) return;
        banner.Show(centre);
        var speed = $"{Text("研究速度")} {Tones.InGood($"{(int)(centre.GetCurEffectV() * 100 + .1f)}%")}";
        banner.facts.text = centre.actorList.Count > 0 ? speed : $"{speed}   {Tones.InBad(Text("未添加管理人员"))}";
        underWay = centre.curScData;
        curNode.FlashData(centre);
        nextLevel.FlashData(centre);
    }

    /// <summary>Something was begun or finished.</summary>
    public void Redraw()
    {
        FlashCurScNode();
        foreach (var tab in typeList) tab.FlashData(tab.scType);
        foreach (var node in stepUnitList.SelectMany(branch => branch.unitList)) node.FlashData();
    }

    protected override void Update()
    {
        if (!IsOpen || !refresh.Due()) return;
        if (Game.researchCenter?.curScData == underWay) FlashCurScNode();
        else Redraw();
    }

    /// <summary>Also called by the windows of the centre, which then make way for the tree.</summary>
    public void OnShowTechInfo(SCNodeUnit unit)
    {
        if (unit.data is { } research) OnShowTechInfo(research);
    }

    public void OnShowTechInfo(ScienceData research)
    {
        if (IsOpen) techeInfoWinB.FlashData(research);
        else
        {
            ResearchCenterPanel.InstanceOrNull?.OnExit();
            ShowResearch(research);
        }
    }

    /// <summary>The centre's upgrade leads back here.</summary>
    public void OnUpgrade()
    {
        OnExit();
        BuildingUpgradeWin.InstanceOrNull?.FlashData(Game.researchCenter!, this);
    }
}
