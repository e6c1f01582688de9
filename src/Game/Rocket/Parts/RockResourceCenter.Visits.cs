/*
 * Carries one guest through a paid visit to the archive. OnActorReched starts Visit as a
 * coroutine, which brings the guest in from the landing, lets it look about, takes the fee and
 * sends it home. The fee grows with what the archive holds.
 */
namespace Lamplight.Game.Rocket;

// Visitors look about, pay, and go.
public sealed partial class RockResourceCenter
{
    /// <summary>The entrance fee.</summary>
    public override int GetOriPriceV() => GuestPrice(Game.rocketVisitRate, Ids.archiveKnown, 500 + 10 * (int)GetResourceRate());

    public override void OnActorReched(Client actor) => Run(Visit(actor));

    IEnumerable<Wait> Visit(Client guest)
    {
        const float pace = 3;
        var landing = guest.Position;
        var hall = Position + new Vector3(Chance.Range(-3f, 4), .1f, Chance.Range(-.6f, 0));
        var way = Vector3.Distance(landing, hall) / pace;
        guest.TransState(ActionState.reachRockEnter);
        guest.StandStill();
        guest.Object.MoveToWorld(hall, way);
        yield return Seconds(way);
        // The guest can be gone after any wait, so each wait is followed by this test.
        if (!guest.Exists()) yield break;
        guest.TransState(ActionState.idle);
        yield return Seconds(Chance.Range(5, 19));
        if (!guest.Exists()) yield break;
        if (Chance.Roll(.3f))
        {
            if (Chance.Roll(.3f)) guest.ShowMood(Mood.happy);
            else guest.Say("堡主的日志真精彩");
            yield return Seconds(Chance.Range(1f, 3));
            if (!guest.Exists()) yield break;
        }
        var fee = GetOriPriceV();
        RocketGuests.Pay(guest, fee, isPaidNow: true);
        data.weekProfitV += fee;
        // A guest that vanishes before this stays in calledGuests, so CallAgain can send for
        // another.
        CountOff(guest);
        yield return Seconds(Chance.Range(1, 4));
        if (!guest.Exists()) yield break;
        guest.Object.MoveToWorld(landing, way);
        yield return Seconds(way);
        if (guest.Exists()) RocketGuests.SendHome(guest, Chance.Range(3f, 5), Mood.happy);
    }
}
