/*
 * Measures how long 300 people take to get their places round one goal, and then how long a frame
 * lasts while they walk there. Both figures are only reported through Figures; no limit is
 * checked.
 */
using Lamplight.Tests;

namespace Lamplight.Game.Tests;

[Trait("Category", "Speed")]
public class PeopleSpeedTests
{
    [Fact]
    public void Three_hundred_walkers_to_one_goal()
    {
        using var ground = new Ground();
        // Five rows of 60, so no two begin on the same spot. ToList makes the people now, which
        // keeps their making out of the measured time.
        var people = Enumerable.Range(0, 300).Select(i => ground.Person<Client>(200 + i % 3 * 10, i % 60 - 60, 30.1f, i / 60)).ToList();
        var start = System.Diagnostics.Stopwatch.StartNew();
        foreach (var person in people)
        {
            person.TransState(ActionState.goTalkWithPlayer);
            person.SetTarget(new Vector3(40, 30.1f, 2));
        }
        Figures.Say("300 people choose their places round one goal", start.Elapsed.TotalMilliseconds);
        Figures.Say("a frame of 300 people on their way there", Figures.Measure(() => ground.Stage.Step(1 / 60f), times: 600));
    }
}
