/*
 * Shows a single research and lets the player begin, resume, hurry or unlock it. The public
 * FlashData takes the research, fills in what stays the same and then calls the private one, which
 * Update repeats every second for progress, price and buttons. The field data ties it together:
 * null means closed, and the button rules, the refresh and the click handlers test it. After a
 * change SciencePanel is redrawn too, so that the tree agrees with the window.
 */
namespace Lamplight.Game.Buildings;

/// <summary>One research in full: what it is good for, what it takes, and the button that begins, resumes or finishes it.</summary>
public sealed class TechinfoWinB : Script
{
    public Sprite scienceIcon = null!, scTypeIcon = null!;
    public Label scienceName = null!, scType = null!, stepV = null!, scAttrV = null!, scContent = null!;
    public Grid opens = null!; // the goods that a new room makes, or what new goods are made of
    public Label opensTitle = null!;
    public SceneObject thingsG = null!, matG = null!, activTip = null!; // the cost, or that it is learnt
    public PriceLine price = null!;
    public Label techPointNum = null!, curTechePointV = null!;
    public Bar techeSlider = null!;
    public Label inScTip = null!; // how things stand
    public Button activeBut = null!, upgradeBut = null!, closeBut = null!;
    public HurryButton atOnceBut = null!;
    public PipeOrder steamBuildingG = null!; // what steam flows through

    public ScienceData? data;

    Every refresh = new(1);

    static GameInfo Game => GameInfo.Instance;
    static ResearchCenter Centre => Game.researchCenter!;

    protected override void Awake()
    {
        (activeBut.Click, closeBut.Click, Get<Widget>()!.Back) = (OnActive, OnExit, OnExit);
        // A research already begun can be resumed without a look at the price. Otherwise its cost
        // must be there and WhyBuried must be empty; with no research at all the comparison with
        // null fails and the button stays off.
        activeBut.Enabled = () => data is { IsBegun: true } || price.Part.IsThere && data?.WhyBuried == "";
        activeBut.Why = () => data == null ? "" : data.WhyBuried is { Length: > 0 } buried ? buried : ResearchSign.PriceOf(data).Why();
        // A buried research leads to the boulder, any other to what is lacking, in line with the
        // reason that Why gives.
        activeBut.Lead = () => data != null && (data.WhyBuried == "" ? ResearchSign.PriceOf(data).LeadToLacking() : LeadToBoulder());
        activeBut.Text = () => Text(data is { IsBegun: true } ? "research_resume" : "research_begin");
        atOnceBut.Button.Click = OnAtOnce;
        upgradeBut.Click = () => SciencePanel.InstanceOrNull?.OnUpgrade();
    }

    public void FlashData(ScienceData? research)
    {
        data = research;
        Object.Active = research != null;
        if (research == null) return;
        (scienceIcon.sprite, scienceName.text) = (ResearchSign.PictureOf(research), ResearchSign.NameOf(research));
        scTypeIcon.sprite = "scType_" + research.type;
        scType.text = Text(scTypeIcon.sprite);
        scContent.text = Text("SCContent_" + research.ID);
        scAttrV.text = Text("SCAttr_" + research.ID);
        ShowThings(research);
        FlashData();
    }

    void ShowThings(ScienceData research)
    {
        const int most = 7;
        // A research for a room lists the goods made there, one for goods lists the parts of their
        // recipe. An item missing from the table fails the second case's condition and ends in the
        // empty default, which hides the whole section further down.
        var (title, things) = research.type switch
        {
            (int)scienceType.buildingActive =>
                ("research_makes", Game.itemDefData.Values.Where(item => item.building == research.forItemId).Select(item => item.ID)),
            ResearchCenter.UnlocksItem when Game.itemDefData.TryGetValue(research.forItemId, out var item) =>
                ("research_made_of", ItemUnit.RecipeOf(item).Select(part => part.Key)),
            _ => ("", []),
        };
        opens.Fill(things.Take(most), (ObjUnit cell, int id) => cell.FlashData(id));
        opensTitle.text = Text(title);
        thingsG.Active = opens.Cells.Count > 0;
    }

    /// <summary>What changes while the window is open.</summary>
    void FlashData()
    {
        var research = data!;
        var isCurrent = research == Centre.curScData;
        stepV.text = research.maxStep > 0 ? $"{research.curStep}/{research.maxStep}" : "";
        price.Show(ResearchSign.PriceOf(research).Parts[0]);
        techPointNum.text = GUItool.TimeDispley(Centre.SecondsFor(research));
        techeSlider.value = research.curScNum / Math.Max(1, research.GetDefScNum());
        // The current research shows the time left, a waiting one the percentage it has reached.
        curTechePointV.text = isCurrent ? GUItool.TimeDispley((int)Hurry.SecondsLeft(Centre)) : $"{(int)(techeSlider.value * 100)}%";
        inScTip.text = State(research, isCurrent);
        inScTip.Active = inScTip.text != "";

        activTip.Active = research.IsDone;
        steamBuildingG.Show(research);
        techeSlider.Active = research.IsBegun;
        matG.Active = research is { IsBegun: false, IsDone: false };
        // An unfinished research that isn't current offers one of two buttons: begin or resume if
        // it is open, the centre's upgrade if it isn't.
        activeBut.Active = research is { IsOpen: true, IsDone: false } && !isCurrent;
        upgradeBut.Active = research is { IsOpen: false, IsDone: false };
        atOnceBut.Object.Active = isCurrent;
        if (isCurrent) atOnceBut.Show(Text("立即完成"), Hurry.FinishPrice(Centre));
    }

    static bool LeadToBoulder()
    {
        UICameraManager.InstanceOrNull?.HidePanels();
        GameBeginFlow.InstanceOrNull?.ShowNextBoulder();
        return true;
    }

    static string State(ScienceData research, bool isCurrent)
    {
        if (research.IsDone) return "";
        // Levels count from 0 in the data and from 1 on screen: an activeLevel of 3 at centre
        // level 1 is told as 4 and 2.
        if (!research.IsOpen) return Tones.InBad(Words("research_opens_at", research.activeLevel + 1, Game.ResearchLevel + 1));
        if (isCurrent) return Centre.actorList.Count > 0 ? Text("研究中") : $"{Text("研究中")} {Tones.InBad($"({Text("未添加管理人员")})")}";
        // Reached by an open, unfinished research that isn't current, so whatever the centre is
        // learning is another one.
        return Centre.curScData is { } other ? Words("research_waits", ResearchSign.NameOf(other)) : "";
    }

    protected override void Update()
    {
        // Once data is null the refresh rests; the private FlashData relies on that, as it takes
        // data for granted.
        if (data != null && refresh.Due()) FlashData();
    }

    /// <summary>Whatever was under way until now keeps its progress and waits.</summary>
    public void OnActive()
    {
        if (data is not { } research) return;
        // Payment belongs to the first start alone. Resuming skips this block, and a refused Ask
        // returns before anything is spent or begun.
        if (!research.IsBegun)
        {
            var cost = ResearchSign.PriceOf(research);
            if (!cost.Ask()) return;
            cost.Pay();
            research.curScNum = 1;
        }
        Centre.BeginActiveSC(research);
        SciencePanel.InstanceOrNull?.Redraw();
        FlashData();
    }

    /// <summary>
    /// The callback redraws the tree first, then closes the window if its research is now done, or
    /// else fills it afresh.
    /// </summary>
    public void OnAtOnce() => Hurry.Finish(Centre, () =>
    {
        SciencePanel.InstanceOrNull?.Redraw();
        if (data is { IsDone: true }) OnExit();
        else FlashData(data);
    });

    /// <summary>
    /// Closing is showing no research: this clears data and hides the window, and doing it twice
    /// does no harm.
    /// </summary>
    public void OnExit() => FlashData(null);
    static string Words(string key, params object[] parts) => string.Format(Text(key), parts);
}
