/*
 * Starts the built program as a process of its own, either to its end, giving exit code and error
 * output, or with open pipes for a conversation.
 */
using System.Diagnostics;

namespace Lamplight.Desktop.Tests;

/// <summary>The game as players start it.</summary>
static class TheProgram
{
    /// <summary>Built beside the tests, in the folder of the same configuration.</summary>
    static readonly string File = Path.Combine(
        AppContext.BaseDirectory.Replace(Path.Combine("tests", "Desktop.Tests"), Path.Combine("src", "Desktop")),
        OperatingSystem.IsWindows() ? "lamplight.exe" : "lamplight");

    public static (int Code, string Said) Run(params string[] words) => Run(new ProcessStartInfo(File, words));

    /// <summary>
    /// The rest of the environment is inherited; only the two variables that name a display on
    /// Linux are emptied.
    /// </summary>
    public static (int Code, string Said) RunWithoutDisplay(params string[] words) =>
        Run(new ProcessStartInfo(File, words) { Environment = { ["DISPLAY"] = null, ["WAYLAND_DISPLAY"] = null } });

    public static (int Code, string Said) RunWith(string variable, string value, params string[] words) =>
        Run(new ProcessStartInfo(File, words) { Environment = { [variable] = value } });

    /// <summary>It reads what is written to it, and answers.</summary>
    public static Process Begin(params string[] words) =>
        Process.Start(new ProcessStartInfo(File, words) { RedirectStandardInput = true, RedirectStandardOutput = true })!;

    static (int Code, string Said) Run(ProcessStartInfo start)
    {
        start.RedirectStandardError = true;
        using var process = Process.Start(start)!;
        // Read to the end before waiting: a program that fills the pipe would otherwise stop and
        // wait for a reader, while the reader waits for its exit. Standard output isn't collected.
        var said = process.StandardError.ReadToEnd();
        process.WaitForExit();
        return (process.ExitCode, said);
    }
}
