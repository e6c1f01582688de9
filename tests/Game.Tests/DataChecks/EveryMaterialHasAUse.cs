namespace Lamplight.Game.Tests.DataChecks;

/// <summary>What heroes gather and mines give must be good for something; the crops and scraps of the start for something early.</summary>
public sealed class EveryMaterialHasAUse : IDataCheck
{
    public IEnumerable<string> Problems(ContentFiles content)
    {
        var used = content["itemDefData"].Rows.SelectMany(Recipe.PartsOf).Select(part => part.Id).ToHashSet();
        foreach (var material in Enumerable.Range(11, 15).Where(material => !used.Contains(material)))
        {
            yield return $"{content["matDefData"].Find(material)?.At}: nothing is made of {material}, so no hero can be asked for it";
        }

        // A crop can be planted once it is the first or second ingredient of something a standing factory can make.
        foreach (var material in new[] { 2, 3, 12, 13 })
        {
            var early = content["itemDefData"].Rows.Any(good =>
                (good["matA"] == material || good["matB"] == material) && !content["scienceDefData"].Has(good.Id) && good["building"] > 0);
            if (!early)
                yield return $"{content["matDefData"].Find(material)?.At}: {material} is in no good that is known from the start, "
                + "so it can't be grown";
        }
    }
}
