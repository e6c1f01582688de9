using Lamplight.Game.Buildings;
using Lamplight.Game.Bunker;
using Lamplight.Game.Flow;
using Lamplight.Game.Screens;
using Lamplight.Game.State;

namespace Lamplight.Game.Common;

// The signs on a room's display: one offers the upgrade, the warehouse's other one calls customers for pure water.
public sealed partial class UICameraManager
{
    const string CallSign = "callClient";

    /// <summary>What a call costs, by the level of the research centre.</summary>
    static int GetCallCost() => GameInfo.Instance.ResearchLevel switch { < 5 => 1, < 10 => 2, < 15 => 3, _ => 5 };

    void OnClick(BuildingSign sign)
    {
        Press(sign.Object, .1f);
        if (sign.display?.mBuilding is not { } building || !building.Exists()) return;
        var isCall = sign.Name == CallSign;
        if (building.inWorking || isCall && !building.turnOnPower) Warn("当前状态无法进行操作");
        else if (isCall) OfferCall();
        else Panels.Open("BuildingUpgradeWin", building);
    }

    void OfferCall()
    {
        var cost = GetCallCost();
        if (GameInfo.Instance.curdiamond < cost) Warn(GameInfo.lackDiamond);
        else if (CanCall())
            WarringPanel.Instance.warringWin.FlashData(Price.QuestionFor("呼客", cost), OnConfirmB, cost);
    }

    bool CanCall()
    {
        if (HomeFieldManager.Instance.GetCanDealBuildingList().Count > 0) return HomeFieldManager.Instance.CanCallLotsClient();
        Warn("暂无可以出售货物的仓库！");
        return false;
    }

    /// <summary>Only a call that somebody can hear is paid.</summary>
    void OnConfirmB(int cost)
    {
        if (GameInfo.Instance.curdiamond < cost) Warn(GameInfo.lackDiamond);
        else if (HomeFieldManager.Instance.AskALotsClientByRadio(true))
        {
            GameInfo.Instance.AddOrSubDiamond(-cost);
            GameInfo.Instance.FlashMissionData(misType.callClientInFactory, 1, 0);
        }
    }
}
