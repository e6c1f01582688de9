/*
 * Opens the panel on an invented expedition and caravan, with empty callbacks, so that leaving or
 * robbing leads to nothing further.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class DealPanel : IHasSample
{
    void IHasSample.ShowSample() => SampleRoom.Show(this, Ids.wareHouseID, _ => FlashData(new ExploreData
    {
        index = 2, carrieddMoney = 1240, carredObjDic = new() { [1000] = 20 }, curMap = new MapData { trideId = 2, goodsDic = new() { [3] = 46, [9] = 88, [4] = 21 } },
    }, danger: 1, () => { }, () => { }));
}
