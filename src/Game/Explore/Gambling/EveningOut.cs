namespace Lamplight.Game.Explore;

/// <summary>
/// A few people from the bunker go to a gambling table nearby. What they take along can be lost; the bunker waits for them
/// as it does for everybody who is outside.
/// </summary>
public sealed class EveningOut : Outing
{
    const int MostPeople = 5, Refills = 3;

    readonly int taken;

    EveningOut(int game)
    {
        taken = data.carrieddMoney = CoinsFor(game);
        data.actorDataList.AddRange(Guests());
        GameInfo.Instance.purse.TakeAlong(taken);
        GameInfo.Instance.InHome = false;
    }

    /// <summary>What they take along: the stake, and for cards enough to go on after bad luck.</summary>
    public static int CoinsFor(int game) =>
        Math.Min(GameInfo.Instance.curCoinNum, GameInfo.Instance.GetMiniGameCapital() * (game == ExploreMiniGamePanel.Revolver ? 1 : Refills));

    /// <summary>The key of what keeps everybody at home; none if they can go.</summary>
    public static string? WhyNot() =>
        GameInfo.Instance.curCoinNum < GameInfo.Instance.GetMiniGameCapital() ? "lackCoin"
        : !Guests().Any() ? "暂无空闲管理员"
        : HomeBattle.IsOn || !GameInfo.Instance.InHome ? "gamble_not_now" : null;

    /// <summary>Heroes who are at home go first, then managers, and of those the ones who have nothing to do.</summary>
    public static IEnumerable<ActorData> Guests() =>
        (GameInfo.Instance.barracks?.heroList ?? [])
        .Concat(AdminstorManager.Instance.adminstorList.Where(manager => manager.ID is not (Ids.keeperID or Ids.caretakerID)).OrderBy(manager => manager.InWork()))
        .Where(person => person.Exists() && !person.isDead).Select(person => person.data).Take(MostPeople);

    /// <summary>Opens one of the four games, or says why nobody goes.</summary>
    public static void Begin(int game)
    {
        if (WhyNot() is { } reason) Stage.Current.Messages.Send(Notices.waringLine, Text(reason));
        else ExploreMiniGamePanel.Instance.FlashData(new EveningOut(game), game);
    }

    public override void Remember(int coins)
    {
        GameInfo.Instance.data.tableCoinNum = coins;
        ArchiveInfo.InstanceOrNull?.SaveSoon();
    }

    public override void GoOnExplore()
    {
        GameInfo.Instance.purse.BringHome(taken);
        GameInfo.Instance.InHome = true;
    }
}
