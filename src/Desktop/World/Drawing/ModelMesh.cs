using System.Numerics;
using System.Runtime.InteropServices;
using Lamplight.Desktop.World.Baking;
using Lamplight.Desktop.World.Models;

namespace Lamplight.Desktop.World.Drawing;

[StructLayout(LayoutKind.Sequential)]
public struct ModelVertex
{
    public Vector3 Position;
    public uint Normal, Colour;
    public Vector2 Pattern;
    public uint Light, Kind;

    public static readonly VertexField[] Fields =
    [
        VertexField.Floats(3, 0), VertexField.SignedBytes(12), VertexField.Bytes(16),
        VertexField.Floats(2, 20), VertexField.Shorts(2, 28), VertexField.Bytes(32),
    ];
}

/// <summary>
/// A piece of a model for one draw call. The triangles lie in this order: what stands still and can be seen from the
/// front, each moving part, rear sides.
/// </summary>
public sealed class MeshPiece
{
    public required ModelVertex[] Vertices;
    public required ushort[] Indices;
    public Vector3 Low, High;
    /// <summary>Where the moving parts' triangles begin, and at the end where the rear sides do.</summary>
    public required int[] MoverStarts;
    /// <summary>Where each moving part rests.</summary>
    public required (Vector3 Low, Vector3 High)[] MoverBoxes;
}

/// <summary>Turns a baked shape into pieces for the graphics card.</summary>
public static class MeshBuilder
{
    /// <summary>Larger models are cut into fields of this many metres, so that only those in view are drawn.</summary>
    const float FieldSize = 12;

    /// <summary>Bevels up to this width are smaller than a pixel in the usual view of a small window.</summary>
    public const float FineBevel = .045f;

    /// <param name="withoutBevels">Up to this width, in metres.</param>
    public static List<MeshPiece> Build(BakePlan plan, BakedLight light, float withoutBevels)
    {
        var (low, high) = plan.Shape.Bounds();
        var isLarge = MathF.Max(high.X - low.X, high.Y - low.Y) > FieldSize * 1.5f;
        var fields = Enumerable.Range(0, plan.Patches.Length)
            .Where(face => plan.Shape.Faces[face].CornersWithout(withoutBevels).Length > 0 && !IsCovered(plan, light, face))
            .GroupBy(face => isLarge ? FieldOf(plan.Shape.Faces[face]) : default);
        return [.. fields.SelectMany(field => Cut(plan, field)).Select(faces => Piece(plan, faces, withoutBevels))];
    }

    /// <summary>A face to which no light finds its way lies against another one, such as the bottom of a barrel.</summary>
    static bool IsCovered(BakePlan plan, BakedLight light, int face)
    {
        const int NearlyShut = 3;
        if (plan.Shape.Faces[face].Mover >= 0) return false;
        var patch = plan.Patches[face];
        for (var y = patch.Top; y < patch.Top + patch.Height; y++)
            for (var x = patch.Left; x < patch.Left + patch.Width; x++)
                if (light.Pixels[(y * light.Width + x) * 4 + 3] > NearlyShut) return false;
        return true;
    }

    static (int, int) FieldOf(Face face) => face.Mover >= 0 ? default
        : ((int)MathF.Floor(face.Corners[0].X / FieldSize), (int)MathF.Floor(face.Corners[0].Y / FieldSize));

    static IEnumerable<List<int>> Cut(BakePlan plan, IEnumerable<int> faces)
    {
        var piece = new List<int>();
        var vertices = 0;
        foreach (var face in faces)
        {
            var corners = plan.Shape.Faces[face].Corners.Length;
            if (vertices + corners > GpuMesh.MostVertices)
            {
                yield return piece;
                (piece, vertices) = ([], 0);
            }
            piece.Add(face);
            vertices += corners;
        }
        yield return piece;
    }

    static MeshPiece Piece(BakePlan plan, List<int> faces, float withoutBevels)
    {
        var all = plan.Shape.Faces;
        int movers = plan.Shape.Movers.Count, rear = movers + 1;
        // The nearest first: what they cover then costs nothing.
        var ordered = faces.Select(index =>
                (index, Corners: all[index].CornersWithout(withoutBevels), Group: GroupOf(all[index]), Near: all[index].Corners.Min(corner => corner.Z)))
            .OrderBy(face => face.Group).ThenBy(face => face.Near).ToArray();
        // Lists that grow would leave large holes in the memory.
        var vertices = new ModelVertex[ordered.Sum(face => face.Corners.Length)];
        var indices = new ushort[ordered.Sum(face => (face.Corners.Length - 2) * 3)];
        var (vertexCount, indexCount) = (0, 0);
        var starts = new int[rear + 1];
        var group = 0;
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var (index, corners, itsGroup, _) in ordered)
        {
            while (group < itsGroup) starts[group++] = indexCount;
            var first = vertexCount;
            for (var i = 0; i < corners.Length; i++)
            {
                (low, high) = (Vector3.Min(low, corners[i]), Vector3.Max(high, corners[i]));
                vertices[vertexCount++] = Vertex(plan, all[index], index, corners[i], i);
            }
            // The card wants front sides to run against the clock.
            for (var i = 1; i + 1 < corners.Length; i++)
                foreach (var corner in (ReadOnlySpan<int>)[first, first + i + 1, first + i]) indices[indexCount++] = (ushort)corner;
        }
        while (group <= rear) starts[group++] = indexCount;
        return new MeshPiece
        {
            Vertices = vertices, Indices = indices, Low = low, High = high, MoverStarts = starts[..rear],
            MoverBoxes = [.. Enumerable.Range(0, movers)
                .Select(mover => BoxOf(ordered.Where(face => face.Group == mover + 1).SelectMany(face => all[face.index].Corners)))],
        };

        static (Vector3, Vector3) BoxOf(IEnumerable<Vector3> corners) =>
            (corners.Aggregate(new Vector3(float.MaxValue), Vector3.Min), corners.Aggregate(new Vector3(float.MinValue), Vector3.Max));

        int GroupOf(Face face) => face.Mover >= 0 ? face.Mover + 1 : ViewSide.IsTurnedAway(face) ? rear : 0;
    }

    static ModelVertex Vertex(BakePlan plan, Face face, int index, Vector3 corner, int number)
    {
        var texel = plan.Patches[index].Texel(number) / new Vector2(plan.Width, plan.Height);
        var step = plan.Shape.Parts > 1 ? (float)face.Part / plan.Shape.Parts : 0;
        return new ModelVertex
        {
            Position = corner,
            Normal = Pack.Signed(face.Normals[number], step),
            Colour = Pack.Unsigned(face.Colour, face.Emission / 6),
            Pattern = face.Pattern[number],
            Light = Pack.Short(texel.X) | Pack.Short(texel.Y) << 16,
            Kind = Pack.Unsigned(new Vector3(face.Tile / 255f, 0, 0), 0),
        };
    }
}

/// <summary>Numbers in few bits.</summary>
static class Pack
{
    public static uint Unsigned(Vector3 parts, float last) =>
        Byte(parts.X) | Byte(parts.Y) << 8 | Byte(parts.Z) << 16 | Byte(last) << 24;

    public static uint Signed(Vector3 parts, float last) =>
        SignedByte(parts.X) | SignedByte(parts.Y) << 8 | SignedByte(parts.Z) << 16 | SignedByte(last) << 24;

    public static uint Short(float part) => (uint)Math.Clamp(part * 65535 + .5f, 0, 65535);

    static uint Byte(float part) => (uint)Math.Clamp(part * 255 + .5f, 0, 255);
    static uint SignedByte(float part) => (byte)(sbyte)Math.Clamp(MathF.Round(part * 127), -127, 127);
}
