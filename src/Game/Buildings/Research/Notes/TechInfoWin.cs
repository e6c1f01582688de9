/*
 * Explains a single research and keeps the figures current while the window is open. FlashData
 * stores the research and fills what stays the same, namely title, texts and pictures; Show fills
 * cost, time, warnings and pipes, and Update repeats it alone several times a second. The reasons
 * against the research are gathered by Lacks, the pictures by OpenedBy.
 */
namespace Lamplight.Game.Buildings;

/// <summary>A research on the drawing board: the plan, what it does, what it costs, what it opens, and what is still missing.</summary>
public sealed class TechInfoWin : PanelBase<TechInfoWin>
{
    const int MostThings = 6;

    public Window back = null!;
    public Label techInfoContent = null!, activeWarring = null!, does = null!, time = null!;
    public PriceLine cost = null!;
    public Sprite diagram = null!;
    public Grid opens = null!;
    public PipeOrder steamBuildingG = null!;

    /// <summary>
    /// Null until a research has first been shown; Update waits for that.
    /// </summary>
    ScienceData? data;
    Every refresh = new(.2f); // what is short must fit the stock above it

    static GameInfo Game => GameInfo.Instance;

    protected override bool KeepsPace => true;

    /// <summary>The button of a research leads here.</summary>
    public override void FlashData()
    {
        // Takes the research that SciencePanel has in its own info window; without one, nothing is
        // changed.
        if (SciencePanel.InstanceOrNull?.techeInfoWinB.data is { } research) FlashData(research);
    }

    public void FlashData(ScienceData research)
    {
        data = research;
        // The base version on purpose: the override without arguments would fetch SciencePanel's
        // research and call back into this method.
        base.FlashData();
        (back.Title, diagram.sprite) = (ResearchSign.NameOf(research), ResearchSign.PictureOf(research));
        (techInfoContent.text, does.text) = (Text("SCContent_" + research.ID), Text("SCAttr_" + research.ID));
        // Filled only here, since the things opened don't change with the stock.
        opens.Fill(OpenedBy(research).Take(MostThings), (thing, picture) => thing.Get<Sprite>()!.sprite = picture);
        Show(research);
    }

    protected override void Update()
    {
        if (IsOpen && data != null && refresh.Due()) Show(data);
    }

    void Show(ScienceData research)
    {
        // Only the first part of the price has room in this line.
        cost.Show(ResearchSign.PriceOf(research).Parts[0]);
        time.text = GUItool.TimeDispley(Game.researchCenter!.SecondsFor(research));
        activeWarring.text = string.Join('\n', Lacks(research).Select(reason => "* " + reason));
        activeWarring.Active = activeWarring.text != "";
        steamBuildingG.Show(research);
    }

    /// <summary>Pictures of a room's goods, of a gun and what it eats, or of whatever gets better.</summary>
    static IEnumerable<string> OpenedBy(ScienceData research) => research.type switch
    {
        (int)scienceType.buildingActive =>
            Game.itemDefData.Values.Where(item => item.building == research.forItemId).Select(item => item.ID.ToString()),
        (int)scienceType.weaponActive when Game.weaponDefData.TryGetValue(research.forItemId, out var gun) =>
            [ResearchSign.PictureOf(research), gun.bulletId.ToString()],
        _ => [ResearchSign.PictureOf(research)],
    };

    /// <summary>
    /// Gives one line for each thing in the way, and several may apply at once; a finished research
    /// has none.
    /// </summary>
    static IEnumerable<string> Lacks(ScienceData research)
    {
        if (research.IsDone) yield break;
        // Both levels count from 0 and are shown from 1: an activeLevel of 3 at ResearchLevel 2
        // reads as 4 and 3.
        if (!research.IsOpen) yield return string.Format(Text("research_opens_at"), research.activeLevel + 1, Game.ResearchLevel + 1);
        if (research.WhyBuried is { Length: > 0 } buried) yield return buried;
        // Each unknown forerunner gets its own line, so there may be two.
        foreach (var before in new[] { research.preScienceA, research.preScienceB })
            if (!ResearchCenter.Knows(before)) yield return Text("需要前置科技点解锁！") + Text("SC_" + before);
        // The type is tested first because forItemId is an item only for this type; elsewhere it
        // can be a room or a gun.
        if (research.type == ResearchCenter.UnlocksItem && Boiler.WhyNot(research.forItemId) is { } steam) yield return Text(steam);
        // Once begun, a research has been paid for, so an empty purse is no longer a reason.
        if (!research.IsBegun && ResearchSign.PriceOf(research).Why() is { Length: > 0 } why) yield return why;
    }
}
