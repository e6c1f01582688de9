namespace Lamplight.Game.Gate;

/// <summary>
/// What a visitor takes and what one gets for it, as the event window shows it: two cards, each with a picture, a number or
/// some words.
/// </summary>
/// <param name="Num">How many of the thing; 0 shows none.</param>
/// <param name="Stock">The thing whose stock is shown beside it; -1 for none.</param>
public sealed record Barter(string Icon, string What, int Num, int Stock = -1)
{
    /// <summary>"You get", or "If you don't".</summary>
    public string Title { get; init; } = "gate_you_get";
    public string GainIcon { get; init; } = "coin";
    public string Gain { get; init; } = ""; // in words
    public (int Total, string One, int Rate)? Price { get; init; } // in coins, Rate in percent of the usual

    /// <summary>The warehouse has too little of it.</summary>
    public bool IsShort => Stock >= 0 && GameInfo.Instance.GetObjStoredNum(Stock) < Num;

    /// <summary>A demand: one gets nothing for it but peace.</summary>
    public static Barter ForPeace(string icon, string what, int num = 0) => new(icon, what, num)
    {
        Title = "gate_if_not", GainIcon = "warning", Gain = Text("可能引发战争或者对方的好感度大幅降低"),
    };

    public static Barter Goods(EventData wish) => new(wish.objId.ToString(), GUItool.NameOf(wish.objId), wish.objNum, wish.objId);
}

/// <summary>Prices at the gate: the usual one, with a percentage on top that depends on the visitor.</summary>
public static class GatePrice
{
    /// <summary>Goods at 20 percent below the usual price cost four fifths, without fractions.</summary>
    public static int Of(int objId, int num, int rate) =>
        (int)Math.Min(int.MaxValue, (long)MarketSystem.GetObjCurPrice(objId) * num * (rate + 100) / 100);

    public static int Of(EventData wish) => Of(wish.objId, wish.objNum, wish.priceRate);

    /// <summary>To be read beside the whole price: small ones with their fraction, or twenty times 24 would seem to make 495.</summary>
    public static string OfOne(EventData wish)
    {
        var price = MarketSystem.GetObjCurPrice(wish.objId) * (wish.priceRate + 100) / 100f;
        return price < 100 ? $"{price:0.##}" : $"{price:0}";
    }
}
