/*
 * Fills the loading window with fixed figures, without an airship or a store at home; the bars
 * match their words, as 1680/2000 is .84.
 */
namespace Lamplight.Game.World;

public sealed partial class WorldSetFetingWin : IHasSample
{
    void IHasSample.ShowSample()
    {
        feitingName.text = "1" + Text("货运飞艇");
        (powerSlider.value, powerV.text, timeLabel.text) = (.84f, "1680/2000", Days(5.2f));
        (capcitySlider.value, capcityV.text) = (.71f, "1420/2000");
        objBG.Fill([(1001, 180, 518), (1083, 24, 37), (1041, 400, 1240), (1060, 12, 12), (-1, 0, 0)],
            (WorldSetObjUnit row, (int Id, int Num, int Max) of) => row.Show(of.Id, of.Num, of.Max));
    }
}
