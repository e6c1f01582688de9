namespace Lamplight.Desktop.World.Models;

/// <summary>Soft random hills that are the same on every machine.</summary>
public static class Noise
{
    /// <summary>A fixed random number from 0 to 1 for two whole numbers.</summary>
    public static float At(int x, int y)
    {
        var hash = (uint)(x * 374761393 + y * 668265263);
        hash = (hash ^ hash >> 13) * 1274126177;
        return ((hash ^ hash >> 16) & 0xffffff) / 16777215f;
    }

    /// <summary>Three layers of hills, from 0 to 1.</summary>
    public static float Hills(float x, float y) =>
        Smooth(x, y) * .5f + Smooth(x * 2.1f, y * 2.1f + 7) * .3f + Smooth(x * 4.3f, y * 4.3f + 3) * .2f;

    static float Smooth(float x, float y)
    {
        int left = (int)MathF.Floor(x), low = (int)MathF.Floor(y);
        float u = Ease(x - left), v = Ease(y - low);
        return (At(left, low) * (1 - u) + At(left + 1, low) * u) * (1 - v)
            + (At(left, low + 1) * (1 - u) + At(left + 1, low + 1) * u) * v;

        static float Ease(float part) => part * part * (3 - 2 * part);
    }
}
