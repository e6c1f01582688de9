/*
 * Checks what happens when goods and coins change sides on a DealTable, both in a trade and in
 * plain loading. The tests build a table with Table, shift pieces with Move, and read Earned, the
 * two sides or the text that Move returns, which is empty when the move was not refused. What the
 * sides end up with reaches the callbacks at Confirm, and these put it into ours and theirs. Key 0
 * in the dictionaries is the coins.
 */
namespace Lamplight.Game.Tests.World;

/// <summary>The table between an airship and whoever it has met.</summary>
public sealed class DealTableTests : IDisposable
{
    const int Chocolate = 1004, Records = 26, Seeds = 1225;

    readonly Play play = Play.InBunker();

    public void Dispose() => play.Dispose();

    /// <summary>
    /// Filled by the callbacks of the sides, so they say nothing before Confirm has been called.
    /// </summary>
    Dictionary<int, int> ours = [], theirs = [];

    /// <summary>
    /// With isDeal the partner swaps the first list piece by piece and trades the second for coins;
    /// without it there is no partner and no price. The room limits what the left side can load.
    /// </summary>
    DealTable Table(Dictionary<int, int> left, Dictionary<int, int> right, int room = 5000, bool isDeal = true) => new(
        new DealSide("we", left, room, things => ours = things),
        new DealSide("they", right, -1, things => theirs = things),
        isDeal ? new DealPartner(TribeSystem.Instance.tribeList[2], [Seeds, 1226, 1227], [Ids.woodId, Chocolate]) : null);

    [Fact]
    public void What_is_pushed_over_and_back_has_cost_nothing()
    {
        var table = Table(new() { [0] = 100_000, [Chocolate] = 20 }, new() { [Ids.woodId] = 500, [Chocolate] = 9 });
        table.Move(Ids.woodId, 300, toLeft: true);
        // Earned falls below zero while more has been bought than sold.
        Assert.Equal(-300 * table.GetGoodsPrice(Ids.woodId, isSale: false), table.Earned);
        table.Move(Ids.woodId, 300, toLeft: false);
        table.Move(Chocolate, 5, toLeft: false);
        table.Move(Chocolate, 5, toLeft: true);
        Assert.Equal((0, 20), (table.Earned, table.Left[Chocolate]));
        // Confirm is given a table with what both sides hold at that moment; the same table again
        // means that nothing has changed meanwhile.
        table.Confirm(table);
        Assert.Equal((100_000, 20, 500), (ours[0], ours[Chocolate], theirs[Ids.woodId]));
    }

    [Fact]
    public void What_was_sold_lies_on_their_side_until_they_shake_hands_also_where_they_dont_deal_in_it()
    {
        const int scrap = 11;
        var table = Table(new() { [0] = 100, [scrap] = 20 }, new() { [0] = 7, [scrap] = 50 });
        // Their 50 pieces stay hidden because scrap is in neither list of the partner. After the
        // sale 8 are shown, not 58.
        Assert.Empty(table.RightShown);
        table.Move(scrap, 8, toLeft: false);
        Assert.Equal([KeyValuePair.Create(scrap, 8)], table.RightShown);
        table.Move(scrap, 8, toLeft: true);
        Assert.Empty(table.RightShown);
    }

    /// <summary>0 pieces may be nearly one; what is missing was sold out.</summary>
    [Fact]
    public void A_trade_leaves_alone_what_a_people_is_just_making()
    {
        var table = Table(new() { [0] = 100, [Chocolate] = 5 }, new() { [Seeds] = 0 });
        table.Move(Chocolate, 5, toLeft: false);
        table.Confirm(table);
        Assert.Contains(Seeds, theirs.Keys);
    }

    [Fact]
    public void Soldiers_who_come_along_are_not_for_sale()
    {
        var cargo = new Dictionary<int, int> { [0] = 100, [Chocolate] = 20, [1701] = 30 };
        // In a trade the coins are left out of the goods, too, not just the soldiers.
        Assert.Equal([Chocolate], Table(cargo, []).LeftShown.Select(thing => thing.Key));
        Assert.Contains(1701, Table(cargo, [], isDeal: false).LeftShown.Select(thing => thing.Key));
    }

    [Fact]
    public void Money_limits_a_purchase_room_a_load_and_sold_crates_bring_no_profit_when_bought_back()
    {
        var table = Table(new() { [0] = 0, [Chocolate] = 10 }, new() { [Ids.woodId] = 5000, [11] = 9 }, room: 60);
        Assert.Contains(Text("没有足够的资金了！"), table.Move(Ids.woodId, 10, toLeft: true));
        Assert.False(table.HasChanged);
        table.Move(Chocolate, 10, toLeft: false);
        var price = table.GetGoodsPrice(Chocolate, isSale: true);
        // The tuple is evaluated from left to right, so Earned is read before the wood is paid
        // for.
        Assert.Equal((10 * price, ""), (table.Earned, table.Move(Ids.woodId, 40, toLeft: true)));
        // Asking for more than fits is no refusal: what still finds room is loaded, up to a total
        // weight of 60, and the next single piece is turned down.
        Assert.Equal("", table.Move(Ids.woodId, 400, toLeft: true));
        Assert.Equal(60 / Weight.Of(Ids.woodId), table.Left[Ids.woodId]);
        Assert.Equal(Text("超出容量范围"), table.Move(Ids.woodId, 1, toLeft: true));
        Assert.NotEqual("", table.Move(11, 1, toLeft: true)); // they dig it, and keep it
        table.Confirm(table);
        Assert.Equal(10 * price - 60 / Weight.Of(Ids.woodId) * Table([], []).GetGoodsPrice(Ids.woodId, isSale: false), ours[0]);
        // Selling brings less than buying costs, so goods can't be turned round for a profit.
        Assert.True(Table([], []).GetGoodsPrice(Ids.woodId, isSale: true) < table.GetGoodsPrice(Ids.woodId, isSale: false));
        Assert.True(Table([], []).PriceRate(Ids.woodId, isSale: true) < table.PriceRate(Ids.woodId, isSale: false));
    }

    [Fact]
    public void What_a_people_is_known_for_is_swapped_piece_by_piece_and_not_for_coins()
    {
        var price = play.Game.itemDefData[Seeds].defPrice;
        // One seed costs as many records as its defPrice. With price + 1 records, an order of 100
        // gets 1 seed and leaves 1 record, and the coins are not touched.
        var table = Table(new() { [0] = 50, [Records] = price + 1 }, new() { [Seeds] = 3 });
        Assert.Equal("", table.Move(Seeds, 100, toLeft: true));
        Assert.Contains(Text("不足！"), table.Move(Seeds, 1, toLeft: true));
        Assert.Equal((1, 1, 2, price, 0), (table.Left[Seeds], table.Left[Records], table.Right[Seeds], table.Right[Records], table.Earned));
        Assert.Equal(Text("势力不提供相关物资"), table.Move(1205, 1, toLeft: true));
        // Unlike wood that was bought, a swapped seed can't be pushed back.
        Assert.Equal(Text("对方不需要相关物资"), table.Move(Seeds, 1, toLeft: false));
        table.Confirm(table);
        Assert.Equal((50, 1), (ours[0], ours[Seeds]));
    }

    [Fact]
    public void Whoever_takes_the_last_soldier_hears_that_the_army_is_no_more()
    {
        // The last function gives 55 for each fighter: 110 for the two, the same as the room
        // passed before it, and 55 when one has gone.
        var army = new DealSide("Army 2", new() { [1701] = 2 }, 110, things => theirs = things, things => 55 * things.GetValueOrDefault(1701));
        var table = new DealTable(new DealSide("we", [], 5000, things => ours = things), army);
        Assert.Equal("", table.Move(1701, 1, toLeft: true));
        Assert.Equal("Army 2" + Text("没有士兵，军团番号将清除！"), table.Move(1701, 1, toLeft: true));
    }

    [Fact]
    public void Loading_asks_no_price_and_coins_always_find_room()
    {
        var table = Table(new() { [Chocolate] = 2 }, new() { [0] = 900, [1701] = 4 }, room: 6, isDeal: false);
        Assert.Equal("", table.Move(0, 900, toLeft: true));
        Assert.Equal(Text("超出容量范围"), table.Move(1701, 1, toLeft: true));
        // Two pieces are there, so a request for five moves two.
        table.Move(Chocolate, 5, toLeft: false);
        // Meanwhile the others have breathed some of it, and dug up scrap.
        table.Confirm(Table(new() { [Chocolate] = 2 }, new() { [0] = 890, [1701] = 4, [11] = 3 }, room: 6, isDeal: false));
        // All 900 coins were taken, yet 890 were left by then. We keep the 900, and their entry
        // vanishes instead of falling to -10; the 3 pieces of scrap that came in meanwhile stay
        // with them.
        Assert.Equal((900, 2, 3, 0), (ours[0], theirs[Chocolate], theirs[11], table.Earned));
        Assert.False(theirs.ContainsKey(0));
    }
}
