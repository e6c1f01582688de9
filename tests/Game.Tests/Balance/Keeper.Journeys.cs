namespace Lamplight.Game.Tests.Balance;

// Who is sent out, where to, and what for.
public sealed partial class Keeper
{
    const int HeroesWanted = 6, LeastHeroes = 2, WaterForHeroes = 5, LeastLuck = 6;
    const float DaysBetween = 2;

    /// <summary>A journey that has ended.</summary>
    public sealed record Journey(int Day, int Area, string End, float Minutes, int Finds, int Coins);

    public List<Journey> Journeys { get; } = [];

    /// <summary>Fights of the heroes since the week began, on journeys and for others.</summary>
    internal List<FieldWalk.Fought> Fights { get; } = [];

    void Remember(FieldWalk walk)
    {
        Met.UnionWith(walk.met);
        Fights.AddRange(walk.fought);
    }

    /// <summary>Fights whom others pay, if they aren't too many.</summary>
    public bool IsBold { get; set; }

    FieldWalk.Manner Temper => IsCrooked ? FieldWalk.Manner.Reckless
        : Asked?.type == misType.snakeKillNum ? FieldWalk.Manner.Sly
        : IsBold ? FieldWalk.Manner.Bold : FieldWalk.Manner.Careful;

    bool savesForJourney; // a new level can wait for a day

    float lastJourney = -DaysBetween, lastCall;

    void Explore()
    {
        if (Game.barracks is not { data.hasBuilded: true } home) return;
        if ((home.heroDataList.Count < HeroesWanted || NosesLacked.Any()) && Applicants.Count == 0 && TimeSystem.Instance.curDay - lastCall > 1
            && (home.heroDataList.Count < LeastHeroes || SpareWater >= WaterForHeroes) && Pay("heroes", Price.Water(WaterForHeroes)))
        {
            lastCall = TimeSystem.Instance.curDay;
            var kinds = NosesLacked.Any() ? NosesLacked.ToList() : Findable.Where(id => id is >= 11 and <= 25).OrderBy(Stock).Take(3).ToList();
            RandomSystem.Instance.CallHeroAskJobByPlayer(kinds);
            for (var waited = 0; waited < 60 && (waited < 10 || Applicants.Count > 0); waited += 5)
            {
                Stage.Run(5, .1f);
                TakeApplicants();
            }
        }
        // What an informant has told about is gone tomorrow.
        var found = Areas.Instance.All.Find(area => area.IsSeen && area.specialObjId > 0 && Ready(area) > 0);
        if (found == null && TimeSystem.Instance.curDay - lastJourney < DaysBetween || HomeBattle.IsOn || TimeSystem.Instance.IsNight()) return;
        if (Game.curLuckyCoin < LeastLuck) BuyLuck();
        if (Game.curLuckyCoin < LeastLuck)
        {
            WaitsFor["journey"] = "lucky coins";
            return;
        }
        if (ExplorePanel.Why.Length > 0)
        {
            if (Airships.InstanceOrNull?.feiting is { WaitsForPower: true } lookout) lookout.DoCongdian();
            WaitsFor["journey"] = ExplorePanel.Why;
            return;
        }
        foreach (var hero in home.heroDataList) hero.hasUnpacked = true;
        var place = found ?? Areas.Instance.All.Where(area => area.IsSeen && Ready(area) >= (OresNeeded(area) > 0 ? 1 : LeastHeroes))
            .OrderByDescending(OresNeeded).ThenByDescending(area => area.pepleMapData.Materials.Any(Lacks)).ThenByDescending(Ready)
            .ThenBy(area => area.pepleMapData.Materials.Min(Stock)).FirstOrDefault();
        if (place != null) SetOut(place);
        else WaitsFor["journey"] = "heroes who are awake and know the place";
    }

    /// <summary>A roll of lucky coins from the shop.</summary>
    void BuyLuck()
    {
        var roll = Game.storeDefData.Values.Where(offer => offer is { itemID: Ids.luckyCoinID, isActive: > 0 }).MinBy(offer => offer.diamond)!;
        if (Pay("lucky coins", Price.Water(roll.diamond))) Game.AddObjToWareHouse(roll.itemID, roll.num, true);
    }

    /// <summary>The Ember burns ores that are found in few places, and most of what is found somewhere is its first material.</summary>
    int OresNeeded(AreaUIUnit area) => Game.ResearchLevel < 7
        ? 0
        : area.pepleMapData.Materials.Select((ore, place) => Ores.Contains(ore) ? Math.Max(0, Missing(ore)) * (3 - place) : 0).Sum();

    /// <summary>What the tanks still take, in ore.</summary>
    int Missing(int ore)
    {
        var fuel = Game.itemDefData.Values.First(good => RocketTanks.Fuels.Contains(good.ID) && good.GetMatDic().ContainsKey(ore)).ID;
        var tank = RocketTanks.Fuels.ToList().IndexOf(fuel);
        return Readiness.Tanks.Free(tank) - Stock(fuel) - Stock(ore);
    }

    const int NosesForOre = 3;

    /// <summary>Ores that could be fetched if enough of the heroes knew them.</summary>
    IEnumerable<int> NosesLacked => Game.ResearchLevel < 7 || Game.barracks!.heroDataList.Count >= MostAtHome ? []
        : Ores.Where(ore => Findable.Contains(ore) && Game.barracks.heroDataList.Count(hero => Knows(hero, ore)) < NosesForOre);

    const int MostAtHome = 14;

    static bool Knows(ActorData hero, int find) => find == hero.objA || find == hero.objB || find == hero.objC;

    /// <summary>What grows where somebody could go.</summary>
    static IEnumerable<int> Findable => Areas.Instance.All.Where(area => area.IsSeen).SelectMany(area => area.pepleMapData.Materials).Distinct();

    /// <summary>Who is awake and knows what grows there; three can go.</summary>
    static int Ready(AreaUIUnit area) => Math.Min(3, HeroSetWin.WhoKnows(area.pepleMapData).Count(hero => PlayedUnit.WhyNot(hero) == null));

    void SetOut(AreaUIUnit place)
    {
        var choice = HeroSetWin.Instance;
        choice.FlashData(new BattleMapData { refMap = place.pepleMapData });
        foreach (var hero in choice.unPlayedDataList.Where(hero => PlayedUnit.WhyNot(hero) == null).Take(3).ToList()) choice.OnChoice(hero);
        if (!choice.enterBattleFieldBut.Enabled!())
        {
            WaitsFor["journey"] = "coins";
            savesForJourney = true;
            choice.OnExit();
            return;
        }
        (lastJourney, savesForJourney) = (TimeSystem.Instance.curDay, false);
        var walk = new FieldWalk(play, Temper);
        choice.EnterHungUp();
        walk.Walk(ExplorePanel.Instance.curExplore!.data);
        Remember(walk);
        Journeys.Add(new Journey((int)lastJourney, place.index, walk.end, walk.minutes, walk.finds, walk.coins));
        if (walk.end == "stuck") Done.Add("STUCK ON A JOURNEY: " + walk.where);
    }
}
