namespace Lamplight.Game.Trade;

// For one measure of pure water the radio tells the world what the bunker buys or sells.
public sealed partial class ItemInfoWin
{
    const int CostOfMessage = 1;

    public Button releaseBuyMesBut = null!, releaseSaleMesBut = null!;
    public List<int> lackMatList = []; // what the bunker would buy

    void WireMessages()
    {
        releaseBuyMesBut.Click = () => ReleaseMessage(true);
        releaseSaleMesBut.Click = () => ReleaseMessage(false);
    }

    void ShowMessages()
    {
        lackMatList.Clear();
        var isOnItsWay = RandomSystem.InstanceOrNull?.IsComing(TribeEnvoy.Kind, id) == true;
        if (id < FirstFoundOnly && !isOnItsWay) lackMatList.Add(id);
        releaseBuyMesBut.Active = lackMatList.Count > 0 && TribeSystem.InstanceOrNull?.GetTribeByMat(id) != null;
        releaseSaleMesBut.Active = TribeSystem.HasListeners && id > 999 && num >= 1 && TribeSystem.InstanceOrNull is { } tribes
            && !tribes.playerDemandObjList.Contains(id);
        ShowWays();
    }

    public void ReleaseMessage(bool isBuy) =>
        Price.Water(CostOfMessage).PayAfterQuestion(isBuy ? "收购" : "出售", () => OnConfirm(isBuy));

    void OnConfirm(bool isBuy)
    {
        HidePanelAsJump();
        if (isBuy) CallSeller();
        else TribeSystem.Instance.GetOnPlayerDemand(id);
        var (told, offer, done) = isBuy ? ("玩家发送了材料收购消息", "高价收购", "材料收购消息已发出！") : ("玩家发送了材料出售消息", "低价出售", "出售消息已发出！");
        GUItool.SetInfoMessage($"{Text(told)}{Text("：")}{Text(offer)} {GUItool.NameOf(id)}", true);
        Run(MyTool.ShowInfoDelayE(Text(done), 1));
    }

    /// <summary>The tribe that owns the material sends somebody with a load of it.</summary>
    void CallSeller()
    {
        foreach (var mat in lackMatList) TribeSystem.Instance.GetTribeByMat(mat)?.SendSeller(mat);
        Deeds.Tell(Deed.CalledMerchant);
    }
}
