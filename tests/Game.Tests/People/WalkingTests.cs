/*
 * Sends people over a small Ground with an upper and a lower floor joined by a ladder, lets the
 * clock run and looks at where they end up. The tests cover the change of floor, a way that stays
 * on one floor, a crowd with one goal and a place set free again.
 */
namespace Lamplight.Game.Tests;

public class WalkingTests
{
    [Fact]
    public void A_ladder_carries_whoever_is_on_the_way_to_the_other_floor()
    {
        using var ground = new Ground();
        var client = ground.Person<Client>(200, 6);
        client.TransState(ActionState.goToBuilding);
        client.SetTarget(new Vector3(8, Ground.Lower, 1));
        var climbed = false;
        // 20 seconds in steps of 1/30, because the climb lies somewhere in the middle and a single
        // long run would show only its end.
        for (var i = 0; i < 30 * 20; i++)
        {
            ground.Run(1 / 30f);
            climbed |= client.inClimb;
        }
        Assert.True(climbed);
        Assert.False(client.inClimb);
        Assert.Equal(new Vector3(8, Ground.Lower, 1), client.Position, (a, b) => Vector3.Distance(a, b) < 0.5f);
    }

    [Fact]
    public void Nobody_climbs_who_only_passes_the_ladder()
    {
        using var ground = new Ground();
        var client = ground.Person<Client>(200, 6);
        client.TransState(ActionState.goToBuilding);
        client.SetTarget(new Vector3(-1, Ground.Upper, 2.5f));
        ground.Run(10);
        // Only the height at the end is compared: whoever took the ladder down and stayed there
        // would be a floor too low.
        Assert.Equal(Ground.Upper, client.Position.Y, 0.1f);
    }

    [Fact]
    public void A_crowd_with_one_goal_stands_side_by_side()
    {
        using var ground = new Ground();
        var people = Enumerable.Range(0, 30).Select(i => ground.Person<Client>(200 + i % 3 * 10, -20 + i)).ToList();
        foreach (var person in people) person.SetTarget(new Vector3(5, Ground.Upper, 1));
        ground.Run(30);
        // All 30 were given exactly the same point, so they can only be more than 1 apart if each
        // one's goal was moved to a free place.
        foreach (var one in people)
            foreach (var other in people)
                if (one != other) Assert.True(Crowd.Apart(one.Position, other.Position) > 1, $"{one.Position} {other.Position}");
    }

    [Fact]
    public void Whoever_stood_still_and_is_gone_leaves_the_place_to_others()
    {
        using var ground = new Ground();
        var place = new Vector3(5, Ground.Upper, 1);
        // A copy, so that the new position doesn't get into the shared table of soldiers.
        var soldier = ground.Play.Game.soldierDefData[700].Clone();
        soldier.pos = place - 4 * Vector3.UnitX;
        foreach (var first in (ActorBase[])[ground.Person<Client>(200, 4), MyTool.InsNewActor(soldier)!.Get<Soldier>()!])
        {
            first.SetTarget(place);
            first.StandStill();
            first.DoDestroy();
            // A short run lets the removal take effect before the next person asks for the place.
            ground.Run(.1f);
            var second = ground.Person<Client>(200, -4);
            second.SetTarget(place);
            // Exactly the wanted point and not one beside it, which shows that nobody holds the
            // place any longer.
            Assert.Equal(place, second.aiPath!.Destination);
            second.DoDestroy();
            ground.Run(.1f);
        }
    }
}
