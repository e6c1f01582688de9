using System.Globalization;

namespace Lamplight.Game.Tests.Balance;

/// <summary>
/// The whole game in one line a week, with a "!" behind whatever leaves the road that is wanted for an average player on normal.
/// </summary>
/// <param name="isMeasured">It is such a player's game.</param>
/// <param name="isLong">Also tells what was new, earned, armed and stored in each week.</param>
sealed class Chronicle(Fortnight game, bool isMeasured, bool isLong)
{
    public const string Header = "week  day  L   sales   coins water food air store   power  people rooms crews  raids: HP, turret left, rounds; Ember: fuel engine parts seats hold";

    /// <summary>Where the game left the road, as sentences.</summary>
    public List<string> Strays { get; } = [];

    Keeper Keeper => game.Keeper;
    GameInfo Info => game.Play.Game;

    /// <summary>Until the Ember has left, or nobody wants to wait any longer.</summary>
    public void Play(int weeks, Action<string> tell)
    {
        for (var week = 1; week <= weeks && !IsOver; week++)
        {
            var first = game.Days.Count;
            while (TimeSystem.Instance.WeekIndex < week && !IsOver) game.Live(1);
            if (game.Days.Count == first) break;
            var days = game.Days.Skip(first).ToList();
            tell(Sum(week, days));
            tell(Lacks(days));
            if (!isLong) continue;
            foreach (var line in Details(week, days)) tell(line);
        }
    }

    bool IsOver => Keeper.HasLeft || game.IsStuck;

    string Sum(int week, List<Fortnight.Day> days)
    {
        var last = days[^1];
        var (sales, store) = ((int)days.Average(day => day.Earned), Info.GetHasedGoodsCapcity() * 100 / Info.GetTotalStoreByWarehouseList());
        var people = $"{AdminstorManager.Instance.adminstorDataList.Count}+{AdminstorManager.Instance.soldierDataList.Count}+{Info.barracks?.heroDataList.Count ?? 0}";
        var raids = Keeper.Nights.Where(night => night.Day / 7 == week - 1).Select(night => night + Mark("% of the turret left", (int)(night.TurretLeft * 100), 60, 98));
        var ember = Keeper.HasLeft || !RocketManager.Instance.IsActive() ? ""
            : "; Ember " + string.Join(" ", new[] { Readiness.GetFuelRate(), Readiness.GetEngingRate(), Readiness.GetComponentRate(), Readiness.GetActorRate(), Readiness.GetSupplyRate() }.Select(part => $"{part * 100:0}%"));
        var (leastSales, mostSales) = Sales(week);
        return string.Create(CultureInfo.InvariantCulture,
            $"{week,4} {last.Number,4} {last.Level,2} {sales,7}{Mark("coins of sales a day", sales, leastSales, mostSales),-1} {last.Coins,6} {last.Water,5} {last.Food,4} {last.AirDays,3} {store,4}%{Mark("% of the store full", store, 0, 90),-1} {last.Power,6} {people,7} {last.Rooms,5} {ProjectTeamManager.Instance.Crews.Count,5}  {string.Join(", ", raids)}{ember}");

        string Mark(string what, int value, int from, int to)
        {
            if (!isMeasured || (value >= from && value <= to)) return "";
            Strays.Add($"week {week}: {value} {what}, wanted {from} to {to}");
            return "!";
        }
    }

    static string Lacks(List<Fortnight.Day> days) =>
        $"       waited for: {string.Join("; ", days.SelectMany(day => day.Waits).Select(wait => wait[..(wait.LastIndexOf('(') - 1)]).GroupBy(wait => wait).Where(wait => wait.Count() > 1).OrderByDescending(wait => wait.Count()).Take(8).Select(wait => $"{wait.Key} x{wait.Count()}"))}";

    IEnumerable<string> Details(int week, List<Fortnight.Day> days)
    {
        yield return $"       mission {Missions.Instance.curMainMisData?.ID}; honour {Info.GetObjStoredNum(Ids.honorID)}, spent {Keeper.HonourSpent}";
        foreach (var day in days.Where(day => day.News.Count > 0)) yield return $"       {day.Number,3}: {string.Join(", ", day.News)}";
        yield return $"       coins: {string.Join(", ", Keeper.Booked.Where(entry => entry.Value != 0).OrderBy(entry => entry.Value).Select(entry => $"{entry.Key} {entry.Value}"))}";
        Keeper.Booked.Clear();
        var guns = Info.battery!.data.weaponDataDic.Values.Where(gun => gun.isActive).ToList();
        yield return $"       guns: {string.Join(", ", guns.Select(gun => $"{gun.curWeaponNum} {game.Play.Stage.Texts["weapon_" + gun.ID]} +{gun.attackLv}/{gun.attackMaxLv} ({Info.GetObjStoredNum(gun.bulletId)})"))}; lucky coins {Info.curLuckyCoin}; on the shelves {string.Join(", ", HomeFieldManager.Instance.GetWarehouseList().SelectMany(shop => shop.data.saleItemList).Where(good => good > 0).Distinct().Select(good => $"{game.Play.Stage.Texts["" + good]} {Info.GetObjStoredNum(good)}"))}";
        var held = Areas.Instance.All.Where(area => area.IsHeld).ToList();
        if (held.Count > 0 || Info.ResearchLevel > 7)
            yield return $"       holds {string.Join(", ", held.Select(area => $"{area.Name} ({area.OutputPerDay} {game.Play.Stage.Texts["" + area.pepleMapData.matA]} a day, fed for {area.DaysLeft:0} days)"))}; soldiers at home {Reserve.Ready().Values.Sum()}; friends {string.Join(" ", TribeSystem.Instance.tribeList.Select(tribe => $"{tribe.Friendliness:0}"))}; ores {Info.GetObjStoredNum(16)} and {Info.GetObjStoredNum(19)}; tanks {(Keeper.HasLeft ? "-" : string.Join(" ", Readiness.Tanks.data.fuelCapcityList))}, fuel in store {string.Join(" ", RocketTanks.Fuels.Select(Info.GetObjStoredNum))}";
        yield return $"       in store: {string.Join(", ", Info.wareHouse.warehouseObjDic.Where(thing => thing.Value > 60).OrderByDescending(thing => thing.Value).Take(24).Select(thing => $"{game.Play.Stage.Texts["" + thing.Key]} {thing.Value}"))}";
        foreach (var journey in Keeper.Journeys.Where(journey => journey.Day / 7 == week - 1))
            yield return $"       journey on day {journey.Day + 1}: area {journey.Area}, {journey.End}, {journey.Minutes:0.0} minutes, finds {journey.Finds}, coins {journey.Coins}";
    }

    static (int Least, int Most) Sales(int week) => week switch { <= 2 => (1500, 6000), <= 4 => (3000, 6500), <= 8 => (4500, 9000), <= 12 => (6000, 14000), _ => (8000, 24000) };
}
