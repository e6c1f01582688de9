/*
 * Does random deeds in the shaft for thirty rounds and checks after each that nothing has vanished
 * or been doubled. Everything adds up each kind of thing over all the places it can be in, so a
 * deed may move things but not change the sums. In about a third of the rounds the game is cut
 * off, with or without saving first, and a new Play goes on from the same store. The sums from the
 * start must hold either way, as a lost deed merely puts things back where they were.
 */
namespace Lamplight.Game.Tests.Rocket;

/// <summary>Whatever goes on in the shaft, and however the game is left meanwhile, nothing is lost and nothing is doubled.</summary>
public class LeavingTests
{
    const int Cement = 1053, Oxygen = 1401, Rounds = 30;

    static RocketManager Ember => RocketManager.Instance;
    static StoneInRockCaveManager Boulders => Ember.stoneManager;
    static RockHotalOrDormancy Deck => Ember.rockPartList.OfType<RockHotalOrDormancy>().Single();
    static RockSpaceWarehouse Hold => Ember.rockPartList.OfType<RockSpaceWarehouse>().Single();
    static ProjectTeamManager Crews => ProjectTeamManager.Instance;

    /// <summary>
    /// Three components for each of the six parts 201 to 206, from 20100 to 20602. That makes 18,
    /// the limit for the random index in the deeds.
    /// </summary>
    static IEnumerable<int> Components => Enumerable.Range(201, 6).SelectMany(part => Enumerable.Range(part * 100, 3));

    /// <summary>What can be done in the shaft at any moment.</summary>
    static readonly Action<Random>[] Deeds =
    [
        chance =>
        {
            var way = Breaking.Ways[chance.Next(3)];
            // Boulders that already have a job, or that this way would make dangerous, are passed
            // over; if none is left, the round does nothing.
            if (Boulders.Left.FirstOrDefault(boulder => !boulder.job.Exists() && !Boulders.IsDangerous(boulder, way)) is not { } boulder) return;
            CallStoneWorkerWin.Instance.FlashData(boulder);
            CallStoneWorkerWin.Instance.OnCallWorker(way);
        },
        chance =>
        {
            ShowGetBuildingPartWin.Instance.FlashData(Components.ElementAt(chance.Next(18)));
            ShowGetBuildingPartWin.Instance.OnCallRepair();
        },
        _ => { if (Deck.WhyClosed() == null) Deck.OnAskWorkToBuildingHotalOrDormany(); },
        _ => { if (Crews.Crews.Find(crew => crew.InWork) is { } crew) Crews.GoBackHouse(crew); },
        chance => Readiness.Tanks.Fill(0, chance.Next(50, 200)),
        _ => { if (Readiness.Tanks.Held(0) > 50) Ember.rockPartList.OfType<RocketEnginie>().Single().FireBelowObjs(); },
        chance => Hold.OnAddObj(Cement, chance.Next(90)),
        chance => Hold.OnSubdObj(Cement, chance.Next(90)),
    ];

    /// <summary>In the warehouse, in the Ember, and burnt.</summary>
    static (int Components, int Fuel, int Pods, int Cement, int People, int Tickets) Everything(GameInfo game) =>
    (
        Components.Sum(game.GetObjStoredNum) + Readiness.Fitted,
        game.GetObjStoredNum(Oxygen) + Readiness.Tanks.Held(0) + RocketEnginie.fireTestFuelUsedList[0] * Readiness.Tests,
        game.GetObjStoredNum(Ids.dormancyID) + Deck.dormancyDataList.Count(pod => pod.state != DormancyData.None),
        game.GetObjStoredNum(Cement) + Hold.GetGoodsNum(Cement),
        AdminstorManager.Instance.crewDataList.Count, Deck.actorDataList.Count
    );

    [Fact]
    public void Parts_fuel_goods_and_people_survive_every_kind_of_leaving_once()
    {
        // The fixed seed gives the same deeds in the same order each time, so a failure can be
        // repeated.
        var (store, chance) = (new Store(), new Random(3));
        // Not a using variable, because a restart puts another Play in its place; the finally
        // block disposes of whichever is the last.
        var play = Play.InBunker(store);
        try
        {
            for (var crew = 0; crew < 3; crew++) Balance.ShaftWeeksTests.Hire(play);
            foreach (var boulder in Boulders.stoneList.Skip(25)) boulder.Object.Active = false;
            Ember.DoBombDoor();
            foreach (var (thing, num) in Components.Select(component => (component, 1))
                .Concat([(Oxygen, 1500), (Ids.dormancyID, 8), (Cement, 300), (Ids.grenadeID, 90), (Ids.bombID, 90)]))
            {
                play.Game.AddObjToWareHouse(thing, num, true);
            }
            foreach (var person in AdminstorManager.Instance.crewDataList.Take(4)) Deck.OnAddOrSubActor(person, true);
            play.Run(20);
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
            var all = Everything(play.Game);
            for (var round = 0; round < Rounds; round++)
            {
                play.Game.AddOrSubCoin(10_000);
                play.Game.AddOrSubOxygen(10_000);
                Deeds[chance.Next(Deeds.Length)](chance);
                play.Run(chance.Next(3, 50));
                if (chance.Next(3) == 0)
                {
                    if (chance.Next(2) == 0) play.Archive.SaveCurArchive(ArchiveInfo.Running);
                    store.TakeBack(); // as if the machine had lost its power
                    // Faults must be looked for now, since this Play is gone after the next line.
                    play.HasNoFaults();
                    play.Dispose();
                    play = Play.InBunker(store, seed: round);
                    play.Run(2);
                }
                // Burnt fuel is counted by the number of tests: a fire that takes 50 from the tank
                // adds one test worth 50. This works only because the deed fires with more than 50
                // in the tank; a dry test would count as well and raise the sum.
                Assert.Equal(all, Everything(play.Game));
            }
            // Without this the test could pass with rounds in which nothing happened.
            Assert.True(Readiness.Fitted > 0 && Boulders.Left.Count() < 25 && Readiness.Tests > 0); // it has been lively
            play.HasNoFaults();
        }
        finally
        {
            play.Dispose();
        }
    }
}
