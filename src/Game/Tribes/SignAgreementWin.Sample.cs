/*
 * Fills the signing window for the sample room straight from the sample fields, without an
 * AgreementData.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class SignAgreementWin : IHasSample
{
    public int sampleTribe, sampleKind = 2, sampleArea = 10;
    /// <summary>
    /// When true, the seal and activedG show and the sign button is hidden; when false, the other
    /// way round.
    /// </summary>
    public bool sampleSigned;

    void IHasSample.ShowSample()
    {
        (agreementTitle.text, agreementContent.text) = (Text("agreement_" + sampleKind), Text("agreementContent_" + sampleKind));
        (tribeName.text, areaName.text) = (Text("tribe_" + sampleTribe), Text("area_" + sampleArea));
        theirName.text = Text("tribe_head_" + sampleTribe);
        (tribeIcon.sprite, theirHand.sprite, signature.sprite, seal.sprite) = ("tribe_" + sampleTribe, "hand." + sampleTribe, "signature." + sampleTribe, "seal." + sampleTribe);
        (activedG.Active, signBut.Active, seal.Active) = (sampleSigned, !sampleSigned, sampleSigned);
    }
}
