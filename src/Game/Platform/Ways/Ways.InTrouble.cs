/*
 * Stages the things that go wrong at home, from names to actions. The entries set the state of
 * rooms, pipes, weather or turret directly, or bring in people through Appear and Intrude, then
 * move the view to the place concerned. Several helpers move the view themselves, so an entry that
 * wants another view must set it last.
 */
namespace Lamplight.Game.Platform;

// Weather, thieves, the unpaid, a leak, somebody who was bitten. Nobody has to wait three weeks to see one.
public static partial class Ways
{
    static Dictionary<string, Action> InTrouble => new()
    {
        ["trouble-thief"] = () => Intrude(Ids.thiefID, Ids.thiefID),
        ["trouble-chase"] = () =>
        {
            Intrude(Ids.thiefID, Ids.thiefID);
            // The thieves are created first, since this goes through those on the stage, and taps
            // each three times.
            foreach (var thief in Stage.Current.Objects.Every<Thief>())
                for (var tap = 0; tap < 3; tap++) thief.BeClickedByPlayer();
        },
        ["trouble-robbers"] = () => Intrude(Ids.robID, Ids.robID, Ids.robID),
        ["trouble-hungry"] = () =>
        {
            HungryPlunder.Send([]);
            ComeNear(Ids.foodFactoryID);
        },
        ["trouble-ill"] = () =>
        {
            var guest = Appear(200);
            guest.TransState(ActionState.rest);
            Infection.Begin(guest, after: 1);
        },
        ["trouble-protest"] = () => AtGate(Strike),
        ["trouble-credit"] = () =>
        {
            // The Battery argument picks the overload below, not the one that sends crews into the
            // shaft.
            Break(Game.battery!);
            ComeNear(Game.battery!.Position);
        },
        ["trouble-unpaid-crew"] = () =>
        {
            Break(Game.battery!);
            Game.battery!.CallRepairOrder();
            // The repair order comes after Break has left 80 coins, and the crews owed are marked
            // as asking before Payday opens.
            foreach (var crew in Payday.Creditors) crew.asksForPay = true;
            Payday.Open();
        },
        ["trouble-tribute"] = () =>
        {
            Wild.data.hateV = 60;
            Visit.Begin<TributeCollector>();
            Visit.Begin<Envoy>(visit => (visit.gangs, visit.words) = (Wild, "protest_Content"));
            ComeNear(Game.battery!.Position);
        },
        ["trouble-gas"] = () =>
        {
            Room(Ids.foodFactoryID).data.wastesGasV = 1500;
            Room(Ids.greenHouseID).data.wastesGasV = 500;
            ComeNear(Ids.foodFactoryID);
        },
        ["trouble-steam"] = () => Heat(HighPressure),
        ["trouble-storm"] = () =>
        {
            SetWeather(Disaster.inFlash);
            ComeNear(Game.battery!.Position);
        },
        ["trouble-wreck"] = () =>
        {
            Hurt(Ids.bulletFactoryID, 4);
            Hurt(Ids.greenHouseID, 2);
            ComeNear(Ids.bulletFactoryID);
        },
        ["trouble-overview"] = () =>
        {
            Heat(1);
            Hurt(Ids.bulletFactoryID, 4);
            Hurt(Ids.greenHouseID, 2);
            Room(Ids.energyFactoryID).data.wastesGasV = 1500;
            Intrude(Ids.thiefID);
            Strike();
            // Last, because Heat and Intrude have each drawn the view to a room of their own.
            LookFromAfar();
        },
    };

    /// <summary>After a night that has cost everything.</summary>
    static void Break(Battery turret)
    {
        turret.data.hp = turret.data.GetDefHP() * .3f;
        // Adds the difference, so the purse ends at 80 from either side: 500 gets -420, 20 gets
        // 60.
        Game.AddOrSubCoin(80 - Game.curCoinNum);
        // Only the first crew is sent home, and none if there are no crews.
        foreach (var crew in ProjectTeamManager.Instance.Crews.Take(1)) ProjectTeamManager.Instance.GoBackHouse(crew);
    }

    const int HighPressure = 2;

    static void SetWeather(Disaster weather) => HomeWeatherManager.Instance.ShowCurWeather(new DisasterData(weather, 1500, 0));

    /// <summary>From a dent, 1, to a wreck, 4.</summary>
    static void Hurt(int room, int stage) => Room(room).OnDestoring(Room(room).hp - (RoomDamage.Down - stage) * 120);

    /// <summary>The pipes are laid, and have more in them than they bear.</summary>
    static void Heat(int level)
    {
        SteamManager.Instance.steamLevel = level;
        // The manager's level is set first, then each pipe is switched to the same level.
        foreach (var pipe in SteamManager.Instance.steamPipeList) pipe.SwithSteam(level);
        Home.powerStation!.data.totalSteam = 1e7f;
        ComeNear(Ids.powerStationID);
    }

    static void Intrude(params int[] kinds)
    {
        foreach (var kind in kinds)
        {
            var intruder = Appear(kind);
            // The gang is assigned before the change of state, so it is already known when the
            // intruder sets to work.
            intruder.mGangs = Wild;
            intruder.TransState(ActionState.goDoBadThing);
        }
    }

    static Client Appear(int kind)
    {
        ComeNear(Ids.foodFactoryID);
        // The person is made without event data, then placed at a random spot in the food factory
        // with curBuilding set to match. Callers choose the state they go into.
        var (room, person) = (Room(Ids.foodFactoryID), Visitors.Instance.CreatClient(kind, null)!);
        (person.curBuilding, person.Position) = (room, room.GetRandomPos());
        return person;
    }
}
