namespace Lamplight.Game.Tests;

/// <summary>What a <see cref="Balance.Keeper"/> leaves undone, and others enjoy: squads, treaties, and all that moves about the country.</summary>
static class Household
{
    const int Squad = 5;

    static GameInfo Game => GameInfo.Instance;
    static WorldScenceManager World => WorldScenceManager.Instance;

    /// <summary>Squads of these kinds, as far as there are people and beds for them.</summary>
    public static void Enlist(params int[] kinds)
    {
        if (Camp.All.FirstOrDefault() is not { } camp) return;
        foreach (var kind in kinds)
        {
            foreach (var part in Muster.Kit(kind).Parts) Game.AddObjToWareHouse(part.Id, part.Num * Squad, true);
            if (Muster.WhyNoNew(camp) != null || Muster.Found(camp, kind) is not { } team) return;
            while (team.actorDateStampList.Count < Squad && Muster.WhyNoMore(team, camp) == null && Muster.Kit(team).CanPay()) Muster.Add(team, camp);
        }
    }

    /// <summary>Soldiers hold these places, and have what they need for some days.</summary>
    public static void Hold(params int[] areas)
    {
        foreach (var area in areas.Select(Areas.Instance.Get))
        {
            area.SetSoldier(new() { [1700] = 8, [1703] = 4 });
            (area.pepleMapData.foodNum, area.pepleMapData.waterNum, area.pepleMapData.oxygenNum) = (90, 40, 1200);
            area.ConfirmSoldier();
        }
    }

    /// <summary>Houses for all who would like to live on the street, each as high as these levels, from the first one on.</summary>
    public static void RaiseStreet(params int[] levels)
    {
        var street = HomeFieldManager.Instance.liveArea!.data;
        foreach (var (house, level) in levels.Index())
            while (street.houseLvList[house] < level && !street.IsLocked(house)) street.OnUpgradeHouse(house);
        street.populaceV = street.GetTotalActorNum() * 4 / 5;
    }

    /// <summary>Whoever goes on with this game wants to see it: all has been explained, the sky is clear, and the lookout is awake.</summary>
    public static void WakeUp()
    {
        HomeWeatherManager.Instance.ClearUp();
        foreach (var guide in Game.guidDefData.Keys) Guides.Instance.MarkSeen(guide);
        var lookout = Airships.Instance.feiting.data;
        if (lookout.isActive) lookout.curPower = lookout.GetDefPower();
    }

    /// <summary>Three airships, an army under way, an outpost, and neighbours with whom something is signed.</summary>
    public static void GoOut()
    {
        for (var i = 0; i < 3; i++) Airships.ActiveOneFeiting();
        foreach (var kind in new[] { 1700, 1701, 1710, 1720 }) Game.AddObjToWareHouse(kind, 24, true);
        foreach (var treaty in (AgreementData[])[new(2, -1, AgreementData.Friendship), new(0, 1, AgreementData.RightOfWay),
            new(1, 3, AgreementData.Supply)])
        {
            AgreeMentSystem.Instance.AgreeOneAgreement(treaty);
        }
        March(new Vector3(78, 0, 10), 46, World.FoundStrongpoint);
        March(new Vector3(26, 0, -90), 48, army => army.DoChengePos(World.Position + new Vector3(76, 0, -28)));
    }

    /// <summary>
    /// The work of the last weeks: the shaft is clear, everything fitted, filled and loaded, and
    /// whoever wants to leave sits aboard.
    /// </summary>
    public static void FinishEmber()
    {
        var ember = RocketManager.Instance;
        if (!ember.IsActive()) ember.DoBombDoor();
        foreach (var boulder in ember.stoneManager.Left.ToList()) ember.stoneManager.OnDesotryStone(boulder);
        foreach (var part in ember.rockPartList)
        {
            for (var slot = 0; slot < part.data.partNumList.Count; slot++) part.data.partNumList[slot] = 1;
            part.Init();
        }
        for (var tank = 0; tank < RocketTanks.Fuels.Count; tank++)
        {
            var missing = Readiness.Tanks.Free(tank);
            Game.AddObjToWareHouse(RocketTanks.Fuels[tank], missing, true);
            Readiness.Tanks.Fill(tank, missing);
        }
        ((RocketEnginie)ember.GetRockpartByID(RocketPart.Engine)!).data.fireTestNum = RocketEnginie.TestsNeeded;
        Game.AddObjToRocket(Ids.foodId, Math.Max(0, (int)(.96f * Game.GetTotalStoreByRocket()) - Game.GetRocketHasedGoodsCapcity()));
        var deck = (RockHotalOrDormancy)ember.GetRockpartByID(RocketPart.PassengerDeck)!;
        foreach (var person in AdminstorManager.Instance.adminstorDataList.Take(Readiness.GetMaxActorNum())) deck.OnAddOrSubActor(person, true);
    }

    static void March(Vector3 place, int soldiers, Action<WorldArmyUnit> order)
    {
        var army = new WorldArmyData { pos = World.Position + place, foodId = 1001, drugId = 1080 };
        army.SetSoldierList(new() { [1711] = soldiers * 2 / 3, [1701] = soldiers / 3 });
        army.SetCarriedList(new() { [Ids.coinID] = 3600, [1001] = 480, [1080] = 240 });
        order(World.InsertOneArmy(army));
    }
}
