namespace Lamplight.Game.Tribes;

/// <summary>The badge over an area that belongs to a tribe.</summary>
public sealed partial class AreaTribeUnit : Script
{
    public int ID;

    public Label belong = null!, friendliness = null!, military = null!;
    public Sprite icon = null!, range = null!;
}
