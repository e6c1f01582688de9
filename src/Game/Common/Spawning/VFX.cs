/*
 * The member names themselves are the lookup keys: MyTool and EffectPool turn them into text and
 * search the prefabs, written effects and sounds for it. A renamed member still compiles, but if
 * nothing bears the new name the lookup ends quietly with no effect or sound. Numbered variants
 * are found by adding the number to the name.
 */
namespace Lamplight.Game.Common;

/// <summary>Effects that the game plays by name; what they look like stands in content/effects.</summary>
public enum VFX
{
    /// <summary>
    /// fx_null makes SetVFX return null before any lookup; standing first, it is also the default
    /// value.
    /// </summary>
    fx_null, fx_MakeNoise, fx_hited, fx_hitAdmin, fx_destroyBuilding, fx_repaireBuilding, fx_buildingHurt_A, fx_buildingHurt_B,
    fx_buildingRepair, fx_haverest, fx_hitStone, fx_StoneDestroyA, fx_StoneDestroyB, fx_StoneDestroyC, fx_bombYinxian, fx_plant,
    fx_gatherPlant, fx_climbDirty, fx_gatherGas, fx_fightInWildField, fx_hit_dirty, fx_hugeWind, fx_attack, fx_fight,
    fx_fireOnBody, fx_flashLight, fx_lighted, fx_dizzy, fx_monDestroyTailInAir, fx_monExploreDestroy, fx_monNearAttack,
    fx_actorDeath, fx_rot, fx_actorPoisoning, fx_actorEmesis, fx_bulletHit, fx_gunHit, fx_missileBomb, fx_hugeGunBomb,
    fx_laserHit, fx_health, fx_steam0, fx_steam1, fx_lightningB, fx_sendRadioMes,
}

/// <summary>Sounds that the game plays by name; how they sound stands in content/sounds.</summary>
public enum Audio
{
    /// <summary>
    /// With objId 7, shotBang is sought as shotBang_7 first, then as shotBang.
    /// </summary>
    loginButton, thunderA, thunderB, dingdong, heroBack, exploreCall, adimHited, addBlood, eatFood, noNeedFood, flashAttack,
    monsterStrucked, monsterDeath, bossDeath, monsterAlert, userBufItem, initShortBuf, sneakAttack, audio_woodPerson, touchGlass,
    playerHurt, playerDeathForUI, hunger, playerBeBeated, heartbeat, KnifeHitWall1, fight01, fight02, fight03, fight04, ah,
    playerDeath, inBuild, inCreate, doorOpen, exitActive, tick, coin, diamond, click, click2, screenBroke, buttonclick,
    upgradeBuilding, scActive, readGo, goodBye, radio, transnate, openMiniGameOpen, beginMiniGame, throwClip, getClips, flyPai,
    swithGun, ringingOfminigame, tipShow, gunCircle, loadBullet, reloadGun, shotBang, wuya, wuyaFly, flyBirds, gear,
    scenceGroundPin, scenceHugeKnife, scenceHugeHarmmer, gatherGrass, gatherMine, gatherWood, haojiao, warwarring1, warwarring2,
    haoshi, win, win0, win1, win3, cough,
}
