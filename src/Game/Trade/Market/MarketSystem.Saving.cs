using System.Globalization;

namespace Lamplight.Game.Trade;

// A curve is worth reading only if it goes on tomorrow where it stood today, whether or not the game was left in between.
public sealed partial class MarketSystem : ISaved
{
    /// <summary>One thing's course: the rates of this week, and its prices up to today.</summary>
    sealed class Course
    {
        public int id;
        public float stock, demand; // the second of materials only
        public List<int> week = [];
        public string line = "";
    }

    bool needSave;

    SaveStep ISaved.SaveStep => SaveStep.Shop;

    static string Key(int slot) => "market_" + slot;

    /// <summary>Prices only move once a day, so most saves have nothing to write.</summary>
    void ISaved.Save(int slot, bool whole)
    {
        if (!LoadIsOver || !whole && !needSave && Stage.Store.Has(Key(slot))) return;
        if (slot == ArchiveInfo.Running) needSave = false;
        Stage.Store.Set(Key(slot), SavedText.Records(Courses()));
    }

    IEnumerable<Course> Courses()
    {
        foreach (var (id, prices) in itemPriceTrendlinered)
            yield return CourseOf(id, prices, itemWorldCapcityDic[id], itemPriceWeekRateDic.GetValueOrDefault(id) ?? []);
        foreach (var (id, prices) in matPriceTrendlinered) yield return CourseOf(id, prices, matWorldCapcityDic[id], [], matWorldDemandDic[id]);
    }

    /// <summary>Today's price is kept as it is in fine weather: by the time the game is loaded, a storm may have come or gone.</summary>
    static Course CourseOf(int id, List<float> prices, float stock, List<int> week, float demand = 0) => new()
    {
        id = id, stock = stock, week = week, demand = demand,
        line = string.Join(' ', prices.Select((price, day) =>
            (day == prices.Count - 1 ? price / Weather(id) : price).ToString("0.#", CultureInfo.InvariantCulture))),
    };

    void LoadCourses()
    {
        foreach (var course in SavedText.ReadRecords<Course>(Stage.Store.Text(Key(ArchiveInfo.Slot))))
        {
            var isGoods = IsGoods(course.id);
            var (lines, prices, stocks) = isGoods
                ? (itemPriceTrendlinered, itemCurPriceDic, itemWorldCapcityDic)
                : (matPriceTrendlinered, matCurPriceDic, matWorldCapcityDic);
            if (!lines.ContainsKey(course.id)) continue;
            var line = course.line.Split(' ', StringSplitOptions.RemoveEmptyEntries)
                .Select(text => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var price) ? price : 0)
                .Where(price => price > 0).ToList();
            stocks[course.id] = course.stock;
            if (course.demand != 0) matWorldDemandDic[course.id] = course.demand;
            if (isGoods && course.week.Count == DaysOfWeek) itemPriceWeekRateDic[course.id] = course.week;
            if (line.Count == 0) continue;
            line[^1] *= Weather(course.id);
            (lines[course.id], prices[course.id]) = (line, line[^1]);
        }
    }
}
