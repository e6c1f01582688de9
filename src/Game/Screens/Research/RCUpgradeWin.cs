using System.Globalization;
using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Screens;

/// <summary>The research centre has grown: its new level, and the researches that this opens.</summary>
public sealed class RCUpgradeWin : Script, IHasSample
{
    const int Most = 9;

    public Label curLv = null!;
    public Grid signs = null!;
    public Button closeBut = null!;

    protected override void Awake() => closeBut.Click = OnExit;

    public void FlashData()
    {
        var level = GameInfo.Instance.ResearchLevel;
        curLv.text = (level + 1).ToString(CultureInfo.InvariantCulture) + GUItool.LabeStrSet("lv");
        var opened = ResearchSign.OpenedAt(level).Take(Most).ToList();
        signs.columns = Math.Clamp(opened.Count, 1, (Most + 1) / 2);
        signs.Fill(opened, (ResearchSign sign, ScienceData research) => sign.Show(research));
    }

    public void OnExit() => ResearchCenterPanel.InstanceOrNull?.OnExit();

    void IHasSample.ShowSample()
    {
        Object.Active = true;
        SampleRoom.Show(this, 102, _ =>
        {
            GameInfo.Instance.researchCenter!.data.level = 3;
            FlashData();
        });
    }
}
