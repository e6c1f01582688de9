/*
 * Paints a cell with lock and selection given from outside, and the two materials straight from
 * the item, red where the stock is too small.
 */
namespace Lamplight.Game.Army;

public sealed partial class SoldierTypeUnit : IHasSample
{
    internal void Show(ItemData good, bool isLocked, bool isChosen)
    {
        soldierId = good.ID;
        (soldierIcon.sprite, soldierName.text) = ("figure/" + (good.ID - 1000), Text(good.ID.ToString()));
        Part(matAIcon, matANum, good.matA, good.matANum);
        Part(matBIcon, matBNum, good.matB, good.matBNum);
        (lockG.Active, Get<Frame>()!.selected) = (isLocked, isChosen);
    }

    static void Part(Sprite icon, Label count, int id, int num)
    {
        (icon.sprite, count.text) = (id.ToString(), $"x{num}");
        count.colour = Price.StockOf(id) < num ? Tones.Bad : Tones.Text;
    }

    void IHasSample.ShowSample()
    {
        // Cells in the window's grid have a parent and are filled there, so they skip this.
        if (Parent == null) SampleRoom.Show(this, () => Show(GameInfo.Instance.itemDefData[1704], false, true));
    }
}
