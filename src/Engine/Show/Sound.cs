namespace Lamplight.Engine.Show;

public enum SoundGroup { Effects, Music }

/// <summary>
/// A sound that plays from its object. It begins as soon as it is shown, unless <see cref="waits"/> is set,
/// and ends with its object. Sounds run in real time, whatever the game's pace.
/// </summary>
public sealed class Sound : Drawn
{
    /// <summary>The name of the sound in content/sounds; folders before it and letter case don't matter.</summary>
    public string use = "";
    public SoundGroup group = SoundGroup.Effects;
    public float volume = 1;
    /// <summary>2 = twice as fast and an octave higher.</summary>
    public float pitch = 1;
    /// <summary>Of music that can thin out: 0 = only those play who never stop, 1 = everybody.</summary>
    public float fullness = 1;
    public bool loop;
    /// <summary>Stays silent until <see cref="Play"/>.</summary>
    public bool waits;
    /// <summary>How much the distance to the listener counts: 0 = heard everywhere alike, 1 = wholly.</summary>
    public float placed;
    /// <summary>Full volume up to the first distance, silence from the second on: as far as it seems on the picture, so that
    /// zooming in brings it nearer. The bunker's rooms are seen from 21 units, the whole bunker from 80.</summary>
    public float near = 24, far = 60;

    public bool IsPlaying => isOn && (loop || IsPaused || Clock.RealNow - begunAt < Length);
    public bool IsPaused { get; private set; }

    bool isOn;
    float begunAt, pausedAt; // in real time

    /// <summary>Grows with every start, so that the player of sounds hears that it begins anew.</summary>
    public int Starts { get; private set; }

    public float Length => Stage.Mixer.LengthOf(use) / MathF.Max(.01f, pitch);

    /// <summary>From the beginning, also when it is already playing.</summary>
    public void Play()
    {
        (isOn, IsPaused, begunAt) = (true, false, Clock.RealNow);
        Starts++;
    }

    public void Stop() => (isOn, IsPaused) = (false, false);

    public void Pause()
    {
        if (IsPlaying && !IsPaused) (IsPaused, pausedAt) = (true, Clock.RealNow);
    }

    public void Resume()
    {
        if (IsPaused) (IsPaused, begunAt) = (false, begunAt + Clock.RealNow - pausedAt);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (!waits) Play();
    }

    protected override void OnDisable()
    {
        Stop();
        base.OnDisable();
    }
}
