namespace Lamplight.Game.Flow;

/// <summary>What the diary of the week counts.</summary>
public enum mLogType
{
    SC, live, addCrew, rareActor, admin, debtNum, defence, defenceToTribe, rocketRate, getPart, agrementA,
    agrementB, worldInfo, dimission, sacrifice,
}
