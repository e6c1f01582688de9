using System.Numerics;

namespace Lamplight.Engine.Walking;

/// <summary>All ground that can be walked on: floors of one height each, and links such as ladders between them.</summary>
public sealed class WalkMap(Clock clock)
{
    readonly List<WalkArea> areas = [];
    readonly List<WalkObstacle> obstacles = [];
    readonly List<WalkLink> links = [];
    readonly List<(WalkFloor Floor, PathSearch Search)> floors = [];
    bool isStale;

    /// <summary>Changes with the ground; ways found under another number may be blocked by now.</summary>
    public int Version { get; private set; }

    internal void Add(WalkArea area) { areas.Add(area); isStale = true; }
    internal void Remove(WalkArea area) { areas.Remove(area); isStale = true; }
    internal void Add(WalkLink link) { links.Add(link); isStale = true; }
    internal void Remove(WalkLink link) { if (links.Remove(link)) isStale = true; }

    internal void Add(WalkObstacle obstacle)
    {
        obstacles.Add(obstacle);
        Learn(obstacle);
    }

    internal void Remove(WalkObstacle obstacle)
    {
        obstacles.Remove(obstacle);
        Block(obstacle, -1);
    }

    internal void Changed(WalkObstacle obstacle)
    {
        Block(obstacle, -1);
        Learn(obstacle);
    }

    void Learn(WalkObstacle obstacle)
    {
        (obstacle.KnownPlace, obstacle.KnownSize) = (obstacle.Object.WorldPosition, obstacle.size);
        Block(obstacle, 1);
    }

    /// <summary>The point of the ground nearest to this one; the point itself where there is no ground at all.</summary>
    public Vector3 Clamp(Vector3 point)
    {
        var floor = FloorOf(point);
        if (floor < 0) return point;
        var ground = floors[floor].Floor;
        if (ground.Contains(point)) return point with { Y = ground.Height };
        var cell = ground.Nearest(point);
        return cell < 0 ? point : ground.Middle(cell);
    }

    public bool IsOpen(Vector3 point)
    {
        var floor = FloorOf(point);
        return floor >= 0 && MathF.Abs(floors[floor].Floor.Height - point.Y) < 1.5f && floors[floor].Floor.Contains(point);
    }

    /// <summary>
    /// The corners of the way from one point to another, the goal last. A goal outside the ground ends at its edge.
    /// Without any way the list is empty.
    /// </summary>
    public List<Vector3> FindPath(Vector3 from, Vector3 to)
    {
        var (start, end) = (FloorOf(from), FloorOf(to));
        if (start < 0 || end < 0) return [];
        if (start == end) return Walk(start, from, to);
        var path = new List<Vector3>();
        foreach (var (enter, leave) in LinksBetween(start, end, from, to))
        {
            var leg = Walk(FloorOf(from), from, enter);
            if (leg.Count == 0) return [];
            path.AddRange(leg);
            path.Add(leave);
            from = leave;
        }
        if (path.Count == 0) return [];
        var last = Walk(end, from, to);
        if (last.Count == 0) return [];
        path.AddRange(last);
        return path;
    }

    List<Vector3> Walk(int index, Vector3 from, Vector3 to)
    {
        var (floor, search) = floors[index];
        var goal = floor.Contains(to) ? to with { Y = floor.Height } : floor.Nearest(to) is >= 0 and var near ? floor.Middle(near) : to;
        if (floor.IsStraightOpen(from, goal)) return [goal];
        var start = floor.TryCell(from, out var cell) && floor.IsOpen(cell) ? cell : floor.Nearest(from);
        floor.TryCell(goal, out var end);
        var cells = search.Find(start, end, clock.Now);
        return cells == null ? [] : Straighten(floor, from, cells, goal);
    }

    /// <summary>Leaves out the corners that can be cut without leaving the ground.</summary>
    static List<Vector3> Straighten(WalkFloor floor, Vector3 from, List<int> cells, Vector3 goal)
    {
        var path = new List<Vector3>();
        for (int at = 0, last = cells.Count - 1; at < last;)
        {
            at = FarthestSeen(at, last);
            path.Add(from = Point(at));
        }
        if (path.Count == 0) path.Add(goal);
        return path;

        Vector3 Point(int index) => index == cells.Count - 1 ? goal : floor.Middle(cells[index]);

        // Looks ahead in growing steps, then narrows down: far fewer looks than cell by cell.
        int FarthestSeen(int at, int last)
        {
            var (seen, step) = (at + 1, 1);
            while (seen + step <= last && floor.IsStraightOpen(from, Point(seen + step)))
            {
                seen += step;
                step *= 2;
            }
            for (; step > 0; step /= 2)
                if (seen + step <= last && floor.IsStraightOpen(from, Point(seen + step))) seen += step;
            return seen;
        }
    }

    /// <summary>The shortest chain of links from floor to floor, each as the point where it is entered and where it is left.</summary>
    List<(Vector3 Enter, Vector3 Leave)> LinksBetween(int start, int end, Vector3 from, Vector3 to)
    {
        var ways = links.Where(link => link.Exists() && link.to.Exists())
            .SelectMany(link => new[] { (A: link.Position, B: link.to!.WorldPosition), (A: link.to!.WorldPosition, B: link.Position) })
            .Select(way => (way.A, way.B, FromFloor: FloorOf(way.A), ToFloor: FloorOf(way.B)))
            .ToArray();
        var cost = new float[ways.Length];
        var before = new int[ways.Length];
        Array.Fill(cost, float.MaxValue);
        var open = new PriorityQueue<int, float>();
        for (var i = 0; i < ways.Length; i++)
            if (ways[i].FromFloor == start) Reach(i, -1, Vector3.Distance(from, ways[i].A));
        while (open.TryDequeue(out var i, out _))
        {
            if (ways[i].ToFloor == end) return Chain(i);
            for (var j = 0; j < ways.Length; j++)
                if (ways[j].FromFloor == ways[i].ToFloor) Reach(j, i, cost[i] + Vector3.Distance(ways[i].B, ways[j].A));
        }
        return [];

        void Reach(int way, int last, float at)
        {
            at += Vector3.Distance(ways[way].A, ways[way].B);
            if (at >= cost[way]) return;
            (cost[way], before[way]) = (at, last);
            open.Enqueue(way, ways[way].ToFloor == end ? at + Vector3.Distance(ways[way].B, to) : at);
        }

        List<(Vector3, Vector3)> Chain(int last)
        {
            var chain = new List<(Vector3, Vector3)>();
            for (var i = last; i >= 0; i = before[i]) chain.Insert(0, (ways[i].A, ways[i].B));
            return chain;
        }
    }

    /// <summary>The floor on which somebody at this point stands: the nearest in height; -1 where there is none.</summary>
    int FloorOf(Vector3 point)
    {
        if (isStale) Build();
        var best = -1;
        var bestDistance = float.MaxValue;
        for (var i = 0; i < floors.Count; i++)
        {
            var distance = MathF.Abs(floors[i].Floor.Height - point.Y);
            if (distance < bestDistance) (best, bestDistance) = (i, distance);
        }
        return best;
    }

    void Build()
    {
        isStale = false;
        Version++;
        floors.Clear();
        foreach (var level in areas.GroupBy(area => MathF.Round(area.Position.Y * 4) / 4))
        {
            var (from, to) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (var area in level)
            {
                var middle = new Vector2(area.Position.X, area.Position.Z);
                (from, to) = (Vector2.Min(from, middle - area.size / 2), Vector2.Max(to, middle + area.size / 2));
            }
            var cells = (to - from) / WalkFloor.CellSize;
            var floor = new WalkFloor(level.First().Position.Y, from, (int)MathF.Ceiling(cells.X), (int)MathF.Ceiling(cells.Y));
            foreach (var area in level) floor.AddGround(area.Position, area.size);
            floors.Add((floor, new PathSearch(floor)));
        }
        foreach (var obstacle in obstacles) Block(obstacle, 1);
    }

    void Block(WalkObstacle obstacle, int by)
    {
        Version++;
        if (isStale) return;
        var floor = FloorOf(obstacle.KnownPlace);
        if (floor >= 0) floors[floor].Floor.Block(obstacle.KnownPlace, obstacle.KnownSize, by);
    }
}
