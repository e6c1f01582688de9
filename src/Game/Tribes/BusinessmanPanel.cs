namespace Lamplight.Game.Tribes;

/// <summary>The goods of a travelling merchant.</summary>
public sealed partial class BusinessmanPanel : PanelBase<BusinessmanPanel>
{
    [NotBuilt] public void FlashData(Client actor) { }
}
