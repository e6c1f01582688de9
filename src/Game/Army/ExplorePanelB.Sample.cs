/*
 * Shows the explore panel with fixed example cards, where sampleTribes decides which of the two
 * pages and which toggle is on.
 */
namespace Lamplight.Game.Army;

public sealed partial class ExplorePanelB : IHasSample
{
    public bool sampleTribes;

    void IHasSample.ShowSample() => SampleRoom.Show(this, () =>
    {
        GameInfo.Instance.wareHouse.warehouseObjDic[1044] = 9;
        (exploreBut.on, tribeBut.on, misTypes.Active, tribes.Active) = (!sampleTribes, sampleTribes, !sampleTribes, sampleTribes);
        // Type 0 alone lies open, like the first card after ShowPage in the running game.
        misTypes.Fill([0, 1], (SoldierMisTypeUnit card, int type) => card.Show(type, open: type == 0));
        tribes.Fill([(0, 62, 5), (1, 18, 3), (2, -12, 2), (3, 55, 4)], (TribeUnitForWoldUI card, (int Id, int Friends, int Army) tribe) => card.Show(tribe.Id, tribe.Friends, tribe.Army, open: tribe.Id == 0));
    });
}
