namespace Lamplight.Engine;

/// <summary>Plain lines about what went wrong or is worth knowing. The window writes them to its log file.</summary>
public sealed class Log
{
    const int Kept = 500;
    readonly Queue<string> last = new();
    readonly Dictionary<string, int> faults = [];
    readonly SortedSet<string> damagedFiles = [];

    public event Action<string>? Written;

    /// <summary>The latest lines, oldest first.</summary>
    public IReadOnlyCollection<string> Lines => last;
    public int Faults { get; private set; }

    /// <summary>Files of the game in which something couldn't be read, so that it may be missing.</summary>
    public IReadOnlyCollection<string> DamagedFiles
    {
        get { lock (damagedFiles) return [.. damagedFiles]; }
    }

    public void Write(string line)
    {
        last.Enqueue(line);
        if (last.Count > Kept) last.Dequeue();
        Written?.Invoke(line);
    }

    /// <summary>Something in the game's own files is wrong: "FactoryPanel.xml line 12: no object "view/list"".</summary>
    public void Damage(string problem, string? file = null)
    {
        // Models are made in the background.
        lock (damagedFiles)
        {
            damagedFiles.Add(file ?? problem.Split([" line ", ": "], StringSplitOptions.None)[0]);
            Write(problem);
        }
    }

    /// <summary>An exception that was caught. A fault that returns in every frame is written a few times, not for ever.</summary>
    public void Fault(string where, Exception exception)
    {
        Faults++;
        var key = where + exception.GetType().Name + exception.Message;
        var times = faults[key] = faults.GetValueOrDefault(key) + 1;
        if (times <= 3 || times % 1000 == 0) Write($"{where}: {exception}{(times > 1 ? $" (time {times})" : "")}");
    }
}
