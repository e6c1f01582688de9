namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Food, medicine and fuel are divisors of every consumption: a small value makes the people eat nothing, or everything.</summary>
public sealed class SupplyGoodsHaveTheirPoints : IDataCheck
{
    static readonly (int Good, string Column, int Least)[] Needed =
    [
        (1000, "foodPoint", 2000), (1001, "foodPoint", 1), (1080, "drugPoint", 1000), (1081, "drugPoint", 1), (1020, "powerPoint", 1),
    ];

    public IEnumerable<string> Problems(ContentFiles content) =>
        from needed in Needed
        let row = content["itemDefData"].Find(needed.Good)
        where row != null && row[needed.Column] < needed.Least
        select $"{row.At}: {needed.Column} {row[needed.Column]} is below {needed.Least}";
}
