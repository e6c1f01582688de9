using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

/// <summary>
/// One end of a ladder: carries whoever passes it on their way to the other end. Climbers keep to their side and leave a
/// gap to the one before them, so that a crowd doesn't climb as one heap.
/// </summary>
public sealed class ClimbNode : Script, ITouched
{
    const int MostPoints = 10;
    const float FastClimb = 5; // from the second stretch on
    const float Gap = 2.2f; // between two climbers
    const float Aside = 0.3f;

    public ClimbNode? pre, next; // the end below, the end above

    readonly List<ActorBase> near = [];
    readonly List<ActorBase?> waiting = []; // each on a place of its own before the ladder
    float nextStart;

    public void TouchBegins(Collider other)
    {
        if (other.Object.Get<ActorBase>() is { } person && !near.Contains(person)) near.Add(person);
    }

    public void TouchEnds(Collider other)
    {
        if (other.Object.Get<ActorBase>() is { } person) near.Remove(person);
    }

    protected override void Update()
    {
        for (var i = near.Count - 1; i >= 0; i--)
        {
            var person = near[i];
            if (!person.Lives()) near.RemoveAt(i);
            else if (IsOnItsWay(person)) Run(DoStepMove(person));
        }
    }

    bool IsOnItsWay(ActorBase person) =>
        person.curClimbNode == null && !person.beTrapped && person.actionState is not (fight or carryTo or carryBack) && person.NeedClimb()
        && person.aiPath is { Enabled: true } path && path.PassesNear(Position) && (next ?? pre) is { } other && path.PassesNear(other.Position);

    /// <summary>The points of the ladder from here on, upwards where it goes up.</summary>
    List<Vector3> PointsAhead()
    {
        var points = new List<Vector3>();
        for (var node = next ?? pre; node != null && points.Count < MostPoints; node = next != null ? node.next : node.pre)
            points.Add(node.Position);
        return points;
    }

    IEnumerable<Wait> DoStepMove(ActorBase person)
    {
        person.OnBeginClimbNode(this);
        var speed = MathF.Max(person.PathSpeed, 0.5f);
        var start = MathF.Max(nextStart, Now);
        nextStart = start + Gap / speed;
        if (start > Now)
        {
            var place = TakePlace(person);
            yield return ToEnd(Move(person, WaitingPlace(place), speed, aside: 0));
            while (Now < start && IsClimbing(person)) yield return NextFrame;
            waiting[place] = null;
        }
        yield return ToEnd(Move(person, Position, speed, aside: 0));

        foreach (var point in PointsAhead())
        {
            if (!IsClimbing(person)) yield break;
            person.FaceLadder();
            yield return ToEnd(Move(person, point, speed, Aside));
            speed = FastClimb;
        }
        if (IsClimbing(person)) person.OnReachedEndNode();
    }

    int TakePlace(ActorBase person)
    {
        var place = waiting.FindIndex(other => !other.Exists());
        if (place < 0)
        {
            place = waiting.Count;
            waiting.Add(null);
        }
        waiting[place] = person;
        return place;
    }

    /// <summary>Rows of three before the ladder, as far as there is ground.</summary>
    Vector3 WaitingPlace(int place)
    {
        var aside = place % 3 * Crowd.ElbowRoom * (Stage.WalkMap.IsOpen(Position + Vector3.UnitX * 2) ? 1 : -1);
        var wanted = Position + new Vector3(aside, 0, -Crowd.ElbowRoom * (1 + place / 3));
        return Stage.WalkMap.Clamp(wanted);
    }

    bool IsClimbing(ActorBase person) => person.Exists() && person.curClimbNode == this;

    /// <summary>Who has to fight is there at once.</summary>
    IEnumerable<Wait> Move(ActorBase person, Vector3 to, float speed, float aside)
    {
        var from = person.Position;
        var seconds = Vector3.Distance(from, to) / speed;
        var side = to.Y > from.Y ? -aside : aside;
        for (var began = Now; IsClimbing(person) && person.actionState != fight && Now - began < seconds;)
        {
            var part = (Now - began) / seconds;
            person.Position = Vector3.Lerp(from, to, part) + Vector3.UnitX * (side * MathF.Min(1, 4 * MathF.Min(part, 1 - part)));
            yield return NextFrame;
        }
        if (IsClimbing(person)) person.Position = to;
    }
}
