/*
 * Gathers the item slots above 0 into itemList; Init appends, so it belongs once to each record.
 */
namespace Lamplight.Game.State;

/// <summary>What a gift pack holds.</summary>
public sealed class KitData
{
    public int ID;
    public int itemA, itemB, itemC, itemD, itemE;
    public List<int> itemList = [];
    public int rate;

    public void Init() => itemList.AddRange(new[] { itemA, itemB, itemC, itemD, itemE }.Where(item => item > 0));
}
