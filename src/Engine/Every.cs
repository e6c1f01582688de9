namespace Lamplight.Engine;

/// <summary>
/// "Once a second" in game time: <c>if (everySecond.Due()) …</c>. It answers at most once a frame and
/// doesn't catch up on what it missed.
/// </summary>
public struct Every(float seconds)
{
    float last = float.NaN;

    public float Seconds { get; set; } = seconds;

    public bool Due()
    {
        var now = Stage.Current.Clock.Now;
        if (float.IsNaN(last)) last = now;
        if (now - last <= Seconds) return false;
        last = now;
        return true;
    }

    /// <summary>The next answer comes a whole interval from now.</summary>
    public void Restart() => last = Stage.Current.Clock.Now;

    /// <summary>The next question is answered with yes.</summary>
    public void MakeDue() => last = float.NegativeInfinity;
}
