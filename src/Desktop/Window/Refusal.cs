using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;

namespace Lamplight.Desktop.Window;

/// <summary>Tells why the game doesn't open, also those who started it by a double click and see no terminal.</summary>
static partial class Refusal
{
    const string Title = "Lamplight Bunker · 灯火地堡";

    /// <summary>Programs of Linux desktops that show a sentence in a box, the usual ones first.</summary>
    static readonly (string Program, string[] Words)[] Boxes =
    [
        ("zenity", ["--error", "--no-markup", "--title", Title, "--text"]),
        ("kdialog", ["--title", Title, "--error"]),
        ("xmessage", ["-center"]),
        ("notify-send", ["--urgency=critical", Title]),
    ];

    /// <summary>Where the log of a player's games lies; none while nobody plays.</summary>
    public static string? Log { get; set; }

    /// <param name="cause">In the system's own words, which only the log keeps.</param>
    public static void Tell(string sentence, string? cause = null)
    {
        Console.Error.WriteLine(sentence);
        if (Log == null) return;
        var line = cause == null ? sentence : $"{sentence} ({cause})";
        // The folder may be the very thing that can't be written.
        if (!Note(Log, line)) Note(Path.Combine(Path.GetTempPath(), "lamplight-log.txt"), line);
        if (OperatingSystem.IsWindows()) MessageBox(0, sentence, Title, Error);
        else if (Console.IsErrorRedirected) Show(sentence);
    }

    static bool Note(string file, string sentence)
    {
        try
        {
            // Another game may be writing there just now.
            using var writer = new StreamWriter(new FileStream(file, FileMode.Append, FileAccess.Write, FileShare.ReadWrite));
            writer.WriteLine(DateTime.Now.ToString("HH:mm:ss ", CultureInfo.InvariantCulture) + sentence);
            return true;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { return false; }
    }

    static void Show(string sentence)
    {
        if (OperatingSystem.IsMacOS())
            Run("osascript", ["-e", "on run words", "-e", "display alert (item 1 of words) message (item 2 of words)",
                "-e", "end run", Title, sentence]);
        else if (HasDisplay) _ = Boxes.Any(box => Run(box.Program, [.. box.Words, sentence]));
    }

    static bool HasDisplay =>
        !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY") + Environment.GetEnvironmentVariable("WAYLAND_DISPLAY"));

    /// <summary>False when there is no such program. The box may stay open longer than the game.</summary>
    static bool Run(string program, string[] words)
    {
        try
        {
            using var box = Process.Start(program, words);
            return true;
        }
        catch (System.ComponentModel.Win32Exception) { return false; }
    }

    const uint Error = 0x10;

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint window, string text, string title, uint kind);
}
