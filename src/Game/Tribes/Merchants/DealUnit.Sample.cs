/*
 * Fills a row with invented goods, by itself only when it has no parent.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class DealUnit : IHasSample
{
    void IHasSample.ShowSample()
    {
        if (Parent == null) SampleRoom.Show(this, () => ShowSample(94, 12, 60, 2));
    }

    public void ShowSample(int id, int offered, int price, int chosen)
    {
        // This sets the count to 0, so the chosen number has to follow; ShowCount takes it without
        // the limits in Choose.
        FlashData(new TradeLine(id, offered, price, "", id == 94), comesIn: true, _ => offered, _ => { });
        ShowCount(chosen);
    }
}
