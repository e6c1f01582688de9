namespace Lamplight.Game.Flow;

/// <summary>The saved games: the running one on top, then those that the player has kept.</summary>
public sealed class ArchivePanel : Script, IHasSample
{
    public SceneObject view = null!;
    public ArchievUnit curArchievUnit = null!;
    public ScrollView scrollview = null!;
    public Grid uiUnitBG = null!;
    public Widget emptyTip = null!;
    public Button exitBut = null!;

    protected override void Awake()
    {
        exitBut.Click = view.Get<Widget>()!.Back = OnExit;
    }

    public void FlashData() => Show(ArchiveInfo.Instance.curArchive!, ArchiveInfo.Instance.archiveList);

    void Show(archiveData running, List<archiveData> kept)
    {
        view.Active = true;
        curArchievUnit.FlashData(running, Text("当前"));
        uiUnitBG.Fill(kept.Index(), (ArchievUnit row, (int Index, archiveData Data) save) =>
        {
            row.Object.Name = "week_" + save.Data.dayIndex;
            row.FlashData(save.Data, $"#{save.Index + 1}");
        });
        (scrollview.Active, emptyTip.Active) = (kept.Count > 0, kept.Count == 0);
        scrollview.Reset();
    }

    public void OnChoiceArchive(archiveData data)
    {
        OnExit();
        ArchiveInfo.Instance.LoadOneArchive(data);
    }

    public void OnExit() => view.Active = false;

    void IHasSample.ShowSample()
    {
        var saves = Enumerable.Range(0, 4).Select(slot => new archiveData
        {
            dayIndex = slot == 0 ? ArchiveInfo.Running : slot * 1000, day = 13.6f + 11 * slot, coinNum = 1250 + 14000 * slot,
            oxygenLastDay = 3.5f, foodLastDay = 12, drugLastDay = 999,
        }).ToList();
        Show(saves[0], saves[1..]);
    }
}
