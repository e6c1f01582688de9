namespace Lamplight.Game.Flow;

/// <summary>
/// Kinds of missions, each advanced by one kind of deed. Some of these deeds are never reported, and no mission asks for them.
/// Saved games know the kinds by their place here.
/// </summary>
public enum misType
{
    offLineReward, addAdmin, addCrew, addSolider, callAdmin, sortNum, plantAtOnce, drageCave, createBuilind,
    createGood, createGoods, supllyGoods, powerCapcity, activeSC, activeSCNum, upgradeBuilding_101,
    upgradeBuilding_108, upgradeBuilding_109, upgradeBuilding_111, upgradeBuilding_112, upgradeBuilding_125,
    acotorNum, peopleNum, activeSale, saleGood, activeBuildingSC, upgradeBuildingNum, setAdminToWork, createFood,
    createBullet, plantNum, foodNum, gather, soldierMis, mulSpeedNum, fMulSpeedNum, saleNorGoodNum,
    helpBeger, dealToGameBusnessman, dealNum, gasMulSpeedPower,
    addNorPipes, addSuperPipes, storngPowerStationA, strongWarehouseA, lookGoods, callClientInFactory,
    driveThief, melter, saleHighClassGoodNum, saleLegendGoodNum, weaponNum, autoSale,
    streamProduce, deflateStemInWillOver, winInHomeBattle, fillAllWeapon, manualDefence, fireDrivedNum,
    keepingALowProfile, repairBatteryInLuckHp, UAVFightInBattle, missleInBattle, mineInBattle, canInBattle,
    gatherStoneNum, passengerNum, testRunNum, monitorStoneOutput, callGatherTeam,
    callBusnessman, callBuildingTeam, callGatherGasTeam, callClient, callHero, updateAdmin,
    explorerNum, openBoxInField, gatherMat, snakeKillNum, winInGamble,
    attackMoonAttack, radioInfo,
}
