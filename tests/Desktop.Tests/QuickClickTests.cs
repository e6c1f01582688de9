using System.Runtime.InteropServices;
using Lamplight.Desktop.Window;
using Lamplight.Engine;
using Lamplight.Engine.Saving;

namespace Lamplight.Desktop.Tests;

/// <summary>Clicks of no length, as touchpads send them, at any moment between two looks at the mouse.</summary>
[Collection("Screen")]
public sealed partial class QuickClickTests(Screen screen)
{
    const int Clicks = 300;

    [Fact]
    public void Each_click_is_heard_however_short_it_is()
    {
        if (!OperatingSystem.IsLinux()) return; // only there can a test send clicks to a window that nobody sees
        screen.Do(() =>
        {
            using var stage = new Stage(1, new Store());
            var input = new InputReader(screen.Window);
            var heard = 0;
            var drawn = CurrentDrawable();
            var clicking = Task.Run(() => Click(Clicks, drawn, () => Volatile.Read(ref heard)));
            for (var after = 0; after < 20; after += clicking.IsCompleted ? 1 : 0)
            {
                input.Listen(stage.Input);
                stage.Step(.01f);
                if (stage.Input.WasPressed) Interlocked.Increment(ref heard);
            }
            Assert.Equal(Clicks, heard);
        });
    }

    /// <summary>Each waits for the one before it, or for none any more: two in one look count as one.</summary>
    static void Click(int times, nint drawn, Func<int> heard)
    {
        var display = OpenDisplay(0);
        var root = RootOf(display);
        var chance = new Random(1);
        var window = WindowOf(drawn, display, root);
        for (var i = 0; i < times && SpinWait.SpinUntil(() => heard() == i, TimeSpan.FromSeconds(10)); i++)
        {
            Send(display, window, root, Press);
            Send(display, window, root, Release);
            Flush(display);
            Thread.Sleep(TimeSpan.FromMilliseconds(chance.NextDouble() * 4));
        }
        CloseDisplay(display);
    }

    /// <summary>All that one program makes has numbers that begin alike; the visible window is its last.</summary>
    static unsafe nint WindowOf(nint drawn, nint display, nint root)
    {
        QueryTree(display, root, out _, out _, out var windows, out var count);
        return new Span<nint>(windows, count).ToArray().Where(window => window >> 21 == drawn >> 21).Max();
    }

    static void Send(nint display, nint window, nint root, long what) =>
        SendEvent(display, window, 0, 0, [what, 0, 0, display, window, root, 0, 0, 0, 0, LeftButton, 1, .. new long[12]]);

    const long Press = 4, Release = 5, LeftButton = 1L << 32;

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDrawable")]
    private static partial nint CurrentDrawable();

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay")]
    private static partial nint OpenDisplay(nint name);

    [LibraryImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    private static partial nint RootOf(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XQueryTree")]
    private static unsafe partial int QueryTree(nint display, nint window, out nint root, out nint parent, out nint* children, out int count);

    [LibraryImport("libX11.so.6", EntryPoint = "XSendEvent")]
    private static partial int SendEvent(nint display, nint window, int passedOn, nint mask, long[] sent);

    [LibraryImport("libX11.so.6", EntryPoint = "XFlush")]
    private static partial int Flush(nint display);

    [LibraryImport("libX11.so.6", EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);
}
