/*
 * Checks that explanations come when they are due and not a second time. GuidPanel shows the
 * words, opened by a tap on a curious object or by a reported deed; the turret instead announces
 * itself through a message on the stage. The panel may be open from the start, so tests close it
 * before they look at IsOpen.
 */
namespace Lamplight.Game.Tests.Tutorial;

/// <summary>Words that explain something once.</summary>
public sealed class GuideTests
{
    /// <summary>The first tap on each curious thing; the second one finds nobody who has more to say.</summary>
    [Fact]
    public void Whatever_makes_people_wonder_has_an_answer_once()
    {
        using var play = Play.InBunker();
        var words = GuidPanel.Instance;
        words.OnExit(); // enough of welcomes
        var curious = play.Stage.Objects.Every<GuidTriger>();
        // Keeps the loop from passing with few or no objects to tap.
        Assert.True(curious.Count > 5);
        foreach (var thing in curious)
        {
            thing.OnTapped();
            Assert.True(words.IsOpen, $"{thing.Name} leaves everybody speechless");
            words.OnExit();
            thing.OnTapped();
            Assert.False(words.IsOpen);
        }
    }

    [Fact]
    public void A_new_button_is_shown_when_the_research_centre_has_opened_it()
    {
        using var play = Play.InBunker();
        GuidPanel.Instance.OnExit();
        // Level 4 opens no new button and must stay silent; level 5 does.
        Deeds.Tell(Deed.CentreShone, about: 4);
        Assert.False(GuidPanel.Instance.IsOpen);
        Deeds.Tell(Deed.CentreShone, about: 5);
        Assert.True(GuidPanel.Instance.IsOpen);
    }

    [Fact]
    public void The_turret_says_that_it_takes_orders_once_the_way_to_it_is_free()
    {
        using var play = Play.InBunker();
        var centre = play.Game.researchCenter!;
        centre.data.level = 4;
        centre.Run(centre.ShowUpGrapeTip());
        var announced = new List<SceneObject>();
        // Listens before any time passes, so no announcement of the turret can be missed.
        play.Stage.Messages.Listen<SceneObject>(Notices.showUpgradeBuildingTip, null, announced.Add);
        play.Run(7);
        Assert.DoesNotContain(play.Game.battery!.Object, announced); // the window of the new level lies over it
        // With the panels hidden, the way to the turret is free and the message that was held back
        // has to follow within two seconds.
        UICameraManager.Instance.HidePanels();
        play.Run(2);
        Assert.Contains(play.Game.battery.Object, announced);
    }
}
