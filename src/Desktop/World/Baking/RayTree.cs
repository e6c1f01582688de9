/*
 * Answers which triangle a ray meets, and how far off, without testing them all. The constructor
 * cuts the faces into triangles, then Split boxes them and divides them again and again: BestCut
 * proposes a plane and Part sorts the array about it, so that each node owns one unbroken run. Hit
 * walks down from node 0 and passes over boxes the ray misses. After construction the tree is only
 * read, so the parallel loops of Baker can share it.
 */
using System.Numerics;
using Lamplight.Desktop.World.Models;

namespace Lamplight.Desktop.World.Baking;

/// <summary>Finds which face a ray meets first: triangles in nested boxes.</summary>
public sealed class RayTree
{
    public struct Triangle
    {
        public Vector3 Corner, Edge1, Edge2, Normal;
        public int Face;
        /// <summary>Which corners of the face these are.</summary>
        public int Second, Third;
    }

    /// <summary>
    /// Count tells the two kinds apart: above zero it is a leaf and First points into Triangles; at
    /// zero First is the left child in nodes, and the right one follows it.
    /// </summary>
    struct Node
    {
        public Vector3 Low, High;
        public int First, Count;
    }

    const int LeafSize = 4, Bins = 12;

    /// <summary>
    /// Building reorders this array, so an index from Hit is good only here; Face leads back to the
    /// list of faces.
    /// </summary>
    public readonly Triangle[] Triangles;
    readonly Node[] nodes;
    /// <summary>
    /// Next free place in nodes; the root has taken 0.
    /// </summary>
    int used = 1;

    public RayTree(List<Face> faces)
    {
        var triangles = new List<Triangle>(faces.Count * 2);
        for (var i = 0; i < faces.Count; i++)
        {
            var corners = faces[i].Corners;
            // A fan round corner 0: a quad gives the triangles 0, 1, 2 and 0, 2, 3.
            for (var k = 1; k + 1 < corners.Length; k++)
            {
                Vector3 edge1 = corners[k] - corners[0], edge2 = corners[k + 1] - corners[0];
                var normal = Vector3.Cross(edge1, edge2);
                // Corners in one line have no normal, and normalizing a zero vector would give
                // NaN.
                if (normal.LengthSquared() < 1e-14f) continue;
                triangles.Add(new Triangle
                {
                    Corner = corners[0], Edge1 = edge1, Edge2 = edge2, Normal = Vector3.Normalize(normal),
                    Face = i, Second = k, Third = k + 1,
                });
            }
        }
        Triangles = [.. triangles];
        // No side of a cut is empty, so n triangles make at most n leaves and 2n - 1 nodes.
        nodes = new Node[Triangles.Length * 2 + 2];
        Split(0, 0, Triangles.Length);
    }

    /// <summary>The triangle that is met within this distance, or -1. For a shadow any one will do.</summary>
    public int Hit(Vector3 from, Vector3 way, float within, out float distance, out float u, out float v, bool any = false)
    {
        (distance, u, v) = (within, 0, 0);
        var nearest = -1;
        var inverse = Vector3.One / way;
        // An inner node is taken off and two are put on, so the stack grows by one for each level;
        // its size limits how deep the tree may be.
        Span<int> open = stackalloc int[64];
        var count = 1;
        open[0] = 0;
        while (count > 0)
        {
            ref var node = ref nodes[open[--count]];
            Vector3 a = (node.Low - from) * inverse, b = (node.High - from) * inverse;
            Vector3 near = Vector3.Min(a, b), far = Vector3.Max(a, b);
            var enter = MathF.Max(MathF.Max(near.X, near.Y), MathF.Max(near.Z, 0));
            // The distance shrinks with each hit, so boxes behind the nearest one so far drop out.
            var leave = MathF.Min(MathF.Min(far.X, far.Y), MathF.Min(far.Z, distance));
            // Put as a negation so that a NaN skips the box, too.
            if (!(enter <= leave)) continue;
            if (node.Count == 0)
            {
                open[count++] = node.First;
                open[count++] = node.First + 1;
                continue;
            }
            for (var i = node.First; i < node.First + node.Count; i++)
            {
                ref var triangle = ref Triangles[i];
                var cross = Vector3.Cross(way, triangle.Edge2);
                var slope = Vector3.Dot(triangle.Edge1, cross);
                // The ray runs along the triangle's plane. Only the size counts, not the sign, so
                // rear sides are hit as well and callers must look at Normal.
                if (slope is > -1e-9f and < 1e-9f) continue;
                slope = 1 / slope;
                var offset = from - triangle.Corner;
                // The weights of corners Second and Third; the first corner has 1 - u - v. Baker
                // mixes texel places with them.
                var hitU = Vector3.Dot(offset, cross) * slope;
                if (hitU is < 0 or > 1) continue;
                var cross2 = Vector3.Cross(offset, triangle.Edge1);
                var hitV = Vector3.Dot(way, cross2) * slope;
                if (hitV < 0 || hitU + hitV > 1) continue;
                var hitAt = Vector3.Dot(triangle.Edge2, cross2) * slope;
                // The lower limit keeps a ray from meeting the surface it starts on.
                if (hitAt <= 1e-4f || hitAt >= distance) continue;
                (distance, u, v, nearest) = (hitAt, hitU, hitV, i);
                if (any) return i;
            }
        }
        return nearest;
    }

    public bool IsBlocked(Vector3 from, Vector3 way, float within) => Hit(from, way, within, out _, out _, out _, any: true) >= 0;

    void Split(int at, int start, int count)
    {
        Vector3 low = new(1e9f), high = new(-1e9f), lowMiddle = new(1e9f), highMiddle = new(-1e9f);
        for (var i = start; i < start + count; i++)
        {
            var (triangleLow, triangleHigh) = Box(Triangles[i]);
            (low, high) = (Vector3.Min(low, triangleLow), Vector3.Max(high, triangleHigh));
            var middle = Middle(Triangles[i]);
            (lowMiddle, highMiddle) = (Vector3.Min(lowMiddle, middle), Vector3.Max(highMiddle, middle));
        }
        // A wall square to an axis would otherwise have a box without thickness.
        nodes[at].Low = low - new Vector3(1e-4f);
        nodes[at].High = high + new Vector3(1e-4f);
        if (count <= LeafSize)
        {
            (nodes[at].First, nodes[at].Count) = (start, count);
            return;
        }
        var left = Part(start, count, BestCut(start, count, lowMiddle, highMiddle));
        var children = used;
        // Both children are reserved before either is split, since Hit expects them side by side.
        used += 2;
        nodes[at].First = children;
        Split(children, start, left);
        Split(children + 1, start + left, count - left);
    }

    int Part(int start, int count, (int Axis, float At) cut)
    {
        // No useful cut was found, as when all middles coincide, so the run is halved as it lies.
        if (cut.Axis < 0) return count / 2;
        int low = start, high = start + count - 1;
        while (low <= high)
        {
            if (Middle(Triangles[low])[cut.Axis] < cut.At) low++;
            else
            {
                (Triangles[low], Triangles[high]) = (Triangles[high], Triangles[low]);
                // Low stays, because the triangle just swapped in has not been looked at.
                high--;
            }
        }
        var left = low - start;
        // Both sides must get something, or Split would call itself with the same run for ever.
        return left == 0 || left == count ? count / 2 : left;
    }

    /// <summary>The cut that leaves the smallest boxes for the fewest triangles.</summary>
    (int Axis, float At) BestCut(int start, int count, Vector3 low, Vector3 high)
    {
        var best = (Axis: -1, At: 0f);
        var bestCost = float.MaxValue;
        Span<Vector3> lows = stackalloc Vector3[Bins], highs = stackalloc Vector3[Bins];
        Span<int> counts = stackalloc int[Bins];
        Span<float> costs = stackalloc float[Bins];
        for (var axis = 0; axis < 3; axis++)
        {
            float from = low[axis], length = high[axis] - from;
            if (length < 1e-5f) continue;
            lows.Fill(new Vector3(1e9f));
            highs.Fill(new Vector3(-1e9f));
            counts.Clear();
            for (var i = start; i < start + count; i++)
            {
                // With from 0 and length 6, a middle at 2.6 falls into bin 5; one at 6 gives 12
                // and is clamped to 11.
                var bin = Math.Clamp((int)((Middle(Triangles[i])[axis] - from) / length * Bins), 0, Bins - 1);
                var (boxLow, boxHigh) = Box(Triangles[i]);
                (lows[bin], highs[bin]) = (Vector3.Min(lows[bin], boxLow), Vector3.Max(highs[bin], boxHigh));
                counts[bin]++;
            }
            Vector3 sumLow = new(1e9f), sumHigh = new(-1e9f);
            var sum = 0;
            for (var bin = 0; bin < Bins - 1; bin++)
            {
                (sumLow, sumHigh) = (Vector3.Min(sumLow, lows[bin]), Vector3.Max(sumHigh, highs[bin]));
                sum += counts[bin];
                // Cost of all up to this bin: a bigger box is met by more rays, and each then
                // tests its triangles.
                costs[bin] = Surface(sumLow, sumHigh) * sum;
            }
            (sumLow, sumHigh, sum) = (new Vector3(1e9f), new Vector3(-1e9f), 0);
            // Coming back from the far end adds the right side's cost. With from 0 and length 6,
            // bin 4 stands for a cut at 2.
            for (var bin = Bins - 1; bin > 0; bin--)
            {
                (sumLow, sumHigh) = (Vector3.Min(sumLow, lows[bin]), Vector3.Max(sumHigh, highs[bin]));
                sum += counts[bin];
                var cost = costs[bin - 1] + Surface(sumLow, sumHigh) * sum;
                if (sum == 0 || sum == count || cost >= bestCost) continue;
                (bestCost, best) = (cost, (axis, from + length * bin / Bins));
            }
        }
        return best;
    }

    static float Surface(Vector3 low, Vector3 high)
    {
        var size = high - low;
        // An empty box is still inside out; its negative sides would multiply to a huge surface.
        // Half the true surface is enough for comparing.
        return size.X < 0 ? 0 : size.X * size.Y + size.Y * size.Z + size.Z * size.X;
    }

    static Vector3 Middle(in Triangle triangle) => triangle.Corner + (triangle.Edge1 + triangle.Edge2) / 3;

    static (Vector3, Vector3) Box(in Triangle triangle)
    {
        Vector3 second = triangle.Corner + triangle.Edge1, third = triangle.Corner + triangle.Edge2;
        return (Vector3.Min(triangle.Corner, Vector3.Min(second, third)), Vector3.Max(triangle.Corner, Vector3.Max(second, third)));
    }
}
