/*
 * Fills one row of the drawer from a treaty and hands that treaty back through the callback when
 * the row is tapped.
 */
namespace Lamplight.Game.Tribes;

/// <summary>A treaty as it lies in the drawer.</summary>
public sealed class AgreementUIUnit : Script
{
    public Label agreementTitle = null!, tribeName = null!, place = null!;
    public Widget activing = null!, hasAbolished = null!;
    public Sprite tribeIcon = null!, seal = null!;
    public Button infoBut = null!;

    public void FlashData(AgreementData agreement, Action<AgreementData> read)
    {
        (agreementTitle.text, tribeName.text) = (Text("agreement_" + agreement.type), Text("tribe_" + agreement.tribeId));
        // Area 0 is a real place; only a negative id leaves the label blank.
        place.text = agreement.areaId < 0 ? "" : Text("area_" + agreement.areaId);
        (tribeIcon.sprite, seal.sprite) = ("tribe_" + agreement.tribeId, "seal." + agreement.tribeId);
        (activing.Active, hasAbolished.Active) = (agreement.isActive, !agreement.isActive);
        // The button and the whole frame share one handler, assigned rather than added, so
        // refilling the row replaces the treaty it opens.
        infoBut.Click = Get<Frame>()!.Click = () => read(agreement);
    }
}
