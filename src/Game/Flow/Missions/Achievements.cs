/*
 * Translates deeds into achievement counts. Hear reads the matching kinds from Table and passes
 * each to GameInfo.FlashAchievment, which finds the saved achievements by the kind's name and adds
 * the number to them.
 */
namespace Lamplight.Game.Flow;

/// <summary>Which deeds the achievements count.</summary>
public static class Achievements
{
    /// <summary>
    /// The about value of AgreedToWork that counts for superAdminNum besides callAdminNum.
    /// </summary>
    const int Best = 2;

    /// <summary>
    /// A third entry limits a row to one thing: a kill about 508 counts for killNum and
    /// killNum_508, one about 503 only for killNum.
    /// </summary>
    static readonly DeedTable<achievmentType> Table = new()
    {
        { Deed.Sold, achievmentType.saleNum },
        { Deed.Made, achievmentType.createGood_1000, Ids.foodId },
        { Deed.Made, achievmentType.createGood_1020, Ids.powerEngerIdA },
        { Deed.Planted, achievmentType.plantNum, Ids.greenHouseID },
        { Deed.Planted, achievmentType.melterNum, Ids.scrapFactoyID },
        { Deed.PlantedAgain, achievmentType.plantNum, Ids.greenHouseID },
        { Deed.PlantedAgain, achievmentType.melterNum, Ids.scrapFactoyID },
        { Deed.SpedUp, achievmentType.mulSpeedNum },
        { Deed.MadePower, achievmentType.powerOutputV },
        { Deed.AgreedToWork, achievmentType.callAdminNum },
        { Deed.AgreedToWork, achievmentType.superAdminNum, Best },
        { Deed.SentSquad, achievmentType.soldierMisNum },
        { Deed.Shot, achievmentType.bullentUsed_1041, Ids.bulletID },
        { Deed.Killed, achievmentType.killNum },
        { Deed.Killed, achievmentType.killNum_502, 502 },
        { Deed.Killed, achievmentType.killNum_508, 508 },
        { Deed.Killed, achievmentType.killNum_515, 515 },
        { Deed.Killed, achievmentType.killNum_518, 518 },
        { Deed.Killed, achievmentType.killNum_522, 522 },
    };

    public static void Hear(Deed deed, int num, int about)
    {
        // A deed told while there is no resource centre is lost, since FlashAchievment then
        // returns at once.
        foreach (var achievement in Table.Read(deed, about)) GameInfo.Instance.FlashAchievment(achievement, num, -1);
    }
}
