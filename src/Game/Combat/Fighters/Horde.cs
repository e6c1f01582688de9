namespace Lamplight.Game.Combat;

/// <summary>
/// All attackers on the field as one crowd: nobody walks through another, who stands in the way is walked round, and the
/// fallen are climbed over. Everybody is looked up by cells, so that a step costs little however many there are.
/// </summary>
public sealed class Horde : Manager<Horde>
{
    const float Cell = 2, West = -80;
    const int Columns = 160, Rows = 8;
    const float Ground = Altitude.Road, NearEdge = -1.2f, FarEdge = 11;
    const float Near = .2f; // of its goal: it has arrived
    const float Elbows = .35f; // within this gap one steps aside
    const float Climbs = 2.5f, Falls = 9, BodyHeight = .3f, HighestHeap = 1.2f, Breast = 1;

    readonly List<FieldPath> walkers = [];
    readonly int[] firstIn = new int[Columns * Rows];
    int[] nextIn = new int[64];
    Vector3[] places = new Vector3[64];

    /// <summary>What stands in the attackers' way. None of them gets past it from the east, unless over a heap of the fallen.</summary>
    public readonly List<IBarrier> Barriers = [];

    /// <summary>The horde of this stage, which gathers with the first attacker.</summary>
    public static Horde Here => InstanceOrNull ?? new SceneObject("horde", stage: Stage.Current).Add<Horde>();

    internal void Join(FieldPath walker)
    {
        if (!walkers.Contains(walker)) walkers.Add(walker);
    }

    internal void Leave(FieldPath walker) => walkers.Remove(walker);

    /// <summary>Everybody alive round a place on the field.</summary>
    public void EachNear(Vector3 place, float reach, Action<Monster> act)
    {
        for (var i = walkers.Count - 1; i >= 0; i--)
            if (i < walkers.Count && walkers[i].actor is Monster { IsAlive: true } monster
                && Vector3.DistanceSquared(monster.Position, place) < reach * reach) act(monster);
    }

    protected override void Update()
    {
        if (Delta <= 0 || walkers.Count == 0) return;
        SortIntoCells();
        for (var i = 0; i < walkers.Count; i++)
            if (walkers[i] is { Enabled: true, actor: { isDead: false, inFlyAndFall: false } } walker && walker.Object.IsShown) Move(i, walker);
    }

    void SortIntoCells()
    {
        if (places.Length < walkers.Count) (places, nextIn) = (new Vector3[walkers.Count * 2], new int[walkers.Count * 2]);
        Array.Fill(firstIn, -1);
        for (var i = 0; i < walkers.Count; i++)
        {
            places[i] = walkers[i].Position;
            ref var first = ref firstIn[CellOf(places[i])];
            (nextIn[i], first) = (first, i);
        }
    }

    static int Column(float x) => Math.Clamp((int)((x - West) / Cell), 0, Columns - 1);
    static int Row(float z) => Math.Clamp((int)((z + Cell) / Cell), 0, Rows - 1);
    static int CellOf(Vector3 place) => Row(place.Z) * Columns + Column(place.X);

    void Move(int self, FieldPath walker)
    {
        var at = places[self];
        var way = walker.HasDestination ? Flat(walker.Destination - at) : default;
        var distance = way.Length();
        var isThere = distance <= Near;
        var reach = walker.canMove && !isThere ? MathF.Min(walker.maxSpeed * Delta, distance) : 0;
        var ahead = distance > 0 ? way / distance : default;
        var step = ahead * reach;
        var (push, heap, isBlocked) = (default(Vector2), 0f, false);

        var (column, row) = (Column(at.X), Row(at.Z));
        for (var r = Math.Max(row - 1, 0); r <= Math.Min(row + 1, Rows - 1); r++)
            for (var c = Math.Max(column - 1, 0); c <= Math.Min(column + 1, Columns - 1); c++)
                for (var i = firstIn[r * Columns + c]; i >= 0; i = nextIn[i])
                    if (i != self) Meet(i);

        if (isThere || isBlocked && distance < 1.2f) walker.Report();
        Put(walker, at, step + push, ahead, heap, reach > 0);

        void Meet(int i)
        {
            var other = walkers[i];
            var apart = Flat(at - places[i]);
            var gap = apart.Length();
            if (other.actor is not { isDead: false, inFlyAndFall: false })
            {
                // Whoever lies there is climbed over.
                if (gap < .8f && other.actor?.inFlyAndFall == false) heap += BodyHeight;
                return;
            }
            var room = walker.Radius + other.Radius;
            if (gap > room + Elbows || MathF.Abs(at.Y - places[i].Y) > 1.8f) return;
            var away = gap > .001f ? apart / gap : new Vector2(i < self ? 1 : -1, .5f);
            var towards = -Vector2.Dot(ahead, away);
            if (gap < room)
            {
                // The heavier one gives way less.
                var share = other.Radius / room;
                push += away * MathF.Min((room - gap) * share, 3 * Delta);
                var into = -Vector2.Dot(step, away);
                if (into > 0) step += away * into;
                isBlocked |= towards > .5f;
            }
            if (towards < .4f) return;
            var side = ahead.X * away.Y - ahead.Y * away.X;
            var turn = MathF.Abs(side) < .05f ? (self & 1) * 2 - 1 : MathF.Sign(side);
            step += new Vector2(-ahead.Y, ahead.X) * (turn * reach * .6f);
        }
    }

    void Put(FieldPath walker, Vector3 at, Vector2 step, Vector2 ahead, float heap, bool walks)
    {
        var to = at + new Vector3(step.X, 0, step.Y);
        to.Z = Math.Clamp(to.Z, NearEdge, BackOfTheField(to.X));
        if (walker.actor is Monster && at.Y < Ground + Breast) to.X = HoldBack(at, to, walker.Radius);
        var ground = Ground + MathF.Min(heap, HighestHeap);
        to.Y = at.Y > ground ? MathF.Max(ground, at.Y - Falls * Delta) : MathF.Min(ground, at.Y + Climbs * Delta);
        if (to != at) walker.Position = to;
        if (walks && walker.turnsToWay) walker.Object.WorldRotation = Turn.Towards(new Vector3(ahead.X, 0, ahead.Y));
    }

    /// <summary>How far west somebody of this size gets with his next step.</summary>
    public float HoldBack(Vector3 at, Vector3 to, float radius)
    {
        foreach (var wall in Barriers)
        {
            var (place, half) = (wall.Position, wall.Half);
            if (at.X > place.X && MathF.Abs(to.Z - place.Z) < half.Y + radius) to.X = MathF.Max(to.X, place.X + half.X + radius);
        }
        return to.X;
    }

    /// <summary>The turret stands with its back to the rock.</summary>
    static float BackOfTheField(float x) => x switch { < -5.5f => 4.8f, < .7f => 7.8f, _ => FarEdge };

    static Vector2 Flat(Vector3 way) => new(way.X, way.Z);
}

/// <summary>Something that walkers can't pass.</summary>
public interface IBarrier
{
    Vector3 Position { get; }
    /// <summary>Half its length along and across their way.</summary>
    Vector2 Half { get; }
}
