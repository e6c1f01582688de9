namespace Lamplight.Game.Rogues;

/// <summary>
/// What the player has to see to already. New trouble waits for its turn: one thing at a time in the first month, two later,
/// and none on the night of a raid.
/// </summary>
public static class Worries
{
    const int FirstMonth = 28;

    public static bool HasRoomForMore =>
        !HomeBattle.Instance.IsFought && !RaidIsNear && Count < (TimeSystem.Instance.curDay < FirstMonth ? 1 : 2);

    static bool RaidIsNear =>
        TimeSystem.Instance is { zombieBattleDay: > 0 } clock && clock.zombieBattleDay == (int)clock.curDay && clock.GetDayRate() > .3f;

    public static int Count
    {
        get
        {
            var people = Visitors.Instance.allClientsList.FindAll(person => person.Lives());
            bool[] worries =
            [
                HomeWeatherManager.Current != Disaster.fine,
                people.Exists(person => person is Intruder { beDrived: false, IsGuest: false }),
                people.Exists(person => person.eventData?.type is infoType.protest or infoType.protestWages or infoType.protectionFee or infoType.askForFood),
                HomeFieldManager.Instance.GetAllBuilding().Exists(room => room.isDown),
            ];
            return worries.Count(worry => worry);
        }
    }
}
