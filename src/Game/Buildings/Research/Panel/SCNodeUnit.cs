/*
 * Draws one research as a card whose look follows from whether it is done, open or begun. Whoever
 * fills the grid sets ID and then calls FlashData, which looks the research up in the centre and
 * keeps it in data; from then on Update repeats this every second. A click passes the card to
 * SciencePanel, which reads data from it.
 */
namespace Lamplight.Game.Buildings;

/// <summary>One research in the tree: what it is about, how far it has come, and what it costs to begin.</summary>
public sealed class SCNodeUnit : Script
{
    public Sprite scienceIcon = null!, matIcon = null!, link = null!; // the link leads to what opens it
    public Widget body = null!;
    public Label scienceName = null!, scAttrV = null!, stepV = null!, curTechePointV = null!, techPointNum = null!, matNum = null!;
    public SceneObject unActiveSprite = null!, matG = null!, hasFinishedTip = null!;
    public Bar techeSlider = null!;

    public int ID = -1;
    public ScienceData? data;

    Every refresh = new(1);

    protected override void Awake() => Get<Button>()!.Click = OnClick;

    public void FlashData()
    {
        // Without a centre, or for an ID it doesn't know, the card keeps its former look. In the
        // second case data has already become null, and a click then leads nowhere.
        if (GameInfo.Instance.researchCenter is not { } centre || (data = centre.GetScienceData(ID)) is not { } research) return;
        scienceIcon.sprite = ResearchSign.PictureOf(research);
        scienceName.text = ResearchSign.NameOf(research);
        scAttrV.text = ResearchSign.GainOf(research);
        stepV.text = research.maxStep > 0 && (research.IsOpen || research.IsDone) ? $"{research.curStep}/{research.maxStep}" : "";
        // Done is tested before open, so a learnt research gets the good style whatever its IsOpen
        // says.
        Get<Button>()!.style = research.IsDone ? "card.good" : research.IsOpen ? "card" : "card.disabled";
        Get<Button>()!.selected = research == centre.curScData;
        link.colour = research.IsDone ? Tones.Good : research.IsOpen ? Tones.Amber : Tones.Closed;
        ShowActive(research.IsOpen || research.IsDone);
        ShowProgress(research);
        techPointNum.text = GUItool.TimeDispley(centre.SecondsFor(research), isLong: false);
    }

    /// <summary>The research centre's level opens it.</summary>
    public void ShowActive(bool needShow)
    {
        unActiveSprite.Active = scienceIcon.grey = !needShow;
        scienceName.colour = needShow ? Tones.Text : Tones.Dim;
    }

    /// <summary>Alone in its line it has room to say what it brings.</summary>
    public void Widen(bool isAlone, float width)
    {
        var card = Get<Button>()!;
        card.size = card.size with { X = width };
        // A lone card 400 wide moves its body 100 to the left, to the middle of the left half, and
        // so frees the right half for the gain. Other cards go back to 0, since the grid may hand
        // the same card out again.
        body.At = body.At with { X = isAlone ? -width / 4 : 0 };
        scAttrV.Active = isAlone;
    }

    void ShowProgress(ScienceData research)
    {
        var needed = research.GetDefScNum();
        hasFinishedTip.Active = research.IsDone;
        techeSlider.Active = research.IsBegun;
        // At least 1 is divided by, so a research that needs nothing can't break the bar.
        techeSlider.value = research.curScNum / Math.Max(1, needed);
        curTechePointV.text = $"{(int)(techeSlider.value * 100)}%";
        matG.Active = research is { IsBegun: false, IsDone: false };
        // The card has room for one cost, so a price with more parts would show just its first.
        var cost = ResearchSign.PriceOf(research).Parts[0];
        matIcon.sprite = cost.Id.ToString();
        (matNum.text, matNum.colour) = (Short(cost.Num), !research.IsOpen ? Tones.Dim : cost.IsThere ? Tones.Text : Tones.Bad);
    }

    protected override void Update()
    {
        // ID stays at -1 until an owner sets it, and such a card is left alone.
        if (ID > 0 && refresh.Due()) FlashData();
    }

    public void OnClick() => SciencePanel.InstanceOrNull?.OnShowTechInfo(this);
}
