namespace Lamplight.Game.Tribes;

/// <summary>
/// Traders write down how many pieces of a thing they have sold to the bunker, and for how much, and tell each other. None of them
/// pays more for those pieces, so that nobody lives off carrying the same crate from one cart to the next.
/// </summary>
public sealed class TradersLedger : Manager<TradersLedger>, ISaved, IStartsWithGame
{
    const int DaysToForget = 84;
    const float Share = .9f;

    public sealed class Entry
    {
        public int id, price, day, num;
    }

    readonly Dictionary<int, Entry> entries = [];

    SaveStep ISaved.SaveStep => SaveStep.Shop;
    StartStep IStartsWithGame.StartStep => StartStep.Tribes;

    void ISaved.Save(int slot, bool whole) => Stage.Store.Set("tradersLedger_" + slot, SavedText.Records(entries.Values));

    public void Init()
    {
        entries.Clear();
        foreach (var entry in SavedText.ReadRecords<Entry>(Stage.Store.Text("tradersLedger_" + ArchiveInfo.Slot))) entries[entry.id] = entry;
    }

    static int Today => (int)TimeSystem.Instance.curDay;

    /// <summary>The bunker has bought so many, for so much each.</summary>
    public void Bought(int id, int num, int price)
    {
        if (num < 1) return;
        var before = Known(id);
        entries[id] = new Entry { id = id, price = Math.Min(price, before?.price ?? price), day = Today, num = num + (before?.num ?? 0) };
    }

    /// <summary>And has sold so many to one of them.</summary>
    public void Sold(int id, int num)
    {
        if (Known(id) is { } entry) entry.num -= num;
    }

    Entry? Known(int id) => entries.GetValueOrDefault(id) is { num: > 0 } entry && Today - entry.day < DaysToForget ? entry : null;

    /// <summary>What they give for one when the usual offer is <paramref name="price"/>, and for how many pieces that holds.</summary>
    public (int Price, int Num) Offer(int id, int price) =>
        Known(id) is { } entry && Share * entry.price < price ? ((int)(Share * entry.price), entry.num) : (price, int.MaxValue);

    /// <summary>How many a buyer asks for, and at how many percent on top of the usual price, who would like so many at this rate.</summary>
    public (int Num, int Rate) Fair(int id, int num, int rate)
    {
        var usual = MarketSystem.GetObjCurPrice(id);
        var (price, known) = Offer(id, usual * (100 + rate) / 100);
        return known == int.MaxValue || usual < 1 ? (num, rate) : (Math.Min(num, known), Math.Min(rate, 100 * price / usual - 100));
    }
}
