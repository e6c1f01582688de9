/*
 * Puts vertices and indices on the graphics card and draws them. A list of VertexField says how
 * the bytes of a vertex type are split into shader inputs; GpuMesh.Create uploads both buffers and
 * records that layout in a vertex array, so that drawing only has to open the array. The mesh owns
 * its three handles until Dispose.
 */
using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>One value of a vertex as the graphics card reads it.</summary>
public readonly record struct VertexField(int Count, int Type, bool Normalised, int Offset)
{
    const int SignedByte = 0x1400, UnsignedByte = 0x1401, UnsignedShort = 0x1403, Float = 0x1406;

    public static VertexField Floats(int count, int offset) => new(count, Float, false, offset);
    /// <summary>
    /// Normalised means the shader gets 0 to 1 for 0 to 255; signed bytes give -1 to 1, and shorts
    /// reach 1 at 65535.
    /// </summary>
    public static VertexField Bytes(int offset) => new(4, UnsignedByte, true, offset);
    public static VertexField SignedBytes(int offset) => new(4, SignedByte, true, offset);
    public static VertexField Shorts(int count, int offset) => new(count, UnsignedShort, true, offset);

    /// <summary>Tells the open vertex array how the buffer that was loaded last is read.</summary>
    public static unsafe void Describe<T>(params ReadOnlySpan<VertexField> fields) where T : unmanaged
    {
        for (var i = 0; i < fields.Length; i++)
        {
            // A field's place in the list is its attribute number, so the order must match the
            // shader's inputs. The stride is the size of T, whose layout therefore has to agree
            // with the offsets.
            Rlgl.SetVertexAttribute((uint)i, fields[i].Count, fields[i].Type, fields[i].Normalised, sizeof(T), fields[i].Offset);
            Rlgl.EnableVertexAttribute((uint)i);
        }
    }
}

/// <summary>Vertices and triangles that lie on the graphics card.</summary>
public sealed unsafe class GpuMesh : IDisposable
{
    /// <summary>
    /// Indices are ushorts: this many vertices use 0 to 65534.
    /// </summary>
    public const int MostVertices = 65535;

    readonly uint array, vertices, indices;

    GpuMesh(uint array, uint vertices, uint indices) => (this.array, this.vertices, this.indices) = (array, vertices, indices);

    public static GpuMesh Create<T>(ReadOnlySpan<T> vertices, ReadOnlySpan<ushort> indices, params VertexField[] fields)
        where T : unmanaged
    {
        var array = Rlgl.LoadVertexArray();
        // Must be open before the buffers are loaded, and stay open until the indices are in: the
        // array remembers both the vertex layout and the index buffer.
        Rlgl.EnableVertexArray(array);
        uint vertexBuffer, indexBuffer;
        fixed (T* first = vertices) vertexBuffer = Rlgl.LoadVertexBuffer(first, vertices.Length * sizeof(T), false);
        VertexField.Describe<T>(fields);
        fixed (ushort* first = indices) indexBuffer = Rlgl.LoadVertexBufferElement(first, indices.Length * 2, false);
        Rlgl.DisableVertexArray();
        return new GpuMesh(array, vertexBuffer, indexBuffer);
    }

    public void Draw(int from, int count)
    {
        Rlgl.EnableVertexArray(array);
        DrawCalls.Indexed(from, count);
    }

    /// <summary>The whole mesh several times; the shader knows which time it is.</summary>
    public void DrawTimes(int count, int times)
    {
        Rlgl.EnableVertexArray(array);
        DrawCalls.Repeated(count, times);
    }

    public void Dispose()
    {
        // There is no finalizer, so the card's memory is held until this is called.
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(vertices);
        Rlgl.UnloadVertexBuffer(indices);
    }
}
