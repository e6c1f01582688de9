/*
 * Builds a coloured net of triangles, and strips for roads, over a ground whose height is a
 * function of x and z. The constructor sorts patches, hills and beds into one list; HeightAt and
 * ColourAt walk it in that order, so each feature works on what the earlier ones left. Build
 * shakes the corners of a grid, pulls them to edges with ToEdge, asks HeightAt, then colours each
 * triangle. Strip asks the same HeightAt, so it follows hills and beds. Ways smooths the written
 * points, spaces them evenly and measures distances to them.
 */
using System.Numerics;

namespace Lamplight.Desktop.World.Models;

/// <summary>
/// A landscape: a net of triangles with hills, ridges and river beds, each written as a line through some points.
/// Whatever shall stand on it can ask for its height.
/// </summary>
sealed class Land
{
    /// <summary>One thing that changes the ground along a way: how wide, how high, in which colours.</summary>
    sealed record Feature(string Kind, float Width, float Height, Vector3[] Colours, Vector2[] Way, float Rough, float Top)
    {
        /// <summary>0 on its middle line, 1 at its edge.</summary>
        public float Part(Vector2 at) => Distance(at, out _) / Half(at);

        public float Distance(Vector2 at, out Vector2 nearest) => Ways.Distance(Way, at, out nearest);

        /// <summary>No edge of a landscape is straight.</summary>
        public float Half(Vector2 at) => Width / 2 * (1 + Rough * (Noise.Hills(at.X * .09f + 40, at.Y * .09f + Width) - .5f) * 2);
    }

    readonly List<Feature> features = [];
    /// <summary>
    /// The middle of the net in X and Z; Y is the level from which heights and bed depths count.
    /// </summary>
    readonly Vector3 at;
    readonly float width, depth, cell, patch, waves;
    readonly Vector3[] colours;

    /// <summary>
    /// Words 1 to 3 are the middle, 4 and 5 the width and depth; a missing or unreadable number
    /// throws FormatException. The sort is stable, so features of one kind keep their written
    /// order, which decides whose colour wins where they overlap.
    /// </summary>
    public Land(ModelLine line, Vector3[] colours, IEnumerable<(ModelLine Line, Vector3[] Colours)> written)
    {
        (at, width, depth, this.colours) = (line.Point(1), line.Number(4), line.Number(5), colours);
        (cell, patch, waves) = (line.Option("cell", 3f), line.Option("patch", 30f), line.Option("deep", 1f));
        // What is painted on the ground lies below the hills, and rivers cut through both.
        foreach (var (one, itsColours) in written.OrderBy(one => one.Line.Command switch { "patch" => 0, "hill" => 1, _ => 2 }))
            features.Add(new Feature(one.Command, one.Number(1), one.Command == "patch" ? 0 : one.Number(2), itsColours, Ways.Smooth(one.Outline),
                one.Option("rough", one.Command == "bed" ? .3f : .8f), one.Option("top", 0f)));
    }

    public float HeightAt(float x, float z)
    {
        var point = new Vector2(x, z);
        var height = waves * Noise.Hills(x * .035f + 5, z * .035f);
        var bed = 1f;
        foreach (var feature in features)
        {
            // A patch only paints; a part of 2 counts as outside and spares the search for the
            // nearest point.
            var part = feature.Kind == "patch" ? 2 : feature.Part(point);
            if (feature.Kind == "bed")
            {
                // Its ground is flat, its banks are short.
                var bank = Math.Clamp((part - .8f) * 3.4f, 0, 1);
                // Up to part .8 the bed lies flat at -Height, whatever hill was there; from about
                // 1.09 on the ground is untouched. At part .9 bank is .34, so ground 1 and Height
                // 2 give -.98.
                if (bank < 1) (height, bed) = (float.Lerp(-feature.Height, height, bank), MathF.Min(bed, bank));
            }
            else if (part < 1)
            {
                // Top is the share of the half width that stays level on the summit: with .25,
                // rise is 1 up to part .25 and .5 at part .625.
                var rise = Math.Clamp((1 - part) / (1 - feature.Top), 0, 1);
                rise = feature.Top > 0 ? rise * rise * (3 - 2 * rise) : MathF.Pow(rise, 1.25f);
                var rugged = feature.Top > 0 ? 1 : .55f + .9f * Noise.Hills(x * .11f + feature.Width, z * .11f);
                // Half of the old ground is carried into the hill: ground 4 under a full rise of
                // 10 gives 12 when rugged is 1. Max keeps the old ground where that is higher, so
                // a hill never lowers it.
                height = MathF.Max(height, height * .5f + feature.Height * rise * rugged);
            }
        }
        return at.Y + height;
    }

    /// <summary>In water or on another bed nothing grows.</summary>
    public bool IsBed(float x, float z) => features.Exists(feature => feature.Kind == "bed" && feature.Part(new(x, z)) < 1.1f);

    public List<Face> Build()
    {
        // Whole cells only: width 10 with cell 3 gives 3 columns that span 9. The net has one more
        // corner than cells each way.
        int columns = (int)MathF.Round(width / cell), rows = (int)MathF.Round(depth / cell);
        var net = new Vector3[columns + 1, rows + 1];
        for (var i = 0; i <= columns; i++)
            for (var j = 0; j <= rows; j++)
            {
                // Every second row is shifted, or the facets would lie in squares.
                var point = new Vector2(at.X - width / 2 + (i + .5f * (j % 2)) * cell, at.Z - depth / 2 + j * cell)
                    + new Vector2(Noise.At(i, j) - .5f, Noise.At(j, i + 9) - .5f) * cell * .6f;
                // This must come before HeightAt, or the corner would carry the height of the
                // place it has left.
                point = ToEdge(point);
                net[i, j] = new Vector3(point.X, HeightAt(point.X, point.Y), point.Y);
            }
        var faces = new List<Face>();
        for (var i = 0; i < columns; i++)
            for (var j = 0; j < rows; j++)
            {
                var (a, b, c, d) = (net[i, j], net[i + 1, j], net[i + 1, j + 1], net[i, j + 1]);
                // Odd rows start half a cell further right, so the shorter diagonal changes from
                // row to row: a to c in odd rows, b to d in even ones. The corner orders below
                // keep all four kinds of triangle facing up.
                var slants = j % 2 == 1;
                Add(faces, slants ? [a, c, b] : [a, d, b], i, j);
                Add(faces, slants ? [a, d, c] : [b, d, c], i, j + 70);
            }
        return faces;
    }

    /// <summary>Corners near the bank of a river move onto it, or the bank would be as jagged as the net.</summary>
    Vector2 ToEdge(Vector2 point)
    {
        foreach (var feature in features)
        {
            if (feature.Kind == "hill") continue;
            var distance = feature.Distance(point, out var nearest);
            var half = feature.Half(point);
            // Only corners within half a cell of the edge move: with half 4 and cell 3, one at
            // distance 5 is pulled in to 4. On the middle line itself there is no direction to
            // push in, hence the .01.
            if (distance > .01f && MathF.Abs(distance - half) < cell * .5f)
                point = nearest + (point - nearest) / distance * half;
        }
        return point;
    }

    void Add(List<Face> faces, Vector3[] corners, int i, int j)
    {
        var middle = (corners[0] + corners[1] + corners[2]) / 3;
        var colour = ColourAt(middle, i, j) * (.95f + .1f * Noise.At(i * 3 + 1, j * 5));
        faces.Add(Face.Flat(corners, colour));
    }

    Vector3 ColourAt(Vector3 middle, int i, int j)
    {
        var point = new Vector2(middle.X, middle.Z);
        var frayed = point + new Vector2(Noise.At(i * 7, j) - .5f, Noise.At(i, j * 7) - .5f) * cell;
        // Noise of .28 becomes 0 and .72 becomes 1, and the clamp below catches the rest. Noise .5
        // with 4 colours picks index 2.
        var share = (Noise.Hills(frayed.X / patch + 3, frayed.Y / patch) - .28f) / .44f;
        var colour = colours[Math.Clamp((int)(share * colours.Length), 0, colours.Length - 1)];
        foreach (var feature in features)
        {
            var part = feature.Part(point);
            if (part >= 1) continue;
            if (feature.Kind == "hill")
            {
                // The first colour lies at its foot, the last on its top.
                var rise = Math.Clamp((middle.Y - at.Y) / (feature.Height * .95f) + (Noise.At(i, j * 3) - .5f) * .16f, 0, .999f);
                // Below .12 the earlier colour stays, so the foot blends into the ground. Since
                // rise ends at .999 the index stays in range: .56 with 4 colours gives 2.
                if (rise > .12f) colour = feature.Colours[(int)((rise - .12f) / .88f * feature.Colours.Length)];
            }
            else colour = feature.Colours[Math.Clamp((int)((1 - part) * feature.Colours.Length), 0, feature.Colours.Length - 1)];
        }
        return colour;
    }

    /// <summary>A road or a rail that follows the ground.</summary>
    public List<Face> Strip(ModelLine line, Vector3 colour)
    {
        float half = line.Number(1) / 2, lift = line.Option("lift", .12f), dash = line.Option("dash", 0f), beside = line.Option("beside", 0f);
        var way = Ways.Even(Ways.Smooth(line.Outline), dash > 0 ? dash : 2);
        var faces = new List<Face>();
        // With dashes the way is cut into pieces of that length and every second one is skipped,
        // so gaps are as long as dashes.
        for (var i = 0; i + 1 < way.Count; i += dash > 0 ? 2 : 1)
        {
            Vector2 from = way[i], to = way[i + 1];
            Vector2 a = Side(i), b = Side(i + 1);
            Vector3[] corners =
            [
                On(from + a * (beside - half)), On(from + a * (beside + half)), On(to + b * (beside + half)), On(to + b * (beside - half)),
            ];
            // The corners are turned round when they would face down, so the strip is seen from
            // above.
            faces.Add(Face.Flat(Face.NormalOf(corners).Y < 0 ? [corners[3], corners[2], corners[1], corners[0]] : corners, colour));
        }
        return faces;

        Vector3 On(Vector2 point) => new(point.X, HeightAt(point.X, point.Y) + lift, point.Y);

        Vector2 Side(int i)
        {
            // The direction runs from the point before to the point after, so neighbouring pieces
            // share their edge at a bend; at the ends only one piece counts.
            var along = Vector2.Normalize(way[Math.Min(i + 1, way.Count - 1)] - way[Math.Max(i - 1, 0)]);
            return new Vector2(-along.Y, along.X);
        }
    }
}

/// <summary>Lines through points on the ground.</summary>
static class Ways
{
    /// <summary>The same way without corners.</summary>
    public static Vector2[] Smooth(IReadOnlyList<Vector2> points)
    {
        if (points.Count < 3) return [.. points];
        var smooth = new List<Vector2>();
        // Each stretch gives six points and leaves out its end, which the next one supplies; the
        // last point is added after the loop. Four points become 19.
        for (var i = 0; i + 1 < points.Count; i++)
            for (var step = 0; step < 6; step++)
                smooth.Add(Between(points[Math.Max(0, i - 1)], points[i], points[i + 1], points[Math.Min(points.Count - 1, i + 2)], step / 6f));
        smooth.Add(points[^1]);
        return [.. smooth];
    }

    /// <summary>
    /// A Catmull-Rom curve: it passes through from at t = 0 and to at t = 1, while before and after
    /// only bend it.
    /// </summary>
    static Vector2 Between(Vector2 before, Vector2 from, Vector2 to, Vector2 after, float t) =>
        .5f * (2 * from + (to - before) * t + (2 * before - 5 * from + 4 * to - after) * t * t
            + (3 * from - before - 3 * to + after) * t * t * t);

    /// <summary>Points on the way that are about so far apart.</summary>
    public static List<Vector2> Even(Vector2[] way, float step)
    {
        var even = new List<Vector2> { way[0] };
        // The distance still to go is carried over corners: step 2 on two stretches of 3 sets
        // points at 2, 4 and 6. The step must be above 0, or the inner loop would not end.
        var left = step;
        for (var i = 0; i + 1 < way.Length; i++)
        {
            var (from, length) = (way[i], Vector2.Distance(way[i], way[i + 1]));
            var gone = 0f;
            while (length - gone >= left)
            {
                gone += left;
                even.Add(Vector2.Lerp(from, way[i + 1], gone / length));
                left = step;
            }
            left -= length - gone;
        }
        return even;
    }

    public static float Distance(Vector2[] way, Vector2 at, out Vector2 nearest)
    {
        nearest = way[0];
        var shortest = Vector2.DistanceSquared(at, nearest);
        for (var i = 0; i + 1 < way.Length; i++)
        {
            var along = way[i + 1] - way[i];
            // The clamp keeps the foot of the perpendicular on the stretch, and the small minimum
            // avoids dividing by zero where two points coincide.
            var point = way[i] + along * Math.Clamp(Vector2.Dot(at - way[i], along) / MathF.Max(1e-6f, along.LengthSquared()), 0, 1);
            var squared = Vector2.DistanceSquared(at, point);
            if (squared < shortest) (shortest, nearest) = (squared, point);
        }
        return MathF.Sqrt(shortest);
    }
}
