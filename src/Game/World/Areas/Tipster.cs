namespace Lamplight.Game.World;

/// <summary>
/// An informant who knows a place: where a thing lies that is wanted, where there is a market or a card game, or where people need
/// help. He sells the address and marks it on the map; a cry for help costs nothing.
/// </summary>
public sealed class Tipster : GateVisit
{
    public const int Kind = 71;

    const int Price = 200, FirstThing = 1000;

    public override int CurType => Kind;

    /// <summary>He comes soon, if there is a place that one could go to, it is news, and nobody else is on his way with news.</summary>
    /// <param name="what">A thing that has been seen, or who is met there, such as <see cref="AreaUIUnit.Market"/>.</param>
    public static bool Send(int what)
    {
        var places = Areas.Instance.All.FindAll(area => area is { IsSeen: true, IsHeld: false, areaFieldType: AreaUIUnit.Plain });
        var isKnown = what >= FirstThing && Areas.Instance.All.Exists(area => area.specialObjId == what);
        if (places.Count == 0 || isKnown || !ExplorePanel.IsKnown || RandomSystem.Instance.HasSameTypeEvent(Kind)) return false;
        RandomSystem.Instance.Expect(new RandomEvent
        {
            curType = Kind, actorId = Ids.wellInfoActorID, itemId = what, targetType = Stage.Current.Chance.Pick(places).index,
            delayTime = (int)(Stage.Current.Chance.Range(.05f, .3f) * TimeSystem.Instance.oneDayTime),
        });
        return true;
    }

    AreaUIUnit Place => Areas.Instance.Get(coming!.targetType);

    protected override EventData Wish()
    {
        var (offer, news) = coming!.itemId switch
        {
            AreaUIUnit.Market => ("我有一个集市消息，只要支付200氧气罐，你想听听么？", Place.Name + Text("开放了集市！")),
            AreaUIUnit.Party => ("附近有人准备了一场博彩聚会，只要支付200氧气罐，你想了解么？", Place.Name + Text("举办了博彩聚会，一定会给你惊喜的！")),
            AreaUIUnit.UnderAttack => ("我们的人在被一些强盗袭击。你能帮帮我们么？", Text("具体位置在") + Place.Name + Text("期待你们的协助！")),
            var thing => ("我有一个秘密消息，只要支付200氧气罐，你想听听么？", Place.Name + Text("发现了") + GUItool.NameOf(thing)),
        };
        var plot = new PlotsData
        {
            title = "wellInfo", actorId = Ids.wellInfoActorID, contentA = offer, finalContent = news,
            rewardId = 0, rewardNum = coming.itemId == AreaUIUnit.UnderAttack ? 0 : -Price, yesNextId = 1,
        };
        plot.Init();
        return new EventData { type = infoType.plots, isNormalInfo = false, actorId = Ids.wellInfoActorID, content = offer, plots = plot };
    }

    protected override IEnumerable<Wait> Come()
    {
        var place = Place;
        yield return ToEnd(base.Come());
        if (coming is not { curFeedBack: true } known) yield break;
        if (known.itemId >= FirstThing) place.SetpecailItem(known.itemId);
        else place.SetAreaFieldType(known.itemId);
        InfoTipManager.Tell(string.Format(Text("area_marked"), place.Name), seconds: 60)?.ShowWayTo(() =>
        {
            ExplorePanel.Instance.FlashData();
            if (ExplorePanel.Instance.IsOpen) ExplorePanel.Instance.ShowMapInfoWin(place); // else the lookout sees nothing just now
        });
    }
}
