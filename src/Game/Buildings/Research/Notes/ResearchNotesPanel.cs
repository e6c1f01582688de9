namespace Lamplight.Game.Buildings;

/// <summary>The foreman's list: what the bunker can learn besides research, by practice, by building, or by paying attention.</summary>
public sealed class ResearchNotesPanel : PanelBase<ResearchNotesPanel>
{
    const int Most = 4; // of each kind, the cheapest

    public ResearchUnit centre = null!;
    public Grid goods = null!, sciences = null!;
    public SceneObject goodsTitle = null!, sciencesTitle = null!;
    public Window back = null!;

    Every second = new(1);

    static ResearchCenter Centre => GameInfo.Instance.researchCenter!;

    protected override bool KeepsPace => true;

    public override void FlashData()
    {
        if (!Centre.Exists()) return;
        base.FlashData();
        Fill();
    }

    protected override void Update()
    {
        if (IsOpen && second.Due()) Fill();
    }

    void Fill()
    {
        centre.FlashData(Centre);
        var open = Centre.data.scienceDataList.Where(research => research is { IsOpen: true, IsDone: false } && research.PreSCIsActive()).ToList();
        var made = open.FindAll(research => research.type == ResearchCenter.UnlocksItem && GameInfo.Instance.itemDefData.GetValueOrDefault(research.forItemId) is { activeExp: > 0 });
        goods.Fill(made.OrderBy(research => GameInfo.Instance.itemDefData[research.forItemId].activeExp).Take(Most), (ResearchUnitB row, ScienceData research) => row.FlashData(research));
        sciences.Fill(open.Where(research => research.type != ResearchCenter.UnlocksItem).OrderBy(research => research.GetDefScNum()).Take(Most), (ResearchUnitC row, ScienceData research) => row.FlashData(research));
        (goodsTitle.Active, goods.Active) = (goods.Cells.Count > 0, goods.Cells.Count > 0);
        (sciencesTitle.Active, sciences.Active) = (sciences.Cells.Count > 0, sciences.Cells.Count > 0);
        back.Note = $"{Text("notes_points")} {Centre.data.techPoint}";
    }
}
