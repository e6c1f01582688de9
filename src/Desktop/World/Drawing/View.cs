using System.Numerics;
using Lamplight.Desktop.Widgets;
using Lamplight.Engine.Show;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>One look at the world: through which eye, onto how many pixels, and when.</summary>
public sealed class View
{
    public Eye Eye { get; }
    public int Width { get; }
    public int Height { get; }
    /// <summary>Seconds of game time, for what moves by itself.</summary>
    public float Time { get; }
    /// <summary>Nobody looks closely, and a processor paints: what is soft and slow may move in small leaps.</summary>
    public bool MayLeap { get; init; }
    /// <summary>From a point of the world to its place on the screen.</summary>
    public Matrix4x4 Camera { get; }
    public float PixelsPerMetre { get; }
    public bool LooksDown { get; }
    /// <summary>Turns a direction as far as this eye looks aside, so that it can be treated like all others, which look straight over the road.</summary>
    public Quaternion Straight { get; } = Quaternion.Identity;

    public float Aspect => (float)Width / Height;

    public View(Eye eye, int width, int height, float time)
    {
        (Eye, Width, Height, Time) = (eye, width, height, time);
        Camera = eye.View * Projection(eye, Aspect);
        var forward = Vector3.Transform(Vector3.UnitZ, eye.Object.WorldRotation);
        LooksDown = forward.Y < -.6f;
        if (!LooksDown) Straight = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -MathF.Atan2(forward.X, forward.Z));
        // The road and the rooms' front edges lie at z 0.
        var distance = MathF.Max(5, forward.Z > .3f ? -eye.Position.Z / forward.Z : eye.Position.Y);
        var visibleHeight = eye.flatSize > 0 ? eye.flatSize : 2 * distance * MathF.Tan(eye.fieldOfView * MathF.PI / 360);
        PixelsPerMetre = height / visibleHeight * Model.ArtScale;
    }

    /// <summary>False when the box lies wholly beside the picture.</summary>
    public bool Sees(Matrix4x4 world, Vector3 low, Vector3 high)
    {
        var toScreen = world * Camera;
        int left = 0, right = 0, below = 0, above = 0, behind = 0;
        for (var corner = 0; corner < 8; corner++)
        {
            var point = new Vector4((corner & 1) == 0 ? low.X : high.X, (corner & 2) == 0 ? low.Y : high.Y, (corner & 4) == 0 ? low.Z : high.Z, 1);
            var seen = Vector4.Transform(point, toScreen);
            if (seen.X < -seen.W) left++;
            if (seen.X > seen.W) right++;
            if (seen.Y < -seen.W) below++;
            if (seen.Y > seen.W) above++;
            if (seen.W < Eye.near && Eye.flatSize <= 0) behind++;
        }
        return left < 8 && right < 8 && below < 8 && above < 8 && behind < 8;
    }

    /// <summary>The pixels, counted from the lower left, on which a box of the world shows.</summary>
    public Box PixelsOf(Matrix4x4 world, Vector3 low, Vector3 high)
    {
        // A single tile is reached from anywhere.
        if (!Tiles.AreSmall) return new Box(Vector2.Zero, new Vector2(Width, Height));
        var (from, to) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var corner = 0; corner < 8; corner++)
        {
            var point = new Vector3((corner & 1) == 0 ? low.X : high.X, (corner & 2) == 0 ? low.Y : high.Y, (corner & 4) == 0 ? low.Z : high.Z);
            if (!TryPixel(Vector3.Transform(point, world), out var pixel)) return new Box(Vector2.Zero, new Vector2(Width, Height));
            (from, to) = (Vector2.Min(from, pixel), Vector2.Max(to, pixel));
        }
        return new Box(from, to);
    }

    /// <summary>False for a point beside or behind the eye.</summary>
    public bool TryPixel(Vector3 point, out Vector2 pixel)
    {
        var seen = Vector4.Transform(new Vector4(point, 1), Camera);
        pixel = (new Vector2(seen.X, seen.Y) / seen.W + Vector2.One) / 2 * new Vector2(Width, Height);
        return seen.W > .01f;
    }

    /// <summary>The same number until the point has moved by a pixel.</summary>
    public int PointState(Vector3 point) =>
        TryPixel(point, out var pixel) ? HashCode.Combine((int)MathF.Round(pixel.X), (int)MathF.Round(pixel.Y)) : 0;

    /// <summary>x right, y up, z away becomes the card's cube from -1 to 1.</summary>
    static Matrix4x4 Projection(Eye eye, float aspect)
    {
        var (near, far) = (eye.near, eye.far);
        var matrix = new Matrix4x4();
        if (eye.flatSize > 0)
        {
            matrix.M11 = 2 / (eye.flatSize * aspect);
            matrix.M22 = 2 / eye.flatSize;
            matrix.M33 = 2 / (far - near);
            matrix.M43 = -(far + near) / (far - near);
            matrix.M42 = eye.lensShift * 2;
            matrix.M44 = 1;
            return matrix;
        }
        var scale = 1 / MathF.Tan(eye.fieldOfView * MathF.PI / 360);
        matrix.M11 = scale / aspect;
        matrix.M22 = scale;
        matrix.M32 = eye.lensShift * 2;
        matrix.M33 = (far + near) / (far - near);
        matrix.M34 = 1;
        matrix.M43 = -2 * far * near / (far - near);
        return matrix;
    }
}
