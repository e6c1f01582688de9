/*
 * Makes lists of faces for boxes, cylinders, balls, stones and pushed-out outlines, centred on the
 * origin for the caller to move. Each solid works out corners and the normals it wants, and Add
 * settles which way round the corners run, so the solids needn't care about that order. Box and
 * Cylinder also give faces a second set of corners, SharpCorners, for the view from afar; an empty
 * set makes a face vanish there. Prism cuts its two ends into triangles with Triangles, which
 * relies on the outline running counterclockwise.
 */
using System.Numerics;

namespace Lamplight.Desktop.World.Models;

/// <summary>The simple solids that models are made of, each round its own middle.</summary>
static class Solids
{
    /// <summary>Counts as the finest of bevels.</summary>
    const float FineDetail = .001f;

    static readonly float[] Sides = [-1, 1];

    /// <summary>A box with bevelled edges. Seen from afar its sides reach to the sharp edges and the bevels vanish.</summary>
    public static void Box(List<Face> into, Vector3 half, float bevel)
    {
        for (var axis = 0; axis < 3; axis++)
            foreach (var side in Sides)
            {
                // The other two axes in cyclic order; for y these are z and x.
                int u = (axis + 1) % 3, v = (axis + 2) % 3;
                var middle = Along(axis, side * half[axis]);
                var normal = Along(axis, side);
                var face = Add(into, Square(half[u] - bevel, half[v] - bevel), [normal, normal, normal, normal]);
                // Taken from face.Corners and not from the square, as Add may have turned them
                // round and both sets must match corner for corner.
                if (face != null && bevel > 0) (face.Bevel, face.SharpCorners) = (bevel, Widen(face.Corners, axis, half));

                Vector3[] Square(float width, float height) =>
                [
                    middle + Along(u, -width) + Along(v, -height), middle + Along(u, width) + Along(v, -height),
                    middle + Along(u, width) + Along(v, height), middle + Along(u, -width) + Along(v, height),
                ];
            }
        // Finer bevels get no faces of their own.
        if (bevel >= .004f) Bevels(into, half, bevel);
    }

    static Vector3[] Widen(Vector3[] corners, int axis, Vector3 half) => [.. corners.Select(corner =>
    {
        // With a half of 1 and a bevel of .1, the corner (1, -.9, .9) on the x side goes out to
        // (1, -1, 1).
        for (var other = 0; other < 3; other++)
            if (other != axis) corner[other] = MathF.CopySign(half[other], corner[other]);
        return corner;
    })];

    static void Bevels(List<Face> into, Vector3 half, float bevel)
    {
        for (var axis = 0; axis < 3; axis++)
        {
            int u = (axis + 1) % 3, v = (axis + 2) % 3;
            var length = Along(axis, half[axis] - bevel);
            foreach (var su in Sides)
                foreach (var sv in Sides)
                {
                    // Each of the twelve edges gets a strip from the rim of one side to the rim of
                    // the next. Its normals are those of the two sides, so the shading runs over
                    // the edge without a break.
                    var atU = Along(u, su * half[u]) + Along(v, sv * (half[v] - bevel));
                    var atV = Along(u, su * (half[u] - bevel)) + Along(v, sv * half[v]);
                    Vector3 normalU = Along(u, su), normalV = Along(v, sv);
                    MarkFine(Add(into, [atU - length, atU + length, atV + length, atV - length],
                        [normalU, normalU, normalV, normalV]), bevel);
                }
        }
        foreach (var x in Sides)
            foreach (var y in Sides)
                foreach (var z in Sides)
                {
                    // The eight triangles that close the gaps where three strips meet; each of
                    // their corners lies on another side of the box.
                    var corner = new Vector3(x * (half.X - bevel), y * (half.Y - bevel), z * (half.Z - bevel));
                    MarkFine(Add(into,
                        [corner + Along(0, x * bevel), corner + Along(1, y * bevel), corner + Along(2, z * bevel)],
                        [Along(0, x), Along(1, y), Along(2, z)]), bevel);
                }

        static void MarkFine(Face? face, float bevel)
        {
            if (face != null) (face.Bevel, face.SharpCorners, face.IsBevel) = (bevel, [], true);
        }
    }

    /// <summary>Seen from afar, a thin one gets by with half of its sides.</summary>
    public static void Cylinder(List<Face> into, float radius, float topRadius, float height, int sides)
    {
        var (low, high) = (Ring(radius, -height / 2), Ring(topRadius, height / 2));
        // Tilts the normals of a cone: radius 1 below, 0 above and height 2 give .5, so they look
        // somewhat upwards. The height mustn't be 0.
        var slope = (radius - topRadius) / height;
        // Sides can be joined in pairs only if their number is even. Pointed ones are left out,
        // since their sides become triangles and wouldn't match four wide corners. With 6 sides
        // the larger radius must be below .072.
        var isThin = sides % 2 == 0 && MathF.Max(radius, topRadius) < sides * .012f && MathF.Min(radius, topRadius) > .005f;
        for (var i = 0; i < sides; i++)
        {
            var next = (i + 1) % sides;
            Vector3 here = Outward(i), there = Outward(i + 1);
            var side = Add(into, [low[i], low[next], high[next], high[i]], [here, there, there, here]);
            if (side == null || !isThin) continue;
            // Every second side reaches over its neighbour.
            var end = (i + 2) % sides;
            // Of six sides, 0, 2 and 4 each span two steps and close the ring alone, while 1, 3
            // and 5 vanish.
            var wide = (Vector3[])[low[i], low[end], high[end], high[i]];
            // Add has turned this side round, so the wide corners must follow.
            if (side.Corners[0] != low[i]) Array.Reverse(wide);
            (side.Bevel, side.SharpCorners) = (FineDetail, i % 2 == 0 ? wide : []);
        }
        // The ends come last because Add may reverse the array it is given, and the sides above
        // still read both rings in their first order. An end that is nearly a point gets no lid.
        if (topRadius > .005f) Add(into, high, Same(Vector3.UnitY, sides));
        if (radius > .005f) Add(into, low, Same(-Vector3.UnitY, sides));

        Vector3[] Ring(float size, float y) => [.. Enumerable.Range(0, sides).Select(i =>
        {
            // The half step turns flat sides towards the axes: with four sides the corners stand
            // at 45, 135, 225 and 315 degrees.
            var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / sides);
            return new Vector3(cos * size, y, sin * size);
        })];

        Vector3 Outward(int i)
        {
            var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / sides);
            return Vector3.Normalize(new Vector3(cos, slope, sin));
        }
    }

    public static void Ball(List<Face> into, Vector3 radius, int sides)
    {
        // Eight sides give six rings; four is the least.
        var rings = Math.Max(4, sides * 3 / 4);
        for (var ring = 0; ring < rings; ring++)
            for (var i = 0; i < sides; i++)
            {
                Vector3[] round = [Point(i, ring), Point(i + 1, ring), Point(i + 1, ring + 1), Point(i, ring + 1)];
                // At the poles two corners fall together, so the first and last rings are made of
                // triangles.
                if (ring == 0) round = [round[0], round[2], round[3]];
                else if (ring == rings - 1) round = [round[0], round[1], round[2]];
                // The points of the unit ball serve as normals, also when the radius differs
                // between the axes.
                Add(into, [.. round.Select(point => point * radius)], round);
            }

        Vector3 Point(int i, int ring)
        {
            var (sinDown, cosDown) = MathF.SinCos(MathF.PI * ring / rings);
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + .5f) / sides);
            return new Vector3(sinDown * cos, cosDown, sinDown * sin);
        }
    }

    /// <summary>A broken rock: flat faces, no two alike, each a little lighter or darker than the next.</summary>
    public static void Stone(List<Face> into, Vector3 radius, Vector3 colour, int sides, int seed)
    {
        const float Dent = .27f, Stain = .13f;
        var rings = Math.Max(4, sides * 3 / 4);
        for (var ring = 0; ring < rings; ring++)
            for (var i = 0; i < sides; i++)
            {
                Vector3 a = Point(i, ring), b = Point(i + 1, ring), c = Point(i + 1, ring + 1), d = Point(i, ring + 1);
                // Chance picks which diagonal cuts the square, a to c or b to d.
                if (Noise.At(i + seed, ring) > .5f) Split(a, b, c, d);
                else Split(b, c, d, a);

                void Split(Vector3 first, Vector3 second, Vector3 third, Vector3 fourth)
                {
                    AddFlat(first, second, third, i * 2);
                    AddFlat(first, third, fourth, i * 2 + 1);
                }

                void AddFlat(Vector3 first, Vector3 second, Vector3 third, int number)
                {
                    var normal = Vector3.Cross(second - first, third - first);
                    // At the poles one of the two triangles has no area and is dropped here.
                    if (normal.LengthSquared() < 1e-9f) return;
                    // The stone lies round the origin, so a normal that points away from there
                    // points outwards.
                    normal = Vector3.Normalize(Vector3.Dot(normal, first + second + third) < 0 ? -normal : normal);
                    // A noise of .75 makes the face 1.065 times as light. Nothing is coloured if
                    // Add left the face out.
                    Add(into, [first, second, third], Same(normal, 3))?.Colour = colour * (1 + Stain * (Noise.At(number + seed * 7, ring) * 2 - 1));
                }
            }

        Vector3 Point(int i, int ring)
        {
            // A corner depends on nothing but its column, ring and seed, so neighbouring faces
            // meet without cracks. The remainder makes the last column close on the first.
            i %= sides;
            var isPole = ring == 0 || ring == rings;
            var (sinDown, cosDown) = MathF.SinCos(MathF.PI * ring / rings);
            // Every other ring is shifted by half a step, which breaks up the straight columns.
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + (ring % 2 == 0 ? .5f : 0)) / sides);
            // All columns must share one reach at a pole, or the tip would tear open. A noise of
            // .5 gives .945 of the radius.
            var reach = 1.08f - Dent * Noise.At(isPole ? seed : i + seed * 13, ring * 5 + seed);
            return new Vector3(sinDown * cos, cosDown, sinDown * sin) * radius * reach;
        }
    }

    /// <summary>An outline in x and y, pushed into depth.</summary>
    public static void Prism(List<Face> into, List<Vector2> outline, float depth)
    {
        // Counterclockwise from here on, as the normals below and the ears need it. The caller's
        // list isn't changed.
        var points = Area(outline) < 0 ? Enumerable.Reverse(outline).ToList() : outline;
        for (var i = 0; i < points.Count; i++)
        {
            Vector2 a = points[i], b = points[(i + 1) % points.Count];
            // Points to the right of the edge, which is outwards: the edge from (0, 0) to (1, 0)
            // gets (0, -1).
            var normal = Vector3.Normalize(new Vector3(b.Y - a.Y, a.X - b.X, 0));
            Add(into, [new(a, -depth / 2), new(b, -depth / 2), new(b, depth / 2), new(a, depth / 2)], Same(normal, 4));
        }
        foreach (var (a, b, c) in Triangles(points))
            foreach (var side in Sides)
                Add(into, [new(a, side * depth / 2), new(b, side * depth / 2), new(c, side * depth / 2)],
                    Same(Along(2, side), 3));
    }

    static float Area(List<Vector2> points)
    {
        var area = 0f;
        // Adds up to twice the area, negative for a clockwise outline: the unit square gives 2.
        // Prism uses just the sign.
        for (var i = 0; i < points.Count; i++) area += Turn(default, points[i], points[(i + 1) % points.Count]);
        return area;
    }

    /// <summary>Cuts off one ear after the other.</summary>
    static List<(Vector2, Vector2, Vector2)> Triangles(List<Vector2> points)
    {
        var left = points.ToList();
        var triangles = new List<(Vector2, Vector2, Vector2)>();
        // Ends with three corners left or when no ear is found; in the second case the rest gets
        // no triangles.
        while (left.Count > 3 && CutEar()) { }
        if (left.Count == 3) triangles.Add((left[0], left[1], left[2]));
        return triangles;

        bool CutEar()
        {
            for (var i = 0; i < left.Count; i++)
            {
                Vector2 a = left[(i + left.Count - 1) % left.Count], b = left[i], c = left[(i + 1) % left.Count];
                var turn = Turn(a, b, c);
                var isStraight = MathF.Abs(turn) <= 1e-7f;
                // An ear turns left and holds no other corner. A corner on a straight line is
                // removed without a triangle, as it would have no area.
                if (!isStraight && (turn < 0 || left.Exists(point => IsInside(point, a, b, c)))) continue;
                if (!isStraight) triangles.Add((a, b, c));
                left.RemoveAt(i);
                return true;
            }
            return false;
        }
    }

    static bool IsInside(Vector2 point, Vector2 a, Vector2 b, Vector2 c) =>
        point != a && point != b && point != c
        && Turn(a, b, point) >= 0 && Turn(b, c, point) >= 0 && Turn(c, a, point) >= 0;

    /// <summary>
    /// Above 0 when the way a, b, c turns left, 0 when it is straight; the amount is twice the
    /// triangle's area.
    /// </summary>
    static float Turn(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    /// <summary>Adds a face whose corners run so that it faces along its normals; one without any area is left out.</summary>
    public static Face? Add(List<Face> into, Vector3[] corners, Vector3[] normals)
    {
        // Has to come before the cross product: if the first two corners fell together, a face
        // with a real area would seem to have none.
        if (corners.Length == 4) DropDouble(ref corners, ref normals);
        var facing = Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]);
        if (facing.LengthSquared() < 1e-14f) return null;
        var wanted = Vector3.Zero;
        foreach (var normal in normals) wanted += normal;
        if (Vector3.Dot(facing, wanted) < 0)
        {
            // Both are reversed together, in place, so that each normal stays with its corner.
            Array.Reverse(corners);
            Array.Reverse(normals);
        }
        var face = new Face { Corners = corners, Normals = normals };
        into.Add(face);
        return face;
    }

    /// <summary>The tip of a cone makes two corners of a square fall together.</summary>
    static void DropDouble(ref Vector3[] corners, ref Vector3[] normals)
    {
        for (var i = 0; i < 4; i++)
        {
            if (Vector3.DistanceSquared(corners[i], corners[(i + 1) % 4]) >= 1e-9f) continue;
            // Drops the first of the pair along with its normal. One pair is enough to make a
            // triangle of the square, so the search ends here.
            corners = [.. corners.Where((_, other) => other != i)];
            normals = [.. normals.Where((_, other) => other != i)];
            return;
        }
    }

    static Vector3[] Same(Vector3 normal, int count) => [.. Enumerable.Repeat(normal, count)];

    static Vector3 Along(int axis, float length) =>
        axis == 0 ? new(length, 0, 0) : axis == 1 ? new(0, length, 0) : new(0, 0, length);
}
