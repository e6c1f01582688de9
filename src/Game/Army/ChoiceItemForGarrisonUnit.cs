namespace Lamplight.Game.Army;

/// <summary>Somebody or something that could be sent to a garrison.</summary>
public sealed partial class ChoiceItemForGarrisonUnit : Script
{
    public Sprite objIcon = null!;
    public Label objName = null!, objNum = null!;
    public int id;
}
