/*
 * Records ids of goods that have a precondition in UnActiveItemDic, beside those read from saved
 * text, and checks ids against itemDefData, so the item table has to be filed first.
 */
namespace Lamplight.Game.State;

// Goods that wait for a condition before they can be made.
public sealed partial class GameInfo
{
    public Dictionary<int, int> UnActiveItemDic = [];

    public void LoadItemUnActiveDic() => SavedText.ReadPairs(Stage.Store.Text("unActiveItemKey"), UnActiveItemDic);

    public void ActiveOneItem(int id)
    {
        if (itemDefData.TryGetValue(id, out var item) && item.preConditionId != 0) UnActiveItemDic.TryAdd(id, 0);
    }

    public bool CanMakeItem(int id)
    {
        var known = itemDefData.ContainsKey(id);
        if (!known) Log($"no item data {id}");
        return known;
    }
}
