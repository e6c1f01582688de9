/*
 * Fills one card with a made-up offer: a plain one when it has no inside grid, otherwise a box
 * sold once a day.
 */
namespace Lamplight.Game.Trade;

public sealed partial class StoreUnit : IHasSample
{
    void IHasSample.ShowSample() => FlashData(inside == null
        ? new StoreData { ID = 121, itemID = 1044, num = 30, diamond = 5 }
        : new StoreData { ID = 131, itemID = 993, num = 1, diamond = 10, defLimitNum = 1, limitNum = 1, outputA = 1000, outputANum = 60, outputB = 1080, outputBNum = 30 }, _ => { });
}
