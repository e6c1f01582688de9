/*
 * Brings a speaker and followers to the gate, waits until no answer is awaited any more, then
 * copies the outcome into isHeard.
 */
namespace Lamplight.Game.Rogues;

/// <summary>The gang has sent somebody with a hat in his hands, and some without.</summary>
public sealed class Envoy : Visit
{
    const int Speaker = Ids.gangsLeadID, Follower = Ids.thiefID;

    public Gangs gangs = null!;
    public string words = "";
    public bool isHeard;

    protected override IEnumerable<Wait> Come()
    {
        var wish = new EventData(words) { isNormalInfo = false, type = infoType.protest, actorId = Speaker };
        // If nobody could be brought, the visit ends here and isHeard stays false.
        if (Bring(Speaker, "gangs", wish) is not { } envoy) yield break;
        (envoy.mGangs, envoy.isBad) = (gangs, true);
        envoy.GoEventPos();
        envoy.SetMaxSpeed(Chance.Range(3f, 5));
        // One follower for every full ten points of hate: 34 brings three, 9 none. It stops early
        // once the envoy is gone.
        for (var i = gangs.data.hateV / 10; i > 0 && envoy.Exists(); i--)
        {
            Follow(envoy, Follower + Chance.Range(0, 1), 3, 5);
            yield return NextFrame;
        }
        yield return Seconds(10);
        if (Game.battery is { } turret) InfoTipManager.Tell(Text("盗抢集团派出了一个代表进行谈判!"), infoTipType.warring, 13, turret.Position);
        yield return Until(() => !GateVisit.WaitsForAnswer(envoy));
        isHeard = envoy.isHeard;
    }
}
