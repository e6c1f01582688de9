/*
 * Checks movements, fades and shakes as a stage plays them step by step. A test makes a stage,
 * starts tweens on scene objects or widgets, lets time pass with Run or Step, and then compares
 * values, the calls made by Then and the number of tweens still alive. Time only moves when the
 * test says so, which is why the values in between can be foretold.
 */
using System.Numerics;
using Lamplight.Engine.Tweens;
using Lamplight.Engine.Widgets;

namespace Lamplight.Engine.Tests;

public class TweenTests
{
    [Fact]
    public void A_movement_waits_runs_and_says_when_it_is_over()
    {
        using var stage = new Stage();
        var coin = new SceneObject("coin");
        var ends = 0;
        coin.MoveTo(new Vector3(10, 0, 0), 1).After(.5f).Ease(Ease.Linear).Then(() => ends++);
        stage.Run(.4f, .1f);
        coin.Position = new(5, 0, 0);
        stage.Run(.6f, .1f);
        // The wait ends at .5, so after 1.0 half of the movement is done. It starts from where the
        // coin is when the wait ends, not where it was when ordered: 5 + (10 - 5) * .5 = 7.5.
        Assert.Equal(7.5f, coin.Position.X, .01f);
        stage.Run(1, .1f);
        Assert.Equal((10, 1), (coin.Position.X, ends));
        Assert.Equal(0, stage.Tweens.Count);
    }

    [Fact]
    public void Real_time_goes_on_while_the_game_is_paused()
    {
        using var stage = new Stage();
        stage.Clock.Scale = .0001f;
        var (slow, quick) = (new SceneObject("slow"), new SceneObject("quick"));
        slow.ScaleTo(3, .5f);
        quick.ScaleTo(3, .5f).RealTime();
        stage.Run(1);
        Assert.Equal((1, 3), (MathF.Round(slow.Scale.X), quick.Scale.X));
    }

    [Fact]
    public void Stopped_ones_stay_where_they_are_and_end_with_their_object()
    {
        using var stage = new Stage();
        var ends = 0;
        var label = new SceneObject("label").Add<Label>();
        var fade = label.FadeTo(0, 1).Ease(Ease.Linear).Then(() => ends++);
        label.Count(0, 100, 1, _ => { }).Then(() => ends++);
        stage.Run(.5f, .1f);
        fade.Stop();
        stage.Run(.2f, .1f);
        Assert.Equal(.5f, label.alpha, .01f);
        label.Object.Destroy();
        stage.Run(2);
        // Neither stopping a tween nor destroying its object counts as reaching the end, so Then
        // is not called.
        Assert.Equal((0, 0), (ends, stage.Tweens.Count));
    }

    [Fact]
    public void Shaking_grows_weaker_and_ends_where_it_began_without_touching_the_games_luck()
    {
        using var stage = new Stage(seed: 3);
        using var still = new Stage(seed: 3);
        // The other stage was made last, so this one is entered again before the sign is made.
        stage.Enter();
        var sign = new SceneObject("sign") { Angles = new(0, 0, 30) };
        sign.ShakeScale(1, .2f);
        sign.ShakeTurn(1, new Vector3(0, 0, 20));
        var (early, late) = (0f, 0f);
        // 110 steps of .01 last a little longer than the shake of one second; the first 50 are its
        // stronger half.
        for (var i = 0; i < 110; i++)
        {
            stage.Step(.01f);
            var away = MathF.Abs(sign.Scale.X - 1);
            if (i < 50) early = MathF.Max(early, away);
            else late = MathF.Max(late, away);
        }
        Assert.True(early is > .05f and <= .2f && late < early, $"{early} {late}");
        Assert.Equal((1, 30), (sign.Scale.X, MathF.Round(sign.Angles.Z)));
        Assert.Equal(still.Chance.Value, stage.Chance.Value);
    }

    [Fact]
    public void Every_ease_begins_at_nothing_and_ends_at_all()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, ease.At(0), .001f);
            Assert.Equal(1, ease.At(1), .001f);
        }
    }
}
