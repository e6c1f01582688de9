namespace Lamplight.Game.Tribes;

/// <summary>News about trade on the display: what we look for, who has it, and how the tribes are.</summary>
public sealed partial class DealMessage : Script
{
    public int objId = -1, actorId, tribeId;
    public bool isTribeWorldState;

    public Sprite objIcon = null!, actoIcon = null!;
    public Label objNumLabel = null!, title = null!, timeLabel = null!;
}
