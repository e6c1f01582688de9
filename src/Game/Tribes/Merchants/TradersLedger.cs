namespace Lamplight.Game.Tribes;

/// <summary>
/// Traders write down what they have got for a thing, and tell each other. For some weeks none of them pays more than that, so
/// that nobody lives off carrying the same crate from one cart to the next.
/// </summary>
public sealed class TradersLedger : Manager<TradersLedger>, ISaved, IStartsWithGame
{
    const int DaysToForget = 21;
    const float Share = .9f;

    public sealed class Entry
    {
        public int id, price, day;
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

    /// <summary>The bunker has paid so much for one of them.</summary>
    public void Write(int id, int price)
    {
        if (Known(id) is { } before) price = Math.Min(price, before.price);
        entries[id] = new Entry { id = id, price = price, day = Today };
    }

    Entry? Known(int id) => entries.GetValueOrDefault(id) is { } entry && Today - entry.day < DaysToForget ? entry : null;

    /// <summary>The most that any of them pays for one.</summary>
    public int MostFor(int id) => Known(id) is { } entry ? (int)(Share * entry.price) : int.MaxValue;
}
