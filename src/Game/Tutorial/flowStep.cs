namespace Lamplight.Game.Tutorial;

/// <summary>The steps of the tutorial, saved by name.</summary>
public enum flowStep
{
    none, dropFromRocket, showBase, callFirstCrew, firstScrapFactoy, firstMine, drageCave, mineCave, firstFactory,
    firstProduct, mulSpeedProduce, firstAdminTip, setAdminToWork, firstGreenhouse, firstPlant, addAdmin, callAdmin,
    addCrew, chengeAdmin, foodNum, firstPowerFactory, activeRC, mulPowerStation, addRCAdmin, warehouse,
    firstClientSale, manualClick, firstZoomAttack, resetCrewPhyical, firstResearch, weaponNum,
    firstUpgradeBuilding, seconReaseach, activeBullet, showOxygenAdd, oxygenAdd, foodAdd, drugAdd, lightShow,
    resetPhycical, firstChengeGoods, setGoods1020, goodSale, specailClient, specailClientB, showStoneDrop,
    showDebtB, callClient, callClientB, showHavest, showGoGather, showGatherCost, equipFactory, weaponFactory,
    atOnceProduce, showAutoOrder, lockGoods, addCapcity, addEnegy, powerMulSpeed, producePowerItem,
    showAdminAttack, showThief, showRober, showZombie, showZombieB, showZombieC, showIllClient, showResearchCenter,
    firstRob, showAfRobed, showCallClientInFacoty, showDealGuys, showBusnessMan, scanArea, feiting,
    callBarracksAdmin, showCallHero, goExplore, showCallGasTeam, show105Admin, show106Admin, showBattery,
    activeBatteryContral, begEffect, showBuilding, activeDrugFactory, activeCamp, activeCampB, bloodMoon,
    admin902InitChat, admin903InitChat, admin904InitChat, admin905InitChat, admin906InitChat, admin907InitChat,
    admin908InitChat,
}
