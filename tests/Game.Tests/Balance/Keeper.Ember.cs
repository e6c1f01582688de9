namespace Lamplight.Game.Tests.Balance;

// The way down to the rocket, its parts, and what it takes to leave.
public sealed partial class Keeper
{
    const int Hand = 0, Grenades = 1, Bombs = 2, MostCrewsBelow = 2, PumpedAtOnce = 50, StockOfFuel = 600, KeptOfGoods = 100, BedsForGuests = 6,
        KnowsFuel = 10; // level of the centre on which a second factory may mix it

    static RocketManager Ember => RocketManager.Instance;

    /// <summary>A last look round, before the button is pressed.</summary>
    public event Action? Leaving;

    /// <summary>Everything is aboard, and the button has been pressed.</summary>
    public bool HasLeft { get; private set; }

    /// <summary>Somebody who loves this bunker more than the stars.</summary>
    public bool Stays { get; set; }

    void GoDown()
    {
        if (Game.ResearchLevel < 5) return;
        if (!Ember.IsActive()) OpenShaft();
        else
        {
            ClearShaft();
            FitComponents();
            FillTanks();
            Load();
            TakeAboard();
            FurnishHotel();
            TryEngine();
        }
        if (Stays || !Readiness.CanLeave) return;
        Leaving?.Invoke();
        Launch.Begin();
        HasLeft = Launch.IsOn; // not in the middle of a raid
    }

    void OpenShaft()
    {
        if (Game.ResearchLevel < 6) return;
        wishedFor[Ids.grenadeID] = 25;
        if (!RocketManager.PriceOfExit.CanPay()) return;
        CallStoneWorkerWin.Instance.FlashData(Ember.stoneManager.stoneList[0]);
        CallStoneWorkerWin.Instance.OnOpenDoor();
    }

    /// <summary>With bombs, once they are known; before that, with grenades, if somebody asks for it.</summary>
    void ClearShaft()
    {
        var boulders = Ember.stoneManager;
        if (!boulders.Left.Any() || Ember.rockPartList.TrueForAll(part => part.CanShowUI())) return;
        var way = Centre.ItemIsActived(Ids.bombID) ? Bombs : Grenades;
        if (way == Grenades && Asked?.type != misType.gatherStoneNum) return; // bombs are coming, and clear four times as much
        wishedFor[way == Bombs ? Ids.bombID : Ids.grenadeID] = 40;
        if (boulders.Left.Count(boulder => boulder.job.Exists()) >= MostCrewsBelow || !HasFreeCrew
            || Game.curCoinNum < WagesAhead + 3 * Breaking.Ways[way].Coins || !Breaking.Ways[way].Price.CanPay()) return;
        if (NextBoulder(boulders, Breaking.Ways[way]) is not { } next) return;
        CallStoneWorkerWin.Instance.FlashData(next);
        CallStoneWorkerWin.Instance.OnCallWorker(Breaking.Ways[way]);
        CallStoneWorkerWin.Instance.OnExit();
    }

    /// <summary>The uppermost one that no charge of another crew will reach.</summary>
    internal static StoneInRockCave? NextBoulder(StoneInRockCaveManager boulders, Breaking way) =>
        boulders.Left.Where(boulder => !boulder.job.Exists() && !boulders.IsDangerous(boulder, way)).MaxBy(boulder => boulder.Place.Y);

    /// <summary>A part is fitted in a day, fuel is mixed for weeks: the level that teaches how comes first.</summary>
    void FitComponents()
    {
        if (Game.ResearchLevel < KnowsFuel && savedFor.Contains(Ids.coinID)) return;
        foreach (var part in Ember.rockPartList.Skip(1).Where(part => part.CanShowUI() && !part.inBuilding))
            for (var slot = 0; slot < 3; slot++)
            {
                var component = part.GetPartItemID(slot);
                if (part.GetPartItemCurNum(slot) > 0 || Stock(component) < 1 || !HasFreeCrew
                    || Game.curCoinNum < WagesAhead + Game.itemDefData[component].GetBuildingCost()) continue;
                ShowGetBuildingPartWin.Instance.FlashData(component);
                ShowGetBuildingPartWin.Instance.OnCallRepair();
                ShowGetBuildingPartWin.Instance.OnExit();
                break;
            }
    }

    void FillTanks()
    {
        for (var tank = 0; tank < RocketTanks.Fuels.Count; tank++)
        {
            // Mixing takes weeks, so it begins long before the tanks can be reached.
            if (Readiness.Tanks.Free(tank) > 0) wishedFor[RocketTanks.Fuels[tank]] = Math.Min(StockOfFuel, Readiness.Tanks.Free(tank));
            if (!Readiness.Tanks.CanShowUI()) continue;
            if (Stock(RocketTanks.Fuels[tank]) >= Math.Min(PumpedAtOnce, Readiness.Tanks.Free(tank)))
                Readiness.Tanks.Fill(tank, Stock(RocketTanks.Fuels[tank]));
        }
    }

    /// <summary>Whatever there is plenty of goes along.</summary>
    void Load()
    {
        if (Ember.GetRockpartByID(RocketPart.Hold) is not RockSpaceWarehouse hold || !hold.CanShowUI() || hold.GetSupplyRate() >= 1) return;
        foreach (var (id, num) in Game.wareHouse.warehouseObjDic.Where(thing =>
            thing.Key is > 0 and < 2000 && thing.Value > 4 * KeptOfGoods && !savedFor.Contains(thing.Key) && thing.Key != Ids.honorID).ToList())
        {
            hold.OnAddObj(id, num / 4);
        }
    }

    static void TakeAboard()
    {
        if (Ember.GetRockpartByID(RocketPart.PassengerDeck) is not RockHotalOrDormancy deck || !deck.CanShowUI()) return;
        foreach (var person in Roster.adminstorDataList.Concat(Roster.crewDataList).Where(person => !deck.actorDataList.Contains(person))
            .Take(Readiness.GetMaxActorNum() - deck.actorDataList.Count).ToList())
        {
            deck.OnAddOrSubActor(person, true);
        }
    }

    /// <summary>Beds find their places by themselves, and guests their beds.</summary>
    void FurnishHotel()
    {
        if (Centre.ItemIsActived(Ids.hotelKnown)
            && Ember.GetRockpartByID(RocketPart.PassengerDeck) is RockHotalOrDormancy { IsHotel: true, Usable: < BedsForGuests } deck
            && deck.CanShowUI())
        {
            wishedFor[Ids.bedID] = 1;
        }
    }

    void TryEngine()
    {
        if (Ember.GetRockpartByID(RocketPart.Engine) is not RocketEnginie engine || engine.WhyClosed() != null
            || Readiness.Tests >= RocketEnginie.TestsNeeded) return;
        if (RocketEnginie.fireTestFuelUsedList.Select((used, tank) => Readiness.Tanks.Held(tank) >= 2 * used).All(isThere => isThere))
            engine.FireBelowObjs();
    }
}
