#pragma warning disable RS0030 // Everybody else asks this clock.

namespace Lamplight.Engine;

/// <summary>The three clocks: game time that follows the time scale, real time, and the calendar.</summary>
public sealed class Clock
{
    double now, realNow;
    Func<DateTime> calendar = () => DateTime.Now;
    DateTime latest;
    TimeSpan setBack;

    /// <summary>Game seconds since the program started; scene changes don't reset them.</summary>
    public float Now => (float)now;
    public float Delta { get; private set; }
    public float RealNow => (float)realNow;
    public float RealDelta { get; private set; }
    public int Frame { get; private set; }

    /// <summary>1 = normal; panels and pause slow the game down.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>
    /// Local date and time. It never runs back, or each autumn whatever is being built would take an hour longer.
    /// </summary>
    public DateTime Calendar
    {
        get
        {
            var now = calendar() + setBack;
            if (now < latest) (setBack, now) = (setBack + (latest - now), latest);
            return latest = now;
        }
    }

    /// <summary>From now on the calendar runs from this moment in real time, the same in every repetition.</summary>
    public void SetCalendar(DateTime moment)
    {
        var start = moment.AddSeconds(-realNow);
        SetCalendar(() => start.AddSeconds(realNow));
    }

    /// <summary>From now on the calendar follows this clock instead of the machine's.</summary>
    public void SetCalendar(Func<DateTime> clock) => (calendar, latest, setBack) = (clock, default, default);

    internal void Advance(float seconds)
    {
        Frame++;
        RealDelta = seconds;
        Delta = seconds * Scale;
        realNow += RealDelta;
        now += Delta;
    }
}
