
/*
 * Finds ways over the cells of one WalkFloor. Find asks FieldTo whether the goal is in demand: the
 * first three askers get an A* search of their own through Search and Trace, while later ones walk
 * down a shared field of distances that Flood fills outward from the goal. Both take their steps
 * from Neighbours and share one queue, which each clears before use, so only one search can run at
 * a time.
 */
namespace Lamplight.Engine.Walking;

/// <summary>Finds ways over one floor: a single search for one walker, or a field of distances that a crowd shares.</summary>
sealed class PathSearch(WalkFloor floor)
{
    const int Straight = 10, Diagonal = 14;

    /// <summary>
    /// The cost and from of a cell count only while its round equals the number of the present
    /// search, so a new search needs no clearing.
    /// </summary>
    readonly int[] cost = new int[floor.Cells], from = new int[floor.Cells], round = new int[floor.Cells];
    readonly PriorityQueue<int, int> open = new();
    int rounds;

    readonly Dictionary<int, Field> fields = [];

    sealed class Field
    {
        public int[] Distance = [];
        /// <summary>
        /// Floor versions start at 0, so -1 makes the first use flood the field.
        /// </summary>
        public int Version = -1, Asked;
        public float LastAsked;
    }

    /// <summary>The cells from start to goal, both included; none when there is no way.</summary>
    public List<int>? Find(int start, int goal, float now)
    {
        if (start < 0 || goal < 0) return null;
        if (start == goal) return [start];
        var field = FieldTo(goal, now);
        return field != null ? Descend(field, start, goal) : Search(start, goal);
    }

    /// <summary>A goal that many ask for within a short time gets a field; it serves until the ground changes.</summary>
    Field? FieldTo(int goal, float now)
    {
        const int Crowd = 4;
        const float Remembered = 10;
        if (!fields.TryGetValue(goal, out var field))
        {
            // Old goals are cleared only when a new one comes and more than 64 are kept. Those
            // asked for within the last 10 seconds stay, so the number can grow beyond that.
            if (fields.Count > 64)
                foreach (var (old, _) in fields.Where(f => now - f.Value.LastAsked > Remembered).ToArray()) fields.Remove(old);
            fields[goal] = field = new Field();
        }
        // After a pause of more than 10 seconds the count starts anew, and three single searches
        // come before the field serves again.
        if (now - field.LastAsked > Remembered) field.Asked = 0;
        field.LastAsked = now;
        if (++field.Asked < Crowd) return null;
        if (field.Version != floor.Version) Flood(field, goal);
        return field;
    }

    void Flood(Field field, int goal)
    {
        var distance = field.Distance.Length == floor.Cells ? field.Distance : field.Distance = new int[floor.Cells];
        Array.Fill(distance, int.MaxValue);
        distance[goal] = 0;
        open.Clear();
        open.Enqueue(goal, 0);
        while (open.TryDequeue(out var cell, out var at))
        {
            // A cell is queued again when a shorter way to it turns up; the older, longer entry is
            // dropped here.
            if (at > distance[cell]) continue;
            foreach (var (next, step) in new Neighbours(floor, cell))
            {
                if (at + step >= distance[next]) continue;
                distance[next] = at + step;
                open.Enqueue(next, at + step);
            }
        }
        field.Version = floor.Version;
    }

    List<int>? Descend(Field field, int start, int goal)
    {
        if (field.Distance[start] == int.MaxValue) return null;
        var path = new List<int> { start };
        // Each step goes to a strictly smaller distance, so the walk can't circle.
        for (var cell = start; cell != goal; path.Add(cell))
        {
            var best = cell;
            foreach (var (next, _) in new Neighbours(floor, cell))
                if (field.Distance[next] < field.Distance[best]) best = next;
            if (best == cell) return null;
            cell = best;
        }
        return path;
    }

    List<int>? Search(int start, int goal)
    {
        rounds++;
        open.Clear();
        Reach(start, start, 0);
        while (open.TryDequeue(out var cell, out _))
        {
            // Guess never exceeds the true cost, so when the goal first leaves the queue its way
            // is the shortest.
            if (cell == goal) return Trace(start, goal);
            var at = cost[cell];
            foreach (var (next, step) in new Neighbours(floor, cell))
                if (round[next] != rounds || at + step < cost[next]) Reach(next, cell, at + step);
        }
        return null;

        void Reach(int cell, int before, int at)
        {
            (round[cell], cost[cell], from[cell]) = (rounds, at, before);
            open.Enqueue(cell, at + Guess(cell, goal));
        }
    }

    List<int> Trace(int start, int goal)
    {
        var path = new List<int>();
        for (var cell = goal; cell != start; cell = from[cell]) path.Add(cell);
        path.Add(start);
        path.Reverse();
        return path;
    }

    /// <summary>
    /// The cost if nothing were in the way: 3 columns and 1 row apart make one diagonal and two
    /// straight steps, 10 * 3 + 4 * 1 = 34.
    /// </summary>
    int Guess(int a, int b)
    {
        var (dx, dz) = (Math.Abs(a % floor.Columns - b % floor.Columns), Math.Abs(a / floor.Columns - b / floor.Columns));
        return Straight * Math.Max(dx, dz) + (Diagonal - Straight) * Math.Min(dx, dz);
    }

    /// <summary>The up to eight open cells round one; diagonal steps don't cut corners.</summary>
    struct Neighbours(WalkFloor floor, int cell)
    {
        int index = -1;
        static readonly (int X, int Z)[] Ways = [(1, 0), (-1, 0), (0, 1), (0, -1), (1, 1), (1, -1), (-1, 1), (-1, -1)];

        public readonly Neighbours GetEnumerator() => this;
        public (int Cell, int Step) Current { get; private set; }

        public bool MoveNext()
        {
            var (column, row) = (cell % floor.Columns, cell / floor.Columns);
            while (++index < Ways.Length)
            {
                var (x, z) = Ways[index];
                // A diagonal step needs both cells beside it open: from (2, 2) to (3, 3) also (3,
                // 2) and (2, 3).
                if (!Open(column + x, row + z) || (x != 0 && z != 0 && !(Open(column + x, row) && Open(column, row + z)))) continue;
                Current = (cell + x + z * floor.Columns, x != 0 && z != 0 ? Diagonal : Straight);
                return true;
            }
            return false;
        }

        /// <summary>
        /// Column and row are checked apart, since the index one past the end of a row is the first
        /// cell of the next.
        /// </summary>
        readonly bool Open(int column, int row) =>
            column >= 0 && row >= 0 && column < floor.Columns && row < floor.Rows && floor.IsOpen(row * floor.Columns + column);
    }
}
