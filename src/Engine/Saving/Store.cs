#pragma warning disable RS0030 // What the player did is kept in files here, and only here.

using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Lamplight.Engine.Saving;

/// <summary>
/// Texts and numbers by key that outlast the program. Reading comes from memory. What is written during one frame
/// reaches the disk together or not at all.
/// </summary>
public sealed class Store : IStagePart, IDisposable
{
    readonly Dictionary<string, object> values = [];
    readonly HashSet<string> changed = [];
    readonly SqliteConnection? file;
    bool wipe;

    /// <summary>Opens the file, or keeps everything in memory when there is none.</summary>
    public Store(string? path = null)
    {
        if (path == null) return;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        try
        {
            file = Open(path);
        }
        catch (SqliteException exception) when (exception.SqliteErrorCode is 11 or 26) // damaged, or no such file format
        {
            values.Clear();
            DamagedFile = SetAside(path);
            Damage = $"The saved games could not be read ({exception.Message}). The file was kept as {DamagedFile}.";
            file = Open(path);
        }
        catch (SqliteException exception)
        {
            throw new IOException($"The saved games in {path} can't be opened: {exception.Message}", exception);
        }
    }

    /// <summary>What was wrong with the file, if it had to be set aside.</summary>
    public string? Damage { get; }

    /// <summary>Where the damaged file lies now.</summary>
    public string? DamagedFile { get; }

    /// <summary>The disk takes nothing just now: it is full, or gone. As soon as it does, everything is written.</summary>
    public bool IsFailing { get; private set; }

    public IEnumerable<string> Keys => values.Keys;

    public bool Has(string key) => values.ContainsKey(key);

    public string Text(string key) => values.GetValueOrDefault(key) as string ?? "";
    public int Int(string key) => values.GetValueOrDefault(key) is long number ? (int)number : 0;
    public float Float(string key) => values.GetValueOrDefault(key) is double number ? (float)number : 0;

    public void Set(string key, string text) => Put(key, text);
    public void Set(string key, int number) => Put(key, (long)number);

    /// <summary>What is no number is kept as 0: the file knows no such thing, and would take nothing else with it.</summary>
    public void Set(string key, float number) => Put(key, float.IsNaN(number) ? 0d : number);

    public void Delete(string key)
    {
        if (values.Remove(key)) changed.Add(key);
    }

    public void DeleteAll()
    {
        values.Clear();
        changed.Clear();
        wipe = true;
    }

    /// <summary>Writes what has changed as one transaction. The stage calls it at the end of each frame.</summary>
    public void Flush()
    {
        if (changed.Count == 0 && !wipe) return;
        if (file != null) Write(file);
        changed.Clear();
        wipe = false;
    }

    public void Dispose()
    {
        try { Flush(); }
        finally { file?.Dispose(); }
    }

    void IStagePart.Step(Stage stage, FramePhase phase)
    {
        if (phase != FramePhase.End) return;
        try
        {
            Flush();
            IsFailing = false;
        }
        catch (SqliteException exception)
        {
            IsFailing = true;
            stage.Log.Fault("Saving (tried again in the next frame)", exception);
        }
    }

    void Put(string key, object value)
    {
        if (values.TryGetValue(key, out var old) && old.Equals(value)) return;
        values[key] = value;
        changed.Add(key);
    }

    void Write(SqliteConnection to)
    {
        using var transaction = to.BeginTransaction();
        if (wipe) Run(to, "DELETE FROM entries");
        using var put = to.CreateCommand();
        put.CommandText = "INSERT INTO entries VALUES ($key, $value) ON CONFLICT (key) DO UPDATE SET value = $value";
        using var remove = to.CreateCommand();
        remove.CommandText = "DELETE FROM entries WHERE key = $key";
        var (putKey, putValue) = (put.Parameters.Add("$key", SqliteType.Text), put.Parameters.Add("$value", SqliteType.Text));
        var removeKey = remove.Parameters.Add("$key", SqliteType.Text);
        foreach (var key in changed)
        {
            if (!values.TryGetValue(key, out var value))
            {
                removeKey.Value = key;
                remove.ExecuteNonQuery();
                continue;
            }
            (putKey.Value, putValue.Value) = (key, value);
            putValue.SqliteType = value switch { long => SqliteType.Integer, double => SqliteType.Real, _ => SqliteType.Text };
            put.ExecuteNonQuery();
        }
        transaction.Commit();
    }

    SqliteConnection Open(string path)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        try
        {
            connection.Open();
            Run(connection, "PRAGMA journal_mode = WAL");
            Run(connection, "PRAGMA synchronous = NORMAL");
            Run(connection, "CREATE TABLE IF NOT EXISTS entries (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
            using var read = connection.CreateCommand();
            read.CommandText = "SELECT key, value FROM entries";
            using var rows = read.ExecuteReader();
            while (rows.Read()) values[rows.GetString(0)] = rows.GetValue(1);
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    static string SetAside(string path)
    {
        var aside = path + ".damaged-" + DateTime.Now.ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);
        foreach (var ending in new[] { "", "-wal", "-shm" })
            if (File.Exists(path + ending)) File.Move(path + ending, aside + ending, overwrite: true);
        return aside;
    }

    static void Run(SqliteConnection on, string sql)
    {
        using var command = on.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }
}
