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

    /// <summary>How much a factory has to learn before it can make these goods.</summary>
    static int PracticeFor(ScienceData research) => GameInfo.Instance.itemDefData.GetValueOrDefault(research.forItemId)?.activeExp ?? 0;

    void Fill()
    {
        centre.FlashData(Centre);
        var hasPipes = SteamManager.InstanceOrNull is { steamLevel: > 0 };
        // What is being researched has been paid for already.
        var open = Centre.data.scienceDataList.Where(research => research is { IsOpen: true, IsDone: false, IsBegun: false }
            && research.PreSCIsActive() && (hasPipes || !PipeOrder.RunsOnSteam(research.ID))).ToList();
        var byKind = open.ToLookup(research => research.type == ResearchCenter.UnlocksItem);
        var byPractice = byKind[true].Where(research => PracticeFor(research) > 0).OrderBy(PracticeFor);
        var byResearch = byKind[false].OrderBy(research => research.GetDefScNum());
        goods.Fill(byPractice.Take(Most), (ResearchUnitB row, ScienceData research) => row.FlashData(research));
        sciences.Fill(byResearch.Take(Most), (ResearchUnitC row, ScienceData research) => row.FlashData(research));
        (goodsTitle.Active, goods.Active) = (goods.Cells.Count > 0, goods.Cells.Count > 0);
        (sciencesTitle.Active, sciences.Active) = (sciences.Cells.Count > 0, sciences.Cells.Count > 0);
        back.Note = $"{Text("notes_points")} {Centre.data.techPoint}";
    }
}
