/*
 * Draws one research from the state kept by the research centre, and draws it again whenever the
 * timer falls due, so progress shows without anybody calling. The owner sets ID and calls
 * FlashData; from then on Update repeats that call. A tap hands the whole node to SciencePanel.
 */
using System.Globalization;
using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Screens;

/// <summary>One research: what it is about, how far it has come, and what it costs to begin.</summary>
public sealed class SCNodeUnit : Script, IHasSample
{
    const int UnlocksItem = 150;
    static readonly Colour Learnt = new(.45f, .75f, 1);

    public Sprite scienceIcon = null!, scTypeIcon = null!;
    public Label scienceName = null!, stepV = null!, curTechePointV = null!, techPointNum = null!;
    public SceneObject unActiveSprite = null!, matG = null!, hasFinishedTip = null!, duration = null!;
    public PriceLine price = null!;
    public Bar techeSlider = null!;

    public int ID = -1;
    public ScienceData? data;

    Every refresh = new(1);

    protected override void Awake() => Get<Widget>()!.Click = OnClick;

    public void FlashData()
    {
        // Without a centre or a record for this ID the node keeps its last look. The lookup also
        // overwrites data, which becomes null when no record is found.
        if (GameInfo.Instance.researchCenter is not { } centre || (data = centre.GetScienceData(ID)) is not { } research) return;
        scienceIcon.sprite = ResearchSign.PictureOf(research);
        scTypeIcon.sprite = "scType_" + Number(research.type);
        // Research of type 150 bears the name of the goods it is for; the rest have a text of
        // their own, such as SC_2010 for ID 2010.
        scienceName.text = GUItool.LabeStrSet(research.type == UnlocksItem ? Number(research.forItemId) : "SC_" + Number(ID));
        Get<Frame>()!.colour = research.isActive ? Learnt : Colour.White;
        ShowActive(centre.data.level >= research.activeLevel);
        ShowProgress(research);
    }

    /// <summary>The research centre's level opens it.</summary>
    public void ShowActive(bool needShow)
    {
        unActiveSprite.Active = !needShow;
        scienceIcon.grey = scTypeIcon.grey = !needShow;
    }

    void ShowProgress(ScienceData research)
    {
        var needed = research.GetDefScNum();
        // Being active is not enough: at step 2 of 5 it is learnt but not done, and shows its
        // price again for the next step unless work on that has begun.
        var isDone = research.isActive && research.curStep >= research.maxStep;
        var isUnderWay = research.curScNum > 0;
        stepV.text = research.maxStep > 0 ? $"{research.curStep}/{research.maxStep}" : "";
        hasFinishedTip.Active = isDone;
        techeSlider.Active = isUnderWay;
        techeSlider.value = research.curScNum / Math.Max(1, needed);
        curTechePointV.text = $"{Math.Max(0, (int)research.curScNum)}/{needed}";
        matG.Active = duration.Active = !isUnderWay && !isDone;
        techPointNum.text = GUItool.TimeDispley(needed);
        price.Show(research.matId, research.matNum);
    }

    protected override void Update()
    {
        // An ID of 0 or below means none was given yet, and the timer is not even asked.
        if (ID > 0 && refresh.Due()) FlashData();
    }

    public void OnClick() => SciencePanel.InstanceOrNull?.OnShowTechInfo(this);

    static string Number(int value) => value.ToString(CultureInfo.InvariantCulture);

    void IHasSample.ShowSample()
    {
        // A node that already has an ID belongs to a filled list and must keep it.
        if (ID > 0) return;
        SampleRoom.Show(this, 102, _ =>
        {
            ID = GameInfo.Instance.scienceDefData.Values.First(research => research.activeLevel > 5).ID;
            FlashData();
        });
    }
}
