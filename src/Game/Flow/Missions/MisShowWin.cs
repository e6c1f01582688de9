/*
 * Draws the running missions from what Missions holds. The rows change only when FlashData is
 * called, while the score bar and its label fetch their values themselves. A row asks for its
 * description through a message, which Explain answers.
 */
namespace Lamplight.Game.Flow;

/// <summary>The missions that run: the main one and those of the week. A page of the information centre.</summary>
public sealed class MisShowWin : Script
{
    public ScrollView mScrollview = null!;
    public Grid uiUnitBG = null!;
    public MisUnit mainMisUnit = null!;
    public Widget emptyTip = null!, allDone = null!;
    public Widget score = null!;
    public Bar misScoreSlider = null!;
    public Label misScoreLabel = null!;

    protected override void Awake()
    {
        Stage.Messages.Listen<MisUnit>(MisUnit.showMisInfo, this, Explain);
        misScoreSlider.Value = () => Missions.Instance.crossMisNum / (float)Missions.FullScore;
        // Capped, because the points fall only when all three parcels have been opened: 17 points
        // read 15/15.
        misScoreLabel.Text = () => $"{Math.Min(Missions.Instance.crossMisNum, Missions.FullScore)}/{Missions.FullScore}";
    }

    void Explain(MisUnit row)
    {
        // Rows elsewhere send the same message, so a hidden page keeps silent.
        if (Object.IsShown && row.mis is { } mission)
            InfoTipManager.InstanceOrNull?.OnShowInfoDetail(Text(mission.misContent), Text(mission.misInfo));
    }

    public void FlashData()
    {
        var (main, week) = (Missions.Instance.curMainMisData, Missions.Instance.weekMissionList);
        Object.Active = true;
        allDone.Active = main is not { hasGeted: false }; // behind the last one comes no other
        mainMisUnit.Object.Active = !allDone.Active;
        // Without a mission this returns at once, and the hidden row keeps its old contents.
        mainMisUnit.FlashData(main);
        uiUnitBG.Fill(week, (MisUnit row, MissionData mission) =>
        {
            // Both settings come before FlashData, which reads them to place the words and to show
            // the info button.
            row.isNextWeekMis = true;
            row.CannotBeChosen();
            row.FlashData(mission);
        });
        for (var i = 0; i < uiUnitBG.Cells.Count; i++) Appear(uiUnitBG.Cells[i], i);
        emptyTip.Active = week.Count == 0;
        score.Active = Missions.ShowsScore;
        mScrollview.Reset();
    }

    /// <summary>One row after another grows to its size.</summary>
    static void Appear(SceneObject row, int order)
    {
        row.Scale = new Vector3(.3f);
        row.ScaleTo(1, .3f).After(order * .03f).RealTime();
    }
}
