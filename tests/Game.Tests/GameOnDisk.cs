namespace Lamplight.Game.Tests;

/// <summary>Tests in a bunker whose games lie on the disk, so that it can be killed at any moment and looked at afterwards.</summary>
public abstract class GameOnDisk : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("lamplight").FullName;
    protected readonly Play play;

    protected GameOnDisk() => play = Play.InBunker(new Store(SavedGames));

    string SavedGames => Path.Combine(folder, "games.db");

    /// <summary>What the process would leave behind if it were killed now.</summary>
    protected Store Killed()
    {
        play.Stage.Store.Flush();
        return Play.Killed(SavedGames);
    }

    public void Dispose()
    {
        play.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
