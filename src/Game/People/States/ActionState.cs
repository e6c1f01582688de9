/*
 * Names the states that ActorBase.TransState moves a person between; Conduct uses each value as an
 * index into arrays as long as this list, so the values must run from zero without gaps.
 */
namespace Lamplight.Game.People;

/// <summary>What a person is doing. The numbers are saved.</summary>
public enum ActionState
{
    idle, goTalkWithPlayer, talkWithPlayer, goWaitForEvent, goToBuilding, goBackAndRest, waitForEvent,
    waitForOrder, waitForItem, waitForCommand, askforAdmin, leave, randomMove, fight, goDoBadThing, doBadThing,
    stealing, robbing, rest, inAdmin, inCheck, askForHelp, carryTo, carryBack, goDestroy, DoDestroy, goRepair,
    doRepair, goBuildingUnit, doBuilding, goRepairBattery, doRepairBattery, goUpgrade, doUpgrade, goDemolish,
    DoDemolish, goPlant, doPlant, goHaverest, doHaverest, goGetGas, doGetGas, goDestoyStone, reachRockEnter,
    doDestroyStone, doGetLittleStone, goFindActor, doFindActor, inVariation, doVariation, patrol, goExplore,
    goProtestForWage, doProtestForWage, goAsylumPos, doSomthingAsAsylum, goFindEActorInAsylum,
    doFindEActorInAsylum, goFindAndKillActorInAsylum, doFindAndKillActorInAsylum, follow, escape, dizzy, trapped,
    /// <summary>
    /// A new state goes after death, since one put in earlier would shift the saved numbers behind
    /// it. TransState leaves bited only when forced.
    /// </summary>
    bited, climbForDestroyRock, randomRun, stay, death,
}
