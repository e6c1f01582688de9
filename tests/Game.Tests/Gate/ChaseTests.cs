/*
 * Stages fights between strangers on the road and checks how the player's taps and answers decide
 * them. A test begins a visit by its type, lets the simulation run for some seconds, and picks
 * people out of the shared visitor list by what they show or do. Taps go through BeClickedByPlayer
 * and answers at the gate through OnResPonseEvent; then time runs on and the outcome is read from
 * the same people. xUnit makes a new instance for each case, so each starts with its own bunker
 * and disposes of it afterwards.
 */
namespace Lamplight.Game.Tests.Gate;

/// <summary>Fights on the road, and who ends them.</summary>
public sealed class ChaseTests : IDisposable
{
    readonly Play play = Play.InBunker();

    public void Dispose() => play.Dispose();

    /// <summary>
    /// FindAll makes a new list at each call, so a result that is kept doesn't change, while asking
    /// again leaves out those who are gone by then.
    /// </summary>
    static List<Client> People => Visitors.Instance.allClientsList.FindAll(person => person.Exists());

    [Theory, InlineData(true), InlineData(false)]
    public void Who_is_helped_shelters_and_the_pack_asks_for_him(bool isLetIn)
    {
        play.Run(600, .1f); // before that nobody answers a no with a raid
        Visit.Begin<Chase>();
        play.Run(12);
        // How many taps it takes is left to the game: the loop ends only once a tap has changed
        // what he shows.
        var prey = People.Find(person => person.showType == showType.beChared)!;
        while (prey.showType == showType.beChared) prey.BeClickedByPlayer();
        Client? leader = null;
        // When the leader arrives isn't fixed, so this looks once a second for up to 90 seconds
        // and goes on as soon as he waits for an answer.
        for (var second = 0; second < 90 && leader == null; second++)
        {
            play.Run(1);
            leader = People.Find(person => person is { actionState: ActionState.waitForEvent, eventData.type: infoType.goFindAndKillActorInAsylum });
        }
        Assert.Same(prey, leader!.enemy);
        leader.OnResPonseEvent(isLetIn);
        play.Run(1);
        // A no turns the first gang to attack, a yes doesn't.
        Assert.Equal(!isLetIn, ((WildGang)RandomSystem.Instance.gangsList[0]).inAttackAction);
        play.Run(240);
        Assert.False(leader.Exists());
        Assert.Equal(isLetIn, prey.isDead); // whoever opens the door to them has to live with it
    }

    /// <summary>Whoever leaves the game finds him inside, and those who want him on his track.</summary>
    [Fact]
    public void Who_was_saved_from_a_pack_isnt_forgotten_by_it()
    {
        Visit.Begin<Chase>();
        play.Run(12);
        var prey = People.Find(person => person.showType == showType.beChared)!;
        while (prey.showType == showType.beChared) prey.BeClickedByPlayer();
        // The pursuer has to be waiting before the game is saved, so that the save is made in the
        // middle of the affair.
        play.WhoWaits("him", IsPursuer);
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        using var next = Play.InBunker(play.Stage.Store);
        var leader = next.WhoWaits("him", IsPursuer, most: 400);
        // The prey is reached through the new leader's enemy, because the variable above still
        // holds the person from before loading.
        Assert.Equal(ActionState.doSomthingAsAsylum, leader.enemy!.actionState);

        static bool IsPursuer(Client person) => person.eventData?.type == infoType.goFindAndKillActorInAsylum;
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Whoever_shelters_from_somebody_is_asked_for_while_he_is_here(bool stays)
    {
        var prey = Visitors.Instance.CreatClient(200, null)!;
        prey.TransState(ActionState.goAsylumPos, true);
        Visit.Begin<Hunters>(hunters => hunters.prey = prey);
        // He vanishes only after the hunt has begun with him as its prey; then nobody may come to
        // ask for him.
        if (!stays) prey.DoDestroy();
        Client? leader = null;
        for (var second = 0; second < 330 && leader == null; second++)
        {
            play.Run(1, .1f);
            leader = People.Find(person => person is { actionState: ActionState.waitForEvent, eventData.type: infoType.goFindAndKillActorInAsylum });
        }
        Assert.Equal(stays, leader != null);
        if (leader != null) Assert.Equal((prey, true), (leader.enemy, leader.mCrew.Count >= 16));
    }

    [Fact]
    public void Nobody_helps_and_everybody_is_gone_in_the_end()
    {
        Visit.Begin<Chase>();
        play.Run(10);
        Assert.InRange(People.Count, 20, 40);
        play.Run(240);
        Assert.Empty(play.Stage.Objects.Every<Chase>());
        Assert.InRange(People.Count, 0, 5);
    }

    [Fact]
    public void Even_a_gang_on_the_run_can_be_talked_into_shopping()
    {
        Visit.Begin<BadRunOntoOtherSideEvent>();
        play.Run(3);
        var runner = People.Find(person => person.showType == showType.jiche)!;
        while (runner.showType == showType.jiche) runner.BeClickedByPlayer();
        Assert.False(runner.isBad || runner.actionState == ActionState.randomRun);
    }

    [Theory, InlineData(8, false), InlineData(14, true)]
    public void Two_crowds_fight_only_if_they_are_teased_enough(int taps, bool theyFight)
    {
        Visit.Begin<StreetBattle>();
        play.Run(20);
        var fighters = People.FindAll(person => person.showType == showType.duizhi);
        Assert.InRange(fighters.Count, 30, 38);
        // Each tap hits another fighter. At least 30 stand here, so even 14 taps stay within the
        // list.
        for (var tap = 0; tap < taps; tap++) fighters[tap].BeClickedByPlayer();
        var isHurt = false;
        for (var second = 0; second < 30 && !isHurt; second++)
        {
            play.Run(1);
            isHurt = People.Exists(person => person.showType == showType.hurt);
        }
        Assert.Equal(theyFight, isHurt);
        play.Run(300);
        Assert.Empty(play.Stage.Objects.Every<StreetBattle>());
    }
}
