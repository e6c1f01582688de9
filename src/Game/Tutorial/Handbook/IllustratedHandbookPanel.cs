namespace Lamplight.Game.Tutorial;

/// <summary>The book on the table by the lamp: whom and what the Keeper has met, and who is still missing.</summary>
public sealed partial class IllustratedHandbookPanel : PanelBase<IllustratedHandbookPanel>
{
    public Toggle tabA = null!, tabB = null!;
    public ScrollView mScrollView = null!;
    public Grid uiUnitBG = null!;
    /// <summary>Of the open chapter: where to find who is missing, and what somebody once wrote at its foot.</summary>
    public Label title = null!, tip = null!, margin = null!, count = null!;
    /// <summary>Shown when a chapter is complete.</summary>
    public Widget whole = null!;
    /// <summary>One for each chapter, down the book's long side.</summary>
    public List<Toggle> chapters = [];
}
