using System.Runtime.InteropServices;

namespace Lamplight.Desktop;

/// <summary>
/// Pictures and drivers take their memory from the C library of the system. The one of Linux keeps for itself what is free
/// again: after a few battles and journeys some hundred megabytes.
/// </summary>
static class NativeMemory
{
    const int ApartFrom = -3, Large = 16 << 20, KeptFree = -1, Plenty = 64 << 20; // settings, and their values in bytes
    const int Soon = 1000; // milliseconds

    static int isDue;

    /// <summary>
    /// A driver that paints with the processor takes and frees some megabytes for each thing it draws. Fetched from the system each
    /// time, they cost more than the drawing; so they stay here until somebody tidies up.
    /// </summary>
    public static void KeepWhatPicturesNeed()
    {
        Try(() => mallopt(ApartFrom, Large));
        Try(() => mallopt(KeptFree, Plenty));
    }

    /// <summary>Gives back all that is free.</summary>
    public static void GiveBack() => Try(() => malloc_trim(0));

    /// <summary>Beside the game, for whoever has just freed something large; others probably do, too.</summary>
    public static void GiveBackSoon()
    {
        if (Interlocked.Exchange(ref isDue, 1) == 1) return;
        Task.Delay(Soon).ContinueWith(_ =>
        {
            isDue = 0;
            GiveBack();
        });
    }

    /// <summary>Other systems, and some kinds of Linux, see to it themselves.</summary>
    static void Try(Func<int> call)
    {
        if (!OperatingSystem.IsLinux()) return;
        try { call(); }
        catch (Exception problem) when (problem is DllNotFoundException or EntryPointNotFoundException) { }
    }

    [DllImport("libc")]
    static extern int malloc_trim(nint kept);

    [DllImport("libc")]
    static extern int mallopt(int setting, int value);
}
