using System.Runtime.InteropServices;

namespace Lamplight.Desktop;

/// <summary>
/// Pictures and drivers take their memory from the C library of the system. The one of Linux keeps for itself what is free
/// again: after a few battles and journeys some hundred megabytes.
/// </summary>
static class NativeMemory
{
    const int ApartFrom = -3, Large = 1 << 18; // bytes

    /// <summary>From now on large pieces lie apart, so that each can be given back by itself.</summary>
    public static void KeepLargePiecesApart() => Try(() => mallopt(ApartFrom, Large));

    /// <summary>Gives back all that is free.</summary>
    public static void GiveBack() => Try(() => malloc_trim(0));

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
