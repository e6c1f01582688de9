using System.Numerics;
using System.Runtime.InteropServices;
using Lamplight.Desktop.Widgets;
using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>
/// All soft shapes of a frame in one draw call, the farthest first. Light is added to what is behind it, smoke covers
/// it; both work in one call because a sprite that adds has no opacity of its own.
/// </summary>
public sealed unsafe class SpriteBatch : IDisposable
{
    [StructLayout(LayoutKind.Sequential)]
    struct Vertex
    {
        public Vector3 Position;
        public Vector2 Texture;
        public uint Colour;
    }

    const int Most = 6000;

    readonly ShaderProgram program = new("sprite.vert", "sprite.frag");
    readonly uint texture = SpriteSheet.Load();
    readonly uint array, vertexBuffer, indexBuffer;
    readonly Vertex[] vertices = new Vertex[Most * 4], sorted = new Vertex[Most * 4];
    readonly float[] depths = new float[Most];
    readonly int[] order = new int[Most];
    readonly Box[] places = new Box[Most];
    readonly bool[] areFaint = new bool[Most];
    Vector3 right, up;
    int count;

    public SpriteBatch()
    {
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        vertexBuffer = Rlgl.LoadVertexBuffer(null, sorted.Length * sizeof(Vertex), true);
        VertexField.Describe<Vertex>(VertexField.Floats(3, 0), VertexField.Floats(2, 12), VertexField.Bytes(20));
        var indices = new ushort[Most * 6];
        for (var i = 0; i < Most; i++)
            for (var corner = 0; corner < 6; corner++) indices[i * 6 + corner] = (ushort)(i * 4 + (corner < 3 ? corner : (corner - 1) % 4));
        fixed (ushort* first = indices) indexBuffer = Rlgl.LoadVertexBufferElement(first, indices.Length * 2, false);
        Rlgl.DisableVertexArray();
    }

    /// <summary>What is added now moves and flickers too slightly to be worth a new picture; it goes along when something else there does.</summary>
    public bool IsFaint { get; set; }

    public void Begin(View view)
    {
        count = 0;
        var turn = view.Eye.Object.WorldRotation;
        (right, up) = (Vector3.Transform(Vector3.UnitX, turn), Vector3.Transform(Vector3.UnitY, turn));
    }

    /// <summary>A shape that faces the viewer.</summary>
    /// <param name="colour">With opacity; a light's opacity is its strength.</param>
    public void Add(SpriteShape shape, Vector3 place, float width, float height, Vector4 colour, bool isLight, float turn = 0)
    {
        var (sin, cos) = MathF.SinCos(turn);
        var across = (right * cos + up * sin) * (width / 2);
        var along = (up * cos - right * sin) * (height / 2);
        Add(shape, place, across, along, colour, isLight);
    }

    /// <summary>A shape that lies on the ground.</summary>
    public void AddFlat(SpriteShape shape, Vector3 place, float size, Vector4 colour, bool isLight = false) =>
        AddFlat(shape, place, new Vector2(size), colour, isLight);

    /// <param name="size">Along x and z.</param>
    public void AddFlat(SpriteShape shape, Vector3 place, Vector2 size, Vector4 colour, bool isLight = false) =>
        Add(shape, place, new Vector3(size.X / 2, 0, 0), new Vector3(0, 0, size.Y / 2), colour, isLight);

    /// <summary>A strip from one point to another that faces the viewer.</summary>
    public void AddStrip(SpriteShape shape, Vector3 from, Vector3 to, float width, Vector4 colour, bool isLight)
    {
        var along = (to - from) / 2;
        var across = Vector3.Cross(along, Vector3.Cross(right, up));
        if (across.LengthSquared() < 1e-9f) return;
        Add(shape, from + along, along, Vector3.Normalize(across) * (width / 2), colour, isLight);
    }

    void Add(SpriteShape shape, Vector3 place, Vector3 across, Vector3 along, Vector4 colour, bool isLight)
    {
        if (count >= Most || colour.W <= .002f) return;
        const float Part = 1f / SpriteSheet.Fields, Margin = 1 / 512f;
        var corner = new Vector2((int)shape % SpriteSheet.Fields, (int)shape / SpriteSheet.Fields) * Part;
        var strength = MathF.Min(colour.W, 1);
        var packed = Pack.Unsigned(new Vector3(colour.X, colour.Y, colour.Z) * colour.W, isLight ? 0 : strength);
        // The empty rim of large and pale shapes would cost most of their pixels.
        var brightest = MathF.Max(isLight ? 0 : 1, MathF.Max(colour.X, MathF.Max(colour.Y, colour.Z)));
        var visible = SpriteSheet.Visible(shape, MathF.Min(1, brightest * colour.W));
        if (visible == Vector2.Zero) return;
        (across, along) = (across * visible.X, along * visible.Y);
        var low = corner + Vector2.Lerp(new Vector2(Part / 2), new Vector2(Margin), visible);
        var high = corner + corner + new Vector2(Part) - low;
        var first = count * 4;
        vertices[first] = new Vertex { Position = place - across + along, Texture = low, Colour = packed };
        vertices[first + 1] = new Vertex { Position = place - across - along, Texture = new Vector2(low.X, high.Y), Colour = packed };
        vertices[first + 2] = new Vertex { Position = place + across - along, Texture = high, Colour = packed };
        vertices[first + 3] = new Vertex { Position = place + across + along, Texture = new Vector2(high.X, low.Y), Colour = packed };
        depths[count] = -place.Z;
        (order[count], areFaint[count]) = (count, IsFaint);
        count++;
    }

    /// <summary>Says where something shows that has moved or changed its colour by what an eye can tell.</summary>
    public void Mark(View view, Tiles tiles)
    {
        for (var i = 0; i < count; i++)
        {
            ref readonly var corner = ref vertices[i * 4];
            if (!view.TryPixel(corner.Position, out var a) | !view.TryPixel(vertices[i * 4 + 1].Position, out var b)
                | !view.TryPixel(vertices[i * 4 + 2].Position, out var c))
            {
                places[i] = new Box(Vector2.Zero, new Vector2(tiles.Width, tiles.Height));
                tiles.Add(places[i], view.Time.GetHashCode());
                continue;
            }
            places[i] = BoxAround(a, b, c);
            if (areFaint[i]) continue;
            MarkStrips(tiles, corner, a, b, c);
        }
    }

    /// <summary>
    /// A wide shape fills only a part of the box around it, a slanting beam a small one: so it is added strip by strip from its top,
    /// each as wide as can be seen.
    /// </summary>
    static void MarkStrips(Tiles tiles, in Vertex corner, Vector2 a, Vector2 b, Vector2 c)
    {
        const float Strip = 32;
        const int Most = 12;
        var (shape, strongest) = (ShapeOf(corner), Strongest(corner.Colour));
        var (down, across) = (b - a, c - b);
        var (height, width) = (down.Length(), across.Length());
        var step = Unseen(shape, strongest, MathF.Min(height, width));
        var strips = width < Strip ? 1 : (int)Math.Clamp(height / Strip, 1, Most);
        var visible = strips == 1 ? default : SpriteSheet.Visible(shape, strongest / 255f);
        for (var i = 0; i < strips; i++)
        {
            var (from, to) = ((float)i / strips, (i + 1f) / strips);
            var seen = strips == 1 ? 1 : SpriteSheet.VisibleBetween(shape, from, to, strongest / 255f, visible);
            if (seen <= 0) continue;
            var (topLeft, bottomLeft) = (a + down * from + across * ((1 - seen) / 2), a + down * to + across * ((1 - seen) / 2));
            var bottomRight = bottomLeft + across * seen;
            tiles.Add(BoxAround(topLeft, bottomLeft, bottomRight), HashCode.Combine(Vector2.Round(topLeft / step), Vector2.Round(bottomRight / step),
                shape, corner.Colour >> 4 & 0x0F0F0F0F));
        }
    }

    /// <summary>Around three corners of something with equal sides.</summary>
    static Box BoxAround(Vector2 a, Vector2 b, Vector2 c)
    {
        var d = a + c - b;
        return new Box(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }

    static SpriteShape ShapeOf(in Vertex corner) =>
        (SpriteShape)((int)(corner.Texture.X * SpriteSheet.Fields) + (int)(corner.Texture.Y * SpriteSheet.Fields) * SpriteSheet.Fields);

    static uint Strongest(uint colour) => Math.Max(Math.Max(colour & 255, colour >> 8 & 255), Math.Max(colour >> 16 & 255, colour >> 24));

    /// <summary>So many pixels a shape can move before anybody sees it: the wider, softer and paler, the more.</summary>
    static float Unseen(SpriteShape shape, uint strongest, float width)
    {
        const int SeenSteps = 4; // of a colour's 255, between one pixel and the next
        if (shape is not (SpriteShape.Glow or SpriteShape.Smoke or SpriteShape.Cloud)) return 1;
        // In powers of two: a step that changes all the time would look like a movement.
        return MathF.Max(1, MathF.Pow(2, MathF.Floor(MathF.Log2(SeenSteps * width / (strongest + 1)))));
    }

    public void Draw(View view, Tiles tiles)
    {
        Array.Sort(depths, order, 0, count);
        var shown = 0;
        for (var i = 0; i < count; i++)
            if (tiles.HaveChangedAt(places[order[i]])) Array.Copy(vertices, order[i] * 4, sorted, shown++ * 4, 4);
        if (shown == 0) return;
        fixed (Vertex* first = sorted) Rlgl.UpdateVertexBuffer(vertexBuffer, first, shown * 4 * sizeof(Vertex), 0);
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        BlendModes.KeepGlow(premultiplied: true);
        program.Use();
        program.Set("camera", view.Camera);
        program.SetTexture("shapes", 0, texture);
        Rlgl.EnableVertexArray(array);
        DrawCalls.Indexed(0, shown * 6);
        Rlgl.DisableVertexArray();
        BlendModes.Normal();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
    }

    public void Dispose()
    {
        program.Dispose();
        Rlgl.UnloadTexture(texture);
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(vertexBuffer);
        Rlgl.UnloadVertexBuffer(indexBuffer);
    }
}
