using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Lamplight.Desktop.World.Drawing;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Lamplight.Desktop.Window;

/// <summary>
/// The window itself: its size and place, full screen, and sleep while nobody can see it. The player chooses its shape.
/// </summary>
public sealed unsafe class GameWindow : IDisposable
{
    const string Title = "Lamplight Bunker · 灯火地堡";
    /// <summary>How much of the monitor's height a new window takes, with room for a task bar.</summary>
    const float PartOfMonitor = .86f;

    /// <summary>No display; no OpenGL, a version below 3.3, no fitting picture format.</summary>
    static readonly string[] Fatal = ["Failed to initialize", "Error: 65542", "Error: 65543", "Error: 65545"];

    /// <summary>Drivers that let the processor paint.</summary>
    static readonly string[] WithoutCard = ["llvmpipe", "softpipe", "swrast", "SwiftShader", "Software", "Basic Render"];

    static readonly Vector2 Smallest = new(360, 360);

    readonly string? placeFile;
    bool isTurned;

    GameWindow(string? placeFile) => this.placeFile = placeFile;

    /// <summary>False where the processor itself has to paint every pixel.</summary>
    public static bool HasGraphicsCard { get; private set; } = true;

    /// <summary>Pixels of the picture; on a dense display more than the window's own measure says.</summary>
    public int Width => GetRenderWidth();
    public int Height => GetRenderHeight();

    /// <summary>Pixels for each step of the mouse.</summary>
    public Vector2 Density => new(Width / (float)Math.Max(1, GetScreenWidth()), Height / (float)Math.Max(1, GetScreenHeight()));

    /// <summary>The player has closed it since the events were last asked for; the next time this is forgotten.</summary>
    public bool WasClosed => WindowShouldClose();
    public bool IsAsleep => IsWindowMinimized();

    /// <summary>A window for a player, where the last one stood.</summary>
    public static GameWindow Open(string placeFile)
    {
        var place = WindowPlace.Read(placeFile);
        var window = new GameWindow(placeFile) { PaintsCoarsely = place?.PaintsCoarsely == true };
        // Elsewhere a window is measured in real pixels, and the interface grows with it by itself.
        var dense = OperatingSystem.IsMacOS() ? ConfigFlags.HighDpiWindow : 0;
        // The library would wait for the player while the window is minimised, and never hear that the system shuts down.
        Start(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow | dense, place?.Width ?? 960, place?.Height ?? 540);
        SetWindowMinSize((int)Smallest.X, (int)Smallest.Y);
        if (place != null && IsOnMonitor(place)) SetWindowPosition(place.X, place.Y);
        else FitToMonitor(wide: true);
        if (place?.FullScreen == true) ToggleBorderlessWindowed();
        return window;
    }

    /// <summary>A window of exactly this size that nobody sees, to save pictures.</summary>
    public static GameWindow OpenHidden(int width, int height)
    {
        Start(ConfigFlags.HiddenWindow, width, height);
        return new GameWindow(null);
    }

    /// <summary>Battles are wide: an upright window turns for them and back afterwards. A full screen stays as it is.</summary>
    public void Turn(bool toWide)
    {
        if (isTurned == toWide || toWide && Width > Height) return;
        isTurned = toWide;
        if (placeFile != null && !IsFullScreen && !IsWindowMaximized()) FitToMonitor(toWide);
    }

    public bool FillsScreen
    {
        get => IsFullScreen;
        set
        {
            if (value != IsFullScreen) ToggleBorderlessWindowed();
        }
    }

    /// <summary>What the player has chosen for a slow machine.</summary>
    public bool PaintsCoarsely { get; set; }

    public void Dispose()
    {
        if (placeFile != null && !IsAsleep)
        {
            var fullScreen = IsFullScreen;
            if (fullScreen) ToggleBorderlessWindowed();
            Turn(toWide: false);
            var at = GetWindowPosition();
            new WindowPlace((int)at.X, (int)at.Y, GetScreenWidth(), GetScreenHeight(), fullScreen, PaintsCoarsely).Write(placeFile);
        }
        CloseWindow();
    }

    static bool IsFullScreen => IsWindowState(ConfigFlags.BorderlessWindowMode);

    static void Start(ConfigFlags flags, int width, int height)
    {
        LimitPainters();
        try
        {
            SetConfigFlags(flags);
            SetTraceLogLevel(TraceLogLevel.Info);
            SetTraceLogCallback(&Hear);
            InitWindow(width, height, Title);
        }
        catch (DllNotFoundException problem)
        {
            throw CannotStartException.ForGraphics(problem);
        }
        SetTraceLogCallback(null);
        Tiles.AreSmall = !HasGraphicsCard;
        SetTraceLogLevel(TraceLogLevel.Error);
        SetExitKey(KeyboardKey.Null);
    }

    /// <summary>
    /// Where the processor paints, the driver would take a thread for each of its cores. More than four make no picture quicker, but
    /// they wait for each other, which costs a tenth more. Whoever has chosen a number keeps it.
    /// </summary>
    static void LimitPainters()
    {
        if (!OperatingSystem.IsLinux()) return;
        const int Painters = 4;
        // The runtime's own way to set it isn't seen by libraries.
        SetForLibraries("LP_NUM_THREADS", Math.Min(Painters, Environment.ProcessorCount).ToString(), replace: 0);
    }

    [DllImport("libc", EntryPoint = "setenv")]
    static extern int SetForLibraries(string name, string value, int replace);

    /// <summary>
    /// The library names the driver only here. When there is no window it says so, too, and then breaks down for lack
    /// of one: the last moment to tell the player.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(int level, sbyte* text, sbyte* details)
    {
        var words = Logging.GetLogMessage((nint)text, (nint)details);
        if (words.Contains("> Renderer:")) HasGraphicsCard = !WithoutCard.Any(words.Contains);
        if (!Fatal.Any(words.Contains)) return;
        Refusal.Tell(CannotStartException.ForGraphics().Message);
        Environment.Exit(1);
    }

    static void FitToMonitor(bool wide)
    {
        var monitor = GetCurrentMonitor();
        var space = new Vector2(GetMonitorWidth(monitor), GetMonitorHeight(monitor)) * PartOfMonitor;
        var shape = wide ? new Vector2(16, 9) : new Vector2(9, 16);
        var size = shape * MathF.Min(space.X / shape.X, space.Y / shape.Y);
        SetWindowSize((int)size.X, (int)size.Y);
        var middle = GetMonitorPosition(monitor) + (space / PartOfMonitor - size) / 2;
        SetWindowPosition((int)middle.X, (int)middle.Y);
    }

    /// <summary>Its title can be reached there, and it isn't larger: the monitor may be another one today.</summary>
    static bool IsOnMonitor(WindowPlace place)
    {
        var (title, reach) = (new Vector2(place.X + place.Width / 2f, place.Y + 10), new Vector2(40, 10));
        for (var i = 0; i < GetMonitorCount(); i++)
        {
            var low = GetMonitorPosition(i);
            var high = low + new Vector2(GetMonitorWidth(i), GetMonitorHeight(i));
            if (place.Width > high.X - low.X || place.Height > high.Y - low.Y) continue;
            if (title.X > low.X + reach.X && title.X < high.X - reach.X && title.Y >= low.Y && title.Y < high.Y - reach.Y) return true;
        }
        return false;
    }
}
