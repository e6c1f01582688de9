/*
 * Measures how many days the shaft takes to clear for each of three ways of breaking boulders. A
 * case hires its crews first, then blasts the door, and from then on plays in rounds: Supply
 * removes hunger, bad air and raiders as causes of delay, one crew at most is called to a boulder,
 * and the clock runs on. The rounds end when no more boulders are left than the case allows, or
 * after ninety days. What was gathered on the way is printed as figures, and the test fails if too
 * many boulders remain or the game noted faults.
 */
using Lamplight.Tests;

namespace Lamplight.Game.Tests.Balance;

/// <summary>From the blast that opens the shaft to the last boulder: what it takes, and when each room of the Ember can be entered.</summary>
public sealed class ShaftWeeksTests
{
    /// <summary>
    /// Seconds of play in one round. It limits how often crews are called and how finely the
    /// opening of rooms is dated.
    /// </summary>
    const float LooksRound = 10;
    const int DaysAtMost = 90;

    /// <summary>Printed by <c>./test --balance</c>.</summary>
    [Theory, Trait("Category", "Balance")]
    [InlineData("by hand, three crews", 3, 0, 130)]
    [InlineData("with grenades, two crews", 2, 1, 0)]
    [InlineData("with bombs, one crew", 1, 2, 0)]
    public void The_shaft_is_cleared(string name, int crews, int way, int left)
    {
        using var play = Play.InBunker();
        play.Stage.Texts.Language = Language.English;
        for (var crew = 0; crew < crews; crew++) Hire(play);
        play.Run(30);
        RocketManager.Instance.DoBombDoor();
        play.Run(5);

        var (boulders, calls, worked) = (RocketManager.Instance.stoneManager, 0, 0f);
        var opened = new SortedDictionary<int, float>();
        var start = play.Stage.Clock.Now;
        // Counts from the moment after the blast, so the time spent hiring isn't part of the
        // result.
        float Days() => (play.Stage.Clock.Now - start) / TimeSystem.Instance.oneDayTime;
        while (boulders.Left.Count() > left && Days() < DaysAtMost)
        {
            Supply(play);
            // The order of the conditions matters: a boulder is looked for only when nothing
            // hinders a crew, and a call counts only when it was accepted. With one call a round
            // at most, three idle crews need three rounds to be sent out.
            if (ProjectTeamManager.Instance.ObstacleForCrew() == null && Keeper.NextBoulder(boulders, Breaking.Ways[way]) is { } boulder
                && RocketManager.Instance.CallWorkerToDesotyStone(boulder, way))
            {
                calls++;
            }
            // Busy crews are counted before the clock runs and stand for the whole round: two of
            // them in ten seconds add twenty, even if one finishes halfway.
            var (now, busy) = (play.Stage.Clock.Now, ProjectTeamManager.Instance.Crews.Count(crew => crew.InWork));
            play.Run(LooksRound);
            worked += busy * (play.Stage.Clock.Now - now);
            // TryAdd keeps the first day on which a part could be shown; later rounds don't
            // overwrite it.
            foreach (var part in RocketManager.Instance.rockPartList.Where(part => part.CanShowUI())) opened.TryAdd(part.ID, Days());
        }
        var price = Breaking.Ways[way].Price.Parts;
        Figures.Note([
            $"shaft {name}, {150 - boulders.Left.Count()} boulders: {Days():0.0} days, "
                    + $"{worked / TimeSystem.Instance.oneDayTime:0.0} days of crew work, {calls} calls, "
                    + $"{string.Join(", ", price.Select(part => $"{part.Num * calls} {part.Name}"))}",
            $"  opens on day {string.Join(", ", opened.Select(part => $"{part.Key}: {part.Value:0.0}"))}", ""]);
        // By hand, up to 130 boulders may be left; the other two cases must clear them all.
        Assert.InRange(boulders.Left.Count(), 0, left);
        play.HasNoFaults();
    }

    /// <summary>
    /// Uses a training room with a free place, or else builds one in the first empty cave whose
    /// index ends in 0 to 6, so 36 would do and 37 wouldn't.
    /// </summary>
    internal static void Hire(Play play)
    {
        var home = HomeFieldManager.Instance.GetBuildingsByID(Ids.trainRoomID).Find(room => room.teamList.Count < room.data.GetMaxCrewNum());
        if (home == null)
        {
            var cave = HomeFieldManager.Instance.allCaveList.First(cave => cave.index % 10 < 7 && !cave.building.Exists());
            cave.BuildingForceById(Ids.trainRoomID);
            (home = cave.building!).MarkBuilt();
            home.Init();
        }
        // The leader is a clone because the definition is shared by everyone hired from it; stamp
        // and place belong to this one alone.
        var leader = play.Game.clientDefData[Ids.stoneAndSteamWorkerID].Clone();
        (leader.dateStamp, leader.pos) = (MyTool.GetTimeStamp(count: 3), home.GetRandomPos());
        leader.InitActorName();
        AdminstorManager.Instance.OnAddActor(leader, home, ActorAttrManager.GetTeamName(0));
        play.Run(1);
    }

    /// <summary>Somebody else sees to food, air and rest, and keeps the raiders off.</summary>
    static void Supply(Play play)
    {
        play.Stage.Clock.Scale = 1; // whoever asks something is answered at once
        play.Game.AddOrSubOxygen(10_000);
        // Stock is topped up by a hundred only when it falls below a hundred, so 40 becomes 140.
        if (play.Game.GetObjStoredNum(Ids.foodId) < 100) play.Game.AddObjToWareHouse(Ids.foodId, 100, true);
        if (play.Game.GetObjStoredNum(Ids.drugId) < 100) play.Game.AddObjToWareHouse(Ids.drugId, 100, true);
        foreach (var raider in HomeBattle.Instance.baseMonsList.ToList())
            if (raider.Exists() && raider.IsAlive) raider.OnHurt(10_000_000);
        if (HomeBattle.Instance.IsFought) HomeBattle.Instance.enterBattle = true;
    }
}
