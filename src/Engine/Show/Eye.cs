using System.Numerics;

namespace Lamplight.Engine.Show;

/// <summary>A camera: where from and how wide the world is seen. The one with the highest depth among those shown draws.</summary>
[OwnObject]
public sealed class Eye : Drawn
{
    /// <summary>Vertical angle in degrees for a picture of 16:9 in portrait, or as given in landscape.</summary>
    public float fieldOfView = 33;
    /// <summary>Height of the picture in world units; above 0 there is no perspective.</summary>
    public float flatSize;
    /// <summary>How much higher a point appears for each unit that it lies deeper.</summary>
    public float rake;
    /// <summary>For an eye that looks straight down: how much farther up the picture a point stands for each unit of its height.</summary>
    public float lean;
    /// <summary>Moves the horizon without tilting the camera, in parts of the picture's height.</summary>
    public float lensShift;
    public float near = .3f, far = 1000;
    public int depth;
    /// <summary>Layers that it doesn't see, as bits.</summary>
    public int hiddenLayers;
    /// <summary>
    /// Signs and effects below this height aren't shown, since they would shine through the ground;
    /// nor is anything heard from there.
    /// </summary>
    public float lowest = float.MinValue;
    public bool blurred;
    /// <summary>Film grain, from 0 to 1.</summary>
    public float grain;
    /// <summary>So many pictures a second are enough, for a view that stands still for minutes; 0 = as many as the screen can show.</summary>
    public float rate;
    /// <summary>The part of the screen that it fills: left, bottom, width and height from 0 to 1.</summary>
    public Vector4 part = new(0, 0, 1, 1);

    /// <summary>A small picture within the picture.</summary>
    public bool IsInset => part.Z < 1 || part.W < 1;

    /// <summary>From the world into the eye: x right, y up, z away.</summary>
    public Matrix4x4 View
    {
        get
        {
            // Every sign over the world asks, and most of the time the eye rests.
            var now = (Object.Moves, rake, lean);
            if (known != now) (known, view) = (now, MakeView());
            return view;
        }
    }

    (int Moves, float Rake, float Lean)? known;
    Matrix4x4 view;

    Matrix4x4 MakeView()
    {
        var shear = Matrix4x4.Identity;
        (shear.M32, shear.M23) = (rake, lean);
        Matrix4x4.Invert(Matrix4x4.CreateFromQuaternion(Object.WorldRotation)
            * Matrix4x4.CreateTranslation(Object.WorldPosition), out var straight);
        return shear * straight;
    }

    /// <summary>Where a point of the world stands on the picture: x and y from 0 (left, bottom) to 1, z its distance.</summary>
    public Vector3 ToPicture(Vector3 worldPoint, float aspect)
    {
        var seen = Vector3.Transform(worldPoint, View);
        var (halfWidth, halfHeight) = HalfSizeAt(seen.Z, aspect);
        return new Vector3(.5f + seen.X / halfWidth / 2, .5f + seen.Y / halfHeight / 2 + lensShift, seen.Z);
    }

    /// <summary>The ray through a point of the picture.</summary>
    public (Vector3 From, Vector3 Way) Ray(Vector2 picture, float aspect)
    {
        Matrix4x4.Invert(View, out var back);
        var from = Vector3.Transform(At(near), back);
        var to = Vector3.Transform(At(near + 100), back);
        return (from, Vector3.Normalize(to - from));

        Vector3 At(float distance)
        {
            var (halfWidth, halfHeight) = HalfSizeAt(distance, aspect);
            return new Vector3((picture.X - .5f) * 2 * halfWidth, (picture.Y - .5f - lensShift) * 2 * halfHeight, distance);
        }
    }

    (float, float) HalfSizeAt(float distance, float aspect)
    {
        var height = flatSize > 0 ? flatSize / 2
            : MathF.Max(distance, .01f) * MathF.Tan(fieldOfView * MathF.PI / 360);
        return (height * aspect, height);
    }
}
