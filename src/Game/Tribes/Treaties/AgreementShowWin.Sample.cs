/*
 * Fills the drawer with six made-up treaties, active and ended ones mixed, built by a helper that
 * the signing sample shares.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class AgreementShowWin : IHasSample
{
    void IHasSample.ShowSample() =>
        FlashData([Treaty(3, 2, 11, false), Treaty(1, 1, -1, false), Treaty(3, -1, -1, true), Treaty(1, 3, 4, true), Treaty(0, 2, 10, true), Treaty(2, 1, -1, true)]);

    /// <summary>
    /// Takes the kind before the area, while the constructor wants the area first; an area of -1
    /// means no place.
    /// </summary>
    internal static AgreementData Treaty(int tribe, int kind, int area, bool isActive) => new(tribe, area, kind) { isActive = isActive };
}
