/*
 * Dresses up a tribe for the sample room: sets its standing, strength and debt, adds news and four
 * deeds, and opens the window on it.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class TribeWin : IHasSample
{
    public int sampleTribe = 2;

    void IHasSample.ShowSample() => SampleRoom.Show(this, Ids.wareHouseID, _ =>
    {
        // This is the tribe in tribeList itself, so the changes stay with it.
        var one = TribeSystem.Instance.GetTibeByTribeId(sampleTribe)!;
        (one.data.friendliness, one.data.military, one.data.saleMatCost) = (36, 2, 340);
        one.state.news.Add(one.People + Text("遇到了饥荒。"));
        foreach (var (why, change, day) in new[] { ("deed_no_askForSale", -15, 3), ("deed_merchant", 5, 5), ("deed_yes_askForBuy", 10, 6), ("deed_yes_askForAHandout", 5, 7) })
            one.deeds.Add(new TribeDeed { why = why, change = change, day = day });
        FlashData(one);
    });
}
