namespace Lamplight.Game.Tribes;

/// <summary>What a treaty says, who signed it and when, and the way out of it.</summary>
public sealed partial class AgreementInfoShow : Script
{
    public SceneObject view = null!;
    public Window window = null!;
    public Label agreementTitle = null!, agreementContent = null!, areaName = null!, dateLabel = null!, tribeName = null!, abolishTip = null!;
    public Widget activing = null!, hasAbolished = null!, confirmWin = null!;
    public Sprite tribeIcon = null!, seal = null!, signature = null!;
    public Sound tearing = null!;
    public Button closeBut = null!, abolishBut = null!, confirmAbolishBut = null!, cancalAbolishBut = null!;
}
