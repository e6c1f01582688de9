namespace Lamplight.Game.Events;

/// <summary>What somebody at the gate wants, or what a line of news is about.</summary>
public enum infoType
{
    worldInfo, askForBuy, askForSale, askForAHandout, freeOffer, askForSaveNPC, askForJob, agreement, plots,
    protest, protectionFee, talkWithPlayer, rocketEvent, dealEvent = 21, buildingUnit = 30, haveRest, rePaire,
    protestWages, askForAsylumByWeather = 40, askForAsylumByChare, goFindActorInAsylum = 45,
    goFindAndKillActorInAsylum, askForFood, wasteGas = 50, upgrade, plotsMis = 100,
}
