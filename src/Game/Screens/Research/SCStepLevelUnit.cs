/*
 * Lays the researches of one level side by side in a single row, and greys the row while the
 * centre is below that level. FlashData may be called again with other IDs: it empties unitList
 * first, and the fill puts each node back in the order of scIdList.
 */
using System.Globalization;
using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Screens;

/// <summary>A row of the research tree: everything that one level of the research centre opens.</summary>
public sealed class SCStepLevelUnit : Script, IHasSample
{
    const float Locked = .7f;

    public Label lockTip = null!;
    public Grid nodes = null!;

    public int type;
    public int weight = 220; // from node to node
    public List<SCNodeUnit> unitList = [];

    public void FlashData(int scType, int RcLevel, List<int> scIdList)
    {
        type = scType;
        var isLocked = GameInfo.Instance.ResearchLevel < RcLevel;
        lockTip.Active = isLocked;
        // The label reads one higher than the level compared above: RcLevel 3 shows 4.
        lockTip.text = (RcLevel + 1).ToString(CultureInfo.InvariantCulture) + GUItool.LabeStrSet("lv");
        Get<Sprite>()!.colour = isLocked ? new Colour(Locked, Locked, Locked) : Colour.White;
        unitList.Clear();
        // One column for each research, and still one when the list is empty.
        nodes.columns = Math.Max(1, scIdList.Count);
        // The gap is what the cell leaves of weight: cells 100 wide stand 120 apart.
        nodes.gap = nodes.gap with { X = weight - nodes.cellSize.X };
        nodes.Fill(scIdList, (SCNodeUnit node, int id) =>
        {
            node.ID = id;
            node.FlashData();
            unitList.Add(node);
        });
    }

    void IHasSample.ShowSample() => SampleRoom.Show(this, 102, _ =>
        FlashData(103, 1, [.. GameInfo.Instance.scienceDefData.Values.Where(research => research.type == 103).Take(4).Select(research => research.ID)]));
}
