namespace Lamplight.Game.Tutorial;

/// <summary>The book on the table by the lamp: whom and what the Keeper has met, and who is still missing.</summary>
public sealed class IllustratedHandbookPanel : PanelBase<IllustratedHandbookPanel>
{
    public ScrollView mScrollView = null!;
    public Grid uiUnitBG = null!;
    /// <summary>The same for rooms and stories, whose photographs are wide.</summary>
    public Grid pictures = null!;
    /// <summary>Of the open chapter: where to find who is missing, and what somebody once wrote at its foot.</summary>
    public Label title = null!, tip = null!, margin = null!, count = null!;
    /// <summary>Shown when a chapter is complete.</summary>
    public Widget whole = null!;
    /// <summary>One for each chapter, down the book's long side.</summary>
    public List<Toggle> chapters = [];

    Chapter? open;
    HandbookUnit? curUnit;

    protected override bool HidesDisplay => true;

    protected override void Start()
    {
        foreach (var tab in chapters)
        {
            var chapter = Array.Find(Chapter.All, one => one.Name == tab.Object.Name)!;
            tab.Click = () => OpenAt(chapter);
        }
    }

    public override void FlashData()
    {
        base.FlashData();
        foreach (var tab in chapters) tab.Active = Array.Exists(Chapter.All, chapter => chapter.Name == tab.Object.Name && chapter.IsBegun);
        // The first time it opens where there is something to see.
        OpenAt(open ?? Chapter.All.First(chapter => chapter.Entries().Any(chapter.IsKnown)));
    }

    void OpenAt(Chapter chapter)
    {
        (open, curUnit) = (chapter, null);
        if (HandBookInfoWin.InstanceOrNull is { IsOpen: true } page) page.OnExit();
        foreach (var tab in chapters) tab.on = tab.Object.Name == chapter.Name;
        var entries = chapter.Entries().ToList();
        var known = entries.Count(chapter.IsKnown);
        (title.text, tip.text, margin.text) = (chapter.Title, Text("handbookTip_" + chapter.Name), Text("margin_" + chapter.Name));
        count.text = $"{known}/{entries.Count}";
        whole.Active = known == entries.Count;
        (uiUnitBG.Active, pictures.Active) = (!chapter.ArePictures, chapter.ArePictures);
        (chapter.ArePictures ? pictures : uiUnitBG).Fill(entries, (HandbookUnit unit, int id) =>
        {
            unit.Show(id, chapter);
            unit.Get<Widget>()!.Click = () => OnChoose(unit);
        });
        mScrollView.Reset();
    }

    void OnChoose(HandbookUnit unit)
    {
        if (curUnit.Exists()) curUnit.OnCancelClick();
        curUnit = unit;
        unit.OnClickSelf();
        if (unit.isActive) HandBookInfoWin.Instance.FlashData(unit.id);
        else Notices.ShowLine("unitIsUnactived");
    }
}
