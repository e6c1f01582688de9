/*
 * Fills the deal window with fixed figures, so that it shows a sale without a DealTable or any
 * traveller on the map. Labels, the left load bar and both columns are set directly, not through
 * FlashWin, and the bar agrees with its words: 1240/2000 is .62.
 */
namespace Lamplight.Game.World;

public sealed partial class WorldDealWin : IHasSample
{
    void IHasSample.ShowSample()
    {
        (title_L.text, title_R.text) = ("1" + Text("货运飞艇"), Text("tribe_2"));
        (dorpOutLabel.text, putInLabel.text) = (Text("卖出"), Text("买入"));
        (capcitySlider_L.value, capcityV_L.text) = (.62f, "1240/2000");
        (totalCoinNumL.text, dealTitle.text, dealCoinNum.text) = ("1860", Text("花费"), "316");
        soldierBut.Object.Active = false;
        objBG_L.Fill([(1004, 60, 14, "-8%"), (28, 16, 22, "-8%"), (1020, 24, 31, "-8%"), (11, 320, 2, "-8%"), (26, 9, 40, "-8%"), (1077, 14, 12, "-8%")],
            (WorldGoodsUnit cell, (int Id, int Count, int Price, string Rate) of) => cell.Show(of.Id, of.Count, of.Price, of.Rate));
        // Rows on this side carry a fifth value for Show; it is 0 except in the last two, which
        // have words where the others have a rate.
        objBG_R.Fill([(3, 460, 4, "+12%", 0), (4, 210, 6, "+12%", 0), (9, 88, 9, "+12%", 0), (1003, 35, 18, "+12%", 0), (1225, 12, 4, Text("仅兑换"), 26), (1227, 3, 4, Text("仅兑换"), 28)],
            (WorldGoodsUnit cell, (int Id, int Count, int Price, string Rate, int Money) of) => cell.Show(of.Id, of.Count, of.Price, of.Rate, of.Money));
    }
}
