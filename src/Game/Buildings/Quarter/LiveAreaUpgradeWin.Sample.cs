/*
 * Fills the houses page with fixed levels and house 5 chosen, following the rules of LiveAreaData
 * by hand.
 */
namespace Lamplight.Game.Buildings;

public sealed partial class LiveAreaUpgradeWin : IHasSample
{
    void IHasSample.ShowSample()
    {
        int[] levels = [8, 7, 5, 8, 7, 6, 6, 7, 3, -1];
        curIndex = 5;
        window.ShowSample(0);
        // Same rule as IsLocked: house 9 is locked because house 8 is only at level 3.
        houeUnitList.Fill(Enumerable.Range(0, levels.Length), (LiveAreaHouseUnit house, int index) =>
            house.Show(index, levels[index], index > 3 && levels[index - 1] < 4, index == curIndex));
        var level = levels[curIndex];
        (now.sprite, then.sprite) = ($"house/{curIndex}.{LiveAreaHouseUnit.PhotoOf(level)}", $"house/{curIndex}.{LiveAreaHouseUnit.PhotoOf(level + 1)}");
        (title.text, words.text) = (Text("house_" + curIndex), Text("houseInfo_" + curIndex));
        // House 5 holds 130 people and 35 more per level, so level 6 reads 340 > 375.
        totalActorNum.text = $"{130 + level * 35}  >  {130 + (level + 1) * 35}";
        (matAIcon.sprite, matANum.text, matBIcon.sprite, matBNum.text) = ("11", "130", "1130", "35");
        confirmBut.text = string.Format(Text("area_raise"), level + 2);
    }
}
