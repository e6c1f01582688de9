namespace Lamplight.Game.Buildings;

/// <summary>The research centre has grown: its new level, and the researches that this opens. A tap on one leads to it.</summary>
public sealed class RCUpgradeWin : Script
{
    const int Most = 10;

    public Label curLv = null!;
    public Grid nodes = null!;
    public Button closeBut = null!;

    protected override void Awake() => closeBut.Click = OnExit;

    public void FlashData()
    {
        var level = GameInfo.Instance.ResearchLevel;
        curLv.text = $"{GUItool.NameOf(Ids.reseachCenterID)}  {Tones.InAmber(GUItool.Level(level))}";
        nodes.Fill(ResearchSign.OpenedAt(level).Take(Most), (SCNodeUnit node, ScienceData research) =>
        {
            node.ID = research.ID;
            node.FlashData();
        });
    }

    public void OnExit() => ResearchCenterPanel.InstanceOrNull?.OnExit();
}
