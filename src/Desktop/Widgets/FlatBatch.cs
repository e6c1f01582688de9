using System.Numerics;
using System.Runtime.InteropServices;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Engine;
using Raylib_cs;

namespace Lamplight.Desktop.Widgets;

/// <summary>One corner of something flat: its place in pixels from the upper left, and on its texture from 0 to 1.</summary>
public readonly record struct Corner(Vector2 Place, Vector2 OnTexture);

/// <summary>
/// Collects flat shapes in the order in which they cover each other and draws them in as few calls as possible:
/// a few textures share one call, and what lies outside the clip is cut off before it gets there.
/// </summary>
public sealed unsafe class FlatBatch : IDisposable
{
    const int MostVertices = 60_000;

    /// <summary>Without a graphics card every pixel reads all of them, so more would cost more than the calls they save.</summary>
    const int Slots = 3;

    [StructLayout(LayoutKind.Sequential)]
    struct Vertex
    {
        public Vector2 Place, OnTexture;
        public uint Colour, Kind;
    }

    readonly ShaderProgram program = new("flat.vert", "flat.frag");
    readonly Vertex[] vertices = new Vertex[MostVertices];
    readonly uint[] textures = new uint[Slots];
    readonly uint array, buffer;
    readonly Corner[] cut = new Corner[16], cutNext = new Corner[16];
    int count, textureCount;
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

    /// <summary>Draw calls of the last picture.</summary>
    public int Calls { get; private set; }

    /// <summary>Called before the textures are used, so that changed ones can be brought up to date.</summary>
    public event Action? BeforeDrawing;

    public void Begin(int width, int height)
    {
        pixels = new Vector2(width, height);
        Clip = new Box(Vector2.Zero, pixels);
        (count, textureCount, Calls) = (0, 0, 0);
    }

    /// <summary>A flat shape without dents. Its texture holds premultiplied colours.</summary>
    public void Add(uint texture, ReadOnlySpan<Corner> shape, Colour colour, float grey = 0)
    {
        if (colour.A <= .002f) return;
        shape = CutToClip(shape);
        if (shape.Length < 3) return;
        if (count + shape.Length * 3 > MostVertices) Draw();
        var slot = SlotOf(texture);
        var (packed, kind) = (Premultiply(colour), (uint)slot | (uint)(Math.Clamp(grey, 0, 1) * 255) << 8);
        for (var i = 2; i < shape.Length; i++)
        {
            Put(shape[0]);
            Put(shape[i - 1]);
            Put(shape[i]);
        }

        void Put(Corner corner) => vertices[count++] =
            new Vertex { Place = corner.Place, OnTexture = corner.OnTexture, Colour = packed, Kind = kind };
    }

    public void End() => Draw();

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(buffer);
        program.Dispose();
    }

    void Draw()
    {
        if (count == 0) return;
        BeforeDrawing?.Invoke();
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        program.Use();
        program.Set("pixels", pixels);
        for (var i = 0; i < textureCount; i++) program.SetTexture("texture" + i, i, textures[i]);
        fixed (Vertex* first = vertices) Rlgl.UpdateVertexBuffer(buffer, first, count * sizeof(Vertex), 0);
        Rlgl.EnableVertexArray(array);
        DrawCalls.Plain(count);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
        (count, textureCount) = (0, 0);
        Calls++;
    }

    int SlotOf(uint texture)
    {
        for (var i = 0; i < textureCount; i++)
            if (textures[i] == texture) return i;
        if (textureCount == Slots) Draw();
        textures[textureCount] = texture;
        return textureCount++;
    }

    /// <summary>Cuts along the clip's four edges in turn. Most shapes lie wholly inside and come back as they are.</summary>
    ReadOnlySpan<Corner> CutToClip(ReadOnlySpan<Corner> shape)
    {
        var (low, high) = Box.Around(shape);
        if (low.X >= Clip.High.X || low.Y >= Clip.High.Y || high.X <= Clip.Low.X || high.Y <= Clip.Low.Y) return default;
        if (low.X < Clip.Low.X) shape = Cut(shape, Vector2.UnitX, Clip.Low.X);
        if (high.X > Clip.High.X) shape = Cut(shape, -Vector2.UnitX, -Clip.High.X);
        if (low.Y < Clip.Low.Y) shape = Cut(shape, Vector2.UnitY, Clip.Low.Y);
        if (high.Y > Clip.High.Y) shape = Cut(shape, -Vector2.UnitY, -Clip.High.Y);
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
