/*
 * Reads the frame back from the screen, so it must run before the buffers are swapped.
 */
using Raylib_cs;

namespace Lamplight.Desktop.Window;

/// <summary>Keeps what has just been drawn as a PNG file.</summary>
static class ScreenPicture
{
    public static void Save(string file)
    {
        file = Path.ChangeExtension(Path.GetFullPath(file), ".png");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // Draw calls still waiting in the batch would be missing from the picture.
        Rlgl.DrawRenderBatchActive();
        var image = Raylib.LoadImageFromScreen();
        var saved = Raylib.ExportImage(image, file);
        // Native memory, so it is freed before the throw.
        Raylib.UnloadImage(image);
        if (!saved) throw new IOException($"The picture {file} could not be written.");
    }
}
