/*
 * Shows the archive's achievements, diary pages, gene samples and building plans on four tabs. The
 * base class's FlashData calls Fill once it has found a room with data, and Fill rebuilds all four
 * grids whichever tab is on. A change of tab therefore only has to refresh the count through
 * ShowCount. The button sells a call for visitors, which the room's CallGuests carries out.
 */
namespace Lamplight.Game.Rocket;

/// <summary>
/// The Ember's archive: what has been achieved hangs on its wall, the pages of the diary stand on its shelf. The week's page
/// leads here too, long before the Ember stands; once it does, visitors pay to see all that.
/// </summary>
public sealed class RockResourceCenter_Panel : RocketPanel<RockResourceCenter_Panel>
{
    /// <summary>
    /// Used for both the offer's words and the call itself, so the number promised is the number
    /// called.
    /// </summary>
    const int VisitorsForWater = 20;

    public Label achiemvmentV = null!, fee = null!;
    public Grid uiUnitBG = null!, pages = null!, jars = null!, sheets = null!;
    public HurryButton askClientBut = null!;
    public SceneObject visitors = null!, ways = null!;
    public Toggle lids = null!, diary = null!, samples = null!, plans = null!;
    public LogShowWin page = null!;

    RockResourceCenter Archive => (RockResourceCenter)Room!;
    static Price Call => Price.Water(1);
    static string CallWords => string.Format(Text("archive_call"), VisitorsForWater);

    protected override bool KeepsPace => true;

    protected override void Start()
    {
        diary.Changed = samples.Changed = plans.Changed = _ => ShowCount();
        askClientBut.Button.Click = OnAskClient;
        fee.Text = () => string.Format(Text("archive_fee"), Archive.GetOriPriceV());
    }

    protected override void Fill()
    {
        // Part 202 puts up with 202 - 200 = 2 boulders above it; with more, the window still fills
        // but hides visitors, ways and components.
        var isReached = Archive.CanShowUI();
        visitors.Active = ways.Active = rocketPartsUnit.Object.Active = isReached;
        if (!diary.on && !samples.on && !plans.on) lids.on = true;
        // The sort is stable, so achievements in the same state keep their order from the list.
        uiUnitBG.Fill(Archive.data.achievmentList.OrderBy(Order), (AchievementUnit unit, AchievementData achievement) => unit.FlashData(achievement));
        // ActiveOnLog appends, so reversing the list puts the page kept last in front.
        pages.Fill(Enumerable.Reverse(Archive.logList), (DiaryPage cell, LogData log) =>
        {
            cell.Show(log);
            cell.Get<Widget>()!.Click = () => page.FlashData(log);
        });
        jars.Fill(Enumerable.Reverse(Archive.geneList), (GeneJar jar, GeneData gene) => jar.Show(gene));
        sheets.Fill(ResearchCenter.Planned, (PlanCard sheet, int room) => sheet.Show(room, HasPlan(room)));
        askClientBut.Show(CallWords, Call);
        ShowCount();
    }

    /// <summary>What can be collected comes first, what has been last.</summary>
    static int Order(AchievementData achievement) => achievement.hasGet ? 2 : achievement.curV >= achievement.defNum ? 0 : 1;

    static bool HasPlan(int room) => GameInfo.Instance.researchCenter?.HasAtlas(room) == true;

    void ShowCount()
    {
        var collected = Archive.data.achievmentList.Count(achievement => achievement.hasGet);
        // The first tab found on in this order decides; the lids are what remains when none of the
        // three is.
        var (words, have, most) = samples.on ? ("archive_jars", Archive.geneList.Count, RockResourceCenter.MostSamples)
            : diary.on ? ("archive_pages", Archive.logList.Count, RockResourceCenter.MostPages)
            : plans.on ? ("archive_found_plans", ResearchCenter.Planned.Count(HasPlan), ResearchCenter.Planned.Count())
            : ("archive_lids", collected, Archive.data.achievmentList.Count);
        achiemvmentV.text = string.Format(Text(words), $"{have}/{most}");
    }

    void OnAskClient() => Call.PayAfterQuestion(CallWords, () =>
    {
        // This also raises calledGuests, so visitors who haven't paid yet are called again after a
        // load or a raid.
        Archive.CallGuests(VisitorsForWater);
        OnExit();
    });
}
