namespace Lamplight.Game.People;

/// <summary>What a bubble shows; the icons bear the same names.</summary>
public enum Mood
{
    none, waitForOrder, waitForEvent, warring, bigsmile, cool, cry, disappoint, drool, happy, angry, sad, shocked, sick,
    silly, sex, food, patrol, thief, stealing, robbing, point, leader, luckPower, luckBullet, upgrade, buildingUpgrade,
    repair, plant, haverest, wasteGas, work,
}
