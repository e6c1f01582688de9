using Lamplight.Game.State;

namespace Lamplight.Game.Bunker;

/// <summary>Goods that lie or fly about to show what moves; a flight itself credits nothing.</summary>
public sealed partial class ItemAction : Script
{
    public ItemData? data;
    public int id;

    public void FlashData(ItemData data)
    {
        (this.data, id) = (data, data.ID);
        Object.GetBelow<Billboard>()?.picture = $"Item/{id}";
    }
}
