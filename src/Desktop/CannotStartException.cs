using Lamplight.Desktop.Window;

namespace Lamplight.Desktop;

/// <summary>The game can't be played here; the message says what it needs, in the language of the player's system.</summary>
public sealed class CannotStartException(string english, string chinese, Exception? cause = null)
    : Exception(SystemLanguage.IsChinese ? chinese : english, cause)
{
    public static CannotStartException ForGraphics(Exception? cause = null) => new(
        "Lamplight Bunker can't open a window: it needs a display and a graphics driver with OpenGL 3.3 "
        + "(on Debian and Ubuntu the package libgl1-mesa-dri brings one that always works).",
        "灯火地堡打不开窗口：需要显示器和支持 OpenGL 3.3 的显卡驱动（在 Debian 和 Ubuntu 上，软件包 libgl1-mesa-dri 总能用）。", cause);
}
