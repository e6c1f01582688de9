/*
 * Shows the research in hand with its bar, time left and price for finishing at once. FlashData
 * remembers the centre, and the click handlers set in Awake read it later, so they follow whatever
 * it is learning at that moment. There is no Update here: the figures are taken only when
 * FlashData is called.
 */
using System.Globalization;
using Lamplight.Game.Buildings;
using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Screens;

/// <summary>What the research centre is learning just now, how long it will still take, and a way to end that.</summary>
public sealed class ResearchUnderWay : Script, IHasSample
{
    public SceneObject current = null!, noScTip = null!;
    public Sprite curScIcon = null!;
    public Label curScName = null!, curScRateTip = null!;
    public Bar curScRate = null!;
    public HurryButton atOnceBut = null!;

    ResearchCenter? centre;

    protected override void Awake()
    {
        atOnceBut.Button.Click = () => Hurry.Finish(centre!, 0, () => SciencePanel.InstanceOrNull?.Redraw());
        Get<Button>()!.Click = () => SciencePanel.InstanceOrNull?.techeInfoWinB.FlashData(centre?.curScData);
        Get<Button>()!.Enabled = () => centre?.curScData != null;
    }

    public void FlashData(ResearchCenter centre)
    {
        this.centre = centre;
        var research = centre.curScData;
        (current.Active, noScTip.Active) = (research != null, research == null);
        // With nothing being learnt, the old picture, name and figures stay in their widgets,
        // hidden with current.
        if (research == null) return;
        (curScIcon.sprite, curScName.text) = (ResearchSign.PictureOf(research), ResearchSign.NameOf(research));
        // The floor of 1 keeps a needed amount of 0 from becoming the divisor.
        curScRate.value = research.curScNum / Math.Max(1, research.GetDefScNum());
        curScRateTip.text = GUItool.TimeDispley((int)Hurry.SecondsLeft(centre));
        atOnceBut.Show(GUItool.LabeStrSet("立即完成"), Hurry.FinishPrice(centre));
    }

    void IHasSample.ShowSample()
    {
        if (!Object.GetAbove<SciencePanel>().Exists()) SampleRoom.Show(this, 102, _ => FlashData(GameInfo.Instance.researchCenter!));
    }
}
