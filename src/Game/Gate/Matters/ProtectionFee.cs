/*
 * Asks for coins in return for peace on the road. A collector from a WildGang gets the tribute
 * window, anybody else the base class's way. A yes pays, marks the current week as protected and
 * calls for merchants; a no is told to the gang, if it still exists, before the collector answers.
 */
namespace Lamplight.Game.Gate;

/// <summary>Gangs look after the road, for a fee. As long as it is paid the merchants like to use it.</summary>
public sealed class ProtectionFee : Matter
{
    public override infoType Type => infoType.protectionFee;

    public override void Open(ActorBase visitor, EventData wish)
    {
        if (visitor is Client { mGangs: WildGang } collector) TributeWin.InstanceOrNull?.Show(collector, wish.coinNum);
        else base.Open(visitor, wish);
    }

    public override Barter BarterOf(EventData wish) => Barter.ForPeace("coin", GUItool.NameOf(Ids.coinID), wish.coinNum);

    /// <summary>
    /// OnAgree subtracts the same sum without looking, so this test has to come first.
    /// </summary>
    public override string? Lacks(EventData wish) => Game.curCoinNum < wish.coinNum ? Notices.lackCoin : null;

    public override bool OnAgree(Client visitor, EventData wish)
    {
        Game.AddOrSubCoin(-wish.coinNum);
        TimeSystem.Instance.protectionWeek = TimeSystem.Instance.curWeek;
        RandomSystem.Instance.CreateBusinessmanAction();
        Answer(visitor, wish, true, "不辱使命。可以交差了！");
        return true;
    }

    public override void OnRefuse(Client visitor, EventData wish)
    {
        if (visitor.mGangs.Exists()) visitor.mGangs.OnAcceptDrivedMes();
        Answer(visitor, wish, false, "我有什么地方没有说明白么，他们居然拒绝！！");
    }
}
