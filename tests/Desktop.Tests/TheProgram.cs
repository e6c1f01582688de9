using System.Diagnostics;

namespace Lamplight.Desktop.Tests;

/// <summary>The game as players start it.</summary>
static class TheProgram
{
    /// <summary>Built beside the tests, in the folder of the same configuration.</summary>
    static readonly string File = Path.Combine(
        AppContext.BaseDirectory.Replace(Path.Combine("tests", "Desktop.Tests"), Path.Combine("src", "Desktop")),
        OperatingSystem.IsWindows() ? "lamplight.exe" : "lamplight");

    public static (int Code, string Said) Run(params string[] words)
    {
        using var process = Process.Start(new ProcessStartInfo(File, words) { RedirectStandardError = true })!;
        var said = process.StandardError.ReadToEnd();
        process.WaitForExit();
        return (process.ExitCode, said);
    }
}
