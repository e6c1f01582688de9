namespace Lamplight.Game.Trade;

// How much of the blueprint has been found, and whether the full one is used for speed or for the price.
public sealed partial class ItemInfoWin
{
    public Label clips = null!;
    public Button superBut = null!;

    void WireBlueprint()
    {
        superBut.Click = () =>
        {
            Game.researchCenter!.SwitchSuperState(id);
            FlashDataById(id);
        };
        superBut.Enabled = () => Game.researchCenter?.data.techPoint >= ResearchCenter.PointsToRedraw;
        superBut.Why = () => Text("科技点不足");
    }

    void ShowBlueprint()
    {
        var hasPieces = Game.researchCenter?.data.itemClipDataList.Exists(item => item.ID == id && item.curClipNum > 0) == true;
        var known = hasPieces ? Game.researchCenter!.GetReasarchData(id) : null;
        ShowFact(clips, known != null);
        superBut.Active = known?.HasFullBlueprint == true;
        if (known == null) return;
        clips.text = $"{known.curClipNum}/{known.defClipNum}";
        superBut.text = Text(known.isSuperCycle ? "item_redraw_dearer" : "item_redraw_faster");
    }
}
