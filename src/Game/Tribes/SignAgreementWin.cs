/*
 * Holds the parts of the signing window as public fields, which start out null and must be
 * assigned before ShowSample or anything else uses them.
 */
namespace Lamplight.Game.Tribes;

/// <summary>Where a treaty is signed.</summary>
public sealed partial class SignAgreementWin : Script
{
    public SceneObject view = null!;
    public Label agreementTitle = null!, agreementContent = null!, areaName = null!, tribeName = null!, theirName = null!;
    public Sprite tribeIcon = null!, signObj = null!, seal = null!, signature = null!, theirHand = null!;
    public Widget activedG = null!;
    public Sound signing = null!;
    public Button signBut = null!, backBut = null!;
}
