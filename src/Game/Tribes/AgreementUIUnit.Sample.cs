/*
 * Fills one treaty row with invented values; the drawer's sample calls the public ShowSample for
 * its rows too.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class AgreementUIUnit : IHasSample
{
    void IHasSample.ShowSample() => ShowSample(0, 2, 6, true);

    /// <summary>
    /// A negative area leaves the place empty.
    /// </summary>
    public void ShowSample(int tribe, int kind, int area, bool inForce)
    {
        (agreementTitle.text, tribeName.text, place.text) = (Text("agreement_" + kind), Text("tribe_" + tribe), area < 0 ? "" : Text("area_" + area));
        (tribeIcon.sprite, seal.sprite) = ("tribe_" + tribe, "seal." + tribe);
        (activing.Active, hasAbolished.Active) = (inForce, !inForce);
    }
}
