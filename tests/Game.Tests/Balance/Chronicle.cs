/*
 * Plays a game week by week and tells each week as text through the callback it is given. Play
 * lives single days until the week is full, then builds the summary from those days and from what
 * the keeper has collected since. Fights, bookings and answers are cleared once they are told, so
 * that the next week starts empty, while nights and journeys stay and are picked by their day. In
 * a measured game, Mark also notes each value outside its range in Strays, which grows while the
 * lines are being built.
 */
using System.Globalization;

namespace Lamplight.Game.Tests.Balance;

/// <summary>
/// The whole game in one line a week, with a "!" behind whatever leaves the road that is wanted for an average player on normal.
/// </summary>
/// <param name="isMeasured">It is such a player's game.</param>
/// <param name="isLong">Also tells what was new, earned, armed and stored in each week.</param>
sealed class Chronicle(Fortnight game, bool isMeasured, bool isLong)
{
    public const string Header = "week  day  L   sales   coins water food air store   power  people rooms crews  "
        + "raids: HP, turret left, rounds; Ember: fuel engine parts seats hold";

    const string Margin = "       ";

    /// <summary>Where the game left the road, as sentences.</summary>
    public List<string> Strays { get; } = [];

    readonly Standstill standstill = new(game.Keeper);

    Keeper Keeper => game.Keeper;
    GameInfo Info => game.Play.Game;

    /// <summary>Until the Ember has left, or nobody wants to wait any longer.</summary>
    public void Play(int weeks, Action<string> tell)
    {
        // Weeks count from 1, and days are lived one at a time until WeekIndex has reached the
        // number of the week or the game is over.
        for (var week = 1; week <= weeks && !IsOver; week++)
        {
            var first = game.Days.Count;
            while (TimeSystem.Instance.WeekIndex < week && !IsOver) game.Live(1);
            // A week without a new day ends the chronicle: Sum takes the last day and an average,
            // and both throw on an empty list.
            if (game.Days.Count == first) break;
            var days = game.Days.Skip(first).ToList();
            tell(Sum(week, days));
            tell(Lacks(days));
            if (Keeper.Fights.Count > 0) tell(Fights());
            tell(Margin + game.Interruptions.Tell());
            if (!isLong) continue;
            foreach (var line in Details(week, days)) tell(line);
        }
    }

    bool IsOver => Keeper.HasLeft || game.IsStuck;

    string Sum(int week, List<Fortnight.Day> days)
    {
        var last = days[^1];
        // The share of the store is multiplied by 100 before the whole-number division, which
        // would otherwise give 0 for any store that isn't full: 450 of 600 gives 75.
        var (sales, store) = ((int)days.Average(day => day.Earned), Info.GetHasedGoodsCapcity() * 100 / Info.GetTotalStoreByWarehouseList());
        var staff = AdminstorManager.Instance;
        var people = $"{staff.adminstorDataList.Count}+{staff.soldierDataList.Count}+{Info.barracks?.heroDataList.Count ?? 0}";
        // Days count from 0 here, so a night on day 13 gives 13 / 7 = 1 and belongs to week 2. The
        // query is lazy and calls Mark, so it must be run through just once, as the Join below
        // does; a second pass would note the same strays again.
        var raids = Keeper.Nights.Where(night => night.Day / 7 == week - 1)
            .Select(night => night + Mark("% of the turret left", (int)(night.TurretLeft * 100), 60, 98));
        var ember = Keeper.HasLeft || !RocketManager.Instance.IsActive()
            ? ""
            : "; Ember " + string.Join(" ", Shares().Select(part => $"{part * 100:0}%"));
        var (leastSales, mostSales) = Sales(week);
        // The marks are padded to one character, so that the columns stay in line whether or not
        // there is a "!".
        return string.Create(CultureInfo.InvariantCulture,
            $"{week,4} {last.Number,4} {last.Level,2} {sales,7}{Mark("coins of sales a day", sales, leastSales, mostSales),-1} "
            + $"{last.Coins,6} {last.Water,5} {last.Food,4} {last.AirDays,3} {store,4}%{Mark("% of the store full", store, 0, 90),-1} "
            + $"{last.Power,6} {people,7} {last.Rooms,5} {ProjectTeamManager.Instance.Crews.Count,5}  {string.Join(", ", raids)}{ember}");

        // Both ends of the range are allowed. In week 3, sales of 2900 give "!" and the stray
        // "week 3: 2900 coins of sales a day, wanted 3000 to 6500"; too much is a stray just as
        // too little is. Unless the game is measured, nothing is marked or noted.
        string Mark(string what, int value, int from, int to)
        {
            if (!isMeasured || (value >= from && value <= to)) return "";
            Strays.Add($"week {week}: {value} {what}, wanted {from} to {to}");
            return "!";
        }
    }

    /// <summary>How far the Ember is, in the order of the header.</summary>
    static float[] Shares() =>
        [Readiness.GetFuelRate(), Readiness.GetEngingRate(), Readiness.GetComponentRate(), Readiness.GetActorRate(), Readiness.GetSupplyRate()];

    /// <summary>
    /// Cuts each wait before its last bracket, with the space in front of it, so that waits which
    /// differ only inside the brackets count as one: "wood (3)" becomes "wood". A wait without a
    /// bracket would make the slice throw. Only what was waited for more than once is told, at most
    /// eight of them, the most frequent first.
    /// </summary>
    static string Lacks(List<Fortnight.Day> days)
    {
        var waits = days.SelectMany(day => day.Waits).Select(wait => wait[..(wait.LastIndexOf('(') - 1)]).GroupBy(wait => wait)
            .Where(wait => wait.Count() > 1).OrderByDescending(wait => wait.Count()).Take(8);
        return Margin + "waited for: " + string.Join("; ", waits.Select(wait => $"{wait.Key} x{wait.Count()}"));
    }

    /// <summary>Each by how much more health the opponents had than the heroes, with a star or two where the map warns.</summary>
    string Fights()
    {
        // True sorts above false, so the fights that were won come first.
        var told = string.Join("; ", Keeper.Fights.GroupBy(fight => fight.IsWon).OrderByDescending(fights => fights.Key).Select(fights =>
            $"{fights.Count()} {(fights.Key ? "won" : "lost")} against {string.Join(", ", fights.Select(Odds))}"));
        Keeper.Fights.Clear();
        return Margin + "fights outside: " + told;

        // Whole-number division sets the stars: danger 1 gives none, 2 or 3 gives one, 4 or 5
        // gives two.
        static string Odds(FieldWalk.Fought fight) =>
            string.Create(CultureInfo.InvariantCulture, $"{fight.Odds:0.0}{new string('*', fight.Danger / 2)}");
    }

    /// <summary>
    /// Runs only while the caller goes through it, and empties Booked and Answers on the way. It
    /// has to be read once and to the end, or entries would be left over for the next week.
    /// </summary>
    IEnumerable<string> Details(int week, List<Fortnight.Day> days)
    {
        yield return $"{Margin}mission {Missions.Instance.curMainMisData?.ID}, longest {standstill.Tell()}; "
            + $"honour {Info.GetObjStoredNum(Ids.honorID)}, spent {Keeper.HonourSpent}";
        foreach (var day in days.Where(day => day.News.Count > 0)) yield return $"{Margin}{day.Number,3}: {string.Join(", ", day.News)}";
        // Sorted from the lowest value up, so negative entries come before positive ones.
        var booked = Keeper.Booked.Where(entry => entry.Value != 0).OrderBy(entry => entry.Value);
        yield return Margin + "coins: " + string.Join(", ", booked.Select(entry => $"{entry.Key} {entry.Value}"));
        Keeper.Booked.Clear();
        var answers = Keeper.Answers.GroupBy(answer => answer).OrderByDescending(answer => answer.Count());
        yield return Margin + "at the gate: " + string.Join(", ", answers.Select(answer => $"{answer.Key} {answer.Count()}"));
        Keeper.Answers.Clear();
        yield return $"{Margin}guns: {Guns()}; lucky coins {Info.curLuckyCoin}; on the shelves {OnTheShelves()}";
        if (Areas.Instance.All.Any(area => area.IsHeld) || Info.ResearchLevel > 7) yield return Margin + Outside();
        var stored = Info.wareHouse.warehouseObjDic.Where(thing => thing.Value > 60).OrderByDescending(thing => thing.Value).Take(24);
        yield return Margin + "in store: " + string.Join(", ", stored.Select(thing => $"{NameOf(thing.Key)} {thing.Value}"));
        foreach (var journey in Keeper.Journeys.Where(journey => journey.Day / 7 == week - 1))
        {
            yield return $"{Margin}journey on day {journey.Day + 1}: area {journey.Area}, {journey.End}, {journey.Minutes:0.0} minutes, "
                + $"finds {journey.Finds}, coins {journey.Coins}";
        }
    }

    string NameOf(int id) => game.Play.Stage.Texts["" + id];

    string Guns() => string.Join(", ", Info.battery!.data.weaponDataDic.Values.Where(gun => gun.isActive).Select(gun =>
        $"{gun.curWeaponNum} {game.Play.Stage.Texts["weapon_" + gun.ID]} +{gun.attackLv}/{gun.attackMaxLv} ({Info.GetObjStoredNum(gun.bulletId)})"));

    string OnTheShelves()
    {
        var goods = HomeFieldManager.Instance.GetWarehouseList().SelectMany(shop => shop.data.saleItemList).Where(good => good > 0).Distinct();
        return string.Join(", ", goods.Select(good => $"{NameOf(good)} {Info.GetObjStoredNum(good)}"));
    }

    /// <summary>What the bunker has beyond its gate, and what the fuel for the launch is made of.</summary>
    string Outside()
    {
        var held = Areas.Instance.All.Where(area => area.IsHeld)
            .Select(area => $"{area.Name} ({area.OutputPerDay} {NameOf(area.pepleMapData.matA)} a day, fed for {area.DaysLeft:0} days)");
        var friends = TribeSystem.Instance.tribeList.Select(tribe => $"{tribe.Friendliness:0}");
        // Once the Ember has left, its tanks aren't read any more.
        var tanks = Keeper.HasLeft ? "-" : string.Join(" ", Readiness.Tanks.data.fuelCapcityList);
        return $"holds {string.Join(", ", held)}; soldiers at home {Reserve.AtHome}; friends {string.Join(" ", friends)}; "
            + $"ores {Info.GetObjStoredNum(16)} and {Info.GetObjStoredNum(19)}; "
            + $"coke, pitch and steel {string.Join(" ", Smelter.Melts.Select(Info.GetObjStoredNum))}; "
            + $"tanks {tanks}, fuel in store {string.Join(" ", RocketTanks.Fuels.Select(Info.GetObjStoredNum))}";
    }

    /// <summary>
    /// The range of daily sales that Mark accepts, by week: week 4 still wants 3000 to 6500, week 5
    /// already 4500 to 9000, and from week 13 on it stays the same.
    /// </summary>
    static (int Least, int Most) Sales(int week) =>
        week switch { <= 2 => (1500, 6000), <= 4 => (3000, 6500), <= 8 => (4500, 9000), <= 12 => (6000, 14000), _ => (8000, 24000) };
}
