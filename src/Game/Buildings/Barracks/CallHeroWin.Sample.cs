/*
 * Fills the grid with materials 11 to 25, four of them unknown and two chosen.
 */
namespace Lamplight.Game.Buildings;

public sealed partial class CallHeroWin : IHasSample
{
    void IHasSample.ShowSample() =>
        matList.Fill(Enumerable.Range(11, 15), (CallHeroMatUnit cell, int material) => cell.Show(material, known: material is not (19 or 20 or 24 or 25), chosen: material is 16 or 21));
}
