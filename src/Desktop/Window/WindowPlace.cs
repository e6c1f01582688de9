/*
 * Keeps the window's place as JSON between two runs. Read gives null when the file is missing,
 * can't be opened or doesn't parse, so a caller must be ready to do without it.
 */
using System.Text.Json;

namespace Lamplight.Desktop.Window;

/// <summary>Where the window stood when the game was last closed, and how finely it was painted.</summary>
public sealed record WindowPlace(int X, int Y, int Width, int Height, bool FullScreen, bool PaintsCoarsely = false)
{
    public static WindowPlace? Read(string file)
    {
        try
        {
            return File.Exists(file) ? JsonSerializer.Deserialize<WindowPlace>(File.ReadAllText(file)) : null;
        }
        catch (Exception problem) when (problem is IOException or JsonException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public void Write(string file)
    {
        // A place that can't be written is given up silently, since losing it should not disturb
        // the closing game.
        try { WholeFile.Write(file, writer => writer.Write(JsonSerializer.SerializeToUtf8Bytes(this))); }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { }
    }
}
