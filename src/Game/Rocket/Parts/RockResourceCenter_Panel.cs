namespace Lamplight.Game.Rocket;

/// <summary>
/// The Ember's archive: what has been achieved hangs on its wall, the pages of the diary stand on its shelf. The week's page
/// leads here too, long before the Ember stands.
/// </summary>
public sealed partial class RockResourceCenter_Panel : PanelBase<RockResourceCenter_Panel>
{
    const int MostPages = 31;

    public Label achiemvmentV = null!;
    public ScrollView mScrollView = null!;
    public Grid uiUnitBG = null!, pages = null!;
    public Button askClientBut = null!, upBut = null!, downBut = null!;
    public Toggle lids = null!, diary = null!;
    public LogShowWin page = null!;

    static RockResourceCenter? Archive => RocketManager.InstanceOrNull?.resourceCenter;

    protected override bool KeepsPace => true;

    protected override void Start()
    {
        // Guests and the order of the wall come with the Ember.
        askClientBut.Active = upBut.Active = downBut.Active = false;
        (lids.Click, diary.Click) = (ShowCount, ShowCount);
    }

    public override void FlashData()
    {
        if (Archive is not { HasData: true } archive) return;
        base.FlashData();
        if (!diary.on) lids.on = true;
        uiUnitBG.Fill(archive.data.achievmentList.OrderBy(Order), (AchievementUnit unit, AchievementData achievement) => unit.FlashData(achievement));
        pages.Fill(Enumerable.Reverse(archive.logList), (DiaryPage cell, LogData log) =>
        {
            cell.Show(log);
            cell.Get<Widget>()!.Click = () => page.FlashData(log);
        });
        ShowCount();
    }

    /// <summary>What can be collected comes first, what has been last.</summary>
    static int Order(AchievementData achievement) => achievement.hasGet ? 2 : achievement.curV >= achievement.defNum ? 0 : 1;

    void ShowCount()
    {
        if (Archive is not { HasData: true } archive) return;
        var reached = archive.data.achievmentList.Count(achievement => achievement.curV >= achievement.defNum);
        achiemvmentV.text = diary.on
            ? string.Format(Text("archive_pages"), $"{archive.logList.Count}/{MostPages}")
            : string.Format(Text("archive_lids"), $"{reached}/{archive.data.achievmentList.Count}");
    }

    /// <summary>Whatever was open before goes on at its own pace.</summary>
    public override void OnExit() => HideOrShow(false);
}
