/*
 * Names numbers from two separate ranges of use: some members are compared with a research's type,
 * such as buildingNum, others with its ID, such as scanArea.
 */
namespace Lamplight.Game.Buildings;

/// <summary>What a research is about.</summary>
public enum scienceType
{
    lockGoods = 1, callClient, produce_parallel, produce_serial, expansion_item, expansion_plant,
    autoOrder_addTime1, autoOrder_addTime2, mulSpeed_addTime1, mulSpeed_addTime2, plantList, processMode,
    powerSteam = 20, wasteGasUsed, superProduce_102, superProduce_103, superProduce_104, superProduce_105,
    superProduce_106, scanArea = 30, tribeInfo, tribePC, CB = 40, mime, bigGun, laser, hugeGun, soundWave, SRBM,
    fireCan, motherOfBomber, UAV, addMine = 51, addCan, addUAV, weaponActive = 100, weaponLimit, bulletCycle,
    /// <summary>
    /// Counting on from weaponActive = 100, buildingActive is 103 and buildingNum 104; a member
    /// inserted before them would shift both away from the table's type numbers.
    /// </summary>
    buildingActive, buildingNum, soldierHp = 110, soldierAttack, soldierInterval, maxFoodUsed = 120, oxygenUsed,
    drugUsed, batchNum = 130, joyCB = 2440, soilderDefence = 2445,
}
