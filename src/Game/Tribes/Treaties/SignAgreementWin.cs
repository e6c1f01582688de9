namespace Lamplight.Game.Tribes;

/// <summary>A table, a sheet of paper and two hands: where a treaty is signed. Whoever goes away first has signed nothing.</summary>
public sealed class SignAgreementWin : PanelBase<SignAgreementWin>
{
    const float BesideSigning = -330; // where the way out stands while there is something to sign

    static readonly Vector3 Away = new(1000, 1000, 0), OnPaper = new(250, 0, 0);

    protected override bool KeepsPace => true;

    public Label agreementTitle = null!, agreementContent = null!, areaName = null!, tribeName = null!, theirName = null!;
    public Sprite photo = null!, tribeIcon = null!, signObj = null!, seal = null!, signature = null!, theirHand = null!;
    public Widget activedG = null!;
    public Sound signing = null!;
    public Button signBut = null!;

    AgreementData agreement = null!;
    Func<string>? sign;

    protected override void Start() => signBut.Click = OnSignAgree;

    /// <param name="sign">Does what a signature means, or says why it doesn't count, as the key of a warning.</param>
    public void FlashData(AgreementData agreement, Func<string> sign)
    {
        (this.agreement, this.sign) = (agreement, sign);
        HideOrShow(true);
        Show(isSigned: AgreeMentSystem.InstanceOrNull?.activedAgreementList.Contains(agreement) == true);
    }

    void Show(bool isSigned)
    {
        var (tribe, kind) = (agreement.tribeId, agreement.type);
        (agreementTitle.text, agreementContent.text) = (Text("agreement_" + kind), Text("agreementContent_" + kind));
        (tribeName.text, areaName.text) = (Text("tribe_" + tribe), agreement.areaId < 0 ? "" : Text("area_" + agreement.areaId));
        theirName.text = Text("tribe_head_" + tribe);
        photo.sprite = "photo/tribe." + tribe;
        (tribeIcon.sprite, theirHand.sprite, signature.sprite, seal.sprite) =
            ("tribe_" + tribe, "hand." + tribe, "signature." + tribe, "seal." + tribe);
        (activedG.Active, signBut.Active, seal.Active) = (isSigned, !isSigned, isSigned);
        signObj.Active = false;
        closeBut!.key = isSigned ? "treaty_put_away" : "treaty_later";
        closeBut.At = closeBut.At with { X = isSigned ? 0 : BesideSigning };
    }

    public void OnSignAgree()
    {
        if (sign is not { } act) return;
        sign = null; // a second tap finds the ink dry
        if (act() is not "" and var obstacle)
        {
            Notices.ShowLine(Text(obstacle));
            OnExit();
            return;
        }
        signing.Play();
        Run(ShowSignAction());
    }

    /// <summary>The stamp comes down, stays a moment, and has left its mark when it lifts.</summary>
    IEnumerable<Wait> ShowSignAction()
    {
        (signObj.Active, signObj.Object.Position, signObj.Object.Scale) = (true, Away, new Vector3(3));
        signObj.Object.ScaleTo(1, .3f).RealTime();
        signObj.Object.MoveTo(OnPaper, .3f).RealTime();
        yield return RealSeconds(.8f);
        Show(isSigned: true);
        signObj.Active = true;
        signObj.Object.ScaleTo(2, .3f).RealTime();
        signObj.Object.MoveTo(Away, .3f).RealTime();
        GUItool.SetInfoMessage("协议签署成功！！", true);
        yield return RealSeconds(.3f);
        signObj.Active = false;
    }
}
