/*
 * Opens the window on a sample supply treaty, then sets the confirmation by sampleTearing, since
 * FlashData closes it.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class AgreementInfoShow : IHasSample
{
    public bool sampleTearing;

    void IHasSample.ShowSample()
    {
        FlashData(AgreementShowWin.Treaty(1, AgreementData.Supply, 4, true));
        Ask(sampleTearing);
    }
}
