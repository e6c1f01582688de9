using System.Collections.Concurrent;
using Lamplight.Desktop.Widgets;
using Lamplight.Desktop.Window;
using Raylib_cs;

namespace Lamplight.Desktop.Tests;

/// <summary>A hidden window for all tests that draw. Its driver wants to be spoken to by one thread only.</summary>
public sealed class Screen : IDisposable
{
    public const int Width = 540, Height = 960;

    readonly BlockingCollection<Action> work = [];
    readonly Thread thread;

    public GameWindow Window { get; private set; } = null!;
    public Lettering Lettering { get; private set; } = null!;

    public Screen()
    {
        thread = new Thread(() =>
        {
            foreach (var action in work.GetConsumingEnumerable()) action();
        });
        thread.Start();
        Do(() =>
        {
            Window = GameWindow.OpenHidden(Width, Height);
            Lettering = new Lettering();
        });
    }

    /// <summary>Runs on the window's thread; what goes wrong there goes wrong here.</summary>
    public void Do(Action action)
    {
        var done = new TaskCompletionSource();
        work.Add(() =>
        {
            try
            {
                action();
                done.SetResult();
            }
            catch (Exception problem)
            {
                done.SetException(problem);
            }
        });
        done.Task.GetAwaiter().GetResult();
    }

    /// <summary>Another window, from its own thread; whoever changes it changes it back.</summary>
    public void Resize(int width, int height)
    {
        Raylib.SetWindowSize(width, height);
        Raylib.PollInputEvents();
    }

    /// <summary>Draws one picture and returns its colours.</summary>
    public Pixels Draw(Action draw)
    {
        Pixels? pixels = null;
        Do(() =>
        {
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Color.Black);
            Lettering.Batch.Begin(Width, Height);
            draw();
            Lettering.Batch.End();
            pixels = new Pixels();
            Raylib.EndDrawing();
        });
        return pixels!;
    }

    public void Dispose()
    {
        Do(() =>
        {
            Lettering.Dispose();
            Window.Dispose();
        });
        work.CompleteAdding();
        thread.Join();
    }
}

/// <summary>What stood on the screen.</summary>
public sealed class Pixels
{
    readonly Color[] colours;

    internal unsafe Pixels()
    {
        var image = Raylib.LoadImageFromScreen();
        colours = new Span<Color>(image.Data, Screen.Width * Screen.Height).ToArray();
        if (Environment.GetEnvironmentVariable("LAMPLIGHT_SHOTS") is { } folder)
            Raylib.ExportImage(image, Path.Combine(folder, $"{Raylib.GetTime():0.000}.png"));
        Raylib.UnloadImage(image);
    }

    public Color this[int x, int y] => colours[y * Screen.Width + x];

    /// <summary>How many pixels of a part of the screen are brighter than the black behind everything.</summary>
    public int Lit(int x, int y, int width, int height)
    {
        var lit = 0;
        for (var row = y; row < y + height; row++)
            for (var column = x; column < x + width; column++)
                if (this[column, row] is var c && c.R + c.G + c.B > 90) lit++;
        return lit;
    }
}

[CollectionDefinition("Screen")]
public sealed class ScreenCollection : ICollectionFixture<Screen>;
