using System.Numerics;
using System.Runtime.InteropServices;
using Lamplight.Desktop.Widgets;
using Lamplight.Desktop.World.Baking;
using Lamplight.Desktop.World.Models;

namespace Lamplight.Desktop.World.Drawing;

[StructLayout(LayoutKind.Sequential)]
public struct FigureVertex
{
    public Vector3 Position;
    public uint Normal, Colour, Kind;

    public static readonly VertexField[] Fields =
        [VertexField.Floats(3, 0), VertexField.SignedBytes(12), VertexField.Bytes(16), VertexField.Bytes(20)];
}

/// <summary>A person's body with what it holds and wears, before the graphics card has it.</summary>
public sealed record PreparedFigure(ModelShape Shape, PreparedFigure.Part[] Parts)
{
    public readonly record struct Part(FigureVertex[] Vertices, ushort[] Indices);

    /// <summary>Bevels that are left out: none from near, the fine ones from afar, all of them in a crowd.</summary>
    static readonly float[] WithoutBevels = [0, MeshBuilder.FineBevel, 1];

    const int ShadeRays = 48;

    /// <param name="names">The models of the person, of what it holds and of what is on its back, with "+" between them.</param>
    public static PreparedFigure Make(ModelText text, string names, BakeCache cache)
    {
        var parts = names.Split('+');
        var shape = ShapeBuilder.BuildPerson(text, parts[0], parts[1], parts[2]);
        var shades = cache.ShadesOf(shape, Shades);
        return new PreparedFigure(shape, [.. WithoutBevels.Select(bevels => Build(shape, shades, bevels))]);
    }

    static Part Build(ModelShape shape, float[][] shades, float withoutBevels)
    {
        var vertices = new List<FigureVertex>();
        var indices = new List<ushort>();
        for (var i = 0; i < shape.Faces.Count; i++)
        {
            var face = shape.Faces[i];
            var corners = face.CornersWithout(withoutBevels);
            var first = vertices.Count;
            for (var corner = 0; corner < corners.Length; corner++)
                vertices.Add(new FigureVertex
                {
                    Position = corners[corner],
                    Normal = Pack.Signed(face.Normals[corner], 0),
                    Colour = Pack.Unsigned(face.Colour, shades[i][corner]),
                    Kind = Pack.Unsigned(new Vector3(face.Joint / 255f, face.Emission / 6, 0), 0),
                });
            for (var corner = 1; corner + 1 < corners.Length; corner++)
                indices.AddRange([(ushort)first, (ushort)(first + corner + 1), (ushort)(first + corner)]);
        }
        return new Part([.. vertices], [.. indices]);
    }

    /// <summary>How open each corner is to the light when the person stands still: dark under chin, arms and hat.</summary>
    static float[][] Shades(ModelShape shape)
    {
        const float Reach = .7f;
        Vector3[] ground = [new(-3, 0, -3), new(-3, 0, 3), new(3, 0, 3), new(3, 0, -3)];
        var floor = new Face { Corners = ground, Normals = [Vector3.UnitY, Vector3.UnitY, Vector3.UnitY, Vector3.UnitY] };
        var tree = new RayTree([.. shape.Faces, floor]);
        return [.. shape.Faces.Select(face =>
        {
            var middle = face.Corners.Aggregate((a, b) => a + b) / face.Corners.Length;
            return face.Corners.Select((corner, i) => Shade(Vector3.Lerp(corner, middle, .12f), face.Normals[i])).ToArray();
        })];

        float Shade(Vector3 corner, Vector3 normal)
        {
            var open = 0f;
            for (var ray = 0; ray < ShadeRays; ray++)
            {
                var height = 1 - 2 * (ray + .5f) / ShadeRays;
                var (sin, cos) = MathF.SinCos(ray * 2.39996f);
                var round = MathF.Sqrt(1 - height * height);
                var way = Vector3.Normalize(new Vector3(round * cos, height, round * sin) + normal * 1.02f);
                var hit = tree.Hit(corner + normal * .012f, way, Reach, out var distance, out _, out _);
                open += hit < 0 ? 1 : MathF.Min(1, distance / .6f) * .6f;
            }
            return .25f + .75f * MathF.Pow(open / ShadeRays, 1.3f);
        }
    }
}

/// <summary>How closely people are looked at.</summary>
public enum FigureDetail { Near, Far, Crowd }

/// <summary>A person as it is drawn, however many of the kind there are.</summary>
public sealed class ReadyFigure : IDisposable
{
    /// <summary>As many joints as the shader has room for.</summary>
    public const int MostJoints = 12;

    static int made;

    readonly (GpuMesh Mesh, int Count)[] parts;
    readonly Joint[] joints;
    /// <summary>Round all that hangs on each joint, with whatever it holds.</summary>
    readonly (Vector3 Low, Vector3 High)?[] boxes;

    /// <summary>Up to the top of the hat, in metres; ladders and lamps on poles don't count.</summary>
    public float Height { get; }

    /// <summary>Different for each kind.</summary>
    public int Number { get; } = ++made;

    /// <summary>The pose in which it stands when it has nothing to do.</summary>
    public string Stance { get; }

    public ReadyFigure(PreparedFigure figure)
    {
        parts = [.. figure.Parts.Select(Upload)];
        joints = [.. figure.Shape.Joints.Take(MostJoints)];
        boxes = [.. joints.Select((_, joint) => BoxOf([.. figure.Shape.Faces.Where(face => face.Joint == joint).SelectMany(face => face.Corners)]))];
        var head = figure.Shape.Joints.FindIndex(joint => joint.Name == "head");
        Height = figure.Shape.Faces.Where(face => face.Joint == head).SelectMany(face => face.Corners)
            .Select(corner => corner.Y).DefaultIfEmpty(1.5f).Max();
        Stance = figure.Shape.Stance;
    }

    /// <summary>How many values <see cref="Fill"/> gives.</summary>
    public int JointValues => joints.Length * 3;

    public void Draw(FigureDetail detail, int times)
    {
        var (mesh, count) = parts[(int)detail];
        mesh.DrawTimes(count, times);
    }

    /// <summary>Where each joint's parts are in the world: three values a joint, as columns of a matrix.</summary>
    public void Fill(Span<Vector4> places, in Pose pose, Matrix4x4 world)
    {
        Span<Matrix4x4> parts = stackalloc Matrix4x4[MostJoints];
        Arrange(parts, pose, world);
        for (var i = 0; i < joints.Length; i++) PlacedModel.FillPlace(places[(i * 3)..], parts[i]);
    }

    /// <summary>The pixels on which it shows.</summary>
    public Box PlaceIn(View view, in Pose pose, Matrix4x4 world)
    {
        Span<Matrix4x4> parts = stackalloc Matrix4x4[MostJoints];
        Arrange(parts, pose, world);
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = 0; i < joints.Length; i++)
        {
            if (boxes[i] is not { } box) continue;
            var place = view.PixelsOf(parts[i], box.Low, box.High);
            (low, high) = (Vector2.Min(low, place.Low), Vector2.Max(high, place.High));
        }
        return new Box(low, high);
    }

    void Arrange(Span<Matrix4x4> places, in Pose pose, Matrix4x4 world)
    {
        var root = Turn(pose.Root) * Matrix4x4.CreateTranslation(pose.Shift) * world;
        var hips = Pivot("body");
        var body = Around(pose.Body, hips) * root;
        for (var i = 0; i < joints.Length; i++)
        {
            var (name, pivot) = joints[i];
            places[i] = name switch
            {
                "root" => root,
                "legL" => Around(pose.LeftLeg, pivot) * root,
                "legR" => Around(pose.RightLeg, pivot) * root,
                "armL" => Around(pose.LeftArm, pivot) * body,
                "armR" => Around(pose.RightArm, pivot) * body,
                "head" => Around(pose.Head, pivot) * body,
                _ => body,
            };
        }
    }

    public void Dispose()
    {
        foreach (var (mesh, _) in parts) mesh.Dispose();
    }

    static (Vector3, Vector3)? BoxOf(Vector3[] corners) =>
        corners.Length == 0 ? null : (corners.Aggregate(Vector3.Min), corners.Aggregate(Vector3.Max));

    Vector3 Pivot(string name)
    {
        foreach (var joint in joints)
            if (joint.Name == name) return joint.Pivot;
        return default;
    }

    static Matrix4x4 Around(Vector3 angles, Vector3 pivot) =>
        Matrix4x4.CreateTranslation(-pivot) * Turn(angles) * Matrix4x4.CreateTranslation(pivot);

    static Matrix4x4 Turn(Vector3 angles) =>
        Matrix4x4.CreateRotationX(angles.X) * Matrix4x4.CreateRotationZ(angles.Z) * Matrix4x4.CreateRotationY(angles.Y);

    static (GpuMesh, int) Upload(PreparedFigure.Part part) =>
        (GpuMesh.Create<FigureVertex>(part.Vertices, part.Indices, FigureVertex.Fields), part.Indices.Length);
}
