using Lamplight.Engine;
using Lamplight.Engine.Show;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>
/// What each eye's view is painted on: for each the canvas painted last, and the one before it, since a moving view may be coarser.
/// Each takes as much memory as several windows, so what nobody paints on is soon given up.
/// </summary>
public sealed class Canvases : IDisposable
{
    /// <summary>Seconds; whoever looks round or goes from window to window soon comes back.</summary>
    const float Kept = 4;

    sealed class Pair
    {
        public required Canvas Last;
        public Canvas? Other;

        public void Dispose()
        {
            Last.Dispose();
            Other?.Dispose();
        }
    }

    readonly Dictionary<Eye, Pair> pairs = [];

    /// <param name="now">Seconds of real time.</param>
    public Canvas Of(Eye eye, int width, int height, float now)
    {
        if (!pairs.TryGetValue(eye, out var pair)) pair = pairs[eye] = new Pair { Last = new Canvas(width, height) };
        else if (!Fits(pair.Last))
        {
            var other = pair.Other;
            if (other == null || !Fits(other))
            {
                other?.Dispose();
                other = new Canvas(width, height);
            }
            (pair.Last, pair.Other) = (other, pair.Last);
        }
        pair.Last.UsedAt = now;
        return pair.Last;

        bool Fits(Canvas canvas) => canvas.Width == width && canvas.Height == height;
    }

    /// <summary>Between two pictures of this stage.</summary>
    public void Tidy(Stage stage)
    {
        foreach (var (eye, pair) in pairs)
        {
            if (!eye.Exists()) Close(eye);
            else if (eye.Stage != stage) continue;
            // What only lies behind a window comes back at once when that is closed.
            else if (eye != stage.Shown.MainEye && IsLeft(pair.Last)) Close(eye);
            else if (pair.Other is { } other && IsLeft(other))
            {
                other.Dispose();
                pair.Other = null;
                NativeMemory.GiveBackSoon();
            }
        }

        bool IsLeft(Canvas canvas) => stage.Clock.RealNow - canvas.UsedAt > Kept;
    }

    /// <summary>Nothing is looked at through this eye for now.</summary>
    public void Close(Eye eye)
    {
        if (!pairs.Remove(eye, out var pair)) return;
        pair.Dispose();
        NativeMemory.GiveBackSoon();
    }

    /// <summary>Something is ready that no picture shows yet.</summary>
    public void Wake()
    {
        foreach (var pair in pairs.Values) pair.Last.Wake();
    }

    public void Dispose()
    {
        foreach (var pair in pairs.Values) pair.Dispose();
    }
}
