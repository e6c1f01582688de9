using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Bunker;

/// <summary>Material, or a broken piece of a building, that lies or flies about.</summary>
public sealed partial class MatAction : Script
{
    public MatData? data; // none for pieces of buildings
    public int id;

    public void FlashData(MatData data)
    {
        this.data = data;
        FlashData(data.ID);
    }

    public void FlashData(int builingPartId)
    {
        id = builingPartId;
        Object.GetBelow<Billboard>()?.picture = $"Mat/{id}";
    }

    /// <summary>A tap picks up what was dropped.</summary>
    [NotBuilt] public void OnClicked() { }
}
