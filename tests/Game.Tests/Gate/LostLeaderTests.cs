/*
 * Takes the leader away from three kinds of groups and checks that the members disappear within a
 * given time. Each test brings its group in, keeps hold of the crew, destroys or frightens the
 * leader and hands the crew to the shared check. The test framework makes a new instance for each
 * test, so the bunker in the field is fresh and is disposed afterwards.
 */
namespace Lamplight.Game.Tests.Gate;

/// <summary>A group whose leader is killed, or runs from the alarm, doesn't stand about for ever.</summary>
public sealed class LostLeaderTests : IDisposable
{
    readonly Play play = Play.InBunker();

    public void Dispose() => play.Dispose();

    Client Expect(infoType matter) => play.WhoWaits($"{matter}", visitor => visitor.eventData?.type == matter, most: 120);

    void AreGoneAfter(List<ActorBase> group, float seconds)
    {
        // An empty group would pass the last check without proving anything.
        Assert.NotEmpty(group);
        play.Run(seconds);
        Assert.DoesNotContain(group, member => member.Exists());
    }

    [Fact]
    public void Refugees()
    {
        var visit = new RandomEvent { curType = StoryVisit.Kind, itemId = 110, actorId = StoryBook.Instance.Find(110)!.actorId };
        RandomSystem.Instance.Run(RandomSystem.Instance.ActiveEventAction(visit));
        var leader = Expect(infoType.askForAsylumByWeather);
        leader.OnResPonseEvent(true);
        play.Run(60);
        // The copy keeps the members within reach whatever becomes of the leader's own list.
        var group = leader.mCrew.ToList();
        Assert.All(group, member => Assert.Equal(ActionState.doSomthingAsAsylum, member.actionState));
        leader.DoDestroy();
        AreGoneAfter(group, 90);
    }

    [Fact]
    public void Protesters()
    {
        var committee = (Committee)RandomSystem.Instance.gangsList[1];
        for (var i = 0; i < 3; i++) committee.OnAcceptDemandPay(200, new ActorData { ID = 904 });
        committee.refTimeForAction = -1e6f;
        play.Game.researchCenter!.data.level = 4;
        var leader = Expect(infoType.protestWages);
        play.Run(20);
        var group = leader.mCrew.ToList();
        Visitors.Instance.EffectClientByWarWarring();
        Assert.Equal(ActionState.escape, leader.actionState);
        AreGoneAfter(group, 120);
    }

    [Fact]
    public void Pursuers()
    {
        var leader = Visitors.Instance.CreatClient(410, null)!;
        for (var i = 0; i < 4; i++) leader.mCrew.Add(Visitors.Instance.CreatClient(410, null)!);
        Visit.Begin<Pursuit>(pursuit => pursuit.leader = leader);
        play.Run(15);
        leader.DoDestroy();
        // Here the crew is read after the leader is destroyed, so this also needs the list to
        // outlive him.
        AreGoneAfter([.. leader.mCrew], 120);
    }
}
