/*
 * Shows a single right of way, with a read callback that does nothing.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class AgreementUIUnit : IHasSample
{
    void IHasSample.ShowSample() => FlashData(new AgreementData(0, 6, AgreementData.RightOfWay), _ => { });
}
