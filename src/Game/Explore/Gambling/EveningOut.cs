namespace Lamplight.Game.Explore;

/// <summary>
/// A few people from the bunker go to a gambling table nearby. What they take along can be lost; the bunker waits for them
/// as it does for everybody who is outside.
/// </summary>
public sealed class EveningOut : Outing
{
    public const int Seats = 3;

    readonly int taken;

    EveningOut(IEnumerable<ActorBase> guests, int coins)
    {
        taken = data.carrieddMoney = coins;
        data.actorDataList.AddRange(guests.Select(guest => guest.data));
        GameInfo.Instance.purse.TakeAlong(taken);
        GameInfo.Instance.InHome = false;
    }

    static int Stake => GameInfo.Instance.GetMiniGameCapital();

    /// <summary>As many stakes as they would like, or as the bunker can pay.</summary>
    public static int CoinsFor(int stakes) => Math.Min(GameInfo.Instance.curCoinNum, Stake * stakes);

    /// <summary>Managers who have nothing to do. The keeper and the caretaker never have time: nothing could hurt them.</summary>
    public static IEnumerable<ActorBase> IdleManagers() =>
        AdminstorManager.Instance.adminstorList.Where(manager =>
            manager.data.ID is not (Ids.keeperID or Ids.caretakerID) && !manager.InWork() && CanGo(manager));

    /// <summary>Whoever a longer way is nothing for: heroes who are at home, then managers. Heroes who sleep are woken last.</summary>
    public static IEnumerable<ActorBase> Travellers() =>
        (GameInfo.Instance.barracks?.heroList ?? []).Where(CanGo).Concat(IdleManagers())
            .OrderBy(person => person is Hero && !Barracks.IsRested(person.data)).Take(Seats);

    static bool CanGo(ActorBase person) => person.Lives();

    /// <summary>The key of what keeps everybody at home; none if they can go.</summary>
    public static string? WhyNot(IEnumerable<ActorBase> guests) =>
        GameInfo.Instance.curCoinNum < Stake ? "lackCoin"
        : !guests.Any() ? "暂无空闲管理员"
        : HomeBattle.IsOn || !GameInfo.Instance.InHome ? "gamble_not_now" : null;

    /// <summary>Opens one of the four games, or says why nobody goes.</summary>
    public static void Begin(int game, IReadOnlyCollection<ActorBase> guests, int stakes)
    {
        if (WhyNot(guests) is { } reason) Notices.ShowLine(Text(reason));
        else ExploreMiniGamePanel.Instance.FlashData(new EveningOut(guests, CoinsFor(stakes)), game);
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
