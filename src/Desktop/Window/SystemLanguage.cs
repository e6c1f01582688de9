using System.Runtime.InteropServices;

namespace Lamplight.Desktop.Window;

/// <summary>The language of the player's system. The runtime doesn't say it, since the game runs without its culture data.</summary>
static partial class SystemLanguage
{
    const int Chinese = 0x04, MainLanguage = 0x3FF;

    public static bool IsChinese
    {
        get
        {
            if (OperatingSystem.IsWindows()) return (GetUserDefaultUILanguage() & MainLanguage) == Chinese;
            var named = new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable)
                .FirstOrDefault(value => !string.IsNullOrEmpty(value));
            return named?.StartsWith("zh", StringComparison.OrdinalIgnoreCase) == true;
        }
    }

    [LibraryImport("kernel32")]
    private static partial ushort GetUserDefaultUILanguage();
}
