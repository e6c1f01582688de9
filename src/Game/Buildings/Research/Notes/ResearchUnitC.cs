/*
 * Supplies ResearchRow with the numbers for research paid in tech points; the base class draws the
 * row, checks Have against Need, and only then calls Pay.
 */
namespace Lamplight.Game.Buildings;

/// <summary>Know-how for research points, which every upgrade of a room brings.</summary>
public sealed class ResearchUnitC : ResearchRow
{
    protected override int Have => Centre.data.techPoint;
    protected override int Need => data.GetDefScNum();
    protected override string Lack => "科技点不足";
    /// <summary>
    /// Only a research that opens a room has things to show: the goods made there. For other types
    /// the grid stays empty.
    /// </summary>
    protected override IEnumerable<int> Things => data.type == (int)scienceType.buildingActive
        ? GameInfo.Instance.itemDefData.Values.Where(item => item.building == data.forItemId).Select(item => item.ID) : [];

    protected override void Pay() => (Centre.data.techPoint, Centre.needSave) = (Centre.data.techPoint - Need, true);
}
