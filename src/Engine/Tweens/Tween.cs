namespace Lamplight.Engine.Tweens;

/// <summary>
/// A movement that runs by itself, to be shaped in one sentence:
/// <c>coin.MoveTo(purse, .4f).After(.1f).Ease(Ease.InQuad).RealTime().Then(() => coin.Destroy())</c>.
/// It begins with the value that it finds when its delay is over, and ends with its object.
/// </summary>
public sealed class Tween
{
    readonly SceneObject owner;
    readonly Func<Action<float>> begin;
    readonly float seconds;
    readonly int startFrame;
    Ease ease = Tweens.Ease.OutQuad;
    float delay, age;
    bool realTime;
    Action<float>? show;
    Action? then;

    /// <summary>Begin reads the present value and returns what shows a part of the way, from 0 to 1.</summary>
    internal Tween(SceneObject owner, float seconds, Func<Action<float>> begin)
    {
        (this.owner, this.seconds, this.begin) = (owner, seconds, begin);
        startFrame = owner.Stage.Clock.Frame;
    }

    public bool IsRunning { get; private set; } = true;

    internal SceneObject Owner => owner;

    public Tween After(float seconds)
    {
        delay = seconds;
        return this;
    }

    public Tween Ease(Ease ease)
    {
        this.ease = ease;
        return this;
    }

    /// <summary>Goes on at its own pace while the game is slowed or paused.</summary>
    public Tween RealTime()
    {
        realTime = true;
        return this;
    }

    /// <summary>Called once when the end is reached, not when the tween is stopped.</summary>
    public Tween Then(Action action)
    {
        then += action;
        return this;
    }

    /// <summary>Everything stays as it is at this moment.</summary>
    public void Stop() => IsRunning = false;

    /// <summary>Jumps to the end.</summary>
    public void Finish()
    {
        if (!IsRunning) return;
        IsRunning = false;
        (show ??= begin())(1);
        then?.Invoke();
    }

    internal void Step(Clock clock)
    {
        if (!owner.Exists()) IsRunning = false;
        if (!IsRunning || startFrame == clock.Frame) return;
        age += realTime ? clock.RealDelta : clock.Delta;
        if (age < delay) return;
        var part = seconds <= 0 ? 1 : (age - delay) / seconds;
        if (part >= 1) Finish();
        else (show ??= begin())(ease.At(part));
    }
}
