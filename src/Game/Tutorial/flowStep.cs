namespace Lamplight.Game.Tutorial;

/// <summary>The lessons, saved by name. Some of them also say what has begun: from <c>oxygenAdd</c> on air runs out.</summary>
public enum flowStep
{
    none, dropFromRocket, callFirstCrew, firstScrapFactoy, firstMine, drageCave, mineCave, firstFactory,
    firstProduct, mulSpeedProduce, firstAdminTip, setAdminToWork, firstGreenhouse, firstPlant, addAdmin, callAdmin,
    addCrew, chengeAdmin, foodNum, firstPowerFactory, activeRC, mulPowerStation, addRCAdmin, warehouse,
    firstClientSale, resetCrewPhyical, firstResearch, oxygenAdd, foodAdd, drugAdd, resetPhycical, goodSale,
    callClientB, atOnceProduce, showAutoOrder, showThief, showRober, showZombie, showZombieB, showZombieC, goExplore,
    showBattery, bloodMoon, admin902InitChat, showCallGasTeam, showIllClient,
}
