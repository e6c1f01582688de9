namespace Lamplight.Desktop;

/// <summary>The game can't be played here; the message says what it needs.</summary>
public sealed class CannotStartException(string message, Exception? cause = null) : Exception(message, cause)
{
    public static CannotStartException ForGraphics(Exception? cause = null) => new(
        "Lamplight Bunker can't open a window: it needs a display and a graphics driver with OpenGL 3.3 "
        + "(on Debian and Ubuntu the package libgl1-mesa-dri brings one that always works).", cause);
}
