namespace Lamplight.Game.Tribes;

/// <summary>The badge of a tribe: the display holds a row of them, and whoever talks with an envoy sees his.</summary>
public sealed partial class TribeTopShow : Script
{
    /// <summary>Whose: 0 to 3 the tribes, 4 the gangs.</summary>
    public int index;

    public Sprite tribeIcon = null!, chengedMilitary = null!, chengedFriendLinss = null!;
    public Label tribeName = null!, military = null!, friendliness = null!, disasterLabel = null!;
    public Widget mark = null!;
}
