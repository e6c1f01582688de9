/*
 * Fills the treaty window with made-up values, so that it can be looked at without a signed
 * agreement. sampleKind picks the title, content and warning, and sampleTearing swaps the abolish
 * button for the confirmation.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class AgreementInfoShow : IHasSample
{
    public int sampleTribe = 1, sampleKind = 3, sampleArea = 4;
    public bool sampleTearing;

    void IHasSample.ShowSample()
    {
        window.photo.sprite = "photo/tribe." + sampleTribe;
        (agreementTitle.text, agreementContent.text) = (Text("agreement_" + sampleKind), Text("agreementContent_" + sampleKind));
        (tribeName.text, areaName.text, dateLabel.text) = (Text("tribe_" + sampleTribe), sampleArea < 0 ? "" : Text("area_" + sampleArea), 3 + Text("周前"));
        (tribeIcon.sprite, seal.sprite, signature.sprite) = ("tribe_" + sampleTribe, "seal." + sampleTribe, "signature." + sampleTribe);
        (abolishBut.Active, confirmWin.Active) = (!sampleTearing, sampleTearing);
        // Kinds 1, 2 and 3 get the warning about a friendly agreement, -1 the one about a peace
        // treaty.
        abolishTip.text = Text(sampleKind > 0
            ? "你确定要废除友好协议么，这会大幅度影响对方对你的好感度！同时之前确定的优惠条件都将作废了！"
            : "你确定要单方面废除和平协议么，这可能会引发对方强烈的报复！");
    }
}
