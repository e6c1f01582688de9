using System.Numerics;
using System.Runtime.InteropServices;
using Lamplight.Desktop.World.Baking;
using Lamplight.Desktop.World.Models;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>A model worked out and lit, before the graphics card has it. Made on any thread.</summary>
/// <param name="Near">Gives each piece to the graphics card when somebody comes near. None: it looks the same from afar.</param>
public sealed record PreparedModel(ModelShape Shape, BakedLight Light, List<MeshPiece> Far, List<Func<ReadyModel.Piece>>? Near = null)
{
    internal static PreparedModel Make(ModelText text, string name, Lamplighter lamplighter)
    {
        var plan = new BakePlan(ShapeBuilder.Build(text, name));
        var light = lamplighter.LightOf(name, plan);
        var near = MeshBuilder.Build(plan, light, 0);
        return IsMuchPlainerFromAfar(plan.Shape)
            ? new PreparedModel(plan.Shape, light, MeshBuilder.Build(plan, light, MeshBuilder.FineBevel), [.. near.Select(ReadyModel.Later)])
            : new PreparedModel(plan.Shape, light, near);
    }

    /// <summary>Otherwise one mesh does for both.</summary>
    static bool IsMuchPlainerFromAfar(ModelShape shape)
    {
        const float Much = .85f;
        return shape.Faces.Sum(face => face.CornersWithout(MeshBuilder.FineBevel).Length) < Much * shape.Faces.Sum(face => face.Corners.Length);
    }
}

/// <summary>A model as it is drawn, once for each place where it stands.</summary>
public sealed class ReadyModel : IDisposable
{
    public readonly record struct Piece(GpuMesh Mesh, Vector3 Low, Vector3 High, int[] MoverStarts,
        (Vector3 Low, Vector3 High)[] MoverBoxes, int All);

    const int Large = 1 << 18; // bytes of baked light

    readonly Lazy<Piece[]> near;

    public Piece[] Near => near.Value;
    public Piece[] Far { get; }
    public Vector3 Low { get; }
    public Vector3 High { get; }
    public LightSheet Light { get; }
    public AirLight Air { get; }
    public IReadOnlyList<Mover> Movers { get; }
    public IReadOnlyList<Halo> Halos { get; }
    public IReadOnlyDictionary<string, Vector3> Marks { get; }
    public IReadOnlyList<Puff> Puffs { get; }
    public bool HasLamps { get; }
    /// <summary>Such as a whole land; small things come and go too quickly to be made anew each time.</summary>
    public bool IsLarge { get; }
    /// <summary>How much of it is bare rock, from 0 to 1. Rock has no lamps of its own, so it gets more light from outside.</summary>
    public float Rockiness { get; }

    public ReadyModel(PreparedModel model)
    {
        Far = [.. model.Far.Select(Upload)];
        near = model.Near is { } pieces ? new(() => [.. pieces.Select(piece => piece())]) : new(Far);
        // A graphics card has room for everything.
        if (!Tiles.AreSmall) _ = Near;
        (Low, High) = model.Shape.Bounds();
        Light = new LightSheet(model.Light);
        (Air, Movers, Halos, Marks, Puffs) = (model.Light.Air, model.Shape.Movers, model.Shape.Halos, model.Shape.Marks, model.Shape.Puffs);
        HasLamps = model.Shape.Lamps.Count > 0;
        IsLarge = model.Light.Pixels.Length > Large;
        Rockiness = RockShare(model.Shape.Faces);
    }

    public void Dispose()
    {
        foreach (var mesh in Far.Concat(near.IsValueCreated ? Near : []).Select(piece => piece.Mesh).Distinct()) mesh.Dispose();
        Light.Dispose();
    }

    static Piece Upload(MeshPiece piece) => Describe(piece, GpuMesh.Create<ModelVertex>(piece.Vertices, piece.Indices, ModelVertex.Fields));

    /// <summary>
    /// Without a graphics card these triangles would lie in the machine's own memory, and few rooms are ever seen from nearby.
    /// </summary>
    internal static Func<Piece> Later(MeshPiece piece) => Tiles.AreSmall ? FromAttic(piece) : () => Upload(piece);

    static unsafe Func<Piece> FromAttic(MeshPiece piece)
    {
        var known = Describe(piece, null!);
        var vertices = Attic.Store(Packed.Pack(MemoryMarshal.AsBytes<ModelVertex>(piece.Vertices)));
        var indices = Attic.Store(Packed.Pack(MemoryMarshal.AsBytes<ushort>(piece.Indices)));
        var (corners, all) = (piece.Vertices.Length, piece.Indices.Length);
        return () =>
        {
            using var plainVertices = new Scratch(corners * sizeof(ModelVertex));
            using var plainIndices = new Scratch(all * sizeof(ushort));
            Packed.Unpack(vertices(), plainVertices.Bytes);
            Packed.Unpack(indices(), plainIndices.Bytes);
            return known with { Mesh = GpuMesh.Create<ModelVertex>(plainVertices.As<ModelVertex>(), plainIndices.As<ushort>(), ModelVertex.Fields) };
        };
    }

    static Piece Describe(MeshPiece piece, GpuMesh mesh) =>
        new(mesh, piece.Low, piece.High, piece.MoverStarts, piece.MoverBoxes, piece.Indices.Length);

    static float RockShare(List<Face> faces)
    {
        var rock = Array.IndexOf(PatternNames.All, "rock");
        float all = 0, bare = 0;
        foreach (var face in faces)
        {
            if (ViewSide.IsTurnedAway(face)) continue;
            var area = face.Facing.Length();
            all += area;
            if (face.Tile == rock) bare += area;
        }
        return all > 0 ? Math.Clamp(bare / all * 1.6f - .2f, 0, 1) : 0;
    }
}
