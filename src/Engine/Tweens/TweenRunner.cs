/*
 * Holds a stage's tweens and steps them once per frame, in the Move phase. Add puts a tween in the
 * list; one that stops or finishes is only marked, and leaves the list after the loop, so the
 * indices hold while callbacks run.
 */
namespace Lamplight.Engine.Tweens;

/// <summary>All movements that run on a stage.</summary>
public sealed class TweenRunner : IStagePart
{
    readonly List<Tween> running = [];

    /// <summary>Shaking draws from here, so that it doesn't change the game's own luck.</summary>
    internal Chance Chance { get; } = new(7);

    public int Count => running.Count;

    internal Tween Add(SceneObject owner, float seconds, Func<Action<float>> begin)
    {
        var tween = new Tween(owner, seconds, begin);
        running.Add(tween);
        return tween;
    }

    internal void StopAll(SceneObject owner)
    {
        foreach (var tween in running)
            if (tween.Owner == owner) tween.Stop();
    }

    void IStagePart.Step(Stage stage, FramePhase phase)
    {
        if (phase != FramePhase.Move) return;
        // The count is taken beforehand, so a tween that a callback adds waits for the next frame.
        for (int i = 0, count = running.Count; i < count; i++)
        {
            var tween = running[i];
            try
            {
                tween.Step(stage.Clock);
            }
            catch (Exception exception)
            {
                // A tween that throws is stopped, so it can't fail again in the next frame, and
                // the others go on.
                tween.Stop();
                stage.Log.Fault($"{tween.Owner.Path}, tween", exception);
            }
        }
        running.RemoveAll(tween => !tween.IsRunning);
    }
}
