using System.Diagnostics;
using System.Globalization;

namespace Lamplight.Game.Tests.Balance;

/// <summary>
/// The whole game in one line a week: what a good story needs to be told, with a "!" behind whatever leaves the road of an average
/// player on normal.
/// </summary>
sealed class Chronicle(Fortnight game)
{
    const int MostWeeks = 24;

    public const string Header = "week  day  L  sales  coins water food air store power people rooms crews  raid: HP left rounds%  honour  fuel engine parts seats hold";

    readonly List<string> lines = [];
    readonly Stopwatch clock = Stopwatch.StartNew();

    Keeper Keeper => game.Keeper;
    GameInfo Info => game.Play.Game;

    public IReadOnlyList<string> Lines => lines;

    /// <summary>Until the Ember has left, or nobody wants to wait any longer.</summary>
    public Chronicle Play(int weeks = MostWeeks, Action<string>? told = null)
    {
        for (var week = 1; week <= weeks && !IsOver; week++)
        {
            var first = game.Days.Count;
            while (TimeSystem.Instance.WeekIndex < week && !IsOver) game.Live(1);
            if (game.Days.Count == first) break;
            foreach (var line in Tell(week, game.Days.Skip(first).ToList()))
            {
                lines.Add(line);
                told?.Invoke(line);
            }
        }
        return this;
    }

    bool IsOver => Keeper.HasLeft || game.IsStuck;

    IEnumerable<string> Tell(int week, List<Fortnight.Day> days)
    {
        var last = days[^1];
        var nights = Keeper.Nights.Where(night => night.Day / 7 == week - 1).ToList();
        var raid = nights.Count == 0 ? "-" : string.Join(", ", nights);
        var shares = Keeper.HasLeft || !RocketManager.Instance.IsActive() ? "-"
            : string.Join(" ", new[] { Readiness.GetFuelRate(), Readiness.GetEngingRate(), Readiness.GetComponentRate(), Readiness.GetActorRate(), Readiness.GetSupplyRate() }.Select(part => $"{part * 100:0}%"));
        var sales = (int)days.Average(day => day.Earned);
        yield return string.Create(CultureInfo.InvariantCulture,
            $"{week,4} {last.Number,4} {last.Level,2} {sales,6}{Mark(sales, Sales(week))} {last.Coins,6} {last.Water,5} {last.Food,4} {last.AirDays,3} {Info.GetHasedGoodsCapcity() * 100 / Info.GetTotalStoreByWarehouseList(),4}%{Mark(Info.GetHasedGoodsCapcity() / (float)Info.GetTotalStoreByWarehouseList(), (0, .9f))} {last.Power,6} {AdminstorManager.Instance.adminstorDataList.Count}+{AdminstorManager.Instance.soldierDataList.Count}+{Info.barracks?.heroDataList.Count ?? 0} {last.Rooms,5} {ProjectTeamManager.Instance.Crews.Count,3}  mission {Missions.Instance.curMainMisData?.ID}  raid {raid}  honour {Info.GetObjStoredNum(Ids.honorID)}+{Keeper.HonourSpent}  {shares}  ({clock.Elapsed.TotalSeconds:0} s)");
        foreach (var day in days.Where(day => day.News.Count > 0)) yield return $"       {day.Number,3}: {string.Join(", ", day.News)}";
        yield return $"       waited for: {string.Join("; ", days.SelectMany(day => day.Waits).Select(wait => wait[..(wait.LastIndexOf('(') - 1)]).GroupBy(wait => wait).Where(wait => wait.Count() > 1).OrderByDescending(wait => wait.Count()).Take(8).Select(wait => $"{wait.Key} x{wait.Count()}"))}";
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

    static (float, float) Sales(int week) => week switch { <= 2 => (1500, 6000), <= 4 => (3000, 6500), <= 8 => (4500, 8500), _ => (4900, 10000) };

    static string Mark(float value, (float From, float To) range) => value < range.From || value > range.To ? "!" : " ";
}
