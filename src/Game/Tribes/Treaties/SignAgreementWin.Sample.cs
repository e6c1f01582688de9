/*
 * Opens the signing table for a treaty built from the three fields, with a callback that changes
 * nothing.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class SignAgreementWin : IHasSample
{
    public int sampleTribe, sampleKind = 2, sampleArea = 10;

    void IHasSample.ShowSample() => FlashData(AgreementShowWin.Treaty(sampleTribe, sampleKind, sampleArea, true), () => "");
}
