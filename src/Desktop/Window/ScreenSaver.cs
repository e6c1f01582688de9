using System.Runtime.InteropServices;

namespace Lamplight.Desktop.Window;

/// <summary>
/// Whoever only watches the bunker for a while keeps the picture: to the system the game counts as a hand on the mouse. Not yet
/// on a Mac.
/// </summary>
static partial class ScreenSaver
{
    const double Interval = 30; // seconds; the shortest that can be set anywhere is a minute
    const uint DisplayRequired = 2;

    static double putOff;

    public static void PutOff(double now)
    {
        if (now < putOff + Interval) return;
        putOff = now;
        if (OperatingSystem.IsWindows()) _ = SetThreadExecutionState(DisplayRequired);
        else if (OperatingSystem.IsLinux() && QuickClicks.CurrentDisplay() is var display and not 0) _ = ResetScreenSaver(display);
    }

    [LibraryImport("kernel32")]
    private static partial uint SetThreadExecutionState(uint needs);

    [LibraryImport("libX11.so.6", EntryPoint = "XResetScreenSaver")]
    private static partial int ResetScreenSaver(nint display);
}
