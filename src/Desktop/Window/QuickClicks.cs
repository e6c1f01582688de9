using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Lamplight.Desktop.Window;

/// <summary>
/// A tap on a touchpad can begin and end between two looks at the mouse, and the library then says that nothing
/// happened. So whatever waits to be heard is counted before the library takes it.
/// </summary>
static unsafe partial class QuickClicks
{
    const int RoomForEvent = 24;

    /// <summary>How often the left button goes down in what waits just now. The library's next look takes no more than that.</summary>
    public static int Waiting() => OperatingSystem.IsLinux() ? OnLinux() : OperatingSystem.IsWindows() ? OnWindows() : 0;

    static int OnLinux()
    {
        var (display, presses) = (CurrentDisplay(), 0);
        if (display == 0) return 0;
        var room = stackalloc long[RoomForEvent];
        CheckIfEvent(display, room, &Count, &presses);
        Close(display, room);
        return presses;
    }

    /// <summary>As long as anything waits, the library asks for nothing new. So here comes a letter without content.</summary>
    static void Close(nint display, long* letter)
    {
        const int Message = 33, PlaceOfDisplay = 3;
        new Span<long>(letter, RoomForEvent).Clear();
        (letter[0], letter[PlaceOfDisplay]) = (Message, display);
        PutBackEvent(display, letter);
    }

    /// <summary>Looks at each waiting event and takes none.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Count(nint display, int* happened, int* presses)
    {
        const int ButtonPress = 4, PlaceOfButton = 21, Left = 1;
        if (*happened == ButtonPress && happened[PlaceOfButton] == Left) ++*presses;
        return 0;
    }

    static int OnWindows()
    {
        const uint LeftDown = 0x201, Look = 0;
        var room = stackalloc long[8];
        return PeekMessage(room, 0, LeftDown, LeftDown, Look) != 0 ? 1 : 0;
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    internal static partial nint CurrentDisplay();

    [LibraryImport("libX11.so.6", EntryPoint = "XCheckIfEvent")]
    private static partial int CheckIfEvent(nint display, void* room, delegate* unmanaged[Cdecl]<nint, int*, int*, int> wanted, void* presses);

    [LibraryImport("libX11.so.6", EntryPoint = "XPutBackEvent")]
    private static partial int PutBackEvent(nint display, void* letter);

    [LibraryImport("user32", EntryPoint = "PeekMessageW")]
    private static partial int PeekMessage(void* room, nint window, uint first, uint last, uint how);
}
