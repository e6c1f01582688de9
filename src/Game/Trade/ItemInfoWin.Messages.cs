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
        if (HasSeller(id)) lackMatList.Add(id);
        releaseBuyMesBut.Active = lackMatList.Count > 0;
        releaseSaleMesBut.Active = TribeSystem.HasListeners && num >= 1 && TribeSystem.InstanceOrNull is { } tribes
            && MarketSystem.IsForSale(id) && !tribes.playerDemandObjList.Contains(id);
        ShowWays();
    }

    /// <summary>Some tribe has it, and none of its people is on the way with a load.</summary>
    static bool HasSeller(int id) => id < FirstFoundOnly && RandomSystem.InstanceOrNull?.IsComing(TribeEnvoy.Kind, id) != true
        && TribeSystem.InstanceOrNull?.GetTribeByMat(id) != null;

    /// <summary>For whoever reads about a thing elsewhere: a button that asks for a load of it, and isn't there when nobody would come.</summary>
    public static void LetCallSeller(Button button, int id)
    {
        button.Active = HasSeller(id);
        button.Click = () => Price.Water(CostOfMessage).PayAfterQuestion("收购", () => HasSeller(id), () =>
        {
            button.Active = false;
            AskFor([id]);
        });
    }

    public void ReleaseMessage(bool isBuy) =>
        Price.Water(CostOfMessage).PayAfterQuestion(isBuy ? "收购" : "出售", () => OnConfirm(isBuy));

    void OnConfirm(bool isBuy)
    {
        // At home one sees who comes. Outside a caravan may still be waiting for the party.
        if (GameInfo.BunkerRests) OnExit();
        else HidePanelAsJump();
        if (isBuy) AskFor(lackMatList);
        else
        {
            TribeSystem.Instance.GetOnPlayerDemand(id);
            Tell("玩家发送了材料出售消息", "低价出售", id, "出售消息已发出！");
        }
    }

    /// <summary>The tribe that owns a material sends somebody with a load of it.</summary>
    static void AskFor(List<int> materials)
    {
        foreach (var material in materials)
        {
            TribeSystem.Instance.GetTribeByMat(material)?.SendSeller(material);
            Tell("玩家发送了材料收购消息", "高价收购", material, "材料收购消息已发出！");
        }
        Deeds.Tell(Deed.CalledMerchant);
    }

    static void Tell(string told, string offer, int id, string done)
    {
        GUItool.SetInfoMessage($"{Text(told)}{Text("：")}{Text(offer)} {GUItool.NameOf(id)}", true);
        MainUIPanel.Instance.Run(MyTool.ShowInfoDelayE(Text(done), 1));
    }
}
