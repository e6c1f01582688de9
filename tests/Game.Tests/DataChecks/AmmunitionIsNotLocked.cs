/*
 * Checks guns against the goods they fire and the research table, reading weapon rows with an id
 * below 50 as guns. Three rules are tested one after the other, each yielding messages that name
 * the row to change.
 */
namespace Lamplight.Game.Tests.DataChecks;

/// <summary>No factory makes an ammunition while any gun that fires it is locked, unless the ammunition has a research of its own.</summary>
public sealed class AmmunitionIsNotLocked : IDataCheck
{
    const int MainGunRounds = 1041;

    public IEnumerable<string> Problems(ContentFiles content)
    {
        var guns = content["weaponDefData"].Rows.Where(row => row.Id < 50).ToList();
        foreach (var shared in guns.GroupBy(gun => gun["bulletId"]).Where(group => group.Count() > 1))
        {
            // A shared good that is missing from the items, or that no factory makes, needs no
            // research row.
            var good = content["itemDefData"].Find(shared.Key);
            var isMade = good != null && Recipe.Factories.Contains(good["building"]);
            if (isMade && !content["scienceDefData"].Has(shared.Key))
                yield return $"{shared.Last().At}: {shared.Key} feeds several guns and needs a research row of its own";
        }
        // The gun with id 0 is the only one allowed to fire these rounds.
        foreach (var gun in guns.Where(gun => gun["bulletId"] == MainGunRounds && gun.Id != 0))
            yield return $"{gun.At}: {MainGunRounds} belongs to the main gun";
        foreach (var gun in guns)
        {
            if (content["itemDefData"].Find(gun["bulletId"]) is { } good && good["mulNum"] < 1)
                yield return $"{good.At}: ammunition needs mulNum above 0";
        }
    }
}
