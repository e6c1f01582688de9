using System.Numerics;
using Lamplight.Engine.Show;

namespace Lamplight.Engine.Input;

/// <summary>What shape a scene is made for: upright, wide (an upright window turns for it if it can), or that of the window.</summary>
public enum Orientation { Portrait, Landscape, Any }

/// <summary>
/// The picture inside the window and its units. The interface is 1080 units wide in an upright window of 9:16 and 1080
/// high in a wide one of 16:9, and changes evenly between them; its middle is (0, 0) and y points up. A window of a shape
/// for which the scene isn't made gets dark edges.
/// </summary>
public sealed class Screen
{
    const float ShortSide = 1080, LongSide = 1920;
    const float TwoLines = 1840, OneLine = 1900;
    const float LeastLength = LongSide / ShortSide, MostLength = 2.4f; // so wide are the screens that are sold as 21:9

    Orientation orientation = Orientation.Any;
    Vector2 window = new(1080, 1920);

    public Screen() => Fit();

    /// <summary>The picture's size or shape changed; widgets at its edges have to move.</summary>
    public event Action? Changed;

    /// <summary>So many veils lie over the game, each behind a window.</summary>
    public int Veils { get; internal set; }

    public Orientation Orientation
    {
        get => orientation;
        set
        {
            if (orientation == value) return;
            orientation = value;
            Fit();
        }
    }

    /// <summary>The window's size in pixels; told by the window.</summary>
    public Vector2 Window
    {
        get => window;
        set
        {
            value = Vector2.Max(value, Vector2.One);
            if (window == value) return;
            window = value;
            Fit();
        }
    }

    /// <summary>The picture's upper left corner in the window, and its size, in pixels.</summary>
    public Vector2 PictureCorner { get; private set; }
    public Vector2 PictureSize { get; private set; }

    /// <summary>Pixels for each unit of the interface.</summary>
    public float UiScale { get; private set; }

    /// <summary>The picture's size in units of the interface.</summary>
    public float Width => Size.X;
    public float Height => Size.Y;
    public Vector2 Size { get; private set; }
    public Area Area => Area.Around(Vector2.Zero, Size);

    /// <summary>Width by height.</summary>
    public float Aspect => Size.X / Size.Y;

    /// <summary>
    /// 1 where so much fits side by side that what stands in two lines of an upright picture needs only one, else 0. On the
    /// way there things move, so that nothing jumps when somebody pulls the window wider.
    /// </summary>
    public float Breadth => Math.Clamp((Size.X - TwoLines) / (OneLine - TwoLines), 0, 1);

    /// <summary>From pixels of the window (y down) to units of the interface.</summary>
    public Vector2 ToUi(Vector2 pixels)
    {
        var fromMiddle = (pixels - PictureCorner - PictureSize / 2) / UiScale;
        return fromMiddle with { Y = -fromMiddle.Y };
    }

    /// <summary>From units of the interface to pixels of the window, y down.</summary>
    public Vector2 ToPixels(Vector2 ui) => PictureCorner + PictureSize / 2 + new Vector2(ui.X, -ui.Y) * UiScale;

    /// <summary>Where a point of the world stands on the interface; z is its distance from the eye, below 0 behind it.</summary>
    public Vector3 ToUi(Vector3 worldPoint, Eye eye)
    {
        var seen = eye.ToPicture(worldPoint, Aspect);
        return new Vector3((seen.X - .5f) * Size.X, (seen.Y - .5f) * Size.Y, seen.Z);
    }

    /// <summary>The ray of the world that lies under a point of the interface.</summary>
    public (Vector3 From, Vector3 Way) Ray(Vector2 ui, Eye eye) => eye.Ray(ui / Size + new Vector2(.5f), Aspect);

    void Fit()
    {
        var narrowest = orientation == Orientation.Landscape && window.X >= window.Y ? LeastLength : 1 / MostLength;
        var widest = orientation == Orientation.Portrait ? 1 / LeastLength : MostLength;
        PictureSize = new Vector2(MathF.Min(window.X, window.Y * widest), MathF.Min(window.Y, window.X / narrowest));
        PictureCorner = (window - PictureSize) / 2;
        // Grows with the shape until the picture is as long across as the upright one is high, which it is from 3:2 on.
        var width = MathF.Min(LongSide, ShortSide * MathF.Pow(PictureSize.X / PictureSize.Y * LeastLength, .587f));
        UiScale = MathF.Min(PictureSize.X / width, MathF.Min(PictureSize.X, PictureSize.Y) / ShortSide);
        Size = PictureSize / UiScale;
        Changed?.Invoke();
    }
}
