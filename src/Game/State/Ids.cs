namespace Lamplight.Game.State;

/// <summary>
/// One number names one thing in the whole game. The ranges: 0 coins, up to 999 materials, 1000 to 1999 goods,
/// 2000 to 9999 keys, 10001 to 19999 parts of rooms (room x 100 + place), 20000 to 20699 components of the rocket,
/// -1000 and below clips of the goods with that number.
/// </summary>
public static class Ids
{
    public const int coinID = 0, diamondID = 10000;
    public const int boxA = 993, boxB = 994, boxC = 995, giftId = 996;

    // Materials
    public const int potatoId = 1, woodId = 4, mineA = 11, mineB = 12, mineC = 13;
    public const int weaponMatAId = 30, weaponMatBId = 31, weaponMatDId = 33;
    public const int littleStoneId = 50, zombieClipID = 94, electricID = 95, luckyCoinID = 96, skillClipID = 97, honorID = 98;

    // Goods
    public const int foodId = 1000, exploreWeaponId = 1001, ChocolateID = 1004;
    public const int powerEngerIdA = 1020, powerEngerIdB = 1023, powerEngerIdC = 1024;
    public const int bulletID = 1041, grenadeID = 1043, enengyID = 1044, bombID = 1045, TNTID = 1048;
    public const int soldierTool = 1060, jetpackID = 1069, rpgID = 1071;
    public const int drugId = 1080, bedID = 1088, dormancyID = 1090;
    public const int alloyID = 1130, metalID = 1130, partsId = 1160;

    // Rooms
    public const int batteryID = 100, reseachCenterID = 101, foodFactoryID = 102, energyFactoryID = 103, bulletFactoryID = 104;
    public const int drugFactoryID = 105, equipFactoryID = 106, barracksID = 107, greenHouseID = 108, powerStationID = 109;
    public const int campID = 110, wareHouseID = 111, scrapFactoyID = 112, smelterID = 113, trainRoomID = 125, adminHouseID = 126;
    public const int liveAreaID = 130;

    public static bool IsOneOfTheFiveFactories(int id) => id is >= foodFactoryID and <= equipFactoryID;

    /// <summary>The key to a room is that room's number, and 2000 on top.</summary>
    public const int firstKey = 2000, lastKey = 9999, oldKeyID = firstKey + greenHouseID, chemistKeyID = firstKey + drugFactoryID;

    public static int RoomOfKey(int key) => key % 1000;

    // People. Whoever asks for work bears the number of what they will be, and applicants on top.
    public const int keeperID = 900, researcherID = 901, cookID = 902, caretakerID = 909, firstCookID = 933, applicants = 3000;
    public const int adventurerID = 212; // may become a soldier
    public const int wellInfoActorID = 450, farmmerID = 480, workerID = 482, stoneAndSteamWorkerID = 484, repairWorkerID = 486;
    public const int getGasWorkerID = 488, thiefID = 490, robID = 491, gangsLeadID = 492;
    public const int busnessManID = 495, littleBusnessManId = 496;

    // Research
    public const int saleScID = 2611, rocketKnown = 2010, archiveKnown = 2020, hotelKnown = 2030, ratesKnown = 2031;
}
