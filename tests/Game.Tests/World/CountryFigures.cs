/*
 * Drives the country by hand for longer, or with more on the map, than an ordinary test, and
 * prints what it measures. The yearly run founds one outpost and calls World.FlashData once for
 * each second of each day; Worth prices the store before and after a day, then Restock prepares it
 * for the next. Each month adds a line to the table, which is printed before the assertions, so a
 * failed balance still shows its figures. The crowded run times one save and one update. Both
 * reach the country through singletons, so a Play is created first.
 */
using Lamplight.Tests;

namespace Lamplight.Game.Tests.World;

/// <summary>
/// Printed by <c>./test --balance</c>: who rules the country after a year, whether anything is left in the ground, and what an outpost
/// earns. <c>./test --speed</c> prints what it costs to keep all of it alive.
/// </summary>
public sealed class CountryFigures
{
    const int Months = 12, DaysInMonth = 28, BetweenTurns = 300;

    static WorldScenceManager World => WorldScenceManager.Instance;

    [Theory, Trait("Category", "Balance"), InlineData(1), InlineData(77), InlineData(4000)]
    public void A_year_out_there(int seed)
    {
        using var play = Play.InBunker(difficulty: 1, seed: seed);
        foreach (var research in play.Game.researchCenter!.data.scienceDataList) research.isActive = true;
        var post = Settle(new(70, 0, 20));
        var lines = new List<string>
            { $"the country, {seed}: month  strength of the four  outposts' goods  deposits left  bands  outpost: worth a day  costs a day" };
        // The second counter runs on across days and months, so neighbours keep their rhythm of
        // 300 seconds whatever the length of a day.
        var (second, ruled, gain) = (0, new HashSet<int>(), 0f);
        for (var month = 1; month <= Months; month++)
        {
            var (earned, cost) = (0f, 0f);
            for (var day = 0; day < DaysInMonth; day++)
            {
                TimeSystem.Instance.curDay++;
                if (day % 7 == 0) World.FlashWorldByWeek();
                // Taken anew each day because Restock changes the store in between; only growth
                // within the day counts as earned.
                var before = Worth(post);
                for (var i = 0; i < TimeSystem.Instance.oneDayTime; i++)
                {
                    World.FlashData();
                    if (second++ % BetweenTurns == 0) foreach (var tribe in TurnsOfNeighbours()) tribe.DoSomthingToOtherTribe();
                }
                cost += Supplies.Sum(id => post.UsedInADay(id) * PriceOf(id));
                earned += Worth(post) - before;
                Restock(post);
            }
            gain += earned - cost;
            var strengths = World.worldTribeList.Select(tribe => tribe.data.military).ToList();
            // A shared first place counts for nobody: 5 5 3 adds nothing, while 5 4 3 adds index
            // 0.
            if (strengths.Count(strength => strength == strengths.Max()) == 1) ruled.Add(strengths.IndexOf(strengths.Max()));
            lines.Add($"{month,18}   {string.Join(" ", strengths),-20} {World.tribeStrongpointDataList.Sum(one => one.objNumList.Sum()),12:0} "
                + $"{World.worldGrideDataList.Count(cell => cell.HasMaterial),14}"
                + $" {World.worldMonArmyDataList.Count,9} {earned / DaysInMonth,18:0} {cost / DaysInMonth,12:0}");
        }
        Figures.Note(lines);
        Assert.True(ruled.Count > 1, "the same people ruled all year");
        // The last renewal comes on day 21 of the month, so a week of digging may have emptied a
        // few of the 200 deposits.
        Assert.InRange(World.worldGrideDataList.Count(cell => cell.HasMaterial), 190, 200);
        Assert.True(gain > 0, "an outpost costs more than it earns");
        play.HasNoFaults();
    }

    [Fact, Trait("Category", "Speed")]
    public void A_full_map()
    {
        using var play = Play.InBunker(difficulty: 1);
        foreach (var tribe in World.worldTribeList) tribe.data.military = Tribe.maxMilitary; // they dig everywhere
        for (var i = 0; i < 50; i++)
        {
            // Ten columns 42 apart and five rows 80 apart: army 37 stands at x = 7 * 42 - 190 =
            // 104, z = 3 * 80 - 180 = 60.
            var army = new WorldArmyData
            {
                pos = World.Position + new Vector3(i % 10 * 42 - 190, 0, i / 10 * 80 - 180), foodId = 1001, drugId = 1080,
            };
            army.SetSoldierList(new() { [1701] = 30 });
            army.SetCarriedList(Supplies.ToDictionary(id => id, _ => 4000f));
            var unit = World.InsertOneArmy(army);
            if (i % 5 == 0) World.FoundStrongpoint(unit);
            else unit.DoChengePos(World.Position);
        }
        Figures.Say("saving the country with 50 armies on the map", Figures.Measure(() => ((ISaved)World).Save(ArchiveInfo.Running, true)));
        Figures.Say("the second in which all of the country does its work", Figures.Measure(World.FlashData));
    }

    static IEnumerable<Tribe> TurnsOfNeighbours()
    {
        // All tribes are reset at once, but the query is lazy: each roll, a chance of .125,
        // happens just before that tribe would act.
        foreach (var tribe in TribeSystem.Instance.Everybody) tribe.ResetAction();
        // Every other turn goes to the player.
        return TribeSystem.Instance.tribeList.Where(_ => Stage.Current.Chance.Roll(.5f / 4));
    }

    static readonly int[] Supplies = [Ids.coinID, 1001, 1080];

    static WorldStrongpointUnit Settle(Vector3 place)
    {
        var army = new WorldArmyData { pos = World.Position + place, foodId = 1001, drugId = 1080 };
        army.SetSoldierList(new() { [1701] = 30 });
        army.SetCarriedList(Supplies.ToDictionary(id => id, _ => 100f));
        World.FoundStrongpoint(World.InsertOneArmy(army));
        // Index 0 is the new outpost only while the country has no other.
        Restock(World.worldStrongpointUnitList[0]);
        return World.worldStrongpointUnitList[0];
    }

    /// <summary>An airship takes away what was dug up and brings supplies.</summary>
    static void Restock(WorldStrongpointUnit post) => post.data.SetToObjList(Supplies.ToDictionary(id => id, _ => 400f));

    /// <summary>
    /// Supplies are left out because their use is counted as cost; otherwise eating would lower the
    /// earnings as well.
    /// </summary>
    static float Worth(WorldStrongpointUnit post) =>
        post.data.GetStoredDic().Where(thing => !Supplies.Contains(thing.Key)).Sum(thing => thing.Value * PriceOf(thing.Key));

    /// <summary>
    /// Coins are tested first and need no table; of the rest, 10 is looked up among materials and
    /// 1080 among items.
    /// </summary>
    static float PriceOf(int id) =>
        id == Ids.coinID ? 1 : id < 1000 ? GameInfo.Instance.matDefData[id].defPrice : GameInfo.Instance.itemDefData[id].defPrice;
}
