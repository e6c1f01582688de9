namespace Lamplight.Game.Tribes;

/// <summary>The peoples of the wasteland: who they are, whose turn it is, and what the player has told them by radio.</summary>
public sealed partial class TribeSystem : Manager<TribeSystem>, ISaved, IStartsWithGame
{
    const float SecondTurn = .3f, Drift = .1f;

    /// <summary>Seconds between two rounds: about one envoy a day comes of it.</summary>
    public int interval = 300;

    public List<Tribe> tribeList = [];
    public Tribe noMansLand = null!;

    Every round = new(300), talk = new(30);

    static GameInfo Game => GameInfo.Instance;

    public IEnumerable<Tribe> Everybody => noMansLand.Exists() ? [.. tribeList, noMansLand] : tribeList;

    /// <summary>The tribe of this number; 4 are the gangs, -1 is any of the others.</summary>
    public Tribe? GetTibeByTribeId(int trideId) => trideId switch
    {
        Tribe.Gangs => noMansLand,
        -1 => Chance.Pick(tribeList),
        _ => tribeList.ElementAtOrDefault(trideId),
    };

    float lastVisit = float.NegativeInfinity;

    SaveStep ISaved.SaveStep => SaveStep.Tribes;
    StartStep IStartsWithGame.StartStep => StartStep.Tribes;

    void ISaved.Save(int slot, bool whole)
    {
        foreach (var tribe in Everybody) tribe.SaveData(slot);
        Stage.Store.Set("playerDemand_" + slot, string.Join(',', playerDemandObjList));
    }

    protected override void Awake()
    {
        Object.GetOrAdd<AgreeMentSystem>();
        Object.GetOrAdd<TradersLedger>();
        for (var id = 0; id < Tribe.Gangs; id++) tribeList.Add(Settle(id));
        noMansLand = Settle(Tribe.Gangs);
    }

    Tribe Settle(int id)
    {
        var tribe = new SceneObject("tribe_" + id, Object).Add<Tribe>();
        (tribe.ID, tribe.data) = (id, new TribeData(id));
        return tribe;
    }

    public void Init()
    {
        foreach (var tribe in Everybody) tribe.LoadData(ArchiveInfo.Slot);
        playerDemandObjList = [.. Stage.Store.Text("playerDemand_" + ArchiveInfo.Slot).Split(',')
            .Select(text => int.TryParse(text, out var id) ? id : 0).Where(id => id > 0 && (MarketSystem.IsForSale(id) || !MarketSystem.IsGoods(id)))];
        foreach (var thing in playerDemandObjList) TradeNews.InstanceOrNull?.ShowPlayerDemand(thing);
        round = new Every(interval);
    }

    protected override void Update()
    {
        if (GameInfo.InstanceOrNull is not { isInit: true }) return;
        if (Game.ResearchLevel < Game.activeTribeEventLv) Change();
        else if (round.Due()) FlashTribes();
    }

    /// <summary>Before they have their turns one only hears that somebody has grown or shrunk, about twice a day.</summary>
    void Change()
    {
        if (Tribe.AreKnown && talk.Due() && Chance.Roll(Drift)) Chance.Pick(tribeList).ChengeMilitary(Chance.Roll(.5f) ? 1 : -1);
    }

    /// <summary>One tribe has its turn, sometimes a second one; the gangs grow and shrink by themselves.</summary>
    public void FlashTribes()
    {
        foreach (var tribe in Everybody) tribe.ResetAction();
        if (GameTestManager.InstanceOrNull is { closeTribeEvent: true }) return;
        var first = Chance.Pick(tribeList);
        first.TribeEventTriger();
        if (Chance.Roll(SecondTurn)) Chance.Pick(tribeList).TribeEventTriger();
        noMansLand.ChengeMilitary(Chance.Range(-1, 1));
    }

    /// <summary>Somebody has come with a wish not long ago, or is still here. After a step back in time nobody has.</summary>
    internal bool HadVisitToday => MathF.Abs(TimeSystem.Instance.curDay - lastVisit) < BetweenVisits;

    const float BetweenVisits = 1; // day

    internal void OnSent(RandomEvent wish, Tribe tribe)
    {
        lastVisit = TimeSystem.Instance.curDay;
        if (wish.wish != (int)infoType.askForAHandout) TakeUp(wish.itemId, tribe, wish.actorId); // beggars haven't heard that it is for sale
    }
}
