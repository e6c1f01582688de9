/*
 * Draws triangles placed directly in screen coordinates from -1 to 1, either a single one over the
 * whole picture or two for each box. Both public Draw methods fill the corner array from its
 * start; the private one uploads that part to the one vertex buffer and draws it, so every call
 * overwrites the corners of the last.
 */
using System.Numerics;
using Lamplight.Desktop.Widgets;
using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>Covers the whole picture, or some boxes of it.</summary>
public sealed unsafe class ScreenMesh : IDisposable
{
    /// <summary>In one call.</summary>
    const int MostBoxes = 1024;

    readonly uint array, buffer;
    readonly Vector2[] corners = new Vector2[MostBoxes * 6];

    public ScreenMesh()
    {
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        buffer = Rlgl.LoadVertexBuffer(null, corners.Length * sizeof(Vector2), true);
        VertexField.Describe<Vector2>(VertexField.Floats(2, 0));
        Rlgl.DisableVertexArray();
    }

    /// <summary>One triangle is enough.</summary>
    public void Draw()
    {
        (corners[0], corners[1], corners[2]) = (new(-1, -1), new(3, -1), new(-1, 3));
        // With corners reaching out to 3, the triangle contains the whole square from -1 to 1; the
        // rest is cut off.
        Draw(3);
    }

    /// <param name="size">Of the picture, in the measure of the boxes.</param>
    public void Draw(IReadOnlyList<Box> boxes, Vector2 size)
    {
        var count = 0;
        for (var i = 0; i < boxes.Count; i++)
        {
            // A full array is drawn before it is refilled: 1500 boxes go out as 1024 and then 476.
            if (count == corners.Length)
            {
                Draw(count);
                count = 0;
            }
            // Maps 0 to size onto -1 to 1: 200 in a width of 800 becomes -.5.
            var (low, high) = (boxes[i].Low / size * 2 - Vector2.One, boxes[i].High / size * 2 - Vector2.One);
            corners[count++] = low;
            corners[count++] = new(high.X, low.Y);
            corners[count++] = high;
            corners[count++] = low;
            corners[count++] = high;
            corners[count++] = new(low.X, high.Y);
        }
        Draw(count);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(buffer);
    }

    void Draw(int count)
    {
        fixed (Vector2* first = corners) Rlgl.UpdateVertexBuffer(buffer, first, count * sizeof(Vector2), 0);
        Rlgl.EnableVertexArray(array);
        DrawCalls.Plain(count);
        Rlgl.DisableVertexArray();
    }
}
