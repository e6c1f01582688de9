/*
 * Shows the window with one kind chosen and three kinds locked by hand, whatever the research
 * level.
 */
namespace Lamplight.Game.Army;

public sealed partial class SoldierTypeChoiceWin : IHasSample
{
    void IHasSample.ShowSample() => SampleRoom.Show(this, () =>
    {
        // Set first, because the cells below compare themselves with it to draw the selection.
        choiceId = 1704;
        var game = GameInfo.Instance;
        typeList.Fill(game.itemDefData.Values.Where(good => good.building == Ids.campID), (SoldierTypeUnit cell, ItemData good) =>
            cell.Show(good, isLocked: good.ID is 1710 or 1711 or 1712, isChosen: good.ID == choiceId));
        choiceTip.Active = false;
        // Item 1704 belongs to soldier 704, hence the 1000 taken off.
        var (soldier, cost) = (game.soldierDefData[choiceId - 1000], game.itemDefData[choiceId]);
        (figure.sprite, kindName.text, words.text) = ($"figure/{soldier.ID}", Text(soldier.ID.ToString()), Text($"objInfo_{soldier.ID}"));
        worth.Show(soldier);
        price.Show(Price.Of(cost.matA, cost.matANum).And(cost.matB, cost.matBNum));
    });
}
