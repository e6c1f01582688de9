namespace Lamplight.Game.Gate;

/// <summary>A tribe's beggar has taken one piece along. His people come for the rest, and the whole tribe is the better for it.</summary>
public sealed class AlmsPickUp : Visit
{
    const int Kind = 68;

    public override int CurType => Kind;

    public static void Send(EventData alms, int num) => Begin<AlmsPickUp>(pickUp => pickUp.coming = new RandomEvent
    {
        curType = Kind, actorId = alms.actorId, itemId = alms.objId, itemNum = num, interctNum = num, tribe = alms.tribe,
    });

    protected override IEnumerable<Wait> Come()
    {
        var alms = coming!;
        InfoTipManager.Tell(OwnWords.Anew("开心的人们即将到达"), seconds: 10);
        yield return Seconds(5);
        // The tribe doesn't hear of an empty shelf: nobody is angry about a present.
        yield return ToEnd(Carriers.CarryAll(alms, () => new EventData
        {
            type = infoType.askForAHandout, objId = alms.itemId, objNum = alms.itemNum, actorId = alms.actorId,
        }));
        coming = null;
        if (alms.itemNum > 0 || alms.tribe is not { } tribe) yield break;
        tribe.TellPlayer(tribe.People + Text("取货完毕!!，非常感谢！！"));
        tribe.OnDealDone(alms.itemId, alms.interctNum, isSupply: false);
        // Those in need would have bought it elsewhere: there is more left on the market, and it costs less.
        if (tribe.curDisaster != Disaster.fine) MarketSystem.InstanceOrNull?.DoDeal(alms.itemId, alms.interctNum);
    }
}
