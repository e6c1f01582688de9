namespace Lamplight.Game.Flow;

/// <summary>The saved games: the running one on top, then those that the player has kept.</summary>
public sealed class ArchivePanel : Script
{
    public SceneObject view = null!;
    public ArchievUnit curArchievUnit = null!;
    public ScrollView scrollview = null!;
    public Grid uiUnitBG = null!;
    public Widget emptyTip = null!;
    public Button exitBut = null!;
    public WarringWin question = null!;

    protected override void Awake()
    {
        exitBut.Click = view.Get<Widget>()!.Back = OnExit;
    }

    public void FlashData()
    {
        var kept = ArchiveInfo.Instance.archiveList;
        view.Active = true;
        curArchievUnit.FlashData(ArchiveInfo.Instance.curArchive!);
        uiUnitBG.Fill(kept.OrderBy(save => save.dayIndex), (ArchievUnit row, archiveData save) =>
        {
            row.Object.Name = "week_" + save.dayIndex;
            row.FlashData(save);
        });
        (scrollview.Active, emptyTip.Active) = (kept.Count > 0, kept.Count == 0);
        scrollview.Reset();
    }

    /// <summary>A kept game takes the place of the running one; nobody loses that by a tap.</summary>
    public void OnChoiceArchive(archiveData data)
    {
        var running = ArchiveInfo.Instance.curArchive;
        if (data.dayIndex == ArchiveInfo.Running || running == null) TakeUp(data);
        else question.FlashData(string.Format(Text("换掉当前进度"), running.DayText, running.TimeText), TakeUp, data);
    }

    void TakeUp(archiveData data)
    {
        OnExit();
        ArchiveInfo.Instance.LoadOneArchive(data);
    }

    public void OnExit() => view.Active = false;
}
