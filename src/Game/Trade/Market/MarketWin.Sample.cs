/*
 * Fills the page with fixed sections and prices; 104 has no goods, so its section shows the tip.
 */
namespace Lamplight.Game.Trade;

public sealed partial class MarketWin : IHasSample
{
    void IHasSample.ShowSample()
    {
        // Needs an entry for each id listed below, since the lookup throws on a missing key.
        var prices = new Dictionary<int, (int Usual, float Above)>
        {
            [1000] = (24, .44f), [1001] = (38, -.36f), [1003] = (31, .12f), [1004] = (52, -.02f), [1060] = (44, -.2f), [1063] = (96, .38f),
        };
        sections.Fill([(102, (int[])[1000, 1001, 1003, 1004]), (104, []), (106, [1060, 1063])], (MarketSection section, (int Factory, int[] Goods) of) =>
            section.Show(GUItool.NameOf(of.Factory), of.Goods, (unit, id) => unit.ShowSample(id, prices[id].Usual, prices[id].Above)));
    }
}
