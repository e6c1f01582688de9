/*
 * Fills the drawer with six invented treaties, four in force and two abolished; area -1 stands for
 * no place.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class AgreementShowWin : IHasSample
{
    void IHasSample.ShowSample() =>
        rows.Fill([(2, 1, -1, true), (0, 2, 10, true), (1, 3, 4, true), (3, -1, -1, true), (1, 1, -1, false), (3, 2, 11, false)],
            (AgreementUIUnit unit, (int Tribe, int Kind, int Area, bool InForce) of) => unit.ShowSample(of.Tribe, of.Kind, of.Area, of.InForce));
}
