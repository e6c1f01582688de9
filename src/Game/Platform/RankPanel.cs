namespace Lamplight.Game.Platform;

/// <summary>How long the lamp has burned and what was fought off, in chalk, and how others are doing.</summary>
public sealed partial class RankPanel : PanelBase<RankPanel>
{
    public Toggle survivalDayBut = null!, battleRankBut = null!;
    public Button flashRank = null!;
    public ScrollView mScrollView = null!;
    public Grid uiUnitBG = null!;
    public RankUIUnit selfUnit = null!;
    public ChalkMarks chalk = null!;
    public Label curRank = null!, record = null!;

    [NotBuilt] public static void OnSetRank(bool isSurvivalDay, int value) { }
}
