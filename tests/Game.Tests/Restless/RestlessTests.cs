using Lamplight.Tests;

namespace Lamplight.Game.Tests.Restless;

/// <summary>The game is played by a <see cref="RestlessHand"/>: for some minutes always, and for weeks on request.</summary>
public sealed class RestlessTests
{
    const float Day = 600;

    [Theory]
    [InlineData("week-1", 1)]
    [InlineData("week-3", 2)]
    [InlineData("week-12", 3)]
    public void Random_taps_harm_nothing(string game, int seed)
    {
        using var play = Play.GoOnWith(game, seed);
        var hand = new RestlessHand(play, seed);
        hand.Play(Day / 2);
        Assert.True(hand.Faults.Count == 0, string.Join('\n', hand.Faults));
    }

    /// <summary>Also when the game is left in the middle of a lesson, or a lesson's room is gone.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Random_taps_between_the_lessons_keep_nobody_from_the_first_sale(int seed)
    {
        var (store, faults, isNew) = (new Store(), new List<string>(), true);
        for (var turn = 0; turn < 30;)
        {
            using var play = Play.InBunker(store, isNew: true, difficulty: isNew ? 1 : -1, seed: seed);
            var hand = new RestlessHand(play, seed + turn);
            for (isNew = false; turn < 30 && Newcomer.InstanceOrNull is { } newcomer; turn++)
            {
                newcomer.plays = true;
                play.Run(60);
                if (TimeSystem.InstanceOrNull is { WeekTakings: > 0 } && GameBeginFlow.Instance.hasActivedStep(flowStep.firstClientSale))
                {
                    Assert.Empty(faults.Concat(hand.Faults));
                    return;
                }
                newcomer.plays = false;
                if (turn < 10) hand.Play(20);
            }
            faults.AddRange(hand.Faults);
        }
        Assert.Fail("nothing was ever sold");
    }

    /// <summary>
    /// Part of <c>./test --balance</c>: a day at each of many windows and moments, and then the game is left and opened again.
    /// LAMPLIGHT_RESTLESS chooses how many weeks and a seed: 100,7.
    /// </summary>
    [Fact]
    [Trait("Category", "Balance")]
    public void Weeks_of_random_taps_harm_nothing()
    {
        var wanted = (Environment.GetEnvironmentVariable("LAMPLIGHT_RESTLESS") ?? "2,1").Split(',').Select(int.Parse).ToArray();
        var (moments, faults, deeds) = (Ways.Known.Where(name => Ways.SceneFor(name) == "game").ToList(), new List<string>(), 0);
        var chance = new Chance(wanted[1]);
        for (var day = 0; day < 7 * wanted[0]; day++)
        {
            if (day % moments.Count == 0) chance.Shuffle(moments);
            var moment = moments[day % moments.Count];
            using var play = Play.GoOnWith(Ways.GameFor(moment), chance.Range(1, 1000));
            Ways.Take(moment);
            var hand = new RestlessHand(play, chance.Range(1, 1000));
            hand.Play(Day);
            deeds += hand.Deeds;
            using var again = Play.InBunker(play.Stage.Store);
            again.Run(5);
            if (again.Stage.Log.Faults > 0)
                hand.Faults.Add("after opening it again: " + string.Join('\n', again.Stage.Log.Lines.Where(line => line.Contains("Exception"))));
            Figures.Note(hand.Faults.Select(fault => $"{moment}: {fault}"));
            faults.AddRange(hand.Faults);
        }
        Figures.Note([$"{wanted[0]} weeks of random taps (seed {wanted[1]}): {deeds} deeds, {faults.Count} faults", ""]);
        Assert.Empty(faults);
    }
}
