/*
 * Offers coins for one piece of the dormancyID item, and passes yes and no alike to the rocket
 * part the sleeper is tied to. No goods or coins are moved here.
 */
namespace Lamplight.Game.Gate;

/// <summary>Somebody stands before the Ember's pods and wants to sleep until it lands.</summary>
public sealed class SleepAboard : Matter
{
    public override infoType Type => infoType.rocketEvent;

    public override Barter BarterOf(EventData wish) => new(Ids.dormancyID.ToString(), GUItool.NameOf(Ids.dormancyID), 1)
    {
        Gain = wish.coinNum.ToString("N0"),
    };

    public override bool OnAgree(Client visitor, EventData wish)
    {
        Answer(visitor, isAgree: true);
        return false;
    }

    public override void OnRefuse(Client visitor, EventData wish) => Answer(visitor, isAgree: false);

    /// <summary>
    /// Without a rocketPart of this type the answer goes nowhere.
    /// </summary>
    static void Answer(Client sleeper, bool isAgree) => (sleeper.rocketPart as RockHotalOrDormancy)?.OnAgreeOrderEvent(sleeper, isAgree);
}
