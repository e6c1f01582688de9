using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>Whatever is drawn passes here, where it is counted for the speed report.</summary>
public static unsafe class DrawCalls
{
    /// <summary>Of the last frame.</summary>
    public static int Count { get; private set; }
    public static int Triangles { get; private set; }

    /// <summary>Nothing is painted any more, so that one can measure what all the rest takes.</summary>
    public static bool AreLeftOut { get; set; }

    public static void BeginFrame() => (Count, Triangles) = (0, 0);

    public static void Indexed(int from, int count)
    {
        Add(count);
        if (!AreLeftOut) Rlgl.DrawVertexArrayElements(from, count, null);
    }

    public static void Repeated(int count, int times)
    {
        Add(count * times);
        if (!AreLeftOut) Rlgl.DrawVertexArrayElementsInstanced(0, count, null, times);
    }

    public static void Plain(int count)
    {
        Add(count);
        if (!AreLeftOut) Rlgl.DrawVertexArray(0, count);
    }

    static void Add(int corners)
    {
        Count++;
        Triangles += corners / 3;
    }
}
