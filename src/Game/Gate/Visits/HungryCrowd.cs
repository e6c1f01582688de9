namespace Lamplight.Game.Gate;

/// <summary>
/// Two dozen who haven't eaten for days. Whoever gives them nothing, or lets them stand there, has the boldest of them in the
/// kitchen; only the main gun sends all of them away.
/// </summary>
public sealed class HungryCrowd : GateVisit
{
    public const int Kind = (int)infoType.askForFood;
    const int Fewest = 17, Most = 25; // besides the one who speaks for them
    const int OneIsBold = 3; // of so many

    Client? speaker;

    public override int CurType => Kind;

    public override bool CanCome(RandomEvent coming) => base.CanCome(coming) && Worries.HasRoomForMore;

    protected override EventData Wish()
    {
        if (coming!.itemNum < 1) (coming.actorId, coming.itemNum, coming.itemId) = (GetCivilianID(), Chance.Range(Fewest, Most), Cheapest);
        return new EventData
        {
            type = infoType.askForFood, isNormalInfo = false, actorId = coming.actorId, objId = coming.itemId, objNum = coming.itemNum + 1,
            content = "askForFood_Content",
        };
    }

    /// <summary>They aren't fussy: the cheapest food of which there is enough for all, or else potato cakes.</summary>
    static int Cheapest => Game.wareHouse.warehouseObjDic
        .Where(stock => stock.Value > Most && Game.itemDefData.TryGetValue(stock.Key, out var item) && item.building == Ids.foodFactoryID)
        .Select(stock => stock.Key).DefaultIfEmpty(Ids.foodId).MinBy(MarketSystem.GetObjCurPrice);

    protected override void BringAlong(Client visitor)
    {
        speaker = visitor;
        visitor.SetMaxSpeed(3);
        for (var i = 0; i < coming!.itemNum; i++) Follow(visitor, GetCivilianID(), 2.5f, 3.5f);
        InfoTipManager.Tell(Text("hungry_come"), seconds: 15, place: Game.battery!.Position);
    }

    protected override IEnumerable<Wait> Come()
    {
        yield return ToEnd(base.Come());
        if (!speaker.Lives() || !speaker.isHeard || HomeBattle.Instance.IsFought) yield break;
        var crowd = speaker.mCrew.OfType<Client>().Where(member => member.Lives() && member.actionState != ActionState.escape).ToList();
        if (coming is { curFeedBack: true })
        {
            foreach (var member in crowd)
                if (Chance.Roll(.3f)) SayLater(member, "好久没有这样吃饱过了！", Chance.Range(0f, 3));
        }
        else if (crowd.Count >= OneIsBold) HungryPlunder.Send(crowd[..(crowd.Count / OneIsBold)]);
    }
}
