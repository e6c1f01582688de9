/*
 * Shows whom the player is about to dismiss and the price, and carries it out on confirmation. The
 * button's delegates read manager whenever they are called, so they follow the person FlashData
 * set last and keep the button disabled while there is none.
 */
namespace Lamplight.Game.People;

/// <summary>Asks once more before a manager is sent away, and says what that costs.</summary>
public sealed class FireWin : Script
{
    public PersonFace face = null!;
    public Label question = null!;
    public PriceLine fireCost = null!;
    public Button confirmFireBut = null!, closeFireWarringWinBut = null!;

    Administrator? manager;

    protected override void Awake()
    {
        (confirmFireBut.Click, closeFireWarringWinBut.Click) = (DoFireAdmin, OnCloseFireWin);
        confirmFireBut.Enabled = () => manager.Exists() && manager.PartingPay.CanPay();
        confirmFireBut.Why = () => manager.Exists() ? manager.PartingPay.Why() : "";
        confirmFireBut.Lead = () => manager.Exists() && manager.PartingPay.LeadToLacking();
        Get<Widget>()!.Back = OnCloseFireWin;
    }

    public void FlashData(Administrator manager)
    {
        this.manager = manager;
        Object.Active = true;
        face.Show(manager.data);
        question.text = string.Format(null, Text("staff_fire_sure"), manager.data.actorName);
        // The price is the wages owed plus 1000, so somebody who is owed 700 costs 1700.
        fireCost.Show(manager.PartingPay.Parts[0]);
    }

    public void OnCloseFireWin() => Object.Active = false;

    /// <summary>The panels make way: the player sees who leaves.</summary>
    public void DoFireAdmin()
    {
        // BeFired takes the payment and makes the manager quit; if it returns false, the panels
        // stay as they are.
        if (manager.Exists() && manager.BeFired()) UICameraManager.Instance.HidePanels();
    }
}
