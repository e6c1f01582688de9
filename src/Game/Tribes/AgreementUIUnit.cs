namespace Lamplight.Game.Tribes;

/// <summary>A treaty in the list, or one that could still be signed.</summary>
public sealed partial class AgreementUIUnit : Script
{
    public Label agreementTitle = null!, tribeName = null!, place = null!;
    public Widget activing = null!, hasAbolished = null!;
    public Sprite tribeIcon = null!, seal = null!;
    public Button? infoBut;
}
