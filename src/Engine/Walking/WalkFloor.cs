/*
 * Holds the scripts that shape the walkable ground, and the grid made from them. Areas, obstacles
 * and links report to the stage's WalkMap, which builds a WalkFloor for each height, lays ground
 * with AddGround and counts obstacles in and out with Block. PathSearch reads cells through IsOpen
 * and compares Version to know when a field is out of date. Cells are numbered row by row from the
 * corner of least x and z.
 */
using System.Numerics;

namespace Lamplight.Engine.Walking;

/// <summary>A rectangle of ground that can be walked on: x and z round the object's place, at its height.</summary>
public sealed class WalkArea : Script
{
    /// <summary>
    /// Full width in x and, as Y, depth in z. WalkMap reads it only when it builds the floors.
    /// </summary>
    public Vector2 size = new(10, 4);

    protected override void OnEnable() => Stage.WalkMap.Add(this);
    protected override void OnDisable() => Stage.WalkMap.Remove(this);
}

/// <summary>Something on the ground that people walk round. It may move, appear and vanish while the game runs.</summary>
public sealed class WalkObstacle : Script
{
    public Vector2 size = Vector2.One;
    /// <summary>
    /// The place and size with which WalkMap last counted this obstacle in. It must be taken out
    /// with the same ones, or cells would stay blocked.
    /// </summary>
    internal Vector3 KnownPlace;
    internal Vector2 KnownSize;

    protected override void OnEnable() => Stage.WalkMap.Add(this);
    protected override void OnDisable() => Stage.WalkMap.Remove(this);

    protected override void Update()
    {
        if (Object.WorldPosition != KnownPlace || size != KnownSize) Stage.WalkMap.Changed(this);
    }
}

/// <summary>A way between two points of different floors, such as a ladder: from this object to the other.</summary>
public sealed class WalkLink : Script
{
    /// <summary>
    /// WalkMap uses the link in both directions, and leaves it out while this object doesn't exist.
    /// </summary>
    public SceneObject? to;

    protected override void Start() => Stage.WalkMap.Add(this);
    protected override void OnDisable() => Stage.WalkMap.Remove(this);
}

/// <summary>All walkable ground of one height as a grid of cells.</summary>
sealed class WalkFloor(float height, Vector2 from, int columns, int rows)
{
    public const float CellSize = .5f;

    public readonly float Height = height;
    public readonly int Columns = columns, Rows = rows;
    readonly bool[] ground = new bool[columns * rows];
    /// <summary>
    /// How many obstacles cover each cell: where two overlap, the cell stays closed until both are
    /// gone.
    /// </summary>
    readonly short[] blocked = new short[columns * rows];

    public int Version { get; private set; }
    public int Cells => Columns * Rows;

    public bool IsOpen(int cell) => ground[cell] && blocked[cell] == 0;

    public Vector3 Middle(int cell) => new(
        from.X + (cell % Columns + .5f) * CellSize, Height, from.Y + (cell / Columns + .5f) * CellSize);

    public bool Contains(Vector3 point) => TryCell(point, out var cell) && IsOpen(cell);

    public bool TryCell(Vector3 point, out int cell)
    {
        // A plain cast would turn -.2 into 0 and put a point outside the grid into the first
        // column.
        var column = (int)MathF.Floor((point.X - from.X) / CellSize);
        var row = (int)MathF.Floor((point.Z - from.Y) / CellSize);
        // For a point outside, this number may name a cell of another row, so it counts only when
        // the result is true.
        cell = row * Columns + column;
        return column >= 0 && column < Columns && row >= 0 && row < Rows;
    }

    public void AddGround(Vector3 middle, Vector2 size)
    {
        foreach (var cell in CellsOf(middle, size)) ground[cell] = true;
    }

    public void Block(Vector3 middle, Vector2 size, int by)
    {
        foreach (var cell in CellsOf(middle, size)) blocked[cell] += (short)by;
        Version++;
    }

    /// <summary>The open cell nearest to a point anywhere.</summary>
    public int Nearest(Vector3 point)
    {
        var column = Math.Clamp((int)MathF.Floor((point.X - from.X) / CellSize), 0, Columns - 1);
        var row = Math.Clamp((int)MathF.Floor((point.Z - from.Y) / CellSize), 0, Rows - 1);
        for (var ring = 0; ring < Math.Max(Columns, Rows); ring++)
        {
            var best = -1;
            var bestDistance = float.MaxValue;
            for (var r = row - ring; r <= row + ring; r++)
            {
                if (r < 0 || r >= Rows) continue;
                // The first and last rows of the ring are looked at cell by cell, those between
                // only at their two ends.
                var step = r == row - ring || r == row + ring ? 1 : Math.Max(1, 2 * ring);
                for (var c = column - ring; c <= column + ring; c += step)
                {
                    if (c < 0 || c >= Columns || !IsOpen(r * Columns + c)) continue;
                    var distance = Vector3.DistanceSquared(Middle(r * Columns + c), point);
                    if (distance < bestDistance) (best, bestDistance) = (r * Columns + c, distance);
                }
            }
            // Distances compete only within one ring; the first ring with an open cell ends the
            // search.
            if (best >= 0) return best;
        }
        return -1;
    }

    /// <summary>Whether one can walk straight from one point to the other.</summary>
    public bool IsStraightOpen(Vector3 a, Vector3 b)
    {
        var way = b - a;
        // Looks at points at most half a cell apart along x and z: a way of 1 along x takes 4
        // steps, so 5 points. Height isn't compared.
        var steps = (int)MathF.Ceiling(MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Z)) / (CellSize * .5f));
        for (var i = 0; i <= steps; i++)
            if (!Contains(a + way * (steps == 0 ? 0 : i / (float)steps))) return false;
        return true;
    }

    IEnumerable<int> CellsOf(Vector3 middle, Vector2 size)
    {
        var (left, right) = Span(middle.X - from.X, size.X, Columns);
        var (front, back) = Span(middle.Z - from.Y, size.Y, Rows);
        for (var row = front; row < back; row++)
            for (var column = left; column < right; column++) yield return row * Columns + column;

        // Rounds both edges to whole cells and leaves the end out: .5 to 1.5 gives cells 1 and 2,
        // while .9 to 1.1 gives none. What lies beyond the grid is cut off.
        static (int, int) Span(float middle, float size, int limit) => (
            Math.Clamp((int)MathF.Round((middle - size / 2) / CellSize), 0, limit),
            Math.Clamp((int)MathF.Round((middle + size / 2) / CellSize), 0, limit));
    }
}
