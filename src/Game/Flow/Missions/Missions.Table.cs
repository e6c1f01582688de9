/*
 * Translates deeds into progress of missions. Hear reads from Table which kinds a deed concerns,
 * lets AmountFor choose the number for each, and sends both through Game.FlashMissionData to
 * Count, which looks for running missions of that kind. NameTheirThing decides whether Count also
 * learns what the deed was about. StockFor serves two sides: it replaces the number of a deed by
 * the present stock, and MissionData.IsWithinReach uses it to rule out missions whose goal lies in
 * store already.
 */
namespace Lamplight.Game.Flow;

// Which deeds bring which missions forward. A new kind of mission is a row.
public sealed partial class Missions
{
    /// <summary>
    /// A row may stand alone, name one id, or test the id with a function that runs when a deed is
    /// heard. Several rows can answer one deed: selling goods of grade 1 counts for saleGood and
    /// saleHighClassGoodNum, raising room 108 for upgradeBuildingNum and upgradeBuilding_108.
    /// Several deeds can also feed one kind, as WokeCentre, Learnt and Opened do with activeSC. A
    /// new kind whose missions differ by conditionId needs an entry in NameTheirThing as well, or a
    /// deed about one thing counts for all of them.
    /// </summary>
    static readonly DeedTable<misType> Table = new()
    {
        { Deed.Sold, misType.saleGood },
        { Deed.Sold, misType.saleNorGoodNum, goods => GradeOf(goods) == 0 },
        { Deed.Sold, misType.saleHighClassGoodNum, goods => GradeOf(goods) == 1 },
        { Deed.Sold, misType.saleLegendGoodNum, goods => GradeOf(goods) == 2 },
        { Deed.KeptBack, misType.lookGoods },
        { Deed.Shelved, misType.activeSale },
        { Deed.SwitchedSelling, misType.autoSale },
        { Deed.CalledByRadio, misType.callClient },
        { Deed.CalledForPay, misType.callClientInFactory },

        { Deed.Made, misType.createGoods },
        { Deed.Made, misType.createGood },
        { Deed.Made, misType.createFood, goods => MakerOf(goods) == Ids.foodFactoryID },
        { Deed.Made, misType.createBullet, goods => MakerOf(goods) == Ids.bulletFactoryID },
        { Deed.Made, misType.melter, Ids.metalID },
        { Deed.Planted, misType.plantNum, Ids.greenHouseID },
        { Deed.Planted, misType.sortNum, Ids.scrapFactoyID },
        { Deed.PlantedAgain, misType.plantNum, Ids.greenHouseID },
        { Deed.PlantedAgain, misType.sortNum, Ids.scrapFactoyID },
        { Deed.Grew, misType.gather },
        { Deed.Harvested, misType.createGood },
        { Deed.Harvested, misType.callGatherTeam },
        { Deed.HarvestedAtOnce, misType.plantAtOnce },
        { Deed.Stored, misType.gatherMat },
        { Deed.Stored, misType.foodNum },

        { Deed.DugCave, misType.drageCave },
        { Deed.BuiltRoom, misType.createBuilind },
        { Deed.RaisedRoom, misType.upgradeBuildingNum },
        { Deed.RaisedRoom, misType.upgradeBuilding_101, 101 },
        { Deed.RaisedRoom, misType.upgradeBuilding_108, 108 },
        { Deed.RaisedRoom, misType.upgradeBuilding_109, 109 },
        { Deed.RaisedRoom, misType.upgradeBuilding_111, 111 },
        { Deed.RaisedRoom, misType.upgradeBuilding_112, 112 },
        { Deed.RaisedRoom, misType.upgradeBuilding_125, 125 },
        { Deed.StrengthenedRoom, misType.storngPowerStationA, Ids.powerStationID },
        { Deed.SpedUp, misType.mulSpeedNum },
        { Deed.SpedUp, misType.fMulSpeedNum, Ids.IsOneOfTheFiveFactories },
        { Deed.MadePower, misType.powerCapcity },
        { Deed.LaidPipes, misType.addNorPipes, 1 },
        { Deed.LaidPipes, misType.addSuperPipes, 2 },
        { Deed.WokeCentre, misType.activeSC },
        { Deed.Learnt, misType.activeSC },
        { Deed.Learnt, misType.activeSCNum },
        { Deed.Opened, misType.activeSC },

        { Deed.HiredManager, misType.addAdmin },
        { Deed.HiredSoldier, misType.addSolider },
        { Deed.HiredCrew, misType.addCrew },
        { Deed.HiredHero, misType.callHero },
        { Deed.Staffed, misType.acotorNum },
        { Deed.BeganWork, misType.setAdminToWork },
        { Deed.Promoted, misType.updateAdmin },
        { Deed.SentSquad, misType.soldierMis },

        { Deed.Bargained, misType.dealNum },
        { Deed.GaveAlms, misType.helpBeger },
        { Deed.Appeased, misType.keepingALowProfile },
        { Deed.SentAway, misType.fireDrivedNum },
        { Deed.DroveOffThief, misType.driveThief },
        { Deed.AddedGun, misType.weaponNum },
        { Deed.SavedTurret, misType.repairBatteryInLuckHp },
        { Deed.WonBloodMoon, misType.attackMoonAttack },
        { Deed.FoughtThrough, misType.manualDefence, WaysOfFighting.ByHand },
        { Deed.FoughtThrough, misType.missleInBattle, WaysOfFighting.Missiles },
        { Deed.FoughtThrough, misType.canInBattle, WaysOfFighting.Canisters },
        { Deed.FoughtThrough, misType.mineInBattle, WaysOfFighting.Mines },
        { Deed.FoughtThrough, misType.UAVFightInBattle, WaysOfFighting.Drones },
        { Deed.CalledMerchant, misType.callBusnessman },
        { Deed.Traded, misType.dealToGameBusnessman },

        { Deed.SetOut, misType.explorerNum },
        { Deed.OpenedBox, misType.openBoxInField },
        { Deed.Sneaked, misType.snakeKillNum },
        { Deed.WonBet, misType.winInGamble },
        { Deed.BrokeBoulder, misType.gatherStoneNum },
        { Deed.CaughtStone, misType.monitorStoneOutput },
        { Deed.TookAboard, misType.passengerNum },
        { Deed.TestedEngine, misType.testRunNum },
    };

    /// <summary>Missions of these kinds name what they are about; all others count whatever it was.</summary>
    static readonly HashSet<misType> NameTheirThing =
    [
        misType.createGood, misType.gather, misType.gatherMat, misType.plantAtOnce, misType.createBuilind, misType.mulSpeedNum,
        misType.activeSC, misType.setAdminToWork, misType.soldierMis, misType.upgradeBuilding_101, misType.upgradeBuilding_108,
        misType.upgradeBuilding_109, misType.upgradeBuilding_111, misType.upgradeBuilding_112, misType.upgradeBuilding_125,
    ];

    /// <summary>
    /// One deed can give each kind another number. RaisedRoom with num 3 about room 108 sends 1
    /// about 0 to upgradeBuildingNum, but 3 about 108 to upgradeBuilding_108. Stored with num 20,
    /// while 55 of Ids.foodId lie in store, sends 20 to gatherMat and 55 to foodNum, whatever the
    /// goods were.
    /// </summary>
    internal void Hear(Deed deed, int num, int about)
    {
        // The 0 matters: MissionData.IsAbout takes it as fitting each mission of the kind, while
        // any other id must equal the mission's conditionId. If the id of the sold goods went
        // along with saleGood, a mission with conditionId 0 would not move.
        foreach (var kind in Table.Read(deed, about))
            Game.FlashMissionData(kind, AmountFor(kind, num), NameTheirThing.Contains(kind) ? about : 0);
    }

    /// <summary>Some count how often it was done, or how much there is by now.</summary>
    static int AmountFor(misType kind, int num) =>
        kind is misType.upgradeBuildingNum or misType.callGatherTeam ? 1 : StockFor(kind) ?? num;

    /// <summary>What is there of the goods that somebody is to have in store; none for other missions.</summary>
    public static int? StockFor(misType kind) => kind switch
    {
        misType.foodNum => Game.GetObjStoredNum(Ids.foodId),
        misType.powerCapcity => Game.GetObjStoredNum(Ids.electricID),
        _ => null,
    };

    /// <summary>
    /// Null for goods that the item table doesn't know. Null equals none of the grades 0, 1 and 2,
    /// so such a sale counts for saleGood alone; a default of 0 would count it for saleNorGoodNum
    /// too.
    /// </summary>
    static int? GradeOf(int goods) => Game.itemDefData.GetValueOrDefault(goods)?.step;

    /// <summary>
    /// The building named in the goods' row of the item table, or null for unknown goods. Null
    /// matches neither factory, so these goods still count for createGoods and createGood, but not
    /// for createFood or createBullet.
    /// </summary>
    static int? MakerOf(int goods) => Game.itemDefData.GetValueOrDefault(goods)?.building;
}
