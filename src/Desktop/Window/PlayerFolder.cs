namespace Lamplight.Desktop.Window;

/// <summary>Where this player's saved games and log lie, and what can be made again at any time.</summary>
public sealed class PlayerFolder
{
    const string Name = "lamplight";

    public string Saves { get; }
    public string Cache { get; }

    public PlayerFolder(string? saves = null)
    {
        Saves = Directory.CreateDirectory(saves ?? Path.Combine(FolderOf(Environment.SpecialFolder.ApplicationData, "XDG_DATA_HOME", ".local/share"), Name)).FullName;
        Cache = Directory.CreateDirectory(Path.Combine(FolderOf(Environment.SpecialFolder.LocalApplicationData, "XDG_CACHE_HOME", ".cache"), Name)).FullName;
    }

    public string File(string name) => Path.Combine(Saves, name);

    static string FolderOf(Environment.SpecialFolder elsewhere, string variable, string inHome)
    {
        if (!OperatingSystem.IsLinux()) return Environment.GetFolderPath(elsewhere, Environment.SpecialFolderOption.Create);
        var named = Environment.GetEnvironmentVariable(variable);
        if (Path.IsPathFullyQualified(named ?? "")) return named!;
        return Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), inHome);
    }
}
