/*
 * Builds a graphics program from two embedded shader texts and passes values to it by name. The
 * constructor puts the same head and common text before both and has Load compile them. The
 * setters find a name's place through Place, which remembers it, and write to whichever program is
 * in use, so Use has to come before Set and SetTexture. Dispose gives the program back.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using Raylib_cs;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>A program for the graphics card, read from the shader files beside this one.</summary>
public sealed unsafe class ShaderProgram : IDisposable
{
    const int FloatKind = 0, Vec2Kind = 1, Vec3Kind = 2, Vec4Kind = 3, IntKind = 4;

    readonly uint id;
    readonly Dictionary<string, int> places = [];

    public ShaderProgram(string vertexFile, string fragmentFile, params string[] switches)
    {
        // GLSL wants #version ahead of all other code, so the switches follow it: NEAREST gives
        // "#version 330", then "#define NEAREST", before any text that may ask for it.
        var head = "#version 330\n" + string.Concat(switches.Select(name => $"#define {name}\n"));
        var common = Read("common.glsl");
        id = Load(head + common + Read(vertexFile), head + common + Read(fragmentFile));
        // Rlgl falls back on its built-in program when it can't build one, so that id counts as a
        // failure just like 0.
        if (id == 0 || id == Rlgl.GetShaderIdDefault())
            throw CannotStartException.ForGraphics(new InvalidOperationException($"The driver refuses {vertexFile} with {fragmentFile}."));
    }

    public void Use() => Rlgl.EnableShader(id);

    public void Set(string name, float value) => Rlgl.SetUniform(Place(name), &value, FloatKind, 1);
    public void Set(string name, int value) => Rlgl.SetUniform(Place(name), &value, IntKind, 1);
    public void Set(string name, Vector2 value) => Rlgl.SetUniform(Place(name), &value, Vec2Kind, 1);
    public void Set(string name, Vector3 value) => Rlgl.SetUniform(Place(name), &value, Vec3Kind, 1);
    public void Set(string name, Vector4 value) => Rlgl.SetUniform(Place(name), &value, Vec4Kind, 1);

    public void Set(string name, ReadOnlySpan<Vector3> values)
    {
        // The count is in vectors, not in floats: four colours are sent as 4.
        fixed (Vector3* first = values) Rlgl.SetUniform(Place(name), first, Vec3Kind, values.Length);
    }

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values) Rlgl.SetUniform(Place(name), first, Vec4Kind, values.Length);
    }

    /// <summary>A matrix for points on its left, as System.Numerics has them.</summary>
    public void Set(string name, Matrix4x4 matrix) => Rlgl.SetUniformMatrix(Place(name), Matrix4x4.Transpose(matrix));

    /// <summary>Binds a texture to one of the slots and tells the program which.</summary>
    public void SetTexture(string name, int slot, uint texture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Set(name, slot);
        // Slot 0 is left active, so that a later bind that picks no slot can't replace a texture
        // in a higher one.
        Rlgl.ActiveTextureSlot(0);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(id);

    int Place(string name)
    {
        if (places.TryGetValue(name, out var place)) return place;
        // The C side needs the closing zero. A name the program doesn't have gives -1; that is
        // remembered too, and OpenGL ignores what is sent there.
        fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0')) place = Rlgl.GetLocationUniform(id, (sbyte*)text);
        return places[name] = place;
    }

    static uint Load(string vertex, string fragment)
    {
        var (first, second) = (Marshal.StringToCoTaskMemUTF8(vertex), Marshal.StringToCoTaskMemUTF8(fragment));
        try { return Rlgl.LoadShaderCode((sbyte*)first, (sbyte*)second); }
        finally
        {
            Marshal.FreeCoTaskMem(first);
            Marshal.FreeCoTaskMem(second);
        }
    }

    static string Read(string file)
    {
        var assembly = typeof(ShaderProgram).Assembly;
        using var stream = assembly.GetManifestResourceStream($"Shaders.{file}")
            ?? throw new FileNotFoundException($"No shader {file} in the program.");
        return new StreamReader(stream).ReadToEnd();
    }
}
