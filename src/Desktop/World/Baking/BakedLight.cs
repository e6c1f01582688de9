using System.Numerics;

namespace Lamplight.Desktop.World.Baking;

/// <summary>
/// The light on a model's faces, and in the air for the people in it. A pixel holds the root of the lamps' light
/// (a quarter of it) in red, green and blue, and in alpha how open the place is to the light from all around.
/// </summary>
public sealed record BakedLight(int Width, int Height, byte[] Pixels, AirLight Air)
{
    const int Mark = 0x4c616d70;

    public void Write(BinaryWriter file)
    {
        file.Write(Mark);
        file.Write(Width);
        file.Write(Height);
        file.Write(Pixels);
        Air.Write(file);
    }

    public static BakedLight? Read(BinaryReader file, int width, int height)
    {
        if (file.ReadInt32() != Mark || file.ReadInt32() != width || file.ReadInt32() != height) return null;
        var pixels = file.ReadBytes(width * height * 4);
        return pixels.Length < width * height * 4 ? null : new BakedLight(width, height, pixels, AirLight.Read(file));
    }
}

/// <summary>Lamp light from six directions at places a step apart, so that people in a room are lit by it.</summary>
public sealed record AirLight(Vector2 First, float Step, int Columns, int Rows, Vector3[] Light)
{
    public static readonly AirLight None = new(default, 1, 0, 0, []);

    /// <summary>The light at a place given in x and z: from right, left, above, below, behind and before.</summary>
    public void At(float x, float z, Span<Vector3> light)
    {
        if (Columns == 0) return;
        var (column, partX) = Between((x - First.X) / Step, Columns);
        var (row, partZ) = Between((z - First.Y) / Step, Rows);
        int nextColumn = Math.Min(column + 1, Columns - 1), nextRow = Math.Min(row + 1, Rows - 1);
        for (var side = 0; side < 6; side++)
            light[side] = Vector3.Lerp(
                Vector3.Lerp(Probe(column, row, side), Probe(nextColumn, row, side), partX),
                Vector3.Lerp(Probe(column, nextRow, side), Probe(nextColumn, nextRow, side), partX), partZ);

        static (int, float) Between(float at, int count)
        {
            at = Math.Clamp(at, 0, count - 1);
            return ((int)at, at - (int)at);
        }
    }

    Vector3 Probe(int column, int row, int side) => Light[(row * Columns + column) * 6 + side];

    public void Write(BinaryWriter file)
    {
        foreach (var number in (float[])[First.X, First.Y, Step, Columns, Rows]) file.Write(number);
        foreach (var light in Light)
            for (var part = 0; part < 3; part++) file.Write(light[part]);
    }

    public static AirLight Read(BinaryReader file)
    {
        var first = new Vector2(file.ReadSingle(), file.ReadSingle());
        var step = file.ReadSingle();
        int columns = (int)file.ReadSingle(), rows = (int)file.ReadSingle();
        var light = new Vector3[columns * rows * 6];
        for (var i = 0; i < light.Length; i++) light[i] = new Vector3(file.ReadSingle(), file.ReadSingle(), file.ReadSingle());
        return new AirLight(first, step, columns, rows, light);
    }
}
