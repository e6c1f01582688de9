namespace Lamplight.Engine.Saving;

/// <summary>
/// Texts and numbers by key that outlast the program. Reading comes from memory; the disk gets what has changed as one
/// whole, while the game goes on. As long as somebody holds the store, it takes only what is committed.
/// </summary>
public sealed class Store : IStagePart, IDisposable
{
    const float SecondsBetweenCopies = 300;

    readonly Dictionary<string, object> values = [];
    readonly Dictionary<string, object> committed = []; // what the disk has, or is about to get
    readonly HashSet<string> changed = []; // since the last commit
    readonly SaveFile? file;
    HashSet<string> unwritten = []; // committed, but not on its way to the disk yet
    HashSet<string> underWay = [];
    Task? writing;
    float nextCopy;
    bool isNewerThanCopy;

    /// <summary>Opens the file, or keeps everything in memory when there is none.</summary>
    public Store(string? path = null)
    {
        if (path == null) return;
        file = new SaveFile(path);
        foreach (var (key, value) in file.Open()) committed[key] = values[key] = value;
    }

    /// <summary>What had to be done to open a damaged file; none when it was whole.</summary>
    public Rescue? Rescue => file?.Rescue;

    /// <summary>The kinds of records that were found and could not be read.</summary>
    public List<string> Unreadable { get; } = [];

    /// <summary>
    /// Nothing is written until somebody commits it: a running game is saved as a whole or not at all.
    /// </summary>
    public bool IsHeld { get; set; }

    /// <summary>The disk takes nothing just now: it is full, or gone. As soon as it does, everything is written.</summary>
    public bool IsFailing { get; private set; }

    /// <summary>The disk has all that was committed.</summary>
    public bool IsWritten => file == null || writing == null && unwritten.Count == 0;

    public IEnumerable<string> Keys => values.Keys;
    internal IReadOnlyDictionary<string, object> Values => values;

    public bool Has(string key) => values.ContainsKey(key);

    public string Text(string key) => values.GetValueOrDefault(key) as string ?? "";
    public int Int(string key) => values.GetValueOrDefault(key) is long number ? (int)number : 0;
    public float Float(string key) => values.GetValueOrDefault(key) is double number ? (float)number : 0;

    public void Set(string key, string text) => Put(key, text);
    public void Set(string key, int number) => Put(key, (long)number);

    /// <summary>What is no number is kept as 0: the file knows no such thing, and would take nothing else with it.</summary>
    public void Set(string key, float number) => Put(key, float.IsNaN(number) ? 0d : number);

    /// <summary>What stands under one key stands under the other as well; nothing where there is nothing.</summary>
    public void Copy(string from, string to)
    {
        if (values.TryGetValue(from, out var value)) Put(to, value);
        else Delete(to);
    }

    public void Delete(string key)
    {
        if (values.Remove(key)) changed.Add(key);
    }

    public void DeleteAll()
    {
        changed.UnionWith(values.Keys);
        values.Clear();
    }

    /// <summary>What stands here now belongs together and will outlast the program.</summary>
    public void Commit()
    {
        if (changed.Count == 0) return;
        foreach (var key in changed)
        {
            if (values.TryGetValue(key, out var value)) committed[key] = value;
            else committed.Remove(key);
        }
        unwritten.UnionWith(changed);
        changed.Clear();
        isNewerThanCopy = true;
    }

    /// <summary>Forgets everything that was written since the last commit.</summary>
    public void TakeBack()
    {
        foreach (var key in changed)
        {
            if (committed.TryGetValue(key, out var value)) values[key] = value;
            else values.Remove(key);
        }
        changed.Clear();
    }

    /// <summary>Keeps the committed state as a file of its own beside this one, and answers with the file's name.</summary>
    public string? KeepAs(string ending) => file?.KeepAs(ending, committed.ToArray());

    /// <summary>Commits, and waits until the disk has it.</summary>
    public void Flush()
    {
        Commit();
        try { writing?.Wait(); }
        catch (AggregateException) { } // tried once more below
        EndWriting();
        if (file == null || unwritten.Count == 0) return;
        file.Write(Changes(unwritten));
        unwritten.Clear();
    }

    public void Dispose()
    {
        // A game that breaks off here was not left: what it had not committed isn't whole.
        if (IsHeld) TakeBack();
        try
        {
            Flush();
            if (isNewerThanCopy) file?.Copy(committed.ToArray());
        }
        finally { file?.Dispose(); }
    }

    void IStagePart.Step(Stage stage, FramePhase phase)
    {
        if (phase != FramePhase.End) return;
        if (!IsHeld) Commit();
        if (writing is { IsCompleted: false }) return;
        if (EndWriting() is { } problem) stage.Log.Fault("Saving (tried again in the next frame)", problem);
        if (unwritten.Count > 0) BeginWriting(stage.Clock.RealNow);
    }

    /// <summary>The disk may be slow, and the picture must not wait for it.</summary>
    void BeginWriting(float now)
    {
        if (file == null)
        {
            unwritten.Clear();
            return;
        }
        (underWay, unwritten) = (unwritten, underWay);
        var changes = Changes(underWay);
        var all = now >= nextCopy && !IsFailing ? committed.ToArray() : null;
        if (all != null) (nextCopy, isNewerThanCopy) = (now + SecondsBetweenCopies, false);
        writing = Task.Run(() =>
        {
            file.Write(changes);
            if (all != null) file.Copy(all);
        });
    }

    Exception? EndWriting()
    {
        if (writing == null) return null;
        var problem = writing.Exception?.InnerException;
        writing = null;
        IsFailing = problem != null;
        if (problem != null) unwritten.UnionWith(underWay);
        underWay.Clear();
        return problem;
    }

    KeyValuePair<string, object?>[] Changes(HashSet<string> keys) =>
        [.. keys.Select(key => KeyValuePair.Create(key, committed.GetValueOrDefault(key)))];

    void Put(string key, object value)
    {
        if (values.TryGetValue(key, out var old) && old.Equals(value)) return;
        values[key] = value;
        changed.Add(key);
    }
}
