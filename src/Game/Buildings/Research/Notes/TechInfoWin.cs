namespace Lamplight.Game.Buildings;

/// <summary>A research on the drawing board: the plan, what it does, what it costs, what it opens, and what is still missing.</summary>
public sealed class TechInfoWin : PanelBase<TechInfoWin>, IHasSample
{
    const int MostThings = 6;

    public Window back = null!;
    public Label techInfoContent = null!, activeWarring = null!, does = null!, time = null!;
    public PriceLine cost = null!;
    public Sprite diagram = null!;
    public Grid opens = null!;
    public PipeOrder steamBuildingG = null!;

    ScienceData? data;
    Every second = new(1);

    static GameInfo Game => GameInfo.Instance;

    protected override bool KeepsPace => true;

    /// <summary>The button of a research leads here.</summary>
    public override void FlashData()
    {
        if (SciencePanel.InstanceOrNull?.techeInfoWinB.data is { } research) FlashData(research);
    }

    public void FlashData(ScienceData research)
    {
        data = research;
        base.FlashData();
        (back.Title, diagram.sprite) = (ResearchSign.NameOf(research), ResearchSign.PictureOf(research));
        (techInfoContent.text, does.text) = (Text("SCContent_" + research.ID), Text("SCAttr_" + research.ID));
        opens.Fill(OpenedBy(research).Take(MostThings), (thing, id) => thing.Get<Sprite>()!.sprite = id.ToString());
        Show(research);
    }

    protected override void Update()
    {
        if (IsOpen && data != null && second.Due()) Show(data);
    }

    void Show(ScienceData research)
    {
        cost.Show(ResearchSign.PriceOf(research).Parts[0]);
        time.text = GUItool.TimeDispley(Game.researchCenter!.SecondsFor(research));
        activeWarring.text = string.Join('\n', Lacks(research).Select(reason => "* " + reason));
        activeWarring.Active = activeWarring.text != "";
        steamBuildingG.Show(research);
    }

    /// <summary>A room's goods, or what goods are made of.</summary>
    static IEnumerable<int> OpenedBy(ScienceData research) => research.type switch
    {
        (int)scienceType.buildingActive => Game.itemDefData.Values.Where(item => item.building == research.forItemId).Select(item => item.ID),
        ResearchCenter.UnlocksItem when Game.itemDefData.TryGetValue(research.forItemId, out var item) => ItemUnit.RecipeOf(item).Select(part => part.Key),
        _ => research.forItemId > 99 ? [research.forItemId] : [],
    };

    static IEnumerable<string> Lacks(ScienceData research)
    {
        if (research.IsDone) yield break;
        if (!research.IsOpen) yield return string.Format(Text("research_opens_at"), research.activeLevel + 1, Game.ResearchLevel + 1);
        foreach (var before in new[] { research.preScienceA, research.preScienceB })
            if (!Game.researchCenter!.ScienceIsActievd(before)) yield return Text("需要前置科技点解锁！") + Text("SC_" + before);
        if (!research.IsBegun && ResearchSign.PriceOf(research).Why() is { Length: > 0 } why) yield return why;
    }

    void IHasSample.ShowSample() => SampleRoom.Show(this, Ids.reseachCenterID, centre =>
        FlashData(centre.data.scienceDataList.First(research => research is { type: (int)scienceType.buildingActive, IsOpen: false })));
}
