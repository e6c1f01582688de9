namespace Lamplight.Game.Flow;

/// <summary>
/// The last page of a week: its diary, its missions with their rewards, and the offers from which the next ones are
/// chosen. In the middle of a week it only shows how things stand.
/// </summary>
public sealed partial class LogAndMisWin : Script
{
    const int MostChosen = 3;
    const float OfferRate = .3f; // of each mission that fits
    const float RowHeight = 80, InfoBelow = 135, Half = 490;

    public List<Window> windows = []; // at the end of the week, and before
    public Label logContent = null!, rewardNum1 = null!, misINfoLabel = null!;
    public Widget curMisG = null!; // the missions of this week
    public Widget nextMisG = null!, rewardG = null!, ShowMisInfoWin = null!;
    public Widget settlementG = null!, previewG = null!; // the plate at the end of the week, and before
    public List<MisUnit> preWeekMisUnitList = [], nextWeekMisUnitList = [];
    public List<Button> previewButs = [];
    public Button weekEndRewardBut = null!, confirmBut = null!, closeShowMisInfoWinBut = null!;
    public float nextOffset;

    bool isSettlement;

    static GameInfo Game => GameInfo.Instance;

    protected override void Awake()
    {
        confirmBut.Click = OnConfirm;
        foreach (var button in previewButs) button.Click = OnConfirm;
        closeShowMisInfoWinBut.Click = OnCloseMisinfoWin;
        weekEndRewardBut.Click = OnGetReward;
        weekEndRewardBut.Enabled = () => rewardNum1.Active;
        weekEndRewardBut.Why = () => Text("已领取");
        Get<Widget>()!.Back = Back;
        foreach (var row in preWeekMisUnitList) row.CannotBeChosen();
        Stage.Messages.Listen<MisUnit>(MisUnit.onChoiceMis, this, OnChoiceMis);
        Stage.Messages.Listen<MisUnit>(MisUnit.showMisInfo, this, OnShowMisInfo);
    }

    public void FlashData(bool isSettlement)
    {
        this.isSettlement = isSettlement;
        Clock.Scale = .01f;
        ShowMisInfoWin.Active = false;
        var week = string.Format(Text("第几周"), TimeSystem.Instance.WeekIndex + (isSettlement ? 0 : 1));
        if (isSettlement && TimeSystem.Instance.salesOfWeek is > 0 and var sales) week += $"   {Text("售卖受益")} {Short(sales)}";
        foreach (var window in windows) window.Note = week;
        FlshLogData();
        FlashCurWeekMis();
        settlementG.Active = nextMisG.Active = rewardG.Active = isSettlement;
        previewG.Active = !isSettlement;
        // In a wide window the coming week stands beside the one that ends; before that one half is all there is.
        Get<Widget>()!.At = new Vector2(isSettlement || Stage.Screen.Breadth < 1 ? 0 : Half, 0);
        if (isSettlement) FlashNexWeekMis();
        rewardNum1.Active = SettlementManager.Instance.HasReward;
        rewardNum1.text = GetRewardV().ToString();
    }

    void FlashCurWeekMis()
    {
        var missions = Missions.Instance.weekMissionList;
        curMisG.Active = missions.Count > 0;
        for (var i = 0; i < preWeekMisUnitList.Count; i++)
        {
            var row = preWeekMisUnitList[i];
            row.Object.Active = i < missions.Count;
            if (i < missions.Count) row.FlashData(missions[i]);
        }
        nextOffset = 3 * RowHeight - RowHeight * missions.Count;
    }

    void FlashNexWeekMis()
    {
        nextMisG.At = new Vector2(0, Stage.Screen.Breadth < 1 ? nextOffset : 0);
        var offers = LoadNextWeekMissionData();
        for (var i = 0; i < nextWeekMisUnitList.Count; i++)
        {
            var row = nextWeekMisUnitList[i];
            row.isChoicet!.on = false;
            row.Object.Active = i < offers.Count;
            if (i < offers.Count) row.FlashData(offers[i]);
        }
    }

    /// <summary>Some of what the bunker is able to do by now; the page takes the first ones. There is always a choice.</summary>
    List<MissionData> LoadNextWeekMissionData()
    {
        var able = Game.misDefData.Values.Where(row => row.isActiveOnce != 1 && row.liveArea != 1 && row.lowLv <= Game.ResearchLevel
            && row.HasItsGun && row.IsWithinReach
            && (row.type != misType.activeSCNum || row.defNum <= (Game.researchCenter?.StepsToLearn ?? 0))).ToList();
        List<MissionData> offers;
        do offers = [.. able.Where(_ => Chance.Roll(OfferRate)).Select(row => row.Offer())];
        while (offers.Count < Math.Min(MostChosen, able.Count));
        Chance.Shuffle(offers);
        return offers;
    }

    void OnChoiceMis(MisUnit unit)
    {
        if (!nextWeekMisUnitList.Contains(unit) || Chosen().Count() <= MostChosen) return;
        unit.isChoicet!.on = false;
        Notices.ShowLine(Text("最多只能选择3个"));
    }

    IEnumerable<MisUnit> Chosen() => nextWeekMisUnitList.Where(row => row.Object.Active && row.isChoicet!.on);

    void OnShowMisInfo(MisUnit unit)
    {
        if (unit.mis is not { } mission || !Object.IsShown) return;
        misINfoLabel.text = Text(mission.misInfo);
        ShowMisInfoWin.Active = true;
        var row = Object.ToLocal(unit.Position);
        ShowMisInfoWin.At = new Vector2(0, row.Y - InfoBelow);
    }

    void OnCloseMisinfoWin() => ShowMisInfoWin.Active = false;

    /// <summary>The week can't go by unsettled, but its explanations can be closed.</summary>
    void Back()
    {
        if (ShowMisInfoWin.Active) OnCloseMisinfoWin();
        else if (!isSettlement) OnConfirm();
    }

    void OnConfirm()
    {
        var week = SettlementManager.Instance;
        if (!isSettlement)
        {
            week.OnExit();
            return;
        }
        // What was earned is paid, also to those who forgot to collect it.
        foreach (var row in preWeekMisUnitList.Where(row => row.Object.Active)) row.OnGetMisReward();
        if (week.HasReward) OnGetReward();
        Missions.Instance.weekMissionList = [.. Chosen().Select(row => row.mis!)];
        week.SetMisToMainPanel(false);
        week.needSave = true;
        week.OnOverSettlement();
    }

    static int GetRewardV() => Math.Min(TimeSystem.Instance.WeekIndex + 5, 15);

    void OnGetReward()
    {
        Hurry.Give(speedUps: GetRewardV());
        SettlementManager.Instance.NoteReward();
        rewardNum1.Active = false;
        Stage.Widgets.PlaySound("getClips");
    }
}
