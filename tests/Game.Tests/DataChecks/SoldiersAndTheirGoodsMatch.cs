namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Soldier kind 7xx is trained as the good 17xx, and the other way round. Only allies come without one.</summary>
public sealed class SoldiersAndTheirGoodsMatch : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content)
    {
        var goods = content["itemDefData"];
        var soldiers = content["soldierDefData"];
        foreach (var soldier in soldiers.Rows.Where(row => row.Id < 790 && !goods.Has(row.Id + 1000)))
        {
            yield return $"{soldier.At}: itemDefData.csv has no {soldier.Id + 1000} to train it";
        }
        foreach (var good in goods.Rows.Where(row => row["building"] == 110))
        {
            if (!soldiers.Has(good.Id - 1000)) yield return $"{good.At}: soldierDefData.csv has no {good.Id - 1000}";
            if (good["matA"] < 1 || good["matB"] < 1) yield return $"{good.At}: a soldier needs two ingredients";
        }
    }
}
