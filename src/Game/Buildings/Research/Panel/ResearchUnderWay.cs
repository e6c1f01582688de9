/*
 * Keeps one card about the centre's current research, refilled by whichever window owns it. It
 * remembers the last research it saw, so when the centre has none left under way the card turns
 * from progress and time to what was learnt. Until a first research has been seen it shows the
 * idle text instead.
 */
namespace Lamplight.Game.Buildings;

/// <summary>
/// What the research centre is learning just now, how long it will still take, and a way to end that; afterwards what it
/// was good for.
/// </summary>
public sealed class ResearchUnderWay : Script
{
    public SceneObject current = null!, noScTip = null!;
    public Sprite curScIcon = null!;
    public Label curScName = null!, curScRateTip = null!, learnt = null!, idle = null!;
    public Bar curScRate = null!;
    public HurryButton atOnceBut = null!;

    ResearchCenter? centre;
    ScienceData? shown;

    protected override void Awake()
    {
        atOnceBut.Button.Click = () => Hurry.Finish(centre!, () => SciencePanel.InstanceOrNull?.Redraw());
        Get<Button>()!.Click = () => SciencePanel.InstanceOrNull?.OnShowTechInfo(shown!);
        Get<Button>()!.Enabled = () => shown != null;
    }

    public void FlashData(ResearchCenter centre)
    {
        this.centre = centre;
        var hasEnded = shown != null && centre.curScData == null;
        // With nothing under way the old value stays, which is what lets a finished research
        // remain on the card and keeps the click on it valid.
        shown = centre.curScData ?? shown;
        (current.Active, noScTip.Active) = (shown != null, shown == null);
        (curScRate.Active, atOnceBut.Object.Active, learnt.Active) = (!hasEnded, !hasEnded, hasEnded);
        idle.key = centre.StepsToLearn > 0 ? "research_none" : "research_none_left";
        if (shown is not { } research) return;
        (curScIcon.sprite, curScName.text) = (ResearchSign.PictureOf(research), ResearchSign.NameOf(research));
        learnt.text = $"{Text("research_done")}{Text("：")}{Text("SCAttr_" + research.ID)}";
        if (hasEnded) return;
        // A needed amount of 0 is divided by as 1.
        curScRate.value = research.curScNum / Math.Max(1, research.GetDefScNum());
        curScRateTip.text = GUItool.TimeDispley((int)Hurry.SecondsLeft(centre));
        atOnceBut.Show(Text("立即完成"), Hurry.FinishPrice(centre));
    }
}
