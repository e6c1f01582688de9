/*
 * Settles wages with the Committee that the visitor has as his gang. With a committee its own
 * window opens, otherwise the base class's way is taken. A yes pays as much as the coins allow,
 * silence is judged by the committee, and a no is reported to it.
 */
namespace Lamplight.Game.Gate;

/// <summary>People want their wages. Whoever has less than they ask for can pay what there is.</summary>
public sealed class WageProtest : Matter
{
    public override infoType Type => infoType.protestWages;

    static Committee? CommitteeOf(ActorBase visitor) => visitor.mGangs as Committee;

    public override void Open(ActorBase visitor, EventData wish)
    {
        if (CommitteeOf(visitor) is { } committee && visitor is Client speaker) CommitteeWin.InstanceOrNull?.Show(speaker, committee);
        else base.Open(visitor, wish);
    }

    /// <summary>
    /// A single coin is enough, because OnAgree accepts part payment. Without a committee the
    /// comparison with false fails, so nothing is lacking.
    /// </summary>
    public override string? Lacks(EventData wish) => Game.curCoinNum <= 0 && Committee.Here?.IsSettled() == false ? Notices.lackCoin : null;

    public override bool OnAgree(Client visitor, EventData wish)
    {
        visitor.Say("希望下次能及时结账哦！");
        if (CommitteeOf(visitor) is not { } committee || committee.IsSettled()) return true;
        // A demand of 500 with 320 coins in hand pays 320, so the coins can't fall below zero.
        var paid = Math.Min(committee.Demand, Game.curCoinNum);
        Game.AddOrSubCoin(-paid);
        MainUIPanel.InstanceOrNull?.PayCoinActoin(paid, visitor.Position, true);
        // A lone protester is credited by name, several share the sum through the committee.
        if (committee.protestActorList is [var only]) committee.OnAgreeProtestByActor(paid, only);
        else committee.OnAgreeProtestAll(paid);
        return true;
    }

    public override bool OnSilence(Client visitor)
    {
        // Only a plain false holds them here; without a committee the silence passes.
        if (CommitteeOf(visitor)?.ForgivesSilence() == false) return false;
        visitor.Say("记得不要拖欠我们的劳务费哦！");
        return true;
    }

    public override void OnRefuse(Client visitor, EventData wish)
    {
        if (HomeBattle.IsOn) return; // a raid is no answer, and they come again
        if (wish.actorData is { } speaker) CommitteeOf(visitor)?.OnRefuseProtest(speaker);
        visitor.Say("我们会抗争到底的！！");
        foreach (var member in visitor.mCrew)
            if (member.Exists() && Chance.Roll(.3f)) member.Say("哼！！");
        Notices.ShowTip(Text("拖欠费用引起了同类劳务报酬的上涨。"));
    }
}
