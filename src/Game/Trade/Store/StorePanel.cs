namespace Lamplight.Game.Trade;

/// <summary>The shop.</summary>
public sealed partial class StorePanel : PanelBase<StorePanel>
{
    public Window window = null!;
    public Label diamond = null!, luckCoin = null!, enengy = null!;
    public Grid small = null!, wide = null!;

    /// <summary>A parcel that fell from the sky shows what is in it, a moment after the tap.</summary>
    public static void ShowGifBoxDelay(StoreData giftData)
    {
        if (ShowGiftWin.InstanceOrNull is { } window) window.Run(Unpack(window, giftData));
    }

    static IEnumerable<Wait> Unpack(ShowGiftWin window, StoreData gift)
    {
        yield return Seconds(1);
        window.FlashData(gift.GetOutputDic());
    }
}
