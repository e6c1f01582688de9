namespace Lamplight.Game.Trade;

/// <summary>The market page: what each factory's goods are worth to traders today, how it came to that, and what to make of it.</summary>
public sealed partial class MarketWin : Script
{
    public ScrollView list = null!;
    public Grid sections = null!;

    /// <summary>Factories of one kind share a section.</summary>
    public void FlashData()
    {
        var factories = HomeFieldManager.Instance.GetActivedBuildingList().Where(room => room.isFactory).GroupBy(room => room.data.ID);
        sections.Fill(factories, (MarketSection section, IGrouping<int, Building> kind) =>
            section.Show(GUItool.NameOf(kind.Key), [.. kind.SelectMany(room => room.data.unShelvedItemList).Distinct()], (unit, id) => unit.FlashData(id)));
        list.Reset();
    }
}
