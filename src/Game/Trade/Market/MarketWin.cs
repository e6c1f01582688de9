namespace Lamplight.Game.Trade;

/// <summary>The market page: what each factory's goods are worth to traders today, how it came to that, and what to make of it.</summary>
public sealed class MarketWin : Script
{
    public ScrollView list = null!;
    public Grid sections = null!;

    /// <summary>Factories of one kind share a section: all that they know how to make.</summary>
    public void FlashData()
    {
        sections.Fill(MarketSystem.Factories, (MarketSection section, int kind) =>
            section.Show(GUItool.NameOf(kind), [.. MarketSystem.GoodsOf(kind).Select(item => item.ID)], (unit, id) => unit.FlashData(id)));
        list.Reset();
    }
}
