using System.Numerics;
using System.Runtime.InteropServices;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Engine;
using Raylib_cs;

namespace Lamplight.Desktop.Widgets;

/// <summary>One corner of something flat: its place in pixels from the upper left, and on its texture from 0 to 1.</summary>
public readonly record struct Corner(Vector2 Place, Vector2 OnTexture);

/// <summary>
/// Collects flat shapes in the order in which they cover each other and draws them in as few calls as possible: those with the same
/// texture together, as long as nothing lies between them. What lies outside the clip is cut off before it gets there.
/// </summary>
public sealed unsafe class FlatBatch : IDisposable
{
    const int MostVertices = 12_000;
    /// <summary>So many groups back another of the same texture is looked for.</summary>
    const int LookBack = 16;

    [StructLayout(LayoutKind.Sequential)]
    struct Vertex
    {
        public Vector2 Place, OnTexture;
        public uint Colour;
        public byte Grey, IsLetter;
    }

    /// <summary>Some of the corners, with all that they share.</summary>
    readonly record struct Shape(int First, int Count, uint Texture, uint Colour, byte Grey, bool IsLetter, Box Place);

    /// <summary>Shapes that are drawn in one call, by their numbers.</summary>
    sealed class Group
    {
        public uint Texture;
        public Box Place;
        public readonly List<int> Shapes = [];
    }

    readonly ShaderProgram program = new("flat.vert", "flat.frag");
    readonly List<Shape> shapes = [];
    readonly List<Group> groups = [];
    readonly Vertex[] vertices = new Vertex[MostVertices];
    readonly uint array, buffer;
    readonly Corner[] cut = new Corner[16], cutNext = new Corner[16];
    Corner[] corners = new Corner[8192];
    int cornerCount, vertexCount, groupCount;
    Vector2 pixels;

    public FlatBatch()
    {
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        buffer = Rlgl.LoadVertexBuffer(null, MostVertices * sizeof(Vertex), true);
        VertexField.Describe<Vertex>(VertexField.Floats(2, 0), VertexField.Floats(2, 8), VertexField.Bytes(16), VertexField.Bytes(20));
        Rlgl.DisableVertexArray();
    }

    /// <summary>Only what lies inside is drawn.</summary>
    public Box Clip { get; set; }

    /// <summary>Whether something covers the whole window, so that nothing behind it has to be painted.</summary>
    public bool CoversAll { get; private set; }

    /// <summary>Draw calls of the last picture.</summary>
    public int Calls { get; private set; }

    public void Begin(int width, int height)
    {
        pixels = new Vector2(width, height);
        Clip = new Box(Vector2.Zero, pixels);
        shapes.Clear();
        (cornerCount, Calls, CoversAll) = (0, 0, false);
    }

    /// <summary>A flat shape without dents. Its texture holds premultiplied colours.</summary>
    /// <param name="isOpaque">Whether the texture lets nothing through there.</param>
    /// <param name="isLetter">Whether the texture holds only opacity.</param>
    public void Add(uint texture, ReadOnlySpan<Corner> shape, Colour colour, float grey = 0, bool isOpaque = false, bool isLetter = false)
    {
        if (colour.A <= .002f) return;
        shape = CutTo(Clip, shape);
        if (shape.Length < 3) return;
        if (isOpaque && colour.A >= 1 && Covers(Box.Around(shape)))
        {
            shapes.Clear();
            (cornerCount, CoversAll) = (0, true);
        }
        if (cornerCount + shape.Length > corners.Length) Array.Resize(ref corners, corners.Length * 2);
        shape.CopyTo(corners.AsSpan(cornerCount));
        shapes.Add(new Shape(cornerCount, shape.Length, texture, Premultiply(colour), (byte)(Math.Clamp(grey, 0, 1) * 255), isLetter,
            Box.Around(shape)));
        cornerCount += shape.Length;
    }

    bool Covers(Box place) => place.Low is { X: < .5f, Y: < .5f } && place.High.X > pixels.X - .5f && place.High.Y > pixels.Y - .5f;

    /// <summary>Says where all shapes lie and how they look.</summary>
    public void Mark(Tiles tiles)
    {
        foreach (var shape in shapes)
        {
            var state = new HashCode();
            state.Add(HashCode.Combine(shape.Texture, shape.Colour, shape.Grey));
            state.AddBytes(MemoryMarshal.AsBytes(CornersOf(shape)));
            tiles.Add(Upright(shape.Place), state.ToHashCode());
        }
    }

    /// <summary>Draws everything, or only what lies on the changed tiles.</summary>
    public void End(Tiles? tiles = null)
    {
        var parts = tiles is { AllChanged: false } ? tiles.Changed.Select(Upright).ToArray() : null;
        for (var i = 0; i < shapes.Count; i++)
            // Most shapes lie where nothing has changed.
            if (parts == null || tiles!.HaveChangedAt(Upright(shapes[i].Place))) Arrange(i);
        for (var i = 0; i < groupCount; i++) Draw(groups[i], parts);
        groupCount = 0;
        shapes.Clear();
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(buffer);
        program.Dispose();
    }

    /// <summary>Puts a shape to the last ones with its texture, unless others lie over them that it has to cover.</summary>
    void Arrange(int number)
    {
        var shape = shapes[number];
        for (var i = groupCount - 1; i >= 0 && i >= groupCount - LookBack; i--)
        {
            var group = groups[i];
            if (group.Texture == shape.Texture)
            {
                group.Shapes.Add(number);
                group.Place = new Box(Vector2.Min(group.Place.Low, shape.Place.Low), Vector2.Max(group.Place.High, shape.Place.High));
                return;
            }
            if (group.Place.Overlaps(shape.Place) && group.Shapes.Exists(other => shapes[other].Place.Overlaps(shape.Place))) break;
        }
        if (groupCount == groups.Count) groups.Add(new Group());
        var last = groups[groupCount++];
        (last.Texture, last.Place) = (shape.Texture, shape.Place);
        last.Shapes.Clear();
        last.Shapes.Add(number);
    }

    /// <param name="parts">Only there; none: everywhere.</param>
    void Draw(Group group, Box[]? parts)
    {
        foreach (var number in group.Shapes)
        {
            var shape = shapes[number];
            if (parts == null) Put(shape, CornersOf(shape));
            else foreach (var part in parts)
                if (CutTo(part, CornersOf(shape), shape.Place) is { Length: > 2 } seen) Put(shape, seen);
        }
        Draw(group.Texture);
    }

    void Put(Shape shape, ReadOnlySpan<Corner> seen)
    {
        if (vertexCount + seen.Length * 3 > MostVertices) Draw(shape.Texture);
        for (var i = 2; i < seen.Length; i++)
        {
            Put(seen[0]);
            Put(seen[i - 1]);
            Put(seen[i]);
        }

        void Put(Corner corner) => vertices[vertexCount++] = new Vertex
        {
            Place = corner.Place, OnTexture = corner.OnTexture, Colour = shape.Colour, Grey = shape.Grey, IsLetter = (byte)(shape.IsLetter ? 255 : 0),
        };
    }

    void Draw(uint texture)
    {
        if (vertexCount == 0) return;
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        program.Use();
        program.Set("pixels", pixels);
        program.SetTexture("picture", 0, texture);
        fixed (Vertex* first = vertices) Rlgl.UpdateVertexBuffer(buffer, first, vertexCount * sizeof(Vertex), 0);
        Rlgl.EnableVertexArray(array);
        DrawCalls.Plain(vertexCount);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
        vertexCount = 0;
        Calls++;
    }

    ReadOnlySpan<Corner> CornersOf(in Shape shape) => corners.AsSpan(shape.First, shape.Count);

    /// <summary>Tiles count from the lower edge, shapes from the upper one.</summary>
    Box Upright(Box place) => new(new Vector2(place.Low.X, pixels.Y - place.High.Y), new Vector2(place.High.X, pixels.Y - place.Low.Y));

    ReadOnlySpan<Corner> CutTo(Box clip, ReadOnlySpan<Corner> shape) => CutTo(clip, shape, Box.Around(shape));

    /// <summary>Cuts along the clip's four edges in turn. Most shapes lie wholly inside and come back as they are.</summary>
    ReadOnlySpan<Corner> CutTo(Box clip, ReadOnlySpan<Corner> shape, Box place)
    {
        var (low, high) = place;
        if (low.X >= clip.High.X || low.Y >= clip.High.Y || high.X <= clip.Low.X || high.Y <= clip.Low.Y) return default;
        if (low.X < clip.Low.X) shape = Cut(shape, Vector2.UnitX, clip.Low.X);
        if (high.X > clip.High.X) shape = Cut(shape, -Vector2.UnitX, -clip.High.X);
        if (low.Y < clip.Low.Y) shape = Cut(shape, Vector2.UnitY, clip.Low.Y);
        if (high.Y > clip.High.Y) shape = Cut(shape, -Vector2.UnitY, -clip.High.Y);
        return shape;
    }

    /// <summary>Keeps what lies further than the edge in the direction of the way inside.</summary>
    ReadOnlySpan<Corner> Cut(ReadOnlySpan<Corner> shape, Vector2 inside, float edge)
    {
        shape.CopyTo(cut);
        var (from, length) = (shape.Length, 0);
        for (var i = 0; i < from; i++)
        {
            var (a, b) = (cut[i], cut[(i + 1) % from]);
            var (atA, atB) = (Vector2.Dot(a.Place, inside) - edge, Vector2.Dot(b.Place, inside) - edge);
            if (atA >= 0) cutNext[length++] = a;
            if (atA >= 0 == atB >= 0) continue;
            var part = atA / (atA - atB);
            cutNext[length++] = new Corner(Vector2.Lerp(a.Place, b.Place, part), Vector2.Lerp(a.OnTexture, b.OnTexture, part));
        }
        return cutNext.AsSpan(0, length);
    }

    static uint Premultiply(Colour colour)
    {
        return Part(colour.R * colour.A) | Part(colour.G * colour.A) << 8 | Part(colour.B * colour.A) << 16 | Part(colour.A) << 24;

        static uint Part(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + .5f);
    }
}
