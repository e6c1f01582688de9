using System.Numerics;

namespace Lamplight.Engine.Walking;

/// <summary>
/// Walks its object to a goal over the stage's ground. It plans anew now and then; each plan that ends where it
/// stands is reported as reached again.
/// </summary>
public class Walker : Script
{
    public float maxSpeed = 3;
    /// <summary>How near to a corner it turns to the next.</summary>
    public float nextCornerDistance = .2f;
    public float planInterval = .5f;
    /// <summary>Whether it may take steps; planning goes on.</summary>
    public bool canMove = true;
    public bool turnsToWay = true;

    public Vector3 Destination
    {
        get => destination;
        set
        {
            if (destination == value && hasDestination) return;
            (destination, hasDestination) = (value, true);
            nextPlan = 0;
        }
    }

    /// <summary>Called for each plan that was walked to its end.</summary>
    public event Action? Reached;

    /// <summary>World units per game second in the last frame.</summary>
    public Vector3 Velocity { get; private set; }

    public bool HasDestination => hasDestination;
    public bool IsAtEnd => hasDestination && corner >= path.Count;

    /// <summary>There is a goal, but no way to it.</summary>
    public bool IsStuck { get; private set; }

    Vector3 destination;
    bool hasDestination, isReported;
    List<Vector3> path = [];
    int corner;
    float nextPlan;
    int mapVersion;
    Vector3 leftAt, plannedTo;

    /// <summary>Whether a corner of the present way lies within this distance of the point.</summary>
    public bool PassesNear(Vector3 point, float within = 1)
    {
        foreach (var at in path)
            if (Vector3.DistanceSquared(at, point) < within * within) return true;
        return false;
    }

    /// <summary>Plans now and not only when its time has come.</summary>
    public void PlanNow()
    {
        if (!hasDestination) return;
        path = Stage.WalkMap.FindPath(Position, destination);
        (mapVersion, leftAt, plannedTo) = (Stage.WalkMap.Version, Position, destination);
        (corner, isReported, IsStuck) = (0, false, path.Count == 0);
        nextPlan = Now + planInterval;
    }

    /// <summary>Steps by hand, kept on the ground.</summary>
    public void Step(Vector3 velocity)
    {
        velocity.Y = 0;
        Position = Stage.WalkMap.Clamp(Position + velocity * Delta);
        Velocity = velocity;
    }

    protected override void OnEnable() => nextPlan = 0;
    protected override void OnDisable() => Velocity = Vector3.Zero;

    protected override void Update()
    {
        if (!hasDestination || Delta <= 0) return;
        if (Now >= nextPlan && !IsBetweenFloors) Renew();
        Velocity = Vector3.Zero;
        if (canMove && !IsStuck) Walk();
        if (corner < path.Count || isReported || IsStuck) return;
        isReported = true;
        OnTargetReached();
    }

    protected virtual void OnTargetReached() => Reached?.Invoke();

    /// <summary>On a ladder the way can't be planned anew.</summary>
    bool IsBetweenFloors =>
        corner > 0 && corner < path.Count && MathF.Abs(path[corner].Y - path[corner - 1].Y) > .5f && Position == leftAt;

    /// <summary>Plans anew where something has changed; otherwise the old plan counts once more.</summary>
    void Renew()
    {
        var holds = path.Count > 0 && mapVersion == Stage.WalkMap.Version && plannedTo == destination && Position == leftAt;
        if (!holds) PlanNow();
        else (isReported, nextPlan) = (false, Now + planInterval);
    }

    void Walk()
    {
        var (at, left) = (Position, maxSpeed * Delta);
        var start = at;
        while (left > 0 && corner < path.Count)
        {
            var way = path[corner] - at;
            var distance = way.Length();
            var isLast = corner == path.Count - 1;
            if (distance <= (isLast ? .02f : nextCornerDistance))
            {
                corner++;
                continue;
            }
            var step = MathF.Min(left, distance);
            at += way / distance * step;
            left -= step;
        }
        if (at == start) return;
        Velocity = (at - start) / Delta;
        Position = leftAt = at;
        var ahead = Velocity with { Y = 0 };
        if (turnsToWay && ahead.LengthSquared() > .01f) Object.WorldRotation = Turn.Towards(ahead);
    }
}
