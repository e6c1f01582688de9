/*
 * Asks the price for waking the research centre and takes it once. FlashData puts that price into
 * the row, and both the button's rules and OnActive read it back from there, so FlashData has to
 * run before a click can mean anything. After payment the centre is switched on, the news is sent
 * round and the panel closes.
 */
namespace Lamplight.Game.Buildings;

/// <summary>The first light in the research centre: what it takes, and the switch.</summary>
public sealed class ActiveRCWin : Script
{
    public int neededPowerNumV = 5000, neededFoodNumV = 70, neededMatNumV = 30;

    public PriceRow price = null!;
    public Button activeBut = null!, closeBut = null!;

    protected override void Awake()
    {
        (activeBut.Click, closeBut.Click) = (OnActive, OnExit);
        activeBut.Enabled = () => price.Price.CanPay();
        activeBut.Why = () => price.Price.Why();
        activeBut.Lead = () => price.Price.LeadToLacking();
    }

    public void FlashData() => price.Show(Price.Power(neededPowerNumV).And(Ids.foodId, neededFoodNumV).And(Ids.mineA, neededMatNumV));

    public void OnActive()
    {
        // Nothing has been paid or changed yet at this point, so leaving here is harmless.
        // Materials have no case of their own and get the default notice.
        if (price.Price.Lacking is { } part)
        {
            Notices.ShowLine(part.Id switch { Ids.electricID => "电能不足", Ids.foodId => "食物不足", _ => Notices.lackMat });
            return;
        }
        price.Price.Pay();
        GameInfo.Instance.researchCenter!.TurnOnPower = true;
        MyTool.SetAudio("powerUp");
        Stage.Messages.Send(Notices.showActiveGMTip, "SC");
        Deeds.Tell(Deed.WokeCentre, about: Ids.reseachCenterID);
        OnExit();
    }

    public void OnExit() => ResearchCenterPanel.InstanceOrNull?.OnExit();
}
