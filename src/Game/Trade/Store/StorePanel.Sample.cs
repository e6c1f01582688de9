/*
 * Fills the shop for a sample view with 286 water to spend.
 */
namespace Lamplight.Game.Trade;

public sealed partial class StorePanel : IHasSample
{
    void IHasSample.ShowSample() => SampleRoom.Show(this, Ids.wareHouseID, _ =>
    {
        GameInfo.Instance.curdiamond = 286;
        FlashData();
    });
}
