using Lamplight.Game.Common;

namespace Lamplight.Game.Trade;

/// <summary>The shop.</summary>
public sealed partial class StorePanel : PanelBase<StorePanel>
{
    /// <summary>Opens a parcel that fell from the sky.</summary>
    [NotBuilt] public void ShowGifBoxDelay(StoreData giftData) { }
}
