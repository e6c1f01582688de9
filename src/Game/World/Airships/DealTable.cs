namespace Lamplight.Game.World;

/// <summary>One side of the table: what it holds, how much it can carry, and how it takes home what was agreed.</summary>
/// <param name="Capacity">Below 0 there is no end to the room.</param>
/// <param name="Carriers">Where soldiers aren't carried but carry: how much they all can.</param>
public sealed record DealSide(string Name, Dictionary<int, int> Things, int Capacity, Action<Dictionary<int, int>> Keep,
    Func<Dictionary<int, int>, int>? Carriers = null)
{
    public bool HasLimit => Capacity >= 0;
    public int CapacityWith(Dictionary<int, int> things) => Carriers?.Invoke(things) ?? Capacity;

    public int Load(Dictionary<int, int> things) => Weight.Of(things.Where(thing => Carriers == null || !SoldierKinds.IsSoldier(thing.Key)));

    public int Free(Dictionary<int, int> things) => HasLimit ? CapacityWith(things) - Load(things) : int.MaxValue;

    public int RoomFor(int id, Dictionary<int, int> things) =>
        Carriers != null && SoldierKinds.IsSoldier(id) ? int.MaxValue : Weight.Room(id, Free(things));
}

/// <summary>What a people asks and pays, and which of its things it parts with.</summary>
public sealed record DealPartner(Tribe Tribe, IReadOnlyCollection<int> Specials, IReadOnlyCollection<int> Outputs);

/// <summary>
/// Two sides push things to and fro across a table. Nothing is anybody's before they shake hands, so the balance follows from what
/// lies where: what was pushed over and back again has cost nothing. On the left is always the player.
/// </summary>
public sealed class DealTable
{
    const int FirstSpecial = 1200, LastSpecial = 1299, FirstRare = 90, LastMaterial = 999;

    readonly Dictionary<int, int> before;

    public DealTable(DealSide left, DealSide right, DealPartner? partner = null)
    {
        (LeftSide, RightSide, Partner) = (left, right, partner);
        (Left, Right) = (new(left.Things), new(right.Things));
        before = new(left.Things);
    }

    public DealSide LeftSide { get; }
    public DealSide RightSide { get; }
    /// <summary>None where things are only loaded and unloaded.</summary>
    public DealPartner? Partner { get; }
    public Dictionary<int, int> Left { get; }
    public Dictionary<int, int> Right { get; }

    public bool IsDeal => Partner != null;
    public bool HasChanged { get; private set; }

    /// <summary>What a people is known for.</summary>
    public static bool IsSpecial(int id) => id is >= FirstSpecial and <= LastSpecial;
    public bool IsSwapped(int id) => IsDeal && IsSpecial(id);

    /// <summary>What the player gets out of it so far; below 0 it costs.</summary>
    public int Earned =>
        IsDeal ? Sold.Sum(thing => thing.Value > 0 ? PaidFor(thing.Key, thing.Value) : thing.Value * GetGoodsPrice(thing.Key, isSale: false)) : 0;

    /// <summary>Pieces that have changed sides for money; below 0 they were bought.</summary>
    IEnumerable<KeyValuePair<int, int>> Sold => before.Keys.Union(Left.Keys).Where(id => id != Ids.coinID && !IsSpecial(id))
        .Select(id => KeyValuePair.Create(id, GivenAway(id))).Where(thing => thing.Value != 0);

    /// <summary>What the player would have more of afterwards, or less; coins are counted apart where they pay for it.</summary>
    public IEnumerable<KeyValuePair<int, int>> Changes => LeftSide.Things.Keys.Union(Left.Keys).Where(id => id != Ids.coinID || !IsDeal)
        .Select(id => KeyValuePair.Create(id, Left.GetValueOrDefault(id) - LeftSide.Things.GetValueOrDefault(id)))
        .Where(thing => thing.Value != 0).OrderBy(thing => thing.Key);

    int GivenAway(int id) => before.GetValueOrDefault(id) - Left.GetValueOrDefault(id);

    int Coins => Left.GetValueOrDefault(Ids.coinID) + Earned;

    /// <summary>Percent that they add to what they ask, and to what they pay.</summary>
    int PriceRate(bool isSale) => Partner?.Tribe.GetPriceRate(isSale ? infoType.askForBuy : infoType.askForSale) ?? 0;

    /// <summary>The same for one kind of goods: what is rare costs as much everywhere, and what they have sold comes back cheaper.</summary>
    public int PriceRate(int id, bool isSale)
    {
        var price = GetGoodsPrice(id, isSale);
        return price < UsualPrice(id, isSale) ? 100 * price / Today(id) - 100 : IsRare(id) ? 0 : PriceRate(isSale);
    }

    /// <summary>For one piece. They have heard what other traders were paid for the same crate.</summary>
    public int GetGoodsPrice(int id, bool isSale) =>
        !IsDeal ? 0 : isSale ? TradersLedger.Instance.Offer(id, UsualPrice(id, isSale)).Price : Math.Max(1, UsualPrice(id, isSale));

    static bool IsRare(int id) => id is >= FirstRare and <= LastMaterial;

    int UsualPrice(int id, bool isSale) => IsRare(id) ? Today(id) : Today(id) * (100 + PriceRate(isSale)) / 100;

    /// <summary>The market's price; of what isn't traded there, that of the tables.</summary>
    static int Today(int id) => MarketSystem.Instance.GetObjMatPrice(id) is > 0 and var price ? price : MarketSystem.GetObjCurPrice(id);

    int PaidFor(int id, int num)
    {
        var usual = UsualPrice(id, isSale: true);
        var (price, known) = TradersLedger.Instance.Offer(id, usual);
        return Math.Min(num, known) * price + Math.Max(0, num - known) * usual;
    }

    /// <summary>What stands in the player's column; coins are counted above it, and nobody sells his soldiers.</summary>
    public IEnumerable<KeyValuePair<int, int>> LeftShown =>
        Left.Where(thing => thing.Value > 0 && !(IsDeal && (thing.Key == Ids.coinID || SoldierKinds.IsSoldier(thing.Key))));

    /// <summary>And in the other: of a people what it makes or is known for, and what it has just been given.</summary>
    public IEnumerable<KeyValuePair<int, int>> RightShown => Right.Where(thing => !IsDeal || thing.Key != Ids.coinID)
        .Select(thing => IsOffered(thing.Key) ? thing : KeyValuePair.Create(thing.Key, GivenAway(thing.Key))).Where(thing => thing.Value > 0);

    /// <summary>Whoever lives there parts with it. Anything else on their side can only be taken back.</summary>
    public bool IsOffered(int id) => Partner == null || id != Ids.coinID && (IsSpecial(id) ? Partner.Specials : Partner.Outputs).Contains(id);

    /// <summary>Pushes so many pieces to the player's side or away from it, as far as there is room and money.</summary>
    /// <returns>What stood in the way, or that an army has nobody left; else empty.</returns>
    public string Move(int id, int num, bool toLeft)
    {
        if (num < 1) return "";
        if (IsSwapped(id)) return Swap(id, toLeft);
        var (from, to, giver, taker) = toLeft ? (Right, Left, RightSide, LeftSide) : (Left, Right, LeftSide, RightSide);
        var there = from.GetValueOrDefault(id);
        if (there < 1) return toLeft && IsDeal ? Text("对方无货物") + GUItool.NameOf(id) : "";
        if (toLeft && IsDeal && !Partner!.Outputs.Contains(id) && !before.ContainsKey(id)) return Text("对方不想出售") + GUItool.NameOf(id);
        var moved = Math.Min(Math.Min(num, there), taker.RoomFor(id, to));
        if (moved < 1) return Text("超出容量范围");
        var couldCarry = giver.Free(from) >= 0;
        Push(from, to, id, moved);
        if (giver.Free(from) < 0 && (couldCarry || giver.CapacityWith(from) == 0))
        {
            // Whoever leaves takes his back with him.
            Push(to, from, id, moved);
            return Text("map_too_heavy");
        }
        // The last one to leave an army has its coins in his pocket.
        var isDisbanded = giver.HasLimit && giver.CapacityWith(from) == 0;
        if (isDisbanded)
            foreach (var (light, all) in from.ToList()) Push(from, to, light, all);
        var tooDear = 0;
        while (toLeft && IsDeal && Coins < 0 && tooDear < moved)
        {
            // One step is as much as is lacking, so that a thousand pieces take no thousand questions.
            var back = Math.Clamp(-Coins / GetGoodsPrice(id, isSale: false), 1, moved - tooDear);
            Push(to, from, id, back);
            tooDear += back;
        }
        HasChanged |= moved > tooDear;
        return tooDear > 0 ? Text("没有足够的资金了！") : isDisbanded ? giver.Name + Text("没有士兵，军团番号将清除！") : "";
    }

    void Push(Dictionary<int, int> from, Dictionary<int, int> to, int id, int num)
    {
        from.Change(id, -num);
        to.Change(id, num);
    }

    /// <summary>What a people is known for is never sold: each piece goes against a few of one other thing.</summary>
    string Swap(int id, bool toLeft)
    {
        var offers = Partner!.Specials;
        var wanted = toLeft ? id : offers.FirstOrDefault(offer => Row(offer)?.moneyId == id);
        if (toLeft && !offers.Contains(id)) return Text("势力不提供相关物资");
        if (!toLeft && (offers.Contains(id) || wanted == 0)) return Text("对方不需要相关物资");
        if (Row(wanted) is not { } item) return "";
        if (Left.GetValueOrDefault(item.moneyId) < item.defPrice) return GUItool.NameOf(item.moneyId) + Text("不足！");
        if (Right.GetValueOrDefault(wanted) < 1) return GUItool.NameOf(wanted) + Text("不足！");
        Push(Left, Right, item.moneyId, item.defPrice);
        Push(Right, Left, wanted, 1);
        // It has been paid for in kind and counts neither as sold nor as bought.
        before[item.moneyId] = before.GetValueOrDefault(item.moneyId) - item.defPrice;
        HasChanged = true;
        return "";
    }

    static ItemData? Row(int id) => GameInfo.Instance.itemDefData.GetValueOrDefault(id);

    /// <summary>
    /// Both take home what lies on their side, and traders tell each other about it. What somebody has eaten or dug up while they
    /// talked is eaten and dug up.
    /// </summary>
    /// <param name="now">The table as it would be laid now.</param>
    public void Confirm(DealTable now)
    {
        if (IsDeal)
        {
            var coins = Coins;
            foreach (var (id, num) in Sold.ToList()) Remember(id, num);
            Left[Ids.coinID] = coins;
        }
        now.LeftSide.Keep(Since(LeftSide, now.LeftSide, Left));
        now.RightSide.Keep(Since(RightSide, now.RightSide, Right));
    }

    static Dictionary<int, int> Since(DealSide then, DealSide now, Dictionary<int, int> agreed)
    {
        var result = new Dictionary<int, int>(agreed);
        foreach (var id in then.Things.Keys.Union(now.Things.Keys))
            // A 0 that nobody touched stays: behind it may lie a piece that is half made.
            if (now.Things.GetValueOrDefault(id) - then.Things.GetValueOrDefault(id) is not 0 and var change) result.Change(id, change);
        return result;
    }

    void Remember(int id, int sold)
    {
        if (sold > 0) TradersLedger.Instance.Sold(id, sold);
        else TradersLedger.Instance.Bought(id, -sold, GetGoodsPrice(id, isSale: false));
        MarketSystem.Instance.DoDeal(id, sold);
    }
}
