namespace Lamplight.Desktop.Window;

/// <summary>
/// The part of the window's pixels, along each side, that the world is painted with: fewer on slow machines, there first of
/// all while the view moves, and all of them again once there is less to show, such as after a battle.
/// </summary>
public sealed class Fineness
{
    public const float Coarsest = .5f;
    const float Coarser = .75f, SlowFrame = 1 / 28f;

    /// <summary>Seconds of slow frames that a player puts up with. What moves is soon forgotten.</summary>
    const float TooLong = 1.5f, TooLongOnTheWay = .15f;

    /// <summary>What is left of a slow frame's time for one that would be quick with all pixels, too.</summary>
    const float Reserve = .7f;

    float atRest = 1, onTheWay = 1, slowAtRest, slowOnTheWay;
    /// <summary>Quick frames in a row, and how many of them it takes; more each time, so that the picture doesn't change to and fro.</summary>
    int quick, convincing = 300;
    bool moves;

    public float Now => moves ? onTheWay : atRest;

    /// <summary>Whether the view does. One that is shaken by a battle still counts its slow frames at rest.</summary>
    public bool Moves
    {
        set
        {
            if (value && !moves) slowOnTheWay = 0;
            moves = value;
        }
    }

    /// <summary>Says how long the last frame took.</summary>
    /// <param name="isAwaited">False while the view rests and nobody plays: then a sharp picture is worth more than a quick one.</param>
    public void Adapt(float seconds, bool isAwaited = true)
    {
        if (moves)
        {
            if (IsTooLong(ref slowOnTheWay, seconds, TooLongOnTheWay)) onTheWay = Next(onTheWay);
            return;
        }
        if (isAwaited && IsTooLong(ref slowAtRest, seconds, TooLong)) (atRest, onTheWay) = (Next(atRest), MathF.Min(onTheWay, Next(atRest)));
        quick = seconds < SlowFrame * Reserve * atRest * atRest ? quick + 1 : 0;
        if (atRest == 1 || quick < convincing) return;
        (atRest, onTheWay, quick, convincing) = (1, 1, 0, convincing * 2);
    }

    static bool IsTooLong(ref float slow, float seconds, float limit)
    {
        slow = seconds > SlowFrame ? slow + seconds : 0;
        if (slow < limit) return false;
        slow = 0;
        return true;
    }

    static float Next(float fineness) => MathF.Max(Coarsest, fineness * Coarser);
}
