namespace Lamplight.Game.Gate;

/// <summary>An envoy has brought a treaty. It is read at a table; the envoy waits until it is signed, or sent back.</summary>
public sealed class Agreement : Matter
{
    public override infoType Type => infoType.agreement;

    public override Barter BarterOf(EventData wish)
    {
        var treaty = wish.agreement!;
        var price = treaty.coinNum > 0 ? new Barter("coin", GUItool.NameOf(Ids.coinID), treaty.coinNum) : new("seal.home", Text("gate_signature"), 0);
        return price with
        {
            GainIcon = "tribe_" + treaty.tribeId,
            Gain = Text("agreement_" + treaty.type) + (treaty.areaId < 0 ? "" : "\n" + Text("area_" + treaty.areaId)),
        };
    }

    public override string? Lacks(EventData wish) => Game.curCoinNum < wish.agreement!.coinNum ? Notices.lackCoin : null;

    public override bool OnAgree(Client visitor, EventData wish)
    {
        var treaty = wish.agreement!;
        var isNew = AgreeMentSystem.Instance.AgreeOneAgreement(treaty); // while this one waited, the same may have been signed elsewhere
        if (isNew) Game.AddOrSubCoin(-treaty.coinNum);
        if (isNew && treaty.type == AgreementData.Friendship) GUItool.SetInfoMessage(Text("tribe_" + treaty.tribeId) + Text("和我们签署了友好协议！！我们的友谊天长地久！"), true);
        Answer(visitor, wish, true, "不辱使命。可以交差了！");
        return true;
    }

    public override void OnRefuse(Client visitor, EventData wish) =>
        Answer(visitor, wish, false, wish.agreement!.coinNum > 0 ? "以后想清楚了再找我！！" : "他们会为自己的愚蠢承担结果的！！");
}
