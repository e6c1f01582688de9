#pragma warning disable RS0030 // Everybody else asks this clock.

namespace Lamplight.Engine;

/// <summary>The three clocks: game time that follows the time scale, real time, and the calendar.</summary>
public sealed class Clock
{
    double now, realNow;
    DateTime? calendarStart;

    /// <summary>Game seconds since the program started; scene changes don't reset them.</summary>
    public float Now => (float)now;
    public float Delta { get; private set; }
    public float RealNow => (float)realNow;
    public float RealDelta { get; private set; }
    public int Frame { get; private set; }

    /// <summary>1 = normal; panels and pause slow the game down.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Local date and time.</summary>
    public DateTime Calendar =>
        calendarStart is { } start ? start.AddSeconds(realNow) : DateTime.Now;

    /// <summary>From now on the calendar runs from this moment in real time, the same in every repetition.</summary>
    public void SetCalendar(DateTime moment) => calendarStart = moment.AddSeconds(-realNow);

    internal void Advance(float seconds)
    {
        Frame++;
        RealDelta = seconds;
        Delta = seconds * Scale;
        realNow += RealDelta;
        now += Delta;
    }
}
