namespace Lamplight.Game.Common;

// The signs on a room's display: one offers the upgrade, the warehouse's other one calls customers for pure water.
public sealed partial class UICameraManager
{
    const string CallSign = "callClient";

    void OnClick(BuildingSign sign)
    {
        Press(sign.Object, .1f);
        if (sign.display?.mBuilding is not { } building || !building.Exists()) return;
        var isCall = sign.Name == CallSign;
        if (building.inWorking || isCall && !building.turnOnPower) Notices.ShowLine("当前状态无法进行操作");
        else if (isCall) OfferCall();
        else Panels.Open("BuildingUpgradeWin", building);
    }

    /// <summary>Only a call that somebody can hear is paid.</summary>
    static void OfferCall() =>
        Price.Water(Customers.WaterForCall).PayAfterQuestion("呼客", Customers.Instance.CanCallLotsClient, () =>
        {
            Customers.Instance.AskALotsClientByRadio(true);
            Deeds.Tell(Deed.CalledForPay);
        });
}
