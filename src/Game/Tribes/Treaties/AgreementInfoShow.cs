/*
 * Shows one treaty and lets the player tear it up in two steps. FlashData keeps the treaty and the
 * caller's callback, opens the panel and draws it. abolishBut only brings up the question through
 * Ask; confirmAbolishBut runs DoAbolish, which leaves the tearing to the tribe and then has Show
 * read isActive again.
 */
namespace Lamplight.Game.Tribes;

/// <summary>What a treaty says, who signed it and when, and the way out of it.</summary>
public sealed class AgreementInfoShow : PanelBase<AgreementInfoShow>
{
    public Window window = null!;
    public Label agreementTitle = null!, agreementContent = null!, areaName = null!, dateLabel = null!, tribeName = null!, abolishTip = null!;
    public Widget activing = null!, hasAbolished = null!, confirmWin = null!;
    public Sprite tribeIcon = null!, seal = null!, signature = null!;
    public Sound tearing = null!;
    public Button abolishBut = null!, confirmAbolishBut = null!, cancalAbolishBut = null!;

    protected override bool KeepsPace => true;

    /// <summary>
    /// Null until FlashData has run, so Show, Ask and DoAbolish need that call first.
    /// </summary>
    AgreementData agreement = null!;
    Action? tornUp;

    protected override void Start()
    {
        (abolishBut.Click, cancalAbolishBut.Click) = (() => Ask(true), () => Ask(false));
        confirmAbolishBut.Click = DoAbolish;
    }

    /// <param name="tornUp">Called after the player has torn it up.</param>
    public void FlashData(AgreementData agreement, Action? tornUp = null)
    {
        (this.agreement, this.tornUp) = (agreement, tornUp);
        HideOrShow(true);
        Show();
    }

    void Show()
    {
        var (tribe, kind) = (agreement.tribeId, agreement.type);
        window.photo.sprite = "photo/tribe." + tribe;
        (agreementTitle.text, agreementContent.text) = (Text("agreement_" + kind), Text("agreementContent_" + kind));
        (tribeName.text, areaName.text) = (Text("tribe_" + tribe), agreement.areaId < 0 ? "" : Text("area_" + agreement.areaId));
        dateLabel.text = GUItool.GetBeforeDataStr(SavedText.Date(agreement.dateStr));
        (tribeIcon.sprite, seal.sprite, signature.sprite) = ("tribe_" + tribe, "seal." + tribe, "signature." + tribe);
        (activing.Active, hasAbolished.Active) = (agreement.isActive, !agreement.isActive);
        // Each redraw closes the question, also the one after DoAbolish.
        Ask(false);
    }

    /// <summary>
    /// The button is offered only for a treaty in force, and gives way to the question while that
    /// is open.
    /// </summary>
    void Ask(bool isSure)
    {
        (abolishBut.Active, confirmWin.Active) = (agreement.isActive && !isSure, isSure);
        abolishTip.text = Text(agreement.type switch
        {
            AgreementData.Truce => "你确定要单方面废除和平协议么，这可能会引发对方强烈的报复！",
            AgreementData.RightOfWay => "treaty_tear_way",
            AgreementData.Supply => "treaty_tear_supply",
            _ => "你确定要废除友好协议么，这会大幅度影响对方对你的好感度！同时之前确定的优惠条件都将作废了！",
        });
    }

    public void DoAbolish()
    {
        // Meanwhile they may have torn it up themselves.
        if (agreement.isActive)
        {
            tearing.Play();
            TribeSystem.Instance.GetTibeByTribeId(agreement.tribeId)?.OnAbolishAgreementByPlayer(agreement);
        }
        // Also reached when the treaty was void already, so that the panel and, through tornUp,
        // the caller catch up with it.
        Show();
        tornUp?.Invoke();
    }
}
