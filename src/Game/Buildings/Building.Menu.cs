using static Lamplight.Game.Screens.unitClickType;

namespace Lamplight.Game.Buildings;

// What a tap on the room offers.
public partial class Building
{
    /// <summary>The round buttons over this room, from left to right.</summary>
    public virtual unitClickType[] Menu => isFactory ? [upgrade, admin, produce] : [];

    /// <summary>The panel behind one of them, where this kind of room has one of its own.</summary>
    public virtual string? PanelOf(unitClickType button) => null;

    /// <summary>Words, picture and explanation of such a button, where the usual ones don't fit.</summary>
    public virtual (string Title, string Icon, string Tip)? LookOf(unitClickType button) => null;
}
