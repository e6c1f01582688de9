namespace Lamplight.Game.Flow;

/// <summary>What can call up a guide bubble.</summary>
public enum GuidType
{
    enterGame, enterWildFieal, enterBattle, reserchSucceed, tribeAttack, active102, active103, active104,
    active105, active106, active107, active108, luckPower, askforBuy, askforJoy, upgradeRS, seeCountry, payday,
}
