/*
 * Fills one cell from an id, a count and a mark given by the caller; without a parent it shows
 * twelve of 1701, not chosen.
 */
namespace Lamplight.Game.Army;

public sealed partial class ChoiceItemForGarrisonUnit : IHasSample
{
    internal void Show(int id, int count, bool isChosen)
    {
        this.id = id;
        (objIcon.sprite, objName.text, objNum.text) = (id is >= 1700 and < 1800 ? $"figure/{id - 1000}" : id.ToString(), Text(id.ToString()), $"x{count}");
        Get<Frame>()!.selected = isChosen;
    }

    void IHasSample.ShowSample()
    {
        if (Parent == null) Show(1701, 12, false);
    }
}
