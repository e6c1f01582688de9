using System.Xml;
using System.Xml.Linq;
using Lamplight.Desktop.Window;
using Lamplight.Engine.Loading;

namespace Lamplight.Desktop;

/// <summary>The game can't be played here; the message says what it needs, in the language of the player's system.</summary>
public sealed class CannotStartException(string english, string chinese, Exception? cause = null)
    : Exception(SystemLanguage.IsChinese ? chinese : english, cause)
{
    public static CannotStartException ForGraphics(Exception? cause = null) => new(
        "Lamplight Bunker can't open a window: it needs a display and a graphics driver with OpenGL 3.3 "
        + "(on Debian and Ubuntu the package libgl1-mesa-dri brings one that always works).",
        "灯火地堡打不开窗口：需要显示器和支持 OpenGL 3.3 的显卡驱动（在 Debian 和 Ubuntu 上，软件包 libgl1-mesa-dri 总能用）。", cause);

    public static CannotStartException ForSaves(string place, Exception cause) => new(
        $"Lamplight Bunker can't keep saved games in {place}: the disk is full, another program holds them, or nothing may be written there.",
        $"灯火地堡没法把存档放在 {place}：要么磁盘满了，要么别的程序占着，要么那里不让写。", cause);

    /// <summary>A room or a window may be missing; half a scene is no game, and a saved one isn't risked in it.</summary>
    public static void ThrowIfScenesAreDamaged()
    {
        foreach (var scene in LayoutFiles.All.Where(file => file.Path.StartsWith("scenes/", StringComparison.OrdinalIgnoreCase)))
            try
            {
                using var text = scene.Open();
                XDocument.Load(text);
            }
            catch (XmlException problem) { throw ForDamage($"{scene.FileName}, line {problem.LineNumber}", problem); }
    }

    public static CannotStartException ForDamage(string place, Exception? cause = null) => new(
        $"A file of Lamplight Bunker is damaged ({place}). Please install the game again; your saved games are safe.",
        $"灯火地堡有个文件坏了（{place}）。请重装一遍游戏；存档都还在。", cause);
}
