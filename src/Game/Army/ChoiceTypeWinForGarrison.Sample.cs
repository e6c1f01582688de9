/*
 * Fills the window with seven fixed soldiers and marks 1701, whose figure, words and worth are
 * found under 701, the id less 1000.
 */
namespace Lamplight.Game.Army;

public sealed partial class ChoiceTypeWinForGarrison : IHasSample
{
    void IHasSample.ShowSample() => SampleRoom.Show(this, () =>
    {
        choicedId = 1701;
        objList.Fill([(1700, 14), (1701, 12), (1703, 9), (1704, 4), (1710, 6), (1711, 2), (1720, 3)],
            (ChoiceItemForGarrisonUnit cell, (int Id, int Count) of) => cell.Show(of.Id, of.Count, of.Id == choicedId));
        (figure.sprite, words.text) = ("figure/701", Text("objInfo_701"));
        worth.Show(GameInfo.Instance.soldierDefData[701]);
    });
}
