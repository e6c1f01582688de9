/*
 * Lists the researches that the centre's present level opens, ten at most, and stretches the
 * window to fit them. FlashData gives each node its ID, by which the node finds its own data, and
 * only then counts rows for FitTo.
 */
using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Screens;

/// <summary>The research centre has grown: its new level, and the researches that this opens. A tap on one leads to it.</summary>
public sealed class RCUpgradeWin : Script, IHasSample
{
    const int Most = 10;
    const float HeadHeight = 500, FootHeight = 180;

    public Widget window = null!, head = null!;
    public Label curLv = null!;
    public Grid nodes = null!;
    public Button closeBut = null!;

    protected override void Awake() => closeBut.Click = OnExit;

    public void FlashData()
    {
        var level = GameInfo.Instance.ResearchLevel;
        curLv.text = $"{GUItool.LabeStrSet("101")}  {Tones.InAmber(GUItool.Level(level))}";
        nodes.Fill(ResearchSign.OpenedAt(level).Take(Most), (SCNodeUnit node, ScienceData research) =>
        {
            node.ID = research.ID;
            node.FlashData();
        });
        // Rounds up to whole rows of 130: 7 cells in 3 columns make (7 + 2) / 3 = 3 rows, so 390.
        FitTo((nodes.Cells.Count + nodes.columns - 1) / nodes.columns * 130);
    }

    void FitTo(float listHeight)
    {
        // Places count from the middle of the window, upwards positive. A list of 260 gives 940 in
        // all: head at 470, list at -160, button at -380.
        var height = HeadHeight + listHeight + FootHeight;
        window.size = window.size with { Y = height };
        nodes.size = nodes.size with { Y = listHeight };
        (head.At, nodes.At) = (new(0, height / 2), new(0, height / 2 - HeadHeight - listHeight / 2));
        closeBut.At = new(0, -height / 2 + FootHeight / 2);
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
