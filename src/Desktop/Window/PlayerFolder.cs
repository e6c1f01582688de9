namespace Lamplight.Desktop.Window;

/// <summary>Where a player's saved games, log and window place lie. Only one game at a time may write there.</summary>
public sealed class PlayerFolder : IDisposable
{
    const string Name = "lamplight", Claim = "running";

    readonly string folder;
    readonly FileStream claim;
    readonly bool isPassing;

    PlayerFolder(string folder, bool isPassing)
    {
        (this.folder, this.isPassing) = (Path.GetFullPath(folder), isPassing);
        try
        {
            Directory.CreateDirectory(folder);
            claim = new FileStream(File(Claim), FileMode.Create, FileAccess.Write, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (IOException) when (IsClaimed)
        {
            throw new CannotStartException($"Lamplight Bunker is already running with the saved games in {this.folder}.",
                $"灯火地堡已经在运行，正在使用这里的存档：{this.folder}。");
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            throw CannotStartException.ForSaves(this.folder, problem);
        }
    }

    /// <summary>A game that broke off has left its claim behind, and means nothing by it.</summary>
    bool IsClaimed
    {
        get
        {
            if (!System.IO.File.Exists(File(Claim))) return false;
            try
            {
                using var free = new FileStream(File(Claim), FileMode.Open, FileAccess.Read, FileShare.Read);
                return false;
            }
            catch (IOException) { return true; }
        }
    }

    /// <summary>What can be made again at any time: painted pictures and baked light.</summary>
    public static string Cache { get; } =
        Path.Combine(FolderOf(Environment.SpecialFolder.LocalApplicationData, "XDG_CACHE_HOME", ".cache"), Name);

    public static PlayerFolder Open(string? named) =>
        new(PlaceOf(named), isPassing: false);

    /// <summary>Where a file of the player's lies, also while another game writes there.</summary>
    public static string FileIn(string? named, string file) => Path.Combine(PlaceOf(named), file);

    /// <summary>A new player whose folder goes when the program ends.</summary>
    public static PlayerFolder OpenPassing() => new(Directory.CreateTempSubdirectory(Name).FullName, isPassing: true);

    public string File(string name) => Path.Combine(folder, name);

    public void Dispose()
    {
        claim.Dispose();
        if (isPassing) Directory.Delete(folder, recursive: true);
    }

    static string PlaceOf(string? named) =>
        named ?? Path.Combine(FolderOf(Environment.SpecialFolder.ApplicationData, "XDG_DATA_HOME", ".local/share"), Name);

    static string FolderOf(Environment.SpecialFolder elsewhere, string variable, string inHome)
    {
        if (!OperatingSystem.IsLinux()) return Environment.GetFolderPath(elsewhere, Environment.SpecialFolderOption.Create);
        var named = Environment.GetEnvironmentVariable(variable);
        if (Path.IsPathFullyQualified(named ?? "")) return named!;
        return Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), inHome);
    }
}
