/*
 * Fills the step label, bar, area name and card with fixed sample values, then sets four signs on
 * fieldBG from a small table of column, row, sign and height.
 */
namespace Lamplight.Game.Explore;

public sealed partial class ExploreFieldWin : IHasSample
{
    void IHasSample.ShowSample()
    {
        (stepNumLabel.text, steps.value, areaName.text) = ("21", .7f, Text("area_2"));
        ((IHasSample)card).ShowSample();
        foreach (var (x, y, sign, high) in new[] { (0, 6, "area_beg", 124), (5, 7, "area_caravan", 132), (4, 4, "area_miniGame", 122), (2, 8, "area_expedition", 158) })
        {
            var cell = Stage.Resources.Make("Explore/Field/ExploreFieldUnit", fieldBG)!;
            cell.Get<Widget>()!.At = PlaceOf(x, y);
            cell.Get<ExploreFieldUnit>()!.Show(sign, high);
        }
    }
}
