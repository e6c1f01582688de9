/*
 * Paints a supply row from given numbers, with the days passed in instead of worked out from daily
 * use.
 */
namespace Lamplight.Game.Army;

public sealed partial class SoldierUsedObjUnit : IHasSample
{
    const int FullAfter = 14; // days

    internal void Show(int id, int stock, int pointsEach, float days)
    {
        (itemId, itemNum) = (id, stock);
        (itemIcon.Active, addIcon.Active) = (id >= 0, id < 0);
        (itemIcon.sprite, objNum.text) = (id == 0 ? "oxygen" : id.ToString(), stock.ToString());
        (points.text, lastDayNum.text) = ((stock * pointsEach).ToString("N0"), Days(days));
        (objSlider.value, objSlider.colour) = (days / FullAfter, Tones.Stamina(days / FullAfter));
        addNumBut.Active = days < FullAfter;
    }

    void IHasSample.ShowSample()
    {
        // Gives 42 * 3000 = 126000 points and a bar filled to 4.6 / 14, about a third, with the
        // add button showing.
        if (Parent == null) Show(1001, 42, 3000, 4.6f);
    }
}
